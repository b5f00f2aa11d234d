// What the screens of tasks, achievements and the contract share.
#pragma once
#include "model/rules/goal_rules.h"
#include "player/user_bean.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/cells/progress.h"
#include "ui/blocks/cells/reward_item_count.h"
#include "ui/blocks/lists/entries.h"

namespace game::GoalScreens {

inline GameDataTaskBlock& ownTasks() { return *UserBean::own()->gameData->taskBlock; }

// ---- lists

// Sorts by progress, the furthest goals first. Those whose status is `done` come last.
template <class Goal>
void sortByProgress(List<Ref<Goal>> goals, int done) {
  for (int i = 0; i < goals.size(); ++i) {
    const Ref<Goal> goal = goals[i];
    if (goal->status == done || goal->nowValue <= 0) continue;
    goals.removeAt(i);
    goals.insert(0, goal);
  }
  const auto share = [=](auto& goal) {
    return goal->status == done ? -1 : float(goal->nowValue) / float(goal->monitorValue);
  };
  exchangeSort(goals, [&](auto& later, auto& earlier) { return share(earlier) < share(later); });
}

// One entry for each goal, in its `taskBean`.
template <class Entry, class Goal>
GridAdapter::Entries entriesOf(const List<Ref<Goal>>& goals) {
  return entriesFor<Entry>(goals, [](Entry& entry, const auto& goal) { entry.taskBean = goal; });
}

// ---- widgets

void showCount(UIProgressNormal& bar, const PomTask& goal);  // shows at most the target
// The same, but a goal about the size of the room shows only 0/1 or 1/1.
void showProgress(UIProgressNormal& bar, const PomTask& goal);
// Sets the text, and puts the ornaments "L" and "R" beside it.
void showHeading(Label& heading, const std::string& words);

// Scale of buttons and cells in these rows. At full size they would overlap.
inline constexpr float kCompact = 0.76f;
template <class Part>
Part* compact(Part* part) {
  constexpr float caption = 1.22f;  // scale of a button's text, which needn't shrink as much
  part->node->setScale(kCompact);
  if constexpr (std::is_base_of_v<PellixButtonNode, Part>) part->label->node->setScale(caption);
  return part;
}

template <class Owner, class Base>
ClickCallback clickOf(Owner* owner, void (Base::*method)(Node*)) {
  return [owner, method](Node* clicked) { (owner->*method)(clicked); };
}

RewardItem_Count* addRewardCell(Node* parent, int x, int y);

// ---- questions

void offerWayHomeToClaim();
void startGuide(const std::string& script);  // on a visit, first asks the player to go home
void askToFinishAtOnce(bool mayBeBoughtOff, float price, std::function<void()> pay);
bool isMainLineOpenOrExplain();  // if not, tells the player at which level it opens

}  // namespace game::GoalScreens
