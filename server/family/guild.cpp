#include "server/family/guild.h"

#include "model/beans/people/user.h"
#include "model/player/blocks/family.h"
#include "protocol/pushes.h"
#include "server/core/budgets.h"
#include "server/records/guild_emblem.h"
#include "server/settings.h"
#include "server/town/town.h"
#include "text/lan.h"

namespace game::server {

using Member = PomFamilyMember;

const Shared<Member> guildMembers("guild member", [](const Member& member) -> Listings {
  return {{{"of", member.familyId}, member.createTime}};
});

const Shared<PomFamilyMail> guildMails("guild mail", [](const PomFamilyMail& mail) -> Listings {
  Listings lists = {{{"of", mail.familyId}, mail.id}};
  if (mail.type == PomFamilyMail::FAMILY_MAIL_TYPE_REQUEST) lists.push_back({{"from", mail.fromUserId}, mail.id});
  return lists;
});

static const Shared<PomFamilyBuilding> guildBuildings("guild buildings");
static const Shared<PomFamilyDailyActive> guildDays("guild day");  // by {family, weekday}; used again each week

namespace {
struct GuildSteps {
  Steps<const Guild&> fetched, dissolved;
  Steps<const Guild&, int> newDay;
  Steps<const Guild&, Account&> leaving;
  Steps<const Guild&, Account&, PomFamilyData&> data;
};
}  // namespace

static GuildSteps& guildSteps() {
  static GuildSteps steps;
  return steps;
}
Registered whenGuildFetched(Steps<const Guild&>::Step step) { return guildSteps().fetched.add(std::move(step)); }
Registered onGuildDay(Steps<const Guild&, int>::Step step) { return guildSteps().newDay.add(std::move(step)); }
Registered onGuildDissolved(Steps<const Guild&>::Step step) { return guildSteps().dissolved.add(std::move(step)); }
Registered onLeavingGuild(Steps<const Guild&, Account&>::Step step) {
  return guildSteps().leaving.add(std::move(step));
}
Registered inGuildData(Steps<const Guild&, Account&, PomFamilyData&>::Step step) {
  return guildSteps().data.add(std::move(step));
}

// ---- funds and warehouse

static Ref<Response> newsOf(Account& account, int type, int id) {
  const int64_t held = server::held(account, type, id);
  if (type == Statics::TYPE_FAMILY_Funds) return notice(X11309Response::FAMILY_FUNDS, std::to_string(held));
  return notice(X11309Response::FAMILY_STOCK, filled("{0}_{1}_{2}", type, id, held));
}

// Tells the other members' games of a change in the family's funds or warehouse, which they show in the village. The
// game of the member who has caused it books it by itself.
static void pushChangeToMembers(Account& account, const Item& booked) {
  if (booked.type != Statics::TYPE_FAMILY_Funds && booked.type != Statics::TYPE_FAMILY_ITEM) return;
  for (const auto& member : guildMembers.list({"of", account.user().familyId}))
    if (member->userId != account.id && isOnline(member->userId))
      sendPush(member->userId, newsOf(account, booked.type, booked.id));
}

// ---- members

bool Guild::isOfTheTown() const { return residentOf(family->patriarchUserId); }

static Members storedMembers(int guildId) { return guildMembers.list({"of", guildId}, {.lowestFirst = true}); }

static void renewLooks(Member& member) {
  const Ref<UserInfo> profile = profileOf(member.userId);
  if (!profile) return;
  member.nickname = profile->nick_name;
  member.level = GameData::getRestaurantLevel(profile->exp2);
  member.gender = profile->gender;
  member.userAvatarFrame = profile->avatar_frame;
  member.lastModifyAvatarTime = profile->last_modify_avatar_time;
}

Members Guild::members() const {
  const Members all = storedMembers(id());
  for (const auto& member : all) renewLooks(*member);
  return all;
}

Ref<Member> Guild::memberOf(int userId) const {
  const Ref<Member> member = guildMembers.find(userId);
  return member && member->familyId == id() ? member : nullptr;
}

bool Guild::isFull() const { return family->playerSum >= FamilyRules::mostMembers(building->residentLevel); }

void Guild::admit(Account& account, int roleType) const {
  Member& member = guildMembers.put(account.id, make<Member>());
  member.createTime = Clock::now();
  member.familyId = id();
  member.userId = account.id;
  member.roleType = roleType;
  ++family->playerSum;
  account.user().familyId = id();
  account.user().familyName = family->name;
  account.user().join_family_time = Clock::now();
  account.data->familyBlock->lastFamilyContestId = -1;
  for (const auto& application : guildMails.list({"from", account.id})) guildMails.remove(application->id);
  reloadForOthers(account.id);
}

static void dismiss(const Guild& guild, Account& account) {
  guildSteps().leaving.run(guild, account);
  guildMembers.remove(account.id);
  --guild.family->playerSum;
  forgetFamily(*account.data);
}

static void dissolve(const Guild& guild) {
  guilds.remove(guild.id());  // before members are loaded, because that looks for it
  for (const auto& member : storedMembers(guild.id())) {
    Account* account = playerIfReadable(member->userId);
    if (!account) {
      guildMembers.remove(member->userId);
      continue;
    }
    dismiss(guild, *account);
    sendPush(*account, notice(X11309Response::FAMILY_DISSOLVED));
    sendMail(member->userId, "家族解散了", "“" + guild.family->name + "”已经解散。镇上还有别的家族在等你哦。");
  }
  guildSteps().dissolved.run(guild);
  for (const auto& mail : guildMails.list({"of", guild.id()}))
    if (mail->type == PomFamilyMail::FAMILY_MAIL_TYPE_REQUEST)
      sendMail(mail->fromUserId, "家族解散了",
               "你申请加入的“" + guild.family->name + "”已经解散。镇上还有别的家族在等你哦。");
  guildMails.keepOnly({"of", guild.id()}, 0);
  guildItems.keepOnly({"of", guild.id()}, 0);
  guildEmblems.remove(guild.family->familyIcon);
  guildBuildings.remove(guild.id());
  for (int weekday = 0; weekday < 7; ++weekday) guildDays.remove({guild.id(), weekday});
}

// Players lead the families that players have founded, and neighbours those of the town. A neighbour never leaves, so
// as the leader of a family of players one would stay for good.
static bool isLikeFounder(const Guild& guild, const Member& member) {
  return !residentOf(member.userId) == !residentOf(guild.family->createUserId);
}

static bool playsStill(const Member& member) {
  constexpr int64_t givenUpAfter = 30 * kDay;
  return Clock::now() - std::max(member.lastActiveTime, member.createTime) < givenUpAfter;
}

// Chooses the next leader, whatever has happened to the last one. A ban and a long absence count less than who founded
// the family, because both can end.
static Member& fittestLeader(const Guild& guild, Members candidates) {
  const auto fitness = [&](const Member& member) {
    return std::tuple(isLikeFounder(guild, member), !isBanned(member.userId), playsStill(member));
  };
  exchangeSort(candidates, [&](auto& one, auto& other) {
    return fitness(*one) != fitness(*other) ? fitness(*one) > fitness(*other) : one->ranksBefore(*other);
  });
  return *candidates.first();
}

void Guild::release(Account& account) const {
  const bool led = memberOf(account.id)->leads();
  dismiss(*this, account);
  account.user().quit_family_time = Clock::now();
  if (!led) return reloadForOthers(account.id);
  const Members left = storedMembers(id());
  if (left.empty())
    dissolve(*this);
  else
    handOver(left);
}

void Guild::handOver(const Members& candidates, const std::string& why) const {
  Member& successor = fittestLeader(*this, candidates);
  if (successor.leads()) return;
  for (const auto& member : storedMembers(id())) {
    member->toImpeach = false;
    if (!member->leads()) continue;
    member->roleType = Member::FAMILY_ROLE_NORMAL;
    member->auth = make<Member>()->auth;
    sendMail(member->userId, "族长换人了", why + "，大家请" + successor.nickname + "接着当家。有空回来看看吧。");
  }
  successor.roleType = Member::FAMILY_ROLE_PATRIARCH;
  successor.lastAuthTime = Clock::now();
  family->patriarchUserId = successor.userId;
  family->disappearTime = -1;
  constexpr int nobody = 0;
  reloadForOthers(nobody);
  if (!residentOf(successor.userId))
    sendMail(successor.userId, "你是族长了",
             "“" + family->name + "”现在由你来当家。家族大厅里的申请、施工队和仓库，都等着你去看看。");
}

// Replaces a leader who hasn't played for a month, if somebody is fitter. Otherwise nobody could be accepted, nothing
// could be built, and one day the warehouse would be full for good. A banned leader has this month, too, because bans
// can be temporary. A neighbour who leads a family of players is replaced as soon as it has a player again.
static void replaceLostLeader(const Guild& guild) {
  const Ref<Member> leader = guild.memberOf(guild.family->patriarchUserId);
  if (!leader || (isLikeFounder(guild, *leader) && playsStill(*leader))) return;
  guild.handOver(guild.members(), "你有一个月没到“" + guild.family->name + "”来了");
}

// ---- activity

static void turnCalendar(Member& member, int day) {
  if (member.lastActiveWeek != weekOf(day)) member.weekActiveNum = 0;
  if (member.lastActiveMonth != monthOf(day)) member.checkin = make<Member>()->checkin;
  member.lastActiveWeek = weekOf(day);
  member.lastActiveMonth = monthOf(day);
}

// Counts for the family's own day, which may lie in the past while the family catches up.
void Guild::addActivity(int userId, int points) const {
  const int day = family->lastActiveDay;
  Member& member = *memberOf(userId);
  turnCalendar(member, day);
  member.checkin[size_t(dateOf(day).day - 1)] = '1';
  member.lastActiveTime = Clock::now();
  member.addActiveNum(points);
  member.reputation += points;
  family->activeSum += points;
  family->day7ActiveNum += points;
  guildDays.findOrAdd({id(), dateOf(day).weekday}).activeNum += points;
}

// ---- buildings, mail and emblem

void Guild::finishConstruction() const {
  ++levelOf(building->upgradeType);
  building->upgradeType = -1;
  building->openNextWorkbench();
  building->upgradeOverTime = -1;
  family->residentLevel = building->residentLevel;
}

int64_t Guild::sizeOfStore() const { return Fm_Store::getFm_StoreBeanByLv(building->storeLevel)->Limit; }

int64_t Guild::roomInStore() const {
  int64_t room = sizeOfStore();
  for (const auto& stack : guildItems.list({"of", id()})) room -= stack->itemSum;
  return room;
}

void Guild::post(const Ref<PomFamilyMail>& mail) const {
  constexpr int mostMails = 50;
  mail->id = guildMails.nextId();
  mail->familyId = id();
  mail->createTime = Clock::now();
  guildMails.put(mail->id, mail);
  guildMails.keepOnly({"of", id()}, mostMails);
  for (const auto& member : storedMembers(id()))
    if (member->isOfficer()) sendPush(member->userId, notice(X11309Response::FAMILY_MAIL, filled("id={0};", mail->id)));
}

static Ref<PomFamilyMail> mailAbout(const Account& account, const std::string& title, const std::string& content) {
  const auto mail = make<PomFamilyMail>();
  mail->title = title;
  mail->content = content;
  mail->fromUserId = account.id;
  mail->fromNickname = account.user().nick_name;
  mail->fromAvatarFrame = account.user().avatar_frame;
  return mail;
}

void Guild::announce(const Account& about, const std::string& title, const std::string& content) const {
  post(mailAbout(about, title, content));
}

void Guild::reloadForOthers(int doer) const {
  for (const auto& member : storedMembers(id()))
    if (member->userId != doer) sendPush(member->userId, notice(X11309Response::FAMILY_CHANGED));
}

void Guild::setEmblem(const Array<byte>& file) const {
  guildEmblems.remove(family->familyIcon);
  family->familyIcon = filled("{0}_{1}_{2}", id(), Clock::now(), guildEmblems.nextId());
  guildEmblems.findOrAdd(family->familyIcon).file = file;
}

Ref<PomFamilyContest> runningContest() {
  const auto contest = make<PomFamilyContest>();
  contest->id = weekOf(today());
  contest->startTime = startOfWeek(contest->id);
  contest->endTime = contest->nextTime = startOfWeek(contest->id + 1);
  return contest;
}

Ref<PomFamilyData> Guild::dataFor(Account& member) const {
  const auto data = make<PomFamilyData>();
  data->family = family;
  data->building = building;
  data->memberList = members();
  data->selfMember = memberOf(member.id);
  if (data->selfMember->isOfficer()) data->mails = guildMails.list({"of", id()});
  data->storage = guildItems.list({"of", id()}, {.lowestFirst = true});
  data->contest = runningContest();
  guildSteps().data.run(*this, member, *data);
  return data;
}

// ---- days and times

static void beginGuildDay(const Guild& guild, int day) {
  PomFamily& family = *guild.family;
  // The records of the weekdays are used again: this one still has last week's activity.
  PomFamilyDailyActive& weekday = guildDays.findOrAdd({guild.id(), dateOf(day).weekday});
  family.day7ActiveNum -= weekday.activeNum;
  weekday.activeNum = 0;
  guildSteps().newDay.run(guild, day);
}

static void turnGuildDays(const Guild& guild) {
  constexpr int longestReplay = 31;
  PomFamily& family = *guild.family;
  if (family.lastActiveDay > today() + 1) family.lastActiveDay = today();  // the clock was ahead: see `catchUp`
  const int days = today() - family.lastActiveDay;
  if (days <= 0) return;
  family.lastActiveDay = std::max(family.lastActiveDay, today() - longestReplay);
  while (family.lastActiveDay < today()) beginGuildDay(guild, ++family.lastActiveDay);
  for (const auto& member : storedMembers(guild.id())) turnCalendar(*member, today());

  const int64_t upkeep = int64_t(days) * Fm_ChamberDef::getFm_ChamberDefBeanByLv(family.level)->DailyCost;
  family.gold -= int(std::min<int64_t>(upkeep, family.gold));
  family.lastMaintainTime = Clock::now();
  replaceLostLeader(guild);
}

std::optional<Guild> guildWith(int guildId) {
  const Guild guild{guilds.find(guildId), guildBuildings.find(guildId)};
  if (!guild.family || !guild.building) return std::nullopt;
  if (guild.family->disappearTime > 0 && guild.family->disappearTime <= Clock::now()) {
    dissolve(guild);
    return std::nullopt;
  }
  turnGuildDays(guild);
  if (guild.building->upgradeType != -1 && guild.building->upgradeOverTime <= Clock::now()) guild.finishConstruction();
  guildSteps().fetched.run(guild);
  return guild;
}

// ---- rights

Guild needGuild(Account& member) {
  const auto guild = guildWith(member.user().familyId);
  need(guild.has_value(), Response::ERROR_NOT_IN_A_FAMILY);
  return *guild;
}

Guild needGuild(Account& member, int guildId) {
  const Guild guild = needGuild(member);
  need(guild.id() == guildId, "你已经不在这个家族里了。");  // the game may show a screen of the last one
  return guild;
}

Guild needRight(Account& member, int authType, const Reason& why) {
  const Guild guild = needGuild(member);
  need(guild.memberOf(member.id)->may(authType), why);
  guild.reloadForOthers(member.id);
  return guild;
}

Guild needLeader(Account& member, const Reason& why) {
  const Guild guild = needGuild(member);
  need(guild.memberOf(member.id)->leads(), why);
  guild.reloadForOthers(member.id);
  return guild;
}

// ---- founding and joining

Guild foundGuild(Account& founder, const std::string& name, const std::string& intro) {
  const Guild guild{make<PomFamily>(), make<PomFamilyBuilding>()};
  PomFamily& family = *guild.family;
  do family.id = guilds.nextId();
  while (guilds.find(family.id));
  family.name = name;
  family.intro = intro;
  family.createUserId = family.patriarchUserId = founder.id;
  family.lastMaintainTime = Clock::now();
  family.lastActiveDay = today();
  guild.building->familyId = family.id;
  guild.building->wishLevel = 1;  // the founder's lesson only pretends to build the wish pool
  guilds.put(family.id, guild.family);
  guildBuildings.put(family.id, guild.building);
  guild.admit(founder, Member::FAMILY_ROLE_PATRIARCH);
  return guild;
}

// Mails the officers who has applied. Applications show only in the hall, where nobody might look. Each applicant is
// announced at most once a day, because a refused player can apply again at once. The neighbours apply together, so one
// mail announces them all.
static void mailApplicationToOfficers(const Account& applicant, const Guild& guild) {
  constexpr Budget onceADay{.atOnce = 1, .refill = kDay};
  constexpr int neighbours = 0;
  if (!spend({"applicant", guild.id(), applicant.isOfTheTown() ? neighbours : applicant.id}, onceADay)) return;
  for (const auto& member : storedMembers(guild.id()))
    if (member->may(Member::FAMILY_AUTH_MAIL) && !residentOf(member->userId))
      sendMail(member->userId, "有人想加入家族",
               applicant.user().nick_name + "想加入“" + guild.family->name + "”。到家族大厅的邮件管理里看看吧。");
}

void sendApplication(Account& applicant, const Guild& guild) {
  mailApplicationToOfficers(applicant, guild);
  const auto mail = mailAbout(applicant, "加入申请",
                              filled("{0}（{1}级）想加入我们的家族。", applicant.user().nick_name, applicant.level()));
  mail->type = PomFamilyMail::FAMILY_MAIL_TYPE_REQUEST;
  mail->status = PomFamilyMail::FAMILY_MAIL_STATUS_WAITING;
  guild.post(mail);
}

void acceptApplicant(Account& applicant, const Guild& guild) {
  guild.admit(applicant);
  sendPush(applicant, notice(X11309Response::FAMILY_JOINED, filled("familyId={0};", guild.id())));
  sendMail(applicant.id, "加入了家族", "家族“" + guild.family->name + "”通过了你的加入申请，去家族里看看吧。");
}

static const Answers property = {onBooked(pushChangeToMembers)};

}  // namespace game::server
