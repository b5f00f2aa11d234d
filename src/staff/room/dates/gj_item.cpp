/*
 * Fills one cell with the name, price and currency icon of a spot, and starts a date there. The
 * longer `refresh` stores the record, the row's index and the page, and the shorter one draws from
 * the stored index. A tap passes through checks of page, currency, guides and money, then asks for
 * confirmation. After that `gogogo` sends the request, and the scenes in the answer go to the
 * page's `startjq`.
 */
#include "staff/room/dates/gj_item.h"

#include "common/logger.h"
#include "engine/values/texts.h"
#include "player/user_bean.h"
#include "resources/res_manager.h"
#include "staff/room/room_requests.h"
#include "staff/room/room_widgets.h"
#include "text/names/general.h"
#include "text/names/restaurant.h"
#include "ui/blocks/resources/platform_tools.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_untils.h"

namespace game {

static constexpr int kCaptionStyle = 31;

void GJItem::onStart() {
  for (const auto& label : {titlelabel, butfreelabel}) UIUntils::setLabelEffect(label.get(), kCaptionStyle);
  addClickHandler(this, &GJItem::onEvent_button, {gobut});
}

void GJItem::refresh(const Ref<PomStaffShopping>& record, int i, WuJuQingNode* page) {
  bean = record;
  index = i;
  wjqnode = page;
  refresh();
}

static PaintNode* blankIconOn(Node* holder) {
  constexpr int kDepth = 400;
  auto* icon = PlatformTools::setPresent(holder, ResManager::getGameObject("allpre", "vpaintnode"))->get<PaintNode>();
  icon->setdepth(kDepth);
  return icon;
}

void GJItem::refresh() {
  constexpr int kFreeSpot = 3, kNoCurrency = -1;
  const Staff_ShoppingDefBean& spot = *Staff_ShoppingDef::datas[index];
  titlelabel->setText(spot.Name);
  qianiconnode->setActive(spot.CurrencyType == Statics::TYPE_COINS);
  zuaniconnode->setActive(spot.CurrencyType == Statics::TYPE_CRYSTALS);
  if (qianiconnode->active() || zuaniconnode->active()) UIUntils::setLabelEffect(butlabel.get(), kCaptionStyle);
  // A spot without a currency (-1) leaves the price label untouched.
  if (spot.CurrencyType != kNoCurrency) qianlabel->setText(std::to_string(spot.Price));
  gobutfreenode->setActive(index == kFreeSpot);
  // `refresh` can run again for the same cell, so each blank picture is made only while its
  // pointer is still empty.
  if (!paintNode0) paintNode0 = blankIconOn(pn0node.get());
  if (!paintNode1) paintNode1 = blankIconOn(pn1node.get());
}

void GJItem::onEvent_button(Node* button) {
  Logger::Log(button->name);
  if (!wjqnode) return;
  const Staff_ShoppingDefBean& spot = *Staff_ShoppingDef::datas[index];
  const bool inCoins = spot.CurrencyType == Statics::TYPE_COINS;
  // Any other currency ends here, so from now on "not in coins" means crystals.
  if (!inCoins && spot.CurrencyType != Statics::TYPE_CRYSTALS) return;
  if (WuJuQingNode::guidesHeld() < 1) return ToastMessage::showToast(textOf(RestaurantText::needsGuide));
  if (inCoins && UserBean::own()->getCoins() < spot.Price)
    return ToastMessage::showToast(textOf(GeneralText::tooFewCoins));
  if (!inCoins && UserBean::own()->getCrystals() < spot.Price)
    return ToastMessage::showToast(textOf(GeneralText::tooFewCrystals));

  // A price below 1 picks the wording for a guide alone.
  const auto& words = rowOf(spot.Price < 1 ? RestaurantText::goForGuide : RestaurantText::goForGuideAndCoins);
  std::string question = replaced(replaced(words[0], "{0}", std::to_string(spot.Price)), "{1}", spot.Name);
  // The wording is written for coins, so a price in crystals needs its currency mark swapped.
  if (!inCoins) question = replaced(question, "@金币", "@钻石");
  UIHelp::showTip(question, words[1], words[2], ifConfirmed(this, [this] { gogogo(); }));
}

void GJItem::gogogo() {
  // Page and index are captured by value, so the answer doesn't depend on this cell. If the page
  // is gone or hidden by then, the scenes are dropped.
  NetSender::sendShopping(wjqnode->nowppbean, index, {}, [page = wjqnode, spot = index](const auto& scenes) {
    if (!scenes.isNull() && page && page->node->activeInScene()) page->startjq(scenes, spot);
  });
}

}  // namespace game
