#include "server/footing/steps.h"

#include "model/rules/new_day.h"
#include "protocol/account.h"
#include "server/footing/calendar.h"

namespace game::server {

namespace {
struct AllSteps {
  std::map<Moment, Steps<Account&>> ofMoments;
  Steps<Account&, X10102Response&> ofLogin;
  Steps<Account&, const Deed&> ofDeeds;
};
}  // namespace

static AllSteps& allSteps() {
  static AllSteps steps;  // files add theirs before main()
  return steps;
}

Served when(Moment moment, Steps<Account&>::Step step, int order) {
  return allSteps().ofMoments[moment].add(std::move(step), order);
}
void runSteps(Moment moment, Account& account) { allSteps().ofMoments[moment].run(account); }

Served atLogin(Steps<Account&, X10102Response&>::Step step, int order) {
  return allSteps().ofLogin.add(std::move(step), order);
}
void runLoginSteps(Account& account, X10102Response& reply) { allSteps().ofLogin.run(account, reply); }

Served onDeed(Steps<Account&, const Deed&>::Step step) { return allSteps().ofDeeds.add(std::move(step)); }
void did(Account& account, const Deed& deed) { allSteps().ofDeeds.run(account, deed); }

// A clock that is set back turns nothing, and no day comes twice. But one that was days ahead had been wrong: from now
// on the true days count, or there would be no new one until then. Nor does another month's sheet of check-ins fit.
void catchUp(Account& account) {
  const int day = today();
  if (lastDayOf(account) > day + 1) {
    if (monthOf(lastDayOf(account)) != monthOf(day)) renewMonth(account.user(), monthOf(day));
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
