// The player's own stall. On its ten places the player offers goods, and collects the coins for those that were sold.
#pragma once
#include "market/market_parts.h"
#include "ui/blocks/cells/emoji_label.h"

namespace game {

class MyMarketInterface : public StallScreen {
 public:
  static MyMarketInterface* getInstance() { return ifOpen(instance); }
  static void refreshList();  // does nothing unless the stall is open; reads the player's record

  void initList(const List<Ref<PomMarketItem>>& lots);
  void onEvent_but_GetAll(Node*);

  void onCreate() override;
  void onFrame() override;
  void onDestroy() override;

  static inline Ptr<MyMarketInterface> instance;
  List<Ref<PomMarketItem>> marketItems;
  Ptr<Label> label_Ad;

 private:
  void addPlaces();
};

struct MyMarketItemBean : GridItem_Data {
  int placeId = 0;
  Ref<PomMarketItem> bean;
  bool isInvitPosition = false;  // the locked place that opens when the player invites a friend
};

class MyMarketItem : public GridItem {
 public:
  void setBean(int place, const Ref<PomMarketItem>& lot);
  void setGoodsPrice();  // shows the count, and how far the price is from the base price
  void excete_getReward();

  void onEvent_but_PullOn(Node*);
  void onEvent_but_PullOff(Node*);
  void onEvent_but_Unlock(Node*);
  void onEvent_but_ClickItem(Node*);

  void initWidget() override;
  void initItem(const Ref<GridItem_Data>& data) override;

  int placeId = 0;
  Ref<PomMarketItem> bean;
  bool isInvitPosition = false;
  Ptr<PellixButton> but_PullOn, but_PullOff, but_Unlock;
};

// Asks before a lot with a password is taken down. It also shows the password, in case the player has forgotten it.
class MyMarketTip : public DialogBehaviour {
 public:
  void setdata(const Ref<PomMarketItem>& lot);
  void onEvent_but_PullOff(Node*);

  void onCreate() override { setShowAnim(true); }
  void onStart() override;

  Ref<PomMarketItem> bean;
  Ptr<Node> xiajiaObject, quxiaoObject;  // the buttons "take down" and "cancel"
  Ptr<Label> mimalabel;                  // "mima" means password
};

// Opens over a sold lot and tells who has bought it.
class MarketSelledDialog : public DialogBehaviour {
 public:
  void setMarketInfos(const Ref<PomMarketItem>& lot, MyMarketItem* row, Node* showObj);
  void onEvent_Visit(Node* button);
  void onEvent_GetCoins(Node* button);

  Ref<PomMarketItem> marketItem;
  Ptr<MyMarketItem> myMarketItem;  // for scripts; the row may show another offer by now
};

}  // namespace game
