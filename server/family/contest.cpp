// The families' weekly contest: groups, scores, and what happens at its end. The town's families compete in every
// group, so that no family is alone.
#include "server/family/contest.h"

#include <set>

#include "model/beans/people/user.h"
#include "model/player/blocks/family.h"
#include "server/town/town.h"
#include "text/lan.h"

namespace game::server {

using Entry = PomFamilyContestRank;
using Entries = List<Ref<Entry>>;

// By {contest, family}. The stored score is what players have earned. That of neighbours is computed from the clock.
static const Shared<Entry> contestEntries("contest entry", [](const Entry& entry) -> Listings {
  return {{{"of", entry.familyId}, entry.contestId},
          {{"group", entry.contestId, entry.danLevel, entry.groupId}, entry.familyId}};
});
static const Shared<PomFamilyContestRec> contestRecords("contest record");  // by user; from the latest contest
static const Shared<PomFamilyAnalysis> contestHonours("contest honours");   // by family

static int thisContest() { return weekOf(today()); }
const Fm_RangeBean& leagueOf(const Guild& guild) { return *Fm_Range::datas[guild.family->danLevel]; }

// ---- the members' results

// Neighbours do their missions evenly through the week. Those with a higher level do more, and more valuable ones.
static void playAsNeighbour(PomFamilyContestRec& record, const Resident& resident) {
  const int64_t passed = std::clamp<int64_t>(Clock::now() - startOfWeek(record.contestId), 0, kWeek - 1);
  const int inAWeek = 3 + resident.level / 10 + (record.contestId + resident.id) % 2;
  record.completeMissionTimes = record.takeMissionTimes = int((inAWeek + 1) * passed / kWeek);
  record.score = record.completeMissionTimes * (40 + resident.level / 5 * 5);
}

static Ref<PomFamilyContestRec> partOf(const PomFamilyMember& member, int contestId) {
  const auto kept = contestRecords.find(member.userId);
  const bool isKept = kept && kept->contestId == contestId;
  const auto record = isKept ? make<PomFamilyContestRec>(*kept) : make<PomFamilyContestRec>();
  if (record->familyId != member.familyId)
    // A member who changes families keeps only the number of missions taken.
    record->score = record->completeMissionTimes = 0;
  record->contestId = contestId;
  record->familyId = member.familyId;
  record->memberUserId = member.userId;
  record->nickname = member.nickname;
  record->userAvatarFrame = member.userAvatarFrame;
  record->lastModifyAvatarTime = member.lastModifyAvatarTime;
  if (const Resident* resident = residentOf(member.userId)) playAsNeighbour(*record, *resident);
  return record;
}

static List<Ref<PomFamilyContestRec>> partsIn(const Guild& guild) {
  List<Ref<PomFamilyContestRec>> records;
  for (const auto& member : guild.members()) records.add(partOf(*member, thisContest()));
  return records;
}

static PomFamilyContestRec& recordOf(const Account& member, int contestId) {
  return contestRecords.put(member.id, partOf(need(guildMembers.find(member.id)), contestId));
}

PomFamilyContestRec& contestRecordOf(Account& member) { return recordOf(member, thisContest()); }

void scoreInContest(Account& member, int contestId, int points) {
  const auto entry = contestEntries.find({contestId, member.user().familyId});
  if (!entry) return;  // a contest that isn't kept any more
  PomFamilyContestRec& record = recordOf(member, contestId);
  ++record.completeMissionTimes;
  record.score += points;
  entry->score += points;
}

// ---- a group

static Ref<Entry> standingOf(const PomFamily& family, int contestId) {
  const auto kept = contestEntries.find({contestId, family.id});
  const auto entry =
      make<Entry>(contestId, kept ? kept->groupId : 0, family.id, kept ? kept->danLevel : family.danLevel,
                  kept ? kept->score : 0, family.familyIcon, family.name, family.level);
  for (const auto& member : guildMembers.list({"of", family.id}))
    if (residentOf(member->userId)) entry->score += partOf(*member, contestId)->score;
  return entry;
}

static Entries rankingOf(const Entry& own) {
  std::set<int> ids = {own.familyId};
  for (const auto& rival : contestEntries.list({"group", own.contestId, own.danLevel, own.groupId}))
    ids.insert(rival->familyId);
  for (const Resident& resident : residents())
    if (const auto member = guildMembers.find(resident.id); member && resident.guild) ids.insert(member->familyId);
  Entries ranking;
  for (const int id : ids)
    if (const auto family = guilds.find(id)) ranking.add(standingOf(*family, own.contestId));
  exchangeSort(ranking, [](auto& a, auto& b) { return a->score > b->score; });
  return ranking;
}

// ---- the end of the week

static void mailBoxes(const Guild& guild, const Entry& result, int place) {
  const Fm_RangeBean& league = *Fm_Range::datas[result.danLevel];
  RewardList boxes;
  for (int i = 0; i < league.boxesReached(result.score); ++i) boxes.add(league.rewards()[i]);
  const std::string words = filled("{0}在{1}获得了{2}点比赛积分，排名第{3}。谢谢你的努力！", guild.family->name,
                                   league.Name, result.score, place + 1);
  for (const auto& member : guild.members())
    if (!residentOf(member->userId) && partOf(*member, result.contestId)->completeMissionTimes > 0)
      sendMail(member->userId, "家族比赛奖励", words, boxes);
}

// A family can fall to a lower league, but rises only if players have earned points for it, and not only neighbours.
static void settleContest(const Guild& guild, const Entry& entered) {
  const Entries ranking = rankingOf(entered);
  const int place = firstIndexWith(ranking, [&](auto& entry) { return entry.familyId == guild.id(); });
  const int step = FamilyRules::leagueStep(place, ranking.size(), entered.danLevel);
  PomFamily& family = *guild.family;
  family.lastDanLevel = family.danLevel;
  if (step < 0 || entered.score > 0) family.danLevel = std::max(family.danLevel + step, 0);
  if (place < PomFamilyAnalysis::honouredPlaces && ranking[place]->score > 0)
    ++contestHonours.findOrAdd(guild.id()).timesAt(entered.danLevel, place);
  mailBoxes(guild, *ranking[place], place);
}

// Books finished missions that members of this family and its rivals haven't claimed yet, because these count for the
// contest, too. Members who haven't logged in since may still have one.
static void awaitMissions(const Entry& contest) {
  for (const auto& rival : contestEntries.list({"group", contest.contestId, contest.danLevel, contest.groupId}))
    for (const auto& member : guildMembers.list({"of", rival->familyId}))
      if (!residentOf(member->userId) && partOf(*member, contest.contestId)->takeMissionTimes > 0)
        if (Account* account = playerIfReadable(member->userId)) endMission(*account);
}

static void enterContest(const Guild& guild) {
  constexpr int kGuildsInAGroup = 3, kWeeksKept = 8;
  const int contestId = thisContest();
  if (contestEntries.find({contestId, guild.id()})) return;
  const auto last = contestEntries.list({"of", guild.id()}, {.most = 1});
  // Added before members are loaded, because that looks for it.
  Entry& entry = contestEntries.findOrAdd({contestId, guild.id()});
  entry.contestId = contestId;
  entry.familyId = guild.id();
  for (const auto& one : last) {
    awaitMissions(*one);
    settleContest(guild, *one);
  }
  entry.danLevel = guild.family->danLevel;
  if (!guild.isOfTheTown())
    entry.groupId = 1 + int(countUp({"guilds in league", contestId, entry.danLevel}) - 1) / kGuildsInAGroup;
  contestEntries.keepOnly({"of", guild.id()}, kWeeksKept);
}

static void forgetContests(const Guild& guild) {
  contestEntries.keepOnly({"of", guild.id()}, 0);
  contestHonours.remove(guild.id());
}

// ---- answers

static void addContest(const Guild& guild, Account&, PomFamilyData& data) {
  data.contestRecList = partsIn(guild);
  data.contestRank = standingOf(*guild.family, thisContest());
  if (const auto honours = contestHonours.find(guild.id())) data.analysis = honours;
  data.analysis->familyId = guild.id();
}

static void sendContestRanking(Account& account, X12138Request& request, X12138Response& reply) {
  const Guild guild = needGuild(account, request.familyId);
  reply.rankList = rankingOf(need(contestEntries.find({request.contestId, guild.id()})));
}

static void sendContestRecords(Account& account, X12139Request& request, X12139Response& reply) {
  reply.recList = partsIn(needGuild(account, request.familyId));
}

static void sendMissionRemovals(Account& account, X12152Request& request, X12152Response& reply) {
  need(needGuild(account).memberOf(request.targetUserId), "他刚刚已经离开家族了。");
  reply.logs = List<Ref<PomFamilyMissionRemoveLog>>();
  for (const Ranking::Entry& removed : missionsRemovedBy(request.targetUserId).list()) {
    reply.logs.add(make<PomFamilyMissionRemoveLog>());
    reply.logs.last()->missionId = removed.id;
    reply.logs.last()->sum = int(removed.score);
  }
}

static void noteContestSeen(Account& account, X12151Request& request, X12151Response&) {
  account.data->familyBlock->lastFamilyContestId = request.contestId;
}

static const Answers guildContest = {
    serve(sendContestRanking),      serve(sendContestRecords), serve(sendMissionRemovals),       serve(noteContestSeen),
    whenGuildFetched(enterContest), inGuildData(addContest),   onGuildDissolved(forgetContests),
};

}  // namespace game::server
