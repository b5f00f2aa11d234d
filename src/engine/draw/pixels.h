// Pictures in memory and as the bytes of files.
#pragma once
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/failure.h"
#include "engine/scene/values.h"

namespace game {

struct Pixel {
  uint8_t r = 0, g = 0, b = 0, a = 0;
  bool operator==(const Pixel&) const = default;
};

// Row 0 is at the bottom, as on textures.
struct Pixels {
  int width = 0, height = 0;
  std::vector<Pixel> data;

  Pixels() = default;
  Pixels(int width, int height, Pixel filled = {}) : width(width), height(height) {
    if (width < 0 || height < 0) badIndex(std::min(width, height), 0);
    data.resize(size_t(width) * size_t(height), filled);
  }
  Pixel& at(int x, int y) { return data[size_t(y) * size_t(width) + size_t(x)]; }
  const Pixel& at(int x, int y) const { return data[size_t(y) * size_t(width) + size_t(x)]; }
  bool empty() const { return data.empty(); }

  struct Stretch {  // from the first pixel to the one after the last
    int begin = 0, end = 0;
    bool isEmpty() const { return begin == end; }
  };
  Stretch seenIn(int row) const;  // from the first pixel that isn't transparent to the last

  // What lies outside the picture is transparent.
  Pixels part(int left, int bottom, int partWidth, int partHeight) const;
};

// Whether a picture file may have this size. A few bytes can claim any size, so the decoders refuse what is larger than
// an atlas or a photo can be.
bool isSensibleSize(int64_t width, int64_t height, int64_t pictures = 1);
struct PictureSize {
  int width = 0, height = 0;
};
// Reads the size from the first bytes of a PNG or JPEG file. 0 x 0 for anything else, and if the end of the file is
// missing.
PictureSize sizeOfPicture(std::string_view bytes);
// Decodes a PNG or JPEG file, recognised by its content. Empty for anything else and for broken files.
Pixels decodePicture(std::string_view bytes);
// All pictures of a GIF, each with its duration in milliseconds. Of a damaged file, those before the damage.
// `plays`: how often it repeats; 0 = for ever.
std::vector<std::pair<Pixels, int>> decodeGif(std::string_view bytes, int* plays = nullptr);
std::string encodePng(const Pixels& pixels, bool withAlpha = true);
std::string encodeJpeg(const Pixels& pixels, int quality = 75);

// Drawing needs colours that are multiplied by their alpha. This avoids dark edges, and a colour with alpha 0 adds
// light.
void multiplyByAlpha(Pixels& pixels);
Pixel multiplied(Colour colour);  // clamps all values to 0..1

}  // namespace game
