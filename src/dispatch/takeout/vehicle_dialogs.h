// Dialogs for renting and choosing a vehicle, and the notice that one has expired.
#pragma once
#include "anim/ui_dov_player.h"
#include "dispatch/takeout/orders.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"
#include "ui/blocks/lists/grid_adapter.h"

namespace game {

class TakeOutCarDialog : public DialogBehaviour {
 public:
  static inline Ptr<TakeOutCarDialog> instance;
  static TakeOutCarDialog* getInstance() { return instance.get(); }

  void setCallBack(callbackInt call) { callInt = std::move(call); }
  void initList();
  void onEvent_SelectCar(int index);
  void onEvent_buttonClose(Node* obj) { closeDialog(obj); }

  void onCreate() override;
  void onStart() override { initList(); }

  Ptr<GridAdapter> grid;
  Ptr<Node> item;
  callbackInt callInt;  // called with the index of the chosen vehicle
};

struct TakeOutCarDialogItem_Data : GridItem_Data {
  Ref<OrderRideBean> def;
  int index = 0;  // row in the table
};

class TakeOutCarDialogItem : public GridItem {
 public:
  void initItem(const Ref<GridItem_Data>& data) override;
  void setItemDefBean(const Ref<OrderRideBean>& row, int place);
  void refreshState();
  void onEvent_Buy(Node*);
  void onEvent_SelectCar(Node*) { TakeOutCarDialog::getInstance()->onEvent_SelectCar(index); }

  void onCreate() override;
  void onFrame() override;

  int index = 0;
  Ref<OrderRideBean> def;
  Ref<PomTakeoutOrderRide> vehicle;  // null if the player doesn't have it
  int delay = 0, maxLoop = 10;

  Ptr<Label> label_title, label_SendTime, label_GetReward, label_Time;
  Ptr<PellixButtonCurrency> But_Buy;
  Ptr<PellixButton> But_Im;  // chooses it for the order
  Ptr<UIDovPlayer> paintNode;
};

class TakeOutVichielOutTime : public DialogBehaviour {
 public:
  void setInfo(const Ref<PomTakeoutOrderRide>& expired);

  void onCreate() override;

  Ref<PomTakeoutOrderRide> ride;
  Ptr<Label> label_Title, label_Desc;
  Ptr<Label> label_CoinsAdd, label_ExpAdd;  // what the vehicle has earned
  Ptr<UIDovPlayer> icon;
};

}  // namespace game
