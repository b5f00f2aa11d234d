// Sparks under the finger: the templates "ClickDown" and "ClickDrag". Both destroy themselves.
#pragma once
#include "engine/particles/particles.h"

namespace game {

class ClickDownShow : public Component {
 public:
  void onCreate() override;
  void onStart() override;

  List<Ptr<Particles>> particles;
};

// The trail behind a finger. Whoever has created it has to move it.
class ClickDragShow : public Component {
 public:
  void End();  // call it when the finger is lifted; the trail then fades

  void onCreate() override;
  void onStart() override;

  List<Ptr<Particles>> particles;
};

// Gives the particles on its node a fixed place in the order of drawing: by default above everything.
class ControlParticle : public Component {
 public:
  void onStart() override;
  void onFrame() override;

  int renderQueue = 30000;
  bool runOnlyOnce = false;
  Ptr<Renderer> renderer;
};

}  // namespace game
