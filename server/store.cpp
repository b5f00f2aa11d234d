#include "server/store.h"

#include <sqlite3.h>

#include "engine/host/files.h"
#include "engine/host/settings.h"
#include "engine/scene/clock.h"
#include "net/login_proof.h"

namespace game::server {

// ---- the player

int64_t Account::nextUid() {
  constexpr int64_t perPlayer = 10'000'000'000, ours = perPlayer / 2;  // the game itself counts from 0
  return id * perPlayer + ours + ++notes["uid"];
}

bool Account::payCoins(int64_t coins) {
  if (coins < 0 || user().coinsPro < coins) return false;
  user().coinsPro -= coins;
  return true;
}

bool Account::payCrystals(int crystals) {
  UserData& player = user();
  if (crystals < 0 || int64_t(player.reward_crystals) + player.bought_crystals < crystals) return false;
  const int earned = std::min<int>(player.reward_crystals, crystals);
  player.reward_crystals -= earned;
  player.bought_crystals -= crystals - earned;
  return true;
}

bool Account::payFriendship(int points) {
  if (points < 0 || user().friendship < points) return false;
  user().friendship -= points;
  return true;
}

// ---- the file

// One statement with its values.
class Query {
 public:
  Query(sqlite3* file, const char* text) : file_(file) {
    if (sqlite3_prepare_v2(file, text, -1, &statement_, nullptr) != SQLITE_OK) failed();
  }
  ~Query() { sqlite3_finalize(statement_); }
  Query(const Query&) = delete;

  Query& with(int64_t value) {
    sqlite3_bind_int64(statement_, ++bound_, value);
    return *this;
  }
  Query& with(const std::string& value) {
    sqlite3_bind_text(statement_, ++bound_, value.data(), int(value.size()), SQLITE_TRANSIENT);
    return *this;
  }
  Query& withBytes(const std::string& value) {
    sqlite3_bind_blob(statement_, ++bound_, value.data(), int(value.size()), SQLITE_TRANSIENT);
    return *this;
  }

  bool next() {
    const int result = sqlite3_step(statement_);
    if (result != SQLITE_ROW && result != SQLITE_DONE) failed();
    return result == SQLITE_ROW;
  }
  int64_t number(int column) { return sqlite3_column_int64(statement_, column); }
  std::string bytes(int column) {
    const auto* data = static_cast<const char*>(sqlite3_column_blob(statement_, column));
    return data ? std::string(data, size_t(sqlite3_column_bytes(statement_, column))) : std::string();
  }

 private:
  [[noreturn]] void failed() { fail(std::string("accounts: ") + sqlite3_errmsg(file_)); }

  sqlite3* file_;
  sqlite3_stmt* statement_ = nullptr;
  int bound_ = 0;
};

Store::Store(const std::string& folder) {
  Files::makeFolders(folder);
  const std::string path = folder + "accounts.db";
  if (sqlite3_open(path.c_str(), &file_) != SQLITE_OK) fail(path + ": " + sqlite3_errmsg(file_));
  sqlite3_busy_timeout(file_, 2000);
  Query(file_, "PRAGMA journal_mode = WAL").next();
  Query(file_, "PRAGMA synchronous = NORMAL").next();
  Query(file_, "CREATE TABLE IF NOT EXISTS account (id INTEGER PRIMARY KEY, name TEXT UNIQUE NOT NULL, record BLOB)")
      .next();
}

Store::~Store() { sqlite3_close(file_); }

// The notes stand in front of the record: their number, then name and value of each.
static std::string packed(const Account& account) {
  JavaReader stream;
  stream.initBinaryWrite();
  stream.writeInt(int(account.notes.size()));
  for (const auto& [name, value] : account.notes) {
    stream.writeUTF(name);
    stream.writeLong(value);
  }
  if (!account.data->write(stream)) fail("the record of " + account.name + " can't be saved");
  return std::string(stream.sink().all());
}

static void unpack(const std::string& saved, Account& account) {
  JavaReader stream;
  stream.setBinaryReader(ByteSource::over(saved));
  account.notes.clear();
  for (int left = stream.readInt(); left > 0; --left) {
    const std::string name = stream.readUTF(false);
    account.notes[name] = stream.readLong();
  }
  account.data = make<GameData>();
  account.data->read(stream);
}

Account* Store::find(int id) {
  const auto known = loaded_.find(id);
  if (known != loaded_.end()) return known->second.get();
  Query query(file_, "SELECT name, record FROM account WHERE id = ?");
  if (!query.with(id).next()) return nullptr;
  auto account = std::make_unique<Account>();
  account->id = id;
  account->name = query.bytes(0);
  account->saved_ = query.bytes(1);
  unpack(account->saved_, *account);
  return (loaded_[id] = std::move(account)).get();
}

Account* Store::find(const std::string& name) {
  Query query(file_, "SELECT id FROM account WHERE name = ?");
  return query.with(name).next() ? find(int(query.number(0))) : nullptr;
}

Account* Store::create(const std::string& name, const std::string& password, Ref<GameData> (*makeData)(int id)) {
  if (find(name)) return nullptr;
  constexpr int firstId = 1001;  // the lower ones are the house's own
  Query highest(file_, "SELECT max(id) FROM account");
  highest.next();
  auto account = std::make_unique<Account>();
  account->id = std::max(firstId, int(highest.number(0)) + 1);
  account->name = name;
  account->data = makeData(account->id);
  account->notes["registered"] = Clock::now();
  account->saved_ = packed(*account);
  setPassword(*account, password);
  Query(file_, "INSERT INTO account VALUES (?, ?, ?)").with(account->id).with(name).withBytes(account->saved_).next();
  return (loaded_[account->id] = std::move(account)).get();
}

void Store::save(Account& account) {
  std::string now = packed(account);
  if (now == account.saved_) return;
  Query(file_, "UPDATE account SET record = ? WHERE id = ?").withBytes(now).with(account.id).next();
  account.saved_ = std::move(now);
}

void Store::restore(Account& account) { unpack(account.saved_, account); }

// ---- passwords

static std::string credential(const Account& account) { return "server account " + std::to_string(account.id); }

void Store::setPassword(const Account& account, const std::string& password) {
  if (!Credentials::put(credential(account), password)) fail("the password of " + account.name + " can't be kept");
}

bool Store::hasPassword(const Account& account, const std::string& password) const {
  return Credentials::get(credential(account)) == password;
}

bool Store::knows(const Account& account, const std::string& proof, int64_t time) const {
  const auto password = Credentials::get(credential(account));
  return password && proof == loginProof(*password, time);
}

}  // namespace game::server
