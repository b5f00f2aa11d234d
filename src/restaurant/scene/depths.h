// The depths on the map: what has a greater depth is drawn later, over the rest. Panels are compared with each other,
// and the parts of one panel among themselves. The depths of the map's own panels are in Prefabs/vmaplayer.
#pragma once
#include "engine/core/core.h"

namespace game {

// Where each group begins, from back to front.
namespace MapDepth {

inline constexpr int wetGround = 120;
inline constexpr int behindHouse = 2000, walls = 2010;
inline constexpr int carpets = 6000, doorMat = carpets + 10, groundFloor = 10'000;
inline constexpr int frontWalls = 240'000, doorFrame = 249'000;
inline constexpr int upperTiles = 280'000, upperFloor = 290'000, upperDoorMat = upperFloor + 10;
inline constexpr int frontOfHouse = 310'001;
inline constexpr int street = 350'000, overStreet = 360'000;
inline constexpr int inTheAir = 389'000, bubbles = 390'000, names = bubbles - 1;
inline constexpr int inHand = 400'000;  // the piece that the player holds while rearranging the room

inline constexpr int upperWalls = 10;  // these have a panel to themselves

// The difference between two neighbours: `narrow` if each has a panel or a single picture, `perRank` between two ranks
// of cells, `wide` where there are no ranks.
inline constexpr int narrow = 10, perRank = 50, wide = 100;

// The tiles of far rows are drawn over the edges of near ones.
constexpr int ofTile(int cellx, int celly) { return wide * (celly + 1) - cellx; }

// For what lies flat on the ground, under everything that stands there.
inline constexpr int flat = 105;
inline constexpr int shadowsOnStairs = 7, shadowsBehindHouse = flat, shadowsOnGround = carpets + flat;
inline constexpr int shadowsUpstairs = upperFloor + flat;
constexpr int marksOfCells(bool upflag) { return upflag ? upperTiles + flat : flat; }

}  // namespace MapDepth

// The depths of the parts of one actor. Sorting gives each person and each piece a single depth, and the parts add
// these steps to it. A picture that consists of several modules needs one step for each, hence the gaps.
namespace Step {

enum {
  behind,             // the glow of a selected actor
  back,               // the first layer of a piece, often its only one
  figure,             // the figure of a person who stands or walks
  inHand,             // what a person carries
  sitter = 5,         // the person on a seat: over its first layer, and under the others
  beforeFigure = 10,  // an effect over the figure, in the same panel
  front = 30,         // the second layer; what stands on a table
  frontmost = 33,
  overAll = 37,  // a warning; the cloth that wipes a table
  effect,        // an effect on the actor
};

// The same for the bubbles and names over actors. They also add the actor's `tempceng`.
enum {
  personsBubble = 5,
  name = 8,
  stateBubble = 25,  // bubble of a piece on which nobody sits
  comboBubble = 30,  // bubble of a guest who wants another helping
  bubble = 35,
  burst = 37,
  request,
  topmost = 40,
};
static_assert(topmost < MapDepth::perRank, "the parts of two neighbours would mix");

}  // namespace Step

// Sets the depth of each part to one more than that of the part before. Skips parts that are null.
template <class... Parts>
void putAt(int depth, const Ptr<Parts>&... parts) {
  const auto put = [](const auto& part, int at) {
    if (!part) return;
    if constexpr (requires { part->setdepth(at); })
      part->setdepth(at);
    else
      part->setDepth(at);
  };
  (put(parts, depth++), ...);
}

}  // namespace game
