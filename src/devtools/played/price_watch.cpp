#include "devtools/played/price_watch.h"

#include "defs/reward_bean.h"
#include "engine/core/log.h"
#include "engine/text/label.h"
#include "engine/touch/buttons.h"
#include "engine/touch/taps.h"
#include "engine/touch/touch.h"
#include "model/beans/belongings/items.h"
#include "model/player/blocks/storage.h"
#include "player/user_bean.h"
#include "requests/client_helper.h"
#include "text/lan.h"
#include "ui/blocks/cells/reward_item_count.h"
#include "ui/blocks/dialogs/tip.h"
#include "ui/core/scene_switches.h"

namespace game {

void PriceWatch::onCreate() {
  Taps::clicked.add(this, &PriceWatch::noteTap);
  ClientHelper* link = ClientHelper::getInstance();
  link->requestMade.add(this, &PriceWatch::readPrice);
  link->replyArrived.add(this, &PriceWatch::countPossessions);
  link->replyProcessed.add(this, &PriceWatch::comparePayment);
}

// Returns the highest number in a text, such as "9999", "10k" or "2m". Short forms are rounded down, so "10k" counts as
// 10,999.
static int64_t highestNumberIn(const std::string& text) {
  int64_t highest = 0, number = 0;
  for (const char letter : text) {
    if (letter == 'k') number = number * 1000 + 999;
    if (letter == 'm') number = number * 1'000'000 + 999'999;
    highest = std::max(highest, number);
    number = letter >= '0' && letter <= '9' ? number * 10 + (letter - '0') : 0;
  }
  return std::max(highest, number);
}

static bool namesPrice(const std::string& question) {
  const auto has = [&](const char* money) { return question.find(money) != std::string::npos; };
  return has("@") || has("钻石") || has("金币");
}

// Returns the highest number around a button: on it, or else in the smallest area around it that shows a number. The
// count of an item, such as "x1", is no price, nor is the number on what the player gets.
static int64_t priceAround(const Node& button) {
  if (const auto* gain = button.nearest<RewardItem_Count>()) return priceAround(*gain->node->parent());
  int64_t price = 0;
  for (const Node* place = &button; place && price == 0; place = place->parent())
    for (const Label* label : place->all<Label>())
      if (const std::string text = Label::plain(label->text()); !text.starts_with("x"))
        price = std::max(price, highestNumberIn(text));
  return price;
}

void PriceWatch::noteTap(const Node& button) {
  if (button.nearest<Tip>()) return;
  priceAtTap_ = priceAround(button);
  numbersAtTap_.clear();
  const Node* screen = &button;
  while (screen->parent()) screen = screen->parent();
  for (const Label* label : screen->all<Label>()) numbersAtTap_.insert(highestNumberIn(Label::plain(label->text())));
}

void PriceWatch::readPrice(int request, const std::string& kind) {
  const Node* button = Touch::current();
  if (!button) return;                 // the game itself sends the request, or a script
  if (UIUntils::isCovering()) return;  // a login loads the player's money
  // What the player has typed costs what the button showed that has opened the keyboard.
  if (button->parent() && button->parent()->name.starts_with("Keyboard")) return;
  const Tip* question = button->nearest<Tip>();
  if (question && question->toggle && question->toggle->value()) withoutQuestion_.insert(kind);
  if (!question && withoutQuestion_.contains(kind)) return;
  Offer offer{kind, button->path(), question ? Label::plain(question->tipLoop->text) : "", priceAround(*button), {}};
  if (question && !namesPrice(question->tipLoop->text)) {
    offer.price = priceAtTap_;
    offer.otherPrices = numbersAtTap_;
  }
  offers_[request] = offer;
}

PriceWatch::Possessions PriceWatch::possessionsNow() {
  const Ref<UserBean> user = UserBean::own();
  if (!user) return {};  // nobody is logged in
  Possessions all{user->getUserId(), user->getCoins(), user->getCrystals(), {}};
  const GameDataStorageBlock& stores = *user->gameData->storageBlock;
  for (const auto& items : {stores.storageItemList, stores.noLengthItemList})
    for (const auto& item : items) all.items[RewardBean::getItemName(item->type, item->id)] += item->sum;
  return all;
}

void PriceWatch::comparePayment(const Response& reply) {
  const auto offer = offers_.extract(reply.msgId);
  if (!offer) return;
  Possessions after = possessionsNow();
  if (before_.player != after.player) return;
  if (reply.code != Response::SUCCESS) return;  // a refusal can only have corrected the game's numbers
  const auto& [kind, button, question, price, otherPrices] = offer.mapped();
  int64_t paid = std::max(before_.coins - after.coins, before_.crystals - after.crystals);
  for (const auto& [name, count] : before_.items)
    if (question.find(name + "x") != std::string::npos) paid = std::max(paid, count - after.items[name]);
  if (paid > price && !otherPrices.contains(paid))
    Log::write(Log::warning,
               filled("the player pays {0} for a {1}, but {3} showed a price of {2}", paid, kind, price, button));
}

}  // namespace game
