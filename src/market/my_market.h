// The player's own stall: ten places, on which he lists goods and collects what they have fetched.
#pragma once
#include "market/market_parts.h"
#include "ui/blocks/cells/emoji_label.h"

namespace game {

class MyMarketInterface : public StallScreen {
 public:
  static MyMarketInterface* getInstance() { return ifOpen(instance); }
  static void refreshList();  // if it is open: from the player's record, which news may have renewed meanwhile

  void initList(const List<Ref<PomMarketItem>>& lots);
  void onEvent_but_GetAll(Node*);

  void onCreate() override;
  void onFrame() override;
  void onDestroy() override;

  static inline Ptr<MyMarketInterface> instance;
  List<Ref<PomMarketItem>> marketItems;
  Ptr<Label> label_Ad;
};

struct MyMarketItemBean : GridItem_Data {
  int placeId = 0;
  Ref<PomMarketItem> bean;
  bool isInvitPosition = false;  // the locked one that an invited friend opens
};

class MyMarketItem : public GridItem {
 public:
  void setBean(int place, const Ref<PomMarketItem>& lot);
  void setGoodsPrice();  // the count, and how far his price is from the usual one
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

// Before a locked lot is taken down; it is also where he can look its password up.
class MyMarketTip : public DialogBehaviour {
 public:
  void setdata(const Ref<PomMarketItem>& lot);
  void onEvent_but_PullOff(Node*);

  void onCreate() override { setShowAnim(true); }
  void onStart() override;

  Ref<PomMarketItem> bean;
  Ptr<Node> xiajiaObject, quxiaoObject;  // the buttons "take down" and "cancel"
  Ptr<Label> mimalabel;                  // mima: password
};

// Over a sold lot: who has bought it.
class MarketSelledDialog : public DialogBehaviour {
 public:
  void setMarketInfos(const Ref<PomMarketItem>& lot, MyMarketItem* row, Node* showObj);
  void onEvent_Visit(Node* button);
  void onEvent_GetCoins(Node* button);

  Ref<PomMarketItem> marketItem;
  Ptr<MyMarketItem> myMarketItem;  // for scripts: news may have made the row anew
};

}  // namespace game
