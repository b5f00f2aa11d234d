#pragma once
#include "model/beans/belongings/items.h"
#include "model/beans/tasks/jobs.h"

namespace game::server {

// What a player has of dishes that are no longer in the server's tables.
struct UnknownDishes : PomBaseBean {
  List<Ref<Menu>> recipes;
  List<Ref<StorageDish>> shelved, stored;
  List<Ref<CookingSequence>> batches;
  List<Ref<DishUpgradeSequence>> researches;
};

}  // namespace game::server
