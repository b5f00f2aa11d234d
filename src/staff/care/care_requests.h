// What is done to a girl for her own sake. The requests that other features send too are in api/staff.h.
#pragma once
#include "api/staff.h"

namespace game::NetSender {

// These two call back only on a success.
void sendSendGife2(const Ref<StaffBean>& staffBean, int giftId, int extraEffect, bool isUI, callbackInt callInt);
void sendExpandStaffLimit(callbackInt callInt);

void sendStaffBirthdayLetter(callbackInt callInt, int staffid, const std::string& wishes);
void sendStaffSpecialAvatar(int64_t staffUid, bool flag, callbackInt callInt);  // the caller changes her

}  // namespace game::NetSender
