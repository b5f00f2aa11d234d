#include "model/rules/draw_kind.h"

#include "defs/numbers/pellix_static.h"
#include "model/player/game_data.h"

namespace game {

int DrawKind::drawsBeforeGuarantee(GameData& data) const {
  return kDrawsToGuarantee - (isEvent() ? data.getRollSpec(isTen()) : data.crystalsGuaranteeCount[type]);
}

void DrawKind::advanceGuarantee(GameData& data) const {
  if (isEvent()) return data.addRollSpecTimes(isTen());
  const int drawn = data.crystalsGuaranteeCount[type];
  data.crystalsGuaranteeCount[type] = drawn >= kDrawsToGuarantee ? 1 : drawn + 1;
}

// Subtract first: during the tutorial the time of the last draw is INT64_MAX, to which nothing can be added.
int64_t DrawKind::untilFreeCrystalDraw(const GameData& data, int64_t now) {
  return data.lastFreeCrystalsRollTime - now + PellixStatic::roll_crystallFreeTime;
}

}  // namespace game
