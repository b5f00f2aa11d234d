#include "net/frame.h"

#include "common/codecs.h"
#include "wire/byte_stream.h"

namespace game {

std::string packFrame(std::string_view message, int effort) {
  std::string frame = std::string(4, '\0') + gzip(message, effort);
  toBigEndian(frame.data(), int(frame.size() - 4));
  return frame;
}

std::string unpackFrame(std::string_view frame, size_t longest) {
  if (frame.size() <= 4) fail("empty frame");
  return gunzip(frame.substr(4), longest);
}

std::optional<std::string> FrameCutter::next() {
  const std::string_view rest = std::string_view(waiting_).substr(used_);
  if (rest.size() > 4) {
    const int length = fromBigEndian<int>(rest.data());
    if (length < 0 || size_t(length) > longest_) fail("a frame of " + std::to_string(length) + " bytes");
    if (rest.size() >= size_t(length) + 4) {
      used_ += size_t(length) + 4;
      return std::string(rest.substr(0, size_t(length) + 4));
    }
  }
  waiting_.erase(0, used_);
  // Free the memory of large messages: there can be thousands of idle links.
  if (waiting_.empty()) waiting_.shrink_to_fit();
  used_ = 0;
  return std::nullopt;
}

}  // namespace game
