// Tells the font at the start which letters the fixed texts and the furniture will need.
#pragma once
#include "engine/text/font.h"

namespace game {

struct FontCache {
  static void cacheFont(const Ref<Font>& font);
};

}  // namespace game
