// The warehouse's cards for furniture. Each stands for all stored pieces of one design.
#pragma once
#include "defs/rows/furniture.h"
#include "model/beans/belongings/storage_furniture.h"
#include "warehouse/store_row.h"

namespace game {

struct StoreItem_Data : GridItem_Data {
  Ref<StorageFurnitureSet> bean;
  FurnitureRows listFurnBeann;  // the table of its type
};

class StoreItem : public StoreRow {
 public:
  void setFurnitureDefBean(const Ref<StorageFurnitureSet>& set, const FurnitureRows& listFurnBean);
  void onEvent_buttonSell(Node*);
  void onEvent_buttonPut(Node*);

  void initWidget() override;
  void initItem(const Ref<GridItem_Data>& data) override;
  void uiUpdate() override;
  int left() const override { return bean->getAvailableSum(); }

  Ref<StorageFurnitureSet> bean;
  Ref<FurnitureDefBean> def;
  Ptr<UIDovPlayer> icon_Theme;
  Ptr<PellixButton> but_Sell, but_Put;

 protected:
  virtual void showValues();
  void writeNumber(const char* path, int value);
};

class Store_Item_Shelf : public StoreItem {  // for cabinets
  void showValues() override;
};

class Store_Item_TakeOut : public StoreItem {
  void showValues() override;
};

class Store_Item_SecondEquip : public StoreItem {  // for furniture of the upper floor
  void showValues() override;
};

}  // namespace game
