// Calls for later, or for another thread. All of them may be asked for from any thread; they outlive scenes, so one
// that needs a thing holds it by its `Ptr`.
#pragma once
#include <functional>

namespace game {

using PostEvent = std::function<void()>;

namespace Loom {

inline int maxThreads = 512;

// Before the hooks of the next frame, or of the first one after `time` seconds of game time.
void QueueOnMainThread(PostEvent action, float time = 0);
// On a thread of its own, for bytes and files only: it may not even copy a record. Waits while `maxThreads` run.
void RunAsync(PostEvent action);  // for scripts

}  // namespace Loom

// These run after a frame's hooks.
namespace PellixRunnable {

inline constexpr int runDelay = 5;

void postRunnable(PostEvent even);                   // in order, one in `runDelay` frames
void postRunnableIm(PostEvent even);                 // in order, one a frame
void postRunnableDelay(PostEvent even, int timeMM);  // once more than that has passed on the device's clock

}  // namespace PellixRunnable

}  // namespace game
