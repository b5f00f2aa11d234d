/*
 * Batches textured rectangles into shared vertex lists and splits their triangles into runs of
 * equal material. The first draw call after a finished pass resets the lists. A draw call makes
 * room for its rectangle, closes the previous run if the material differs, and then writes
 * corners, indices, normals, colours and texture positions. endDrawed() closes the last run and
 * trims the lists; MeshGroupRender then copies the result into the mesh that its view shows, with
 * one look for each run.
 */
#include "anim/mesh/mesh_group.h"

#include "engine/values/numbers.h"

namespace game {

// ---- the lists of one pass

void MeshBody::resetDrawBody() {
  Ids = drawIndex = bodyIndex = 0;
  isDrawed = false;
  bodyCount = 1;
  setDrawBody(bodyCount);
}

void MeshBody::addDrawBody() {
  if (!isDrawed) resetDrawBody();
  isDrawed = true;
  bodyIndex = drawIndex++;
  // Room grows from 1 to 2 to 4, so the third rectangle, index 2, is the one that raises it to 4.
  // Resizing keeps what is already written.
  if (bodyIndex == bodyCount) {
    bodyCount *= 2;
    setDrawBody(bodyCount);
  }
}

void MeshBody::endDrawBody() {
  // Five rectangles have room for eight; without the trim three unwritten ones would end up in the
  // mesh.
  setDrawBody(drawIndex);
  isDrawed = false;
}

void MeshBody::setDrawBody(int rectangles) {
  const size_t corners = 4 * size_t(rectangles);
  vertices.resize(corners);
  normals.resize(corners);
  uvs.resize(corners);
  colors.resize(corners);
  triangles.resize(6 * size_t(rectangles));
}

template <class T>
void MeshBody::writeCorners(std::vector<T>& list, const std::array<T, 4>& corners) const {
  for (size_t i = 0; i < corners.size(); ++i) list.at(4 * size_t(bodyIndex) + i) = corners[i];
}

void MeshBody::addVertices(float x, float y, float width, float height, float rotation) {
  addVertices(x, y, width * 0.5f, height * 0.5f, width, height, 1, 1, rotation);
}

void MeshBody::addVertices(float x, float y, float originX, float originY, float width, float height, float scaleX,
                           float scaleY, float rotation) {
  // The origin is the fixed point of turning and scaling, counted from (x, y). With x 10, originX
  // 5, width 20 and no rotation, the fixed point is 15: scale 1 spans 10 to 30, scale 2 spans 5 to
  // 45.
  const Placing place = Placing::of({x + originX, y + originY}, rotation, {scaleX, scaleY, 1});
  const Rect area{-originX, -originY, width, height};
  writeCorners<Vec3>(vertices, {place({area.x, area.y}), place({area.x, area.top()}), place({area.right(), area.top()}),
                                place({area.right(), area.y})});
}

void MeshBody::addUvs(float u, float v, float u2, float v2) {
  // Regions count v from the top, the mesh from the bottom. A region from v 0.25 to v2 0.5 gets
  // 0.5 at its lower corners and 0.75 at its upper ones.
  writeCorners<Vec2>(uvs, {Vec2{u, 1 - v2}, Vec2{u, 1 - v}, Vec2{u2, 1 - v}, Vec2{u2, 1 - v2}});
}

void MeshBody::addNormals() {
  const Vec3 towardsViewer(0, 0, 1);
  writeCorners<Vec3>(normals, {towardsViewer, towardsViewer, towardsViewer, towardsViewer});
}

void MeshBody::addTriangles() {
  // Both triangles run counter-clockwise and share the diagonal from corner 0 to corner 2. The
  // second rectangle gets 4, 7, 6, 6, 5, 4.
  for (const int corner : {0, 3, 2, 2, 1, 0}) triangles.at(size_t(Ids++)) = 4 * bodyIndex + corner;
}

void MeshBody::addColor32(float alpha) {
  constexpr uint8_t full = 254;
  const Pixel colour{full, full, full, toInt<uint8_t>(alpha * full)};
  writeCorners<Pixel>(colors, {colour, colour, colour, colour});
}

// ---- a pass

void MeshGroup::drawImage(Ref<Look> material, Ref<TextureRegion> region, float dx, float dy, float scaleX, float scaleY,
                          float rotate, float alpha) {
  const float width = float(region->regionWidth) * scaleX;
  const float height = float(region->regionHeight) * scaleY;
  // A negative scale gives a negative size, which mirrors the picture about the same middle.
  drawModule(material, region, dx - width * 0.5f, dy - height * 0.5f, width, height, rotate, alpha);
}

void MeshGroup::drawModule(Ref<Look> material, Ref<TextureRegion> region, float dx, float dy, float dwWidth,
                           float dwHeight, float rotate, float alpha) {
  beginRectangle(material);
  meshBody->addVertices(dx, dy, dwWidth, dwHeight, rotate);
  finishRectangle(material, *region, alpha);
}

void MeshGroup::drawModule(Ref<Look> material, Ref<TextureRegion> region, float x, float y, float originX,
                           float originY, float width, float height, float scaleX, float scaleY, float rotation,
                           float alpha) {
  beginRectangle(material);
  meshBody->addVertices(x, y, originX, originY, width, height, scaleX, scaleY, rotation);
  finishRectangle(material, *region, alpha);
}

void MeshGroup::beginRectangle(const Ref<Look>& material) {
  if (!isDrawElements) {
    isDrawElements = true;
    lastIds = 0;
    lastMaterial = nullptr;
    materialList.clear();
    meshSub.clear();
    meshBody->resetDrawBody();
  }
  meshBody->addDrawBody();
  // This must come before the new indices are written, or they would fall into the old run.
  // Materials A, A, B, A give three runs, of 12, 6 and 6 indices, as only neighbours are joined.
  if (lastMaterial && material != lastMaterial) flashMaterial(lastMaterial);
}

void MeshGroup::finishRectangle(const Ref<Look>& material, const TextureRegion& region, float alpha) {
  meshBody->addTriangles();
  meshBody->addNormals();
  meshBody->addColor32(alpha);
  meshBody->addUvs(region.u, region.v, region.u2, region.v2);
  lastMaterial = material;
}

void MeshGroup::flashMaterial(Ref<Look> material) {
  Array<int> run(meshBody->Ids - lastIds);
  for (int& index : run) index = meshBody->triangles.at(size_t(lastIds++));
  meshSub.add(run);
  materialList.add(material);
}

void MeshGroup::endDrawed() {
  if (!isDrawElements) return;
  isDrawElements = false;
  // A run is otherwise closed only by a change of material, so the last one is still open here.
  flashMaterial(lastMaterial);
  meshBody->endDrawBody();
}

// ---- showing it

Ref<MeshGroupRender> MeshGroupRender::on(Node* node) {
  MeshView* view = node->ensure<MeshView>();
  return make<MeshGroupRender>(view, view);
}

void MeshGroupRender::setBaseRender(MeshView* render, MeshView* filter) {
  meshRender = render;
  meshFilter = filter;
}

void MeshGroupRender::endDrawed() {
  // Tested before the base call, which resets the flag. Without a draw call since the last pass,
  // the view keeps its previous mesh.
  if (!isDrawElements) return;
  MeshGroup::endDrawed();
  mesh1->clear();
  mesh1->vertices.assign(meshBody->vertices.begin(), meshBody->vertices.end());
  mesh1->places = meshBody->uvs;
  mesh1->colours = meshBody->colors;
  for (const Array<int>& run : meshSub) mesh1->parts.push_back(run.raw());
  sharedMaterials.raw() = materialList.raw();
  setMeshTextures(mesh1, sharedMaterials);
}

void MeshGroupRender::setMeshTextures(Ref<Mesh> mesh, List<Ref<Look>> materials) {
  if (meshFilter) meshFilter->mesh = mesh;
  if (meshRender) meshRender->looks = materials;
}

}  // namespace game
