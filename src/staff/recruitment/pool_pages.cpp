/*
 * Shows the pools from which girls are drawn and turns a tap on a button into a request for a
 * draw. A button's handler builds an Offer from the kind of draw, the payment and the price;
 * draw() checks it, asks the player if something is to be paid, and passes it to send(), which
 * hands it to NetSender. What can be bought is read anew from UserBean and the price tables while
 * a page is open, so pages keep little state of their own. A subclass's onCreate() calls that of
 * its base first, because later steps may use nodes that the base has looked up.
 */
#include "staff/recruitment/pool_pages.h"

#include "api/activity.h"
#include "api/recruitment.h"
#include "api/teaching.h"
#include "common/installation.h"
#include "defs/numbers/pellix_static.h"
#include "defs/rows/draws.h"
#include "defs/rows/shops.h"
#include "defs/server_time.h"
#include "device/sound_eventer.h"
#include "engine/core/analytics.h"
#include "engine/host/files.h"
#include "engine/touch/touch.h"
#include "requests/net_sender.h"
#include "staff/recruitment/draw_request.h"
#include "text/lan.h"
#include "text/names/general.h"
#include "text/names/staff.h"
#include "ui/blocks/resources/adaptive_screen.h"
#include "ui/blocks/resources/texture_manager.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_untils.h"

namespace game {

static std::string waitForFreeDraw(int64_t milliseconds) {
  return filled(textOf(RecruitText::nextFreeDrawIn), UIUntils::timeText(milliseconds));
}

// ---- what all pages share

PoolPage::PoolPage(int typeOfOne, const std::string& picture, bool* skipsShow)
    : bgPath(PellixStatic::bgRoot + picture), one_{typeOfOne}, ten_{typeOfOne + 1}, skipsShow_(skipsShow) {}

void PoolPage::onCreate() {
  showPicture();
  label_1TimePrice = node->child<Label>("1Times/Bar/Price");
  label_10TimesPrice = node->child<Label>("10Times/Bar/Price");
  label_Desc = node->child<Label>("Desc/Label");
  bindButton("WenHao", [this](Node* button) { onEvent_WenhaoEvent(button); });
  // The flag is a static member of the concrete page class, so each pool keeps its own tick even
  // after the screen is closed.
  checkbox->setValue(*skipsShow_);
  checkbox->change.add(this, [this] { *skipsShow_ = checkbox->value(); });
}

// Pairs with the loading in showPicture(), which uses the same path, so bgPath must not change
// while the page exists.
void PoolPage::onDestroy() { TextureManager::releaseTexture(bgPath); }

void PoolPage::showPicture() {
  auto* picture = node->child<Picture>("BG");
  picture->setTexture(TextureManager::loadImageJpg(bgPath));
  picture->pixelPerfect();
  // If neither side of the screen is fixed, the picture keeps its own pixel size and nothing needs
  // to move.
  if (!AdaptiveScreen::isFixHeight() && !AdaptiveScreen::isFixWidth()) return;
  // Must come before the positions below are set, because it determines the scale from which the
  // shift is calculated.
  AdaptiveUI::adjustAdapter(picture->node.get(), AdaptiveType::TYPE_BG_KEEPRATIO);
  picture->setPivot(Pivot::centre);
  if (AdaptiveScreen::isFixHeight()) {
    // The y at which the picture's counter begins. The prices lie on the counter, however much the picture is enlarged.
    constexpr float kCounter = -234;
    // Scaling about the centre moves the counter from kCounter to kCounter * scale, and this shift
    // takes that back. At a scale of 1.2 the picture rises by 46.8, and 46.8 - 1.2 * 234 is -234
    // again.
    picture->node->setPosition({0, kCounter * (1 - picture->node->scale().y)});
    return AdaptiveUI::adjustAdapter(node.get(), AdaptiveType::TYPE_PANELCLIP);
  }
  fitTablet(*picture->node);
}

// On a tablet the counter is lower, because the picture is enlarged, so the buttons on it move down. The picture moves
// sideways, or half of the first girl would be cut off.
void PoolPage::fitTablet(Node& picture) {
  // Only direct children of the page are compared: a part at y = -310 moves down, one at -300 or
  // above stays.
  constexpr float kOnTheCounter = -300, kStepAside = 30;
  picture.setPosition({kStepAside, 0});
  for (Node* part : node->children())
    if (part->position().y < kOnTheCounter) AdaptiveUI::adjustAdapter(part, AdaptiveType::TYPE_DOWN);
}

// Looks up a button by its path below the page's node and gives it both its handler and the click
// sound. The node is returned so that a page can keep it.
Node* PoolPage::bindButton(const char* path, std::function<void(Node*)> handler) {
  Node* button = node->child(path);
  touch(button).click.add(this, std::move(handler));
  SoundEventer::add_But_ClickSound(button);
  return button;
}

// Prices without any sale. The pages of events don't use this but write their own labels in every
// frame.
void PoolPage::showListPrices() {
  label_1TimePrice->setText(std::to_string(PoolTypeDef::getPrice(one_.type)));
  label_10TimesPrice->setText(std::to_string(PoolTypeDef::getPrice(ten_.type)));
}

// Types come in pairs, one draw and then ten, so half the type is the number of the pool that
// RollProcentDialog::setType() expects. For example, type 2 gives 1, the crystals.
void PoolPage::onEvent_WenhaoEvent(Node*) { UIHelp::showRollProcentDialog(one_.type / 2); }

// ---- making a draw

// In coins or crystals. Only the pools of events have sales.
static int priceOf(DrawKind kind) {
  return kind.isEvent() ? PoolTypeDef::getActualPrice(kind.type) : PoolTypeDef::getPrice(kind.type);
}

// The steps go from cheap to final: room for staff, free draw, funds, question, request. The first
// check comes before the one for free draws, so a full staff list stops those, too.
void PoolPage::draw(const Offer& offer) {
  constexpr int kQuestion = 7;  // index of the question in `words`; the names of the three payments follow it
  UserBean& user = *UserBean::own();
  if (user.girls.getStaffList().size() >= user.gameData->getMaxStaffSum())
    return UIHelp::showToast(textOf(StaffText::tooManyGirls));
  if (offer.payment == Payment::free) return send(offer);
  if (!canAffordOrExplain(offer)) return;
  const Texts& words = rowOf(RecruitText::calls);
  // Payment's values serve as offsets here, so their order must match the table: coins (1) are at
  // index 8, crystals (2) at 9 and tickets (3) at 10.
  const auto question =
      filled(words[kQuestion], offer.price, words[kQuestion + int(offer.payment)], offer.kind.draws());
  // Runs only once the player has answered, when draw() has long returned. Therefore the offer is
  // captured by value.
  const auto drawForThat = [offer, this] {
    Offer now = offer;
    // For tickets, the price is a number of tickets, which no sale changes.
    if (offer.payment != Payment::tickets) now.price = priceOf(offer.kind);
    // The player pays only a price that was shown. If 80 was offered and the price is 100 by now,
    // draw() starts again with 100, including the check of funds. A price that has fallen is asked
    // about again as well.
    if (now.price == offer.price)
      send(offer);
    else
      draw(now);  // the sale ended while the question was open
  };
  UIHelp::showTip_NoTitle(question, Lan::but_yes, Lan::but_no, ifConfirmed(this, drawForThat));
}

// Returns whether the player has enough coins or crystals. If not, a message says so. Tickets needn't be checked,
// because their buttons are visible only while there are enough.
bool PoolPage::canAffordOrExplain(const Offer& offer) {
  // Having exactly the price is enough. An offer has a single payment, so at most one of the two
  // messages appears.
  const bool lacksCoins = offer.payment == Payment::coins && UserBean::own()->getCoins() < offer.price;
  const bool lacksCrystals = offer.payment == Payment::crystals && UserBean::own()->getCrystals() < offer.price;
  if (lacksCoins) UIHelp::showToast(textOf(GeneralText::tooFewCoins));
  if (lacksCrystals) UIHelp::showCrystalLassTip();
  return !lacksCoins && !lacksCrystals;
}

void PoolPage::send(const Offer& offer) {
  const bool isFree = offer.payment == Payment::free;
  NetSender::showConnectDialog(Busy::WAITING, 0, isFree || offer.kind.costsCoins() ? 10'000 : 5'000,
                               /*couldCancel=*/true, /*notAllowClose=*/false);
  // Handed over with the request instead of being run here, so it holds its own copy of the offer.
  // Only offers for crystals name an eventOfPrice; the others leave it empty and report just the
  // number of draws.
  const auto report = [offer](const DrawEntries&) {
    Analytics::event(offer.event, "sum", std::to_string(offer.kind.draws()));
    if (!offer.eventOfPrice.empty()) Analytics::event(offer.eventOfPrice, "sum", std::to_string(offer.price));
  };
  // The price goes along in the unit of the payment: coins, crystals, a number of tickets, or 0
  // for a free draw.
  NetSender::sendRollStaff(offer.kind.type, isFree, offer.payment == Payment::tickets, {}, report, offer.price);
}

// ---- the pool for coins

void StaffRecruit_Coins::onCreate() {
  PoolPage::onCreate();
  obj_Free = node->child("Free");
  freeDesc = obj_Free->child<Label>("Bar/Desc");
  obj_1Time = node->child("1Times");
  obj_BarFree = obj_1Time->child("Bar_Free");
  label_FreeTime = obj_BarFree->child<Label>("Desc");
  but_Free = bindButton("Free/Free", [this](Node* button) { onEvent_but_CoinsFree(button); });
  but_1Time = bindButton("1Times/1Times", [this](Node* button) { onEvent_but_Coins1Times(button); });
  but_10Times = bindButton("10Times/10Times", [this](Node* button) { onEvent_but_Coins10Times(button); });
}

void StaffRecruit_Coins::onStart() {
  showListPrices();
  // Fills the labels at once: delay is still 0, so this call refreshes them.
  onFrame();
}

void StaffRecruit_Coins::onFrame() {
  constexpr int kLastIdleFrame = 29;
  if (!UserBean::own()) return;
  if (delay == 0) refresh();
  // Counts 0, 1, ... 30 and then starts again at 0, so refresh() runs in one of 31 frames.
  delay = delay > kLastIdleFrame ? 0 : delay + 1;
}

// The free button and the button for one draw replace each other, while that for ten draws stays
// as it is. If no draw is free now, the label tells two cases apart: with draws left today it
// counts down to the next one, with none left it says so.
void StaffRecruit_Coins::refresh() {
  const UserBean& user = *UserBean::own();
  const bool isFree = user.isCouldFreeRoll();
  const int left = user.getTodayFreeCoinRollTimes();
  obj_Free->setActive(isFree);
  obj_1Time->setActive(!isFree);
  if (isFree)
    freeDesc->setText(textOf(RecruitText::freeDraws) +
                      filled("{0}/{1}", left, PellixStatic::FREE_COINS_ROLL_ONE_TIMES));
  else
    label_FreeTime->setText(left > 0 ? waitForFreeDraw(user.getNextCoinRollRemainTime())
                                     : textOf(RecruitText::noFreeDrawLeft));
}

void StaffRecruit_Coins::onEvent_but_CoinsFree(Node*) { draw({one_, Payment::free, 0, "summon_role_free_coins"}); }
void StaffRecruit_Coins::onEvent_but_Coins1Times(Node*) { drawForCoins(one_); }
void StaffRecruit_Coins::onEvent_but_Coins10Times(Node*) { drawForCoins(ten_); }

void StaffRecruit_Coins::drawForCoins(DrawKind kind) {
  // The price is taken at the moment of the tap; draw() compares it with the current one after the
  // player has confirmed.
  draw({kind, Payment::coins, priceOf(kind), "summon_role_coins"});
}

// ---- the pool for crystals

void CrystalPoolPage::onCreate() {
  PoolPage::onCreate();
  obj_1Crystal = node->child("1Times");
  obj_10Times = node->child("10Times");
  label_oneProcent = node->child<Label>("oneProcent");
  sprite_oneProcent = node->child<Sprite>("oneProcent/Sprite");
  but_1Time = bindButton("1Times/1Times", [this](Node* button) { onEvent_but_Crystal1Times(button); });
  but_10Times = bindButton("10Times/10Times", [this](Node* button) { onEvent_but_Crystal10Times(button); });
  showGuarantee();
}

// Example: with 9 ordinary draws left before the guarantee the label says 10, with 1 left it says
// 2, and with 0 the next draw is the rare one, which has a text of its own.
void CrystalPoolPage::showGuarantee() {
  constexpr int kMargins = 40;
  const int left = one_.drawsBeforeGuarantee(*UserBean::own()->gameData);
  label_oneProcent->setText(left < 1 ? textOf(RecruitText::rareDrawNow)
                                     // Counts the guaranteed draw, too.
                                     : filled(textOf(RecruitText::rareDrawIn), left + 1));
  // Has to follow setText(), because the background is fitted to the width of the new text.
  sprite_oneProcent->setWidth(label_oneProcent->width() + kMargins);
}

// Shared by the crystal page and the pages of events, which differ in their analytics events and,
// through priceOf(), in whether a sale counts.
PoolPage::Offer CrystalPoolPage::offerForCrystals(DrawKind kind) {
  if (kind.isEvent())
    return {kind, Payment::crystals, priceOf(kind), "summon_role_special", "summon_role_special_diamond_sum"};
  return {kind, Payment::crystals, priceOf(kind), "summon_role_diamond", "summon_role_diamond_sum"};
}

void StaffRecruit_CrystalPanel::onCreate() {
  CrystalPoolPage::onCreate();
  obj_PRecurit = node->child("P1Times");
  obj_10PRecurit = node->child("P10Times");
  obj_Free = node->child("Free");
  label_FreeTime = node->child<Label>("Bar_Free");
  but_Free = bindButton("Free/Free", [this](Node* button) { onEvent_but_Free(button); });
  but_P1Time = bindButton("P1Times/1Times", [this](Node* button) { onEvent_but_1PRecurit(button); });
  but_P10Time = bindButton("P10Times/10Times", [this](Node* button) { onEvent_but_10PRecurit(button); });
  // Must stay last, since it switches the nodes found above and those found by
  // CrystalPoolPage::onCreate().
  showWaysToPay();
}

// Runs in every frame so that the countdown and a changed number of tickets show without any
// notification.
void StaffRecruit_CrystalPanel::onFrame() {
  showWaysToPay();
  showGuarantee();
}

// Exactly one of the three ways to make one draw is visible: free, by ticket or for crystals. Ten
// draws depend on tickets alone. With 3 tickets and no free draw, one draw costs a ticket but ten
// cost crystals; with 12, both are paid in tickets.
void StaffRecruit_CrystalPanel::showWaysToPay() {
  const UserBean& user = *UserBean::own();
  const int tickets = user.getItemSum(Statics::TYPE_CONSUMABLE, DrawKind::kTicket);
  const int64_t wait = DrawKind::untilFreeCrystalDraw(*user.gameData, ServerTime::now());
  // A wait of exactly 0 doesn't count as free yet.
  const bool isFree = wait < 0;
  obj_Free->setActive(isFree);
  obj_PRecurit->setActive(!isFree && tickets >= need1PCount);
  obj_1Crystal->setActive(!isFree && tickets < need1PCount);
  obj_10PRecurit->setActive(tickets >= need10PCount);
  obj_10Times->setActive(tickets < need10PCount);
  // During the tutorial there is no free draw.
  label_FreeTime->node->setActive(!isFree && !Teaching::teachflag);
  if (!isFree) label_FreeTime->setText(waitForFreeDraw(wait));
}

void StaffRecruit_CrystalPanel::onEvent_but_Free(Node*) { draw({one_, Payment::free, 0, "summon_role_free"}); }
void StaffRecruit_CrystalPanel::onEvent_but_1PRecurit(Node*) {
  // The price is the same constant that showWaysToPay() compares with the tickets, so the button
  // and the offer can't disagree.
  draw({one_, Payment::tickets, need1PCount, "summon_role_coupon"});
}
void StaffRecruit_CrystalPanel::onEvent_but_10PRecurit(Node*) {
  draw({ten_, Payment::tickets, need10PCount, "summon_role_coupon"});
}

// ---- the pools of events

// `usual` is shown unless there is a discount.
static std::string priceOfEventDraw(DrawKind kind, int usual) {
  // With a list price of 100 and an actual price of 80, the text is a red, struck-out 100 followed
  // by a white 80.
  const int listed = PoolTypeDef::getPrice(kind.type);
  const int actual = PoolTypeDef::getActualPrice(kind.type);
  return actual < listed ? filled("[ff0000][s]{0}[/s] [ffffff]{1}", listed, actual) : filled("[ffffff]{0}", usual);
}

void EventPoolPage::onFrame() {
  // Keeps the line about the guarantee up to date. The prices are rewritten in each frame, too, so
  // the end of a sale shows on an open page.
  CrystalPoolPage::onFrame();
  label_1TimePrice->setText(priceOfEventDraw(one_, PoolTypeDef::getActualPrice(one_.type)));
  label_10TimesPrice->setText(priceOfEventDraw(ten_, PoolTypeDef::getPrice(ten_.type)));
}

bool EventPoolPage::isPoolOpen(int typeOfOne) {
  // Either source is enough to open a pool: the dates in the table, judged by isInActivityTime(),
  // or an activity for the pool's group.
  return PoolTypeDef::isOpenByTable(typeOfOne, StaffRecruit_ActivePanel::isInActivityTime) ||
         ActivityUIUnits::isCardPoolOpen(PoolTypeDef::getPoolTypeBeanGroup(typeOfOne));
}

// Called while the arguments for the base constructor are evaluated, so it must be static and
// can't use any member of the page.
std::string StaffRecruit_ActivePanel::pictureOfFortnight() {
  const auto prizes = PoolPrizeDef::ofPool(PoolTypeDef::getPoolTypeBeanGroup(DrawKind::EVENT_1));
  const auto inTurn = firstRow(prizes, [](auto& row) { return row.InTurn; });
  // Without a row in turn the name is built with -1. If no such file is packaged, the general
  // picture below is used, as it is for a girl without a picture.
  const std::string file =
      filled("bg_recuritGirl{0}.jpg", inTurn ? inTurn->prizesAt(ServerTime::now()).first()->id : -1);
  return Files::exists(Files::packaged + PellixStatic::bgRoot + file) ? file : "bg_recuritActivity.jpg";
}

bool StaffRecruit_ActivePanel::isInActivityTime(const std::string& startTime, const std::string& endTime) {
  return isBetween(startTime, endTime);
}

}  // namespace game
