// What one player is to another: who follows, blocks and may help whom.
#pragma once
#include "server/core/account.h"
#include "server/core/refusal.h"
#include "server/core/shared.h"
#include "server/records/follow.h"

namespace game::server {

// ---- following. These functions don't check whether it is allowed; they keep the counts in both accounts right

Ref<Follow> followOf(int followerId, int followedId);  // null if there is no such follow
List<Ref<Follow>> followsBy(int followerId, const Page& page = {.lowestFirst = true});
List<Ref<Follow>> followsOf(int followedId, const Page& page);  // newest first; the rank is the id of the follow
inline bool follows(const Account& follower, int userId) { return bool(followOf(follower.id, userId)); }
void follow(Account& follower, int userId);
void unfollow(int followerId, int followedId);  // either player may have been deleted

// ---- the block list. Blocked players aren't notified

List<int> blockedBy(const Account& owner);  // the earliest blocked first
bool hasBlocked(const Account& owner, int userId);
void setBlocked(const Account& owner, int userId, bool isBlocked);

// ---- rules that depend on follows and the block list

bool areFriends(const Account& one, const Account& other);  // they follow each other, and neither blocks the other

// Whether the owner has let this player near: the owner follows the player, or both are in one family. Being followed
// doesn't count, because anybody can follow the owner from a hundred accounts. False for the town's own characters, who
// make way for everybody.
bool isCloseTo(const Account& owner, int userId);

// Whether the player hasn't deleted the account. Games still list deleted friends until their next login, so requests
// can name them.
bool hasAccount(int userId);  // doesn't load the account
Account& needAccount(int userId);

// ---- what is meant for the owner's friends, although any player could take it

// Whether a newcomer may take a place that another player holds until the owner answers. True if the newcomer is close
// to the owner and not blocked, and the holder isn't close.
bool losesPlaceTo(const Account& owner, int holderId, int comerId);
// For a share that is gone once it's taken. Players who are close to the owner may take one at once. Others are refused
// unless they count for the owner (new_accounts.h).
void needRightToShare(const Account& owner, const Account& comer);

// Whether a visitor may help in the host's restaurant. The host must be somebody else whom the visitor follows or who
// is in the same family, and who hasn't blocked the visitor. Everybody counts as following the guide 铃铃.
bool mayHelpAt(const Account& host, const Account& visitor);
Account& needHost(const Account& visitor, int hostId, const Reason& why);
inline constexpr const char* kIsBusy = "这位店长现在不方便，晚点再来吧。";  // what blocked players are told

// The ids of the two neighbours who visit this player today. Empty for the town's own characters.
std::vector<int> neighboursOfTheDay(const Account& account);

}  // namespace game::server
