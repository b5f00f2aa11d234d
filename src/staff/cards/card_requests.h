// Requests that a girl's card sends, on whatever screen it is.
#pragma once
#include "api/callback.h"

namespace game {

struct StaffBean;
struct UserStaff;

namespace NetSender {

void sendUsePotion(const Ref<UserStaff>& staff, int potionId, callbackInt callInt);

void sendChangeStaffName(const Ref<StaffBean>& staffBean, const std::string& name, callbackInt callInt);
// Sends the name that a script has already written into the girl's record.
void sendChangeStaffName(const Ref<StaffBean>& staffBean);
void sendLockStaff(const Ref<UserStaff>& staff, bool lockflag);  // the lock changes at once, before the reply

}  // namespace NetSender

}  // namespace game
