// The buttons of the game. Under a finger they shrink, darken and sound; the screen only hears the click.
#pragma once
#include "engine/draw/picture.h"
#include "engine/motion/animator.h"
#include "engine/motion/tween.h"
#include "engine/text/label.h"
#include "engine/touch/collider.h"
#include "engine/touch/touch.h"
#include "ui/blocks/lists/grid_item.h"

namespace game {

using ClickCallback = std::function<void(Node* clicked)>;

// What they share: the press, and the tint of all that is drawn on one node and below it.
class PellixButtonNode : public GridItem {
 public:
  void addEventMethod(ClickCallback clickMethod);  // one more call for a click

  void onShow() override { rest(); }
  void onHide() override { rest(); }

 protected:
  void preparePress(Node* animated, bool growsArea);  // `animated` shrinks and darkens
  void onEvent_Press(Node* pressed, bool state);

 private:
  struct Tinted {
    Ptr<Widget> widget;
    Colour own;
    bool isTurning() const;
  };
  void tint(bool down);
  void rest();

  Ptr<Animator> ani_;
  std::vector<Tinted> tinted_;  // by the last press
  Ptr<Collider> boxCollider_;   // the touch area grows under a finger
  Vec3 sRect_;
};

enum class BUTTON_SIZE { SMALL, SMALL104, NORMAL, BIG };
enum class BUTTON_COLOR { NONE, YELLOR, RED, GRAY, NEW };

// The standard button with a caption.
class PellixButton : public PellixButtonNode {
 public:
  static PellixButton* addButton(Node* preObj, BUTTON_SIZE butSize, BUTTON_COLOR color, const std::string& text, int x,
                                 int y, ClickCallback clickMethod);

  void setText(const std::string& text);
  void setColor(BUTTON_COLOR color) { setColor(color, size); }
  void setColor(BUTTON_COLOR color, BUTTON_SIZE size);
  void addEventMethod(ClickCallback clickMethod);  // in place of the one before

  void onCreate() override;

  Ptr<Label> label;
  BUTTON_COLOR color = BUTTON_COLOR::NONE;
  BUTTON_SIZE size = BUTTON_SIZE::SMALL;
};

class PellixButtonClose : public PellixButtonNode {
 public:
  static PellixButtonClose* addButton(Node* preObj, int x, int y, ClickCallback clickMethod);
  void onCreate() override;
};

// For pictures of a template that are buttons: with a sound, and without.
class PellixImgButton : public PellixButtonNode {
 public:
  void onCreate() override;
};
class TanButton : public PellixButtonNode {
 public:
  void onCreate() override { preparePress(node.get(), true); }
};

enum class BUTTON_TYPE { PURCHES, NORMAL, SMALL186 };
enum class BUTTON_CURRENCY { COINS = 0, CRYSTALS = 1, FRIEND = 2, POWER = 4, FamilyCoin = 5, Fight = 6, FamilyXZ = 7 };

// Buys something: a caption, a price, and the currency in its picture.
class PellixButtonCurrency : public PellixButtonNode {
 public:
  static PellixButtonCurrency* addButton(Node* preObj, BUTTON_TYPE butType, BUTTON_CURRENCY butCurrcy,
                                         const std::string& text, int x, int y, ClickCallback clickMethod,
                                         bool isShortCurrency = false);

  void setText(const std::string& text) { label->setText(text); }
  void setPrice(float price);
  void setPriceColor(Colour color) { label_Price->setColour(color); }
  void setColor(int currencyType);  // 1 coins, 2 crystals, 3 friendship; others change nothing
  void setColor(BUTTON_TYPE butType, BUTTON_CURRENCY butCurrcy);
  void setGray();  // it can still be pressed

  void onCreate() override;

  Ptr<Label> label;
  Ptr<Label> label_Price;
  BUTTON_TYPE butType = BUTTON_TYPE::PURCHES;
  BUTTON_CURRENCY butCurrcy = BUTTON_CURRENCY::COINS;
};

}  // namespace game
