// The eight kinds of draws, and when the next one is free or guarantees a girl.
#pragma once
#include "engine/core/core.h"

namespace game {

struct GameData;

// One kind of draw. Each pool has two: a single draw, and ten at once. `type` is also the index of the row in
// `PoolTypeDef`.
struct DrawKind {
  static constexpr int COINS_1 = 0, COINS_10 = 1, CRYSTALS_1 = 2, CRYSTALS_10 = 3, EVENT_1 = 4, EVENT_10 = 5,
                       EVENT2_1 = 6, EVENT2_10 = 7;
  static constexpr int kTicket = 44;            // id of the ticket that pays for a draw, a consumable
  static constexpr int kDrawsToGuarantee = 10;  // the counters run from 1 to this

  int type = 0;

  bool exists() const { return type >= COINS_1 && type <= EVENT2_10; }
  bool isTen() const { return type % 2 == 1; }
  int draws() const { return isTen() ? 10 : 1; }
  bool costsCoins() const { return type == COINS_1 || type == COINS_10; }
  bool takesTickets() const { return type == CRYSTALS_1 || type == CRYSTALS_10; }
  bool isEvent() const { return type >= EVENT_1; }

  // ---- draws until a girl is guaranteed. The two event pools share their counters.
  int drawsBeforeGuarantee(GameData& data) const;  // 0 if the next draw is the guaranteed one
  void advanceGuarantee(GameData& data) const;

  static int64_t untilFreeCrystalDraw(const GameData& data, int64_t now);  // in ms; below 0 if it is available
};

}  // namespace game
