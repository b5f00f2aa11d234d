// What a stove shows of its job: a bubble that waits for a tap, or one with the time that is left.
#include "api/teaching.h"
#include "common/durations.h"
#include "defs/rows/kitchen.h"
#include "defs/server_time.h"
#include "engine/motion/tween.h"
#include "player/timed_jobs.h"
#include "player/user_bean.h"
#include "restaurant/actors/bubble_icons.h"
#include "restaurant/actors/bubbles.h"
#include "restaurant/scene/map_layer.h"
#include "ui/core/small_widgets.h"
#include "ui/core/ui_untils.h"

namespace game {

namespace stove_look {

using enum BubbleIcon::Icon;
constexpr int withTime = -1, whatever = 40;  // passed instead of an icon: shows a countdown; any icon
constexpr Colour cocoa{0.36f, 0.23f, 0.18f, 1}, red{0.82f, 0.29f, 0.34f, 1}, green{0.33f, 0.53f, 0.25f, 1};
constexpr int minutesSize = 30, hoursSize = 23;  // font sizes at which minutes and hours fill the width of the bubble
constexpr float timeUnderDots = -16, timeAlone = -8;
constexpr Vec2 dotsInPlaceOfDish{0, 22};

bool asksForWork(int icon) { return icon == readyToCook || icon == wantsCook || icon == wantsHeat; }

}  // namespace stove_look

// ---- steam, and a pot that bobs

void JiaJu::zuocai(bool flag, bool) {
  if (!initover) return;
  yanpaintnode->node->setActive(flag);
  Node* pot = paintnodearray[1]->node.get();
  pot->setScale(1);
  if (flag) {
    tween<ScaleTween>(pot, 0.33f, Vec3{1, 0.95f, 1})->repeat = Repeat::pingPong;
    if (const Ref<MenuDefBean> dish = dishRow(caiid))
      zuocaishejiaocaipaintnode->setFrameSpr(dish->FoodType, dish->MonitorID);
    return;
  }
  destroyNow(pot->get<ScaleTween>());
  setSelect(false);
  setzuocaipao(false, stove_look::whatever);
  hideCountdown();
  clearxg();
}

// ---- the stove's two bubbles

void JiaJu::setzuocaipao(bool shown, int id) {
  using namespace stove_look;
  if (!isInOwnRestaurant()) return;
  if (shown && zuocaishejiaopaovisible) return paopaintnode->node->setActive(false);
  if (shown == paovisible && id == paoiconpaintnode->frameid) return;
  paopaintnode->setAction(asksForWork(id) ? Bubble::opening : Bubble::ready);
  paovisible = shown;
  paopaintnode->node->setActive(shown);
  if (shown) paoiconpaintnode->setFrameSpr(Bubble::icons, id == whatever ? dishDone : id);
  const bool showsDish = bigkind == JJK_CHUFANG && id == dishDone;
  paoiconpaintnode->node->setActive(!showsDish);
  if (caipaintnode) caipaintnode->node->setActive(showsDish);
  if (const Ref<MenuDefBean> row = showsDish ? dishRow(caiid) : nullptr)
    caipaintnode->node->setPosition({0, row->FoodType == MenuDef::drinks ? -8.f : 1.f});  // drinks are tall
}

void JiaJu::setzuocaishejiaopao(bool shown, int bubbleId, int iconId, const Ref<Avatar>& avatar, bool) {
  if (!initover || (Teaching::teachflag && bubbleId != Bubble::opening)) return;
  if (shown == zuocaishejiaopaovisible && bubbleId == zuocaishejiaopaopaintnode->actionid) return;
  const bool showsTime = shown && iconId == stove_look::withTime;
  this->touicon = avatar;
  zuocaishejiaopaovisible = shown;
  zuocaishejiaopaopaintnode->node->setActive(shown);
  if (shown) zuocaishejiaopaopaintnode->setAction(bubbleId);
  zuocaishejiaopaolabel->node->setActive(showsTime);
  zuocaishejiaocaipaintnode->node->setActive(showsTime);
  Bubble::ringOf(*zuocaishejiaopaopaintnode).node->setActive(showsTime);
  zuocaishejiaotiaowendian->node->setActive(false);
  if (showsTime) styleCountdown(*zuocaishejiaopaolabel);
}

// Sets dark digits for the white bubble. The styles' outlines are made for coloured backgrounds, so they are switched
// off.
void JiaJu::styleCountdown(Label& label) const {
  using namespace stove_look;
  constexpr int greenStyle = 33, redStyle = 20;
  const bool isGreen = maplayer->visitbean->hosting.reapmonthcardtimekind != 0;
  UIUntils::setLabelEffect(&label, isGreen ? greenStyle : redStyle, minutesSize);
  label.setColour(isGreen ? green : red);
  label.setEffect(LabelEffect::none);
}

void JiaJu::showCountdown(int64_t left, Colour colour, float y) {
  using namespace stove_look;
  constexpr float faded = 28 / 255.f;
  setzuocaipao(false, dishDone);
  setzuocaishejiaopao(true, Bubble::opening, withTime, nullptr, false);
  Label& label = *zuocaishejiaopaolabel;
  colour.a = maplayer->shitukind == MapLayer::viewPeople ? faded : 1;
  Bubble::ringOf(*zuocaishejiaopaopaintnode).setAmount(1 - float(task->getPercent()) / 100);
  label.setText(UIUntils::timeText(std::max<int64_t>(left, 0)));
  label.setFontSize(left < kHour ? minutesSize : hoursSize);
  label.setColour(colour);
  label.node->setPosition({label.node->position().x, y});
}

void JiaJu::hideCountdown() { setzuocaishejiaopao(false, Bubble::opening, stove_look::withTime, nullptr, false); }

// ---- each tick: everything is derived anew from the job

void JiaJu::stepStove() {
  using namespace stove_look;
  constexpr int firstGlowOfPot = 4;
  for (int i = firstGlowOfPot; i < guanglist.size(); ++i)
    guanglist[i]->node->setScale(paintnodearray[1]->node->scale());
  if (!isInUse()) return showIdleStove();
  if (!nowevent || !isInOwnRestaurant()) return;

  const bool cooks = nowevent->eid == CTEvent::EID_ZUOCAI;
  if (nowevent->isBeingCollected()) return;
  if (nowevent->isWaitingForTap()) return setzuocaipao(true, cooks ? dishDone : researched);
  if (nowevent->isJobRunning()) {
    if (task && cooks) return showCookingJob();
    if (task && nowevent->eid == CTEvent::EID_ZUOCAI2) return showResearchJob();
    hideCountdown();
  }
  setzuocaipao(false, dishDone);
}

void JiaJu::showIdleStove() {
  using namespace stove_look;
  if (!chufangdechushi) return setzuocaipao(!maplayer->arranging.configflag, wantsCook);
  const bool ready = !chufangdechushi->isBusy() && cainum == 0;
  setzuocaipao(ready, ready ? readyToCook : wantsCook);
}

// As long as the heat can still be adjusted, shows the time until the next adjustment, below a dot for each of them.
// After that, shows the time until the dish is done, below the dish.
void JiaJu::showCookingJob() {
  using namespace stove_look;
  constexpr int64_t timeInLesson = 30'000;
  const CookingSequence& job = *task.as<CookingTask>()->sequence;
  const int64_t now = ServerTime::now();
  const int heatings = MenuDef::getTempMaxCount(job.dishId, job.star);
  const bool heatsAgain = job.adjustTimes < heatings;
  const bool heatIsDue = heatsAgain && job.nextAdjustTime <= now;
  if (heatIsDue || !xglist.empty()) {  // an effect plays where the bubble would be
    hideCountdown();
    return setzuocaipao(heatIsDue, heatIsDue ? wantsHeat : dishDone);
  }
  if (!heatsAgain || task->finishTime <= job.nextAdjustTime) {
    const bool isLesson = Teaching::isTutorialAt(TutorialStep::cooks);
    showCountdown(isLesson ? timeInLesson : task->finishTime - now, cocoa, timeAlone);
    zuocaishejiaocaipaintnode->node->setActive(true);
    return zuocaishejiaotiaowendian->setdian(-1, -1);
  }
  showCountdown(job.nextAdjustTime - now, cocoa, timeUnderDots);
  zuocaishejiaocaipaintnode->node->setActive(false);
  zuocaishejiaotiaowendian->node->setActive(true);
  zuocaishejiaotiaowendian->node->setPosition(dotsInPlaceOfDish);
  zuocaishejiaotiaowendian->node->setScale(heatings > 3 ? 1 : 1.5f);
  zuocaishejiaotiaowendian->setdian(job.adjustTimes, heatings);
}

void JiaJu::showResearchJob() {
  const int64_t left = task.as<DishUpgradeTask>()->sequence->getFinishTime() - ServerTime::now();
  if (left <= 0) return hideCountdown();
  showCountdown(left, stove_look::green, stove_look::timeAlone);
  zuocaishejiaotiaowendian->setdian(0, 0);
}

}  // namespace game
