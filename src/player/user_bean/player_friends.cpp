// The lists of other players.
#include <cmath>
#include <numbers>

#include "api/avatars.h"
#include "defs/numbers/statics.h"
#include "defs/rows/shops.h"
#include "engine/values/numbers.h"
#include "player/user_bean.h"
#include "player/user_info_bean.h"

namespace game {

static Ref<UserInfoBean> profileIn(const ProfileList& list, int userId) {
  return firstRow(list, [=](auto& profile) { return profile.getUserId() == userId; });
}

// Returns the only profile of this player, updated with `news`. So all lists show the same, e.g. that this is a friend
// or has written.
Ref<UserInfoBean> PlayerFriends::takeProfile(const Ref<UserInfo>& news) {
  Ref<UserInfoBean> profile = getUserInfoBean(news->userId);
  if (!profile) {
    profile = Ref<UserInfoBean>(new Made<UserInfoBean>);  // only this function creates one
    totalUsers.add(profile);
  }
  profile->setUserInfo(news);
  profile->resetStatus();  // the player may be added to a list after this
  return profile;
}

// Removes the profiles to which no list, screen or chat refers any more, and releases their pictures.
static void forgetUnheld(ProfileList known) {
  const auto isUnheld = [](UserInfoBean& profile) { return profile.holders() == 1; };
  for (const auto& profile : known)
    if (isUnheld(*profile)) profile->clear();
  removeAllWith(known, isUnheld);
}

// Returns the profiles for `list`, without the developer and the player of this device. The latter is also removed from
// `list`.
ProfileList PlayerFriends::profilesOf(UserInfoList& list) {
  forgetUnheld(totalUsers);
  removeAllWith(list, [&](auto& info) { return info.userId == user.ownPlayer().getUserId(); });
  ProfileList others;
  for (const auto& info : list)
    if (!isDeveloperAccount(info->userId)) others.add(takeProfile(info));
  return others;
}

// The developer is in no list, but a click on the name must find the profile.
static void rememberDeveloper(PlayerFriends& friends, const UserInfoList& list) {
  for (const auto& info : list)
    if (friends.isDeveloperAccount(info->userId)) friends.developer = friends.takeProfile(info);
}

// Adds a profile unless the list has it already, e.g. because the player added it while the list was being sent.
static bool addOnce(ProfileList list, const Ref<UserInfoBean>& profile) {
  if (list.contains(profile)) return false;
  list.add(profile);
  return true;
}

static void refill(ProfileList list, const ProfileList& profiles) {
  list.clear();  // the list itself changes, because an open screen may refer to it
  list.addAll(profiles);
}

static void refillAndCheck(const PlayerHelp& help, const ProfileList& list, const ProfileList& profiles) {
  refill(list, profiles);
  for (const auto& profile : list) help.checkAllHandleStatus(profile);
}

static void addStrangers(const PlayerFriends& friends, const ProfileList& list, const ProfileList& profiles) {
  for (const auto& profile : profiles) {
    if (friends.follow.contains(profile) || friends.fans.contains(profile)) continue;
    profile->couldHandleStaff = profile->couldHandleKitchen = false;
    profile->couldBorrowStaff = profile->couldRequestWork = false;
    addOnce(list, profile);
  }
}

void PlayerFriends::listNewFan(const Ref<UserInfoBean>& profile) {
  user.help.checkAllHandleStatus(profile);
  // The same fan can be sent again with the next page.
  const bool isNews = newFansIds.remove(profile->getUserId());
  if (!isNews || follow.contains(profile)) return;
  profile->setNewUnlockedd(true);
  addNewFans(profile);
}

void PlayerFriends::setFollowList(UserInfoList list) {
  for (const auto& profile : profilesOf(list)) {
    updateHelpButtons(user, profile);
    addOnce(follow, profile);
  }
  rememberDeveloper(*this, list);
}

void PlayerFriends::setFansList(UserInfoList list) { addNewFans(list); }

ProfileList PlayerFriends::addNewFans(UserInfoList list) {
  ProfileList added;
  for (const auto& profile : profilesOf(list)) {
    listNewFan(profile);
    if (addFans(profile)) added.add(profile);
  }
  return added;
}

void PlayerFriends::setBlackList(UserInfoList list) {
  for (const auto& profile : profilesOf(list)) addOnce(blockedUsers, profile);
  rememberDeveloper(*this, list);
}

void PlayerFriends::setNearbyUsers(UserInfoList list) { addStrangers(*this, nearbyUsers, profilesOf(list)); }

void PlayerFriends::setRecommandUsers(UserInfoList list) {
  const ProfileList profiles = profilesOf(list);
  recommandUsers.clear();
  addStrangers(*this, recommandUsers, profiles);
}

void PlayerFriends::setSearchList(UserInfoList list) { refillAndCheck(user.help, searchUsers, profilesOf(list)); }
void PlayerFriends::setInviteList(UserInfoList list) { refillAndCheck(user.help, inviteUsers, profilesOf(list)); }
void PlayerFriends::setMonthCardList(UserInfoList list) { refill(monthcardUsers, profilesOf(list)); }
void PlayerFriends::setWishList(UserInfoList list) { refill(wishtreeUsers, profilesOf(list)); }
void PlayerFriends::setFishList(UserInfoList list) { refill(fishboxUsers, profilesOf(list)); }

// ---- single players

void PlayerFriends::setDeveloperInfo(const Ref<UserInfo>& data) {
  developer = takeProfile(data);
  if (!isDeveloperAccount(data->userId)) follow.add(developer);
  user.help.checkAllHandleStatus(developer);
}

void PlayerFriends::addFollow(const Ref<UserInfo>& info) {
  const int userId = info->userId;
  const auto profile = takeProfile(info);
  profile->setNewUnlockedd(true);
  updateHelpButtons(user, profile);
  if (!isDeveloperAccount(userId)) addOnce(follow, profile);
  newFans.remove(profile);  // `newFans` has only fans whom the player doesn't follow
  removeRecommand(userId);
  removeNearbyUser(userId);
}

// This also resets the other player's group and the intimacy, as on the server.
void PlayerFriends::removeFollow(int userId) {
  const auto profile = profileIn(follow, userId);
  if (!follow.remove(profile)) return;
  profile->getUserInfo()->fanGroup = profile->getUserInfo()->friendship = 0;
  refreshUser(userId);
}

bool PlayerFriends::addFans(const Ref<UserInfoBean>& profile) {
  const bool isNew = addOnce(fans, profile);
  refreshUser(profile->getUserId());
  return isNew;
}

void PlayerFriends::removeFans(int userId) {
  fans.remove(profileIn(fans, userId));
  refreshUser(userId);
}

bool PlayerFriends::addNewFans(const Ref<UserInfoBean>& profile) { return addOnce(newFans, profile); }

void PlayerFriends::refreshUser(int userId) {
  if (const auto profile = getUserInfoBean(userId)) profile->resetStatus();
}

void PlayerFriends::removeRecommand(int userId) { recommandUsers.remove(profileIn(recommandUsers, userId)); }
void PlayerFriends::removeNearbyUser(int userId) { nearbyUsers.remove(profileIn(nearbyUsers, userId)); }

void PlayerFriends::setVisitor(List<int> ids) {
  while (ids.remove(user.ownPlayer().getUserId())) continue;
  visit = ids.copy();
  std::ranges::reverse(visit.raw());
  for (int i = 0; i < std::min(visit.size(), visitAvatar.size()); ++i) {
    visitAvatar[i] = takePictureOf(visit[i]);
    Avatars::load(visitAvatar[i]);
  }
}

void PlayerFriends::addVisitor(const Ref<UserInfo>& info) { addOnce(visitor, takeProfile(info)); }

void PlayerFriends::addBlockList(int userId) {
  if (blockList.contains(userId)) return;
  blockList.add(userId);
  user.reportTotal({Monitor::blockedPlayers, blockList.size()});
}

void PlayerFriends::removeBlockedUser(const List<int>& ids) {
  for (int i = ids.size() - 1; i >= 0; --i)
    if (blockedUsers.remove(profileIn(blockedUsers, ids[i]))) return;
}

void PlayerFriends::setFriendVendingSum(int userId, int vendingSum) {
  if (const auto profile = getUserInfoBean(userId)) profile->getUserInfo()->vending_sum = vendingSum;
}

void PlayerFriends::addFriendship(int userId, int sum) {
  if (const auto profile = profileIn(follow, userId)) profile->getUserInfo()->addFriendship(sum);
}

void PlayerFriends::addToTotalUserInfos(const Ref<UserInfoBean>& bean) {
  if (!containsUser(totalUsers, bean->getUserId())) totalUsers.add(bean);
}

void PlayerFriends::addToTotalUserInfos(const ProfileList& list) {
  for (const auto& profile : list) addToTotalUserInfos(profile);
}

// ---- relations to other players

Ref<UserInfoBean> PlayerFriends::getUserInfoBean(int userId) const { return profileIn(totalUsers, userId); }
Ref<UserInfoBean> PlayerFriends::getFans(int userId) const { return profileIn(fans, userId); }
bool PlayerFriends::containsUser(const ProfileList& list, int userId) { return bool(profileIn(list, userId)); }

ProfileList PlayerFriends::getFriendList() const {
  return rowsWith(follow, [](auto& profile) { return profile.isFriend(); });
}

bool PlayerFriends::isMyFolloww() const {
  return !isThemeAccount(user.getUserId()) && (isMyFollow || isDeveloperAccount(user.getUserId()));
}

void PlayerFriends::checkIsMyFollow(const ProfileList& list) { isMyFollow = containsUser(list, user.getUserId()); }

bool PlayerFriends::isMyFolloww(int userId) const {
  return !isThemeAccount(user.getUserId()) && (isDeveloperAccount(userId) || containsUser(follow, userId));
}

bool PlayerFriends::isMyFolloww2(const Ref<UserBean>& visited) const {
  const bool isFamily = visited->getFamilyId() > 0 && visited->getFamilyId() == user.getFamilyId();
  return isMyFolloww(visited->getUserId()) || (isFamily && !isThemeAccount(user.getUserId()));
}

bool PlayerFriends::isMyFans(int userId) const {
  return !isThemeAccount(user.getUserId()) && (isDeveloperAccount(userId) || containsUser(fans, userId));
}

std::string PlayerFriends::tryGetNickname(int userId) const {
  const auto profile = getUserInfoBean(userId);
  return profile ? profile->getUserInfo()->nick_name : std::to_string(userId);
}

int64_t PlayerFriends::tryGetModifyAvatarTime(int userId) const {
  const auto profile = getUserInfoBean(userId);
  return profile ? profile->getUserInfo()->last_modify_avatar_time : 0;
}

Ref<Avatar> PlayerFriends::takePictureOf(int userId) const {
  return Avatars::getAvatar(userId, Avatars::TYPE_USER, tryGetModifyAvatarTime(userId), 0, Avatars::SIZE_MEDIUM, true);
}

bool PlayerFriends::isDeveloperAccount(int userId) { return userId == Statics::DEVELOPER_USER_ID; }

bool PlayerFriends::isThemeAccount(int userId) {
  return anyWith(ThemePoolTypeDef::datas, [=](auto& theme) { return theme.ShopId == userId; });
}

}  // namespace game
