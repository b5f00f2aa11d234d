#include "devtools/played/play_script.h"

#include <malloc.h>

#include <ctime>
#include <filesystem>
#include <mutex>

#include "devtools/played/news_watch.h"
#include "devtools/played/price_watch.h"
#include "devtools/played/proofreading.h"
#include "engine/core/log.h"
#include "engine/draw/camera.h"
#include "engine/draw/drawing.h"
#include "engine/draw/window.h"
#include "engine/host/files.h"
#include "engine/host/settings.h"
#include "engine/scene/scene.h"
#include "engine/scene/tree.h"
#include "engine/tables/method.h"
#include "engine/text/label.h"
#include "engine/touch/collider.h"
#include "engine/touch/dispatch.h"
#include "engine/touch/input.h"
#include "engine/touch/taps.h"
#include "engine/touch/touch.h"
#include "engine/values/numbers.h"
#include "ui/blocks/dialogs/tip.h"
#include "ui/core/ui_help.h"

namespace game {

// ---- problems, which any thread can report

namespace {
struct Complaints {
  std::mutex lock;
  std::vector<std::string> errors;     // errors and warnings in the log, and faults on the screen
  std::vector<std::string> announced;  // parts of errors that the script expects
  int failed = 0;  // failed expectations; they are printed at once, because the game may end before the script
};
Complaints& complaints() {
  static auto* all = new Complaints;
  return *all;
}
bool isAnnounced(const std::string& error) {
  return std::ranges::any_of(complaints().announced, [&](auto& piece) { return error.find(piece) != error.npos; });
}
void complain(const std::string& error) {
  std::lock_guard hold(complaints().lock);
  if (std::ranges::find(complaints().errors, error) == complaints().errors.end()) complaints().errors.push_back(error);
}
}  // namespace

// ---- finding nodes by path. The first name can be anywhere in the tree; a "(Clone)" after a name doesn't matter.

static bool isCalled(const Node* node, std::string_view name) {
  return node->name == name || (node->name.starts_with(name) && node->name.substr(name.size()) == "(Clone)");
}

// A path can't begin with a red dot. Red dots have the name "Tip", but "Tip" alone means the dialog for questions. A
// red dot is found through its button: "mail/Tip".
static bool mayBeginPath(const Node* node) { return !node->get<TipPoint>(); }

static Node* below(const Node* node, std::string_view path, bool anywhere) {
  const size_t slash = path.find('/');
  const std::string_view first = path.substr(0, slash);
  for (Node* child : node->children()) {
    if (!child->activeInScene()) continue;
    if (isCalled(child, first) && (!anywhere || mayBeginPath(child))) {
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

static Node* mustBeShown(const std::string& path) {
  Node* found = findShown(path);
  if (!found) fail("there is no " + path + " on the screen");
  return found;
}

// ---- touches. Scripts use the screen's units, counted from its middle.

static Vec2 toPixels(Vec2 world) { return (world + Window::units() * 0.5f) * Window::pixelsPerUnit(); }

static Vec2 pixelsAt(const ScriptValues& given, size_t first) {
  return toPixels({float(given.at(first).number()), float(given.at(first + 1).number())});
}

// Returns x and y of the node's middle. If a finger can't touch it, returns nil and the reason.
static ScriptValues reach(const ScriptValue& pathOrNode) {
  const Node* node = pathOrNode.isText() ? findShown(pathOrNode.text()) : pathOrNode.thing<Node>().get();
  std::string path = node ? node->path() : "such node";
  if (pathOrNode.isText()) path = pathOrNode.text();
  if (!node || !node->activeInScene()) return {nullptr, "there is no " + path + " on the screen"};
  const Collider* collider = node->get<Collider>();
  if (!collider) return {nullptr, path + " can't be touched"};
  Vec2 middle = collider->worldBounds().centre();
  if (const Camera* stage = Camera::stageOf(node)) middle = Touch::toWorld(stage->toScreen(middle));
  const auto hit = Touch::receivers(toPixels(middle));
  if (hit.empty()) return {nullptr, path + " lies off the screen"};
  if (std::ranges::count(hit, node) == 0) return {nullptr, path + " is covered by " + hit.back()->path()};
  if (!Taps::mayBegin(toPixels(middle))) return {nullptr, path + " has only just come under the last tap"};
  return {double(middle.x), double(middle.y)};
}

// Returns path, x and y of each node that can be touched, all in one flat list.
static ScriptValues allWithinReach(const ScriptValues&) {
  ScriptValues all;
  for (const auto& [node, pixels] : TouchDispatch::withinReach()) {
    const Vec2 place = Touch::toWorld(pixels);
    all.insert(all.end(), {node->path(), double(place.x), double(place.y)});
  }
  return all;
}

// Saves a picture of the screen and checks its texts. `given` has the picture's name, then the paths of nodes whose
// texts move.
static Routine takePicture(std::string folder, ScriptValues given) {
  co_await frameDrawn();
  const std::string name = given.at(0).text();
  saveScreen(folder + name);
  std::vector<Node*> roaming;
  for (size_t i = 1; i < given.size(); ++i) roaming.push_back(mustBeShown(given[i].text()));
  for (const std::string& mark : proofreadScreen(roaming)) complain(name + ": " + mark);
}

// ---- the functions that scripts can call

// Defines a function without results.
static void defineAction(ScriptState& script, const char* name, std::function<void(const ScriptValues&)> work) {
  script.define(name, [work](const ScriptValues& given) { return work(given), ScriptValues{}; });
}

static void defineInput(ScriptState& script) {
  const auto defineFinger = [&](const char* name, void (*touch)(int, Vec2)) {
    defineAction(script, name, [touch](auto& given) { touch(int(given.at(0).number()), pixelsAt(given, 1)); });
  };
  defineFinger("touchDown", Input::touchDown);
  defineFinger("touchMove", Input::touchMove);
  defineFinger("touchUp", Input::touchUp);
  defineAction(script, "turnWheel", [](auto& given) { Input::wheel(pixelsAt(given, 0), float(given.at(2).number())); });
  defineAction(script, "backKey", [](auto& given) { Input::key(Key::back, given.at(0).truth()); });
  defineAction(script, "typeText", [](auto& given) { Input::text(given.at(0).text()); });
  defineAction(script, "jumpClock", [](auto& given) { Clock::jump(int64_t(given.at(0).number() * 3'600'000)); });
}

static void defineQueries(ScriptState& script) {
  script.define("reach", [](const ScriptValues& given) { return reach(given.at(0)); });
  script.define("allWithinReach", allWithinReach);
  script.define("find", [](const ScriptValues& given) {
    return ScriptValues{static_cast<const Thing*>(findShown(given.at(0).text()))};
  });
  script.define("textOf", [](const ScriptValues& given) {
    const std::vector<Label*> labels = mustBeShown(given.at(0).text())->all<Label>();
    if (labels.empty()) fail(given[0].text() + " has no text");
    return ScriptValues{Label::plain(labels.front()->text())};
  });
  script.define("proofread", [](const ScriptValues&) {
    std::string lines;
    for (const std::string& mark : proofreadScreen({})) lines += mark + "\n";
    return ScriptValues{lines};
  });
}

static void listClasses(ScriptState& script) {
  script.define("classNames", [](const ScriptValues&) {
    ScriptValues all;
    for (const Class* type : allClasses()) all.emplace_back(type->name);
    return all;
  });
  // Returns each function with the types of its arguments. A semicolon follows each type, because types can have
  // commas: "sendSetCafeName(std::string;bool;callbackInt;)".
  script.define("functionsOf", [](const ScriptValues& given) {
    ScriptValues all;
    for (const Method* method : methodsOf(*findClass(given.at(0).text()))) {
      std::string text = std::string(method->name) + "(";
      for (const Type* argument : method->arguments) text += std::string(argument->name) + ";";
      all.emplace_back(text + ")");
    }
    return all;
  });
  script.define("fieldsOf", [](const ScriptValues& given) {
    ScriptValues all;
    for (const Class* type = findClass(given.at(0).text()); type; type = type->base)
      for (const auto* fields : {&type->fields, &type->hidden, &type->statics})
        for (const Field& field : *fields)
          if (!field.constant) all.emplace_back(field.name);
    return all;
  });
}

static int64_t thingsFrom(const Node* node) {
  int64_t count = 1 + int64_t(node->components().size());
  for (const Node* child : node->children()) count += thingsFrom(child);
  return count;
}

// Counts all things that exist, in the scene or not. Leaves out those below `place`, whose number changes by itself.
static int64_t thingsBeside(const Node* place) { return ThingPlace::living() - thingsFrom(place); }

static void addClocksAndMeters(ScriptState& script) {
  const bool isAlone = Clock::runsWithFrames() && setting("login_server").empty();
  script.define("isAlone", [=](const ScriptValues&) { return ScriptValues{isAlone}; });
  script.define("gameTime", [](const ScriptValues&) { return ScriptValues{Clock::time()}; });
  script.define("processorTime",
                [](const ScriptValues&) { return ScriptValues{double(std::clock()) / CLOCKS_PER_SEC}; });
  script.define("mainThreadTime", [](const ScriptValues&) {
    timespec spent{};
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &spent);
    return ScriptValues{double(spent.tv_sec) + double(spent.tv_nsec) / 1e9};
  });
  script.define("bytesInUse", [](const ScriptValues&) {
    const auto heap = mallinfo2();
    return ScriptValues{int64_t(heap.uordblks + heap.hblkhd)};
  });
  script.define("thingsBeside",
                [](const ScriptValues& given) { return ScriptValues{thingsBeside(given.at(0).thing<Node>().get())}; });
  script.define("emptyBytesOfSheets", [](const ScriptValues&) { return ScriptValues{int64_t(Sheet::emptyBytes())}; });
}

static void failExpectation(const std::string& text) {
  std::fprintf(stderr, "expected: %s\n", text.c_str());
  ++complaints().failed;
}

static void addVerdicts(ScriptState& script) {
  defineAction(script, "expect", [](auto& given) {
    if (given.empty() || !given[0].truth()) failExpectation(given.size() > 1 ? given[1].text() : "?");
  });
  defineAction(script, "complain", [](auto& given) { complain(given.at(0).text()); });
  defineAction(script, "expectError", [](auto& given) {
    std::lock_guard hold(complaints().lock);
    complaints().announced.push_back(given.at(0).text());
  });
  script.define("complaints", [](const ScriptValues&) {
    std::lock_guard hold(complaints().lock);
    std::string lines;
    for (const std::string& text : complaints().errors)
      if (!isAnnounced(text)) lines += text.substr(0, text.find('\n')) + "\n";
    return ScriptValues{lines};
  });
}

// Returns the text and the path of a file of shared steps. It is in a folder "lib" beside the script, or up to two
// folders higher.
static std::pair<std::string, std::string> library(const std::string& script, const std::string& name) {
  const std::string folder = script.substr(0, script.rfind('/') + 1);
  for (const char* place : {"lib/", "../lib/", "../../lib/"}) {
    const std::string path = folder + place + name + ".lua";
    if (auto text = Files::read(path)) return {*text, std::filesystem::path(path).lexically_normal()};
  }
  fail("there is no lib/" + name + ".lua near " + script);
}

// ---- running

static std::string clockFile() { return Files::data + "played_until"; }

int64_t PlayScript::timeToBegin() {
  constexpr int64_t aWednesdayMorning = 1'804'644'000'000;  // 2027-03-10 10:00 in the server's zone
  const auto last = Files::read(clockFile());
  return last ? parseLong(*last) : aWednesdayMorning;
}

PlayScript* PlayScript::begin(Node* home, const std::string& file, MoreFunctions more) {
  const auto text = Files::read(file);
  if (!text) fail("there is no script " + file);
  PlayScript* player = home->add<PlayScript>();
  home->add<PriceWatch>();
  home->add<NewsWatch>();
  player->folder_ = Files::data + "shots/";
  player->state_ = make<ScriptState>();
  ScriptState& script = *player->state_;
  for (const auto teach : {defineInput, defineQueries, listClasses, addClocksAndMeters, addVerdicts}) teach(script);
  defineAction(script, "takePicture", [player](auto& given) { start(player, takePicture(player->folder_, given)); });
  script.define("library", [file](const ScriptValues& given) {
    const auto [steps, path] = library(file, given.at(0).text());
    return ScriptValues{steps, "@" + path};
  });
  if (more) more(script);
  const auto [builtIn, path] = library(file, "built_in");
  if (const ScriptResult ready = script.run(builtIn, path); !ready.ok) fail(ready.error);
  const ScriptResult loaded = script.load(*text, file);
  if (!loaded.ok) fail(loaded.error);
  player->thread_ = script.call("asTest", loaded.values).value().function()->begin();
  Log::listen([](const std::string& text, const std::string&, Log::Kind kind) {
    if (kind != Log::normal) complain(text);
  });
  return player;
}

void PlayScript::onFrame() {
  if (finished_ || Clock::time() < wake_) return;
  isActing = true;
  const ScriptResult step = thread_->step();
  isActing = false;
  if (!step.ok) return end(step.error);
  if (thread_->ended()) return end("");
  wake_ = Clock::time() + (step.values.empty() ? 0 : step.value().number());
}

void PlayScript::end(const std::string& problem) {
  finished_ = true;
  Files::write(clockFile(), std::to_string(Clock::now()));
  if (problem.empty()) return;
  failExpectation(problem);
  std::string windows;
  for (const Ptr<DialogBehaviour>& dialog : UIHelp::getNotifyArray())
    if (dialog) windows += " " + dialog->node->name;
  std::fprintf(stderr, "open windows:%s\n", windows.empty() ? " none" : windows.c_str());
}

int PlayScript::status() const {
  std::lock_guard hold(complaints().lock);
  int problems = complaints().failed + (finished_ ? 0 : 1);
  if (!finished_) std::fprintf(stderr, "the script did not come to its end\n");
  for (const std::string& text : complaints().errors) {
    if (isAnnounced(text)) continue;
    std::fprintf(stderr, "logged: %s\n", text.c_str());
    ++problems;
  }
  return problems ? 1 : 0;
}

}  // namespace game
