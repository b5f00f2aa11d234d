/*
 * Runs an activity whose points are exchanged for rewards, in three steps: the page with the
 * points earned today, the shop with its offers, and a dialog that asks how many times to take an
 * offer. Each step opens the next and hands on the same activity object. The score is read from
 * that object, and the page and the shop read it again on each frame, so a change shows without a
 * reload. The request is sent only from the last dialog, with the chosen count.
 */
#include "activity/pages/score_exchange.h"

#include "activity/window/activity_requests.h"
#include "activity/window/activity_window.h"
#include "anim/ui_dov_player.h"
#include "api/feedback.h"
#include "defs/date.h"
#include "engine/touch/touch.h"
#include "model/beans/counters.h"
#include "model/beans/tasks/activity.h"
#include "player/user_bean.h"
#include "text/lan.h"
#include "ui/blocks/buttons/button_state.h"
#include "ui/blocks/cells/reward_cells.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/ui_help.h"

namespace game {

// Stands for an offer without a limit. As the largest int it never lowers a std::min, and
// refreshInfo recognises it to leave out the limit.
static constexpr int kUnlimited = INT32_MAX;

static UIDovPlayer* addExchangeIcon(Node* parent, Vec2 place, bool canBeTouched = false) {
  UIDovPlayer* icon = PrefabLoader::addUIDovPlayer(parent, canBeTouched);
  icon->node->setPosition(place);
  return icon;
}

static Ref<PomItem> currencyOf(const PomActive& activity) {
  // The first exchange item is taken as the currency; null means that the activity names none, and
  // callers must check for it.
  return activity.getExchangeItemList().empty() ? nullptr : activity.getExchangeItemList().first();
}

static void showCurrency(const Ptr<UIDovPlayer>& icon, const PomActive& activity) {
  // Without a currency the icon is left as it is.
  if (const auto currency = currencyOf(activity))
    showItemIcon(icon, *make<RewardBean>(currency->type, currency->id, 0), 45, 10);
}

static void showOffer(Label& name, const Ptr<UIDovPlayer>& icon, const PomActiveReward& offer) {
  // An offer without items hides its name, and the early return keeps first() from being called on
  // an empty list.
  name.node->setActive(!offer.reward_items.empty());
  if (offer.reward_items.empty()) return;
  name.setText(offer.reward_items.first()->getItemName());
  showItemIcon(icon, *offer.reward_items.first(), 100, 6);
}

// ---- the page

void Mode_Convert::onCreate() {
  ActivityPage::onCreate();
  labelInfo = {node->child<Label>("Label0"), node->child<Label>("Label1"), node->child<Label>("Label2")};
  label_Score = node->child<Label>("Label_Score");
  playerScore = addExchangeIcon(node.get(), {217, -257}, true);
  button = PellixButton::addButton(node.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::YELLOR, Lan::but_covert, 270, -317,
                                   [this](Node* clicked) { onEvent_Covert(clicked); });
}

void Mode_Convert::setData(const Ref<PomActive>& activity) {
  ActivityPage::setData(activity);
  showCurrency(playerScore, *pomActive);
  showScore();
  const Date end(pomActive->activeEndTime, true);
  node->child<Label>("End")->setText(filled("{0}月{1}日结束，没用完的积分会清零", end.getMonth(), end.getDay()));
  for (int i = 0; i < labelInfo.size(); ++i) {
    labelInfo[i]->node->setActive(i < pomActive->scoreMonitorList.size());
    if (i >= pomActive->scoreMonitorList.size()) continue;
    const PomActiveMonitor& source = *pomActive->scoreMonitorList[i];
    // A daily maximum below 1 means no limit is shown: 12 points read "12/50" with a maximum of
    // 50, and just "12" with 0.
    const std::string limit = source.getDailyScoreMax() >= 1 ? "/" + std::to_string(source.getDailyScoreMax()) : "";
    labelInfo[i]->setText("[535353]" + std::to_string(source.getDailyScoreCount()->getTimes()) + limit);
  }
}

void Mode_Convert::showScore() { label_Score->setText("[535353]" + std::to_string(pomActive->score)); }

void Mode_Convert::onFrame() {
  ActivityPage::onFrame();
  // Frames can come before setData, when there is no activity to read yet.
  if (!pomActive) return;
  showScore();
  if (!ActivityInterface::isInActivePreTime(pomActive, false)) return;
  // Applied on each frame while the activity hasn't begun, after the score is brought up to date.
  showNotBegun(*button);
}

void Mode_Convert::onEvent_Covert(Node*) {
  // Before the activity begins a click does nothing; the shop opens only afterwards.
  if (!ActivityInterface::isInActivePreTime(pomActive, false)) UIHelp::showActivity_CovertDialog(pomActive);
}

// ---- the shop

Activity_CovertDialog* UIHelp::showActivity_CovertDialog(const Ref<PomActive>& pomActive) {
  auto* dialog = open<Activity_CovertDialog>("Activity/Activity_CovertDialog");
  // open may return null, and the caller gets that null back.
  if (dialog) dialog->setData(pomActive);
  return dialog;
}

void Activity_CovertDialog::onCreate() {
  setShowAnim(true);
  addCloseButton(594, 335);
  gridAdapter = node->child<GridAdapter>("Scroll View/Grid");
  obj_RewardConvertItem = PrefabLoader::getPrefab("Activity/RewardItem_Convert");
  icon = node->child<UIDovPlayer>("HadIcon/icon");
  label_Score = node->child<Label>("HadIcon/Label");
}

void Activity_CovertDialog::setData(const Ref<PomActive>& activity) {
  pomActive = activity;
  showCurrency(icon, *pomActive);
  // Drawn at once, so the label is right before the first frame.
  showHoldings();
  listRewardRows<ConvertItem_Data>(*gridAdapter, pomActive, obj_RewardConvertItem);
}

void Activity_CovertDialog::showHoldings() {
  const Ref<PomItem> currency = currencyOf(*pomActive);
  // Points are kept in the activity, other currencies among the player's items. An activity
  // without a currency counts as one that uses points.
  const bool isScore = !currency || currency->type == Statics::TYPE_SCORE;
  const int held = isScore ? pomActive->score : UserBean::own()->getItemSum(currency->type, currency->id);
  label_Score->setText("[27323A]" + std::to_string(held));
}

void Activity_CovertDialog::onFrame() {
  DialogBehaviour::onFrame();
  // Repeated on each frame, so that the amount falls as soon as an exchange is booked while the
  // shop stays open.
  if (pomActive) showHoldings();
}

// ---- an offer

void ConvertItem::onCreate() {
  label_Title = node->child<Label>("Title");
  label_Cond0 = node->child<Label>("Label_Cond0");
  label_Cond1 = node->child<Label>("Label_Cond1");
  label_Cond2 = node->child<Label>("Label_Cond2");
  labelCount = node->child<Label>("Count");
  Node* button = node->child("Button");
  label_Button = button->child<Label>("labelPrice");
  studybutbg = button->child<Sprite>("Background_Yel");
  player = addExchangeIcon(node.get(), {0, 100});
  scorePlayer = addExchangeIcon(button, {-78, 0});
  touch(button).click.add(this, &ConvertItem::onEvent_but_click);
}

void ConvertItem::setBean(const Ref<PomActive>& activity, const Ref<PomActiveReward>& reward) {
  ActivityRow::setBean(activity, reward);
  showOffer(*label_Title, player, *activeReward);
  showCurrency(scorePlayer, *pomActive);
  // The prefab has three condition lines; an offer uses only the middle one, for the exchanges
  // left.
  for (const Ptr<Label>& line : {label_Cond0, label_Cond1, label_Cond2}) line->node->setActive(line == label_Cond1);
  refreshShow();
}

void ConvertItem::refreshShow() {
  const int price = activeReward->reward_type_cost_score;
  const bool isTooDear = pomActive->score < price;
  label_Cond1->setText(exchangesLeft());
  // This is the amount given by one exchange, not how many the player has.
  if (!activeReward->reward_items.empty()) updateCountLabel(activeReward->reward_items.first()->getSum());
  // With 80 points and a price of 100 the price gets the red tag and the button its grey picture;
  // with 100 points both look normal, since an exact match is enough.
  label_Button->setText((isTooDear ? "[d14b56]" : "") + std::to_string(price));
  studybutbg->setSprite(isTooDear ? "hui_zhengchang" : "chongzhi_jinbi");
}

// Opens even if the offer is too dear; the dialog then shows the total in red.
void ConvertItem::onEvent_but_click(Node*) { UIHelp::showMutiDuiDialog(pomActive, activeReward); }

// ---- the dialog that asks how many

MutiDuiDialog* UIHelp::showMutiDuiDialog(const Ref<PomActive>& pomActive, const Ref<PomActiveReward>& activeReward) {
  auto* dialog = open<MutiDuiDialog>("Activity/MutiDuiDialog");
  if (dialog) dialog->setData(pomActive, activeReward);
  return dialog;
}

void MutiDuiDialog::onCreate() {
  setShowAnim(true);
  addCloseButton(256, 223);
  label_Name = node->child<Label>("Food/tittle/Label_Title");
  player = node->child<UIDovPlayer>("Food/player");
  bindCountBar();
  addCancelButton(node.get(), -122, -180, [this](Node* clicked) { onEvent_but_Centle(clicked); });
  Node* confirm = node->child("Button");
  touch(confirm).click.add(this, &MutiDuiDialog::onEvent_but_Confrim);
  label_Button = confirm->child<Label>("labelPrice");
  scorePlayer = addExchangeIcon(confirm, {-78, 0});
}

void MutiDuiDialog::setData(const Ref<PomActive>& activity, const Ref<PomActiveReward>& reward) {
  pomActive = activity;
  activeReward = reward;
  showOffer(*label_Name, player, *activeReward);
  showCurrency(scorePlayer, *pomActive);
  const int price = activeReward->reward_type_cost_score;
  // A limit below 1 means unlimited. Otherwise the number left counts, and a negative one is
  // raised to 0.
  maxCount = activeReward->reward_type_cost_times < 1 ? kUnlimited : std::max(activeReward->residue_cost_times, 0);
  // With 250 points, a price of 100 and 5 left, the player can afford 250 / 100 = 2, and min(2, 5)
  // keeps 2. The check of the price avoids a division by zero; a price of 0 gives 0.
  maxselecttCount = std::min(price > 0 ? pomActive->score / price : 0, maxCount);
  // Starts at 1, or at 0 if none are left. Both limits must be set before this.
  choose(std::min(maxCount, 1));
}

void MutiDuiDialog::refreshInfo() {
  // Widened before the multiplication: 50000 times a price of 50000 is 2500000000, more than an
  // int holds.
  const int64_t total = int64_t(selectCount) * activeReward->reward_type_cost_score;
  // A count of 3 out of 5 reads "3/5"; without a limit it reads "3".
  label_selectCount->setText(std::to_string(selectCount) + (maxCount == kUnlimited ? "" : filled("/{0}", maxCount)));
  label_Button->setText((pomActive->score < total ? "[ff0000]" : "") + std::to_string(total));
}

void MutiDuiDialog::onEvent_but_Confrim(Node* obj) {
  // With a count of 0 nothing is sent and the dialog just closes. It never waits for the reply,
  // which goes to announceRewards.
  if (selectCount > 0)
    NetSender::send_Activity_GetActiveReward(pomActive, activeReward, {}, announceRewards, selectCount);
  closeDialog(obj);
}

}  // namespace game
