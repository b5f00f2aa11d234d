// Time. In a test the clock moves with the frames, which run as fast as the machine allows.
#pragma once
#include <cstdint>

namespace game {

constexpr int kFramesPerSecond = 31;  // a fixed rate, because the game's rules count frames

class Clock {
 public:
  // Epoch ms; any thread. If somebody sets the device's clock, this follows at the next start only.
  static int64_t now();
  static double time();        // seconds of game time, fixed within a frame; any thread
  static float frameTime();    // seconds that the last frame took, at most 0.1
  static int64_t frame();      // number of the running frame
  static double sinceStart();  // real seconds since the start
  static int fps();
  static void setFps(int framesPerSecond);

  // For a server, which runs for weeks: from now on now() follows when the device's clock is set.
  static void followDevice();

  // From now on the clock moves only with the frames, beginning at `start` (epoch ms; 0 = the present).
  static void runWithFrames(int64_t start);
  static bool runsWithFrames();
  static void dontWait();                  // no waiting between frames
  static void jump(int64_t milliseconds);  // now() jumps ahead, as on a device that slept; time() doesn't

  static void nextFrame();         // called by the main loop: begins a frame
  static void waitForNextFrame();  // sleeps until the next frame is due
};

}  // namespace game
