/*
 * Checks how wire::updateInPlace merges received records into the ones that the game already
 * holds. The tests keep references to blocks, lists and records from before the call and read them
 * again after it, which tells an update of the same object from a replacement. List records are
 * matched by key, and values that arrive as null leave the present ones alone.
 */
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

TEST(Flow, UpdatesExistingRecordsInPlace) {
  Ref<GameDataTaskBlock> present = tasksWith(1, {wishesOf(7, 0), wishesOf(8, 0)});
  Ref<GameDataTaskBlock> received = tasksWith(2, {wishesOf(8, 5), wishesOf(9, 0)});
  const auto block = present;
  const auto thread = present->mainline;
  const auto list = present->customerTaskList;
  const auto wishes = list[1];
  const auto goal = wishes->tasks[0];
  wishes->setNew(true);

  // Customer 8 moves from index 1 to 0 and stays the same object, 7 disappears because it wasn't
  // received, and 9 is new. The mainline, whose templateId differs, is replaced by another object,
  // so a holder of the old one still reads 1.
  wire::updateInPlace(present, received);
  EXPECT_EQ(present, block);
  // Both arguments end up at the same block, the one that was present before.
  EXPECT_EQ(received, block);
  EXPECT_EQ(list.size(), 2);
  EXPECT_EQ(list[0], wishes);
  EXPECT_EQ(list[1]->customerId, 9);
  EXPECT_EQ(goal->nowValue, 5);
  EXPECT_TRUE(wishes->getIsNew()) << "a field that only the game sets is kept";
  EXPECT_NE(present->mainline, thread);
  EXPECT_EQ(present->mainline->templateId, 2);
  EXPECT_EQ(thread->templateId, 1);
}

TEST(Flow, KeepsFieldsThatAnOlderServerDoesntSend) {
  Ref<GameDataTaskBlock> present = tasksWith(1, {wishesOf(7, 5)}), received = tasksWith(2, nullptr);
  const auto ofToday = present->claimStaffTaskNum;
  received->claimStaffTaskNum = nullptr;
  wire::updateInPlace(present, received);
  EXPECT_EQ(present->mainline->templateId, 2);
  EXPECT_EQ(present->claimStaffTaskNum, ofToday);
  // A null list counts as not sent: the present list stays and is also assigned to none, which
  // therefore ends with one element.
  List<Ref<PomTaskCustomer>> none = nullptr;
  wire::updateInPlace(present->customerTaskList, none);
  EXPECT_EQ(present->customerTaskList.size(), 1);
  EXPECT_EQ(none.size(), 1);
}

TEST(Flow, MatchesRecordsWithEqualKeysByTheirOrder) {
  const auto dress = [](int64_t girl) { return make<StorageCostume>(3, Statics::TYPE_DRESS, girl); };
  // The girl isn't part of the key, so all five costumes have equal keys. The first received one
  // updates the first present one (-1 becomes 10), the second updates the second, and the third
  // finds no partner and is added.
  List<Ref<StorageCostume>> present = {dress(-1), dress(20)}, received = {dress(10), dress(20), dress(-1)};
  const auto first = present[0], second = present[1];
  wire::updateInPlace(present, received);
  EXPECT_EQ(present.size(), 3);
  EXPECT_EQ(present[0], first);
  EXPECT_EQ(present[1], second);
  EXPECT_EQ(first->staffUid, 10);
  EXPECT_EQ(second->staffUid, 20);
  EXPECT_EQ(present[2]->staffUid, -1);
}

TEST(Flow, UpdatesEverySentFieldOfAGirl) {
  Ref<UserStaff> present = make<UserStaff>(), received = make<UserStaff>();
  const auto skill = present->activeSkill;
  present->lastRestType = 4;
  received->exp = 100;  // a girl's record sends this field by its position, without its name
  received->fightExp = 200;
  received->activeSkill->skillLevel = 3;
  wire::updateInPlace(present, received);
  EXPECT_EQ((std::array{present->exp, present->fightExp, skill->skillLevel, present->lastRestType}),
            (std::array{100, 200, 3, 4}));
}

}  // namespace
}  // namespace game
