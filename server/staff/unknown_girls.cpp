// The operator may go back to older tables that don't have a girl yet. Whatever looks for her row would fail, even the
// login. So she is kept outside of the record until the tables have her again.
#include "server/records/unknown_girls.h"
#include "defs/rows/fight.h"
#include "defs/rows/staff.h"
#include "model/beans/lists.h"
#include "model/beans/tasks/jobs.h"
#include "server/answers.h"
#include "server/service/posts.h"

namespace game::server {

static const Shared<UnknownGirls> unknownGirls("girls laid aside");

// Whether the tables have the girl's row, and the rows that it names.
static bool isKnown(const UserStaff& girl) {
  const auto row = rowById(StaffDef::datas, girl.id);
  return row && row->StaffFightID < StaffFightDef::datas.size() && StaffRareDef::getStaffRareBean(row->Rare);
}
static bool isUnknown(const UserStaff& girl) { return !isKnown(girl); }

static void setAside(Account& account, const Ref<UserStaff>& girl) {
  unknownGirls.findOrAdd(account.id).girls.add(girl);
  account.data->removeStaff(girl->uid);
  forgetPartTimeWork(account, girl->uid);
  for (const auto& run : account.data->exploreSequenceList) removeAllWith(run->staffList, isUnknown);
}

// Her clothes and her post may belong to others by now, so she comes back without them.
static void bringBack(Account& account, UserStaff& girl) {
  girl.clothId = girl.headwearId = girl.facewearId = girl.furnitureUid = -1;
  girl.workType = girl.lastWorkType = UserStaff::TYPE_REST;
  account.data->staffList.add(Ref(&girl));
}

static void followTheTables(Account& account) {
  for (const auto& girl : rowsWith(account.data->staffList, isUnknown)) setAside(account, girl);
  const auto waiting = unknownGirls.find(account.id);
  if (!waiting) return;
  for (const auto& girl : rowsWith(waiting->girls, isKnown)) bringBack(account, *girl);
  removeAllWith(waiting->girls, isKnown);
  if (waiting->girls.empty()) unknownGirls.remove(account.id);
}

static constexpr int kBeforeAllWhoLookAtGirls = -2;
static const Answers girlsLaidAside = {
    when(Moment::loaded, followTheTables, kBeforeAllWhoLookAtGirls),
    when(Moment::deleted, [](Account& account) { unknownGirls.remove(account.id); }),
};

}  // namespace game::server
