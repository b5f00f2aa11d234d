// On every PellixButtonCurrency: shows whether the player can pay. If not, the button looks like paper and the price is
// red. It can still be pressed, because a tap leads to the shop.
#pragma once
#include "ui/blocks/buttons/pellix_button.h"

namespace game {

class PriceTag : public Component {
 public:
  static PriceTag& of(PellixButtonCurrency* button) { return *button->node->ensure<PriceTag>(); }
  // Call it for currencies that compareWithMoney() doesn't compare itself.
  void setTooDear(bool tooDear);

  void onFrame() override { compareWithMoney(); }
  void compareWithMoney();

  float price = 0;
  bool isTooDear = false;
  std::string drawn;  // the picture of the button's background now
};

}  // namespace game
