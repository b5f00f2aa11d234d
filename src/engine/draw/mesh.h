// Free shapes: snow, trails, effects.
#pragma once
#include "engine/draw/drawing.h"

namespace game {

struct Mesh : Record {
  std::vector<Vec2> vertices;
  std::vector<Vec2> places;             // texture coordinates, origin bottom left
  std::vector<Pixel> colours;           // not multiplied by alpha; white if missing
  std::vector<std::vector<int>> parts;  // three indices a triangle; each part is drawn with a look of its own
  void clear();
};

class MeshView : public Renderer {
 public:
  Ref<Mesh> mesh;
  List<Ref<Look>> looks;  // one for each part; parts without one use the last

  Ref<Look> sharedLook() const override { return looks.empty() ? nullptr : looks[0]; }
  void emit(Batch& batch) override;
};

}  // namespace game
