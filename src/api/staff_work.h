// Which girl does which work: in the player's own restaurant, and part-time at a friend's take-out counter.
#pragma once
#include "api/callback.h"

namespace game {

struct StaffBean;
struct StorageFurniture;
struct UserStaff;

namespace NetSender {

// Values of `walkType`. Only the first shows the busy sign; the last is for scripts.
inline constexpr int WALK_TYPE_NO = 0, WALK_TYPE_WALK = 1, WALK_TYPE_REN = 2;

// ---- work_requests.cpp: the girls' screens collect their changes here and send them together when they close
void pushWorkChange(int64_t uid, int oldWorkType, int targetWorkType);
void clearWorkChange();
void sendChangeStaffWorkTypeNew(callbackInt callInt, bool showNotify, int walkType, int64_t kitchenUid);
inline void sendWorkChanges(int walkType) { sendChangeStaffWorkTypeNew({}, false, walkType, -1); }

// ---- work_requests.cpp: changing one girl, and fetching the work of all girls from the server
void sendChangeStaffWorkTypeOne(int64_t uid, int workType, int64_t kitchenUid, bool force, bool isAuto,
                                callbackInt callInt);
void sendSendStaffToWork(const Ref<UserStaff>& staff, int workType, callbackInt callInt);  // for a borrowed girl
void sendSyncStaffWork();
inline void sendHandleStaff() {}  // for scripts

// ---- part_time_requests.cpp
void sendGetWorkList(callbackInt callInt);
void send_doWork_Request(bool isChatEnter, int toUserId, const Ref<StorageFurniture>& targetFurniture,
                         const Ref<StaffBean>& bean, callbackInt callInt);
void send_doWork_Centle(int64_t staffUid, int touserid, callbackInt callInt);  // ends the part-time work early
void send_doWork_FinishStaff(int64_t staffUid, callbackInt callInt);
void send_doWork_FinishPlace(int64_t workcelly, callbackInt callInt);

// ---- work_requests.cpp: who may write on the player's message board
void send_LevelWordPremission(int messageAuthType);

}  // namespace NetSender

}  // namespace game
