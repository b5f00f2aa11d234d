// A family's board of missions, and the mission that a member has taken from it.
#include "model/player/blocks/family.h"
#include "server/family/contest.h"
#include "server/tasks/goals.h"

namespace game::server {

using Notice = PomFamilyMissionNotice;

// By id. The board is sorted by `createTime`. A notice that replaces another one takes over its `createTime`, and so
// its place.
static const Shared<Notice> missionNotices("mission notice", [](const Notice& notice) -> Listings {
  return {{{"of", notice.familyId}, notice.createTime}};
});

// ---- the board

// Chooses a mission that isn't on the board yet, as long as there is one. So the board has something for everybody.
static Ref<Fm_MissionBean> nextMission(const Guild& guild) {
  const auto board = missionNotices.list({"of", guild.id()});
  const auto fresh = rowsWith(Fm_Mission::datas, [&](auto& row) {
    return !anyWith(board, [&](auto& notice) { return notice.resId == row.ID; });
  });
  return randomRow(fresh.empty() ? Fm_Mission::datas : fresh);
}

static Ref<Notice> pinUp(const Guild& guild, int64_t place, int64_t showTime) {
  const auto notice =
      make<Notice>(missionNotices.nextId(), guild.id(), runningContest()->id, nextMission(guild)->ID, 0, 0, showTime);
  notice->createTime = place;
  missionNotices.put(notice->id, notice);
  return notice;
}

static List<Ref<Notice>> boardOf(const Guild& guild) {
  List<Ref<Notice>> board;
  for (const auto& notice : missionNotices.list({"of", guild.id()}, {.lowestFirst = true})) {
    if (notice->markOverTime < Clock::now() || !guild.memberOf(notice->markUserId)) notice->markUserId = 0;
    if (notice->contestId == runningContest()->id)
      board.add(notice);
    else
      missionNotices.remove(notice->id);
  }
  while (board.size() < Fm_ChamberDef::getFm_ChamberDefBeanByLv(guild.family->level)->MissionNumber)
    board.add(pinUp(guild, Clock::now() + board.size(), 0));
  return board;
}

static Notice& needNotice(const Guild& guild, int id, int code) {
  return need(firstRow(boardOf(guild), [=](auto& notice) { return notice.id == id; }), code);
}

static bool isOpen(const Notice& notice) { return notice.showTime <= Clock::now(); }

static bool mayTouch(const Guild& guild, const Account& member, const Notice& notice) {
  return notice.markUserId < 1 || guild.memberOf(member.id)->mayTouchLockOf(notice.markUserId);
}

static Ref<Notice> replaceNotice(const Guild& guild, const Notice& gone) {
  const auto next = pinUp(guild, gone.createTime, Clock::now() + leagueOf(guild).RefreshMission * kMinute);
  missionNotices.remove(gone.id);
  return next;
}

static void sendMissionBoard(Account& account, X12130Request& request, X12130Response& reply) {
  reply.missionList = boardOf(needGuild(account, request.familyId));
}

static void lockNotice(Account& account, X12131Request& request, X12131Response& reply) {
  constexpr int64_t kLockLasts = 30 * kMinute;
  const Guild guild = needGuild(account, request.familyId);
  Notice& notice = needNotice(guild, request.missionId, reply.ERROR_100);
  need(isOpen(notice) && notice.markUserId < 1, reply.ERROR_100);
  for (const auto& other : boardOf(guild))
    if (other->markUserId == account.id) other->markUserId = 0;
  notice.markUserId = account.id;
  notice.markOverTime = reply.mark_over_time = Clock::now() + kLockLasts;
}

static void unlockNotice(Account& account, X12132Request& request, X12132Response& reply) {
  const Guild guild = needGuild(account, request.familyId);
  Notice& notice = needNotice(guild, request.missionId, reply.ERROR_100);
  need(notice.markUserId >= 1 && mayTouch(guild, account, notice), reply.ERROR_100);
  notice.markOverTime = notice.markUserId = 0;
}

static void removeNotice(Account& account, X12134Request& request, X12134Response& reply) {
  const Guild guild = needGuild(account, request.familyId);
  const Notice& notice = needNotice(guild, request.missionId, reply.ERROR_101);
  need(isOpen(notice), reply.ERROR_101);
  need(mayTouch(guild, account, notice), reply.ERROR_100);
  ++contestRecordOf(account).removeMissionTimes;
  missionsRemovedBy(account.id).add(notice.resId, 1);
  reply.newMission = replaceNotice(guild, notice);
}

static void uncoverNotice(Account& account, X12136Request& request, X12136Response& reply) {
  Notice& notice = needNotice(needGuild(account, request.familyId), request.missionId, reply.ERROR_100);
  need(!isOpen(notice), reply.ERROR_100);
  const int price = FamilyRules::priceOfUncovering(notice.showTime - Clock::now());
  reply.costPrice = payPrice(account, Statics::TYPE_CRYSTALS, price);
  notice.showTime = 0;
  ++contestRecordOf(account).refreshMissionTimes;
}

// ---- a member's mission

static void dropMission(Account& account) { account.data->familyBlock->familyMission = make<PomFamilyMission>(); }

static Ref<PomFamilyMission> missionOf(const Account& account) { return account.data->familyBlock->familyMission; }

// Drops the member's mission if its time or its contest is over, unless it was finished.
static void dropLapsedMission(Account& account) {
  const PomFamilyMission& mission = *missionOf(account);
  if (mission.templateId != -1 && mission.isOverAt(Clock::now()) && !mission.isFinish()) dropMission(account);
}

static Item medalsFor(const Fm_MissionBean& row) { return {Statics::TYPE_FAMILY_MEDAL, 0, row.medals()}; }

static Item fundsFor(const Fm_MissionBean& row) {
  constexpr int pointsForOne = 2;
  return {Statics::TYPE_FAMILY_Funds, 0, row.Score / pointsForOne};
}

// Adds no activity, because activity shows on which days the member has played.
void endMission(Account& account) {
  const Ref<PomFamilyMission> mission = missionOf(account);
  dropMission(account);
  const auto row = mission->isFinish() ? Fm_Mission::getbyid(mission->templateId) : nullptr;
  if (!row) return;
  sendUnfetched(account, "家族任务", {medalsFor(*row)});
  grant(account, fundsFor(*row));
  scoreInContest(account, mission->contestId, row->Score);
}

static void acceptMission(Account& account, X12133Request& request, X12133Response& reply) {
  const Guild guild = needGuild(account, request.familyId);
  need(missionOf(account)->templateId == -1, "先完成手上的家族任务，再领取新的吧。");
  need(++contestRecordOf(account).takeMissionTimes <= leagueOf(guild).MissionNumbers, reply.ERROR_100);
  const Notice& notice = needNotice(guild, request.missionId, reply.ERROR_101);
  need(mayTouch(guild, account, notice), reply.ERROR_101);
  need(isOpen(notice), reply.ERROR_102);
  const Fm_MissionBean& row = need(Fm_Mission::getbyid(notice.resId), reply.ERROR_102);

  reply.mission = account.data->familyBlock->familyMission = goalFrom<PomFamilyMission>(row, row.ID);
  reply.mission->id = notice.id;
  reply.mission->familyId = guild.id();
  reply.mission->contestId = notice.contestId;
  reply.mission->overTime = Clock::now() + row.Time * kMinute;
  reply.mission->contestOverTime = runningContest()->endTime;
  reply.newMission = replaceNotice(guild, notice);
}

static void claimMission(Account& account, X12135Request& request, X12135Response& reply) {
  constexpr int kPointsForOneOfActivity = 5;
  const Guild guild = needGuild(account, request.familyId);
  const Ref<PomFamilyMission> mission = missionOf(account);
  const Fm_MissionBean& row = need(Fm_Mission::getbyid(mission->templateId), "这个任务已经过期了。");
  need(mission->isFinish(), "任务还没有完成。");
  dropMission(account);
  reply.score = row.Score;
  reply.activeNum = row.Score / kPointsForOneOfActivity;
  reply.rewards = grant(account, {medalsFor(row), fundsFor(row)}).rewards;
  guild.addActivity(account.id, reply.activeNum);
  scoreInContest(account, mission->contestId, row.Score);
  reply.selfRec = Ref<PomFamilyContestRec>(&contestRecordOf(account));
}

static void giveUpMission(Account& account, X12137Request&, X12137Response&) { dropMission(account); }

static void sendMissionData(Account& account, X12140Request& request, X12140Response& reply) {
  const auto data = needGuild(account, request.familyId).dataFor(account);
  reply.family = data->family;
  reply.contest = data->contest;
  reply.missionNoticeList = data->missionNoticeList;
  reply.contestRecList = data->contestRecList;
  reply.contestRank = data->contestRank;
  reply.memberList = data->memberList;
  reply.analysis = data->analysis;
  reply.mission = missionOf(account);
}

static const Answers guildMissions = {
    serve(sendMissionBoard),
    serve(sendMissionData),
    serve(lockNotice),
    serve(unlockNotice),
    serve(removeNotice),
    serve(uncoverNotice),
    serve(acceptMission),
    serve(claimMission),
    serve(giveUpMission),
    when(Moment::fetched, dropLapsedMission),
    when(Moment::newWeek, forPlayers(endMission)),
    inGuildData([](const Guild& guild, Account&, PomFamilyData& data) { data.missionNoticeList = boardOf(guild); }),
    onLeavingGuild([](const Guild&, Account& member) { endMission(member); }),
    onGuildDissolved([](const Guild& guild) { missionNotices.keepOnly({"of", guild.id()}, 0); }),
};

}  // namespace game::server
