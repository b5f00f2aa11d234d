// Time. In a test the clock runs with the frames and as fast as the machine allows.
#pragma once
#include <cstdint>

namespace game {

constexpr int kFramesPerSecond = 31;  // game rules count frames: this is a fixed rate, never a cap

class Clock {
 public:
  static int64_t now();        // epoch ms; any thread. Setting the device's clock moves it at the next start only
  static double time();        // seconds of game time, fixed within a frame; any thread
  static float frameTime();    // length of the last frame, at most 0.1
  static int64_t frame();      // number of the running frame
  static double sinceStart();  // real seconds
  static int fps();
  static void setFps(int framesPerSecond);

  static void followDevice();  // for a server, which runs for weeks: from now on its clock may be set

  // A clock that moves only with the frames, beginning at `start` (epoch ms; 0 = the present).
  static void runWithFrames(int64_t start);
  static bool runsWithFrames();
  static void hurry();                     // no waiting between frames
  static void jump(int64_t milliseconds);  // now() leaps ahead, as on a device that slept; time() doesn't

  static void nextFrame();         // the loop's own: begins a frame
  static void waitForNextFrame();  // sleeps until the next one is due
};

}  // namespace game
