#include "anim/mesh/shape.h"

#include "resources/res_manager.h"

namespace game {

// ---- pieces

void Shape::removePieces() {
  for (Node* child : node->children()) destroy(child);
  linelist.clear();
}

Line* Shape::newPiece() const {
  Node* piece = ResManager::getGameObject("allpre", "line");
  piece->setParent(node.get());
  piece->setScale(1);
  return piece->get<Line>();
}

void Shape::addline(Vec3 b0, Vec3 b1, int lw) {
  linelist.add(newPiece());
  linelist.last()->setpoint(b0, b1, lw);
}

void Shape::initPoly(const Points& poli, int lw) {
  for (size_t i = 0; i < poli.size(); ++i) addline(poli[i], poli[(i + 1) % poli.size()], lw);
}

void Shape::drawPoly(const Points& poli) {
  for (size_t i = 0; i < poli.size(); ++i) linelist[long(i)]->setpoint(poli[i], poli[(i + 1) % poli.size()], 1);
}

void Shape::setdepth(int dp) {
  for (const Ptr<Line>& piece : linelist) piece->setdepth(dp);
}

// ---- lines and boxes

void Shape::initLine(Vec3 b0, Vec3 b1) {
  removePieces();
  addline(b0, b1, 1);
}

void Shape::drawLine(Vec3 b0, Vec3 b1) {
  for (const Ptr<Line>& piece : linelist) piece->setpoint(b0, b1, 1);
}

void Shape::initfillRect(Vec3, int, int h) {
  removePieces();
  linelist.add(newPiece());
  linelist.last()->setpoint({}, h, h);
}

void Shape::drawfillRect(Vec3 center, int w, int h) {
  for (const Ptr<Line>& piece : linelist) piece->setpoint(center, w, h);
}

// ---- round ones

static Vec2 onCircle(float degrees, float radius) { return Placing::of({}, degrees, {1, 1, 1})({radius, 0}); }

// Without the way through the middle the arc's last point is left out: in a whole circle it is the first again.
static std::vector<Vec3> sectorOutline(Vec2 center, float radius, float from, float span, int segments,
                                       bool throughCenter, Vec2 scale) {
  std::vector<Vec3> points;
  for (int i = 0; i < segments + (throughCenter ? 1 : 0); ++i) {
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

void Shape::drawYuan(Vec3 yuanxin, int r, int lw, int duan) {
  removePieces();
  node->setPosition(yuanxin);
  const auto corner = [&](int j) { return Vec3(onCircle(float(j * 360 / duan), float(r))); };
  for (int j = 0; j < duan; ++j) newPiece()->setpoint(corner(j), corner(j + 1), lw);
}

}  // namespace game
