#include "engine/draw/collage.h"

#include <algorithm>
#include <atomic>
#include <future>

namespace game {

static void paste(Pixels& onto, const Pixels& part, int left, int bottom) {
  const int first = std::max(0, -left);
  const int last = std::min(part.width, onto.width - left);
  if (first >= last) return;
  const int top = std::min(part.height, onto.height - bottom);
  for (int y = std::max(0, -bottom); y < top; ++y) {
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

// Which pixels of the source the result's pixel `at` covers, along one axis: the first, and the one after the last.
static std::pair<int, int> covered(int at, int from, int to) {
  return {at * from / to, std::max((at + 1) * from / to, at * from / to + 1)};
}

namespace {
// The rows from `first` on, of a picture that is `height` rows high.
struct Strip {
  int first, height;
};
}  // namespace

static void resample(const Pixels& pixels, Strip from, Pixels& result, Strip to) {
  if (pixels.empty()) return;
  std::vector<std::pair<int, int>> columns;
  for (int x = 0; x < result.width; ++x) columns.push_back(covered(x, pixels.width, result.width));
  for (int y = 0; y < result.height; ++y) {
    const auto [bottom, top] = covered(to.first + y, from.height, to.height);
    Pixel* const line = &result.at(0, y);
    if (y > 0 && covered(to.first + y - 1, from.height, to.height) == std::pair(bottom, top)) {
      std::copy_n(&result.at(0, y - 1), result.width, line);
      continue;
    }
    for (int x = 0; x < result.width; ++x) {
      const auto [left, right] = columns[x];
      const int count = (top - bottom) * (right - left);
      if (count == 1) {
        line[x] = pixels.at(left, bottom - from.first);
        continue;
      }
      int r = 0, g = 0, b = 0, a = 0;
      for (int row = bottom - from.first; row < top - from.first; ++row)
        for (const Pixel *p = &pixels.at(left, row), *end = p + (right - left); p < end; ++p) {
          r += p->r;
          g += p->g;
          b += p->b;
          a += p->a;
        }
      line[x] = {uint8_t(r / count), uint8_t(g / count), uint8_t(b / count), uint8_t(a / count)};
    }
  }
}

Pixels resampled(const Pixels& pixels, int width, int height) {
  Pixels result(width, height);
  resample(pixels, {0, pixels.height}, result, {0, height});
  return result;
}

static void setSize(Pixels& pixels, int width, int height) {
  pixels.width = width;
  pixels.height = height;
  pixels.data.resize(size_t(width) * size_t(height));
}

// Works strip by strip: the whole picture at full size would take many megabytes.
Pixels Collage::shrunkTo(int shownWidth, int shownHeight) const {
  constexpr int kRows = 16, kThreads = 4;
  Pixels result(shownWidth, shownHeight);
  std::atomic<int> next = 0;
  const auto paintStrips = [&] {
    Pixels strip, shown;  // reused: allocating memory for each strip would take as long as painting it
    for (int first = next.fetch_add(kRows); first < shownHeight; first = next.fetch_add(kRows)) {
      setSize(shown, shownWidth, std::min(kRows, shownHeight - first));
      const int bottom = covered(first, height, shownHeight).first;
      const int top = covered(first + shown.height - 1, height, shownHeight).second;
      setSize(strip, width, top - bottom);
      resample(ground, {0, ground.height}, strip, {bottom, height});
      for (const Part& part : parts) paste(strip, *part.picture, part.left, part.bottom - bottom);
      resample(strip, {bottom, height}, shown, {first, shownHeight});
      std::ranges::copy(shown.data, &result.at(0, first));
    }
  };
  std::future<void> others[kThreads - 1];
  for (auto& other : others) other = std::async(std::launch::async, paintStrips);
  paintStrips();
  for (auto& other : others) other.get();
  return result;
}

}  // namespace game
