// Where the parts of figures lie in their picture.
#pragma once
#include <map>
#include <string>
#include <string_view>

#include "engine/core/core.h"
#include "engine/scene/values.h"

namespace game {

// One part. What was cut away around it counts for its size and place, but isn't drawn.
struct FigureRegion {
  Rect texture;  // share of the picture, from its top left
  Rect drawn;    // inside the full part, from its middle, y up
  Vec2 size;     // of the full part, in pixels
};

class FigureAtlas : public Record {
 public:
  // Throws with the line of the first fault.
  static Ref<FigureAtlas> read(std::string_view text);

  const FigureRegion* find(const std::string& name) const;

 private:
  void readRegion(const std::string& line, Vec2 page);

  std::map<std::string, FigureRegion> regions_;
};

}  // namespace game
