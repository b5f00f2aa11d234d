// The requests that only this folder's screens send; the others are in api/tasks.h. If a request is refused, the player
// is told and the callback isn't called, unless noted.
#pragma once
#include "api/tasks.h"
#include "requests/net_sender.h"

namespace game {

struct PomCustomer;
struct PomTaskCustomer;
struct PomTaskMainline;

namespace NetSender {

// ---- task_requests.cpp
using BranchesOpened = std::function<void(const List<Ref<PomTask>>& branches)>;

void sendTask_Common2(callbackInt callInt);  // fetches the lists of the task window
// `callScript` is called when the player has seen the rewards.
void sendTask_getMainTaskReward(const Ref<PomTaskMainline>& mailLine, callbackInt callInt, callbackInt callScript);
void sendTask_getActiveReward(int taskId, callbackInt callInt);  // opens a chest of activity points
void sendTask_getDailyTaskReward(const Ref<PomTask>& pomBean, callbackInt callInt);
void sendTask_ImFinishMissionTask(const Ref<PomTask>& taskBean);  // "Im" means immediately: for a price
void sendTask_ImFinishBranchTask(const Ref<PomTask>& task, callbackInt callInt);
void sendTask_getBranchTaskReward(const Ref<PomTask>& pomTask, BranchesOpened callObj);
void sendTask_CustomerReward(const Ref<PomTaskCustomer>& taskStaff, callbackInt callInt);

// ---- order_requests.cpp: the mystery ("secret") visitor, and commissions
void send_SecretCommon(callbackInt callInt);
void send_SecretAdjustTask(callbackInt callInt);  // refuses the visitor's order
void send_SecretFinish(int resId, callbackInt callInt);
void send_SecretImmFinish(callbackInt callInt);  // ends the visitor's rest, for crystals
void entrust_getReward(const Ref<PomTaskStaff>& taskStaff, callbackInt callInt);

// ---- reward_requests.cpp
void sendCheckAchievement(const Ref<PomTaskAchievement>& achievement, callbackInt callInt);
void sendAchieve_GroupReward(int groundId, callbackInt callInt);
void sendGetDailyActiveReward(int rewardId);  // for scripts
// These also call `callInt` with `FAILED`.
void sendCheckIn(callbackInt callInt);
void sendReCheckIn(int type, callbackInt callInt);     // makes up for a missed day
void sendGetLevelReward(int id, callbackInt callInt);  // for scripts
void sendContractTask(callbackInt callInt);
void sendContractTaskReward(int taskId, callbackInt callInt);                        // taskId: -1 for all
void sendContractReward(int rewardId, int type, callbackInt callInt);                // rewardId: -1 for all
void sendContractBuyExp(int levelCount, callbackInt callInt, int agreedLevel = -1);  // the level that the player saw

}  // namespace NetSender

}  // namespace game
