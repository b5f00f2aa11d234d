// The player's girls. Each has two objects: her record in `gameData`, and a view of it in `staffList`.
#include "defs/numbers/statics.h"
#include "defs/rows/staff.h"
#include "defs/server_time.h"
#include "engine/core/log.h"
#include "model/girls/girl_limits.h"
#include "model/girls/growth.h"
#include "model/player/blocks/staff.h"
#include "model/player/blocks/various.h"
#include "player/user_bean.h"

namespace game {

// Under the filter TYPE_NO_N, getStaffList leaves out the girls of this rarity.
static constexpr int kCommonRarity = 1;

// Returns the object that stands for a girl on the screens. If she has one already, this updates it: a screen that
// shows her refers to it, and lists refill when they get another one.
static Ref<StaffBean> viewOf(const Ref<UserStaff>& staff, const Ref<StaffBean>& known = nullptr) {
  const auto girl = known ? known : make<StaffBean>();
  // The record is brought within the tables before the view takes it; replaceUserStaff does the
  // same after loading new data.
  limitToTables(*staff);
  girl->setUserStaff(staff);
  return girl;
}

static Ref<StaffBean> girlWithUid(const StaffList& girls, int64_t uid) {
  return firstRow(girls, [=](auto& girl) { return girl.getUid() == uid; });
}

// Goes by the work on show, which can differ from the work in the record while a change waits for
// the server's reply.
static bool isShownAt(const StaffBean& girl, int filter) {
  return filter == UserStaff::TYPE_ALL || girl.getWorkTypeOnShow() == filter;
}

static StaffList fitFor(const StaffList& girls, int filter, int minEnergy) {
  return rowsWith(girls, [=](auto& girl) { return isShownAt(girl, filter) && girl.getEnergy() >= minEnergy; });
}

// ---- adding and removing girls, in both lists

void PlayerGirls::listGirls() {
  // Without this, a second call would list each girl twice. The views are made anew, so views from
  // before the call are no longer the ones in `staffList`.
  staffList.clear();
  for (const auto& staff : user.gameData->staffList) {
    if (staff->workType == UserStaff::TYPE_WAITER)
      Log::write(Log::normal, "店员：" + std::to_string(staff->uid) + " " + std::to_string(staff->id));
    // This isn't addStaff, because that would add the girl again to the record's list, over which
    // this loop is running.
    listStaff(staff);
  }
}

Ref<StaffBean> PlayerGirls::listStaff(const Ref<UserStaff>& staff) {
  // If this throws, nothing has been listed yet, so no half-added girl stays behind.
  const auto girl = viewOf(staff);
  staffList.add(girl);
  addStaffStory(girl);
  return girl;
}

// For a girl who is listed already, neither the new data nor `isNew` is applied, and the known
// view is returned. New data for her goes through replaceUserStaff.
Ref<StaffBean> PlayerGirls::addStaff(const Ref<UserStaff>& staff, bool isNew) {
  if (!staff) return nullptr;
  if (const auto known = getStaff(staff->uid)) return known;  // she was added before, e.g. after a reconnect
  // First, because it throws for a girl who can't be shown. Then she must not get into the record either.
  const auto girl = listStaff(staff);
  user.gameData->staffList.add(staff);
  Growth::addToAlbum(*user.gameData, *staff);
  if (isNew) girl->setNewRolled(true);
  return girl;
}

void PlayerGirls::addStaffs(const List<Ref<UserStaff>>& staffs, bool isNew) {
  for (const auto& staff : staffs) addStaff(staff, isNew);
}

void PlayerGirls::removeStaff(const Ref<StaffBean>& staffBean) { removeStaff(staffBean->getUid()); }

void PlayerGirls::removeStaff(int64_t uid) {
  user.gameData->removeStaff(uid);
  // getStaff searches the views, not the record, so she is still found after the line above. For
  // an unknown uid it gives null, nothing is removed from the list, and the story step is skipped.
  const auto girl = getStaff(uid);
  if (staffList.remove(girl)) removeStaffStory(girl);
}

Ref<StaffBean> PlayerGirls::replaceUserStaff(const Ref<UserStaff>& bean) {
  const auto girl = getStaff(bean->uid);
  if (!girl) return nullptr;
  // Whether the player has chosen other work for her and the server hasn't replied yet.
  const bool isChanging = girl->getWorkTypeOnShow() != girl->getWorkType();
  // Fills the object that she has already instead of swapping it, so whoever refers to it sees the
  // new data. It has to come after `isChanging` is worked out, because loading can change the work
  // type that is compared there.
  girl->getUserStaff()->load(bean);
  limitToTables(*girl->getUserStaff());
  // Example: the record says rest, and the player has just chosen waiter. An update that arrives
  // before the reply leaves waiter on show; without a pending choice, the work from the update is
  // shown.
  if (!isChanging) girl->setWorkTypeOnShow(bean->workType);
  return girl;
}

// Girls whom the player doesn't have are skipped, and girls missing from the list stay: this
// updates, but neither adds nor removes.
void PlayerGirls::syncUserStaffs(const List<Ref<UserStaff>>& changedStaffs) {
  for (const auto& staff : changedStaffs) replaceUserStaff(staff);
}

// ---- finding girls

Ref<StaffBean> PlayerGirls::getStaff(int id) const {
  // The type of the argument picks the overload: an int is compared with the id, which several
  // copies of a girl share, and an int64_t with the uid of one copy. A uid held in an int would
  // search for the wrong thing. Of several copies, the first listed is returned.
  return firstRow(staffList, [=](auto& girl) { return girl.getId() == id; });
}

Ref<StaffBean> PlayerGirls::getStaff(int64_t uid) const { return girlWithUid(staffList, uid); }

static Ref<StaffBean> neighbourOf(const StaffList& girls, const Ref<StaffBean>& girl, int step) {
  const int place = girls.indexOf(girl);
  // Adding the size keeps the sum from going negative, so the list wraps at both ends. With 5
  // girls, the step -1 from place 0 gives (0 - 1 + 5) % 5 = 4, and the step 1 from place 4 gives
  // 10 % 5 = 0. A girl who isn't listed gives null, which also rules out a division by zero for an
  // empty list.
  return place < 0 ? nullptr : girls[(place + step + girls.size()) % girls.size()];
}

Ref<StaffBean> PlayerGirls::getPrevStaff(const Ref<StaffBean>& selectedStaff) const {
  return neighbourOf(staffList, selectedStaff, -1);
}

Ref<StaffBean> PlayerGirls::getNextStaff(const Ref<StaffBean>& selectedStaff) const {
  return neighbourOf(staffList, selectedStaff, 1);
}

StaffList PlayerGirls::getStaffList(int filter) const {
  return rowsWith(staffList, [=](auto& girl) { return isShownAt(girl, filter); });
}

StaffList PlayerGirls::getStaffList(int filter, int minEnergy) const {
  // TYPE_NO_N selects by rarity alone, so here `minEnergy` plays no part, nor does the work on
  // show.
  return filter == UserStaff::TYPE_NO_N ? getStaffListExtraRare(kCommonRarity) : fitFor(staffList, filter, minEnergy);
}

// Example: with two copies of girl 12, at 2 and 4 stars, the result has the 4-star copy once, at
// the place where the first copy stood. The sorted list of copies can't be empty, because `girl`
// comes from the same `staffList`.
StaffList PlayerGirls::getStaffList2(int filter, int minEnergy) const {
  const StaffList girls = getStaffList(filter, minEnergy);
  if (filter != UserStaff::TYPE_NO_N) return girls;
  StaffList best;
  for (const auto& girl : girls)
    if (!anyWith(best, [&](auto& listed) { return listed.getId() == girl->getId(); }))
      best.add(getStaffListById(girl->getId(), true).first());
  return best;
}

StaffList PlayerGirls::getStaffList(const Array<int>& filter, int minEnergy) const {
  // isShownAt accepts every girl for TYPE_ALL, so beside other filters it would list girls twice.
  if (filter.contains(UserStaff::TYPE_ALL)) fail("无法使用“所有店员”的过滤器");
  StaffList girls;
  for (const int work : filter) girls.addAll(fitFor(staffList, work, minEnergy));
  return girls;
}

StaffList PlayerGirls::getStaffListById(int id, bool sorted) const {
  StaffList copies = rowsWith(staffList, [=](auto& girl) { return girl.getId() == id; });
  if (sorted) starOrderDesc(copies);
  return copies;
}

StaffList PlayerGirls::getStaffListRare(int rare) const {
  return rowsWith(staffList, [=](auto& girl) { return girl.def->Rare == rare; });
}

StaffList PlayerGirls::getStaffListExtraRare(int rare) const {
  return rowsWith(staffList, [=](auto& girl) { return girl.def->Rare != rare; });
}

StaffList PlayerGirls::getStaffListRareStar(int rare, int star) const {
  // The favourite is read from the player of this device, even if `user` is someone else.
  const int64_t favourite = user.ownPlayer().gameData->baseBlock->favStaffUid;
  StaffList girls = rowsWith(getStaffListRare(rare), [=](auto& girl) {
    return girl.getStar() == star && !girl.bean->lockFlag && girl.getUid() != favourite;
  });
  starOrderDesc2(girls);
  return girls;
}

int PlayerGirls::getStaffSum(const Array<int>& filter) const {
  // TYPE_ALL is recognised only as the first entry. An empty filter matches nobody and gives 0.
  if (!filter.empty() && filter.first() == UserStaff::TYPE_ALL) return staffList.size();
  const auto counts = [&](auto& girl) {
    return girl.bean->form == UserStaff::FORM_PERSON && filter.contains(girl.getWorkTypeOnShow());
  };
  return countWith(staffList, counts);
}

int PlayerGirls::getCatCount(bool isSecond) const {
  const auto counts = [=](auto& girl) {
    // The comparison with `isSecond` serves both cases: true counts the cats in the staff room,
    // false those with any other work. It uses the work in the record, not the work on show.
    return girl.bean->form == UserStaff::FORM_CAT && (girl.getWorkType() == UserStaff::TYPE_STAFFROOM) == isSecond;
  };
  return countWith(staffList, counts);
}

Ref<StaffCollectionInfo> PlayerGirls::getCollectionInfo(int id) const {
  return firstRow(user.gameData->collectionList, [=](auto& entry) { return entry.id == id; });
}

// The second pass orders by stars only within one rarity, so a girl with many stars never passes a
// rarer one.
void PlayerGirls::starOrderDesc(StaffList& list) {
  exchangeSort(list, [](auto& a, auto& b) { return a->def->Rare > b->def->Rare; });
  exchangeSort(list, [](auto& a, auto& b) { return a->def->Rare == b->def->Rare && a->getStar() > b->getStar(); });
}

// Example: quality 2 at level 10, quality 1 at level 30 and quality 1 at level 5 end up as 1 at 5,
// 1 at 30, 2 at 10. Each later pass compares only girls who are equal in the earlier keys, so the
// order of the passes matters.
void PlayerGirls::starOrderDesc2(StaffList& list) {
  const auto alike = [](auto& a, auto& b) { return a->getQuality() == b->getQuality(); };
  exchangeSort(list, [](auto& a, auto& b) { return a->getQuality() < b->getQuality(); });
  exchangeSort(list, [=](auto& a, auto& b) { return alike(a, b) && a->getLevel() < b->getLevel(); });
  exchangeSort(
      list, [=](auto& a, auto& b) { return alike(a, b) && a->getLevel() == b->getLevel() && a->def->Id < b->def->Id; });
}

// ---- their work

void PlayerGirls::setWorkType(int64_t uid, int work) {
  if (const auto girl = getStaff(uid)) girl->setWorkType(work);
}

// Judges by the work in the record, so a choice that the server hasn't confirmed yet doesn't
// count.
bool PlayerGirls::couldChangeWork(const Ref<StaffBean>& staff) {
  const int work = staff->getWorkType();
  return UserStaff::isInShopWork(work) || work == UserStaff::TYPE_REST || work == UserStaff::TYPE_STAFFROOM;
}

bool PlayerGirls::isDishUpgrading(int dishId) const { return bool(user.gameData->getDishUpgradeSequence(dishId)); }
bool PlayerGirls::isDishUpgradingbyStaff(int64_t uid) const {
  return bool(user.gameData->getDishUpgradeSequencebyStaff(uid));
}

// Asks the record of this device's player, whichever player this object belongs to.
bool PlayerGirls::isTrainingStaff(int64_t uid) const {
  return anyWith(user.ownPlayer().gameData->staffBlock->getTrains(),
                 [=](auto& train) { return train.staffUid == uid; });
}

// ---- girls borrowed from friends

void PlayerGirls::initBorrowedStaff(const Ref<UserBorrowedStaffs>& borrowedStaffBean) {
  // A real copy is needed, because clearing the list would otherwise empty `known` too. Girls who
  // are still on loan get their old views back by uid, so screens that show them stay valid; those
  // missing from the new answer drop out.
  const StaffList known = borrowedStaffList.copy();
  borrowedStaffList.clear();
  for (const auto& staff : borrowedStaffBean->staffs)
    borrowedStaffList.add(viewOf(staff, girlWithUid(known, staff->uid)));
}

void PlayerGirls::removeBorrowedStaff(const Ref<UserStaff>& staff) {
  // The view is looked up by uid, since the list holds views and the caller has only a record.
  borrowedStaffList.remove(getBorrowedStaff(staff->uid));
}

void PlayerGirls::clearTimeoutBorrowStaff() {
  removeAllWith(borrowedStaffList, [](auto& girl) {
    // She goes at the very moment the time is up: a loan from 1000 ends once the clock reaches
    // 1000 plus the remain time.
    return girl.bean->borrowTime + Statics::BORROW_STAFF_REMAIN_TIME <= ServerTime::now();
  });
}

StaffList PlayerGirls::getBorrowedStaffList(int filter, int minEnergy) const {
  Log::write(Log::normal, "所有借用店员数量=" + std::to_string(borrowedStaffList.size()));
  return fitFor(borrowedStaffList, filter, minEnergy);
}

Ref<StaffBean> PlayerGirls::getBorrowedStaff(int64_t uid) const { return girlWithUid(borrowedStaffList, uid); }

}  // namespace game
