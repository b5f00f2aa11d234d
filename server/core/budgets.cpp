#include "server/core/budgets.h"

#include <algorithm>

#include "engine/scene/clock.h"
#include "server/server.h"

namespace game::server {

int64_t Budget::correctedTime(int64_t usedUntil) const {
  const int64_t now = Clock::now();
  return usedUntil > now + atOnce * refill ? now : std::max(usedUntil, now);
}

bool Budget::spend(int64_t& usedUntil, int amount) const {
  const int64_t after = correctedTime(usedUntil) + amount * refill;
  if (after > Clock::now() + atOnce * refill) return false;
  usedUntil = after;
  return true;
}

bool Budgets::spend(const Key& key, const Budget& budget, int amount) {
  if (usedUntil_.size() >= mostKept_) {
    std::erase_if(usedUntil_, [](const auto& one) { return one.second <= Clock::now(); });
    mostKept_ = std::max<size_t>(1000, 2 * usedUntil_.size());
  }
  return budget.spend(usedUntil_[key.text], amount);
}

int64_t Budgets::emptyUntil(const Key& key, const Budget& budget, int amount) const {
  const auto found = usedUntil_.find(key.text);
  return found == usedUntil_.end() ? 0 : budget.correctedTime(found->second) - (budget.atOnce - amount) * budget.refill;
}

bool spend(const Key& key, const Budget& budget) { return Server::running()->budgets.spend(key, budget); }

void postponeUntilBudget(const Key& key, const Budget& budget) {
  const int64_t until = Server::running()->budgets.emptyUntil(key, budget);
  if (until > Clock::now()) throw Postponed(until);
}

}  // namespace game::server
