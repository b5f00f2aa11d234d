#include "api/activity.h"

#include "api/progress.h"
#include "unbuilt/unwritten.h"

namespace game {

void UIHelp::showActivity(std::function<void(ActivityInterface*)>) {
  showUnwritten("Activity/Activity", "活动", "icon_gift");
}
ActivityTip* UIHelp::showActivityTip(const Ref<PomActive>&) {
  return showUnwritten("Activity/ActivityTip", "活动", "icon_gift");
}
ActivityRankDialog* UIHelp::showActivityRankDialog(const Ref<PomActive>&, const List<Ref<PomActiveRank>>&) {
  return showUnwritten("Activity/ActivityRankDialog", "活动", "icon_gift");
}
Activity_CovertDialog* UIHelp::showActivity_CovertDialog(const Ref<PomActive>&) {
  return showUnwritten("Activity/Activity_CovertDialog", "活动", "icon_gift");
}
MutiDuiDialog* UIHelp::showMutiDuiDialog(const Ref<PomActive>&, const Ref<PomActiveReward>&) {
  return showUnwritten("Activity/MutiDuiDialog", "活动", "icon_gift");
}
RollRewardInteface* UIHelp::showRollWheelDialog() { return showUnwritten("RollReward", "活动", "icon_gift"); }
RankInteface* UIHelp::showRanking() { return showUnwritten("Rank/Ranking", "排行榜", "icon_crown"); }
MatchInteface* UIHelp::showMatch() { return showUnwritten("Match", "比赛", "icon_trophy"); }

double ActivityUIUnits::themeActivityDiscount(int) { return noDiscount; }
bool ActivityUIUnits::isCardPoolOpen(int) { return false; }
std::string ActivityUIUnits::getCardPoolDesc(int) { return ""; }

Ref<ActiveImage> ActiveImages::create(const PomActive&) { return nullptr; }
void ActiveImages::tryGetImage(const Ref<ActiveImage>&) {}
void ActiveImages::OnDestroy(const Ref<ActiveImage>&) {}

bool Activities::isOpen() { return false; }
List<Ref<UserInfo>> Activities::rankedUsers(int) { return {}; }
void Activities::outdateRanks() {}
DialogBehaviour* Activities::popUpWheel() { return nullptr; }
bool Activities::fillWheel(const List<int>&) { return false; }
bool Activities::popUp() { return false; }

void NetSender::send_Contest_GetRank(MatchInteface*, callbackObj) {}
void NetSender::send_Contest_GetContest(callbackInt) {}
int64_t Activities::getSum(int type, int id) { return NetSender::fill_OrderMenu(type, id); }

}  // namespace game
