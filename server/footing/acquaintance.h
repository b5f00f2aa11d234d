// What one player is to another.
#pragma once
#include "server/footing/account.h"
#include "server/footing/refusal.h"
#include "server/footing/shared.h"
#include "server/records/follow.h"

namespace game::server {

// ---- following. No questions are asked here; the counts in both accounts are kept in step

Ref<Follow> followOf(int followerId, int followedId);  // none if he doesn't
List<Ref<Follow>> followsBy(int followerId, const Page& page = {.lowestFirst = true});
List<Ref<Follow>> followsOf(int followedId, const Page& page);  // the newest first; their ranks are their ids
inline bool follows(const Account& follower, int userId) { return bool(followOf(follower.id, userId)); }
void follow(Account& follower, int userId);
void unfollow(int followerId, int followedId);                      // either may be gone
void addIntimacy(const Account& follower, int userId, int points);  // nothing unless he follows him

// ---- the block list. Whoever is on it isn't told

List<int> blockedBy(const Account& owner);  // the oldest first
bool hasBlocked(const Account& owner, int userId);
void setBlocked(const Account& owner, int userId, bool isBlocked);

// ---- what comes of both

bool areFriends(const Account& one, const Account& other);  // each follows the other, and neither has blocked him

// Whether the owner has let him near: she follows him, or they are of one guild. Anybody can follow her from a hundred
// accounts, but none of them gets there by himself. The town's people make way for everybody.
bool isCloseTo(const Account& owner, int userId);

// Whoever deletes her account stays in her friends' games until they log in again.
bool isStillThere(int userId);  // loads no account
Account& needStillThere(int userId);

// ---- what the owner means for her friends, though anybody could take it

// A place that somebody holds until she answers: a stranger's goes to the first who is close to her.
bool makesWay(const Account& owner, int holderId, int comerId);
// A share that is gone once it's taken. Whom she has let near gets his at once; others must count for her (standing.h).
void needToShareWith(const Account& owner, const Account& comer);

// Whom a visitor may lend a hand: somebody else, whom he follows or who is of his guild, and who hasn't blocked him.
// The guide counts as followed by everybody.
bool mayHelpAt(const Account& host, const Account& visitor);
Account& needHost(const Account& visitor, int hostId, const Reason& why);
inline constexpr const char* kIsBusy = "这位店长现在不方便，晚点再来吧。";  // for those whom he has blocked

// The two of the town who look in on this player today. None for the town's own.
std::vector<int> neighboursOfTheDay(const Account& account);

}  // namespace game::server
