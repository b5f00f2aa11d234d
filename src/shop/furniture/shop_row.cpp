#include "shop/furniture/shop_row.h"

#include "text/lan.h"
#include "ui/blocks/buttons/button_state.h"
#include "ui/core/ui_untils.h"

namespace game {

void ShopRow::initWidget() {
  label_Title = node->child<Label>("LabelTitle");
  button_Buy = PellixButtonCurrency::addButton(node.get(), BUTTON_TYPE::NORMAL, BUTTON_CURRENCY::COINS, Lan::buy, 0,
                                               -222, [this](Node* button) { onEvent_buttonBuy(button); });
  button_Buy->node->name = "Buy";
}

void ShopRow::onStart() {
  constexpr int titleStyle = 1300, titleSize = 24;
  GridItem::onStart();
  UIUntils::setLabelEffect(label_Title.get(), titleStyle, titleSize);
}

void ShopRow::setPrice(int currencyType, int value) {
  button_Buy->setColor(currencyType);
  button_Buy->setPrice(float(value));
}

void ShopRow::showLock(const std::string& why, int margins) {
  node->child("Unlock")->setActive(true);
  ButtonState::of(button_Buy).flat(why);
  Label* words = node->child<Label>("Unlock/Sprite/Label");
  words->setText(why);
  node->child<Sprite>("Unlock/Sprite")->setWidth(words->width() + margins);
}

void ShopRow::hideLock() {
  node->child("Unlock")->setActive(false);
  ButtonState::of(button_Buy).ready();
}

}  // namespace game
