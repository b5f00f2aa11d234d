#include "server/new_player.h"

#include "engine/scene/clock.h"
#include "model/beans/items.h"
#include "model/beans/jobs.h"
#include "model/beans/records.h"
#include "model/beans/staff.h"
#include "model/beans/storage_furniture.h"
#include "model/beans/user.h"
#include "model/player/blocks.h"
#include "model/player/user_staff.h"

namespace game::server {

// Kinds of furniture, as their records number them.
enum Piece : byte {
  table = 6,
  chair = 7,
  stove = 8,
  cabinet = 9,
  counter = 10,
  floorTile = 11,
  wallTile = 12,
  decoration = 13,
  wallDecoration = 14,
  house = 55
};

// Facings: where a chair has its table and a stove its cook.
enum Facing : byte { lowerY, lowerX, higherY, higherX };

constexpr int kWidth = 7, kDepth = 7;  // in cells; the front corner is always at the same one
constexpr int kRight = 25, kFront = 25;
constexpr int kStaffRoom = 3;
constexpr int kStaffRight = 17, kStaffFront = 33;

class Furnisher {
 public:
  explicit Furnisher(GameData& data) : data_(data) {}

  int64_t put(Piece type, int id, int x, int y, Facing facing = lowerY, byte where = StorageFurniture::USE_IN_CAFE) {
    const int64_t uid = data_.userData->userId * int64_t(10'000'000'000) + ++data_.uid;
    data_.storageFurnitureList.add(make<StorageFurniture>(id, uid, type, where, byte(x), byte(y), facing));
    return uid;
  }

  // Floor and the two walls behind it.
  void shell(int right, int front, int width, int depth, byte where) {
    const int left = right - width + 1, back = front + depth - 1;
    for (int x = left; x <= right; ++x)
      for (int y = front; y <= back; ++y) put(floorTile, 0, x, y, lowerY, where);
    for (int y = front; y <= back; ++y) put(wallTile, 0, left - 1, y, lowerX, where);
    for (int x = left; x <= right; ++x) put(wallTile, 0, x, back + 1, higherY, where);
  }

 private:
  GameData& data_;
};

struct Kitchen {
  int64_t firstStove, cabinet;
};

// Two rows of tables with an aisle from the door to the stoves at the back.
static Kitchen furnish(GameData& data) {
  data.restaurantXTileSum = kWidth;
  data.restaurantYTileSum = kDepth;
  data.staffRoomXTileSum = data.staffRoomYTileSum = kStaffRoom;
  Furnisher room(data);
  room.shell(kRight, kFront, kWidth, kDepth, StorageFurniture::USE_IN_CAFE);
  room.shell(kStaffRight, kStaffFront, kStaffRoom, kStaffRoom, StorageFurniture::USE_IN_STAFFROOM);
  room.put(house, 0, kRight - kWidth + 1, kFront);
  for (int y : {26, 29}) {
    room.put(table, 0, 21, y);
    room.put(chair, 0, 20, y, higherX);
    room.put(table, 0, 23, y);
    room.put(chair, 0, 24, y, lowerX);
  }
  Kitchen kitchen{};
  kitchen.firstStove = room.put(stove, 0, 22, 31);
  room.put(stove, 0, 23, 31);
  kitchen.cabinet = room.put(cabinet, 0, 25, 31);
  room.put(decoration, 0, 19, 25);
  room.put(decoration, 1, 25, 25);
  for (int y : {24, 26, 28, 30}) room.put(counter, 1, 3, y);
  return kitchen;
}

static Ref<UserStaff> hire(GameData& data, int id, int work) {
  auto girl = make<UserStaff>();
  girl->id = id;
  girl->uid = data.userData->userId * int64_t(10'000'000'000) + ++data.uid;
  girl->exp = 300;
  girl->energy = 100;
  girl->workType = girl->lastWorkType = work;
  girl->changeWorkTime = Clock::now();
  data.staffList.add(girl);
  return girl;
}

static void stock(GameData& data, int64_t cabinet) {
  constexpr int dishes = 12, known = 3, material = 42, materials = 10;
  for (int id = 0; id < dishes; ++id) {
    auto dish = make<Menu>(id, 1, 0);
    dish->unlocked = id < known;
    data.menuList.add(dish);
  }
  GameDataStorageBlock& storage = *data.storageBlock;
  for (int foodType = 1; foodType <= 5; ++foodType) {
    auto shelf = make<PomStorageCategoryDishBean>();
    shelf->foodType = foodType;
    shelf->max = 200;
    storage.dishCategories.add(shelf);
  }
  for (int id = 0; id < known; ++id) {  // cooked this morning, so that the first guests find something
    auto dish = make<StorageDish>();
    dish->type = 21;
    dish->id = id;
    dish->sum = 30;
    dish->baseRate = 0.5F;
    dish->cook = 100;
    dish->uid = data.userData->userId * int64_t(10'000'000'000) + ++data.uid;
    dish->furnitureUid = cabinet;
    storage.container.add(dish);
  }
  for (int id = 0; id < materials; ++id)
    storage.materialCategory->materials.add(make<StorageMaterial>(material, id, 50));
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
  user.familyId = -1;
  user.checkin_status = std::string(31, '0');
  const Kitchen kitchen = furnish(*data);
  hire(*data, 0, UserStaff::TYPE_COOK)->furnitureUid = kitchen.firstStove;
  hire(*data, 1, UserStaff::TYPE_WAITER);
  hire(*data, 2, UserStaff::TYPE_WAITER);
  hire(*data, 3, UserStaff::TYPE_PROMOTER);
  hire(*data, 4, UserStaff::TYPE_STAFFROOM);
  stock(*data, kitchen.cabinet);
  skipLessons(*data);
  for (int item = 0; item < 12; ++item) data->wheesItem.add(item);
  data->taskBlock->secretOrder->refreshTime = INT64_MAX;  // the visitor comes with his story
  return data;
}

}  // namespace game::server
