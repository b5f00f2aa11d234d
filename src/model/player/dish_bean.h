// A dish as screens and the restaurant see it: what the player knows of it together with its row of the table.
#pragma once
#include "defs/kitchen.h"
#include "model/beans/jobs.h"

namespace game {

struct DishBean : Record {
  Ref<Menu> menu;  // the one in the player's record
  Ref<MenuDefBean> def;

  void setMenu(const Ref<Menu>& known);
  Ref<Menu> getMenu() const { return menu; }
  Ref<MenuDefBean> getMenuDef() const { return def; }

  int getId() const { return def->Id; }
  int getDishId() const { return def->Id; }
  std::string getName() const { return def->Name; }
  int getMonitorID() const { return def->MonitorID; }
  int getFoodType() const { return def->FoodType; }
  int getStar() const { return menu->star; }
  int getPrice() const;   // of one portion
  int getPrice1() const;  // as the player's restaurant asks it

  int getUnlockType() const { return def->UnlockType; }
  int getUnlockLv() const { return def->UnlockId; }
  bool isUnlocked() const;  // at the player's level
};

}  // namespace game
