#include "staff/cards/card_requests.h"

#include "api/restaurant.h"
#include "defs/booking_time.h"
#include "defs/rows/items.h"
#include "device/sound_eventer.h"
#include "engine/core/log.h"
#include "model/girls/girl_care.h"
#include "protocol/staff.h"
#include "requests/optimistic_update.h"
#include "staff/cards/power_dialog.h"
#include "text/names/general.h"
#include "ui/core/request_origin.h"

namespace game::NetSender {

// ---- potions

static void closePowerDialog() {
  if (auto* dialog = PowerDialogInteface::getInstance()) dialog->onEvent_but_Close(nullptr);
}

// Returns whether all girls who drank the potion have full energy now.
static bool drinkPotion(const UsePotionResponse& reply, int potionId) {
  const Ref<P_ArticleBean> potion = P_Article::datas[potionId];
  SoundEventer::play_potion_use();
  user->subItem(Statics::TYPE_POTION, potionId, 1);
  bool allFull = true;
  for (int i = 0; i < reply.staffUids.size(); ++i) {
    const Ref<StaffBean> girl = user->girls.getStaff(reply.staffUids[i]);
    if (!girl) continue;
    allFull &= girl->bean->setEnergy(reply.staffEnergy[i]);
    startPotionEffect(*girl->bean, *potion, ServerTime::bookingTimeOrNow());
  }
  StaffFigures::showDrinking(reply.staffUids, potion->EffectNumber);
  return allFull;
}

void sendUsePotion(const Ref<UserStaff>& staff, int potionId, callbackInt callInt) {
  auto request = make<UsePotionRequest>();
  request->staffUid = staff->getUid();
  request->energy = staff->getEnergyWithoutRest();
  request->potionId = potionId;
  ask(request, [=](UsePotionResponse& reply) {
    const bool isAccepted = accepted(reply, {{reply.ERROR_ENERGY_IS_FULL, textOf(GeneralText::energyIsFull)},
                                             {Response::FAILED, textOf(GeneralText::useFailed)},
                                             {Response::ERROR_WRONG_PARAM, textOf(GeneralText::useFailed)}});
    const bool allFull = isAccepted ? drinkPotion(reply, potionId) : reply.code == reply.ERROR_ENERGY_IS_FULL;
    callBack(callInt, isAccepted ? Callback::SUCCESS : Callback::FAILED);
    if (allFull && !ReplyScope::isStale()) closePowerDialog();  // by now it may be open for another girl
  });
}

// ---- name and lock

void sendChangeStaffName(const Ref<StaffBean>& staffBean, const std::string& name, callbackInt callInt) {
  auto request = make<ChangeStaffNameRequest>();
  request->uid = staffBean->getUid();
  request->name = name;
  ask(request, [=](ChangeStaffNameResponse& reply) {
    if (!accepted(reply, {{ChangeStaffNameResponse::ERROR_NO_STAFF, "找不到店员"}})) return;
    Log::write(Log::normal, "单个店员信息更新成功");
    staffBean->bean->setName(name);
    StaffFigures::showName(staffBean);
    callBack(callInt, Callback::SUCCESS);
  });
}

void sendChangeStaffName(const Ref<StaffBean>& staffBean) { sendChangeStaffName(staffBean, staffBean->getName(), {}); }

void sendLockStaff(const Ref<UserStaff>& staff, bool lockflag) {
  auto request = make<X10344Request>();
  request->staffUid = staff->getUid();
  request->lockFlag = lockflag;
  askToSet(request, staff, &UserStaff::lockFlag, lockflag);
}

}  // namespace game::NetSender
