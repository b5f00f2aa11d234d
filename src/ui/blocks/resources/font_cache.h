// Prepares the font at the start for all letters of the fixed texts and of the furniture.
#pragma once
#include "engine/text/font.h"

namespace game {

struct FontCache {
  static void cacheFont(const Ref<Font>& font);
};

}  // namespace game
