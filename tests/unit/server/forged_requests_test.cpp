// A manipulated game sends any request with any values. The test finds all requests by itself, so new ones needn't be
// listed here. FORGED_SEED=7 makes a longer run, as `tools/stress forged_requests` does.
#include <cmath>
#include <ctime>

#include "engine/values/numbers.h"
#include "model/beans/belongings/storage_furniture.h"
#include "model/beans/people/user.h"
#include "net/message_process.h"
#include "protocol/kitchen.h"
#include "protocol/market.h"
#include "protocol/shop.h"
#include "protocol/storage.h"
#include "server/core/budgets.h"
#include "server/core/item_storage.h"
#include "server/market/market.h"
#include "tests/unit/with_server.h"

namespace game::server {
namespace {

struct Booking {
  int owner;
  int64_t count;
};
std::vector<Booking> bookings;
const Answers bookkeeper = {
    onBooked([](Account& account, const Item& item) { bookings.push_back({account.id, item.count}); })};

std::string lower(std::string text) {
  for (char& letter : text) letter = char(std::tolower(letter));
  return text;
}

// Values for the fields of requests: numbers and texts from the players' records, by the names that requests use for
// them, and values that are risky by themselves.
class FieldValues {
 public:
  void learn(const Record& record) {
    std::string owner = classOf(record).name;
    for (const char* prefix : {"User", "Pom", "Storage"})
      if (owner.starts_with(prefix)) owner.erase(0, std::strlen(prefix));
    for (const Class* type = &classOf(record); type; type = type->base)
      for (const Span<Field>& fields : {type->fields, type->hidden})
        for (const Field& field : fields) {
          learn(field.name, *field.type, field.in(&record));
          if (isWhole(field.type->kind)) learn(owner + field.name, *field.type, field.in(&record));
        }
  }

  void fill(Record& record, int depth = 3) {
    for (const Class* type = &classOf(record); type && type != &classOf<Request>(); type = type->base)
      for (const Field& field : type->fields)
        if (!field.constant) fill(field.name, *field.type, field.in(&record), depth);
  }

 private:
  template <class T>
  static const T& anyOf(const std::vector<T>& all) {
    return all[size_t(Random::range(0, int(all.size())))];
  }

  void learn(const std::string& name, const Type& type, const void* at) {
    if (isWhole(type.kind)) numbers_[lower(name)].push_back(wholeIn(type, at));
    if (type.kind == Kind::text) texts_[lower(name)].push_back(*static_cast<const std::string*>(at));
    if (const auto held = static_cast<const AnyRef*>(at); type.kind == Kind::record && held->record)
      learn(*held->record);
    if (type.kind != Kind::list || type.handling->isNull(at)) return;
    const auto items = static_cast<const char*>(type.handling->items(const_cast<void*>(at)));
    for (int i = 0; i < type.handling->count(at); ++i)
      learn(name, *type.element, items + size_t(i) * type.element->size);
  }

  int64_t numberFor(const std::string& name) {
    static const std::vector<int64_t> risky = {0, -1, 100, 99'999, INT_MAX, INT_MIN, INT64_MAX, INT64_MIN, 1LL << 32};
    const auto known = numbers_.find(lower(name));
    if (known != numbers_.end() && Random::range(0, 2)) return anyOf(known->second);
    return Random::range(0, 3) ? Random::range(0, 20) : anyOf(risky);
  }

  std::string textFor(const std::string& name) {
    static const std::vector<std::string> risky = {
        "", "1", "'", "\"; DROP TABLE account; --", "2_0_99999", "\xFF", "../accounts.db", std::string(30'000, 'x')};
    const auto known = texts_.find(lower(name));
    return known != texts_.end() && Random::range(0, 2) ? anyOf(known->second) : anyOf(risky);
  }

  void fill(const std::string& name, const Type& type, void* at, int depth) {
    if (isWhole(type.kind)) setWhole(type, at, numberFor(name));
    if (type.kind == Kind::float32) *static_cast<float*>(at) = Random::range(0, 3) ? float(numberFor(name)) : NAN;
    if (type.kind == Kind::text) *static_cast<std::string*>(at) = textFor(name);
    if (type.kind == Kind::record && depth > 0 && type.of->makeRecord) {
      const AnyRef made(type.of->makeRecord());
      fill(*made.record, depth - 1);
      *static_cast<AnyRef*>(at) = made;
    }
    if ((type.kind != Kind::list && type.kind != Kind::array) || !type.handling->resize) return;
    const int count = Random::range(0, 4);
    type.handling->resize(at, count);
    const auto items = static_cast<char*>(type.handling->items(at));
    for (int i = 0; i < count; ++i) {
      void* item = items + size_t(i) * type.element->size;
      const bool isRepeated = i > 0 && Random::range(0, 2);
      if (isRepeated)
        type.element->handling->assign(item, items);
      else
        fill(name, *type.element, item, depth);
    }
  }

  std::map<std::string, std::vector<int64_t>> numbers_;
  std::map<std::string, std::vector<std::string>> texts_;
};

std::vector<const Class*> requestsToTry() {
  const std::set<std::string_view> others = {
      "X10116Request",  // deletes the account
      "X11309Request",  // another test gives it an answer of its own
  };
  std::vector<const Class*> kinds;
  for (const Class* type : allClasses())
    if (type->makeRecord && type->isA(classOf<Request>()) && !others.contains(type->name) &&
        answerFor(Ref<Request>(static_cast<Request*>(type->makeRecord()))->msgType))
      kinds.push_back(type);
  return kinds;
}

class ForgedRequests : public WithServer {
 protected:
  // Returns the code of the reply. If the server puts the request off, the clock is set to the time when it is due.
  int codeOf(int userId, const Ref<Request>& request) {
    try {
      return server->answerAs(userId, request)->code;
    } catch (const Postponed& late) {
      setTime(late.until);
      return codeOf(userId, request);
    }
  }

  // Whether the player got something and gave nothing for it.
  bool earns(int userId, const Ref<Request>& request) {
    bookings.clear();
    const std::clock_t start = std::clock();  // processor time, because the machine may be busy
    const int code = codeOf(userId, request);
    EXPECT_LT(std::clock() - start, 5 * CLOCKS_PER_SEC);
    EXPECT_NE(code, Response::ERROR_UNKNOWN) << "an answer has failed; the log says how";
    if (code != Response::SUCCESS) return false;
    bool hasPaid = false;
    for (const Booking& booking : bookings) {
      hasPaid |= booking.count < 0;
      EXPECT_TRUE(booking.count > 0 || booking.owner == userId) << booking.owner << " has paid for it";
    }
    return !hasPaid && !bookings.empty();
  }
};

TEST_F(ForgedRequests, NeverFailTheServerOrEarnEndlessly) {
  const char* seed = std::getenv("FORGED_SEED");
  Random::seed(seed ? parseLong(seed) : 1);
  const int tries = seed ? 100 : 3;
  constexpr int longestRow = 2000;  // a party earns the most often in a row

  const int settled = prepared("settled"), rich = prepared("rich");
  FieldValues values;
  for (const int id : {settled, rich}) values.learn(*server->dataOf(id));
  for (const Class* kind : requestsToTry()) {
    SCOPED_TRACE(kind->name);
    for (int turn = 0; turn < tries; ++turn) {
      const Ref<Request> request(static_cast<Request*>(kind->makeRecord()));
      values.fill(*request);
      int row = 0;
      while (row < longestRow && earns(turn % 2 ? rich : settled, request)) ++row;
      EXPECT_LT(row, longestRow);
    }
    freeUnusedRecords();
  }
  for (const int id : {settled, rich}) {
    const UserData& user = *server->dataOf(id)->userData;
    EXPECT_GE(std::min({user.coinsPro, int64_t(user.reward_crystals), int64_t(user.bought_crystals)}), 0);
  }
}

// Builds a request from the player's record and the last reply.
using Step = std::function<Ref<Request>(const GameData&, const Ref<Response>&)>;

Step sale(int type, int id, int count) {
  return [=](auto&...) {
    const auto request = make<X11101Request>();
    request->itemType = type;
    request->itemId = id;
    request->num = count;
    return request;
  };
}

Step smelting(int recipe, int count) {
  return [=](auto&...) {
    const auto request = make<X10401Request>();
    request->recipeId = recipe, request->num = count;
    return request;
  };
}

Ref<Request> buyFronts(const GameData&, const Ref<Response>&) {
  const auto request = make<BuyFurnitureRequest>();
  request->types.add(Statics::TYPE_F_OUTWALL);
  request->furnitureIds.add(0);
  request->numList.add(50);
  return request;
}

Ref<Request> sellStoredFronts(const GameData& data, const Ref<Response>&) {
  const auto request = make<SellFurnitureRequest>();
  for (const auto& piece : data.storageFurnitureList)
    if (piece->type == Statics::TYPE_F_OUTWALL && piece->useType == StorageFurniture::NOT_IN_USE)
      request->furnitureUidList.add(piece->uid);
  return request;
}

constexpr int kDish = Statics::TYPE_STORAGE_DISH, kCake = 0, kCakes = 20, kFreePlace = 4;

Ref<Request> orderFromTheTown(const GameData&, const Ref<Response>&) {
  const auto order = make<X11010Request>();
  order->itemType = kDish;
  order->itemId = kCake;
  order->itemSum = kCakes;
  order->purchasingPrice = Trade::basePrice(kDish, kCake);
  return order;
}

Ref<Request> offerToTheTown(const GameData&, const Ref<Response>&) {
  const auto offer = make<X11001Request>();
  offer->type = kDish;
  offer->itemId = kCake;
  offer->sum = kCakes;
  offer->marketIndex = kFreePlace;
  offer->marketPrice = Trade::basePrice(kDish, kCake) * 120 / 100;
  return offer;
}

Ref<Request> collectIncome(const GameData&, const Ref<Response>& offered) {
  const auto request = make<X11007Request>();
  for (const auto& lot : offered.as<X11001Response>()->marketItems)
    if (lot->marketIndex == kFreePlace) request->marketItemId = lot->bean_id;
  return request;
}

// Ways that have once brought coins out of nothing. A newly found one is added as a row.
TEST_F(ForgedRequests, EarnNoMoreThanTheTablesGrant) {
  using namespace Statics;
  constexpr int count = 50, book = 0, scroll = 54, copiesScrolls = 1, priceOfBook = 200;
  const auto collectSmelt = [](auto&...) { return make<X10402Request>(); };
  const auto collectOrders = [](auto&...) { return make<X11013Request>(); };
  const struct {
    const char* what;
    Items goods;  // what the player has
    std::vector<Step> steps;
    int64_t most;  // coins that may be earned like this
  } ways[] = {
      {"shards", {{TYPE_STAFF_PIECE, 1, count}}, {sale(TYPE_STAFF_PIECE, 1, count)}, 0},
      {"tickets of a draw", {{TYPE_ROLL_CARD, 0, count}}, {sale(TYPE_ROLL_CARD, 0, count)}, 0},
      {"cats", {{TYPE_FORTUNE_CAT, 0, count}}, {sale(TYPE_FORTUNE_CAT, 0, count)}, 0},
      {"medals", {{TYPE_FAMILY_MEDAL, 0, count}}, {sale(TYPE_FAMILY_MEDAL, 0, count)}, 0},
      {"flowers", {{TYPE_FLOWER, 12, count}}, {sale(TYPE_FLOWER, 12, count)}, 0},
      {"frames, which each login gives again", {{TYPE_HEADRECT, 0, count}}, {sale(TYPE_HEADRECT, 0, count)}, 0},
      {"packages", {{TYPE_GAME_PACKAGE, 1, count}}, {sale(TYPE_GAME_PACKAGE, 1, count)}, count},
      {"fronts that cost nothing", {}, {buyFronts, sellStoredFronts}, 0},
      {"scrolls copied from books",
       {{TYPE_EXP_BOOK, book, count}},
       {collectSmelt, smelting(copiesScrolls, count), collectSmelt, sale(TYPE_MIC, scroll, 5 * count)},
       priceOfBook * count},
      {"goods that the town brings and buys again",
       {},
       {orderFromTheTown, collectOrders, offerToTheTown, collectIncome},
       0},
  };
  const int cheat = prepared("settled");
  const auto balance = [&] { return server->dataOf(cheat)->userData->coinsPro; };
  setTime(Clock::now() + 2 * kDay);
  // Collects the coins of the player's own orders, so that they don't count below.
  server->answerAs(cheat, make<X11013Request>());
  for (const auto& way : ways) {
    server->change(cheat, [&](Account& account) {
      for (const Item& item : way.goods) addStack(*account.data, item);
    });
    const int64_t before = balance();
    Ref<Response> reply;
    for (const Step& step : way.steps) {
      reply = server->answerAs(cheat, step(*server->dataOf(cheat), reply));
      EXPECT_NE(reply->code, Response::ERROR_UNKNOWN) << way.what;
      setTime(Clock::now() + kDay);
    }
    EXPECT_LE(balance() - before, way.most) << way.what;
  }
}

}  // namespace
}  // namespace game::server
