// The other players that the player deals with: friends, fans, blocked and recommended players, visitors.
// Each of them has only one profile, which all lists share.
#pragma once
#include <numbers>

#include "common/tool.h"
#include "engine/core/core.h"
#include "engine/core/part.h"

namespace game {

struct Avatar;
struct PomContestRank;
struct PomInvite;
struct UserBean;
struct UserInfo;
struct UserInfoBean;

using UserInfoList = List<Ref<UserInfo>>;     // as the server sends them
using ProfileList = List<Ref<UserInfoBean>>;  // as the screens show them

struct PlayerFriends : Part {
  explicit PlayerFriends(UserBean& user) : user(user) {}

  // ---- the lists (player_friends.cpp). The setters remove the player of this device from the list that they get
  Ref<UserInfoBean> takeProfile(const Ref<UserInfo>& news);  // the player's profile, updated with `news`
  void setFollowList(UserInfoList list);                     // this function and the next three add to the list
  void setFansList(UserInfoList list);
  void setBlackList(UserInfoList list);
  void setNearbyUsers(UserInfoList list);
  void setRecommandUsers(UserInfoList list);  // this function and the next five replace the list
  void setSearchList(UserInfoList list);
  void setInviteList(UserInfoList list);
  void setMonthCardList(UserInfoList list);
  void setWishList(UserInfoList list);
  void setFishList(UserInfoList list);
  void setDeveloperInfo(const Ref<UserInfo>& data);
  void addFollow(const Ref<UserInfo>& info);
  void removeFollow(int userId);
  bool addFans(const Ref<UserInfoBean>& profile);  // returns whether the player wasn't a fan yet
  void removeFans(int userId);
  ProfileList addNewFans(UserInfoList list);  // returns those who weren't fans yet
  bool addNewFans(const Ref<UserInfoBean>& profile);
  void clearNewFans() { newFans.clear(); }
  void setNewFansRec(const List<int>& ids) { newFansIds.addAll(ids); }
  void refreshUser(int userId);  // the profile's relation to this player is worked out again
  void removeRecommand(int userId);
  void removeNearbyUser(int userId);
  void setVisitor(List<int> ids);  // `ids` has the newest visitor last
  void addVisitor(const Ref<UserInfo>& info);
  void setBlockList(const List<int>& ids) { blockList = ids; }
  void addBlockList(int userId);
  void removeBlockList(int userId) { blockList.remove(userId); }
  void removeBlockedUser(const List<int>& ids);  // removes only one: the last of `ids` who is in the list
  void setFriendVendingSum(int userId, int vendingSum);
  void addFriendship(int userId, int sum);
  void addToTotalUserInfos(const Ref<UserInfoBean>& bean);  // for scripts, and the next
  void addToTotalUserInfos(const ProfileList& list);

  ProfileList follow, fans, recommandUsers, nearbyUsers, searchUsers, inviteUsers, blockedUsers, monthcardUsers,
      wishtreeUsers, fishboxUsers, visitor;
  Ref<UserInfoBean> developer;
  ProfileList totalUsers;  // profiles of all players to which a list, a screen or a chat still refers
  ProfileList newFans;     // not shown to the player yet
  List<int> newFansIds;    // ids of new fans whose profiles haven't arrived yet
  List<int> blockList;
  List<int> visit;                                         // ids of visitors, the newest first
  Array<Ref<Avatar>> visitAvatar = Array<Ref<Avatar>>(8);  // pictures of the newest visitors
  List<Ref<PomContestRank>> matchUsers;
  List<Ref<PomInvite>> pomInvites;

  // ---- relations (player_friends.cpp). Everybody follows the developer, nobody a theme's shop
  Ref<UserInfoBean> getUserInfoBean(int userId) const;
  Ref<UserInfoBean> getFans(int userId) const;  // for scripts
  ProfileList getFriendList() const;
  static bool containsUser(const ProfileList& list, int userId);
  bool isBlockUser(int userId) const { return containsUser(blockedUsers, userId); }
  bool isMyFollowbyUserId(int userId) const { return containsUser(follow, userId); }
  bool isMyFolloww() const;  // for a visited player: whether the player of this device follows this one
  void setMyFollow(bool follows) { isMyFollow = follows; }
  void checkIsMyFollow(const ProfileList& list);
  bool isMyFolloww(int userId) const;
  bool isMyFolloww2(const Ref<UserBean>& visited) const;  // also true if both are in the same family
  bool isMyFans(int userId) const;
  std::string tryGetNickname(int userId) const;  // the user id as text if the name isn't known
  int64_t tryGetModifyAvatarTime(int userId) const;
  Ref<Avatar> takePictureOf(int userId) const;  // in medium size, and the newest version that is known
  static bool isDeveloperAccount(int userId);
  static constexpr auto& isSystemAccouunt = isDeveloperAccount;  // for scripts
  static bool isThemeAccount(int userId);
  static bool isBrackwellAccount(int userId) { return isDeveloperAccount(userId) || isThemeAccount(userId); }
  static constexpr auto& getDistance = Tool::distanceOnEarth;                     // for scripts
  static double rad(double degrees) { return degrees * std::numbers::pi / 180; }  // for scripts

  // ---- the next player to visit, in the list from which the visit began (player_paging.cpp)
  int getNextFollowUserId(int userId) const { return nextIn(follow, userId); }
  int getNextFansUserId(int userId) const { return nextIn(fans, userId); }
  int getNextRecommandUserId(int userId) const { return nextIn(recommandUsers, userId); }
  int getNextNearbyUserId(int userId) const { return nextIn(nearbyUsers, userId); }
  int getNextSearchUserId(int userId) const { return nextIn(searchUsers, userId); }
  int getNextInviteUserId(int userId) const { return nextIn(inviteUsers, userId); }
  int getNextBlackListUserId(int userId) const { return nextIn(blockedUsers, userId); }
  int getNextMonthCardMember(int userId) const { return nextIn(monthcardUsers, userId); }
  int getNextWishMember(int userId) const { return nextIn(wishtreeUsers, userId); }
  int getNextFishMember(int userId) const { return nextIn(fishboxUsers, userId); }
  int getNextMatchUserId(int userId) const;
  int getNextFamilyMember(int userId) const;
  int getNextVisitUserId(int userId) const;
  int getNextTotalRankUserId(int userId, int rankType) const;
  int getNextThemeListUserId(int id) const;

 private:
  ProfileList profilesOf(UserInfoList& list);
  void listNewFan(const Ref<UserInfoBean>& profile);
  int nextIn(const ProfileList& list, int userId) const;

  UserBean& user;
  bool isMyFollow = false;
};

}  // namespace game
