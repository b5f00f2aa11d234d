// A player's whole record, as the login reply has it.
#pragma once
#include "wire/pom_base_bean.h"

namespace game {

struct ActivitySakuraBean;
struct CookingSequence;
struct DailyEventBean;
struct DishUpgradeSequence;
struct DiscountPackageDefBean;
struct DressDefBean;
struct ExchangeRecBean;
struct Expand_RestaurantBean;
struct ExploreMap;
struct ExploreSequence;
struct FurnitureCDBean;
struct FurnitureDefBean;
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
struct Revenue;
struct RevenueRecBean;
struct RewardBean;
struct SocialActivityRecord;
struct SpCustomerRecord;
struct StaffCollectionInfo;
struct StorageCostume;
struct StorageFurniture;
struct StorageFurnitureSet;
struct StorageItem;
struct TrainingSequence;
struct UserBlockStatusBean;
struct UserData;
struct UserExtraInfo;
struct UserIdListBean;
struct UserLogBean;
struct UserStaff;
struct UserStatus;
struct VIPBean;
struct WishBean;

// Fields that are never sent. They are in a base class because only fields that `GameData` itself declares are sent.
struct GameDataLocal {
  // The player's furniture, in one set for each design.
  List<Ref<StorageFurnitureSet>> kitchens, containers, tables, chairs, vendings, shelfs, floors, walls, wallDecos,
      decos, monthcards, f_second_floor, f_out_wall, f_rails, f_carpet, functions;

  Ref<UserIdListBean> followList;          // whom the player follows, with the friendship points; stored, no effect
  Ref<UserBlockStatusBean> blockBean;      // what the player is banned from
  List<Ref<PomMarketItem>> goods;          // goods on the player's stall
  List<Ref<PomItem>> priceList = nullptr;  // usual prices of goods, for a buy order
  Ref<UserLogBean> userLog;                // what the player has done, for the operators; stored, no effect
};

struct GameData : PomBaseBean, GameDataLocal {
  static constexpr int firstRestaurantSide = 7;  // width and depth of a new restaurant, in cells

  static constexpr int LOG_TYPE_CRYSTALS = 0;
  static constexpr int LOG_TYPE_MANY_COINS = 1;
  static constexpr int LOG_TYPE_STAFF = 2;
  static constexpr int LOG_TYPE_INGREDIENT = 3;
  static constexpr int LOG_TYPE_FLOWER = 4;
  static constexpr int LOG_TYPE_ITEM = 5;
  static constexpr int LOG_TYPE_CONTRI = 6;
  static constexpr int LOG_TYPE_DISH = 7;
  static inline const Array<int> staffBaseScore = {10, 20, 30, 90, 150, 300, 500, 1000, 1500, 2000};  // index: star - 1

  Ref<UserData> userData;      // the player's name, level, balances and so on
  int restaurantXTileSum = 0;  // width of the restaurant in cells
  int restaurantYTileSum = 0;  // depth of the restaurant in cells
  int staffRoomXTileSum = 0;   // width of the staff room in cells
  int staffRoomYTileSum = 0;   // depth of the staff room in cells
  int familyRoomXTileSum = 0;
  int familyRoomYTileSum = 0;
  List<Ref<UserStaff>> staffList;
  List<Ref<Menu>> menuList;                                // how far the player has got with each dish
  List<Ref<StaffCollectionInfo>> collectionList;           // the album: all girls that the player ever had
  List<Ref<StorageFurniture>> storageFurnitureList;        // all pieces, in the rooms and in the warehouse
  List<Ref<GiftBean>> gifts;                               // presents for girls and guests
  List<Ref<CookingSequence>> cookSequenceList;             // what is being cooked
  List<Ref<DishUpgradeSequence>> dishUpgradeSequenceList;  // what is being researched
  List<Ref<ExploreSequence>> exploreSequenceList;          // explorations under way
  List<Ref<ExploreMap>> exploreMapExp;                     // how well the player has explored each area
  List<Ref<SpCustomerRecord>> foundSpCustomers;            // special guests whom the player has met
  List<Ref<FurnitureCDBean>> furnitureCds;                 // when each piece of furniture was last used
  List<Ref<PomTutorBean>> finishedTutor;                   // how far the player has got in each lesson and story
  Array<bool> levelRewardGetted = Array<bool>(10);         // whether each reward for a new level was claimed
  Array<bool> parkingPlace = Array<bool>(10);              // whether each parking place is unlocked
  int itemExpandSum = 0;                                   // how often the warehouse was enlarged
  int staffExpandSum = 0;      // how often the number of girls was raised, as a row in the table of limits
  int furnitureExpandSum = 0;  // how often the room for furniture was enlarged; stored, no effect
  int marketStorageExpandSum = 0;
  bool firstCoinRollUsed = false;
  int64_t lastRequestBorrowStaffTime = 0;  // when the player last asked to borrow a girl
  int64_t lastRequestWorkTime = 0;  // when a request for part-time work was last accepted here; stored, no effect
  List<int> pkRec;                  // players with whom the player has had a duel today
  Array<bool> rateReward = Array<bool>(7);  // whether the reward for each rating was claimed
  int64_t lastRateCafeTime = 0;             // when the player last got a reward for the restaurant's rating
  int feverProgress = 0;                    // points of the party's gauge
  int lastRewardLevel = 0;
  int64_t lastUpdateTime = 0;
  int rollCardTotal = 0;
  int rollCardCurrent = 0;
  int rollCardStarCurrent = 0;
  int rollCardLastCombo = 0;
  int64_t loginTime = 0;
  int64_t restaurantRateTime = 0;
  int followCount = 0;  // how many players the player follows
  int vendingSum = 0;   // how many take-out counters the player has
  int rollTime = 1;     // how often the player has turned the wheel of fortune; the VIP level limits this
  int lastRefreshDay = 0;
  int dailyActive = 0;
  Array<bool> dailyRewardGetted = Array<bool>(5);  // whether each reward for today's activity was claimed
  List<Ref<DailyEventBean>> dailyEvent;            // what happens today
  Ref<RateRecord> rateRecord;                      // players whom the player has rated
  List<std::string> oneTimeRecord;                 // marks for what happens only once
  List<std::string> sysMailRecord;                 // marks for system mails that the player has got
  List<int> wheesItem;                             // the twelve prizes on the wheel of fortune
  List<Ref<WishBean>> myWish;                      // the player's list of wishes
  Ref<ManagerSettings> managerSettings;            // looks of the restaurant's manager
  List<int> chatList;     // players with whom the player has private chats, the last one first, at most 25
  int popupNoticeId = 0;  // the newest notice that the player has seen
  int currAdsId = 0;      // the advertisement that runs in the restaurant; stored, no effect
  int currAdsLevel = 0;
  int64_t adsFinishTime = 0;  // when this advertisement ends; stored, no effect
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
  Array<bool> availablePlace = Array<bool>(10);  // whether each place of the stall is available
  List<int> promoteUsers;
  int assisatntId = -1;
  int fortuneCatId = 0;           // row in the table of the fortune cat for the next draw
  bool fortuneCatIsOpen = false;  // whether the fortune cat is open
  bool fireworksOn = true;        // setting: show other players' fireworks
  bool danmuOn = true;            // setting: show bullet comments
  bool allPushOn = true;
  bool pushSellOutOn = true;  // setting: notify the player when the cabinets are empty
  bool pushAPOn = true;       // setting: notify the player when the girls have recovered
  bool pushCookOn = true;     // setting: notify the player when a dish is ready
  bool pushResearchOn = true;
  bool pushExploreOn = true;           // setting: notify the player when an exploration is over
  bool loadGifOnMobileNetwork = true;  // setting: load moving profile pictures without WLAN, too
  int64_t last_be_request_time = 0;
  int64_t lastOnlineTime = 0;
  bool showIncodeOn = false;      // setting: others may see the player's invite code
  bool showFamilyOn = true;       // setting: others may see the player's family
  bool autoOfflineSellOn = true;  // setting: the restaurant goes on selling while the player is offline
  bool dishToContainerOn = true;  // setting: finished dishes go into the cabinets, and not into the store
  Ref<SocialActivityRecord> socialRecords;
  Ref<HandleActionSet> myHandleAction;  // help that the player has given to friends, and girls borrowed from them
  Ref<RevenueRecBean> revenueRec;       // income of each day
  List<Ref<PointsBean>> points;
  List<Ref<ExchangeRecBean>> exchangeRec;  // how often the player has exchanged each thing
  bool allowOfflineBusiness = true;
  Ref<ActivitySakuraBean> activitySakura;
  List<Ref<TrainingSequence>> trainingSq;
  bool isFirstNikeName = true;  // whether the player has never changed the name; stored, no effect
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
  int64_t monthCardCD = 0;  // from when the player can harvest the diamond tree again
  bool isFirstCrystalRollOne = true;
  bool realname = false;
  bool realname2 = false;  // whether the player's real name is certified
  std::string reg_phone;   // phone number that is bound to the account
  List<int> beginnerGetItemIdList;
  Ref<PomDailyTimes> freeCoinRollTimes;              // how often the player has drawn girls for free today
  int64_t lastFreeCrystalsRollTime = 0;              // when the player last drew for free at a pool for crystals
  Array<int> crystalsGuaranteeCount = {1, 1, 1, 1};  // how close each draw for crystals is to a guaranteed girl
  List<int> crystalsGuaranteeCountPro;               // the same for each of the event pools
  int64_t todayFreeCoinRollCD = 0;                   // when the player last drew for free at the pool for coins
  Ref<PomDailyTimes> handleStaffDailyTimes;          // how often the player has helped friends' girls today
  Ref<PomDailyTimes> handleKitchenDailyTimes;        // how often the player has helped at friends' stoves today
  Ref<PomDailyTimes> rollItemDailyTimes;
  Ref<PomDailyTimes> reapFriendMonthCardTimes;     // how often the player has harvested friends' diamond trees today
  Ref<PomDailyTimes> adjustHelpTimes;              // how often the player has set the heat for friends today
  List<Ref<PomBuyPackageTimes>> packageTimesList;  // how often the player has bought each package
  float dishPricePercent = 1;                      // price of all dishes, as a multiple of the usual one
  int weather_type = -1;                           // kind of weather in the restaurant
  int weather_level = 0;
  int weather_wind_level = 0;               // strength of the wind
  int messageAuthType = 0;                  // who may write on the player's message board
  int developerChannel = 0;                 // the public chat channel that the player has chosen
  List<Ref<PomPublicChannel>> channelList;  // channels of other players that the player has joined
  int64_t uid = 0;                          // the number in the last id that this device made
  List<Ref<PomMarketBuy>> buyList;          // what the player wants to buy at the market

  GameData();
  explicit GameData(const List<Ref<Menu>>& menuList);  // with the rooms of a new restaurant

  // ---- after a record has arrived (game_data_trim.cpp)
  // Removes what the tables don't know. To be called once for each record, because it begins with `preLoad`.
  void trim();
  void preLoad();  // removes unknown furniture and adds the rest to the sets
  void clear();

  // ---- blocks (game_data.cpp)
  Ref<GameDataStorageBlock> getStorageBlock();  // this function and the next create a block that is missing
  Ref<GameDataMatshopBlock> getMatshopBlock();
  Ref<GameDataStaffBlock> getStaffBlock() const { return staffBlock; }
  Ref<GameDataTaskBlock> getTaskBlock() const { return taskBlock; }
  Ref<GameDataWorkBlock> getWorkBlock() const { return workBlock; }
  Ref<GameDataContestBlock> getContestBlock() const { return contestBlock; }
  void setStorageBlock(const Ref<GameDataStorageBlock>& block) { storageBlock = block; }
  void setMatshopBlock(const Ref<GameDataMatshopBlock>& block) { matshopBlock = block; }
  void setStaffBlock(const Ref<GameDataStaffBlock>& block) { staffBlock = block; }
  void setTaskBlock(const Ref<GameDataTaskBlock>& block) { taskBlock = block; }
  void setWorkBlock(const Ref<GameDataWorkBlock>& block) { workBlock = block; }
  void setContestBlock(const Ref<GameDataContestBlock>& block) { contestBlock = block; }

  // ---- identity (game_data.cpp)
  Ref<UserData> getUserData() const { return userData; }
  void setUserData(const Ref<UserData>& data) { userData = data; }
  int getUserId() const;
  int getUserSource() const;
  std::string getNickName() const;
  void setNickName(const std::string& name);
  bool isFirstNikeNamed() const { return isFirstNikeName; }
  void setFirstNikeName(bool first) { isFirstNikeName = first; }
  std::string getCafeName() const;
  void setCafeName(const std::string& name);
  std::string getSign() const;
  void setSign(const std::string& sign);
  int getAvatar() const;
  void setAvatar(int avatar);
  int getGender() const;
  void setGender(int gender);  // for scripts
  int getTimeZone() const;
  int getLan() const;
  void setLan(int language);  // for scripts
  Ref<UserStatus> getUserStatus() const;
  void setUserStats(const Ref<UserStatus>& userStatus);   // for scripts
  void setUsetExtraInfo(const Ref<UserExtraInfo>& info);  // for scripts
  int getCheckInDaySum() const;
  int64_t getActiveTime() const;             // for scripts
  void addActiveTime(int64_t milliseconds);  // for scripts
  int64_t getNextUID();                      // id for a new piece, dish or girl; it never equals one of another player

  // ---- counters and levels (game_data.cpp)
  int getRewardCrystals() const;
  void setRewardCrystals(int crystals);
  int getBoughtCrystals() const;
  void setBoughtCrystals(int crystals);
  int getTotalCrystals() const { return getRewardCrystals() + getBoughtCrystals(); }
  int getFriendshipValue() const;
  void setFriendshipValue(int value);
  int getSocialPt() const;  // for scripts
  void setSocialPt(int value);
  void addSocialPt(int value);
  int64_t getExp() const;
  void setExp(int64_t exp);
  void addExp(int exp);
  int getRestaurantLevel() const { return getRestaurantLevel(getExp()); }
  static int getRestaurantLevel(int64_t exp);
  bool isLevelRewardGetted(int id) const { return id >= levelRewardGetted.size() || levelRewardGetted[id]; }
  void setLevelRewardGetted(int id) { levelRewardGetted[id] = true; }
  int getVipExp() const;
  void addVipExp(int exp);  // also raises the limits of the day
  int getVipLevel() const { return getVipLevel(getVipExp()); }
  static int getVipLevel(int exp);
  int getVIPPercent() const;       // can be above 100
  Ref<VIPBean> getVipDef() const;  // what the VIP level allows
  int getFollowLimit() const;
  int getBorrowLimit() const;
  int getGpLimit() const;  // the most popularity; depends on the furniture in the restaurant and on the VIP level

  // ---- the rooms, and what their size allows (game_data_storage.cpp)
  int getRestaurantXTileSum() const { return restaurantXTileSum; }
  int getRestaurantYTileSum() const { return restaurantYTileSum; }
  int getStaffRoomXTileSum() const { return staffRoomXTileSum; }
  int getStaffRoomYTileSum() const { return staffRoomYTileSum; }
  void setRestaurantXTileSum(int cells) { restaurantXTileSum = cells; }
  void setRestaurantYTileSum(int cells) { restaurantYTileSum = cells; }
  void setStaffRoomXTileSum(int cells) { staffRoomXTileSum = cells; }
  void setStaffRoomYTileSum(int cells) { staffRoomYTileSum = cells; }
  int getItemExpandId() const { return itemExpandSum; }
  int getStaffExpandId() const { return staffExpandSum; }
  int getFurnitureExpandId() const { return furnitureExpandSum; }
  void setItemExpandId(int id) { itemExpandSum = id; }
  void setStaffExpandId(int id) { staffExpandSum = id; }
  void setFurnitureExpandId(int id) { furnitureExpandSum = id; }
  int getExpandTimes() const { return restaurantXTileSum + restaurantYTileSum - 2 * firstRestaurantSide; }
  int getUnlockedParkingPlaceSum() const { return countSet(parkingPlace); }
  Ref<Expand_RestaurantBean> getCurrExpandRestaurantBean() const;  // the first row if the size is unknown
  int getMaxWorkStaffSum() const;
  int getMaxRestStaffSum() const;
  int getMaxKitchenSum() const;
  int getMaxContainerSum() const;

  // ---- items and clothes (game_data_storage.cpp)
  List<Ref<StorageItem>> getStorageItemList();
  List<Ref<StorageItem>> getStorageItemList(int type);
  int getItemTypeSum(int type) { return getStorageItemList(type).size(); }  // for scripts; stacks, not pieces
  int getMainIngredientSum(int id);                                         // for scripts
  static List<Ref<DressDefBean>> getCostomeDefList(int type);               // null for types that aren't worn
  static Ref<DressDefBean> getCostumeDef(int type, int id);
  List<Ref<StorageCostume>> getStorageCostumeList() const;
  Ref<StorageCostume> getStorageCostume(int type, int id) const;
  int getStorageCostumeSum(int type) const;
  int getStorageCostumeSum(int type, int id) const;
  Ref<StorageCostume> getDressFor(int64_t staffUid) const;  // for scripts
  Ref<StorageCostume> getHeadFor(int64_t staffUid) const;   // for scripts
  Ref<StorageCostume> getFaceFor(int64_t staffUid) const;   // for scripts
  void addCostume(const Ref<StorageCostume>& costume) { getStorageCostumeList().add(costume); }
  void addCostumes(const List<Ref<StorageCostume>>& costumes) { getStorageCostumeList().addAll(costumes); }
  // for scripts
  bool removeStorageCostume(int type, int id) { return getStorageCostumeList().remove(getStorageCostume(type, id)); }

  // ---- furniture (game_data_furniture.cpp)
  static List<Ref<FurnitureDefBean>> getFurnitureDefList(int type);    // null for a type without a table
  static Ref<FurnitureDefBean> getFurnitureDef(int type, int id);      // finds the row by its `Id`
  static Ref<FurnitureDefBean> getFurnitureDefBean(int type, int id);  // finds the row by its index; logs a wrong one
  Ref<FurnitureDefBean> getFurnitureDefBean(const Ref<StorageFurniture>& piece) const;
  List<Ref<StorageFurniture>> getStorageFurnitureList() const { return storageFurnitureList; }
  List<Ref<StorageFurniture>> getStorageFurnitureList(int type, int id) const;
  Ref<StorageFurniture> getStorageFurniture(int type, int id) const;
  Ref<StorageFurniture> getStorageFurniture(int64_t uid) const;
  Ref<StorageFurniture> getFurniture(int64_t uid) const { return getStorageFurniture(uid); }  // for scripts
  // This function and the next also update the sets. The two after them don't.
  void addFurniture(const Ref<StorageFurniture>& piece);
  void removeFurniture(const Ref<StorageFurniture>& piece);
  void addStorageFurnitures(const List<Ref<StorageFurniture>>& pieces) { storageFurnitureList.addAll(pieces); }
  bool removeStorageFurniture(int64_t uid) { return storageFurnitureList.remove(getStorageFurniture(uid)); }
  void setFurnitures(const List<Ref<StorageFurniture>>& pieces);       // fills the sets anew with these pieces
  List<Ref<StorageFurnitureSet>> getFurnitureSetList(int type) const;  // null for a type without sets
  Ref<StorageFurnitureSet> getFurnitureSet(int type, int id) const;
  Ref<StorageFurnitureSet> getFurnitureSetByList(int type, int id) const;  // a new set, which isn't stored
  int getFurnitureSetSum() const;                                          // for scripts; slots taken in the warehouse

  // ---- furniture in use (game_data_furniture.cpp)
  int getVendingId() const;     // design of the take-out counter in the restaurant; -1 if there is none
  bool setVendingSum(int sum);  // for scripts; returns whether the number changed
  Ref<StorageFurniture> getFreeKitchen() const;  // a stove without a cook; null if there is none
  // Stoves of these cooks count as free.
  List<Ref<StorageFurniture>> getFreeKitchen(const List<int64_t>& exceptStaffUids) const;
  bool couldUseFurniture(const Ref<StorageFurniture>& piece, const Ref<UserStaff>& staff, int64_t time) const;
  // Gives the girl the piece's energy or favour, unless the piece is cooling down. With `fromClient` this isn't
  // checked, because the server has allowed it already.
  bool useFurniture(const Ref<StorageFurniture>& piece, const Ref<UserStaff>& staff, int64_t time, bool fromClient);
  void useFurniture(int64_t uid, int64_t time);  // only stores the time
  int64_t getLastUseTime(int64_t uid) const;     // for scripts

  // ---- girls (game_data_staff.cpp)
  List<Ref<UserStaff>> getStaffList() const { return staffList; }
  int getStaffSum() const { return staffList.size(); }
  Ref<UserStaff> getStaff(int64_t staffUid) const;
  Ref<UserStaff> getStaffById(int id) const;
  List<Ref<UserStaff>> getStaffByTemplateId(int templateId) const;
  bool addUserStaff(const Ref<UserStaff>& staff);                         // for scripts
  void addStaff(const Ref<UserStaff>& staff, const std::string& reason);  // `reason` goes to the log
  void addStaffs(const List<Ref<UserStaff>>& newStaffs) { staffList.addAll(newStaffs); }
  void addStaffs(const List<Ref<UserStaff>>& newStaffs, const std::string& reason);
  void removeStaff(int64_t staffUid);
  void addUserLog(const std::string& log, int type) const;
  // This function and the next are about the player of this device, even if this is another player's record.
  int getMaxStaffSum() const;
  int getNextMaxStaffSum() const;
  int getStffTopLevel() const;                    // for scripts
  int getStaffTopQuality() const;                 // for scripts
  Ref<UserStaff> getTopFavStaff(int rank) const;  // for scripts; `rank` counts from 0

  // ---- the book of all girls that the player ever had (game_data_staff.cpp)
  List<Ref<StaffCollectionInfo>> getStaffCollectionList() const { return collectionList; }
  int getStaffCollectionListSum() const { return collectionList.size(); }  // for scripts
  bool addCollection(const Ref<StaffCollectionInfo>& info);                // false if she is in it already
  Ref<StaffCollectionInfo> getCollection(int id) const;
  Ref<StaffCollectionInfo> getPrevCollection(int id) const;  // for scripts
  Ref<StaffCollectionInfo> getNextCollection(int id) const;  // for scripts

  // ---- dishes (game_data_kitchen.cpp)
  List<Ref<Menu>> getMenuList() const { return menuList; }
  void setMenuList(const List<Ref<Menu>>& list) { menuList = list; }
  Ref<Menu> getMenu(int id) const;
  bool isMenuUnlocked(int id) const;  // also true if the player's list doesn't have the dish
  int getUnlockedMenuSum() const { return unlockedMenus().size(); }
  void unlockMenu(int id);
  Ref<Menu> getBestMenu() const;             // for scripts; by stars, then by price
  int contestContainDish(int dishId) const;  // its score in the running contest; -1 if it has none

  // ---- cooking, research and exploration under way (game_data_kitchen.cpp)
  List<Ref<CookingSequence>> getCookSequenceList() const { return cookSequenceList; }
  Ref<CookingSequence> getCookingSequence(int64_t uid) const;
  Ref<CookingSequence> getCookingSequenceByKitchen(int64_t kitchenUid) const;
  Ref<CookingSequence> getCookingSequenceByStaff(int64_t staffUid) const;
  void addCookSequence(const Ref<CookingSequence>& job) { cookSequenceList.add(job); }
  bool removeCookSequence(int64_t uid) { return cookSequenceList.remove(getCookingSequence(uid)); }
  List<Ref<DishUpgradeSequence>> getDishUpgradeSequenceList() const { return dishUpgradeSequenceList; }
  Ref<DishUpgradeSequence> getDishUpgradeSequence(int dishId) const;
  Ref<DishUpgradeSequence> getDishUpgradeSequence(int64_t uid) const;
  Ref<DishUpgradeSequence> getDishUpgradeSequencebyStaff(int64_t staffUid) const;
  void addDishUpgradeSequence(const Ref<DishUpgradeSequence>& job) { dishUpgradeSequenceList.add(job); }
  bool removeDishUpgradeSequence(int64_t uid) { return dishUpgradeSequenceList.remove(getDishUpgradeSequence(uid)); }
  List<Ref<ExploreSequence>> getExploreSequenceList() const { return exploreSequenceList; }
  void setExploreSequenceList(const List<Ref<ExploreSequence>>& list) { exploreSequenceList = list; }
  Ref<ExploreSequence> getExploreSequence(int64_t uid) const;
  void addExploreSequence(const Ref<ExploreSequence>& run) { exploreSequenceList.add(run); }
  void removeExplore(int64_t uid) { exploreSequenceList.remove(getExploreSequence(uid)); }

  // ---- the rating (game_data_rating.cpp). Each part scores up to 200, the whole up to 100
  int getDishScore() const;
  int getStaffScore() const;  // also stores each girl's own score in her record
  int getFurnitureScore() const;
  int getCafeTotalScore() const;
  // `ID` of a row in the table of ratings. The next three functions return the index of a row.
  int getCafeRateLevel() const;
  int getDishRateLevel() const;           // for scripts
  int getStaffRateLevel() const;          // for scripts
  int getCafeFurnitureRateLevel() const;  // for scripts
  void setRateRewardGetted(int rateLevel) { rateReward[rateLevel] = true; }
  void setLastRateCafeTime(int64_t time) { lastRateCafeTime = time; }

  // ---- other players (game_data_social.cpp)
  void addChennelList(const Ref<PomPublicChannel>& channel) { channelList.add(channel); }
  void delChennelList(int channelId) { channelList.remove(channelOf(channelId)); }
  bool isInChennelList(int channelId) const { return bool(channelOf(channelId)); }
  Ref<UserIdListBean> getFollowList() const { return followList; }
  void setFollowList(const Ref<UserIdListBean>& list) { followList = list; }
  void setFollowCount(int count);  // in the profile, too
  Ref<UserBlockStatusBean> getBlockInfo() const { return blockBean; }
  void setBlockInfo(const Ref<UserBlockStatusBean>& bean);  // does nothing if `bean` is null
  void addPrivateChatSession(int userId);
  void chatToTop(int userId);
  void removePrivateChatSession(int userId) { chatList.remove(userId); }

  // ---- the market (game_data_social.cpp)
  List<Ref<PomMarketItem>> getMyMarketGoods() const { return goods; }
  void setMyMarketGoods(const List<Ref<PomMarketItem>>& list) { goods = list; }
  void removeMyMarketGoods(const Ref<PomMarketItem>& item);
  List<Ref<PomMarketBuy>> getMyMarketWants() const { return buyList; }
  void setMyMarketWants(const List<Ref<PomMarketBuy>>& list) { buyList = list; }
  void removeMyMarketWants(const Ref<PomMarketBuy>& order);  // for scripts
  List<Ref<PomItem>> getMyMarketWantsPrice() const { return priceList; }
  void setMyMarketWantsPrice(const List<Ref<PomItem>>& list) { priceList = list; }
  int getMyMarketWantPrice(int type, int id) const;                       // 0 if the server has sent none
  int getmaxGoodsPublishSum() const { return countSet(availablePlace); }  // for scripts

  // ---- markers for what happens only once, the manager's looks, log and advert (game_data_social.cpp)
  // for scripts; this function and the next return false if the marker exists already
  bool addSysMailRecord(const std::string& marker);
  bool addOneTimeRecord(const std::string& marker);                                      // for scripts
  void removeOneTimeRecord(const std::string& marker) { oneTimeRecord.remove(marker); }  // for scripts
  Ref<ManagerSettings> getManagerSettings() const { return managerSettings; }
  void setManager(const std::string& managerStr);  // for scripts
  Ref<UserLogBean> getUserLog() const { return userLog; }
  void setUserLog(const Ref<UserLogBean>& log) { userLog = log; }
  void startAds(int adsId, int level, int64_t finishTime);  // for scripts

  // ---- gifts and wishes (game_data_tallies.cpp)
  Ref<GiftBean> getGift(int giftId) const;
  void addGift(const Ref<GiftBean>& gift);
  void addGift(int giftId, int sum = 1);
  bool subGift(int giftId);                                      // removes one
  void addWish(const Ref<WishBean>& wish) { myWish.add(wish); }  // for scripts
  void setWishes(const List<Ref<WishBean>>& list) { myWish = list; }
  // for scripts; reads the format of `getMyWishStr`; if it is wrong, throws and changes nothing
  void setWishes(const std::string& text);
  void setWishSend(const Ref<WishBean>& wish);  // for scripts
  void removeMyWish(const Ref<RewardBean>& reward);
  std::string getMyWishStr() const;  // for scripts

  // ---- special guests (game_data_tallies.cpp)
  void addNewUnlockedSpCustomer(const Ref<SpCustomerRecord>& record) { foundSpCustomers.add(record); }
  // for scripts; replaces the record of a guest whom the player has met before
  void addSpCustomerRec(const Ref<SpCustomerRecord>& record);
  Ref<SpCustomerRecord> getSpCustomerRecord(int customerId) const;
  List<Ref<SpCustomerRecord>> getUnlockedSpCustomer(int placeId) const;  // for scripts; all whom the player met there
  List<Ref<SpCustomerRecord>> getUnlockedSpCustomers() const;            // for scripts; without the four visitors
  List<Ref<SpCustomerRecord>> getUnlockedSpecialCustomers() const;       // for scripts; those four, unlocked or not
  int getExchangeSpCustomerSum() const;                                  // for scripts

  // ---- exchanges, income, purchases, draws (game_data_tallies.cpp)
  Ref<ExchangeRecBean> getExchangeRecord(int exchangeId) const;  // for scripts
  Ref<ExchangeRecBean> addExchangeRecord(int exchangeId);        // for scripts
  Ref<RevenueRecBean> getRevenueRec() const { return revenueRec; }
  void setRevenueRec(const Ref<RevenueRecBean>& rec) { revenueRec = rec; }
  void addRevenue(int64_t time, int type, int amount);
  void addRevenue(int type, int amount);  // earned now
  // One entry for each day; days without income are added to the record.
  List<Ref<Revenue>> getRevenues(int fromDay, int toDay);
  int getPackAgeBuyTime(int packageId);
  // Adds a counter if there is none.
  Ref<PomBuyPackageTimes> getPackAgeBuyTime(const Ref<DiscountPackageDefBean>& package);
  int getRollSpec(int index);  // the number of the next draw from this pool, from 1 to 10
  void addRollSpecTimes(int index);

 private:
  static int countSet(const Array<bool>& flags);
  void fillFurnitureSet(List<Ref<StorageFurnitureSet>> sets, const Ref<StorageFurniture>& piece);
  List<Ref<Menu>> unlockedMenus() const;
  Ref<PomPublicChannel> channelOf(int channelId) const;
};

}  // namespace game
