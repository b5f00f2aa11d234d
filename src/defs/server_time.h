// The server's clock. All rules that depend on time use it.
#pragma once
#include <cstdint>

namespace game::ServerTime {

int64_t now();                // epoch ms
void set(int64_t serverNow);  // called at each heartbeat

// While such an object exists, now() is exact, because this program works as the server. Otherwise it is the game's
// estimate, which lags behind by the delay of the latest heartbeat.
class OnServer {
 public:
  OnServer();
  ~OnServer();

 private:
  int64_t before_;
};

}  // namespace game::ServerTime
