// Returns what a login sends in place of the password, to prove that the player knows it.
#pragma once
#include <cstdint>
#include <string>

namespace game {

std::string loginProof(const std::string& password, int64_t loginTime);

}  // namespace game
