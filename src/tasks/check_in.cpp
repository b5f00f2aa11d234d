/*
 * Shows the month's rewards as a sheet with one slot per day, where the player claims today's
 * reward or makes up for missed days. initList builds the slots from the month's table, and
 * refreshState then sets the ticks, the counts and the buttons from the user's data. Check-ins and
 * make-ups are requests whose replies run refreshState again, while a new day number makes
 * uiUpdate rebuild the whole sheet. Within a refresh, setCheckTip has to run before reflushButton,
 * which reads the couldAddTime it works out.
 */
#include "tasks/check_in.h"

#include "api/help.h"
#include "defs/rows/shops.h"
#include "defs/server_time.h"
#include "model/beans/people/user.h"
#include "protocol/gifts.h"
#include "requests/heartbeat.h"
#include "tasks/requests/task_requests.h"
#include "text/lan.h"
#include "text/names/goals.h"
#include "ui/blocks/buttons/button_state.h"
#include "ui/blocks/cells/reward_cells.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_help.h"
#include "ui/core/ui_untils.h"

namespace game {

using namespace GoalScreens;

CheckInteface* UIHelp::showCheckIn() { return open<CheckInteface>("CheckIn"); }
DialogBehaviour* Tasks::popUpCheckIn() { return UIHelp::showCheckIn(); }

// Today by the server's calendar, which decides, whatever the time zone of the device.
static Date dayOfTheSheet() { return Date(ServerTime::now(), true); }
// Worked out from the user's data on each call, so the button and the question before the payment
// follow the same rule.
static int priceOfMakeUp() { return GoalRules::makeUpPrice(*UserBean::own()->getUserData()); }

// ---- the window

void CheckInteface::onCreate() {
  instance = this;
  setShowAnim(true);
  addCloseButton(455, 384);
  label_Tip = node->child<Label>("Label_Tip/Label");
  label_TipCheckIn = node->child<Label>("Label_AreadyCheckIn");
  label_TipCheckUp = node->child<Label>("Label_AreadyCheckUp");
  uiGrid = node->child<GridAdapter>("ScrollView/UIGrid");
  item = node->child("Item");
  obj_Check_Cat = node->child("But_CheckUp_Cat");
  // This button and the one for crystals share the place 324, -318. That works because
  // reflushButton doesn't show both at once.
  obj_Check = PellixButton::addButton(node.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::YELLOR, textOf(CheckInText::checkIn),
                                      324, -318, clickOf(this, &CheckInteface::onEvent_CheckIn));
  ButtonState::of(obj_Check).claim();
  obj_Check_Crystal = PellixButtonCurrency::addButton(node.get(), BUTTON_TYPE::NORMAL, BUTTON_CURRENCY::CRYSTALS,
                                                      textOf(CheckInText::makeUp), 324, -318,
                                                      clickOf(this, &CheckInteface::onEvent_CheckUp_Crystal));
}

void CheckInteface::onStart() {
  if (UserBean::own()) initList();  // else `--show` displays the template alone
}

void CheckInteface::uiUpdate() {
  // daySum is 0 until initList has run, so without a user this returns before reflushButton would
  // need one.
  if (daySum == 0) return;
  if (shownDay_ != NetSender::lastDayNum) initList();  // midnight has passed
  reflushButton();
}

void CheckInteface::closeDialog(Node* obj) {
  DialogBehaviour::closeDialog(obj);
  // The callback is moved out of the field before it is called, so closing again can't call it
  // twice. It gets SUCCESS whether or not the player has checked in.
  const callbackInt closed = std::exchange(dialogCallInt, {});
  callBack(closed, Callback::SUCCESS);
}

// Until the player has checked in, a tap beside the window doesn't close it: otherwise the player could miss the day's
// reward by accident.
void CheckInteface::clickNullZone(Node* obj) {
  if (ischeck) DialogBehaviour::clickNullZone(obj);
}

// Unlike a tap beside the window, the back key closes it even before the check-in. It goes through
// closeDialog, so the callback runs here too.
bool CheckInteface::handleBackKey() {
  closeDialog(nullptr);
  return true;
}

// The month counts from 0 here. The rewards must have at least as many entries as there are days,
// because initList reads one for each slot.
void CheckInteface::setData(const Array<Ref<RewardBean>>& rewards, int shownMonth, int days) {
  data = rewards;
  month = shownMonth;
  daySum = days;
}

void CheckInteface::initList() {
  // Stored first, so uiUpdate doesn't rebuild the sheet again until the day number changes once
  // more.
  shownDay_ = NetSender::lastDayNum;
  const Date today = dayOfTheSheet();
  // Months count from 1 in Date but from 0 in the table. In February of a leap year this takes row
  // 1 and makes 29 slots, with the indexes 0 to 28.
  setData(MonthReward::datas[today.getMonth() - 1]->Reward, today.getMonth() - 1,
          getLastDay(today.getYear(), today.getMonth()));
  GridAdapter::Entries slots;
  for (int day = 0; day < daySum; ++day) {
    const auto slot = make<CheckInItem_Data>();
    slot->index = day;
    slot->bean = data[day];
    // The first VIP row that multiplies this day's reward gives the slot its badge. The flag is
    // the ID plus one, and setRewardBean shows the badge only above 1: ID 3 gives flag 4 and a
    // badge, ID 0 gives flag 1 and none.
    if (const auto vip = firstRow(VIP::datas, [=](auto& level) { return level.MonthRewardMulti[day] > 1; })) {
      slot->vipId = vip->ID;
      slot->vipflag = vip->ID + 1;
    }
    slots.add(slot);
  }
  uiGrid->clear();
  uiGrid->setListData(slots, item.get(), GRID_TYPE_NONE, false);
  refreshState();
}

// Updates the existing cells without rebuilding them. The cells are numbered as they are found, so
// that order has to be the order in which initList added the days.
void CheckInteface::refreshState() {
  int place = 0;
  for (CheckInItem* slot : uiGrid->node->all<CheckInItem>(true)) slot->refreushFlag(place++);
  setCheckTip();
  reflushButton();
}

void CheckInteface::setCheckTip() {
  const UserBean& user = *UserBean::own();
  loginTime = 0;
  // Counts the days marked as claimed. On the 10th with 7 of them, couldAddTime is 3. If today is
  // still unclaimed it is one of those 3, but reflushButton offers no make-up until today is done.
  for (const bool checked : user.loginRewarded) loginTime += checked;
  couldAddTime = dayOfTheSheet().getDay() - loginTime;
  // Players below level 1 see the extras of level 1, so the tip has something to show them too.
  const VIPBean& vip = *VIP::datas[std::max(user.getVipLevel(), 1)];
  label_Tip->setText(
      filled(textOf(VipText::extraEveryDay), vip.ID, vip.EverydayGold, countedReward(vip.EverydayItem)->finalSum));
  label_TipCheckIn->setText(std::to_string(loginTime));
  label_TipCheckUp->setText(std::to_string(couldAddTime));
}

// At most one of the three buttons is visible. Before today's check-in it is the check-in button;
// afterwards, if days are missing, the one for the card when the player owns one, else the one for
// crystals. With nothing to make up, all three are hidden. ischeck also decides whether
// clickNullZone may close the window.
void CheckInteface::reflushButton() {
  ischeck = !UserBean::own()->loginRewardAvailable();
  const bool canMakeUp = ischeck && couldAddTime >= 1;
  const bool hasCard = UserBean::own()->getItemSum(Statics::TYPE_CONSUMABLE, PellixStatic::ID_CARD_CHECKUP) > 0;
  obj_Check->node->setActive(!ischeck);
  obj_Check_Cat->setActive(canMakeUp && hasCard);
  obj_Check_Cat->child<Label>("LabelPrice")->setText("1");
  obj_Check_Crystal->node->setActive(canMakeUp && !hasCard);
  obj_Check_Crystal->setPrice(float(priceOfMakeUp()));
}

callbackInt CheckInteface::thenRefresh() {
  // The window is held as a Ptr and tested, because the reply may arrive after the window has
  // closed.
  return [window = Ptr(this)](int) {
    if (window) window->refreshState();
  };
}

void CheckInteface::onEvent_CheckIn(Node*) { NetSender::sendCheckIn(thenRefresh()); }
void CheckInteface::onEvent_CheckUp_Cat(Node*) { NetSender::sendReCheckIn(ReCheckInRequest::TYPE_CAT, thenRefresh()); }

void CheckInteface::onEvent_CheckUp_Crystal(Node*) {
  // bind_front only packs the request with its arguments. It is sent when the player agrees to the
  // price, whereas a make-up with a card goes out without a question.
  const auto pay = std::bind_front(NetSender::sendReCheckIn, ReCheckInRequest::TYPE_CRYSTALS, thenRefresh());
  UIHelp::showTip_NoTitle(filled(textOf(VipText::payToMakeUp), priceOfMakeUp()), Lan::but_yes, Lan::but_no,
                          ifConfirmed(pay));
}

void CheckInteface::onEvent_Tip(Node*) {
  constexpr int helpOnTheSheet = 53;
  HelpJumper::jumpTo(helpOnTheSheet);
}

// ---- a day

void CheckInItem::onCreate() {
  // The place in bgs is the quality, which setQuality relies on when it picks a background.
  for (int quality = 0; quality < kQualities; ++quality) bgs.add(node->child<Sprite>("BG/W" + std::to_string(quality)));
  label_Count = node->child<Label>("Label_Count");
  finishObject = node->child<Sprite>("Finish");
  obj_vipFlag = node->child("VipFlag");
  label_vip = node->child<Label>("VipFlag/Label");
  player = node->child<UIDovPlayer>("Icon");
  touch(player->node.get()).press.add(this, &CheckInItem::onEvent_Icon);
}

void CheckInItem::initItem(const Ref<GridItem_Data>& data) {
  const auto slot = data.as<CheckInItem_Data>();
  setRewardBean(slot->index, slot->bean, slot->vipflag, slot->vipId);
}

// The order matters: setQuality chooses spriteBG and sprite_Count, which updateCountLabel and
// refreushFlag then use.
void CheckInItem::setRewardBean(int index, const Ref<RewardBean>& reward, int vipflag, int vipId) {
  bean = reward;
  showItemIcon(player, *bean, 107, 8);
  setQuality(bean);
  updateCountLabel(bean->getSum());
  obj_vipFlag->setActive(vipflag > 1);
  label_vip->setText(filled(textOf(VipText::doublesReward), vipId));
  refreushFlag(index);
}

void CheckInItem::setQuality(const Ref<RewardBean>& reward) {
  // Qualities outside the range take the nearest background, so neither bgs nor kStyleOfQuality is
  // read past its end.
  const int quality = std::clamp(reward->getItemQuality(), 0, kQualities - 1);
  spriteBG = bgs[quality];
  for (const auto& ground : bgs) ground->node->setActive(ground == spriteBG);
  // Each background has its own count badge, so the pointer must change along with the background.
  sprite_Count = spriteBG->node->child<Sprite>("count");
  UIUntils::setLabelEffect(label_Count.get(), kStyleOfQuality[quality], 24);
}

void CheckInItem::updateCountLabel(int count) {
  constexpr int margins = 16, y = -39;
  // The text is set first because the badge is fitted to the label.
  label_Count->setText(UIUntils::toShortCount(count));
  fitAmountBadge(sprite_Count.get(), *label_Count, margins, y);
}

// Sets the tick of a day or removes it: when a new month begins, the sheet is empty again.
void CheckInItem::refreushFlag(int index) {
  // The index counts from 0 and the ticks fill the sheet from the front. A sum of 7 ticks the
  // slots 0 to 6, whichever dates were missed, so a make-up ticks the next free slot.
  const bool isTaken = index < UserBean::own()->gameData->getCheckInDaySum();
  finishObject->node->setActive(isTaken);
  const Colour pale{1, 1, 1, isTaken ? 0.45f : 1};  // claimed days are pale behind their tick
  spriteBG->setColour(pale);
  player->setColor(pale);
  sprite_Count->node->setActive(!isTaken);
  label_Count->node->setActive(!isTaken);
}

}  // namespace game
