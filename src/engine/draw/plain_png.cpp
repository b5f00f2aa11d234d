#include "engine/draw/plain_png.h"

#include <libdeflate.h>

#include <cstring>
#include <memory>
#include <optional>

namespace game {

namespace plain_png {

struct Parts {
  int64_t mostPixels;
  uint32_t width = 0, height = 0;
  int channels = 0;
  std::string packed;
};

uint32_t numberAt(std::string_view bytes, size_t at) {
  uint32_t number = 0;
  for (const char byte : bytes.substr(at, 4)) number = number << 8 | uint8_t(byte);
  return number;
}

bool readHeader(std::string_view header, Parts& parts) {
  using namespace std::literals;
  if (header.size() != 13) return false;
  parts.width = numberAt(header, 0);
  parts.height = numberAt(header, 4);
  const std::string_view kind = header.substr(8);
  parts.channels = 0;
  if (kind == "\x08\x06\0\0\0"sv) parts.channels = 4;
  if (kind == "\x08\x02\0\0\0"sv) parts.channels = 3;
  return parts.channels && parts.width && parts.height && isSensibleSize(parts.width, parts.height) &&
         int64_t(parts.width) * parts.height <= parts.mostPixels;
}

// A PNG file consists of chunks: length, name, bytes, and a checksum of name and bytes.
std::optional<Parts> partsOf(std::string_view file, int64_t mostPixels) {
  constexpr size_t frame = 12;
  if (!file.starts_with("\x89PNG\r\n\x1A\n")) return {};
  Parts parts{.mostPixels = mostPixels};
  for (file.remove_prefix(8); file.size() >= frame;) {
    const size_t length = numberAt(file, 0);
    if (length > file.size() - frame || libdeflate_crc32(0, &file[4], length + 4) != numberAt(file, length + 8)) break;
    const std::string_view name = file.substr(4, 4), bytes = file.substr(8, length);
    if (name == "IEND") return parts.channels ? std::optional(std::move(parts)) : std::nullopt;
    if (name == "IDAT")
      parts.packed += bytes;
    else if (name == "IHDR" ? !readHeader(bytes, parts) : name != "bKGD")
      break;
    file.remove_prefix(length + frame);
  }
  return {};
}

// ---- rows. Each pixel is stored as its difference from a guess, which is made from its neighbours

using Channels = int16_t __attribute__((vector_size(8)));
using Bytes = uint8_t __attribute__((vector_size(4)));

Channels channelsAt(const void* pixel) {
  Bytes bytes;
  std::memcpy(&bytes, pixel, sizeof bytes);
  return __builtin_convertvector(bytes, Channels);
}

Channels nearestOf(Channels left, Channels above, Channels corner) {
  const Channels toLeft = __builtin_elementwise_abs(above - corner);
  const Channels toAbove = __builtin_elementwise_abs(left - corner);
  const Channels toCorner = __builtin_elementwise_abs(left + above - corner - corner);
  const Channels nearestOfOthers = toAbove <= toCorner ? above : corner;
  return ((toLeft <= toAbove) & (toLeft <= toCorner)) ? left : nearestOfOthers;
}

// Reads four bytes for each pixel, also if it has three, so there must be one more byte after the last row.
template <class Guess>
void readRow(const uint8_t* from, int channels, const Pixel* rowAbove, Pixel* row, int width, Guess guess) {
  const Bytes opaque = {0, 0, 0, uint8_t(channels == 3 ? 255 : 0)};
  Channels left{}, corner{};
  for (int x = 0; x < width; ++x, from += channels) {
    const Channels above = channelsAt(rowAbove + x);
    left = (channelsAt(from) + guess(left, above, corner)) & 0xFF;
    corner = above;
    const Bytes pixel = __builtin_convertvector(left, Bytes) | opaque;
    std::memcpy(static_cast<void*>(row + x), &pixel, sizeof pixel);
  }
}

bool readFilteredRow(const uint8_t* from, int channels, const Pixel* rowAbove, Pixel* row, int width) {
  using C = Channels;
  const auto read = [&](auto guess) {
    readRow(from + 1, channels, rowAbove, row, width, guess);
    return true;
  };
  switch (*from) {
    case 0: return read([](C, C, C) { return C{}; });
    case 1: return read([](C left, C, C) { return left; });
    case 2: return read([](C, C above, C) { return above; });
    case 3: return read([](C left, C above, C) { return (left + above) >> 1; });
    case 4: return read([](C left, C above, C corner) { return nearestOf(left, above, corner); });
    default: return false;
  }
}

}  // namespace plain_png

Pixels decodePlainPng(std::string_view file, int64_t mostPixels) {
  // The highest compression there is: refuses a short file that claims a large picture before it takes memory.
  constexpr size_t bestRatio = 1032;
  const auto parts = plain_png::partsOf(file, mostPixels);
  if (!parts) return {};
  const size_t rowSize = 1 + size_t(parts->width) * parts->channels;
  const size_t size = rowSize * parts->height;
  if (size / bestRatio > parts->packed.size()) return {};
  const auto rows = std::make_unique_for_overwrite<uint8_t[]>(size + 1);
  rows[size] = 0;
  const std::unique_ptr<libdeflate_decompressor, decltype(&libdeflate_free_decompressor)> unpacker(
      libdeflate_alloc_decompressor(), libdeflate_free_decompressor);
  if (libdeflate_zlib_decompress(unpacker.get(), parts->packed.data(), parts->packed.size(), rows.get(), size, nullptr))
    return {};

  Pixels pixels(int(parts->width), int(parts->height));
  const std::vector<Pixel> nothing(parts->width, Pixel{0, 0, 0, 0});
  const Pixel* above = nothing.data();
  for (int y = 0; y < pixels.height; ++y) {
    Pixel* row = &pixels.at(0, pixels.height - 1 - y);
    if (!plain_png::readFilteredRow(&rows[y * rowSize], parts->channels, above, row, pixels.width)) return {};
    above = row;
  }
  return pixels;
}

}  // namespace game
