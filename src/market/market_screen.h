// The market's main screen: other players' stalls, and buttons that lead to the player's own stall, to the buy orders
// and to the market's next level.
#pragma once
#include "defs/rows/shops.h"
#include "market/market_parts.h"
#include "ui/blocks/dialogs/tip.h"

namespace game {

class MarketInteface : public DialogBehaviour {
 public:
  static MarketInteface* getInstance() { return ifOpen(instance); }
  static void refreshMarket(const List<Ref<PomMarket>>& list);  // opens the screen if it is closed

  void initList();
  void onEvent_but_MyMarket(Node* button);
  void onEvent_but_MyWant(Node* button);
  void onEvent_but_Upgrade(Node*);

  void onCreate() override;
  void onStart() override { initList(); }
  void onFrame() override;

  static inline Ptr<MarketInteface> instance;
  static inline List<Ref<PomMarket>> markets;  // as in the server's last reply

  // The template sets these.
  Ptr<GridAdapter> grid;
  Ptr<Node> item;
  Ptr<Label> label_Refresh, label_Lv;
  Ptr<Node> mymarketbut, mywantbut;
  Ptr<TipPoint> tipPoint, wanttipPoint;
};

struct MarketItem_Data : GridItem_Data {
  Ref<PomMarket> pomMarket;
};

// The sign of a stall: one of its lots, and the seller.
class MarketItem : public GridItem {
 public:
  void setMarketBean(const Ref<PomMarket>& stall);
  void onEvent_but_ClickItem(Node* row);

  void initItem(const Ref<GridItem_Data>& data) override { setMarketBean(data.as<MarketItem_Data>()->pomMarket); }
  void uiUpdate() override;
  void onCreate() override;

  Ref<PomMarket> pomMarket;
  bool isRefreshed = false;  // whether the town's new stock was requested already

  // The template sets these.
  Ptr<ImgNode> imgNode;
  Ptr<Label> label_RefreshTime;
};

// The dialog for the market's next level, which allows higher prices.
class MarketUpgrade : public DialogBehaviour {
 public:
  void setUpgradeInfo();
  void onEvent_but_Confirm(Node* button);
  void onCreate() override;

  Ref<MarketLvBean> def;  // row of the present level
};

}  // namespace game
