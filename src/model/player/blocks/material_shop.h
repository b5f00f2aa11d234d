// A player's record: the ingredient shop.
#pragma once
#include "model/player/blocks/base.h"

namespace game {

struct PomMatshopItemBean;

struct GameDataMatshopBlock : GameDataBaseBlock {
  int shopLevel = 1;
  List<Ref<PomMatshopItemBean>> items;  // the goods
  bool levelUpRoundUp = false;          // whether the materials for the next level are already handed in

  Ref<PomMatshopItemBean> getMatShopItem_ById(int id) const;

  int getShopLevel() const { return shopLevel; }
  void setShopLevel(int value) { shopLevel = value; }
  List<Ref<PomMatshopItemBean>> getItems() const { return items; }
  void setItems(const List<Ref<PomMatshopItemBean>>& value) { items = value; }
};

}  // namespace game
