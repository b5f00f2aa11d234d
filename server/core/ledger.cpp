/*
 * Changes what a player owns. pay() takes costs one by one, and grant() passes each item to a
 * Granting object, which stores what fits, deals with the rest as IfFull says and collects the
 * lists for the reply. Both check here and leave the taking and putting to the ItemStorage of the
 * item's type, then run the steps registered with onBooked(). Leftovers go into a single mail, so
 * finish() has to come after the last add().
 */
#include "server/core/ledger.h"

#include "defs/rows/items.h"
#include "defs/rows/staff.h"
#include "engine/values/numbers.h"
#include "model/beans/belongings/items.h"
#include "model/beans/messages/mail.h"
#include "model/beans/people/user.h"
#include "model/beans/tasks/rewards.h"
#include "model/girls/user_staff.h"
#include "server/core/item_storage.h"
#include "server/core/pushes.h"
#include "server/core/refusal.h"

namespace game::server {

using namespace Statics;

// Created at the first call, so that steps can be registered during static initialisation, in
// whatever order the files are initialised.
static Steps<Account&, const Item&>& bookingSteps() {
  static Steps<Account&, const Item&> steps;
  return steps;
}
Registered onBooked(Steps<Account&, const Item&>::Step step) { return bookingSteps().add(std::move(step)); }

// Refuses a count below 1, and one that doesn't fit into the 32 bits that replies have for it.
static void needValidCount(int64_t count) {
  need(count >= 1);
  need(count <= INT_MAX, Response::ERROR_OUT_OF_LIMIT);
}

// ---- converting rewards to items and back

Items costsOf(const RewardList& costs) {
  Items items;
  // Nothing is drawn for a cost: finalSum is the count as it stands, and a negative id becomes 0
  // instead of asking for a random item as in drawn().
  for (const auto& cost : costs) items.push_back({cost->type, std::max(cost->id, 0), cost->finalSum});
  return items;
}

static int anyOfQuality(int type, int quality) {
  std::vector<int> ids = idsOf(type);
  if (ids.empty()) return 0;  // types without ids, such as coins
  std::erase_if(ids, [=](int id) {
    return (type == TYPE_STAFF ? StaffDef::getRare(id) : RewardBean::getItemQuality(type, id)) != quality;
  });
  need(!ids.empty(), Response::ERROR_RES);
  return ids[size_t(Random::range(0, int(ids.size())))];
}

static bool hasLuck(const RewardBean& reward) {
  // A baseProb of 0.25 wins when the draw is below 0.25. One below 0 or from 1 up wins without a
  // draw, as does a finalSum of -1.
  if (reward.finalSum == -1 || reward.baseProb < 0 || reward.baseProb >= 1) return true;
  return Random::unit() < reward.baseProb;
}

Items drawn(const RewardList& rewards) {
  Items items;
  for (const auto& row : rewards) {
    if (!hasLuck(*row)) continue;
    const auto reward = row->copy();  // a copy, because getSum() stores the count that it draws
    Item item{row->type, row->id, reward->getSum()};
    // Left out, because grant() would refuse a count of 0.
    if (item.count == 0) continue;
    if (item.id < 0) item.id = anyOfQuality(item.type, std::abs(row->quality));
    // From 10 up, the count also holds a star. For girls the last digit is their number, so 23
    // gives three and 20 gives one.
    if (item.count > 9 && (item.type == TYPE_STORAGE_DISH || item.type == TYPE_STAFF)) {
      item.star = reward->getItemStar();
      item.count = item.type == TYPE_STAFF ? std::max<int64_t>(item.count % 10, 1) : reward->getDishCount();
    }
    items.push_back(item);
  }
  return items;
}

Items times(Items items, int64_t count) {
  needValidCount(count);
  for (Item& item : items) {
    needValidCount(item.count);
    // Both factors fit into 31 bits, so the product can't overflow 64.
    item.count *= count;
  }
  return items;
}

void addUp(Items& all, const Items& more) {
  for (const Item& item : more) {
    const auto same = std::ranges::find_if(
        all, [&](const Item& one) { return one.type == item.type && one.id == item.id && one.star == item.star; });
    if (same == all.end())
      all.push_back(item);
    else
      same->count += item.count;
  }
}

// The count of a reward also contains the star: for dishes it is the first digit, for girls the tens digit.
Ref<RewardBean> rewardOf(const Item& item) {
  int64_t code = item.count;
  // Three stars and 20 dishes become 320. A star of 0 is written as 1, because otherwise the first
  // digit of the count would be taken for the star.
  if (item.type == TYPE_STORAGE_DISH) code = parseLong(std::to_string(std::max(item.star, 1)) + std::to_string(code));
  if (item.type == TYPE_STAFF) {
    need(item.count <= 9, Response::ERROR_OUT_OF_LIMIT);
    code += 10 * item.star;
  }
  needValidCount(code);
  return make<RewardBean>(item.type, item.id, int(code));
}

// ---- what a player has

int64_t held(Account& account, int type, int id) { return storageOf(type).held(account, {type, id}); }
int64_t roomFor(Account& account, int type, int id) {
  // Negative room counts as none. Otherwise book() would work out a rest that is larger than the
  // item's own count.
  return std::max<int64_t>(storageOf(type).room(account, {type, id}), 0);
}

UserStaff& needGirl(const Account& account, int64_t uid, Here here) {
  return need(account.data->getStaff(uid), "这位店员已经不在你的店里了。", here);
}

// ---- paying

void pay(Account& account, const Items& costs) {
  for (const Item& cost : costs) {
    const ItemStorage& storage = storageOf(cost.type);
    need(cost.count >= 1);
    // Checked right before taking, so two costs of 60 coins in one list need 120 coins, not 60.
    need(storage.held(account, cost) >= cost.count, storage.codeWhenLacking());
    storage.take(account, cost);
    bookingSteps().run(account, {cost.type, cost.id, -cost.count});
  }
}

Ref<PomPrice> payPrice(Account& account, int currencyType, int64_t price) {
  // pay() refuses counts below 1, so a price of 0 has to skip it. A negative price is refused
  // there.
  if (price != 0) pay(account, Item{currencyType, 0, price});
  need(price <= INT_MAX, Response::ERROR_OUT_OF_LIMIT);
  const auto paid = make<PomPrice>();
  paid->currencyType = currencyType;
  paid->price = int(price);
  return paid;
}

List<Ref<PomPrice>> payPrices(Account& account, const std::map<int, int64_t>& totals,
                              const List<Ref<PomPrice>>& agreed) {
  const auto agreedIn = [&](int currency) {
    const auto price = firstRow(agreed, [=](auto& one) { return one.currencyType == currency; });
    return price ? price->price : 0;
  };
  List<Ref<PomPrice>> paid;
  for (const auto [currency, total] : totals) {
    // A currency missing from a filled `agreed` counts as agreed at 0, while -1 says that nothing
    // was sent.
    needPriceAsRead(agreed.empty() ? -1 : agreedIn(currency), total, kSaleIsOver);
    paid.add(payPrice(account, currency, total));
  }
  return paid;
}

void payInBoughtCrystals(Account& account, int price, int codeWhenLacking, Here here) {
  need(account.user().bought_crystals >= price, codeWhenLacking, here);
  account.user().bought_crystals -= price;
  bookingSteps().run(account, crystals(-price));
}

// ---- receiving

namespace {

class Granting {
 public:
  Granting(Account& account, IfFull ifFull) : account_(account), ifFull_(ifFull) {}

  void add(const Item& item) {
    needValidCount(item.count);
    storageOf(item.type);
    need(isKnown(item), Response::ERROR_RES);
    if (item.type != TYPE_STAFF) return book(item);
    constexpr int mostGirls = 100;
    need(item.count <= mostGirls, Response::ERROR_OUT_OF_LIMIT);
    // Booked one at a time, because once the first copy is in staffList, the next may have to
    // become shards.
    for (int i = 0; i < item.count; ++i) addGirl({item.type, item.id, 1, item.star});
  }

  Granted finish() {
    if (!mailed_.empty())
      sendMail(account_.id, "仓库放不下啦", "这些先放在我这儿，腾出地方再来取吧。", mailed_).type =
          Mail::TYPE_REWARD_OVERFLOW;
    return granted_;
  }

 private:
  void addGirl(const Item& girl) {
    const StaffDefBean& row = *StaffDef::datas[girl.id];
    const auto shard = P_Chip::getChip(girl.id);
    const bool isOwned = bool(firstRow(account_.data->staffList, [&](auto& own) { return own.id == girl.id; }));
    if (!isOwned || row.Rare <= StaffRareDef::STAFF_RARE_R || !shard) return book(girl);
    // At least one shard, because book() adds no reward for a count of 0, and the next line needs
    // last() to be these shards.
    book({TYPE_STAFF_PIECE, shard->ID, std::max(row.DecomposePiece, 1)});
    granted_.rewards.last()->extend = "staffId=" + std::to_string(girl.id);
  }

  void book(const Item& item) {
    const ItemStorage& storage = storageOf(item.type);
    Item fitting = item, rest = item;
    fitting.count = std::min(item.count, roomFor(account_, item.type, item.id));
    // With room for 4 of 10, `mail` stores 4 and mails 6, and `mailWhole` mails all 10. `refuse`
    // stops at the next check, before any of this item is stored.
    if (ifFull_ == IfFull::mailWhole && fitting.count < item.count) fitting.count = 0;
    rest.count -= fitting.count;
    need(rest.count == 0 || ifFull_ != IfFull::refuse, storage.codeWhenFull());
    if (fitting.count > 0) {
      storage.put(account_, fitting, granted_);
      granted_.rewards.add(rewardOf(fitting));
      bookingSteps().run(account_, fitting);
    }
    if (rest.count > 0) {
      mailed_.add(rewardOf(rest));
      // A second reward object, so that the mark below appears in the reply but not in the mail.
      granted_.rewards.add(rewardOf(rest));
      granted_.rewards.last()->addStorageSuccess = false;
    }
  }

  Account& account_;
  IfFull ifFull_;
  Granted granted_;
  RewardList mailed_;
};

}  // namespace

Granted grant(Account& account, const Items& items, IfFull ifFull) {
  Granting granting(account, ifFull);
  for (const Item& item : items) granting.add(item);
  return granting.finish();
}

Ref<PomAddRewardResult> resultOf(const Granted& granted) {
  const auto result = make<PomAddRewardResult>();
  // Refusals never get this far, and mailed items are marked singly in the rewards.
  result->code = PomAddRewardResult::SUCCESS;
  result->rewards = granted.rewards;
  result->furnitures = granted.furnitures;
  result->staffs = granted.staffs;
  return result;
}

}  // namespace game::server
