// What a type of furniture is, in one row each: a new type begins here.
#pragma once
#include <span>

#include "defs/numbers/monitors.h"
#include "defs/rows/furniture.h"

namespace game {

struct FurnitureTraits {
  // What lies in the same way keeps off each other's cells, and leaves those of the others alone.
  enum class Place : byte {
    standing,  // on the floor, the balcony included
    carpet,    // the same, but under everybody's feet
    screen,    // on one edge of its cell
    tile,
    wallpaper,
    onWall,
    counter,      // its place before the house has a number
    front,        // no piece: choosing one changes the whole house
    beforeHouse,  // where the scene puts it
  };
  enum Floors : byte { below = 1, above = 2, both = below | above };

  int type;  // of the player's records
  const FurnitureRows& designs;
  const char* drawings;  // the group of its pictures, after "Obj_"
  Place place;
  Floors floors;
  bool isShareable = true;  // blueprints take it along
  int bought = Monitor::nothing, arranged = Monitor::nothing,
      owned = Monitor::nothing;  // what goals hear: pieces, and designs

  std::string icons() const;  // the group of its small pictures; none for what is never an item

  // When the house grows, its back walls take along what lies inside.
  bool liesOutside() const { return place >= Place::counter; }
  bool staysOnBalcony() const { return place == Place::standing || place == Place::carpet; }
};

std::span<const FurnitureTraits> allFurniture();
const FurnitureTraits* traitsOf(int type);  // null for what is no furniture
inline bool isFurniture(int type) { return traitsOf(type); }

}  // namespace game
