// Activities, rankings and the contest.
#pragma once
#include "engine/core/core.h"

namespace game {

class ActivityInterface;
class ActivityRankDialog;
class ActivityTip;
class Activity_CovertDialog;
class MatchInteface;
class MutiDuiDialog;
class RankInteface;
class RollRewardInteface;
struct PomActive;
struct PomActiveRank;
struct PomActiveReward;

namespace UIHelp {

void showActivity(std::function<void(ActivityInterface*)> callObj);
ActivityTip* showActivityTip(const Ref<PomActive>& pomActive);
ActivityRankDialog* showActivityRankDialog(const Ref<PomActive>& pomActive, const List<Ref<PomActiveRank>>& rankBeans);
Activity_CovertDialog* showActivity_CovertDialog(const Ref<PomActive>& pomActive);
// "dui": to exchange, several at once
MutiDuiDialog* showMutiDuiDialog(const Ref<PomActive>& pomActive, const Ref<PomActiveReward>& activeReward);
RollRewardInteface* showRollWheelDialog();
RankInteface* showRanking();
MatchInteface* showMatch();

}  // namespace UIHelp

namespace ActivityUIUnits {

inline constexpr double noDiscount = -100;
double themeActivityDiscount(int themeId);  // the factor that a running activity puts on a theme's prices

}  // namespace ActivityUIUnits

}  // namespace game
