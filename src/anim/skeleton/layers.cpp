#include "anim/skeleton/layers.h"

#include "engine/core/log.h"

namespace game {

std::string Layers::skinName(int k, int skinid) {
  static const std::vector<std::string> skinqianzhui = {"Skin_", "", "Clo_", "Hat_", "Face_"};  // qianzhui: prefix
  const std::string prefix = size_t(k) < skinqianzhui.size() ? skinqianzhui[size_t(k)] : "";
  return prefix + (skinid >= 0 && skinid < 10 ? "0" : "") + std::to_string(skinid);
}

bool Layers::hasSlot(int k, const std::string& slot) {
  static constexpr std::string_view clothed[] = {"Body",  "L_arm",    "L_bracer", "L_shin",  "L_thigh", "Skirt",
                                                 "R_arm", "R_bracer", "R_shin",   "R_thigh", "Tail"};
  if (k == clothes) return std::ranges::find(clothed, slot) != std::end(clothed);
  return (k == hat && slot == "Hat") || (k == glasses && slot == "Glass");
}

void Layers::missBody(const std::string& skin, int k) { Log::write(Log::error, skin + "    " + std::to_string(k)); }

}  // namespace game
