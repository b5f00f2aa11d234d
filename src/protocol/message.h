// The base classes of all messages. A request and its reply have the same number, `TYPE_NUMBER`.
// A new message gets the first number from 0x13001 on that no class has.
#pragma once
#include "wire/pom_base_bean.h"

namespace game {

struct Player;
struct Response;

struct Request : PomBaseBean {
  int player_id = 0;  // set when the request is sent
  int msgType = 0;
  int msgId = 0;  // the id of this request, which the reply repeats
  int userId = 0;
  std::string debug;

  // Clears the fields that can differ when the player asks for the same thing twice, e.g. a random order number or a
  // girl's present energy. `NetSender::ask` compares the other fields to recognise a duplicate.
  virtual void blankVolatileFields() {}

  // Adds the successful request to the player's goals, revenue and friendships. Game and server both call this, each
  // after it has changed its copy of the player's record.
  virtual void countFor(Player& player, const Response& reply) const {}
};

// The base of a request says what kind it is. `NetSender::ask` (requests/net_sender.h) does what follows from that:
//
//                      busy sign   the same again while it is pending
//   Request            yes         isn't sent: the player taps again because nothing seems to happen
//   FormRequest        yes         isn't sent, nor with other contents: the form may still list what is being paid
//   SettingRequest     yes         is sent if another value has been set since: the last one counts
//   BackgroundRequest  no          is sent: a report, what the game fetches by itself, a setting of a closing screen
struct FormRequest : Request {
  // Forms of one class wait for each other only if they have the same owner, e.g. the girl who is trained.
  virtual int64_t formOwner() const { return 0; }
};
struct SettingRequest : Request {};
struct BackgroundRequest : Request {};

struct ResponseNotes {  // never sent
  // Set if the request was refused and the player has been told why, or needn't be told. See `NetSender::accepted`.
  mutable bool wasExplained = false;
};

// A reply of the server. In most classes without a number in their name, `msgType` stays 0 until the reply is sent.
struct Response : PomBaseBean, ResponseNotes {
  static constexpr int SUCCESS = 1000;
  static constexpr int FAILED = 1001;
  static constexpr int ERROR_NO_COINS = 1002;
  static constexpr int ERROR_NO_CRYSTALS = 1003;
  static constexpr int ERROR_NO_FRIENDSHIP = 1004;
  static constexpr int ERROR_OUT_OF_LIMIT = 1005;
  static constexpr int ERROR_CANT_UPDATE_CURRENCY = 1006;
  static constexpr int ERROR_WRONG_PARAM = 1007;
  static constexpr int ERROR_UNKNOWN = 1008;
  static constexpr int ERROR_NEED_RELOGIN = 1009;
  static constexpr int ERROR_NOT_AVAILABLE = 1010;
  static constexpr int ERROR_NO_AP = 1011;          // no energy left
  static constexpr int ERROR_NO_PERMISSION = 1012;  // the player is banned from the feature
  static constexpr int ERROR_NOT_IN_A_FAMILY = 1013;
  static constexpr int ERROR_NO_CONTRIBUTION_VALUE = 1014;
  static constexpr int UNCERTAIN = 1015;  // no result yet
  static constexpr int ERROR_NO_STORAGE_SPACE = 1016;
  static constexpr int ERROR_RES = 1017;  // a row is missing in the tables
  static constexpr int ERROR_NO_ENOUGH_ITEMS = 1018;
  static constexpr int ERROR_NO_ITEM_STORAGE_SPACE = 1019;
  static constexpr int ERROR_NO_CONTAINER_SPACE = 1020;
  static constexpr int ERROR_NO_ENOUGH_FAMILY_GOLD = 1022;
  static constexpr int ERROR_NO_ENOUGH_FAMILY_ITEM = 1023;
  static constexpr int ERROR_NO_BOUGHT_CRYSTALS = 1024;
  static constexpr int ERROR_1100 = 10001000;  // the game's coins differ from the server's
  static constexpr int ERROR_1101 = 10001001;  // the game's crystals differ from the server's

  int player_id = 0;
  int code = UNCERTAIN;
  int msgType = 0;
  int msgId = 0;         // the id of the request; a push has an id that no request is waiting for
  std::string codeInfo;  // the server's text for the player, shown if the game has none for `code`
  int user_id = 0;
  int64_t cms = 0;
  int64_t byteLength = -1;
  // The player's present balances. A value below 0, or an experience of 0, means that the reply doesn't contain this
  // balance.
  int gd_crystals = 0;
  int gd_bought_crystals = 0;
  int gd_friendship = 0;
  int64_t gd_exp2 = 0;
  int64_t gd_coins_pro = -1;

  template <class Reply>
  const Reply& as() const {
    return dynamic_cast<const Reply&>(*this);
  }
};

}  // namespace game
