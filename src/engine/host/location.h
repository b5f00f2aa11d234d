// Where the device is. On a desktop the setting "place" tells it: latitude, a comma, longitude.
#pragma once
#include <vector>

namespace game {

struct Location {
  enum Status { stopped, initialising, running, failed };
  static inline Status status = stopped;

  static bool isEnabled();
  static void start() { status = place().empty() ? failed : running; }
  static void stop() { status = stopped; }
  static std::vector<double> place();  // empty if it isn't known
};

}  // namespace game
