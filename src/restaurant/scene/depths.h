// What is drawn over what on the map: the greater depth is drawn later. Panels are compared with each other, and what
// lies in one panel among itself. The map's own are in Prefabs/vmaplayer.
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
inline constexpr int inHand = 400'000;  // what the player holds while he rearranges the room

inline constexpr int upperWalls = 10;  // these have a panel to themselves

// From one to the next: `narrow` where each has a panel or a single picture, `wide` where there are no ranks.
inline constexpr int narrow = 10, perRank = 50, wide = 100;

// The far rows cover the near ones' edges.
constexpr int ofTile(int cellx, int celly) { return wide * (celly + 1) - cellx; }

// Flat on the ground, under all that stands there.
inline constexpr int flat = 105;
inline constexpr int shadowsOnStairs = 7, shadowsBehindHouse = flat, shadowsOnGround = carpets + flat;
inline constexpr int shadowsUpstairs = upperFloor + flat;
constexpr int marksOfCells(bool upflag) { return upflag ? upperTiles + flat : flat; }

}  // namespace MapDepth

// Within one of them. Sorting gives everybody and every piece a single depth, and their parts take the steps above it.
// A picture of several modules takes a step for each, hence the gaps.
namespace Step {

enum {
  behind,             // its glow
  back,               // the first layer of a piece, often its only one
  figure,             // whoever walks
  inHand,             // what she carries
  sitter = 5,         // before the first layer of the seat, and behind the others
  beforeFigure = 10,  // an effect in her own panel
  front = 30,         // the second layer; what stands on a table
  frontmost = 33,
  overAll = 37,  // a warning; the cloth that wipes a table
  effect,        // what plays on it
};

// What hangs over them lies higher by their `tempceng`, in the same order.
enum {
  personsBubble = 5,
  name = 8,
  stateBubble = 25,  // of a piece that nobody sits on
  comboBubble = 30,  // of a guest who would have more
  bubble = 35,
  burst = 37,
  request,
  topmost = 40,
};
static_assert(topmost < MapDepth::perRank, "the parts of two neighbours would mix");

}  // namespace Step

// Each a step over the one before. Not every kind has every part.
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
