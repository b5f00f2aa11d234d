// How something is drawn: shader, texture, mask, numbers by name. Shared and compared by identity.
#pragma once
#include <map>

#include "engine/core/core.h"
#include "engine/scene/values.h"

namespace game {

class Texture;

enum class Shading : uint8_t { normal, grey, yellow, red, silhouette, masked, circle, added, swirl, none };
Shading shading(const std::string& name);  // by the names that the game's content uses; `none` for any other

struct Look : Record {
  static constexpr int kUsualQueue = 3000;

  std::string shader = "Unlit/Transparent Colored";
  Ref<Texture> texture;
  Vec2 textureOffset;
  Vec2 textureScale{1, 1};
  Ref<Texture> mask;
  std::map<std::string, float> numbers;
  std::map<std::string, Vec4> vectors;
  int renderQueue = kUsualQueue;

  Ref<Look> copy() const;
};

}  // namespace game
