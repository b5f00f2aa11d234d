// A login shows that the player knows his password without sending it.
#pragma once
#include <cstdint>
#include <string>

namespace game {

std::string loginProof(const std::string& password, int64_t loginTime);

}  // namespace game
