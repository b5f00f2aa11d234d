/*
 * Turns the number of a layer and an id into the name of a skin, and tells which slots belong to a
 * layer.
 */
#include "anim/skeleton/layers.h"

#include "engine/core/log.h"

namespace game {

std::string Layers::skinName(int layer, int skinid) {
  static const std::vector<std::string> skinqianzhui = {"Skin_", "", "Clo_", "Hat_", "Face_"};  // qianzhui: prefix
  // As a size_t a negative layer becomes huge, so it fails the check and gets no prefix.
  const std::string prefix = size_t(layer) < skinqianzhui.size() ? skinqianzhui[size_t(layer)] : "";
  // Pads one digit to two: a hat with id 7 is "Hat_07", with 12 "Hat_12". A negative id isn't
  // padded.
  return prefix + (skinid >= 0 && skinid < 10 ? "0" : "") + std::to_string(skinid);
}

bool Layers::hasSlot(int layer, const std::string& slot) {
  static constexpr std::string_view clothed[] = {"Body",  "L_arm",    "L_bracer", "L_shin",  "L_thigh", "Skirt",
                                                 "R_arm", "R_bracer", "R_shin",   "R_thigh", "Tail"};
  if (layer == clothes) return std::ranges::find(clothed, slot) != std::end(clothed);
  return (layer == hat && slot == "Hat") || (layer == glasses && slot == "Glass");
}

void Layers::missBody(const std::string& skin, int layer) {
  Log::write(Log::error, skin + "    " + std::to_string(layer));
}

}  // namespace game
