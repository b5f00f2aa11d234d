#include "server/core/steps.h"

#include "model/rules/new_day.h"
#include "protocol/account.h"
#include "server/core/calendar.h"

namespace game::server {

namespace {
struct AllSteps {
  std::map<Moment, Steps<Account&>> byMoment;
  Steps<Account&, X10102Response&> ofLogin;
  Steps<Account&, const Action&> onAction_;
};
}  // namespace

static AllSteps& allSteps() {
  static AllSteps steps;  // each file adds its own before main()
  return steps;
}

Registered when(Moment moment, Steps<Account&>::Step step, int order) {
  return allSteps().byMoment[moment].add(std::move(step), order);
}
void runSteps(Moment moment, Account& account) { allSteps().byMoment[moment].run(account); }

Registered atLogin(Steps<Account&, X10102Response&>::Step step, int order) {
  return allSteps().ofLogin.add(std::move(step), order);
}
void runLoginSteps(Account& account, X10102Response& reply) { allSteps().ofLogin.run(account, reply); }

Registered onAction(Steps<Account&, const Action&>::Step step) { return allSteps().onAction_.add(std::move(step)); }
void Account::reportAction(const Action& action) { allSteps().onAction_.run(*this, action); }

// If the clock was set back by a day, nothing is renewed, and no day comes twice. If the last day lies further ahead,
// the clock had been wrong: the current day counts from now on, or no new day would begin until then. If that also
// changes the month, the check-ins start again.
void catchUp(Account& account) {
  const int day = today();
  if (lastDayOf(account) > day + 1) {
    if (monthOf(lastDayOf(account)) != monthOf(day)) resetCheckIns(account.user(), monthOf(day));
    account.notes["day"] = day;
  }
  const int last = lastDayOf(account);
  if (day > last) {
    if (monthOf(day) > monthOf(last)) runSteps(Moment::newMonth, account);
    if (weekOf(day) > weekOf(last)) runSteps(Moment::newWeek, account);
    runSteps(Moment::newDay, account);
    account.notes["day"] = day;
  }
  runSteps(Moment::fetched, account);
}

}  // namespace game::server
