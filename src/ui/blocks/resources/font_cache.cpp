#include "ui/blocks/resources/font_cache.h"

#include "defs/rules/furniture_traits.h"
#include "engine/core/log.h"
#include "engine/scene/clock.h"
#include "engine/values/texts.h"
#include "text/lan.h"

namespace game {

static constexpr int kWarmedSize = 16;

void FontCache::cacheFont(const Ref<Font>& font) {
  Log::write(Log::normal, "==============缓冲文字==============");
  const int64_t began = Clock::now();
  std::string all;
  Lan::forEachText([&](const std::string& text) { all += text; });
  for (const FurnitureTraits& kind : allFurniture())
    for (const Ref<FurnitureDefBean>& row : kind.designs) all += row->Name + row->Desc;
  font->prepare(all, kWarmedSize);
  Log::write(Log::normal, "==============缓冲文字结束 用时" + std::to_string(Clock::now() - began) +
                              "==============" + std::to_string(length16(all)) + "个字数");
}

}  // namespace game
