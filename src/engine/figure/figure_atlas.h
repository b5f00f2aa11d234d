// Where the parts of a figure are in its picture.
#pragma once
#include <map>
#include <string>
#include <string_view>

#include "engine/core/core.h"
#include "engine/scene/values.h"

namespace game {

// One part. Its transparent edges have been cut away: they count for its size and place, but aren't drawn.
struct FigureRegion {
  Rect texture;  // fractions of the picture, from its top left
  Rect drawn;    // inside the uncut part, from its middle, y up
  Vec2 size;     // of the uncut part, in pixels
};

class FigureAtlas : public Record {
 public:
  // Throws at the first error, with its line.
  static Ref<FigureAtlas> read(std::string_view text);

  const FigureRegion* find(const std::string& name) const;

 private:
  void readRegion(const std::string& line, Vec2 page);

  std::map<std::string, FigureRegion> regions_;
};

}  // namespace game
