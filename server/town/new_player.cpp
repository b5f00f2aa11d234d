#include "server/town/new_player.h"

#include "defs/numbers/item_types.h"
#include "defs/rows/furniture.h"
#include "defs/rows/global.h"
#include "defs/rows/kitchen.h"
#include "defs/rows/restaurant.h"
#include "defs/rules/cooking.h"
#include "defs/rules/first_cake.h"
#include "defs/rules/names.h"
#include "model/beans/belongings/storage_furniture.h"
#include "model/beans/people/user.h"
#include "model/beans/records.h"
#include "model/beans/tasks/jobs.h"
#include "model/girls/user_staff.h"
#include "model/player/blocks/storage.h"
#include "model/player/blocks/tasks.h"
#include "model/rules/draw_kind.h"
#include "server/answers.h"
#include "server/core/item_storage.h"
#include "server/settings.h"
#include "server/town/new_room.h"

namespace game::server {

static Ref<StorageFurniture> firstPieceOf(const GameData& data, int type) {
  return firstRow(data.storageFurnitureList, [=](auto& piece) { return piece.type == type; });
}

// ---- the girls

UserStaff& hireFor(GameData& data, int staffId, int work) {
  UserStaff& girl = *hire(data, staffId, data.getNextUID());
  girl.workType = girl.lastWorkType = work;
  return girl;
}

static void hireFirstGirls(GameData& data) {
  enum { chestnut, taro, mint, cherry, soda };  // rows of the table of girls
  hireFor(data, chestnut, UserStaff::TYPE_WAITER);
  hireFor(data, taro, UserStaff::TYPE_PROMOTER);
  hireFor(data, mint, UserStaff::TYPE_WAITER);
  hireFor(data, cherry, UserStaff::TYPE_COOK).furnitureUid = firstPieceOf(data, Statics::TYPE_KITCHEN)->uid;
  hireFor(data, soda, UserStaff::TYPE_STAFFROOM);
}

// ---- dishes and ingredients

// Adds the dishes that the record doesn't have yet.
static void writeMenu(GameData& data) {
  for (const auto& dish : MenuDef::datas) {
    if (data.getMenu(dish->Id)) continue;
    auto menu = make<Menu>(dish->Id, 0, 0);
    if (Menu::isDishUnlockLv(dish->Id, data.getRestaurantLevel())) menu->unlock();
    data.menuList.add(menu);
  }
}

// Returns some of every dish, as if left from the opening party: in the proportions of one batch each, but only
// `portions` in all.
static List<Ref<StorageDish>> leftovers(GameData& data, int portions) {
  int yieldOfAll = 0;
  for (const auto& dish : MenuDef::datas) yieldOfAll += dish->Number.first();
  List<Ref<StorageDish>> stacks;
  for (const auto& dish : MenuDef::datas)
    if (const int count = dish->Number.first() * portions / yieldOfAll)
      stacks.add(make<StorageDish>(dish->Id, count, data.getNextUID()));
  return stacks;
}

// Leaves room everywhere, because the first batch must fit.
static void fillCabinetsAndStore(GameData& data) {
  constexpr int kindsOfFood = 5;
  GameDataStorageBlock& storage = *data.storageBlock;
  const int storeRoom = F_ShelfLimitDef::datas[storage.addStorageLengthTimes]->Limit;
  for (int foodType = 1; foodType <= kindsOfFood; ++foodType) {
    auto category = make<PomStorageCategoryDishBean>();
    category->foodType = foodType;
    category->max = storeRoom;
    storage.dishCategories.add(category);
  }

  int cabinetRoom = 0;
  for (const auto& piece : data.storageFurnitureList)
    if (piece->type == Statics::TYPE_CONTAINER && piece->useType == StorageFurniture::USE_IN_CAFE)
      cabinetRoom += F_ContainerDef::datas[piece->id]->ContainerCapacity;
  for (const auto& stack : leftovers(data, cabinetRoom * 9 / 10)) {
    stack->furnitureUid = firstPieceOf(data, Statics::TYPE_CONTAINER)->uid;
    storage.container.add(stack);
  }
  for (const auto& stack : leftovers(data, storeRoom * 4 / 10)) storage.addStorageDish(stack);

  constexpr int ofTheCommonest = 40;
  for (const auto& ingredient : M_MainIngreDef::datas)
    storage.addMaterialCategories(
        make<StorageMaterial>(Statics::TYPE_DISH_MATERIAL, ingredient->Id, ofTheCommonest / ingredient->Quality));
}

void stockKitchen(GameData& data) {
  writeMenu(data);
  fillCabinetsAndStore(data);
}

// ---- the player

void finishLessons(GameData& data) {
  constexpr int finished = 100;
  for (const char* name : {"tut_start", "edu_explore", "edu_MonthCard", "edu_work", "edu_order", "edu_market",
                           "edu_Recipe", "edu_MysticShop", "edu_wishtree", "edu_fight", "edu_Contest", "tut_family"}) {
    auto lesson = make<PomTutorBean>();
    lesson->tutor_name = name;
    lesson->step = finished;
    data.finishedTutor.add(lesson);
  }
}

Ref<GameData> barePlayer(int userId) {
  auto data = make<GameData>();
  UserData& user = *data->userData;
  user.userId = userId;
  user.nick_name = "店长" + std::to_string(userId);
  user.cafe_name = kUnnamedCafe;
  user.coinsPro = GlobalDef::getValue("SERVER_FIRST_COINS_VALUE");
  user.reward_crystals = 200;
  user.friendship = 100;
  user.gp = GlobalDef::getValue("SERVER_FIRST_POPULARITY_VALUE");
  user.familyId = -1;
  user.checkin_status = std::string(31, '0');
  data->lastRewardLevel = 1;  // nobody has to reach level 1
  for (int item = 0; item < 12; ++item) data->wheesItem.add(item);
  data->taskBlock->secretOrder->refreshTime = INT64_MAX;  // until the visitor arrives (tasks/visitor.cpp)
  return data;
}

// The game sends nothing of what the player does in the tutorial. So the record has the results from the start, and the
// game hides them until then.
static void giveResultsOfTutorial(GameData& data) {
  constexpr int level = 2, strawberryCake = 0;
  data.userData->exp2 = Restaurant::datas[level - 1]->Exp2;
  data.lastRewardLevel = level;
  data.staffList.last()->workType = data.staffList.last()->lastWorkType = UserStaff::TYPE_REST;
  stockKitchen(data);
  GameDataStorageBlock& storage = *data.storageBlock;
  for (const auto& category : storage.dishCategories) category->items.clear();
  storage.container = {make<StorageDish>(strawberryCake, FirstCake::portions, data.getNextUID())};
  storage.container.first()->furnitureUid = firstPieceOf(data, Statics::TYPE_CONTAINER)->uid;
  storage.materialCategory->getMaterials().first()->sum = FirstCake::flourLeft;
  addStack(data, {Statics::TYPE_CONSUMABLE, kHourglass, FirstCake::hourglasses});
}

// The first draws for crystals reach the guaranteed girl sooner than later ones.
static void shortenWayToPromisedGirl(GameData& data) {
  const int counted = DrawKind::kDrawsToGuarantee + 1 - GlobalDef::getValue("SERVER_FIRST_PROMISE_VALUE");
  data.crystalsGuaranteeCount[DrawKind::CRYSTALS_1] = counted;
  data.crystalsGuaranteeCountPro = {counted};
}

bool isTaught() { return hostSetting("lessons") != "off"; }

Ref<GameData> newPlayer(int userId) {
  const auto data = barePlayer(userId);
  shortenWayToPromisedGirl(*data);
  if (isTaught()) {
    furnishRoomsOfPupil(*data);
    hireFirstGirls(*data);
    giveResultsOfTutorial(*data);
  } else {
    furnishNewRooms(*data);
    hireFirstGirls(*data);
    stockKitchen(*data);
    finishLessons(*data);
  }
  return data;
}

// The operator may have published tables with new dishes, or with skills for girls who had none.
static void addNewDishesAndSkills(Account& account) {
  writeMenu(*account.data);
  for (const Ref<UserStaff>& girl : account.data->staffList) giveSkills(*girl);
}

static const Answers newInTables = {when(Moment::loaded, addNewDishesAndSkills, -1)};

}  // namespace game::server
