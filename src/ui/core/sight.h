// What is on the screen as the eye gets it. Notices lie over everything: they look here for a place where they cover
// nothing that is being read.
#pragma once
#include "engine/draw/widget.h"

namespace game {

// On a picture of words, which are read like any other.
class Lettering : public Component {};

struct Seen {
  const Widget* widget = nullptr;
  std::vector<Rect> quads;  // in the screen's units, cut by the windows of its panels
  Rect area;                // round them all
  int stage = 0;            // 0 is the main view; a higher one lies over it
  bool isText() const;
  bool liesOver(const Seen& other) const;
};

// On what soon goes by itself: other notices needn't make way for it.
class PassingNotice : public Component {};

class Sight {
 public:
  static constexpr float kGrazing = 4;  // so far a letter may reach over an edge without being harder to read

  // As the last frame was drawn.
  Sight();
  explicit Sight(const Node* top) { gather(top, 0, {}); }  // only what lies below it
  const std::vector<Seen>& all() const { return all_; }

  // Texts, bars and fields to write in below the area, but for those below `notice`, those that pass by, and what
  // something else hides.
  std::vector<const Seen*> readUnder(Rect area, const Node* notice) const;
  // The first of the places that covers none of them, and no picture that is looked at; if all do, the one that covers
  // least. A picture is covered rather than a text.
  size_t clearest(const std::vector<Rect>& places, const Node* notice) const;

 private:
  void gather(const Node* node, int stage, Vec2 middle);
  bool isHidden(const Seen& text, const Node* notice) const;

  std::vector<Seen> all_;
  std::vector<const Node*> stages_;
};

// Looking walks all that is shown. Whoever stays on the screen looks again in the first frames after a tap or after a
// dialog has come or gone, and now and then.
class Glances {
 public:
  bool isDue();                                // once a frame
  void look() { frames_ = 0; }                 // at once: its own words have changed
  const void* window() const { return top_; }  // the uppermost

 private:
  int frames_ = 0;
  const void* top_ = nullptr;
};

}  // namespace game
