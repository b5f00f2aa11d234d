// What the player knows of one dish, and with it the dish's numbers at its star.
#pragma once
#include "wire/pom_base_bean.h"

namespace game {

struct Menu : PomBaseBean {
  static constexpr int MAX_STAR = 10;

  int id = 0;                   // row in the table of dishes
  int star = 0;                 // 0 until it's unlocked
  int exp = 0;                  // gathered at this star
  bool upgradeSuccess = false;  // of the last `addStar`
  bool unlocked = false;        // it may be cooked

  Menu() = default;
  Menu(int id, int star, int exp) : id(id), star(star), exp(exp) {}

  // ---- getting it
  int getDishUnlockType() const;
  int getDishUnlockLv() const;  // for scripts
  static bool isDishUnlockLv(int id, int level);
  bool isUnlocked(int level);  // a dish that the level has reached is unlocked by asking
  void unlock();
  bool isStudied() const { return true; }

  // ---- cooking it. Without a star it gives what the first star gives and costs what the last one costs.
  int getStar() const { return star; }
  int getStarIndex() const { return star - 1; }
  int64_t getCookTimeMM() const;      // but this one goes by the first
  int64_t getDishCookTimeMM() const;  // for scripts
  int getDishApCost() const;          // "AP": the cook's energy
  int getTakeNeedCook() const;        // how well she must cook
  int getTakeNeedCookFM() const;      // "FM": in the family's kitchen
  int getDishSum() const;             // portions
  int getDishFmSum() const;
  int getDishExp() const;  // for the player
  int getDishPrice() const;

  // ---- the next star
  int getExpLimit() const;
  int getDishStarExp() const { return getExpLimit(); }  // for scripts
  bool isExpFull() const { return exp >= getExpLimit(); }
  bool couldResearch(int level) const;  // for scripts
  int getStudyNeedCook() const;
  int getResearchApCost() const;
  int64_t getResearchTimeMM() const;
  int64_t getDishUpgradeTimeMM() const;                    // for scripts; what the present one took
  int getUpgradeNeedSum(int, int) const { return 99999; }  // no heap of ingredients buys a star
  int getUpdateIncarseExp() const;                         // what the next one adds
  int getUpdateIncarseCount() const;
  int getUpdateIncarseTemple() const;  // times that the heat can be set
  void addStar(int add);

  // ---- of any dish; these know only the first five stars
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
