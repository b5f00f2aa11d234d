// A sequence of frames, each with its time.
#pragma once
#include "anim/groups/frame.h"

namespace game {

struct CTSys {
  static constexpr int FRAME_PER_MM = 30;  // milliseconds in one step of an animation
};

struct NAction : Record {
  int id = 0;
  Array<Ref<Frame>> frames;
  Array<int16_t> lastTime;  // how long each frame is shown, in ms

  void read(int number, JavaReader& in, const GroupFile& data);

  // Null if the action has no such frame.
  Ref<Frame> getFrame(int frameIndex) const;
  Ref<Frame> getFrameId(int i) const { return getFrame(i); }
  Ref<Frame> getLastFrame() const { return getFrame(frames.size() - 1); }  // for scripts
  Ref<Frame> getFrameByTime(int frameDur) const;  // for scripts; the frame after so many steps of an endless play
  void clear();

 protected:
  Ref<Frame> frameAfter(int milliseconds) const;
};

}  // namespace game
