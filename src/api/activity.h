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
// dui: to exchange; here several at once
MutiDuiDialog* showMutiDuiDialog(const Ref<PomActive>& pomActive, const Ref<PomActiveReward>& activeReward);
RollRewardInteface* showRollWheelDialog();
RankInteface* showRanking();
MatchInteface* showMatch();

}  // namespace UIHelp

// The two pictures of an activity. The activity owns their `ActiveImage`, which therefore must not keep the activity
// with a `Ref`.
namespace ActiveImages {

Ref<ActiveImage> create(const PomActive& active);
void tryGetImage(const Ref<ActiveImage>& image);  // loads them from the device's copy, or else from the server
void OnDestroy(const Ref<ActiveImage>& image);

}  // namespace ActiveImages

namespace ActivityUIUnits {

inline constexpr double noDiscount = -100;
double themeActivityDiscount(int themeId);  // the factor by which a running activity changes a theme's prices

// ---- pools of the recruitment that a running activity opens, by their `PoolTypeBean::grounp`
bool isCardPoolOpen(int cardGrounpId);
// empty if there is none; "[#odds]" in it is replaced by the pool's chances
std::string getCardPoolDesc(int cardGrounpId);

}  // namespace ActivityUIUnits

namespace Activities {

bool isOpen();  // whether the window of activities exists; only then the goals of activities advance in the client
List<Ref<UserInfo>> rankedUsers(int rankType);  // the players in the ranking of this type, as last fetched
int lastRankType();                             // the type of the ranking that the player looked at last
void renewRanking();               // refreshes the open ranking, because a new week may have begun with the new day
int64_t getSum(int type, int id);  // how many pieces of this item the player has
// Adds the player's job that runs until this contest ends, or until the next one begins. A player has at most one.
void timeContest(UserBean& player);

// ---- for the pop-ups after a login. If one of them doesn't open, the next one follows.
DialogBehaviour* popUpWheel();         // opens the wheel of fortune
bool fillWheel(const List<int>& ids);  // puts these prizes on the open wheel
bool popUp();                          // opens the list of activities; when it closes, the rewards that wait are shown
bool isWheelTurning();                 // while it turns, the counters must not show its prize yet

}  // namespace Activities

namespace NetSender {

void send_Activity_GetActivity(callbackInt callInt);  // fetches all activities that the player has today
// Reports that the player has followed the activity's call to rate the game.
void send_Activity_rateFeedback(const std::string& uid);
void send_Contest_GetContest(callbackInt callInt);
// Also tells the goals how many contests the player has won. For this alone, `screen` and `callObj` can be null.
void send_Contest_GetRank(MatchInteface* screen, std::function<void(const List<Ref<PomContestRank>>&)> callObj);

}  // namespace NetSender

}  // namespace game
