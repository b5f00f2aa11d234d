// Fights.
#pragma once
#include "protocol/message.h"

namespace game {

struct FightPointDefBean;
struct GameData;
struct PomFightTeam;
struct PomItem;
struct RewardBean;

// Reports that the player has won a stage.
struct X12201Request : Request {
  static constexpr int TYPE_NUMBER = 0x12201;
  int point = 0;
  int pointChild = 0;
  bool star1 = false;
  bool star2 = false;
  bool star3 = false;
  int64_t mvpUid = 0;
  int timeLength = -1;
  List<int64_t> staffUidList = nullptr;
  int64_t wonAt = -1;  // server time in ms. Without it, an equal win would look like a duplicate; no other effect
  X12201Request() { msgType = TYPE_NUMBER; }
  // Adds the stars and the girls' experience to the player's record.
  void bookWin(GameData& data, const FightPointDefBean& stage) const;
  void countFor(Player& player, const Response& reply) const override;
};

// The reply contains the items spent and the rewards, and tells whether the player has won the stage for the first
// time.
struct X12201Response : Response {
  static constexpr int TYPE_NUMBER = 0x12201;
  static constexpr int ERROR_100 = 12201100;  // the stage does not exist
  static constexpr int ERROR_101 = 12201101;  // the stage is not unlocked
  static constexpr int ERROR_102 = 12201102;  // not enough attempts left
  bool isFirst = false;
  List<Ref<PomItem>> cost = nullptr;
  List<Ref<RewardBean>> rewards = nullptr;
  X12201Response() { msgType = TYPE_NUMBER; }
};

// Saves the player's team number `teamNum`.
struct X12202Request : SettingRequest {
  static constexpr int TYPE_NUMBER = 0x12202;
  int teamNum = 0;
  Ref<PomFightTeam> team;
  X12202Request() { msgType = TYPE_NUMBER; }
};

// The reply contains all teams of the player.
struct X12202Response : Response {
  static constexpr int TYPE_NUMBER = 0x12202;
  List<Ref<PomFightTeam>> teamList = nullptr;
  X12202Response() { msgType = TYPE_NUMBER; }
};

// Opens the box `templateId`, a reward for the stars that the player has won in the stages.
struct X12203Request : Request {
  static constexpr int TYPE_NUMBER = 0x12203;
  int templateId = 0;
  X12203Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the rewards in the box.
struct X12203Response : Response {
  static constexpr int TYPE_NUMBER = 0x12203;
  static constexpr int ERROR_100 = 12203100;  // the reward was already taken
  static constexpr int ERROR_101 = 12203101;  // not enough stars
  List<Ref<RewardBean>> rewards = nullptr;
  X12203Response() { msgType = TYPE_NUMBER; }
};

// Saves all fight teams at once.
struct X12204Request : BackgroundRequest {
  static constexpr int TYPE_NUMBER = 0x12204;
  List<Ref<PomFightTeam>> teamList = nullptr;
  X12204Request() { msgType = TYPE_NUMBER; }
};

struct X12204Response : Response {
  static constexpr int TYPE_NUMBER = 0x12204;
  X12204Response() { msgType = TYPE_NUMBER; }
};

// Wins the stage `pointChild` of chapter `point` again `fightCount` times, without a fight.
struct X12205Request : Request {
  static constexpr int TYPE_NUMBER = 0x12205;
  int fightCount = 0;
  int point = 0;
  int pointChild = 0;
  X12205Request() { msgType = TYPE_NUMBER; }
  void countFor(Player& player, const Response& reply) const override;
};

// The reply contains the items spent and the rewards of all these fights.
struct X12205Response : Response {
  static constexpr int TYPE_NUMBER = 0x12205;
  static constexpr int ERROR_100 = 12205100;  // the stage does not exist
  static constexpr int ERROR_101 = 12205101;  // the stage is not unlocked
  static constexpr int ERROR_102 = 12205102;  // not enough attempts left
  bool isFirst = false;
  List<Ref<PomItem>> cost = nullptr;
  List<Ref<RewardBean>> rewards = nullptr;
  X12205Response() { msgType = TYPE_NUMBER; }
};

}  // namespace game
