#include "server/dispatch/errands.h"

#include "defs/numbers/skills.h"
#include "engine/values/numbers.h"
#include "model/girls/staff_bean.h"
#include "server/mail/mail.h"

namespace game::server {

Ref<UserStaff> needGirlAtHome(Account& account, int64_t uid, int code) {
  const Ref<UserStaff> girl = account.data->getStaff(uid);
  need(isAtHome(need(girl, code)), code);
  return girl;
}

Ref<UserStaff> useBorrowedGirl(Account& account, int64_t uid, int code) {
  const auto girl = firstRow(girlsLentTo(account.id), [=](auto& lent) { return lent.uid == uid; });
  need(girl, code);
  countUp({"loan", account.id, uid}, -1);
  return make<UserStaff>(*girl);
}

void sendAway(Account& account, UserStaff& girl, int workType, int energy, int codeIfTired) {
  need(girl.getEnergy(Clock::now()) >= float(energy), codeIfTired);
  setWork(account, girl, workType);
  tire(account, girl, float(energy));
}

float ownSkillValue(const Account& account, const Ref<UserStaff>& girl, int skill) {
  return account.data->getStaff(girl->uid) ? skillValue(girl, skill, 0) : 0;
}

int abilityOf(const Account& account, const Ref<UserStaff>& girl, STAFF_PROPERTYPE kind) {
  const bool isCharm = kind == STAFF_PROPERTYPE::charm;
  const float ofCharm = isCharm ? ownSkillValue(account, girl, WorkSkill::charmPerLevel) : 0;
  const float aLevel = ofCharm > 0 ? ofCharm : ownSkillValue(account, girl, WorkSkill::allPerLevel);
  return (isCharm ? girl->getCharm(true) : girl->getSpeed(true)) + int(roundEven(aLevel * float(girl->getLevel())));
}

}  // namespace game::server
