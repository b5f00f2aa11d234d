/*
 * Unlocks dishes on demand: asking `isUnlocked` with a sufficient level performs the unlock, which
 * then holds for lower levels too.
 */
#include "model/beans/jobs.h"

#include "defs/kitchen.h"

namespace game {

bool Menu::isDishUnlockLv(int id, int level) {
  const MenuDefBean& dish = *MenuDef::datas[id];
  return dish.UnlockType == MenuDef::UNLOCK_TYPE_LEVEL && dish.UnlockId <= level;
}

bool Menu::isUnlocked(int level) {
  if (!unlocked && isDishUnlockLv(id, level)) unlock();
  return unlocked;
}

void Menu::unlock() {
  star = std::max(star, 1);
  unlocked = true;
}

}  // namespace game
