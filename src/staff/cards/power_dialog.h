// The dialog that restores a tired girl's energy: with one of the player's potions, or by sending her to the staff
// room.
#pragma once
#include "defs/rows/items.h"
#include "staff/cards/staff_show.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"
#include "ui/blocks/lists/grid_adapter.h"

namespace game {

class PowerDialogInteface : public DialogBehaviour {
 public:
  static inline Ptr<PowerDialogInteface> instance;
  static PowerDialogInteface* getInstance() { return instance.get(); }

  void setData(const Ref<StaffBean>& bean);
  void init();  // refreshes the list of potions

  void onEvent_but_GoRest(Node*);
  void onEvent_but_Close(Node*);  // also calls `dialogCallInt`

  void onCreate() override;

  Ref<StaffBean> staffBean;
  Ptr<Label> label_Title, label_Tip;
  Ptr<StaffShow> staffCard;
  Ptr<GridAdapter> grid;
  Ptr<Node> itemObject;  // template of a row
};

struct PowerItem_Data : GridItem_Data {
  Ref<StorageItem> p;  // the potion; null for the row that leads to the shop
  Ref<StaffBean> staffBean;
};

class PowerItem : public GridItem {
 public:
  void initWidget() override;
  void initItem(const Ref<GridItem_Data>& data) override;
  void setBean(const Ref<StorageItem>& potion, const Ref<StaffBean>& girl);
  void onEvent_Click(Node*);

  Ref<StorageItem> p;
  Ref<P_ArticleBean> def;
  Ref<StaffBean> staffBean;

  Ptr<Node> obj_Potion, obj_Add;
  Ptr<Label> label_Title, label_Count, label_Power, label_Time, label_AddCook, label_AddSpeed, label_AddCharm;
  Ptr<UIDovPlayer> paintNode;

 private:
  void showPotion();
};

}  // namespace game
