// Parts for screens: tabs that unfold when they are chosen, and a badge for a value.
#pragma once
#include "api/callback.h"
#include "engine/draw/picture.h"
#include "engine/motion/tween.h"
#include "engine/text/label.h"

namespace game {

// A tab at the top, of the template "Shop/ShopTopItem". Only the chosen tab is wide enough for its title.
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

// A tab at the side, of the template "Shop/ShopLeftItem".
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

// A badge with a value, of the template "Shop/Shop_ValueItem".
class Shop_ValueItem : public Component {
 public:
  void setBean(int type, int value);  // type: 1 cooking, 2 speed, 3 charm, 4 favour, 5 energy
};

}  // namespace game
