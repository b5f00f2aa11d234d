// One player, the own or a visited one: his record, and beside it what screens and the restaurant need in handier form.
// The server has made every change before it is made here; these only keep the copy in step.
#pragma once
#include "defs/furniture.h"
#include "defs/item_types.h"
#include "defs/server_time.h"
#include "engine/scene/handlers.h"
#include "model/beans/records.h"
#include "model/beans/user_info_bean.h"
#include "model/player/bean_instance.h"
#include "model/player/blocks.h"
#include "model/player/dish_bean.h"
#include "model/player/furniture_sets.h"
#include "model/player/game_data.h"
#include "model/player/staff_bean.h"

namespace game {

using DishList = List<Ref<DishBean>>;
using CostumeSetList = List<Ref<StorageCostumeSet>>;

struct UserBean : FurnitureSets {
  explicit UserBean(const Ref<GameData>& bean);
  void reload(const Ref<GameData>& bean);  // after a lost link: wallet and girls change in place, all else stays
  static Ref<UserBean> own() { return BeanInstance::getInstance()->userBean; }  // none before the first login

  // ---- what the model has to tell those above it
  static inline Handlers<const std::string&> onRewardNotice;  // a line for a toast
  static inline Handlers<int64_t, int>
      onLevelUp;  // experience, and the level that was left: the server must confirm it

  // ---- the server's clock
  // Second names, not functions of their own: a script that replaces one reaches all who ask the clock.
  static constexpr auto& getCurrTimeMM = ServerTime::now;
  static constexpr auto& setServerTime = ServerTime::set;
  static int getToday() { return int(getCurrTimeMM() / 86'400'000); }  // days since 1970, in UTC

  // ---- who he is (user_bean.cpp)
  Ref<UserData> getUserData() const { return gameData->userData; }
  int getUserId() const { return gameData->getUserId(); }
  std::string getNickName() const { return gameData->userData->nick_name; }
  std::string getSign() const { return gameData->userData->sign; }
  int getAvatar() const { return gameData->userData->avatar; }
  int getGender() const { return gameData->userData->gender; }
  int getFamilyId() const { return gameData->userData->familyId; }
  int getFlowerSum() const { return gameData->userData->flower; }
  int getVipLevel() const { return gameData->getVipLevel(); }
  bool isTutFinished(const std::string& name) const { return bool(isScriptFinished(name)); }
  Ref<PomTutorBean> isScriptFinished(const std::string& name) const;

  // ---- wallet (user_bean_wallet.cpp). Nothing is refused here: the next reply corrects a balance below 0
  int64_t getCoins() const { return std::max<int64_t>(gameData->userData->coinsPro, 0); }
  void setCoins(int64_t coins) { gameData->userData->coinsPro = coins; }
  void addCoins(int coins) { gameData->userData->coinsPro += coins; }
  void subCoins(int coins) { gameData->userData->coinsPro -= coins; }
  int getCrystals() const { return gameData->getTotalCrystals(); }
  void setRewardCrystals(int crystals) { gameData->userData->reward_crystals = crystals; }
  void setBoughtCrystals(int crystals) { gameData->userData->bought_crystals = crystals; }
  void addRewardCrystals(int crystals) { gameData->userData->reward_crystals += crystals; }
  void subBoughtCrystals(int crystals) { gameData->userData->bought_crystals -= crystals; }
  void subCrystals(int crystals);  // earned ones first
  int getFriendshipValue() const { return gameData->userData->friendship; }
  void setFriendshipValue(int points) { gameData->userData->friendship = points; }
  void addFriendshipValue(int points) { gameData->userData->friendship += points; }
  void subFriendshipValue(int points) { gameData->userData->friendship -= points; }
  void addMedal(int medals) { gameData->familyBlock->badge += medals; }
  void subMedal(int medals) { gameData->familyBlock->badge -= medals; }
  void addCurrendy(int type, int amount);
  void subCurrendy(int type, int amount);
  void subCurrency(const Ref<PomPrice>& price) { subCurrendy(price->currencyType, price->price); }

  // ---- popularity, party, level (user_bean_wallet.cpp)
  static constexpr int FEVER_MAX = 500;  // then a party can start
  int getGp() const { return gameData->userData->gp; }
  int getGpLimit() const;  // of the furniture in the restaurant and the VIP level
  void setGp(int gp);
  void addGp(int gp) { setGp(getGp() + gp); }
  int getFeverProgress() const { return gameData->feverProgress; }
  void addFeverProgress(int add) { gameData->feverProgress = std::clamp(getFeverProgress() + add, 0, FEVER_MAX); }
  void resetFeverProgress() { gameData->feverProgress = 0; }
  int64_t getExp() const { return gameData->userData->exp2; }
  void addExp(int exp);      // each level gained is told by itself
  void setExp(int64_t exp);  // the server's figure; only the first level gained is told
  void upgradeLevel(int packageLevel) { onLevelUp(getExp(), packageLevel); }
  int getRestaurantLevel() const { return gameData->getRestaurantLevel(); }
  int getRestaurantLevelPercent() const;
  bool isThreadTaskUnlock() const;  // the main line doesn't wait for a higher level

  // ---- rewards (user_bean_rewards.cpp). Furniture and girls come as records of their own beside the reward
  void addRewards(const Ref<RewardBean>& reward, bool showNotify, bool isBoughtCrystals);

  // ---- girls (user_bean_staff.cpp). A filter is a work type, or `TYPE_ALL`
  Ref<StaffBean> addStaff(const Ref<UserStaff>& staff, bool isNew);
  void addStaffs(const List<Ref<UserStaff>>& staffs, bool isNew);
  void removeStaff(int64_t uid);
  Ref<StaffBean> replaceUserStaff(const Ref<UserStaff>& staff);  // none if she isn't his
  void syncUserStaffs(const List<Ref<UserStaff>>& changedStaffs);
  Ref<StaffBean> getStaff(int64_t uid) const;
  StaffList getStaffList() const { return staffList; }
  StaffList getStaffList(int filter) const;
  StaffList getStaffListById(int id, bool bestFirst) const;
  int getStaffSum(const Array<int>& filter) const;    // cats count only under `TYPE_ALL`
  static void starOrderDesc(const StaffList& girls);  // by rarity, then by stars
  static bool isInShopWork(int work);
  static bool couldChangeWork(const Ref<StaffBean>& staff);
  bool isDishUpgrading(int dishId) const { return bool(gameData->getDishUpgradeSequence(dishId)); }
  bool isDishUpgradingbyStaff(int64_t uid) const { return bool(gameData->getDishUpgradeSequencebyStaff(uid)); }

  // ---- furniture, clothes, things for the girls' rooms (user_bean_belongings.cpp)
  Ref<StorageFurniture> getStorageFurniture(int64_t uid) const { return gameData->getStorageFurniture(uid); }
  static Ref<FurnitureDefBean> getFurnitureDefBean(const Ref<StorageFurniture>& piece);
  void addFurnitures(const List<Ref<StorageFurniture>>& pieces, bool isNew = false);  // skips those he has
  void removeStorageFurniture(int64_t uid);
  FurnitureRows getUnlockedFurnituresBetween(int fromLevel, int toLevel) const;  // above the first, up to the second
  CostumeSetList getCostumeSetList(int type) const;
  void addCostumes(const List<Ref<StorageCostume>>& costumes);
  void changeClothes(const Ref<StaffBean>& staff, const Ref<StorageCostume>& costume);  // whoever wore it loses it
  void removeClothes(const Ref<StaffBean>& staff);
  void addStaffRoomItem(const List<Ref<StorageStaffRoomItem>>& items);

  // ---- the menu (user_bean_stock.cpp)
  DishList getDishesList(int foodType) const;  // the null list for a kind that doesn't exist
  Ref<DishBean> getDish(int id) const;
  Ref<DishBean> getRandomAvailableDishBean() const;  // none if nothing can be cooked
  DishList getUnlockedDishesBetween(int fromLevel, int toLevel) const;

  // ---- cooked dishes on the shelves and in the store, ingredients, items (user_bean_stock.cpp)
  List<Ref<StorageDish>> getShelfDishKind(int foodType) const;
  Ref<StorageDish> getShelfDishItem(int id) const { return storage().getShelfDish(id); }
  int getStorageDishOnContainerSum() const { return storage().getShelfCapacity(); }
  int getShelfCapacity() const;  // of the cabinets and the girls' skills
  Ref<PomStorageCategoryDishBean> getStorageDishKind(int foodType) const { return storage().getDishCategory(foodType); }
  Ref<StorageDish> getStorageDishItem(int id) const { return storage().getStorageDish(id); }
  int getStorageDishCount(int id) const;
  int getStorageAllDish() const { return sumOf(storage().dishCategories); }
  List<Ref<StorageMaterial>> getStorageMaterials() const;  // without those that are used up
  Ref<StorageMaterial> getStorageMaterialItem(int id) const { return storage().getMaterial(id); }
  int getStorageMaterialCount(int id) const;
  int getStorageAllMaterial() const { return storage().getAllMaterialCount(); }
  int getStorageSheflAllCount() const { return getStorageAllDish() + getStorageAllMaterial(); }  // they share the store
  int getShelfStoreCapacity() const;
  Ref<StorageItem> getItem(int type, int id) const { return storage().getItem(type, id); }
  int getItemSum(int type, int id) const;

  void addStorageDish(const Ref<StorageDish>& dish) { storage().addStorageDish(dish); }
  void addStorageMaterial(const Ref<StorageMaterial>& item) { storage().addMaterialCategories(item); }
  Ref<StorageItem> addItem(int type, int id, int sum, bool isNew);
  void subDish(int id, int sum, bool isFirstUseShin);  // from the shelves first
  bool subItem(int type, int id, int sum);
  void subMaterial(int type, int id, int sum);
  void subMaterials(const RewardList& costs, float saved = 0);  // `saved`: the share that isn't used up

  Ref<GameData> gameData;
  List<Ref<UserInfoBean>> follow, fans;
  StaffList staffList;
  DishList dishesList;  // in the order of the menu; the next five hold the same dishes, one kind each
  DishList dishesListJapan, dishesListEuro, dishesListDessert, dishesListDrink, spListDrink;
  CostumeSetList cloth, headwear, facewear;
  List<Ref<StorageStaffRoomItemSet>> roomitem;

 private:
  GameDataStorageBlock& storage() const { return *gameData->storageBlock; }
  bool isOwn() const { return own().get() == this; }
  void listDishes();
  Ref<StaffBean> listStaff(const Ref<UserStaff>& staff);
  void fillRoomItemSet(const Ref<StorageStaffRoomItem>& item);
  void fillCostumeSet(const Ref<StorageCostume>& costume);
  void sortCostumeSets();
  bool addCountedReward(const RewardBean& reward, bool showNotify, bool isBoughtCrystals);
  void addDishReward(const RewardBean& reward);
  void addMiscReward(int id, int count);
};

}  // namespace game
