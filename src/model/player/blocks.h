// The player's record, part by part.
#pragma once
#include "model/beans/counters.h"
#include "model/beans/family.h"
#include "model/beans/goals.h"
#include "model/beans/items.h"
#include "model/beans/shops.h"
#include "model/beans/wish.h"
#include "wire/pom_base_bean.h"

namespace game {

struct PomActive;
struct PomCollect;
struct PomCustomer;
struct PomFightPoint;
struct PomFightTeam;
struct PomStaffBirthday;
struct PomStaffShopping;
struct PomTakeoutOrderBean;
struct PomTakeoutOrderIgnore;
struct PomTakeoutOrderRide;
struct PomThemeHistory;
struct RewardBean;
struct UserStaffTrain;
struct UserStaffTrainCD;

// What the parts have in common.
struct GameDataBaseBlock : PomBaseBean {};

// Guests, questions, month card, wish tree, fish box, adverts.
struct GameDataBlock : GameDataBaseBlock {
  List<Ref<PomCustomer>> customerList;  // the special customers the player has met
  Array<std::string> fanGroupName = {"未分组", "分组1", "分组2", "分组3", "分组4"};
  int64_t returnActiveOverTime = 0;      // end time (server ms) of the returning-player activity
  int64_t favStaffUid = -1;              // uid of the player's favourite staff member
  List<int> overStaffQuestionIdList;     // ids of staff questions already answered
  List<int> overCustomerQuestionIdList;  // ids of customer questions already answered
  Ref<PomDailyTimes> staffQuestionTimes = make<PomDailyTimes>();       // staff questions asked today
  Ref<PomDailyTimes> customerQuestionTimes = make<PomDailyTimes>();    // customer questions asked today
  Ref<PomMonthCardFriend> selfMonthCard = make<PomMonthCardFriend>();  // the player's own month-card tree
  Ref<PomWishTree> wishTree = make<PomWishTree>();
  Ref<PomDailyTimes> wishDaily = make<PomDailyTimes>();   // wishes granted to friends today
  List<int> wishDailyUserIdList;                          // ids of the friends whose wish the player granted today
  Ref<PomCatBox> catBox = make<PomCatBox>();              // the player's fish box
  Ref<PomDailyTimes> feedDaily = make<PomDailyTimes>();   // friends' fish boxes fed today
  List<int> feedUserIdList;                               // ids of the friends whose fish box the player fed today
  bool adOn = false;                                      // rewarded adverts are offered to this player
  Ref<PomChargeValue> adCharge = make<PomChargeValue>();  // recharging number of advert views available
  Ref<PomDailyTimes> adClearDailyTimes = make<PomDailyTimes>();  // rewarded advert views used today
  int lastResetCheckinMonth = -1;                                // month in which the daily check-in was last reset
  int64_t cumulativeOnlineTime = 0;                              // accumulated online time in ms
  int64_t cumulativeOfflineTime = 0;                             // accumulated offline time

  bool geticonvisible() const;  // a special customer is unlocked, so their book has a button
};

// The material shop.
struct GameDataMatshopBlock : GameDataBaseBlock {
  int shopLevel = 1;                    // material-shop level
  List<Ref<PomMatshopItemBean>> items;  // items offered
  bool levelUpRoundUp = false;          // the materials of the next shop upgrade have already been handed in
};

// Dishes, materials, items, clothes.
struct GameDataStorageBlock : GameDataBaseBlock {
  List<Ref<PomStorageCategoryDishBean>> dishCategories;  // dishes in storage
  Ref<PomStorageCategoryMaterialBean> materialCategory = make<PomStorageCategoryMaterialBean>();
  int addStorageLengthTimes = 1;            // storage expansions done
  bool addStorageLengthRoundUp = false;     // the materials of the next storage expansion have already been handed in
  int itemStorageLevel = 1;                 // warehouse level
  bool itemStorageRoundUp = false;          // the materials of the next warehouse upgrade have already been handed in
  List<Ref<StorageItem>> storageItemList;   // general items that count against the warehouse limit
  List<Ref<StorageItem>> noLengthItemList;  // general items kept without limit
  List<Ref<StorageCostume>> storageCostumeList;              // owned costumes (clothes, head wear, face wear)
  List<Ref<StorageStaffRoomItem>> storageStaffRoomItemList;  // owned staff-room items
  List<Ref<PomCollect>> collect;                             // collection entries: `collectId`, `rewarded`
  List<Ref<StorageDish>> container;  // dishes standing in the restaurant's serving containers, for sale

  // ---- dishes in the store
  Ref<PomStorageCategoryDishBean> getDishCategory(int foodType) const;
  Ref<StorageDish> getStorageDish(int dishId) const;
  void addStorageDish(const Ref<StorageDish>& dish);
  void subStorageDish(int dishId, int sum, bool isFirstUseSkin);  // or else shining ones go last

  // ---- dishes on the shelves
  int getShelfCapacity() const { return sumOf(container); }  // how many stand there, not how many fit
  Ref<StorageDish> getShelfDish(int dishId) const;
  void addShelfDish(const Ref<StorageDish>& dish);
  void subShelfDish(int dishId, int sum);

  // ---- ingredients; a stack stays when it's used up
  int getAllMaterialCount() const { return materialCategory->getSum(); }
  Ref<StorageMaterial> getMaterial(int id) const;
  void addMaterialCategories(const Ref<StorageMaterial>& item);
  void subStorageMaterial(int id, int sum);

  // ---- other items; their kind decides in which of the two lists they lie
  Ref<StorageItem> getItem(int type, int id) const;
  void addItem(const Ref<StorageItem>& item);
  bool subItem(int type, int id, int sum);  // all or nothing

 private:
  List<Ref<StorageItem>> itemListOf(int type, int id) const;
};

// Tasks, achievements, activities.
struct GameDataTaskBlock : GameDataBaseBlock {
  int64_t lastClearActiveTaskTime = 0;
  List<int> clearActiveTaskIds;  // ids of the vitality reward rows already claimed since that reset
  int activeNum = 0;             // vitality points collected
  int64_t lastSyncDailyTaskTime = 0;
  Ref<PomTaskMainline> mainline;                          // the current main-line task with its child steps and status
  List<Ref<PomTask>> dailies;                             // today's daily tasks
  List<Ref<PomTaskAchievement>> achievementTasks;         // achievement tasks in progress
  List<Ref<PomAchievementHistory>> achievementHistories;  // highest level reached per achievement group
  List<Ref<PomActive>> actives;                           // the activities open for the player
  List<Ref<PomTaskStaff>> staffTaskPool;                  // staff commissions on offer
  List<Ref<PomTaskStaff>> claimStaffTaskList;             // staff commissions taken
  Ref<PomDailyTimes> claimStaffTaskNum = make<PomDailyTimes>();   // commissions taken today
  Ref<PomDailyTimes> showStaffTaskNum = make<PomDailyTimes>();    // commission offers revealed today
  Ref<PomDailyTimes> removeStaffTaskNum = make<PomDailyTimes>();  // commission offers refused today
  List<Ref<PomTask>> branchTaskList;                              // open branch tasks
  List<int> overBranchTaskIdList;                                 // template ids of finished branch tasks
  List<Ref<PomTaskCustomer>> customerTaskList;                    // tasks of special customers
  Ref<PomSecretOrder> secretOrder = make<PomSecretOrder>();       // the secret order: `resId`, `show`, `refreshTime`
};

// The cooking contest.
struct GameDataContestBlock : GameDataBaseBlock {
  int64_t createTime = 0;  // start of the current contest
  int contestId = -1;
  int interval = 0;
  int group = -1;
  List<Ref<PomTaskContest>> taskList;  // the contest tasks (score, total score, type and effect)
  List<Ref<RewardBean>> rewardFirst;   // rewards of the first place
  List<Ref<RewardBean>> rewardAu;      // rewards of the gold tier
  List<Ref<RewardBean>> rewardAg;      // rewards of the silver tier
  List<Ref<RewardBean>> rewardCu;      // rewards of the bronze tier
  int countFirst = 0;                  // places in the first tier
  int countAu = 0;                     // places in the gold tier
  int countAg = 0;                     // places in the silver tier
  int countCu = 0;                     // places in the bronze tier
  int64_t start_time = 0;
  int64_t end_time = 0;
  int64_t next_time = 0;  // start of the next contest
};

// The contract.
struct GameDataContractBlock : GameDataBaseBlock {
  Ref<PomDailyTimes> expWeekLimit = make<PomDailyTimes>(PomDailyTimes::RECOVER_TYPE_WEEK, 5);
  List<Ref<PomContract>> contractList;  // the contract seasons
  List<Ref<PomTaskContract>> taskList;  // contract tasks (a `PomTask` with `phase` and `type`)
  int64_t lastTaskUpdateTime = 0;

  int getnowindex() const;  // of the season that runs; -1 between two
};

// The girls' trainings, outings, stories and birthdays.
struct GameDataStaffBlock : GameDataBaseBlock {
  List<Ref<UserStaffTrain>> trains;          // running staff trainings
  List<Ref<PomStaffShopping>> shoppingList;  // shopping trips per staff and trip
  List<int> staffStoryHistoryList;           // ids of the staff stories the player has viewed
  List<int> staffStoryUnlockList;            // ids of the staff stories unlocked on the server
  List<int> staffStoryRewardedList;          // ids of the staff stories whose reward was claimed
  List<Ref<UserStaffTrainCD>> trainCDList;   // cool-downs of training furniture: `furnitureUid`, `nextUseTime`
  List<Ref<PomStaffBirthday>> birthdayList;  // staff birthday records
};

// The player's own part in the family.
struct GameDataFamilyBlock : PomBaseBean {
  bool familyOpen = false;  // the family feature is open for the player
  int badge = 0;
  List<int> familyMailReadIds;                                // ids of the family mails the player has read
  List<Ref<PomDailyTimesForItem>> donateTimesList;            // donation counters, one per item
  Ref<PomDailyTimes> wishDailyTimes = make<PomDailyTimes>();  // family wishes made today
  List<int> shopBuyHistory;                         // ids of the family-shop goods bought in the current shop period
  List<Ref<PomFamilyCookingSequence>> dishSeqList;  // the player's cooking jobs in the family kitchen
  Ref<PomFamilyMission> familyMission = make<PomFamilyMission>();
  int lastFamilyContestId = -1;  // id of the last family contest the player took part in
  Ref<PomDailyTimes> rareRHelpDailyTime = make<PomDailyTimes>();
  Ref<PomDailyTimes> rareSRHelpDailyTime = make<PomDailyTimes>();
  Ref<PomDailyTimes> rareSSRHelpDailyTime = make<PomDailyTimes>();
  Ref<PomDailyTimes> rareURHelpDailyTime = make<PomDailyTimes>();
  Ref<PomDailyTimes> staffChipSeekHelpDailyTime = make<PomDailyTimes>();
  int64_t lastStaffChipSeekHelpTime = -1;               // server time of the last such chat request
  List<Ref<PomFamilyPShopTimes>> familyPShopTimesList;  // purchase counters of the family personal shop
};

// Take-out.
struct GameDataTakeoutBlock : GameDataBaseBlock {
  List<Ref<PomTakeoutOrderBean>> orders;  // the player's take-out orders
  List<Ref<PomTakeoutOrderRide>> rides;   // the player's delivery vehicles
  int64_t lastSeekHelpTime = 0;           // server time of the player's last take-out help request
  Ref<PomDailyTimes> seekHelpDailyTimes = make<PomDailyTimes>();  // take-out help requests made today
  Ref<PomDailyTimes> helpDailyTimes = make<PomDailyTimes>();      // take-out helps given to friends today
  int64_t lastHelpTime = 0;                                       // server time of the last help given
  List<Ref<PomTakeoutOrderIgnore>> ignoreList;                    // ignored order ids
};

// Layouts the player made, keeps and rated.
struct GameDataBlueprintBlock : PomBaseBean {
  int level = 0;         // blueprint capacity level
  List<int> mineIdList;  // ids of the blueprints the player published
  List<int> markIdList;  // ids of the blueprints the player collected
  List<int> likeIdList;  // ids of the blueprints the player rated
};

// The player's stalls.
struct GameDataMarketBlock : GameDataBaseBlock {
  int max = 5;                // stall positions unlocked in the player's market (of 10)
  bool inviteUnlock = false;  // one more stall position unlocked by invitations
  int level = 1;
  int64_t nextAdTime = 0;  // server time after which the player may advertise in the market again
  Ref<PomMarket> tavrMarket = make<PomMarket>();  // the market record of the developer account
  List<Ref<PomMarketItem>> tavrMarketItemList;    // goods of the developer account's market
  int64_t tavrMarketNextUpdateTime = 0;           // server time of the developer market's next refresh

  int unlockCount() const { return max + (inviteUnlock ? 1 : 0); }
};

// The mystic shop, theme draws, the melting pot.
struct GameDataShopBlock : GameDataBaseBlock {
  List<Ref<PomMysticShopItem>> mysticShopItemList;  // current offer of the mystic shop (item id, sold flag)
  int64_t mysticShopRefreshTime = 0;                // server time of the mystic shop's next automatic refresh
  Ref<PomDailyTimes> mysticShopForceRefreshTimes = make<PomDailyTimes>();  // manual mystic-shop refreshes used today
  List<Ref<PomThemeHistory>> themeHistoryList;                             // draws made per theme type and card
  int64_t smeltOverTime = -1;                                              // end time of the running recipe melt
  int smeltRecipeId = -1;                                                  // recipe being melted
  int smeltFavorability = 0;                                               // accumulated melting favour
  List<Ref<PomTimes>> smeltTimesList;                                      // how often each recipe was melted
};

// Work at friends' restaurants.
struct GameDataWorkBlock : GameDataBaseBlock {
  Ref<PomDailyTimes> times = make<PomDailyTimes>();  // help-out works the player did at friends' restaurants today
};

// Fights.
struct GameDataFightBlock : GameDataBaseBlock {
  bool fightOpen = false;                   // the fight feature is open for the player
  List<Ref<PomFightTeam>> fightTeamList;    // the player's fight teams, each a list of staff uids
  List<Ref<PomFightPoint>> fightPointList;  // stages played
  List<int> fightBoxRecord;                 // ids of the fight star boxes (rows of the fight-box table) already opened
};

// Activity missions.
struct GameDataMissionBlock : GameDataBaseBlock {
  int64_t lastClearActiveMissionTime = 0;
  List<int> clearActiveMissionIds;
  int activeNum = 0;
};

}  // namespace game
