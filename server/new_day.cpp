// What the game renews by itself when a heartbeat tells it of a new day. Both must come to the same.
#include "model/rules/new_day.h"

#include "server/answers.h"

namespace game::server {

static void renewDay(Account& account) { renewDailyAllowances(*account.data); }

static void renewCheckIn(Account& account) {
  const int month = monthOf(today());
  const int days = dayOf(startOfMonth(month + 1)) - dayOf(startOfMonth(month));
  account.user().checkin_status = std::string(days, '0');
}

static constexpr int kBeforeTheFeatures = -1;
static const Answers newDays = {
    when(Moment::newDay, renewDay, kBeforeTheFeatures),
    when(Moment::newMonth, renewCheckIn, kBeforeTheFeatures),
};

}  // namespace game::server
