/*
 * Turns lines into flat rectangles of four corners and six indices in `ml`. Draw() hands that mesh
 * to the base view and notes the frame; clear() starts a new mesh instead of emptying the one on
 * view.
 */
#include "anim/mesh/geometry_drawer.h"

#include "engine/scene/clock.h"

namespace game {

void GeometryDrawer::onCreate() {
  clear();
  lmat = make<Look>();
  lmat->shader = shader;
  setColor(1, 1, 0, 1);
}

GeometryDrawer::Quad GeometryDrawer::MakeQuad(Vec2 start, Vec2 end, float size) {
  const Vec2 aside{size, size};
  return {start + aside, start - aside, end + aside, end - aside};
}

void GeometryDrawer::AddLine(Mesh& mesh, const Quad& quad, bool replacesLast) const {
  mesh.parts.resize(1);
  // After three lines the mesh holds four rectangles: drawLine() writes its line twice, and the
  // next line overwrites the second copy.
  const size_t kept = mesh.vertices.size() / 4 - (replacesLast && !mesh.vertices.empty() ? 1 : 0);
  mesh.vertices.resize(4 * kept);
  mesh.colours.resize(4 * kept);
  mesh.parts[0].resize(6 * kept);

  mesh.vertices.insert(mesh.vertices.end(), quad.begin(), quad.end());
  mesh.colours.insert(mesh.colours.end(), quad.size(), {r, g, b, a});
  for (const int corner : {0, 1, 2, 1, 3, 2}) mesh.parts[0].push_back(4 * int(kept) + corner);
}

void GeometryDrawer::drawLine(Vec3 startPoint, Vec3 endPoint) {
  const Quad quad = MakeQuad(startPoint, endPoint, lineSize);
  AddLine(*ml, quad, true);
  AddLine(*ml, quad, false);
}

void GeometryDrawer::drawText() {
  constexpr float reach = 400, step = 80;
  clear();
  for (float k = -reach; k <= 0; k += step) drawLine({-reach, k}, {reach, k});
  for (float k = -reach; k <= 0; k += step) drawLine({k, -reach}, {k, reach});
  Draw();
}

void GeometryDrawer::Draw() {
  mesh = ml;
  looks = {lmat};
  frameShown_ = Clock::frame();
}

void GeometryDrawer::emit(Batch& batch) {
  // The view keeps its mesh, so only this comparison makes it vanish after the frame of the last
  // Draw().
  if (frameShown_ == Clock::frame()) MeshView::emit(batch);
}

}  // namespace game
