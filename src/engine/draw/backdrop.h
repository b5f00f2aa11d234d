// What stands still beneath all that moves is kept as one picture, and a frame paints only the rest over it. Every
// small cell of the screen decides that for itself: whoever walks behind a table costs no more than a corner of the
// table.
#pragma once
#include "engine/draw/batch.h"
#include "engine/draw/camera.h"

namespace game {

class Backdrop {
 public:
  void renew(const Batch& picture);                    // before anything is drawn into the window
  void draw();                                         // the picture
  int quadsLeft() const { return rest_.quadCount(); }  // that this frame paints

 private:
  struct Cell {
    int firstMoving = 0;                // quad of the picture: before it, all that stands is kept here
    uint64_t kept = 0, keptBefore = 0;  // fingerprints of all that is kept here, now and in the last picture
    bool hasChanged() const { return kept != keptBefore; }
  };
  struct Block {  // of cells; `right` and `top` lie outside
    int left = 0, bottom = 0, right = 0, top = 0;
    bool operator==(const Block&) const = default;
  };
  struct Quad {
    uint64_t fingerprint;
    Block cells;
    bool stands;
  };
  struct Known {
    uint64_t fingerprint = 0;
    int first = -1, last = -1;  // frames that showed it, without a gap
  };
  static constexpr size_t kPlaces = 1 << 14;

  void followSize();
  void findMoving(const Batch& picture);
  bool stands(uint64_t fingerprint);
  void chooseKept();
  void repaint(const Batch& picture);
  void takeRest(const Batch& picture);

  Block cellsOf(const Rect& area) const;
  Rect areaOf(const Block& cells) const;
  template <class Call>
  void forCells(const Block& cells, Call call);
  template <class Wanted, class Call>
  void forBlocks(const Block& cells, Wanted isWanted, Call call);
  template <class Wanted>
  void add(Batch& target, const Batch& picture, int quad, Wanted isWanted);

  int frame_ = 0;
  // Quads of this picture and the last, each near the place that its fingerprint names.
  std::vector<Known> known_ = std::vector<Known>(kPlaces);
  std::vector<Quad> quads_;  // of this picture
  int columns_ = 0, rows_ = 0;
  std::vector<Cell> cells_;
  std::vector<Block> blocks_;  // for forBlocks()
  Ref<Target> sheet_;          // shows what is kept
  Batch kept_, rest_;
};

}  // namespace game
