// The player's dishes: those that stand in the restaurant's cabinets for sale, and those in the warehouse, where the
// ingredients lie too. Five stacks to a board, two boards in sight.
#pragma once
#include "engine/touch/buttons.h"
#include "ui/blocks/buttons/icon_table.h"
#include "ui/blocks/cells/progress.h"
#include "ui/core/small_widgets.h"
#include "ui/core/ui_help.h"

namespace game {

class GoodShelfInteface : public DialogBehaviour {
 public:
  static constexpr int TYPE_SHELF = 1, TYPE_STORE = 2;            // the two sides, and where a stack of dishes lies
  static constexpr int TYPE_MATERIAL = 3;                         // a stack of ingredients
  static inline const Array<int> menuTypeKind = {1, 2, 3, 4, 5};  // kind of dish by tab; behind them the ingredients

  static GoodShelfInteface* getInstance() { return instance.get(); }
  void init();
  void showStore() { onSelectedChange(switch_Store->node.get(), true); }
  void refresh();  // the chosen tab again, after something was moved
  static void refreshIfOpen();

  // ---- sides and tabs; a list is built at the end of the frame
  void onSelectedChange(Node* sideSwitch, bool on);
  void onToggle_IconEvent(int tab);
  void setSelected(int tab);
  int getMaxLine() const;  // the place of the last stack of dishes, from 1
  void addBar(int lines, Node* content);

  // ---- pages of the dishes
  void onEvent_ArrowUp(Node*) { turnPage(-1); }
  void onEvent_ArrowDown(Node*) { turnPage(1); }
  void onEvent_DragMenuFinish();
  Routine springToScroll(int page);

  // ---- below the boards
  void refreshCapacity();
  void onEvent_clickAdd(Node*);
  void onEvent_clickReduce(Node*);
  void onEvent_Switch_GetMenu(bool on);
  void onEvent_but_Expand(Node*);

  // ---- taps that mean nothing else put the buttons of a stack away
  void clickNullTex(Node*);
  void onEvent_ClickNull(Node* widget) { clickNullTex(widget); }
  void clickNullZone(Node* obj) override;
  void closeDialog(Node* obj) override;
  void closeDilaogEvent() override;

  void onCreate() override;
  void onStart() override;
  void onLateFrame() override { refreshCapacity(); }
  void onDestroy() override;

  static inline Ptr<GoodShelfInteface> instance;
  int type = TYPE_SHELF;     // the side that shows
  int selected = 0;          // tab
  int menuKind = 0;          // of its dishes ...
  bool isMenu = false;       // ... if it has dishes
  int pageIndex = 0;         // the board at the top
  int dishPricePercent = 0;  // in tenths; the server hears of it when the screen closes

  // The template names these.
  Ptr<UISwitchButton> switch_Shelf, switch_Store, getMenu;
  Ptr<IconTable> tabs;
  Ptr<Sprite> arrowUp, arrowDown;
  Ptr<UIProgressNormal> capacityBar;
  Ptr<Label> label_Expand, label_Adjust, label_AdjustTip;
  Ptr<Node> butExpand, obj_Adjust, obj_getMenu;
  Ptr<Node> shelfBar;  // template of a board

 private:
  struct StackList {
    Ptr<Node> root;
    Ptr<ScrollView> view;
    Ptr<Grid> grid;
    Ptr<Node> boards;
    Ptr<Node> row;  // template

    Node* addRow() const;
  };

  StackList bindList(const std::string& path, const std::string& rowName) const;
  void addTabs();
  void showSide(int side);
  Routine buildList();
  int addDishRows();  // both give the number of stacks
  int addMaterialRows();
  int lastPage() const;
  void turnPage(int by);
  void showPrice();

  StackList dishes_, materials_;
  RoutineRef building_;
};

}  // namespace game
