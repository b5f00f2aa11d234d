#include "server/new_player.h"

#include "defs/furniture.h"
#include "defs/global.h"
#include "defs/item_types.h"
#include "defs/kitchen.h"
#include "engine/scene/clock.h"
#include "model/beans/jobs.h"
#include "model/beans/records.h"
#include "model/beans/storage_furniture.h"
#include "model/beans/user.h"
#include "model/player/blocks.h"
#include "model/player/user_staff.h"
#include "server/new_room.h"

namespace game::server {

static Ref<StorageFurniture> firstPieceOf(const GameData& data, int type) {
  return firstRow(data.storageFurnitureList, [=](auto& piece) { return piece.type == type; });
}

// ---- the girls

static Ref<UserStaff> hire(GameData& data, int id, int work) {
  const int rare = StaffDef::getRare(id);
  auto girl = make<UserStaff>();
  girl->id = id;
  girl->uid = data.getNextUID();
  girl->exp = StaffLv::datas.first()->Exp;
  girl->star = StaffRareDef::getStaffRareBean(rare)->InitStar;
  girl->energy = float(GlobalDef::getAPMAX(rare - 1, girl->star, girl->quality));
  girl->workType = girl->lastWorkType = work;
  girl->changeWorkTime = Clock::now();
  data.staffList.add(girl);

  auto page = make<StaffCollectionInfo>();
  page->id = id;
  page->star = girl->star;
  data.collectionList.add(page);
  return girl;
}

static void hireFirstGirls(GameData& data) {
  enum { chestnut, taro, mint, cherry, soda };  // rows of the table of girls
  hire(data, chestnut, UserStaff::TYPE_WAITER);
  hire(data, taro, UserStaff::TYPE_PROMOTER);
  hire(data, mint, UserStaff::TYPE_WAITER);
  hire(data, cherry, UserStaff::TYPE_COOK)->furnitureUid = firstPieceOf(data, Statics::TYPE_KITCHEN)->uid;
  hire(data, soda, UserStaff::TYPE_STAFFROOM);
}

// ---- dishes and ingredients

static void writeMenu(GameData& data) {
  for (const auto& dish : MenuDef::datas) {
    auto menu = make<Menu>(dish->Id, 0, 0);
    if (Menu::isDishUnlockLv(dish->Id, data.getRestaurantLevel())) menu->unlock();
    data.menuList.add(menu);
  }
}

// Some of every dish, left from the opening party: as one cooking yields them, scaled down to `portions` in all.
static List<Ref<StorageDish>> leftovers(GameData& data, int portions) {
  int yieldOfAll = 0;
  for (const auto& dish : MenuDef::datas) yieldOfAll += dish->Number.first();
  List<Ref<StorageDish>> stacks;
  for (const auto& dish : MenuDef::datas)
    if (const int count = dish->Number.first() * portions / yieldOfAll)
      stacks.add(make<StorageDish>(dish->Id, count, data.getNextUID()));
  return stacks;
}

// Nothing is full: the first cooking must find room.
static void fillCabinetAndStore(GameData& data) {
  constexpr int kindsOfFood = 5;
  GameDataStorageBlock& storage = *data.storageBlock;
  const int storeRoom = F_ShelfLimitDef::datas[storage.addStorageLengthTimes]->Limit;
  for (int foodType = 1; foodType <= kindsOfFood; ++foodType) {
    auto category = make<PomStorageCategoryDishBean>();
    category->foodType = foodType;
    category->max = storeRoom;
    storage.dishCategories.add(category);
  }

  const auto cabinet = firstPieceOf(data, Statics::TYPE_CONTAINER);
  for (const auto& stack : leftovers(data, F_ContainerDef::datas[cabinet->id]->ContainerCapacity * 9 / 10)) {
    stack->furnitureUid = cabinet->uid;
    storage.addShelfDish(stack);
  }
  for (const auto& stack : leftovers(data, storeRoom * 4 / 10)) storage.addStorageDish(stack);

  constexpr int ofTheCommonest = 40;
  for (const auto& ingredient : M_MainIngreDef::datas)
    storage.addMaterialCategories(
        make<StorageMaterial>(Statics::TYPE_DISH_MATERIAL, ingredient->Id, ofTheCommonest / ingredient->Quality));
}

// The lessons come with the stories; until then nobody waits for them.
static void skipLessons(GameData& data) {
  constexpr int finished = 100;
  for (const char* name : {"tut_start", "edu_Contest", "edu_Recipe", "edu_wishtree"}) {
    auto lesson = make<PomTutorBean>();
    lesson->tutor_name = name;
    lesson->step = finished;
    data.finishedTutor.add(lesson);
  }
}

Ref<GameData> newPlayer(int userId) {
  auto data = make<GameData>();
  UserData& user = *data->userData;
  user.userId = userId;
  user.nick_name = "店长" + std::to_string(userId);
  user.cafe_name = "绒铃";
  user.coinsPro = 20'000;
  user.reward_crystals = 200;
  user.friendship = 100;
  user.gp = 200;
  user.familyId = -1;
  user.checkin_status = std::string(31, '0');
  furnishNewRooms(*data);
  hireFirstGirls(*data);
  writeMenu(*data);
  fillCabinetAndStore(*data);
  skipLessons(*data);
  for (int item = 0; item < 12; ++item) data->wheesItem.add(item);
  data->taskBlock->secretOrder->refreshTime = INT64_MAX;  // the visitor comes with his story
  return data;
}

}  // namespace game::server
