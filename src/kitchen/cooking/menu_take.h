// The cooking screen: the stoves on the left and below, and a card for each dish. Closing only hides it.
#pragma once
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

class GridAdapter;
class IconGroup;
class IconTable;
class JiaJu;
class MenuTakeItem;
class MenuViewer;
struct DishBean;

class MenuTakeInteface : public DialogBehaviour {
 public:
  static MenuTakeInteface* getInstance() { return instance.get(); }  // also returns a hidden screen
  static void refreshKitchen();                                      // called when cooks have come or gone
  static void refreshGrid(int index);

  // ---- what it shows. The index of a tab is its food type - 1.
  void setCookStaff(Ptr<JiaJu> stove);
  void showFoodType(int type);
  void showGrid(int index);
  void initGrid(int index);
  void showTakeItem(Ptr<MenuTakeItem> row);  // previews its dish on the stove's panel; null ends that
  void onEvent_SwitchKitchen(Ptr<JiaJu> stove);

  // ---- cooking
  void buyGoods(const Ref<DishBean>& dish) { OnTakeMenuEvent(dish); }
  void test_BuyGoods(Ref<DishBean> dish);  // starts cooking it at the chosen stove

  void onCreate() override;
  void onStart() override;

  Handlers<Ref<DishBean>> OnTakeMenuEvent;
  Ptr<Node> TopTab;
  Ptr<IconTable> topTable;
  Ptr<IconGroup> iconGroup;
  Array<Ptr<GridAdapter>> grids;  // each is created when its tab is first chosen
  Ptr<Node> gridPrefab, itemObject;
  int foodType = 1;          // `MenuDef::cakes`
  Ptr<Node> gou0node, gou0;  // "gou" means tick: whether the screen closes once a dish is ordered
  Ptr<MenuViewer> menuViewer;
  static inline Ptr<MenuTakeInteface> instance;
  Ptr<JiaJu> kitchen;  // the stove for which the screen was opened
  Ptr<GridAdapter> lastShowGrid, nowShowGrid;
  Ptr<MenuTakeItem> showItem;

 private:
  void adaptToScreen();
  void bindButtons();
  GridAdapter* addGrid();
  void switchAutoClose(Node*);
  void switchToResearch(Node*);
};

}  // namespace game
