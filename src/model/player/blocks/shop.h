// A player's record: the mystic shop, theme draws, the melting pot.
#pragma once
#include "model/beans/counters.h"
#include "model/player/blocks/base.h"

namespace game {

struct PomMysticShopItem;
struct PomThemeHistory;

struct GameDataShopBlock : GameDataBaseBlock {
  List<Ref<PomMysticShopItem>> mysticShopItemList;  // current offer of the mystic shop (item id, sold flag)
  int64_t mysticShopRefreshTime = 0;                // server time of the mystic shop's next automatic refresh
  Ref<PomDailyTimes> mysticShopForceRefreshTimes = make<PomDailyTimes>();  // manual mystic-shop refreshes used today
  List<Ref<PomThemeHistory>> themeHistoryList;                             // draws made per theme type and card
  int64_t smeltOverTime = -1;                                              // end time of the running recipe melt
  int smeltRecipeId = -1;                                                  // recipe being melted
  int smeltFavorability = 0;                                               // accumulated melting favour
  List<Ref<PomTimes>> smeltTimesList;                                      // how often each recipe was melted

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
