// A stack of cooked dishes as the kitchen uses it: together with the player's record of the dish.
#pragma once
#include "model/beans/belongings/items.h"
#include "player/dish_bean.h"

namespace game {

struct StorageDishBean : Record {
  Ref<StorageDish> storageBean;
  Ref<DishBean> dishBean;
  bool visible = true;

  int64_t getUid() const { return storageBean->uid; }
  int getDishId() const { return dishBean->getDishId(); }
  int getSum() const { return storageBean->getSum(); }
  void setSum(int sum) { storageBean->setSum(sum); }
};

}  // namespace game
