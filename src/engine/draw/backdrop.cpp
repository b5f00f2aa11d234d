#include "engine/draw/backdrop.h"

#include <GLES3/gl3.h>

#include <algorithm>
#include <cmath>

#include "engine/draw/window.h"

namespace game {

static constexpr int kWait = 8;  // frames for which something has stood still before it is kept

// ---- places on the screen

namespace {
// Which parts of the screen are taken, in 64 x 64 cells.
class Cells {
 public:
  void take(const Rect& area) {
    const auto [columns, bottom, top] = cellsOf(area);
    for (int row = bottom; row <= top; ++row) rows_[row] |= columns;
  }
  bool touch(const Rect& area) const {
    const auto [columns, bottom, top] = cellsOf(area);
    return std::any_of(rows_ + bottom, rows_ + top + 1, [&](uint64_t row) { return row & columns; });
  }

 private:
  struct Span {
    uint64_t columns;
    int bottom, top;
  };
  static int cellAt(float at, float size) { return std::clamp(int((at / size + 0.5f) * 64), 0, 63); }
  static Span cellsOf(const Rect& area) {
    const auto [width, height] = Window::units();
    const int left = cellAt(area.x, width), right = cellAt(area.right(), width);
    return {~0ull << left & ~0ull >> (63 - right), cellAt(area.y, height), cellAt(area.top(), height)};
  }
  uint64_t rows_[64] = {};
};
}  // namespace

static Rect areaOf(const Batch& picture, int quad) { return picture.bounds(size_t(quad) * 4, size_t(quad) * 4 + 4); }

static Rect around(const Rect& a, const Rect& b) {
  if (a.width <= 0) return b;
  const float left = std::min(a.x, b.x), bottom = std::min(a.y, b.y);
  return {left, bottom, std::max(a.right(), b.right()) - left, std::max(a.top(), b.top()) - bottom};
}

// ---- a frame

void Backdrop::renew(const Batch& picture) {
  followSize();
  ++frames_;
  sort(picture);
  dropWhatIsGone();
  if (changed_.width > 0) repaint(picture);
  if (frames_ == kWait) remember(picture);
  takeRest(picture);
}

void Backdrop::draw() {
  if (quadsKept() > 0) sheet_->copyToWindow();
  rest_.draw({}, Window::units());
}

int Backdrop::quadsKept() const { return int(std::ranges::count(isKept_, true)); }

void Backdrop::followSize() {
  const int width = int(Window::drawnArea().width), height = int(Window::drawnArea().height);
  if (sheet_ && sheet_->width() == width && sheet_->height() == height) return;
  quads_.clear();
  places_.clear();
  frames_ = 0;
  sheet_ = make<Target>(width, height);
  sheet_->begin();
}

// Whatever isn't kept is drawn later than all that is. So nothing is kept that lies over any of it.
void Backdrop::sort(const Batch& picture) {
  Cells drawnLater;
  isKept_.assign(size_t(picture.quadCount()), false);
  next_ = 0;
  for (int i = 0; i < picture.quadCount(); ++i) {
    const Rect area = areaOf(picture, i);
    Quad* known = recognise(picture.fingerprint(i));
    const bool isKept = known && (known->isKept || frames_ == kWait) && !drawnLater.touch(area);
    isKept_[size_t(i)] = isKept;
    if (!isKept) drawnLater.take(area);
    if (known && std::exchange(known->isKept, isKept) != isKept) changed_ = around(changed_, area);
  }
}

// None unless it has been there in every frame, after the same others.
Backdrop::Quad* Backdrop::recognise(uint64_t fingerprint) {
  int place = next_;  // most follow each other as they did
  if (place == int(quads_.size()) || quads_[size_t(place)].fingerprint != fingerprint) {
    const auto found = places_.find(fingerprint);
    if (found == places_.end() || found->second < next_) return nullptr;
    place = found->second;
  }
  Quad& quad = quads_[size_t(place)];
  if (quad.seen + 1 != frames_) return nullptr;
  quad.seen = frames_;
  next_ = place + 1;
  return &quad;
}

void Backdrop::dropWhatIsGone() {
  for (Quad& quad : quads_) {
    if (quad.seen == frames_ || !std::exchange(quad.isKept, false)) continue;
    changed_ = around(changed_, quad.area);
  }
}

void Backdrop::remember(const Batch& picture) {
  quads_.clear();
  places_.clear();
  frames_ = 0;
  for (int i = 0; i < picture.quadCount(); ++i) {
    quads_.push_back({picture.fingerprint(i), areaOf(picture, i), isKept_[size_t(i)]});
    places_.try_emplace(quads_.back().fingerprint, i);
  }
}

void Backdrop::repaint(const Batch& picture) {
  const Vec2 units = Window::units(), pixels{float(sheet_->width()), float(sheet_->height())};
  const auto [x, y, width, height] = std::exchange(changed_, {});
  const int left = int(std::floor((x / units.x + 0.5f) * pixels.x)),
            bottom = int(std::floor((y / units.y + 0.5f) * pixels.y)),
            right = int(std::ceil(((x + width) / units.x + 0.5f) * pixels.x)),
            top = int(std::ceil(((y + height) / units.y + 0.5f) * pixels.y));
  kept_.clear();
  kept_.add(picture, isKept_, true);
  glEnable(GL_SCISSOR_TEST);
  glScissor(left, bottom, right - left, top - bottom);
  sheet_->begin();
  kept_.draw({}, units);
  glDisable(GL_SCISSOR_TEST);
}

void Backdrop::takeRest(const Batch& picture) {
  rest_.clear();
  rest_.add(picture, isKept_, false);
  rest_.upload();
}

}  // namespace game
