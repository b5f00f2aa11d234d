#include "player/staff_order.h"

#include "defs/numbers/statics.h"
#include "defs/rows/staff.h"
#include "player/user_bean.h"

namespace game {

static void sortGirlsById(StaffList& girls) {
  exchangeSort(girls, [](auto& a, auto& b) { return a->getId() < b->getId(); });
}

namespace StaffListOrder {

// ---- who is listed

StaffList initAllStaff(bool isContainsBorrow) {
  const auto stillLent = [](auto& girl) {
    return ServerTime::now() < girl.getUserStaff()->getBorrowTime() + Statics::BORROW_STAFF_REMAIN_TIME;
  };
  StaffList girls = UserBean::own()->girls.getStaffList().copy();
  if (isContainsBorrow) girls.addAll(rowsWith(UserBean::own()->girls.borrowedStaffList, stillLent));
  sortGirlsById(girls);
  return girls;
}

static bool passesWorkFilter(int work, int filter) {
  constexpr int away[] = {UserStaff::TYPE_EXPLORE,     UserStaff::TYPE_BORROWED, UserStaff::TYPE_REQUESTING_WORK,
                          UserStaff::TYPE_OUTSOURCING, UserStaff::TYPE_TAKEOUT,  UserStaff::TYPE_FAMILY_COOKER};
  switch (filter) {
    case UserStaff::TYPE_ALL: return true;
    case UserStaff::TYPE_INCAFE_WORK: return UserStaff::isInShopWork(work);
    case UserStaff::TYPE_OUTCAFE_WORK: return std::ranges::count(away, work) > 0;
    case UserStaff::TYPE_SUIPIAN: return false;
    default: return work == filter;
  }
}

static bool passesRowFilter(const StaffBean& girl, int filter) {
  switch (filter) {
    case UserStaff::TYPE_FIGHT_ALL: return true;
    case UserStaff::TYPE_FIGHT_QIAN: return girl.getFightPlace() == UserStaff::FIGHT_QIAN;
    case UserStaff::TYPE_FIGHT_ZHONG: return girl.getFightPlace() == UserStaff::FIGHT_ZHONG;
    case UserStaff::TYPE_FIGHT_HOU: return girl.getFightPlace() == UserStaff::FIGHT_HOU;
    default: return false;
  }
}

StaffList getListFilter(int orderType, int filter, bool idleToForg) {
  const auto passes = [=](auto& girl) { return passesWorkFilter(girl.getWorkTypeOnShow(), filter); };
  return orderStaffList(rowsWith(initAllStaff(true), passes), orderType, idleToForg);
}

StaffList getListFilter2(int orderType, int filter, bool idleToForg) {
  const auto passes = [=](auto& girl) { return passesRowFilter(girl, filter); };
  return orderStaffList(rowsWith(initAllStaff(false), passes), orderType, idleToForg);
}

StaffList getExploreOrderStaffList(int orderType, int minEnergy, const StaffList& exceptStaffs,
                                   const Array<int>& staffTypes) {
  StaffList girls;
  for (const auto& girl : initAllStaff(false))
    if (!exceptStaffs.contains(girl) && staffTypes.contains(girl->getWorkTypeOnShow())) girls.add(girl);
  return girls;
}

// ---- in which order

StaffList orderStaffList(const StaffList& sourceStaffList, int orderType, bool idleToForg) {
  constexpr StaffList (*orders[])(const StaffList&, bool) = {
      starOrderDesc,  levelOrderDesc, qualityOrderDesc, rareOrderDesc,       charmOrderDesc,  powerOrderDesc,
      heartOrderDesc, speedOrderDesc, cookOrderDesc,    fightpowerOrderDesc, fightlvOrderDesc};
  const bool known = STAFF_ORDER_STAR_DESC <= orderType && orderType <= STAFF_ORDER_FightLv_DESC;
  return known ? orders[orderType - STAFF_ORDER_STAR_DESC](sourceStaffList, idleToForg) : sourceStaffList.copy();
}

using Keys = std::vector<double>;  // sort keys; the first one that differs decides

// Calculates the keys of each girl once. If this fails for a girl, she has no keys and comes last.
static StaffList sortedBy(const StaffList& girls, bool idleToForg, const std::function<Keys(StaffBean&)>& keysOf) {
  std::vector<std::pair<Keys, Ref<StaffBean>>> ranked;
  for (const auto& girl : girls) {
    ranked.emplace_back(Keys(), girl);
    guarded("StaffListOrder", [&] { ranked.back().first = keysOf(*girl); });
  }
  std::stable_sort(ranked.begin(), ranked.end(), [](auto& a, auto& b) { return a.first > b.first; });
  StaffList sorted;
  for (const auto& [keys, girl] : ranked) sorted.add(girl);
  return idleToForg ? idleToForgOrder(sorted) : sorted;
}

static Keys keys(auto... values) { return {double(values)...}; }

// Sorts by one value. Girls with the same value are sorted by rarity, quality, star and level.
static StaffList sortedByValue(const StaffList& girls, bool idleToForg, const std::function<int(StaffBean&)>& valueOf) {
  return sortedBy(girls, idleToForg, [&](StaffBean& girl) {
    return keys(valueOf(girl), girl.def->Rare, girl.getQuality(), girl.getStar(), girl.getLevel());
  });
}

StaffList starOrderDesc(const StaffList& girls, bool idleToForg) {
  return sortedBy(girls, idleToForg, [](StaffBean& girl) {
    return keys(girl.getStar(), girl.def->Rare, girl.getQuality(), girl.getId(), girl.getLevel());
  });
}

StaffList rareOrderDesc(const StaffList& girls, bool idleToForg) {
  return sortedBy(girls, idleToForg, [](StaffBean& girl) {
    return keys(girl.def->Rare, girl.getId(), girl.getQuality(), girl.getStar(), girl.getLevel());
  });
}

StaffList heartOrderDesc(const StaffList& girls, bool idleToForg) {
  return sortedBy(girls, idleToForg, [](StaffBean& girl) {
    return keys(girl.getFavorablityPoint(), girl.def->Rare, girl.getQuality(), girl.getStar(), girl.getId(),
                girl.getLevel());
  });
}

StaffList levelOrderDesc(const StaffList& girls, bool idleToForg) {
  return sortedByValue(girls, idleToForg, &StaffBean::getLevel);
}
StaffList qualityOrderDesc(const StaffList& girls, bool idleToForg) {
  return sortedByValue(girls, idleToForg, &StaffBean::getQuality);
}
StaffList charmOrderDesc(const StaffList& girls, bool idleToForg) {
  return sortedByValue(girls, idleToForg, &StaffBean::getCharm2);
}
StaffList speedOrderDesc(const StaffList& girls, bool idleToForg) {
  return sortedByValue(girls, idleToForg, &StaffBean::getSpeed2);
}
StaffList cookOrderDesc(const StaffList& girls, bool idleToForg) {
  return sortedByValue(girls, idleToForg, &StaffBean::getCook2);
}

StaffList powerOrderDesc(const StaffList& girls, bool idleToForg) {
  for (const auto& girl : girls) girl->Energytemp = -1;
  return sortedByValue(girls, idleToForg, &StaffBean::getEnergy2);
}

StaffList fightpowerOrderDesc(const StaffList& girls, bool idleToForg) {
  return sortedByValue(girls, idleToForg, [](StaffBean& girl) { return girl.getFightPower(false); });
}

StaffList fightlvOrderDesc(const StaffList& girls, bool idleToForg) {
  return sortedByValue(girls, idleToForg, [](StaffBean& girl) { return girl.getFightLv(true); });
}

StaffList idleToForgOrder(const StaffList& girls) {
  const auto hasNoPost = [](auto& girl) { return girl->getWorkTypeOnShow() == UserStaff::TYPE_REST; };
  const auto isUpstairs = [](auto& girl) { return girl->getWorkTypeOnShow() == UserStaff::TYPE_STAFFROOM; };
  StaffList idle, busy;
  for (const auto& girl : girls) (hasNoPost(girl) || isUpstairs(girl) ? idle : busy).add(girl);
  exchangeSort(idle, [&](auto& a, auto& b) { return hasNoPost(a) && isUpstairs(b); });
  idle.addAll(busy);
  return idle;
}

}  // namespace StaffListOrder

// ---- picking

void StaffPickList::addType(int type) {
  if (!staffTypes.contains(type)) staffTypes.add(type);
}

void StaffPickList::setExcept(const StaffList& girls) {
  const StaffList given = girls.copy();  // a copy, because `girls` can be `exceptStaffs` itself
  clearExcept();
  for (const auto& girl : given) addExcept(girl);
}

void StaffPickList::setExcept(const Array<Ref<StaffBean>>& girls) {
  clearExcept();
  for (const auto& girl : girls) addExcept(girl);
}

void StaffPickList::addExcept(const Ref<StaffBean>& bean) {
  if (bean) exceptStaffs.add(bean);
}

StaffList StaffPickList::getStaffList() {
  UserBean& player = *UserBean::own();
  StaffList found;
  for (int type : staffTypes)
    found.addAll(type == UserStaff::TYPE_BORROWED ? player.girls.getBorrowedStaffList(type, minEnergy)
                                                  : player.girls.getStaffList(type, minEnergy));
  sortGirlsById(found);
  staffList = StaffList();
  for (const auto& girl : found)
    if (!exceptStaffs.contains(girl)) staffList.add(girl);
  return staffList;
}

}  // namespace game
