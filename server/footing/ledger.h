// Paying and getting, for every kind of item. The server books each kind where the game books it, so both agree.
#pragma once
#include <vector>

#include "defs/numbers/item_types.h"
#include "defs/reading/cells.h"
#include "server/footing/account.h"
#include "server/footing/refusal.h"
#include "server/footing/steps.h"

namespace game {
struct PomAddRewardResult;
struct PomPrice;
struct StorageFurniture;
struct UserStaff;
}  // namespace game

namespace game::server {

// So many of one thing. Unlike a `RewardBean`'s, its count is never more than a count.
struct Item {
  int type = 0;
  int id = 0;
  int64_t count = 1;
  int star = 0;  // of dishes and girls; 0 for the first
};
using Items = std::vector<Item>;

inline Item coins(int64_t count) { return {Statics::TYPE_COINS, 0, count}; }
inline Item crystals(int64_t count) { return {Statics::TYPE_CRYSTALS, 0, count}; }
inline Item friendship(int64_t count) { return {Statics::TYPE_FRIENDSHIP, 0, count}; }
inline Item experience(int64_t count) { return {Statics::TYPE_RESTAURANT_EXP, 0, count}; }

// ---- from and to the tables' and messages' form

Items costsOf(const RewardList& costs);
Items drawn(const RewardList& rewards);     // by their chances; "any of this quality" becomes one
Items times(Items items, int64_t count);    // refuses a count below 1, so it may come from the request
void addUp(Items& all, const Items& more);  // equal ones become one, or a season's rewards would fill the screen
Ref<RewardBean> rewardOf(const Item& item);

// ---- asking

int64_t held(Account& account, int type, int id = 0);     // what he could pay
int64_t roomFor(Account& account, int type, int id = 0);  // in its store
std::vector<int> idsOf(int type);                         // of the items that the tables know
int popularityLimit(const GameData& data);
UserStaff& needGirl(const Account& account, int64_t uid, Here here = Here::current());  // one of his

// ---- paying: refuses with the kind's own code what he doesn't have, and any count below 1

void pay(Account& account, const Items& costs);
inline void pay(Account& account, const Item& cost) { pay(account, Items{cost}); }
inline void pay(Account& account, const RewardList& costs) { pay(account, costsOf(costs)); }
Ref<PomPrice> payPrice(Account& account, int currencyType, int64_t price);  // which may be 0; for the reply

// ---- getting: refuses counts below 1, sums that overflow and items that no table has

// The lists that replies carry.
struct Granted {
  RewardList rewards;  // all of it; what went to the mail is marked
  List<Ref<StorageFurniture>> furnitures;
  List<Ref<UserStaff>> staffs;
};

Ref<PomAddRewardResult> resultOf(const Granted& granted);  // for the replies that carry them as one

// Gifts wait in the mail, as far as there is no room, or whole where each is shown as one thing; purchases are refused,
// with the store's own code.
enum class IfFull { mail, mailWhole, refuse };

// A girl rarer than R whom he has already comes as her shards. Clothes and things for a girl's room come as items,
// until he gives them to somebody; a vehicle comes as a card that is good for it.
Granted grant(Account& account, const Items& items, IfFull ifFull = IfFull::mail);
inline Granted grant(Account& account, const Item& item, IfFull ifFull = IfFull::mail) {
  return grant(account, Items{item}, ifFull);
}
inline Granted grant(Account& account, const RewardList& rewards, IfFull ifFull = IfFull::mail) {
  return grant(account, drawn(rewards), ifFull);
}

// Hears of every booking; what was paid has a count below 0.
Served onBooked(Steps<Account&, const Item&>::Step step);

}  // namespace game::server
