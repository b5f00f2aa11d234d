// Sparks under the finger: the templates "ClickDown" and "ClickDrag". Both take themselves away.
#pragma once
#include "engine/particles/particles.h"

namespace game {

class ClickDownShow : public Component {
 public:
  void onCreate() override;
  void onStart() override;

  List<Ptr<Particles>> particles;
};

// The trail behind a finger; whoever made it moves it.
class ClickDragShow : public Component {
 public:
  void End();  // the finger is lifted: what is left fades

  void onCreate() override;
  void onStart() override;

  List<Ptr<Particles>> particles;
};

// Keeps the particles of its node at a fixed place in the order of drawing: by default over everything.
class ControlParticle : public Component {
 public:
  void onStart() override;
  void onFrame() override;

  int renderQueue = 30000;
  bool runOnlyOnce = false;
  Ptr<Renderer> renderer;
};

}  // namespace game
