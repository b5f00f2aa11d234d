#include "wire/codecs.h"

#include <zlib.h>

#include "engine/core/failure.h"

namespace game {

std::string gunzip(std::string_view packed, size_t longest) {
  z_stream stream{};
  constexpr int gzip = 15 + 16;
  if (packed.empty() || inflateInit2(&stream, gzip) != Z_OK) fail("gzip can't start");
  stream.next_in = reinterpret_cast<Bytef*>(const_cast<char*>(packed.data()));
  stream.avail_in = uInt(packed.size());
  std::string bytes;
  int result = Z_OK;
  while (result == Z_OK && bytes.size() <= longest) {
    const size_t filled = bytes.size();
    bytes.resize(std::min(std::max(filled * 2, packed.size() * 4), longest + 1));
    stream.next_out = reinterpret_cast<Bytef*>(bytes.data() + filled);
    stream.avail_out = uInt(bytes.size() - filled);
    result = inflate(&stream, Z_NO_FLUSH);
    bytes.resize(bytes.size() - stream.avail_out);
  }
  inflateEnd(&stream);
  if (bytes.size() > longest) fail("gzip of more than " + std::to_string(longest) + " bytes");
  if (result != Z_STREAM_END) fail("damaged gzip");
  return bytes;
}

std::string fromBase64(std::string_view text) {
  constexpr std::string_view digits = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/";
  std::string bytes;
  unsigned waiting = 0, bits = 0;
  for (const char letter : text.substr(0, text.find('='))) {
    if (std::isspace(uint8_t(letter))) continue;
    const size_t digit = digits.find(letter);
    if (digit == digits.npos) fail("no Base64");
    waiting = waiting << 6 | unsigned(digit);
    if ((bits += 6) >= 8) bytes += char(waiting >> (bits -= 8));
  }
  return bytes;
}

}  // namespace game
