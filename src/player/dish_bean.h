// A dish as the screens and the restaurant use it: the player's record of it together with its row of the table.
#pragma once
#include "defs/rows/kitchen.h"
#include "model/beans/tasks/jobs.h"

namespace game {

struct StaffBean;

struct DishBean : Record {
  void setMenu(const Ref<Menu>& known);
  Ref<Menu> getMenu() const { return menu; }
  Ref<MenuDefBean> getMenuDef() const { return def; }
  Ref<DishBean> copy() const;  // a copy with the same `menu`, but without research

  // ---- what it is
  int getId() const { return def->Id; }
  int getDishId() const { return def->Id; }
  std::string getName() const { return def->Name; }
  int getMonitorID() const { return def->MonitorID; }
  int getFoodType() const { return def->FoodType; }
  int getUnlockType() const { return menu->getDishUnlockType(); }
  int getUnlockLv() const { return def->UnlockId; }
  bool isUnlocked() const;  // checks the level of this device's player
  bool isStudied() const { return menu->isStudied(); }
  bool isNewUnlockedd() const { return isNewUnlocked; }
  void setIsNewUnlockedd(bool flag) { isNewUnlocked = flag; }

  // ---- cooking it at its present star. "FM": in the family's kitchen
  int getStar() const { return menu->getStar(); }
  int getStarIndex() const { return menu->getStarIndex(); }
  int64_t getCookTimeMM() const { return menu->getCookTimeMM(); }
  int getAPCost() const { return menu->getDishApCost(); }
  int getTakeNeedCook() const { return menu->getTakeNeedCook(); }
  int getTakeNeedCookFM() const { return menu->getTakeNeedCookFM(); }
  int getSum() const { return menu->getDishSum(); }
  int getSumFm() const { return menu->getDishFmSum(); }
  int getEXP() const { return menu->getDishExp(); }
  int getGP() const { return nearest(def->GP, getStar()); }
  int getPrice() const { return menu->getDishPrice(); }  // for one portion
  int getPrice1() const;  // for scripts; the price in the restaurant of this device's player

  // ---- for scripts: the same at the next star, if there is one
  int getNextSum() const { return nearest(def->Number, getStar() + 1); }
  int getNextEXP() const { return nearest(def->EXP, getStar() + 1); }
  int getNextGP() const { return nearest(def->GP, getStar() + 1); }
  int getNextPrice() const { return nearest(def->Price, getStar() + 1); }

  // ---- reaching the next star: experience from cooking, then research
  int getFoodEXP() const { return menu->exp; }
  int getFoodEXPLimit() const { return menu->getExpLimit(); }
  void setFoodExp(int value) { menu->exp = std::min(value, getFoodEXPLimit()); }
  void addFoodExp(int points) { setFoodExp(menu->exp + points); }  // for scripts
  bool couldUpgrade() const { return isStudied() && startResearchTime < 1 && getStar() < Menu::MAX_STAR; }
  int getStudyNeedCook() const { return menu->getStudyNeedCook(); }
  int getResearchApCost() const { return menu->getResearchApCost(); }
  int64_t getResearchTimeMM() const { return menu->getResearchTimeMM(); }
  int getUpgradeNeedSum(int starIndex, int materialId) const { return menu->getUpgradeNeedSum(starIndex, materialId); }
  void startResearch(int64_t time, const Ref<StaffBean>& staff);
  void stopResearch();
  bool isResearching() const;
  std::string getFinishResearchTime() const;  // for scripts; the time left, as "1:05:00"; empty when it is over
  int getFinishResearchPercent() const;       // for scripts; the time left: 100 at the start, 0 at the end
  void levelUp();

  int64_t startResearchTime = 0, finishResearchTime = 0;  // 0 if there is no research
  Ref<StaffBean> researchStaff;
  Ref<Menu> menu;  // the one in the player's record
  Ref<MenuDefBean> def;

 private:
  static int nearest(const Array<int>& byStar, int star) { return byStar[std::clamp(star, 1, Menu::MAX_STAR) - 1]; }

  bool isNewUnlocked = false;
};

}  // namespace game
