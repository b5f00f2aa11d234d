// Packed and spelled-out bytes. Both throw on what they can't read.
#pragma once
#include <string>
#include <string_view>

namespace game {

std::string gunzip(std::string_view packed, size_t longest);  // a few bytes can claim any length
std::string fromBase64(std::string_view text);                // blanks and line ends are skipped

}  // namespace game
