/*
 * Lets the player rent or choose a vehicle, and tells what an expired one has earned. The list has
 * a card for each row of the table `Order_Ride`, whether the player has that vehicle or not. The
 * row number identifies the vehicle throughout: it finds the player's rental, picks the icon, and
 * goes into the rent request and the callback. Each card compares the table with the player's
 * record again and again, and so offers either renting or using. Choosing a vehicle closes the
 * list and hands its number to whoever set the callback.
 */
#include "dispatch/takeout/vehicle_dialogs.h"

#include "api/dispatch.h"
#include "common/tool.h"
#include "dispatch/errands.h"
#include "text/names/trade.h"
#include "ui/blocks/lists/entries.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/item_icons.h"
#include "ui/core/refresh_pace.h"
#include "ui/core/ui_help.h"
#include "ui/core/ui_untils.h"

namespace game {

static constexpr int kForGood = -1;  // the rent time of a vehicle that never expires

TakeOutCarDialog* UIHelp::showTakeOutCarDialog() { return open<TakeOutCarDialog>("TakeOut/TakeOutCarDialog"); }
void UIHelp::showVechielOutTime(const Ref<PomTakeoutOrderRide>& ride) {
  if (auto* dialog = open<TakeOutVichielOutTime>("TakeOut/VechielOutTime")) dialog->setInfo(ride);
}

static void showVehicleIcon(const Ptr<UIDovPlayer>& icon, int vehicle) {
  UIUntils::initPlayerNode(icon, "Icon_Vehicle", vehicle, 0);
  icon->setDepth(8);
}

// ---- the list of vehicles

void TakeOutCarDialog::onCreate() {
  instance = this;
  setShowAnim(true);
  grid = node->child<GridAdapter>("Scroll View/Container");
  item = node->child("Item");
  PellixButtonClose::addButton(node.get(), 501, 313, [this](Node* obj) { onEvent_buttonClose(obj); });
}

void TakeOutCarDialog::initList() {
  const auto entries = entriesFor<TakeOutCarDialogItem_Data>(Order_Ride::datas, [&](auto& entry, const auto& row) {
    entry.def = row;
    entry.index = entry.id;
  });
  grid->clear();
  grid->setListData(entries, item.get(), GRID_TYPE_READLOAD, false);
}

// A negative index leaves the dialog open. Otherwise it is closed before the callback runs, and
// without a callback it just closes.
void TakeOutCarDialog::onEvent_SelectCar(int index) {
  if (index < 0) return;
  closeDialog(nullptr);
  if (callInt) callInt(index);
}

// ---- one vehicle

void TakeOutCarDialogItem::onCreate() {
  constexpr float fitsTheCard = 0.86f;
  label_title = node->child<Label>("Label_Name");
  label_SendTime = node->child<Label>("TimeBar/Label");
  label_GetReward = node->child<Label>("GetBar/Label");
  label_Time = node->child<Label>("Time/Label");
  paintNode = PrefabLoader::addUIDovPlayer(node.get(), false);
  // Both buttons lie at the same place; `refreshState` shows exactly one of them.
  But_Buy = PellixButtonCurrency::addButton(node.get(), BUTTON_TYPE::NORMAL, BUTTON_CURRENCY::COINS,
                                            textOf(OrderText::rent), 0, -210, [this](Node* obj) { onEvent_Buy(obj); });
  But_Im = PellixButton::addButton(node.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::YELLOR, textOf(OrderText::useNow), 0,
                                   -210, [this](Node* obj) { onEvent_SelectCar(obj); });
  But_Buy->node->setScale(fitsTheCard);
  But_Im->node->setScale(fitsTheCard);
}

void TakeOutCarDialogItem::initItem(const Ref<GridItem_Data>& data) {
  const auto entry = data.as<TakeOutCarDialogItem_Data>();
  setItemDefBean(entry->def, entry->index);
}

// The row and the index must be stored before `refreshState`, which reads both.
void TakeOutCarDialogItem::setItemDefBean(const Ref<OrderRideBean>& row, int place) {
  def = row;
  index = place;
  label_title->setText(def->Name);
  refreshState();
  showVehicleIcon(paintNode, index);
  paintNode->node->setPosition({0, 92});
}

// A rental can begin or run out while the list is open, so the card checks again at intervals.
// Before the first `initItem` there is no row to show.
void TakeOutCarDialogItem::onFrame() {
  if (def && isRefreshDue(delay, maxLoop)) refreshState();
}

// Here `rentTime` is the moment when the rental ends, so the mark for "never" must be sorted out
// before the remaining time is computed.
static std::string rentLeft(const PomTakeoutOrderRide& ride) {
  if (ride.rentTime == kForGood) return Lan::forever;
  return UIUntils::timeText(Errands::timeUntil(ride.rentTime));
}

// In the table `RentTime` is a number of days, not a moment: 7 gives "7" and the word for days, -1
// the word for forever.
static std::string rentOffered(const OrderRideBean& row) {
  return row.RentTime == kForGood ? Lan::forever : std::to_string(row.RentTime) + Lan::day;
}

// A vehicle counts as rented only while time is left or if it never expires; a record with 0 left
// is treated like none, and the card offers renting again. Effects and time then come from the
// player's record, otherwise from the table. Shares are shown as percentages, so 0.25 becomes 25.
void TakeOutCarDialogItem::refreshState() {
  using Ride = PomTakeoutOrderRide;
  const auto percent = [](float share) { return general(share * 100); };
  vehicle = ownTakeOut().getRides(index);
  const bool isRented = vehicle && (vehicle->rentTime == kForGood || Errands::timeUntil(vehicle->rentTime) > 0);
  label_SendTime->setText(filled(textOf(OrderText::timeSaved), percent(def->CutTime)));
  label_SendTime->node->setActive(def->CutTime > 0);
  label_GetReward->setText(filled(textOf(OrderText::bonuses),
                                  percent(isRented ? vehicle->getEffect(Ride::EFFECT_TYPE_COIN) : def->GoldEffect),
                                  percent(isRented ? vehicle->getEffect(Ride::EFFECT_TYPE_EXP) : def->EXPEffect)));
  label_Time->setText(isRented ? rentLeft(*vehicle) : rentOffered(*def));
  But_Im->node->setActive(isRented);
  But_Buy->node->setActive(!isRented);
  But_Buy->setColor(def->CurrencyType);
  But_Buy->setPrice(float(def->Price));
}

// Checks the balance before asking, so the player never confirms a price that is out of reach.
// Having exactly the price is enough: at 100 coins, 100 pass and 99 bring the message.
void TakeOutCarDialogItem::onEvent_Buy(Node*) {
  const UserBean& player = *UserBean::own();
  const bool forCrystals = def->CurrencyType == Statics::TYPE_CRYSTALS;
  if (def->CurrencyType == Statics::TYPE_COINS && player.getCoins() < def->Price)
    return UIHelp::showToast("糟糕，金币不够了，要抓紧赚钱了哦！");
  if (forCrystals && player.getCrystals() < def->Price) return UIHelp::showCrystalLassTip();
  // The placeholders are filled by number, not by order in the text: a price of 100 in crystals
  // reads "@钻石x100".
  UIHelp::showTip_NoTitle(filled("是否花费@{1}x{0}购买该载具？", def->Price, forCrystals ? "钻石" : "金币"),
                          Lan::but_yes, Lan::but_no, ifConfirmed(this, [this] {
                            // Needs no callback, because `refreshState` swaps the buttons as soon
                            // as the player's record holds the vehicle.
                            NetSender::sendTakeOut_BuyVchieve(index, /*useItem=*/false, {}, /*autouse=*/false);
                          }));
}

// ---- the notice that a vehicle has expired

void TakeOutVichielOutTime::onCreate() {
  setShowAnim(true);
  label_Title = node->child<Label>("Title");
  label_Desc = node->child<Label>("Desc");
  label_CoinsAdd = node->child<Label>("Coins/Label");
  label_ExpAdd = node->child<Label>("Exp/Label");
  icon = node->child<UIDovPlayer>("icon");
  PellixButton::addButton(node.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::YELLOR, Lan::but_confirm, 0, -135,
                          [this](Node* obj) { closeDialog(obj); });
}

// Must follow `onCreate`, which finds the labels and the icon, and needs a ride that isn't null.
// `template_id` serves as the same vehicle number that the cards use.
void TakeOutVichielOutTime::setInfo(const Ref<PomTakeoutOrderRide>& expired) {
  ride = expired;
  icon->setShowRectLimit(140);
  showVehicleIcon(icon, int(ride->template_id));
  label_CoinsAdd->setText(std::to_string(ride->addCoins));
  label_ExpAdd->setText(std::to_string(ride->addExps));
}

}  // namespace game
