#include "engine/touch/input.h"

#include <SDL2/SDL.h>

#include <algorithm>
#include <set>

#include "engine/draw/window.h"
#include "engine/host/host_app.h"
#include "engine/host/settings.h"
#include "engine/scene/scene.h"
#include "engine/touch/dispatch.h"
#include "engine/touch/touch.h"

namespace game {

namespace {
struct InputState {
  std::vector<Finger> fingers;
  Vec2 last;
  std::set<Key> up;
  std::set<Key> typed;  // held keys that were pressed for the text field with the focus
  std::set<char> letters, heldLetters;
  TextReceiver* focus = nullptr;
  bool isTouching = false;  // nodes are being told what the finger at `last` does
};
InputState& input() {
  static InputState state;
  return state;
}
Finger* finger(int id) {
  for (Finger& one : input().fingers)
    if (one.id == id && one.phase != Finger::ended) return &one;
  return nullptr;
}
}  // namespace

// ---- queries

const std::vector<Finger>& Input::fingers() { return input().fingers; }
bool Input::down() { return held() && input().fingers[0].downNow; }
bool Input::held() { return !input().fingers.empty(); }
bool Input::up() { return held() && input().fingers[0].phase == Finger::ended; }
Vec2 Input::pointer() { return held() && !input().isTouching ? input().fingers[0].position : input().last; }
Vec2 Input::lastTouch() { return input().last; }
bool Input::keyUp(Key key) { return !focus() && input().up.contains(key); }
static bool devKeysWork() { return !Input::focus() && setting("developer") == "true"; }
bool Input::devKey(char letter) { return input().letters.contains(letter) && devKeysWork(); }
bool Input::devKeyHeld(char letter) { return input().heldLetters.contains(letter) && devKeysWork(); }

void Input::setFocus(TextReceiver* receiver) {
  TextReceiver* before = std::exchange(input().focus, receiver);
  if (before && before != receiver) before->focusLost();
  if (!Window::isOpen() || !Window::handle()) return;
  if (receiver)
    SDL_StartTextInput();
  else
    SDL_StopTextInput();
}
TextReceiver* Input::focus() { return input().focus; }
TextReceiver::~TextReceiver() {
  if (input().focus == this) input().focus = nullptr;
}

// ---- events

static void tellNodes(Vec2 position, const std::function<void()>& dispatch) {
  input().last = position;
  input().isTouching = true;
  guarded("touch", dispatch);
  input().isTouching = false;
}

void Input::touchDown(int id, Vec2 position) {
  if (Finger* lost = finger(id)) {  // it was lifted while the game was in the background
    lost->phase = Finger::ended;
    tellNodes(lost->position, [&] { TouchDispatch::cancel(id, lost->position); });
  }
  input().fingers.push_back({id, position, false, Finger::began});
  tellNodes(position, [&] { TouchDispatch::down(id, position); });
  if (focus()) focus()->touched(Touch::at(position));
}

void Input::touchMove(int id, Vec2 position) {
  Finger* one = finger(id);
  if (!one || one->position == position) return;
  const Vec2 way = position - one->position;
  one->position = position;
  one->movedNow = true;
  if (one->phase != Finger::began) one->phase = Finger::moved;
  tellNodes(position, [&] { TouchDispatch::move(id, position, way); });
}

void Input::touchUp(int id, Vec2 position) {
  touchMove(id, position);
  Finger* one = finger(id);
  if (!one) return;
  one->phase = Finger::ended;
  tellNodes(position, [&] { TouchDispatch::up(id, position); });
}

void Input::wheel(Vec2 position, float steps) {
  input().last = position;
  TouchDispatch::wheel(position, steps);
}

void Input::key(Key key, bool down, char letter) {
  if (down && focus()) {
    input().typed.insert(key);
    return focus()->pressed(key);
  }
  if (!down && input().typed.erase(key)) return;  // the key was meant for a text field, even if that has closed since
  if (!down) input().heldLetters.erase(letter);
  if (!down && key != Key::letter) input().up.insert(key);
  if (!down || key != Key::letter) return;
  input().letters.insert(letter);
  input().heldLetters.insert(letter);
}
void Input::text(const std::string& typed) {
  if (focus()) focus()->typed(typed);
}
void Input::composing(const std::string& unfinished) {
  if (focus()) focus()->composing(unfinished);
}

void Input::nextFrame() {
  auto& fingers = input().fingers;
  std::erase_if(fingers, [](const Finger& one) { return one.phase == Finger::ended; });
  for (Finger& one : fingers) {
    one.phase = Finger::still;
    one.movedNow = one.downNow = false;
  }
  input().up.clear();
  input().letters.clear();
}

// ---- the window

static Key keyOf(const SDL_Keysym& key) {
  const bool control = key.mod & KMOD_CTRL;
  switch (key.sym) {
    case SDLK_ESCAPE:
    case SDLK_AC_BACK: return Key::back;
    case SDLK_RETURN:
    case SDLK_KP_ENTER: return Key::enter;
    case SDLK_BACKSPACE: return Key::erase;
    case SDLK_DELETE: return Key::eraseAhead;
    case SDLK_LEFT: return Key::left;
    case SDLK_RIGHT: return Key::right;
    case SDLK_HOME: return Key::home;
    case SDLK_END: return Key::end;
    case SDLK_a: return control ? Key::all : Key::letter;
    case SDLK_c: return control ? Key::copy : Key::letter;
    case SDLK_x: return control ? Key::cut : Key::letter;
    case SDLK_v: return control ? Key::paste : Key::letter;
    default: return Key::letter;
  }
}

static void readFinger(const SDL_TouchFingerEvent& event) {
  int width = 0, height = 0;
  SDL_GetWindowSize(Window::handle(), &width, &height);
  const Vec2 position = Window::toPicture({event.x * float(width), event.y * float(height)});
  const int id = 1 + int(event.fingerId & 0xFFFF);
  if (event.type == SDL_FINGERDOWN) Input::touchDown(id, position);
  if (event.type == SDL_FINGERMOTION) Input::touchMove(id, position);
  if (event.type == SDL_FINGERUP) Input::touchUp(id, position);
}

static void readWindowChange(const SDL_WindowEvent& event) {
  if (event.event == SDL_WINDOWEVENT_MINIMIZED) Loop::setPaused(true);
  if (event.event == SDL_WINDOWEVENT_RESTORED) Loop::setPaused(false);
  if (event.event == SDL_WINDOWEVENT_FOCUS_GAINED) Loop::setFocus(true);
  if (event.event == SDL_WINDOWEVENT_FOCUS_LOST) Loop::setFocus(false);
}

void Input::readWindow() {
  if (!Window::isOpen()) return;
  SDL_Event event;
  while (SDL_PollEvent(&event)) {
    const auto mouse = [&](int x, int y) { return Window::toPicture({float(x), float(y)}); };
    switch (event.type) {
      // Doesn't end the game at once, because the player may be asked about unsaved changes.
      case SDL_QUIT: HostApp::send("exitGame", ""); break;
      case SDL_WINDOWEVENT: readWindowChange(event.window); break;
      case SDL_MOUSEBUTTONDOWN:
        if (event.button.button == SDL_BUTTON_LEFT && event.button.which != SDL_TOUCH_MOUSEID)
          touchDown(0, mouse(event.button.x, event.button.y));
        break;
      case SDL_MOUSEBUTTONUP:
        if (event.button.button == SDL_BUTTON_LEFT && event.button.which != SDL_TOUCH_MOUSEID)
          touchUp(0, mouse(event.button.x, event.button.y));
        break;
      case SDL_MOUSEMOTION:
        input().last = mouse(event.motion.x, event.motion.y);
        if (event.motion.which != SDL_TOUCH_MOUSEID) touchMove(0, input().last);
        break;
      case SDL_MOUSEWHEEL: wheel(input().last, event.wheel.preciseY); break;
      case SDL_FINGERDOWN:
      case SDL_FINGERMOTION:
      case SDL_FINGERUP: readFinger(event.tfinger); break;
      case SDL_KEYDOWN:
      case SDL_KEYUP: {
        const char letter = event.key.keysym.sym < 128 ? char(event.key.keysym.sym) : char(0);
        key(keyOf(event.key.keysym), event.type == SDL_KEYDOWN, letter);
        break;
      }
      case SDL_TEXTINPUT: text(event.text.text); break;
      case SDL_TEXTEDITING: composing(event.edit.text); break;
      case SDL_TEXTEDITING_EXT:
        composing(event.editExt.text);
        SDL_free(event.editExt.text);
        break;
      default: break;
    }
  }
}

}  // namespace game
