// What a button says of itself, on any kind of button, in a line:
//   ButtonState::of(but_Upgrade).lack("icon_brick", has, needs);
// Each call takes the place of the last, so a screen makes one whenever it shows itself anew. All of them leave the
// click alone: a flat button still tells why nothing happens.
#pragma once
#include "engine/draw/picture.h"
#include "engine/text/label.h"
#include "ui/blocks/buttons/pellix_button.h"

namespace game {

struct RewardBean;

// "取消" beside a yellow button: nothing follows.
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

  void ready();                                                    // as it was made
  void lack(const std::string& icon, const std::string& what);     // flat; a slip below names what is missing
  void lack(const std::string& icon, int64_t has, int64_t needs);  // "120/300", or ready() if there is enough
  void lack(const RewardBean& item, int has);                      // the same with its name
  void flat(const std::string& why);                               // where the screen shows why; only a toast says it
  void tooDear(const std::string& icon, int64_t missing);          // paper, for a tap leads to the shop
  void locked(const std::string& when);                            // flat; "Lv.13 开放"
  void run(float share, const std::string& left);                  // a bar that fills; "12:45"
  void claim();                                                    // glows, as nothing else on the page does
  void taken(const std::string& word);                             // no button any more: a green tick and a word
  void over(const std::string& word);                              // nor here: a grey word

  // For the tap on a flat button: true, and a toast says why nothing follows.
  bool refuses() const;

  Vec2 slip;  // where the slip hangs; without it, right below the button

 private:
  struct Ground {
    Ptr<Sprite> sprite;
    std::string made;  // its picture at first
  };
  bool begin(const std::string& state);  // false if it says so already; else the button is as it was made
  void findGrounds();
  void drawGrounds(const char* picture);
  void showSlip(const char* paper, const std::string& icon, const std::string& text, Colour letters);
  Node* part(const char* name);     // of "Button/State", shown
  Node* instead(const char* name);  // the same, in place of the button
  void hideFace(bool hidden);
  Rect visible() const;  // of the button, without its shadow

  std::string state_, reason_;
  std::vector<Ground> grounds_;
  std::vector<Ptr<Node>> hidden_;
  bool faceHidden_ = false;
  Ptr<Node> parts_;
};

}  // namespace game
