/*
 * Owns the single window with its OpenGL context and converts between window coordinates, picture
 * pixels and world units. open() must come before drawing; a frame then runs from beginPicture()
 * to present(). The picture has a size of its own, set by measure(). When the window is resized,
 * pictureFrame() fits the old picture into it, with bars where the shapes differ, until
 * followSize() adopts the new size.
 */
#include "engine/draw/window.h"

#include <GLES3/gl3.h>
#include <SDL.h>

#include <algorithm>
#include <cmath>

#include "engine/core/failure.h"
#include "engine/scene/clock.h"

namespace game {

namespace {
// width and height are the picture's pixels, which can differ from the window's. units is the same
// picture in world units. seenSize and seenSince record the last window size noticed and when.
struct WindowState {
  SDL_Window* window = nullptr;
  SDL_GLContext context = nullptr;
  bool offscreen = false;
  int width = 1600, height = 900;
  Vec2 units{1600, 900};
  SDL_Point seenSize{0, 0};
  double seenSince = 0;
};
WindowState state;

struct Frame {  // where the picture lies inside the window, in its pixels
  int x, y, width, height;
};
}  // namespace

static bool isOffscreen() {
  // SDL gives null here until its video part is initialised.
  const char* driver = SDL_GetCurrentVideoDriver();
  return driver && std::string(driver) == "offscreen";
}

void Window::measure(int width, int height) {
  state.width = std::max(width, 1);
  state.height = std::max(height, 1);
  const float shape = float(state.width) / float(state.height);
  // The tolerance lets sizes such as 1366 x 768 count as 16:9. Otherwise the shorter side keeps
  // its units and the other grows: 2000 x 1000 pixels give 1800 x 900 units, 1000 x 800 give 1600
  // x 1280.
  if (std::abs(shape - 16 / 9.0f) < 0.01f)
    state.units = {1600, 900};
  else if (shape > 16 / 9.0f)
    state.units = {std::trunc(900 * shape), 900};
  else
    state.units = {1600, std::trunc(1600 / shape)};
}

// The widest and the tallest picture that screens are laid out for; beyond them bars remain.
static SDL_Point pictureSizeIn(SDL_Point window) {
  // A window of 3000 x 1000 gets a picture of 2400 x 1000.
  constexpr float kWidest = 2.4f, kTallest = 4 / 3.f;
  return {std::min(window.x, int(float(window.y) * kWidest)), std::min(window.y, int(float(window.x) / kTallest))};
}

static SDL_Point drawableSize() {
  SDL_Point size{0, 0};
  if (state.window) SDL_GL_GetDrawableSize(state.window, &size.x, &size.y);
  return size;
}

bool Window::hasNewSize() {
  constexpr double kAtRest = 0.3;
  if (!state.window || state.offscreen || isMinimised()) return false;
  const SDL_Point size = drawableSize();
  const SDL_Point picture = pictureSizeIn(size);
  // Each change restarts the wait, so the picture isn't measured anew at every step while the
  // player drags the border. This works only if the method is called regularly.
  if (size.x != state.seenSize.x || size.y != state.seenSize.y) {
    state.seenSize = size;
    state.seenSince = Clock::sinceStart();
  }
  const bool fits = picture.x == state.width && picture.y == state.height;
  // A very narrow window can leave no picture: a width of 1 gives a height of int(0.75) = 0.
  return !fits && picture.x > 0 && picture.y > 0 && Clock::sinceStart() - state.seenSince >= kAtRest;
}

void Window::followSize() {
  if (!hasNewSize()) return;
  const SDL_Point picture = pictureSizeIn(drawableSize());
  // Comes before sizeFollowed(), so that its handlers already find the new size and units.
  measure(picture.x, picture.y);
  sizeFollowed();
}

// If the desktop is smaller than the wanted window, shrinks the window and keeps its shape.
static Frame fittingTheDesk(const WindowSettings& settings) {
  constexpr int titleBar = 40;
  SDL_Rect desk;
  float fit = 1;
  // fit starts at 1, so the window is never enlarged. For 1600 x 900 on a desk of 1280 x 760, both
  // ratios are 0.8, which gives 1280 x 720.
  if (!isOffscreen() && SDL_GetDisplayUsableBounds(0, &desk) == 0)
    fit = std::min({fit, float(desk.w) / float(settings.width), float(desk.h - titleBar) / float(settings.height)});
  return {0, 0, int(float(settings.width) * fit), int(float(settings.height) * fit)};
}

void Window::open(const WindowSettings& settings) {
  // SDL picks its driver during initialisation, so the hint must be set before.
  if (settings.offscreen) SDL_SetHint(SDL_HINT_VIDEODRIVER, "offscreen");
  SDL_SetHint(SDL_HINT_IME_SUPPORT_EXTENDED_TEXT, "1");  // without it, pinyin input is cut off after 31 letters
  if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0) fail(std::string("no picture: ") + SDL_GetError());
  state.offscreen = isOffscreen();  // also what SDL takes by itself if it finds no display
  if (state.offscreen && !settings.offscreen) fail("there is no display for the window; --headless does without one");
  // These attributes must be set before the window is created, or they don't apply to it.
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES);
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 3);
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 0);
  // No depth buffer: nothing uses it, and it costs up to a quarter of the time.
  SDL_GL_SetAttribute(SDL_GL_DEPTH_SIZE, 0);
  uint32_t flags = SDL_WINDOW_OPENGL | SDL_WINDOW_RESIZABLE;
  if (settings.fullscreen) flags |= SDL_WINDOW_FULLSCREEN_DESKTOP;
  const Frame size = fittingTheDesk(settings);
  state.window = SDL_CreateWindow(settings.title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, size.width,
                                  size.height, flags);
  if (state.window) state.context = SDL_GL_CreateContext(state.window);
  // Without a window no context is made either, so this one check covers both failures.
  if (!state.context) fail(std::string("no window: ") + SDL_GetError());
  SDL_GL_SetSwapInterval(0);  // doesn't wait for the screen: the main loop keeps the frame rate
  // The real size can differ from the requested one, for example in fullscreen or on a dense
  // display.
  const SDL_Point drawn = drawableSize();
  measure(drawn.x, drawn.y);
}

void Window::ensureOpen() {
  // Takes the last measured size, or 1600 x 900 if there was none.
  if (!isOpen()) open({.width = state.width, .height = state.height, .offscreen = true});
}

void Window::close() {
  // The context goes before its window. Clearing both pointers makes a second close() do nothing
  // and lets isOpen() report the change.
  if (state.context) SDL_GL_DeleteContext(state.context);
  if (state.window) SDL_DestroyWindow(state.window);
  state.context = nullptr;
  state.window = nullptr;
}

bool Window::isOpen() { return state.context != nullptr; }
bool Window::isMinimised() { return state.window && SDL_GetWindowFlags(state.window) & SDL_WINDOW_MINIMIZED; }
int Window::pixelWidth() { return state.width; }
int Window::pixelHeight() { return state.height; }
Vec2 Window::units() { return state.units; }
float Window::pixelsPerUnit() { return float(state.height) / state.units.y; }
SDL_Window* Window::handle() { return state.window; }

static Frame pictureFrame(int windowWidth, int windowHeight) {
  // The smaller ratio makes the whole picture fit. A 1600 x 900 picture in a 2000 x 900 window
  // keeps its size and gets bars of 200 on the left and right. The result is in the units of the
  // arguments, be they drawable pixels or window coordinates.
  const float fit = std::min(float(windowWidth) / float(state.width), float(windowHeight) / float(state.height));
  const int width = int(std::lround(float(state.width) * fit));
  const int height = int(std::lround(float(state.height) * fit));
  return {(windowWidth - width) / 2, (windowHeight - height) / 2, width, height};
}

static Frame drawnFrame() {
  const SDL_Point size = drawableSize();
  return pictureFrame(size.x, size.y);
}

Vec2 Window::toPicture(Vec2 point) {
  if (!state.window) return {point.x, float(state.height) - point.y};
  int width = 0, height = 0;
  SDL_GetWindowSize(state.window, &width, &height);
  const Frame frame = pictureFrame(width, height);
  if (frame.width <= 0 || frame.height <= 0) return {};
  // Flips y, since window coordinates run down and the picture's run up. With a 1600 x 900 picture
  // in an 800 x 450 window, (400, 100) becomes (800, 700). Points on the bars give values outside
  // the picture.
  return {(point.x - float(frame.x)) * float(state.width) / float(frame.width),
          (float(height - frame.y) - point.y) * float(state.height) / float(frame.height)};
}

void Window::typingAt(Vec2 world, float height) {
  if (!state.window) return;
  int windowWidth = 0, windowHeight = 0;
  SDL_GetWindowSize(state.window, &windowWidth, &windowHeight);
  const float pointsPerUnit = float(pictureFrame(windowWidth, windowHeight).height) / units().y;
  // World coordinates start at the window's centre and run up, while SDL wants the upper left
  // corner, hence the added half height. At one point per unit in a window 900 high, y = 100 and
  // height 40 give a top of 450 - 120 = 330.
  const SDL_Rect caret = {windowWidth / 2 + int(world.x * pointsPerUnit),
                          windowHeight / 2 - int((world.y + height / 2) * pointsPerUnit), 1,
                          int(height * pointsPerUnit)};
  SDL_SetTextInputRect(&caret);
}

Rect Window::drawnArea() {
  const Frame frame = drawnFrame();
  return {float(frame.x), float(frame.y), float(frame.width), float(frame.height)};
}

void Window::beginPicture() {
  const Frame frame = drawnFrame();
  glBindFramebuffer(GL_FRAMEBUFFER, 0);
  glViewport(frame.x, frame.y, frame.width, frame.height);
  glClearColor(0, 0, 0, 1);
  // The viewport doesn't limit glClear(), so the bars turn black as well.
  glClear(GL_COLOR_BUFFER_BIT);
}

void Window::present() {
  if (!state.window) return;
  if (state.offscreen) glFlush();  // else frames pile up in the driver: without a window, swapping doesn't send them
  SDL_GL_SwapWindow(state.window);
}

// Reads the framebuffer that is bound, in pixels of the picture from its lower left corner. Call
// it before present(), because swapping can leave the back buffer undefined.
Pixels Window::read(int x, int y, int width, int height) {
  const Frame frame = drawnFrame();
  Pixels whole(frame.width, frame.height);
  glPixelStorei(GL_PACK_ALIGNMENT, 4);
  glReadPixels(frame.x, frame.y, frame.width, frame.height, GL_RGBA, GL_UNSIGNED_BYTE, whole.data.data());
  // The alpha left over from blending would make parts of a saved picture transparent.
  for (Pixel& pixel : whole.data) pixel.a = 255;
  if (frame.width == state.width && frame.height == state.height) {
    if (x == 0 && y == 0 && width == whole.width && height == whole.height) return whole;
    return whole.part(x, y, width, height);
  }
  Pixels result(width, height);  // the window was resized: pick the nearest pixels
  for (int row = 0; row < height; ++row)
    for (int column = 0; column < width; ++column) {
      // With a picture 1600 wide shown 800 wide, column 100 is read from column 50.
      const int fromX = (x + column) * frame.width / state.width;
      const int fromY = (y + row) * frame.height / state.height;
      if (fromX >= 0 && fromX < frame.width && fromY >= 0 && fromY < frame.height)
        result.at(column, row) = whole.at(fromX, fromY);
    }
  return result;
}

}  // namespace game
