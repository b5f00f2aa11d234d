// What a player does on a girl's card: giving her a potion, renaming and locking her.
#include "defs/rows/items.h"
#include "defs/rows/staff.h"
#include "engine/scene/clock.h"
#include "engine/values/texts.h"
#include "model/girls/girl_care.h"
#include "model/girls/user_staff.h"
#include "protocol/staff.h"
#include "server/answers.h"
#include "server/core/names.h"
#include "text/lan.h"

namespace game::server {

// The game's value for the girl's energy is used only if it is lower: she may have worked since the last report.
static void usePotion(Account& account, UsePotionRequest& request, UsePotionResponse& reply) {
  UserStaff& girl = needGirl(account, request.staffUid);
  const P_ArticleBean& potion = need(P_Article::isArticle(Statics::TYPE_POTION, request.potionId), Response::FAILED);
  need(held(account, potion.Type, potion.ID) > 0, Response::ERROR_NO_ENOUGH_ITEMS);
  if (request.energy >= 0 && request.energy < girl.energy) girl.energy = request.energy;
  need(girl.getEnergy(Clock::now()) < float(girl.getEnergyLimit()), UsePotionResponse::ERROR_ENERGY_IS_FULL);

  pay(account, Item{potion.Type, potion.ID});
  girl.addEnergy(float(potion.EffectNumber));
  startPotionEffect(girl, potion, Clock::now());
  reply.staffUids.add(girl.uid);
  reply.staffEnergy.add(girl.energy);
}

// An empty name restores that of the table.
static void renameGirl(Account& account, ChangeStaffNameRequest& request, ChangeStaffNameResponse&) {
  UserStaff& girl = need(account.data->getStaff(request.uid), ChangeStaffNameResponse::ERROR_NO_STAFF);
  need(length16(request.name) <= StaffDef::MAX_NAME_LENGTH, filled("名字最多{0}个字。", StaffDef::MAX_NAME_LENGTH));
  need(!StaffDef::isNameOfAnother(girl.id, request.name), "这是别的店员的名字。");
  needGoodName(request.name);
  girl.name = trimmed(request.name);
}

static void lockGirl(Account& account, X10344Request& request, X10344Response&) {
  needGirl(account, request.staffUid).lockFlag = request.lockFlag;
}

static const Answers staffCards = {serve(usePotion), serve(renameGirl), serve(lockGirl)};

}  // namespace game::server
