// An item that a finger can drag and drop on something else. Its node needs a collider. In a list only a movement
// across the list's axis drags the item; one along the axis scrolls.
#pragma once
#include "engine/scene/node.h"

namespace game {

class DragItem : public Component {
 public:
  bool interactable = true;
  bool dragCopy = false;  // whether the item stays, and a copy with the same parent is dragged

  bool dragging() const { return dragging_; }
  bool isCopy() const { return isCopy_; }

  // Returns the item that follows the finger: this one or its copy, or null if it can't be dragged. It gets a panel in
  // front of everything around it, which isn't clipped.
  virtual DragItem* startDragging();
  // Called on the dragged item. `surface` is the node that the finger would touch there, or null. A copy is destroyed,
  // an item returns to its place.
  virtual void droppedOn(Node* surface);

  void follow(Vec2 way);  // called by the touch system; `way` is in the world's units
  void onHide() override;

 private:
  void lift();
  void goHome();

  Vec3 home_;
  Ptr<Component> addedPanel_;
  int ownPanelDepth_ = 0;
  bool dragging_ = false;
  bool isCopy_ = false;
};

}  // namespace game
