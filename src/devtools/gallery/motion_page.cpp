/*
 * Keeps a star flying, renders a camera's view into a picture and puts a dropped sweet on a plate.
 */
#include "devtools/gallery/motion_page.h"

#include "engine/motion/sequence.h"
#include "engine/particles/particles.h"

namespace game {

void MotionPage::onStart() {
  fly();
  takePhoto();
}

void MotionPage::fly() {
  Node* flying = star.get();
  // The two scalings of 1.2 seconds add up to the 2.4 of the flight, and the last step starts the
  // next round.
  Sequence::on(flying)
      .along(flying, star->get<Waypoints>()->points, 2.4f)
      .together()
      .scale(flying, 1.5f, 1.2f)
      .together(1.2f)
      .scale(flying, 1, 1.2f)
      .call([this] { fly(); });
}

void MotionPage::takePhoto() {
  const auto film = make<Target>(photo->width(), photo->height());
  camera->setTarget(film);
  camera->render();
  photo->setTexture(film);
}

void GallerySweet::droppedOn(Node* surface) {
  if (surface && surface->name == "Plate") {
    surface->child<Sprite>("Served")->setSprite(node->child<Sprite>("Sweet")->sprite());
    for (Particles* sparks : surface->all<Particles>()) sparks->play();
  }
  // Runs for every drop, also beside the plate or on nothing.
  DragItem::droppedOn(surface);
}

}  // namespace game
