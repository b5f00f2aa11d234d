// The restaurant at work: guests, parties, vehicles, its level, size and name.
#pragma once
#include "model/beans/belongings/items.h"
#include "model/beans/people/manager_settings.h"
#include "model/beans/records.h"
#include "model/girls/user_staff.h"
#include "protocol/message.h"
#include "protocol/protocal_no.h"

namespace game {

struct RewardBean;
struct StorageFurniture;

// Reports that the player leaves the restaurant to visit others, or is back. While the player is away, the girls go on
// selling.
struct X10109Request : BackgroundRequest {
  static constexpr int TYPE_NUMBER = 0x10109;
  bool isHome = false;
  X10109Request() { msgType = TYPE_NUMBER; }
  void countFor(Player& player, const Response& reply) const override;
};

// The reply contains what the girls have sold while the player was away. It reports each sale only once.
struct X10109Response : Response {
  static constexpr int TYPE_NUMBER = 0x10109;
  int soldPortions = 0;
  int coins = 0;
  List<Ref<StorageDish>> container;  // the dishes left in the cabinets; only sent if anything was sold
  X10109Response() { msgType = TYPE_NUMBER; }
};

// Unlocks the special guest `customerId` at the level of `star` stars.
struct UnlockSPCustomerRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_UNLOCK_SP_CUSTOMER;
  int customerId = 0;
  int star = 0;
  UnlockSPCustomerRequest() { msgType = TYPE_NUMBER; }
};

struct UnlockSPCustomerResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_UNLOCK_SP_CUSTOMER;
  static constexpr int UNLOCKED = 1;
  static constexpr int NEED_FAVOR = 2;  // the guest isn't fond enough of the player
  Ref<UserStaff> staff = make<UserStaff>();
};

// Reports that a special guest has eaten the dish `dishId`.
struct SPCustomerEatRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_SP_CUSTOEMR_EAT;
  int dishId = 0;
  int customerId = 0;
  SPCustomerEatRequest() { msgType = TYPE_NUMBER; }
};

// The reply contains the guest's new favour. The misspelt name `favorablity` is part of the protocol.
struct SPCustomerEatResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_SP_CUSTOEMR_EAT;
  static constexpr int PERSON_NOT_EXIST = 1;
  float favorablity = 0;
};

// Enlarges the restaurant. The sizes are those before the change, in cells.
struct BuyExpandRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SHOP_BUY_EXPAND;
  int expandId = 0;
  int shopTileXSum = 0;
  int shopTileYSum = 0;
  int staffRoomTileXSum = 0;
  int staffRoomTileYSum = 0;
  BuyExpandRequest() { msgType = TYPE_NUMBER; }
};

// The reply contains the new sizes in cells, and the furniture that the player gets with them.
struct BuyExpandResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SHOP_BUY_EXPAND;
  static constexpr int ERROR_SKIP_LEVEL = 101;
  static constexpr int ERROR_LEVEL = 102;
  static constexpr int ERROR_GP = 103;
  static constexpr int ERROR_NOT_OPEN = 104;
  static constexpr int ERROR_NO_FURNITURE = 105;
  int tileXSum = 0;
  int tileYSum = 0;
  int staffRoomTileXSum = 0;
  int staffRoomTileYSum = 0;
  List<Ref<StorageFurniture>> newAddFurnitures;
};

// Reports an event in the restaurant for which the player earns something. `type` is an `Outcome`
// (defs/numbers/outcomes.h).
struct X11501Request : BackgroundRequest {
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
  void countFor(Player& player, const Response& reply) const override;
};

// The reply contains what the event has earned, and the guest's changed record.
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
struct X11502Request : BackgroundRequest {
  static constexpr int TYPE_NUMBER = 0x11502;
  int exp = 0;
  int coins = 0;
  X11502Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the new totals of coins and experience. The game uses the 64-bit ones, `now_exp2` and
// `now_coins2`.
struct X11502Response : Response {
  static constexpr int TYPE_NUMBER = 0x11502;
  static constexpr int ERROR_TOO_MUCH = 100;
  int now_exp = 0;
  int now_coins = 0;
  int64_t now_exp2 = 0;
  int64_t now_coins2 = 0;
  X11502Response() { msgType = TYPE_NUMBER; }
};

// Reports the restaurant's current weather: kind, strength and wind strength.
struct X11505Request : BackgroundRequest {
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

// Answers a question that a girl has asked. `resId` is the question's id, `answerIndex` the chosen answer.
struct X11507Request : Request {
  static constexpr int TYPE_NUMBER = 0x11507;
  int resId = 0;
  int answerIndex = 0;
  X11507Request() { msgType = TYPE_NUMBER; }
};

struct X11507Response : Response {
  static constexpr int TYPE_NUMBER = 0x11507;
  static constexpr int ERROR_100 = 11507100;  // the question was already answered
  static constexpr int ERROR_101 = 11507101;  // the game ignores this error
  List<Ref<RewardBean>> rewards;
  X11507Response() { msgType = TYPE_NUMBER; }
};

// Answers a question that a guest has asked. `resId` is the question's id, `answerIndex` the chosen answer.
struct X11508Request : Request {
  static constexpr int TYPE_NUMBER = 0x11508;
  int resId = 0;
  int answerIndex = 0;
  X11508Request() { msgType = TYPE_NUMBER; }
};

struct X11508Response : Response {
  static constexpr int TYPE_NUMBER = 0x11508;
  static constexpr int ERROR_100 = 11508100;  // the question was already answered
  static constexpr int ERROR_101 = 11508101;  // the game ignores this error
  List<Ref<RewardBean>> rewards;
  X11508Response() { msgType = TYPE_NUMBER; }
};

struct OfflineRevnueRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_OFFLINE_REVNUE;
  int64_t from = 0;
  int64_t to = 0;
  OfflineRevnueRequest() { msgType = TYPE_NUMBER; }
};

struct OfflineRevnueResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_OFFLINE_REVNUE;
};

// Empties the party's gauge, because the party has begun.
struct ResetFeverRequest : BackgroundRequest {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_RESET_FEVER;
  ResetFeverRequest() { msgType = TYPE_NUMBER; }
  void countFor(Player& player, const Response& reply) const override;
};

struct ResetFeverResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_RESET_FEVER;
};

struct SetManagerRequest : SettingRequest {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_SET_MANAGER;
  Ref<ManagerSettings> settings = make<ManagerSettings>();
  std::string nickname;
  int gender = 0;
  SetManagerRequest() { msgType = TYPE_NUMBER; }
};

struct SetManagerResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_SET_MANAGER;
};

struct GetRevenueRecRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_GET_REVENUE_REC;
  GetRevenueRecRequest() { msgType = TYPE_NUMBER; }
};

struct GetRevenueRecResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_GET_REVENUE_REC;
  Ref<RevenueRecBean> rec = make<RevenueRecBean>();
};

struct ManagerChangeDressRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_MANAGER_CHANGE_DRESS;
  int type = 0;
  int id = 0;
  bool needBuy = false;
  ManagerChangeDressRequest() { msgType = TYPE_NUMBER; }
};

struct ManagerChangeDressResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_MANAGER_CHANGE_DRESS;
  Ref<StorageCostume> c = make<StorageCostume>();
};

// Lets the girl `staffUid` use the piece of furniture `furnitureUid`.
struct UseFurnitureRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_USE_FURNITURE;
  int64_t furnitureUid = 0;
  int64_t staffUid = 0;
  UseFurnitureRequest() { msgType = TYPE_NUMBER; }
};

struct UseFurnitureResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_USE_FURNITURE;
  int64_t time = 0;
};

struct FoundSpecialCustomerRequest : BackgroundRequest {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_FOUND_SPECIAL_CUSTOMER;
  int custumerId = 0;
  FoundSpecialCustomerRequest() { msgType = TYPE_NUMBER; }
};

struct FoundSpecialCustomerResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_FOUND_SPECIAL_CUSTOMER;
  Ref<SpCustomerRecord> rec = make<SpCustomerRecord>();
};

struct ChangeAssistantRequest : SettingRequest {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_CHANGE_ASSISTANT;
  int id = 0;
  ChangeAssistantRequest() { msgType = TYPE_NUMBER; }
};

struct ChangeAssistantResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_CHANGE_ASSISTANT;
};

struct UnlockParkingPlaceRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_UNLOCK_PARKING_PLACE;
  UnlockParkingPlaceRequest() { msgType = TYPE_NUMBER; }
};

struct UnlockParkingPlaceResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_UNLOCK_PARKING_PLACE;
  static constexpr int ERROR_ALL_UNLOCKED = 1;
  int price = 0;
  Array<bool> parkingPlace = Array<bool>(10);
};

struct UseVehicleRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_USE_VEHICLE;
  int64_t uid = 0;
  int placeId = 0;
  UseVehicleRequest() { msgType = TYPE_NUMBER; }
};

struct UseVehicleResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_USE_VEHICLE;
  static constexpr int ERROR_PLACE_TAKEN = 1;
  static constexpr int VEHICLE_NOT_EXISTS = 2;
  static constexpr int PLACE_UNLOCK = 3;
};

// Sets whether the restaurant stays open while the player is offline.
struct ChangeOfflineRulesRequest : BackgroundRequest {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_CHANGE_OFFLINE_RULES;
  bool allow = false;
  ChangeOfflineRulesRequest() { msgType = TYPE_NUMBER; }
};

struct ChangeOfflineRulesResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_CHANGE_OFFLINE_RULES;
};

struct UpdateUserDataRequest : BackgroundRequest {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_UPATE_USER_DATA;
  // The event in the restaurant for which the player earns something. "QTE" (quick time event) is a tap at the right
  // time.
  enum : int {
    R_PARTY_SELL_DISH,
    R_PARTY_LOWER_ANGER,
    R_PARTY_SPEED_EAT,
    R_PARTY_QTE_DAI,
    R_PARTY_COMBO2,
    R_PARTY_COMBO3,
    R_PARTY_COMBO4,
    R_PARTY_COMBO5,
    R_PARTY_COMBO6,
    R_PARTY_MOTOU_HAPPY,  // motou: a pat on the head
    R_COINS_CLICK = 10,
    R_COINS_CLEAR_TABLE,
    R_COINS_COMBO2,
    R_COINS_COMBO3,
    R_COINS_COMBO4,
    R_COINS_COMBO5,
    R_COINS_COMBO6,
    R_COINS_PARTY,
    R_COINS_VENDING,
    R_FRIEND_CLICK = 20,
    R_FRIEND_RATE,
    R_EXP_EATING = 30,
    R_EXP_PROMOTE,
    R_EXP_CLICK,
    R_EXP_RARTY,
    R_EXP_TEST = 39,
    R_GP_RATE = 40,
    R_GP_RARTY,
    R_GP_LEAVE_WITH_ANGER
  };
  // What each event earns, indexed by `type`. Some of these tables are for scripts.
  static const Array<int> partyPt, friendPt, coinsPt, gpPt, expPt;

  int type = 0;
  UpdateUserDataRequest() { msgType = TYPE_NUMBER; }
};

// The reply contains the player's new coins, popularity and experience.
struct UpdateUserDataResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_UPATE_USER_DATA;
  int coins = 0;
  int gp = 0;
  int exp = 0;
};

// Adds points to the party's gauge.
struct AddFeverProgressRequest : BackgroundRequest {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_ADD_FEVER_PROGRESS;
  int type = 0;  // one of the `R_PARTY_` codes of `UpdateUserDataRequest`; `partyPt` has the points
  AddFeverProgressRequest() { msgType = TYPE_NUMBER; }
};

struct AddFeverProgressResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_ADD_FEVER_PROGRESS;
};

// Reports that the restaurant has reached a level.
struct RestaurantLevelUpRequest : BackgroundRequest {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_RESTAURANT_LVUP;
  int64_t exp = 0;
  int lastLevel = 0;
  int thisLevel = 0;
  RestaurantLevelUpRequest() { msgType = TYPE_NUMBER; }
};

struct RestaurantLevelUpResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_RESTAURANT_LVUP;
  List<Ref<RewardBean>> rewards;
  List<Ref<StorageFurniture>> furnitures;
  List<Ref<StorageCostume>> costumes;
  List<Ref<UserStaff>> staffs;
};

// Renames the restaurant. With `free` this costs nothing.
struct SetCafeNameRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_SET_CAFE_NAME;
  std::string cafeName;
  bool free = false;
  int agreedPrice = -1;  // the crystals that the player has agreed to pay; 0 for a rename card; -1 = any
  SetCafeNameRequest() { msgType = TYPE_NUMBER; }
};

struct SetCafeNameResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_SET_CAFE_NAME;
  static constexpr int ERROR_NEED_MORE_CAT = 1;
  static constexpr int ERROR_ILLEGAL_WORDS = 2;
  Array<byte> data = {0};
};

}  // namespace game
