// The properties of each type of furniture. To add a new type, begin with its row in furniture_traits.cpp.
#pragma once
#include <span>

#include "defs/numbers/monitors.h"
#include "defs/rows/furniture.h"

namespace game {

struct FurnitureTraits {
  // How a piece is placed. Two pieces that are placed in the same way can't share a cell; others can.
  enum class Place : byte {
    standing,  // on the floor, the balcony included
    carpet,    // on the floor, too, but people walk over it
    screen,    // on one edge of its cell
    tile,
    wallpaper,
    onWall,
    counter,      // before the house, at a numbered place
    front,        // not a single piece: it changes the look of the whole house
    beforeHouse,  // before the house, where the scene puts it
  };
  enum Floors : byte { below = 1, above = 2, both = below | above };

  int type;  // as in the player's records
  const FurnitureRows& designs;
  const char* drawings;  // the group of its pictures, after "Obj_"
  Place place;
  Floors floors;
  bool isInBlueprints = true;  // whether blueprints include it
  // What goals count: pieces bought, pieces arranged, designs owned.
  int bought = Monitor::nothing, arranged = Monitor::nothing, owned = Monitor::nothing;

  std::string icons() const;  // the group of its small pictures; empty if it is never shown as an item

  // Whether it is outside the house. What is inside moves with the back walls when the house grows.
  bool liesOutside() const { return place >= Place::counter; }
  bool staysOnBalcony() const { return place == Place::standing || place == Place::carpet; }
};

std::span<const FurnitureTraits> allFurniture();
const FurnitureTraits* traitsOf(int type);  // null if it isn't furniture
inline bool isFurniture(int type) { return traitsOf(type); }

}  // namespace game
