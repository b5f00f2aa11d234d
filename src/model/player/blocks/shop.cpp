#include "model/player/blocks/shop.h"

#include "defs/reading/cells.h"
#include "model/beans/lists.h"

namespace game {

void GameDataShopBlock::beginSmelt(int recipeId, int count, int64_t overTime) {
  smeltRecipeId = recipeId;
  smeltOverTime = overTime;
  addHadSmeltTimes(recipeId, count);
}

int GameDataShopBlock::getHadSmeltTimes(int id) const {
  const auto melted = firstRow(smeltTimesList, [=](auto& counter) { return counter.id == id; });
  return melted ? melted->times : 0;
}

void GameDataShopBlock::addHadSmeltTimes(int id, int num) {
  auto melted = firstRow(smeltTimesList, [=](auto& counter) { return counter.id == id; });
  if (!melted) {
    melted = make<PomTimes>();
    melted->id = id;
    smeltTimesList.add(melted);
  }
  melted->times += num;
}

}  // namespace game
