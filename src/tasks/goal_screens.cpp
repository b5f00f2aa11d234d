#include "tasks/goal_screens.h"

#include "api/story.h"
#include "api/visits.h"
#include "text/lan.h"
#include "text/names/general.h"
#include "text/names/goals.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/ui_feedback.h"

namespace game::GoalScreens {

// ---- widgets

void showCount(UIProgressNormal& bar, const PomTask& goal) {
  bar.showCount(std::min(goal.nowValue, goal.monitorValue), goal.monitorValue);
}

void showProgress(UIProgressNormal& bar, const PomTask& goal) {
  if (goal.monitorType == Monitor::expansions) return bar.showCount(goal.isNotFinish() ? 0 : 1, 1);
  showCount(bar, goal);
}

void showHeading(Label& heading, const std::string& words) {
  constexpr int gap = 10;
  heading.setText(words);
  const float side = float(heading.width() / 2 + gap);
  heading.node->child("L")->setPosition({-side, 0});
  heading.node->child("R")->setPosition({side, 0});
}

RewardItem_Count* addRewardCell(Node* parent, int x, int y) {
  return compact(PrefabLoader::add<RewardItem_Count>(parent, "Tip/RewardItem_Count", x, y));
}

// ---- questions

void offerWayHomeToClaim() {
  UIHelp::showTip_NoTitle(textOf(DialogText::goHomeToClaim), Lan::but_yes, Lan::but_no,
                          ifConfirmed(NetSender::comeBack));
}

void startGuide(const std::string& script) {
  if (!isVisiting()) return Story::loadluajq(script);
  const auto goHome = [script] {
    Story::loadAtHome(script);
    NetSender::comeBack();
  };
  UIHelp::showTip_NoTitle(textOf(DialogText::goHomeToLook), Lan::but_yes, Lan::but_no, ifConfirmed(goHome));
}

void askToFinishAtOnce(bool mayBeBoughtOff, float price, std::function<void()> pay) {
  if (!mayBeBoughtOff) return UIHelp::showToast("该项不能使用钻石完成。");
  UIHelp::showTip(filled(textOf(GeneralText::payToFinishTask), general(price)), Lan::but_yes, Lan::but_no,
                  ifConfirmed(std::move(pay)));
}

bool isMainLineOpenOrExplain() {
  const UserBean& user = *UserBean::own();
  if (!user.isThreadTaskUnlock())
    UIHelp::showToast(filled(textOf(TaskText::opensAtLevel), user.getThreadTaskUnlockLv()));
  return user.isThreadTaskUnlock();
}

}  // namespace game::GoalScreens
