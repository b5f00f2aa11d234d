// The album: a card for every girl who has one, darkened if the player doesn't have her; and the pictures of all girls'
// stories.
#pragma once
#include "defs/rows/stories.h"
#include "staff/room/select_ren_node.h"
#include "ui/blocks/buttons/icon_table.h"

namespace game {

class SelectRenNode2 : public WuChooser {
 public:
  void open(int whereBack);  // shows the tab with the girls
  void refresh() { gridinit(); }
  void refreshlist();
  void gridinit();   // fills the list of girls, the first time only
  void grid1init();  // fills the list of pictures, the first time only
  void onToggle_TopEvent(int itemId);
  static void starOrderDesc(Rows<StaffDefBean> list);   // the rarest first
  static void starOrderDesc2(Rows<Staff_CGBean> list);  // by the rarity of the girls in them

  void onCreate() override;
  void onStart() override;

  Ptr<IconTable> topTable;
  Ptr<Node> bg2, shelf;
  Ptr<GridAdapter> grid, grid1;
  Ptr<Node> itemObject, itemObject1;

  Ptr<Node> TopTab;
  bool gridinitflag = false, grid1initflag = false, initover = false;

 private:
  void adaptToScreen();
  void addTabs();
};

struct TouCard2_Data : TouCard_Data {};

class TouCard2 : public GirlCard {
 public:
  void onEvent_button(Node*);

  void onCreate() override;
};

}  // namespace game
