#include "net/frame.h"

#include <zlib.h>

#include "wire/byte_stream.h"
#include "wire/codecs.h"

namespace game {

std::string packFrame(std::string_view message, int effort) {
  z_stream stream{};
  constexpr int gzip = 15 + 16, memory = 8;
  if (deflateInit2(&stream, effort, Z_DEFLATED, gzip, memory, Z_DEFAULT_STRATEGY) != Z_OK) fail("gzip can't start");
  std::string frame(4 + deflateBound(&stream, message.size()), '\0');
  stream.next_in = reinterpret_cast<Bytef*>(const_cast<char*>(message.data()));
  stream.avail_in = uInt(message.size());
  stream.next_out = reinterpret_cast<Bytef*>(frame.data() + 4);
  stream.avail_out = uInt(frame.size() - 4);
  const int result = deflate(&stream, Z_FINISH);
  frame.resize(4 + stream.total_out);
  deflateEnd(&stream);
  if (result != Z_STREAM_END) fail("gzip failed");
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
  used_ = 0;
  return std::nullopt;
}

}  // namespace game
