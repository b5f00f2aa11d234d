// Messages that the server sends without a request.
#pragma once
#include "model/beans/extra_info.h"
#include "model/beans/server.h"
#include "protocol/message.h"
#include "protocol/protocal_no.h"

namespace game {

// Asks the server to send a push to a player.
struct X11309Request : Request {
  static constexpr int TYPE_NUMBER = 0x11309;
  int userId = 0;
  int type = 0;
  std::string excontent;
  X11309Request() { msgType = TYPE_NUMBER; }
};

// A push to the player. `type` says what it is about. Depending on this, `excontent` is a text, a list of rewards, or
// "key=value;" pairs.
struct X11309Response : Response {
  static constexpr int TYPE_NUMBER = 0x11309;
  // Values of `type` after which the game has to request something.
  static constexpr int MAIL = 1, INVITATION = 2, FOLLOWER = 3, MARKET = 4, FAMILY_MAIL = 7, BOARD_MESSAGE = 14,
                       VISITOR = 15, FRIEND_RENAMED = 16, SOLD_ALONE = 18, FAMILY_CHANGED = 21, ORDER_HELPED = 22,
                       FISH_RETURNED = 23, TREE_HARVESTED = 24;
  // Values of `type` for pushes that contain everything needed.
  static constexpr int BROADCAST = 5, DIALOG = 6, TOAST = 8, BANNER = 9, FAMILY_JOINED = 10, FAMILY_EXPELLED = 11,
                       REWARDS = 12, FAMILY_FUNDS = 17, FAMILY_STOCK = 19, FAMILY_DISSOLVED = 20;
  int type = 0;
  std::string excontent;
  int actionId = 0;
  int frameId = 0;
  std::string playerBin;
  X11309Response() { msgType = TYPE_NUMBER; }

  std::string getExtraInfo() const { return excontent; }
  std::string getExtraInfo(const std::string& name, const std::string& defaultValue) const {
    parseExtraInfo();
    return valueIn(extraInfos, name, defaultValue);
  }
  // for scripts
  void setExtraInfo(const std::string& extraInfo) {
    excontent = extraInfo;
    parseExtraInfo();
  }
  bool appendExtraInfo(const std::string& key, const std::string& value) {
    return addExtraInfo(excontent, extraInfos, key, value);
  }
  void removeExtraInfo(const std::string& key) { dropExtraInfo(excontent, extraInfos, key); }  // for scripts
  void reformExtraInfo() { rewriteExtraInfo(excontent, extraInfos); }                          // for scripts
  void parseExtraInfo() const { extraInfos = extraInfosOf(excontent); }

 private:
  mutable ExtraInfos extraInfos;  // the pairs that were last read from `excontent`
};

// Tells the game that the server has ended the session.
struct PlayerOfflineResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::PUSH_OFFLINE;
  static constexpr int PLAYS_ELSEWHERE = 1;  // the player has logged in on another device
  int pushOfflineType = 0;
};

// Shows a line in the notice ticker.
struct ServerBroadcastResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::PUSH_SERVER_BROADCAST;
  std::string notice;
  int cycleTime = 0;
};

struct PlayerDisconnectedResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::PUSH_DISCONNECTED;
};

// Tells the game that the player has got crystals for watching an advertisement.
struct GetTapjoyCurrencyResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::PUSH_GET_TAPJOY_CURRENCY;
};

struct ServerErrorResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::PUSH_SERVER_ERROR;
  ServerErrorResponse() {
    msgType = TYPE_NUMBER;
    code = SUCCESS;
  }
};

// Shows a dialog with one button.
struct PushDialogResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::PUSH_DIALOG;
  std::string content;
  std::string btnText;
};

// Shows a line about a player's fireworks in the notice ticker. Players can switch these lines off.
struct ServerBroadcastFireworksResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::PUSH_SERVER_BROADCAST_FIREWORKS;
  std::string notice;
  int cycleTime = 0;
};

// Tells the game to log in at another server, `targetServer`.
struct MoveToTargetServerResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::PUSH_SERVER_MOVE_TO_TARGET_SERVER;
  Ref<ServerDefBean> targetServer;
  MoveToTargetServerResponse() { msgType = TYPE_NUMBER; }
};

}  // namespace game
