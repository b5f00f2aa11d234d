// A tab at the side of a full screen. It is larger while its toggle is on, and looks pressed under a finger.
#pragma once
#include "api/callback.h"
#include "engine/draw/picture.h"
#include "engine/motion/animator.h"
#include "engine/text/label.h"

namespace game {

class TTTTTT : public Component {
 public:
  void setItemID(int value) { id = value; }
  void setItemName(const std::string& str) { label->setText(str); }
  void setItemChange(bool isSelected, callbackInt callInt = {});  // `callInt` is never called
  void onToggle_TabEvent();

  void onCreate() override;

  bool isSwitchImage = false;  // whether its picture follows its toggle
  // "full screen tab": normal, selected.
  Array<std::string> spriteName = {"quanping_yeqian", "quanping_xuanzhongyeqian"};
  Ptr<Label> label;
  Ptr<Sprite> tabSprite;
  Ptr<Node> obj_Tip;  // free for use by screens, like the next one
  Ptr<Label> tipLabel;
  int id = 0;
  Ptr<Animator> ani;

 private:
  void onEvent_Press(Node* pressed, bool down);
};

}  // namespace game
