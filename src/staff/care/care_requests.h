// Requests that care for a girl. Those that other features also send are in api/staff.h.
#pragma once
#include "api/staff.h"

namespace game::NetSender {

// These two call `callInt` only after success.
void sendSendGife2(const Ref<StaffBean>& staffBean, int giftId, int extraEffect, bool isUI, callbackInt callInt);
void sendExpandStaffLimit(callbackInt callInt);

void sendStaffBirthdayLetter(callbackInt callInt, int staffid, const std::string& wishes);
void sendStaffSpecialAvatar(int64_t staffUid, bool flag, callbackInt callInt);  // the caller updates the girl's record

}  // namespace game::NetSender
