// One player: that of this device, or one who is being visited. It has the player's record (`gameData`), and the same
// data in the form that the screens and the restaurant need. Most of it is in parts, each with a header of its own.
// The server has made each change before these functions make it. They only keep the local copy up to date, and refuse
// nothing.
// Functions that find nothing return null or 0. Beware of overloads: an `int` is a row of a table, an `int64_t` a uid.
#pragma once
#include "common/durations.h"
#include "defs/numbers/item_types.h"
#include "defs/numbers/monitors.h"
#include "defs/rules/service.h"
#include "defs/server_time.h"
#include "model/beans/lists.h"
#include "model/player/game_data.h"
#include "model/player/player.h"
#include "player/bean_instance.h"
#include "player/user_bean/player_friends.h"
#include "player/user_bean/player_furniture.h"
#include "player/user_bean/player_girls.h"
#include "player/user_bean/player_help.h"
#include "player/user_bean/player_hosting.h"
#include "player/user_bean/player_jobs.h"
#include "player/user_bean/player_kitchen.h"
#include "player/user_bean/player_mail.h"
#include "player/user_bean/player_wardrobe.h"

namespace game {

class Texture;
struct ActivityPromoteBean;
struct Avatar;
struct ExploreMap;
struct ExploreSequence;
struct GameDataStorageBlock;
struct GameDataTaskBlock;
struct PomAchievementHistory;
struct PomTakeoutOrderBean;
struct PomTask;
struct PomTaskAchievement;
struct PomTaskChild;
struct PomTaskStaff;
struct PomTutorBean;
struct QQGroupBean;
struct ServerSettingBean;
struct StorageItem;
struct TakeoutOrderRequestBean;
struct UserData;
struct UserInfo;
struct UserStatus;

using ItemList = List<Ref<StorageItem>>;

struct UserBean : Record, Player {
  Ref<GameData> gameData;
  GameData& record() const override { return *gameData; }

  // ---- the parts. Scripts find their members in the player: `user:getStaff(uid)`
  PlayerFriends friends{*this};      // the other players: friends, fans, visitors
  PlayerFurniture furniture{*this};  // the furniture, by design
  PlayerGirls girls{*this};          // the girls, borrowed ones too, and their stories
  PlayerHelp help{*this};            // what the player and the friends do for each other
  PlayerHosting hosting{*this};      // what matters only while this player is visited
  PlayerJobs jobs{*this};            // what ends at a certain time, such as research
  PlayerKitchen kitchen{*this};      // the menu, and the stock of dishes and ingredients
  PlayerMail mail{*this};            // the mailbox, and the comments left in the restaurant
  PlayerWardrobe wardrobe{*this};    // the girls' clothes, and the things for their rooms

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
  Array<Ref<Avatar>> avatarList = Array<Ref<Avatar>>(9);
  Ref<Texture> signBoard;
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
  Array<int> myRank = Array<int>(12);  // the player's place in each ranking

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
  int danMuStyle = 0, danMuColor = 0;

  // ---- every day (user_bean_profile.cpp)
  void setLoginRewardStatus(const std::string& status);  // '1' for each day whose reward was claimed
  bool loginRewardAvailable() const;
  void reCheckIn(bool addTime);                 // makes up for the first day that was missed
  Array<bool> loginRewarded = Array<bool>(31);  // index: day of the month - 1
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
  int getGpLimit() const { return gameData->getGpLimit(); }
  void setGp(int points);
  void addGp(int points);
  int getFeverProgress() const { return gameData->feverProgress; }
  void addFeverProgress(int add) { gameData->feverProgress = std::clamp(getFeverProgress() + add, 0, FEVER_MAX); }
  void resetFeverProgress() { gameData->feverProgress = 0; }
  int reportedGp = 0, reportedFever = 0;  // points that were reported, but aren't in the server's totals yet
  float getkeliuliang() const;            // for scripts; "keliuliang": the flow of guests in a minute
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
  void updateTotals();  // reads totals such as the number of girls anew, for goals, girls' stories and red dots
  void addIntimacy(int friendId, int points) override { friends.addFriendship(friendId, points); }
  // The functions above end up in these. `monitorType` is the action, `doType` says whether the value is an amount or a
  // total.
  void callMonitor(int monitorType, int doType, int id, int value);                                     // for scripts
  void callMonitor(int monitorType, int doType, int itemType, int itemId, int value);                   // for scripts
  void callMonitorEx(int monitorType, int doType, int id, int value, int vehicle);                      // for scripts
  void callMonitorByStaff(int monitorType, int doType, int id, int value, int byStaffId, int vehicle);  // for scripts
  void callMonitorByStaff(int monitorType, int doType, int id, int value, const List<int>& monitorByStaffIds,
                          int vehicle);  // for scripts
  void addMonitorValue(int monitorType, int doType, int itemType, int itemId, int addValue,
                       const List<int>& monitorByStaffIds, int vehicle);
  // The next three count a report for achievements, tasks and activities, and `changMonitor` counts it for one goal.
  void changedAchievement(int monitorType, int monitorDoType, int itemType, int itemId, int addValue);
  void changedMission(int monitorType, int monitorDoType, int itemType, int itemId, int addValue,
                      const List<int>& byStaffIds);
  void changeActive(int monitorType, int monitorDoType, int itemType, int itemId, int addValue);
  void changMonitor(int taskType, const Ref<PomTask>& task, int monitorType, int monitorDoType, int itemType,
                    int itemId, int addValue, int staffId, int customerId);
  void changedContest(int monitorType, int monitorDoType, int itemType, int itemId, int addValue,
                      const List<int>& byStaffIds, int vehicle);

  // ---- goals (user_bean_goals.cpp). The "thread" is the main line
  Ref<GameDataTaskBlock> getMissions() const { return gameData->getTaskBlock(); }
  List<Ref<PomTaskChild>> getMissionMainType() const;
  List<Ref<PomTaskStaff>> getMissionStaffType() const;
  List<Ref<PomTask>> getMissionDailyType() const;
  List<Ref<PomTask>> getMissionBranchType() const;  // for scripts
  bool isTaskChildAllFinish(int taskType, int staffId) const;
  // The level that this device's player needs for the next chapter; -1 if it is unlocked.
  int getThreadTaskUnlockLv() const;
  bool isThreadTaskUnlock() const { return getThreadTaskUnlockLv() == -1; }
  List<Ref<PomTaskAchievement>> getAchievement() const;
  Ref<PomTaskAchievement> getAchievement(int id) const;
  int getAchievementGroupCrown(int groupId) const;
  Ref<PomAchievementHistory> getAchievementGroupMaxLevel(int groupId);  // adds an entry of level -1 if there is none
  int getContestScore() const;
  void updateStaffMonitor();                              // for scripts; updates the goals that count the girls
  void updateStaffProperty(const Ref<StaffBean>& staff);  // for scripts; the same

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

  // ---- exploration and take-out (user_bean_dispatch.cpp). Levels of a map count from 0
  Ref<ExploreMap> getExploreMap(int id);  // for scripts; adds one if there is none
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
  List<Ref<TakeoutOrderRequestBean>> requests;

  // ---- from the login reply
  static Ref<ServerSettingBean> settings;
  List<Ref<QQGroupBean>> groups;
  List<Ref<ActivityPromoteBean>> promote;
  int offlineTotalSellDishSum = 0, offlineTotalEarnedMoney = 0;  // while the player was away; 0 once shown
  int64_t offlineTotleTime = 0;
  List<int> settingFuncs;  // for scripts
  void setQQGroupInfo(const List<Ref<QQGroupBean>>& list) { groups = list; }
  void setActivityPromote(const List<Ref<ActivityPromoteBean>>& list) { promote = list; }

  // ---- rewards that can be claimed, for the red dots
  void countFinishedGoals();  // sets these numbers; each report calls it
  static inline int achieveFinishFlag = 0, mainTaskFinishCount = 0, deilyTaskFinishCount = 0, staffTaskFinishCount = 0,
                    branchTaskFinishCount = 0, customerFinishCount = 0, contractFinishCount = 0;

  // ---- short ways for the parts
  GameDataStorageBlock& storage() const;
  const UserBean& ownPlayer() const { return own() ? *own() : *this; }  // this player if nobody has logged in yet

 private:
  UserData& data() const;
  bool isOwn() const { return own().get() == this; }
  void afterLevelUp(int from, int levels);

  bool cleared = false;
  int exchangeTriggerId = 0;
};

}  // namespace game
