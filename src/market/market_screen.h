// The market's front door: other players' stalls, and the ways to his own stall, his orders and the next level.
#pragma once
#include "defs/rows/shops.h"
#include "market/market_parts.h"
#include "ui/blocks/dialogs/tip.h"

namespace game {

class MarketInteface : public DialogBehaviour {
 public:
  static MarketInteface* getInstance() { return ifOpen(instance); }
  static void refreshMarket(const List<Ref<PomMarket>>& list);  // opens it if need be

  void initList();
  void onEvent_but_MyMarket(Node* button);
  void onEvent_but_MyWant(Node* button);
  void onEvent_but_Upgrade(Node*);

  void onCreate() override;
  void onStart() override { initList(); }
  void onFrame() override;

  static inline Ptr<MarketInteface> instance;
  static inline List<Ref<PomMarket>> markets;  // as the server sent them last

  // The template names these.
  Ptr<GridAdapter> grid;
  Ptr<Node> item;
  Ptr<Label> label_Refresh, label_Lv;
  Ptr<Node> mymarketbut, mywantbut;
  Ptr<TipPoint> tipPoint, wanttipPoint;
};

struct MarketItem_Data : GridItem_Data {
  Ref<PomMarket> pomMarket;
};

// A stall's sign: one of its lots, and who sells.
class MarketItem : public GridItem {
 public:
  void setMarketBean(const Ref<PomMarket>& stall);
  void onEvent_but_ClickItem(Node* row);

  void initItem(const Ref<GridItem_Data>& data) override { setMarketBean(data.as<MarketItem_Data>()->pomMarket); }
  void uiUpdate() override;
  void onCreate() override;

  Ref<PomMarket> pomMarket;
  bool isRefreshed = false;  // it has asked for the town's new stock

  // The template names these.
  Ptr<ImgNode> imgNode;
  Ptr<Label> label_RefreshTime;
};

// A higher level lets him ask higher prices.
class MarketUpgrade : public DialogBehaviour {
 public:
  void setUpgradeInfo();
  void onEvent_but_Confirm(Node* button);
  void onCreate() override;

  Ref<MarketLvBean> def;  // of the level he has
};

}  // namespace game
