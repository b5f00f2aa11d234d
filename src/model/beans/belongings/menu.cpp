/*
 * Answers questions about one dish by looking up its row in the table of dishes and picking the
 * entry for a star. The helpers at the top decide which entry an out-of-range star gets, and
 * nearly all getters go through them. The player's progress changes only in `isUnlocked`, `unlock`
 * and `addStar`; the static functions take id and star as arguments and touch no object.
 */
#include "model/beans/belongings/menu.h"

#include "common/durations.h"
#include "common/tool.h"
#include "defs/rows/kitchen.h"
#include "engine/values/numbers.h"

namespace game {

static constexpr int kFirstStars = 5;

static const MenuDefBean& menuRow(int id) { return *MenuDef::datas[id]; }

// Star 3 reads index 2. A star outside 1 to `stars`, such as 0 for a locked dish, falls back to
// index 0, so the array is never read at -1.
template <class Value>
static Value orFirst(const Array<Value>& byStar, int star, int stars = Menu::MAX_STAR) {
  return byStar[star >= 1 && star <= stars ? star - 1 : 0];
}

// Differs from `orFirst` only out of range: with ten stars, star 0 reads index 9.
template <class Value>
static Value orLast(const Array<Value>& byStar, int star, int stars = Menu::MAX_STAR) {
  return byStar[star >= 1 && star <= stars ? star - 1 : stars - 1];
}

// At star 3 this is entry 3 minus entry 2, the gain from the third star to the fourth. Star 0 and
// the highest star give 0, which also keeps `byStar[star]` within the array.
static int gainAfter(const Array<int>& byStar, int star) {
  return star >= 1 && star < Menu::MAX_STAR ? byStar[star] - byStar[star - 1] : 0;
}

// Multiplies before converting to an integer, so that fractions of a minute survive.
static int64_t cookingMM(float minutes) { return toInt<int64_t>(minutes * float(kMinute)); }

// ---- unlocking the dish

int Menu::getDishUnlockType() const { return menuRow(id).UnlockType; }
int Menu::getDishUnlockLv() const { return menuRow(id).UnlockId; }

// `UnlockId` counts as a level only for this unlock type; dishes of other types give false at
// every level.
bool Menu::isDishUnlockLv(int id, int level) {
  return menuRow(id).UnlockType == MenuDef::UNLOCK_TYPE_LEVEL && menuRow(id).UnlockId <= level;
}

// Once set, the flag stays, even if a lower level is passed later.
bool Menu::isUnlocked(int level) {
  if (!unlocked && isDishUnlockLv(id, level)) unlock();
  return unlocked;
}

void Menu::unlock() {
  // Keeps a higher star that the dish already has; only star 0 is raised to 1.
  star = std::max(star, 1);
  unlocked = true;
}

// ---- cooking the dish

int64_t Menu::getCookTimeMM() const { return cookingMM(orFirst(menuRow(id).Time, star)); }
int64_t Menu::getDishCookTimeMM() const { return cookingMM(orLast(menuRow(id).Time, star)); }
int Menu::getDishApCost() const { return orLast(menuRow(id).APCost, star); }
int Menu::getTakeNeedCook() const { return menuRow(id).UnlockCook; }
int Menu::getTakeNeedCookFM() const { return menuRow(id).FMUnlockCook; }
int Menu::getDishSum() const { return orFirst(menuRow(id).Number, star); }
int Menu::getDishFmSum() const { return menuRow(id).fmbasenumber; }
int Menu::getDishExp() const { return orFirst(menuRow(id).EXP, star); }
int Menu::getDishPrice() const { return orFirst(menuRow(id).Price, star); }

// ---- the next star

int Menu::getExpLimit() const { return orFirst(menuRow(id).StarEXP, star); }

// A dish unlocked by level is judged by `level` alone, whatever `unlocked` says; the other types
// rely on the flag.
bool Menu::couldResearch(int level) const {
  return isDishUnlockLv(id, level) || (getDishUnlockType() != MenuDef::UNLOCK_TYPE_LEVEL && unlocked);
}

int Menu::getStudyNeedCook() const { return orLast(menuRow(id).ResearchCook, star); }

int Menu::getResearchApCost() const {
  return isStudied() ? orLast(menuRow(id).ResearchAP, star) : menuRow(id).ResearchAP.first();
}

int64_t Menu::getResearchTimeMM() const {
  // Without this line, star 11 would be out of range and `orFirst` would return the time of the
  // first star.
  if (isStudied() && star >= MAX_STAR) return 0;
  // Looks one star ahead: at star 3 it reads index 3, the time for the fourth star.
  return orFirst(menuRow(id).ResearchTime, isStudied() ? star + 1 : 1) * kMinute;
}

int64_t Menu::getDishUpgradeTimeMM() const {
  return orLast(menuRow(id).ResearchTime, isStudied() ? star : 1) * kMinute;
}

int Menu::getUpdateIncarseExp() const { return gainAfter(menuRow(id).EXP, star); }
int Menu::getUpdateIncarseCount() const { return gainAfter(menuRow(id).Number, star); }
int Menu::getUpdateIncarseTemple() const { return gainAfter(menuRow(id).adjustTime, star); }

void Menu::addStar(int add) {
  upgradeSuccess = add != 0;
  // Adding 0 only clears `upgradeSuccess`; star and experience stay.
  if (!upgradeSuccess) return;
  unlocked = true;
  // Star 9 plus 3 ends at 10. Experience restarts because it is counted within a star.
  star = std::min(star + add, MAX_STAR);
  exp = 0;
}

// ---- for any dish by its id

int64_t Menu::getDishCookTimeMM(int id, int star) { return cookingMM(orLast(menuRow(id).Time, star, kFirstStars)); }
int Menu::getDishApCost(int id, int star) { return orLast(menuRow(id).APCost, star, kFirstStars); }
int Menu::getDishSum(int id, int star) { return orFirst(menuRow(id).Number, star, kFirstStars); }
int Menu::getDishExp(int id, int star) { return orFirst(menuRow(id).EXP, star, kFirstStars); }
int Menu::getDishPrice(int id, int star) { return orFirst(menuRow(id).Price, star, kFirstStars); }
int Menu::getDishStarExp(int id, int star) { return orFirst(menuRow(id).StarEXP, star, kFirstStars); }
int Menu::getDishResearchAp(int id, int star) { return orLast(menuRow(id).ResearchAP, star, kFirstStars); }

int64_t Menu::getDishUpgradeTimeMM(int id, int star) {
  return orLast(menuRow(id).ResearchTime, star, kFirstStars) * kMinute;
}

}  // namespace game
