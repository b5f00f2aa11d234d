/*
 * Replaces the plain colours of texts by inks from a fixed table. inked() turns a colour into a
 * 24-bit code, looks this up and turns the ink's code back into a colour. The table is constant,
 * so a result depends only on the arguments.
 */
#include "engine/text/inks.h"

#include <cmath>
#include <cstdint>
#include <unordered_map>

namespace game {

namespace {
struct Ink {
  uint32_t onPaper, onRim;
};
constexpr Ink kCocoa{0x5B3B2E, 0xFFFFFF}, kPaleCocoa{0x8C5A44, 0xFFF8EA}, kRed{0xD14B56, 0xFFC9C6},
    kLeaf{0x54873F, 0xDDF2B4}, kStrawberry{0xCB5670, 0xFFD9DB}, kSky{0x3F7FA8, 0xD3EDF7}, kHoney{0xFFD666, 0xFFE69A},
    kStone{0x8D796B, 0xE2D3C4};

// Rounds, so that a part made from a byte gets the same byte back: 0.267 becomes 68, or 0x44.
// Alpha isn't part of the code.
uint32_t codeOf(Colour colour) {
  const auto part = [](float value) { return uint32_t(std::lround(value * 255)); };
  return part(colour.r) << 16 | part(colour.g) << 8 | part(colour.b);
}

Colour colourOf(uint32_t code, float alpha) {
  return {float(code >> 16) / 255, float(code >> 8 & 255) / 255, float(code & 255) / 255, alpha};
}

// Keys must match exactly; 0xFF4445 would find nothing. If a key is listed twice, only one entry
// counts.
const std::unordered_map<uint32_t, Ink> kInks = {
    // black, greys and navy
    {0x000000, kCocoa},
    {0x0F4164, kCocoa},
    {0x10456D, kCocoa},
    {0x05355B, kCocoa},
    {0x27323A, kCocoa},
    {0x393939, kCocoa},
    {0x434343, kCocoa},
    {0x444444, kCocoa},
    {0x494949, kCocoa},
    {0x535353, kCocoa},
    {0x575757, kCocoa},
    {0x4B1717, kCocoa},
    {0x424673, kCocoa},
    {0x4C6379, kCocoa},
    {0x1C4115, kCocoa},  // lines of a chat
    {0x993333, kCocoa},  // pages of help
    {0x5C6C88, kPaleCocoa},
    {0x5A6C88, kPaleCocoa},
    {0x666666, kPaleCocoa},
    {0x777777, kPaleCocoa},
    {0x8B7D7A, kPaleCocoa},
    {0x6577A6, kPaleCocoa},
    {0xBBBBBB, kStone},
    // too little, too expensive
    {0xFF0000, kRed},
    {0xFF4444, kRed},
    {0xFF4746, kRed},
    {0xFF5757, kRed},
    {0xFF5858, kRed},
    {0xBE444E, kRed},
    {0xB05E64, kRed},
    // enough, gained
    {0x00FF00, kLeaf},
    {0x0A9D14, kLeaf},
    {0x316B47, kLeaf},
    {0x388A3E, kLeaf},
    {0x5EB069, kLeaf},
    {0x54873F, kLeaf},
    // names and hints
    {0xFF3399, kStrawberry},
    {0xFF00FF, kStrawberry},
    {0x3333FF, kStrawberry},  // a player's own name in a chat
    {0x0000FF, kSky},
    {0x1800FF, kSky},
    {0x00A3FF, kSky},
    {0x00FFFF, kSky},
    {0x3D9EE2, kSky},
    {0x3F6EBC, kSky},
    {0x5289A0, kSky},
    {0xFFFF00, kHoney}};
}  // namespace

// Keeps the alpha, so faded texts stay faded. Inking a result again with the same `onDarkRim`
// changes nothing: of the inks only 0x54873F is also a key, and on paper it leads to itself.
Colour inked(Colour colour, bool onDarkRim) {
  const auto ink = kInks.find(codeOf(colour));
  if (ink == kInks.end()) return colour;
  return colourOf(onDarkRim ? ink->second.onRim : ink->second.onPaper, colour.a);
}

}  // namespace game
