/*
 * Starts a still and a playing animation, colours the grid and lines up five sample shapes, each
 * on a copied holder of its own.
 */
#include "devtools/gallery/mesh_page.h"

#include "engine/template/template.h"

namespace game {

void MeshPage::onStart() {
  still->setActionFrame(0, 3);
  playing->player->setCenterRotateMode(false);
  playing->setAction(0, -1);
  grid->setColor(231, 127, 155, 255);

  addShape(-280)->initLine({-40, -70}, {40, 70});
  addShape(-140)->initSolidSector({-40, -50}, 120, 10, 70, 8, true, 1, 1, {});
  addShape(20)->initSolidSector({}, 70, 0, 360, 8, false, 1, 0.6f, {});
  // This holder stays at 0, and the centre given to the drawing call moves the shape to 180
  // instead.
  addShape(0)->drawYuan({180, 0}, 60, 1, 24);
  Shape* box = addShape(270);
  box->initfillRect({}, 40, 90);
  box->drawfillRect({}, 40, 90);
}

Shape* MeshPage::addShape(float x) {
  Node* holder = addChild(shapes.get(), templateNode("Prefabs/shape"));
  holder->setPosition({x, 0});
  return holder->get<Shape>();
}

}  // namespace game
