#include "common/loom.h"

#include <deque>
#include <mutex>

#include "engine/core/log.h"
#include "engine/scene/clock.h"
#include "engine/scene/scene.h"

namespace game {

namespace {

// The lock isn't held while a call runs, so a call may add another one.
class CallQueue {
 public:
  void add(PostEvent call, double due = 0) {
    std::lock_guard hold(lock_);
    waiting_.push_back({std::move(call), due});
  }

  PostEvent takeFirst() {
    std::lock_guard hold(lock_);
    if (waiting_.empty()) return {};
    PostEvent first = std::move(waiting_.front().call);
    waiting_.pop_front();
    return first;
  }

  std::vector<PostEvent> takeDue(double now) {
    std::lock_guard hold(lock_);
    std::vector<PostEvent> due;
    for (Waiting& one : waiting_)
      if (one.due <= now) due.push_back(std::move(one.call));
    std::erase_if(waiting_, [now](const Waiting& one) { return one.due <= now; });
    return due;
  }

 private:
  struct Waiting {
    PostEvent call;
    double due;
  };
  std::mutex lock_;
  std::deque<Waiting> waiting_;
};

struct CallQueues {
  CallQueue delayedActions;  // by game time
  CallQueue orderEvents, immEvents;
  CallQueue delayEvents;  // by the device's clock
  int delay = 0;          // frames until the next ordered event
};
CallQueues& queues() {
  static auto* all = new CallQueues;  // never deleted: other threads may still post while the process ends
  return *all;
}

bool runIfSet(const PostEvent& call) {
  if (call) guarded("posted event", call);
  return bool(call);
}

void runDelayedActions() {
  for (const PostEvent& action : queues().delayedActions.takeDue(Clock::time())) runIfSet(action);
}

void runEvents() {
  CallQueues& all = queues();
  if (all.delay == 0 && runIfSet(all.orderEvents.takeFirst())) all.delay = PellixRunnable::runDelay;
  all.delay = std::max(all.delay - 1, 0);
  runIfSet(all.immEvents.takeFirst());
  const auto due = all.delayEvents.takeDue(double(Clock::now()));
  std::for_each(due.rbegin(), due.rend(), runIfSet);
}

const bool queuesHaveTurns =
    (Loop::at(Loop::beforeHooks, runDelayedActions), Loop::at(Loop::afterHooks, runEvents), true);

}  // namespace

void Loom::QueueOnMainThread(PostEvent action, float time) {
  if (time == 0) return post(std::move(action));
  queues().delayedActions.add(std::move(action), Clock::time() + time);
}

void Loom::RunAsync(PostEvent action) { post(std::move(action)); }

void PellixRunnable::postRunnable(PostEvent even) { queues().orderEvents.add(std::move(even)); }
void PellixRunnable::postRunnableIm(PostEvent even) { queues().immEvents.add(std::move(even)); }
void PellixRunnable::postRunnableDelay(PostEvent even, int timeMM) {
  queues().delayEvents.add(std::move(even), double(Clock::now() + timeMM + 1));
}

}  // namespace game
