/*
 * Searches the list of special guests, either for one guest by resId or for the first one that is
 * unlocked.
 */
#include "model/player/blocks/various.h"

#include "defs/reading/cells.h"
#include "model/beans/lists.h"
#include "model/beans/records.h"

namespace game {

Ref<PomCustomer> GameDataBlock::getpomcustom(int customerId, bool mayBeNone) const {
  const auto met = firstRow(customerList, [=](auto& customer) { return customer.resId == customerId; });
  return met || mayBeNone ? met : make<PomCustomer>();
}

bool GameDataBlock::geticonvisible() const {
  return anyWith(customerList, [](auto& customer) { return customer.unlock; });
}

}  // namespace game
