#include "server/accounts/newcomers.h"

#include "server/accounts/passwords.h"
#include "server/footing/spare_time.h"
#include "server/server.h"

namespace game::server {

static constexpr int64_t kPatience = 3 * kDay;

static const Ranking newcomers({"newcomers"});  // the score is the time since when

void welcome(const Account& newcomer) { newcomers.set(newcomer.id, Clock::now()); }

// Whoever has been in his restaurant may have begun something that is his, even if he has only looked round.
static bool hasBeenIn(const Account& account) {
  return hasLoggedIn(account) || account.lastSeen() > account.note("registered");
}

static bool judgeNext(Server& server) {
  int id = 0;
  server.transact([&] {
    for (const auto& due : newcomers.list({.most = 1, .lowestFirst = true, .to = Clock::now() - kPatience}))
      id = due.id;
    newcomers.remove(id);
  });
  // Each by himself: a damaged record stays as it is, and the next one gets his turn.
  server.transact([&] {
    if (Account* account = player(id); account && !hasBeenIn(*account)) forgetPlayer(*account);
  });
  return id != 0;
}

static void leaveOut(Account& account) { newcomers.remove(account.id); }

static const Answers newcomersTurn = {inSpareTime(judgeNext), when(Moment::deleted, leaveOut)};

}  // namespace game::server
