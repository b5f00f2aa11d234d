#include "model/rules/rest.h"

#include "defs/rows/furniture.h"
#include "defs/rows/global.h"
#include "model/beans/belongings/storage_furniture.h"
#include "model/player/game_data.h"

namespace game::Rest {

// Returns the designs of all pieces of these types that stand upstairs. Pieces that the tables don't know aren't shown
// there, so they don't count.
static List<Ref<FurnitureDefBean>> designsUpstairs(const GameData& player, std::initializer_list<int> types) {
  List<Ref<FurnitureDefBean>> designs;
  for (const auto& piece : player.storageFurnitureList) {
    if (piece->useType != StorageFurniture::USE_IN_STAFFROOM || !std::ranges::count(types, piece->type)) continue;
    if (const auto design = GameData::getFurnitureDef(piece->type, piece->id)) designs.add(design);
  }
  return designs;
}

float coveredFraction(const GameData& player) {
  int cells = 0;
  for (const auto& design : designsUpstairs(player, {F_DecoDef::type, F_SecondFloor::type}))
    cells += design->XTile * design->YTile;
  return float(cells) / float(player.restaurantXTileSum * player.restaurantYTileSum);
}

float bonusADay(const GameData& player, int effect) {
  int bonus = 0;
  for (const auto& design : designsUpstairs(player, {F_SecondFloor::type}))
    if (const auto event = rowById(Furniture_EventDef::datas, design->eventId))
      bonus += effect == Furniture_EventDef::POWER_ADD ? event->getPowerAdd() : event->getExpAdd();
  return float(bonus);
}

float recoveryFactor(float coveredFraction) {
  const float factor = 1 - (std::max(coveredFraction, 0.5f) - 0.5f);
  return factor < 0.5f ? 1 : factor;
}

float energyAnHour(const GameData& player, float factor) {
  const float baseADay = float(GlobalDef::getValue(GlobalDef::STAFF_ROOM_BASE_VALUE));
  return (bonusADay(player, Furniture_EventDef::POWER_ADD) + baseADay) * factor / 24;
}

float experienceAnHour(const GameData& player, float factor) {
  constexpr float baseADay = 960;
  return (bonusADay(player, Furniture_EventDef::EXP_ADD) + baseADay) * factor / 24;
}

}  // namespace game::Rest
