// Questions to the design tables that take a record as a parameter.
#include "defs/rows/family.h"
#include "defs/rows/global.h"
#include "defs/rows/items.h"
#include "defs/rows/shops.h"
#include "defs/rows/staff.h"
#include "model/beans/belongings/wish.h"
#include "model/girls/user_staff.h"

namespace game {

int StaffDef::getStaffStarPerproty(const Ref<UserStaff>& staff, STAFF_PROPERTYPE kind) {
  const List<int>& values = datas[staff->getId()]->starPotential[staff->getStarIndex()];
  switch (kind) {
    case STAFF_PROPERTYPE::cook: return values[0];
    case STAFF_PROPERTYPE::speed: return values[1];
    case STAFF_PROPERTYPE::charm: return values[2];
    default: return 0;
  }
}

// If the highest value occurs twice, both are main attributes.
bool StaffDef::isMainEnergy(const Ref<UserStaff>& staff, STAFF_PROPERTYPE kind) {
  if (staff->getId() >= datas.size()) return false;
  const StaffDefBean& girl = *datas[staff->getId()];
  int own = 0;
  if (kind == STAFF_PROPERTYPE::cook) own = girl.Knife;
  if (kind == STAFF_PROPERTYPE::speed) own = girl.Speed;
  if (kind == STAFF_PROPERTYPE::charm) own = girl.Charm;
  return own != 0 && own >= std::max({girl.Knife, girl.Speed, girl.Charm});
}

// The bonus is for the girl's best attribute, which must be above both others.
int GlobalDef::getStaffRareAddStarBuf(const Ref<UserStaff>& staff, STAFF_PROPERTYPE type) {
  const StaffDefBean& girl = *StaffDef::datas[std::max(staff->getId(), 0)];
  if (girl.Rare <= StaffRareDef::STAFF_RARE_N || girl.Rare > StaffRareDef::STAFF_RARE_UR) return 0;
  STAFF_PROPERTYPE best = STAFF_PROPERTYPE::unknow;
  if (girl.Knife > std::max(girl.Speed, girl.Charm)) best = STAFF_PROPERTYPE::cook;
  if (girl.Charm > std::max(girl.Speed, girl.Knife)) best = STAFF_PROPERTYPE::charm;
  if (girl.Speed > std::max(girl.Knife, girl.Charm)) best = STAFF_PROPERTYPE::speed;
  if (best == STAFF_PROPERTYPE::unknow) return 0;
  return getStarGain(girl.Rare, type == best);
}

static List<int> fishForEachLevel(const PomCatBox& box) {
  return wholeNumbers(CatBoxDef::datas[P_Article::datas[box.resId]->EffectNumber]->FishNumber);
}

int CatBoxDef::getlv(const Ref<PomCatBox>& catBox) {
  constexpr int full = 5;
  const List<int> needed = fishForEachLevel(*catBox);
  for (int level = 0; level < needed.size(); ++level)
    if (catBox->putSum < needed[level]) return level;
  return full;
}

bool CatBoxDef::getman(const Ref<PomCatBox>& catBox) { return catBox->putSum >= fishForEachLevel(*catBox).last(); }

}  // namespace game
