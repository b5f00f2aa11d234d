// The server's clock. All rules with times go by it.
#pragma once
#include <cstdint>

namespace game::ServerTime {

int64_t now();                // epoch ms
void set(int64_t serverNow);  // each heartbeat tells it anew

}  // namespace game::ServerTime
