// What all cards of the shop have: a title, and a button with a price.
#pragma once
#include "anim/ui_dov_player.h"
#include "ui/blocks/buttons/pellix_button.h"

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
  static inline const Vec3 kPicturePlace{0, 92};
  static constexpr int kPictureSize = 180, kPictureDepth = 100;

  void showLock(const std::string& why, int margins);
  void hideLock();
};

// A picture in a list that is touched in a box of its own, however small it is.
void giveTouchBox(UIDovPlayer* picture);

}  // namespace game
