// The requests of the family's screens about its property: buildings, bank, wish pool, shops, store and kitchen. The
// requests that other features send are in api/family.h.
#pragma once
#include "defs/rows/family.h"
#include "family/family_requests.h"
#include "model/beans/belongings/items.h"

namespace game {

struct DishBean;
struct StaffBean;

namespace FamilyNetSender {

// Called with a null list after a failure.
using callbackLog = std::function<void(const List<Ref<PomFamilyLog>>& entries)>;

// ---- buildings
// `autoRoundUp`, `roundsUp`: whether missing materials are replaced by funds. `agreed...`: the values that the player
// was shown and has agreed to. They can be out of date, if another officer did something meanwhile.
void send_Family_UpgradeBuild(int buildType, bool autoRoundUp, int kitchenType, callbackInt callInt,
                              int agreedLevel = -1, int agreedFunds = -1);
void send_Family_SyncBuild(callbackInt callInt);  // for scripts

// ---- bank and wish pool
void send_Family_Contribution(int familyId, const List<Ref<PomItem>>& buyItems, callbackInt callInt);
void send_Family_ContributionLog(int familyId, callbackLog callObj);
void send_Family_Hope(int familyId, const Ref<Fm_WishDefBean>& wish, callbackInt callInt);
void send_Family_HopeLog(int familyId, callbackLog callObj);
// Adds the rewards: medals for the player, which are shown; funds and materials for the family.
void addRewards(const RewardList& rewards, int activeNum);

// ---- shops and store
void send_FamilyShop_Buy(int familyId, const Ref<PomFamilyShop>& item, callbackInt callInt);
void send_FamilyShopReflush(int familyId, callbackInt callInt);
void send_FamilyPShop_Buy(int itemId, int count, callbackInt callInt);
void send_Family_SellItem(int type, int id, int sum);

// ---- the kitchen. `kitchenIndex` is the number of a workbench, 1 to 4.
void sendSyncBuilding(int familyId, callbackInt callInt);
void send_Family_Rebuild(int familyId, int kitchenIndex, int newType, bool roundsUp, callbackInt callInt,
                         int agreedFunds = -1);
void send_Family_RebuildImmediately(int familyId, callbackInt callInt, int64_t agreedOverTime = -1);
void send_Family_Cook(int familyId, int kitchenIndex, int type, int64_t staffuid, const Ref<DishBean>& dish,
                      callbackInt callInt);

// ---- a girl's work. `slot` is an index into `MapLayer::worktypetrans`.
int getworktypetransindex(int worktype);
void changworktype(const Ref<StaffBean>& showStaff_Bean, int slot);  // for scripts
void removePPByUid(int64_t girlUid);                                 // calls `Posts::leaveHome`

}  // namespace FamilyNetSender

}  // namespace game
