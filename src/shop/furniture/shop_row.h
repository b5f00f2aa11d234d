// What all cards of the shop have: a title, and a button with a price.
#pragma once
#include "anim/ui_dov_player.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/cells/goods_card.h"

namespace game {

class ShopRow : public GridItem {
 public:
  void setTitle(const std::string& title) { label_Title->setText(title); }
  void setPrice(int currencyType, int value);
  virtual void onEvent_buttonBuy(Node* button) = 0;

  void initWidget() override;
  void onStart() override;

  Ptr<Label> label_Title;
  Ptr<PellixButtonCurrency> button_Buy;

 protected:
  void showLock(const std::string& why, int margins);
  void hideLock();
};

}  // namespace game
