#include "server/dispatch/errands.h"

#include "model/girls/girl_care.h"
#include "model/girls/user_staff.h"
#include "server/mail/mail.h"

namespace game::server {

Ref<UserStaff> needGirlAtHome(Account& account, int64_t uid, const Reason& why) {
  const Ref<UserStaff> girl = account.data->getStaff(uid);
  need(isAtHome(need(girl, why)), why);
  return girl;
}

Ref<UserStaff> useBorrowedGirl(Account& account, int64_t uid) {
  const auto girl = firstRow(girlsLentTo(account.id), [=](auto& lent) { return lent.uid == uid; });
  need(girl, kLoanIsOver);
  countUp({"loan", account.id, uid}, -1);
  return make<UserStaff>(*girl);
}

void sendAway(Account& account, UserStaff& girl, int workType, int energy, int codeIfTired) {
  need(girl.getEnergy(Clock::now()) >= float(energy), codeIfTired);
  setWork(account, girl, workType);
  tire(*account.data, girl, float(energy));
}

}  // namespace game::server
