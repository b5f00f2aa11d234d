// Renews what the game renews by itself when a heartbeat tells it of a new day. Both must get the same result.
#include "model/rules/new_day.h"

#include "server/answers.h"

namespace game::server {

static constexpr int kBeforeTheFeatures = -1;
static const Answers newDays = {
    when(
        Moment::newDay, [](Account& account) { resetAllowances(*account.data, lastDayOf(account), today()); },
        kBeforeTheFeatures),
};

}  // namespace game::server
