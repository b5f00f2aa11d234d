// The families' weekly contest, as far as missions need it. A family enters a week's contest when somebody first asks
// for the family in that week. Then the previous contest that it entered is settled.
#pragma once
#include "protocol/family.h"
#include "server/family/guild.h"

namespace game::server {

const Fm_RangeBean& leagueOf(const Guild& guild);
PomFamilyContestRec& contestRecordOf(Account& member);  // for the running contest
void scoreInContest(Account& member, int contestId, int points);

// Ends the player's mission. If it is finished but not claimed, the reward is mailed, and the points count for the
// family in the contest that the mission belongs to.
void endMission(Account& account);

inline Ranking missionsRemovedBy(int userId) { return Ranking({"missions removed", runningContest()->id, userId}); }

}  // namespace game::server
