#include "engine/scene/routine.h"

#include "engine/scene/clock.h"
#include "engine/scene/handlers.h"
#include "engine/scene/tree.h"

namespace game {

void Routine::free(Handle over) {
  if (over.done()) return over.destroy();
  neverFree(over.address());  // a failure has left it halfway, so nobody knows which of its variables still exist
}

class Run : public RunningRoutine {
 public:
  AnyPtr owner;
  std::vector<Routine::Handle> stack;  // the last one runs; each of the others waits for the next
  Wait wait;
  double due = 0;
  int64_t waitsSince = 0;
  bool stopped = false;
  bool inside = false;

  ~Run() { end(); }
  void end() {
    for (; !stack.empty(); stack.pop_back()) stack.back().destroy();
  }
  bool over() const { return stack.empty(); }
  bool isRunning() const override { return !over() && !stopped; }
  void stop() override {
    stopped = true;
    if (!inside) end();
  }

  void resume() {
    inside = true;
    while (!stack.empty() && !stopped) {
      Routine::Handle top = stack.back();
      auto& promise = top.promise();
      try {
        top.resume();
      } catch (const std::exception&) {  // a failure of the compiler's checks (tools/patch) doesn't end the routine
        promise.failure = std::current_exception();
      }
      const bool over = top.done() || promise.failure;
      if (promise.inner && !over) {
        stack.push_back(std::exchange(promise.inner, {}));
        continue;
      }
      if (!over) {
        wait = std::move(promise.wait);
        due = Clock::time() + wait.seconds;
        waitsSince = Clock::frame();
        break;
      }
      stack.pop_back();
      if (!stack.empty() && !stopped) continue;  // the outer routine destroys it when it goes on
      auto failure = promise.failure;
      Routine::free(top);
      inside = false;
      if (failure) std::rethrow_exception(failure);
      return;
    }
    inside = false;
    if (stopped) end();
  }

  bool ready() {
    // A routine never goes on in the frame in which it began to wait: frames(1) waits for a whole frame.
    if (wait.drawn || waitsSince == Clock::frame()) return false;
    if (wait.frames > 0) return --wait.frames == 0;
    if (wait.until) return wait.until();
    return Clock::time() >= due;
  }
};

static std::vector<Ref<Run>>& runningRoutines() {
  static auto* list = new std::vector<Ref<Run>>;
  return *list;
}

static auto placeOfRoutine(const Ref<Run>& running) {
  return [owner = running->owner] { return placeOfCall("routine", owner); };
}

static void resumeGuarded(const Ref<Run>& running) {
  guarded(placeOfRoutine(running), [&] { running->resume(); });
}

RoutineRef start(const Thing* owner, Routine routine) {
  auto running = make<Run>();
  running->owner = AnyPtr(owner);
  if (!running->owner) fail("a routine needs a living owner");
  running->stack.push_back(routine.release());
  runningRoutines().push_back(running);
  resumeGuarded(running);
  return running;
}

void stopAll(const Thing* owner) {
  const auto list = runningRoutines();
  for (const auto& running : list)
    if (running->owner.thing() == owner) running->stop();
}

static Routine timer(double time, std::function<void()> call) {
  co_await seconds(time);
  call();
}
RoutineRef after(const Thing* owner, double seconds, std::function<void()> call) {
  return start(owner, timer(seconds, std::move(call)));
}

void stepRoutines() {
  auto& list = runningRoutines();
  const size_t count = list.size();  // routines started meanwhile have already run to their first wait
  for (size_t i = 0; i < count; ++i) {
    const Ref<Run> running = list[i];
    if (running->over()) continue;
    if (!running->owner || running->stopped) {
      running->end();
      continue;
    }
    bool ready = false;
    if (!guarded(placeOfRoutine(running), [&] { ready = running->ready(); })) running->end();
    if (ready) resumeGuarded(running);
  }
  std::erase_if(list, [](const Ref<Run>& running) { return running->over(); });
}

void stepDrawnRoutines() {
  const auto list = runningRoutines();
  for (const auto& running : list) {
    if (running->over() || !running->wait.drawn || !running->owner) continue;
    running->wait.drawn = false;
    resumeGuarded(running);
  }
}

}  // namespace game
