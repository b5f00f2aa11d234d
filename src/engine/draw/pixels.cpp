/*
 * Reads and writes PNG and JPEG pictures as RGBA pixels whose first row is the bottom one.
 * Decoders are chosen by the first bytes of the data, and check the size in the header before they
 * reserve memory for the pixels. What can't be read gives empty pixels, and a failed encoding
 * gives an empty string. Colours are multiplied by alpha only in a separate step.
 */
#include "engine/draw/pixels.h"

#include <png.h>
#include <turbojpeg.h>

#include <algorithm>
#include <bit>
#include <cstring>
#include <memory>

#include "engine/draw/plain_png.h"
#include "engine/draw/sent_pictures.h"

namespace game {

bool isSensibleSize(int64_t width, int64_t height, int64_t pictures) {
  constexpr int64_t longestSide = 16384, mostPixels = 8192 * 8192;
  // The sides are tested first, which keeps the product small. 16384 by 4096 is just allowed. Zero
  // and negative sizes pass, so callers must test for them if they matter.
  return width <= longestSide && height <= longestSide && width * height * pictures <= mostPixels;
}

Pixels::Stretch Pixels::seenIn(int row) const {
  const Pixel* pixels = &at(0, row);
  // From the first visible pixel to just after the last, with any gaps between them. A row without
  // visible pixels ends up empty.
  Stretch seen{0, width};
  while (!seen.isEmpty() && !pixels[seen.begin].a) ++seen.begin;
  while (!seen.isEmpty() && !pixels[seen.end - 1].a) --seen.end;
  return seen;
}

Pixels Pixels::part(int left, int bottom, int partWidth, int partHeight) const {
  Pixels result(partWidth, partHeight);
  // The part may reach beyond the picture. With left -2, part width 5 and width 10, columns 2 to 4
  // of the result are taken from columns 0 to 2.
  const int first = std::max(0, -left);
  const int last = std::min(partWidth, width - left);
  // Without a common column, at() below would be asked for places outside the picture.
  if (first >= last) return result;
  const int end = std::min(partHeight, height - bottom);
  for (int row = std::max(0, -bottom); row < end; ++row)
    std::copy_n(&at(left + first, bottom + row), last - first, &result.at(first, row));
  return result;
}

static PictureSize sizeOfPng(std::string_view bytes) {
  constexpr std::string_view end = "IEND\xAE\x42\x60\x82";
  // The signature takes 8 bytes, the length and kind of the first chunk 4 each. Then come width
  // and height, highest byte first. A file cut short lacks the end chunk and gives no size.
  constexpr size_t firstNumber = 16;
  if (bytes.size() < firstNumber + 8 || !bytes.ends_with(end)) return {};
  const auto number = [&](size_t at) {
    uint32_t value = 0;
    for (int i = 0; i < 4; ++i) value = value << 8 | uint8_t(bytes[at + i]);
    // A larger value would turn negative as an int. Clamped, it is still too large for
    // isSensibleSize().
    return int(std::min<uint32_t>(value, INT32_MAX));
  };
  return {number(firstNumber), number(firstNumber + 4)};
}

// A JPEG file consists of segments, each with its kind and length. The frame segment has the size.
static PictureSize sizeOfJpeg(std::string_view bytes) {
  if (!bytes.ends_with("\xFF\xD9")) return {};
  const auto number = [&](size_t at) { return uint8_t(bytes[at]) << 8 | uint8_t(bytes[at + 1]); };
  // Begins after the two bytes of the start marker. A segment's length includes its own two bytes
  // but not the marker, hence the 2 added.
  for (size_t at = 2; at + 9 < bytes.size() && uint8_t(bytes[at]) == 0xFF; at += 2 + size_t(number(at + 2))) {
    const uint8_t kind = uint8_t(bytes[at + 1]);
    // The excluded kinds lie in the same range but are no frames: C4 and CC hold coding tables, C8
    // is reserved.
    const bool isFrame = kind >= 0xC0 && kind <= 0xCF && kind != 0xC4 && kind != 0xC8 && kind != 0xCC;
    // In a frame the height comes before the width.
    if (isFrame) return {number(at + 7), number(at + 5)};
  }
  return {};
}

PictureSize sizeOfPicture(std::string_view bytes) {
  PictureSize size;
  if (bytes.starts_with("\x89PNG")) size = sizeOfPng(bytes);
  if (bytes.starts_with("\xFF\xD8")) size = sizeOfJpeg(bytes);
  return isSensibleSize(size.width, size.height) && size.width > 0 && size.height > 0 ? size : PictureSize();
}

static bool isWithin(int64_t mostPixels, int64_t width, int64_t height) {
  return isSensibleSize(width, height) && width * height <= mostPixels;
}

static Pixels decodePng(std::string_view bytes, int64_t mostPixels) {
  // Empty pixels mean that the plain decoder didn't take the file, so libpng tries.
  if (Pixels plain = decodePlainPng(bytes, mostPixels); !plain.empty()) return plain;
  png_image image{};
  image.version = PNG_IMAGE_VERSION;
  if (!png_image_begin_read_from_memory(&image, bytes.data(), bytes.size())) return {};
  if (!isWithin(mostPixels, image.width, image.height)) {
    // Needed only when leaving between begin and finish; libpng cleans up by itself when either
    // fails or reading is complete.
    png_image_free(&image);
    return {};
  }
  image.format = PNG_FORMAT_RGBA;
  Pixels pixels(int(image.width), int(image.height));
  // A negative row length makes libpng put the bottom row first: -400 for a width of 100.
  const int rowUpwards = -int(image.width) * 4;
  if (!png_image_finish_read(&image, nullptr, pixels.data.data(), rowUpwards, nullptr)) return {};
  return pixels;
}

// Also drops const, so write through the result only where the buffer itself isn't const.
static uint8_t* raw(const void* bytes) { return static_cast<uint8_t*>(const_cast<void*>(bytes)); }

static Pixels decodeJpeg(std::string_view bytes, int64_t mostPixels) {
  // The library would fill the rest of a truncated picture with grey.
  if (bytes.rfind("\xFF\xD9") == bytes.npos) return {};
  const std::unique_ptr<void, int (*)(void*)> reader(tjInitDecompress(), tjDestroy);
  int width = 0, height = 0, sampling = 0, colours = 0;
  if (tjDecompressHeader3(reader.get(), raw(bytes.data()), bytes.size(), &width, &height, &sampling, &colours) != 0 ||
      !isWithin(mostPixels, width, height))
    return {};
  Pixels pixels(width, height);
  // Each scan of a file may take only a few bytes, but costs a pass over the whole picture. So their number is limited.
  const int code = tjDecompress2(reader.get(), raw(bytes.data()), bytes.size(), raw(pixels.data.data()), width, 0,
                                 height, TJPF_RGBA, TJFLAG_BOTTOMUP | TJFLAG_LIMITSCANS);
  const bool isUnreadable = code != 0 && tjGetErrorCode(reader.get()) == TJERR_FATAL;  // other errors are warnings
  return isUnreadable ? Pixels() : pixels;
}

static Pixels decodeUpTo(int64_t mostPixels, std::string_view bytes) {
  if (bytes.starts_with("\x89PNG")) return decodePng(bytes, mostPixels);
  if (bytes.starts_with("\xFF\xD8")) return decodeJpeg(bytes, mostPixels);
  return {};
}

// With this number, only the general limits of isSensibleSize() apply.
Pixels decodePicture(std::string_view bytes) { return decodeUpTo(INT64_MAX, bytes); }
Pixels decodeSentPicture(std::string_view bytes) { return decodeUpTo(kMostSentPixels, bytes); }

std::string encodePng(const Pixels& pixels, bool withAlpha) {
  png_image image{};
  image.version = PNG_IMAGE_VERSION;
  image.width = png_uint_32(pixels.width);
  image.height = png_uint_32(pixels.height);
  image.format = PNG_FORMAT_RGBA;
  image.flags = PNG_IMAGE_FLAG_FAST;
  const void* source = pixels.data.data();
  // Declared outside the block because source points into it until the picture is written.
  std::vector<uint8_t> opaque;
  if (!withAlpha) {
    image.format = PNG_FORMAT_RGB;
    opaque.reserve(pixels.data.size() * 3);
    for (const Pixel& p : pixels.data) opaque.insert(opaque.end(), {p.r, p.g, p.b});
    source = opaque.data();
  }
  const int rowUpwards = -pixels.width * (withAlpha ? 4 : 3);
  // The upper bound depends on size and format, so these must be set before. The call then puts
  // the real length into size.
  std::string bytes(PNG_IMAGE_PNG_SIZE_MAX(image), '\0');
  png_alloc_size_t size = bytes.size();
  if (!png_image_write_to_memory(&image, bytes.data(), &size, 0, source, rowUpwards, nullptr)) return "";
  bytes.resize(size);
  return bytes;
}

std::string encodeJpeg(const Pixels& pixels, int quality) {
  const std::unique_ptr<void, int (*)(void*)> writer(tjInitCompress(), tjDestroy);
  // Must be computed for the same sampling as below: TJFLAG_NOREALLOC makes the library write into
  // this string, which it could not enlarge.
  std::string bytes(tjBufSize(pixels.width, pixels.height, TJSAMP_420), '\0');
  uint8_t* start = raw(bytes.data());
  unsigned long size = bytes.size();
  const int failed =
      tjCompress2(writer.get(), raw(pixels.data.data()), pixels.width, 0, pixels.height, TJPF_RGBA, &start, &size,
                  TJSAMP_420, quality, TJFLAG_BOTTOMUP | TJFLAG_NOREALLOC | TJFLAG_ACCURATEDCT);
  bytes.resize(failed ? 0 : size);
  return bytes;
}

// Handles two channels at a time and has no branches, so that the compiler can process several pixels at once.
void multiplyByAlpha(Pixels& pixels) {
  constexpr uint32_t two = 0x00FF00FF, half = 0x00800080;
  const auto scaled = [](uint32_t channels, uint32_t alpha) {  // by alpha / 255, rounded
    // Two channels share one number, 16 bits apart. At most 255 * 255 + 128 = 65153 arises in
    // each, so nothing spills into the other. Channel 200 with alpha 128 gives 25728, then (25728
    // + 100) >> 8 = 100.
    const uint32_t product = channels * alpha + half;
    return (product + (product >> 8 & two)) >> 8 & two;
  };
  for (Pixel& pixel : pixels.data) {
    const auto all = std::bit_cast<uint32_t>(pixel);
    // Takes alpha from the highest byte, which requires a little-endian machine.
    const uint32_t alpha = all >> 24;
    // Red and blue are scaled together, green alone, and alpha is put back unchanged.
    pixel = std::bit_cast<Pixel>(scaled(all & two, alpha) | scaled(all >> 8 & 0xFF, alpha) << 8 | alpha << 24);
  }
}

Pixel multiplied(Colour colour) {
  const float a = std::clamp(colour.a, 0.0f, 1.0f);
  // Adding 0.5 rounds to the nearest: a full channel at alpha 0.5 becomes 128.
  const auto part = [a](float v) { return uint8_t(std::clamp(v, 0.0f, 1.0f) * a * 255 + 0.5f); };
  return {part(colour.r), part(colour.g), part(colour.b), uint8_t(a * 255 + 0.5f)};
}

}  // namespace game
