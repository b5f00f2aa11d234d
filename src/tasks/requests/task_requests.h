// What only the screens of this folder ask of the server; the rest is in api/tasks.h.
// Unless a line says otherwise, a refusal is told to the player and calls nobody back.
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

void sendTask_Common2(callbackInt callInt);  // the lists of the task window
// `callScript` runs when the rewards have been seen.
void sendTask_getMainTaskReward(const Ref<PomTaskMainline>& mailLine, callbackInt callInt, callbackInt callScript);
void sendTask_getActiveReward(int taskId, callbackInt callInt);  // a chest
void sendTask_getDailyTaskReward(const Ref<PomTask>& pomBean, callbackInt callInt);
void sendTask_ImFinishMissionTask(const Ref<PomTask>& taskBean);  // "Im": at once, for a price
void sendTask_ImFinishBranchTask(const Ref<PomTask>& task, callbackInt callInt);
void sendTask_getBranchTaskReward(const Ref<PomTask>& pomTask, BranchesOpened callObj);
void sendTask_CustomerReward(const Ref<PomTaskCustomer>& taskStaff, callbackInt callInt);

// ---- order_requests.cpp: the mystery ("secret") visitor, and commissions
void send_SecretCommon(callbackInt callInt);
void send_SecretAdjustTask(callbackInt callInt);  // he refuses her order
void send_SecretFinish(int resId, callbackInt callInt);
void send_SecretImmFinish(callbackInt callInt);  // ends her rest
void entrust_getReward(const Ref<PomTaskStaff>& taskStaff, callbackInt callInt);

// ---- reward_requests.cpp
void sendCheckAchievement(const Ref<PomTaskAchievement>& achievement, callbackInt callInt);
void sendAchieve_GroupReward(int groundId, callbackInt callInt);
void sendGetDailyActiveReward(int rewardId);  // for scripts
// These also call back with `FAILED`.
void sendCheckIn(callbackInt callInt);
void sendReCheckIn(int type, callbackInt callInt);     // makes up for a day
void sendGetLevelReward(int id, callbackInt callInt);  // for scripts
void sendContractTask(callbackInt callInt);
void sendContractTaskReward(int taskId, callbackInt callInt);                        // -1: all
void sendContractReward(int rewardId, int type, callbackInt callInt);                // -1: all
void sendContractBuyExp(int levelCount, callbackInt callInt, int agreedLevel = -1);  // the level that he was shown

}  // namespace NetSender

}  // namespace game
