// A button that a tap switches on or off. Each state has a look of its own.
#pragma once
#include "engine/text/label.h"

namespace game {

class UIPushButton : public Component {
 public:
  void setSelectedState(bool flag);  // doesn't call `onSelectedChange`
  void setTitle(const std::string& text);
  Label* getTitleLabel() const { return label_Title.get(); }  // for scripts
  void onEvent_but_Switch(Node* clicked);

  void onCreate() override;

  Handlers<Node*, bool> onSelectedChange;
  bool isSelected = false;
  Ptr<Node> obj_On, obj_Off;
  Ptr<Label> label_Title;  // may be null
  int id = 0;              // free for use by screens
};

}  // namespace game
