// The town's weather, told as a weather service would tell it.
#pragma once
#include <cstdint>
#include <string>

namespace game::server {

std::string weatherReport(int64_t time);  // JSON; the same for everybody, wherever he is

}  // namespace game::server
