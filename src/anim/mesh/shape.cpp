/*
 * Builds outlines from child nodes that each carry one `Line`. The init calls remove the old
 * children and record the new pieces in `linelist`, in corner order; the draw calls only
 * reposition those recorded pieces, so they need an init call of the same kind first. drawYuan()
 * works differently: it rebuilds its pieces at every call, leaves them out of the list and moves
 * the node itself.
 */
#include "anim/mesh/shape.h"

#include "resources/res_manager.h"

namespace game {

// ---- pieces

void Shape::removePieces() {
  // Goes through the children and not through `linelist`, because the pieces of drawYuan() are not
  // in the list. Other children of the node are destroyed as well.
  for (Node* child : node->children()) destroy(child);
  linelist.clear();
}

Line* Shape::newPiece() const {
  Node* piece = ResManager::getGameObject("allpre", "line");
  piece->setParent(node.get());
  piece->setScale(1);
  return piece->get<Line>();
}

void Shape::addline(Vec3 from, Vec3 to, int width) {
  linelist.add(newPiece());
  linelist.last()->setpoint(from, to, width);
}

void Shape::initPoly(const Points& corners, int width) {
  for (size_t i = 0; i < corners.size(); ++i) addline(corners[i], corners[(i + 1) % corners.size()], width);
}

void Shape::drawPoly(const Points& corners) {
  // The number of corners must match that of the init call, so `segments` and `drawLineToCenter`
  // have to stay the same.
  for (size_t i = 0; i < corners.size(); ++i)
    linelist[long(i)]->setpoint(corners[i], corners[(i + 1) % corners.size()], 1);
}

void Shape::setdepth(int depth) {
  for (const Ptr<Line>& piece : linelist) piece->setdepth(depth);
}

// ---- lines and boxes

void Shape::initLine(Vec3 from, Vec3 to) {
  removePieces();
  addline(from, to, 1);
}

void Shape::drawLine(Vec3 from, Vec3 to) {
  for (const Ptr<Line>& piece : linelist) piece->setpoint(from, to, 1);
}

void Shape::initfillRect(Vec3, int, int h) {
  removePieces();
  linelist.add(newPiece());
  linelist.last()->setpoint({}, h, h);
}

void Shape::drawfillRect(Vec3 center, int w, int h) {
  for (const Ptr<Line>& piece : linelist) piece->setpoint(center, w, h);
}

// ---- circles and sectors

static Vec2 onCircle(float degrees, float radius) { return Placing::of({}, degrees, {1, 1, 1})({radius, 0}); }

// Returns the corners of a sector's outline. Without `throughCenter` the last point of the arc is left out, because in
// a whole circle it is the same as the first.
static std::vector<Vec3> sectorOutline(Vec2 center, float radius, float from, float span, int segments,
                                       bool throughCenter, Vec2 scale) {
  std::vector<Vec3> points;
  // A sector of 90 degrees in 4 segments through the centre has arc points at 0, 22.5, 45, 67.5
  // and 90 degrees, plus the centre: six corners and six lines. A whole circle in 4 segments has
  // just 0, 90, 180 and 270.
  const int onArc = segments + (throughCenter ? 1 : 0);
  for (int i = 0; i < onArc; ++i) {
    const Vec2 way = onCircle(from + span * float(i) / float(segments), radius);
    points.emplace_back(center.x + way.x * scale.x, center.y + way.y * scale.y);
  }
  if (throughCenter) points.emplace_back(center);
  return points;
}

void Shape::initSolidSector(Vec3 center, float radius, float angle, float angle0, int segments, bool drawLineToCenter,
                            float scaleX, float scaleY, Colour) {
  removePieces();
  initPoly(sectorOutline(center, radius, angle, angle0, segments, drawLineToCenter, {scaleX, scaleY}), 1);
}

void Shape::drawSolidSector(Vec3 center, float radius, float angle, float angle0, int segments, bool drawLineToCenter,
                            float scaleX, float scaleY, Colour) {
  drawPoly(sectorOutline(center, radius, angle, angle0, segments, drawLineToCenter, {scaleX, scaleY}));
}

void Shape::drawYuan(Vec3 centre, int radius, int width, int pieces) {
  removePieces();
  node->setPosition(centre);
  // Whole-number division rounds the angle down: with 7 pieces corner 1 lies at 51 degrees. Corner
  // 7 is still exactly 360, so the circle closes.
  const auto corner = [&](int j) { return Vec3(onCircle(float(j * 360 / pieces), float(radius))); };
  for (int j = 0; j < pieces; ++j) newPiece()->setpoint(corner(j), corner(j + 1), width);
}

}  // namespace game
