// A player's record: the mystic shop, draws of furniture, smelting.
#pragma once
#include "model/beans/counters.h"
#include "model/player/blocks/base.h"

namespace game {

struct PomMysticShopItem;
struct PomThemeHistory;

struct GameDataShopBlock : GameDataBaseBlock {
  List<Ref<PomMysticShopItem>> mysticShopItemList;  // what the mystic shop offers now
  int64_t mysticShopRefreshTime = 0;                // when the mystic shop gets new goods
  // How often the player has paid for new goods today.
  Ref<PomDailyTimes> mysticShopForceRefreshTimes = make<PomDailyTimes>();
  List<Ref<PomThemeHistory>> themeHistoryList;  // the furniture that was drawn; stored, no effect
  int64_t smeltOverTime = -1;                   // when the present smelting ends; -1 for none
  int smeltRecipeId = -1;                       // the recipe that is being smelted
  int smeltFavorability = 0;                    // how much the alchemist likes the player
  List<Ref<PomTimes>> smeltTimesList;           // how often the player has used each recipe

  void beginSmelt(int recipeId, int count, int64_t overTime);
  void endSmelt() { smeltOverTime = smeltRecipeId = -1; }
  bool isSmelting() const { return smeltRecipeId != -1; }  // also true if the product waits to be collected
  int getHadSmeltTimes(int id) const;
  void addHadSmeltTimes(int id, int num);

  List<Ref<PomMysticShopItem>> getMysticShopItemList() const { return mysticShopItemList; }
  void setMysticShopItemList(const List<Ref<PomMysticShopItem>>& value) { mysticShopItemList = value; }
  int64_t getMysticShopRefreshTime() const { return mysticShopRefreshTime; }
  void setMysticShopRefreshTime(int64_t value) { mysticShopRefreshTime = value; }
  Ref<PomDailyTimes> getMysticShopForceRefreshTimes() const { return mysticShopForceRefreshTimes; }
  void setMysticShopForceRefreshTimes(const Ref<PomDailyTimes>& value) { mysticShopForceRefreshTimes = value; }
};

}  // namespace game
