// A drop-down list. Closed it shows the chosen option; open, all of them hang from that place. "Unit/PopupList" is one.
#pragma once
#include "engine/draw/picture.h"
#include "engine/touch/collider.h"

namespace game {

class PellixPopupList : public Component {
 public:
  void initPopup(const Array<std::string>& name);    // once; the first option is chosen
  void refreshname(const Array<std::string>& name);  // one for each option
  void setOptionIndex(int chosen);                   // nobody is told
  void switchPopup(Node* obj);                       // an option was tapped
  void closePopup();
  void onEvent_buttonBG(Node*) { closePopup(); }

  void onCreate() override;
  void onDestroy() override;

  Handlers<int> onPopupEvent;  // the player has chosen
  List<Ptr<Node>> optionList;
  Ptr<Node> itemTransform;  // copied for each option: a widget with the children "name" and, for pictures, "icon"
  List<std::string> optionName;
  List<Ptr<Sprite>> optionIcon;
  int extraHeight = 0;  // of the open frame
  int index = 0;
  Ptr<Widget> bgFrame;
  Ptr<Collider> boxCollider;  // of the frame: takes every tap beside the open list
  bool isPopup = false;

 private:
  void addOption(int place);
  void open();
  void coverNeighbour();
};

}  // namespace game
