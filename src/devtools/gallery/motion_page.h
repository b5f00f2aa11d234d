// The gallery's page of things that move: carried, turned, sent on their way, filmed.
#pragma once
#include "engine/draw/camera.h"
#include "engine/draw/picture.h"
#include "engine/touch/drag_item.h"

namespace game {

class MotionPage : public Component {
 public:
  Ptr<Node> star;      // flies along its waypoints and back
  Ptr<Camera> camera;  // of a stage that is never on the screen
  Ptr<Picture> photo;

  void takePhoto();

  void onStart() override;

 private:
  void fly();
};

// A sweet that can be dragged. Dropped on the node "Plate", it is shown there.
class GallerySweet : public DragItem {
 public:
  void droppedOn(Node* surface) override;
};

}  // namespace game
