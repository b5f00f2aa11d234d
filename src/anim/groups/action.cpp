/*
 * Reads an action as a list of frame references with their times, and finds a frame by index or by
 * time.
 */
#include "anim/groups/action.h"

#include <numeric>

#include "anim/groups/group_file.h"

namespace game {

void NAction::read(int number, JavaReader& in, const GroupFile& data) {
  id = number;
  in.readByte();
  const int count = in.readShort();
  frames = Array<Ref<Frame>>(count);
  lastTime = Array<int16_t>(count);
  for (int i = 0; i < count; ++i) {
    // The file stores pairs of frame index and time, so the group's frames must be read before its
    // actions.
    frames[i] = data.frames[in.readShort()];
    lastTime[i] = in.readShort();
  }
}

Ref<Frame> NAction::getFrame(int frameIndex) const {
  return frameIndex >= 0 && frameIndex < frames.size() ? frames[frameIndex] : nullptr;
}

Ref<Frame> NAction::getFrameByTime(int frameDur) const { return frameAfter(frameDur * CTSys::FRAME_PER_MM); }

Ref<Frame> NAction::frameAfter(int milliseconds) const {
  const auto& times = lastTime.raw();
  const int whole = std::accumulate(times.begin(), times.end(), 0);
  int left = milliseconds;
  // The time wraps round the whole length. With times 100 and 50, 170 ms becomes 20 and gives the
  // first frame, while 120 gives the second. A length of 0 skips the division and ends in null.
  if (whole != 0 && left >= whole) left %= whole;
  for (int i = 0; i < frames.size(); ++i) {
    left -= lastTime[i];
    if (left < 0) return frames[i];
  }
  return nullptr;
}

void NAction::clear() {
  frames = {};
  lastTime = {};
}

}  // namespace game
