// The player's dishes: those in the restaurant's cabinets, which are for sale, and those in the store, where the
// ingredients are, too. Each board holds five stacks; two boards are visible.
#pragma once
#include "engine/touch/buttons.h"
#include "ui/blocks/buttons/icon_table.h"
#include "ui/blocks/cells/progress.h"
#include "ui/core/small_widgets.h"
#include "ui/core/ui_help.h"

namespace game {

class GoodShelfInteface : public DialogBehaviour {
 public:
  static constexpr int TYPE_SHELF = 1, TYPE_STORE = 2;  // the dialog's two sides; also where a stack of dishes is
  static constexpr int TYPE_MATERIAL = 3;               // a stack of ingredients
  // The kind of dish on each tab; the tab after them has ingredients.
  static inline const Array<int> menuTypeKind = {1, 2, 3, 4, 5};

  static GoodShelfInteface* getInstance() { return instance.get(); }
  void init();
  void showStore() { onSelectedChange(switch_Store->node.get(), true); }
  void refresh();  // fills the chosen tab anew, after something was moved
  static void refreshIfOpen();

  // ---- sides and tabs. A list is built at the end of the frame.
  void onSelectedChange(Node* sideSwitch, bool on);
  void onToggle_IconEvent(int tab);
  void setSelected(int tab);
  int getMaxLine() const;  // number of the last place that has dishes; 0 if there is none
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

  // ---- taps beside everything else. They hide the buttons of a stack.
  void clickNullTex(Node*);
  void onEvent_ClickNull(Node* widget) { clickNullTex(widget); }
  void clickNullZone(Node* obj) override;
  void closeDialog(Node* obj) override;
  void saveChanges() override;

  void onCreate() override;
  void onStart() override;
  void onLateFrame() override { refreshCapacity(); }
  void onDestroy() override;

  static inline Ptr<GoodShelfInteface> instance;
  int type = TYPE_SHELF;     // the side that is shown
  int selected = 0;          // index of the chosen tab
  int menuKind = 0;          // kind of the tab's dishes; 0 for ingredients
  bool isMenu = false;       // whether the tab has dishes
  int pageIndex = 0;         // index of the upper visible board
  int dishPricePercent = 0;  // in tenths; sent to the server when the screen closes

  // The template sets these.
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
  int addDishRows();  // both return the number of stacks
  int addMaterialRows();
  int lastPage() const;
  void turnPage(int by);
  void showPrice();

  StackList dishes_, materials_;
  RoutineRef building_;
};

}  // namespace game
