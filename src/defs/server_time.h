// The server's clock. All rules that depend on time use it.
#pragma once
#include <cstdint>

namespace game::ServerTime {

int64_t now();                // epoch ms
void set(int64_t serverNow);  // called at each heartbeat

}  // namespace game::ServerTime
