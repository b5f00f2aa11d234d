// A player's account as the server has it in memory, and the functions that find and change accounts.
#pragma once
#include <map>
#include <string>

#include "model/player/game_data.h"
#include "model/player/player.h"

namespace game {
struct GameDataStorageBlock;
struct UserData;
}  // namespace game

namespace game::server {

// What kind of account it is. The numbers are saved.
enum class Role {
  ordinary,
  settled,    // some weeks into the game, for developers and tests
  rich,       // has everything
  neighbour,  // one of the town's twelve neighbours, whom the server plays
  guide,      // 铃铃, who signs the server's mail and keeps the town's stall
  showroom,   // a restaurant that shows a theme
};

constexpr int kGuideId = 3;
inline const std::string kGuideName = "铃铃";

// One account. It is valid only until the current request is answered: store its id, never its address.
struct Account : Player {
  int id = 0;
  std::string name;
  Ref<GameData> data;
  // Numbers that only the server knows about the player, by name; they are saved, too.
  std::map<std::string, int64_t> notes;

  Account() = default;
  Account(int id, std::string name, Ref<GameData> data = nullptr, std::map<std::string, int64_t> notes = {})
      : id(id), name(std::move(name)), data(std::move(data)), notes(std::move(notes)) {}

  GameData& record() const override { return *data; }
  void reportAction(const Action& action) override;
  void addIntimacy(int friendId, int points) override;

  UserData& user() const;
  GameDataStorageBlock& storage() const;
  int level() const { return data->getRestaurantLevel(); }
  int64_t note(const std::string& key) const;  // 0 if there is no such note
  Role role() const { return Role(note("role")); }
  bool isOfTheTown() const { return role() >= Role::neighbour; }
  int64_t lastSeen() const { return note("seen"); }  // epoch ms of the latest request, to the minute
  int64_t nextUid();                                 // a new id for whatever the player gets; none is used twice
};

// Returns the account, brought up to date. Changes to it are saved with the answer. Null if there is no such player.
Account* player(int id);
// Like player(), but also null if the record can't be read or brought up to date. For work on many players, which must
// not fail because of one.
Account* playerIfReadable(int id);
Account* playerNamed(const std::string& name);  // by any of the names that the player can log in with

// Names of device and service accounts, "DI#..." and "QQ#...", are made by the game itself. All others are typed by
// players.
inline bool isMadeByTheGame(const std::string& name) { return name.find('#') != std::string::npos; }
// The name must be free, or already belong to this player.
void addName(const Account& account, const std::string& name);

// Frees the player's names and removes everything personal. The restaurant stays under its id without an owner, because
// other players' records refer to it.
void deletePlayer(Account& account);
void forgetPlayer(Account& account);  // removes the whole account, for one that no other player can know
inline const std::string kDeletedName = "已注销的店长";

// The name must be free. Without an id the player gets the next one.
Account& createPlayer(const std::string& name, Ref<GameData> (*makeData)(int id), Role role = Role::ordinary,
                      int id = 0);

// Players prove that they know their password without sending it, so the server has to keep it. It lies encrypted
// beside the accounts.
// `name`: the login name that the password is for, if it isn't the first one. All typed names of an account share one
// password; a device has its own.
void setPassword(const Account& account, const std::string& password, const std::string& name = "");
bool hasPassword(const Account& account, const std::string& password, const std::string& name = "");
bool isProofOfPassword(const Account& account, const std::string& proof, int64_t time, const std::string& name = "");

}  // namespace game::server
