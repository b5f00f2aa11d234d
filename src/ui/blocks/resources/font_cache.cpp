#include "ui/blocks/resources/font_cache.h"

#include "defs/rows/furniture.h"
#include "engine/core/log.h"
#include "engine/scene/clock.h"
#include "engine/tables/class.h"
#include "engine/values/texts.h"

namespace game {

static constexpr int kWarmedSize = 16;

// A text, or all in an array, however deep.
static void appendTexts(std::string& all, const Type& type, const void* value) {
  if (type.kind == Kind::text) all += *static_cast<const std::string*>(value);
  if (type.kind != Kind::array) return;
  const int count = type.handling->count(value);
  for (int i = 0; i < count; ++i)
    appendTexts(all, *type.element, static_cast<const char*>(type.handling->items(value)) + i * type.element->size);
}

void FontCache::cacheFont(const Ref<Font>& font) {
  Log::write(Log::normal, "==============缓冲文字==============");
  const int64_t began = Clock::now();
  std::string all;
  for (const Field& field : findClass("Lan")->statics) appendTexts(all, *field.type, field.address);
  for (const FurnitureRows* table :
       {&F_ChairDef::datas, &F_ContainerDef::datas, &F_DecoDef::datas, &F_FloorDef::datas, &F_KitchenDef::datas,
        &F_MonthCardDef::datas, &F_SecondFloor::datas, &F_ShelfDef::datas, &F_TableDef::datas, &F_VendingDef::datas,
        &F_WallDef::datas, &F_WallDecoDef::datas})
    for (const Ref<FurnitureDefBean>& row : *table) all += row->Name + row->Desc;
  font->prepare(all, kWarmedSize);
  Log::write(Log::normal, "==============缓冲文字结束 用时" + std::to_string(Clock::now() - began) +
                              "==============" + std::to_string(length16(all)) + "个字数");
}

}  // namespace game
