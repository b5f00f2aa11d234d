// The take-out screen: his orders, the goods of the chosen one, and its panel. Also which vehicle an order gets.
#pragma once
#include "dispatch/takeout/orders.h"
#include "model/rules/dispatch_rules.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"
#include "ui/blocks/lists/grid_adapter.h"

namespace game {

class TakeOut_SiteRight;

class TakeOutInteface : public DialogBehaviour {
 public:
  static inline Ptr<TakeOutInteface> instance;
  static TakeOutInteface* getInstance() { return instance.get(); }
  static void refreshTakeOut();  // if it is open

  // ---- orders. With `freshen` the one that is shown stays so, and keeps its vehicle.
  void setLeft_TakeOut(bool freshen);
  void setTakeOutIndex(int index, bool freshen);
  void setRight_TakeOutMenu(const Ref<PomTakeoutOrderBean>& bean);

  // ---- vehicles whose rent hasn't run out, also while it is closed
  static inline Ref<PomTakeoutOrderRide> invalidRide;  // that he has chosen or sent last
  static Ref<PomTakeoutOrderRide> getBastVechile() { return ownTakeOut().getBestRide(); }
  static Ref<PomTakeoutOrderRide> getNewVechile() { return ownTakeOut().getNewestRide(); }  // for scripts
  static constexpr auto& getNewVechileId = TakeOutRules::getNewVechileId;
  static void autoRejustVechie();   // open orders whose vehicle has run out get the best one
  static void autoRejustVechie2();  // so does `invalidRide`
  static void checkTimeOutVichel();
  void uselastche(int index);  // that order gets `invalidRide`

  void onEvent_buttonClose(Node*);

  void onCreate() override;
  void onFrame() override;

  Ref<PomTakeoutOrderBean> curBean;
  List<Ref<PomTakeoutOrderBean>> listBean;  // the player's own list
  Ptr<Sprite> rectSprite;                   // behind the chosen order
  Ptr<GridAdapter> siteItemGrid, menuGrid;
  Ptr<Node> siteItem, takeOutMenuItem;
  Ptr<Node> shadownPanel;  // in place of the goods of an order that cools down
  Ptr<TakeOut_SiteRight> take_SiteBar;

 private:
  void fetchOrders();
  int mostUrgentOrder() const;
  int findShownOrderAgain(int otherwise);
};

}  // namespace game
