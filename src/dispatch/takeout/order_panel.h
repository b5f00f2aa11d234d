// The right side of the take-out screen: who delivers the chosen order and on what, what it pays, and all that can be
// done with it. It checks what it can before it asks; every change comes with a reply.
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
  static inline Array<int64_t> laststaffuid = Array<int64_t>(5);  // by the order's area: who delivered there last
  void addlaststaff(bool refreshflag);
  void onEvent_but_SelectStaff(Node*);
  void onEvent_but_SelectCar(Node*);

  // ---- sending
  void onEvent_but_Gogogo(Node*);
  void showFillTip();  // offers all that is missing for crystals
  void checkPowerEnergy(const Ref<PomTakeoutOrderBean>& order, const Ref<StaffBean>& staff);
  void sendOrderGo(const Ref<PomTakeoutOrderBean>& order);

  // ---- its other ends
  void onEvent_but_CentleOrder(Node*);  // cancels
  void onEvent_ImCd(Node*);             // the next order at once, for crystals
  void onEvent_but_getReward(Node*);

  void onCreate() override;
  void onFrame() override;

  Ref<PomTakeoutOrderBean> curBean;
  Ref<OrderBean> def;
  Ref<OrderRideBean> vchielDef;  // none while no vehicle is chosen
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
