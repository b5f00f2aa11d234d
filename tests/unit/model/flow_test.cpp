#include "wire/flow.h"

#include <gtest/gtest.h>

#include "defs/numbers/statics.h"
#include "model/beans/belongings/items.h"
#include "model/girls/user_staff.h"
#include "model/player/blocks/tasks.h"

namespace game {
namespace {

Ref<PomTaskCustomer> wishesOf(int guest, int progress) {
  auto wishes = make<PomTaskCustomer>();
  wishes->customerId = guest;
  wishes->tasks = {make<PomTask>()};
  wishes->tasks[0]->nowValue = progress;
  return wishes;
}

Ref<GameDataTaskBlock> tasksWith(int thread, const List<Ref<PomTaskCustomer>>& wishes) {
  auto tasks = make<GameDataTaskBlock>();
  tasks->mainline = make<PomTaskMainline>();
  tasks->mainline->templateId = thread;
  tasks->customerTaskList = wishes;
  return tasks;
}

TEST(Flow, reachesWhoeverHoldsARecord) {
  Ref<GameDataTaskBlock> held = tasksWith(1, {wishesOf(7, 0), wishesOf(8, 0)});
  Ref<GameDataTaskBlock> news = tasksWith(2, {wishesOf(8, 5), wishesOf(9, 0)});
  const auto block = held;
  const auto thread = held->mainline;
  const auto list = held->customerTaskList;
  const auto wishes = list[1];
  const auto goal = wishes->tasks[0];
  wishes->setNew(true);

  wire::flow(held, news);
  EXPECT_TRUE(held == block && news == block);
  EXPECT_TRUE(list.size() == 2 && list[0] == wishes && list[1]->customerId == 9);
  EXPECT_EQ(goal->nowValue, 5);
  EXPECT_TRUE(wishes->getIsNew()) << "only the game knows that";
  EXPECT_TRUE(held->mainline != thread && held->mainline->templateId == 2 && thread->templateId == 1);
}

TEST(Flow, keepsWhatAnOlderServerDoesNotKnow) {
  Ref<GameDataTaskBlock> held = tasksWith(1, {wishesOf(7, 5)}), news = tasksWith(2, nullptr);
  const auto ofToday = held->claimStaffTaskNum;
  news->claimStaffTaskNum = nullptr;
  wire::flow(held, news);
  EXPECT_TRUE(held->mainline->templateId == 2 && held->claimStaffTaskNum == ofToday);
  List<Ref<PomTaskCustomer>> none = nullptr;
  wire::flow(held->customerTaskList, none);
  EXPECT_TRUE(held->customerTaskList.size() == 1 && none.size() == 1);
}

TEST(Flow, tellsTwinsByTheirOrder) {
  const auto dress = [](int64_t girl) { return make<StorageCostume>(3, Statics::TYPE_DRESS, girl); };
  List<Ref<StorageCostume>> held = {dress(-1), dress(20)}, news = {dress(10), dress(20), dress(-1)};
  const auto first = held[0], second = held[1];
  wire::flow(held, news);
  EXPECT_TRUE(held.size() == 3 && held[0] == first && held[1] == second);
  EXPECT_TRUE(first->staffUid == 10 && second->staffUid == 20 && held[2]->staffUid == -1);
}

TEST(Flow, renewsAllOfAGirlThatTravels) {
  Ref<UserStaff> held = make<UserStaff>(), news = make<UserStaff>();
  const auto skill = held->activeSkill;
  held->lastRestType = 4;
  news->exp = 100;  // a girl's record sends this field by its position, without its name
  news->fightExp = 200;
  news->activeSkill->skillLevel = 3;
  wire::flow(held, news);
  EXPECT_EQ((std::array{held->exp, held->fightExp, skill->skillLevel, held->lastRestType}),
            (std::array{100, 200, 3, 4}));
}

}  // namespace
}  // namespace game
