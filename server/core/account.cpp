#include "server/core/account.h"

#include "common/durations.h"
#include "defs/rules/uids.h"
#include "engine/host/settings.h"
#include "engine/scene/clock.h"
#include "model/beans/people/user.h"
#include "model/player/blocks/storage.h"
#include "net/login_proof.h"
#include "server/core/background_work.h"
#include "server/core/profiles.h"
#include "server/core/replies.h"
#include "server/core/shared.h"
#include "server/core/steps.h"
#include "server/core/transaction.h"
#include "server/records/login_alias.h"
#include "server/settings.h"

namespace game::server {

UserData& Account::user() const { return *data->userData; }

GameDataStorageBlock& Account::storage() const { return *data->storageBlock; }

int64_t Account::note(const std::string& key) const {
  const auto found = notes.find(key);
  return found == notes.end() ? 0 : found->second;
}

int64_t Account::nextUid() { return id * Uids::ofOnePlayer + Uids::fromServer + ++notes["uid"]; }

// ---- finding and creating players

Account* player(int id) { return Transaction::current().fetch(id); }

Account* playerIfReadable(int id) {
  Account* account = nullptr;
  guarded("a player among many", [&] { account = player(id); });
  return account;
}

static const Shared<LoginAlias> loginAliases("second name",
                                             [](const LoginAlias& one) -> Listings { return {{{"of", one.userId}}}; });

void addName(const Account& account, const std::string& name) {
  LoginAlias& added = loginAliases.findOrAdd(name);
  added.name = name;
  added.userId = account.id;
}

static void changeFirstName(Account& account, const std::string& name) {
  account.name = name;
  Transaction::current().file.run("UPDATE account SET name = ? WHERE id = ?", name, account.id);
}

Account* playerNamed(const std::string& name) {
  if (const auto second = loginAliases.find(name)) return player(second->userId);
  return player(int(
      Transaction::current().file.number("SELECT id FROM account WHERE name = ? AND name NOT LIKE 'deleted %'", name)));
}

// Returns a number that no player has ever had. The operator's bans and the friends' devices also remember players who
// joined after a backup was made, but the restored backup doesn't. So the number is at least the minutes since the town
// was founded: the clock isn't taken back. Seconds would reach the numbers of the stores' players after four months.
static int idOfNewPlayer() {
  constexpr int64_t firstId = 1001;                              // lower ids belong to the town's own characters
  constexpr int64_t highest = Uids::firstPlayerOfTheStores / 2;  // leaves enough ids even if the clock is years ahead
  const int64_t minutesOfTheTown = (Clock::now() - player(kGuideId)->note("registered")) / kMinute;
  const int64_t last = Transaction::current().file.number("SELECT max(id) FROM account");
  int id = int(std::max({firstId, last + 1, std::min(firstId + minutesOfTheTown, highest)}));
  while (isBanned(id)) ++id;  // one of several players who joined in the same minute, which the backup doesn't have
  return id;
}

Account& createPlayer(const std::string& name, Ref<GameData> (*makeData)(int id), Role role, int id) {
  if (!id) id = idOfNewPlayer();
  const int64_t now = Clock::now();
  return Transaction::current().add(
      {id, name, makeData(id), {{"registered", now}, {"seen", now}, {"role", int(role)}}});
}

// ---- passwords

static std::string credential(const Account& account, const std::string& name) {
  const bool isAddedToADevice = isMadeByTheGame(account.name) && !name.empty() && !isMadeByTheGame(name);
  return "server account " + std::to_string(account.id) + (isAddedToADevice ? " typed" : "");
}

void setPassword(const Account& account, const std::string& password, const std::string& name) {
  Transaction::current().atCommit([id = account.id, place = credential(account, name), password] {
    if (!Credentials::put(place, password)) fail("can't store the password of player " + std::to_string(id));
  });
}

// Throws if the password can't be read: that is a fault of the server, and must not look like a wrong password.
static std::optional<std::string> passwordOf(const Account& account, const std::string& name) {
  if (account.isOfTheTown()) return std::nullopt;
  const auto password = Credentials::get(credential(account, name));
  if (!password) fail("can't read the password of player " + std::to_string(account.id));
  return password;
}

bool hasPassword(const Account& account, const std::string& password, const std::string& name) {
  return passwordOf(account, name) == password;
}

bool isProofOfPassword(const Account& account, const std::string& proof, int64_t time, const std::string& name) {
  const auto password = passwordOf(account, name);
  return password && proof == loginProof(*password, time);
}

// ---- deleting players

static void forgetPerson(GameData& data) {
  UserData& user = *data.userData;
  for (std::string* text : {&data.reg_phone, &user.sign, &user.phone_no, &user.qq, &user.email, &user.social_type})
    text->clear();
  user.nick_name = kDeletedName;
  data.setCafeName("歇业的小店");
  user.age = 0;
  user.phone_bind = false;
  user.userExtraInfo = make<UserExtraInfo>();
}

void deletePlayer(Account& account) {
  Transaction& transaction = Transaction::current();
  runSteps(Moment::deleted, account);
  startCleanUpAfter(account.id);
  forgetReplies(account.id);
  transaction.atCommit([first = credential(account, ""), typed = credential(account, account.data->reg_phone)] {
    Credentials::remove(first);
    Credentials::remove(typed);
  });
  for (const auto& second : loginAliases.list({"of", account.id})) loginAliases.remove(second->name);
  changeFirstName(account, "deleted " + std::to_string(account.id));  // registration accepts no name with a blank
  forgetPerson(*account.data);
}

void forgetPlayer(Account& account) {
  const int id = account.id;
  deletePlayer(account);
  forgetProfile(id);
  Transaction::current().remove(id);
}

}  // namespace game::server
