// Moves its node to a point of the parent, in hops.
#pragma once
#include "engine/scene/node.h"

namespace game {

class JumpTo : public Component {
 public:
  using jumpover = std::function<void(int code)>;

  // ---- jump_to.cpp
  // Takes so many seconds. `lowers`: each hop is lower than the one before.
  void creat(Vec3 target, float height, int hops, float time, bool lowers, bool startsSlowly);
  void logic();  // its owner calls it in every frame
  void onFrame() override;

  bool overflag = false;  // it has arrived
  float _elapsed = 0, _duration = 0;
  jumpover mycallback;  // with one it steps itself, and its node is destroyed at the end

 private:
  void hop(float share);

  Vec3 _delta, _deltacha;             // the target; cha, "difference": the way there
  Vec3 _startPosition, _previousPos;  // the start moves along if somebody else moves the node
  float _height = 0, _heightback = 0;
  int _jumps = 1;
  float lastRise = 0, riseBefore = 0;  // above the start, in the last two steps
  bool initleflag = false, shuijianflag = false, jiasuflag = false;
};

}  // namespace game
