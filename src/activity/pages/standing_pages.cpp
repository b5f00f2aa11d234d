/*
 * Runs two pages that read the player's own data instead of a list of rewards: the fortune cat,
 * which is bought step by step, and the advertisements, which use up a stock of turns. The cat
 * page draws the current step in init and draws the next one when the reply to a roll arrives; its
 * list of winners comes by a separate request. The advertisement page redraws its counters on each
 * frame and checks them again on a click before it starts an advertisement. Each page releases its
 * background picture when it is destroyed.
 */
#include "activity/pages/standing_pages.h"

#include "activity/trees/tree_parts.h"
#include "activity/window/activity_requests.h"
#include "activity/window/activity_window.h"
#include "api/feedback.h"
#include "defs/rows/global.h"
#include "defs/rows/shops.h"
#include "device/jni_handler.h"
#include "model/beans/records.h"
#include "model/player/blocks/various.h"
#include "player/user_bean.h"
#include "text/ctu_tools.h"
#include "text/lan.h"
#include "text/names/general.h"
#include "text/names/goals.h"
#include "ui/blocks/buttons/button_state.h"
#include "ui/blocks/cells/emoji_label.h"
#include "ui/blocks/resources/texture_manager.h"
#include "ui/core/request_origin.h"
#include "ui/core/ui_help.h"

namespace game {

// ---- the fortune cat

Ref<FortuneCatDefBean> Mode_CatCrystal::isOpening() {
  const GameData& data = *UserBean::own()->gameData;
  // fortuneCatId is an index into the steps. Once it reaches their number all steps are used up,
  // and the result is null just as when the cat is closed.
  const bool isOpen = data.fortuneCatIsOpen && data.fortuneCatId < FortuneCatDef::datas.size();
  return isOpen ? FortuneCatDef::datas[data.fortuneCatId] : nullptr;
}

void Mode_CatCrystal::onCreate() {
  tex_BG = node->child<Picture>("BG");
  label_Vip = node->child<Label>("VipLabel");
  label_getCrystal = node->child<Label>("GetReward/Label");
  label_hadCrystal = node->child<UIEmojiLabel>("HadCrystal/Label");
  label_remainTime = node->child<Label>("Label");
  label_rollFont = node->child<UIEmojiLabel>("RollFont/Label");
  behavourMaxLoop = 60;
  setAniReadyFlag(true);
  tex_BG->setTexture(TextureManager::loadImagePng(bgPath));
  NetSender::send_Activity_getCatRecords([page = Ptr(this)](const auto& wins) {
    // The page may be gone when the reply arrives.
    if (!page) return;
    page->fortuneCatRecList = wins;
    // Shows the winners right away, without waiting for the next update.
    page->uiUpdate();
  });
}

void Mode_CatCrystal::onStart() {
  init();
  // Comes after init, so that it meets the labels already filled.
  CTUTools::tofan(node.get());
}

void Mode_CatCrystal::onDestroy() { TextureManager::releaseTexture(bgPath); }

void Mode_CatCrystal::init() {
  const Ref<FortuneCatDefBean> step = isOpening();
  // With no step open the page keeps the texts it has.
  if (!step) return;
  showPrice(*step);
  // A required level of 0 or 1 is no real condition, so the label is hidden.
  label_Vip->node->setActive(step->UnlockVIP > 1);
  label_Vip->setText(std::to_string(step->UnlockVIP));
  label_getCrystal->setText(std::to_string(step->baseReward));
  showCrystals();
  // Counts the current step too: with 10 steps and index 3, 7 are left; at index 9, 1 is. It can't
  // be 0 here, as isOpening has checked the index.
  const int stepsLeft = FortuneCatDef::datas.size() - UserBean::own()->gameData->fortuneCatId;
  label_remainTime->setText(filled(textOf(WheelText::turnsLeft), stepsLeft));
}

void Mode_CatCrystal::showPrice(const FortuneCatDefBean& step) {
  // A currency outside this range gets no button, or leaves an existing one unchanged.
  if (step.CurrencyType < Statics::TYPE_COINS || step.CurrencyType > Statics::TYPE_FRIENDSHIP) return;
  // init runs again after each roll, so the button is made once and afterwards only recoloured and
  // repriced. COINS is just its first look; setColor applies the step's currency at once.
  if (!but_Spend)
    but_Spend = PellixButtonCurrency::addButton(node.get(), BUTTON_TYPE::NORMAL, BUTTON_CURRENCY::COINS, Lan::but_qifo,
                                                255, -276, [this](Node* clicked) { onEvent_Roll(clicked); });
  but_Spend->setColor(step.CurrencyType);
  but_Spend->setPrice(float(step.Price));
}

void Mode_CatCrystal::showCrystals() {
  label_hadCrystal->setText(Lan::had + std::to_string(UserBean::own()->getCrystals()) + Lan::crystal);
}

void Mode_CatCrystal::scrollWins() {
  constexpr int shown = 7;
  const int count = fortuneCatRecList.size();
  std::string lines;
  for (int line = 0; line < std::min(count, shown); ++line) {
    // Shows a window of up to 7 wins that wraps around. With 9 wins and an offset of 5 the indices
    // are 5, 6, 7, 8, 0, 1, 2. With no wins the loop doesn't run, so there is no division by zero.
    const PomFortuneCatRec& win = *fortuneCatRecList[(line + offIndex) % count];
    lines += (line > 0 ? "\n" : "") + filled(textOf(LabelText::hasWonCrystals), win.getXXXName(), win.rewardSum);
  }
  label_rollFont->setText(lines, /*emojiEnable=*/true, /*currencyEnable=*/true);
  // Moves on by one win per call, but only if they don't all fit.
  if (count > shown) ++offIndex;
}

void Mode_CatCrystal::uiUpdate() {
  scrollWins();
  showCrystals();
}

void Mode_CatCrystal::onEvent_Roll(Node*) {
  NetSender::send_Activity_getCatCrystal([page = Ptr(this)](int) {
    // Needs no page, since isOpening reads the player's data: after the last step the notification
    // goes even if the page was closed. While steps remain, init shows the next one.
    if (!isOpening() && !ReplyScope::isStale()) UIHelp::removeNotification(ActivityInterface::getInstance());
    if (isOpening() && page) page->init();
  });
}

// ---- advertisements

static const std::string kAdvertsADay = "AD_REWARD_DAILYTIMES_VALUE", kAdvertGround = "bg/guanggaodi.png";

static GameDataBlock& advertCounters() { return *UserBean::own()->gameData->baseBlock; }

void Mode_AD::onCreate() {
  tex_BG = node->child<Picture>("BG");
  tex_BG->setTexture(TextureManager::loadImagePng(kAdvertGround));
  label_time = node->child<Label>("time");
  label_leiji = node->child<Label>("leiji");
  label_Tip = node->child<Label>("Tip");
  label_Tip->setText(filled(textOf(ActivityText::advertRules), GlobalDef::getValueString(kAdvertsADay), 10));
  button = PellixButton::addButton(node.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::YELLOR, Lan::but_covert, 266, -288,
                                   [this](Node* clicked) { onEvent_Covert(clicked); });
  // Fills the counters and the button now, so they aren't blank until the first frame.
  onFrame();
}

void Mode_AD::onDestroy() { TextureManager::releaseTexture(kAdvertGround); }

void Mode_AD::onFrame() {
  constexpr int fullStock = 5;
  // Puts a count before a configured value: 2 with a value of 5 gives "2/5".
  const auto outOf = [](int count, const std::string& key) {
    return std::to_string(count) + "/" + GlobalDef::getValueString(key);
  };
  PomChargeValue& stock = *advertCounters().adCharge;
  const int charges = stock.syncValue();
  // With a full stock there is no next turn to wait for, so the countdown is hidden.
  label_time->node->setActive(charges < fullStock);
  if (charges < fullStock) label_time->setText(filled(textOf(ActivityText::nextTurnIn), stock.getNextTime()));
  button->setText(filled(textOf(ActivityText::watch), outOf(charges, "AD_SHOW_LIMIT_VALUE")));
  ButtonState& watch = ButtonState::of(button);
  // Checked on each frame, because an advertisement can finish loading while the page is open.
  if (JniHandler::getInstance()->isAdisLoaded())
    watch.ready();
  else
    watch.lack("", "广告准备中");
  label_leiji->setText(
      filled(textOf(ActivityText::seenToday), outOf(advertCounters().adClearDailyTimes->getTimes(), kAdvertsADay)));
}

void Mode_AD::onEvent_Covert(Node*) {
  // Stops the click while the button is in a state that refuses it, such as when no advertisement
  // is loaded.
  if (ButtonState::of(button).refuses()) return;
  // The daily limit is checked before the stock: a player who has reached it must wait until
  // tomorrow, and the advice to try again shortly would mislead.
  if (advertCounters().adClearDailyTimes->getTimes() >= GlobalDef::getValue(kAdvertsADay))
    return UIHelp::showToast("今日观看次数已经达到上限，请店长大人明天再来");
  if (advertCounters().adCharge->syncValue() < 1) return UIHelp::showToast("剩余观看次数恢复中，请店长大人稍后再来");
  JniHandler::getInstance()->lookad("");
}

}  // namespace game
