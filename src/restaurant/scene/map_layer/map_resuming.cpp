// Shows what was going on before the restaurant was built: jobs on its stoves, friends' help, part-time work, the
// contest.
#include "api/activity.h"
#include "api/family.h"
#include "api/help.h"
#include "api/market.h"
#include "api/restaurant.h"
#include "api/staff.h"
#include "api/staff_work.h"
#include "defs/numbers/unlock_levels.h"
#include "defs/server_time.h"
#include "engine/core/log.h"
#include "model/beans/belongings/storage_furniture.h"
#include "model/beans/belongings/wish.h"
#include "model/beans/people/friends.h"
#include "model/player/blocks/various.h"
#include "player/dish_bean.h"
#include "player/timed_jobs.h"
#include "player/user_bean.h"
#include "restaurant/actors/bubble_icons.h"
#include "restaurant/actors/bubbles.h"
#include "restaurant/scene/actor_lists.h"
#include "restaurant/scene/map_layer.h"
#include "restaurant/scene/posts.h"

namespace game {

// ---- stoves

static void putJobOn(JiaJu& stove, const Ref<Task>& job, const Ref<DishBean>& dish, int64_t begins, int64_t ends) {
  job->startTime = begins;
  job->finishTime = ends;
  stove.task = job;
  stove.caibean = dish;
  stove.caiid = dish->getId();
}

void MapLayer::resumeStoves() {
  for (const Ref<CookingSequence>& batch : gameData->cookSequenceList) resumeCooking(batch);
  for (const Ref<DishUpgradeSequence>& research : gameData->dishUpgradeSequenceList) resumeResearch(research);
}

void MapLayer::resumeStove(int64_t uid) {
  if (!zijiflag || pplist.empty()) return;  // during the build, the record is read later
  const Ptr<JiaJu> stove = getJiaJu(uid);
  if (stove && stove->nowevent) Ref(stove->nowevent)->jjmovetestcf(stove, false);
  resumeStoves();
}

void MapLayer::resumeCooking(const Ref<CookingSequence>& batch) {
  const Ref<DishBean> dish = visitbean->kitchen.getDish(batch->dishId);
  JiaJu* stove = getJiaJu(batch->furnitureUid);
  if (!stove || !dish || stove->nowevent) return;
  const bool isDone = batch->isStateFinish() || batch->isFinished(ServerTime::now());
  if (!isDone && !stove->chufangdechushi)
    return Log::write(Log::normal, "stove " + std::to_string(batch->furnitureUid) + " has a batch, but no cook");
  auto job = make<CookingTask>();
  job->sequence = batch;
  job->kitchen = stove;
  putJobOn(*stove, job, dish, batch->startTime, isDone ? batch->startTime : batch->getFinishTime());
  addEvent(CTEvent::EID_ZUOCAI, stove->chufangdechushi, stove, nullptr, stove->caiid, 0, nullptr);
}

void MapLayer::resumeResearch(const Ref<DishUpgradeSequence>& research) {
  const Ref<DishBean> dish = visitbean->kitchen.getDish(research->dishId);
  JiaJu* stove = getJiaJu(research->kitchenUid);
  if (!stove || !dish || stove->nowevent) return;
  auto job = make<DishUpgradeTask>();
  job->dishBean = dish;
  job->sequence = research;
  job->kitchen = stove;
  putJobOn(*stove, job, dish, research->startTime, research->getFinishTime());
  if (stove->chufangdechushi) dish->startResearch(research->startTime, stove->chufangdechushi->ppbean);
  addEvent(CTEvent::EID_ZUOCAI2, stove->chufangdechushi, stove, nullptr, stove->caiid, 0, nullptr);
}

// ---- friends' help

namespace resumed {

using enum BubbleIcon::Icon;
using Icon = BubbleIcon::Icon;

template <class Actor>
void showHelper(Actor* helped, Icon icon, int helperId, Bubble::Action bubble = Bubble::tinted) {
  if (helped)
    helped->setshejiaopao(/*shown=*/true, bubble, icon, UserBean::own()->friends.takePictureOf(helperId),
                          /*iconvisible=*/true);
}

void showHelpReceived(const MapLayer& map, const HandleActionSet& help) {
  for (const Ref<HandleAction>& one : help.kitchenActions)
    showHelper(map.getJiaJu(one->uid), stoveHelped, one->actionUserId);
  for (const Ref<HandleAction>& one : help.staffActions)
    showHelper(map.getFuWuYuanByUid(one->uid), girlHelped, one->actionUserId);
}

void showHelpWanted(const MapLayer& map) {
  const UserBean& player = *UserBean::own();
  const bool follows = player.friends.isMyFolloww2(map.visitbean);
  const auto show = [&](auto& actor, bool wasHelped, bool mayBeHelped, Icon before, Icon after) {
    if (wasHelped)
      showHelper(&actor, after, player.getUserId(), Bubble::settled);
    else if (follows && mayBeHelped)
      actor.setshejiaopao(/*shown=*/true, Bubble::opening, before, nullptr, /*iconvisible=*/false);
  };
  for (const Ptr<JiaJu>& stove : map.jjlist)
    if (stove->bigkind == JiaJu::JJK_CHUFANG)
      show(*stove, player.help.checkKitchenActionStatus(stove->jjbean->uid),
           map.visitbean->hosting.couldHandleKitchen(), stoveWantsHelp, stoveHelped);
  for (const Ptr<People>& girl : map.pplist)
    if (girl->bigkind >= People::PPK_CHUSHI && girl->bigkind <= People::PPK_CHUANDANYUAN)
      show(*girl, player.help.checkStaffActionStatus(girl->ppbean->getUid()), map.visitbean->hosting.couldHandleStaff(),
           girlWantsHelp, girlHelped);
}

// Each help is only shown once.
void showHelpWithHeat(const MapLayer& map) {
  List<Ref<PomAdjustHelp>>& helps = UserBean::own()->help.adjustHelpList;
  for (const Ref<PomAdjustHelp>& help : helps) {
    JiaJu* stove = firstActor(map.jjlist, [&](const JiaJu& piece) {
      const Ref<CookingTask> job = piece.task.as<CookingTask>();
      return job && piece.nowevent && piece.nowevent->eid == CTEvent::EID_ZUOCAI && job->sequence->uid == help->seq_uid;
    });
    showHelper(stove, heatSet, help->helper_id);
  }
  helps.clear();
}

// ---- part-time work

// The player can send one girl to each friend.
void showWorkOnVisit(MapLayer& map) {
  UserBean& player = *UserBean::own();
  bool mayApply = player.getRestaurantLevel() >= PellixStatic::LOCK_LV_DOWORK;
  for (const Ref<PomWork>& work : map.visitbean->help.getWorkBeans()) {
    JiaJu* counter = map.getWaiMai(work->furniture_uid, work->furniture_y);
    const bool hasRunOut = CounterWork::hasRunOut(*work);
    if (!counter || (hasRunOut && !work->agree)) continue;
    counter->work.addWork(work);
    --map.waimainum;
    if (hasRunOut)  // the girl has left, and the owner hasn't collected her takings yet
      counter->work.hideWork();
    else
      mayApply = mayApply && work->from_user_id != player.getUserId();
  }
  if (!mayApply) map.visit.setwaimaipao(false);
  if (!mayApply || map.waimainum > 0) player.friends.setFriendVendingSum(map.visitbean->getUserId(), mayApply);
}

void dropGrantedWishes(PomWishTree& tree) {
  for (const Ref<PomWishTreeItem>& wish : tree.treeItems.copy())
    if (wish->nowWish >= wish->needWish) tree.treeItems.remove(wish);
}

// ---- timers, which go on when the scene is closed

void timeWorkElsewhere(UserBean& player) {
  for (const Ref<PomWork>& work : player.help.getWorkRequests())
    if (work->agree && player.girls.getStaff(work->staff_uid) && !player.jobs.getDaGongTask(work))
      Posts::timeShift(work);
}

}  // namespace resumed

void RestaurantScene::showHelpReceived(const HandleActionSet& help) {
  MapLayer* map = MapLayer::own();
  if (!map || !map->zijiflag || !map->loadingover) return;
  resumed::showHelpReceived(*map, help);
  resumed::showHelpWithHeat(*map);
}

void MapLayer::resumeDealings() {
  using namespace resumed;
  if (!zijiflag) {
    showHelpWanted(*this);
    showWorkOnVisit(*this);
    return dropGrantedWishes(*gameData->baseBlock->wishTree);
  }
  showHelpReceived(*this, *UserBean::own()->help.beHandleActions);
  showHelpWithHeat(*this);
  visit.resetdagongpao();
  NetSender::sendMarket_CheckWants(nullptr);
  timeWorkElsewhere(*visitbean);
  Activities::timeContest(*visitbean);
  if (const int jump = FamilyScene::takeMissionJump(); jump != -1) MonitorJumper::jump_ToID(jump);
}

}  // namespace game
