#include "server/footing/account.h"

#include "engine/host/settings.h"
#include "engine/scene/clock.h"
#include "net/login_proof.h"
#include "server/footing/steps.h"
#include "server/footing/transaction.h"

namespace game::server {

int64_t Account::note(const std::string& key) const {
  const auto found = notes.find(key);
  return found == notes.end() ? 0 : found->second;
}

int64_t Account::nextUid() {
  constexpr int64_t perPlayer = 10'000'000'000, ours = perPlayer / 2;  // the game itself counts from 0
  return id * perPlayer + ours + ++notes["uid"];
}

// ---- finding and making

Account* player(int id) { return Transaction::current().fetch(id); }

Account* playerNamed(const std::string& name) {
  return player(int(Transaction::current().file.number("SELECT id FROM account WHERE name = ?", name)));
}

Account& createPlayer(const std::string& name, Ref<GameData> (*makeData)(int id), Role role, int id) {
  constexpr int firstId = 1001;  // the lower ones are the town's
  Transaction& transaction = Transaction::current();
  if (!id) id = std::max(firstId, int(transaction.file.number("SELECT max(id) FROM account")) + 1);
  const int64_t now = Clock::now();
  return transaction.add({id, name, makeData(id), {{"registered", now}, {"seen", now}, {"role", int(role)}}});
}

// ---- passwords

static std::string credential(int id) { return "server account " + std::to_string(id); }

void setPassword(const Account& account, const std::string& password) {
  Transaction::current().atCommit([id = account.id, password] {
    if (!Credentials::put(credential(id), password)) fail("no password can be kept for player " + std::to_string(id));
  });
}

// One that can't be read just now is the server's fault, and must not pass for the player's.
static std::optional<std::string> passwordOf(const Account& account) {
  if (account.isOfTheTown()) return std::nullopt;
  const auto password = Credentials::get(credential(account.id));
  if (!password) fail("the password of player " + std::to_string(account.id) + " can't be read");
  return password;
}

bool hasPassword(const Account& account, const std::string& password) { return passwordOf(account) == password; }

bool isProofOfPassword(const Account& account, const std::string& proof, int64_t time) {
  const auto password = passwordOf(account);
  return password && proof == loginProof(*password, time);
}

}  // namespace game::server
