// Values of a dish by its star, research, the player's timed jobs, and when the device should notify the player.
#include "player/timed_jobs.h"

#include "api/dispatch.h"
#include "api/progress.h"
#include "defs/rows/kitchen.h"
#include "defs/rows/tasks.h"
#include "model/beans/people/user.h"
#include "model/beans/tasks/takeout.h"
#include "model/girls/staff_formulas.h"
#include "model/player/blocks/storage.h"
#include "model/player/blocks/takeout.h"
#include "player/dish_bean.h"
#include "player/own_formulas.h"
#include "requests/net_sender.h"
#include "tests/unit/own_player.h"
#include "tests/unit/replaced_functions.h"

namespace game {
namespace {

using namespace Sample;

class TimedJobs : public WithOwnPlayer {
 protected:
  void TearDown() override {
    NetSender::user = nullptr;
    WithOwnPlayer::TearDown();
  }

  // Returns a dish for which each column of the table has the number of the star as its value.
  static Ref<DishBean> dishOfStar(int star) {
    MenuDefBean& row = *MenuDef::datas[0];
    for (int i = 0; i < Menu::MAX_STAR; ++i) {
      row.Time[i] = float(i + 1);
      row.APCost[i] = row.Price[i] = row.ResearchTime[i] = row.StarEXP[i] = row.GP[i] = i + 1;
      row.Number[i] = (i + 1) * (i + 1);
    }
    auto dish = make<DishBean>();
    dish->setMenu(make<Menu>(0, star, 0));
    return dish;
  }

  Ref<ExploreSequence> explore(int64_t uid, int64_t endsIn) {
    auto run = make<ExploreSequence>(uid, 0, List<Ref<UserStaff>>(), List{girl(taro, uid + 100)}, 0);
    run->startTime = start + endsIn - run->getExploreTimeMM();
    data->exploreSequenceList.add(run);
    return run;
  }

  ReplacedFunctions functions;
};

TEST_F(TimedJobs, TakeDurationAndCostsFromTheDishsStar) {
  const struct {
    int star;
    Numbers cookAndDishCookAndResearch, energyPriceGainNextPrice;
  } cases[] = {{0, {1, 10, 1}, {10, 1, 0, 1}},
               {1, {1, 1, 2}, {1, 1, 3, 2}},
               {9, {9, 9, 10}, {9, 9, 19, 10}},
               {10, {10, 10, 0}, {10, 10, 0, 10}}};
  for (const auto& c : cases) {
    const auto dish = dishOfStar(c.star);
    EXPECT_EQ((Numbers{int(dish->getCookTimeMM() / minute), int(dish->menu->getDishCookTimeMM() / minute),
                       int(dish->getResearchTimeMM() / minute)}),
              c.cookAndDishCookAndResearch);
    EXPECT_EQ((Numbers{dish->getAPCost(), dish->getPrice(), dish->menu->getUpdateIncarseCount(), dish->getNextPrice()}),
              c.energyPriceGainNextPrice);
    EXPECT_EQ(dish->couldUpgrade(), c.star < 10);
  }
  EXPECT_EQ((Numbers{Menu::getDishApCost(0, 7), Menu::getDishPrice(0, 7), Menu::getDishPrice(0, 5)}),
            (Numbers{5, 1, 5}));
  MenuDef::datas[0]->Time[0] = 1.23456f;
  EXPECT_EQ(Menu::getDishCookTimeMM(0, 1), 74'073);
}

TEST_F(TimedJobs, OfResearchLeadToTheNextStar) {
  const auto dish = dishOfStar(3);
  dish->addFoodExp(50);
  EXPECT_EQ(dish->getFoodEXP(), 3);
  dish->startResearch(start - minute, nullptr);
  EXPECT_TRUE(dish->isResearching());
  EXPECT_FALSE(dish->couldUpgrade());
  EXPECT_EQ(dish->getFinishResearchTime(), "0:03:00");
  EXPECT_EQ(dish->getFinishResearchPercent(), 75);

  const auto record = make<DishUpgradeSequence>(0, 0, 1, 1, 3, nullptr, start - minute);
  EXPECT_FALSE(record->isFinished(dish->finishResearchTime));
  EXPECT_TRUE(record->isFinished(dish->finishResearchTime + 1));
  ServerTime::set(dish->finishResearchTime);
  EXPECT_FALSE(dish->isResearching());
  EXPECT_EQ(dish->getFinishResearchTime(), "");

  dish->levelUp();
  EXPECT_EQ((Numbers{dish->getStar(), dish->getFoodEXP(), dish->couldUpgrade()}), (Numbers{4, 0, true}));
  dish->menu->addStar(9);
  EXPECT_EQ(dish->getStar(), 10);
}

TEST_F(TimedJobs, AreRestoredAtTheLoginAndFoundByTheirGirls) {
  const auto over = explore(1, -hour), running = explore(2, hour);
  const auto waiting = make<PomTakeoutOrderBean>(), sent = make<PomTakeoutOrderBean>();
  sent->staff = girl(taro, 7);
  sent->send_time = start - minute;
  sent->send_over = start + minute;
  data->takeoutBlock->orders = {waiting, sent};
  const auto player = NetSender::user = logIn();
  Numbers asked;
  functions.replace(NetSender::sendExploreIsComplete, [&](auto& run, callbackInt) { asked.push_back(int(run->uid)); });

  BeanInstance::getInstance()->visitShop();
  NetSender::initTaskEvent();
  EXPECT_TRUE(player->jobs.getEvent().empty());
  BeanInstance::getInstance()->backShop();
  NetSender::initTaskEvent();
  EXPECT_EQ(player->jobs.getEvent().size(), 3);
  EXPECT_EQ(player->jobs.getExploreTaskByStaffUid(102), player->jobs.getExploreTask(running));
  EXPECT_EQ(player->jobs.getExploreTask(running)->finishTime, start + hour);
  EXPECT_EQ(player->jobs.getTakeoutTaskByStaffUid(7)->bean, sent);
  EXPECT_FALSE(player->jobs.getBiSaiTask());
  EXPECT_FALSE(player->jobs.getExploreTaskByStaffUid(7));
  for (const auto& job : player->jobs.getEvent()) job->step();
  EXPECT_EQ(asked, Numbers{1});

  player->clear();
  EXPECT_TRUE(player->jobs.getEvent().empty());
}

TEST_F(TimedJobs, OfExplorationRaiseTheLevelOfTheirMap) {
  Explore_AreaLv::datas.clear();
  for (const int end : {100, 300, 600}) {
    Explore_AreaLv::datas.add(make<Explore_AreaLvBean>());
    Explore_AreaLv::datas.last()->AreaEXP = {0, end};
  }
  const auto player = logIn();
  EXPECT_EQ(player->getExploreMapLevel(1), 0);
  EXPECT_TRUE(data->exploreMapExp.empty()) << "looking at a map adds nothing to the record";
  const std::pair<int, Numbers> cases[] = {
      {0, {0, 0, 0, 100}}, {100, {1, 0, 0, 200}}, {150, {1, 25, 50, 200}}, {700, {2, 133, 600, 600}}};
  for (const auto& [exp, wanted] : cases) {
    player->getExploreMap(1)->mapExp = exp;
    const Array<int> share = player->getExploreMapExp_Numerator(1);
    EXPECT_EQ((Numbers{player->getExploreMapLevel(1), player->getExploreMapPercent(1), share[0], share[1]}), wanted);
  }
}

TEST_F(TimedJobs, SetTheTimesOfNotifications) {
  functions.replace(FormulaHandle::get_ReviseSpeed, [](bool) { return 10.f; });
  data->staffList = {girl(chestnut, 1)};  // with 20 of 70 energy
  data->storageBlock->addShelfDish(make<StorageDish>(0, 100, 1));
  explore(1, -minute);
  const auto player = logIn();
  const auto notices = [&] {
    return std::vector{player->jobs.getExploreFinishTime(), player->jobs.getEnergyFullTime(),
                       player->jobs.getCookdoneTime()};
  };
  EXPECT_EQ(notices(), std::vector(3, PlayerJobs::NO_NOTICE));
  EXPECT_EQ(player->jobs.getDishSoldoutTime(), 100 * minute);
  data->autoOfflineSellOn = false;
  EXPECT_EQ(player->jobs.getDishSoldoutTime(), PlayerJobs::NO_NOTICE);

  explore(2, 3 * hour);
  explore(3, 2 * hour);
  player->girls.setWorkType(1, UserStaff::TYPE_STAFFROOM);
  auto& minutes = MenuDef::datas[0]->Time;  // by the dish's star
  minutes[0] = 90, minutes[1] = 600;
  for (const int star : {1, 2})
    data->cookSequenceList.add(make<CookingSequence>(0, 1, 1, star, start, 0, 0, 0, 0, false));
  data->cookSequenceList.last()->status = CookingSequence::DISH_DONE;
  EXPECT_EQ(notices(), (std::vector{3 * hour, 5 * hour, 90 * minute}));
  data->staffList[0]->form = UserStaff::FORM_CAT;
  EXPECT_EQ(player->jobs.getEnergyFullTime(), PlayerJobs::NO_NOTICE);
  data->pushExploreOn = data->pushAPOn = data->pushCookOn = false;
  EXPECT_EQ(notices(), std::vector(3, PlayerJobs::NO_NOTICE));
}

}  // namespace
}  // namespace game
