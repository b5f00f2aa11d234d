// The album: every girl who has a card, the player's own in colour; and the pictures of all their stories.
#pragma once
#include "defs/rows/stories.h"
#include "engine/text/label.h"
#include "model/girls/staff_bean.h"
#include "staff/room/wu_page.h"
#include "ui/blocks/buttons/icon_table.h"
#include "ui/blocks/lists/grid_adapter.h"

namespace game {

class SelectRenNode2 : public WuChooser {
 public:
  void open(int backtowhere);  // at the girls
  void refresh() { gridinit(); }
  void refreshlist();
  void gridinit();   // the girls, once
  void grid1init();  // the pictures, once
  void onToggle_TopEvent(int itemId);
  static void starOrderDesc(Rows<StaffDefBean> list);   // the rarest first
  static void starOrderDesc2(Rows<Staff_CGBean> list);  // by their girls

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

struct TouCard2_Data : GridItem_Data {
  Ref<StaffBean> bean;        // if she is his ...
  Ref<StaffDefBean> defBean;  // ... or else
  int suchemeID = 0;
};

class TouCard2 : public GridItem {
 public:
  void initItem(const Ref<GridItem_Data>& data) override;
  void setStaffBean(const Ref<StaffBean>& bean, int suchemeID);
  void setStaffDefBean(const Ref<StaffDefBean>& def, int v);
  void onEvent_button(Node*);

  void onCreate() override;

  static inline Array<std::string> pingzhisprname = {"", "", "R", "SR", "SSR", "UR"};

  Ptr<Picture> lihui;
  Ptr<Node> tophei;
  Ptr<Sprite> pinzhi;
  Ptr<Label> namelabel;

  Ref<StaffBean> bean;
  int index = -1;  // below 0 if she isn't his

 private:
  void show(const StaffDefBean& row, const Ref<Texture>& portrait);
};

}  // namespace game
