// Prices and yields that depend on more than the tables: on the player, running jobs, or the girls who are sent out.
#pragma once
#include "defs/numbers/pellix_static.h"
#include "defs/numbers/statics.h"
#include "defs/rules/formulas.h"
#include "engine/core/record.h"

namespace game {

struct CookingSequence;
struct RewardBean;
struct StaffBean;
struct StorageDish;
struct UserStaff;

namespace NetSender {
inline int64_t entrustTime = 0;  // when the last commission was offered, or the player logged in
}

namespace FormulaHandle {

// ---- dishes
int takeMenu_caleFinalMenuCount(const Ref<CookingSequence>& seq, int tempCount, int dishId, int dishStar, float cook,
                                float server);
int getImmediatelySellStorageDishesCost(const Ref<StorageDish>& dish);  // crystals
int getShelf_TotleLenght();                                             // for scripts

// ---- the market
float getShowShui(int sellPlayerId);  // shui: the tax that this device's player pays as a buyer
int getMarketBuyPrice(int sellPlayerId, int basePrice, int num);
int getUnlockPositionPrice();  // crystals for one more slot of the stall

// ---- exploration. Slots of a team may be null.
int get_ExploreAddExp(const List<Ref<UserStaff>>& staffs);
float get_ExploreStaffCharmAdd(const Array<Ref<StaffBean>>& staffs);
int get_ExploreRewardCount(const Ref<RewardBean>& bean, int zoneLv, const Array<Ref<StaffBean>>& staffs);
float get_ExploreStaffTotlePrecent(const Ref<RewardBean>& bean, int zoneLv, const Array<Ref<StaffBean>>& staffs);

// Returns whether a girl may offer a commission now. If so, this counts as an offer, and the next one is possible five
// minutes later.
bool isCouldEntrust();

}  // namespace FormulaHandle

}  // namespace game
