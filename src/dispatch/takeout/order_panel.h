// The right side of the take-out screen: girl and vehicle for the chosen order, its rewards and its buttons. The panel
// checks what it can before it sends a request. The order itself changes only with the reply.
#pragma once
#include "anim/ui_dov_player.h"
#include "dispatch/takeout/orders.h"
#include "ui/blocks/buttons/pellix_button.h"

namespace game {

class TakeOut_SiteRight : public Component {
 public:
  // ---- showing
  void setSite_TakeOutBean(const Ref<PomTakeoutOrderBean>& order, bool autoaddstaff);
  void refreshBut();
  void showWhatIsMissing();

  // ---- girl and vehicle
  static inline Array<int64_t> laststaffuid = Array<int64_t>(5);  // who delivered last; index: area of the order
  void addlaststaff(bool refreshflag);
  void onEvent_but_SelectStaff(Node*);
  void onEvent_but_SelectCar(Node*);

  // ---- sending
  void onEvent_but_Gogogo(Node*);
  void showFillTip();  // offers to buy all missing goods for crystals
  void checkPowerEnergy(const Ref<PomTakeoutOrderBean>& order, const Ref<StaffBean>& staff);
  void sendOrderGo(const Ref<PomTakeoutOrderBean>& order);

  // ---- cancelling and collecting
  void onEvent_but_CentleOrder(Node*);  // cancels the order
  void onEvent_ImCd(Node*);             // ends the cool-down, for crystals
  void onEvent_but_getReward(Node*);

  void onCreate() override;
  void onFrame() override;

  Ref<PomTakeoutOrderBean> curBean;
  Ref<OrderBean> def;
  Ref<OrderRideBean> vchielDef;  // null while no vehicle is chosen
  int delay = 0, maxLoop = 5;

  Ptr<Node> but_seleStaff, but_seleCar;
  Ptr<PellixButtonCurrency> but_Im, but_Go;
  Ptr<PellixButton> but_Centle, but_Reward;

 private:
  void addButtons();
  bool isOpen() const { return curBean && curBean->isOrdertaking(); }
  void showVehicle();
  void showDriver();
  void showRewards();
  std::string amountOf(const RewardBean& reward) const;
  std::string timeText() const;
  int priceOfNextOrder() const;
  void offerOtherVehicle();
  void fillForCrystals(const List<Ref<PomTakeoutOrderItemBean>>& items);

  Ptr<Node> sending_, coolingDown_, buttons_;
  Ptr<Label> requestsLeft_, time_;
  Ptr<UIDovPlayer> driverIcon_, vehicleIcon_;
};

}  // namespace game
