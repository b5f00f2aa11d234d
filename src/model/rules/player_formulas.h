// Prices and yields that look at more than tables: at the player, his jobs, the girls he sends out.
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
inline int64_t entrustTime = 0;  // of the last offer of a commission, or of the login
}

namespace FormulaHandle {

// ---- dishes
int takeMenu_caleFinalMenuCount(const Ref<CookingSequence>& seq, int tempCount, int dishId, int dishStar, float cook,
                                float server);
int getImmediatelySellStorageDishesCost(const Ref<StorageDish>& dish);  // crystals
int getShelf_TotleLenght();                                             // for scripts

// ---- the market
float getShowShui(int sellPlayerId);  // shui: the tax that the own player pays as a buyer
int getMarketBuyPrice(int sellPlayerId, int basePrice, int num);
int getUnlockPositionPrice();  // crystals for one more place at the stall

// ---- exploration; places of a team may be empty
int get_ExploreAddExp(const List<Ref<UserStaff>>& staffs);
float get_ExploreStaffCharmAdd(const Array<Ref<StaffBean>>& staffs);
int get_ExploreRewardCount(const Ref<RewardBean>& bean, int zoneLv, const Array<Ref<StaffBean>>& staffs);
float get_ExploreStaffTotlePrecent(const Ref<RewardBean>& bean, int zoneLv, const Array<Ref<StaffBean>>& staffs);

// Whether a girl may offer a commission now. A yes counts as an offer: the next comes five minutes later.
bool isCouldEntrust();

}  // namespace FormulaHandle

}  // namespace game
