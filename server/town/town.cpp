#include "server/town/town.h"

#include <set>

#include "common/durations.h"
#include "engine/core/log.h"
#include "server/core/disk.h"
#include "server/core/shared.h"
#include "server/core/transaction.h"
#include "server/server.h"
#include "server/town/new_player.h"
#include "server/town/prepared_players.h"

namespace game::server {

static constexpr const char *kTeaParty = "下午茶会", *kHarbourClub = "港口点心社", *kWheatField = "麦田烘焙团";

static constexpr Resident kResidents[] = {
    {kGuideId, Role::guide, "铃铃", "铃铛总店", 30},
    {11, Role::neighbour, "邮局小鸽", "鸽子信箱", 5},
    {12, Role::neighbour, "花店阿蕾", "花蕾小屋", 8},
    {13, Role::neighbour, "磨坊麦叔", "风车面包房", 11},
    {14, Role::neighbour, "书店老猫", "书页与茶", 15},
    {15, Role::neighbour, "牧场奶糖", "奶糖牧场", 16},
    {22, Role::neighbour, "镇长奶奶", "奶奶的客厅", 40, kTeaParty},
    {19, Role::neighbour, "剧院小夜", "幕间甜点", 25, kTeaParty},
    {18, Role::neighbour, "茶园青姨", "青山茶寮", 22, kTeaParty},
    {21, Role::neighbour, "灯塔阿光", "灯塔之光", 34, kHarbourClub},
    {16, Role::neighbour, "港口船长", "起锚点心铺", 18, kHarbourClub},
    {20, Role::neighbour, "蜂场熊叔", "蜜罐子", 30, kWheatField},
    {17, Role::neighbour, "钟楼爷爷", "三点一刻", 20, kWheatField},
    {101, Role::showroom, "草莓样板间", "草莓", 13},
    {102, Role::showroom, "花园样板间", "花园", 13},
    {103, Role::showroom, "猫咪样板间", "猫咪", 13},
    {104, Role::showroom, "月夜样板间", "月夜", 13},
};

std::span<const Resident> residents() { return kResidents; }

const Resident* residentOf(int userId) {
  const auto found = std::ranges::find(kResidents, userId, &Resident::id);
  return found == std::end(kResidents) ? nullptr : found;
}

bool livesLikeAPlayer(int userId) {
  const Resident* resident = residentOf(userId);
  return !resident || resident->role == Role::neighbour;
}

std::vector<int> neighbourIds() {
  std::vector<int> ids;
  for (const Resident& resident : kResidents)
    if (resident.role == Role::neighbour) ids.push_back(resident.id);
  return ids;
}

// ---- what features add to these accounts

namespace {
struct Preparation {
  int order;
  std::string feature;
  Steps<Account&>::Step step;
  bool operator<(const Preparation& other) const {
    return std::tie(order, feature) < std::tie(other.order, other.feature);
  }
};
}  // namespace

static std::multiset<Preparation>& preparations() {
  static std::multiset<Preparation> all;
  return all;
}

Registered prepare(const std::string& feature, Steps<Account&>::Step step, int order) {
  preparations().insert({order, feature, std::move(step)});
  return {};
}

// Each step has a transaction of its own. If one fails, this is logged, and the others still run. On a full disk most
// of them would fail, so they wait for the next start.
static void runPreparations(Server& server, const std::vector<int>& ids) {
  for (const auto& [order, feature, step] : preparations()) {
    try {
      server.transact([&] {
        for (int id : ids)
          if (firstTime({"prepared", feature, order, id})) step(*player(id));
      });
    } catch (const std::exception& failure) {
      report("preparing " + feature, failure);
      if (dynamic_cast<const DiskIsFull*>(&failure)) return;
    }
  }
}

// ---- founding

static Account& makeResident(const Resident& resident) {
  const std::string name = "resident " + std::to_string(resident.id);  // registration accepts no name with a blank
  return createPlayer(name, residentPlayer, resident.role, resident.id);
}

void foundTown(Server& server) {
  std::vector<int> ids;
  server.transact([&] {
    for (const Resident& resident : kResidents) {
      ids.push_back(resident.id);
      if (firstTime({"founded", resident.id})) makeResident(resident);
    }
  });
  runPreparations(server, ids);
}

Account& remakeResident(int id) {
  Log::write(Log::warning,
             "server: created player " + std::to_string(id) + " of the town again, whose record was damaged");
  Transaction::current().remove(id);
  Account& account = makeResident(*residentOf(id));
  account.notes["uid"] = Clock::now() / kSecond;  // higher than any uid that the old record has given out
  return account;
}

std::string preparePlayer(Server& server, const std::string& kind, const std::string& password) {
  struct Kind {
    Role role;
    Ref<GameData> (*makeData)(int id);
  };
  const std::map<std::string, Kind> kinds = {{"new", {Role::ordinary, newPlayer}},
                                             {"settled", {Role::settled, settledPlayer}},
                                             {"rich", {Role::rich, richPlayer}}};
  if (!kinds.contains(kind)) fail("there is no prepared player " + kind + "; there are new, settled and rich");
  const Kind& wanted = kinds.at(kind);
  const std::string name = kind + ".player";
  std::vector<int> ids;
  server.transact([&] {
    Account* account = playerNamed(name);
    if (!account) account = &createPlayer(name, wanted.makeData, wanted.role);
    setPassword(*account, password);
    if (wanted.role != Role::ordinary) ids.push_back(account->id);
  });
  runPreparations(server, ids);
  return name;
}

}  // namespace game::server
