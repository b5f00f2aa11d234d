// The town's weather, in the form in which a weather service sends it.
#pragma once
#include <cstdint>
#include <string>

namespace game::server {

std::string weatherReport(int64_t time);  // JSON; the same for all players, wherever they are

}  // namespace game::server
