// The shop's cards for furniture. Designs of the same group share a card, which shows their pictures in turn.
#pragma once
#include "defs/rows/furniture.h"
#include "shop/furniture/shop_row.h"

namespace game {

struct ShopFurnitureData : GridItem_Data {
  Ref<FurnitureDefBean> bean;
  Array<Ref<FurnitureDefBean>> combinBeans = nullptr;  // all designs of its group, `bean` first
};
struct Shop_Item_2ValueData : ShopFurnitureData {};
struct Shop_Item_SecondEquipData : ShopFurnitureData {};
struct Shop_Item_TakeOutData : ShopFurnitureData {};

// The templates of the cards, for the shop and its picker.
struct FurnitureCards {
  void loadCards();
  Node* cardFor(int type) const;
  static Ref<ShopFurnitureData> entryFor(int type);

  Ptr<Node> goodItem, vendingItem, shelfItem, secondEquipItem;
};

class ShopFurnitureRow : public ShopRow {
 public:
  void setFurnitureDefBean(const Ref<FurnitureDefBean>& beanDef);
  void setUnlockLv();  // shows the lock, or else the button and, in a sale, the former price
  void onEvent_buttonBuy(Node*) override;

  void initWidget() override;
  void initItem(const Ref<GridItem_Data>& data) override;
  void uninstallTempResource() override;
  void installTempResource() override;
  void onFrame() override;

  Array<Ref<FurnitureDefBean>> bean;
  Array<Ptr<UIDovPlayer>> paintNode;  // a picture for each design
  Ptr<UIDovPlayer> icon_Theme;
  int showPaintIndex = 0;
  float showPaintSpeed = 1;  // 0 to 1: the picture fades in; 1 to 2: it stays

  Ptr<Label> label_Count;
  Ptr<Label> label_Discount;  // the former price; null on cards without one
  Ptr<Node> obj_More;

 protected:
  // ---- what differs between the kinds of cards
  virtual void showValues() = 0;
  virtual int shownPrice() const { return bean[0]->getActualPrice(); }
  virtual bool showsFormerPrice() const { return bean[0]->isInActivityTime() && bean[0]->Discount < 1; }
  virtual const char* levelText() const { return "等级."; }  // for the edition without Latin letters
  virtual UIDovPlayer* addPicture();

  void writeNumber(const char* path, int value);

 private:
  bool isGrouped() const { return bean.size() > 1; }
  void addPictures();
  void showWhatItCosts();
  bool hasUnusedPiece() const;  // in the warehouse
  void paintNodeAlpha();
  void onEvent_Icon(Node* pressed, bool state);
};

// Cards that show popularity (in the part "Smail") and experience (in the part "Star").
class ShopTwoValueRow : public ShopFurnitureRow {
 public:
  void setSmailValue(int value) { writeNumber("Smail/LabelSmail", value); }
  void setStarValue(int value) { writeNumber("Star/LabelStar", value); }

 protected:
  void showValues() override;
  const char* levelText() const override { return "等级达到"; }
};

class Shop_Item_2Value : public ShopTwoValueRow {
 public:
  int getActualPrice(const Ref<FurnitureDefBean>& row) const { return row->getActualPrice(); }
  void onStart() override { GridItem::onStart(); }  // skips ShopRow's: the title keeps the template's style

 private:
  bool showsFormerPrice() const override;
};

class Shop_Item_Shelf : public ShopTwoValueRow {  // for cabinets
  void showValues() override;
};

class Shop_Item_SecondEquip : public ShopFurnitureRow {  // for furniture of the upper floor
  void showValues() override;
  UIDovPlayer* addPicture() override;
};

class Shop_Item_TakeOut : public ShopFurnitureRow {
 public:
  void setGpValue(int value) { writeNumber("Smail/LabelSmail", value); }
  void setExpValue(int value) { writeNumber("Star/LabelStar", value); }
  void setSellCoins(int value) { writeNumber("SellCoin/Label", value); }

 private:
  void showValues() override;
  int shownPrice() const override { return bean[0]->Price; }
  UIDovPlayer* addPicture() override;
};

}  // namespace game
