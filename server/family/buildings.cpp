// Upgrading a family's buildings, one at a time, rebuilding its workbenches, and selling from its warehouse.
#include "defs/rules/formulas.h"
#include "model/beans/people/user.h"
#include "protocol/family.h"
#include "server/family/guild.h"

namespace game::server {

using Building = PomFamilyBuilding;
static constexpr int kMayBuild = PomFamilyMember::FAMILY_AUTH_BUILDING;

static void payFunds(Account& account, int funds) { payPrice(account, Statics::TYPE_FAMILY_Funds, funds); }

template <class Asked>
static void payForUpgrade(Account& account, const Fm_UpdateData& price, const Asked& request, int lacksMaterials) {
  const auto stock = [&](int type, int id) { return int(held(account, type, id)); };
  const std::optional<int> extra = price.fundsForWhatIsMissing(stock);
  need(!extra || request.autoRoundUp, lacksMaterials);
  needAsRead(request.agreedFunds, extra.value_or(0), "家族仓库的材料刚刚有变动，补齐的花费也变了，再看看吧。");
  payFunds(account, price.FamilyGold + extra.value_or(0));
  for (const Item& material : costsOf(price.rewards))
    if (const int64_t count = std::min<int64_t>(material.count, stock(material.type, material.id)); count > 0)
      pay(account, Item{material.type, material.id, count});
}

static void needFreeType(const Building& building, int type, const Reason& why) {
  need(type >= Building::FAMILY_KITCHEN_TYPE_CAKE && type <= Building::FAMILY_KITCHEN_TYPE_DRINKS);
  need(!building.havekitchentype(type) && type != building.kitchenUpdateType && type != building.kitchenNextType, why);
}

// The type of the workbench that opens with this upgrade, or -1 if none does. The last workbench gets the type that is
// left.
static int typeOfNextWorkbench(const Building& building, const X12118Request& request) {
  constexpr int kLevelsABench = 3, none = -1;
  if (request.type != Building::FAMILY_BUILDING_TYPE_KITCHEN || building.kitchenLevel % kLevelsABench != 0) return none;
  const bool isChosen = FamilyRules::choosesWorkbench(building.kitchenLevel);
  const int type = isChosen ? request.kitchenType : building.getselectkitchenbuildtype();
  needFreeType(building, type, X12118Response::ERROR_103);
  return type;
}

static void startUpgrade(Account& account, X12118Request& request, X12118Response& reply) {
  const Guild guild = needRight(account, kMayBuild, reply.ERROR_100);
  need(std::ranges::count(FamilyRules::buildingTypes, request.type) > 0);
  const int level = guild.levelOf(request.type);
  needAsRead(request.agreedLevel, level, "这座建筑刚刚已经升过级了，再看看吧。");
  need(guild.building->upgradeType == -1, "施工队已经在忙另一座建筑了，等它完工吧。");
  need(level < FamilyRules::highestLevel(), reply.ERROR_102);
  need(request.type == Building::FAMILY_BUILDING_TYPE_CHAMBER || level < guild.family->level, reply.ERROR_104);
  const Fm_UpdateData& price = need(FamilyRules::upgradeOfBuilding(request.type, level), reply.ERROR_102);
  const int nextWorkbench = typeOfNextWorkbench(*guild.building, request);
  payForUpgrade(account, price, request, reply.ERROR_101);
  guild.building->kitchenNextType = nextWorkbench;
  guild.building->upgradeType = request.type;
  guild.building->upgradeOverTime = Clock::now() + price.Time * 1000LL;
  reply.building = guild.building;
}

static void finishUpgrade(Account& account, X12123Request& request, X12123Response& reply) {
  const Guild guild = needRight(account, kMayBuild, reply.ERROR_101);
  need(guild.building->upgradeType != -1, reply.ERROR_100);
  needAsRead(request.agreedOverTime, guild.building->upgradeOverTime, "那座建筑已经完工了，现在在建的是另一项工程。");
  const int price = FormulaHandle::get_NeedCrystal_FamilyAddBuild(guild.building->upgradeOverTime - Clock::now());
  reply.costPrice = payPrice(account, Statics::TYPE_FAMILY_Funds, price);
  guild.finishConstruction();
  reply.building = guild.building;
  reply.family = guild.family;
}

static void sendBuildings(Account& account, X12124Request& request, X12124Response& reply) {
  const Guild guild = needGuild(account, request.familyId);
  reply.building = guild.building;
  reply.family = guild.family;
}

static void rebuildBench(Account& account, X12125Request& request, X12125Response& reply) {
  reply.building = needRight(account, kMayBuild).building;
  Building& building = *reply.building;
  need(building.getKitchenLevel(request.kitchenIndex) > 0 && building.kitchenUpdateIndex == -1,
       "另一个工作台正在改建，等它完成吧。");
  needFreeType(building, request.kitchenType, "刚刚已经有工作台是这种类型了，换一种吧。");
  const Ref<Fm_UpdateData> price = FamilyRules::rebuildingOfBench();
  payForUpgrade(account, *price, request, Response::ERROR_NO_ENOUGH_FAMILY_ITEM);
  building.startRebuilding(request.kitchenIndex, request.kitchenType, Clock::now() + price->Time * kSecond);
}

// The player may still ask for this when the countdown has just reached 0:00:00. Then it costs nothing.
static void finishBench(Account& account, X12126Request& request, X12126Response& reply) {
  reply.building = needRight(account, kMayBuild).building;
  const bool isAtWork = reply.building->kitchenUpdateIndex != -1;
  if (isAtWork)
    needAsRead(request.agreedOverTime, reply.building->kitchenUpdateOverTime,
               "那个工作台已经重建好了，现在在建的是另一个。");
  const int price = FamilyRules::priceOfRebuildingNow(reply.building->kitchenUpdateOverTime - Clock::now());
  reply.costPrice = payPrice(account, Statics::TYPE_CRYSTALS, isAtWork ? price : 0);
  reply.building->finishRebuilding();
}

static void finishBenchInTime(const Guild& guild) {
  if (guild.building->kitchenUpdateOverTime <= Clock::now()) guild.building->finishRebuilding();
}

static void sellMaterials(Account& account, X12129Request& request, X12129Response& reply) {
  const Guild guild = needRight(account, kMayBuild, reply.ERROR_100);
  need(request.type == Statics::TYPE_FAMILY_ITEM);
  pay(account, Item{request.type, request.id, request.sum});
  reply.addGold = FamilyRules::fundsFromSale(request.type, request.id, request.sum);
  if (reply.addGold > 0) grant(account, Item{Statics::TYPE_FAMILY_Funds, 0, reply.addGold});
  reply.storage = guildItems.list({"of", guild.id()}, {.lowestFirst = true});
}

// ---- families led by neighbours

// Upgrades the lowest building for which it is possible, so that all of them grow. Returns whether there was one.
static bool buildsNext(Account& leader, const Guild& guild) {
  if (guild.building->upgradeType != -1) return false;
  std::vector<int> types(std::begin(FamilyRules::buildingTypes), std::end(FamilyRules::buildingTypes));
  std::ranges::stable_sort(types, {}, [&](int type) { return guild.levelOf(type); });
  return std::ranges::any_of(types, [&](int type) {
    const auto request = make<X12118Request>();
    request->type = type;
    request->kitchenType = guild.building->getselectkitchenbuildtype();
    request->autoRoundUp = true;
    return Batch().book([&] { startUpgrade(leader, *request, *make<X12118Response>()); });
  });
}

static void sellHalf(Account& leader, const Guild& guild) {
  for (const auto& stack : guildItems.list({"of", guild.id()})) {
    const auto request = make<X12129Request>();
    request->type = stack->itemType;
    request->id = stack->itemId;
    request->sum = stack->itemSum / 2;
    Batch().book([&] { sellMaterials(leader, *request, *make<X12129Response>()); });
  }
}

// The town's families use up what their members give. Otherwise a warehouse would be full one day, and never take
// anything again.
static void useStoreInTown(Account& member) {
  const auto guild = guildWith(member.user().familyId);
  if (!guild || !guild->isOfTheTown() || 2 * guild->roomInStore() > guild->sizeOfStore()) return;
  Account& leader = *player(guild->family->patriarchUserId);
  if (!buildsNext(leader, *guild) && 4 * guild->roomInStore() < guild->sizeOfStore()) sellHalf(leader, *guild);
}

static const Answers construction = {
    serve(startUpgrade),
    serve(finishUpgrade),
    serve(sendBuildings),
    serve(rebuildBench),
    serve(finishBench),
    serve(sellMaterials),
    whenGuildFetched(finishBenchInTime),
    when(Moment::newDay, useStoreInTown),
};

}  // namespace game::server
