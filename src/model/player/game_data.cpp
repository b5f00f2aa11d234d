/*
 * Holds the parts of a player's record together and answers questions that need the record and the
 * definition tables at once. Levels aren't stored here but worked out from experience on each
 * call, and limits such as the number of friends are then read from the row for that level. Owned
 * furniture is kept twice, as a flat list and as sets by design, so pieces have to come and go
 * through addFurniture and removeFurniture. The lookups by id walk through the lists.
 */
#include "model/player/game_data.h"

#include "defs/costumes.h"
#include "defs/furniture.h"
#include "defs/restaurant.h"
#include "defs/shops.h"
#include "engine/core/log.h"
#include "model/beans/counters.h"
#include "model/beans/jobs.h"
#include "model/beans/records.h"
#include "model/beans/user.h"
#include "model/player/blocks.h"
#include "model/player/furniture_sets.h"
#include "model/player/user_staff.h"

namespace game {

// Creates the parts up front, because methods such as getUserId and getStorageCostumeList read
// through them without a null check.
GameData::GameData() {
  userData = make<UserData>();
  rateRecord = make<RateRecord>();
  managerSettings = make<ManagerSettings>();
  socialRecords = make<SocialActivityRecord>();
  myHandleAction = make<HandleActionSet>();
  revenueRec = make<RevenueRecBean>();
  activitySakura = make<ActivitySakuraBean>();
  baseBlock = make<GameDataBlock>();
  takeoutBlock = make<GameDataTakeoutBlock>();
  matshopBlock = make<GameDataMatshopBlock>();
  storageBlock = make<GameDataStorageBlock>();
  marketBlock = make<GameDataMarketBlock>();
  staffBlock = make<GameDataStaffBlock>();
  taskBlock = make<GameDataTaskBlock>();
  workBlock = make<GameDataWorkBlock>();
  shopBlock = make<GameDataShopBlock>();
  contestBlock = make<GameDataContestBlock>();
  blueprintBlock = make<GameDataBlueprintBlock>();
  familyBlock = make<GameDataFamilyBlock>();
  fightBlock = make<GameDataFightBlock>();
  contractBlock = make<GameDataContractBlock>();
  freeCoinRollTimes = make<PomDailyTimes>();
  handleStaffDailyTimes = make<PomDailyTimes>();
  handleKitchenDailyTimes = make<PomDailyTimes>();
  rollItemDailyTimes = make<PomDailyTimes>();
  reapFriendMonthCardTimes = make<PomDailyTimes>();
  adjustHelpTimes = make<PomDailyTimes>();
  followList = make<UserIdListBean>();
  blockBean = make<UserBlockStatusBean>();
  userLog = make<UserLogBean>();
  furnitureSets = make<FurnitureSets>();
}

// ---- the player

int GameData::getUserId() const { return userData->userId; }
int GameData::getTimeZone() const { return userData->timeZone; }
int GameData::getTotalCrystals() const { return userData->reward_crystals + userData->bought_crystals; }
int GameData::getRestaurantLevel() const { return getRestaurantLevel(userData->exp2); }

// Counts the rows from the start whose Exp2 is reached and stops at the first that isn't, so the
// table must be in rising order. With 0, 100 and 300, an experience of 150 gives level 2. The
// level is thus one more than the index of its row.
int GameData::getRestaurantLevel(int64_t exp) {
  int level = 0;
  while (level < Restaurant::datas.size() && Restaurant::datas[level]->Exp2 <= exp) ++level;
  return level;
}

int GameData::getVipLevel() const { return getVipLevel(userData->vip_exp); }

// Unlike the restaurant level, this is the index of the last row reached, so it can be used
// directly on VIP::datas. With 0, 10 and 50, an experience of 10 gives level 1. If no row is
// reached, the level is 0.
int GameData::getVipLevel(int exp) {
  constexpr int highest = 20;
  int level = 0;
  for (int i = 0; i < VIP::datas.size(); ++i)
    if (VIP::datas[i]->Exp <= exp) level = i;
  // Caps the level even if the table has more rows.
  return std::min(level, highest);
}

Ref<VIPBean> GameData::getVipDef() const { return VIP::datas[getVipLevel()]; }
int GameData::getFollowLimit() const { return getVipDef()->Friends; }
int GameData::getBorrowLimit() const { return getVipDef()->Borrow; }
// The status is a string in which a '1' marks a day that counts; other characters are passed over.
int GameData::getCheckInDaySum() const { return int(std::ranges::count(userData->checkin_status, '1')); }

// Puts the player's id in front of a running number, so that ids of different players don't meet
// while the number stays below the constant. For user 42 with `uid` at 6, the result is
// 420000000007. The counter goes up before it is used, so every call consumes a number.
int64_t GameData::getNextUID() {
  constexpr int64_t idsOfOnePlayer = 10'000'000'000;
  return getUserId() * idsOfOnePlayer + ++uid;
}

// ---- the rooms

int GameData::getUnlockedParkingPlaceSum() const {
  int sum = 0;
  for (bool unlocked : parkingPlace) sum += unlocked ? 1 : 0;
  return sum;
}

// Finds the expansion step by the present size of the room, where both sides must match. A size
// that isn't in the table counts as the first step, so the limits below still get a row.
Ref<Expand_RestaurantBean> GameData::getCurrExpandRestaurantBean() const {
  const auto step = firstRow(Expand_Restaurant::datas, [&](auto& row) {
    return row.AreaXTileSum == restaurantXTileSum && row.AreaYTileSum == restaurantYTileSum;
  });
  return step ? step : Expand_Restaurant::datas.first();
}

int GameData::getMaxWorkStaffSum() const { return getCurrExpandRestaurantBean()->WorkStaff; }
int GameData::getMaxRestStaffSum() const { return getCurrExpandRestaurantBean()->RestStaff; }
int GameData::getMaxKitchenSum() const { return getCurrExpandRestaurantBean()->Kitchen; }
int GameData::getMaxContainerSum() const { return getCurrExpandRestaurantBean()->Container; }

// ---- furniture

FurnitureRows GameData::getFurnitureDefList(int type) {
  // These cases decide which types have definitions. An unknown type is logged and gives the null
  // list, which callers have to check before they index it.
  switch (type) {
    case F_TableDef::type: return F_TableDef::datas;
    case F_ChairDef::type: return F_ChairDef::datas;
    case F_KitchenDef::type: return F_KitchenDef::datas;
    case F_ContainerDef::type: return F_ContainerDef::datas;
    case F_VendingDef::type: return F_VendingDef::datas;
    case F_FloorDef::type: return F_FloorDef::datas;
    case F_WallDef::type: return F_WallDef::datas;
    case F_DecoDef::type: return F_DecoDef::datas;
    case F_WallDecoDef::type: return F_WallDecoDef::datas;
    case F_SecondFloor::type: return F_SecondFloor::datas;
    case F_ShelfDef::type: return F_ShelfDef::datas;
    case F_MonthCardDef::type: return F_MonthCardDef::datas;
    case F_OutDeco::type: return F_OutDeco::datas;
    case F_GashaponDef::type: return F_GashaponDef::datas;
    case F_RailDef::type: return F_RailDef::datas;
    case F_CarpetDef::type: return F_CarpetDef::datas;
    case F_FunctionDef::type: return F_FunctionDef::datas;
    default: Log::write(Log::normal, "错误的类型：" + std::to_string(type)); return nullptr;
  }
}

Ref<FurnitureDefBean> GameData::getFurnitureDef(int type, int id) { return rowById(getFurnitureDefList(type), id); }

Ref<FurnitureDefBean> GameData::getFurnitureDefBean(int type, int id) {
  const FurnitureRows rows = getFurnitureDefList(type);
  Ref<FurnitureDefBean> row;
  // The row is assigned inside the guarded call, so it stays null if the lookup fails. The check
  // before it keeps an unknown type from being indexed at all.
  if (!rows.isNull()) guarded("GameData::getFurnitureDefBean", [&] { row = rows[id]; });
  return row;
}

Ref<StorageFurniture> GameData::getStorageFurniture(int64_t uid) const {
  return firstRow(storageFurnitureList, [=](auto& piece) { return piece.uid == uid; });
}

void GameData::addFurniture(const Ref<StorageFurniture>& piece) {
  furnitureSets->fillFurnitureSet(piece);  // first, since it refuses an unknown design
  storageFurnitureList.add(piece);
}

void GameData::removeFurniture(const Ref<StorageFurniture>& piece) {
  // Undoes both halves of addFurniture. The flat list comes last, because `piece` can be a
  // reference to the very entry that is removed from it.
  furnitureSets->removeFromSet(piece);
  storageFurnitureList.remove(piece);
}

// ---- clothes and gifts

Rows<DressDefBean> GameData::getCostomeDefList(int type) {
  switch (type) {
    case C_DressDef::type: return C_DressDef::datas;
    case C_HeadwearDef::type: return C_HeadwearDef::datas;
    case C_FacewearDef::type: return C_FacewearDef::datas;
    default: return nullptr;
  }
}

Ref<DressDefBean> GameData::getCostumeDef(int type, int id) {
  const Rows<DressDefBean> rows = getCostomeDefList(type);
  // Only an unknown type is caught here; the id goes to the table as it is.
  return rows.isNull() ? nullptr : rows[id];
}

List<Ref<StorageCostume>> GameData::getStorageCostumeList() const { return storageBlock->storageCostumeList; }

// Keeps one entry for each gift id: if 3 are held and 2 come in, the entry says 5 and no second
// one is made.
void GameData::addGift(int giftId, int sum) {
  auto gift = firstRow(gifts, [=](auto& held) { return held.id == giftId; });
  if (!gift) {
    gift = make<GiftBean>();
    gift->id = giftId;
    gifts.add(gift);
  }
  gift->sum += sum;
}

// ---- girls, dishes and their jobs

Ref<UserStaff> GameData::getStaff(int64_t staffUid) const {
  return firstRow(staffList, [=](auto& girl) { return girl.uid == staffUid; });
}

Ref<Menu> GameData::getMenu(int id) const {
  return firstRow(menuList, [=](auto& menu) { return menu.id == id; });
}

bool GameData::isMenuUnlocked(int id) const {
  const auto menu = getMenu(id);
  // A dish that isn't in the player's list counts as unlocked. For a known one, the restaurant
  // level is passed on to the dish, which decides.
  return !menu || menu->isUnlocked(getRestaurantLevel());
}

// The dish must be in menuList already, since the result of the search is used without a check.
void GameData::unlockMenu(int id) { getMenu(id)->unlock(); }

Ref<CookingSequence> GameData::getCookingSequenceByStaff(int64_t staffUid) const {
  return firstRow(cookSequenceList, [=](auto& job) { return job.staffUid == staffUid; });
}

// Upgrade jobs can be found by dish, as here, or by the girl who does them, as below. Both search
// the same list, return the first match and give null if there is none.
Ref<DishUpgradeSequence> GameData::getDishUpgradeSequence(int dishId) const {
  return firstRow(dishUpgradeSequenceList, [=](auto& job) { return job.dishId == dishId; });
}

Ref<DishUpgradeSequence> GameData::getDishUpgradeSequencebyStaff(int64_t staffUid) const {
  return firstRow(dishUpgradeSequenceList, [=](auto& job) { return job.staffUid == staffUid; });
}

}  // namespace game
