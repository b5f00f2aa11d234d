// Finds out what the player can see on the screen. Notices are drawn over everything, so they use this to find a place
// where they cover nothing that is being read.
#pragma once
#include "engine/draw/widget.h"

namespace game {

// Marks a picture of words, which counts as text.
class Lettering : public Component {};

struct Seen {
  const Widget* widget = nullptr;
  std::vector<Rect> quads;  // in the screen's units, clipped by the panels
  Rect area;                // contains all quads
  int stage = 0;            // 0 is the main view; higher ones are drawn over it
  bool isText() const;
  bool liesOver(const Seen& other) const;
};

// Marks something that soon disappears by itself, so that other notices needn't avoid it.
class PassingNotice : public Component {};

class Sight {
 public:
  // In units. A notice may cover the edge of a text by this much: the text stays easy to read.
  static constexpr float kGrazing = 4;

  // Collects what the last frame has drawn.
  Sight();
  explicit Sight(const Node* top) { gather(top, 0, {}); }  // only what is under `top` in the tree
  const std::vector<Seen>& all() const { return all_; }

  // Returns the texts, progress bars and input fields that `area` covers. Leaves out those under `notice` in the tree,
  // those that soon disappear, and those that are hidden by something else.
  std::vector<const Seen*> readUnder(Rect area, const Node* notice) const;
  // Returns the index of the first place that covers no such text and no small picture. If there is none, returns the
  // place that covers least; a text counts much more than a picture.
  size_t clearest(const std::vector<Rect>& places, const Node* notice) const;

 private:
  void gather(const Node* node, int stage, Vec2 middle);
  bool isHidden(const Seen& text, const Node* notice) const;

  std::vector<Seen> all_;
  std::vector<const Node*> stages_;
};

// Says when to look again, because creating a `Sight` walks through all widgets. That is in the first frames after a
// tap and after a dialog has opened or closed, and then every 16 frames.
class LookTimer {
 public:
  bool isDue();                                // call it once in each frame
  void restart() { frames_ = 0; }              // look again at once, because the notice's own text has changed
  const void* window() const { return top_; }  // the topmost window

 private:
  int frames_ = 0;
  const void* top_ = nullptr;
};

}  // namespace game
