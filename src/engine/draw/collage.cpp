#include "engine/draw/collage.h"

#include <algorithm>

namespace game {

void paste(Pixels& onto, const Pixels& part, int left, int bottom) {
  const int first = std::max(0, -left), last = std::min(part.width, onto.width - left);
  for (int y = std::max(0, -bottom); y < std::min(part.height, onto.height - bottom) && first < last; ++y) {
    Pixel* under = &onto.at(left + first, bottom + y);
    for (const Pixel *over = &part.at(first, y), *end = over + (last - first); over < end; ++over, ++under) {
      const auto mixed = [a = over->a](uint8_t above, uint8_t below) {
        return uint8_t((above * a + below * (255 - a) + 127) / 255);
      };
      if (over->a == 255)
        *under = {over->r, over->g, over->b, under->a};
      else if (over->a > 0)
        *under = {mixed(over->r, under->r), mixed(over->g, under->g), mixed(over->b, under->b), under->a};
    }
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
    Pixel* const line = &result.at(0, y);
    for (int x = 0; x < width; ++x) {
      const auto [left, right] = columns[x];
      const int count = (top - bottom) * (right - left);
      if (count == 1) {
        line[x] = pixels.at(left, bottom);
        continue;
      }
      int r = 0, g = 0, b = 0, a = 0;
      for (int row = bottom; row < top; ++row)
        for (const Pixel *p = &pixels.at(left, row), *end = p + (right - left); p < end; ++p)
          r += p->r, g += p->g, b += p->b, a += p->a;
      line[x] = {uint8_t(r / count), uint8_t(g / count), uint8_t(b / count), uint8_t(a / count)};
    }
  }
  return result;
}

}  // namespace game
