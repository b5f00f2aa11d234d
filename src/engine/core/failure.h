// Failures are exceptions. They are caught in one place, guarded(), and logged; the game goes on.
#pragma once
#include <stdexcept>
#include <string>
#include <string_view>
#include <typeinfo>
#include <utility>

namespace game {

struct Failure : std::runtime_error {
  using std::runtime_error::runtime_error;
};

// Ends the running call like any failure, but isn't logged: its cause stands in the log already.
struct KnownFailure : Failure {
  using Failure::Failure;
};

[[noreturn]] void fail(const std::string& text);
[[noreturn]] void nullUsed(const std::type_info& wanted);
[[noreturn]] void nullPointerUsed();  // for the compiler's checks of pointers and indexes (tools/patch)
[[noreturn]] void badIndex(long index, long count);
[[noreturn]] void divisionByZero();
[[noreturn]] void changedWhileIterating();

// Lists memory that a failure has left in an unknown state, and that is never freed. Without the list, the sanitizers
// would report a leak. Main thread only.
void neverFree(const void* memory);

// Logs a caught failure with the place where it was caught. One that repeats in every frame is logged only once.
void report(std::string_view place, const std::exception& failure);
void ageFailures();  // called by the main loop after each frame

// Runs one hook, handler or routine step; false if it failed. A failure ends only this call. `place` names it in the
// log: a text, or a function that makes one, which runs only after a failure.
template <class Place, class Call>
bool guarded(const Place& place, Call&& call) {
  try {
    std::forward<Call>(call)();
    return true;
  } catch (const std::exception& failure) {
    if constexpr (std::is_invocable_v<const Place&>)
      report(place(), failure);
    else
      report(place, failure);
    return false;
  }
}

}  // namespace game
