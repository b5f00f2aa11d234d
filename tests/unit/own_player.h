// A player whose record the test fills, a clock that stands still, and a login without a server.
#pragma once
#include "engine/scene/clock.h"
#include "model/beans/belongings/storage_furniture.h"
#include "model/beans/records.h"
#include "model/beans/tasks/goals.h"
#include "model/player/blocks/tasks.h"
#include "player/user_bean.h"
#include "tests/unit/empty_tables.h"

namespace game::Sample {

using Numbers = std::vector<int>;

inline constexpr int64_t start = 1'800'000'000'000, minute = 60'000, hour = 60 * minute, day = 24 * hour;
inline constexpr int chestnut = 0, taro = 1;  // a common girl with 70 energy, and a rare one

template <class Things, class Value>
Numbers each(const Things& things, Value value) {
  Numbers values;
  for (const auto& thing : things) values.push_back(int(value(*thing)));
  return values;
}

template <class Item, class Owner, class Value>
std::vector<Value> valuesOf(const List<Ref<Item>>& records, Value Owner::* field) {
  std::vector<Value> values;
  for (const auto& record : records) values.push_back(*record.*field);
  return values;
}

inline Numbers uidsOf(const StaffList& girls) {
  return each(girls, [](auto& girl) { return girl.getUid(); });
}

inline Ref<UserStaff> girl(int id, int64_t uid, int work = UserStaff::TYPE_WAITER) {
  auto staff = make<UserStaff>();
  staff->id = id;
  staff->uid = uid;
  staff->exp = 300;
  staff->energy = 20;
  staff->workType = work;
  staff->changeWorkTime = start;
  return staff;
}

inline Ref<StorageFurniture> piece(int type, int id, int64_t uid, byte where = StorageFurniture::NOT_IN_USE) {
  return make<StorageFurniture>(id, uid, byte(type), where, 0, 0, 0);
}

inline Ref<StorageCostume> costume(int type, int id) {
  auto worn = make<StorageCostume>();
  worn->type = type;
  worn->id = id;
  return worn;
}

class WithOwnPlayer : public WithShippedTables {
 protected:
  void SetUp() override {
    Clock::runWithFrames(start);
    ServerTime::set(start);
  }
  void TearDown() override {
    BeanInstance::getInstance()->setUserBean(nullptr);
    BeanInstance::getInstance()->backShop();
    ServerTime::set(Clock::now());
  }

  Ref<UserBean> logIn() {
    BeanInstance::getInstance()->setUserBean(make<UserBean>(data));
    return UserBean::own();
  }

  // Gives the player a task that can't be finished.
  Ref<PomTask> goalOf(int monitorType) {
    const auto task = make<PomTask>();
    task->templateId = 0;
    task->monitorType = monitorType;
    task->monitorValue = INT32_MAX;
    data->taskBlock->dailies.add(task);
    return task;
  }

  Ref<GameData> data = make<GameData>();
};

}  // namespace game::Sample
