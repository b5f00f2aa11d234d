// What a girl does between her jobs: skills, pastimes, a question.
#include "api/main_screen.h"
#include "api/market.h"
#include "api/pop_ups.h"
#include "api/staff_room.h"
#include "api/teaching.h"
#include "defs/numbers/skills.h"
#include "defs/server_time.h"
#include "model/beans/tasks/takeout.h"
#include "player/timed_jobs.h"
#include "player/user_info_bean.h"
#include "restaurant/events/event_helpers.h"
#include "ui/blocks/dialogs/notify_message.h"
#include "ui/core/ui_help.h"

namespace game {

// ---- directions

static void faceTheViewer(People& girl) {
  constexpr int straightUp = 7;
  girl.setDirect(girl.direct == straightUp || girl.direct <= Role::plusX ? Role::plusX : Role::minusY);
}

static void returnToCooking(People& girl) {
  turnToStove(girl);
  const Ptr<JiaJu> stove = girl.bigkind == People::PPK_CHUSHI ? girl.chushidechufang : nullptr;
  if (stove && stove->task && !stove->task->isFinished()) girl.setSta(People::STA_ZUOCAI);
}

// ---- single poses

void CTEvent::drink() {
  if (isBeginning()) {
    takeControl();
    faceTheViewer(*pp);
    pp->setSta(People::STA_HEYAO);
    run();
  } else if (stands()) {
    showEnergyGained(*pp, caiid);
    finish();
    turnToStove(*pp);
  }
}

void CTEvent::fidget() {
  static constexpr int poses = 2;
  if (isBeginning()) {
    takeControl();
    pp->setDirect(chance(50) ? Role::minusY : Role::plusX);
    pp->rdmindex = Random::range(0, poses);
    pp->setSta(People::STA_RDM);
    run();
  } else if (stands()) {
    finish();
  }
}

void CTEvent::land() {
  if (isBeginning()) {
    takeControl();
    pp->setDirect(Role::minusY);
    pp->setSta(People::STA_DIAO);
    run();
  } else if (stands()) {
    finish();
    turnToStove(*pp);
  }
}

// ---- reactions to the player

void CTEvent::runToCell() {
  if (!pp) return end();
  if (isBeginning()) {
    if (pp->isBusy()) return;
    takeControl();
    pp->setrun(true);
    pp->walkto(pp->shantocellx, pp->shantocelly);
    run();
  } else if (hasArrived(*pp)) {
    pp->setrun(false);
    finish();
  }
}

namespace {
struct Greeting {
  enum { walkingOn, stopped, waving, dismissed = CTEvent::waitsForTap };
};
struct Doze {
  enum { asleep, caught };
};
}  // namespace

void CTEvent::endGreeting() { runsta = Greeting::dismissed; }
void CTEvent::wakeUp() { runsta = Doze::caught; }

// Lets a selected girl greet the player until her row of buttons closes. The player may have put the device down, and a
// girl who greets does no work, so it also ends after a while.
void CTEvent::greet() {
  static constexpr int patience = 1800;
  if (isBeginning()) {
    takeControl(false);
    sta = STA_RUNNING;  // leaves the step unchanged, because the greeting may already have been ended
    return;
  }
  if (runsta == Greeting::dismissed) {
    pp->setSta(Role::STA_STAND);
    finish();
    return returnToCooking(*pp);
  }
  if (runsta == Greeting::waving) {
    if (timeIsUp()) pp->setSelect(false);
    return;
  }
  // A girl whose walk has just ended can stand a little beside the centre of her cell.
  if (runsta == Greeting::walkingOn && !stands() && !pp->gezizhongxin()) return;
  pp->clearpath();
  pp->setAIStyle(Role::aik_astar);
  if (runsta == Greeting::walkingOn) {
    runsta = Greeting::stopped;
    return;
  }
  runsta = Greeting::waving;
  waittime = patience;
  pp->aista = People::released;
  faceTheViewer(*pp);
  pp->setSta(People::STA_ZHAOHU);
}

void CTEvent::doze() {
  if (isBeginning()) {
    takeControl();
    pp->setSta(People::STA_TOULAN);
    pp->setpao(true, BubbleIcon::dozing, Role::forever);
    run(Doze::asleep);
  } else if (runsta == Doze::caught && stands()) {
    pp->toulanrandomactiondelay = 0;
    finish();
  }
}

void CTEvent::askQuestion() {
  enum { waiting, unanswered };
  if (isBeginning()) {
    takeControl();
    pp->setpao(true, BubbleIcon::question, Role::forever);
    waittime = kQuestionTicks;
    run(waiting);
  } else if (runsta == waiting) {
    if (!isWaitSuspended() && timeIsUp()) runsta = unanswered;
  } else if (runsta == unanswered || runsta == questionAnswered) {
    closeQuestion();
    pp->setSta(Role::STA_STAND);
    finish();
  }
}

void CTEvent::closeQuestion() {
  maplayer->guests.wentirandomactiondelay = 0;
  maplayer->guests.wentimeiyouflag = true;
}

// Also ends the question of a guest who has got a leaflet.
void CTEvent::endQuestion() {
  if (eid != EID_FADAN && eid != EID_WENTI) return;
  waittime = -1;
  runsta = questionAnswered;
}

// ---- upstairs

void CTEvent::eatCrisps() {
  enum { walking, munching, pausing, lastOne = 10 };
  static constexpr int bagful = 5, pauseTicks = 50;
  if (isBeginning()) {
    takeControl();
    pp->shupianflag = true;
    return run(walking);
  }
  switch (runsta) {
    case walking:
      if (!hasArrived(*pp)) return;
      runsta = ++chici < bagful ? munching : lastOne;
      return pp->setSta(runsta == munching ? People::STA_CHISHU : People::STA_CHISHU2);
    case munching:
      if (!stands()) return;
      waittime = 0;
      runsta = chance(50) ? walking : pausing;
      if (runsta == walking) walkTo(*pp, PMap::getKongCellUp());
      return;
    case pausing:
      if (++waittime > pauseTicks) runsta = walking;
      return;
    case lastOne:
      if (!stands()) return;
      pp->shupianflag = false;
      return finish();
  }
}

namespace {
// A pastime for which a girl walks somewhere and stays there for a while.
struct Pastime {
  Vec2 (*place)();
  int (*facing)(const People& girl);
  int firstPose, lastPose;
};

int facingTheView(const People& girl) {
  if (girl.cellx == CellData::uproomnowendxex) return Role::plusX;
  return girl.celly == CellData::uproomnowbeginyex ? Role::minusY : girl.direct;
}
int facingOutwards(const People& girl) { return girl.cellx < CellData::uproomnowendx ? Role::minusY : Role::plusX; }
int facingEitherWay(const People&) { return chance(50) ? Role::plusX : Role::minusY; }

Pastime pastimeOf(int event) {
  switch (event) {
    case CTEvent::EID_FENGJING:
      return {PMap::getKongCellUpBian, facingTheView, People::STA_FENGJING0, People::STA_FENGJING2};
    case CTEvent::EID_BIANDANG:
      return {PMap::getKongCellUpOut, facingOutwards, People::STA_BIANDANG0, People::STA_BIANDANG2};
    default: return {PMap::getKongCellUp, facingEitherWay, People::STA_WANJI0, People::STA_WANJI2};
  }
}
}  // namespace

void CTEvent::passTime() {
  enum { walking, enjoying, ending, winning };
  static constexpr int shortest = 180, spread = 100, pastimes = 2;
  const Pastime pastime = pastimeOf(eid);
  const bool isPlaying = eid == EID_WANJI;
  if (isBeginning()) {
    takeControl();
    if (isPlaying) pp->rdmindex = Random::range(0, pastimes);
    const Vec2 place = pastime.place();
    pp->setSta(Role::STA_STAND);
    if (!isCell(place)) return finish();
    walkTo(*pp, place);
    return run(pp->zhaobudao && !isPlaying ? ending : walking);
  }
  switch (runsta) {
    case walking:
      if (!hasArrived(*pp)) return;
      pp->setDirect(pastime.facing(*pp));
      pp->setSta(pastime.firstPose);
      waittime = float(shortest + Random::range(0, spread));
      runsta = enjoying;
      return;
    case enjoying:
      if (!timeIsUp()) return;
      runsta = isPlaying && pp->rdmindex == 0 && chance(50) ? winning : ending;
      return pp->setSta(runsta == winning ? People::STA_WANJI3 : pastime.lastPose);
    case winning:
      if (!stands()) return;
      runsta = ending;
      return pp->setSta(pastime.lastPose);
    case ending:
      if (stands()) finish();
  }
}

// ---- skills

void CTEvent::callGuests() {
  static constexpr int guestsComeAt = 20;
  if (isBeginning()) {
    takeControl();
    pp->setDirect(Role::minusY);
    pp->setSta(People::STA_SKILL);
    pp->addxg(FightXiaoGuo::skeleton, Flourish::call, 0);
    waittime = 0;
    return run();
  }
  if (++waittime == guestsComeAt) maplayer->guests.addGKSK(pp, caiid);
  if (stands()) finish();
}

static void endExplorations() {
  const Ref<UserBean> own = UserBean::own();
  for (const auto& run : own->gameData->exploreSequenceList) own->jobs.removeEvent(own->jobs.getExploreTask(run));
}

static void pointAtButton(int button) {
  static constexpr int onButton = 1;
  MainScreen::doShowNormal();
  MainScreen::addxg(onButton, Flourish::onButton, 0, button);
}

static void showPresents(const RewardList& presents) {
  const bool isBusy = !UIHelp::isJustShowDefaultUI2() || Teaching::scriptrunflag || StaffRoom::dialogRoot();
  if (isBusy)
    NotifyMessage::showPresents(presents);
  else
    UIHelp::showReward(presents, "");
}

static void showWhatSkillDid(People& girl, int skill, const RewardList& presents) {
  enum { takeOutButton, publicityButton, ingredientsButton };
  static constexpr int crowd = 8;
  if (!presents.empty()) showPresents(presents);
  switch (skill) {
    case WorkSkill::restocksIngredients: return pointAtButton(ingredientsButton);
    case WorkSkill::hurriesDeliveries: return pointAtButton(takeOutButton);
    case WorkSkill::endsExplorations: return pointAtButton(publicityButton);
    case WorkSkill::callsACrowd: return girl.maplayer->guests.addGKSK2(&girl, crowd);
    case WorkSkill::suppliesAnOrder: PomTakeoutOrderItemBean::useskillflag = true; return pointAtButton(takeOutButton);
    case WorkSkill::stocksTheLimitShop: {
      const Rect shop = MapScenery::otherrect[MapScenery::limitShop];
      return girl.maplayer->camera.movePMapTo(shop.x, shop.y, PMap::mapscale);
    }
    case WorkSkill::opensTheTownStall:
      UIHelp::showFriendMarketInteface(UserBean::own()->friends.developer->getUserId(), "绒铃小执事", nullptr, {});
      return;
    case WorkSkill::addsPortions:
      if (const Ptr<JiaJu> stove = girl.chushidechufang) stove->addxg(FightXiaoGuo::dishCount, stove->caiid, 2);
  }
}

void CTEvent::eid_skill2_logic() {
  if (isBeginning()) return beginSkill();
  keepSkillUp();
  if (stands()) endSkill();
}

void CTEvent::beginSkill() {
  takeControl();
  pp->setDirect(Role::minusY);
  pp->usenewskill(caiid);
  pp->setSta(People::STA_SKILL2);
  if (caiid == WorkSkill::endsExplorations) endExplorations();
  waittime = 0;
  run();
}

// The skill has been used up, so it takes effect however the girl's pose ends.
void CTEvent::endSkill() {
  if (isBeginning()) beginSkill();
  finish();
  returnToCooking(*pp);
  const RewardList rewards = std::exchange(skillrewards, {});
  showWhatSkillDid(*pp, caiid, rewards);
}

static constexpr float kWithinReach = 2;

static void charmTheStreet(People& girl) {
  const auto range = float(girl.getnewskillcanusenum(WorkSkill::charmsTheStreet, 1));
  const auto charm = [&](People& guest, float within) {
    if (girl.getDis(guest) >= within) return;
    guest.visit.zhongjiflag = true;
    guest.setEmo(Role::forever, People::starryEyed);
  };
  for (const auto& event : girl.maplayer->eventlist) {
    if (event->eid == CTEvent::EID_FADAN) charm(*event->expp, kWithinReach);
    if (event->isOnWayToDoor()) charm(*event->pp, range);
  }
}

static void lurePassersBy(const People& girl) {
  for (const Ptr<People>& guest : girl.maplayer->pplist)
    if (guest->bigkind == People::PPK_GUKE && girl.getDis(*guest) < kWithinReach) guest->visit.zhongjiflag = true;
}

static bool isAnyMealHurried(const MapLayer& layer) {
  return bool(firstRow(layer.eventlist, [](auto& event) { return event.eid == CTEvent::EID_CHI && event.cuichiflag; }));
}

// Goes on with the three skills whose pose and effects last for some time.
void CTEvent::keepSkillUp() {
  static constexpr int ticksOfMinute = 1800;
  const auto lasts = [&](int value) {
    return ++waittime <= float(pp->getnewskillcanusenum(caiid, value) * ticksOfMinute);
  };
  const auto stop = [&](std::initializer_list<int> flourishes) {
    pp->setSta(Role::STA_STAND);
    for (const int flourish : flourishes) endFlourish(*pp, flourish);
  };
  switch (caiid) {
    case WorkSkill::charmsTheStreet: return lasts(2) ? charmTheStreet(*pp) : stop({Flourish::leafletsEverywhere});
    case WorkSkill::luresPassersBy:
      return lasts(0) ? lurePassersBy(*pp)
                      : stop({Flourish::irresistible, Flourish::moneyAtFeet, Flourish::irresistibleFloor});
    case WorkSkill::hurriesMeals:
      if (!isAnyMealHurried(*maplayer)) stop({Flourish::appetite});
  }
}

}  // namespace game
