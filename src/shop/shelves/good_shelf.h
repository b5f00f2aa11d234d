// The player's dishes: those that stand in the restaurant's cabinets for sale, and those in the warehouse, where the
// ingredients lie too. Five to a board, two boards to a page.
#pragma once
#include "engine/touch/buttons.h"
#include "ui/blocks/buttons/icon_table.h"
#include "ui/blocks/cells/progress.h"
#include "ui/core/small_widgets.h"
#include "ui/core/ui_help.h"

namespace game {

class GoodShelfInteface : public DialogBehaviour {
 public:
  static constexpr int TYPE_SHELF = 1, TYPE_STORE = 2;
  static inline const Array<int> menuTypeKind = {1, 2, 3, 4, 5};  // kind of dish by tab; behind them the ingredients

  static GoodShelfInteface* getInstance() { return instance.get(); }
  void init() { showSide(TYPE_SHELF); }
  void showStore() { showSide(TYPE_STORE); }
  void refresh();  // the chosen tab again, after something was moved

  // ---- the player's hand
  void onSelectedChange(Node* sideSwitch, bool on);
  void onToggle_IconEvent(int tab) { setSelected(tab); }
  void onEvent_ArrowUp(Node*) { springToScroll(pageIndex - 1); }
  void onEvent_ArrowDown(Node*) { springToScroll(pageIndex + 1); }
  void onEvent_DragMenuFinish();
  void onEvent_but_Expand(Node*);

  void closeDialog(Node* obj) override;
  void onCreate() override;
  void onLateFrame() override { refreshCapacity(); }

  static inline Ptr<GoodShelfInteface> instance;
  int type = TYPE_SHELF;  // the side that shows
  int selected = 0;       // tab
  int pageIndex = 0;      // the board at the top

  Ptr<UISwitchButton> switch_Shelf, switch_Store;
  Ptr<IconTable> tabs;
  Ptr<Sprite> arrowUp, arrowDown;
  Ptr<UIProgressNormal> capacityBar;
  Ptr<Node> butExpand;
  Ptr<Node> shelfBar;  // template of a board

 private:
  struct StackList {
    Ptr<Node> root;
    Ptr<ScrollView> view;
    Ptr<Grid> grid;
    Ptr<Node> boards;
    Ptr<Node> row;  // template
  };

  StackList bindList(const std::string& path, const std::string& rowName);
  void addTabs();
  void showSide(int side);
  void setSelected(int tab);
  bool isMenu() const { return selected < menuTypeKind.size(); }
  StackList& shownList() { return isMenu() ? dishes_ : materials_; }
  int addDishRows();  // both give the number of stacks
  int addMaterialRows();
  Node* addRow();
  void addBar(int stacks);
  void springToScroll(int page);
  void refreshCapacity();

  StackList dishes_, materials_;
  int lastPage_ = 0;
};

}  // namespace game
