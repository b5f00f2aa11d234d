// What the player does at the stoves. Each action starts the stove's event, or sends a request and then advances the
// event.
#include "api/main_screen.h"
#include "api/research.h"
#include "api/shelves.h"
#include "api/teaching.h"
#include "defs/numbers/skills.h"
#include "defs/rules/cooking.h"
#include "defs/rules/first_cake.h"
#include "defs/rules/formulas.h"
#include "defs/server_time.h"
#include "device/sound_eventer.h"
#include "engine/core/log.h"
#include "kitchen/cooking_requests.h"
#include "kitchen/stove.h"
#include "model/player/blocks/storage.h"
#include "model/rules/stove_rules.h"
#include "player/dish_bean.h"
#include "requests/net_sender.h"
#include "restaurant/actors/bubble_icons.h"
#include "restaurant/events/event_helpers.h"
#include "text/lan.h"
#include "text/names/restaurant.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/user_info.h"

namespace game {

// Makes the callback for a request about a stove. It does nothing if the stove was destroyed with its scene meanwhile.
static callbackInt thenAtStove(const Ptr<JiaJu>& stove, std::function<void(JiaJu&)> success,
                               std::function<void(JiaJu&)> failure = {}) {
  return [=](int result) {
    const bool worked = result == Callback::SUCCESS;
    Log::write(Log::normal, worked ? "成功2" : "faild2");
    if (const auto& action = worked ? success : failure; stove && action) action(*stove);
  };
}

static auto thenTell(void (CTEvent::*news)()) {
  return [=](JiaJu& stove) { callStoveEvent(&stove, news); };
}

// ---- beginning

static JiaJu* refuseStart(const std::string& why) {
  ToastMessage::showToast(why);
  SoundEventer::play(SoundEventer::snd_dont_allow);
  return nullptr;
}

// Returns the chosen stove if it is idle, else `other`. Returns null if there is none; then the player has been told
// why.
static JiaJu* stoveFor(const Ref<DishBean>& dish, int need, const Ptr<JiaJu>& chosen, JiaJu* other) {
  const Ref<StaffBean> cook = cookOf(chosen);
  if (cook) Log::write(Log::normal, filled("cooking {0}, needed {1}", cook->getCook(true), need));
  if (cook && cook->getCook(true) < need) return refuseStart("烹饪属性不够");
  JiaJu* stove = cook && !chosen->nowevent ? chosen.get() : other;
  return stove ? stove : refuseStart(textOf(RestaurantText::noFreeStove));
}

// Ends the cook's present event first. It can be an order that hasn't begun, and ending that empties the stove.
static void beginJob(JiaJu& stove, int event, const Ref<DishBean>& dish) {
  stove.maplayer->clearEventByPP(stove.chufangdechushi, false);
  stove.caiid = dish->getDishId();
  stove.caibean = dish;
  stove.maplayer->addEvent(event, stove.chufangdechushi, &stove, nullptr, stove.caiid, 0, nullptr);
}

void MapLayer::zuocai(Ptr<JiaJu> stove, const Ref<DishBean>& dish) {
  const int need = dish->getMenuDef()->UnlockCook;
  stove = stoveFor(dish, need, stove, getChuFangXian(need));
  if (!stove) return;
  beginJob(*stove, CTEvent::EID_ZUOCAI, dish);
}

void MapLayer::yanfa(Ptr<JiaJu> stove, const Ref<DishBean>& dish) {
  const int need = dish->getMenuDef()->ResearchCook[std::max(dish->getStarIndex(), 0)];
  stove = stoveFor(dish, need, stove, getChuFangEnergyEnough(float(need)));
  if (!stove) return;
  Research::closeScreen();
  beginJob(*stove, CTEvent::EID_ZUOCAI2, dish);
}

void MapLayer::resetchufangsta() {
  clearEventByJJcf(nullptr, true);
  resumeStoves();
}

// ---- the heat

static void setHeat(const Ptr<JiaJu>& stove, void (*show)(JiaJu&)) {
  const auto set = [=](JiaJu& heated) {
    if (show) show(heated);
    heated.paobaopaintnode->node->setActive(false);
  };
  const Ref<CookingSequence> batch = cookingOf(stove)->sequence;
  callStoveEvent(stove, &CTEvent::waitForHeat);
  NetSender::sendAdjustDish(stove, batch, thenAtStove(stove, set, thenTell(&CTEvent::goOnCooking)));
}

static int portionsOfLastHeating(const CookingSequence& batch) {
  const auto upTo = [&](int times) { return FormulaHandle::takeMenu_TempAddCount(times, batch.dishId, batch.star); };
  return upTo(batch.adjustTimes) - upTo(batch.adjustTimes - 1);
}

void MapLayer::tiaowen(Ptr<JiaJu> stove) {
  if (stove->bigkind != JiaJu::JJK_CHUFANG || !stove->paovisible) return;
  if (stove->paoiconpaintnode->frameid != BubbleIcon::wantsHeat) return;
  if (!stove->isInUse() || !askStoveEvent(stove, &CTEvent::isJobRunning)) return;
  callStoveEvent(stove, &CTEvent::openWhenDone);
  setHeat(stove, [](JiaJu& heated) {
    heated.addxg(FightXiaoGuo::skeleton, Flourish::heatIsRight, 0);
    heated.addxg(FightXiaoGuo::dishCount, heated.caiid, portionsOfLastHeating(*cookingOf(&heated)->sequence));
    if (const Ptr<People> cook = heated.chufangdechushi) cook->addxg(FightXiaoGuo::dishPicture, heated.caiid, 0);
    flyFrom(heated, FightXiaoGuo::fever, 1, 1);
  });
}

void MapLayer::tiaowen100100(Ptr<JiaJu> stove) {
  if (stove->isInUse() && askStoveEvent(stove, &CTEvent::isHeatAwaited)) setHeat(stove, nullptr);
}

void MapLayer::tiaowennewskill(Ptr<JiaJu> stove) {
  const Ptr<People> cook = stove->chufangdechushi;
  if (!cook) return;
  showFlourish(*cook, Flourish::warmthForAll);
  const int energy = cook->getnewskillcanusenum(WorkSkill::sharesEnergy, 1);
  for (const Ptr<People>& girl : pplist) {
    if (girl->bigkind != People::PPK_CHUSHI) continue;
    girl->ppbean->bean->addEnergy(float(energy));
    showEnergyGained(*girl, energy);
    showFlourish(*girl, Flourish::refreshed);
  }
}

// ---- hurrying

static void askToHurryCooking(const Ptr<JiaJu>& stove, const CookingTask& job) {
  constexpr int unknownDish = 999'999, counted = 2, withTime = -1;
  int cost = unknownDish;
  if (Teaching::teachflag)
    cost = FirstCake::hourglasses;
  else if (rowById(MenuDef::datas, job.sequence->dishId))
    cost = hourglassesFor(job.finishTime - ServerTime::now());
  if (UserBean::own()->getItemSum(Statics::TYPE_CONSUMABLE, kHourglass) < cost)
    return ToastMessage::showToast(textOf(RestaurantText::noHourglasses));

  const auto hurried = [=](JiaJu& done) {
    flyFrom(done, FightXiaoGuo::fever, cost);
    done.setzuocaishejiaopao(/*shown=*/false, counted, withTime, nullptr, /*iconvisible=*/false);
    callStoveEvent(&done, &CTEvent::finishBatch);
  };
  const auto hurry = [=] {
    const Ref<CookingTask> still = cookingOf(stove);
    if (!still) return;
    callStoveEvent(stove, &CTEvent::openWhenDone);
    NetSender::sendImmediatelyCompleteCooking(stove, still->sequence, thenAtStove(stove, hurried));
  };
  const std::string hourglass = RewardBean::getItemName(Statics::TYPE_CONSUMABLE, kHourglass);
  const int silentDay = Teaching::teachflag ? -1 : UIUntils::addSpeedDay;  // the tutorial always asks
  UIHelp::askUnlessSilent(silentDay, UIUntils::setaddSpeedDay,
                          filled(textOf(RestaurantText::hurryCooking), cost, hourglass), Lan::but_yes, Lan::but_no,
                          hurry);
}

static void askToHurryResearch(const Ptr<JiaJu>& stove, const DishUpgradeTask& job) {
  const int cost = crystalsToHurry(*job.sequence);
  const auto hurried = [](JiaJu& done) {
    callStoveEvent(&done, &CTEvent::endResearch);
    SoundEventer::play_dish_finish();
  };
  const auto finishNow = [=] {
    if (UserBean::own()->getCrystals() < cost) return ToastMessage::showToast(textOf(RestaurantText::noCrystals));
    if (const Ref<DishUpgradeTask> still = researchOf(stove))
      NetSender::sendImmediatelyCompleteDishUpgrade(still->sequence, thenAtStove(stove, hurried));
  };
  UIHelp::showTip(filled(textOf(RestaurantText::hurryResearch), cost), Lan::but_yes, Lan::but_no,
                  ifConfirmed(finishNow));
}

void MapLayer::jiasucook(Ptr<JiaJu> stove) {
  if (const Ref<CookingTask> job = cookingOf(stove)) return askToHurryCooking(stove, *job);
  if (const Ref<DishUpgradeTask> job = researchOf(stove)) return askToHurryResearch(stove, *job);
  MainScreen::doShowNormal();
}

// ---- throwing away

void MapLayer::qicai(Ptr<JiaJu> stove) {
  if (const Ref<CookingTask> job = cookingOf(stove))
    return NetSender::sendCancelCooking(stove, job->sequence, thenAtStove(stove, thenTell(&CTEvent::giveUpBatch)));
  if (const Ref<DishUpgradeTask> job = researchOf(stove))
    return NetSender::sendCancelDishUpgrade(stove, job->sequence, thenAtStove(stove, thenTell(&CTEvent::endResearch)));
  MainScreen::doShowNormal();
}

void MapLayer::rengcai() {
  NetSender::sendMenu_RemoveAll(nowchuguiorchufang,
                                thenAtStove(nowchuguiorchufang, [](JiaJu& shelf) { shelf.wucai(0); }));
}

// ---- taking it out

bool MapLayer::chuguicangkuyaoman(const Ref<CookingSequence>& job) {
  const UserBean& player = *UserBean::own();
  const int room = std::max(player.kitchen.getShelfStoreCapacity() - player.kitchen.getStorageSheflAllCount(), 0) +
                   std::max(player.kitchen.getShelfCapacity() - player.gameData->storageBlock->getShelfCapacity(), 0);
  return room < portionsOf(job, player.gameData->getStaff(job->staffUid));
}

// Rewards fly from the stove. If the upper floor hides it, they are credited directly.
static void rewardBatch(JiaJu& stove) {
  const auto earn = [&](FightXiaoGuo::Counter counter, int amount, int turn) {
    if (stove.maplayer->twocengflag) return FightXiaoGuo::credit(*UserBean::own(), counter, amount);
    flyFrom(stove, counter, amount, turn);
  };
  earn(FightXiaoGuo::experience, stove.caibean->getEXP(), 0);
  earn(FightXiaoGuo::fever, 1, 1);
  stove.task = nullptr;
  callStoveEvent(&stove, &CTEvent::emptyStove);
}

void MapLayer::movecai(Ptr<JiaJu> stove) {
  const Ref<CookingTask> job = cookingOf(stove);
  if (!job || !stove->nowevent || stove->nowevent->isWaitingForReply()) return;
  stove->nowevent->jjto = getHuoJia();
  stove->nowevent->waitForTap();
  if (chuguicangkuyaoman(job->sequence))
    return NetSender::offerLargerDishStorage("橱柜和仓库容量不足，是否升级仓库？", "橱柜和仓库容量不足");
  if (!getHuoJia()) return UIHelp::showToast(textOf(RestaurantText::noCabinet));
  stove->nowevent->waitForCollecting();
  NetSender::sendCookingIsComplete10908(stove, job, thenAtStove(stove, rewardBatch, thenTell(&CTEvent::waitForTap)));
}

}  // namespace game
