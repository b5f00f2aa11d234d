// The cart, where the player pays for furniture: for unpaid pieces in the room, or for those that a blueprint needs and
// the player lacks.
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

// The row of one design. The player can lower its count, and raise it again up to the first value.
class ShopCartItem : public GridItem {
 public:
  void setFurnitureDefBean(const Ref<FurnitureDefBean>& design, int count);
  void setCount(int count);  // the number in the cart, which is also the most that can be chosen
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
  void rerfulshNeedMoney();  // refreshes the totals and the button
  void delFurniture(ShopCartItem* cartItem);

  void onEvent_but_Buy(Node*);
  void onEvent_but_Close(Node* obj);

  void onCreate() override;
  void uiUpdate() override { rerfulshNeedMoney(); }  // a sale can end while the cart is open

  FurnitureRows listFurnBean;
  Array<int> beanCount;
  GridAdapter::Entries datas;      // shared with `goodGrid`; same indices as `listFurnBean`
  bool isUpdateFurniture = false;  // the pieces stand in the room already; paying also saves the room

  Ptr<GridAdapter> goodGrid;
  Ptr<Node> item;  // template of a row
  Ptr<Label> label_NeedCoins, label_NeedCrystal;
  Ptr<PellixButton> buybut, quedingbut;  // "queding" means confirm: shown if there is nothing to pay

 private:
  ShopCartItem& row(int place) const { return *datas[place]->data_Object->get<ShopCartItem>(); }
  void takeOutOfRoom(const FurnitureDefBean& design, int count) const;
  void receive();
  void saveRoom();
};

}  // namespace game
