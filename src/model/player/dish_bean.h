// A dish as screens and the restaurant see it: what the player knows of it together with its row of the table.
#pragma once
#include "defs/rows/kitchen.h"
#include "model/beans/deeds/jobs.h"

namespace game {

struct StaffBean;

struct DishBean : Record {
  void setMenu(const Ref<Menu>& known);
  Ref<Menu> getMenu() const { return menu; }
  Ref<MenuDefBean> getMenuDef() const { return def; }
  Ref<DishBean> copy() const;  // of the same record, without research or mark

  // ---- what it is
  int getId() const { return def->Id; }
  int getDishId() const { return def->Id; }
  std::string getName() const { return def->Name; }
  int getMonitorID() const { return def->MonitorID; }
  int getFoodType() const { return def->FoodType; }
  int getUnlockType() const { return menu->getDishUnlockType(); }
  int getUnlockLv() const { return def->UnlockId; }
  bool isUnlocked() const;  // at the own player's level
  bool isStudied() const { return menu->isStudied(); }
  bool isNewUnlockedd() const { return isNewUnlocked; }
  void setIsNewUnlockedd(bool flag) { isNewUnlocked = flag; }

  // ---- one cooking at its star. "FM": in the family's kitchen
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
  int getPrice() const { return menu->getDishPrice(); }  // of one portion
  int getPrice1() const;                                 // for scripts; as the own player's restaurant asks it

  // ---- for scripts: the same at the next one, if there is one
  int getNextSum() const { return nearest(def->Number, getStar() + 1); }
  int getNextEXP() const { return nearest(def->EXP, getStar() + 1); }
  int getNextGP() const { return nearest(def->GP, getStar() + 1); }
  int getNextPrice() const { return nearest(def->Price, getStar() + 1); }

  // ---- the way there: experience from cooking it, then research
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
  std::string getFinishResearchTime() const;  // for scripts; what is left, as "1:05:00"; empty when it's over
  int getFinishResearchPercent() const;       // for scripts; what is left: 100 at the start, 0 at the end
  void levelUp();

  int64_t startResearchTime = 0, finishResearchTime = 0;  // 0 without a research
  Ref<StaffBean> researchStaff;
  Ref<Menu> menu;  // the one in the player's record
  Ref<MenuDefBean> def;

 private:
  static int nearest(const Array<int>& byStar, int star) { return byStar[std::clamp(star, 1, Menu::MAX_STAR) - 1]; }

  bool isNewUnlocked = false;
};

}  // namespace game
