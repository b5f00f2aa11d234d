#pragma once
#include "model/beans/belongings/items.h"
#include "model/beans/deeds/jobs.h"

namespace game::server {

// What a player has of those that the host's tables have lost.
struct DishesLaidAside : PomBaseBean {
  List<Ref<Menu>> recipes;
  List<Ref<StorageDish>> shelved, stored;
  List<Ref<CookingSequence>> batches;
  List<Ref<DishUpgradeSequence>> researches;
};

}  // namespace game::server
