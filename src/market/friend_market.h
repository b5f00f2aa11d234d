// Another player's stall, and buying from it.
#pragma once
#include "market/market_parts.h"

namespace game {

class FriendMarketInterface : public StallScreen {
 public:
  static FriendMarketInterface* getInstance() { return ifOpen(instance); }
  static void refreshList();  // if it is open

  void setShowPlayerId(int id, const std::string& name);
  void setMarkets(const List<Ref<PomMarket>>& list);  // for the arrows; none hides them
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
  Ref<PomMarketItem> pomMarketItem;  // none on an empty place
  bool isShowPosition = false;       // it is advertised
  bool isDevelperAccount = false;    // the stall is the town's
};

class FriendMarketItem : public GridItem {
 public:
  void setBean(const Ref<PomMarketItem>& lot, bool isAdvertised, bool isTheTowns);
  void onEvent_but_Buy(Node*);
  void initItem(const Ref<GridItem_Data>& data) override;

  Ref<PomMarketItem> pomMarketItem;
  bool isShowPosition = false;
  bool isDeveloperAccount = false;

  // The template names these.
  Ptr<Label> label_Name, label_Count, label_Price;
  Ptr<Sprite> sprite_Quality;
  Ptr<UIDovPlayer> paintNode;
  Ptr<Node> show_selled, bg_Normal, bg_Main, obj_Lock;
};

// Asks for the password of a locked lot.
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
  static inline std::string pwdbackup;  // what he typed last at this seller's
  Ref<PomMarketItem> pomMarketItem;
  callbackInt callInt;
  std::string pwd;

  // The template names these.
  Ptr<PwdInteface> pwdInput;
  Ptr<Label> label_Pwd;
};

}  // namespace game
