// Another player's stall, and buying from it.
#pragma once
#include "market/market_parts.h"

namespace game {

class FriendMarketInterface : public StallScreen {
 public:
  static FriendMarketInterface* getInstance() { return ifOpen(instance); }
  static void refreshList();  // does nothing unless the stall is open

  void setShowPlayerId(int id, const std::string& name);
  void setMarkets(const List<Ref<PomMarket>>& list);  // the stalls that the arrows lead to; null hides the arrows
  void initList(const List<Ref<PomMarketItem>>& lots);
  void onEvent_ArrowLeft(Node*) { walkOn(-1); }
  void onEvent_ArrowRight(Node*) { walkOn(1); }
  void onEvent_Head(Node*);

  void onCreate() override;

  static inline Ptr<FriendMarketInterface> instance;
  Ptr<Node> obj_Right, obj_Left;
  List<Ref<PomMarket>> markets = nullptr;
  List<Ref<PomMarketItem>> marketItems;
  int playerId = 0;
  std::string nickName;

 private:
  void walkOn(int stalls);
};

struct FriendMarketItem_Data : GridItem_Data {
  Ref<PomMarketItem> pomMarketItem;  // null on an empty place
  bool isShowPosition = false;       // whether the lot is advertised
  bool isDevelperAccount = false;    // whether the stall belongs to the town
};

class FriendMarketItem : public GridItem {
 public:
  void setBean(const Ref<PomMarketItem>& lot, bool isAdvertised, bool isTheTowns);
  void onEvent_but_Buy(Node*);
  void initItem(const Ref<GridItem_Data>& data) override;

  Ref<PomMarketItem> pomMarketItem;
  bool isShowPosition = false;
  bool isDeveloperAccount = false;

  // The template sets these.
  Ptr<Label> label_Name, label_Count, label_Price;
  Ptr<Sprite> sprite_Quality;
  Ptr<UIDovPlayer> paintNode;
  Ptr<Node> show_selled, bg_Normal, bg_Main, obj_Lock;
};

// Confirms a purchase, and asks for the password if the lot is locked.
class MarketBuyDialog : public DialogBehaviour {
 public:
  static MarketBuyDialog* getInstance() { return ifOpen(instance); }

  void setMarketBean(const Ref<PomMarketItem>& lot, callbackInt call);
  void sendBuy(const std::string& password);
  void onEvent_but_Contrim(Node*);
  void onEvent_PwdZone(Node*);
  void hideKeypad() { pwdInput->node->setActive(false); }
  void onCreate() override;

  static inline Ptr<MarketBuyDialog> instance;
  static inline std::string pwdbackup;  // what the player typed last at this seller's stall
  Ref<PomMarketItem> pomMarketItem;
  callbackInt callInt;
  std::string pwd;

  // The template sets these.
  Ptr<PwdInteface> pwdInput;
  Ptr<Label> label_Pwd;
};

}  // namespace game
