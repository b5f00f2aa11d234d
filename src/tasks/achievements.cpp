/*
 * Shows a tab for each achievement group and the goals of the chosen group as rows, with rewards
 * to claim for single goals and for the group's crowns. Opening the window builds the tabs, and
 * choosing one leads to InitGrid, which gathers, sorts and filters the goals, then refreshes the
 * crown line and the counts on all tabs. A row sends its own claim, and the reply goes through the
 * static refreshContent, which runs InitGrid again for the group on display. The user's data must
 * be loaded before any of this, which refulshGrid checks on opening.
 */
#include "tasks/achievements.h"

#include "tasks/requests/task_requests.h"
#include "text/lan.h"
#include "text/names/goals.h"
#include "ui/blocks/buttons/button_state.h"
#include "ui/blocks/buttons/top_tab_item.h"
#include "ui/blocks/lists/entries.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_help.h"

namespace game {

using namespace GoalScreens;

AchieveInteface* UIHelp::showAchieve() { return open<AchieveInteface>("Achieve"); }

static const Ref<AchievementDefBean>& rowOfAchievement(const PomTaskAchievement& goal) {
  return AchievementDef::datas[goal.templateId];
}

// The range test stands before the lookup because rowOfAchievement indexes the table unchecked.
// Goals whose templateId has no row are dropped: with 100 rows, id 100 is already out.
static List<Ref<PomTaskAchievement>> achievementsOf(int group) {
  return rowsWith(UserBean::own()->getAchievement(), [=](auto& goal) {
    return goal.templateId >= 0 && goal.templateId < AchievementDef::datas.size() &&
           rowOfAchievement(goal)->Group == group;
  });
}

// Both the rows and the counts on the tabs use this filter, so a tab doesn't count a goal that its
// list hides.
static bool isAchievementListed(const PomTaskAchievement& goal) {
  return GoalRules::isAchievementOpen(ownTasks(), *rowOfAchievement(goal));
}

// ---- the window

void AchieveInteface::onCreate() {
  instance = this;
  setShowAnim(true);
  addCloseButton(523, 391);
  kindGrid = node->child<IconTable>("ScrollViewLeft/TopTable");
  achieveGrid = node->child<GridAdapter>("ScrollView/Grid");
  obj_TopReward = node->child("TopReward");
  label_Index = obj_TopReward->child<Label>("Label");
  rewardIcon = obj_TopReward->child<UIDovPlayer>("player");
  UIUntils::initPlayerNode(rewardIcon, "Icon_Crown", 0, 0);
  but_Reward = PellixButton::addButton(obj_TopReward.get(), BUTTON_SIZE::NORMAL, BUTTON_COLOR::YELLOR,
                                       Lan::but_getReward, 918, 0, clickOf(this, &AchieveInteface::onEvent_but_reward));
  ButtonState::of(but_Reward).claim();
}

// Once instance is null, a late reply that calls refreshContent finds no window and does nothing.
void AchieveInteface::closeDialog(Node* obj) {
  DialogBehaviour::closeDialog(obj);
  instance = nullptr;
}

void AchieveInteface::refulshGrid() {
  if (node->active() && UserBean::own()) initKindGrid();
}

// A tab carries two numbers: itemId is the group's place in the table, taken from the list's size
// before the tab is added, and extraInt0 is the group's ID. onToggle_TopEvent turns the first into
// the second, while refreshTipFlag reads the ID directly.
void AchieveInteface::initKindGrid() {
  List<Ref<IconBaseItem_Data>> tabs;
  for (const auto& group : AchievementGroupDef::datas) {
    const auto tab = make<TopTabItem_Data>();
    tab->itemId = tabs.size();
    tab->isNoIcon = true;
    tab->itemTitle = group->Name;
    tab->extraInt0 = group->ID;
    tabs.add(tab);
  }
  kindGrid->clear();
  kindGrid->setGridItems(
      tabs, TopTabItem::getTopTabPrefab(kindGrid.get()), [this](int tab) { onToggle_TopEvent(tab); }, 0);
}

// Tapping the open tab again doesn't rebuild the list. groupId starts at -1, so the first choice
// gets through.
void AchieveInteface::onToggle_TopEvent(int itemId) {
  if (const int group = AchievementGroupDef::datas[itemId]->ID; group != groupId) InitGrid(group);
}

void AchieveInteface::refreshContent() {
  if (instance) instance->InitGrid(instance->groupId);
}

void AchieveInteface::InitGrid(int group) {
  // This has to be compared before groupId is overwritten. It tells refill whether the same group
  // is shown again, as after a claim, or another one.
  const bool isSame = groupId == group;
  groupId = group;
  achievements = achievementsOf(group);
  // The reversal must come before the sort, since afterwards it would turn the sorted order upside
  // down.
  std::ranges::reverse(achievements.raw());
  sortByProgress(achievements, PomTask::REWARDED);
  // Only open goals become rows, whereas achievements keeps the whole group.
  const auto rows =
      entriesFor<AchieveItem_Data>(rowsWith(achievements, isAchievementListed), [&](auto& row, const auto& goal) {
        row.bean = goal;
        row.def = rowOfAchievement(*goal);
      });
  refill(*achieveGrid, rows, PrefabLoader::getPrefab("AchieveItem"), GRID_TYPE_READLOAD, isSame);
  refreshReward();
  refreshTipFlag();
}

// Every tab is counted afresh from its own group, not just the chosen one. A goal counts if it is
// listed and passes isFinish, the same test that shows the claim button in its row.
void AchieveInteface::refreshTipFlag() {
  for (TopTabItem* tab : kindGrid->node->all<TopTabItem>(true))
    tab->showTip(countWith(achievementsOf(tab->gridData->extraInt0),
                           [](auto& goal) { return goal.isFinish() && isAchievementListed(goal); }));
}

// The group's ID is used as an index here, so it has to equal the group's place in the table.
void AchieveInteface::refreshReward() {
  const AchievementGroupBean& group = *AchievementGroupDef::datas[groupId];
  const int achieved = UserBean::own()->getAchievementGroupCrown(groupId);
  const int claimed = UserBean::own()->getAchievementGroupMaxLevel(groupId)->level;
  const int reached = GoalRules::crownReached(group, achieved);
  const int highest = group.CrownNumber.size() - 1;
  // The line shows the highest crown reached, or the one after the last claimed if that is further
  // on. With claimed 1 and reached 3, next is 3 and the button shows; with claimed 1 and reached
  // 1, next is 2 and the button is hidden.
  const int next = std::max(reached, claimed + 1);
  but_Reward->node->setActive(claimed < reached);
  // When the last crown has been claimed, next is one past the end of CrownNumber, so only the
  // total is shown and the arrays aren't read. Otherwise the count stops at the target: 12
  // achievements for a crown that needs 10 read as 10/10.
  if (next > highest)
    label_Index->setText("已完成" + std::to_string(achieved) + "个成就。");
  else
    label_Index->setText(filled(textOf(AchievementText::nextCrown),
                                filled("{0}/{1}", std::min(achieved, group.CrownNumber[next]), group.CrownNumber[next]),
                                group.Name, group.rewardBean[next]->getItemName()));
  // A group without an action of its own in the animation leaves the icon as it is. The frame is
  // capped because next can be highest + 1.
  if (group.ID < rewardIcon->player->getActionSum()) rewardIcon->setActionFrame(group.ID, std::min(next, highest));
  rewardIcon->setDepth(199);
}

void AchieveInteface::onEvent_but_reward(Node*) { NetSender::sendAchieve_GroupReward(groupId, {}); }

// ---- a row

void AchieveItem::onCreate() {
  label_Tile = node->child<Label>("Title");
  label_Tile2 = node->child<Label>("Title2");
  uiSlider = node->child<UIProgressNormal>("Progress Bar");
  finishIcon = node->child("FinishIcon");
  rewardItem = addRewardCell(node.get(), 230, 0);
  rewardButton =
      PellixButton::addButton(node.get(), BUTTON_SIZE::NORMAL, BUTTON_COLOR::YELLOR, textOf(AchievementText::claim),
                              395, 0, clickOf(this, &AchieveItem::onEvent_ReviceReward));
  ButtonState::of(rewardButton).claim();
  player = PrefabLoader::addUIDovPlayer(node->child("HeadIcon"), false);
}

void AchieveItem::initItem(const Ref<GridItem_Data>& data) {
  const auto entry = data.as<AchieveItem_Data>();
  setAchieveBean(entry->bean, entry->def);
}

// Name, description, icon and reward come from the table row and are set once here; what changes
// with progress is left to refreshInfo, which uiUpdate can repeat cheaply. Only the first
// finishReward is displayed.
void AchieveItem::setAchieveBean(const Ref<PomTaskAchievement>& goal, const Ref<AchievementDefBean>& row) {
  bean = goal;
  def = row;
  label_Tile->setText(def->Name);
  label_Tile2->setText(def->Desc);
  UIUntils::initPlayerNode(player, "Icon_Achievement", def->Icon, 0);
  player->setDepth(22);
  rewardItem->setReward(def->finishReward.first(), {});
  refreshInfo();
}

void AchieveItem::refreshInfo() {
  // An update can reach the row before initItem has given it a goal.
  if (!bean) return;
  uiSlider->showCount(bean->nowValue, bean->monitorValue);
  rewardButton->node->setActive(bean->isFinish());
  finishIcon->setActive(bean->isRewarded());
}

// Below the target the tap ends in a toast and no request is sent. The reply calls the static
// refreshContent and captures nothing of the row, which may have been replaced by then.
void AchieveItem::onEvent_ReviceReward(Node*) {
  if (bean->nowValue < bean->monitorValue) return ToastMessage::showToast(textOf(AchievementText::notReached));
  NetSender::sendCheckAchievement(bean, [](int) { AchieveInteface::refreshContent(); });
}

}  // namespace game
