// Where furniture is paid: what stands unpaid in the room, or what a blueprint lacks.
#pragma once
#include "anim/ui_dov_player.h"
#include "defs/rows/furniture.h"
#include "ui/blocks/buttons/count_stepper.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"
#include "ui/blocks/lists/grid_adapter.h"

namespace game {

struct ShopCartItem_Data : GridItem_Data {
  Ref<FurnitureDefBean> bean;
  int count = 0;
};

// One design. Its count can only be lowered, and raised again.
class ShopCartItem : public GridItem {
 public:
  void setFurnitureDefBean(const Ref<FurnitureDefBean>& design, int count);
  void setCount(int count);  // which is also the most
  void showPrice();

  void initWidget() override;
  void initItem(const Ref<GridItem_Data>& data) override;

  Ref<FurnitureDefBean> bean;
  int MaxValue = 0, curValue = 0;
  Ptr<UIDovPlayer> paintNode;

 private:
  void askToDrop(Node*);
  void onEvent_Icon(Node* pressed, bool state);

  Ptr<CountStepper> stepper_;
};

class ShopCartInteface : public DialogBehaviour {
 public:
  static inline Ptr<ShopCartInteface> instance;
  static ShopCartInteface* getInstance() { return instance.get(); }

  void setShopSpecific(const FurnitureRows& designs, const Array<int>& counts, bool standInTheRoom);
  void rerfulshNeedMoney();  // the totals, and with them the button
  void delFurniture(ShopCartItem* cartItem);

  void onEvent_but_Buy(Node*);
  void onEvent_but_Close(Node* obj);

  void onCreate() override;
  void uiUpdate() override { rerfulshNeedMoney(); }  // a sale may end while he looks

  FurnitureRows listFurnBean;
  Array<int> beanCount;
  GridAdapter::Entries datas;      // the list's own, in step with `listFurnBean`
  bool isUpdateFurniture = false;  // the pieces stand in the room, which is saved with them

  Ptr<GridAdapter> goodGrid;
  Ptr<Node> item;  // template of a row
  Ptr<Label> label_NeedCoins, label_NeedCrystal;
  Ptr<PellixButton> buybut, quedingbut;  // "queding": confirm, for when nothing is to pay

 private:
  ShopCartItem& row(int place) const { return *datas[place]->data_Object->get<ShopCartItem>(); }
  void takeOutOfRoom(const FurnitureDefBean& design, int count) const;
  void receive();
  void saveRoom();
};

}  // namespace game
