// Shows the state of any kind of button, in one line:
//   ButtonState::of(but_Upgrade).lack("icon_brick", has, needs);
// Each call replaces the previous state, so a screen calls this whenever it refreshes. The handler for clicks stays: a
// tap on a grey button shows a toast with the reason.
#pragma once
#include "engine/draw/picture.h"
#include "engine/text/label.h"
#include "ui/blocks/buttons/pellix_button.h"

namespace game {

struct RewardBean;

// Adds "取消" (cancel) beside a yellow button. A tap on it does nothing else.
PellixButton* addCancelButton(Node* parent, int x, int y, ClickCallback cancelled);

class ButtonState : public Component {
 public:
  static ButtonState& of(Node* button) { return *button->ensure<ButtonState>(); }
  template <class T>
  static ButtonState& of(const Ptr<T>& button) {
    if constexpr (std::is_same_v<T, Node>)
      return of(button.get());
    else
      return of(button->node.get());
  }

  void ready();                                                    // the original look
  void lack(const std::string& icon, const std::string& what);     // grey; a slip below the button says what is missing
  void lack(const std::string& icon, int64_t has, int64_t needs);  // "120/300", or ready() if there is enough
  void lack(const RewardBean& item, int has);                      // the same with the item's name
  // Grey without a slip, because the screen shows the reason already. Only a toast says it.
  void flat(const std::string& why);
  void readyIf(bool isReady, const std::string& whyNot);   // ready() or flat(whyNot)
  void tooDear(const std::string& icon, int64_t missing);  // looks like paper, because a tap leads to the shop
  void locked(const std::string& when);                    // grey with a lock; "Lv.13 开放"
  void run(float share, const std::string& left);          // a bar that fills, with the time that is left: "12:45"
  void claim();                                            // glows, unlike anything else on the page
  void taken(const std::string& word);                     // a green tick and a word instead of the button
  void over(const std::string& word);                      // a grey word instead of the button

  // Call it when the button is tapped. Returns true if the button is grey, and a toast says why nothing happens.
  bool refuses() const;

  // Changes the original look. If a state covers it, the new picture shows once the button is ready again.
  void setOriginal(const char* picture);

  Vec2 slip;  // position of the slip; (0, 0) = just below the button

 private:
  struct Ground {
    Ptr<Sprite> sprite;
    std::string made;  // name of its original picture
  };
  // Restores the original look. Returns false if the button shows this state already.
  bool begin(const std::string& state);
  void findGrounds();
  void drawGrounds(const char* picture);  // null for the original pictures
  void showSlip(const char* paper, const std::string& icon, const std::string& text, Colour letters);
  Node* part(const char* name);     // shows a part of "Button/State"
  Node* instead(const char* name);  // shows a part as well, and hides the button
  void hideFace(bool hidden);
  Rect visible() const;  // area of the button without its shadow

  std::string state_, reason_;
  std::vector<Ground> grounds_;
  std::vector<Ptr<Node>> hidden_;
  bool isCovered_ = false;  // whether the grounds show the picture of a state
  bool faceHidden_ = false;
  Ptr<Node> parts_;
};

}  // namespace game
