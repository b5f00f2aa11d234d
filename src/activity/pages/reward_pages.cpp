/*
 * Fills the list pages of goals and rewards, as wide rows or as cards. A page's setData stores the
 * activity and has listRewardRows build an entry for each reward; each row or card then gets its
 * data in setBean, which ends in refreshShow. refreshShow derives the whole look from the claimed
 * state, the time and the progress. The click handlers check these conditions again before they
 * call claim, and explain most refusals with a toast.
 */
#include "activity/pages/reward_pages.h"

#include "activity/window/activity_window.h"
#include "anim/ui_dov_player.h"
#include "api/feedback.h"
#include "engine/touch/touch.h"
#include "engine/values/texts.h"
#include "model/beans/tasks/goals.h"
#include "text/lan.h"
#include "text/names/goals.h"
#include "ui/blocks/buttons/button_state.h"
#include "ui/blocks/cells/reward_cells.h"
#include "ui/blocks/cells/reward_item_count.h"
#include "ui/blocks/resources/platform_tools.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/item_icons.h"
#include "ui/core/ui_untils.h"

namespace game {

void ActivityListPage::setUpList(const std::string& rowTemplate) {
  // Runs the base class's onCreate itself, so a subclass calls setUpList in place of it and before
  // it looks up nodes of its own.
  ActivityPage::onCreate();
  addTopDetails();
  gridAdapter = raiseList("Scroll View/Grid");
  obj_RewardConvertItem = PrefabLoader::getPrefab(rowTemplate);
}

// ---- wide rows

void Mode_Dan::setData(const Ref<PomActive>& activity) {
  // The base class goes first, because initConvertList reads pomActive.
  ActivityPage::setData(activity);
  initConvertList();
}

void Mode_Dan::initConvertList() {
  listRewardRows<Activity_RewardItemDan_Data>(*gridAdapter, pomActive, obj_RewardConvertItem);
  scrollToNextReward(*gridAdapter, pomActive);
}

void Activity_RewardItemDan::onCreate() {
  sprite_Title = node->child<Sprite>("BG/Sprite");
  label_Desc = node->child<Label>("Label");
  grid = node->child<Grid>("Grid");
  obj_Finish = node->child("hadReward");
  obj_Reward = PrefabLoader::getPrefab("Tip/RewardItem_Count");
  button = PellixButton::addButton(node.get(), BUTTON_SIZE::NORMAL, BUTTON_COLOR::YELLOR, Lan::but_getReward, 258, 0,
                                   [this](Node* clicked) { onEvent_but_Click(clicked); });
}

void Activity_RewardItemDan::setBean(const Ref<PomActive>& activity, const Ref<PomActiveReward>& reward) {
  // Must come first: the code below reads activeReward and pomActive.
  ActivityRow::setBean(activity, reward);
  // Removes the cells of the previous reward; without this a second call would add the new cells
  // behind the old ones.
  PlatformTools::clearChildImmediate(grid->node.get(), true);
  for (const Ref<RewardBean>& item : activeReward->reward_items) {
    Node* cell = addChild(grid->node.get(), obj_Reward.get());
    cell->setActive(true);
    cell->get<RewardItem_Count>()->setReward(item, {});
  }
  // Laid out only once all the cells are in the grid.
  grid->layout();
  refreshShow();
}

bool Activity_RewardItemDan::isClaimable() const {
  return !ActivityInterface::isInActivePreTime(pomActive, false) && activeReward->isCouldGetReward(pomActive);
}

std::pair<std::string, BUTTON_COLOR> Activity_RewardItemDan::buttonLook() const {
  // The order of the cases matters. Before the activity begins nothing else counts; after that a
  // reward that can be claimed wins over isTooEarly. What remains, such as an unfinished goal,
  // keeps the usual caption but in grey.
  if (ActivityInterface::isInActivePreTime(pomActive, false)) return {kNotBegun, BUTTON_COLOR::GRAY};
  if (activeReward->isCouldGetReward(pomActive)) return {Lan::but_getReward, BUTTON_COLOR::YELLOR};
  if (isTooEarly()) return {kNotBegun, BUTTON_COLOR::GRAY};
  return {Lan::but_getReward, BUTTON_COLOR::GRAY};
}

void Activity_RewardItemDan::refreshShow() {
  label_Desc->setText(activeReward->reward_desc + activeReward->getRewardUseValue(pomActive));
  // Measured after the text is set, so that the background fits the new description with 20 units
  // to spare: a text 180 wide gives 200.
  sprite_Title->setWidth(label_Desc->width() + 20);
  obj_Finish->setActive(activeReward->isReward());
  // The button and the finished mark take turns: a claimed reward shows just the mark.
  button->node->setActive(!activeReward->isReward());
  const auto [caption, colour] = buttonLook();
  button->setText(caption);
  if (button->color != colour) button->setColor(colour);
  ButtonState& state = ButtonState::of(button);
  // The state is separate from caption and colour. A claimable row comes first, so a row is marked
  // as over only if it can't be claimed.
  if (isClaimable())
    state.claim();
  else if (isTooLate())
    state.over("已结束");
  else
    state.ready();
}

void Activity_RewardItemDan::onEvent_but_Click(Node*) {
  if (ActivityInterface::isInActivePreTime(pomActive, true)) return;
  // Early and late taps get different words. An unfinished goal isn't stopped here but passed on
  // to claim.
  if (isTooEarly()) return UIHelp::showToast("该项尚不能领取哦~");
  if (isTooLate()) return UIHelp::showToast("该项已经过期了哦~");
  claim();
}

// ---- cards

void ActivityCardPage::onCreate() {
  setUpList("Activity/ActivityCardItem");
  label_Tip = node->child<Label>("Tip");
  UIUntils::setLabelEffect(label_Tip.get(), 24, 24);
}

void ActivityCardPage::setData(const Ref<PomActive>& activity) {
  ActivityPage::setData(activity);
  initList();
}

void ActivityCardPage::initList() {
  listRewardRows<Activity_CardItem_Data>(*gridAdapter, pomActive, obj_RewardConvertItem);
}

void Activity_CardItem::onCreate() {
  bg = node->child<Sprite>("BG");
  label_Title = node->child<Label>("Title");
  label_Desc = node->child<Label>("Desc");
  label_Count = node->child<Label>("Count");
  obj_Flag = node->child("Flag");
  label_Flag = obj_Flag->child<Label>("Label");
  UIUntils::setLabelEffect(label_Flag.get(), 27, 22);
  player = PrefabLoader::addUIDovPlayer(node.get(), true);
  touch(player->node.get()).press.add(this, &Activity_CardItem::onEvent_Icon);
  // The icon lies on the card and takes touches itself, so the click is bound to both; a tap on
  // either claims.
  for (Node* tapped : {player->node.get(), node.get()})
    touch(tapped).click.add(this, &Activity_CardItem::onEvent_but_Click);
}

void Activity_CardItem::setBean(const Ref<PomActive>& activity, const Ref<PomActiveReward>& reward) {
  ActivityRow::setBean(activity, reward);
  // A card has room for one reward, so it shows the first item and its count. Without items the
  // icon and count are left alone.
  if (!activeReward->reward_items.empty()) {
    const RewardBean& item = *activeReward->reward_items.first();
    showItemIcon(player, item, 100, 4);
    label_Count->setText("x" + UIUntils::toShortCount(item.finalSum));
  }
  refreshShow();
}

static std::string withProgress(const std::string& words, const PomTask& goal) {
  // Appends the progress to the words: a value of 3 with a target of 10 adds "3/10".
  return words + filled("{0}/{1}", goal.nowValue, goal.monitorValue);
}

void Activity_CardItem::describeDay() {
  // A card of this kind can have two goals: the day, whose target becomes the number in the title,
  // and the spending, whose progress follows the description. Without a day the title is empty and
  // the description stands alone.
  const Ref<PomTask> day = activeReward->getMonitorDayType();
  const Ref<PomTask> spending = activeReward->getPayMonitor();
  label_Title->setText(day ? filled(textOf(ActivityText::dayNumber), day->monitorValue) : "");
  if (!day) return label_Desc->setText(activeReward->reward_desc);
  if (spending) label_Desc->setText(withProgress(activeReward->reward_desc, *spending));
}

void Activity_CardItem::describeGoal() {
  const Ref<PomTask> goal = activeReward->getMonitorDefalut();
  label_Desc->setText(goal ? withProgress(activeReward->reward_desc, *goal) : "无监控条件");
}

std::string Activity_CardItem::whyClosed() const {
  // Tells only early from late. It is meant for a reward that is closed, since whatever isn't
  // early is called over.
  return textOf(isTooEarly() || pomActive->isInPreShowTime() ? ActivityText::notBegun : ActivityText::isOver);
}

void Activity_CardItem::refreshShow() {
  const bool isDay = pomActive->activeType == PomActive::ACTIVE_TYPE_5;
  const bool isClaimed = activeReward->isReward();
  label_Title->node->setActive(isDay);
  if (isDay)
    describeDay();
  else
    describeGoal();
  const bool isOpen = pomActive->isInCouldGetRewardTime();
  // Due means unclaimed, within the claiming time and earned. The flag, the count and the
  // background below all follow from it.
  const bool isDue = !isClaimed && isOpen && activeReward->isCouldGetReward(pomActive);
  // Hidden in one case only: the goal is open but not yet earned.
  obj_Flag->setActive(isClaimed || !isOpen || isDue);
  obj_Flag->setPosition(isDue ? Vec3(40, 104) : Vec3(0, -26));  // doesn't cover a reward that can be claimed
  // Reads the flag's state, so it must follow the line that sets it. The count gives way to the
  // flag unless the reward is due, when the flag has moved aside.
  label_Count->node->setActive(isDue || !obj_Flag->active());
  if (isClaimed) {
    label_Flag->setText(textOf(ActivityText::claimed));
    bg->setSprite("panel_pink");
  } else if (isDue) {
    label_Flag->setText("可领");
    bg->setSprite("panel_due");
  } else {
    // Also reached by an open goal that isn't earned yet. Its flag is hidden, so these words
    // aren't seen then.
    label_Flag->setText(whyClosed());
    bg->setSprite("panel_closed");
  }
  // A claimed card stays bright, even if its goal no longer counts as reached.
  showGrey(!isClaimed && !activeReward->isCouldGetReward(pomActive));
}

void Activity_CardItem::showGrey(bool grey) {
  player->setAlpha(grey ? 0.5f : 1.0f);
  label_Count->setAlpha(grey ? 0.5f : 1.0f);
  UIUntils::setLabelEffect(label_Title.get(), grey ? 19 : 34, 24);
  UIUntils::setLabelEffect(label_Desc.get(), grey ? 8 : 10, 23);
}

void Activity_CardItem::onEvent_but_Click(Node*) {
  if (ActivityInterface::isInActivePreTime(pomActive, true)) return;
  if (activeReward->isReward()) return UIHelp::showToast(textOf(ActivityText::claimedBefore));
  // Uses the same words as the flag, so the toast and the card agree.
  if (!pomActive->isInCouldGetRewardTime()) return UIHelp::showToast(whyClosed());
  if (!activeReward->isCouldGetReward(pomActive)) return UIHelp::showToast(textOf(ActivityText::notEarnedYet));
  claim();
}

void Activity_CardItem::onEvent_Icon(Node* icon, bool down) {
  if (activeReward->reward_items.empty()) return;
  const RewardBean& item = *activeReward->reward_items.first();
  // A fresh bean with just the type and id, so the explanation isn't given the amount shown on the
  // card.
  explainWhilePressed(make<RewardBean>(item.type, item.id, 0), icon, down);
}

}  // namespace game
