// The weekly contest as the mission board sees it. A guild enters when somebody first asks for it in a week; then the
// contest that it entered last is settled.
#pragma once
#include "protocol/family.h"
#include "server/family/guild.h"

namespace game::server {

const Fm_RangeBean& leagueOf(const Guild& guild);
PomFamilyContestRec& contestRecordOf(Account& member);  // of the running contest
void scoreInContest(Account& member, int contestId, int points);

// One that he has done and not fetched is paid by mail, and counts for his family in the contest that it belongs to.
void endMission(Account& account);

inline Ranking missionsRemovedBy(int userId) { return Ranking({"missions removed", runningContest()->id, userId}); }

}  // namespace game::server
