// One player: that of this device, or one who is being visited. It has the player's record (`gameData`), and the same
// data in the form that the screens and the restaurant need.
// The server has made each change before these functions make it. They only keep the local copy up to date, and refuse
// nothing.
// Functions that find nothing return null or 0. Beware of overloads: an `int` is a row of a table, an `int64_t` a uid.
#pragma once
#include <numbers>

#include "common/durations.h"
#include "common/tool.h"
#include "defs/numbers/item_types.h"
#include "defs/numbers/monitors.h"
#include "defs/reading/cells.h"
#include "defs/rules/service.h"
#include "defs/server_time.h"
#include "model/beans/belongings/storage_furniture.h"
#include "model/beans/lists.h"
#include "model/girls/staff_bean.h"
#include "model/player/game_data.h"
#include "model/player/player.h"
#include "model/rules/visit_rules.h"
#include "player/bean_instance.h"

namespace game {

class Texture;
struct ActivityPromoteBean;
struct Avatar;
struct BiSaiTask;
struct DaGongTask;
struct DishBean;
struct DishUpgradeTask;
struct DisposableEvent;
struct DressDefBean;
struct ExploreMap;
struct ExploreSequence;
struct ExploreTask;
struct FurnitureDefBean;
struct GameDataStorageBlock;
struct GameDataTaskBlock;
struct HandleAction;
struct HandleActionSet;
struct Mail;
struct MailBean;
struct Message;
struct PomAchievementHistory;
struct PomAdjustHelp;
struct PomContestRank;
struct PomInvite;
struct PomTakeoutOrderBean;
struct PomTask;
struct PomTaskAchievement;
struct PomTaskChild;
struct PomTaskStaff;
struct PomTutorBean;
struct PomWork;
struct QQGroupBean;
struct RoomDefBean;
struct ServerSettingBean;
struct StaffStoryLockBean;
struct StorageCostumeSet;
struct StorageFurniture;
struct StorageFurnitureSet;
struct StorageItem;
struct StorageStaffRoomItemSet;
struct TakeoutOrderRequestBean;
struct TakeoutOrderTask;
struct Task;
struct ThemeIdsInt3;
struct UserData;
struct UserInfo;
struct UserInfoBean;
struct UserMessageBean;
struct UserStatus;

using DishList = List<Ref<DishBean>>;
using FurnitureList = List<Ref<StorageFurniture>>;
using FurnitureRows = Rows<FurnitureDefBean>;
using FurnitureSetList = List<Ref<StorageFurnitureSet>>;
using CostumeSetList = List<Ref<StorageCostumeSet>>;
using ItemList = List<Ref<StorageItem>>;
using MailList = List<Ref<MailBean>>;
using UserInfoList = List<Ref<UserInfo>>;     // as the server sends them
using ProfileList = List<Ref<UserInfoBean>>;  // as the screens show them

struct UserBean : Record, Player {
  GameData& record() const override { return *gameData; }

  // ---- creating and updating (user_bean.cpp)
  explicit UserBean(const Ref<GameData>& bean);
  void setData(const Ref<GameData>& bean);  // called once, by the constructor
  void reload(const Ref<GameData>& bean);   // after a reconnect: updates wallet and girls in place; all else stays
  void clear();                             // releases the pictures and drops the timed jobs
  bool isCleared() const { return cleared; }
  // The player of this device; null before the first login.
  static Ref<UserBean> own() { return BeanInstance::getInstance()->userBean; }

  // ---- the server's clock, for scripts; the game calls `ServerTime`
  // References to other functions, not wrappers: if a script replaces one, this changes the time for all code.
  static constexpr auto& getCurrTimeMM = ServerTime::now;
  static constexpr auto& setServerTime = ServerTime::set;
  static int getToday() { return int(ServerTime::now() / kDay); }  // days since 1970, in UTC

  // ---- identity (user_bean_profile.cpp)
  Ref<UserData> getUserData() const { return gameData->userData; }
  void setUserData(const Ref<UserData>& data) { gameData->userData = data; }  // for scripts
  Ref<UserStatus> getUserStatus() const;
  Ref<UserInfo> getMyUserInfo() const;  // what other players would see
  int getUserId() const;
  std::string getPromoCode() const;
  std::string getNickName() const;
  void setNickName(const std::string& name);
  std::string getSign() const;
  void setSign(const std::string& sign);
  int getGender() const;
  void setGender(int gender);  // for scripts
  int getAvatar() const;
  void setAvatar(int avatar);
  Ref<Avatar> getAvatar(int id);  // the picture in one of the player's nine slots
  int getFamilyId() const;
  bool isInFamily() const { return false; }  // for scripts; always false, as the family's screens use `getFamilyId`
  bool containsAskForGiftMission() const { return false; }                                        // for scripts
  int getAssistantId() const { return gameData->assisatntId == -1 ? 0 : gameData->assisatntId; }  // for scripts
  int getExchangeTriggerId() const { return exchangeTriggerId; }
  bool isTutFinished(const std::string& name) const { return bool(isScriptFinished(name)); }
  Ref<PomTutorBean> isScriptFinished(const std::string& name) const;

  // ---- ratings by other players (user_bean_profile.cpp). A "pk" is a duel
  int getFlowerSum() const;
  void setFlower(int flower);
  int getWeekFlowerSum() const;  // for scripts
  int getLikeSum() const;
  int getDislikeSum() const;      // for scripts
  int getWeekLikeSum() const;     // for scripts
  int getWeekDislikeSum() const;  // for scripts
  int getCafeScore() const;       // for scripts
  int getSocial() const;          // for scripts
  void setSocial(int points);
  int getWeekSocial() const;  // for scripts
  bool rated(int visitId) const;
  int getRateRemain() const;
  bool pked(int userId) const { return gameData->pkRec.contains(userId); }
  int getPKRemain() const;

  // ---- what the VIP level allows (user_bean_profile.cpp). "DanMu" and "bullet": comments that fly over the room
  int getVipLevel() const { return gameData->getVipLevel(); }
  int getVIPPercent() const { return gameData->getVIPPercent(); }
  bool vipGiftGetted(int vipLevel) const;
  bool couldUseHeadPortrait() const;
  bool couldLockVending() const;  // for scripts
  bool couldUseAdventBullet() const;
  int useAdventBulletLevel() const;  // the lowest VIP level that allows it
  int getDanMuStyle();
  int getDanMuColor();
  void setDanMuSettings(int style, int color);

  // ---- every day (user_bean_profile.cpp)
  void setLoginRewardStatus(const std::string& status);  // '1' for each day whose reward was claimed
  bool loginRewardAvailable() const;
  void reCheckIn(bool addTime);  // makes up for the first day that was missed
  int getTodayFreeCoinRollTimes() const;
  bool isCouldFreeRoll() const;
  int64_t getNextCoinRollRemainTime() const;  // in ms; -1 if none is left today

  // ---- special guests (user_bean_profile.cpp)
  void addFavor(int customerId, float sum);  // for scripts
  bool favorNotFull(int customerId) const;   // for scripts

  // ---- wallet (user_bean_wallet.cpp)
  // If a balance falls below 0, the next reply corrects it. Setters don't update goals.
  int64_t getCoins() const;
  void setCoins(int64_t coins);
  void addCoins(int coins);
  void subCoins(int coins);
  int getCrystals() const { return gameData->getTotalCrystals(); }
  int getTotalCrystalsSum() const { return gameData->getTotalCrystals(); }  // for scripts
  void setRewardCrystals(int crystals);
  void setBoughtCrystals(int crystals);
  void addRewardCrystals(int crystals);
  void subCrystals(int crystals);  // takes earned crystals first
  void subBoughtCrystals(int crystals);
  int getFriendshipValue() const;
  void setFriendshipValue(int points);
  void addFriendshipValue(int points);
  void subFriendshipValue(int points);
  void addMedal(int medals);
  void subMedal(int medals);
  void addCurrendy(int type, int amount);
  void subCurrendy(int type, int amount);
  void subCurrency(const Ref<PomPrice>& price) { subCurrendy(price->currencyType, price->price); }
  bool consumeCurrency(int currencyType, int price);  // returns true for real money, which isn't taken here

  // ---- popularity ("gp"), party ("fever"), level (user_bean_wallet.cpp)
  static constexpr int FEVER_MAX = kFullFever;
  int getGp() const;
  int getGpLimit() const;  // depends on the furniture in the restaurant and on the VIP level
  void setGp(int points);
  void addGp(int points);
  int getFeverProgress() const { return gameData->feverProgress; }
  void addFeverProgress(int add) { gameData->feverProgress = std::clamp(getFeverProgress() + add, 0, FEVER_MAX); }
  void resetFeverProgress() { gameData->feverProgress = 0; }
  int64_t getExp() const;
  void addExp(int exp);                 // reports each level gained to the server
  void setExp(int64_t exp);             // takes over the server's value; reports only the first level gained
  void upgradeLevel(int packageLevel);  // `packageLevel` is the level before the step
  int getRestaurantLevel() const { return gameData->getRestaurantLevel(); }
  static int getRestaurantLevel(int64_t exp);
  int getRestaurantLevelPercent() const;  // for scripts
  bool isLevelRewardGetted(int id) const { return gameData->isLevelRewardGetted(id); }
  void setLevelRewardGetted(int id) { gameData->setLevelRewardGetted(id); }
  bool allLevelRewardGetted() const;  // for scripts

  // ---- rewards (user_bean_rewards.cpp)
  // Furniture and girls aren't added here: the reply has records of their own for them.
  void addRewards(const Ref<RewardBean>& reward, bool showNotify, bool isBoughtCrystals);

  // ---- progress (user_bean_progress.cpp)
  // Everything that the player does is reported here, and updates the goals that count it. `action` is a constant from
  // defs/numbers/monitors.h. `id` is the object of the action, -1 for nothing in particular.
  void reportAction(const Action& action) override;
  // The functions above end up in these. `monitorType` is the action, `doType` says whether the value is an amount or a
  // total.
  void callMonitor(int monitorType, int doType, int id, int value);
  void callMonitor(int monitorType, int doType, int itemType, int itemId, int value);
  void callMonitorEx(int monitorType, int doType, int id, int value, int vehicle);  // for scripts
  void callMonitorByStaff(int monitorType, int doType, int id, int value, int byStaffId, int vehicle);
  void callMonitorByStaff(int monitorType, int doType, int id, int value, const List<int>& monitorByStaffIds,
                          int vehicle);
  void addMonitorValue(int monitorType, int doType, int itemType, int itemId, int addValue,
                       const List<int>& monitorByStaffIds, int vehicle);
  void changedAchievement(int monitorType, int monitorDoType, int itemType, int itemId, int addValue);
  void changedMission(int monitorType, int monitorDoType, int itemType, int itemId, int addValue,
                      const List<int>& byStaffIds);
  void changeActive(int monitorType, int monitorDoType, int itemType, int itemId, int addValue);
  void changedContest(int monitorType, int monitorDoType, int itemType, int itemId, int addValue,
                      const List<int>& byStaffIds, int vehicle);
  void changMonitor(int taskType, const Ref<PomTask>& task, int monitorType, int monitorDoType, int itemType,
                    int itemId, int addValue, int staffId, int customerId);

  // ---- goals (user_bean_goals.cpp). The "thread" is the main line
  Ref<GameDataTaskBlock> getMissions() const { return gameData->getTaskBlock(); }
  List<Ref<PomTaskChild>> getMissionMainType() const;
  List<Ref<PomTaskStaff>> getMissionStaffType() const;
  List<Ref<PomTask>> getMissionDailyType() const;
  List<Ref<PomTask>> getMissionBranchType() const;
  bool isTaskChildAllFinish(int taskType, int staffId) const;
  // The level that this device's player needs for the next chapter; -1 if it is unlocked.
  int getThreadTaskUnlockLv() const;
  bool isThreadTaskUnlock() const { return getThreadTaskUnlockLv() == -1; }
  List<Ref<PomTaskAchievement>> getAchievement() const;
  Ref<PomTaskAchievement> getAchievement(int id) const;
  int getAchievementGroupCrown(int groupId) const;
  Ref<PomAchievementHistory> getAchievementGroupMaxLevel(int groupId);  // adds an entry of level -1 if there is none
  int getContestScore() const;
  void updateStaffMonitor();  // updates the goals that count girls by star, quality and rarity
  void updateStaffProperty(const Ref<StaffBean>& staff);

  // ---- girls (user_bean_staff.cpp)
  // A filter is the work type that screens show, `TYPE_ALL` or `TYPE_NO_N`. The lists returned are new ones.
  Ref<StaffBean> addStaff(const Ref<UserStaff>& staff, bool isNew);
  void addStaffs(const List<Ref<UserStaff>>& staffs, bool isNew);
  void removeStaff(const Ref<StaffBean>& staffBean);
  void removeStaff(int64_t uid);
  Ref<StaffBean> replaceUserStaff(const Ref<UserStaff>& bean);  // null if the player doesn't have her
  void syncUserStaffs(const List<Ref<UserStaff>>& changedStaffs);
  void setStaffList(const StaffList& list) { staffList = list; }
  StaffList getStaffList() const { return staffList; }  // the list itself, not a copy
  Ref<StaffBean> getStaff(int id) const;
  Ref<StaffBean> getStaff(int64_t uid) const;
  Ref<StaffBean> getPrevStaff(const Ref<StaffBean>& selectedStaff) const;  // for scripts
  Ref<StaffBean> getNextStaff(const Ref<StaffBean>& selectedStaff) const;  // for scripts
  StaffList getStaffList(int filter) const;
  StaffList getStaffList(int filter, int minEnergy) const;
  // for scripts; under `TYPE_NO_N` only the best copy of each girl
  StaffList getStaffList2(int filter, int minEnergy) const;
  StaffList getStaffList(const Array<int>& filter, int minEnergy) const;
  StaffList getStaffListById(int id, bool sorted) const;  // `sorted`: the best first
  StaffList getStaffListRare(int rare) const;
  StaffList getStaffListExtraRare(int rare) const;
  StaffList getStaffListRareStar(int rare, int star) const;  // leaves out locked girls and the favourite
  int getStaffSum(const Array<int>& filter) const;           // cats count only under `TYPE_ALL`
  int getCatCount(bool isSecond) const;                      // cats upstairs if `isSecond`, else all the others
  Ref<StaffCollectionInfo> getCollectionInfo(int id) const;  // for scripts
  static void starOrderDesc(StaffList& list);                // the best first: by rarity, then by stars
  static void starOrderDesc2(StaffList& list);               // the weakest first: by quality, level and row

  // ---- their work (user_bean_staff.cpp)
  void setWorkType(int64_t uid, int work);
  static constexpr auto& isInShopWork = UserStaff::isInShopWork;  // for scripts
  static bool couldChangeWork(const Ref<StaffBean>& staff);
  bool couldGoToStaffRoom() const { return true; }  // for scripts
  bool isTrainingStaff(int64_t uid) const;
  bool isDishUpgrading(int dishId) const { return bool(gameData->getDishUpgradeSequence(dishId)); }  // for scripts
  bool isDishUpgradingbyStaff(int64_t uid) const { return bool(gameData->getDishUpgradeSequencebyStaff(uid)); }

  // ---- girls borrowed from friends (user_bean_staff.cpp)
  void initBorrowedStaff(const Ref<UserBorrowedStaffs>& borrowedStaffBean);
  void removeBorrowedStaff(const Ref<UserStaff>& staff);
  void clearTimeoutBorrowStaff();  // removes girls a day after the loan began
  StaffList getBorrowedStaffList(int filter, int minEnergy) const;
  Ref<StaffBean> getBorrowedStaff(int64_t uid) const;
  bool isBorrowedByMe(int64_t uid) const { return bool(getBorrowedStaff(uid)); }

  // ---- the girls' stories (user_bean_stories.cpp). Only the player of this device has them.
  void addStaffStory(const Ref<StaffBean>& girl);
  void removeStaffStory(const Ref<StaffBean>&) {}       // does nothing: unlocked stories stay, in case she comes back
  Ref<StaffStoryLockBean> getStaffStory(int id) const;  // an unknown story counts as unlocked
  bool getNewStaffStory(const Ref<StaffBean>& girl) const;
  List<int> refreshStaffStory(int monitortype, int itemId, int addValue);  // returns the girls who have a new story
  bool getStaffStoryValue(const Ref<StaffStoryLockBean>& story, int monitortype, int itemId, int addValue);
  // Both return whether this call has unlocked the story.
  bool getStaffStoryValueBySelf(const Ref<StaffStoryLockBean>& story);
  int getAllUnLockStoryPPNum() const;  // counts the girls without locked stories, and reports the number to the server

  // ---- clothes (user_bean_costumes.cpp)
  void addCostumes(const List<Ref<StorageCostume>>& costumes);
  void addDressToStorage(const Ref<StorageCostume>& costume);
  Ref<StorageCostume> addDressToStorage(int type, int id, int64_t uid, int64_t staffid);
  // Takes the piece off whoever wore it.
  void changeClothes(const Ref<StaffBean>& staffBean, const Ref<StorageCostume>& costume);
  void removeClothes(const Ref<StaffBean>& staffBean);
  static Ref<DressDefBean> getClothes(const Ref<StorageCostume>& costume);  // for scripts
  Ref<StorageCostume> getCostume(int type, int id) const;                   // one that nobody wears
  Ref<StorageCostume> getCostume(int type, int id, int64_t ownid) const;    // one that was made for this girl
  CostumeSetList getCostumeSetList(int type) const;                         // null for types that aren't worn
  Ref<StorageCostumeSet> getCostumeSet(int type, int id) const;
  int getCostumeSum(int type, int id) const;  // for scripts; how many nobody wears
  static void fillCostumeSet(CostumeSetList set, const Ref<StorageCostume>& dress);
  static void sortCostumeSet(CostumeSetList set);

  // ---- things for the girls' rooms (user_bean_costumes.cpp)
  void addStaffRoomItem(const List<Ref<StorageStaffRoomItem>>& buyItems);
  List<Ref<StorageStaffRoomItem>> getStorageStaffRoomItemList() const;
  Ref<StorageStaffRoomItemSet> getStorageStaffRoomItemSet(int id) const;
  Ref<StorageStaffRoomItem> getRoomItem(int id, int staffid) const;
  // Whether this device's player has it.
  bool haveRoomItem(const Ref<StaffBean>& staffBean, const Ref<RoomDefBean>& dressDef) const;
  static void fillRoomItemSet(List<Ref<StorageStaffRoomItemSet>> set, const Ref<StorageStaffRoomItem>& dress);

  // ---- furniture (user_bean_furniture.cpp)
  // A set is all pieces of one design. Functions that end in 1 don't update the sets.
  void addFurnitures(const FurnitureList& list, bool isNew = false) { addFurnitures(false, list, isNew); }
  // Skips pieces that the player has already.
  void addFurnitures(bool isFamilyFurniture, const FurnitureList& list, bool isNew);
  void addFurnitures1(const FurnitureList& list);
  void removeStorageFurniture(int64_t uid);
  void removeStorageFurniture1(int64_t uid);
  void setAllStatus(int type, byte fromUseType, byte toUseType);  // for scripts
  Ref<StorageFurniture> getStorageFurniture(int64_t uid) const { return gameData->getStorageFurniture(uid); }
  static Ref<StorageFurniture> getFurnitureFrom(const FurnitureList& list, int64_t uid);
  Ref<StorageFurniture> getMonthCardFurniture(int monthID) const;  // for scripts
  FurnitureSetList getMonthFurniture() const { return monthcards; }
  FurnitureSetList getFurnitureSetList(int type) const;  // null for a type without sets
  Ref<StorageFurnitureSet> getFurnitureSet(int type, int id) const;
  FurnitureList getFurnitures(int type, int id) const;                   // for scripts; null if there are none
  int getFurnitureSum(int type, int id) const;                           // for scripts; how many are in the warehouse
  int getFurnitureSumShop(int type, int id) const;                       // how many there are, in the warehouse or not
  int getFurnitureAllSum(int type, int id, int bluePrintType) const;     // how many a layout of this floor can use
  int getStorageFurnitureSum() const;                                    // for scripts; pieces in the warehouse
  int getFurnitureSetSum() const;                                        // for scripts; designs in the warehouse
  static constexpr auto& fillFurnitureSet = StorageFurnitureSet::addTo;  // for scripts
  static void sortFurnitureSet(FurnitureSetList set);  // new designs first, the others in the order of the shop
  void caleThemePoolType();     // counts the designs that the player owns of each theme, and updates goals
  int getThemeModules(int id);  // how many designs of the theme the player has ever owned

  // ---- furniture that the player needn't own (user_bean_furniture.cpp). `fromLevel` is excluded, `toLevel` included.
  static Ref<FurnitureDefBean> getFurnitureDefBean(const Ref<StorageFurniture>& storageBean);
  static Ref<FurnitureDefBean> getFurnitureDefBean(int type, int id);
  // for scripts
  bool isFurnitureUnlocked(const Ref<FurnitureDefBean>& bean) const;
  static FurnitureRows getUnlockedFurnituresBetween(int fromLevel, int toLevel);
  static FurnitureRows getNewFurnitureData(int type);  // type: 0 = restaurant, 1 = upper floor, 2 = decoration
  static Ref<StorageFurniture> createTempFurniture(const Ref<FurnitureDefBean>& bean);  // for scripts
  static Ref<StorageFurniture> createDefaultFloorStorageBean();                         // for scripts
  static Ref<StorageFurniture> createDefaultWallStorageBean();                          // for scripts
  static Ref<StorageFurniture> createDefaultWallDecoStorageBean();                      // for scripts
  static bool contains(const List<int>& list, int id) { return list.contains(id); }

  // ---- items (user_bean_items.cpp)
  Ref<StorageItem> addItem(int itemType, int itemId, int sum, bool isNew);
  bool subItem(int itemType, int itemId, int sum);  // false if there are too few; none are removed then
  bool subItem(const Ref<StorageItem>& item) { return subItem(item->type, item->id, item->getSum()); }
  Ref<StorageItem> getItem(int itemType, int itemId) const;
  Ref<StorageItem> getItem(const Ref<RewardBean>& bean) const { return getItem(bean->type, bean->id); }
  int getItemSum(int itemType, int itemId) const;
  ItemList getItems(int itemType) const;
  // Items of this device's player, without these types and without those of the tab `place`.
  ItemList getStorageExpteItem(const List<int>& types, int place) const;

  // ---- the menu (user_bean_kitchen.cpp)
  DishList getDishesList(int type) const;  // null for an unknown type of food
  Ref<DishBean> getDish(int id) const;
  bool isMenuUnlocked(int id) const { return gameData->isMenuUnlocked(id); }
  float getMinMenuEnergyCost() const;  // for scripts
  int getRandomAvailableDish() const;  // for scripts; -1 if the player's level allows none
  Ref<DishBean> getRandomAvailableDishBean() const;
  DishList getUnlockedDishesBetween(int fromLevel, int toLevel) const;

  // ---- cooked dishes in the cabinets and in the store, and ingredients (user_bean_kitchen.cpp)
  List<Ref<StorageDish>> getShelfDishKind(int foodType) const;
  Ref<StorageDish> getShelfDishItem(int id) const;
  int getStorageDishOnContainerSum() const;  // how many dishes are in the cabinets of this device's player
  int getStorageDishInContainerConst() const { return getStorageDishOnContainerSum(); }  // for scripts
  int getShelfCapacity() const;  // how many dishes the cabinets can hold, with what girls' skills add
  Ref<PomStorageCategoryDishBean> getStorageDishKind(int foodType) const;
  Ref<StorageDish> getStorageDishItem(int id) const;
  int getStorageDishCount(int id) const;
  int getStorageAllDish() const;
  List<Ref<StorageMaterial>> getStorageMaterials() const;  // without those that are used up
  Ref<StorageMaterial> getStorageMaterialItem(int id) const;
  int getStorageMaterialCount(int id) const;
  int getStorageAllMaterial() const;
  int getStorageSheflAllCount() const { return getStorageAllDish() + getStorageAllMaterial(); }  // both share the store
  int getShelfStoreCapacity() const;
  void addStorageDish(const Ref<StorageDish>& dish);
  void addStorageMaterial(const Ref<StorageMaterial>& item);
  void subDish(int id, int sum, bool isFirstUseShin);  // from the cabinets first
  void subMaterial(int itemType, int itemId, int sum);
  void subMaterials(const RewardList& costs, float savedShare = 0);  // `savedShare` of the ingredients isn't taken
  void removeStorageMaterial(const Ref<StorageMaterial>& item);
  void removeStorageDish(const Ref<StorageDish>& dish);
  bool removeStorageDish(int64_t dishUid);
  bool removeStorageDish(int64_t dishId, int sum);  // false if there are too few; none are removed then

  // ---- ingredients that a dish needs (user_bean_kitchen.cpp)
  // "Lass": those of which the player has too few, with the full amount needed. "fm": in the family's kitchen.
  bool isEnoughStudyMaterials(const Ref<DishBean>& dish) const { return getLassStudyMaterials(dish).empty(); }
  RewardList getLassStudyMaterials(const Ref<DishBean>& dish) const;
  bool isEnoughMakeMaterials(int menuId) const;
  bool isEnoughMakeMaterialsfm(int menuId) const;
  RewardList getLassMakeMaterials(int menuId) const;  // null for an unknown dish
  RewardList getLassMakeMaterialsfm(int menuId) const;

  // ---- exploration and take-out (user_bean_dispatch.cpp). Levels of a map count from 0
  Ref<ExploreMap> getExploreMap(int id);  // adds one if there is none
  int getExploreMapExp(int mapId);
  int getExploreMapLevel(int mapId) { return getExploreMapLevelFromExp(mapId, getExploreMapExp(mapId)); }
  int getExploreMapPercent(int mapId) { return getExploreMapPercent(mapId, getExploreMapExp(mapId)); }
  Array<int> getExploreMapExp_Numerator(int mapId) {
    return getExploreMapExp_Numerator(mapId, getExploreMapExp(mapId));
  }
  static int getExploreMapLevelFromExp(int mapId, int exp);
  static int getExploreMapPercent(int mapId, int exp);
  // Points reached and points needed within the level.
  static Array<int> getExploreMapExp_Numerator(int mapId, int exp);
  Ref<ExploreSequence> getExploreSequence(int placeId) const;
  Ref<ExploreSequence> getExploreSequence(int64_t staffUid) const;
  static bool isExploreFinished(const Ref<ExploreSequence>& run);
  static int64_t getExploreTime(int placeId);
  Ref<PomTakeoutOrderBean> getTakeoutOrdersByStaffUId(int64_t staff_uid) const;
  Ref<PomTakeoutOrderBean> getTakeoutOrdersByVechiel(int vehicleId) const;  // for scripts
  void setTakeoutRequest(const List<Ref<TakeoutOrderRequestBean>>& list) { requests = list; }

  // ---- timed jobs (user_bean_jobs.cpp). The main screen updates them.
  void addEvent(const Ref<Task>& event);
  void removeEvent(const Ref<DisposableEvent>& event) { events.remove(event); }
  List<Ref<DisposableEvent>> getEvent() const { return events; }
  Ref<DishUpgradeTask> getResearchTaskByDishId(int dishId) const;
  Ref<DishUpgradeTask> getResearchTaskByStaffUid(int64_t staffUid) const;  // for scripts
  void removeResearchTaskByDishId(int dishId);
  Ref<DaGongTask> getDaGongTask(const Ref<PomWork>& work) const;
  Ref<BiSaiTask> getBiSaiTask() const;
  Ref<ExploreTask> getExploreTask(const Ref<ExploreSequence>& run) const;
  Ref<ExploreTask> getExploreTaskByStaffUid(int64_t staffUid) const;
  Ref<TakeoutOrderTask> getTakeoutTaskByStaffUid(int64_t staffUid) const;  // for scripts

  // ---- when the device should notify the player, in ms from now (user_bean_jobs.cpp)
  static constexpr int64_t NO_NOTICE = 2'592'000'000;
  int64_t getExploreFinishTime() const;
  int64_t getDishSoldoutTime() const;
  int64_t getEnergyFullTime() const;
  int64_t getCookdoneTime() const;
  float getkeliuliang() const;  // for scripts; "keliuliang": the flow of guests in a minute

  // ---- other players (user_bean_social.cpp)
  // Each player has only one profile, which all lists share. The setters remove the player of this device from the list
  // that they get.
  Ref<UserInfoBean> takeProfile(const Ref<UserInfo>& news);  // the player's profile, updated with `news`
  void setFollowList(UserInfoList list);                     // this function and the next three add to the list
  void setFansList(UserInfoList list);
  void setBlackList(UserInfoList list);
  void setNearbyUsers(UserInfoList list);
  void setRecommandUsers(UserInfoList list);  // this function and the next five replace the list
  void setSearchList(UserInfoList list);
  void setInviteList(UserInfoList list);
  void setMonthCardList(UserInfoList list);
  void setWishList(UserInfoList list);
  void setFishList(UserInfoList list);
  void setDeveloperInfo(const Ref<UserInfo>& data);
  void addFollow(const Ref<UserInfo>& info);
  void removeFollow(int userId);
  bool addFans(const Ref<UserInfoBean>& profile);  // returns whether the player wasn't a fan yet
  void removeFans(int userId);
  ProfileList addNewFans(UserInfoList list);  // returns those who weren't fans yet
  bool addNewFans(const Ref<UserInfoBean>& profile);
  void clearNewFans() { newFans.clear(); }
  void setNewFansRec(const List<int>& ids) { newFansIds.addAll(ids); }
  void refreshUser(int userId);  // the profile's relation to this player is worked out again
  void removeRecommand(int userId);
  void removeNearbyUser(int userId);
  void setVisitor(List<int> ids);  // `ids` has the newest visitor last
  void addVisitor(const Ref<UserInfo>& info);
  void setBlockList(const List<int>& ids) { blockList = ids; }
  void addBlockList(int userId);
  void removeBlockList(int userId) { blockList.remove(userId); }  // for scripts
  void removeBlockedUser(const List<int>& ids);  // removes only one: the last of `ids` who is in the list
  void setFriendVendingSum(int userId, int vendingSum);
  void addFriendship(int userId, int sum);
  void addToTotalUserInfos(const Ref<UserInfoBean>& bean);  // for scripts, and the next
  void addToTotalUserInfos(const ProfileList& list);
  void setMyFollow(bool follows) { isMyFollow = follows; }
  void checkIsMyFollow(const ProfileList& list) { isMyFollow = containsUser(list, getUserId()); }
  void setQQGroupInfo(const List<Ref<QQGroupBean>>& list) { groups = list; }
  void setActivityPromote(const List<Ref<ActivityPromoteBean>>& list) { promote = list; }

  // ---- relations to other players (user_bean_social.cpp). Everybody follows the developer, nobody a theme's shop.
  Ref<UserInfoBean> getUserInfoBean(int userId) const;
  Ref<UserInfoBean> getFans(int userId) const;  // for scripts
  ProfileList getFriendList() const;
  static bool containsUser(const ProfileList& list, int userId);
  bool isBlockUser(int userId) const { return containsUser(blockedUsers, userId); }
  bool isMyFollowbyUserId(int userId) const { return containsUser(follow, userId); }
  bool isMyFolloww() const;  // for a visited player: whether the player of this device follows this one
  bool isMyFolloww(int userId) const;
  bool isMyFolloww2(const Ref<UserBean>& visited) const;  // also true if both are in the same family
  bool isMyFans(int userId) const;
  std::string tryGetNickname(int userId) const;  // the user id as text if the name isn't known
  int64_t tryGetModifyAvatarTime(int userId) const;
  Ref<Avatar> takePictureOf(int userId) const;  // in medium size, and the newest version that is known
  static bool isDeveloperAccount(int userId);
  static constexpr auto& isSystemAccouunt = isDeveloperAccount;  // for scripts
  static bool isThemeAccount(int userId);
  static bool isBrackwellAccount(int userId) { return isDeveloperAccount(userId) || isThemeAccount(userId); }
  static constexpr auto& getDistance = Tool::distanceOnEarth;                     // for scripts
  static double rad(double degrees) { return degrees * std::numbers::pi / 180; }  // for scripts

  // ---- the next player to visit, in the list from which the visit began (user_bean_paging.cpp)
  int getNextFollowUserId(int userId) const { return nextIn(follow, userId); }
  int getNextFansUserId(int userId) const { return nextIn(fans, userId); }
  int getNextRecommandUserId(int userId) const { return nextIn(recommandUsers, userId); }
  int getNextNearbyUserId(int userId) const { return nextIn(nearbyUsers, userId); }
  int getNextSearchUserId(int userId) const { return nextIn(searchUsers, userId); }
  int getNextInviteUserId(int userId) const { return nextIn(inviteUsers, userId); }
  int getNextBlackListUserId(int userId) const { return nextIn(blockedUsers, userId); }
  int getNextMonthCardMember(int userId) const { return nextIn(monthcardUsers, userId); }
  int getNextWishMember(int userId) const { return nextIn(wishtreeUsers, userId); }
  int getNextFishMember(int userId) const { return nextIn(fishboxUsers, userId); }
  int getNextMatchUserId(int userId) const;
  int getNextFamilyMember(int userId) const;
  int getNextVisitUserId(int userId) const;
  int getNextTotalRankUserId(int userId, int rankType) const;
  int getNextThemeListUserId(int id) const;

  // ---- mail, and comments left in the restaurant (user_bean_mail.cpp)
  bool addMail(const Ref<Mail>& mail);  // returns whether it was new
  bool addMails(const List<Ref<Mail>>& mails);
  void removeMail(const std::string& uuid);
  static bool containsMail(const MailList& list, const Ref<Mail>& mail);
  static int getUnreadSum(const MailList& list);
  int getAllUnreadMailSum() const;                                      // for scripts
  int64_t getLatestUserMailTime() const;                                // for scripts
  int64_t getLatestSysMailTime() const;                                 // for scripts
  List<Ref<Message>> addMessageList(const Ref<UserMessageBean>& bean);  // returns those that were new
  Ref<UserMessageBean> getMessageList() const { return messageBean; }
  List<std::string> getCurrMsgUUIDs() const;

  // ---- help that this player gave to friends (user_bean_help.cpp)
  void setHandleAction(const Ref<HandleActionSet>& set) { actions = set; }
  void setBeHandleAction(const Ref<HandleActionSet>& set) { beHandleActions = set; }
  void addAction(const Ref<HandleAction>& action);
  int kitchenHandledTime(int visitId) const;  // how often the player helped at this friend's stoves
  int staffHandledTime(int visitId) const;
  bool checkKitchenActionStatus(int64_t uid) const;  // whether the player helped at this stove
  bool checkStaffActionStatus(int64_t uid) const;
  // Disables the buttons for help that the player has used up.
  void checkAllHandleStatus(const Ref<UserInfoBean>& profile) const;
  void updateFriendsListStatus(int userId, bool couldHandleStaff, bool couldHandleKitchen, bool couldBorrowStaff,
                               bool couldRequestWork);
  void setFriendsKitchenHandled(int userId);
  void setFriendsStaffHandled(int userId);
  void setFriendsStaffBorrowed(int userId);
  void setFriendsWorkRequested(int userId);
  int getBorrowTimeRemain() const;
  int getFreeFlowerSum() const;  // how many free flowers this device's player can still send today

  // ---- help that this device's player can give here during this visit (user_bean_help.cpp)
  static constexpr int NO_MORE_HELP = 999;
  bool couldHandleKitchen() const { return handledKitchen < VisitRules::kHelpsAVisit; }
  void handleKitchen() { ++handledKitchen; }
  void dontAllowHandleKitchen() { handledKitchen = NO_MORE_HELP; }
  bool couldHandleStaff() const { return helpedStaff < VisitRules::kHelpsAVisit; }
  void helpStaff() { ++helpedStaff; }
  static constexpr auto fuckStaff = &UserBean::helpStaff;  // the old, coarse name, for scripts
  void dontAllowHandleStaff() { helpedStaff = NO_MORE_HELP; }
  bool couldBorrow() const;
  bool staffCouldBeBorrow(int64_t uid) const;
  Ref<Mail> getBorrowMail(int64_t uid) const;

  // ---- part-time work (user_bean_help.cpp)
  // "Requests": this player's girls work for others. "Beans": others' girls work at this player's counters.
  void setWorkRequestBeans(const List<Ref<PomWork>>& works) { workRequests = works; }
  List<Ref<PomWork>> getWorkRequests() const { return workRequests; }
  void addWorkRequestBean(const Ref<PomWork>& work) { workRequests.add(work); }
  void removeWorkRequestBean(const Ref<PomWork>& work) { workRequests.remove(work); }
  Ref<PomWork> getWorkBeansByStaffUid(int64_t staffuid) const;  // searches the requests
  void setRequestWorkStaffStatus(const List<Ref<Mail>>& mails);
  bool couldRequestWork() const { return false; }
  void setWorkBeans(const List<Ref<PomWork>>& works) { workBeans = works; }
  List<Ref<PomWork>> getWorkBeans() const { return workBeans; }
  void addWorkBean(const Ref<PomWork>& work) { workBeans.add(work); }
  void removeWorkBean(const Ref<PomWork>& work) { workBeans.remove(work); }
  void removeWorkBean(int furniture_y);  // only removes work that was agreed to
  Ref<PomWork> getPomWorkbyPlaceY(int furniture_y) const;

  // ---- what the player owns
  Ref<GameData> gameData;
  FurnitureSetList kitchens, containers, tables, chairs, vendings, shelfs, floors, walls, wallDecos, decos, monthcards,
      functions, secondfloor, rails, f_Carpet, f_out_wall;
  List<Ref<StorageStaffRoomItemSet>> roomitem;
  CostumeSetList cloth, headwear, facewear;
  StaffList staffList, borrowedStaffList;
  List<Ref<StaffStoryLockBean>> staffstoryList;
  DishList dishesList;  // in the order of the menu; the next five lists have the same dishes, by kind
  DishList dishesListJapan, dishesListEuro, dishesListDessert, dishesListDrink, spListDrink;
  Array<Ref<Avatar>> avatarList = Array<Ref<Avatar>>(9);
  Ref<Texture> signBoard;
  List<Ref<DisposableEvent>> events;

  // ---- other players
  Ref<UserInfoBean> developer;
  ProfileList follow, fans, recommandUsers, nearbyUsers, searchUsers, inviteUsers, blockedUsers, monthcardUsers,
      wishtreeUsers, fishboxUsers, visitor;
  ProfileList totalUsers;  // profiles of all players to which a list, a screen or a chat still refers
  ProfileList newFans;     // not shown to the player yet
  List<int> newFansIds;    // ids of new fans whose profiles haven't arrived yet
  List<int> blockList;
  List<int> visit;                                         // ids of visitors, the newest first
  Array<Ref<Avatar>> visitAvatar = Array<Ref<Avatar>>(8);  // pictures of the newest visitors
  List<Ref<PomContestRank>> matchUsers;
  List<Ref<PomInvite>> pomInvites;
  Array<int> myRank = Array<int>(12);  // the player's place in each ranking

  // ---- mail, comments and help
  MailList systemMails, borrowAndRequestMails, userMails;
  Ref<UserMessageBean> messageBean;
  int danMuStyle = 0, danMuColor = 0;
  Ref<HandleActionSet> actions;           // help that the player gave
  Ref<HandleActionSet> beHandleActions;   // help that the player got
  List<Ref<HandleAction>> tempActions;    // help that isn't reported to the server yet
  int reportedGp = 0, reportedFever = 0;  // points that were reported, but aren't in the server's totals yet
  List<Ref<PomWork>> workBeans, workRequests;
  List<Ref<PomAdjustHelp>> adjustHelpList;
  List<Ref<TakeoutOrderRequestBean>> requests;

  // ---- only for a visited player
  bool isonline = false;
  bool isBlocked = false;  // has blocked the player of this device
  bool isFan = false;      // is a fan of this device's player
  int handledKitchen = 0, helpedStaff = 0;
  static constexpr auto fuckedStaff = &UserBean::helpedStaff;  // for scripts
  bool canReapMonthCard = false;
  bool canUseMonthCard = true;  // false once it was used during this visit
  bool geleflag = false;        // gele ("reaped"): this device's player has done so today
  int64_t monthCardOverTime = 0, nextReapMonthCardTimeTree = 0, nextReapMonthCardTimeUser = 0;
  int64_t nextReapMonthCardTime = 0;  // the one of these two times that applies
  int reapmonthcardtimekind = 0;      // which of the two it is

  // ---- from the login reply
  static Ref<ServerSettingBean> settings;
  List<Ref<QQGroupBean>> groups;
  List<Ref<ActivityPromoteBean>> promote;
  Array<bool> loginRewarded = Array<bool>(31);                   // index: day of the month - 1
  int offlineTotalSellDishSum = 0, offlineTotalEarnedMoney = 0;  // while the player was away; 0 once shown
  int64_t offlineTotleTime = 0;
  List<int> settingFuncs;  // from the login reply; for scripts

  // ---- rewards that can be claimed, for the red dots. Each report counts them anew.
  static inline int achieveFinishFlag = 0, mainTaskFinishCount = 0, deilyTaskFinishCount = 0, staffTaskFinishCount = 0,
                    branchTaskFinishCount = 0, customerFinishCount = 0, contractFinishCount = 0;

 private:
  UserData& data() const;
  GameDataStorageBlock& storage() const;
  bool isOwn() const { return own().get() == this; }
  const UserBean& ownPlayer() const { return own() ? *own() : *this; }  // this player if nobody has logged in yet
  Ref<StaffBean> listStaff(const Ref<UserStaff>& staff);
  void listCostume(const Ref<StorageCostume>& costume);
  void sortCostumeSets();
  void reportCostumes();
  void listFurniture(const Ref<StorageFurniture>& piece);
  int sortFurnitureSets();  // returns the number of designs
  void reportCoins();
  void reportPayment(int crystals);
  void afterLevelUp(int from, int levels);
  ProfileList profilesOf(UserInfoList& list);
  int nextIn(const ProfileList& list, int userId) const;

  bool cleared = false;
  bool isMyFollow = false;
  int exchangeTriggerId = 0;
  List<Ref<ThemeIdsInt3>> themesIds;
};

}  // namespace game
