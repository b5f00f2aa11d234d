#include "model/player/blocks/various.h"

#include "defs/reading/cells.h"
#include "model/beans/lists.h"
#include "model/beans/records.h"

namespace game {

Ref<PomCustomer> GameDataBlock::getpomcustom(int cid, bool cankong) const {
  const auto met = firstRow(customerList, [=](auto& customer) { return customer.resId == cid; });
  return met || cankong ? met : make<PomCustomer>();
}

bool GameDataBlock::geticonvisible() const {
  return anyWith(customerList, [](auto& customer) { return customer.unlock; });
}

}  // namespace game
