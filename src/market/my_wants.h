// The player's buy orders, each in a slot. A higher VIP level opens more slots.
#pragma once
#include "market/market_parts.h"

namespace game {

class MyWantItem;

struct MyWantItemBean : GridItem_Data {
  int placeId = 0;
  Ref<PomMarketBuy> bean;
  bool isInvitPosition = false;  // whether the slot is locked
  Ptr<MyWantItem> item;
};

class MyWantInterface : public StallScreen {
 public:
  static MyWantInterface* getInstance() { return ifOpen(instance); }
  static void refreshList();  // does nothing unless the screen is open

  void initList(const List<Ref<PomMarketBuy>>& wants);
  void refreshListMsg();  // refreshes the existing rows from the player's record
  int getUnlockCount() const;
  void onEvent_but_GetAll(Node*);

  void onCreate() override;
  void onFrame() override;

  static inline Ptr<MyWantInterface> instance;
  List<Ref<PomMarketBuy>> marketItems;
  List<Ref<MyWantItemBean>> mlistItems;
  float refreshtime = 0;  // seconds since the last request
};

class MyWantItem : public GridItem {
 public:
  void setBean(int slot, const Ref<PomMarketBuy>& want);
  void onEvent_but_Order(Node*);
  void onEvent_but_Settle(Node*);  // withdraws the order or collects its goods; the server knows which

  void initWidget() override;
  void initItem(const Ref<GridItem_Data>& data) override;
  void uiUpdate() override;

  int placeId = 0;
  Ref<PomMarketBuy> bean;
  bool lockflag = false;
  Ptr<PellixButton> but_Collect, but_Order, but_Cancel;

  // The template sets these.
  Ptr<Node> obj_Order;  // "you" in the template means "there is one"
  Ptr<Node> obj_Time;
  Ptr<Label> label_Time;

 private:
  void showOrder();
};

}  // namespace game
