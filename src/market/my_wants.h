// The player's buy orders, a slot for each; his VIP level opens more of them.
#pragma once
#include "market/market_parts.h"

namespace game {

class MyWantItem;

struct MyWantItemBean : GridItem_Data {
  int placeId = 0;
  Ref<PomMarketBuy> bean;
  bool isInvitPosition = false;  // the slot is locked
  Ptr<MyWantItem> item;
};

class MyWantInterface : public StallScreen {
 public:
  static MyWantInterface* getInstance() { return ifOpen(instance); }
  static void refreshList();  // if it is open

  void initList(const List<Ref<PomMarketBuy>>& wants);
  void refreshListMsg();  // from the player's record; the rows stay
  int getUnlockCount() const;
  void onEvent_but_GetAll(Node*);

  void onCreate() override;
  void onFrame() override;

  static inline Ptr<MyWantInterface> instance;
  List<Ref<PomMarketBuy>> marketItems;
  List<Ref<MyWantItemBean>> mlistItems;
  float refreshtime = 0;  // seconds since it last asked the server
};

class MyWantItem : public GridItem {
 public:
  void setBean(int slot, const Ref<PomMarketBuy>& want);
  void onEvent_but_Order(Node*);
  void onEvent_but_Settle(Node*);  // withdraws or collects: the server knows which

  void initWidget() override;
  void initItem(const Ref<GridItem_Data>& data) override;
  void uiUpdate() override;

  int placeId = 0;
  Ref<PomMarketBuy> bean;
  bool lockflag = false;
  Ptr<PellixButton> but_Collect, but_Order, but_Cancel;

  // The template names these.
  Ptr<Node> obj_Order;  // "you": "there is one"
  Ptr<Node> obj_Time;
  Ptr<Label> label_Time;

 private:
  void showOrder();
};

}  // namespace game
