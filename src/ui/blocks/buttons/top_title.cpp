#include "ui/blocks/buttons/top_title.h"

#include "api/shop.h"
#include "device/button_sounds.h"
#include "engine/touch/touch.h"
#include "model/player/user_bean.h"
#include "ui/blocks/resources/adaptive_screen.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/ui_help.h"

namespace game {

static constexpr int kBarPlace = 395;      // y
static constexpr int kWideCounters = 610;  // with a third counter
static constexpr int kRefreshFrames = 29;
static constexpr int kRecruitingCard = 44;

// ---- kinds of bars

TopTitle* TopTitle::addBar(Component* screen) {
  return PrefabLoader::add<TopTitle>(screen->node.get(), "Unit/TopTitle", 0, kBarPlace);
}

Node* TopTitle::addTopTitle(Component* screen, const std::string& title, callbackInt closeInt) {
  TopTitle* bar = addBar(screen);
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
  bar->get<TopTitle>()->clostObj->setActive(false);
  return bar;
}

Node* TopTitle::addTopShop(Component* screen, const std::string& title, callbackInt closeInt) {
  Node* made = addTopTitleNoBG(screen, title, std::move(closeInt));
  auto* bar = made->get<TopTitle>();
  bar->shopTitle->setActive(true);
  bar->obj_Heart->setActive(true);
  bar->obj_barBG->setWidth(kWideCounters);
  return made;
}

Node* TopTitle::addTopRecurit(Component* screen, const std::string& title, callbackInt closeInt) {
  Node* made = addTopTitleNoBG(screen, title, std::move(closeInt));
  auto* bar = made->get<TopTitle>();
  bar->obj_Card->setActive(true);
  bar->obj_barBG->setWidth(kWideCounters);
  bar->writeCounters();
  return made;
}

void TopTitle::setBehaviour(Component* screen, const std::string& title, callbackInt close) {
  parentMono = screen;
  closeInt = std::move(close);
  label_Title->setText(title);
}

// ---- closing

void TopTitle::close(Component* screen) {
  if (auto* dialog = dynamic_cast<DialogBehaviour*>(screen)) return UIHelp::removeNotification(dialog);
  UIHelp::destoryPanel(screen->node.get());
}

void TopTitle::onEvent_Back(Node*) {
  if (const callbackInt call = closeInt) return call(1);
  close(parentMono.get());
}

// ---- what it shows

void TopTitle::onCreate() {
  titleBackObject = node->child("bgGroup");
  label_Title = node->child<Label>("bgGroup/TitleFont");
  AdaptiveUI::adjustAdapter(titleBackObject.get(), AdaptiveType::TYPE_TOP);
  shopTitle = node->child("ShopTitle");
  shopTitle->setActive(false);
  if (AdaptiveScreen::isFixWidth()) AdaptiveUI::adjustAdapter(shopTitle.get(), AdaptiveType::TYPE_TOP);

  Node* counters = node->child("TopItem");
  obj_barBG = counters->child<Widget>("BG");
  AdaptiveUI::adjustAdapter(counters, AdaptiveType::TYPE_TR);
  obj_Heart = counters->child("heartItem");
  label_Heart = counters->child<Label>("heartItem/heartLabel");
  label_coins = counters->child<Label>("coinsItem/coinsLabel");
  label_crystal = counters->child<Label>("crystalItem/crystalLabel");
  obj_Card = counters->child("cardItem");
  label_Card = counters->child<Label>("cardItem/heartLabel");
  obj_Card->setActive(false);
  touch(counters->child("Button")).click.add(this, [](Node*) { UIHelp::showShopRecharge(); });

  clostObj = node->child("TitleBack");
  touch(clostObj.get()).click.add(this, &TopTitle::onEvent_Back);
  AdaptiveUI::adjustAdapter(clostObj.get(), AdaptiveType::TYPE_TL);
  writeCounters();
}

void TopTitle::writeCounters() {
  const Ref<UserBean> user = UserBean::own();
  if (!user) return;
  label_Heart->setText(std::to_string(user->getFriendshipValue()));
  label_coins->setText(std::to_string(user->getCoins()));
  label_crystal->setText(std::to_string(user->getCrystals()));
  if (obj_Card->active())
    label_Card->setText(std::to_string(user->getItemSum(Statics::TYPE_CONSUMABLE, kRecruitingCard)));
}

void TopTitle::onFrame() {
  if (delay == 0) writeCounters();
  delay = delay > kRefreshFrames ? 0 : delay + 1;
}

}  // namespace game
