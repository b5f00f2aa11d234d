// The gallery's page of what is drawn as a mesh or from lines.
#pragma once
#include "anim/dov/dov_nodes.h"
#include "anim/mesh/geometry_drawer.h"
#include "anim/mesh/shape.h"

namespace game {

class MeshPage : public Component {
 public:
  Ptr<UIDovPlayer2> still;
  Ptr<SpriteDovPlayer> playing;
  Ptr<GeometryDrawer> grid;
  Ptr<Node> shapes;

  void onStart() override;
  void onFrame() override { grid->drawText(); }

 private:
  Shape* addShape(float x);
};

}  // namespace game
