// Runs calls later on the main thread. Any thread may ask for this. The calls survive scene changes, so a call that
// uses a thing must hold it by a `Ptr`.
#pragma once
#include <functional>

namespace game {

using PostEvent = std::function<void()>;

namespace Loom {

// Runs `action` before the hooks of the next frame, or of the first frame after `time` seconds of game time.
void QueueOnMainThread(PostEvent action, float time = 0);
void RunAsync(PostEvent action);  // for scripts; in the next frame, because they can use only the main thread

}  // namespace Loom

// Run calls on the main thread, after a frame's hooks.
namespace PellixRunnable {

inline constexpr int runDelay = 5;

void postRunnable(PostEvent even);                   // in order, one every `runDelay` frames
void postRunnableIm(PostEvent even);                 // in order, one a frame
void postRunnableDelay(PostEvent even, int timeMM);  // when more than `timeMM` ms have passed on the device's clock

}  // namespace PellixRunnable

}  // namespace game
