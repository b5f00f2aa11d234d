// What is seen through: figures are made of many overlapping parts, and drawn faintly one by one they would shine
// through each other. So each is drawn solid on a sheet first, and shown from there as one picture.
#pragma once
#include <optional>

#include "engine/draw/batch.h"
#include "engine/draw/camera.h"

namespace game {

class Glass {
 public:
  // The solid figure's turn, and its end: where it is to be shown, and by which part of the sheet.
  Batch& begin(const Placing& placing, const ClipWindow& window);
  struct Pane {
    Rect world, sheet;  // the second in fractions of the sheet
  };
  std::optional<Pane> end();  // none if there was nothing in sight, or there is no more room

  Texture* sheet() const { return sheet_.get(); }
  bool isFull() const { return isFull_; }
  void clear();
  void draw();  // all of them, before any drawing of the frame

 private:
  static constexpr int kWidth = 2048, kHeight = 1024;  // pixels, as on the screen
  bool findPlace(int width, int height);

  Batch solid_;
  Ref<Target> sheet_;
  size_t first_ = 0;                               // of this figure's corners
  int x_ = 0, y_ = 0, right_ = 0, rowHeight_ = 0;  // the place found last
  bool isFull_ = false;
};

}  // namespace game
