// Screens whose data can change at any time look at it every few frames.
#pragma once

namespace game {

// Counts the calls in `delay`, and returns true at every (maxLoop + 2)th one.
inline bool isRefreshDue(int& delay, int maxLoop) {
  ++delay;
  if (delay > maxLoop + 1) delay = 0;
  return delay == 0;
}

}  // namespace game
