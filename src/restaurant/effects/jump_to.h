// Moves its node to a point of the parent, in hops.
#pragma once
#include "engine/scene/node.h"

namespace game {

class JumpTo : public Component {
 public:
  using jumpover = std::function<void(int code)>;

  // ---- jump_to.cpp
  // Starts a jump that takes `time` seconds. `lowers`: each hop is lower than the one before.
  void creat(Vec3 target, float height, int hops, float time, bool lowers, bool startsSlowly);
  void logic();  // called by the owner in every frame
  void onFrame() override;

  bool overflag = false;  // whether it has arrived
  float _elapsed = 0, _duration = 0;
  // Called on arrival. If it is set, the component calls `logic` itself, and destroys its node on arrival.
  jumpover mycallback;

 private:
  void hop(float share);

  Vec3 _delta, _deltacha;             // the target; cha, "difference": from the start to the target
  Vec3 _startPosition, _previousPos;  // if other code moves the node meanwhile, the start moves with it
  float _height = 0, _heightback = 0;
  int _jumps = 1;
  float lastRise = 0, riseBefore = 0;  // height above the start, in the last two frames
  bool initleflag = false, shuijianflag = false, jiasuflag = false;
};

}  // namespace game
