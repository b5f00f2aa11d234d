#include "engine/touch/drag_item.h"

#include "engine/draw/panel.h"

namespace game {

// Added to the depth of the panel, so that a dragged item is in front of the lists and frames of its screen.
static constexpr int kCarriedHeight = 1000;

DragItem* DragItem::startDragging() {
  if (!interactable || dragging_) return nullptr;
  DragItem* carried = this;
  if (dragCopy) {
    Node* twin = addChild(node->parent(), node.get());
    twin->setPosition(node->position());
    twin->setRotation(node->rotation());
    twin->setScale(node->scale());
    carried = twin->get<DragItem>();
    carried->isCopy_ = true;
  }
  carried->lift();
  return carried;
}

void DragItem::lift() {
  dragging_ = true;
  home_ = node->position();
  const Panel* around = Panel::of(node.get());
  const int depth = around ? around->depth() : 0;
  if (!node->get<Panel>()) addedPanel_ = node->add<Panel>();
  Panel* panel = node->get<Panel>();
  ownPanelDepth_ = panel->depth();
  panel->setDepth(depth + kCarriedHeight);
  panel->unclipped = true;
}

void DragItem::follow(Vec2 way) { node->setWorldPosition(node->worldPosition() + Vec3(way)); }

void DragItem::droppedOn(Node* surface) { goHome(); }

void DragItem::onHide() { goHome(); }

void DragItem::goHome() {
  if (!dragging_) return;
  dragging_ = false;
  if (isCopy_) return destroy(node.get());
  node->setPosition(home_);
  if (Panel* panel = node->get<Panel>()) {
    panel->setDepth(ownPanelDepth_);
    panel->unclipped = false;
  }
  destroy(addedPanel_.get());
}

}  // namespace game
