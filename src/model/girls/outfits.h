// The three kinds of things that a girl wears, for code that treats them alike. The index of a kind in `kWearKinds` is
// called its "slot".
#pragma once
#include "defs/numbers/item_types.h"
#include "defs/numbers/monitors.h"
#include "model/girls/staff_bean.h"

namespace game {

struct WearKind {
  int type;  // item type
  const char* name;
  int UserStaff::* wornId;
  bool UserStaff::* shown;
  Ref<StorageCostume> StaffBean::* worn;
  void (StaffBean::*putOn)(const Ref<StorageCostume>&, bool test);
  int boughtMonitor, putOnMonitor, ownedMonitor;
};

inline constexpr int kWearSlots = 3;
inline constexpr WearKind kWearKinds[kWearSlots] = {
    {Statics::TYPE_DRESS, "clothes", &UserStaff::clothId, &UserStaff::showBodyWear, &StaffBean::clothes,
     &StaffBean::setClothes, Monitor::dressesBought, Monitor::dressesPutOn, Monitor::dresses},
    {Statics::TYPE_HEADWEAR, "headwear", &UserStaff::headwearId, &UserStaff::showHeadWear, &StaffBean::headwear,
     &StaffBean::setHeadWear, Monitor::headwearBought, Monitor::headwearPutOn, Monitor::headwear},
    {Statics::TYPE_FACEWEAR, "facewear", &UserStaff::facewearId, &UserStaff::showFaceWear, &StaffBean::facewear,
     &StaffBean::setFaceWear, Monitor::facewearBought, Monitor::facewearPutOn, Monitor::facewear}};

inline const WearKind* wearKindOf(int type) {  // null if items of this type aren't worn
  for (const WearKind& kind : kWearKinds)
    if (kind.type == type) return &kind;
  return nullptr;
}

using Outfit = std::array<Ref<StorageCostume>, kWearSlots>;  // null for an empty slot

inline Outfit outfitOf(const StaffBean& girl) { return {girl.clothes, girl.headwear, girl.facewear}; }

}  // namespace game
