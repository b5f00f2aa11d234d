#include "devtools/play_script.h"

#include <mutex>

#include "engine/core/log.h"
#include "engine/draw/drawing.h"
#include "engine/draw/window.h"
#include "engine/host/files.h"
#include "engine/scene/scene.h"
#include "engine/scene/tree.h"
#include "engine/touch/collider.h"
#include "engine/touch/input.h"
#include "engine/touch/touch.h"

namespace game {

// ---- what went wrong, from any thread

namespace {
struct Complaints {
  std::mutex lock;
  std::vector<std::string> errors;     // logged
  std::vector<std::string> announced;  // pieces of errors that the script provokes
  std::vector<std::string> failed;     // expectations
};
Complaints& complaints() {
  static auto* all = new Complaints;
  return *all;
}
bool isAnnounced(const std::string& error) {
  for (const std::string& piece : complaints().announced)
    if (error.find(piece) != error.npos) return true;
  return false;
}
}  // namespace

// ---- finding nodes as a person names them: any node of that name, its copies' "(Clone)" left out

static bool isCalled(const Node* node, std::string_view name) {
  return node->name == name || (node->name.starts_with(name) && node->name.substr(name.size()) == "(Clone)");
}

static Node* below(const Node* node, std::string_view path, bool anywhere) {
  const size_t slash = path.find('/');
  const std::string_view first = path.substr(0, slash);
  for (Node* child : node->children()) {
    if (!child->activeInScene()) continue;
    if (isCalled(child, first)) {
      if (slash == path.npos) return child;
      if (Node* found = below(child, path.substr(slash + 1), false)) return found;
    }
    if (anywhere)
      if (Node* found = below(child, path, true)) return found;
  }
  return nullptr;
}

static Node* findShown(const std::string& path) {
  for (Node* top : {SceneTree::get().root, SceneTree::get().kept})
    if (Node* found = below(top, path, true)) return found;
  return nullptr;
}

static Node* shown(const std::string& path) {
  Node* found = findShown(path);
  if (!found) fail("there is no " + path + " on the screen");
  return found;
}

// ---- a finger

static Vec2 toPixels(Vec2 world) {
  const Vec2 units = Window::units();
  return (world + units * 0.5f) * Window::pixelsPerUnit();
}

static Vec2 middleOf(const std::string& path) {
  const Node* node = shown(path);
  const Collider* collider = node->get<Collider>();
  if (!collider) fail(path + " can't be touched");
  return toPixels(collider->worldBounds().centre());
}

static void press(const std::string& path) {
  const Vec2 at = middleOf(path);
  const Node* hit = Touch::at(at);
  if (hit != shown(path)) fail(path + " is covered by " + (hit ? hit->path() : "nothing: it lies off the screen"));
  Input::touchDown(0, at);
}

static Routine savePicture(std::string file) {
  co_await frameDrawn();
  if (!Files::write(file, captureScreen()->png())) Log::write(Log::error, "no picture in " + file);
}

// ---- the script's words

static const char* const kWords = R"(
local kindOf = type
function wait(seconds) coroutine.yield(seconds or 0) end
function waitFor(what, seconds)
  local last = gameTime() + (seconds or 10)
  while true do
    local found
    if kindOf(what) == "function" then found = what() else found = find(what) end
    if found then return found end
    if gameTime() > last then error("waited in vain for " .. tostring(what), 2) end
    wait(0)
  end
end
function tap(path, seconds)
  waitFor(path, seconds or 5)
  fingerDown(path)
  wait(0)
  fingerUp()
  wait(0)
end
function drag(path, x, y, seconds)
  waitFor(path, 5)
  fingerDown(path)
  local steps = math.max(1, math.floor((seconds or 0.3) * 31))
  for i = 1, steps do wait(0) fingerMove(x / steps, y / steps) end
  wait(0)
  fingerUp()
  wait(0)
end
function type(text) typeText(text) wait(0) end
function shot(name) savePicture(name) wait(0) end
)";

void PlayScript::openWords() {
  state_->define("gameTime", [](const ScriptValues&) { return ScriptValues{Clock::time()}; });
  state_->define("find", [](const ScriptValues& given) {
    return ScriptValues{static_cast<const Thing*>(findShown(given.at(0).text()))};
  });
  state_->define("fingerDown", [](const ScriptValues& given) {
    press(given.at(0).text());
    return ScriptValues{};
  });
  state_->define("fingerMove", [](const ScriptValues& given) {
    const Vec2 way{float(given.at(0).number()), float(given.at(1).number())};
    Input::touchMove(0, Input::pointer() + way * Window::pixelsPerUnit());
    return ScriptValues{};
  });
  state_->define("fingerUp", [](const ScriptValues&) {
    Input::touchUp(0, Input::pointer());
    return ScriptValues{};
  });
  state_->define("typeText", [](const ScriptValues& given) {
    Input::text(given.at(0).text());
    return ScriptValues{};
  });
  state_->define("savePicture", [this](const ScriptValues& given) {
    start(this, savePicture(folder_ + given.at(0).text()));
    return ScriptValues{};
  });
  state_->define("expect", [](const ScriptValues& given) {
    if (given.empty() || !given[0].truth()) complaints().failed.push_back(given.size() > 1 ? given[1].text() : "?");
    return ScriptValues{};
  });
  state_->define("expectError", [](const ScriptValues& given) {
    std::lock_guard hold(complaints().lock);
    complaints().announced.push_back(given.at(0).text());
    return ScriptValues{};
  });
}

// ---- running

PlayScript* PlayScript::begin(Node* home, const std::string& file) {
  const auto text = Files::read(file);
  if (!text) fail("there is no script " + file);
  PlayScript* player = home->add<PlayScript>();
  player->folder_ = Files::data + "shots/";
  player->state_ = make<ScriptState>();
  player->openWords();
  player->state_->run(kWords, "words");
  const ScriptResult loaded = player->state_->load(*text, file);
  if (!loaded.ok) fail(loaded.error);
  player->thread_ = loaded.value().function()->begin();
  Log::listen([](const std::string& text, const std::string&, Log::Kind kind) {
    if (kind == Log::normal || kind == Log::warning) return;
    std::lock_guard hold(complaints().lock);
    complaints().errors.push_back(text);
  });
  return player;
}

void PlayScript::onFrame() {
  if (finished_ || Clock::time() < wake_) return;
  const ScriptResult step = thread_->step();
  if (!step.ok) return end(step.error);
  if (thread_->ended()) return end("");
  wake_ = Clock::time() + (step.values.empty() ? 0 : step.value().number());
}

void PlayScript::end(const std::string& problem) {
  finished_ = true;
  if (!problem.empty()) complaints().failed.push_back(problem);
  Loop::quit();
}

int PlayScript::status() const {
  std::lock_guard hold(complaints().lock);
  int problems = finished_ ? 0 : 1;
  if (!finished_) std::fprintf(stderr, "the script did not come to its end\n");
  for (const std::string& text : complaints().failed) std::fprintf(stderr, "expected: %s\n", text.c_str()), ++problems;
  for (const std::string& text : complaints().errors)
    if (!isAnnounced(text)) std::fprintf(stderr, "logged: %s\n", text.c_str()), ++problems;
  return problems ? 1 : 0;
}

}  // namespace game
