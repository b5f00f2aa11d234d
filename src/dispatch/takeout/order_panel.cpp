#include "dispatch/takeout/order_panel.h"

#include "api/staff.h"
#include "defs/rows/staff.h"
#include "defs/rules/formulas.h"
#include "device/sound_eventer.h"
#include "dispatch/errands.h"
#include "dispatch/takeout/fill_popup.h"
#include "dispatch/takeout/takeout_requests.h"
#include "dispatch/takeout/takeout_screen.h"
#include "dispatch/takeout/vehicle_dialogs.h"
#include "model/rules/dispatch_rules.h"
#include "restaurant/scene/map_layer.h"
#include "restaurant/scene/posts.h"
#include "staff/cards/staff_list_given.h"
#include "text/names/trade.h"
#include "ui/blocks/buttons/button_state.h"
#include "ui/blocks/dialogs/player_push_show.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/item_icons.h"
#include "ui/core/refresh_pace.h"
#include "ui/core/request_origin.h"
#include "ui/core/ui_help.h"
#include "ui/core/ui_untils.h"

namespace game {

// ---- set-up

static UIDovPlayer* addSlotIcon(Node* slot, int largest, float height) {
  UIDovPlayer* icon = PrefabLoader::addUIDovPlayer(slot, false);
  icon->setShowRectLimit(largest);
  icon->setDepth(30);
  icon->node->setPosition({0, height, 1});
  icon->node->setActive(false);
  SoundEventer::add_But_ClickSound(slot);
  return icon;
}

void TakeOut_SiteRight::onCreate() {
  enum Explanation { ofRequests = 10, ofTime };
  sending_ = node->child("Bottom/status_Sending");
  coolingDown_ = node->child("Bottom/status_Cancel");
  buttons_ = node->child("Bottom/buts");
  requestsLeft_ = node->child<Label>("Time/Num/Label");
  time_ = node->child<Label>("Time/Time/Label");
  PlayerPushShowHandler::addClickShow(ofRequests, node->child("Time/Num"), nullptr);
  PlayerPushShowHandler::addClickShow(ofTime, node->child("Time/Time"), nullptr);

  but_seleStaff = node->child("Center/Item0");
  but_seleCar = node->child("Center/Item1");
  touch(but_seleStaff.get()).click.set(this, &TakeOut_SiteRight::onEvent_but_SelectStaff);
  touch(but_seleCar.get()).click.set(this, &TakeOut_SiteRight::onEvent_but_SelectCar);
  driverIcon_ = addSlotIcon(but_seleStaff.get(), 150, 21);
  vehicleIcon_ = addSlotIcon(but_seleCar.get(), 172, 14);
  addButtons();
  for (const Ptr<Node>& part : {sending_, coolingDown_, buttons_}) part->setActive(false);
}

void TakeOut_SiteRight::addButtons() {
  Node* row = buttons_.get();
  but_Im = PellixButtonCurrency::addButton(coolingDown_.get(), BUTTON_TYPE::NORMAL, BUTTON_CURRENCY::CRYSTALS,
                                           Lan::but_Refresh, 0, 0, [this](Node* obj) { onEvent_ImCd(obj); });
  but_Centle = PellixButton::addButton(row, BUTTON_SIZE::BIG, BUTTON_COLOR::RED, textOf(OrderText::cancel), -123, -22,
                                       [this](Node* obj) { onEvent_but_CentleOrder(obj); });
  but_Go = PellixButtonCurrency::addButton(row, BUTTON_TYPE::SMALL186, BUTTON_CURRENCY::POWER, Lan::go, 111, -22,
                                           [this](Node* obj) { onEvent_but_Gogogo(obj); });
  but_Reward = PellixButton::addButton(row, BUTTON_SIZE::BIG, BUTTON_COLOR::YELLOR, Lan::but_getRewards, 0, -22,
                                       [this](Node* obj) { onEvent_but_getReward(obj); });
  ButtonState::of(but_Reward).claim();
}

// ---- showing

void TakeOut_SiteRight::setSite_TakeOutBean(const Ref<PomTakeoutOrderBean>& order, bool autoaddstaff) {
  curBean = order;
  def = DefHandler::getOrderBean(order->order_template_id);
  vchielDef = order->vehicle_uid < 0 ? nullptr : Order_Ride::datas[int(order->vehicle_uid)];
  if (autoaddstaff && isOpen()) addlaststaff(false);
  refreshBut();
  showVehicle();
  showDriver();
  showRewards();
}

void TakeOut_SiteRight::showVehicle() {
  but_seleCar->child<Label>("Label")->setText(vchielDef ? vchielDef->Name : textOf(OrderText::addVehicle));
  but_seleCar->child("Add")->setActive(!vchielDef);
  vehicleIcon_->node->setActive(bool(vchielDef));
  if (vchielDef) UIUntils::initPlayerNode(vehicleIcon_, "Icon_Vehicle", int(curBean->vehicle_uid), 0);
}

void TakeOut_SiteRight::showDriver() {
  const Ref<UserStaff> girl = curBean->staff && curBean->staff->id >= 0 ? curBean->staff : nullptr;
  but_seleStaff->child<Label>("Label")->setText(girl ? StaffDef::datas[girl->id]->Name : textOf(OrderText::addGirl));
  but_seleStaff->child("Add")->setActive(!girl);
  Label* leastSpeed = but_seleStaff->child<Label>("Label_LimitCharm");
  leastSpeed->node->setActive(!girl);
  leastSpeed->setText(std::to_string(def->UnlockService));
  driverIcon_->node->setActive(bool(girl));
  if (girl) UIUntils::initPlayerNode(driverIcon_, "Icon_Staff", girl->isWakeUp() && !girl->isSpecialAvatar(), girl->id);
}

static bool isCoinsOrExp(const RewardBean& reward) {
  return reward.type == Statics::TYPE_COINS || reward.type == Statics::TYPE_RESTAURANT_EXP;
}

// The amount as text. As long as the order hasn't left, the vehicle's bonus is added here. When it leaves, the server
// adds the bonus to the reward.
std::string TakeOut_SiteRight::amountOf(const RewardBean& reward) const {
  if (!isCoinsOrExp(reward) || !vchielDef || curBean->isCding()) return "???";
  const float share = reward.type == Statics::TYPE_COINS ? vchielDef->GoldEffect : vchielDef->EXPEffect;
  return std::to_string(isOpen() ? TakeOutRules::withBonus(reward.finalSum, share) : reward.finalSum);
}

void TakeOut_SiteRight::showRewards() {
  constexpr std::array slots = {"Order_Value0", "Order_Value1", "Reward_Value0", "Reward_Value1"};
  constexpr int surprise = 39;  // frame of "Icon_Type" for rewards that aren't told yet
  for (int i = 0; i < std::ssize(slots); ++i) {
    Node* slot = node->child("Center")->child(slots[size_t(i)]);
    slot->setActive(i < curBean->rewards.size());
    if (!slot->active()) continue;
    const RewardBean& reward = *curBean->rewards[i];
    slot->child<Label>("Label")->setText(amountOf(reward));
    auto* icon = slot->child<UIDovPlayer>("uiPlayer" + std::to_string(i));
    icon->setShowRectLimit(100);
    if (isCoinsOrExp(reward))
      UIUntils::initPlayerNode(icon, reward.type, reward.id);
    else
      UIUntils::initPlayerNode(icon, "Icon_Type", 0, surprise);
    icon->setDepth(200);
  }
}

void TakeOut_SiteRight::onFrame() {
  if (curBean && isRefreshDue(delay, maxLoop)) refreshBut();
}

std::string TakeOut_SiteRight::timeText() const {
  if (curBean->isCding()) return UIUntils::timeText(Errands::timeUntil(curBean->next_cd_over_time));
  if (curBean->isFinish()) return "00:00:00";
  if (isOpen()) return UIUntils::timeText(TakeOutRules::deliveryTime(vchielDef ? vchielDef->CutTime : 0));
  return UIUntils::timeText(Errands::timeUntil(curBean->send_over));
}

int TakeOut_SiteRight::priceOfNextOrder() const {
  return FormulaHandle::get_NeedCrystal_ImTakeOut(Errands::timeUntil(curBean->next_cd_over_time));
}

void TakeOut_SiteRight::refreshBut() {
  const bool coolsDown = curBean->isCding();
  const bool isDelivered = !coolsDown && curBean->isFinish();
  requestsLeft_->setText(filled("{0}/{1}", ownTakeOut().getSeekHelpCount(), ownTakeOut().getMaxHelpCount()));
  time_->setText(timeText());
  if (coolingDown_->active() && isOpen()) showRewards();  // the cool-down has just ended
  coolingDown_->setActive(coolsDown);
  sending_->setActive(!coolsDown && curBean->isSending());
  buttons_->setActive(isDelivered || isOpen());
  but_Reward->node->setActive(isDelivered);
  but_Centle->node->setActive(isOpen());
  but_Go->node->setActive(isOpen());
  if (coolsDown) but_Im->setPrice(float(priceOfNextOrder()));
  if (!isOpen()) return;
  const Ref<StaffBean> girl = curBean->staff ? UserBean::own()->girls.getStaff(curBean->staff->uid) : nullptr;
  Errands::showEnergyPrice(*but_Go, def->APCost, girl && girl->getEnergy() < def->APCost);
  showWhatIsMissing();
}

void TakeOut_SiteRight::showWhatIsMissing() {
  ButtonState& go = ButtonState::of(but_Go);
  if (!curBean->isDisPatch()) return go.lack("icon_bag", "缺订单货品");
  if (!curBean->staff || curBean->staff->id < 0) return go.lack("icon_staff", "先选店员");
  if (!vchielDef) return go.lack("icon_scooter", "先选车辆");
  go.ready();
}

// ---- girl and vehicle

void TakeOut_SiteRight::addlaststaff(bool refreshflag) {
  using S = UserStaff;
  constexpr std::array canBeSpared = {S::TYPE_REST, S::TYPE_STAFFROOM, S::TYPE_PROMOTER, S::TYPE_WAITER};
  const Ref<StaffBean> girl = UserBean::own()->girls.getStaff(laststaffuid[def->Area]);
  // An order that is out or delivered keeps the girl who went with it.
  if (!girl || !isOpen() || girl->getSpeed(true) < def->UnlockService) return;
  if (!std::ranges::count(canBeSpared, girl->getWorkType())) return;
  curBean->staff = girl->getUserStaff();
  if (refreshflag) setSite_TakeOutBean(curBean, true);
}

static StaffList driversAtLeast(int speed) {
  using S = UserStaff;
  const auto pick = make<StaffPickList>();
  for (int work : {S::TYPE_REST, S::TYPE_STAFFROOM, S::TYPE_COOK, S::TYPE_PROMOTER, S::TYPE_WAITER, S::TYPE_TRAINING,
                   S::TYPE_FACILITY_TRAINING, S::TYPE_BORROWED})
    pick->addType(work);
  return rowsWith(pick->getStaffList(), [=](auto& girl) { return girl.getSpeed(true) >= speed; });
}

void TakeOut_SiteRight::onEvent_but_SelectStaff(Node*) {
  if (!isOpen()) return;
  laststaffuid[def->Area] = -1;
  StaffListGiven::offerOrders({StaffListGiven::bySpeed, StaffListGiven::byEnergy});
  const auto picked = [panel = Ptr(this)](const Ref<Record>& girl) {
    StaffCards::closePicker();
    if (!panel || !girl) return;
    panel->curBean->staff = girl.as<StaffBean>()->getUserStaff();
    panel->setSite_TakeOutBean(panel->curBean, false);
  };
  const StaffList girls = driversAtLeast(def->UnlockService);
  const auto* picker = UIHelp::showStaffListGiven(girls, def->APCost, GIVEN_SOLO, SHOW_TYPE_POWER, picked);
  if (picker && girls.empty()) picker->grid->sayWhenEmpty(filled("没有速度达到{0}的店员", def->UnlockService));
}

void TakeOut_SiteRight::onEvent_but_SelectCar(Node*) {
  if (!isOpen()) return;
  UIHelp::showTakeOutCarDialog()->setCallBack([panel = Ptr(this)](int vehicle) {
    if (!panel) return;
    // Keeps the chosen vehicle when the player looks at another order.
    TakeOutInteface::invalidRide = ownTakeOut().getRides(vehicle);
    panel->curBean->vehicle_uid = vehicle;
    panel->setSite_TakeOutBean(panel->curBean, true);
  });
}

// ---- sending

static Ref<StaffBean> driverOf(const PomTakeoutOrderBean& order) {
  if (!order.staff) return nullptr;
  const Ref<StaffBean> own = UserBean::own()->girls.getStaff(order.staff->uid);
  return own ? own : UserBean::own()->girls.getBorrowedStaff(order.staff->uid);
}

void TakeOut_SiteRight::onEvent_but_Gogogo(Node*) {
  if (!isOpen()) return;
  if (!curBean->isDisPatch()) return showFillTip();
  const Ref<StaffBean> girl = driverOf(*curBean);
  if (!girl) return UIHelp::showToast(textOf(TakeoutText::noDriver));
  if (curBean->vehicle_uid < 0) UIHelp::showToast(textOf(TakeoutText::noVehicle));
  const auto ride = TakeOutInteface::invalidRide = ownTakeOut().getRides(curBean->vehicle_uid);
  if (!ride || ride->isTimeOut()) return offerOtherVehicle();
  const auto send = [panel = Ptr(this), order = curBean, girl] {
    if (panel) panel->checkPowerEnergy(order, girl);
  };
  Posts::ifStaffMayLeave(girl, send, UserStaff::isBusying(girl->getUserStaff()) ? textOf(OrderText::sendBusyGirl) : "");
}

void TakeOut_SiteRight::offerOtherVehicle() {
  const auto takeOther = [this] {
    const auto best = TakeOutInteface::getBastVechile();
    if (!best) return;
    curBean->vehicle_uid = best->template_id;
    setSite_TakeOutBean(curBean, true);
  };
  UIHelp::showTip_NoTitle(textOf(OrderText::takeOtherVehicle), Lan::but_yes, Lan::but_no, ifConfirmed(this, takeOther));
}

void TakeOut_SiteRight::showFillTip() {
  const auto missing = rowsWith(curBean->items, [](auto& item) { return !item.clear && isShortOf(item); });
  int price = 0;
  for (const auto& item : missing) price += TakeOutAllcGoods::getCrystalPrice(item->type, item->id, item->getSum());
  if (missing.empty() || UserBean::own()->getCrystals() < price) return;
  UIHelp::showTip(filled("是否花费@钻石x{0}来补充所有不足订单项？", price), Lan::but_confirm, Lan::but_contle,
                  ifConfirmed(this, [this, missing] { fillForCrystals(missing); }));
}

// Buys the missing goods for crystals, then sends the order. If the player has chosen another order before the last
// reply, nothing is sent.
void TakeOut_SiteRight::fillForCrystals(const List<Ref<PomTakeoutOrderItemBean>>& items) {
  const auto filledOne = [panel = Ptr(this), order = curBean, left = std::make_shared<int>(items.size())](int) {
    if (--*left == 0 && panel && panel->curBean == order) panel->onEvent_but_Gogogo(nullptr);
  };
  for (const auto& item : items) NetSender::sendTakeOut_ConfigByCrystal(curBean, item, true, filledOne);
}

void TakeOut_SiteRight::checkPowerEnergy(const Ref<PomTakeoutOrderBean>& order, const Ref<StaffBean>& staff) {
  if (staff->getEnergy() >= def->APCost) return sendOrderGo(order);
  if (staff->getEnergyLimit() < def->APCost) return UIHelp::showToast("店员精力上限不足");
  UIHelp::showTip("店员精力不足，是否补充精力？", Lan::but_confirm, Lan::but_contle,
                  ifConfirmed(this, [staff] { UIHelp::showPowerDialog(staff, {}); }));
}

void TakeOut_SiteRight::sendOrderGo(const Ref<PomTakeoutOrderBean>& order) {
  NetSender::sendTakeOut_SendOrder(order, def, [order](int) {
    // Closes the screen, so that the player sees the vehicle leave.
    if (!ReplyScope::isStale()) UIHelp::removeNotification(TakeOutInteface::getInstance());
    if (MapLayer* map = MapLayer::own()) return map->paisong(order, int(order->vehicle_uid));
    Posts::leaveHome(order->getStaff()->uid);
  });
}

// ---- cancelling and collecting

void TakeOut_SiteRight::onEvent_but_CentleOrder(Node*) {
  if (!isOpen()) return;
  UIHelp::showTip("确定要取消当前订单吗？", Lan::but_yes, Lan::but_no,
                  ifConfirmed(this, [order = curBean] { NetSender::sendTakeOut_CancelOrder(order); }));
}

void TakeOut_SiteRight::onEvent_ImCd(Node*) {
  if (!curBean->isCding()) return UIHelp::showToast(textOf(OrderText::hasCooledDown));
  const auto answered = [panel = Ptr(this)](int) {
    if (panel) panel->setSite_TakeOutBean(panel->curBean, true);
  };
  UIHelp::showTip(
      filled("是否花费@钻石x{0}立即清除该订单冷却？", priceOfNextOrder()), Lan::but_confirm, Lan::but_contle,
      ifConfirmed(this, [order = curBean, answered] { NetSender::sendTakeOut_IMCenterOrderCD(order, answered); }));
}

void TakeOut_SiteRight::onEvent_but_getReward(Node*) {
  if (!curBean || !curBean->isFinish()) return;
  laststaffuid[def->Area] = curBean->staff->uid;
  NetSender::sendTakeOut_FinishOrder(curBean, [panel = Ptr(this)](int code) {
    if (code != Callback::SUCCESS) return;
    StaffScreen::refreshShowStaff();
    TakeOutInteface::checkTimeOutVichel();
    if (panel) panel->addlaststaff(true);
  });
}

}  // namespace game
