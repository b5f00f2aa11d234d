#include "server/testing/possessions.h"

#include <map>

#include "defs/numbers/item_types.h"
#include "defs/numbers/monitors.h"
#include "defs/numbers/pellix_static.h"
#include "engine/values/numbers.h"
#include "model/beans/belongings/storage_furniture.h"
#include "model/beans/people/user.h"
#include "model/beans/tasks/jobs.h"
#include "model/girls/user_staff.h"
#include "model/player/blocks/shop.h"
#include "model/player/blocks/storage.h"
#include "model/player/game_data.h"
#include "model/rules/goal_rules.h"

namespace game::server {

namespace {
// Numbers by name. A missing name means 0, so a stack that is used up equals one that never existed.
using Inventory = std::map<std::string, int64_t>;

std::string numbered(const std::string& what, int64_t number) { return what + " " + std::to_string(number); }

void listMoney(const UserData& user, Inventory& all) {
  all["coins"] = user.coinsPro;
  all["crystals"] = user.reward_crystals;
  all["bought crystals"] = user.bought_crystals;
  all["friendship"] = user.friendship;
  all["experience"] = user.exp2;
  all["VIP points"] = user.vip_exp;
  all["popularity"] = user.gp;
}

void listStores(const GameDataStorageBlock& stores, Inventory& all) {
  const auto listStacks = [&](const std::string& what, const auto& stacks) {
    for (const auto& stack : stacks) all[numbered(what, stack->id)] += stack->sum;
  };
  for (const auto& category : stores.dishCategories) listStacks("stored dish", category->items);
  listStacks("dish on sale", stores.container);
  listStacks("ingredient", stores.materialCategory->materials);
  for (const auto& items : {stores.storageItemList, stores.noLengthItemList})
    for (const auto& item : items) all[numbered(numbered("item", item->type), item->id)] += item->sum;
  const auto listThingsOfGirls = [&](const std::string& what, const auto& pieces) {
    for (const auto& piece : pieces)
      ++all[numbered(numbered(numbered(what, piece->type), piece->id) + " with", piece->staffUid)];
  };
  listThingsOfGirls("costume", stores.storageCostumeList);
  listThingsOfGirls("room item", stores.storageStaffRoomItemList);
}

// Leaves out energy and experience: they change with time, and each side computes them only when it needs them.
void listGirl(const UserStaff& girl, Inventory& all) {
  const std::string name = numbered("girl", girl.uid);
  all[name] = 1;
  all[name + " id"] = girl.id;
  all[name + " star"] = girl.star;
  all[name + " quality"] = girl.quality;
  all[name + " workType"] = girl.workType;
  all[name + " wakeup"] = girl.wakeup;
  all[name + " clothId"] = girl.clothId;
  all[name + " headwearId"] = girl.headwearId;
  all[name + " facewearId"] = girl.facewearId;
  all[name + " favour"] = toInt(girl.favorability);
  all[name + " lockFlag"] = girl.lockFlag;
  all[name + " buffItemId"] = girl.buffItemId;
  all[name + " named " + girl.name] = !girl.name.empty();
}

void listPiece(const StorageFurniture& piece, Inventory& all) {
  ++all[numbered(numbered("furniture", piece.type), piece.id)];
  if (!piece.isPutUp()) return;
  const std::string name = numbered("piece", piece.uid);
  all[name + " useType"] = piece.useType;
  all[name + " tileX"] = piece.tileX;
  all[name + " tileY"] = piece.tileY;
  all[name + " direct"] = piece.direct;
}

void listJobs(const GameData& data, Inventory& all) {
  for (const auto& job : data.cookSequenceList)
    ++all[numbered(numbered("cooking of dish", job->dishId) + " by", job->staffUid)];
  for (const auto& job : data.dishUpgradeSequenceList)
    ++all[numbered(numbered("research of dish", job->dishId) + " by", job->staffUid)];
  for (const auto& dish : data.menuList)
    if (dish->star > 1) all[numbered("stars of dish", dish->id)] = dish->star;
  all["recipe in the cauldron"] = data.shopBlock->smeltRecipeId;
  all["the alchemist's favour"] = data.shopBlock->smeltFavorability;
  for (const auto& job : data.exploreSequenceList) ++all[numbered("exploration of place", job->placeId)];
}

// Leaves out what the game learns only when it opens the window concerned: activities, contests, a new season's
// contract, branches of the main line, and new fans.
void listGoals(const GameData& data, Inventory& all) {
  List<int> girls;
  for (const auto& commission : data.taskBlock->claimStaffTaskList) girls.add(commission->staffId);
  for (const auto& goals : {GoalRules::achievementGoals(data), GoalRules::taskGoals(data, girls)})
    for (const auto& [kind, task, staffId, customerId] : goals) {
      const bool isFetchedLater = kind == PellixStatic::TYPE_FEEDER || kind == PellixStatic::TYPE_CONTRACT;
      if (isFetchedLater || task->monitorType == Monitor::fans) continue;
      all[numbered(numbered("goals of kind", kind) + " for monitor", task->monitorType)] += task->nowValue;
    }
}

Inventory inventoryOf(const GameData& data) {
  Inventory all{{"room width", data.restaurantXTileSum},
                {"room depth", data.restaurantYTileSum},
                {"the party's gauge", data.feverProgress}};
  listMoney(*data.userData, all);
  listStores(*data.storageBlock, all);
  for (const auto& girl : data.staffList) listGirl(*girl, all);
  for (const auto& piece : data.storageFurnitureList) listPiece(*piece, all);
  listJobs(data, all);
  listGoals(data, all);
  return all;
}
}  // namespace

std::vector<std::string> differences(const GameData& here, const GameData& onServer) {
  std::map<std::string, std::pair<int64_t, int64_t>> both;
  for (const auto& [name, value] : inventoryOf(here)) both[name].first = value;
  for (const auto& [name, value] : inventoryOf(onServer)) both[name].second = value;

  std::vector<std::string> lines;
  for (const auto& [name, values] : both)
    if (values.first != values.second)
      lines.push_back(name + ": " + std::to_string(values.first) + " here, " + std::to_string(values.second) +
                      " on the server");
  return lines;
}

}  // namespace game::server
