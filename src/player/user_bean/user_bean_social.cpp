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
Ref<UserInfoBean> UserBean::takeProfile(const Ref<UserInfo>& news) {
  Ref<UserInfoBean> profile = getUserInfoBean(news->userId);
  if (!profile) {
    profile = make<UserInfoBean>();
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
ProfileList UserBean::profilesOf(UserInfoList& list) {
  forgetUnheld(totalUsers);
  removeAllWith(list, [&](auto& info) { return info.userId == ownPlayer().getUserId(); });
  ProfileList others;
  for (const auto& info : list)
    if (!isDeveloperAccount(info->userId)) others.add(takeProfile(info));
  return others;
}

// The developer is in no list, but a click on the name must find the profile.
static void rememberDeveloper(UserBean& user, const UserInfoList& list) {
  for (const auto& info : list)
    if (user.isDeveloperAccount(info->userId)) user.developer = user.takeProfile(info);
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

static void refillAndCheck(const UserBean& user, const ProfileList& list, const ProfileList& profiles) {
  refill(list, profiles);
  for (const auto& profile : list) user.checkAllHandleStatus(profile);
}

static void addStrangers(const UserBean& user, const ProfileList& list, const ProfileList& profiles) {
  for (const auto& profile : profiles) {
    if (user.follow.contains(profile) || user.fans.contains(profile)) continue;
    profile->couldHandleStaff = profile->couldHandleKitchen = false;
    profile->couldBorrowStaff = profile->couldRequestWork = false;
    addOnce(list, profile);
  }
}

static void listNewFan(UserBean& user, const Ref<UserInfoBean>& profile) {
  user.checkAllHandleStatus(profile);
  // The same fan can be sent again with the next page.
  const bool isNews = user.newFansIds.remove(profile->getUserId());
  if (!isNews || user.follow.contains(profile)) return;
  profile->setNewUnlockedd(true);
  user.addNewFans(profile);
}

void UserBean::setFollowList(UserInfoList list) {
  for (const auto& profile : profilesOf(list)) {
    updateHelpButtons(*this, profile);
    addOnce(follow, profile);
  }
  rememberDeveloper(*this, list);
}

void UserBean::setFansList(UserInfoList list) { addNewFans(list); }

ProfileList UserBean::addNewFans(UserInfoList list) {
  ProfileList added;
  for (const auto& profile : profilesOf(list)) {
    listNewFan(*this, profile);
    if (addFans(profile)) added.add(profile);
  }
  return added;
}

void UserBean::setBlackList(UserInfoList list) {
  for (const auto& profile : profilesOf(list)) addOnce(blockedUsers, profile);
  rememberDeveloper(*this, list);
}

void UserBean::setNearbyUsers(UserInfoList list) { addStrangers(*this, nearbyUsers, profilesOf(list)); }

void UserBean::setRecommandUsers(UserInfoList list) {
  const ProfileList profiles = profilesOf(list);
  recommandUsers.clear();
  addStrangers(*this, recommandUsers, profiles);
}

void UserBean::setSearchList(UserInfoList list) { refillAndCheck(*this, searchUsers, profilesOf(list)); }
void UserBean::setInviteList(UserInfoList list) { refillAndCheck(*this, inviteUsers, profilesOf(list)); }
void UserBean::setMonthCardList(UserInfoList list) { refill(monthcardUsers, profilesOf(list)); }
void UserBean::setWishList(UserInfoList list) { refill(wishtreeUsers, profilesOf(list)); }
void UserBean::setFishList(UserInfoList list) { refill(fishboxUsers, profilesOf(list)); }

// ---- single players

void UserBean::setDeveloperInfo(const Ref<UserInfo>& data) {
  developer = takeProfile(data);
  if (!isDeveloperAccount(data->userId)) follow.add(developer);
  checkAllHandleStatus(developer);
}

void UserBean::addFollow(const Ref<UserInfo>& info) {
  const int userId = info->userId;
  const auto profile = takeProfile(info);
  profile->setNewUnlockedd(true);
  updateHelpButtons(*this, profile);
  if (!isDeveloperAccount(userId)) addOnce(follow, profile);
  newFans.remove(profile);  // `newFans` has only fans whom the player doesn't follow
  removeRecommand(userId);
  removeNearbyUser(userId);
}

// This also resets the other player's group and the intimacy, as on the server.
void UserBean::removeFollow(int userId) {
  const auto profile = profileIn(follow, userId);
  if (!follow.remove(profile)) return;
  profile->getUserInfo()->fanGroup = profile->getUserInfo()->friendship = 0;
  refreshUser(userId);
}

bool UserBean::addFans(const Ref<UserInfoBean>& profile) {
  const bool isNew = addOnce(fans, profile);
  refreshUser(profile->getUserId());
  return isNew;
}

void UserBean::removeFans(int userId) {
  fans.remove(profileIn(fans, userId));
  refreshUser(userId);
}

bool UserBean::addNewFans(const Ref<UserInfoBean>& profile) { return addOnce(newFans, profile); }

void UserBean::refreshUser(int userId) {
  if (const auto profile = getUserInfoBean(userId)) profile->resetStatus();
}

void UserBean::removeRecommand(int userId) { recommandUsers.remove(profileIn(recommandUsers, userId)); }
void UserBean::removeNearbyUser(int userId) { nearbyUsers.remove(profileIn(nearbyUsers, userId)); }

void UserBean::setVisitor(List<int> ids) {
  while (ids.remove(ownPlayer().getUserId())) continue;
  visit = ids.copy();
  std::ranges::reverse(visit.raw());
  for (int i = 0; i < std::min(visit.size(), visitAvatar.size()); ++i) {
    visitAvatar[i] = takePictureOf(visit[i]);
    Avatars::load(visitAvatar[i]);
  }
}

void UserBean::addVisitor(const Ref<UserInfo>& info) { addOnce(visitor, takeProfile(info)); }

void UserBean::addBlockList(int userId) {
  if (blockList.contains(userId)) return;
  blockList.add(userId);
  reportTotal({Monitor::blockedPlayers, blockList.size()});
}

void UserBean::removeBlockedUser(const List<int>& ids) {
  for (int i = ids.size() - 1; i >= 0; --i)
    if (blockedUsers.remove(profileIn(blockedUsers, ids[i]))) return;
}

void UserBean::setFriendVendingSum(int userId, int vendingSum) {
  if (const auto profile = getUserInfoBean(userId)) profile->getUserInfo()->vending_sum = vendingSum;
}

void UserBean::addFriendship(int userId, int sum) {
  if (const auto profile = profileIn(follow, userId)) profile->getUserInfo()->addFriendship(sum);
}

void UserBean::addToTotalUserInfos(const Ref<UserInfoBean>& bean) {
  if (!containsUser(totalUsers, bean->getUserId())) totalUsers.add(bean);
}

void UserBean::addToTotalUserInfos(const ProfileList& list) {
  for (const auto& profile : list) addToTotalUserInfos(profile);
}

// ---- relations to other players

Ref<UserInfoBean> UserBean::getUserInfoBean(int userId) const { return profileIn(totalUsers, userId); }
Ref<UserInfoBean> UserBean::getFans(int userId) const { return profileIn(fans, userId); }
bool UserBean::containsUser(const ProfileList& list, int userId) { return bool(profileIn(list, userId)); }

ProfileList UserBean::getFriendList() const {
  return rowsWith(follow, [](auto& profile) { return profile.isFriend(); });
}

bool UserBean::isMyFolloww() const {
  return !isThemeAccount(getUserId()) && (isMyFollow || isDeveloperAccount(getUserId()));
}

bool UserBean::isMyFolloww(int userId) const {
  return !isThemeAccount(getUserId()) && (isDeveloperAccount(userId) || containsUser(follow, userId));
}

bool UserBean::isMyFolloww2(const Ref<UserBean>& visited) const {
  const bool isFamily = visited->getFamilyId() > 0 && visited->getFamilyId() == getFamilyId();
  return isMyFolloww(visited->getUserId()) || (isFamily && !isThemeAccount(getUserId()));
}

bool UserBean::isMyFans(int userId) const {
  return !isThemeAccount(getUserId()) && (isDeveloperAccount(userId) || containsUser(fans, userId));
}

std::string UserBean::tryGetNickname(int userId) const {
  const auto profile = getUserInfoBean(userId);
  return profile ? profile->getUserInfo()->nick_name : std::to_string(userId);
}

int64_t UserBean::tryGetModifyAvatarTime(int userId) const {
  const auto profile = getUserInfoBean(userId);
  return profile ? profile->getUserInfo()->last_modify_avatar_time : 0;
}

Ref<Avatar> UserBean::takePictureOf(int userId) const {
  return Avatars::getAvatar(userId, Avatars::TYPE_USER, tryGetModifyAvatarTime(userId), 0, Avatars::SIZE_MEDIUM, true);
}

bool UserBean::isDeveloperAccount(int userId) { return userId == Statics::DEVELOPER_USER_ID; }

bool UserBean::isThemeAccount(int userId) {
  return anyWith(ThemePoolTypeDef::datas, [=](auto& theme) { return theme.ShopId == userId; });
}

}  // namespace game
