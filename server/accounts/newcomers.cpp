#include "server/accounts/newcomers.h"

#include "defs/rows/restaurant.h"
#include "server/answers.h"

namespace game::server {

static constexpr int64_t kPatience = 3 * kDay;

static const Ranking newcomers({"newcomers"});  // the score is the time since when

// Whoever was still there a minute later has begun something that is his, even if he has only looked round. Who left
// sooner and has bought anything is no longer at the very start of a level.
static bool hasPlayed(const Account& account) {
  return account.lastSeen() > account.note("registered") ||
         account.user().exp2 != Restaurant::datas[account.level() - 1]->Exp2;
}

static void judge(Account& account) {
  if (hasPlayed(account)) return;
  if (account.lastSeen() > Clock::now() - kPatience)
    newcomers.set(account.id, account.lastSeen());
  else
    forgetPlayer(account);
}

void welcome(const Account& newcomer) {
  constexpr int mostAtOnce = 2;  // so that registering stays quick, and they still become fewer
  newcomers.set(newcomer.id, Clock::now());
  for (const auto& [id, since] :
       newcomers.list({.most = mostAtOnce, .lowestFirst = true, .to = Clock::now() - kPatience})) {
    newcomers.remove(id);
    Account* account = nullptr;
    guarded("a newcomer", [id = id, &account] { account = player(id); });  // a damaged one stays as it is
    if (account) judge(*account);
  }
}

static const Answers leaving = {when(Moment::deleted, [](Account& account) { newcomers.remove(account.id); })};

}  // namespace game::server
