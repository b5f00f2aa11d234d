// What happens in each frame and in each tick.
#include "api/main_screen.h"
#include "api/staff.h"
#include "api/staff_room.h"
#include "api/story.h"
#include "api/teaching.h"
#include "common/durations.h"
#include "defs/calendar.h"
#include "defs/numbers/unlock_levels.h"
#include "defs/server_time.h"
#include "engine/draw/window.h"
#include "engine/scene/pace.h"
#include "engine/touch/input.h"
#include "model/beans/tasks/goals.h"
#include "model/girls/girl_care.h"
#include "model/player/blocks/contest.h"
#include "model/player/blocks/tasks.h"
#include "player/own_formulas.h"
#include "player/user_bean.h"
#include "requests/arrival.h"
#include "requests/heartbeat.h"
#include "requests/login.h"
#include "restaurant/actors/che.h"
#include "restaurant/actors/mao.h"
#include "restaurant/actors/name_plate.h"
#include "restaurant/actors/overhead.h"
#include "restaurant/effects/diao_wu.h"
#include "restaurant/effects/fight_xiao_guo.h"
#include "restaurant/grid/pmap.h"
#include "restaurant/scene/cached_comfort.h"
#include "restaurant/scene/crowd.h"
#include "restaurant/scene/map_layer.h"
#include "restaurant/scene/map_manager.h"
#include "ui/blocks/dialogs/dialog_pool.h"
#include "ui/core/ui_help.h"

namespace game {

// Loops by index, because a step may add to the list. If the step of one actor fails, the others still go on.
template <class T, class Step>
static void stepActors(const List<Ptr<T>>& actors, Step step) {
  for (int i = 0; i < actors.size(); ++i) {
    const Ptr<T> actor = actors[i];
    guarded([&] { return "a step of " + (actor ? actor->node->name : "an actor that is gone"); },
            [&] { std::invoke(step, *actor); });
  }
}

// Removes the actors that are over or destroyed from the list, and calls `end` for those that are over.
template <class T, class End>
static void endActors(List<Ptr<T>>& actors, End end) {
  for (int i = 0; i < actors.size(); ++i) {
    const Ptr<T> actor = actors[i];
    if (actor && !actor->over) continue;
    actors.removeAt(i--);
    if (actor) end(*actor);
  }
}

// ---- each frame

static bool isOnlyWatched() {
  return UIHelp::isJustShowDefaultUI2() && !Teaching::scriptrunflag && !StaffRoom::dialogRoot();
}

void MapLayer::onFrame() {
  const Pace::RulesFrame step;
  if (!initover || !step) return;
  runTicks();
  repaintskel();
  xglogic();
  order.paixu();
  camera.automove();
  fingers.followZoom();
  testweituo();
  visit.autoshouinother();
  if (!zijiflag) visit.askForHeat();
  weather.tianheitest();
  scenery.shenmirenlogic();
  if (Input::down()) hideuidelay = 0;
  if (isOnlyWatched()) DialogPool::showRemainDialog();
  if (isOnlyWatched()) LevelUpPool::showRemainDialog();
  if (isOnlyWatched()) runWhileIdle();  // checked again, because a dialog about a new level may just have opened
  MapFingers::pressswitch = true;
  fingers.lintest();
}

void MapLayer::onLateFrame() {
  if (!initover) return;
  lookForButtons();
  Overhead::arrange(*this);
  NamePlate::giveRoom(*this);
  SimpleGame::updatetp();
}

void MapLayer::runTicks() {
  const CachedComfort meanwhile;
  if (!partyflag) return logic();
  for (int tick = 0; tick < partybei; ++tick) logic();
  if (!standsStill() && --partyendtime < 0) partyflag = false;
}

bool MapLayer::standsStill() const { return pauseflag || Teaching::teachpauseflag; }

void MapLayer::repaintskel() { stepActors(pplist, &People::checkrect); }

// Called once a frame instead of once a tick, so that effects aren't faster during a party.
void MapLayer::xglogic() {
  const auto remove = [](Role& actor) { destroy(actor.node.get()); };
  stepActors(fxglist, &FightXiaoGuo::logic);
  endActors(fxglist, remove);
  stepActors(dlwlist, &DiaoWu::logic);
  endActors(dlwlist, remove);
}

// Credits the rewards that are still flying, so that they aren't lost when the player leaves. Without a login the
// server wouldn't learn of them.
void MapLayer::creditFlyingRewards() {
  if (NetSender::isOnlogin && visitbean == UserBean::own()) stepActors(fxglist, &FightXiaoGuo::arrive);
}

void MapLayer::runWhileIdle() {
  // A quick tap can have opened another row already.
  if (hideuidelay == 0 && std::exchange(areButtonsHidden, false) && !MainScreen::isOtherRowShown())
    MainScreen::doShowNormal();
  if (!MainScreen::areIconsShown()) return;
  Window::followSize();  // not before, because open screens are laid out for the old size
  hideIdleButtons();
  beginContestLesson();
  if (isOwnRestaurant() && !Teaching::scriptrunflag) beginDueLesson();
}

// Shows the next greeting after login to a player who only watches. If there is none left, hides the row of buttons;
// any touch brings it back.
void MapLayer::hideIdleButtons() {
  static constexpr int restingFrames = 250, idleFrames = 300;
  ++hideuidelay;
  if (hideuidelay == restingFrames && isOwnRestaurant() && NetSender::showNextPopUp()) hideuidelay = 0;
  if (hideuidelay != idleFrames) return;
  MainScreen::doHideNormal();
  areButtonsHidden = true;
}

// Begins the lesson about the contest, but only while there is time left to take part.
void MapLayer::beginContestLesson() {
  static constexpr int64_t timeToLearn = kMinute;
  if (!dagongjiaoxueflag || gameData != UserBean::own()->gameData) return;
  const GameDataContestBlock& contest = *gameData->getContestBlock();
  const int64_t now = ServerTime::now();
  if (gameData->getRestaurantLevel() < PellixStatic::LOCK_LV_MATCH) return;
  if (now <= contest.createTime || now >= contest.end_time - timeToLearn) return;
  dagongjiaoxueflag = false;
  Story::loadluajq("edu_Contest.lua");
}

// ---- a tick: first everybody decides, then everybody moves, then the events go on

void MapLayer::logic() {
  stepActors(jjlist, &JiaJu::logic);
  stepActors(pplist, &People::logic);
  stepActors(maolist, &Mao::logic);
  stepActors(jjlist, &Role::move);
  stepActors(otherjjlist, &Role::move);
  stepActors(waimailist, [](JiaJu& counter) {
    counter.logic();
    counter.move();
  });
  stepActors(maolist, &Role::move);
  stepActors(pplist, &Role::move);
  endActors(pplist, [&](People& guest) {
    rolelist.remove(&guest);
    guest.visit.nameUnseenPresents();
    guest.over = guest.useflag = false;  // the object can be reused for another guest
    guest.setActive2(false);
  });
  driveCars();
  scenery.chelogic();
  if (standsStill()) return;
  stepEvents();
  guests.addGK();
  guests.addQuestion();
}

void MapLayer::driveCars() {
  stepActors(chelist, [](Che& car) {
    car.move();
    car.logic();
  });
  endActors(chelist, [&](Che& car) {
    rolelist.remove(&car);
    destroy(car.node.get());
  });
  camera.followVehicle();
}

// ---- party and pause

void MapLayer::beginparty(int64_t endtime) {
  partyendtime = endtime;
  partyqian = partyexp = 0;
  partyflag = true;
  settwoceng(/*upstairs=*/false, /*movemapflag=*/true);
}

void MapLayer::pausePeople(bool paused) {
  pauseflag = paused;
  for (const Ptr<People>& person : pplist) person->pauseflag = paused;
  for (const Ptr<Mao>& cat : maolist) cat->pauseflag = paused;
}

// Nobody moves while the connection is lost or while the player takes a photo. If one of the two ends, the other still
// counts.
void MapLayer::setpeoplestop1(bool stopped, bool withBubbles) {
  if (arranging.configflag) return;
  // A restaurant that the player is leaving stays paused. `isVisiting` already describes the next one, so the guests
  // here would count as guests there.
  const bool isBeingLeft = mm->bean != visitbean;
  pausePeople(stopped || isBeingLeft || NetSender::isReLogining || MainScreen::isTakingPhoto());
  if (!withBubbles) return;
  pmap->nomaltemp2layer->setActive(!stopped);
  if (scenery.fishbox) scenery.fishbox->agroot1->setActive(!stopped);
}

// ---- commissions that girls offer

// Shows the bubbles of open commissions again, for girls without a room. The player finds those of the other girls in
// their rooms.
static void showOpenCommissions(const MapLayer& layer) {
  for (const Ref<PomTaskStaff>& commission : UserBean::own()->gameData->getTaskBlock()->staffTaskPool) {
    People* girl = commission->isShow ? layer.getFuWuYuanById(commission->staffId) : nullptr;
    if (girl && !girl->weituopaovisible && !hasWardrobe(*girl->ppbean))
      girl->setweituopao(true, commission, Role::forever);
  }
}

void MapLayer::testweituo() {
  static constexpr int fromLevel = 15;
  if (Teaching::teachflag || isVisiting()) return;
  showOpenCommissions(*this);
  if (UserBean::own()->getRestaurantLevel() < fromLevel || !FormulaHandle::isCouldEntrust()) return;
  // A new day has begun, and the server is about to reset the records of the last one.
  if (NetSender::lastDayNum < dayOf(ServerTime::now())) return;
  if (const Ref<PomTaskStaff> commission = getnewstafftaskfrompool()) return NetSender::entrust_getInfo(commission);
  const GameData& record = *UserBean::own()->gameData;
  const auto isSilent = [&](const PomTaskStaff& commission) { return !canOfferCommission(record, commission.staffId); };
  if (anyWith(record.taskBlock->staffTaskPool, isSilent)) NetSender::renewCommissions();
}

Ref<PomTaskStaff> MapLayer::getnewstafftaskfrompool() {
  const GameData& record = *UserBean::own()->gameData;
  const List<Ref<PomTaskStaff>>& pool = record.taskBlock->staffTaskPool;
  const int first = Random::range(0, pool.size());
  for (int i = 0; i < pool.size(); ++i) {
    const Ref<PomTaskStaff>& commission = pool[(first + i) % pool.size()];
    if (!commission->isShow && canOfferCommission(record, commission->staffId)) return commission;
  }
  return nullptr;
}

}  // namespace game
