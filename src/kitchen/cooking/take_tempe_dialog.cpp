/*
 * Shows one batch of a stove. While it cooks, the dialog gives the range of portions, the time
 * left and the price of a speed-up; when it is done, it counts the portions up and lets a star fly
 * to the experience bar. setInfo takes the task and reckons the bonuses, which must happen before
 * anything is drawn. onFrame then calls refreshInfo at a slower pace, and each refresh moves
 * finalShowProgress, the position in the count on which portions, sounds and star depend.
 * Confirming or closing first skips a running count and then collects the dish.
 */
#include "kitchen/cooking/take_tempe_dialog.h"

#include "api/kitchen.h"
#include "api/teaching.h"
#include "defs/rules/cooking.h"
#include "defs/rules/first_cake.h"
#include "defs/rules/formulas.h"
#include "defs/server_time.h"
#include "device/sound_eventer.h"
#include "engine/values/texts.h"
#include "kitchen/cooking/menu_thumb.h"
#include "kitchen/stove.h"
#include "model/rules/stove_rules.h"
#include "player/dish_bean.h"
#include "requests/at_logout.h"
#include "text/lan.h"
#include "text/names/general.h"
#include "ui/blocks/cells/progress.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/item_icons.h"
#include "ui/core/refresh_pace.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_help.h"
#include "ui/core/ui_untils.h"

namespace game {

namespace count_up {

constexpr int pauseSteps = 8;                  // pause between two parts of the count, in steps
constexpr int allPauseSteps = 3 * pauseSteps;  // all pauses together
constexpr int starLeaves = allPauseSteps + 5, over = 10'000;

// A bonus of 3 gets the colour tag, while a 0 is written as a plain "+0".
std::string bonus(int portions) { return filled(portions >= 1 ? "[54873f]+{0}" : "+{0}", portions); }

}  // namespace count_up

// Replaces a dialog that is open already: the player can tap the stove just before it opens the dialog by itself.
TakeTempeDialog* UIHelp::showTakeTempeDialog(JiaJu* kitchen) {
  if (TakeTempeDialog* before = TakeTempeDialog::getInstance()) removeNotification(before);
  auto* dialog = open<TakeTempeDialog>("Menu/TakeTempeDialog");
  if (dialog) dialog->setInfo(kitchen);
  return dialog;
}

void Kitchen::closeTakeTempeDialog(Ptr<JiaJu> kitchen) {
  TakeTempeDialog* dialog = TakeTempeDialog::getInstance();
  // A dialog that belongs to another stove stays open.
  if (dialog && dialog->kitchen == kitchen) UIHelp::removeNotification(dialog);
}

// The list is static and outlives each dialog, so it would otherwise carry over to the next player
// who logs in.
static const AtLogout forgetBatches([] { TakeTempeDialog::lastSeqUid.clear(); });

// Asking also records the batch: the first call for a uid returns false, later ones true. Just the
// last ten are kept, so after ten other batches the first counts as new again.
bool TakeTempeDialog::checkIsOpened(int64_t menuUid) {
  constexpr int remembered = 10;
  if (lastSeqUid.indexOf(menuUid) >= 0) return true;
  lastSeqUid.add(menuUid);
  if (lastSeqUid.size() > remembered) lastSeqUid.removeAt(0);
  return false;
}

// ---- set-up. The template sets the widgets.

void TakeTempeDialog::onCreate() {
  instance = this;
  setShowAnim(true);
  touch(node.get()).click.set(this, &TakeTempeDialog::clickZone);
  item_Player = PrefabLoader::addUIDovPlayer(node->child("Item"), false);
  item_Player->node->setPosition({0, 30});
  item_Player->setDepth(10);
  // In the order of the arrays in advanceCount, whose index is passed to startJumpLabel and picks
  // the label here.
  scaleLabels = {label_cookAdd, label_servAdd, label_TempAdd};
  addButtons();
}

void TakeTempeDialog::addButtons() {
  using enum BUTTON_SIZE;
  const auto add = [&](BUTTON_SIZE size, BUTTON_COLOR colour, const std::string& text, int x, int y,
                       void (TakeTempeDialog::*tapped)(Node*)) {
    // Hidden until refreshInfo has found out whether the dish is done.
    auto* button = PellixButton::addButton(node.get(), size, colour, text, x, y, std::bind_front(tapped, this));
    button->node->setActive(false);
    return button;
  };
  but_Throw = add(BIG, BUTTON_COLOR::RED, "丢弃", -140, -155, &TakeTempeDialog::onEvent_Throw);
  but_Contrim = add(BIG, BUTTON_COLOR::YELLOR, Lan::but_confirm, 0, -173, &TakeTempeDialog::onEvent_Contrim);
  but_adjuest = add(SMALL104, BUTTON_COLOR::YELLOR, "调温", 108, -105, &TakeTempeDialog::onEvent_Adjust);
  addCloseButton(292, 281);
}

void TakeTempeDialog::setInfo(Ptr<JiaJu> stove) {
  skillnode->setActive(false);
  kitchen = stove;
  if (!kitchen) return;
  // cookTask isn't set on this path, which is why onFrame and the closing methods test it before
  // use.
  if (kitchen->bigkind != JiaJu::JJK_CHUFANG || !cookingOf(kitchen)) return UIHelp::showToast("出错了 ~——~");
  cookTask = cookingOf(kitchen);
  dishBean = cookTask->kitchen->caibean;
  currExp = dishBean->getFoodEXP();
  maxExp = dishBean->getFoodEXPLimit();
  item_Title->setText(dishBean->getName());
  UIUntils::initPlayerNode(item_Player, Statics::TYPE_STORAGE_DISH, dishBean->getDishId());
  reckonBonuses();
  finalShowProgress = 0;
  if (isDone(cookTask)) {
    // The labels start at zero because the count will raise them. A batch that still cooks gets
    // its full bonuses at once.
    showBonuses(0, 0, 0);
    isCollectMenuing = true;
    // The count is played once per batch, and not at all if the dish can't gain experience.
    // checkIsOpened stands first so that it records the batch in either case.
    if (checkIsOpened(cookTask->sequence->uid) || dishBean->getMenu()->isExpFull()) jumpCollectAnim();
  } else {
    showBonuses(showAddMenu_Cook, showAddMenu_Speed, showAddMenu_Adjust);
  }
  const int heatings = MenuDef::getTempMaxCount(dishBean->getDishId(), cookTask->sequence->star);
  label_TempAdd1->setText(Teaching::teachflag ? "3/3" : filled("{0}/{1}", cookTask->sequence->adjustTimes, heatings));
  refreshInfo();
  onFrame();
}

// Works from the values stored in the batch. The heat bonus also takes in portionsBySkill, so the
// last part of the count covers both.
void TakeTempeDialog::reckonBonuses() {
  const CookingSequence& batch = *cookTask->sequence;
  const int dishId = dishBean->getDishId();
  const int base = MenuDef::getBaseCount(dishId, batch.star);
  showAddMenu_Cook = FormulaHandle::takeMenu_CookAddCount(base, batch.cook, batch.speed);
  showAddMenu_Speed = FormulaHandle::takeMenu_ServerAddCount(base, batch.cook, batch.speed);
  showAddMenu_Adjust =
      FormulaHandle::takeMenu_TempAddCount(batch.adjustTimes, dishId, batch.star) + portionsBySkill(batch, cook());
}

Ref<UserStaff> TakeTempeDialog::cook() const {
  // The uid comes from the batch and not from the stove, so the result doesn't depend on who
  // stands there now.
  return UserBean::own()->gameData->getStaff(cookTask->sequence->staffUid);
}

// Uses the dish's present star. The portions of the batch go by the star that the dish had when the cooking began.
int TakeTempeDialog::portionsForPoint(int64_t cookUid) const {
  return MenuDef::getCouldAddExpMenuCount(dishBean->getDishId(), dishBean->getStar(), cookUid);
}

// ---- each frame

void TakeTempeDialog::onFrame() {
  if (!isReadyFlag()) return;
  // The count advances by one step per refresh, so this pace also sets its speed. The pulses of
  // the labels run on each ready frame instead.
  if (isRefreshDue(behavourDelayT, behavourMaxLoop) && cookTask) refreshInfo();
  runDelay();
}

void TakeTempeDialog::refreshInfo() {
  // Asked anew on each refresh, so a dialog left open changes from the cooking view to the
  // finished one by itself.
  const bool done = isDone(cookTask);
  for (const auto& part : {item_cookProgress->node, item_btProgress->node, but_Contrim->node}) part->setActive(done);
  for (const auto& part : {item_Count->node, label_RemainTime->node, but_AddSpeed->node, but_Throw->node})
    part->setActive(!done);
  if (done)
    showDone();
  else
    showCooking();
}

void TakeTempeDialog::showBonuses(int byCook, int bySpeed, int byHeat) {
  label_cookAdd->setText(count_up::bonus(byCook));
  label_servAdd->setText(count_up::bonus(bySpeed));
  label_TempAdd->setText(count_up::bonus(byHeat));
}

// ---- while it cooks

void TakeTempeDialog::showCooking() {
  using namespace FormulaHandle;
  const CookingSequence& batch = *cookTask->sequence;
  const int dishId = dishBean->getDishId(), star = batch.star;
  // The heat bonus is reckoned again here without portionsBySkill, which showAddMenu_Adjust
  // includes. With limits of 30 and 40 and bonuses of 5, 3 and 2, the text reads "20-30 +10".
  const int added = showAddMenu_Cook + showAddMenu_Speed + takeMenu_TempAddCount(batch.adjustTimes, dishId, star);
  const int low = takeMenu_BaseCountLowLimit(batch.adjustTimes, dishId, star, batch.cook, batch.speed) - added;
  const int high = takeMenu_BaseCountUpLimit(batch.adjustTimes, dishId, star, batch.cook, batch.speed) - added;
  item_Count->setText(filled("{0}-{1} {2}", low, high, count_up::bonus(added)));

  // The tutorial's cake isn't done before the player is told to speed it up, so a fixed time is shown.
  constexpr int64_t lessonsTime = 30'000;
  const bool isLesson = Teaching::teachflag;
  const int64_t left = isLesson ? lessonsTime : cookTask->finishTime - ServerTime::now();
  label_RemainTime->setText(UIUntils::timeText(left));
  const int held = UserBean::own()->getItemSum(Statics::TYPE_CONSUMABLE, kHourglass);
  // The price follows the time left, so it is worked out again on each refresh. The tutorial has a
  // fixed price, as it has a fixed time.
  const int needed = isLesson ? FirstCake::hourglasses : hourglassesFor(left);
  label_AddPrice->setText(filled(held >= needed ? "[316b47]{0}/{1}" : "[be444e]{0}[5C6C88]/{1}", held, needed));
}

// ---- when it is done

void TakeTempeDialog::showDone() {
  const int total = portionsOf(cookTask->sequence, cook());
  const int threshold = portionsForPoint(cookTask->sequence->staffUid);
  // The count moves before showExperience runs, because that method compares the new position with
  // the moment at which the star leaves.
  showPortions(advanceCount(total), threshold);
  showExperience(total, threshold);
  showSkill();
}

// Advances the count by a step and returns the portions counted so far.
int TakeTempeDialog::advanceCount(int total) {
  // The count is over. The position still goes up by one per refresh, since showExperience waits
  // for an exact value a few steps further on.
  if (finalShowProgress > total + count_up::allPauseSteps) {
    ++finalShowProgress;
    showBonuses(showAddMenu_Cook, showAddMenu_Speed, showAddMenu_Adjust);
    isCollectMenuing = false;
    return total;
  }
  const std::array before = {tempCook, tempServ, tempAdjust};
  stepCount();
  showBonuses(tempCook, tempServ, tempAdjust);
  const std::array now = {tempCook, tempServ, tempAdjust};
  // A label jumps just when its own part has grown, so it rests during the pauses.
  for (size_t i = 0; i < now.size(); ++i)
    if (now[i] >= 1 && now[i] > before[i]) startJumpLabel(int(i));
  const int counted = tempRand + tempCook + tempServ + tempAdjust;
  // Puts the position one past the end, whatever it was. That is still before starLeaves, so the
  // star gets its turn.
  if (counted > total) finalShowProgress = total + count_up::allPauseSteps + 1;
  return std::min(counted, total);
}

// Moves the position by one step and derives the four parts from it. Parts counted earlier keep
// their values in the fields, so each branch needs to touch just its own.
void TakeTempeDialog::stepCount() {
  using count_up::pauseSteps;
  int& at = finalShowProgress;
  const int drawn = cookTask->sequence->randomSum;
  // With 20 drawn and bonuses of 5, 3 and 2, the parts begin at 28, 41 and 52, and the last ends
  // at 54. That is the total of 30 plus the 24 steps of the three pauses, which is the limit
  // advanceCount tests.
  const int cookBegins = drawn + pauseSteps;
  const int speedBegins = cookBegins + showAddMenu_Cook + pauseSteps;
  const int heatBegins = speedBegins + showAddMenu_Speed + pauseSteps;
  const int heatEnds = heatBegins + showAddMenu_Adjust;
  // Advances one part of the count, more slowly towards its end.
  const auto count = [&](int part, int begins, int ends, int portions) {
    // Moves a tenth of the remaining way but at least 1, so it can't stall near the end. From 0
    // towards 28 the first step is 2; from position 10 on, each step is 1.
    at += std::max((ends - at) / 10, 1);
    playOnce(part, part == 0 ? SoundEventer::snd_Menu_Finish0 : SoundEventer::snd_Menu_Finish1);
    // The cap makes the pause: with 20 drawn, the part stays at 20 while the position goes on to
    // 28.
    return std::min(at - begins, portions);
  };
  if (at < cookBegins) {
    tempCook = tempServ = tempAdjust = 0;
    tempRand = count(0, 0, cookBegins, drawn);
  } else if (at < speedBegins) {
    tempCook = count(1, cookBegins, speedBegins, showAddMenu_Cook);
  } else if (at < heatBegins) {
    tempServ = count(2, speedBegins, heatBegins, showAddMenu_Speed);
  } else if (at <= heatEnds) {
    tempAdjust = count(3, heatBegins, heatEnds, showAddMenu_Adjust);
  } else {  // the rest was added by the cook's skill
    tempCook = showAddMenu_Cook;
    tempServ = showAddMenu_Speed;
    tempAdjust = showAddMenu_Adjust;
    // tempRand takes over the position itself, so the sum keeps growing until it exceeds the total
    // and advanceCount ends the count. In the example with a total of 40, position 55 becomes 56,
    // the sum is 66, and the position is set to 65.
    tempRand = ++at;
  }
}

void TakeTempeDialog::jumpCollectAnim() {
  // Lies beyond the end for totals up to 9975, so the next refresh shows the final figures. It
  // also skips the step at which the star leaves, so isFinishStarFly is set by hand; otherwise the
  // gained point would not appear on the bar.
  finalShowProgress = count_up::over;
  isFinishStarFly = true;
  isCollectMenuing = false;
}

void TakeTempeDialog::playOnce(int flag, const std::string& sound) {
  // stepCount asks for its sound on each step, so the flag is what limits it to one. Flags 0 to 3
  // belong to the parts of the count, 4 to the star's landing.
  bool& wasPlayed = sndFlag.at(size_t(flag));
  if (wasPlayed) return;
  wasPlayed = true;
  SoundEventer::play(sound);
}

void TakeTempeDialog::showPortions(int portions, int threshold) {
  constexpr int64_t anybody = -1;
  // Compares with the threshold that holds without a particular cook, and colours the number if
  // this cook lowers it.
  const bool isLowered = threshold < portionsForPoint(anybody);
  item_btProgress->showText(filled(isLowered ? "{0}/[54873f]{1}" : "{0}/{1}", portions, threshold));
  // The divisor is at least 1, so a threshold of 0 can't lead to a division by zero.
  item_btProgress->setValue(float(portions) / float(std::max(threshold, 1)));
}

void TakeTempeDialog::showExperience(int total, int threshold) {
  constexpr int landing = 4;  // index of its sound in `sndFlag`
  UIProgressNormal& bar = *item_cookProgress;
  if (dishBean->getMenu()->getStar() >= Menu::MAX_STAR) {
    bar.showText("Max");
    return bar.setValue(1);
  }
  // The plain value is shown while the count runs, and for good if the batch is too small for a
  // point or the bar is full.
  if (total < threshold || finalShowProgress < total + count_up::allPauseSteps || currExp >= maxExp)
    return bar.showCount(currExp, maxExp);
  // Equality is met once, as the position rises by 1 per refresh here: with a total of 30 the star
  // leaves at 59. A test for "at least" would launch it again on each refresh.
  if (finalShowProgress == total + count_up::starLeaves) {
    starExp->setActive(true);
    auto* star = starExp->get<MenuExp_Bullet>();
    star->attackTarget(bar.node->child("Icon"));
    star->setCallInt_HitTarget([this](int) {
      isFinishStarFly = true;
      playOnce(landing, SoundEventer::snd_Menu_Finish2);
    });
  }
  // While the star flies, the bar keeps what was drawn last. The point is then added for display
  // alone; currExp doesn't change.
  if (!isFinishStarFly) return;
  bar.setValue(float(currExp + 1) / float(maxExp));
  bar.showText(filled("[54873f]{0}[ffffff]/{1}", currExp + 1, maxExp));
}

void TakeTempeDialog::showSkill() {
  const CookingSequence& batch = *cookTask->sequence;
  skillnode->setActive(batch.addDish >= 1 || batch.addDishMultiple > 1);
  // If the batch has both extra portions and a multiple, just the portions are named.
  skilllabel->setText(batch.addDish >= 1 ? filled("+{0}", batch.addDish) : "x" + general(batch.addDishMultiple));
}

void TakeTempeDialog::startJumpLabel(int index) {
  // A pulse that is still running isn't restarted, so portions that follow quickly don't hold the
  // label at its largest size.
  if (int& step = pulses_.at(size_t(index)); step == kAtRest) step = 0;
}

void TakeTempeDialog::runDelay() {
  static constexpr std::array scales = {1.2f, 1.15f, 1.1f, 1.05f, 1.0f};
  for (int i = 0; i < scaleLabels.size(); ++i) {
    int& step = pulses_.at(size_t(i));
    // Five calls go through the scales from 1.2 down to 1; the sixth finds step at 5 and puts the
    // label to rest, after which it can jump again.
    if (step == std::ssize(scales)) step = kAtRest;
    const float scale = step == kAtRest ? 1 : scales.at(size_t(step++));
    scaleLabels[i]->node->setScale({scale, scale, 1});
  }
}

// ---- taps

void TakeTempeDialog::onEvent_Contrim(Node*) {
  // During the count the first tap just shows the result, and it takes another one to collect.
  if (isCollectMenuing) return jumpCollectAnim();
  // Closing a finished dish leads here too, so the flag keeps the dish from being collected twice.
  if (isClicked) return;
  isClicked = true;
  UIHelp::removeNotification(this);
  MapLayer::own()->movecai(kitchen);
}

void TakeTempeDialog::onEvent_Throw(Node*) {
  const auto throwAway = [dialog = Ptr<TakeTempeDialog>(this), stove = kitchen] {
    if (!stove) return;
    UIHelp::removeNotification(dialog.get());
    // The batch may have finished while the question was open, so its state is checked again after
    // the answer. A finished dish is kept, and the player is told to collect it.
    if (const auto job = cookingOf(stove); job && isDone(job)) return UIHelp::showToast("甜品刚刚做好了，收下吧~");
    stove->maplayer->qicai(stove);
  };
  UIHelp::showTip(textOf(DialogText::reallyThrowDish), Lan::but_yes, Lan::but_no, ifConfirmed(throwAway));
}

void TakeTempeDialog::onEvent_AddSpeed(Node*) {
  UIHelp::removeNotification(this);
  MapLayer::own()->jiasucook(kitchen);
}

void TakeTempeDialog::onEvent_Adjust(Node*) {
  UIHelp::removeNotification(this);
  MapLayer::own()->tiaowen(kitchen);
}

void TakeTempeDialog::clickZone(Node*) {
  if (isCollectMenuing) jumpCollectAnim();
}

void TakeTempeDialog::clickNullZone(Node* obj) {
  // While the dish cooks, these taps are ignored and the dialog stays open.
  if (cookTask && isDone(cookTask)) DialogBehaviour::clickNullZone(obj);
}

// Closing the dialog of a finished dish collects the dish.
void TakeTempeDialog::closeDialog(Node* obj) {
  if (cookTask && isDone(cookTask)) return onEvent_Contrim(obj);
  DialogBehaviour::closeDialog(obj);
  instance = nullptr;
}

// If the dialog was open for collecting, the stove waits for a tap again. In any other state it goes on by itself.
void TakeTempeDialog::closeDilaogEvent() { callStoveEvent(kitchen, &CTEvent::leaveDialog); }

}  // namespace game
