// What can be done to a girl from her card, on whatever screen it stands.
#pragma once
#include "api/callback.h"

namespace game {

struct StaffBean;
struct UserStaff;

namespace NetSender {

void sendUsePotion(const Ref<UserStaff>& staff, int potionId, callbackInt callInt);

void sendChangeStaffName(const Ref<StaffBean>& staffBean, const std::string& name, callbackInt callInt);
void sendChangeStaffName(const Ref<StaffBean>& staffBean);       // scripts have changed her record before
void sendLockStaff(const Ref<UserStaff>& staff, bool lockflag);  // her card has turned the lock already

}  // namespace NetSender

}  // namespace game
