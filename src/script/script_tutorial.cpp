// On the server, a new player has everything that the tutorial leads to. So at its beginning the tutorial hides these
// things in the game, and each of its steps gives some of them back.
#include "api/family.h"
#include "api/pop_ups.h"
#include "api/tasks.h"
#include "common/installation.h"
#include "common/logger.h"
#include "defs/numbers/item_types.h"
#include "defs/numbers/pellix_static.h"
#include "defs/rules/first_cake.h"
#include "device/jni_handler.h"
#include "model/beans/belongings/shops.h"
#include "model/beans/family/family.h"
#include "model/beans/lists.h"
#include "model/beans/records.h"
#include "model/beans/tasks/goals.h"
#include "model/player/blocks/material_shop.h"
#include "model/player/blocks/storage.h"
#include "model/player/blocks/tasks.h"
#include "model/rules/room_plan.h"
#include "player/family_data.h"
#include "player/user_bean.h"
#include "requests/arrival.h"
#include "restaurant/hud/game_ui.h"
#include "restaurant/scene/map_layer.h"
#include "restaurant/scene/map_manager.h"
#include "script/script_manager.h"
#include "script/script_names.h"
#include "script/story_requests.h"
#include "ui/blocks/dialogs/dialog_pool.h"
#include "ui/core/base_loading.h"
#include "ui/core/ui_help.h"

namespace game {

static GameData& ownGameData() { return *UserBean::own()->gameData; }

// ---- giving things back. Each of these functions works only once.

static void giveBackJobs(List<Ref<UserStaff>>& saved, std::initializer_list<int> jobs, bool onTheMapToo) {
  for (const Ref<UserStaff>& was : std::exchange(saved, {})) {
    const Ref<StaffBean> girl = UserBean::own()->girls.getStaff(was->getUid());
    if (!girl || !std::ranges::count(jobs, was->getWorkType())) continue;
    girl->setWorkType(was->getWorkType());
    girl->getUserStaff()->lastWorkType = was->lastWorkType;
    girl->getUserStaff()->changeWorkTime = was->changeWorkTime;
    if (onTheMapToo) MapLayer::own()->zhuanhang(girl, was->getWorkType());
  }
}

static void giveBackFurniture(List<Ref<StorageFurniture>>& held, int type, int otherType) {
  List<Ref<StorageFurniture>> pieces;
  for (const Ref<StorageFurniture>& piece : std::exchange(held, {}))
    if (piece->type == type || piece->type == otherType) pieces.add(piece);
  UserBean::own()->furniture.addFurnitures(pieces);
}

static void giveBackDish() {
  const auto dish = std::exchange(Teaching::teachdish, nullptr);
  if (!dish) return;
  ownGameData().storageBlock->addDish(dish);
  if (Teaching::teachshicai) Teaching::teachshicai->setSum(FirstCake::flourLeft);
}

static void takeDishFromStore() {
  const auto dish = std::exchange(Teaching::teachdish, nullptr);
  if (dish) ownGameData().storageBlock->dishCategories[0]->items.remove(dish);
}

static void giveBackExperience() {
  const int64_t experience = std::exchange(Teaching::teachexpbackup, Teaching::kRestored);
  if (experience != Teaching::kRestored) ownGameData().setExp(experience);
}

static void giveBackRoom() {
  const auto held = std::exchange(Teaching::teachkuofloorwalllist, {});
  if (held.empty()) return;
  RoomPlan::enlarge(ownGameData(), true);
  ownGameData().addStorageFurnitures(held);
}

static void giveBackGirls() {
  for (const Ref<UserStaff>& girl : std::exchange(Teaching::teachpplist, {}))
    UserBean::own()->girls.addStaff(girl, true);
}

static void restoreMoney() {
  if (Teaching::teachqianbackup == Teaching::kRestored) return;
  const auto coins = std::exchange(Teaching::teachqianbackup, Teaching::kRestored);
  UserBean::own()->setCoins(coins);
  const auto crystals = std::exchange(Teaching::teachzuanbackup, Teaching::kRestored);
  UserBean::own()->setRewardCrystals(crystals);
}

static void giveBackMainLine() {
  const auto real = std::exchange(Teaching::teachmainlinebackup, nullptr);
  if (real) ownGameData().taskBlock->mainline = real;
}

void ScriptManager::jiaxieyi(int atStep, bool refreshmapflag) {
  switch (atStep) {
    case TutorialStep::givesJobs:
      return giveBackJobs(teachppbackuplist0, {UserStaff::TYPE_COOK, UserStaff::TYPE_WAITER}, refreshmapflag);
    case TutorialStep::buysTable: return giveBackFurniture(teachjjlist0, Statics::TYPE_TABLE, Statics::TYPE_CHAIR);
    case TutorialStep::cooks: return giveBackDish();
    case TutorialStep::fillsCabinet: return takeDishFromStore();
    case TutorialStep::claimsTask: return giveBackExperience();
    case TutorialStep::enlargesRoom: return giveBackRoom();
    case TutorialStep::buysOrnaments:
      return giveBackFurniture(teachjjlist1, Statics::TYPE_DECO, Statics::TYPE_WALLDECO);
    case TutorialStep::drawsGirls: return giveBackGirls();
    case TutorialStep::handsOutFlyers:
      return giveBackJobs(teachppbackuplist1, {UserStaff::TYPE_PROMOTER}, refreshmapflag);
    case TutorialStep::getsRealMoney: return restoreMoney();
    default: return;
  }
}

// ---- pretended values

void ScriptManager::setTeachMoney(int coins, int crystals) {
  UserBean::own()->setCoins(coins);
  UserBean::own()->setRewardCrystals(crystals);
}

static Ref<PomTaskMainline> finishedFirstTask() {
  const auto cooking = make<PomTaskChild>();
  cooking->templateId = 59;
  cooking->desc = "制作1次甜品";
  cooking->nowValue = 10;
  cooking->monitorValue = 1;
  cooking->status = PomTask::FINISHED;
  const auto task = make<PomTaskMainline>();
  task->templateId = 9'999'999;  // isn't in the table
  task->childs = {cooking};
  task->rewards = {make<RewardBean>(Statics::TYPE_COINS, 0, 200)};
  return task;
}

void ScriptManager::setTeachMission(bool flag) {
  Logger::Log("setTeachMission");
  if (flag) {
    if (!teachmainlinebackup) teachmainlinebackup = ownGameData().taskBlock->mainline;
    ownGameData().taskBlock->mainline = finishedFirstTask();
    return Tasks::addNotify(make<TaskNotify_Data>(TaskNotify_Data::TYPE_FINISH, PellixStatic::TYPE_MAIN, 0, 0, 1));
  }
  giveBackMainLine();
  constexpr int coins = 1000, crystals = 100;
  UserBean::own()->setCoins(UserBean::own()->getCoins() + coins);
  UserBean::own()->addRewardCrystals(crystals);
  UIHelp::showLevelUp(
      {make<RewardBean>(Statics::TYPE_COINS, 0, coins), make<RewardBean>(Statics::TYPE_CRYSTALS, 0, crystals)}, 2);
  if (teachexpbackup != kRestored) ownGameData().setExp(teachexpbackup);
}

// ---- its end

static void restockFlour() {
  const List<Ref<PomMatshopItemBean>> slots = ownGameData().matshopBlock->items;
  if (!slots.empty()) slots.first()->cooldownTime = 0;  // the tutorial only pretended to sell it
}

void ScriptManager::endTeach() {
  // Rewards that still fly to a counter are pretended, too. They have to land before the real values return.
  if (MapLayer* map = MapLayer::own()) map->creditFlyingRewards();
  restoreMoney();
  restockFlour();
  ownGameData().lastFreeCrystalsRollTime = teachlastFreeCrystalsRollTime;
  teachflag = PellixStatic::isScrollViewStop = false;
  NetSender::isJustTaught = true;
}

// Ends the tutorial before its last step, because it was skipped or has failed. The end of the script then leads to the
// player's own restaurant.
void ScriptManager::leaveTutorial() {
  endTeach();
  giveBackMainLine();
  DialogPool::removeTutorialPopUps();
  endbyjumpflag = true;
  endbyjumpstep = step;
  // The new restaurant reads this record, perhaps before the server has replied.
  nowtutbean = UserBean::own()->isScriptFinished(ScriptNames::tutorial);
  if (!nowtutbean) {
    nowtutbean = make<PomTutorBean>();
    ownGameData().finishedTutor.add(nowtutbean);
    nowtutbean->tutor_name = ScriptNames::tutorial;
  }
  setstep(ScriptNames::tutorial, kFinished);
  JniHandler::getInstance()->ReyunReport("event_5");
}

void ScriptManager::reloadmap() {
  for (int s = endbyjumpstep; s < kFinished; ++s) jiaxieyi(s, false);
  GameUIInteface::destoryGameUI();
  UIHelp::removeAllNotification(true);
  SimpleGame::instance->map->reloadmap(UserBean::own(), BaseLoading::TYPE_LOGIN);
}

// ---- the family's lesson

// Also called on a visit: the player can found a family from the host's profile.
void ScriptManager::getteachstatefm() {
  teachflag = false;
  PellixStatic::isScrollViewStop = false;
  fmteachflag = !ScriptNames::isFinished(ScriptNames::familyLesson);
  fmteachfamily = UserBean::own()->getFamilyId();
  // Without this record, the lesson would be lost if the game were closed before its end.
  if (fmteachflag) NetSender::sendExecuteScript(ScriptNames::familyLesson, 0, {});
}

// In this lesson the player builds the wish pool (step 10) and pays for finishing it at once (step 20). What was
// skipped is done here, and costs the same.
void ScriptManager::endFamilyLesson() {
  constexpr int begun = 10, hurried = 20;
  constexpr int priceOfBuilding = 200, priceOfHurry = 198;
  constexpr std::pair<int, int> materials[] = {{58, 18}, {57, 90}};  // id and count
  fmteachflag = false;
  // The player may be home before the server has replied, and would have the lesson again.
  if (const auto lesson = UserBean::own()->isScriptFinished(ScriptNames::familyLesson)) lesson->step = kFinished;
  NetSender::sendExecuteScript(ScriptNames::familyLesson, kFinished, {});
  // `staticstep` only tells how far the player came and is never kFinished, so endScript() hasn't cleared this.
  staticscript.clear();
  const Ref<TavrFamilyData> family = TavrFamilyData::getInstance();
  if (staticstep >= 0 && staticstep < hurried) {
    family->getPomFamilyData()->building->wishLevel = 1;
    family->getPomFamilyData()->building->upgradeType = -1;
    family->subFamilyCoins(priceOfHurry);
  }
  if (staticstep >= 0 && staticstep < begun) {
    family->subFamilyCoins(priceOfBuilding);
    for (const auto& [id, count] : materials) family->subFamilyStorageItem(Statics::TYPE_FAMILY_ITEM, id, count);
  }
  FamilyScene::resetBuildPlayer0();
  FamilyScene::refreshBuildDialog();
}

}  // namespace game
