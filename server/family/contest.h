// The weekly contest as the mission board sees it. A guild enters when somebody first asks for it in a week; then the
// contest that it entered last is settled.
#pragma once
#include "protocol/family.h"
#include "server/family/guild.h"

namespace game::server {

const Fm_RangeBean& leagueOf(const Guild& guild);
PomFamilyContestRec& contestRecordOf(Account& member);  // of the running contest
void scoreInContest(const Guild& guild, Account& member, int points);

inline Ranking missionsRemovedBy(int userId) { return Ranking({"missions removed", runningContest()->id, userId}); }

}  // namespace game::server
