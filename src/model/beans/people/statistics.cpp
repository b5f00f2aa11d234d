/*
 * Appends each text that isn't empty with the server's time, and trims both lists from the front,
 * where the oldest entries are.
 */
#include "model/beans/people/statistics.h"

#include "defs/server_time.h"

namespace game {

void UserLogBean::addLog(int userId, const std::string& text) {
  if (text.empty()) return;
  logContent.add(text);
  logTime.add(ServerTime::now());
}

void UserLogBean::trim() {
  constexpr int linesKept = 10'000;
  while (logContent.size() > linesKept) {
    logContent.removeAt(0);
    logTime.removeAt(0);
  }
}

}  // namespace game
