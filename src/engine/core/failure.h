// What goes wrong is thrown, caught at one place and logged; the game goes on.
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

// Ends a step like any other, but its cause stands in the log already.
struct KnownFailure : Failure {
  using Failure::Failure;
};

[[noreturn]] void fail(const std::string& text);
[[noreturn]] void nullUsed(const std::type_info& wanted);
[[noreturn]] void nullPointerUsed();  // a plain one; called by what tools/patch puts into the code
[[noreturn]] void badIndex(long index, long count);
[[noreturn]] void divisionByZero();
[[noreturn]] void changedWhileWalked();

// Logs a caught failure with the place where it was caught. One that comes again frame after frame is told once.
void report(std::string_view place, const std::exception& failure);
void ageFailures();  // the loop's own: a frame is over

// Runs one hook, handler or routine step. A failure ends this call only. `place` is anything that turns into a
// text, or a function that gives it: the text is made only when something went wrong.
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

// Integer division for places that must clean up after themselves when the divisor is 0.
template <class T>
T div(T a, T b) {
  if (b == 0) divisionByZero();
  return a / b;
}

}  // namespace game
