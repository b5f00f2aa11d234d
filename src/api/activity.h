// Activities, rankings and the contest.
#pragma once
#include "api/callback.h"

namespace game {

class ActivityInterface;
class ActivityRankDialog;
class ActivityTip;
class Activity_CovertDialog;
class DialogBehaviour;
class MatchInteface;
class MutiDuiDialog;
class RankInteface;
class RollRewardInteface;
struct ActiveImage;
struct PomActive;
struct PomActiveRank;
struct PomActiveReward;
struct PomContestRank;
struct UserBean;
struct UserInfo;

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

// The two pictures of an activity. It owns their holder, so the holder must not keep it with a `Ref`.
namespace ActiveImages {

Ref<ActiveImage> create(const PomActive& active);
void tryGetImage(const Ref<ActiveImage>& image);  // from the device's copy, or else from the server
void OnDestroy(const Ref<ActiveImage>& image);

}  // namespace ActiveImages

namespace ActivityUIUnits {

inline constexpr double noDiscount = -100;
double themeActivityDiscount(int themeId);  // the factor that a running activity puts on a theme's prices

// ---- of the running activities that open a pool of the recruitment, by its `grounp`
bool isCardPoolOpen(int cardGrounpId);
std::string getCardPoolDesc(int cardGrounpId);  // empty for none; "[#odds]" in it stands for the pool's chances

}  // namespace ActivityUIUnits

namespace Activities {

bool isOpen();                                  // `ActivityInterface::getInstance`; only then their goals advance here
List<Ref<UserInfo>> rankedUsers(int rankType);  // of `NetSender::ranks`, as last fetched
int lastRankType();                             // `RankInteface::rankType`
void renewRanking();                            // the one that is open: a new day may begin a week
int64_t getSum(int type, int id);               // `Activity_RewardItemMore`'s: how many he holds
void timeContest(UserBean& player);  // a job until this contest ends, or until the next begins; he has one at most

// ---- for the pop-ups after a login. They go on past one that doesn't open
DialogBehaviour* popUpWheel();         // `UIHelp::showRollWheelDialog`
bool fillWheel(const List<int>& ids);  // `RollRewardInteface::setData` of the open one
bool popUp();                          // `UIHelp::showActivity`; its closing calls `NetSender::tryShowGetReward`
bool isWheelTurning();                 // the counters must not tell its prize yet

}  // namespace Activities

namespace NetSender {

void send_Activity_GetActivity(callbackInt callInt);      // all that he has today
void send_Activity_rateFeedback(const std::string& uid);  // he has followed its call to rate the game
void send_Contest_GetContest(callbackInt callInt);
// Also reports how many contests he has won, for which it needs neither window nor callback.
void send_Contest_GetRank(MatchInteface* screen, std::function<void(const List<Ref<PomContestRank>>&)> callObj);

}  // namespace NetSender

}  // namespace game
