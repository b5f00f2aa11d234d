// The cards of goods that are paid at once, without the cart: larger rooms and cans.
#pragma once
#include "defs/rows/items.h"
#include "defs/rows/restaurant.h"
#include "shop/furniture/shop_row.h"

namespace game {

struct Shop_Item_ExpandData : GridItem_Data {
  Ref<Expand_RestaurantBean> bean;
  bool islastUnlock = false;  // the player must buy the step before it first
};

class Shop_Item_Expand : public ShopRow {
 public:
  void setFurnitureDefBean(const Ref<Expand_RestaurantBean>& bean);
  bool availableGP() const;
  bool availableLv() const;
  bool availableLvGP() const { return availableGP() && availableLv(); }
  void onEvent_buttonBuy(Node*) override;

  void initItem(const Ref<GridItem_Data>& data) override;
  void uiUpdate() override;

  Ref<Shop_Item_ExpandData> expandData;

 private:
  std::string obstacle() const;  // why the player can't buy it yet; empty if nothing prevents it
};

struct Shop_Item_PropsData : GridItem_Data {
  Ref<P_ArticleBean> bean;
};

class Shop_Item_Props : public ShopRow {
 public:
  void setFurnitureDefBean(const Ref<P_ArticleBean>& article);
  void onEvent_Icon(Node* pressed, bool state);
  void onEvent_buttonBuy(Node*) override;

  void initWidget() override;
  void initItem(const Ref<GridItem_Data>& data) override;
  void uninstallTempResource() override;
  void installTempResource() override;

  Ref<P_ArticleBean> bean;
  Ptr<UIDovPlayer> paintNode;
};

}  // namespace game
