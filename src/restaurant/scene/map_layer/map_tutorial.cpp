// The first tutorial is played in a smaller, emptier restaurant than the player owns. What is held back here is given
// to the player by the steps of the tutorial.
#include "api/story.h"
#include "api/teaching.h"
#include "common/installation.h"
#include "defs/rows/furniture.h"
#include "model/beans/people/user.h"
#include "model/beans/records.h"
#include "model/player/blocks/storage.h"
#include "model/rules/room_plan.h"
#include "player/user_bean.h"
#include "restaurant/grid/cell_data.h"
#include "restaurant/scene/map_layer.h"

namespace game {

void MapLayer::getteachstate() {
  Teaching::teachflag = false;
  if (isVisiting()) return;
  const Ref<PomTutorBean> saved = firstRow(UserBean::own()->gameData->finishedTutor, [](const PomTutorBean& one) {
    return one.tutor_name.starts_with("tut_start");
  });
  Teaching::teachflag = PellixStatic::isScrollViewStop = !saved || saved->step != Teaching::kFinished;
  if (Teaching::teachflag) Teaching::teachstep = saved ? saved->step : 0;
  Teaching::staticscript.clear();
}

void MapLayer::redoteachstep() {
  for (int step = 0; step < Teaching::teachstep; ++step) Story::jiaxieyi(step, false);
}

namespace tutorial_start {

// The play money that is left after a step. At the end it is as much as the player really has.
struct PlayMoney {
  int step, coins, crystals;
};
constexpr PlayMoney kPlayMoney[] = {
    {0, 730, 200},
    {TutorialStep::buysTable, 430, 200},
    {TutorialStep::cooks, 330, 200},
    {TutorialStep::claimsTask, 1530, 300},
    {TutorialStep::enlargesRoom, 1530, 200},
    {TutorialStep::buysOrnaments, 1200, 200},
};

void replaceMoney(UserBean& player) {
  PlayMoney left = kPlayMoney[0];
  for (const PlayMoney& money : kPlayMoney)
    if (money.step < Teaching::teachstep) left = money;
  UserData& user = *player.getUserData();
  Teaching::teachqianbackup = std::exchange(user.coinsPro, left.coins);
  Teaching::teachzuanbackup = std::exchange(user.reward_crystals, left.crystals);
  Teaching::teachexpbackup = std::exchange(user.exp2, 0);
  Teaching::teachlastFreeCrystalsRollTime = std::exchange(player.gameData->lastFreeCrystalsRollTime, INT64_MAX);
}

// Moves a piece for the smaller room, which lacks the last column. Returns the list in which the piece has to wait for
// its step, or null if it stays.
List<Ref<StorageFurniture>>* moveForSmallerRoom(StorageFurniture& piece) {
  static constexpr int lastColumn = CellData::ROOMENDX, lastColumnUpstairs = 17, firstColumn = 18;
  const bool downstairs = piece.useType == StorageFurniture::USE_IN_CAFE;
  switch (piece.type) {
    case F_FloorDef::type:
    case F_WallDef::type:
      if (!piece.isPutUp()) return nullptr;
      if (piece.tileX == (downstairs ? lastColumn : lastColumnUpstairs)) return &Teaching::teachkuofloorwalllist;
      break;
    case F_ShelfDef::type:
      if (piece.tileX != firstColumn) return nullptr;
      break;
    case F_OutDeco::type: return piece.tileX == firstColumn ? &Teaching::teachkuofloorwalllist : nullptr;
    case F_DecoDef::type:
    case F_WallDecoDef::type:
      if (downstairs && (piece.type == F_DecoDef::type || piece.direct != upperLeft)) return &Teaching::teachjjlist1;
      break;
  }
  if (RoomPlan::movesWithWall(piece)) ++piece.tileX;
  const bool forGuests = piece.type == F_TableDef::type || piece.type == F_ChairDef::type;
  return forGuests && downstairs ? &Teaching::teachjjlist0 : nullptr;
}

void holdBackFurniture(GameData& record) {
  for (auto* list : {&Teaching::teachkuofloorwalllist, &Teaching::teachjjlist0, &Teaching::teachjjlist1}) list->clear();
  for (const Ref<StorageFurniture>& piece : record.storageFurnitureList.copy())
    if (List<Ref<StorageFurniture>>* waiting = moveForSmallerRoom(*piece)) {
      waiting->add(piece);
      record.removeFurniture(piece);
    }
}

// Takes all girls from their jobs. Those with leaflets are removed, because the player recruits them during the
// tutorial.
void holdBackGirls(UserBean& player) {
  for (auto* list : {&Teaching::teachppbackuplist0, &Teaching::teachppbackuplist1, &Teaching::teachpplist})
    list->clear();
  for (const Ref<UserStaff>& girl : player.gameData->staffList.copy()) {
    const int job = girl->workType;
    if (!UserStaff::isOnMap(job)) continue;
    auto backup = make<UserStaff>();
    backup->uid = girl->uid;
    backup->workType = job;
    backup->lastWorkType = girl->lastWorkType;
    backup->changeWorkTime = girl->changeWorkTime;
    player.girls.getStaff(girl->uid)->setWorkType(UserStaff::TYPE_REST);
    if (job == UserStaff::TYPE_COOK || job == UserStaff::TYPE_WAITER) Teaching::teachppbackuplist0.add(backup);
    if (job != UserStaff::TYPE_PROMOTER) continue;
    Teaching::teachppbackuplist1.add(backup);
    Teaching::teachpplist.add(girl);
    player.girls.removeStaff(girl->uid);
  }
}

void holdBackFood(GameDataStorageBlock& storage) {
  Teaching::teachdish = storage.container.empty() ? nullptr : storage.container.first();
  storage.container.remove(Teaching::teachdish);
  const List<Ref<StorageMaterial>> materials = storage.materialCategory->getMaterials();
  Teaching::teachshicai = materials.empty() ? nullptr : materials.first();
  if (Teaching::teachshicai) Teaching::teachshicai->sum = 0;
}

}  // namespace tutorial_start

void MapLayer::setSmallestRooms() {
  gameData->restaurantXTileSum = gameData->restaurantYTileSum = 7;
  gameData->staffRoomXTileSum = gameData->staffRoomYTileSum = 3;
}

void MapLayer::shrinkForTutorial() {
  using namespace tutorial_start;
  UserBean& player = *UserBean::own();
  replaceMoney(player);
  setSmallestRooms();
  holdBackFurniture(*gameData);
  holdBackGirls(player);
  holdBackFood(*player.gameData->getStorageBlock());
  redoteachstep();
}

}  // namespace game
