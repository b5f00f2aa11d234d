// The player's girls. Each stands twice: as a record in `gameData`, and as a view of it in `staffList`.
#include "model/player/user_bean.h"

namespace game {

// ---- keeping both lists in step

Ref<StaffBean> UserBean::listStaff(const Ref<UserStaff>& staff) {
  // Adds only the view, not the record in `gameData`; `addStaff` does both.
  auto girl = make<StaffBean>();
  girl->setUserStaff(staff);
  staffList.add(girl);
  return girl;
}

// A null record gives null and leaves both lists alone. Nothing compares uids here, so the caller
// must not hand in a girl who is already listed.
Ref<StaffBean> UserBean::addStaff(const Ref<UserStaff>& staff, bool isNew) {
  if (!staff) return nullptr;
  const auto girl = listStaff(staff);
  girl->setNewRolled(isNew);
  gameData->staffList.add(staff);
  return girl;
}

void UserBean::addStaffs(const List<Ref<UserStaff>>& staffs, bool isNew) {
  for (const auto& staff : staffs) addStaff(staff, isNew);
}

// The second step still finds her after the first, because `getStaff` searches the views and not
// the records.
void UserBean::removeStaff(int64_t uid) {
  gameData->removeStaff(uid);
  staffList.remove(getStaff(uid));
}

// Writes into the record she already has instead of swapping it, so whoever holds that record sees
// the new values. `workTypeOnShow` is set as well, since the filters below go by it. An unknown
// uid adds nobody and gives null.
Ref<StaffBean> UserBean::replaceUserStaff(const Ref<UserStaff>& staff) {
  const auto girl = getStaff(staff->uid);
  if (!girl) return nullptr;
  girl->bean->load(staff);
  girl->workTypeOnShow = staff->workType;
  return girl;
}

void UserBean::syncUserStaffs(const List<Ref<UserStaff>>& changedStaffs) {
  for (const auto& staff : changedStaffs) replaceUserStaff(staff);
}

// ---- finding them

Ref<StaffBean> UserBean::getStaff(int64_t uid) const {
  return firstRow(staffList, [=](auto& girl) { return girl.getUid() == uid; });
}

// Goes by the work on show, not by the work in the record, so a change of work must reach
// `workTypeOnShow` before she moves to another list.
StaffList UserBean::getStaffList(int filter) const {
  return rowsWith(staffList,
                  [=](auto& girl) { return filter == UserStaff::TYPE_ALL || girl.workTypeOnShow == filter; });
}

StaffList UserBean::getStaffListById(int id, bool bestFirst) const {
  const StaffList copies = rowsWith(staffList, [=](auto& girl) { return girl.getId() == id; });
  if (bestFirst) starOrderDesc(copies);
  return copies;
}

// `TYPE_ALL` counts only as the first entry, and then includes every form. Otherwise only persons
// count: with three persons and a cat, {TYPE_ALL} gives 4, while a filter by work never counts the
// cat. An empty filter gives 0.
int UserBean::getStaffSum(const Array<int>& filter) const {
  if (!filter.empty() && filter.first() == UserStaff::TYPE_ALL) return staffList.size();
  const auto counts = [&](auto& girl) {
    return girl.bean->form == UserStaff::FORM_PERSON && filter.contains(girl.workTypeOnShow);
  };
  return rowsWith(staffList, counts).size();
}

void UserBean::starOrderDesc(const StaffList& girls) {
  // Rarity first, then stars among equals. The second pass never prefers one rarity to another, so
  // it keeps the groups of the first: (rare 3, star 5), (rare 4, star 1), (rare 4, star 2) end as
  // 4/2, 4/1, 3/5.
  exchangeSort(girls, [](auto& a, auto& b) { return a->def->Rare > b->def->Rare; });
  exchangeSort(girls, [](auto& a, auto& b) { return a->def->Rare == b->def->Rare && a->getStar() > b->getStar(); });
}

// ---- work

bool UserBean::isInShopWork(int work) {
  return work == UserStaff::TYPE_COOK || work == UserStaff::TYPE_WAITER || work == UserStaff::TYPE_PROMOTER;
}

// Names the kinds of work she may leave, whereas `UserStaff::couldChangeWorkType` names those she
// may not. `TYPE_TAKEOUT` is refused here and allowed there.
bool UserBean::couldChangeWork(const Ref<StaffBean>& staff) {
  const int work = staff->getWorkType();
  return isInShopWork(work) || work == UserStaff::TYPE_REST || work == UserStaff::TYPE_STAFFROOM;
}

}  // namespace game
