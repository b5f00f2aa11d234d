// Gathers the rectangles of one frame into one mesh. A pass is any number of draw calls and then endDrawed(); what it
// made stays readable until the next one begins. Angles are degrees, counter-clockwise; y points up.
#pragma once
#include "anim/mesh/texture_region.h"
#include "engine/draw/mesh.h"

namespace game {

// Four corners a rectangle: lower left, upper left, upper right, lower right.
class MeshBody : public Record {
 public:
  void resetDrawBody();
  void addDrawBody();  // makes room for the next rectangle
  void endDrawBody();  // trims the lists to those written

  // ---- writing the present rectangle
  void addVertices(float x, float y, float width, float height, float rotation);  // turned about its middle
  void addVertices(float x, float y, float originX, float originY, float width, float height, float scaleX,
                   float scaleY, float rotation);
  void addUvs(float u, float v, float u2, float v2);
  void addNormals();
  void addTriangles();
  void addColor32(float alpha);

  int drawIndex = 0;  // rectangles so far
  int bodyIndex = 0;  // the one being written
  int bodyCount = 0;  // there is room for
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
  // The whole region, with its middle at (dx, dy).
  void drawImage(Ref<Look> material, Ref<TextureRegion> region, float dx, float dy, float scaleX, float scaleY,
                 float rotate, float alpha);  // for scripts
  virtual void drawModule(Ref<Look> material, Ref<TextureRegion> region, float dx, float dy, float dwWidth,
                          float dwHeight, float rotate, float alpha);
  virtual void drawModule(Ref<Look> material, Ref<TextureRegion> region, float x, float y, float originX, float originY,
                          float width, float height, float scaleX, float scaleY, float rotation, float alpha);
  virtual void endDrawed();
  virtual void flashMaterial(Ref<Look> material);  // ends a run of rectangles that share it

  Ref<MeshBody> getMeshBody() const { return meshBody; }

  List<Ref<Look>> materialList;  // of each run
  List<Array<int>> meshSub;      // its triangles
  Ref<MeshBody> meshBody = make<MeshBody>();
  Ref<Look> lastMaterial;
  int lastIds = 0;              // where the present run began
  bool isDrawElements = false;  // a pass is under way

 private:
  void beginRectangle(const Ref<Look>& material);
  void finishRectangle(const Ref<Look>& material, const TextureRegion& region, float alpha);
};

// Shows each finished pass on a node. A `MeshView` is both what holds the mesh and what draws it.
class MeshGroupRender : public MeshGroup {
 public:
  MeshGroupRender() = default;
  MeshGroupRender(MeshView* meshRender, MeshView* meshFilter) : meshRender(meshRender), meshFilter(meshFilter) {}
  static Ref<MeshGroupRender> on(Node* node);  // through the node's own view, which it gets if it has none

  void endDrawed() override;
  void setMeshTextures(Ref<Mesh> mesh, List<Ref<Look>> materials);
  void setMesh(Ref<Mesh> mesh, Ref<Look> material) { setMeshTextures(mesh, {material}); }               // for scripts
  void setBaseRender(MeshView* render, MeshView* filter) { meshRender = render, meshFilter = filter; }  // for scripts

  List<Ref<Look>> getMaterials() const { return sharedMaterials; }
  MeshView* getMeshRenderer() const { return meshRender.get(); }
  MeshView* getMeshFilter() const { return meshFilter.get(); }  // for scripts

  Ptr<MeshView> meshRender, meshFilter;
  List<Ref<Look>> sharedMaterials;
  Ref<Mesh> mesh1 = make<Mesh>();
};

}  // namespace game
