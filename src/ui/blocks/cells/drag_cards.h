// Cards in a girl's room that the player can drag out of their list and drop on the girl.
#pragma once
#include "engine/touch/drag_item.h"
#include "ui/blocks/lists/grid_item.h"

namespace game {

struct DressDefBean;
struct RoomDefBean;
struct StaffBean;
struct StorageCostumeSet;

enum CROSSTYPE { TYPE_BUY, TYPE_STORE, TYPE_LAN, TYPE_LAN2 };  // the list that contains a costume's card

// Marks where cards can be dropped. "Kuang": frame.
class DropKuang : public Component {};

// ---- base classes of the rows in those lists. "Qita" (the rest): parts that are hidden while the card is dragged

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

// ---- components that make those rows draggable, on the root of the row

class MyDragDropItem : public DragItem {
 public:
  DragItem* startDragging() override;
  void droppedOn(Node* surface) override;  // if dropped on the frame, the girl tries the costume on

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
