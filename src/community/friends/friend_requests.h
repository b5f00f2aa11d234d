// The requests that only the friends' screens send. The others are in api/friends.h.
#pragma once
#include "api/friends.h"
#include "requests/net_sender.h"

namespace game {

namespace NetSender {

// Returns the player's record from the game's lists if there is one, or else `told`. The lists know more than a visit
// or an invitation slot, e.g. family and group.
Ref<UserInfo> bestKnown(const Ref<UserInfo>& told);

// ---- follows
void sendFriendGroup(const Ref<UserInfo>& player, int groupid, callbackInt callInt);
void sendFriendGroupName(int groupid, const std::string& groupname, callbackInt callInt);
inline int64_t updateFollowTime = 0;

// ---- strangers
// Shows a toast and doesn't call back if nobody is found.
void sendGetUserByName(const std::string& searchName, callbackUsers callObj);
inline int64_t lastSearchTime = 0;
void sendGetNearbyUsers();                                                           // sends only one request per login
void sendGetRecentVisit(bool showNotify, callbackInt callInt, callbackObj callObj);  // for scripts; a `VisitorListBean`

// ---- the invitation slots. `callInt` is called only on success.
void takeNews(UserInfo& invited, const PomInvite& slot);
void sendFriend_InvitGetReward(const Ref<PomInvite>& pomInvit, int inviteIndex, int rewardIndex, callbackInt callInt);
void sendFriend_DelVisior(int invite_id, callbackInt callInt);  // clears the slot of this player

}  // namespace NetSender

}  // namespace game
