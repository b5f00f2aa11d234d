// The town's three families, and what neighbours do in any family.
#include "defs/numbers/unlock_levels.h"
#include "engine/host/files.h"
#include "model/beans/people/user.h"
#include "server/family/guild.h"
#include "server/town/town.h"
#include "text/lan.h"

namespace game::server {

namespace {
struct TownGuild {
  const char* name;
  const char* intro;
  int level, dan;
  const char* emblem;
};
}  // namespace

// The prepared player `settled` is in the first one.
static constexpr TownGuild kTownGuilds[] = {
    {"下午茶会", "每天三点一刻，茶已经沏好了。带一块自己做的蛋糕来，就是一家人。", 5, 2, "tea"},
    {"港口点心社", "船靠岸，点心出炉！不怕早起、不怕海风的店长都欢迎。", 3, 1, "harbour"},
    {"麦田烘焙团", "刚刚成立的小家族，麦子管够，就缺一个你。", 1, 0, "wheat"},
};

static Guild townGuildNamed(const std::string& name) { return *guildWith(guilds.list({"name", name}).first()->id); }

// Founds a family that seems to be two weeks old, so that its numbers aren't all 0.
static void foundTownGuild(Account& leader, const TownGuild& plan) {
  constexpr int daysOld = 14, fundsALevel = 1200, woodALevel = 80, stonesALevel = 20;
  const Guild guild = foundGuild(leader, plan.name, plan.intro);
  PomFamilyBuilding& building = *guild.building;
  guild.family->level = building.contributionLevel = building.storeLevel = plan.level;
  guild.family->residentLevel = building.residentLevel = building.shopLevel = building.wishLevel = (plan.level + 1) / 2;
  building.kitchenLevel = plan.level - 1;
  if (building.getKitchenLevel(1)) building.kitchen1Type = PomFamilyBuilding::FAMILY_KITCHEN_TYPE_CAKE;
  if (building.getKitchenLevel(2)) building.kitchen2Type = PomFamilyBuilding::FAMILY_KITCHEN_TYPE_DRINKS;
  guild.family->danLevel = guild.family->lastDanLevel = plan.dan;
  grant(leader, {{Statics::TYPE_FAMILY_Funds, 0, fundsALevel * plan.level},
                 {Statics::TYPE_FAMILY_ITEM, 57, woodALevel * plan.level},
                 {Statics::TYPE_FAMILY_ITEM, 58, stonesALevel * plan.level}});
  if (const auto file = Files::read(Files::packaged + filled("bg/emblem_{0}.png", plan.emblem))) {
    Array<byte> bytes;
    bytes.raw().assign(file->begin(), file->end());
    guild.setEmblem(bytes);
  }
  for (const Resident& resident : residents()) {
    if (resident.id == leader.id || !resident.guild || resident.guild != std::string(plan.name)) continue;
    const bool isSecond = guild.family->playerSum == 1;
    guild.admit(*player(resident.id),
                isSecond ? PomFamilyMember::FAMILY_ROLE_ADMIN : PomFamilyMember::FAMILY_ROLE_NORMAL);
  }
  for (const auto& member : guild.members()) member->createTime -= daysOld * kDay;
  guild.family->lastActiveDay -= daysOld;
}

static void prepareGuilds(Account& account) {
  if (account.user().familyId > 0) return;
  if (account.role() == Role::settled) {
    const Guild guild = townGuildNamed(kTownGuilds[0].name);
    guild.admit(account);
    guild.addActivity(account.id, 120);
    grant(account, Item{Statics::TYPE_FAMILY_MEDAL, 0, 600});
  }
  const Resident* resident = residentOf(account.id);
  for (const TownGuild& plan : kTownGuilds)
    if (resident && resident->guild && resident->guild == std::string(plan.name)) foundTownGuild(account, plan);
}

// ---- what neighbours do

// Each neighbour comes on six of seven days, and gives more at a higher level.
static void letNeighboursHelp(const Guild& guild, int day) {
  for (const auto& member : guildMembers.list({"of", guild.id()})) {
    const Resident* resident = residentOf(member->userId);
    if (!resident || (day + resident->id) % 7 == 0) continue;
    guild.addActivity(resident->id, resident->level + day * resident->id % 10);
    guild.family->gold += resident->level;
  }
}

// Whether the time in the note is at least a minute ago. If so, the note is deleted.
static bool minuteHasPassed(Account& account, const std::string& note) {
  const int64_t since = account.note(note);
  return since && Clock::now() - since >= kMinute && account.notes.erase(note);
}

static void letTownAccept(Account& applicant) {
  if (!minuteHasPassed(applicant, "applied in town")) return;
  for (const auto& application : guildMails.list({"from", applicant.id}, {.lowestFirst = true})) {
    const auto guild = guildWith(application->familyId);
    if (!guild || !guild->isOfTheTown()) continue;
    if (!guild->isFull()) return acceptApplicant(applicant, *guild);
    applicant.notes["applied in town"] = Clock::now();  // the family is full: try again in a minute
  }
}

static void letNeighboursApply(Account& founder) {
  if (!minuteHasPassed(founder, "guild founded")) return;
  const auto guild = guildWith(founder.user().familyId);
  for (const Resident& resident : residents()) {
    if (!guild || resident.role != Role::neighbour || resident.level < PellixStatic::FAMILY_JOIN_UNLOCK) continue;
    if (!guildMembers.find(resident.id)) sendApplication(*player(resident.id), *guild);
  }
}

static const Answers townGuilds = {
    prepare("guilds", prepareGuilds, -1),  // before the features that need families
    onGuildDay(letNeighboursHelp),
    when(Moment::fetched, letTownAccept),
    when(Moment::fetched, letNeighboursApply),
};

}  // namespace game::server
