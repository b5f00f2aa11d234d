#include "server/town/prepared_players.h"

#include "defs/rows/furniture.h"
#include "defs/rows/global.h"
#include "defs/rows/items.h"
#include "defs/rows/kitchen.h"
#include "defs/rows/restaurant.h"
#include "defs/rows/shops.h"
#include "defs/rows/staff.h"
#include "engine/scene/clock.h"
#include "model/beans/belongings/storage_furniture.h"
#include "model/beans/people/user.h"
#include "model/beans/tasks/jobs.h"
#include "model/girls/user_staff.h"
#include "model/player/blocks/storage.h"
#include "server/core/item_storage.h"
#include "server/town/new_player.h"
#include "server/town/rooms.h"
#include "server/town/town.h"

namespace game::server {

using namespace Statics;

// ---- what depends on the level

// Returns how many steps a player of this level can have bought. Row n has the level for the step after it.
template <class Row>
static int stepsBy(const Rows<Row>& steps, int level) {
  const int open = rowsWith(steps, [=](auto& step) { return step.UnlockLv <= level; }).size();
  return std::min(open, steps.size() - 1);
}

// Returns the experience of a player who has done a third of the level.
static int64_t experienceOf(int level) {
  const auto from = [](int of) { return Restaurant::datas[std::min(of, Restaurant::datas.size()) - 1]->Exp2; };
  return from(level) + (from(level + 1) - from(level)) / 3;
}

static Ref<GameData> grownPlayer(int userId, int level, const Style& style) {
  const auto data = barePlayer(userId);
  data->userData->exp2 = experienceOf(level);
  data->userData->last_login_time = Clock::now();
  data->lastRewardLevel = level;
  data->staffExpandSum = stepsBy(StaffLimit::datas, level);
  data->storageBlock->addStorageLengthTimes = stepsBy(F_ShelfLimitDef::datas, level);
  data->storageBlock->itemStorageLevel = stepsBy(Item_LimitDef::datas, level);
  furnishRooms(*data, style);
  stockKitchen(*data);
  finishLessons(*data);
  return data;
}

// ---- girls

// Takes the most charming girl out of the list. As a promoter she brings in the most guests.
static Ref<UserStaff> takeMostCharming(List<Ref<UserStaff>>& girls) {
  const auto charmOf = [](const Ref<UserStaff>& girl) { return StaffDef::datas[girl->id]->Charm; };
  Ref<UserStaff> best = girls.first();
  for (const auto& girl : girls)
    if (charmOf(girl) > charmOf(best)) best = girl;
  girls.remove(best);
  return best;
}

static void giveWork(GameData& data) {
  constexpr int girlsAPromoter = 4, mostPromoters = 2;
  const int atWork = std::min(data.getMaxWorkStaffSum(), data.staffList.size() * 3 / 4);
  const auto stoves = rowsWith(data.storageFurnitureList, [](auto& piece) { return piece.type == TYPE_KITCHEN; });
  const int cooks = std::min(stoves.size(), atWork / 2);
  const int promoters = std::clamp(atWork / girlsAPromoter, 1, mostPromoters);

  List<Ref<UserStaff>> idle = data.staffList.copy();
  const auto assign = [](UserStaff& girl, int work) { girl.workType = girl.lastWorkType = work; };
  for (int i = 0; i < promoters; ++i) assign(*takeMostCharming(idle), UserStaff::TYPE_PROMOTER);
  int next = 0;
  const auto assignNext = [&](int work, int count) {
    for (; count > 0 && next < idle.size(); --count) assign(*idle[next++], work);
  };
  assignNext(UserStaff::TYPE_COOK, cooks);
  assignNext(UserStaff::TYPE_WAITER, atWork - cooks - promoters);
  assignNext(UserStaff::TYPE_STAFFROOM, data.getMaxRestStaffSum());
  for (int i = 0; i < cooks; ++i) idle[i]->furnitureUid = stoves[i]->uid;
}

// Hires the table's girls in turn, from `firstId` on. After all of them have come, only common ones come again.
static void hireGirls(GameData& data, int count, int firstId = 0) {
  const int level = data.getRestaurantLevel();
  const int known = StaffDef::datas.size();
  for (int turn = 0; data.staffList.size() < count; ++turn) {
    const int id = (firstId + turn) % known;
    const int rare = StaffDef::getRare(id);
    if (turn >= known && rare > StaffRareDef::STAFF_RARE_R) continue;
    UserStaff& girl = *hire(data, id, data.getNextUID(), 1 + level / 10);
    girl.exp = StaffLv::datas[std::min(level, girl.getLevelLimit()) - 1]->Exp;
  }
  giveWork(data);
}

// ---- belongings

static void giveOfEach(GameData& data, std::initializer_list<int> types, int count) {
  for (int type : types)
    for (int id : idsOf(type))
      if (!isOfTheContract({type, id})) addStack(data, {type, id, count});
}

static void giveMaterials(GameData& data, int count) {
  giveOfEach(data, {TYPE_EXP_BOOK, TYPE_EXP_BOOK_FIGHT, TYPE_POTION, TYPE_CONSUMABLE, TYPE_BUILDMATERIAL, TYPE_MIC},
             count);
  for (int id : idsOf(TYPE_DISH_MATERIAL))
    data.storageBlock->addMaterialCategories(make<StorageMaterial>(TYPE_DISH_MATERIAL, id, count));
  for (int id : idsOf(TYPE_GIFT)) data.addGift(id, count);
}

// Adds furniture of all designs in turn to the warehouse, until the player has `count` pieces besides floors and walls.
static void storeFurnitureUpTo(GameData& data, int count) {
  const auto isFurnishing = [](auto& piece) { return piece.type != TYPE_FLOOR && piece.type != TYPE_WALL; };
  FurnitureRows designs;
  for (int type : {TYPE_TABLE, TYPE_CHAIR, TYPE_KITCHEN, TYPE_CONTAINER, TYPE_DECO, TYPE_WALLDECO, TYPE_F_SECONDFLOOR,
                   TYPE_F_CARPET})
    designs.addAll(GameData::getFurnitureDefList(type));
  const int missing = count - rowsWith(data.storageFurnitureList, isFurnishing).size();
  for (int i = 0; i < missing; ++i) {
    const FurnitureDefBean& row = *designs[i % designs.size()];
    data.storageFurnitureList.add(
        make<StorageFurniture>(row.Id, data.getNextUID(), byte(row.type), StorageFurniture::NOT_IN_USE, 0, 0, 0));
  }
}

static void setLevelAndMoney(GameData& data, int vipLevel, int popularity, int64_t coins, int crystals) {
  UserData& user = *data.userData;
  user.vip_exp = VIP::datas[vipLevel]->Exp;
  user.gp = std::min(popularity, data.getGpLimit());
  user.coinsPro = coins;
  user.reward_crystals = crystals;
}

// ---- the players

Ref<GameData> residentPlayer(int userId) {
  constexpr int firstShowroom = 101, styles = 4, levelOfThemes = 20;
  const Resident& resident = *residentOf(userId);
  const bool isShowroom = resident.role == Role::showroom;
  const int colour = (isShowroom ? userId - firstShowroom : userId) % styles;
  const auto data =
      grownPlayer(userId, resident.level, {colour, isShowroom || resident.level >= levelOfThemes ? colour : -1});
  data->userData->nick_name = resident.name;
  data->userData->cafe_name = resident.restaurant;
  data->userData->sign = "星栗镇居民";
  hireGirls(*data, 4 + resident.level / 2, userId);
  setLevelAndMoney(*data, resident.level / 5, 750 + resident.level * 200, resident.level * 10'000, resident.level * 50);
  return data;
}

// Fills the cabinets with what guests eat in an hour, from the most expensive dishes that the player can cook. Leaves
// little in the store.
static void stockForAnHour(GameData& data) {
  constexpr int kinds = 5, ofEach = 70, mostInStore = 12;
  std::vector<std::pair<int, int>> dishesByPrice;
  for (const auto& menu : data.menuList)
    if (menu->isUnlocked(data.getRestaurantLevel()))
      dishesByPrice.push_back({MenuDef::datas[menu->id]->Price.first(), menu->id});
  std::ranges::sort(dishesByPrice, std::greater());
  GameDataStorageBlock& storage = *data.storageBlock;
  const int64_t cabinet = storage.container.first()->furnitureUid;
  storage.container.clear();
  for (size_t place = 0; place < kinds; ++place) {
    storage.container.add(make<StorageDish>(dishesByPrice[place].second, ofEach, data.getNextUID()));
    storage.container.last()->furnitureUid = cabinet;
  }
  for (const auto& category : storage.dishCategories)
    for (const auto& stack : category->items) stack->sum = std::min(stack->sum, mostInStore);
}

Ref<GameData> settledPlayer(int userId) {
  constexpr int berry = 5;  // 莓莓
  const auto data = grownPlayer(userId, 22, {.colour = 0});
  data->userData->nick_name = "熟练的店长";
  data->userData->friendship = 1'000;
  hireGirls(*data, 12);
  data->staffList[berry]->wakeup = true;
  giveMaterials(*data, 20);
  storeFurnitureUpTo(*data, 110);
  setLevelAndMoney(*data, 6, 4'400, 60'000, 3'000);
  data->dishPricePercent = 1.8f;  // guests distrust normal prices in such a popular restaurant
  stockForAnHour(*data);
  return data;
}

Ref<GameData> richPlayer(int userId) {
  const auto data = grownPlayer(userId, 40, {.colour = 3, .theme = 3});
  data->userData->nick_name = "富有的店长";
  data->userData->friendship = 99'999;
  hireGirls(*data, 50);
  for (const auto& menu : data->menuList) menu->unlock();
  giveMaterials(*data, 30);
  giveOfEach(*data, {TYPE_STAFF_PIECE, TYPE_FLOWER, TYPE_FIREWORKS}, 99);
  giveOfEach(*data, {TYPE_GIFT_PACKAGE, TYPE_CATBOX, TYPE_HEADRECT}, 1);
  storeFurnitureUpTo(*data, 400);
  setLevelAndMoney(*data, 20, 8'000, 9'999'999, 99'999);
  return data;
}

}  // namespace game::server
