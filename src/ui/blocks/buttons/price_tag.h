// On every PellixButtonCurrency: whether the player can pay. What he can't is of paper with a red price; it can still
// be pressed, for that leads to the shop.
#pragma once
#include "ui/blocks/buttons/pellix_button.h"

namespace game {

class PriceTag : public Component {
 public:
  static PriceTag& of(PellixButtonCurrency* button) { return *button->node->ensure<PriceTag>(); }
  void setTooDear(bool tooDear);  // coins, crystals and friendship are compared without being asked

  void onFrame() override { lookAtPurse(); }
  void lookAtPurse();

  float price = 0;
  bool isTooDear = false;
  std::string drawn;  // the ground that the button has given itself
};

}  // namespace game
