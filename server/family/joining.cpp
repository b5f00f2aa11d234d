// Finding, founding, joining and leaving a family; its name and emblem.
#include "defs/numbers/pellix_static.h"
#include "defs/numbers/unlock_levels.h"
#include "defs/rows/sensitive_words.h"
#include "engine/values/texts.h"
#include "model/beans/people/user.h"
#include "model/player/blocks/family.h"
#include "protocol/family.h"
#include "server/core/disk.h"
#include "server/core/names.h"
#include "server/family/guild.h"
#include "server/friends/friends.h"
#include "server/records/guild_emblem.h"
#include "text/ct_tools.h"
#include "text/lan.h"

namespace game::server {

// ---- what players type

static std::string typedLine(const std::string& text, int widest) {
  need(CTTools::getCharUnicodeLength(text) <= widest && repaired(text) == text);
  need(std::ranges::none_of(text, [](unsigned char letter) { return letter < ' '; }));
  return SensitiveWords::replaceIllegalWord2Level(text);
}

// Refuses a name that looks like another family's. A family that is renamed may change only the blanks in its name, but
// must change something, because it pays for it.
static std::string freeGuildName(const std::string& name, int ownId = 0) {
  needGoodName(name);
  const std::string looks = looksOf(name);
  need(typedLine(name, FamilyRules::widestName) == name && !looks.empty());
  for (const auto& other : guilds.list("all")) {
    const bool isTaken = other->id == ownId ? other->name == name : looksOf(other->name) == looks;
    need(!isTaken || !guildWith(other->id), X12101Response::ERROR_100);
  }
  return name;
}

static std::string guildIntro(const std::string& intro) {
  need(!intro.empty());
  return typedLine(intro, FamilyRules::widestIntro);
}

// ---- finding a family

// Families are ranked by their activity in the last seven days. So once a day all are brought up to date, also those
// that nobody has looked at.
static void renewGuildRanks() {
  if (!firstTime({"guilds ranked", today()})) return;
  for (const auto& family : guilds.list("all")) guildWith(family->id);
}

// Hides the number of the members' chat group outside the game from everybody else.
static Ref<PomFamily> asSeenBy(const Account& account, const Ref<PomFamily>& family) {
  if (account.user().familyId == family->id) return family;
  const auto seen = make<PomFamily>(*family);
  seen->qqgroup.clear();
  return seen;
}

static void searchGuilds(Account& account, X12102Request& request, X12102Response& reply) {
  constexpr int perPage = 20, mostFound = 10 * perPage;
  need(request.pageNum >= 0 && request.pageNum < INT_MAX / perPage - 1);
  renewGuildRanks();
  const int skip = request.pageNum * perPage;
  const std::string part = trimmed(request.searchStr);
  const auto found = part.empty() ? guilds.list("all", {.most = perPage, .skip = skip})
                                  : guilds.search("name", part, std::min(skip + perPage, mostFound));
  reply.familyList = {};
  const int first = part.empty() ? 0 : skip;  // a search returns the earlier pages, too
  for (int i = first; i < found.size(); ++i)
    if (guildWith(found[i]->id)) reply.familyList.add(asSeenBy(account, found[i]));
}

static void describeGuild(Account&, X12103Request& request, X12103Response& reply) {
  const auto guild = guildWith(request.familyId);
  need(guild.has_value(), X12103Response::ERROR_100);
  reply.familyIcon = guild->family->familyIcon;
  reply.intro = guild->family->intro;
  reply.memberList = guild->members();
  reply.building = guild->building;
}

// Opening the family marks the day in the member's calendar.
static void getOwnGuild(Account& account, X12108Request&, X12108Response& reply) {
  const auto guild = guildWith(account.user().familyId);
  if (guild) guild->addActivity(account.id, 0);
  reply.familyId = guild ? guild->id() : -1;
  reply.familyData = guild ? guild->dataFor(account) : make<PomFamilyData>();
}

// ---- founding, applying and leaving

static void needNoGuild(const Account& account) {
  if (const auto own = guildWith(account.user().familyId))
    refuse(filled("你已经是“{0}”的一员了，去家族里看看吧。", own->family->name));
}

static void createGuild(Account& founder, X12101Request& request, X12101Response& reply) {
  constexpr int foundersMedals = 100;
  needNoGuild(founder);
  need(founder.level() >= PellixStatic::FAMILY_CREAT_UNLOCKLV, X12101Response::ERROR_101);
  const Guild guild = foundGuild(founder, freeGuildName(request.name), guildIntro(request.intro));
  reply.costPrice = payPrice(founder, Statics::TYPE_CRYSTALS, PellixStatic::FAMILY_CREATEPRICE);
  reply.addBadge = foundersMedals;
  grant(founder, Item{Statics::TYPE_FAMILY_MEDAL, 0, foundersMedals});
  guild.addActivity(founder.id, 0);
  founder.notes["guild founded"] = Clock::now();
  reply.familyData = guild.dataFor(founder);
}

static void applyToGuild(Account& applicant, X12106Request& request, X12106Response&) {
  const auto guild = guildWith(request.familyId);
  need(guild.has_value(), X12106Response::ERROR_100);
  needNoGuild(applicant);
  need(applicant.level() >= PellixStatic::FAMILY_JOIN_UNLOCK, X12106Response::ERROR_104);
  need(Clock::now() - applicant.user().quit_family_time >= FamilyRules::waitAfterLeaving, X12106Response::ERROR_103);
  const bool hasApplied =
      anyWith(guildMails.list({"from", applicant.id}), [&](auto& mail) { return mail.familyId == guild->id(); });
  need(!hasApplied, X12106Response::ERROR_102);
  need(!guild->isFull(), X12106Response::ERROR_101);
  // The officers' mail box keeps only the newest applications, so strangers mustn't be able to fill it.
  if (const Account* leader = playerIfReadable(guild->family->patriarchUserId)) needRightToShare(*leader, applicant);
  sendApplication(applicant, *guild);
  if (guild->isOfTheTown()) applicant.notes.try_emplace("applied in town", Clock::now());
}

static void leaveGuild(Account& member, X12107Request&, X12107Response&) {
  const Guild guild = needGuild(member);
  guild.release(member);
  if (guild.family->playerSum > 0) guild.announce(member, "成员离开", member.user().nick_name + "退出了家族。");
}

// ---- name, text and emblem

static Guild needEditor(Account& officer, int guildId) {
  needGuild(officer, guildId);
  return needRight(officer, PomFamilyMember::FAMILY_AUTH_INTRO, X12116Response::ERROR_100);
}

static void renameGuild(Account& officer, X12115Request& request, X12115Response& reply) {
  const Guild guild = needEditor(officer, request.familyId);
  guild.family->name = freeGuildName(request.name, guild.id());
  reply.costPrice = payPrice(officer, Statics::TYPE_CRYSTALS, PellixStatic::FAMILY_RevisePRICE);
  for (const auto& member : guild.members())
    if (Account* account = playerIfReadable(member->userId)) account->user().familyName = request.name;
}

static void setGuildIntro(Account& officer, X12116Request& request, X12116Response&) {
  needEditor(officer, request.familyId).family->intro = guildIntro(request.intro);
}

static void setGuildGroup(Account& leader, X12150Request& request, X12150Response&) {
  needGuild(leader, request.familyId);
  needLeader(leader).family->qqgroup = typedLine(request.qqgroup, 2 * FamilyRules::longestTyped);
}

static void uploadEmblem(Account& officer, X12104Request& request, X12104Response& reply) {
  const Guild guild = needEditor(officer, request.familyId);
  const Array<byte> emblem = portraitOf(request.familyIconImg);
  needDiskFor(officer, size_t(emblem.size()));
  guild.setEmblem(emblem);
  reply.familyIcon = guild.family->familyIcon;
}

static void getEmblem(Account&, X12105Request& request, X12105Response& reply) {
  reply.familyIconImg = need(guildEmblems.find(request.familyIcon), X12105Response::ERROR_100).file;
}

// Members leave a family that has been dissolved. If the record of one of the town's characters was made anew, it gets
// its family back.
static void lookAfterGuild(Account& account) {
  account.data->familyBlock->familyOpen = true;
  const Ref<PomFamilyMember> member = account.isOfTheTown() ? guildMembers.find(account.id) : nullptr;
  if (const Ref<PomFamily> guild = member ? guilds.find(member->familyId) : nullptr) {
    account.user().familyId = guild->id;
    account.user().familyName = guild->name;
  }
  if (account.user().familyId > 0 && !account.isOfTheTown()) guildWith(account.user().familyId);
}

static void leaveNothingWithGuilds(Account& account) {
  if (const auto own = guildWith(account.user().familyId)) own->release(account);
  for (const auto& application : guildMails.list({"from", account.id})) {
    guildMails.remove(application->id);
    if (const auto guild = guildWith(application->familyId)) guild->reloadForOthers(account.id);
  }
}

static const Answers joining = {
    serve(searchGuilds),
    serve(describeGuild),
    serve(getOwnGuild),
    serve(createGuild),
    serve(applyToGuild),
    serve(leaveGuild),
    serve(renameGuild),
    serve(setGuildIntro),
    serve(setGuildGroup),
    serve(uploadEmblem),
    serve(getEmblem),
    when(Moment::loaded, lookAfterGuild),
    when(Moment::newDay, lookAfterGuild),
    when(Moment::deleted, leaveNothingWithGuilds),
};

}  // namespace game::server
