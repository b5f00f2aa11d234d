#include "app/share_clock.h"

#include <chrono>
#include <climits>
#include <thread>

#include "engine/scene/clock.h"
#include "engine/scene/common_clock.h"
#include "engine/scene/scene.h"
#include "net/client_helper.h"
#include "net/tcp_link.h"
#include "requests/login.h"

namespace game {

// What is on its way to the server takes real time, so the game mustn't run far ahead of it.
static bool waitsForServer() {
  return !NetSender::isOnlogin || NetSender::isReLogining || !ClientHelper::getInstance()->isAllAnswered();
}

void shareClock(const std::string& file) {
  static CommonClock clock(file);
  Clock::runWithFrames(clock.now());
  Clock::hurry();
  longestSilence = INT_MAX;  // on a busy machine real time passes quickly between two heartbeats
  clock.reach(clock.now());
  Loop::at(Loop::last, [] {
    clock.reach(Clock::now());
    if (waitsForServer()) std::this_thread::sleep_for(std::chrono::milliseconds(1));
  });
}

}  // namespace game
