// The requests of the activities' pages. Callbacks are called only on success, unless noted.
#pragma once
#include "api/activity.h"
#include "defs/reading/cells.h"

namespace game {

struct PomActiveImg;
struct PomFortuneCatRec;
struct X10114Response;
struct X10115Response;

namespace NetSender {

using callbackRewards = std::function<void(const RewardList& rewards)>;

// ---- the list
// for scripts
void send_Activity_GetPomActive(const std::string& uid, std::function<void(const Ref<PomActive>&)> callObj);
void send_Activity_GetActiveImage(const std::string& uid, std::function<void(const Ref<PomActiveImg>&)> callObj);
void sendDelectNewFlag(const Ref<PomActive>& pomActive, callbackInt callInt);  // the player has seen the activity

// ---- claims, exchanges and draws
// `times` is how often to claim. When this calls back, the player has the rewards, but they weren't shown yet.
void send_Activity_GetActiveReward(const Ref<PomActive>& pomActive, const Ref<PomActiveReward>& activeReward,
                                   callbackInt callInt, callbackRewards callObj, int times);
void send_Activity_GetRankList(const std::string& activeUid, int pageNum, int pageCount,
                               std::function<void(const List<Ref<PomActiveRank>>&)> callObj);

// ---- the fortune cat, and the daily wheel
void send_Activity_getCatCrystal(callbackInt callInt);
void send_Activity_getCatRecords(std::function<void(const List<Ref<PomFortuneCatRec>>&)> obj);
// `callObj` must add the rewards; `callInt` is called only with `FAILED`.
void sendRollWheel(callbackRewards callObj, callbackInt callInt);

// ---- the player's account in another game
void sendGetLink(std::function<void(const Ref<X10115Response>&)> callObj);
void sendBindLink(const std::string& securityCode, const Ref<PomActive>& pomActive, callbackInt callInt,
                  std::function<void(const Ref<X10114Response>&)> callObj);

}  // namespace NetSender

}  // namespace game
