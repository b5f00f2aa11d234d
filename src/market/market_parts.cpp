#include "market/market_parts.h"

#include "defs/numbers/pellix_static.h"
#include "text/names/trade.h"
#include "ui/blocks/buttons/button_state.h"
#include "ui/blocks/buttons/top_title.h"
#include "ui/core/item_icons.h"
#include "ui/core/ui_feedback.h"

namespace game {

// ---- stalls

void StallScreen::closeDialog(Node*) {
  if (stage != Stage::open) return;
  const callbackInt opener = dialogCallInt;
  TopTitle::close(this);
  if (opener) opener(Callback::SUCCESS);
}

void StallScreen::onEvent_but_Market(Node* button) {
  DialogBehaviour::closeDialog(button);
  UIHelp::showMarketPanel();
}

void StallScreen::addOwnersButtons(ClickCallback collectAll) {
  constexpr int y = -333;
  collectAll_ = Market::addBigButton(node.get(), BUTTON_COLOR::YELLOR, textOf(MarketText::collectAll), 212, y,
                                     std::move(collectAll));
  Market::addBigButton(node.get(), BUTTON_COLOR::NEW, textOf(MarketText::theMarket), 451, y,
                       [this](Node* button) { onEvent_but_Market(button); });
  addCloseButton(571, 360);
}

void StallScreen::offerToCollect(int stalls) {
  if (stalls > 0)
    ButtonState::of(collectAll_).claim();
  else
    ButtonState::of(collectAll_).flat("没有可收取的货款");
}

void StallScreen::showOwnPicture() { imgNode->setImageNodeData(UserBean::own()->getAvatar(0)->getImage()); }

// ---- the keypad

void PwdInteface::onCreate() {
  for (const char* key : {"0", "1", "2", "3", "4", "5", "6", "7", "8", "9", "Del"})
    touch(node->child(std::string("Num") + key)).click.add(this, &PwdInteface::onEvent_Key);
}

void PwdInteface::onEvent_Key(Node* key) {
  if (callInt) callInt(key->name.ends_with("Del") ? kDelete : key->name.back() - '0');
}

void PwdInteface::typeInto(std::string& pwd, int key) {
  if (key == kDelete) {
    if (!pwd.empty()) pwd.pop_back();
    return;
  }
  if (pwd.size() < Trade::kPasswordDigits) pwd += std::to_string(key);
  if (pwd.size() >= Trade::kPasswordDigits) node->setActive(false);
}

namespace Market {

void toast(MarketText text) { UIHelp::showToast(textOf(text)); }

Ref<PomMarketItem> lotAt(const List<Ref<PomMarketItem>>& lots, int place) {
  return firstRow(lots, [=](auto& lot) { return lot.marketIndex == place; });
}

const PomItem* stackOf(const Ref<StorageMaterial>& ingredient, const Ref<StorageDish>& dish,
                       const Ref<StorageItem>& item) {
  if (ingredient) return ingredient.get();
  if (dish) return dish.get();
  return item.get();
}

// ---- goods

void showIcon(Node* food, int type, int id, int depth) {
  constexpr int size = 90;
  const Ptr icon(food->child<UIDovPlayer>("player"));
  icon->node->setActive(true);
  icon->setShowRectLimit(size);
  UIUntils::initPlayerNode(icon, type, id);
  icon->setDepth(depth);
}

void showFrame(Node* food, int quality) { food->get<Sprite>()->setSprite(PellixStatic::qulityBG.at(size_t(quality))); }

void showGoods(Node* food, int type, int id, int depth) {
  showFrame(food, RewardBean::getItemQuality(type, id));
  showIcon(food, type, id, depth);
}

void liftIcon(Node* food, int type) {
  food->child("player")->setPosition({0, type == Statics::TYPE_DISH_MATERIAL ? 0.0f : 5.0f});
}

// ---- lots

void showLot(Node* card, const Ref<PomMarketItem>& lot, bool isAd) {
  card->child("BG/Main")->setActive(isAd);
  card->child("BG/Normal")->setActive(!isAd);
  card->child("show_Selled")->setActive(lot && lot->isSold);
  auto* title = card->child<Label>("Label_Title");
  if (!lot) {
    title->setText("");
    showFrame(card->child("Food"), 0);
    for (const char* part : {"Food/player", "Food/Label_Count", "Currency_Coins", "Lock"})
      card->child(part)->setActive(false);
    return;
  }
  title->setText((isAd ? "[516792]" : "[51926e]") + RewardBean::getItemName(lot->type, lot->id));
  showGoods(card->child("Food"), lot->type, lot->id, kIconOnStall);
  showLock(card->child("Lock"), *lot);
}

void showLock(Node* lock, const PomMarketItem& lot) {
  lock->setActive(!lot.passwd.empty() || lot.friendLock);
  lock->get<Sprite>()->setSprite(lot.friendLock ? "caidan_suo0" : "caidan_suo");
}

void showCount(Label* label, int count, const std::string& difference) {
  constexpr int room = 105;
  label->node->setActive(true);
  label->setText("[494949]×" + std::to_string(count) + difference);
  squeeze(label, room);
}

std::string differenceText(int difference) {
  return (difference > 0 ? "[f15b68](+" : "[388a3e](") + std::to_string(difference) + ")";
}

std::string trendText(int type, int id) {
  const int recent = ownData().getMyMarketWantPrice(type, id);
  const int difference = recent == 0 ? 0 : recent - Trade::basePrice(type, id);
  if (difference == 0) return "";  // beside the number that the player owns, "(0)" would look like another count
  return (difference > 0 ? "[ff0000](+" : "[388a3e](") + std::to_string(difference) + ")";
}

void squeeze(Label* label, int width) {
  label->node->setScale({label->width() > width ? float(width) / float(label->width()) : 1, 1, 1});
}

PellixButton* addBigButton(Node* dialog, BUTTON_COLOR colour, const std::string& text, int x, int y,
                           ClickCallback click) {
  constexpr float scale = 0.81f;
  auto* button = PellixButton::addButton(dialog, BUTTON_SIZE::BIG, colour, text, x, y, std::move(click));
  button->node->setScale(scale);
  return button;
}

}  // namespace Market

}  // namespace game
