/*
 * Derives a group's state from its tasks, without looking at the group's own `status`.
 */
#include "model/beans/goals.h"

namespace game {

namespace {

// An empty list gives true.
template <class Tasks, class Condition>
bool allOf(const Tasks& tasks, Condition condition) {
  for (const auto& task : tasks)
    if (!condition(*task)) return false;
  return true;
}

}  // namespace

// A step that is already `REWARDED` makes this false, as `isFinish` accepts `FINISHED` alone.
bool PomTaskMainline::isChildsFinish() const {
  return allOf(childs, [](const PomTask& task) { return task.isFinish(); });
}
bool PomTaskCustomer::isChildsFinish() const {
  return allOf(tasks, [](const PomTask& task) { return task.isFinish(); });
}
bool PomTaskStaff::isFinish() const {  // what was rewarded counts as well
  return allOf(tasks, [](const PomTask& task) { return !task.isNotFinish(); });
}

}  // namespace game
