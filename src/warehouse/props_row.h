// The warehouse's card for an item, and what its button "use" does.
#pragma once
#include "api/callback.h"
#include "defs/rows/costumes.h"
#include "defs/rows/items.h"
#include "model/beans/belongings/items.h"
#include "model/beans/records.h"
#include "warehouse/store_row.h"

namespace game {

struct StaffBean;
struct StorageItem;

struct StorePropsItem_Data : GridItem_Data {
  static Ref<StorePropsItem_Data> of(const Ref<StorageItem>& item);

  Ref<StorageItem> bean;
  // One of these is set, or none if the table doesn't have the item.
  Ref<P_ArticleBean> def;
  Ref<DressDefBean> dressDef;
  Ref<RoomDefBean> roomDef;
};

class StorePropsItem : public StoreRow {
 public:
  // ---- props_row.cpp
  void setFurnitureDefBean(const Ref<StorageItem>& item);
  void refreshState();
  int left() const override { return bean->getSum(); }
  void onEvent_ClickDetails(Node*);
  void onEvent_buttonSell(Node*);

  void initWidget() override;
  void initItem(const Ref<GridItem_Data>& data) override;
  void uiUpdate() override;

  // ---- props_use.cpp
  void onEvent_buttonUse(Node*);

  Ptr<Node> obj_DescRect, obj_Details;
  Ptr<Label> label_Desc;
  Ptr<PellixButton> normalUse, normalSell, BigSell, BigUse;
  Ref<StorageItem> bean;
  Ref<StorePropsItem_Data> itemData;

 private:
  void chooseButtons();
  void showCostumeValues(const DressDefBean& costume);
  void showUseOfShards();
  Ref<P_PackDefBean> packageWithKnownContents() const;

  void useShards();
  void usePackage();
  void useFeedingBox();

  // ---- props_for_girls.cpp
  void useOnGirl();
};

}  // namespace game
