// The player's counters: currencies, popularity, experience.
#include "defs/restaurant.h"
#include "defs/shops.h"
#include "defs/tasks.h"
#include "model/player/user_bean.h"

namespace game {

// ---- currencies

void UserBean::subCrystals(int crystals) {
  // Earned crystals go first and bought ones only cover the rest: a price of 80 with 50 earned
  // takes those 50 and 30 bought. The total isn't checked here, so the caller must know that it
  // suffices.
  UserData& user = *gameData->userData;
  const int earned = std::min(crystals, user.reward_crystals);
  user.reward_crystals -= earned;
  user.bought_crystals -= crystals - earned;
}

// Any type without a case is ignored silently, here and in `subCurrendy`.
void UserBean::addCurrendy(int type, int amount) {
  switch (type) {
    case Statics::TYPE_COINS: return addCoins(amount);
    case Statics::TYPE_CRYSTALS: return addRewardCrystals(amount);
    case Statics::TYPE_FRIENDSHIP: return addFriendshipValue(amount);
    case Statics::TYPE_FAMILY_MEDAL: return addMedal(amount);
  }
}

void UserBean::subCurrendy(int type, int amount) {
  switch (type) {
    case Statics::TYPE_COINS: return subCoins(amount);
    case Statics::TYPE_CRYSTALS: return subCrystals(amount);
    case Statics::TYPE_FRIENDSHIP: return subFriendshipValue(amount);
    case Statics::TYPE_FAMILY_MEDAL: return subMedal(amount);
  }
}

// ---- popularity

int UserBean::getGpLimit() const {
  // The VIP share counts from level 1 on. Furniture adds its popularity only while it stands in
  // the café, so putting a piece away lowers the limit.
  int limit = getVipLevel() >= 1 ? gameData->getVipDef()->Popular : 0;
  for (const auto& piece : gameData->storageFurnitureList) {
    if (piece->useType != StorageFurniture::USE_IN_CAFE) continue;
    if (const auto row = getFurnitureDefBean(piece)) limit += row->GP;
  }
  return limit;
}

// The floor is applied last, so the result is never negative. With a limit of 500, 620 becomes 500
// and -5 becomes 0.
void UserBean::setGp(int gp) { gameData->userData->gp = std::max(std::min(gp, getGpLimit()), 0); }

// ---- experience

void UserBean::addExp(int exp) {
  constexpr int mostAtOnce = 51;
  // The level follows from the experience, so it has to be read before the sum is added.
  const int from = getRestaurantLevel();
  gameData->userData->exp2 += exp;
  if (!isOwn()) return;
  const int to = std::min(getRestaurantLevel(), from + mostAtOnce);
  // Runs once for each level left behind: going from 3 to 5 calls `upgradeLevel(3)` and
  // `upgradeLevel(4)`. One call handles at most 51 levels, though the experience is added in full.
  for (int level = from; level < to; ++level) upgradeLevel(level);
}

void UserBean::setExp(int64_t exp) {
  const int from = getRestaurantLevel();
  gameData->userData->exp2 = exp;
  // Unlike `addExp`, this calls `upgradeLevel` once, with the old level, however many levels were
  // passed.
  if (isOwn() && getRestaurantLevel() > from) upgradeLevel(from);
}

int UserBean::getRestaurantLevelPercent() const {
  // Row `level - 1` holds where this level begins and row `level` where the next one does. With
  // 1000 and 1500 there, 1200 gives 200 * 100 / 500 = 40. At the last level there is no next row,
  // hence the early 100.
  const int level = getRestaurantLevel();
  if (level >= Restaurant::datas.size()) return 100;
  const int64_t low = level >= 2 ? Restaurant::datas[level - 1]->Exp2 : 0;
  const int64_t span = Restaurant::datas[level]->Exp2 - low;
  return int((getExp() - low) * 100 / (span == 0 ? 1 : span));
}

bool UserBean::isThreadTaskUnlock() const {
  const auto mainline = gameData->taskBlock->mainline;
  const auto chapter = mainline ? Task_ThreadDef::getBean(mainline->templateId) : nullptr;
  // Without a main task, or without a row for its chapter, nothing holds the player back and the
  // answer is true.
  return !chapter || getRestaurantLevel() >= chapter->UnlockLv;
}

}  // namespace game
