/*
 * Makes the cards of costumes and of room parts draggable. When a drag starts with a copy,
 * `bareCopy` strips the copy and lifts it above the room, and `startDragging` hands it the data of
 * the original card. A costume's `droppedOn` then works from the item's own fields and needs no
 * access to the list.
 */
#include "ui/blocks/cells/drag_cards.h"

#include <algorithm>

#include "api/staff_room.h"
#include "engine/draw/widget.h"

namespace game {

static constexpr int kOverTheRoom = 30000;  // depth of a panel above the girl's room

// Returns the copy that is dragged, without its background and above everything else. Null if the item itself is
// dragged.
template <class Item>
static Item* bareCopy(DragItem* carried) {
  if (!carried || !carried->isCopy()) return nullptr;
  // Destroyed at once, so that the background isn't visible on the copy for even a frame.
  destroyNow(carried->node->get<Widget>());
  Panel* panel = carried->node->get<Panel>();
  panel->setDepth(std::max(panel->depth(), kOverTheRoom));
  return dynamic_cast<Item*>(carried);
}

DragItem* MyDragDropItem::startDragging() {
  // The base class has to go first, since it provides the copy that is changed below.
  DragItem* carried = DragItem::startDragging();
  if (auto* twin = bareCopy<MyDragDropItem>(carried)) {
    const Ptr<CostumeCard> card = node->get<CostumeCard>();
    const Ptr<CostumeCard> twinCard = twin->node->get<CostumeCard>();
    twinCard->qita->setActive(false);
    twin->dressDef = card->dressDef;
    twin->costumeBean = card->costumeBean;
    twin->crossType = twinCard->crossType;
  }
  return carried;
}

void MyDragDropItem::droppedOn(Node* surface) {
  DragItem::droppedOn(surface);
  if (!surface || !surface->get<DropKuang>()) return;
  // Cards from the other three lists all count as the wardrobe's.
  if (crossType == TYPE_BUY)
    StaffRoom::tryOnInShop(dressDef);
  else
    StaffRoom::tryOnInWardrobe(dressDef);
}

DragItem* MyDragDropItem2::startDragging() {
  DragItem* carried = DragItem::startDragging();
  if (auto* twin = bareCopy<MyDragDropItem2>(carried)) {
    const Ptr<RoomPartCard> card = node->get<RoomPartCard>();
    const Ptr<RoomPartCard> twinCard = twin->node->get<RoomPartCard>();
    twinCard->qita->setActive(false);
    twinCard->yulanbut->setActive(false);
    twin->dressDef = card->part();
  }
  return carried;
}

}  // namespace game
