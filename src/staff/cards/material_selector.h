// The dialog in which the player ticks what to spend on a training. Each unit has a cell. The three lists scroll
// together.
#pragma once
#include "staff/cards/material_cells.h"
#include "text/names/staff.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"
#include "ui/blocks/lists/grid_adapter.h"

namespace game {

// Its widgets are in the template "StaffTrain/SelectorParts".
class MaterialSelector : public DialogBehaviour {
 public:
  // `call` gets `PickedMaterials`.
  void setExpBookInfo(callbackObj call, const List<Ref<PomItem>>& hidden, int most);
  virtual void initList() = 0;
  bool isRemoveItems(const Ref<PomItem>& item);  // whether to hide a unit; each entry of `remItems` hides only one

  void onEvent_Contrim(Node*);
  void onEvent_but_Close(Node*);

  void onCreate() override;

  callbackObj callObj;
  List<Ref<PomItem>> remItems;
  int maxSelectCount = 0;
  List<Ref<PomItem>> expBooks;  // the ticked units

  Ptr<Sprite> spriteBG;
  Ptr<PellixButton> button;
  Ptr<Node> itemObject;                                    // template of a cell
  Ptr<GridAdapter> grid_Props, grid_ExpBook, grid_NStaff;  // stones; books, or sweets for a star; girls
  Ptr<Node> obj_Line0, obj_Line1, obj_Null;

 protected:
  virtual StaffText textForTooMany() const { return StaffText::tooManyForLevel; }

  void fill(GridAdapter& grid, const List<Ref<PomItem>>& units, int cellType = ExpBookSelectorItem_Data::common);
  void stackLists();

 private:
  void showLine(Node* line, int y);
  void tick(ExpBookSelectorItem& cell);
};

}  // namespace game
