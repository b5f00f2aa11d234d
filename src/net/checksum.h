// By which game and server agree that they have the same file, without sending it.
#pragma once
#include <string>
#include <string_view>

namespace game {

std::string checksumOf(std::string_view file);  // its MD5 in Base64

}  // namespace game
