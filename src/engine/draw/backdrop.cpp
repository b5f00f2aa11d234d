#include "engine/draw/backdrop.h"

#include <algorithm>
#include <cmath>
#include <functional>

#include "engine/draw/widget.h"
#include "engine/draw/window.h"

namespace game {

static constexpr int kWait = 8;   // frames for which a quad must stand still before the backdrop takes it in
static constexpr int kCell = 16;  // pixels; cells end between two pixels, so a quad that is cut there shows no seam
static constexpr uint64_t kNothing = 1;  // `Cell::kept` where the backdrop shows nothing

// ---- cells of the screen

Backdrop::Block Backdrop::cellsOf(const Rect& area) const {
  const auto cellAt = [](float at, float size, int pixels) {
    return int(std::floor((at / size + 0.5f) * float(pixels) / kCell));
  };
  const auto [width, height] = Window::units();
  return {std::clamp(cellAt(area.x, width, sheet_->width()), 0, columns_),
          std::clamp(cellAt(area.y, height, sheet_->height()), 0, rows_),
          std::clamp(cellAt(area.right(), width, sheet_->width()) + 1, 0, columns_),
          std::clamp(cellAt(area.top(), height, sheet_->height()) + 1, 0, rows_)};
}

Rect Backdrop::areaOf(const Block& cells) const {
  const Vec2 units = Window::units();
  const float width = kCell * units.x / float(sheet_->width());
  const float height = kCell * units.y / float(sheet_->height());
  return {float(cells.left) * width - units.x / 2, float(cells.bottom) * height - units.y / 2,
          float(cells.right - cells.left) * width, float(cells.top - cells.bottom) * height};
}

template <class Call>
void Backdrop::forCells(const Block& cells, Call call) {
  for (int row = cells.bottom; row < cells.top; ++row)
    for (int column = cells.left; column < cells.right; ++column) call(cells_[size_t(row * columns_ + column)]);
}

// Calls `call` with the wanted cells as rectangular blocks: neighbours in a row are one block, and equal blocks of
// successive rows are joined.
template <class Wanted, class Call>
void Backdrop::forBlocks(const Block& cells, Wanted isWanted, Call call) {
  blocks_.clear();
  for (int row = cells.bottom; row < cells.top; ++row) {
    const auto line = cells_.begin() + row * columns_;
    const auto end = line + cells.right;
    auto from = std::find_if(line + cells.left, end, isWanted);
    while (from != end) {
      const auto to = std::find_if_not(from, end, isWanted);
      const Block run{int(from - line), row, int(to - line), row + 1};
      const auto isBelow = [&](const Block& block) {
        return block.left == run.left && block.right == run.right && block.top == row;
      };
      if (const auto below = std::ranges::find_if(blocks_, isBelow); below != blocks_.end())
        ++below->top;
      else
        blocks_.push_back(run);
      from = std::find_if(to, end, isWanted);
    }
  }
  std::ranges::for_each(blocks_, call);
}

// ---- a frame

void Backdrop::renew(const Batch& picture) {
  followSize();
  ++frame_;
  findMoving(picture);
  chooseKept();
  repaint(picture);
  takeRest(picture);
}

void Backdrop::draw() {
  const bool isEmpty = std::ranges::all_of(cells_, [](const Cell& cell) { return cell.kept == kNothing; });
  if (!isEmpty) sheet_->copyToWindow();  // the backdrop is empty while the map is dragged, for example
  rest_.draw({}, Window::units());
}

void Backdrop::followSize() {
  const int width = int(Window::drawnArea().width);
  const int height = int(Window::drawnArea().height);
  if (sheet_ && sheet_->width() == width && sheet_->height() == height) return;
  sheet_ = make<Target>(width, height);
  columns_ = (width + kCell - 1) / kCell;
  rows_ = (height + kCell - 1) / kCell;
  cells_.assign(size_t(columns_ * rows_), {});
}

void Backdrop::findMoving(const Batch& picture) {
  quads_.clear();
  for (Cell& cell : cells_) cell.firstMoving = picture.quadCount();
  for (int i = 0; i < picture.quadCount(); ++i) {
    const uint64_t fingerprint = picture.fingerprint(i);
    const Block cells = cellsOf(picture.bounds(size_t(i) * 4, size_t(i) * 4 + 4));
    quads_.push_back({fingerprint, cells, isStill(fingerprint)});
    if (!quads_.back().isStill) forCells(cells, [&](Cell& cell) { cell.firstMoving = std::min(cell.firstMoving, i); });
  }
}

// Whether a quad has looked the same for kWait frames. If known_ has no free entry for it, it counts as moving.
bool Backdrop::isStill(uint64_t fingerprint) {
  constexpr size_t kTries = 8;
  Known* free = nullptr;
  for (size_t i = 0; i < kTries; ++i) {
    Known& known = known_[(fingerprint + i) % kPlaces];
    const bool isShown = known.last + 1 >= frame_;
    if (isShown && known.fingerprint == fingerprint) {
      known.last = frame_;
      return frame_ - known.first >= kWait;
    }
    if (!isShown && !free) free = &known;
  }
  if (free) *free = {fingerprint, frame_, frame_};
  return false;
}

void Backdrop::chooseKept() {
  for (Cell& cell : cells_) cell.keptBefore = std::exchange(cell.kept, kNothing);
  for (int i = 0; i < int(quads_.size()); ++i)
    if (const auto& [fingerprint, cells, isStill] = quads_[size_t(i)]; isStill)
      forCells(cells, [&](Cell& cell) {
        if (i < cell.firstMoving) cell.kept = (cell.kept ^ fingerprint) * 0x9E3779B97F4A7C15;
      });
}

// Adds what lies of a quad in wanted cells. If all its cells are wanted it is added whole, which is cheaper than
// pieces.
template <class Wanted>
void Backdrop::add(Batch& target, const Batch& picture, int quad, Wanted isWanted) {
  const Block& all = quads_[size_t(quad)].cells;
  forBlocks(all, isWanted, [&](const Block& cells) {
    if (cells == all)
      target.add(picture, quad);
    else
      target.add(picture, quad, areaOf(cells));
  });
}

void Backdrop::repaint(const Batch& picture) {
  if (std::ranges::none_of(cells_, &Cell::hasChanged)) return;
  Geometry ground;
  forBlocks({0, 0, columns_, rows_}, std::mem_fn(&Cell::hasChanged),
            [&](const Block& cells) { ground.quad(areaOf(cells), {0, 0, 1, 1}, {}); });
  kept_.clear();
  kept_.setTexture(Texture::black().get());
  kept_.quads(ground);
  for (int i = 0; i < int(quads_.size()); ++i)
    if (quads_[size_t(i)].isStill)
      add(kept_, picture, i, [i](const Cell& cell) { return cell.hasChanged() && i < cell.firstMoving; });
  kept_.upload();
  sheet_->resume();
  kept_.draw({}, Window::units());
}

void Backdrop::takeRest(const Batch& picture) {
  rest_.clear();
  for (int i = 0; i < int(quads_.size()); ++i)
    if (quads_[size_t(i)].isStill)
      add(rest_, picture, i, [i](const Cell& cell) { return i > cell.firstMoving; });
    else
      rest_.add(picture, i);
  rest_.upload();
}

}  // namespace game
