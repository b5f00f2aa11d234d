// Draws transparent figures. A figure has many overlapping parts, which would shine through each other if each were
// drawn transparent. So it is first drawn solid onto a sheet. That part of the sheet, a pane, is then shown as one
// transparent picture.
#pragma once
#include <optional>

#include "engine/draw/batch.h"
#include "engine/draw/camera.h"

namespace game {

class TransparentFigures {
 public:
  // Draw the solid figure into the batch that begin() returns. Then end() says where to show its pane.
  Batch& begin(const Placing& placing, const ClipWindow& window);
  struct PlacedFigure {
    Rect world, sheet;  // `world`: where to show it; `sheet`: its place on the sheet, in fractions
  };
  std::optional<PlacedFigure> end();  // none if nothing of it is visible, or if the sheet is full

  Texture* sheet() const { return sheet_.get(); }
  bool isFull() const { return isFull_; }
  void clear();
  void draw();  // draws all figures onto the sheet; before anything else of the frame is drawn

 private:
  static constexpr int kWidth = 2048, kHeight = 1024;  // pixels, as large as those of the screen
  bool findPlace(int width, int height);

  Batch solid_;
  Ref<Target> sheet_;
  size_t first_ = 0;                               // index of this figure's first corner
  int x_ = 0, y_ = 0, right_ = 0, rowHeight_ = 0;  // the place that findPlace() has found last, and its row
  bool isFull_ = false;
};

}  // namespace game
