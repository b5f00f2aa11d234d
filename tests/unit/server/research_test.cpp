// Research and the magic workshop on the server, and what the server refuses to a manipulated game.
#include "model/beans/belongings/menu.h"
#include "model/girls/user_staff.h"
#include "model/rules/goal_rules.h"
#include "protocol/kitchen.h"
#include "tests/unit/with_server.h"

namespace game::server {

// Tests set userId before they call a helper, because all requests are answered as that player.
// researchUid links the steps of a research: beginResearch stores it, and aboutResearch puts it
// into later requests.
class ServerResearch : public WithServer {
 protected:
  // Asked can't be deduced from a lambda, so callers name the request class. Without an argument
  // the request goes out with its default values.
  template <class Asked>
  int codeOf(const std::function<void(Asked&)>& fill = [](auto&) {}) {
    const auto request = make<Asked>();
    fill(*request);
    return server->answerAs(userId, request)->code;
  }
  template <class Asked>
  int aboutResearch() {
    return codeOf<Asked>([&](Asked& request) { request.sequenceUid = researchUid; });
  }
  // Asks for a research that is valid in form, with the player's first cook at the kitchen place
  // the cook occupies. lie can then falsify single fields, so that a refusal has one cause.
  int beginResearch(const std::function<void(DishUpgradeSequence&)>& lie = [](auto&) {}) {
    const auto cook = firstRow(server->dataOf(userId)->staffList, [](auto& girl) { return girl.isCooker(); });
    const auto request = make<DishUpgradeRequest>();
    request->sequence = make<DishUpgradeSequence>(0, 0, cook->uid, cook->furnitureUid, 1, nullptr, 0);
    lie(*request->sequence);
    const auto reply = ask<DishUpgradeResponse>(userId, request);
    // A refused attempt keeps the uid of the research that is already running, which later
    // requests still need.
    if (reply->code == Response::SUCCESS) researchUid = reply->uid;
    return reply->code;
  }
  int smelt(int recipeId, int count) {
    return codeOf<X10401Request>([=](auto& request) { request.recipeId = recipeId, request.num = count; });
  }
  // held needs the account, so the count is taken inside a change and copied out.
  int64_t holds(int type, int id = 0) {
    int64_t count = 0;
    server->change(userId, [&](Account& account) { count = held(account, type, id); });
    return count;
  }

  int userId = 0;
  int64_t researchUid = 0;
};

TEST_F(ServerResearch, AStarCountsTowardsTheGoalsForItAndForLowerOnes) {
  constexpr int dish = 7, anyDish = -1;
  const Ref<GameData> data = server->dataOf(prepared("new"));
  // This dish replaces the whole menu, so no other dish can add to the totals.
  data->menuList = {make<Menu>(dish, 3, 0)};
  const auto total = [&](int monitor, int id) { return GoalRules::totalInRecord(*data, monitor, id); };
  // With 3 for its star, the dish counts for the monitors 15 and 16, asked for this dish, and for
  // 282 and 283, asked for any dish. The monitors 17, 18 and 284 want more and get 0.
  for (const int reached : {15, 16}) EXPECT_EQ(total(reached, dish), 1);
  for (const int reached : {282, 283}) EXPECT_EQ(total(reached, anyDish), 1);
  for (const int missed : {17, 18, 284}) EXPECT_EQ(total(missed, anyDish), 0);
  EXPECT_EQ(total(16, dish + 1), 0);
}

// The refusals come one after another on the same account, and what caused one is put right before
// the next is tried.
TEST_F(ServerResearch, ResearchNeedsExperienceMaterialsAndTheServersTime) {
  using Reply = DishUpgradeResponse;
  constexpr int flour = 0;
  userId = prepared("new");
  EXPECT_EQ(beginResearch([](auto& wish) { wish.dishId = 26; }), Reply::ERROR_NOT_UNLOCK);
  EXPECT_EQ(beginResearch(), Reply::ERROR_NO_EXP);
  const int64_t sacks = holds(Statics::TYPE_DISH_MATERIAL, flour);
  // Full experience removes the first obstacle. Paying all but 3 sacks of flour leaves too few,
  // which shows only after the checks of star, cook and kitchen have passed.
  server->change(userId, [&](Account& account) {
    account.data->getMenu(0)->exp = account.data->getMenu(0)->getExpLimit();
    pay(account, Item{Statics::TYPE_DISH_MATERIAL, flour, sacks - 3});
  });
  EXPECT_EQ(beginResearch([](auto& wish) { wish.star = 9; }), Reply::ERROR_WRONG_LEVEL);
  EXPECT_EQ(beginResearch([](auto& wish) { wish.staffUid = -1; }), Reply::ERROR_STAFF_UNAVAILABLE);
  EXPECT_EQ(beginResearch([](auto& wish) { wish.kitchenUid = -1; }), Reply::ERROR_STAFF_UNAVAILABLE);
  EXPECT_EQ(beginResearch(), Reply::ERROR_NO_MATERIALS);
  // Now the flour is just enough, as the count of 0 after the start proves. One crystal is left,
  // to show that finishing at once is refused when it can't be paid.
  server->change(userId, [&](Account& account) {
    grant(account, Item{Statics::TYPE_DISH_MATERIAL, flour});
    pay(account, crystals(held(account, Statics::TYPE_CRYSTALS) - 1));
  });
  ASSERT_EQ(beginResearch(), Response::SUCCESS);
  EXPECT_EQ(beginResearch(), Reply::ERROR_WRONG_LEVEL) << "the research is running already";
  EXPECT_EQ(holds(Statics::TYPE_DISH_MATERIAL, flour), 0);

  EXPECT_EQ(aboutResearch<ImmediatelyCompleteDishUpgradeRequest>(), Response::ERROR_NO_CRYSTALS)
      << "one crystal is too little";
  // The reply to this report isn't checked. What counts is that the research can't be removed
  // afterwards, because its time isn't over.
  aboutResearch<DishUpgradeIsCompleteRequest>();
  EXPECT_EQ(aboutResearch<RemoveDishUpgradeSequenceRequest>(), Response::FAILED)
      << "the start time is the server's, so the research isn't finished";
  setTime(kStart + kHour);
  aboutResearch<DishUpgradeIsCompleteRequest>();
  EXPECT_EQ(aboutResearch<RemoveDishUpgradeSequenceRequest>(), Response::SUCCESS);
  // The first removal has ended the research, so a repeated one finds nothing and can't raise the
  // star again.
  EXPECT_EQ(aboutResearch<RemoveDishUpgradeSequenceRequest>(), Response::FAILED);
  EXPECT_EQ(server->dataOf(userId)->getMenu(0)->star, 2);
}

TEST_F(ServerResearch, TheWorkshopMakesOneUnlockedAndPaidRecipeAtATime) {
  constexpr int limited = 2, needsTwoHearts = 7, hourglass = 47, wrong = Response::ERROR_WRONG_PARAM;
  userId = prepared("new");
  EXPECT_EQ(smelt(1, 1), wrong) << "the player's level is too low";
  userId = prepared("settled");
  // The settled player has an unfinished job in the workshop. A new one is refused, and so is
  // collecting it, until X10404 finishes it at once. A second X10404 then finds no job.
  EXPECT_EQ(smelt(limited, 1), X10401Response::ERROR_100);
  EXPECT_EQ(codeOf<X10402Request>(), X10402Response::ERROR_101);
  EXPECT_EQ(codeOf<X10404Request>(), Response::SUCCESS);
  EXPECT_EQ(codeOf<X10404Request>(), X10404Response::ERROR_100);
  // The limit of this recipe lies between 3 and 4: 3 pieces are accepted below.
  EXPECT_EQ(smelt(limited, 4), X10401Response::ERROR_101);
  // These may fail for different reasons, so just success is ruled out. A price times INT32_MAX
  // doesn't fit into 32 bits unless the price is 1 or less.
  for (const auto& [recipe, count] : {std::pair(needsTwoHearts, 1), {99, 1}, {0, 0}, {0, -1}, {0, INT32_MAX}})
    EXPECT_NE(smelt(recipe, count), Response::SUCCESS) << recipe << " x " << count;

  // Both are counted after the old job was finished, so neither its products nor its price disturb
  // the comparison.
  const int64_t hourglasses = holds(Statics::TYPE_CONSUMABLE, hourglass), balance = holds(Statics::TYPE_CRYSTALS);
  ASSERT_EQ(smelt(limited, 3), Response::SUCCESS);
  // The job has to survive in the database, since the new server knows nothing else of it.
  restart();
  setTime(kStart + 180 * kSecond);
  EXPECT_EQ(codeOf<X10404Request>(), Response::SUCCESS);
  EXPECT_EQ(holds(Statics::TYPE_CONSUMABLE, hourglass), hourglasses + 3);
  EXPECT_EQ(holds(Statics::TYPE_CRYSTALS), balance) << "finishing a finished job at once costs nothing";
  EXPECT_EQ(codeOf<X10402Request>(), X10402Response::ERROR_100);
}

TEST_F(ServerResearch, OnlyThreePiecesOfOneQualityCanBeExchanged) {
  using Reply = X10403Response;
  constexpr int piece = Statics::TYPE_STAFF_PIECE;
  struct Case {
    std::vector<Ref<PomItem>> offer;
    int code;
  };
  const auto item = [](int type, int id, int count) { return make<PomItem>(type, id, count); };
  const auto r = item(piece, 1, 1), sr = item(piece, 3, 1), ur = item(piece, 12, 1);
  // A piece with count 0 doesn't make up the three. Other types and unknown ids give ERROR_101.
  // ERROR_102 stands for mixed qualities, and also for three equal pieces of id 12.
  const Case cases[] = {{{r, r}, Reply::ERROR_100},
                        {{r, r, item(piece, 1, 0)}, Reply::ERROR_100},
                        {{r, r, item(Statics::TYPE_CONSUMABLE, 1, 1)}, Reply::ERROR_101},
                        {{r, r, item(piece, 99, 1)}, Reply::ERROR_101},
                        {{r, r, sr}, Reply::ERROR_102},
                        {{ur, ur, ur}, Reply::ERROR_102},
                        {{r, r, r}, Response::SUCCESS}};
  userId = prepared("rich");
  const int64_t balance = holds(Statics::TYPE_COINS), had = holds(piece, 1);
  // The valid offer comes last, and the sums after the loop are those of a single exchange, so the
  // six refusals have cost nothing.
  for (const Case& c : cases)
    EXPECT_EQ(codeOf<X10403Request>([&](auto& request) {
                // The offers name the same object several times, so each row of the request gets a
                // copy of its own.
                for (const auto& one : c.offer) request.costItems.add(make<PomItem>(*one));
              }),
              c.code);
  EXPECT_EQ(holds(piece, 1), had - 3);
  EXPECT_EQ(holds(Statics::TYPE_COINS), balance - 500);
}

}  // namespace game::server
