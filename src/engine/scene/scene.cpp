#include "engine/scene/scene.h"

#include <array>
#include <condition_variable>
#include <mutex>
#include <thread>

#include "engine/core/log.h"
#include "engine/host/resources.h"
#include "engine/scene/handlers.h"
#include "engine/scene/pace.h"
#include "engine/scene/tree.h"
#include "engine/scene/workers.h"

namespace game {

std::function<Node*(const std::string& path)> findTemplate;

// ---- scenes

namespace {
struct SceneState {
  std::string name;
  std::string wanted;
  bool change = false;
};
SceneState& sceneState() {
  static SceneState state;
  return state;
}

std::string behindLastSlash(const std::string& path) { return path.substr(path.rfind('/') + 1); }

void changeScene() {
  SceneState& state = sceneState();
  if (!state.change) return;
  state.change = false;
  SceneTree& tree = SceneTree::get();
  for (Node* node : tree.root->children()) destroyNow(node);
  freeUnusedRecords();
  freeAfterLeavingPlace();
  state.name = behindLastSlash(state.wanted);
  Node* wanted = findTemplate ? findTemplate(state.wanted) : nullptr;
  if (!wanted) return Log::write(Log::error, "no scene " + state.wanted);
  copy(wanted)->name = state.name;
}
}  // namespace

void loadScene(const std::string& path) {
  sceneState().wanted = path;
  sceneState().change = true;
}
std::string sceneName() { return sceneState().name; }
Node* sceneRoot() { return SceneTree::get().root; }
void keep(Node* node) { node->setParent(SceneTree::get().kept); }

// ---- work from other threads and for them

namespace {
struct Post {
  std::mutex lock;
  std::vector<std::function<void()>> calls;
};
Post& postBox() {
  static auto* box = new Post;  // never deleted: other threads may still post while the process ends
  return *box;
}

class Workers {
 public:
  void add(std::function<void()> call) {
    std::lock_guard hold(lock_);
    calls_.push_back(std::move(call));
    if (int(calls_.size()) > idle_ && threads_ < kMost) {
      ++threads_;
      std::thread([this] { run(); }).detach();
    }
    wake_.notify_one();
  }

 private:
  void run() {
    std::unique_lock hold(lock_);
    while (true) {
      ++idle_;
      wake_.wait(hold, [this] { return !calls_.empty(); });
      --idle_;
      auto call = std::move(calls_.front());
      calls_.erase(calls_.begin());
      hold.unlock();
      guarded("work", call);
      call = nullptr;
      hold.lock();
    }
  }
  std::mutex lock_;
  std::condition_variable wake_;
  std::vector<std::function<void()>> calls_;
  int idle_ = 0;
  int threads_ = 0;
  // At least 4, because some may wait for the web.
  const int kMost = std::max(4, int(std::thread::hardware_concurrency()));
};
}  // namespace

void post(std::function<void()> call) {
  std::lock_guard hold(postBox().lock);
  postBox().calls.push_back(std::move(call));
}

void work(std::function<void()> call) {
  static auto* workers = new Workers;
  workers->add(std::move(call));
}

static void runPosted() {
  std::vector<std::function<void()>> calls;
  {
    std::lock_guard hold(postBox().lock);
    calls.swap(postBox().calls);
  }
  for (auto& call : calls) {
    guarded("posted work", call);
    freeUnusedRecords();
  }
}

// ---- the frame

namespace {
struct LoopState {
  std::array<Handlers<>, Loop::last + 1> turns;
  bool quit = false;
};
LoopState& loopState() {
  static LoopState state;
  return state;
}
void runTurn(Loop::Turn turn) {
  loopState().turns[turn]();
  freeUnusedRecords();
}
}  // namespace

void Loop::at(Turn turn, std::function<void()> call) { loopState().turns[turn].add(std::move(call)); }

void Loop::frame() {
  if (InUse::any()) fail("scripts run inside a frame, so they can't begin another");
  SceneTree& tree = SceneTree::get();
  Clock::nextFrame();
  runTurn(input);
  runPosted();
  runTurn(beforeHooks);
  tree.runStarts();
  tree.runFrames();
  tree.runMotion();
  stepRoutines();
  freeUnusedRecords();
  tree.runLateFrames();
  runTurn(afterHooks);
  tree.runStarts();
  if (Pace::hasTimeToDraw()) {
    runTurn(layout);
    runTurn(draw);
    stepDrawnRoutines();
  }
  runTurn(present);
  guarded("change of scene", changeScene);
  tree.runDestroyed();
  tree.free();
  runTurn(last);
  ageFailures();
}

void Loop::run() {
  while (!quitting()) {
    frame();
    Clock::waitForNextFrame();
  }
}

void Loop::quit() { loopState().quit = true; }
bool Loop::quitting() { return loopState().quit; }
void Loop::setPaused(bool paused) {
  SceneTree::get().forAll([&](Component* component) { guarded("onPause", [&] { component->onPause(paused); }); });
}
void Loop::setFocus(bool focus) {
  SceneTree::get().forAll([&](Component* component) { guarded("onFocus", [&] { component->onFocus(focus); }); });
}

void Loop::end() {
  if (InUse::any()) fail("scripts can only quit()");
  SceneTree& tree = SceneTree::get();
  tree.forAll([](Component* component) { guarded("onQuit", [&] { component->onQuit(); }); });
  for (Node* top : {tree.root, tree.kept})
    for (Node* node : top->children()) destroyNow(node);
  tree.runDestroyed();
  tree.free();
  freeUnusedRecords();
}

void releaseUnused() {
  freeUnusedRecords();
  releaseUnusedResources();
}

}  // namespace game
