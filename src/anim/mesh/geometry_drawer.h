// A drawing aid. It collects straight lines of one colour in one mesh, which is shown for a single frame.
#pragma once
#include "engine/draw/mesh.h"

namespace game {

class GeometryDrawer : public MeshView {
 public:
  void setColor(byte red, byte green, byte blue, byte alpha) {
    r = red;
    g = green;
    b = blue;
    a = alpha;
  }
  void drawLine(Vec3 startPoint, Vec3 endPoint);
  void clear() { ml = make<Mesh>(); }
  void drawText();  // draws a grid around the node in this frame

  void onCreate() override;
  void emit(Batch& batch) override;

  Ref<Mesh> ml;
  Ref<Look> lmat;
  std::string shader = "ZPellix/Geometry";
  float lineSize = 1;  // half the thickness of a line, measured diagonally
  byte r = 1, g = 1, b = 0, a = 1;

 private:
  using Quad = std::array<Vec2, 4>;
  static Quad MakeQuad(Vec2 start, Vec2 end, float size);
  void AddLine(Mesh& mesh, const Quad& quad, bool replacesLast) const;
  void Draw();

  int64_t frameShown_ = -1;
};

}  // namespace game
