// Cards in a girl's room that are lifted out of their list and dropped on her.
#pragma once
#include "engine/touch/drag_item.h"
#include "ui/blocks/lists/grid_item.h"

namespace game {

struct DressDefBean;
struct RoomDefBean;
struct StaffBean;
struct StorageCostumeSet;

enum CROSSTYPE { TYPE_BUY, TYPE_STORE, TYPE_LAN, TYPE_LAN2 };  // the list that a costume's card lies in

// Marks where cards can be dropped. "Kuang": frame.
class DropKuang : public Component {};

// ---- what the rows of those lists derive from. "Qita", the rest, is what a carried card goes without.

class CostumeCard : public GridItem {
 public:
  Ref<DressDefBean> dressDef;
  Ref<StorageCostumeSet> costumeBean;
  CROSSTYPE crossType = TYPE_BUY;
  Ptr<Node> qita;
};

class RoomPartCard : public GridItem {
 public:
  virtual Ref<RoomDefBean> part() const = 0;

  Ptr<Node> qita;
  Ptr<Node> yulanbut;  // "preview"
};

// ---- what stands beside them on the row's root

class MyDragDropItem : public DragItem {
 public:
  DragItem* startDragging() override;
  void droppedOn(Node* surface) override;  // on the frame, the girl tries the costume on

  Ref<DressDefBean> dressDef;
  Ref<StorageCostumeSet> costumeBean;
  Ref<StaffBean> staffBean;
  CROSSTYPE crossType = TYPE_BUY;
};

class MyDragDropItem2 : public DragItem {
 public:
  DragItem* startDragging() override;

  Ref<RoomDefBean> dressDef;
};

}  // namespace game
