// Routines: work that spreads over frames, written as a coroutine. They end with their owner.
//   Routine Shop::open() { co_await frames(1); ...; co_await seconds(0.6f); co_await frameDrawn(); co_await other(); }
// Parameters by value only: references are dead before the first line runs.
#pragma once
#include <coroutine>
#include <exception>
#include <functional>

#include "engine/core/core.h"

namespace game {

struct Wait {
  int frames = 0;
  double seconds = 0;
  bool drawn = false;           // until the picture is complete and readable, not yet shown
  std::function<bool()> until;  // asked once a frame
};
inline Wait frames(int count) { return {.frames = count}; }
inline Wait seconds(double time) { return {.seconds = time}; }
inline Wait frameDrawn() { return {.drawn = true}; }
inline Wait until(std::function<bool()> condition) { return {.until = std::move(condition)}; }

class Routine {
 public:
  struct promise_type {
    Wait wait;
    std::coroutine_handle<promise_type> inner;  // another routine that this one waits for
    std::exception_ptr failure;

    Routine get_return_object() { return Routine(std::coroutine_handle<promise_type>::from_promise(*this)); }
    std::suspend_always initial_suspend() { return {}; }
    std::suspend_always final_suspend() noexcept { return {}; }
    void return_void() {}
    void unhandled_exception() { failure = std::current_exception(); }
    std::suspend_always await_transform(Wait wanted) {
      wait = std::move(wanted);
      return {};
    }
    auto await_transform(Routine other);
  };
  using Handle = std::coroutine_handle<promise_type>;

  Routine() = default;
  Routine(Routine&& other) : handle_(std::exchange(other.handle_, {})) {}
  Routine& operator=(Routine&& other) {
    std::swap(handle_, other.handle_);
    return *this;
  }
  ~Routine() {
    if (handle_) handle_.destroy();
  }
  Handle release() { return std::exchange(handle_, {}); }

 private:
  explicit Routine(Handle handle) : handle_(handle) {}
  Handle handle_;
};

struct InnerRoutine {  // hands up what went wrong inside
  Routine::Handle inner;
  bool await_ready() { return false; }
  void await_suspend(Routine::Handle) {}
  void await_resume() {
    auto failure = std::exchange(inner.promise().failure, nullptr);
    inner.destroy();
    if (failure) std::rethrow_exception(failure);
  }
};
inline auto Routine::promise_type::await_transform(Routine other) {
  inner = other.release();
  return InnerRoutine{inner};
}

class RunningRoutine;
using RoutineRef = Ref<RunningRoutine>;

// Runs it to its first wait inside this call, then once a frame. It goes on while its owner is hidden.
RoutineRef start(const Thing* owner, Routine routine);
void stop(const RoutineRef& running);  // one that stops itself ends at its next wait
void stopAll(const Thing* owner);
bool isRunning(const RoutineRef& running);

// A timer that dies with its owner; stop() cancels it.
RoutineRef after(const Thing* owner, double seconds, std::function<void()> call);

void stepRoutines();       // the loop's own
void stepDrawnRoutines();  // those that wait for the drawn frame, in the order asked

}  // namespace game
