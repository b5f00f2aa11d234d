// The wish tree, and the feeding box for cats.
#pragma once
#include "protocol/message.h"

namespace game {

struct PomAddRewardResult;
struct PomCatBox;
struct PomCatBoxLog;
struct PomItem;
struct PomWishTree;
struct PomWishTreeLog;
struct RewardBean;
struct UserInfo;

// Asks for the player's wish tree.
struct X11511Request : Request {
  static constexpr int TYPE_NUMBER = 0x11511;
  X11511Request() { msgType = TYPE_NUMBER; }
};

struct X11511Response : Response {
  static constexpr int TYPE_NUMBER = 0x11511;
  Ref<PomWishTree> wishTree;
  X11511Response() { msgType = TYPE_NUMBER; }
};

// Hangs a wish for the item `resId` in slot `treeIndex` of the wish tree.
struct X11512Request : SettingRequest {
  static constexpr int TYPE_NUMBER = 0x11512;
  int treeIndex = 0;
  int resId = 0;
  X11512Request() { msgType = TYPE_NUMBER; }
};

struct X11512Response : Response {
  static constexpr int TYPE_NUMBER = 0x11512;
  static constexpr int ERROR_100 = 11512100;  // the wish tree's level is too low
  // The wish in this slot is fulfilled, and the player has to collect it first. `wishTree` contains it.
  static constexpr int ERROR_101 = 11512101;
  Ref<PomWishTree> wishTree;
  X11512Response() { msgType = TYPE_NUMBER; }
};

// Blesses a friend's wish tree.
struct X11513Request : Request {
  static constexpr int TYPE_NUMBER = 0x11513;
  int friendId = 0;
  X11513Request() { msgType = TYPE_NUMBER; }
};

struct X11513Response : Response {
  static constexpr int TYPE_NUMBER = 0x11513;
  static constexpr int ERROR_100 = 11513100;  // not a friend
  static constexpr int ERROR_101 = 11513101;  // the friend has received all blessings allowed today
  static constexpr int ERROR_102 = 11513102;  // the player can't bless more trees today
  static constexpr int ERROR_103 = 11513103;  // all of the friend's wishes are fulfilled
  static constexpr int ERROR_104 = 11513104;  // already blessed today
  Ref<PomWishTree> friendTree;
  List<Ref<RewardBean>> rewards;
  X11513Response() { msgType = TYPE_NUMBER; }
};

// Fulfils the wish in slot `treeIndex` of a friend's tree. It must still be a wish for the item `resId`; -1 = any.
struct X11514Request : Request {
  static constexpr int TYPE_NUMBER = 0x11514;
  int friendId = 0;
  int treeIndex = 0;
  int resId = -1;
  X11514Request() { msgType = TYPE_NUMBER; }
};

struct X11514Response : Response {
  static constexpr int TYPE_NUMBER = 0x11514;
  static constexpr int ERROR_100 = 11514100;  // not a friend
  static constexpr int ERROR_101 = 11514101;  // the wish doesn't exist any more; `friendTree` has the present ones
  static constexpr int ERROR_102 = 11514102;  // not enough crystals
  List<Ref<PomItem>> costItems;
  List<Ref<RewardBean>> rewards;
  Ref<PomWishTree> friendTree;
  X11514Response() { msgType = TYPE_NUMBER; }
};

// Waters the wish in slot `treeIndex`.
struct X11515Request : Request {
  static constexpr int TYPE_NUMBER = 0x11515;
  int treeIndex = 0;
  X11515Request() { msgType = TYPE_NUMBER; }
};

struct X11515Response : Response {
  static constexpr int TYPE_NUMBER = 0x11515;
  static constexpr int ERROR_100 = 11515100;  // the wish does not exist
  List<Ref<PomItem>> costItems;
  Ref<PomWishTree> wishTree;
  X11515Response() { msgType = TYPE_NUMBER; }
};

// Collects the fulfilled wish in slot `treeIndex`.
struct X11516Request : Request {
  static constexpr int TYPE_NUMBER = 0x11516;
  int treeIndex = 0;
  X11516Request() { msgType = TYPE_NUMBER; }
};

struct X11516Response : Response {
  static constexpr int TYPE_NUMBER = 0x11516;
  static constexpr int ERROR_100 = 11516100;  // the wish is not fulfilled yet
  static constexpr int ERROR_101 = 11516101;  // the wish does not exist
  Ref<PomAddRewardResult> rewardResult;
  Ref<PomWishTree> wishTree;
  X11516Response() { msgType = TYPE_NUMBER; }
};

// Asks for the wish-tree log.
struct X11517Request : Request {
  static constexpr int TYPE_NUMBER = 0x11517;
  X11517Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the entries of the wish tree's log, and the players named there.
struct X11517Response : Response {
  static constexpr int TYPE_NUMBER = 0x11517;
  List<Ref<PomWishTreeLog>> wishTreeLog;
  List<Ref<UserInfo>> userInfoList;
  X11517Response() { msgType = TYPE_NUMBER; }
};

// Raises the wish tree's level.
struct X11518Request : Request {
  static constexpr int TYPE_NUMBER = 0x11518;
  X11518Request() { msgType = TYPE_NUMBER; }
};

struct X11518Response : Response {
  static constexpr int TYPE_NUMBER = 0x11518;
  static constexpr int ERROR_100 = 11518100;  // not enough wish-tree experience
  List<Ref<PomItem>> costItems;
  Ref<PomWishTree> wishTree;
  X11518Response() { msgType = TYPE_NUMBER; }
};

// Places the feeding box `resId`.
struct X11519Request : Request {
  static constexpr int TYPE_NUMBER = 0x11519;
  int resId = 0;
  X11519Request() { msgType = TYPE_NUMBER; }
};

struct X11519Response : Response {
  static constexpr int TYPE_NUMBER = 0x11519;
  static constexpr int ERROR_100 = 11519100;  // a feeding box is already placed
  List<Ref<PomItem>> costItems;
  Ref<PomCatBox> catBox;
  X11519Response() { msgType = TYPE_NUMBER; }
};

// Asks for the player's feeding box.
struct X11520Request : Request {
  static constexpr int TYPE_NUMBER = 0x11520;
  X11520Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the player's feeding box and its log, the players named there, the player's fish, and the ids of
// the friends whose boxes the player has fed today.
struct X11520Response : Response {
  static constexpr int TYPE_NUMBER = 0x11520;
  Ref<PomCatBox> catBox;
  List<Ref<PomCatBoxLog>> logs;
  List<Ref<UserInfo>> userInfoList;
  int storageFish = 0;
  List<int> feedUserIdList = nullptr;  // null from servers that don't send it
  X11520Response() { msgType = TYPE_NUMBER; }
};

// Puts `sum` fish into a friend's feeding box.
struct X11521Request : Request {
  static constexpr int TYPE_NUMBER = 0x11521;
  int friendId = 0;
  int sum = 0;
  X11521Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the price paid. `autoRefishType` tells whether the friend's fish were put into the player's box in
// return.
struct X11521Response : Response {
  static constexpr int TYPE_NUMBER = 0x11521;
  static constexpr int AUTO_REFISH_TYPE_CLOSE = 0;      // the friend has switched this off
  static constexpr int AUTO_REFISH_TYPE_SUCCESS = 1;    // the player's box was fed in return
  static constexpr int AUTO_REFISH_TYPE_NO_FISH = 2;    // the friend has no fish
  static constexpr int AUTO_REFISH_TYPE_DAILY_MAX = 3;  // the friend can't feed more boxes today
  static constexpr int AUTO_REFISH_TYPE_FULL = 4;       // the player's box is full
  static constexpr int AUTO_REFISH_TYPE_FED = 5;
  static constexpr int ERROR_100 = 11521100;  // not a friend
  static constexpr int ERROR_101 = 11521101;  // the friend has already emptied the box
  static constexpr int ERROR_102 = 11521102;  // already fed today
  static constexpr int ERROR_103 = 11521103;  // the player can't feed more boxes today
  static constexpr int ERROR_104 = 11521104;  // the box is full
  List<Ref<PomItem>> costItems;
  Ref<PomCatBox> friendCatBox;
  int storageFish = 0;
  byte autoRefishType = 0;
  X11521Response() { msgType = TYPE_NUMBER; }
};

// Collects the reward of the player's feeding box.
struct X11522Request : Request {
  static constexpr int TYPE_NUMBER = 0x11522;
  X11522Request() { msgType = TYPE_NUMBER; }
};

struct X11522Response : Response {
  static constexpr int TYPE_NUMBER = 0x11522;
  static constexpr int ERROR_100 = 11522100;  // no feeding box
  Ref<PomAddRewardResult> rewardResult;
  X11522Response() { msgType = TYPE_NUMBER; }
};

// Sets whether the player feeds friends in return: when a friend puts fish into the player's box, some of the player's
// fish go into the friend's box.
struct X11535Request : SettingRequest {
  static constexpr int TYPE_NUMBER = 0x11535;
  bool autoRefish = false;
  X11535Request() { msgType = TYPE_NUMBER; }
};

struct X11535Response : Response {
  static constexpr int TYPE_NUMBER = 0x11535;
  static constexpr int ERROR_100 = 11535100;  // the VIP level is too low
  X11535Response() { msgType = TYPE_NUMBER; }
};

// Asks how many fish the player has.
struct X11536Request : Request {
  static constexpr int TYPE_NUMBER = 0x11536;
  X11536Request() { msgType = TYPE_NUMBER; }
};

struct X11536Response : Response {
  static constexpr int TYPE_NUMBER = 0x11536;
  int storageFish = 0;
  X11536Response() { msgType = TYPE_NUMBER; }
};

}  // namespace game
