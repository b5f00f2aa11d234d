// The questions to the design tables whose answer depends on the player.
#include "defs/rows/global.h"
#include "defs/rows/items.h"
#include "defs/rows/shops.h"
#include "defs/rows/staff.h"
#include "defs/rows/stories.h"
#include "defs/rows/tasks.h"
#include "model/beans/belongings/wish.h"
#include "model/beans/deeds/goals.h"
#include "model/player/blocks/contract.h"
#include "model/player/blocks/various.h"
#include "model/player/user_bean.h"

namespace game {

bool GlobalDef::getfightisopen() { return isFightOpenAt(UserBean::own()->getRestaurantLevel()); }

Ref<Contract_MainBean> Contract_MainDef::getnow() {
  const auto contracts = UserBean::own()->gameData->contractBlock;
  const int running = contracts->getnowindex();
  if (running == -1) return nullptr;
  return firstRow(datas, [&](auto& season) { return season.Phase == contracts->contractList[running]->phase; });
}

// ---- how a girl grows

int StaffDef::getStaffStarPerproty(const Ref<UserStaff>& staff, STAFF_PROPERTYPE kind) {
  const List<int>& values = datas[staff->getId()]->starPotential[staff->getStarIndex()];
  switch (kind) {
    case STAFF_PROPERTYPE::cook: return values[0];
    case STAFF_PROPERTYPE::speed: return values[1];
    case STAFF_PROPERTYPE::charm: return values[2];
    default: return 0;
  }
}

// Equal values are all her best.
bool StaffDef::isMainEnergy(const Ref<UserStaff>& staff, STAFF_PROPERTYPE kind) {
  if (staff->getId() >= datas.size()) return false;
  const StaffDefBean& girl = *datas[staff->getId()];
  const int own = kind == STAFF_PROPERTYPE::cook    ? girl.Knife
                  : kind == STAFF_PROPERTYPE::speed ? girl.Speed
                  : kind == STAFF_PROPERTYPE::charm ? girl.Charm
                                                    : 0;
  return own != 0 && own >= std::max({girl.Knife, girl.Speed, girl.Charm});
}

// Here only a value above both others counts as her best.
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

// ---- what girls and guests haven't been answered yet

static Rows<Staff_QuestionBean> openStaffQuestions(int staffId) {
  if (staffId == -1) return {};
  return rowsWith(Staff_QuestionDef::datas, [=](auto& question) {
    return question.StaffID == staffId && !UserBean::own()->gameData->baseBlock->squestionisover(question.Id);
  });
}
bool Staff_QuestionDef::haveQ(int staffId) { return !openStaffQuestions(staffId).empty(); }
Ref<Staff_QuestionBean> Staff_QuestionDef::getQ(int staffId) { return anyRow(openStaffQuestions(staffId)); }

static Rows<Customer_QuestionBean> openGuestQuestions(int guestId) {
  if (guestId == -1) return {};
  return rowsWith(Customer_QuestionDef::datas, [=](auto& question) {
    return question.CustomerID == guestId && !UserBean::own()->gameData->baseBlock->cquestionisover(question.Id);
  });
}
bool Customer_QuestionDef::haveQ(int guestId) { return !openGuestQuestions(guestId).empty(); }
Ref<Customer_QuestionBean> Customer_QuestionDef::getQ(int guestId) { return anyRow(openGuestQuestions(guestId)); }

// ---- the box that cats are fed from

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
