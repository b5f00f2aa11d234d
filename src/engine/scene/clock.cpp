#include "engine/scene/clock.h"

#include <time.h>

#include <atomic>
#include <chrono>
#include <cmath>
#include <thread>

#include "engine/core/failure.h"
#include "engine/scene/pace.h"

namespace game {

using Steady = std::chrono::steady_clock;

namespace {
struct ClockState {
  Steady::time_point begin = Steady::now();
  Steady::time_point due = begin;
  std::atomic<double> time = 0;
  float frameTime = 1.0f / kFramesPerSecond;
  int64_t frame = 0;
  int fps = kFramesPerSecond;
  int shareForRules = 0;  // rises by 31 each frame; a frame in which it reaches `fps` counts for the rules
  bool isForRules = true;
  bool hurried = false;
  bool late = false;       // the last frame was late by a whole frame or more
  bool draws = true;       // whether this frame is drawn
  int withoutPicture = 0;  // successive frames that weren't drawn
  Steady::time_point drawingBegan;
  double drawingTakes = 0;           // duration of the last drawing, in frames
  int64_t startMs = 0;               // now() at game time 0, if the clock runs with the frames
  std::atomic<int64_t> frameMs = 0;  // now(), if the clock runs with the frames; else 0
};
ClockState& clockState() {
  static ClockState state;
  return state;
}
int64_t millisecondsOf(clockid_t clock) {
  timespec time{};
  clock_gettime(clock, &time);
  return int64_t(time.tv_sec) * 1000 + time.tv_nsec / 1'000'000;
}
std::atomic<bool> followsDevice = false;
// The device's time when the game started, plus what has passed since, also while the device slept. So it doesn't jump
// if somebody sets the device's clock.
int64_t deviceNow() {
  static const int64_t start = millisecondsOf(CLOCK_REALTIME) - millisecondsOf(CLOCK_BOOTTIME);
  return followsDevice ? millisecondsOf(CLOCK_REALTIME) : start + millisecondsOf(CLOCK_BOOTTIME);
}
}  // namespace

int64_t Clock::now() {
  const int64_t frameMs = clockState().frameMs;
  return frameMs ? frameMs : deviceNow();
}
void Clock::followDevice() { followsDevice = true; }
double Clock::time() { return clockState().time; }
float Clock::frameTime() { return clockState().frameTime; }
int64_t Clock::frame() { return clockState().frame; }
double Clock::sinceStart() { return std::chrono::duration<double>(Steady::now() - clockState().begin).count(); }
int Clock::fps() { return clockState().fps; }
void Clock::setFps(int framesPerSecond) { clockState().fps = framesPerSecond; }

void Clock::runWithFrames(int64_t start) {
  ClockState& state = clockState();
  state.frameMs = start ? start : deviceNow();
  state.startMs = state.frameMs - int64_t(state.time * 1000);
}
bool Clock::runsWithFrames() { return clockState().frameMs != 0; }
void Clock::dontWait() { clockState().hurried = true; }

void Clock::jump(int64_t milliseconds) {
  if (!runsWithFrames()) fail("only a clock that runs with the frames can jump");
  clockState().startMs += milliseconds;
  clockState().frameMs += milliseconds;
}

void Clock::nextFrame() {
  ClockState& state = clockState();
  ++state.frame;
  state.shareForRules += kFramesPerSecond;
  state.isForRules = state.shareForRules >= state.fps;
  state.shareForRules %= state.fps;
  if (runsWithFrames()) {
    state.frameTime = 1.0f / float(state.fps);
    state.time += 1.0 / state.fps;
    state.frameMs = state.startMs + int64_t(state.time * 1000);
    return;
  }
  const double now = sinceStart();
  state.frameTime = float(std::min(now - state.time, 0.1));
  state.time = now;
}

void Clock::waitForNextFrame() {
  constexpr int kForgiven = 8;  // frames; after a longer delay the game doesn't try to catch up
  ClockState& state = clockState();
  if (state.hurried) return;
  const std::chrono::nanoseconds frame(1'000'000'000 / state.fps);
  state.due += frame;
  const auto now = Steady::now();
  if (state.draws) state.drawingTakes = double((now - state.drawingBegan).count()) / double(frame.count());
  if (now - state.due > kForgiven * frame) state.due = now;
  state.late = now - state.due >= frame;
  std::this_thread::sleep_until(state.due);
}

Pace::RulesFrame::RulesFrame() : frameTime_(clockState().frameTime) {
  ClockState& state = clockState();
  state.frameTime *= float(std::max(state.fps, kFramesPerSecond)) / kFramesPerSecond;
}
Pace::RulesFrame::~RulesFrame() { clockState().frameTime = frameTime_; }
Pace::RulesFrame::operator bool() const { return clockState().isForRules; }

// If the game is late, skips as many pictures as the last drawing took frames. More would help little: then the game's
// own steps are slow.
bool Pace::hasTimeToDraw() {
  constexpr double kMostWithout = 5;
  ClockState& state = clockState();
  const int spared = int(std::min(std::round(state.drawingTakes), kMostWithout));
  state.draws = !state.late || state.withoutPicture >= spared;
  state.withoutPicture = state.draws ? 0 : state.withoutPicture + 1;
  state.drawingBegan = Steady::now();
  return state.draws;
}

}  // namespace game
