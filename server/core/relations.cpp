#include "server/core/relations.h"

#include "model/beans/people/user.h"
#include "model/beans/people/user_info.h"
#include "server/answers.h"
#include "server/core/new_accounts.h"

namespace game::server {

// ---- following

static const Shared<Follow> allFollows("follow", [](const Follow& one) -> Listings {
  return {{{"by", one.followerId}, one.id}, {{"of", one.followedId}, one.id}};
});

Ref<Follow> followOf(int followerId, int followedId) { return allFollows.find({followerId, followedId}); }
List<Ref<Follow>> followsBy(int followerId, const Page& page) { return allFollows.list({"by", followerId}, page); }
List<Ref<Follow>> followsOf(int followedId, const Page& page) { return allFollows.list({"of", followedId}, page); }

static void countFollows(int followerId, int followedId) {
  if (Account* follower = playerIfReadable(followerId))
    follower->data->setFollowCount(allFollows.count({"by", followerId}));
  if (Account* followed = playerIfReadable(followedId))
    followed->user().fans_count = allFollows.count({"of", followedId});
}

void follow(Account& follower, int userId) {
  need(player(userId));
  if (follows(follower, userId)) return;
  const auto added = make<Follow>();
  added->id = allFollows.nextId();
  added->followerId = follower.id;
  added->followedId = userId;
  added->since = Clock::now();
  allFollows.put({follower.id, userId}, added);
  countFollows(follower.id, userId);
}

void unfollow(int followerId, int followedId) {
  allFollows.remove({followerId, followedId});
  countFollows(followerId, followedId);
}

void Account::addIntimacy(int friendId, int points) {
  if (const Ref<Follow> one = followOf(id, friendId))
    one->intimacy = int(std::min<int64_t>(int64_t(one->intimacy) + points, INT32_MAX));
}

// ---- the block list

// The ids of the players that the owner has blocked. The score is the time of the blocking.
static Ranking blockListOf(const Account& owner) { return Ranking({"blocked by", owner.id}); }

List<int> blockedBy(const Account& owner) {
  List<int> ids;
  for (const Ranking::Entry& entry : blockListOf(owner).list({.lowestFirst = true})) ids.add(entry.id);
  return ids;
}

bool hasBlocked(const Account& owner, int userId) { return blockListOf(owner).scoreOf(userId) != 0; }

void setBlocked(const Account& owner, int userId, bool isBlocked) {
  if (isBlocked)
    blockListOf(owner).set(userId, Clock::now());
  else
    blockListOf(owner).remove(userId);
}

// ---- rules that depend on follows and the block list

bool areFriends(const Account& one, const Account& other) {
  return follows(one, other.id) && follows(other, one.id) && !hasBlocked(one, other.id) && !hasBlocked(other, one.id);
}

bool isCloseTo(const Account& owner, int userId) {
  if (residentOf(userId)) return false;
  if (follows(owner, userId)) return true;
  const Ref<UserInfo> other = owner.user().familyId > 0 ? profileOf(userId) : nullptr;
  return other && other->familyId == owner.user().familyId;
}

bool losesPlaceTo(const Account& owner, int holderId, int comerId) {
  return isCloseTo(owner, comerId) && !isCloseTo(owner, holderId) && !hasBlocked(owner, comerId);
}

void needRightToShare(const Account& owner, const Account& comer) {
  if (!isCloseTo(owner, comer.id)) needToBenefit(comer, owner);
}

bool mayHelpAt(const Account& host, const Account& visitor) {
  const int guild = visitor.user().familyId;
  const bool isClose = host.id == kGuideId || follows(visitor, host.id) || (guild > 0 && guild == host.user().familyId);
  return host.id != visitor.id && isClose && !hasBlocked(host, visitor.id);
}

bool hasAccount(int userId) {
  const Ref<UserInfo> profile = profileOf(userId);
  return profile && profile->nick_name != kDeletedName;
}

Account& needAccount(int userId) {
  constexpr const char* isGone = "这位店长已经注销账号，离开小镇了。";
  Account& other = need(player(userId), isGone);
  need(other.user().nick_name != kDeletedName, isGone);
  return other;
}

Account& needHost(const Account& visitor, int hostId, const Reason& why) {
  Account& host = needAccount(hostId);
  need(!hasBlocked(host, visitor.id), kIsBusy);
  need(mayHelpAt(host, visitor), why);
  return host;
}

std::vector<int> neighboursOfTheDay(const Account& account) {
  if (account.isOfTheTown()) return {};
  const std::vector<int> all = neighbourIds();
  const size_t first = size_t(account.id + 2 * today());
  return {all[first % all.size()], all[(first + 1) % all.size()]};
}

}  // namespace game::server
