/*
 * Sorts the shader names found in content into the few kinds of drawing, and duplicates looks for
 * those who want to change one alone.
 */
#include "engine/draw/look.h"

#include <map>

#include "engine/draw/texture.h"

namespace game {

Shading shading(const std::string& name) {
  // Built on the first call and kept from then on. Names must match exactly, including upper and
  // lower case.
  static const std::map<std::string, Shading> known{
      {"Sprites/Default", Shading::normal},
      {"Unlit/Transparent Colored", Shading::normal},
      {"Skel/Skeleton", Shading::normal},
      {"ZPellix/Geometry", Shading::normal},
      {"Pellix/LogoShader", Shading::normal},
      {"Hidden/Unlit/Transparent Colored hui 2", Shading::grey},  // hui: grey
      {"myshader/yellow", Shading::yellow},
      {"myshader/red", Shading::red},
      {"Silhouette", Shading::silhouette},  // in the widget's own colour
      {"Unlit/Transparent Masked", Shading::masked},
      {"myshader/mengban", Shading::masked},          // mengban: mask
      {"Prefabs/fightui/yuanmack", Shading::circle},  // yuan: round
      {"Mobile/Particles/Additive", Shading::added},
      {"Textures/liziqiu", Shading::added},  // liziqiu: ball of particles
      {"Shaders/xinniuqu", Shading::swirl},  // niuqu: distortion
  };
  const auto at = known.find(name);
  return at == known.end() ? Shading::none : at->second;
}

// The copy has an identity of its own, but refers to the same texture and mask.
Ref<Look> Look::copy() const { return make<Look>(*this); }

}  // namespace game
