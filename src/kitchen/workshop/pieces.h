// Facts about girls' pieces, for the combining panel and its picker. A piece has the id of its girl.
#pragma once
#include "defs/rows/items.h"
#include "defs/rows/staff.h"
#include "defs/rules/workshop.h"
#include "player/user_bean.h"

namespace game::pieces {

using Slots = Array<Ref<PomItem>>;  // an empty slot is null

inline constexpr const char* noneFits = "没有挑选到合适的碎片";

inline int girlOf(int pieceId) { return P_Chip::datas[pieceId]->StaffID; }
inline int rarityOf(int pieceId) { return StaffDef::getRare(girlOf(pieceId)); }
inline int qualityOf(int pieceId) { return RewardBean::getItemQuality(Statics::TYPE_STAFF_PIECE, pieceId); }

// Whether the player has the girl with five stars. Then her pieces aren't needed any more.
inline bool hasAllStars(int pieceId) {
  constexpr int stars = 5;
  return anyWith(UserBean::own()->girls.getStaffListById(pieceId, false),
                 [](auto& girl) { return girl.getStar() >= stars; });
}

inline int leftOutsideSlots(const Slots& slots, StorageItem& stack) {
  int left = stack.getSum();
  for (const Ref<PomItem>& slot : slots) left -= slot && slot->type == stack.type && slot->id == stack.id;
  return left;
}

}  // namespace game::pieces
