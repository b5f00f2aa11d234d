// A player as the server holds him, and how an answer comes by one.
#pragma once
#include <map>
#include <string>

#include "model/player/game_data.h"

namespace game {
struct GameDataStorageBlock;
struct UserData;
}  // namespace game

namespace game::server {

// Who plays an account. The numbers are saved.
enum class Role {
  ordinary,
  settled,    // some weeks into the game, for developers and tests
  rich,       // has everything
  neighbour,  // one of the town's twelve
  guide,      // 铃铃, who signs the mail and keeps the town's stall
  showroom,   // shows a theme
};

constexpr int kGuideId = 3;
inline const std::string kGuideName = "铃铃";

// Good until the answer ends: keep its id, never its address.
struct Account {
  int id = 0;
  std::string name;
  Ref<GameData> data;
  std::map<std::string, int64_t> notes;  // what only the server knows about the player; saved too

  UserData& user() const;
  GameDataStorageBlock& storage() const;
  int level() const { return data->getRestaurantLevel(); }
  int64_t note(const std::string& key) const;  // 0 for none
  Role role() const { return Role(note("role")); }
  bool isOfTheTown() const { return role() >= Role::neighbour; }
  int64_t lastSeen() const { return note("seen"); }  // to the minute
  int64_t nextUid();                                 // for whatever the player gets: never given twice
};

// Brought up to date, and saved with the answer. None if there is no such player.
Account* player(int id);
// None, too, if his record can't be read or brought up to date: for what concerns many and mustn't fail with one.
Account* soundPlayer(int id);
Account* playerNamed(const std::string& name);  // by which he logs in: his first, or one that was added

// Names of device and service accounts, "DI#..." and "QQ#...", are made by the game itself. All others are typed.
inline bool isMadeByTheGame(const std::string& name) { return name.find('#') != std::string::npos; }
void addName(const Account& account, const std::string& name);                      // it must be free, or his
void changeName(Account& account, const std::string& from, const std::string& to);  // likewise

// His names are free again, and nothing tells who he was. The restaurant stays under its id without an owner, for
// other players' records refer to it.
void deletePlayer(Account& account);
void forgetPlayer(Account& account);  // all of it, for one whom nobody can know
inline const std::string kDeletedName = "已注销的店长";

// The name must be free. Without an id he gets the next one.
Account& createPlayer(const std::string& name, Ref<GameData> (*makeData)(int id), Role role = Role::ordinary,
                      int id = 0);

// Players prove that they know their password without sending it, so it is kept, encrypted, beside the accounts.
// `name`: the one that it goes with, if not his first. All typed names share one; a device keeps its own.
void setPassword(const Account& account, const std::string& password, const std::string& name = "");
bool hasPassword(const Account& account, const std::string& password, const std::string& name = "");
bool isProofOfPassword(const Account& account, const std::string& proof, int64_t time, const std::string& name = "");

}  // namespace game::server
