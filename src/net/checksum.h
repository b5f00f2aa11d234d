// With checksums, game and server find out whether they have the same file without sending it.
#pragma once
#include <string>
#include <string_view>

#include "engine/core/core.h"

namespace game {

std::string checksumOf(std::string_view file);  // its MD5 in Base64
inline std::string checksumOf(const Array<byte>& file) {
  return checksumOf(std::string_view(reinterpret_cast<const char*>(file.raw().data()), file.raw().size()));
}

}  // namespace game
