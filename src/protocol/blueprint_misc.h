// Party, month card, wish tree, fish box, contract; blueprints.
#pragma once
#include "protocol/message.h"

namespace game {

struct PomAddRewardResult;
struct PomBlueprint;
struct PomCatBox;
struct PomCatBoxLog;
struct PomChargeValue;
struct PomContract;
struct PomCustomer;
struct PomDailyTimes;
struct PomItem;
struct PomMonthCardFriend;
struct PomTaskContract;
struct PomWishTree;
struct PomWishTreeLog;
struct RewardBean;
struct UserInfo;

// Something happened in the restaurant. `type` 1: a guest finished a dish; 2 and 3: a friend's help at a stove or for a
// girl counts; the others carry combos, party points and skills.
struct X11501Request : Request {
  static constexpr int TYPE_NUMBER = 0x11501;
  int type = 0;
  int dishId = 0;
  int64_t furnitureUid = 0;
  int combo = 0;
  int gp = 0;
  int partyValue = 0;
  int64_t staffUid = 0;
  int skillId = 0;
  int customerId = -1;
  X11501Request() { msgType = TYPE_NUMBER; }
};

// The customer's updated record and the rewards of the event.
struct X11501Response : Response {
  static constexpr int TYPE_NUMBER = 0x11501;
  static constexpr int ERROR_NO_TYPE = 100;
  static constexpr int ERROR_NO_DISH = 101;
  static constexpr int ERROR_NO_FRIEND_HELP = 102;
  int coins = 0;
  int gp = 0;
  int partyValue = 0;
  int friendShip = 0;
  List<Ref<RewardBean>> rewards = nullptr;
  Ref<PomCustomer> customer;
  X11501Response() { msgType = TYPE_NUMBER; }
};

// Reports the experience and coins earned during a party.
struct X11502Request : Request {
  static constexpr int TYPE_NUMBER = 0x11502;
  int exp = 0;
  int coins = 0;
  X11502Request() { msgType = TYPE_NUMBER; }
};

// Totals; the 64-bit ones count.
struct X11502Response : Response {
  static constexpr int TYPE_NUMBER = 0x11502;
  static constexpr int ERROR_TOO_MUCH = 100;
  int now_exp = 0;
  int now_coins = 0;
  int64_t now_exp2 = 0;
  int64_t now_coins2 = 0;
  X11502Response() { msgType = TYPE_NUMBER; }
};

// Sets the frame of the player's profile picture.
struct X11503Request : Request {
  static constexpr int TYPE_NUMBER = 0x11503;
  int avatarFrameId = 0;
  X11503Request() { msgType = TYPE_NUMBER; }
};

struct X11503Response : Response {
  static constexpr int TYPE_NUMBER = 0x11503;
  X11503Response() { msgType = TYPE_NUMBER; }
};

// Real-name certification with the player's name and identity-card number.
struct X11504Request : Request {
  static constexpr int TYPE_NUMBER = 0x11504;
  std::string realname;
  std::string identity_card;
  X11504Request() { msgType = TYPE_NUMBER; }
};

// Whether the certified person is an adult.
struct X11504Response : Response {
  static constexpr int TYPE_NUMBER = 0x11504;
  bool isAdult = false;
  X11504Response() { msgType = TYPE_NUMBER; }
};

// Reports the restaurant's current weather: kind, strength and wind strength.
struct X11505Request : Request {
  static constexpr int TYPE_NUMBER = 0x11505;
  int weather_type = 0;
  int weather_level = 0;
  int weather_wind_level = 0;
  X11505Request() { msgType = TYPE_NUMBER; }
};

struct X11505Response : Response {
  static constexpr int TYPE_NUMBER = 0x11505;
  X11505Response() { msgType = TYPE_NUMBER; }
};

// Gives a red-packet item to another player.
struct X11506Request : Request {
  static constexpr int TYPE_NUMBER = 0x11506;
  Ref<PomItem> item;
  int targetUserId = 0;
  X11506Request() { msgType = TYPE_NUMBER; }
};

// Items spent and rewards gained.
struct X11506Response : Response {
  static constexpr int TYPE_NUMBER = 0x11506;
  static constexpr int ERROR_100 = 11506100;  // the item cannot be traded
  static constexpr int ERROR_101 =
      11506101;  // a red packet with words that is the only one of its kind cannot be traded
  static constexpr int ERROR_102 = 11506102;  // outside the time in which trading is allowed
  List<Ref<PomItem>> costItems;
  List<Ref<RewardBean>> rewards;
  X11506Response() { msgType = TYPE_NUMBER; }
};

// Answers a staff girl's question: question id and chosen answer.
struct X11507Request : Request {
  static constexpr int TYPE_NUMBER = 0x11507;
  int resId = 0;
  int answerIndex = 0;
  X11507Request() { msgType = TYPE_NUMBER; }
};

struct X11507Response : Response {
  static constexpr int TYPE_NUMBER = 0x11507;
  static constexpr int ERROR_100 = 11507100;  // the question was already answered
  static constexpr int ERROR_101 = 11507101;  // ignored without a message
  List<Ref<RewardBean>> rewards;
  X11507Response() { msgType = TYPE_NUMBER; }
};

// Answers a guest's question.
struct X11508Request : Request {
  static constexpr int TYPE_NUMBER = 0x11508;
  int resId = 0;
  int answerIndex = 0;
  X11508Request() { msgType = TYPE_NUMBER; }
};

struct X11508Response : Response {
  static constexpr int TYPE_NUMBER = 0x11508;
  static constexpr int ERROR_100 = 11508100;  // the question was already answered
  static constexpr int ERROR_101 = 11508101;  // ignored without a message
  List<Ref<RewardBean>> rewards;
  X11508Response() { msgType = TYPE_NUMBER; }
};

// Asks for the state of the month card.
struct X11509Request : Request {
  static constexpr int TYPE_NUMBER = 0x11509;
  X11509Request() { msgType = TYPE_NUMBER; }
};

// Whose month cards the player can reap, and the own one.
struct X11509Response : Response {
  static constexpr int TYPE_NUMBER = 0x11509;
  List<Ref<UserInfo>> reapUserInfoList;
  Ref<PomMonthCardFriend> selfMonthCard;
  X11509Response() { msgType = TYPE_NUMBER; }
};

// Claims the month card's accumulated reward.
struct X11510Request : Request {
  static constexpr int TYPE_NUMBER = 0x11510;
  X11510Request() { msgType = TYPE_NUMBER; }
};

struct X11510Response : Response {
  static constexpr int TYPE_NUMBER = 0x11510;
  static constexpr int ERROR_100 = 11510100;  // the accumulated value is too low
  List<Ref<RewardBean>> rewards;
  Ref<PomMonthCardFriend> selfMonthCard;
  X11510Response() { msgType = TYPE_NUMBER; }
};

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
struct X11512Request : Request {
  static constexpr int TYPE_NUMBER = 0x11512;
  int treeIndex = 0;
  int resId = 0;
  X11512Request() { msgType = TYPE_NUMBER; }
};

struct X11512Response : Response {
  static constexpr int TYPE_NUMBER = 0x11512;
  static constexpr int ERROR_100 = 11512100;  // the wish tree's level is too low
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
  static constexpr int ERROR_102 = 11513102;  // the player has given all blessings allowed today
  static constexpr int ERROR_103 = 11513103;  // all of the friend's wishes are fulfilled
  static constexpr int ERROR_104 = 11513104;  // already blessed today
  Ref<PomWishTree> friendTree;
  List<Ref<RewardBean>> rewards;
  X11513Response() { msgType = TYPE_NUMBER; }
};

// Fulfils the wish in slot `treeIndex` of a friend's tree.
struct X11514Request : Request {
  static constexpr int TYPE_NUMBER = 0x11514;
  int friendId = 0;
  int treeIndex = 0;
  X11514Request() { msgType = TYPE_NUMBER; }
};

struct X11514Response : Response {
  static constexpr int TYPE_NUMBER = 0x11514;
  static constexpr int ERROR_100 = 11514100;  // not a friend
  static constexpr int ERROR_101 = 11514101;  // the wish does not exist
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

// The log entries and the players they name.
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

// Places a feeding box from the item `resId`.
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

// The box, its log, the players the log names and the fish in the player's storage.
struct X11520Response : Response {
  static constexpr int TYPE_NUMBER = 0x11520;
  Ref<PomCatBox> catBox;
  List<Ref<PomCatBoxLog>> logs;
  List<Ref<UserInfo>> userInfoList;
  int storageFish = 0;
  X11520Response() { msgType = TYPE_NUMBER; }
};

// Puts `sum` fish into a friend's feeding box.
struct X11521Request : Request {
  static constexpr int TYPE_NUMBER = 0x11521;
  int friendId = 0;
  int sum = 0;
  X11521Request() { msgType = TYPE_NUMBER; }
};

// What it cost, and whether the friend fed back.
struct X11521Response : Response {
  static constexpr int TYPE_NUMBER = 0x11521;
  static constexpr int AUTO_REFISH_TYPE_CLOSE = 0;      // the friend's return feeding is off
  static constexpr int AUTO_REFISH_TYPE_SUCCESS = 1;    // fed back
  static constexpr int AUTO_REFISH_TYPE_NO_FISH = 2;    // no fish to feed back with
  static constexpr int AUTO_REFISH_TYPE_DAILY_MAX = 3;  // the daily limit is reached
  static constexpr int AUTO_REFISH_TYPE_FULL = 4;       // the box to be fed is full
  static constexpr int AUTO_REFISH_TYPE_FED = 5;
  static constexpr int ERROR_100 = 11521100;  // not a friend
  static constexpr int ERROR_101 = 11521101;  // the box was already collected
  static constexpr int ERROR_102 = 11521102;  // already fed today
  static constexpr int ERROR_103 = 11521103;  // the daily feeding limit is reached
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

// Reports that a rewarded advert has begun; sent when the Android host reports the advert's start.
struct X11523Request : Request {
  static constexpr int TYPE_NUMBER = 0x11523;
  X11523Request() { msgType = TYPE_NUMBER; }
};

// The advert charge counter.
struct X11523Response : Response {
  static constexpr int TYPE_NUMBER = 0x11523;
  static constexpr int ERROR_100 = 11523100;  // no advert left
  Ref<PomChargeValue> adCharge;
  X11523Response() { msgType = TYPE_NUMBER; }
};

// Claims the reward of the advert; sent when the Android host reports the advert's end.
struct X11524Request : Request {
  static constexpr int TYPE_NUMBER = 0x11524;
  X11524Request() { msgType = TYPE_NUMBER; }
};

struct X11524Response : Response {
  static constexpr int TYPE_NUMBER = 0x11524;
  static constexpr int ERROR_100 = 11524100;  // no advert left
  Ref<PomAddRewardResult> rewardResult;
  Ref<PomDailyTimes> adClearDailyTimes;
  X11524Response() { msgType = TYPE_NUMBER; }
};

// As `X11534Request`.
struct X11530Request : Request {
  static constexpr int TYPE_NUMBER = 0x11530;
  static constexpr int REWARD_TYPE_NORMAL = 0;      // normal track
  static constexpr int REWARD_TYPE_CONTRACT = 1;    // first contract track
  static constexpr int REWARD_TYPE_CONTRACT_2 = 2;  // second contract track
  int rewardId = 0;
  int type = 0;
  X11530Request() { msgType = TYPE_NUMBER; }
};

struct X11530Response : Response {
  static constexpr int TYPE_NUMBER = 0x11530;
  static constexpr int ERROR_100 = 11530100;
  static constexpr int ERROR_101 = 11530101;
  static constexpr int ERROR_102 = 11530102;
  Ref<PomContract> contract;
  List<Ref<RewardBean>> rewards = nullptr;
  X11530Response() { msgType = TYPE_NUMBER; }
};

// Asks for the contract tasks.
struct X11531Request : Request {
  static constexpr int TYPE_NUMBER = 0x11531;
  X11531Request() { msgType = TYPE_NUMBER; }
};

struct X11531Response : Response {
  static constexpr int TYPE_NUMBER = 0x11531;
  List<Ref<PomTaskContract>> tasks = nullptr;
  X11531Response() { msgType = TYPE_NUMBER; }
};

// Claims the reward of a contract task.
struct X11532Request : Request {
  static constexpr int TYPE_NUMBER = 0x11532;
  int taskId = 0;
  X11532Request() { msgType = TYPE_NUMBER; }
};

struct X11532Response : Response {
  static constexpr int TYPE_NUMBER = 0x11532;
  static constexpr int ERROR_100 = 11532100;  // the task does not exist
  static constexpr int ERROR_101 = 11532101;  // the task is not finished
  List<Ref<RewardBean>> rewards = nullptr;
  List<Ref<PomTaskContract>> tasks = nullptr;
  Ref<PomDailyTimes> expWeekLimit;
  X11532Response() { msgType = TYPE_NUMBER; }
};

// Buys `levelCount` contract levels.
struct X11533Request : Request {
  static constexpr int TYPE_NUMBER = 0x11533;
  int levelCount = 0;
  X11533Request() { msgType = TYPE_NUMBER; }
};

struct X11533Response : Response {
  static constexpr int TYPE_NUMBER = 0x11533;
  static constexpr int ERROR_100 = 11533100;
  List<Ref<RewardBean>> rewards = nullptr;
  X11533Response() { msgType = TYPE_NUMBER; }
};

// Takes the contract's reward `rewardId`.
struct X11534Request : Request {
  static constexpr int TYPE_NUMBER = 0x11534;
  static constexpr int REWARD_TYPE_NORMAL = 0;      // normal track
  static constexpr int REWARD_TYPE_CONTRACT_1 = 1;  // first contract track
  static constexpr int REWARD_TYPE_CONTRACT_2 = 2;  // second contract track
  int rewardId = 0;
  int type = 0;
  X11534Request() { msgType = TYPE_NUMBER; }
};

struct X11534Response : Response {
  static constexpr int TYPE_NUMBER = 0x11534;
  static constexpr int ERROR_100 = 11534100;  // the reward was already taken
  static constexpr int ERROR_101 = 11534101;  // the contract level is too low
  static constexpr int ERROR_102 = 11534102;
  Ref<PomContract> contract;
  Ref<PomAddRewardResult> rewardResult;
  X11534Response() { msgType = TYPE_NUMBER; }
};

// Switches the player's return feeding on or off: while it is on, a friend who feeds the player's box is fed back into
// their own box.
struct X11535Request : Request {
  static constexpr int TYPE_NUMBER = 0x11535;
  bool autoRefish = false;
  X11535Request() { msgType = TYPE_NUMBER; }
};

struct X11535Response : Response {
  static constexpr int TYPE_NUMBER = 0x11535;
  static constexpr int ERROR_100 = 11535100;  // the VIP level is too low
  X11535Response() { msgType = TYPE_NUMBER; }
};

// Asks for the fish in the player's storage.
struct X11536Request : Request {
  static constexpr int TYPE_NUMBER = 0x11536;
  X11536Request() { msgType = TYPE_NUMBER; }
};

struct X11536Response : Response {
  static constexpr int TYPE_NUMBER = 0x11536;
  int storageFish = 0;
  X11536Response() { msgType = TYPE_NUMBER; }
};

// ---- blueprints: room layouts that players share

// Uploads a blueprint with its furniture layout.
struct X11901Request : Request {
  static constexpr int TYPE_NUMBER = 0x11901;
  Ref<PomBlueprint> blueprint;
  X11901Request() { msgType = TYPE_NUMBER; }
};

// The id the server gave the new blueprint.
struct X11901Response : Response {
  static constexpr int TYPE_NUMBER = 0x11901;
  int blueprintId = 0;
  X11901Response() { msgType = TYPE_NUMBER; }
};

// Changes whether a blueprint is public and whether it is shown without its author.
struct X11902Request : Request {
  static constexpr int TYPE_NUMBER = 0x11902;
  int blueprintId = 0;
  bool isPublic = false;
  bool isAnonymity = false;
  X11902Request() { msgType = TYPE_NUMBER; }
};

struct X11902Response : Response {
  static constexpr int TYPE_NUMBER = 0x11902;
  static constexpr int ERROR_100 = 11902100;
  X11902Response() { msgType = TYPE_NUMBER; }
};

// Deletes a blueprint.
struct X11903Request : Request {
  static constexpr int TYPE_NUMBER = 0x11903;
  int blueprintId = 0;
  X11903Request() { msgType = TYPE_NUMBER; }
};

struct X11903Response : Response {
  static constexpr int TYPE_NUMBER = 0x11903;
  static constexpr int ERROR_100 = 11903100;  // the blueprint was deleted already
  X11903Response() { msgType = TYPE_NUMBER; }
};

// Fetches one page of a blueprint list: list kind, sort order and page number.
struct X11904Request : Request {
  static constexpr int TYPE_NUMBER = 0x11904;
  int type = 0;
  int orderType = 0;
  int page = 0;
  X11904Request() { msgType = TYPE_NUMBER; }
};

struct X11904Response : Response {
  static constexpr int TYPE_NUMBER = 0x11904;
  List<Ref<PomBlueprint>> blueprintList = nullptr;
  X11904Response() { msgType = TYPE_NUMBER; }
};

// Fetches the blueprints with the given ids.
struct X11905Request : Request {
  static constexpr int TYPE_NUMBER = 0x11905;
  List<int> blueprintIds = nullptr;
  X11905Request() { msgType = TYPE_NUMBER; }
};

struct X11905Response : Response {
  static constexpr int TYPE_NUMBER = 0x11905;
  List<Ref<PomBlueprint>> blueprintList = nullptr;
  X11905Response() { msgType = TYPE_NUMBER; }
};

// Unlocks one more blueprint slot, paid in the currency `currencyType`.
struct X11907Request : Request {
  static constexpr int TYPE_NUMBER = 0x11907;
  int currencyType = 0;
  X11907Request() { msgType = TYPE_NUMBER; }
};

// The slot level after the unlock.
struct X11907Response : Response {
  static constexpr int TYPE_NUMBER = 0x11907;
  int nowLevel = 0;
  X11907Response() { msgType = TYPE_NUMBER; }
};

// Adds a blueprint to the player's collection.
struct X11908Request : Request {
  static constexpr int TYPE_NUMBER = 0x11908;
  int blueprintId = 0;
  X11908Request() { msgType = TYPE_NUMBER; }
};

struct X11908Response : Response {
  static constexpr int TYPE_NUMBER = 0x11908;
  X11908Response() { msgType = TYPE_NUMBER; }
};

// Rates a blueprint up or down.
struct X11909Request : Request {
  static constexpr int TYPE_NUMBER = 0x11909;
  int blueprintId = 0;
  bool isLike = false;
  X11909Request() { msgType = TYPE_NUMBER; }
};

struct X11909Response : Response {
  static constexpr int TYPE_NUMBER = 0x11909;
  static constexpr int ERROR_100 = 11909100;  // the blueprint does not exist
  static constexpr int ERROR_101 = 11909101;  // the player has rated this blueprint already
  X11909Response() { msgType = TYPE_NUMBER; }
};

// Uploads a blueprint's thumbnail image.
struct X11910Request : Request {
  static constexpr int TYPE_NUMBER = 0x11910;
  int blueprintId = 0;
  Array<byte> blueprintImg;
  X11910Request() { msgType = TYPE_NUMBER; }
};

struct X11910Response : Response {
  static constexpr int TYPE_NUMBER = 0x11910;
  X11910Response() { msgType = TYPE_NUMBER; }
};

// Downloads a blueprint's thumbnail image.
struct X11911Request : Request {
  static constexpr int TYPE_NUMBER = 0x11911;
  int blueprintId = 0;
  X11911Request() { msgType = TYPE_NUMBER; }
};

struct X11911Response : Response {
  static constexpr int TYPE_NUMBER = 0x11911;
  static constexpr int ERROR_100 = 11911100;  // the blueprint has no thumbnail
  Array<byte> blueprintImg;
  X11911Response() { msgType = TYPE_NUMBER; }
};

}  // namespace game
