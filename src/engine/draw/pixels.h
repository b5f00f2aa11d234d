// Pictures in memory and as the bytes of files.
#pragma once
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "engine/scene/values.h"

namespace game {

struct Pixel {
  uint8_t r = 0, g = 0, b = 0, a = 0;
  bool operator==(const Pixel&) const = default;
};

// Rows count from the bottom, like places on textures.
struct Pixels {
  int width = 0, height = 0;
  std::vector<Pixel> data;

  Pixels() = default;
  Pixels(int width, int height, Pixel filled = {})
      : width(width), height(height), data(size_t(width) * size_t(height), filled) {}
  Pixel& at(int x, int y) { return data[size_t(y) * size_t(width) + size_t(x)]; }
  const Pixel& at(int x, int y) const { return data[size_t(y) * size_t(width) + size_t(x)]; }
  bool empty() const { return data.empty(); }

  struct Stretch {  // from the first pixel to the one after the last
    int begin = 0, end = 0;
    bool isEmpty() const { return begin == end; }
  };
  Stretch seenIn(int row) const;  // what isn't transparent, and all between

  Pixels part(int left, int bottom, int partWidth, int partHeight) const;  // outside is transparent
};

// A few bytes can claim any size: the decoders refuse what is larger than an atlas or a photo can be.
bool isSensibleSize(int64_t width, int64_t height, int64_t pictures = 1);
struct PictureSize {
  int width = 0, height = 0;
};
// By its first bytes; none for anything else, and for a picture whose end is missing.
PictureSize sizeOfPicture(std::string_view bytes);
// PNG or JPEG, told by the content. Empty for anything else and for broken bytes.
Pixels decodePicture(std::string_view bytes);
// All pictures of a GIF with the milliseconds each stays; of a damaged one those before the damage.
std::vector<std::pair<Pixels, int>> decodeGif(std::string_view bytes, int* plays = nullptr);  // 0: for ever
std::string encodePng(const Pixels& pixels, bool withAlpha = true);
std::string encodeJpeg(const Pixels& pixels, int quality = 75);

// All drawing works with colours multiplied by their alpha: no dark fringes, and light can be added by alpha 0.
void multiplyByAlpha(Pixels& pixels);
Pixel multiplied(Colour colour);  // clamps

}  // namespace game
