#include "player/user_info_bean.h"

#include "api/avatars.h"
#include "defs/server_time.h"
#include "model/beans/extra_info.h"
#include "model/beans/lists.h"
#include "model/beans/people/manager_settings.h"
#include "player/user_bean.h"

namespace game {

// Reads a girl from a text such as "id=5;sp=1;s=3;n=小林". Null if a value that must be a number isn't one.
static Ref<UserStaff> girlOfProfile(const std::string& text) {
  constexpr int mostStars = 5, bestQuality = 4;
  auto girl = make<UserStaff>();
  bool readable = true;
  for (const auto& [key, value] : settingsOf(text)) {
    const std::optional<int> parsed = wholeNumberIn(value);
    const auto number = [&] {
      readable = readable && parsed;
      return parsed.value_or(0);
    };
    if (key == "id") girl->id = number();
    if (key == "sp") girl->wakeup = number() != 0;
    if (key == "d") girl->clothId = number();
    if (key == "f") girl->facewearId = number();
    if (key == "h") girl->headwearId = number();
    if (key == "s") girl->star = std::clamp(number(), 1, mostStars);
    if (key == "q") girl->quality = std::clamp(number(), 0, bestQuality);
    if (key == "n") girl->name = value;
  }
  return readable ? girl : nullptr;
}

// ---- the player's profile

// The picture cache counts references, so the old picture must be released. The new one is acquired first, because it
// can be the same picture.
void UserInfoBean::setUserInfo(const Ref<UserInfo>& info) {
  const Ref<Avatar> old = avatar;
  // Only a search for players nearby sends the distance.
  if (userInfo && info->getDistance() == 0) info->setDistance(userInfo->getDistance());
  userInfo = info;
  favStaff = nullptr;
  managerSettings = nullptr;
  avatar = Avatars::getAvatar(info->userId, Avatars::TYPE_USER, info->last_modify_avatar_time, 0, Avatars::SIZE_MEDIUM,
                              true);
  if (old) Avatars::clear(old);
}

// Releases the picture. Only called for profiles that no list, screen or chat uses any more.
void UserInfoBean::clear() {
  if (avatar) Avatars::clear(avatar);
  avatar = nullptr;
}

int UserInfoBean::getVipLevel() const { return GameData::getVipLevel(userInfo->vipExp); }

Ref<ManagerSettings> UserInfoBean::initManagerSettings() {
  if (managerSettings) return managerSettings;
  managerSettings = make<ManagerSettings>();
  if (!userInfo->managerStr.empty()) managerSettings->parse(userInfo->managerStr);
  return managerSettings;
}

Ref<UserStaff> UserInfoBean::getFavUserStaff() {
  if (!favStaff && !userInfo->favStaffStr.empty()) favStaff = girlOfProfile(userInfo->favStaffStr);
  return favStaff;
}

// ---- relation to the player of this device

bool UserInfoBean::isAmong(const List<Ref<UserInfoBean>>& players) const {
  return anyWith(players, [&](auto& player) { return player.getUserId() == getUserId(); });
}

bool UserInfoBean::isFriend() {
  if (!isMyFriend) isMyFriend = isAmong(UserBean::own()->friends.follow) && isAmong(UserBean::own()->friends.fans);
  return *isMyFriend;
}

bool UserInfoBean::isMyFolloww() {
  if (!isMyFollow) isMyFollow = isAmong(UserBean::own()->friends.follow);
  return *isMyFollow;
}

bool UserInfoBean::isMyFanss() {
  if (!isMyFans) isMyFans = isAmong(UserBean::own()->friends.fans);
  return *isMyFans;
}

bool UserInfoBean::couldRequestWorkk() const {
  constexpr int64_t machinesRest = 14'400'000;  // four hours
  return couldRequestWork && userInfo->vending_sum >= 1 &&
         userInfo->vending_available_time + machinesRest < ServerTime::now();
}

}  // namespace game
