// What stands still beneath all that moves: the ground, the floor, most of the walls. Those are more than half of all
// the pixels that are painted, so they are kept as one picture, and a frame paints only the rest over it.
#pragma once
#include <unordered_map>

#include "engine/draw/batch.h"
#include "engine/draw/camera.h"

namespace game {

class Backdrop {
 public:
  void renew(const Batch& picture);  // before anything is drawn into the window
  void draw();                       // the picture
  int quadsKept() const;             // of the picture

 private:
  struct Quad {
    uint64_t fingerprint;
    Rect area;
    bool isKept;
    int seen = 0;  // in that many of the frames since
  };
  void followSize();
  void sort(const Batch& picture);
  Quad* recognise(uint64_t fingerprint);
  void dropWhatIsGone();
  void remember(const Batch& picture);
  void repaint(const Batch& picture);
  void takeRest(const Batch& picture);

  std::vector<Quad> quads_;                   // of an earlier picture, in their order
  std::unordered_map<uint64_t, int> places_;  // among them, by their fingerprints
  int frames_ = 0;                            // since that picture
  int next_ = 0;                              // the place after the quad recognised last
  std::vector<bool> isKept_;                  // of the present picture's quads
  Ref<Target> sheet_;                         // with those that are kept
  Rect changed_;                              // what of it must be painted anew
  Batch kept_, rest_;
};

}  // namespace game
