// What members cook in their family's kitchen. A batch belongs to the member, who can collect it even after leaving the
// family.
#include "defs/rows/kitchen.h"
#include "model/girls/girl_care.h"
#include "model/player/blocks/family.h"
#include "protocol/family.h"
#include "server/family/guild.h"
#include "server/kitchen/cooking.h"
#include "server/service/posts.h"

namespace game::server {

static void needBench(Account& account, const Guild& guild, int place, int type) {
  constexpr auto benches = PomFamilyBuilding::workbenchTypes();
  need(guild.building->kitchenLevel >= 1 && place >= 1 && place <= int(benches.size()));
  need(type >= 1 && *guild.building.*benches[place - 1] == type, X12127Response::ERROR_100);
  need(!anyWith(account.data->familyBlock->dishSeqList,
                [&](auto& batch) { return batch.familyId == guild.id() && batch.kitchenIndex == place; }),
       X12127Response::ERROR_101);
}

static void cookInGuild(Account& account, X12127Request& request, X12127Response& reply) {
  const Guild guild = needGuild(account);
  needBench(account, guild, request.kitchenIndex, request.kitchenType);
  Menu& dish = need(account.data->getMenu(request.menuId));
  const MenuDefBean& row = *MenuDef::datas[dish.id];
  need(dish.isUnlocked(account.level()) && row.FoodType == request.kitchenType);
  reply.staff = account.data->getStaff(request.staffUid);
  UserStaff& girl = need(reply.staff, "这位店员已经不在你的店里了。");
  need(isAtHome(girl), "她现在不在店里，换一位店员吧。");
  const int cook = girl.getCook(true), speed = girl.getSpeed(true);
  need(cook >= dish.getTakeNeedCookFM(), reply.ERROR_104);
  need(girl.getEnergy(Clock::now()) >= float(dish.getDishApCost()), Response::ERROR_NO_AP);
  for (const Item& item : costsOf(row.fmmaterials))
    need(held(account, item.type, item.id) >= item.count, reply.ERROR_105);

  pay(account, row.fmmaterials);
  setWork(account, girl, UserStaff::TYPE_FAMILY_COOKER);
  tire(*account.data, girl, float(dish.getDishApCost()));
  const int level = guild.building->getKitchenLevel(request.kitchenIndex);
  reply.seq = make<PomFamilyCookingSequence>(account.nextUid(), guild.id(), girl.uid, cook, speed, girl.getCharm(true),
                                             request.kitchenIndex, request.kitchenType, level, dish.id,
                                             Clock::now() + FamilyRules::cookingTime());
  reply.seq->dishSum = FamilyRules::portionsOfBatch(level, dish.getDishFmSum(), cook, speed);
  account.data->familyBlock->addcookseq(reply.seq);
}

static void collectFromGuild(Account& account, X12128Request& request, X12128Response& reply) {
  GameDataFamilyBlock& block = *account.data->familyBlock;
  const auto batch = firstRow(block.dishSeqList, [&](auto& one) { return one.uid == request.seqUid; });
  need(need(batch, "这批甜品已经收走了。").overTime <= Clock::now(), "甜品还没有做好，再等一会儿吧。");
  block.removecookseq(batch->uid);
  reply.dish = make<StorageDish>(batch->menuId, account.nextUid(), -1, batch->dishSum, 0, batch->cook, 0, 0, false);
  reply.dishToContainer = account.data->dishToContainerOn;
  reply.shelved = stowDishes(account, *reply.dish);
  reply.staff = account.data->getStaff(batch->staffUid);
  if (reply.staff) returnToPost(account, *reply.staff);
}

static const Answers guildKitchen = {serve(cookInGuild), serve(collectFromGuild)};

}  // namespace game::server
