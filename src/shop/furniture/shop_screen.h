// The shop for furniture, themes, larger rooms and cans. A piece that is chosen goes into the room unpaid; the cart
// takes the money. The screen is made once, and hides when it closes.
#pragma once
#include "shop/furniture/furniture_rows.h"
#include "ui/blocks/buttons/icon_table.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"
#include "ui/blocks/lists/grid_adapter.h"

namespace game {

class ShopInteface : public DialogBehaviour, public FurnitureCards {
 public:
  enum Tab { novelties, restaurant, lounge, decoration, vending, expansions, props, tabs };  // the first has no button
  enum DecorationList { outerWalls = 4, themes = 7 };

  static inline Ptr<ShopInteface> instance;
  static ShopInteface* getInstance() { return instance.get(); }

  // ---- lists, by tab and place in it; each is made when it is first needed
  void setTypeItemID(byte tab, int place);  // as by two taps
  void showGrid(int tab, int place);
  void initGrid(int tab, int place);
  static void refreshGrid(int tab, int place);

  void buyGoods(int type, int id) { OnBuyGoodsEvent(type, id); }

  void onCreate() override;
  void setVisible(bool flag) override;

  Handlers<int, int> OnBuyGoodsEvent;
  int tabIndex = 0, gridIndex = 0;
  Ptr<IconTable> iconTable, topTable;  // the tabs, and the lists of one
  Ptr<IconGroup> iconGroup;
  Ptr<Node> container;
  Array<Array<Ptr<GridAdapter>>> grids;
  Ptr<Node> iconTab, TopTab, gridPrefab, expandItem, propsItem, themeItem;  // templates

 private:
  void findParts();
  void adaptToScreen();
  void addTabs();
  void chooseTab(int tab);
  GridAdapter* addGrid();
  void listFurniture(GridAdapter& grid, int tab, int place);
  void presentList();
  void placeInRoom(int type, int id);
  void goBack();
  void goToWarehouse(Node*);

  List<Ptr<GridAdapter>> unseen_;  // filled, and not shown since
};

// Lists the designs of one group.
class ShopFurniturePicker : public DialogBehaviour, public FurnitureCards {
 public:
  static inline Ptr<ShopFurniturePicker> instance;
  static void closePick();

  void setFurnitereBeans(const Array<Ref<FurnitureDefBean>>& designs);

  void onCreate() override;

  Array<Ref<FurnitureDefBean>> beans;
  Ptr<GridAdapter> gridAdapter;
};

}  // namespace game
