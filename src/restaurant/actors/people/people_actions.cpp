// Which action a person's figure plays, and which state follows when it ends.
#include "anim/skeleton/apaint_node_skel.h"
#include "defs/reading/cells.h"
#include "defs/rows/kitchen.h"
#include "model/girls/staff_bean.h"
#include "player/timed_jobs.h"
#include "restaurant/actors/bubbles.h"
#include "restaurant/scene/map_layer.h"

namespace game {

namespace figure_action {

// The actions whose number isn't that of a state.
enum Number {
  none = -1,
  stand = 0,
  walk = 1,
  standWithLeaflets = 2,
  walkWithLeaflets = 3,
  walkWithDish = 4,
  eat = 23,
  drink = 24,
  eatGreedily = 83,
  drinkGreedily = 84,
  run = 85,
  runWithDish = 86,
  fidget = 89,
  fidgetWithLeaflets = 90,
  standWithDish = 93,
  standWithCrisps = 98,
  walkWithCrisps = 100,
  fidgetUpstairs = 102,
  readOnSofa = 108,
  napOnSofa = 114,
  doze = 120,
  dozeWithLeaflets = 121,
  walkWithUmbrella = 125,
  runThroughRain = 126
};
constexpr int gameOnFloor[] = {104, 105, 107};

constexpr int actionsPlayedOnce[] = {5, 7, 32, 35, 37};
constexpr int statesPlayedOnce[] = {18, 29, 31, 41, 43, 47, 49, 50, 52, 54,  55,  57,  58,  60,  64,  66,
                                    67, 69, 70, 72, 91, 94, 96, 97, 99, 101, 111, 113, 117, 119, 122, 124};
constexpr int lastingSkills[] = {130, 134, 148};  // the event ends these, not the end of the action

bool isAmong(int number, const auto& numbers) { return std::ranges::find(numbers, number) != std::end(numbers); }

// Returns the state that follows when the figure has played its action. A state that is followed by itself lasts until
// an event ends it.
int stateAfter(int state) {
  using P = People;
  switch (state) {
    case P::STA_DIANCAI:
    case P::STA_CAZUI: return P::STA_ZUO;
    case P::STA_JIEDAN:
    case P::STA_ZHAOHUANQIAN:
    case P::STA_GUKEHAPPY: return state + 1;
  }
  constexpr int beginnings[] = {P::STA_ANYI0, P::STA_PAOJI0, P::STA_CAITAI0,   P::STA_TIAOJI0, P::STA_CAFF0,
                                P::STA_READ0, P::STA_SHAFA0, P::STA_TV0,       P::STA_PC0,     P::STA_CHUANG0,
                                P::STA_JITA0, P::STA_JIEJI0, P::STA_FENGJING0, P::STA_WANJI0,  P::STA_BIANDANG0};
  constexpr int lasting[] = {P::STA_SHOUSHI,  P::STA_ZUOCAI, P::STA_ZUO,     P::STA_ZHAOHUAN, P::STA_EAT,
                             P::STA_COMBOZUO, P::STA_TOULAN, P::STA_SHANMEI, P::STA_SHANYOU};
  if (isAmong(state, beginnings)) return state + 1;
  return isAmong(state - 1, beginnings) || isAmong(state, lasting) ? state : P::STA_STAND;
}

bool isDrunk(int dish) {
  const auto row = rowById(MenuDef::datas, dish);
  return row && row->FoodType == MenuDef::drinks;
}

bool isCooking(const Ptr<JiaJu>& stove) {
  if (!stove) return false;
  // The server hasn't confirmed the job yet.
  if (!stove->task) return stove->nowevent && stove->nowevent->isWaitingForReply();
  if (stove->task->isFinished()) return false;
  if (const auto* cooking = dynamic_cast<CookingTask*>(stove->task.get()))
    return cooking->sequence->status != CookingSequence::DISH_DONE;
  const auto* research = dynamic_cast<DishUpgradeTask*>(stove->task.get());
  return research && research->sequence->status != CookingSequence::DISH_DONE;
}

}  // namespace figure_action

// ---- choosing the action

int People::standingAction() const {
  using namespace figure_action;
  constexpr int tiredBelow = 10;
  const bool tired = ppbean && ppbean->getEnergy() < tiredBelow;
  if (bigkind == PPK_CHUANDANYUAN) return tired ? dozeWithLeaflets : standWithLeaflets;
  if (shupianflag) return standWithCrisps;
  if (duanflag) return standWithDish;
  return tired ? doze : stand;
}

int People::walkingAction() {
  using namespace figure_action;
  if (bigkind == PPK_CHUANDANYUAN) return runflag ? run : walkWithLeaflets;
  if (runflag) return duanflag ? runWithDish : run;
  if (shupianflag) return santest(walkWithCrisps);
  return santest(duanflag ? walkWithDish : walk);
}

int People::santest(int temp) {
  using namespace figure_action;
  constexpr float usualSpeed = 2, wetSpeed = 4;
  if (sankind < 0) return temp;
  const bool inRain = getneiwai() == onStreet;
  const bool getsWet = inRain && sankind == 0;
  if (sanpaintnode) sanpaintnode->node->setActive(inRain && !getsWet);
  v = getsWet ? wetSpeed : usualSpeed;
  if (getsWet) return runThroughRain;
  return inRain ? walkWithUmbrella : temp;
}

int People::getNowAction() {
  using namespace figure_action;
  switch (sta) {
    case STA_STAND:
    case STA_SHANMEI:
    case STA_SHANYOU: return standingAction();
    case STA_WALK: return walkingAction();
    case STA_EAT:
      if (isDrunk(caiid)) return visit.kuangchiflag ? drinkGreedily : drink;
      return visit.kuangchiflag ? eatGreedily : eat;
    case STA_SHAFA0:
    case STA_SHAFA1:
    case STA_SHAFA2:
      if (rdmindex == 0) return sta;
      return (rdmindex == 1 ? readOnSofa : napOnSofa) + sta - STA_SHAFA0;
    case STA_RDM:
      if (bigkind == PPK_ERLOU) return fidgetUpstairs + rdmindex;
      if (bigkind == PPK_FUWUYUAN) return fidget;
      return bigkind == PPK_CHUANDANYUAN ? fidgetWithLeaflets : none;
    case STA_WANJI0:
    case STA_WANJI1:
    case STA_WANJI2: return rdmindex != 0 ? sta : gameOnFloor[sta - STA_WANJI0];
    case STA_TOULAN: return bigkind == PPK_CHUANDANYUAN ? dozeWithLeaflets : doze;
    case STA_SKILL2: return skillindex;
    case STA_WAIMAI: return STA_JIEDAN;
    default: return sta;
  }
}

void People::setAction() {
  using namespace figure_action;
  constexpr int designs = 5;
  lastAction = std::exchange(nowAction, getNowAction());
  rotx = fxrotx.at(size_t(direct));
  zbvisible = fxzb.at(size_t(direct));
  agroot->setScale({rotx ? -1.f : 1.f, 1, 1});
  if (direct % 2 == 0) {
    if (sanpaintnode && sankind > 0) sanpaintnode->setFrameSpr(umbrellas, sankind - 1 + zbvisible * designs);
    if (caipaintnode) caipaintnode->node->setPosition(zbvisible ? Vec2{-22, 88} : Vec2{rotx ? 22.f : 20.f, 83});
  }
  if (!duanflag) spaintnode->setcai(-1);
  const bool once = isAmong(nowAction, actionsPlayedOnce) || isAmong(sta, statesPlayedOnce);
  spaintnode->playAction(nowAction, !once, zbvisible);
}

void People::skelrepaint() {
  spaintnode->apply(0);
  for (const Ptr<SPaintNode>& glow : sguanglist) glow->apply(0);
  if (xgpaintnode->node->active()) xgpaintnode->zhengmian->apply(0);
}

// ---- each tick

bool People::exMove() {
  if (nowAction != getNowAction() || rotx != fxrotx.at(size_t(direct)) || zbvisible != fxzb.at(size_t(direct)))
    setAction();
  if (pauseflag) return true;
  spaintnode->logic(kSecondsOfTick);
  for (const Ptr<SPaintNode>& glow : sguanglist) glow->logic(kSecondsOfTick);
  stepTeleport();
  stepBubbles();
  if (sta == STA_STAND || sta == STA_WALK) return false;
  stepPose();
  return true;
}

void People::stepPose() {
  using namespace figure_action;
  constexpr int screenOnAt = 90, screenOffAt = 85;  // ticks after which she presses the remote control
  if (sta == STA_TV0 && ++delay == screenOnAt && wanjj) wanjj->pastime.setyanvisible(true);
  if (sta == STA_TV2 && ++delay == screenOffAt && wanjj) wanjj->pastime.setyanvisible(false);
  if (!spaintnode->isCurrEnd && nowAction != none) return;
  if (sta == STA_SKILL2 && isAmong(skillindex, lastingSkills)) return;
  if (sta == STA_ANYI0 && wanjj) wanjj->pastime.setdou(true);
  if (sta == STA_JIEJI0 && wanjj) wanjj->pastime.setyanvisible(true);
  sta = stateAfter(sta);
}

// Somebody who has vanished at her stove cooks on when she appears there.
int People::stateAfterLanding() const {
  return bigkind == PPK_CHUSHI && figure_action::isCooking(chushidechufang) ? STA_ZUOCAI : STA_STAND;
}

}  // namespace game
