/*
 * Builds a question and its buttons from a slot's list of prices. An empty list gives one confirm
 * button, one price gives one currency button, and a longer list gives a choice between the first
 * two. A click runs the handler of its currency, which hands over to `report` to call back and
 * close the dialog.
 */
#include "restaurant/decoration/blueprints/slot_unlock.h"

#include "api/blueprints.h"
#include "text/names/restaurant.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/core/ui_help.h"

namespace game {

BlueUnlockDialog* UIHelp::showBlueUnlockDialog(const Ref<BlueprintLimitDefBean>& defBean, callbackInt callInt) {
  auto* dialog = open<BlueUnlockDialog>("BluePrint/BlueUnlockDialog");
  // If the dialog could not be opened, the callback is dropped uncalled and the caller gets null.
  if (dialog) dialog->setBluePrint(defBean, std::move(callInt));
  return dialog;
}

void BlueUnlockDialog::onCreate() {
  setShowAnim(true);
  addCloseButton(285, 155);
}

// The result is raw text that still has to go through `ReplaceEmoji`. Five of an item named Coins
// become @Coinsx5.
static std::string priceText(const Ref<RewardBean>& price) {
  return "@" + price->getItemName() + "x" + std::to_string(price->getSum());
}

void BlueUnlockDialog::setBluePrint(const Ref<BlueprintLimitDefBean>& defBean, callbackInt callInt) {
  constexpr int buttonsY = -150, beside = 116;
  this->defBean = defBean;
  // The parameter hides the member and has been moved from after this line, so later code must use
  // the member.
  this->callInt = std::move(callInt);
  const RewardList& prices = defBean->beans;
  if (prices.empty()) {
    label_Content->setText(textOf(BlueprintText::unlockForFree));
    auto* button = PellixButton::addButton(node.get(), BUTTON_SIZE::NORMAL, BUTTON_COLOR::YELLOR, Lan::but_confirm, 0,
                                           buttonsY, [this](Node* obj) { onEvent_CallBack(obj); });
    button->node->name = "Confirm";
    return;
  }
  // Prices after the second are neither named nor offered. Two buttons stand at x -116 and 116, a
  // single one at 0.
  const bool hasChoice = prices.size() > 1;
  const std::string question =
      hasChoice ? filled(textOf(BlueprintText::unlockForEither), priceText(prices[0]), priceText(prices[1]))
                : filled(textOf(BlueprintText::unlockForOne), priceText(prices[0]));
  label_Content->setText(UIEmojiWrapper::ReplaceEmoji(question), /*emojiEnable=*/false, /*currencyEnable=*/true);
  addButton(prices[0], hasChoice ? -beside : 0, buttonsY);
  if (hasChoice) addButton(prices[1], beside, buttonsY);
}

void BlueUnlockDialog::addButton(const Ref<RewardBean>& bean, int x, int y) {
  struct Way {
    int type;
    BUTTON_CURRENCY look;
    void (BlueUnlockDialog::*handler)(Node*);
    const char* name;
  };
  static constexpr Way ways[] = {
      {Statics::TYPE_COINS, BUTTON_CURRENCY::COINS, &BlueUnlockDialog::onEvent_CallBackCoins, "Coins"},
      {Statics::TYPE_CRYSTALS, BUTTON_CURRENCY::CRYSTALS, &BlueUnlockDialog::onEvent_CallBackCrystsal, "Crystals"},
      {Statics::TYPE_FRIENDSHIP, BUTTON_CURRENCY::FRIEND, &BlueUnlockDialog::onEvent_CallBackFriendShip, "Friendship"}};
  // Points into a static table, so the click handler may keep `way` after this method has
  // returned.
  const Way* way = std::ranges::find(ways, bean->type, &Way::type);
  if (way == std::end(ways)) return;
  auto* button = PellixButtonCurrency::addButton(node.get(), BUTTON_TYPE::NORMAL, way->look, Lan::but_unlock, x, y,
                                                 [this, way](Node* obj) { (this->*way->handler)(obj); });
  button->node->name = way->name;
  button->setPrice(float(bean->getSum()));
}

void BlueUnlockDialog::report(int currency, Node* button) {
  // The callback is optional, and runs while the dialog is still open.
  if (callInt) callInt(currency);
  closeDialog(button);
}

}  // namespace game
