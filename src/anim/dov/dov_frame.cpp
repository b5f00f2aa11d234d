/*
 * Reads the modules and frames of an animation file, draws a frame into a mesh and hands out its
 * collision areas. The paintFrame() overloads fill in defaults and end in the longest one, which
 * asks cornerOf() where a visible module goes. Reading also makes a float version of the collision
 * areas, and the queries work on that. The getCollisionAreas() results share their area objects
 * with the frame, while reformCollisionArea() gives a moved clone.
 */
#include "anim/dov/dov_action_group.h"
#include "common/tool.h"
#include "engine/core/log.h"

namespace game {

// ---- reading

void DovModule::read(int number, JavaReader& in, const GroupFile& data, bool longImageArray) {
  id = number;
  type = in.readByte();
  // This byte lies between the type and the image part, so the flag must match the file, or the
  // fields after it are taken from the wrong bytes.
  if (DovSys::ENABLE_AVATAR) level = in.readByte();
  if (type == TYPE_IMG) readPart(in, data, longImageArray);
}

void DovFrame::read(int number, JavaReader& in, const GroupFile& datas) {
  Frame::read(number, in, datas);
  freelyRotated_ = datas.enableFreeRotate;
  // This list hides the one of the same name in Frame, which keeps the whole numbers as read.
  collides = Areas(Frame::collides.size());
  for (int i = 0; i < collides.size(); ++i) {
    const CollisionArea& whole = *Frame::collides[i];
    collides[i] = make<DovCollisionArea>(float(whole.x), float(whole.y), float(whole.width), float(whole.height));
    collides[i]->type = whole.type;
  }
}

// The base lookup gives null for an index outside the action. Here that is logged as well, and
// callers still have to check for null.
Ref<DovFrame> DovAction::getFrame(int frameIndex) const {
  const Ref<DovFrame> frame = NAction::getFrame(frameIndex).as<DovFrame>();
  if (!frame)
    Log::write(Log::normal,
               "ArrayIndexOutOfBound：" + std::to_string(frameIndex) + "/" + std::to_string(frames.size()));
  return frame;
}

// ---- painting

static Vec2 turnedClockwise(Vec2 point, float degrees) { return Placing::of({}, -degrees, {1, 1, 1})(point); }

void DovFrame::paintFrame(Ref<MeshGroup> mesh, bool centerRotate, float scale) const {
  paintFrame(mesh, 0, centerRotate, scale, scale);
}

void DovFrame::paintFrame(Ref<MeshGroup> mesh, float playerRotate, bool centerRotate, float scaleX,
                          float scaleY) const {
  paintFrame(mesh, playerRotate, centerRotate, false, scaleX, scaleY);
}

void DovFrame::paintFrame(Ref<MeshGroup> mesh, float playerRotate, bool centerRotate, bool forceRotate, float scaleX,
                          float scaleY) const {
  const Vec2 scale{frameScaleX * scaleX, frameScaleY * scaleY};
  const float turn = float(rotateAngle) + playerRotate;
  // If the file has no free rotation and the caller doesn't force it, the count is 0: no module is
  // drawn, but endDrawed() still runs.
  const size_t shown = freelyRotated_ || forceRotate ? size_t(modules.size()) : 0;
  for (size_t i = 0; i < shown; ++i) {
    const DovModule& module = *modules[long(i)].as<DovModule>();
    if (!module.visible || !module.textureRegion) continue;
    const Vec2 corner = cornerOf(i, turn, centerRotate, scale.x);
    mesh->drawModule(module.textureRegion->material, module.textureRegion, corner.x, corner.y, module.halfW,
                     module.halfH, float(module.width), float(module.height), scale.x * moduleScaleX[i],
                     scale.y * moduleScaleY[i], -(turn + moduleFreeRotate[i]), moduleTransparency[i]);
  }
  mesh->endDrawed();
}

// Returns the lower left corner of a module. With `centerRotate` the file's y is used as it is, because such files are
// drawn with y up.
Vec2 DovFrame::cornerOf(size_t place, float turn, bool centerRotate, float scale) const {
  const Module& module = *modules[long(place)];
  const Vec2 at{locx[place], locy[place]}, half{module.halfW, module.halfH};
  // A module 6 high at (10, 20) gives (10, -26): y is negated, and the height is taken off to get
  // from the top edge to the bottom one.
  if (!centerRotate) return {at.x, -at.y - float(module.height)};
  // The middle is turned and scaled, and then the unscaled half size leads back to the corner. For
  // an 8 x 6 module at (10, 20) with no turn and scale 2, the middle (14, 23) becomes (28, 46) and
  // the corner (24, 43).
  return turnedClockwise(at + half, turn) * scale - half;
}

// ---- areas

DovFrame::Areas DovFrame::getCollisionAreas(int start, int end) const {
  // Both ends are included: 2 to 4 gives three areas. The range isn't checked here.
  Areas found(end - start + 1);
  for (int i = 0; i < found.size(); ++i) found[i] = collides[start + i];
  return found;
}

DovFrame::Areas DovFrame::getCollisionAreas(int type) const {
  // Erasing from a copy leaves the frame's own list whole.
  Areas found = collides.copy();
  std::erase_if(found.raw(),
                [type](const AnyRef& area) { return static_cast<DovCollisionArea*>(area.record)->type != type; });
  return found;
}

Ref<DovCollisionArea> DovFrame::getRandomCollisionArea() const {
  return collides.empty() ? nullptr : collides[Tool::getRandom(collides.size())];
}

// The centre is turned about the frame's origin, not about the area itself.
Vec2 DovFrame::getCollisionAreaCenter(int index, float angle) const {
  return turnedClockwise({collides[index]->centerX(), collides[index]->centerY()}, angle);
}

Ref<DovCollisionArea> DovFrame::reformCollisionArea(Ref<DovCollisionArea> area, int offx, int offy) {
  return area->reform(offx, offy);
}

DovFrame::Areas DovFrame::reformCollisionAreas(Areas area, int offx, int offy) {
  Areas moved = area.copy();
  for (Ref<DovCollisionArea>& one : moved) one = reformCollisionArea(one, offx, offy);
  return moved;
}

Ref<DovCollisionArea> DovFrame::getReformedCollisionArea(int index, int offx, int offy) const {
  return reformCollisionArea(collides[index], offx, offy);
}

DovFrame::Areas DovFrame::getReformedCollisionAreas(Ref<DovCollisionArea> staffContentArea) const {
  const Areas moved = getReformedCollisionAreas();
  for (const Ref<DovCollisionArea>& area : moved) {
    // The areas are changed in place, so the call above has to return clones, or the frame's own
    // areas would drift with each call.
    area->x += staffContentArea->centerX();
    area->y += staffContentArea->centerY();
  }
  return moved;
}

DovFrame::Areas DovFrame::getReformedCollisionAreas(int start, int end, int offx, int offy) const {
  return reformCollisionAreas(getCollisionAreas(start, end), offx, offy);
}

}  // namespace game
