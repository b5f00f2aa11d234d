// The buttons of the game. While they are pressed, they shrink, darken and make a sound. Screens only have to handle
// the click.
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

// Base of all buttons: the animation of a press, and the tint of all widgets on a node and below it.
class PellixButtonNode : public GridItem {
 public:
  virtual void addEventMethod(ClickCallback clickMethod);  // adds one more handler for clicks
  void add_But_ClickColor(Node* target);                   // darkens the node while it is pressed

  void onEvent_Press(Node* pressed, bool state);
  void onEvent_but_Color(Node* pressed, bool state);
  void playPressDown();
  void playReleaseUp();

  void onShow() override { rest(); }
  void onHide() override { rest(); }

  Ptr<Animator> ani;
  Ptr<Collider> boxCollider;  // the touch area; enlarged while the button is pressed
  Vec3 sRect;                 // its size while the button isn't pressed
  bool isPressDown = false;

  // These three have the same indices: the tinted widgets, their own colours, their tweens.
  List<Ptr<Widget>> spr;
  List<Colour> sprColor;
  List<Ptr<ColourTween>> tweenColors;

 protected:
  void preparePress(Node* animated, bool growsArea);  // `animated`: the node that shrinks and darkens
  // Call it when the widget has a new colour, so that a tint in progress doesn't restore the old one.
  void keepColourOf(Widget* widget);

 private:
  void rest();
  void takeColours();
  void aimTint(int index);

  Ptr<Node> tintTarget_;
  bool darkened_ = false;
};

enum class BUTTON_SIZE { SMALL, SMALL104, NORMAL, BIG };
// The colour says what a tap does. YELLOR: does or buys something. RED: something is lost. GRAY: nothing happens for
// now. NEW: only shows something. PAPER: never does anything, e.g. cancel.
enum class BUTTON_COLOR { NONE, YELLOR, RED, GRAY, NEW, PAPER };

// The standard button with a caption.
class PellixButton : public PellixButtonNode {
 public:
  static PellixButton* addButton(Node* preObj, BUTTON_SIZE butSize, BUTTON_COLOR color, const std::string& text, int x,
                                 int y, ClickCallback clickMethod);

  void setText(const std::string& text);
  void setColor(BUTTON_COLOR color) { setColor(color, size); }
  void setColor(BUTTON_COLOR newColor, BUTTON_SIZE newSize);
  void addEventMethod(ClickCallback clickMethod) override;  // replaces the previous handler

  void onCreate() override;

  Ptr<Sprite> sprite_Yellor, sprite_Red, sprite_Gray, sprite_New, sprite_Paper;
  Ptr<Label> label;
  BUTTON_COLOR color = BUTTON_COLOR::NONE;
  BUTTON_SIZE size = BUTTON_SIZE::SMALL;

 private:
  void findParts();
};

class PellixButtonClose : public PellixButtonNode {
 public:
  static PellixButtonClose* addButton(Node* preObj, int x, int y, ClickCallback clickMethod);
  void onCreate() override;
};

// Pictures of a template that are buttons: this one with a sound, the next one without.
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

// A button that buys something. It shows a caption, a price and the icon of the currency.
class PellixButtonCurrency : public PellixButtonNode {
 public:
  static PellixButtonCurrency* addButton(Node* preObj, BUTTON_TYPE butType, BUTTON_CURRENCY currency,
                                         const std::string& text, int x, int y, ClickCallback clickMethod,
                                         bool isShortCurrency = false);

  void setText(const std::string& text) { label->setText(text); }
  void setPrice(float price);
  void setPriceColor(Colour color);
  void setColor(int currencyType);  // 1 coins, 2 crystals, 3 friendship; other numbers change nothing
  void setColor(BUTTON_TYPE newType, BUTTON_CURRENCY newCurrency);
  void setGray();  // the button can still be pressed

  void onCreate() override;

  // The backgrounds, in the order of the currencies. "Zi": purple; "XZ": medals.
  Ptr<Sprite> sprite_Yel, sprite_Zi, sprite_Friend, sprite_Power, sprite_FamilyCoins, sprite_Fight, sprite_FamilyXZ;
  Ptr<Label> label;
  Ptr<Label> label_Price;
  BUTTON_TYPE butType = BUTTON_TYPE::PURCHES;
  BUTTON_CURRENCY butCurrcy = BUTTON_CURRENCY::COINS;

 private:
  void findParts();
};

}  // namespace game
