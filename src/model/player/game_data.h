// A player's whole record, as it comes with the login.
#pragma once
#include "wire/pom_base_bean.h"

namespace game {

struct ActivitySakuraBean;
struct CookingSequence;
struct DailyEventBean;
struct DishUpgradeSequence;
struct DressDefBean;
struct ExchangeRecBean;
struct Expand_RestaurantBean;
struct ExploreMap;
struct ExploreSequence;
struct FurnitureCDBean;
struct FurnitureDefBean;
struct FurnitureSets;
struct GameDataBlock;
struct GameDataBlueprintBlock;
struct GameDataContestBlock;
struct GameDataContractBlock;
struct GameDataFamilyBlock;
struct GameDataFightBlock;
struct GameDataMarketBlock;
struct GameDataMatshopBlock;
struct GameDataShopBlock;
struct GameDataStaffBlock;
struct GameDataStorageBlock;
struct GameDataTakeoutBlock;
struct GameDataTaskBlock;
struct GameDataWorkBlock;
struct GiftBean;
struct HandleActionSet;
struct ManagerSettings;
struct Menu;
struct PointsBean;
struct PomBuyPackageTimes;
struct PomDailyTimes;
struct PomItem;
struct PomMarketBuy;
struct PomMarketItem;
struct PomPublicChannel;
struct PomTutorBean;
struct RateRecord;
struct RevenueRecBean;
struct SocialActivityRecord;
struct SpCustomerRecord;
struct StaffCollectionInfo;
struct StorageCostume;
struct StorageFurniture;
struct TrainingSequence;
struct UserBlockStatusBean;
struct UserData;
struct UserIdListBean;
struct UserLogBean;
struct UserStaff;
struct VIPBean;
struct WishBean;

// What the game keeps beside it. A base of its own: only fields that `GameData` itself declares travel.
struct GameDataLocal {
  Ref<FurnitureSets> furnitureSets;
  Ref<UserIdListBean> followList;          // users followed, with friendship values
  Ref<UserBlockStatusBean> blockBean;      // this player's block (ban) state, set from the visit reply
  List<Ref<PomMarketItem>> goods;          // the player's own market listings, set from the login and market replies
  List<Ref<PomItem>> priceList = nullptr;  // market prices of wanted goods, set from the market reply
  Ref<UserLogBean> userLog;                // log lines and times
};

struct GameData : PomBaseBean, GameDataLocal {
  static constexpr int LOG_TYPE_CRYSTALS = 0;
  static constexpr int LOG_TYPE_MANY_COINS = 1;
  static constexpr int LOG_TYPE_STAFF = 2;
  static constexpr int LOG_TYPE_INGREDIENT = 3;
  static constexpr int LOG_TYPE_FLOWER = 4;
  static constexpr int LOG_TYPE_ITEM = 5;
  static constexpr int LOG_TYPE_CONTRI = 6;
  static constexpr int LOG_TYPE_DISH = 7;

  Ref<UserData> userData;      // profile and core counters
  int restaurantXTileSum = 0;  // restaurant width in grid cells
  int restaurantYTileSum = 0;  // restaurant depth in grid cells
  int staffRoomXTileSum = 0;   // staff-room width in cells
  int staffRoomYTileSum = 0;   // staff-room depth in cells
  int familyRoomXTileSum = 0;
  int familyRoomYTileSum = 0;
  List<Ref<UserStaff>> staffList;
  List<Ref<Menu>> menuList;                                // the player's dishes: id, star, experience, unlock flag
  List<Ref<StaffCollectionInfo>> collectionList;           // collection book of staff ever owned
  List<Ref<StorageFurniture>> storageFurnitureList;        // every owned furniture piece, placed or stored
  List<Ref<GiftBean>> gifts;                               // owned gifts: id and count
  List<Ref<CookingSequence>> cookSequenceList;             // cooking jobs running on kitchens
  List<Ref<DishUpgradeSequence>> dishUpgradeSequenceList;  // dish research (upgrade) jobs
  List<Ref<ExploreSequence>> exploreSequenceList;          // exploration runs
  List<Ref<ExploreMap>> exploreMapExp;                     // progress per exploration area (map id, experience)
  List<Ref<SpCustomerRecord>> foundSpCustomers;     // special customers met: place, customer id, favour, unlocked stars
  List<Ref<FurnitureCDBean>> furnitureCds;          // last use time per furniture uid
  List<Ref<PomTutorBean>> finishedTutor;            // tutorial and story-script progress
  Array<bool> levelRewardGetted = Array<bool>(10);  // level rewards collected, by index
  Array<bool> parkingPlace = Array<bool>(10);       // unlocked parking places
  int itemExpandSum = 0;                            // warehouse expansions bought
  int staffExpandSum = 0;      // staff-cap expansions bought (row index into the staff-limit table)
  int furnitureExpandSum = 0;  // furniture-storage expansions bought
  int marketStorageExpandSum = 0;
  bool firstCoinRollUsed = false;
  int64_t lastRequestBorrowStaffTime = 0;   // server time (ms) of the last request to borrow a friend's staff
  int64_t lastRequestWorkTime = 0;          // server time (ms) of the last accepted part-time work request
  List<int> pkRec;                          // user ids challenged today
  Array<bool> rateReward = Array<bool>(7);  // rating rewards collected, by rating level
  int64_t lastRateCafeTime = 0;             // time of the last cafe contest
  int feverProgress = 0;                    // party-bar progress
  int lastRewardLevel = 0;
  int64_t lastUpdateTime = 0;
  int rollCardTotal = 0;
  int rollCardCurrent = 0;
  int rollCardStarCurrent = 0;
  int rollCardLastCombo = 0;
  int64_t loginTime = 0;
  int64_t restaurantRateTime = 0;
  int followCount = 0;  // number of users followed
  int vendingSum = 0;   // vending count
  int rollTime = 1;     // roll-wheel turns taken, compared with the VIP row's `Turntable`
  int lastRefreshDay = 0;
  int dailyActive = 0;
  Array<bool> dailyRewardGetted = Array<bool>(5);  // daily-activity rewards collected, by reward index
  List<Ref<DailyEventBean>> dailyEvent;            // daily events with value, goal and status
  Ref<RateRecord> rateRecord;                      // users this player rated
  List<std::string> oneTimeRecord;                 // one-time markers
  List<std::string> sysMailRecord;                 // system-mail markers
  List<int> wheesItem;                             // the items of the roll wheel (twelve when valid)
  List<Ref<WishBean>> myWish;                      // the player's wishes
  Ref<ManagerSettings> managerSettings;            // the manager avatar's parts
  List<int> chatList;                              // private-chat partners, most recent first, at most 25
  int popupNoticeId = 0;                           // id of the last notice shown as a pop-up
  int currAdsId = 0;                               // current advert
  int currAdsLevel = 0;                            // level of the current advert
  int64_t adsFinishTime = 0;                       // end time of the current advert
  int dailyCoinsRemain = 10000;
  int dailyFVRemain = 300;
  int dailyGPRemain = 500;
  int dailyExpRemain = 1000;
  int64_t sellDishUpdateTime = 0;
  int sellDishRemain = 500;
  int dailyFreeOrderRemain = 10;
  int dailyCrystalRefreshOrderTime = 0;
  int dailyGrabCrystalsRemain = 20;
  int dailyGrabGashaponRemain = 5;
  int dailyFengnaTimeRemain = 50;
  bool monthcardCrystalsPicked = false;
  bool monthcardGashaponPicked = false;
  int64_t refreshMarketTime = 0;
  Array<bool> availablePlace = Array<bool>(10);  // market stalls available
  List<int> promoteUsers;
  int assisatntId = -1;           // assistant staff
  int fortuneCatId = 0;           // state of an activity, read by that activity's screen
  bool fortuneCatIsOpen = false;  // whether that activity is open
  bool fireworksOn = true;        // setting: show fireworks
  bool danmuOn = true;            // setting: show bullet comments
  bool allPushOn = true;
  bool pushSellOutOn = true;  // setting: notify when the shelves are sold out
  bool pushAPOn = true;       // setting: notify when energy is full
  bool pushCookOn = true;     // setting: notify when cooking is done
  bool pushResearchOn = true;
  bool pushExploreOn = true;           // setting: notify when an exploration is done
  bool loadGifOnMobileNetwork = true;  // setting: load animated profile pictures over mobile data
  int64_t last_be_request_time = 0;
  int64_t lastOnlineTime = 0;
  bool showIncodeOn = false;      // setting read and switched by the settings dialog
  bool showFamilyOn = true;       // setting read and switched by the settings dialog
  bool autoOfflineSellOn = true;  // setting: keep selling while offline
  bool dishToContainerOn = true;  // setting: finished dishes are put into the containers
  Ref<SocialActivityRecord> socialRecords;
  Ref<HandleActionSet> myHandleAction;  // actions this player did at friends (kitchen, staff, borrow, request)
  Ref<RevenueRecBean> revenueRec;       // revenue per day
  List<Ref<PointsBean>> points;
  List<Ref<ExchangeRecBean>> exchangeRec;  // exchange counts by exchange id
  bool allowOfflineBusiness = true;
  Ref<ActivitySakuraBean> activitySakura;
  List<Ref<TrainingSequence>> trainingSq;
  bool isFirstNikeName = true;  // the next nickname change is the first one
  Ref<GameDataBlock> baseBlock;
  Ref<GameDataTakeoutBlock> takeoutBlock;
  Ref<GameDataMatshopBlock> matshopBlock;
  Ref<GameDataStorageBlock> storageBlock;
  Ref<GameDataMarketBlock> marketBlock;
  Ref<GameDataStaffBlock> staffBlock;
  Ref<GameDataTaskBlock> taskBlock;
  Ref<GameDataWorkBlock> workBlock;
  Ref<GameDataShopBlock> shopBlock;
  Ref<GameDataContestBlock> contestBlock;
  Ref<GameDataBlueprintBlock> blueprintBlock;
  Ref<GameDataFamilyBlock> familyBlock;
  Ref<GameDataFightBlock> fightBlock;
  Ref<GameDataContractBlock> contractBlock;
  int status = 1;
  int64_t monthCardCD = 0;  // server time (ms) before which the month-card reward cannot be collected again
  bool isFirstCrystalRollOne = true;
  bool realname = false;
  bool realname2 = false;  // real-name certification state, set by the certification reply
  std::string reg_phone;   // bound phone number
  List<int> beginnerGetItemIdList;
  Ref<PomDailyTimes> freeCoinRollTimes;              // free coin draws counter
  int64_t lastFreeCrystalsRollTime = 0;              // time of the last free crystal draw
  Array<int> crystalsGuaranteeCount = {1, 1, 1, 1};  // guarantee counters of the crystal draws
  List<int> crystalsGuaranteeCountPro;               // guarantee counter per draw pool
  int64_t todayFreeCoinRollCD = 0;                   // time before which the next free coin draw waits
  Ref<PomDailyTimes> handleStaffDailyTimes;          // staff help given at friends, per day
  Ref<PomDailyTimes> handleKitchenDailyTimes;        // kitchen help given at friends, per day
  Ref<PomDailyTimes> rollItemDailyTimes;
  Ref<PomDailyTimes> reapFriendMonthCardTimes;     // friends' month-card rewards collected per day
  Ref<PomDailyTimes> adjustHelpTimes;              // dish-adjust help given per day
  List<Ref<PomBuyPackageTimes>> packageTimesList;  // purchase counters of discount packages
  float dishPricePercent = 1;                      // price factor applied to dishes on the shelves
  int weather_type = -1;                           // weather kind
  int weather_level = 0;                           // weather strength
  int weather_wind_level = 0;                      // wind strength
  int messageAuthType = 0;                         // who may leave messages
  int developerChannel = 0;                        // the system chat channel chosen by the player
  List<Ref<PomPublicChannel>> channelList;         // public chat channels joined
  int64_t uid = 0;                                 // counter of ids made here
  List<Ref<PomMarketBuy>> buyList;                 // the player's buy orders in the market

  GameData();

  // Drops what the tables of this version don't know and groups the furniture. Once for each record that arrives.
  void trim();

  // ---- the player
  Ref<UserData> getUserData() const { return userData; }
  int getUserId() const;
  int getTimeZone() const;
  int getTotalCrystals() const;
  int getRestaurantLevel() const;
  static int getRestaurantLevel(int64_t exp);
  int getVipLevel() const;
  static int getVipLevel(int exp);
  Ref<VIPBean> getVipDef() const;  // what his VIP level grants
  int getFollowLimit() const;
  int getBorrowLimit() const;
  int getCheckInDaySum() const;
  bool isLevelRewardGetted(int id) const { return id >= levelRewardGetted.size() || levelRewardGetted[id]; }
  void setLevelRewardGetted(int id) { levelRewardGetted[id] = true; }
  int64_t getNextUID();  // for a new piece, dish or girl; no other player's ids meet it

  // ---- blocks
  Ref<GameDataStorageBlock> getStorageBlock() const { return storageBlock; }
  Ref<GameDataTaskBlock> getTaskBlock() const { return taskBlock; }

  // ---- the rooms, and what their size allows
  int getRestaurantXTileSum() const { return restaurantXTileSum; }
  int getRestaurantYTileSum() const { return restaurantYTileSum; }
  int getStaffRoomXTileSum() const { return staffRoomXTileSum; }
  int getStaffRoomYTileSum() const { return staffRoomYTileSum; }
  int getUnlockedParkingPlaceSum() const;
  Ref<Expand_RestaurantBean> getCurrExpandRestaurantBean() const;  // the first row for an unknown size
  int getMaxWorkStaffSum() const;
  int getMaxRestStaffSum() const;
  int getMaxKitchenSum() const;
  int getMaxContainerSum() const;

  // ---- furniture
  static List<Ref<FurnitureDefBean>> getFurnitureDefList(int type);    // the null list for a type without a table
  static Ref<FurnitureDefBean> getFurnitureDef(int type, int id);      // by its `Id`
  static Ref<FurnitureDefBean> getFurnitureDefBean(int type, int id);  // by its place; a wrong one is logged
  Ref<StorageFurniture> getStorageFurniture(int64_t uid) const;
  void addFurniture(const Ref<StorageFurniture>& piece);
  void removeFurniture(const Ref<StorageFurniture>& piece);

  // ---- clothes and gifts
  static List<Ref<DressDefBean>> getCostomeDefList(int type);  // the null list for what isn't worn
  static Ref<DressDefBean> getCostumeDef(int type, int id);
  List<Ref<StorageCostume>> getStorageCostumeList() const;
  void addGift(int giftId, int sum = 1);

  // ---- girls, dishes and their jobs
  Ref<UserStaff> getStaff(int64_t staffUid) const;
  void removeStaff(int64_t staffUid) { staffList.remove(getStaff(staffUid)); }
  Ref<Menu> getMenu(int id) const;
  bool isMenuUnlocked(int id) const;
  void unlockMenu(int id);
  Ref<CookingSequence> getCookingSequenceByStaff(int64_t staffUid) const;
  Ref<DishUpgradeSequence> getDishUpgradeSequence(int dishId) const;
  Ref<DishUpgradeSequence> getDishUpgradeSequencebyStaff(int64_t staffUid) const;
};

}  // namespace game
