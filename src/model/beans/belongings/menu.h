// How far the player has got with one dish, and what the dish costs and yields at its star.
#pragma once
#include "wire/pom_base_bean.h"

namespace game {

struct Menu : PomBaseBean {
  static constexpr int MAX_STAR = 10;

  int id = 0;                   // row in the table of dishes
  int star = 0;                 // 0 while the dish is locked
  int exp = 0;                  // experience gained at this star
  bool upgradeSuccess = false;  // whether the last `addStar` added any
  bool unlocked = false;        // whether the player can cook the dish

  Menu() = default;
  Menu(int id, int star, int exp) : id(id), star(star), exp(exp) {}

  // ---- unlocking the dish
  int getDishUnlockType() const;
  int getDishUnlockLv() const;  // for scripts
  static bool isDishUnlockLv(int id, int level);
  bool isUnlocked(int level);  // also unlocks the dish if `level` is high enough
  void unlock();
  bool isStudied() const { return true; }

  // ---- cooking the dish
  // A dish without a star yields as much as with one star, but costs as much as with the most stars.
  int getStar() const { return star; }
  int getStarIndex() const { return star - 1; }
  int64_t getCookTimeMM() const;      // ms to cook a batch; without a star, as with one star
  int64_t getDishCookTimeMM() const;  // for scripts
  int getDishApCost() const;          // energy ("AP") that a batch costs the cook
  int getTakeNeedCook() const;        // cooking value that the cook needs
  int getTakeNeedCookFM() const;      // cooking value that the cook needs in the family's kitchen ("FM")
  int getDishSum() const;             // portions in a batch
  int getDishFmSum() const;
  int getDishExp() const;  // experience that the player gets
  int getDishPrice() const;

  // ---- researching the next star
  int getExpLimit() const;
  int getDishStarExp() const { return getExpLimit(); }  // for scripts
  bool isExpFull() const { return exp >= getExpLimit(); }
  bool couldResearch(int level) const;  // for scripts
  int getStudyNeedCook() const;
  int getResearchApCost() const;
  int64_t getResearchTimeMM() const;
  int64_t getDishUpgradeTimeMM() const;  // for scripts; how long the research of the present star took
  int getUpgradeNeedSum(int, int) const { return 99999; }  // stars can't be bought with ingredients
  int getUpdateIncarseExp() const;                         // experience that the next star adds
  int getUpdateIncarseCount() const;
  int getUpdateIncarseTemple() const;  // what the next star adds to the times that the heat can be set
  void addStar(int add);

  // ---- for any dish by its id. These functions know only the first five stars.
  static int64_t getDishCookTimeMM(int id, int star);  // for scripts
  static int getDishApCost(int id, int star);
  static int getDishSum(int id, int star);
  static int getDishExp(int id, int star);
  static int getDishPrice(int id, int star);
  static int getDishStarExp(int id, int star);            // for scripts
  static int getDishResearchAp(int id, int star);         // for scripts
  static int64_t getDishUpgradeTimeMM(int id, int star);  // for scripts
};

}  // namespace game
