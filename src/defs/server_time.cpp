#include "defs/server_time.h"

#include <atomic>

#include "engine/scene/clock.h"

namespace game::ServerTime {

static std::atomic<int64_t> ahead = 0;  // ms that the server's clock is ahead of the device's

int64_t now() { return Clock::now() + ahead; }
void set(int64_t serverNow) { ahead = serverNow - Clock::now(); }

OnServer::OnServer() : before_(ahead.exchange(0)) {}
OnServer::~OnServer() { ahead = before_; }

}  // namespace game::ServerTime
