// Routines: work that takes several frames, written as a coroutine. They end when their owner is destroyed.
//   Routine Shop::open() { co_await frames(1); ...; co_await seconds(0.6f); co_await frameDrawn(); co_await other(); }
// Take parameters by value only: what a reference refers to may be gone by the time the routine runs.
#pragma once
#include <coroutine>
#include <exception>
#include <functional>

#include "engine/core/core.h"

namespace game {

struct Wait {
  int frames = 0;
  double seconds = 0;
  bool drawn = false;           // until the frame is drawn and can be read, but isn't shown yet
  std::function<bool()> until;  // checked once a frame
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
  Handle release() {
    if (!handle_) fail("this routine runs already");
    return std::exchange(handle_, {});
  }

 private:
  friend class Run;
  static void free(Handle over);

  struct Inner {  // throws a failure of the inner routine again in the outer one
    Handle inner;
    bool await_ready() { return false; }
    void await_suspend(Handle) {}
    void await_resume() {
      auto failure = std::exchange(inner.promise().failure, nullptr);
      free(inner);
      if (failure) std::rethrow_exception(failure);
    }
  };

  explicit Routine(Handle handle) : handle_(handle) {}
  Handle handle_;
};

inline auto Routine::promise_type::await_transform(Routine other) {
  inner = other.release();
  return Inner{inner};
}

// A routine that start() has begun. Abstract, so that scripts can't make one.
class RunningRoutine : public Record {
 public:
  virtual bool isRunning() const = 0;
  virtual void stop() = 0;  // a routine that stops itself still runs to its next wait
};
using RoutineRef = Ref<RunningRoutine>;

// Runs the routine to its first wait inside this call, and then on in later frames, also while its owner is hidden.
RoutineRef start(const Thing* owner, Routine routine);
inline void stop(const RoutineRef& running) {
  if (running) running->stop();
}
void stopAll(const Thing* owner);
inline bool isRunning(const RoutineRef& running) { return running && running->isRunning(); }

// Calls `call` once after `seconds`, unless the owner is destroyed before; stop() cancels it.
RoutineRef after(const Thing* owner, double seconds, std::function<void()> call);

}  // namespace game
