// The take-out screen: the player's orders, the goods of the chosen one, and its panel. It also decides which vehicle
// an order gets.
#pragma once
#include "dispatch/takeout/orders.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"
#include "ui/blocks/lists/grid_adapter.h"

namespace game {

class TakeOut_SiteRight;

class TakeOutInteface : public DialogBehaviour {
 public:
  static inline Ptr<TakeOutInteface> instance;
  static TakeOutInteface* getInstance() { return instance.get(); }
  static void refreshTakeOut();  // does nothing unless the screen is open

  // ---- orders. `freshen` keeps the order that is shown, and its vehicle.
  void setLeft_TakeOut(bool freshen);
  void setTakeOutIndex(int index, bool freshen);
  void setRight_TakeOutMenu(const Ref<PomTakeoutOrderBean>& bean);

  // ---- vehicles whose rent hasn't expired. The static functions also work while the screen is closed.
  static inline Ref<PomTakeoutOrderRide> invalidRide;  // despite its name: the one that the player chose or sent last
  static Ref<PomTakeoutOrderRide> getBastVechile() { return ownTakeOut().getBestRide(); }
  static Ref<PomTakeoutOrderRide> getNewVechile() { return ownTakeOut().getNewestRide(); }  // for scripts
  static int getNewVechileId() {                                                            // for scripts
    const auto ride = ownTakeOut().getNewestRide();
    return ride ? int(ride->template_id) : 0;
  }
  static void autoRejustVechie();   // gives the best vehicle to open orders whose vehicle has expired
  static void autoRejustVechie2();  // does the same for `invalidRide`
  static void checkTimeOutVichel();
  void uselastche(int index);  // gives `invalidRide` to this order

  void onEvent_buttonClose(Node*);

  void onCreate() override;
  void onFrame() override;

  Ref<PomTakeoutOrderBean> curBean;
  List<Ref<PomTakeoutOrderBean>> listBean;  // the list of the player's record
  Ptr<Sprite> rectSprite;                   // behind the chosen order
  Ptr<GridAdapter> siteItemGrid, menuGrid;
  Ptr<Node> siteItem, takeOutMenuItem;
  Ptr<Node> shadownPanel;  // shown instead of the goods while the order is cooling down
  Ptr<TakeOut_SiteRight> take_SiteBar;

 private:
  void fetchOrders();
  int mostUrgentOrder() const;
  int findShownOrderAgain(int otherwise);
};

}  // namespace game
