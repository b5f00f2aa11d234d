// The game's own scenes, inside one of the engine's: one is shown at a time, and each is made of layers.
#pragma once
#include "engine/draw/widget.h"

namespace game {

class MuScene : public Component {
 public:
  virtual void iinit() {}  // it is shown for the first time
  virtual void clear() {}  // it is left, after stop()
  virtual void stop() {}
  virtual void restart() {}  // it is shown again

  Ptr<Widget> widget;
  bool initover = false;  // set by the scene once iinit() need not come again
};

class MuLayer : public Component {
 public:
  virtual void iinit(MuScene* scene) {}
  virtual void clear() {}
  virtual void restart() {}

  int width = 0, height = 0, x = 0, y = 0;
  bool initover = false;  // ready for its frames
};

}  // namespace game
