// Players and where they are kept.
#pragma once
#include <map>
#include <memory>
#include <optional>
#include <string>

#include "model/beans/user.h"
#include "model/player/blocks.h"
#include "model/player/game_data.h"

struct sqlite3;

namespace game::server {

struct Account {
  int id = 0;
  std::string name;
  Ref<GameData> data;
  std::map<std::string, int64_t> notes;  // what only the server knows about the player; saved too

  UserData& user() const { return *data->userData; }
  int64_t nextUid();  // for whatever the player gets: never given twice

  // Take what it costs, or nothing when there isn't enough.
  bool payCoins(int64_t coins);
  bool payCrystals(int crystals);  // the earned ones first
  bool payFriendship(int points);

 private:
  friend class Store;
  std::string saved_;  // as it stands in the file
};

// One file. A saved account survives whatever happens to the program.
class Store {
 public:
  explicit Store(const std::string& folder);
  ~Store();
  Store(const Store&) = delete;

  Account* find(int id);
  Account* find(const std::string& name);
  // None when the name is taken. `makeData` gets the new player's id.
  Account* create(const std::string& name, const std::string& password, Ref<GameData> (*makeData)(int id));
  void save(Account& account);     // only if something changed
  void restore(Account& account);  // as it was saved last

  // Players prove that they know their password without sending it, so it is kept, encrypted, beside the accounts.
  bool knows(const Account& account, const std::string& proof, int64_t time) const;
  bool hasPassword(const Account& account, const std::string& password) const;
  void setPassword(const Account& account, const std::string& password);

 private:
  sqlite3* file_ = nullptr;
  std::map<int, std::unique_ptr<Account>> loaded_;
};

}  // namespace game::server
