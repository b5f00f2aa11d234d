// The dialog with all possible wishes, by kind and page.
#pragma once
#include "activity/trees/tree_parts.h"
#include "defs/rows/shops.h"
#include "ui/blocks/buttons/icon_table.h"
#include "ui/blocks/cells/reward_item_count.h"

namespace game {

class WishTreeSelectInterface : public TreesDialog {
 public:
  static inline Ptr<WishTreeSelectInterface> instance;
  static WishTreeSelectInterface* getInstance() { return instance.get(); }

  void setTypeItemID(byte kind, byte page);
  void onToggle_IconEvent(int itemId);  // called when a kind was chosen
  Routine init_ShopTop(int kind);
  void onToggle_LeftEvent(int itemId) { init_ShopLeftItem(itemId); }  // called when a page was chosen
  void init_ShopLeftItem(int page);
  static void sort(Rows<WishTreeBean>& list);

  void choose(const WishTreeBean& wish);

  void onCreate() override;
  void onStart() override { setTypeItemID(0, 0); }

  Ptr<Node> TopTab, iconTab, goodItem;  // templates
  Ptr<IconTable> topTable, iconTable;   // pages, kinds
  Ptr<ScrollView> tabScrollView;
  Ptr<IconGroup> iconGroup;
  Ptr<GridAdapter> goodGrid;
  int type = 0, itemType = 0;  // kind and page
  int wzindex = -1;            // the slot whose wish is to be replaced; -1 for the first free one

 private:
  void wishFor(int slot, int wishId);
};

struct WishTreeSelectItem_Data : GridItem_Data {
  Ref<WishTreeBean> def;
};

class WishTreeSelectItem : public GridItem {
 public:
  void initItem(const Ref<GridItem_Data>& data) override;
  void onEvent_Wish();

  Ptr<Label> namelabel, numlabel;
  Ptr<RewardItem_Count> reward;
  Ptr<Node> wishbut, locknode;
};

}  // namespace game
