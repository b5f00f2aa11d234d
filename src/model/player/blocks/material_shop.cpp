#include "model/player/blocks/material_shop.h"

#include "defs/reading/cells.h"
#include "model/beans/belongings/shops.h"
#include "model/beans/lists.h"

namespace game {

Ref<PomMatshopItemBean> GameDataMatshopBlock::getMatShopItem_ById(int id) const {
  return firstRow(items, [=](auto& slot) { return slot.itemId == id; });
}

}  // namespace game
