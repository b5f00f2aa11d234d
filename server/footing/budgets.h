// What anybody may do often, but not without end. A budget refills with time, and its key tells whose it is: an
// address, what a player hears of one thing, the tries at one account. No refusal gives back what was spent.
#pragma once
#include <unordered_map>

#include "engine/core/failure.h"
#include "server/footing/shared.h"

namespace game::server {

struct Budget {
  int atOnce;
  int64_t refill;  // ms for each one

  // `usedUntil` is all that has to be kept of it. Nothing is spent unless all of the amount is there.
  bool spend(int64_t& usedUntil, int amount = 1) const;
  // Never in the past. One that spending can't have led to is from before the clock was set back, and means nothing.
  int64_t sound(int64_t usedUntil) const;
};

class Budgets {
 public:
  bool spend(const Key& whose, const Budget& budget, int amount = 1);
  // When there is so much to spend again: a time that has passed if there is now.
  int64_t emptyUntil(const Key& whose, const Budget& budget, int amount = 1) const;

 private:
  std::unordered_map<std::string, int64_t> usedUntil_;
  size_t mostKept_ = 1000;  // then those that are full again are forgotten
};

// Ends an answer like a refusal, but tells nothing: the request is answered at that time, and all that its link has
// sent since waits with it.
struct PutOff : Failure {
  explicit PutOff(int64_t until) : Failure("put off"), until(until) {}
  int64_t until;
};

// ---- for answers: the running server's budgets
bool spend(const Key& whose, const Budget& budget);
void awaitBudget(const Key& whose, const Budget& budget);  // puts the request off while there is nothing to spend

}  // namespace game::server
