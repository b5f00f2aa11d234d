/*
 * Sets up a scene apart from the visible one and turns what its camera sees into pixels. `open`
 * makes the stage, `addHolder` gives it a scaled parent for pieces, and `aim` gives the camera a
 * new target. `takeAndClose` reads that target, so a frame has to be drawn between the two.
 */
#include "restaurant/decoration/blueprints/layout_stage.h"

#include "resources/res_manager.h"
#include "restaurant/grid/pmap.h"

namespace game::LayoutStage {

Node* open() {
  Node* stage = ResManager::getGameObject("allpre", "otherroot");
  const Vec3 place = stage->position();
  stage->setPosition({-place.x, -place.y, place.z});
  cameraOf(stage)->depth = 0;
  cameraOf(stage)->viewHeight = Layouts::viewHeight;
  return stage;
}

Camera* cameraOf(const Node* stage) { return stage->child<Camera>("Camera"); }

Node* addHolder(Node* stage, const Layouts::Framing& framing) {
  Node* holder = ResManager::getGameObject("allpre", "umod");
  holder->setParent(stage);
  holder->setPosition({});
  holder->setScale({framing.scale, framing.scale, 1});
  return holder;
}

Vec2 middleOf(const Layouts::Framing& framing) {
  return PMap::getpos45by90(framing.cellX, framing.cellY) + framing.shift;
}

void aim(Camera& camera, int width, int height) { camera.setTarget(make<Target>(width, height)); }

Pixels takeAndClose(Camera& camera) {
  const Ref<Target> target = camera.target();
  Pixels picture = target->read({0, 0, float(target->width()), float(target->height())});
  // Destroys from the root, so the holder and its pieces go together with the camera; pointers to
  // them are dead afterwards.
  destroy(camera.root());
  return picture;
}

}  // namespace game::LayoutStage
