// Paying and receiving, for every kind of item. The server changes the same fields of the record as the game does, so
// both agree.
#pragma once
#include <map>
#include <vector>

#include "defs/numbers/item_types.h"
#include "defs/reading/cells.h"
#include "server/core/account.h"
#include "server/core/refusal.h"
#include "server/core/steps.h"

namespace game {
struct PomAddRewardResult;
struct PomPrice;
struct StorageFurniture;
struct UserStaff;
}  // namespace game

namespace game::server {

// A number of items of one kind. Unlike in a `RewardBean`, the count never contains a star.
struct Item {
  int type = 0;
  int id = 0;
  int64_t count = 1;
  int star = 0;  // for dishes and girls; 0 means the lowest
};
using Items = std::vector<Item>;

inline Item coins(int64_t count) { return {Statics::TYPE_COINS, 0, count}; }
inline Item crystals(int64_t count) { return {Statics::TYPE_CRYSTALS, 0, count}; }
inline Item friendship(int64_t count) { return {Statics::TYPE_FRIENDSHIP, 0, count}; }
inline Item experience(int64_t count) { return {Statics::TYPE_RESTAURANT_EXP, 0, count}; }

// ---- converting to and from the rewards of tables and messages

Items costsOf(const RewardList& costs);
Items drawn(const RewardList& rewards);     // draws what is random: whether, how many, which item of a quality
Items times(Items items, int64_t count);    // refuses a count below 1, so that it may come from a request
void addUp(Items& all, const Items& more);  // adds equal items together, which keeps long lists of rewards short
Ref<RewardBean> rewardOf(const Item& item);

// ---- what a player has

int64_t held(Account& account, int type, int id = 0);     // how many the player could pay
int64_t roomFor(Account& account, int type, int id = 0);  // how many more the player can store
std::vector<int> idsOf(int type);                         // of all items of this type in the tables
// Returns the player's girl with this uid. Refuses if there is none.
UserStaff& needGirl(const Account& account, int64_t uid, Here here = Here::current());

// ---- paying. Refuses a count below 1, and with the item's own code if the player doesn't have enough

void pay(Account& account, const Items& costs);
inline void pay(Account& account, const Item& cost) { pay(account, Items{cost}); }
inline void pay(Account& account, const RewardList& costs) { pay(account, costsOf(costs)); }
// The price may be 0. Returns it for the reply.
Ref<PomPrice> payPrice(Account& account, int currencyType, int64_t price);
inline constexpr const char* kSaleIsOver = "优惠刚刚结束了，请再看一眼价格。";
// Pays a total in each currency. Refuses if one is higher than what the player has agreed to, e.g. because a sale has
// ended since. `agreed` is empty if any price is accepted, e.g. from games that don't send it.
List<Ref<PomPrice>> payPrices(Account& account, const std::map<int, int64_t>& totals,
                              const List<Ref<PomPrice>>& agreed = {});
// For presents to other players, which accept only crystals that were bought. Otherwise somebody could create accounts
// and pass on the crystals that they begin with.
void payInBoughtCrystals(Account& account, int price, int codeWhenLacking = Response::ERROR_NO_BOUGHT_CRYSTALS,
                         Here here = Here::current());

// ---- receiving. Refuses counts below 1, sums that overflow and items that no table has

// What a player has received, in the lists that replies have for it.
struct Granted {
  RewardList rewards;  // everything; what was sent by mail is marked
  List<Ref<StorageFurniture>> furnitures;
  List<Ref<UserStaff>> staffs;
};

// Fills in the lists of a reply. The game finds new furniture and girls nowhere else.
template <class Reply>
void fillIn(Reply& reply, const Granted& granted) {
  reply.rewards = granted.rewards;
  reply.furnitures = granted.furnitures;
  reply.staffs = granted.staffs;
}
Ref<PomAddRewardResult> resultOf(const Granted& granted);  // for replies that have all lists in one record

// What to do if there isn't enough room. `mail`: store what fits, and mail the rest. `mailWhole`: mail all, for items
// that are shown as one thing. `refuse`: refuse with the store's own code, for purchases.
enum class IfFull { mail, mailWhole, refuse };

// A girl rarer than R whom the player already has is replaced by her shards. Clothes and things for a girl's room are
// stored as items until the player gives them to a girl. A vehicle is stored as a card that can be redeemed for it.
Granted grant(Account& account, const Items& items, IfFull ifFull = IfFull::mail);
inline Granted grant(Account& account, const Item& item, IfFull ifFull = IfFull::mail) {
  return grant(account, Items{item}, ifFull);
}
inline Granted grant(Account& account, const RewardList& rewards, IfFull ifFull = IfFull::mail) {
  return grant(account, drawn(rewards), ifFull);
}

// Registers a step that is called for every booking. The count is negative for what was paid.
Registered onBooked(Steps<Account&, const Item&>::Step step);

}  // namespace game::server
