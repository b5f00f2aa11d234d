// A drop-down list, e.g. "Unit/PopupList". Closed, it shows the selected option; open, it shows all options below each
// other.
#pragma once
#include "engine/draw/picture.h"
#include "engine/touch/collider.h"

namespace game {

class PellixPopupList : public Component {
 public:
  void initPopup(const Array<std::string>& name);    // call it once; selects the first option
  void refreshname(const Array<std::string>& name);  // one name for each option
  void setOptionIndex(int chosen);                   // doesn't call `onPopupEvent`
  void switchPopup(Node* obj);                       // called when an option was tapped
  void closePopup();
  void onEvent_buttonBG(Node*) { closePopup(); }

  void onCreate() override;
  void onDestroy() override;

  Handlers<int> onPopupEvent;  // called when the player has selected an option
  List<Ptr<Node>> optionList;
  // Copied for each option. A widget with the children "name" and, for pictures, "icon".
  Ptr<Node> itemTransform;
  List<std::string> optionName;
  List<Ptr<Sprite>> optionIcon;
  int extraHeight = 0;  // added to the height of the open frame
  int index = 0;
  Ptr<Widget> bgFrame;
  Ptr<Collider> boxCollider;  // of the frame: takes all taps beside the open list
  bool isPopup = false;

 private:
  void addOption(int place);
  void open();
  void coverNeighbour();
};

}  // namespace game
