// The player's dishes: those that stand in the restaurant's cabinets for sale, and those in the warehouse.
#pragma once
#include "defs/kitchen.h"
#include "engine/text/label.h"
#include "model/beans/items.h"
#include "ui/blocks/grid_adapter.h"
#include "ui/blocks/icon_table.h"
#include "ui/blocks/progress.h"
#include "ui/core/small_widgets.h"
#include "ui/core/ui_help.h"

namespace game {

struct ShelfMenu_Data : GridItem_Data {
  int type = 0;  // which side
  Ref<StorageDish> dishBean;
  Ref<MenuDefBean> def;  // none: an empty place
};

class GoodShelfInteface : public DialogBehaviour {
 public:
  static constexpr int TYPE_SHELF = 1, TYPE_STORE = 2, TYPE_MATERIAL = 3;  // a stack of materials

  static GoodShelfInteface* getInstance();
  void init();       // the cabinets, first kind of dish
  void refresh();    // the chosen tab again, after something was moved
  void showStore();  // the warehouse

  // What the player has; set by whoever keeps it.
  struct Stock {
    std::function<List<Ref<StorageDish>>(int type, int foodType)> dishes;
    std::function<int(int type)> count, capacity;
  };
  static inline Stock stock;

  void closeDialog(Node* obj) override;
  void onCreate() override;

  int type = TYPE_SHELF;
  int selected = 0;  // tab
  int menuKind = 0;  // kind of dish on it
  Ptr<UISwitchButton> switch_Shelf, switch_Store;
  Ptr<IconTable> tabs;
  Ptr<GridAdapter> grid;
  Ptr<Node> menuItem;  // template of a row
  Ptr<Label> label_Expand;
  Ptr<UIProgressNormal> capacityBar;

 private:
  void addTabs();
  void setType(int side);
  void setSelected(int tab);
  void showDishes();
  void refreshCapacity();
  GridAdapter::Entries rows_;
};

// One stack of dishes, or an empty place.
class Item_ShelfMenu : public GridItem {
 public:
  void initWidget() override;
  void initItem(const Ref<GridItem_Data>& data) override;
  void uiUpdate() override;

  Ref<ShelfMenu_Data> row;
  Ptr<Node> filled, empty;
  Ptr<Label> label_Title, label_Count;
  Ptr<Sprite> ground, badge, icon;

 private:
  void writeCount();
};

namespace UIHelp {
GoodShelfInteface* showGoodShelf();
}

}  // namespace game
