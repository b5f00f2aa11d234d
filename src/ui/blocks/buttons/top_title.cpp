/*
 * Runs the bars on top of the screens: copies what the player owns into labels at fixed intervals
 * and handles taps on the shop and back buttons. TitleBar does the shared work and calls
 * writeOwnCounters(), openShop() and goBack(), which a bar overrides for its own counters and
 * behaviour. The labels have to be known before setBehaviour() writes the title, and bindParts()
 * has to run before the back button works. TopTitle comes from static functions that start with
 * one prefab and show or hide its parts; the other two bars switch their parts in setBehaviour().
 */
#include "ui/blocks/buttons/top_title.h"

#include "api/shop.h"
#include "api/staff_cards.h"
#include "api/staff_room.h"
#include "defs/reward_bean.h"
#include "defs/rows/fight.h"
#include "defs/rows/stories.h"
#include "engine/touch/touch.h"
#include "model/girls/staff_bean.h"
#include "model/rules/draw_kind.h"
#include "player/user_bean.h"
#include "text/ctu_tools.h"
#include "ui/blocks/dialogs/player_push_show.h"
#include "ui/blocks/resources/adaptive_screen.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/ui_help.h"
#include "ui/core/ui_untils.h"

namespace game {

static constexpr int kBarPlace = 395;      // y of the bar
static constexpr int kWideCounters = 610;  // width with a third counter
static constexpr int kRoomCounters = 442, kWideRoomCounters = 648;
static constexpr int kAnyEnergy = -999;  // means that the energy of the girls doesn't matter

static void writeStock(const Ptr<Label>& label, UserBean& user, int consumable) {
  label->setText(std::to_string(user.getItemSum(Statics::TYPE_CONSUMABLE, consumable)));
}

// ---- what all bars share

void TitleBar::bindParts() {
  explain("coinsItem/coinsIcon", Statics::TYPE_COINS);
  explain("crystalItem/crystalIcon", Statics::TYPE_CRYSTALS);
  touch(node->child("TopItem/Button")).click.add(this, [this](Node*) { openShop(); });
  clostObj = node->child("TitleBack");
  touch(clostObj.get()).click.add(this, [this](Node*) { goBack(); });
  touch(clostObj.get()).series = "back";
}

void TitleBar::explain(const char* icon, int type, int id) {
  // The amount is 0 because the bubble is about the kind of thing, not about a number of them.
  // `icon` is a path below "TopItem".
  PlayerPushShowHandler::addClickShow(make<RewardBean>(type, id, 0), node->child("TopItem")->child(icon));
}

void TitleBar::setBehaviour(Component* screen, const std::string& title, callbackInt close) {
  parentMono = screen;
  closeInt = std::move(close);
  label_Title->setText(title);
}

void TitleBar::refresh() {
  const Ref<UserBean> user = UserBean::own();
  // Without a user the labels keep their last text.
  if (!user) return;
  label_coins->setText(std::to_string(user->getCoins()));
  label_crystal->setText(std::to_string(user->getCrystals()));
  writeOwnCounters(*user);
}

void TitleBar::onFrame() {
  if (!UserBean::own()) return;
  if (delay == 0) refresh();
  // `delay` runs from 0 to refreshBound_ + 1 and the counters are written at 0. With a bound of 29
  // that is every 31st frame, with 9 every 11th. It stands still while there is no user.
  delay = delay > refreshBound_ ? 0 : delay + 1;
}

bool TitleBar::handleBackKey(const Node& screen) {
  for (TitleBar* bar : screen.all<TitleBar>()) {
    // Skips bars that haven't run bindParts() yet and those whose back button is hidden, such as
    // the one of addTopCurrency(). Only the first bar that remains reacts, so one key press goes
    // back one step.
    if (!bar->clostObj || !bar->clostObj->activeInScene()) continue;
    bar->goBack();
    return true;
  }
  return false;
}

void TitleBar::openShop() { UIHelp::showShopRecharge(); }

void TitleBar::goBack() {
  // Calls a copy, because the callback may close the screen and destroy this bar together with
  // `closeInt`.
  if (const callbackInt call = closeInt) call(1);
}

// ---- the common bar

Node* TopTitle::addTopTitle(Component* screen, const std::string& title, callbackInt closeInt) {
  auto* bar = PrefabLoader::add<TopTitle>(screen->node.get(), "Unit/TopTitle", 0, kBarPlace);
  // setBehaviour() writes to `label_Title`, which is null until the parts are found.
  bar->findParts();
  bar->obj_Heart->setActive(false);
  bar->setBehaviour(screen, title, std::move(closeInt));
  return bar->node.get();
}

Node* TopTitle::addTopTitleNoBG(Component* screen, const std::string& title, callbackInt closeInt) {
  Node* bar = addTopTitle(screen, title, std::move(closeInt));
  bar->get<TopTitle>()->titleBackObject->setActive(false);
  return bar;
}

Node* TopTitle::addTopCurrency(Component* screen) {
  Node* bar = addTopTitleNoBG(screen, "");
  // Hiding the button also takes this bar out of handleBackKey().
  bar->child("TitleBack")->setActive(false);
  return bar;
}

Node* TopTitle::addTopShop(Component* screen, const std::string& title, callbackInt closeInt) {
  auto* bar = addTopTitleNoBG(screen, title, std::move(closeInt))->get<TopTitle>();
  bar->shopTitle->setActive(true);
  bar->obj_Heart->setActive(true);
  // The background has to grow, since the friendship counter that addTopTitle() hid is visible
  // again.
  bar->obj_barBG->setWidth(kWideCounters);
  return bar->node.get();
}

Node* TopTitle::addTopRecurit(Component* screen, const std::string& title, callbackInt closeInt) {
  auto* bar = addTopTitleNoBG(screen, title, std::move(closeInt))->get<TopTitle>();
  bar->obj_Card->setActive(true);
  bar->obj_barBG->setWidth(kWideCounters);
  return bar->node.get();
}

// Finds the parts only once. On a hidden screen the functions above need them before onCreate() is called.
void TopTitle::findParts() {
  // Serves as the mark that the parts were found. A second run from onCreate() would hide the shop
  // title and the ticket counter again after addTopShop() or addTopRecurit() had shown them.
  if (titleBackObject) return;
  titleBackObject = node->child("bgGroup");
  label_Title = node->child<Label>("bgGroup/TitleFont");
  shopTitle = node->child("ShopTitle");
  shopTitle->setActive(false);
  const Node* counters = node->child("TopItem");
  obj_barBG = counters->child<Sprite>("BG");
  obj_Heart = counters->child("heartItem");
  label_Heart = counters->child<Label>("heartItem/heartLabel");
  label_coins = counters->child<Label>("coinsItem/coinsLabel");
  label_crystal = counters->child<Label>("crystalItem/crystalLabel");
  obj_Card = counters->child("cardItem");
  label_Card = counters->child<Label>("cardItem/heartLabel");
  obj_Card->setActive(false);
}

void TopTitle::onCreate() {
  findParts();
  // Sets `clostObj`, which is adapted to the screen below.
  bindParts();
  explain("heartItem", Statics::TYPE_FRIENDSHIP);
  AdaptiveUI::adjustAdapter(titleBackObject.get(), AdaptiveType::TYPE_TOP);
  if (AdaptiveScreen::isFixWidth()) AdaptiveUI::adjustAdapter(shopTitle.get(), AdaptiveType::TYPE_TOP);
  AdaptiveUI::adjustAdapter(node->child("TopItem"), AdaptiveType::TYPE_TR);
  AdaptiveUI::adjustAdapter(clostObj.get(), AdaptiveType::TYPE_TL);
  refresh();
}

void TopTitle::onStart() { CTUTools::tofan(node.get()); }

void TopTitle::writeOwnCounters(UserBean& user) {
  label_Heart->setText(std::to_string(user.getFriendshipValue()));
  // The tickets are counted only on bars where addTopRecurit() has made their counter visible.
  if (obj_Card->active()) writeStock(label_Card, user, DrawKind::kTicket);
}

// A given callback takes over completely: the screen is then closed only if the callback does so.
void TopTitle::goBack() {
  if (closeInt) return TitleBar::goBack();
  close(parentMono.get());
}

void TopTitle::close(Component* screen) {
  // Dialogs are taken off through the notifications; any other screen is destroyed as a panel.
  if (auto* dialog = dynamic_cast<DialogBehaviour*>(screen)) return UIHelp::removeNotification(dialog);
  UIHelp::destoryPanel(screen->node.get());
}

// ---- the two bars that templates include

void IncludedTitleBar::bindAndAdapt(int thirdCounter) {
  bindParts();
  explain("heartItem/Sprite", Statics::TYPE_CONSUMABLE, thirdCounter);
  AdaptiveUI::adjustAdapter(clostObj.get(), AdaptiveType::TYPE_LEFT);
  AdaptiveUI::adjustAdapter(node->child("TopItem"), AdaptiveType::TYPE_RIGHT);
}

// If a girl's room is open, the shop has to be moved into it, because the room would cover it.
void IncludedTitleBar::openShop() {
  // Remembered before the shop opens, so that the check below can tell whether a new dialog has
  // really been added. If the last one is still the same, nothing may be moved.
  const Ptr<DialogBehaviour> before = UIHelp::getNotifyArray().empty() ? nullptr : UIHelp::getNotifyArray().last();
  TitleBar::openShop();
  Node* overRoom = StaffRoom::dialogRoot();
  if (!overRoom || UIHelp::getNotifyArray().empty() || UIHelp::getNotifyArray().last() == before) return;
  Node* shop = UIHelp::getNotifyArray().last()->node.get();
  // If the shop lies in a block shadow, the shadow is moved with the shop inside it; moving the
  // shop alone would separate the two.
  Node* moved = UIHelp::isBeBlockShadow(shop) ? UIHelp::getParentBlockShadow(shop) : shop;
  moved->setParent(overRoom);
  moved->setPosition({});
}

void TopTitle1::onEvent_qie(Node*) {
  const auto picked = [](const Ref<Record>& record) {
    // The picker closes in any case, even if the record isn't a girl and no room is entered.
    StaffCards::closePicker();
    if (const Ref<StaffBean> girl = record.as<StaffBean>()) StaffRoom::enterRoomOf(girl);
  };
  UIHelp::showStaffListGiven(StaffRoom::otherGirls(), kAnyEnergy, GIVEN_SOLO, SHOW_TYPE_JOB, picked);
}

void TopTitle1::onCreate() {
  bindAndAdapt(Staff_ShoppingDef::DATE_GUIDE);
  AdaptiveUI::adjustAdapter(qiehuanbut.get(), AdaptiveType::TYPE_LEFT);
  touch(qiehuanbut.get()).click.add(this, &TopTitle1::onEvent_qie);
}

void TopTitle1::setBehaviour(Component* screen, const std::string& title, callbackInt close) {
  TitleBar::setBehaviour(screen, title, std::move(close));
  const StaffRoom::Page page = StaffRoom::pageOf(screen->node.get());
  const bool onDate = page == StaffRoom::Page::date;
  // The page for dates shows the counter of guides instead of the title, which needs the wider
  // background: 648 instead of 442.
  titlenode->setActive(!onDate);
  heartnode->setActive(onDate);
  tiaodi->setWidth(onDate ? kWideRoomCounters : kRoomCounters);
  leadsToNamesakes_ = page == StaffRoom::Page::menu || page == StaffRoom::Page::clothesShop;
  // Hidden at first on every page. onFrame() shows it again on the two pages above, as long as
  // there are other girls to switch to; elsewhere it isn't touched and stays hidden.
  qiehuanbut->setActive(false);
  CTUTools::tofan(node.get());
}

// Checked in every frame: the bar stays when the player enters another girl's room, and a namesake may be given away
// meanwhile.
void TopTitle1::onFrame() {
  IncludedTitleBar::onFrame();
  if (leadsToNamesakes_) qiehuanbut->setActive(!StaffRoom::otherGirls().empty());
}

void TopTitle1::writeOwnCounters(UserBean& user) { writeStock(label_Heart, user, Staff_ShoppingDef::DATE_GUIDE); }

void TopTitle2::onCreate() {
  bindAndAdapt(kFightTicket);
  explain("saodangItem/crystalIcon", Statics::TYPE_CONSUMABLE, kSweepingTicket);
}

void TopTitle2::onStart() {
  UIUntils::setLabelEffect(label_Title.get(), 2);
  // This override replaces the onStart() of the base class, so it has to fill the counters itself.
  refresh();
}

void TopTitle2::setBehaviour(Component* screen, const std::string& title, callbackInt close) {
  TitleBar::setBehaviour(screen, title, std::move(close));
  titlenode->setActive(false);
  heartnode->setActive(true);
}

void TopTitle2::writeOwnCounters(UserBean& user) {
  writeStock(label_Heart, user, kFightTicket);
  writeStock(label_saodang, user, kSweepingTicket);
}

}  // namespace game
