#include "net/checksum.h"

#include "common/codecs.h"

namespace game {

std::string checksumOf(std::string_view file) { return toBase64(md5(file)); }

}  // namespace game
