// The family: what its buildings give at each level, its shops, missions and wishes.
#pragma once
#include <functional>
#include <optional>

#include "common/durations.h"
#include "defs/reading/cells.h"

namespace game {

struct Fm_UpdateData;

// ---- rules that game and server share
namespace FamilyRules {

inline constexpr int widestName = 14, widestIntro = 100;  // a Chinese character counts 2
inline constexpr int longestTyped = 100;                  // characters
inline constexpr int64_t waitAfterLeaving = kDay, waitUntilDissolved = kWeek;

// ---- buildings, by `PomFamilyBuilding::FAMILY_BUILDING_TYPE_...`
inline constexpr int buildingTypes[] = {1, 2, 3, 4, 5, 6, 10};
int highestLevel();
int mostMembers(int residentLevel);                         // how many members the houses of this level allow
Ref<Fm_UpdateData> upgradeOfBuilding(int type, int level);  // null if the building doesn't have that level
inline bool choosesWorkbench(int kitchenLevel) { return kitchenLevel == 0 || kitchenLevel == 3 || kitchenLevel == 6; }

// ---- the kitchen
int64_t cookingTime();  // ms
int portionsOfBatch(int benchLevel, int basePortions, int cook, int speed);
Ref<Fm_UpdateData> rebuildingOfBench();
int priceOfRebuildingNow(int64_t timeLeft);  // crystals

// ---- the contest
int priceOfUncovering(int64_t timeLeft);                // crystals for uncovering a mission at once
int leagueStep(int place, int families, int danLevel);  // 1 = up, -1 = down; `place` counts from 0

// ---- funds
struct Gain {
  int funds, medals;
};
Gain gainFromMoney(int currencyType, int amount);             // for a donation
inline constexpr int medalsForPlain = 5, medalsForFine = 15;  // medals for each piece of material that a member donates
int fundsFromSale(int type, int id, int count);

}  // namespace FamilyRules

// What it costs to get from a row's level to the next.
struct Fm_UpdateData : Record {
  int UnlockLv = 0, FamilyGold = 0, Time = 0;  // seconds
  Array<std::string> Materials;
  RewardList rewards;

  // Funds that replace missing materials; none if all are there. `stock` returns how many the family has of a type and
  // id.
  std::optional<int> fundsForWhatIsMissing(const std::function<int(int, int)>& stock) const;
};

struct Fm_LevelBean : Record {
  int ID = 0, LV = 0;
  Ref<Fm_UpdateData> updateData = make<Fm_UpdateData>();

  void onRead();
};

struct Fm_ChamberDefBean : Fm_LevelBean {  // hall
  int Exp = 0, Assistant = 0, MissionNumber = 0, DailyCost = 0;
};
struct Fm_ContributionBean : Fm_LevelBean {                      // bank
  enum Kind { coins, crystals, plainMaterials, fineMaterials };  // of donation; index into the three arrays
  Array<int> Contribute, Change;
  Array<std::string> ContributeNumber;

  // What a member can donate: the smallest amount of money, or one of three bundles of materials.
  RewardList gifts(int kind) const;
  int most(int kind) const;  // the largest amount of money that an ordinary member can donate at once
};
struct Fm_KitchenDefBean : Fm_LevelBean {
  int Place = 0;
  std::string PlaceUnlock;
};
struct Fm_MemberDefBean : Fm_LevelBean {  // houses of the members
  int ActivityLimit = 0, Member = 0;
};
struct Fm_ShopLvDefBean : Fm_LevelBean {};
struct Fm_StoreBean : Fm_LevelBean {
  int Limit = 0;
};
struct Fm_WishDefBean : Fm_LevelBean {
  int currency = 0, price = 0, AddPrice = 0;

  int priceAfter(int wishesToday) const;
};

// The row for a level; null if the building doesn't have it. The same for all seven buildings.
template <class Row>
Ref<Row> familyLevel(const Rows<Row>& levels, int lv) {
  return firstRow(levels, [=](auto& row) { return row.LV == lv; });
}
inline Ref<Fm_UpdateData> upgradeOf(const Ref<Fm_LevelBean>& level) { return level ? level->updateData : nullptr; }

struct Fm_ChamberDef {
  static inline Rows<Fm_ChamberDefBean> datas;
  static Ref<Fm_ChamberDefBean> getFm_ChamberDefBeanById(int id) { return rowById(datas, id); }
  static Ref<Fm_ChamberDefBean> getFm_ChamberDefBeanByLv(int lv) { return familyLevel(datas, lv); }
  // for scripts
  static Ref<Fm_UpdateData> getFm_UpdateDataById(int id) { return upgradeOf(getFm_ChamberDefBeanById(id)); }
  static Ref<Fm_UpdateData> getFm_UpdateDataByLv(int lv) { return upgradeOf(getFm_ChamberDefBeanByLv(lv)); }
};
struct Fm_Contribution {
  static inline Rows<Fm_ContributionBean> datas;
  static Ref<Fm_ContributionBean> getFm_ContributionBeanById(int id) { return rowById(datas, id); }
  static Ref<Fm_ContributionBean> getFm_ContributionBeanByLv(int lv) { return familyLevel(datas, lv); }
  // for scripts
  static Ref<Fm_UpdateData> getFm_UpdateDataById(int id) { return upgradeOf(getFm_ContributionBeanById(id)); }
  static Ref<Fm_UpdateData> getFm_UpdateDataByLv(int lv) { return upgradeOf(getFm_ContributionBeanByLv(lv)); }
};
struct Fm_KitchenDef {
  static inline Rows<Fm_KitchenDefBean> datas;
  static Ref<Fm_KitchenDefBean> getFm_KitchenBeanById(int id) { return rowById(datas, id); }
  static Ref<Fm_KitchenDefBean> getFm_KitchenBeanByLv(int lv) { return familyLevel(datas, lv); }
  // for scripts
  static Ref<Fm_UpdateData> getFm_UpdateDataById(int id) { return upgradeOf(getFm_KitchenBeanById(id)); }
  static Ref<Fm_UpdateData> getFm_UpdateDataByLv(int lv) { return upgradeOf(getFm_KitchenBeanByLv(lv)); }
};
struct Fm_MemberDef {
  static inline Rows<Fm_MemberDefBean> datas;
  static Ref<Fm_MemberDefBean> getFm_WishBeanById(int id) { return rowById(datas, id); }
  static Ref<Fm_MemberDefBean> getFm_WashBeanByLv(int lv) { return familyLevel(datas, lv); }
  static Ref<Fm_UpdateData> getFm_UpdateDataById(int id) { return upgradeOf(getFm_WishBeanById(id)); }  // for scripts
  static Ref<Fm_UpdateData> getFm_UpdateDataByLv(int lv) { return upgradeOf(getFm_WashBeanByLv(lv)); }
};
struct Fm_ShopLvDef {
  static inline Rows<Fm_ShopLvDefBean> datas;
  static Ref<Fm_ShopLvDefBean> getFm_ShopBeanById(int id) { return rowById(datas, id); }
  static Ref<Fm_ShopLvDefBean> getFm_ShopBeanByLv(int lv) { return familyLevel(datas, lv); }
  static Ref<Fm_UpdateData> getFm_UpdateDataById(int id) { return upgradeOf(getFm_ShopBeanById(id)); }  // for scripts
  static Ref<Fm_UpdateData> getFm_UpdateDataByLv(int lv) { return upgradeOf(getFm_ShopBeanByLv(lv)); }
};
struct Fm_Store {
  static inline Rows<Fm_StoreBean> datas;
  static Ref<Fm_StoreBean> getFm_StoreBeanById(int id) { return rowById(datas, id); }
  static Ref<Fm_StoreBean> getFm_StoreBeanByLv(int lv) { return familyLevel(datas, lv); }
  static Ref<Fm_UpdateData> getFm_UpdateDataById(int id) { return upgradeOf(getFm_StoreBeanById(id)); }  // for scripts
  static Ref<Fm_UpdateData> getFm_UpdateDataByLv(int lv) { return upgradeOf(getFm_StoreBeanByLv(lv)); }
};
struct Fm_WishDef {
  static inline Rows<Fm_WishDefBean> datas;
  static Ref<Fm_WishDefBean> getFm_WishBeanById(int id) { return rowById(datas, id); }
  static Ref<Fm_WishDefBean> getFm_WashBeanByLv(int lv) { return familyLevel(datas, lv); }
  static Ref<Fm_UpdateData> getFm_UpdateDataById(int id) { return upgradeOf(getFm_WishBeanById(id)); }  // for scripts
  static Ref<Fm_UpdateData> getFm_UpdateDataByLv(int lv) { return upgradeOf(getFm_WashBeanByLv(lv)); }
};

struct Fm_ShopDefBean : Record {
  int ID = 0, Type = 0, ItemId = 0, Currency = 0, price = 0, Number = 0, Weight = 0, LvMin = 0, LvMax = 0;
  std::string Name;
};
struct Fm_ShopDef {
  static inline Rows<Fm_ShopDefBean> datas;
};

struct Fm_PShopDefBean : Record {  // bought with medals
  int ID = 0, CurrencyType = 0, ItemType = 0, ItemID = 0, ItemNumber = 0, Times = 0, UnlockType = 0, UnlockValue = 0,
      UnlockRange = 0, Order = 0;
  float Price = 0;
  std::string Name, StartTime, FinishTime;

  enum Period { daily = 2, weekly, monthly, once };  // `UnlockType`: the period in which `Times` may be bought
  bool isOnSale(int64_t now) const;
};
struct Fm_PShopDef {
  static inline Rows<Fm_PShopDefBean> datas;
};

struct Fm_MissionBean : Record {
  int ID = 0, Group = 0, MonitorType = 0, MonitorItemID = 0, MonitorValue = 0, Score = 0, State = 0, Time = 0, Icon = 0;
  std::string Name, Desc, Rewards;

  int medals() const { return countedReward(Rewards)->getItemSum(); }
};
struct Fm_Mission {
  static inline Rows<Fm_MissionBean> datas;
  static Ref<Fm_MissionBean> getbyid(int id) { return rowById(datas, id); }
};

struct Fm_RangeBean : Record {  // ranks of the contest
  int ID = 0, RefreshMission = 0, MissionNumbers = 0, RewardNumber = 0;
  std::string Name, Desc, Score, Reward;

  static constexpr int boxes = 7;  // boxes with rewards, in a row; the first `RewardNumber` of them can be won
  RewardList rewards() const { return countedRewards(Reward); }
  int boxesReached(int score) const;
  float progress(int score) const;  // 0 to 1, along the row of boxes
};
struct Fm_Range {
  static inline Rows<Fm_RangeBean> datas;
};

struct Fm_WishRewardBean : Record {
  int Id = 0, Type = 0, ItemID = 0, CurrencyType = 0, Price = 0, Number = 0, Weight = 0, Stage = 0;
  std::string Name;
};
struct Fm_WishReward {
  static inline Rows<Fm_WishRewardBean> datas;
  static RewardList gethelplist(int lv);
  static RewardList gethelplist(int lv, int pricelow, int pricehigh);
  static void starOrderDesc(Rows<Fm_WishRewardBean>& list);  // dearest first
};

}  // namespace game
