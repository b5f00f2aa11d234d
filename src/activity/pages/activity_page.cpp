/*
 * Fills the parts that activity pages share: the head, the dialog with the long description, the
 * page base and the row base, plus helpers for lists and texts. A page receives its record through
 * `setData` and hands it on to the head if there is one. Rows receive theirs through `initItem`,
 * which calls the virtual `setBean`, and afterwards redraw themselves from `uiUpdate`. Pages and
 * rows keep a reference to the record instead of copying its values, so each refresh reads its
 * current state.
 */
#include "activity/pages/activity_page.h"

#include "activity/window/active_image.h"
#include "activity/window/activity_requests.h"
#include "activity/window/activity_window.h"
#include "api/pop_ups.h"
#include "common/tool.h"
#include "defs/date.h"
#include "defs/server_time.h"
#include "engine/touch/touch.h"
#include "engine/values/texts.h"
#include "model/beans/lists.h"
#include "model/player/blocks/various.h"
#include "player/user_bean.h"
#include "text/lan.h"
#include "text/names/goals.h"
#include "ui/blocks/cells/reward_item_count.h"
#include "ui/blocks/resources/platform_tools.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/refresh_pace.h"
#include "ui/core/ui_help.h"

namespace game {

// ---- the head

void Activity_TopDetails::onCreate() {
  label_Time = node->child<Label>("Activity_Time");
  label_Desc = node->child<Label>("Activity_Desc");
  label_Cond = node->child<Label>("Activity_Cond");
  label_Details = node->child<Label>("Label_Details");
  label_Details->setColour({});
  label_Details->setText(textOf(ActivityText::details));
  // The handler reads `pomActive` at the moment of the tap, so it can be attached here, before
  // `setData` has supplied a record.
  touch(label_Details->node.get()).click.add(this, [this](Node*) { UIHelp::showActivityTip(pomActive); });
}

// The number is green if the player may join and red if not, then the text returns to the base
// colour. Level 30 with entry allowed ends in "≥[0a9d14]30[05355b]级". A level of 1 or less counts
// as no condition.
std::string Activity_TopDetails::condition() const {
  if (pomActive->activeLevel <= 1) return textOf(ActivityText::forEverybody);
  return textOf(ActivityText::fromLevel) + (pomActive->isCouldJoin() ? "≥[0a9d14]" : "≥[ff5757]") +
         std::to_string(pomActive->activeLevel) + baseColor + "级";
}

void Activity_TopDetails::setData(const Ref<PomActive>& activity) {
  constexpr float left = -358, timeLine = 27;
  pomActive = activity;
  std::string introduction = textOf(ActivityText::about) + pomActive->activeExplain;
  if (pomActive->activeType == PomActive::ACTIVE_TYPE_11) {
    // For this type the period ends at a time of the player's own, not the activity's. The time
    // left is worked out once per `setData` and doesn't count down by itself.
    const int64_t end = UserBean::own()->gameData->baseBlock->returnActiveOverTime;
    introduction += "\n" + textOf(ActivityText::timeLeft) + Tool::mmToTimeHHMM_DHM(end - ServerTime::now());
  }
  label_Time->setText(baseColor + activityTimeText(*pomActive));
  label_Desc->setText(baseColor + introduction);
  label_Cond->setText(baseColor + condition());

  // Without the time line the other labels move up by its 27 units. The condition hangs below the
  // description, so its place needs the height of the text set above: at a height of 40 it lies at
  // -27 + 3 - 40 = -64 with the time shown, and at -37 without.
  const float offset = pomActive->isNotShowTime ? 0 : -timeLine;
  label_Time->node->setActive(!pomActive->isNotShowTime);
  label_Time->node->setPosition({left, 6});
  label_Desc->node->setPosition({left, offset + 6});
  label_Cond->node->setPosition({left, offset + 3 - float(label_Desc->height())});
  label_Details->node->setActive(!pomActive->activeExplainPro.empty());
}

// ---- the long description

ActivityTip* UIHelp::showActivityTip(const Ref<PomActive>& pomActive) {
  auto* dialog = open<ActivityTip>("Activity/ActivityTip");
  if (dialog) dialog->setInfo(pomActive);
  return dialog;
}

void ActivityTip::onCreate() {
  setShowAnim(true);
  addCloseButton(366, 290);
  label_Title = node->child<Label>("Title/Label");
  scrollView = node->child<ScrollView>("textbg");
}

// Adds a paragraph and returns its height. The touch areas of the paragraphs adjoin, so that the text can be dragged
// anywhere.
static int addParagraph(Node* view, const std::string& text, int width, Vec2 place) {
  constexpr int gap = 20, wholeWidth = 716;
  Node* paragraph = addChild(view, "Paragraph");
  paragraph->setPosition(place);
  auto* label = paragraph->add<Label>();
  label->setPivot(Pivot::topLeft);
  label->setFit(LabelFit::growHeight);
  label->setWidth(width);
  label->setText("[8e5e6c]" + text);
  auto* area = paragraph->add<Collider>();
  // The centre undoes the paragraph's own x, so areas of headings and texts both lie around the
  // middle of the view. A label 60 high gets an area 80 high centred at -40, which reaches from
  // its top edge to 20 below its text.
  area->centre = {std::abs(place.x), float((-label->height() - gap) / 2), 0};
  area->size = {wholeWidth, float(label->height() + gap), 0};
  return label->height();
}

void ActivityTip::setInfo(const Ref<PomActive>& pomActive) {
  struct Look {
    int width, x, gap;
  };
  constexpr Look heading{200, -340, 10}, text{580, -285, 20};
  // Turns the two characters backslash and n into real line breaks. The result is stored in the
  // shared record, so a later opening finds them already converted.
  pomActive->activeExplainPro = replaced(pomActive->activeExplainPro, "\\n", "\n");
  const auto pieces = split(pomActive->activeExplainPro, "|");
  label_Title->setText(pieces.empty() ? "" : pieces.front());
  int y = 0;
  for (size_t i = 1; i < pieces.size(); ++i) {
    // Piece 0 is the title, so odd pieces are texts and even ones headings. `y` falls by each
    // label's height and gap: after a first text 40 high, the heading starts at -60.
    const Look& look = i % 2 == 1 ? text : heading;
    y -= addParagraph(scrollView->node.get(), pieces[i], look.width, {float(look.x), float(y)}) + look.gap;
  }
  scrollView->reset();
}

// ---- what all pages share

void ActivityPage::onCreate() { tex_BG = node->child<Picture>("BG"); }

// The head is filled only if it exists by now, so a page has to call `addTopDetails` before this.
void ActivityPage::setData(const Ref<PomActive>& activity) {
  pomActive = activity;
  if (topDetails) topDetails->setData(pomActive);
}

void ActivityPage::onFrame() {
  if (!pomActive) return;
  // Asked again on each frame because the picture may arrive long after the page was opened; until
  // then the old texture stays.
  if (const Ref<Texture> ground = pomActive->getActiveImage()->getActiveImageExplain()) tex_BG->setTexture(ground);
}

void ActivityPage::addTopDetails() {
  topDetails = PrefabLoader::add<Activity_TopDetails>(node.get(), "Activity/Activity_TopDetails", 0, 256);
}

GridAdapter* ActivityPage::raiseList(const std::string& path) {
  auto* list = node->child<GridAdapter>(path);
  list->getScrollPanel()->get<Panel>()->setDepth(ActivityInterface::depth + 1);
  return list;
}

bool ActivityPage::isAnnounced() const { return ActivityInterface::isInActivePreTime(pomActive, true); }

Ref<PomActiveReward> ActivityPage::firstRow() const {
  return pomActive->rewardList.empty() ? nullptr : pomActive->rewardList.first();
}

RewardList ActivityPage::allRewards() const {
  RewardList rewards;
  for (const Ref<PomActiveReward>& row : pomActive->rewardList) rewards.addAll(row->reward_items);
  return rewards;
}

// ---- what all rows share

void ActivityRow::setBean(const Ref<PomActive>& activity, const Ref<PomActiveReward>& reward) {
  pomActive = activity;
  activeReward = reward;
}

// The entry is cast and used without a check, so the list must hold `ActivityRow_Data` or a type
// derived from it. Calling the virtual `setBean` lets derived rows build their contents here.
void ActivityRow::initItem(const Ref<GridItem_Data>& data) {
  const ActivityRow_Data& entry = *data.as<ActivityRow_Data>();
  setBean(entry.pomActive, entry.activeReward);
}

void ActivityRow::uiUpdate() {
  // A row without a reward stops at the first test, so `refreshShow` overrides may rely on
  // `activeReward` once called from here.
  if (activeReward && isRefreshDue(itemDelay, itemMaxLoop)) refreshShow();
}

void ActivityRow::claim() {
  // The answer can come after the row has gone, so the callback holds a `Ptr` and tests it before
  // redrawing.
  const auto refresh = [row = Ptr(this)](int) {
    if (row) row->refreshShow();
  };
  NetSender::send_Activity_GetActiveReward(pomActive, activeReward, refresh, announceRewards, 1);
}

bool ActivityRow::isTooEarly() const { return ServerTime::now() < activeReward->reward_start; }

bool ActivityRow::isTooLate() const {
  // An end of 0 or less means that the reward has no end. At exactly the end time it still isn't
  // too late, just as at exactly the start time it is no longer too early.
  return activeReward->reward_end > 0 && ServerTime::now() > activeReward->reward_end;
}

// An allowance below 1 means unlimited exchanges. Otherwise 2 left of 5 reads "2/5", and anything
// below 1 is shown as a red 0, so a negative rest never appears.
std::string ActivityRow::exchangesLeft() const {
  const int left = activeReward->residue_cost_times, allowed = activeReward->reward_type_cost_times;
  if (allowed < 1) return "[10456d]不限量兑换";
  return filled("[10456d]兑换次数：{0}/{1}", left < 1 ? "[ff0000]0[10456d]" : std::to_string(left), allowed);
}

// ---- functions for pages and their dialogs

void scrollToNextReward(GridAdapter& list, const Ref<PomActive>& activity) {
  // Prefers the first row that can be claimed, then the first one not yet claimed. If all are
  // claimed, the list stays where it is. The index found in the record is used on the list's rows,
  // so the list must already be filled, in the same order.
  int next = firstIndexWith(activity->rewardList, [&](auto& row) { return row.isCouldGetReward(activity); });
  if (next < 0) next = firstIndexWith(activity->rewardList, [](auto& row) { return !row.isReward(); });
  if (next >= 0) PlatformTools::correctScrollView_Item(list.getTransList()[next]->node.get());
}

void listRewardCells(GridAdapter& list, const RewardList& rewards, const Ptr<Node>& cell, bool withCounts) {
  const auto fill = [=](auto& entry, auto& reward) {
    entry.bean = reward;
    entry.isShowCount = withCounts;
  };
  refill(list, entriesFor<RewardItem_Count_Data>(rewards, fill), cell);
}

// Takes just the reward list, so that `claim` can pass it directly as a callback.
void announceRewards(const RewardList& rewards) { UIHelp::showReward(rewards, ""); }

std::string activityTimeText(const PomActive& activity) {
  return textOf(ActivityText::runs) + Date(activity.activeStartTime, true).toYearMonthDay() + "-" +
         Date(activity.activeEndTime, true).toYearMonthDay();
}

void showNotBegun(PellixButton& button) {
  button.setText(kNotBegun);
  button.setColor(BUTTON_COLOR::GRAY);
}

}  // namespace game
