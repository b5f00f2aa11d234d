// The game's own scenes, inside one scene of the engine. One is shown at a time, and each consists of layers.
#pragma once
#include "engine/draw/widget.h"

namespace game {

class MuScene : public Component {
 public:
  virtual void iinit() {}  // called when it is shown for the first time
  virtual void clear() {}  // called when it is left, after stop()
  virtual void stop() {}
  virtual void restart() {}  // called when it is shown again

  Ptr<Widget> widget;
  bool initover = false;  // the scene sets this when iinit() needn't be called again
};

class MuLayer : public Component {
 public:
  virtual void iinit(MuScene* scene) {}
  virtual void clear() {}
  virtual void restart() {}

  int width = 0, height = 0, x = 0, y = 0;
  bool initover = false;  // whether it is ready for its frames
};

}  // namespace game
