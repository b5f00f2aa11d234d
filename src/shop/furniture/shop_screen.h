// The shop for furniture, themes, larger rooms and cans. A chosen piece is placed in the room unpaid; the player pays
// for it in the cart. The screen is created once; closing only hides it.
#pragma once
#include "shop/furniture/furniture_rows.h"
#include "ui/blocks/buttons/icon_table.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"
#include "ui/blocks/lists/grid_adapter.h"

namespace game {

class ShopInteface : public DialogBehaviour, public FurnitureCards {
 public:
  // `novelties` has no button.
  enum Tab { novelties, restaurant, lounge, decoration, vending, expansions, props, tabs };
  enum DecorationList { outerWalls = 4, themes = 7 };

  static inline Ptr<ShopInteface> instance;
  static ShopInteface* getInstance() { return instance.get(); }

  // ---- lists, by tab and index in it. Each is created when it is first shown.
  void setTypeItemID(byte tab, int place);  // as if the player had tapped both
  void showGrid(int tab, int place);
  void initGrid(int tab, int place);
  static void refreshGrid(int tab, int place);

  void buyGoods(int type, int id) { OnBuyGoodsEvent(type, id); }

  void onCreate() override;
  void setVisible(bool flag) override;

  Handlers<int, int> OnBuyGoodsEvent;
  int tabIndex = 0, gridIndex = 0;
  Ptr<IconTable> iconTable, topTable;  // the tabs; the lists of the chosen tab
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

  List<Ptr<GridAdapter>> unseen_;  // lists that haven't been visible since they were filled
};

// Lists the designs of one group, from which the player chooses.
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
