// A choice that a tap makes or takes back, with a look for each.
#pragma once
#include "engine/text/label.h"

namespace game {

class UIPushButton : public Component {
 public:
  void setSelectedState(bool flag);  // nobody is told
  void setTitle(const std::string& text);
  Label* getTitleLabel() const { return label_Title.get(); }  // for scripts
  void onEvent_but_Switch(Node* clicked);

  void onCreate() override;

  Handlers<Node*, bool> onSelectedChange;
  bool isSelected = false;
  Ptr<Node> obj_On, obj_Off;
  Ptr<Label> label_Title;  // may be none
  int id = 0;              // free for the screens
};

}  // namespace game
