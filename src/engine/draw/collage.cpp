#include "engine/draw/collage.h"

#include <algorithm>

namespace game {

void paste(Pixels& onto, const Pixels& part, int left, int bottom) {
  for (int y = std::max(0, -bottom); y < std::min(part.height, onto.height - bottom); ++y)
    for (int x = std::max(0, -left); x < std::min(part.width, onto.width - left); ++x) {
      const Pixel over = part.at(x, y);
      if (over.a == 0) continue;
      Pixel& under = onto.at(left + x, bottom + y);
      if (over.a == 255) {
        under = {over.r, over.g, over.b, under.a};
        continue;
      }
      const auto mixed = [&](uint8_t a, uint8_t b) { return uint8_t((a * over.a + b * (255 - over.a) + 127) / 255); };
      under = {mixed(over.r, under.r), mixed(over.g, under.g), mixed(over.b, under.b), under.a};
    }
}

Pixels resampled(const Pixels& pixels, int width, int height) {
  Pixels result(width, height);
  if (pixels.empty()) return result;
  const auto covered = [](int at, int from, int to) {
    return std::pair(at * from / to, std::max((at + 1) * from / to, at * from / to + 1));
  };
  std::vector<std::pair<int, int>> columns;
  for (int x = 0; x < width; ++x) columns.push_back(covered(x, pixels.width, width));
  for (int y = 0; y < height; ++y) {
    const auto [bottom, top] = covered(y, pixels.height, height);
    if (y > 0 && covered(y - 1, pixels.height, height) == std::pair(bottom, top)) {
      std::copy_n(&result.at(0, y - 1), width, &result.at(0, y));
      continue;
    }
    for (int x = 0; x < width; ++x) {
      const auto [left, right] = columns[x];
      int r = 0, g = 0, b = 0, a = 0;
      for (int row = bottom; row < top; ++row)
        for (int column = left; column < right; ++column) {
          const Pixel p = pixels.at(column, row);
          r += p.r, g += p.g, b += p.b, a += p.a;
        }
      const int count = (top - bottom) * (right - left);
      result.at(x, y) = count == 1
                            ? pixels.at(left, bottom)
                            : Pixel{uint8_t(r / count), uint8_t(g / count), uint8_t(b / count), uint8_t(a / count)};
    }
  }
  return result;
}

}  // namespace game
