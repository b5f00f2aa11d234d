// A player's record: the material shop.
#pragma once
#include "model/player/blocks/base.h"

namespace game {

struct PomMatshopItemBean;

struct GameDataMatshopBlock : GameDataBaseBlock {
  int shopLevel = 1;                    // material-shop level
  List<Ref<PomMatshopItemBean>> items;  // items offered
  bool levelUpRoundUp = false;          // the materials of the next shop upgrade have already been handed in

  Ref<PomMatshopItemBean> getMatShopItem_ById(int id) const;

  int getShopLevel() const { return shopLevel; }
  void setShopLevel(int value) { shopLevel = value; }
  List<Ref<PomMatshopItemBean>> getItems() const { return items; }
  void setItems(const List<Ref<PomMatshopItemBean>>& value) { items = value; }
};

}  // namespace game
