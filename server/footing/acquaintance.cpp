#include "server/footing/acquaintance.h"

#include "model/beans/user.h"
#include "server/answers.h"
#include "server/town/town.h"

namespace game::server {

// The score is the time since when.
static Ranking followedBy(int userId) { return Ranking({"followed by", userId}); }

bool follows(const Account& follower, int userId) { return followedBy(follower.id).scoreOf(userId) != 0; }
void follow(const Account& follower, int userId) { followedBy(follower.id).set(userId, Clock::now()); }

Account& needHost(const Account& visitor, int hostId, int code) {
  need(hostId != visitor.id, code);
  Account& host = need(player(hostId), code);
  const int guild = visitor.user().familyId;
  need(follows(visitor, hostId) || (guild > 0 && guild == host.user().familyId), code);
  return host;
}

std::vector<int> neighboursOfTheDay(const Account& account) {
  if (account.isOfTheTown()) return {};
  const std::vector<int> all = neighbourIds();
  const size_t first = size_t(account.id + 2 * today());
  return {all[first % all.size()], all[(first + 1) % all.size()]};
}

static void followTheTown(Account& account) {
  if (account.role() != Role::settled && account.role() != Role::rich) return;
  for (const int neighbour : neighbourIds()) follow(account, neighbour);
}

static const Answers acquaintances = {prepare("acquaintance", followTheTown)};

}  // namespace game::server
