// What can be done to a girl from her card, on whatever screen it stands.
#pragma once
#include "api/callback.h"

namespace game {

struct StaffBean;
struct UserStaff;

namespace NetSender {

void sendUsePotion(const Ref<UserStaff>& staff, int potionId, callbackInt callInt);

// These two tell the server of a change that is made already, and that stays whatever it answers.
void sendChangeStaffName(const Ref<StaffBean>& staffBean, const std::string& name, callbackInt callInt);
void sendLockStaff(const Ref<UserStaff>& staff, bool lockflag);

}  // namespace NetSender

}  // namespace game
