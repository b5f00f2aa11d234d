/*
 * Keeps a member's activity points and permissions, and derives values from the member's role. The
 * role decides the donation factor, the shown name and the badge picture, while each permission is
 * one character of `auth`. The profile is filled from this record when it is requested.
 */
#include "model/beans/family/members.h"

#include "common/durations.h"
#include "defs/rows/global.h"
#include "text/names/family.h"

namespace game {

void PomFamilyMember::addActiveNum(int num) {
  activeNum += num;
  weekActiveNum += num;
}

void PomFamilyMember::setPermission(int authType, bool isEnable) {
  if (authType < 0 || authType >= int(auth.size())) return;
  char& mark = auth[size_t(authType)];
  if (mark == '0' || mark == '1') mark = isEnable ? '1' : '0';
}

// A new officer gets the factor only after a day. Otherwise members could pass the post around, and each would donate
// more.
int PomFamilyMember::donationMultiple(int64_t now) const {
  if (leads()) return GlobalDef::getValue("CONTRIBUTION_CHIEFTAIN_MULTIPLE_VALUE");
  if (!isOfficer()) return GlobalDef::getValue("CONTRIBUTION_MEMBER_MULTIPLE_VALUE");
  // The comparison is strict: exactly one day after `lastAuthTime` the factor is still 1.
  return now - lastAuthTime > kDay ? GlobalDef::getValue("CONTRIBUTION_DEPUTY_MULTIPLE_VALUE") : 1;
}

std::string PomFamilyMember::getRoleType(int roleType) {
  if (roleType < FAMILY_ROLE_PATRIARCH || roleType > FAMILY_ROLE_NORMAL) return "???";
  return textOf(MemberText::leader, roleType - FAMILY_ROLE_PATRIARCH);
}

int PomFamilyMember::getRoleTypeID(int roleType) {
  switch (roleType) {
    case FAMILY_ROLE_ADMIN: return 0;
    case FAMILY_ROLE_PATRIARCH: return 1;
    default: return 2;
  }
}

Ref<DetailedUserInfo> PomFamilyMember::getUserInfo() const {
  // Copied on each call, because a change to these fields of the member doesn't reach `userInfo`
  // by itself.
  userInfo->avatar_frame = userAvatarFrame;
  userInfo->gender = gender;
  userInfo->last_modify_avatar_time = lastModifyAvatarTime;
  return userInfo;
}

}  // namespace game
