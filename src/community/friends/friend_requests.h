// The requests that only the friends' own screens send. The others are in api/friends.h.
#pragma once
#include "api/friends.h"
#include "requests/net_sender.h"

namespace game {

namespace NetSender {

// The lists tell more of a player than the restaurant that is visited or a slot, such as his family and his group.
Ref<UserInfo> bestKnown(const Ref<UserInfo>& told);

// ---- follows
void sendFriendGroup(const Ref<UserInfo>& player, int groupid, callbackInt callInt);
void sendFriendGroupName(int groupid, const std::string& groupname, callbackInt callInt);
inline int64_t updateFollowTime = 0;

// ---- strangers
void sendGetUserByName(const std::string& searchName, callbackUsers callObj);  // which doesn't hear of "nobody"
inline int64_t lastSearchTime = 0;
void sendGetNearbyUsers();  // once between two visits of the cover
void sendGetRecentVisit(bool showNotify, callbackInt callInt, callbackObj callObj);  // for scripts; a `VisitorListBean`

// ---- the slots of invitations. `callInt` hears only of success
void takeNews(UserInfo& invited, const PomInvite& slot);
void sendFriend_InvitGetReward(const Ref<PomInvite>& pomInvit, int inviteIndex, int rewardIndex, callbackInt callInt);
void sendFriend_DelVisior(int invite_id, callbackInt callInt);  // clears the slot of this player

}  // namespace NetSender

}  // namespace game
