#include "server/core/budgets.h"

#include <algorithm>

#include "engine/scene/clock.h"
#include "server/server.h"

namespace game::server {

int64_t Budget::sound(int64_t usedUntil) const {
  const int64_t now = Clock::now();
  return usedUntil > now + atOnce * refill ? now : std::max(usedUntil, now);
}

bool Budget::spend(int64_t& usedUntil, int amount) const {
  const int64_t after = sound(usedUntil) + amount * refill;
  if (after > Clock::now() + atOnce * refill) return false;
  usedUntil = after;
  return true;
}

bool Budgets::spend(const Key& whose, const Budget& budget, int amount) {
  if (usedUntil_.size() >= mostKept_) {
    std::erase_if(usedUntil_, [](const auto& one) { return one.second <= Clock::now(); });
    mostKept_ = std::max<size_t>(1000, 2 * usedUntil_.size());
  }
  return budget.spend(usedUntil_[whose.text], amount);
}

int64_t Budgets::emptyUntil(const Key& whose, const Budget& budget, int amount) const {
  const auto found = usedUntil_.find(whose.text);
  return found == usedUntil_.end() ? 0 : budget.sound(found->second) - (budget.atOnce - amount) * budget.refill;
}

bool spend(const Key& whose, const Budget& budget) { return Server::running()->budgets.spend(whose, budget); }

void postponeUntilBudget(const Key& whose, const Budget& budget) {
  const int64_t until = Server::running()->budgets.emptyUntil(whose, budget);
  if (until > Clock::now()) throw Postponed(until);
}

}  // namespace game::server
