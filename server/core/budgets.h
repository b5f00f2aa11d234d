// A limit for what anybody may do often, but not without end. A budget refills with time. Its key says who shares it,
// e.g. all players at one address, or all login attempts for one account. A refused request doesn't give back what it
// has spent.
#pragma once
#include <unordered_map>

#include "engine/core/failure.h"
#include "server/core/shared.h"

namespace game::server {

struct Budget {
  int atOnce;
  int64_t refill;  // ms until one more can be spent

  // Spends the whole amount or nothing, and returns whether it did. `usedUntil` is the time when the budget will be
  // full again. Nothing else about the budget has to be stored.
  bool spend(int64_t& usedUntil, int amount = 1) const;
  // Returns `usedUntil`, or the current time if that is later. A time too far in the future was stored before the clock
  // was set back, so it counts as the current time, too.
  int64_t correctedTime(int64_t usedUntil) const;
};

class Budgets {
 public:
  bool spend(const Key& key, const Budget& budget, int amount = 1);
  // Returns when the amount can be spent again; a time in the past if it can be spent now.
  int64_t emptyUntil(const Key& key, const Budget& budget, int amount = 1) const;

 private:
  std::unordered_map<std::string, int64_t> usedUntil_;
  size_t mostKept_ = 1000;  // with more entries than this, full budgets are removed
};

// Thrown to postpone a request. Its changes are undone as by a refusal, but no reply is sent: the server tries it again
// at that time. Later requests from the same link wait, too.
struct Postponed : Failure {
  explicit Postponed(int64_t until) : Failure("put off"), until(until) {}
  int64_t until;
};

// ---- for answers: the budgets of the running server
bool spend(const Key& key, const Budget& budget);
// Postpones the request while there is nothing to spend.
void postponeUntilBudget(const Key& key, const Budget& budget);

}  // namespace game::server
