// The bars on the screen during a visit. The template sets their parts by name.
#pragma once
#include "engine/text/label.h"
#include "ui/blocks/cells/player_head.h"
#include "ui/blocks/lists/grid_item.h"

namespace game {

// Shows the host.
class VisitUI_Head : public GridItem {
 public:
  void init();
  void refreshFollowState();
  void refreshHeadInfo();
  void changeFollow();

  void onEvent_ClickHead(Node*);
  void onEvent_but_addFollow(Node*) { changeFollow(); }
  void onEvent_addBlockList(Node*);

  bool isThemeShop = false, isDevelopShop = false;
  bool couldChangeFollow = true;

  Ptr<HeadIcon> imgNode;
  Ptr<Label> label_head_Name, label_head_Lv, label_head_Flower, label_Vip, Label_Block;
  Ptr<Node> but_Follow, but_Vip;
  Ptr<Sprite> vipBar;

 private:
  bool isOfAPlayer() const { return !isThemeShop && !isDevelopShop; }
};

// Shows what the player can spend in a showroom.
class VisitUI_ThemeBar : public GridItem {
 public:
  void uiUpdate() override;

  Ptr<Label> label_Coins, label_Crystal, label_Friend;
};

// Shows the host's set of red packets. If one is missing and the player has it more than once, the player can give it
// to the host.
class VisitUIHongBao : public Component {
 public:
  void refresh();
  void onEventClick(Node* slot);

  void onStart() override { refresh(); }

  Array<Ptr<Node>> baoarray;
};

}  // namespace game
