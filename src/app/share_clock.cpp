#include "app/share_clock.h"

#include <chrono>
#include <climits>
#include <thread>

#include "engine/scene/clock.h"
#include "engine/scene/common_clock.h"
#include "engine/scene/scene.h"
#include "net/tcp_link.h"
#include "requests/client_helper.h"
#include "requests/login.h"

namespace game {

// Whether the game waits for the server. Requests take real time, so the game's clock mustn't run far ahead meanwhile.
static bool waitsForServer() {
  return !NetSender::isOnlogin || NetSender::isReLogining || !ClientHelper::getInstance()->isAllAnswered();
}

void shareClock(const std::string& file) {
  static CommonClock clock(file);
  Clock::runWithFrames(clock.now());
  Clock::dontWait();
  // Heartbeats go by the game's clock: on a busy machine much real time can pass between two of them.
  longestSilence = INT_MAX;
  clock.waitForServer(clock.now());
  Loop::at(Loop::last, [] {
    clock.waitForServer(Clock::now());
    if (waitsForServer()) std::this_thread::sleep_for(std::chrono::milliseconds(1));
  });
}

}  // namespace game
