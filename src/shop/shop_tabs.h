// Tabs that unfold when they are chosen, and a badge for a value, for whoever builds a strip or a card of them.
#pragma once
#include "api/callback.h"
#include "engine/draw/picture.h"
#include "engine/motion/tween.h"
#include "engine/text/label.h"

namespace game {

// "Shop/ShopTopItem": only the chosen one is wide enough for its title.
class ShopTopItem : public Component {
 public:
  void setItemID(int value) { id = value; }
  void setItemName(const std::string& str) { label->setText(str); }
  void setIconName(const std::string& name) { flowerSprite->setSprite(name); }  // for scripts
  void setItemChange(bool selected, callbackInt call);

  void onCreate() override;

  Ptr<Label> label;
  Ptr<Sprite> flowerSprite, tabSprite;
  int id = 0;

 private:
  void fadeTitleIn();
};

// "Shop/ShopLeftItem": the same for the side of a screen.
class ShopLeftItem : public Component {
 public:
  void setItemID(byte value) { id = value; }
  void setItemName(const std::string& str) { label->setText(str); }
  void setToggleSelect(bool isSelected, callbackInt callInt);  // for scripts

  void onCreate() override;
  void onStart() override;

  Ptr<Label> label;
  Ptr<Sprite> barSprite, iconSprite;
  Ptr<AlphaTween> labelTween;
  Ptr<WidthTween> barTween;
  Ptr<PositionTween> iconTween;
  byte id = 0;
};

// "Shop/Shop_ValueItem"
class Shop_ValueItem : public Component {
 public:
  void setBean(int type, int value);  // 1 cooking, 2 speed, 3 charm, 4 favour, 5 energy
};

}  // namespace game
