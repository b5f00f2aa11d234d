// What the screens of tasks, achievements and the contract do alike.
#pragma once
#include "model/player/user_bean.h"
#include "model/rules/goal_rules.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/cells/progress.h"
#include "ui/blocks/cells/reward_item_count.h"
#include "ui/blocks/lists/entries.h"

namespace game::GoalScreens {

inline GameDataTaskBlock& ownTasks() { return *UserBean::own()->gameData->taskBlock; }

// ---- lists

// The furthest first, and last those whose status is `done`.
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

void showCount(UIProgressNormal& bar, const PomTask& goal);     // never beyond its target
void showProgress(UIProgressNormal& bar, const PomTask& goal);  // the same, but a size of the room is yes or no
void showHeading(Label& heading, const std::string& words);     // between its ornaments "L" and "R"

// Buttons and cells stand closer in these rows than their own size allows.
inline constexpr float kCompact = 0.76f;
template <class Part>
Part* compact(Part* part) {
  constexpr float caption = 1.22f;  // the words needn't shrink as much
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
void startGuide(const std::string& script);  // on a visit: once he has agreed to go home
void askToFinishAtOnce(bool mayBeBoughtOff, float price, std::function<void()> pay);
bool isMainLineOpen();  // if not, he is told at which level

}  // namespace game::GoalScreens
