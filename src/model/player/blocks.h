// The player's record, part by part.
#pragma once
#include "common/durations.h"
#include "model/beans/belongings/items.h"
#include "model/beans/belongings/shops.h"
#include "model/beans/belongings/wish.h"
#include "model/beans/counters.h"
#include "model/beans/deeds/goals.h"
#include "model/beans/family/missions.h"
#include "wire/pom_base_bean.h"

namespace game {

struct PomActive;
struct PomCollect;
struct PomCustomer;
struct PomFamilyCookingSequence;
struct PomFamilyPShopTimes;
struct PomFamilyShop;
struct FightPointDefBean;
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

  bool hasMinorsTimeLeft() const { return cumulativeOnlineTime <= kHour; }  // a day

  // For one he hasn't met: none if `cankong` (may be empty), else a locked stand-in that isn't kept.
  Ref<PomCustomer> getpomcustom(int cid, bool cankong) const;
  bool geticonvisible() const;  // a special customer is unlocked, so their book has a button
  bool cquestionisover(int id) const { return overCustomerQuestionIdList.contains(id); }
  bool squestionisover(int id) const { return overStaffQuestionIdList.contains(id); }
  bool canwish(int friendid) const { return !wishDailyUserIdList.contains(friendid); }
  bool canfish(int friendid) const { return !feedUserIdList.contains(friendid); }

  List<Ref<PomCustomer>> getCustomerList() const { return customerList; }
  void setCustomerList(const List<Ref<PomCustomer>>& value) { customerList = value; }
};

// The material shop.
struct GameDataMatshopBlock : GameDataBaseBlock {
  int shopLevel = 1;                    // material-shop level
  List<Ref<PomMatshopItemBean>> items;  // items offered
  bool levelUpRoundUp = false;          // the materials of the next shop upgrade have already been handed in

  Ref<PomMatshopItemBean> getMatShopItem_ById(int id) const;

  int getShopLevel() const { return shopLevel; }
  void setShopLevel(int value) { shopLevel = value; }
  List<Ref<PomMatshopItemBean>> getItems() const { return items; }
  void setItems(const List<Ref<PomMatshopItemBean>>& value) { items = value; }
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

  // ---- freshly cooked dishes; what doesn't fit goes to the other place
  void addDish(const Ref<StorageDish>& dish);                     // to the shelves
  void addDish2(const Ref<StorageDish>& dish);                    // to the store
  void addDishParted(const Ref<StorageDish>& dish, int shelved);  // so many into the cabinets

  // ---- dishes in the store
  Ref<PomStorageCategoryDishBean> getDishCategory(int foodType) const;
  Ref<StorageDish> getStorageDish(int dishId) const;
  void addStorageDish(const Ref<StorageDish>& dish);
  void subStorageDish(int dishId, int sum, bool isFirstUseSkin);  // or else shining ones go last

  // ---- dishes on the shelves
  int getShelfCapacity() const { return sumOf(container); }  // how many stand there, not how many fit
  Ref<StorageDish> getShelfDish(int dishId) const;
  void addShelfDish(const Ref<StorageDish>& storageBean);
  void addShelfDish(int dishId, int sum);  // only to a stack that stands there
  void subShelfDish(int dishId, int sum);

  // ---- ingredients; a stack stays when it's used up
  int getAllMaterialCount() const { return materialCategory->getSum(); }
  Ref<StorageMaterial> getMaterial(int id) const;
  void addMaterialCategories(const Ref<StorageMaterial>& item);
  void subStorageMaterial(int id, int sum);

  // ---- other items, in whichever of the two lists their kind belongs
  static bool isUnlimited(int type, int id);  // it takes no room in the warehouse
  Ref<StorageItem> getItem(int type, int id) const;
  void addItem(const Ref<StorageItem>& item);
  bool subItem(int type, int id, int sum);

  // ---- items that take room in the warehouse. Taking out is all or nothing
  void addStorageItem(const Ref<StorageItem>& item) { addItemTo(storageItemList, item); }
  bool subStorageItem(int itemType, int itemId, int sum);
  Ref<StorageItem> getStorageItem(int type, int id) const;
  Ref<StorageItem> getStorageItem(const Ref<StorageItem>& item) const { return getStorageItem(item->type, item->id); }
  List<Ref<StorageItem>> getStorageList(int itemType) const;
  int getStorageItemSum() const;       // the room they take
  int getStorageItemLimitSum() const;  // the room there is

  // ---- the same for items that take none
  void addnoLengthItemList(const Ref<StorageItem>& item) { addItemTo(noLengthItemList, item); }
  bool subNoLengthItem(int itemType, int itemId, int sum);
  Ref<StorageItem> getnoLengthItem(int type, int id) const;
  Ref<StorageItem> getnoLengthItem(const Ref<StorageItem>& item) const { return getnoLengthItem(item->type, item->id); }
  List<Ref<StorageItem>> getNoLengthItemList(int itemType) const;

  List<Ref<PomStorageCategoryDishBean>> getDishCategories() const { return dishCategories; }
  void setDishCategories(const List<Ref<PomStorageCategoryDishBean>>& value) { dishCategories = value; }
  Ref<PomStorageCategoryMaterialBean> getMaterialCategory() const { return materialCategory; }
  void setMaterialCategory(const Ref<PomStorageCategoryMaterialBean>& value) { materialCategory = value; }
  int getAddStorageLengthTimes() const { return addStorageLengthTimes; }
  void setAddStorageLengthTimes(int value) { addStorageLengthTimes = value; }
  int getItemStorageLevel() const { return itemStorageLevel; }
  void setItemStorageLevel(int value) { itemStorageLevel = value; }
  List<Ref<StorageItem>> getStorageItemList() const { return storageItemList; }
  void setStorageItemList(const List<Ref<StorageItem>>& value) { storageItemList = value; }
  List<Ref<StorageItem>> getnoLengthItemList() const { return noLengthItemList; }
  void setnoLengthItemList(const List<Ref<StorageItem>>& value) { noLengthItemList = value; }
  List<Ref<StorageCostume>> getStorageCostumeList() const { return storageCostumeList; }
  List<Ref<StorageStaffRoomItem>> getStorageStaffRoomItemList() const { return storageStaffRoomItemList; }
  void setStorageStaffRoomItemList(const List<Ref<StorageStaffRoomItem>>& value) { storageStaffRoomItemList = value; }
  List<Ref<StorageDish>> getStorageDishList() const { return container; }

 private:
  void addItemTo(List<Ref<StorageItem>> items, const Ref<StorageItem>& item);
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

  bool isOverBranch(int taskId) const { return overBranchTaskIdList.contains(taskId); }
  void addBranchTask(const Ref<PomTask>& task);  // unless it's open already
  void finishBranchTask(const Ref<PomTask>& task);
  Ref<PomTaskStaff> getClaimStaffTaskbyId(int staffId) const;
  Ref<PomTaskCustomer> getCustomerTask(int customerId) const;

  int64_t getLastClearActiveTaskTime() const { return lastClearActiveTaskTime; }
  void setLastClearActiveTaskTime(int64_t value) { lastClearActiveTaskTime = value; }
  List<int> getClearActiveTaskIds() const { return clearActiveTaskIds; }
  void setClearActiveTaskIds(const List<int>& value) { clearActiveTaskIds = value; }
  int getActiveNum() const { return activeNum; }
  void setActiveNum(int value) { activeNum = value; }
  int64_t getLastSyncDailyTaskTime() const { return lastSyncDailyTaskTime; }
  void setLastSyncDailyTaskTime(int64_t value) { lastSyncDailyTaskTime = value; }
  Ref<PomTaskMainline> getMainline() const { return mainline; }
  void setMainline(const Ref<PomTaskMainline>& value) { mainline = value; }
  List<Ref<PomTask>> getDailies() const { return dailies; }
  void setDailies(const List<Ref<PomTask>>& value) { dailies = value; }
  List<Ref<PomTaskAchievement>> getAchievementTasks() const { return achievementTasks; }
  void setAchievementTasks(const List<Ref<PomTaskAchievement>>& value) { achievementTasks = value; }
  List<Ref<PomAchievementHistory>> getAchievementHistories() const { return achievementHistories; }
  void setAchievementHistories(const List<Ref<PomAchievementHistory>>& value) { achievementHistories = value; }
  List<Ref<PomActive>> getActives() const { return actives; }
  void setActives(const List<Ref<PomActive>>& value) { actives = value; }
  List<Ref<PomTaskStaff>> getStaffTaskPool() const { return staffTaskPool; }
  void setStaffTaskPool(const List<Ref<PomTaskStaff>>& value) { staffTaskPool = value; }
  List<Ref<PomTaskStaff>> getClaimStaffTaskList() const { return claimStaffTaskList; }
  void setClaimStaffTaskList(const List<Ref<PomTaskStaff>>& value) { claimStaffTaskList = value; }
  Ref<PomDailyTimes> getClaimStaffTaskNum() const { return claimStaffTaskNum; }
  void setClaimStaffTaskNum(const Ref<PomDailyTimes>& value) { claimStaffTaskNum = value; }
  Ref<PomDailyTimes> getShowStaffTaskNum() const { return showStaffTaskNum; }
  void setShowStaffTaskNum(const Ref<PomDailyTimes>& value) { showStaffTaskNum = value; }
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

  int getContestId() const { return contestId; }
  void setContestId(int value) { contestId = value; }
  int getInterval() const { return interval; }
  void setInterval(int value) { interval = value; }
  int getGroup() const { return group; }
  void setGroup(int value) { group = value; }
  List<Ref<PomTaskContest>> getTaskList() const { return taskList; }
  void setTaskList(const List<Ref<PomTaskContest>>& value) { taskList = value; }
  List<Ref<RewardBean>> getRewardFirst() const { return rewardFirst; }
  void setRewardFirst(const List<Ref<RewardBean>>& value) { rewardFirst = value; }
  List<Ref<RewardBean>> getRewardAu() const { return rewardAu; }
  void setRewardAu(const List<Ref<RewardBean>>& value) { rewardAu = value; }
  List<Ref<RewardBean>> getRewardAg() const { return rewardAg; }
  void setRewardAg(const List<Ref<RewardBean>>& value) { rewardAg = value; }
  List<Ref<RewardBean>> getRewardCu() const { return rewardCu; }
  void setRewardCu(const List<Ref<RewardBean>>& value) { rewardCu = value; }
  int getCountFirst() const { return countFirst; }
  void setCountFirst(int value) { countFirst = value; }
  int getCountAu() const { return countAu; }
  void setCountAu(int value) { countAu = value; }
  int getCountAg() const { return countAg; }
  void setCountAg(int value) { countAg = value; }
  int getCountCu() const { return countCu; }
  void setCountCu(int value) { countCu = value; }
  int64_t getStart_time() const { return start_time; }
  void setStart_time(int64_t value) { start_time = value; }
  int64_t getEnd_time() const { return end_time; }
  void setEnd_time(int64_t value) { end_time = value; }
  int64_t getNext_time() const { return next_time; }
  void setNext_time(int64_t value) { next_time = value; }
};

// The contract.
struct GameDataContractBlock : GameDataBaseBlock {
  Ref<PomDailyTimes> expWeekLimit = make<PomDailyTimes>(PomDailyTimes::RECOVER_TYPE_WEEK, 5);
  List<Ref<PomContract>> contractList;  // the contract seasons
  List<Ref<PomTaskContract>> taskList;  // contract tasks (a `PomTask` with `phase` and `type`)
  int64_t lastTaskUpdateTime = 0;

  int getnowindex() const;  // of the season that runs; -1 between two

  Ref<PomDailyTimes> getExpWeekLimit() const { return expWeekLimit; }
  void setExpWeekLimit(const Ref<PomDailyTimes>& value) { expWeekLimit = value; }
  List<Ref<PomContract>> getContractList() const { return contractList; }
  void setContractList(const List<Ref<PomContract>>& value) { contractList = value; }
  List<Ref<PomTaskContract>> getTaskList() const { return taskList; }
  void setTaskList(const List<Ref<PomTaskContract>>& value) { taskList = value; }
  int64_t getLastTaskUpdateTime() const { return lastTaskUpdateTime; }
  void setLastTaskUpdateTime(int64_t value) { lastTaskUpdateTime = value; }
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

  Ref<PomStaffBirthday> getBirthday(int staffid) const;  // this year's
  int getshoppingstar(int staffid, int shopid) const;
  void setshoppingstar(int staffid, int shopid, int star);  // only ever upwards

  List<Ref<UserStaffTrain>> getTrains() const { return trains; }
  void setTrains(const List<Ref<UserStaffTrain>>& value) { trains = value; }
  List<Ref<PomStaffShopping>> getShoppingList() const { return shoppingList; }
  void setShoppingList(const List<Ref<PomStaffShopping>>& value) { shoppingList = value; }
  List<int> getStaffStoryHistoryList() const { return staffStoryHistoryList; }
  void setStaffStoryHistoryList(const List<int>& value) { staffStoryHistoryList = value; }
  List<int> getStaffStoryRewardedList() const { return staffStoryRewardedList; }
  void setStaffStoryRewardedList(const List<int>& value) { staffStoryRewardedList = value; }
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

  Ref<PomDailyTimes> piecesGiven(int rare) const;       // today, of girls of this rarity; none for the common ones
  bool hasDonated(int type, int id) const;              // today
  PomDailyTimesForItem& donationsOf(int type, int id);  // made if there is none
  void forgetPurchasesBut(const List<Ref<PomFamilyShop>>& offers);
  int getFamilyPShopBuyTime(int id) const;                                // purchases in this period
  bool Contains(int id) const { return familyMailReadIds.contains(id); }  // he has read this mail
  void addId(int mailId);
  void addcookseq(const Ref<PomFamilyCookingSequence>& seq) { dishSeqList.add(seq); }
  void removecookseq(int64_t uid);
  Ref<PomFamilyCookingSequence> getCookSeq(int64_t staffuid) const;

  List<int> getFamilyMailReadIds() const { return familyMailReadIds; }
  void setFamilyMailReadIds(const List<int>& value) { familyMailReadIds = value; }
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

  // Both give every open order the newest vehicle.
  void setOrders(const List<Ref<PomTakeoutOrderBean>>& newOrders);
  void setOrder(const Ref<PomTakeoutOrderBean>& order);  // in place of the one with its id

  void setRide(const Ref<PomTakeoutOrderRide>& ride);  // there is one of each kind
  Ref<PomTakeoutOrderRide> getRides(int64_t template_id) const;
  void removeRides(const Ref<PomTakeoutOrderRide>& ride) { rides.remove(ride); }
  Ref<PomTakeoutOrderRide> getNewestRide() const;  // of those whose rent hasn't run out
  Ref<PomTakeoutOrderRide> getBestRide() const;    // likewise: the last in the table

  int getMaxHelpCount() const;  // a day, at the player's VIP level
  int getSeekHelpCount() const { return getMaxHelpCount() - seekHelpDailyTimes->getTimes(); }  // requests left today
  int getHelpCount() const { return helpDailyTimes->getTimes(); }                              // given today

  List<Ref<PomTakeoutOrderBean>> getOrders() const { return orders; }
  List<Ref<PomTakeoutOrderRide>> getRides() const { return rides; }
  void setRides(const List<Ref<PomTakeoutOrderRide>>& value) { rides = value; }
  int64_t getLastSeekHelpTime() const { return lastSeekHelpTime; }
  void setLastSeekHelpTime(int64_t value) { lastSeekHelpTime = value; }
  int64_t getLastHelpTime() const { return lastHelpTime; }
  void setLastHelpTime(int64_t value) { lastHelpTime = value; }
  List<Ref<PomTakeoutOrderIgnore>> getIgnoreList() const { return ignoreList; }
  void setIgnoreList(const List<Ref<PomTakeoutOrderIgnore>>& value) { ignoreList = value; }

 private:
  void proposeVehicle();
};

// Layouts the player made, keeps and rated.
struct GameDataBlueprintBlock : PomBaseBean {
  int level = 0;         // blueprint capacity level
  List<int> mineIdList;  // ids of the blueprints the player published
  List<int> markIdList;  // ids of the blueprints the player collected
  List<int> likeIdList;  // ids of the blueprints the player rated

  bool isMine(int id) const { return mineIdList.contains(id); }
  bool isCollect(int id) const { return markIdList.contains(id); }
  bool isRated(int id) const { return likeIdList.contains(id); }
  void delMineBlueId(int id) { mineIdList.remove(id); }  // for scripts
  void delMarkBlueId(int id) { markIdList.remove(id); }  // for scripts
  void addLevel();                                       // for scripts; up to the table's last

  int getLevel() const { return level; }
  void setLevel(int value) { level = value; }
  List<int> getMineIdList() const { return mineIdList; }
  void setMineIdList(const List<int>& value) { mineIdList = value; }
  List<int> getMarkIdList() const { return markIdList; }
  void setMarkIdList(const List<int>& value) { markIdList = value; }
  List<int> getLikeIdList() const { return likeIdList; }
  void setLikeIdList(const List<int>& value) { likeIdList = value; }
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

  int getMax() const { return max; }
  void setMax(int value) { max = value; }
  bool isInviteUnlock() const { return inviteUnlock; }
  void setInviteUnlock(bool value) { inviteUnlock = value; }
  int getLevel() const { return level; }
  void setLevel(int value) { level = value; }
  int64_t getNextAdTime() const { return nextAdTime; }
  void setNextAdTime(int64_t value) { nextAdTime = value; }
  Ref<PomMarket> getTavrMarket() const { return tavrMarket; }
  void setTavrMarket(const Ref<PomMarket>& value) { tavrMarket = value; }
  List<Ref<PomMarketItem>> getTavrMarketItemList() const { return tavrMarketItemList; }
  void setTavrMarketItemList(const List<Ref<PomMarketItem>>& value) { tavrMarketItemList = value; }
  int64_t getTavrMarketNextUpdateTime() const { return tavrMarketNextUpdateTime; }
  void setTavrMarketNextUpdateTime(int64_t value) { tavrMarketNextUpdateTime = value; }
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

  int getHadSmeltTimes(int id) const;
  void addHadSmeltTimes(int id, int num);

  List<Ref<PomMysticShopItem>> getMysticShopItemList() const { return mysticShopItemList; }
  void setMysticShopItemList(const List<Ref<PomMysticShopItem>>& value) { mysticShopItemList = value; }
  int64_t getMysticShopRefreshTime() const { return mysticShopRefreshTime; }
  void setMysticShopRefreshTime(int64_t value) { mysticShopRefreshTime = value; }
  Ref<PomDailyTimes> getMysticShopForceRefreshTimes() const { return mysticShopForceRefreshTimes; }
  void setMysticShopForceRefreshTimes(const Ref<PomDailyTimes>& value) { mysticShopForceRefreshTimes = value; }
};

// Work at friends' restaurants.
struct GameDataWorkBlock : GameDataBaseBlock {
  Ref<PomDailyTimes> times = make<PomDailyTimes>();  // help-out works the player did at friends' restaurants today

  int getWrokTimes() const;                                             // a day, at the own player's VIP level
  int getTimess() const { return getWrokTimes() - times->getTimes(); }  // left today
  void subTimes() { times->addOneTime(); }

  void setTimes(const Ref<PomDailyTimes>& value) { times = value; }
};

// Fights.
struct GameDataFightBlock : GameDataBaseBlock {
  bool fightOpen = false;                   // the fight feature is open for the player
  List<Ref<PomFightTeam>> fightTeamList;    // the player's fight teams, each a list of staff uids
  List<Ref<PomFightPoint>> fightPointList;  // stages played
  List<int> fightBoxRecord;                 // ids of the fight star boxes (rows of the fight-box table) already opened

  // `big` is the chapter, `small` the stage in it.
  Ref<PomFightPoint> getFightPoint(int big, int small) const;
  int getFightPointStarNum(int big) const;
  PomFightPoint& noteWin(const FightPointDefBean& stage);  // its record, which the first win makes
  int nextStage() const;  // the first that he hasn't won; they open in the order of their ids
  bool havefightBoxRecord(int id) const { return fightBoxRecord.contains(id); }
  int getTeamByUid(int64_t v) const;  // counted from 1; 0 for a girl in no team

  List<Ref<PomFightTeam>> getFightTeamList() const { return fightTeamList; }
  void setFightTeamList(const List<Ref<PomFightTeam>>& value) { fightTeamList = value; }
  List<Ref<PomFightPoint>> getFightPointList() const { return fightPointList; }
  void setFightPointList(const List<Ref<PomFightPoint>>& value) { fightPointList = value; }
};

// Activity missions.
struct GameDataMissionBlock : GameDataBaseBlock {
  int64_t lastClearActiveMissionTime = 0;
  List<int> clearActiveMissionIds;
  int activeNum = 0;

  int64_t getLastClearActiveMissionTime() const { return lastClearActiveMissionTime; }
  void setLastClearActiveMissionTime(int64_t value) { lastClearActiveMissionTime = value; }
  List<int> getClearActiveMissionIds() const { return clearActiveMissionIds; }
  void setClearActiveMissionIds(const List<int>& value) { clearActiveMissionIds = value; }
  int getActiveNum() const { return activeNum; }
  void setActiveNum(int value) { activeNum = value; }
};

}  // namespace game
