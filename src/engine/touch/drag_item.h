// Something that a finger lifts, carries and lets go over something else. Sits on a node with a collider.
// In a list only a movement across the list's axis lifts it; one along the axis scrolls.
#pragma once
#include "engine/scene/node.h"

namespace game {

class DragItem : public Component {
 public:
  bool interactable = true;
  bool dragCopy = false;  // the item stays, and a copy under the same parent travels

  bool dragging() const { return dragging_; }
  bool isCopy() const { return isCopy_; }

  // Gives the one that takes over the finger: this item or its copy; none if it can't be lifted. That one has a panel
  // now, in front of its surroundings and free of their clip windows.
  virtual DragItem* startDragging();
  // On the carried one. `surface` is what the finger would touch there, or none. The copy dies, an item goes home.
  virtual void droppedOn(Node* surface);

  void follow(Vec2 way);  // the touch system's own; in the world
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
