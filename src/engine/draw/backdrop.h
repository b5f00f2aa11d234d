// Keeps a picture (the backdrop) of all that stands still and has nothing moving beneath it. A frame shows this picture
// and paints only the rest over it. Every small cell of the screen is decided separately: if somebody walks behind a
// table, only that corner of the table is painted in each frame.
#pragma once
#include "engine/draw/batch.h"
#include "engine/draw/camera.h"

namespace game {

class Backdrop {
 public:
  void renew(const Batch& picture);  // updates the backdrop; before anything of the frame is drawn into the window
  void draw();                       // draws the backdrop and the rest into the window
  int quadsLeft() const { return rest_.quadCount(); }  // for tests: what this frame paints over the backdrop

 private:
  struct Cell {
    int firstMoving = 0;                // index of a quad; the backdrop shows the still quads before it
    uint64_t kept = 0, keptBefore = 0;  // hash of the quads that the backdrop shows here, now and in the last frame
    bool hasChanged() const { return kept != keptBefore; }
  };
  struct Block {  // a rectangle of cells; `right` and `top` are exclusive
    int left = 0, bottom = 0, right = 0, top = 0;
    bool operator==(const Block&) const = default;
  };
  struct Quad {
    uint64_t fingerprint;
    Block cells;
    bool isStill;
  };
  struct Known {
    uint64_t fingerprint = 0;
    int first = -1, last = -1;  // first and last of the successive frames that showed the quad
  };
  static constexpr size_t kPlaces = 1 << 14;

  void followSize();
  void findMoving(const Batch& picture);
  bool isStill(uint64_t fingerprint);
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
  // A hash table of the quads in this frame and the last.
  std::vector<Known> known_ = std::vector<Known>(kPlaces);
  std::vector<Quad> quads_;  // of this frame
  int columns_ = 0, rows_ = 0;
  std::vector<Cell> cells_;
  std::vector<Block> blocks_;  // memory for forBlocks()
  Ref<Target> sheet_;          // the backdrop
  Batch kept_, rest_;
};

}  // namespace game
