#include "server/accounts/newcomers.h"

#include "server/accounts/passwords.h"
#include "server/core/background_work.h"
#include "server/server.h"

namespace game::server {

static constexpr int64_t kPatience = 3 * kDay;

static const Ranking newcomers({"newcomers"});  // by player; the score is the time of registration

void deleteIfNeverEntered(const Account& newcomer) { newcomers.set(newcomer.id, Clock::now()); }

// Whether the player has ever been in the restaurant. Then the account is kept, even if the player has only looked
// round.
static bool hasBeenIn(const Account& account) {
  return hasLoggedIn(account) || account.lastSeen() > account.note("registered");
}

static bool checkNextNewcomer(Server& server) {
  int id = 0;
  server.transact([&] {
    for (const auto& due : newcomers.list({.most = 1, .lowestFirst = true, .to = Clock::now() - kPatience}))
      id = due.id;
    newcomers.remove(id);
  });
  // Each account has a transaction of its own, so that a damaged one stays as it is and doesn't stop the others.
  server.transact([&] {
    if (Account* account = player(id); account && !hasBeenIn(*account)) forgetPlayer(*account);
  });
  return id != 0;
}

static void removeNewcomer(Account& account) { newcomers.remove(account.id); }

static const Answers newcomerChecks = {inBackground(checkNextNewcomer), when(Moment::deleted, removeNewcomer)};

}  // namespace game::server
