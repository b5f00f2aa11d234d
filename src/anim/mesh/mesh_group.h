// Collects the rectangles of one frame in one mesh. A pass is any number of draw calls and then endDrawed(). Its result
// stays readable until the next pass begins. Angles are degrees, counter-clockwise; y points up.
#pragma once
#include "anim/mesh/texture_region.h"
#include "engine/draw/mesh.h"

namespace game {

// The lists of the mesh. Each rectangle has four corners: lower left, upper left, upper right, lower right.
class MeshBody : public Record {
 public:
  void resetDrawBody();
  void addDrawBody();  // makes room for the next rectangle
  void endDrawBody();  // trims the lists to those written

  // ---- writing the current rectangle
  void addVertices(float x, float y, float width, float height, float rotation);  // turned about its middle
  void addVertices(float x, float y, float originX, float originY, float width, float height, float scaleX,
                   float scaleY, float rotation);
  void addUvs(float u, float v, float u2, float v2);
  void addNormals();
  void addTriangles();
  void addColor32(float alpha);

  int drawIndex = 0;  // rectangles so far
  int bodyIndex = 0;  // index of the rectangle that is being written
  int bodyCount = 0;  // rectangles that there is room for
  std::vector<Vec3> vertices;
  std::vector<int> triangles;
  std::vector<Vec3> normals;
  std::vector<Vec2> uvs;
  std::vector<Pixel> colors;
  int Ids = 0;            // indices so far
  bool isDrawed = false;  // a pass is under way

 private:
  void setDrawBody(int rectangles);
  template <class T>
  void writeCorners(std::vector<T>& list, const std::array<T, 4>& corners) const;
};

class MeshGroup : public Record {
 public:
  // Draws the whole region with its middle at (dx, dy).
  void drawImage(Ref<Look> material, Ref<TextureRegion> region, float dx, float dy, float scaleX, float scaleY,
                 float rotate, float alpha);  // for scripts
  virtual void drawModule(Ref<Look> material, Ref<TextureRegion> region, float dx, float dy, float dwWidth,
                          float dwHeight, float rotate, float alpha);
  virtual void drawModule(Ref<Look> material, Ref<TextureRegion> region, float x, float y, float originX, float originY,
                          float width, float height, float scaleX, float scaleY, float rotation, float alpha);
  virtual void endDrawed();
  virtual void flashMaterial(Ref<Look> material);  // ends a run of rectangles that share this material

  Ref<MeshBody> getMeshBody() const { return meshBody; }

  List<Ref<Look>> materialList;  // one for each run of rectangles
  List<Array<int>> meshSub;      // the triangles of each run
  Ref<MeshBody> meshBody = make<MeshBody>();
  Ref<Look> lastMaterial;
  int lastIds = 0;              // index at which the current run begins
  bool isDrawElements = false;  // a pass is under way

 private:
  void beginRectangle(const Ref<Look>& material);
  void finishRectangle(const Ref<Look>& material, const TextureRegion& region, float alpha);
};

// Shows each finished pass on a node. A `MeshView` both holds the mesh and draws it.
class MeshGroupRender : public MeshGroup {
 public:
  MeshGroupRender() = default;
  MeshGroupRender(MeshView* meshRender, MeshView* meshFilter) : meshRender(meshRender), meshFilter(meshFilter) {}
  static Ref<MeshGroupRender> on(Node* node);  // with the node's `MeshView`, which is added if there is none

  void endDrawed() override;
  void setMeshTextures(Ref<Mesh> mesh, List<Ref<Look>> materials);
  void setMesh(Ref<Mesh> mesh, Ref<Look> material) { setMeshTextures(mesh, {material}); }  // for scripts
  void setBaseRender(MeshView* render, MeshView* filter);                                  // for scripts

  List<Ref<Look>> getMaterials() const { return sharedMaterials; }
  MeshView* getMeshRenderer() const { return meshRender.get(); }
  MeshView* getMeshFilter() const { return meshFilter.get(); }  // for scripts

  Ptr<MeshView> meshRender, meshFilter;
  List<Ref<Look>> sharedMaterials;
  Ref<Mesh> mesh1 = make<Mesh>();
};

}  // namespace game
