// The girls' stories. The game decides when one unlocks, by what the player does; the server only stores it.
#include "api/pop_ups.h"
#include "api/progress.h"
#include "api/staff.h"
#include "defs/rows/stories.h"
#include "engine/core/log.h"
#include "model/girls/girl_care.h"
#include "model/player/blocks/staff.h"
#include "player/user_bean.h"

namespace game {

// Builds the story entries of each girl from the design rows and opens them as the player
// advances. A girl must be passed to addStaffStory before her stories can unlock, because the
// other methods search just staffstoryList. An event goes through refreshStaffStory, which tests
// all entries against it and then repeats a second test, since an opened story can be the
// UnlockScript of another. Both tests end in unlockStory, which clears lockflag before the server
// is told.
void PlayerGirls::addStaffStory(const Ref<StaffBean>& girl) {
  constexpr int fromTheStart = -1;
  // While own() is null any record is accepted; after that, girls of another player's record get
  // no entries.
  if (UserBean::own() && UserBean::own()->gameData != user.gameData) return;
  // Adding the same girl twice would otherwise list each of her stories twice.
  if (anyWith(staffstoryList, [&](auto& story) { return story.def->StaffId == girl->getId(); })) return;
  const GameDataStaffBlock& known = *user.gameData->staffBlock;
  for (const auto& row : StaffStoryDef::datas) {
    if (row->StaffId != girl->getId()) continue;
    auto story = make<StaffStoryLockBean>();
    story->def = row;
    story->sb = girl;
    // A row with UnlockType -1 is open at once; another is locked until its ID is in the record's
    // unlock list.
    story->lockflag = row->UnlockType != fromTheStart && !known.staffStoryUnlockList.contains(row->ID);
    story->lookoverflag = known.staffStoryHistoryList.contains(row->ID);
    story->lingleflag = known.staffStoryRewardedList.contains(row->ID);
    staffstoryList.add(story);
  }
}

Ref<StaffStoryLockBean> PlayerGirls::getStaffStory(int id) const {
  if (const auto story = firstRow(staffstoryList, [=](auto& entry) { return entry.def->ID == id; })) return story;
  // An id without an entry counts as open, so a story whose UnlockScript names no listed story has
  // no prerequisite. No def is set here, so read just the flags.
  auto unknown = make<StaffStoryLockBean>();
  unknown->lockflag = false;
  return unknown;
}

bool PlayerGirls::getNewStaffStory(const Ref<StaffBean>& girl) const {
  return anyWith(staffstoryList, [&](auto& story) {
    return story.def->StaffId == girl->getId() && !story.lockflag && !story.lookoverflag;
  });
}

// ---- unlocking

List<int> PlayerGirls::refreshStaffStory(int monitortype, int itemId, int addValue) {
  List<int> girls;
  for (const auto& story : staffstoryList) {
    // The test comes first because it also does the unlocking: a girl's second story still opens,
    // but adds no second banner.
    if (!getStaffStoryValue(story, monitortype, itemId, addValue) || girls.contains(story->def->StaffId)) continue;
    girls.add(story->def->StaffId);
    const std::string news = story->sb->getName() + "有新剧情解锁";
    Log::write(Log::normal, "============" + news);
    Banners::showNotifyNoIcon(news);
  }
  // A story can require other stories, so repeat until no further one unlocks.
  for (bool again = !girls.empty(); again;) {
    // If C needs B, B needs A, and the list runs C, B, A with A just opened, the first pass opens
    // B, the second C, and the third ends the loop.
    again = false;
    for (const auto& story : staffstoryList) again |= getStaffStoryValueBySelf(story);
  }
  return girls;
}

void PlayerGirls::openEarnedStories() {
  for (const auto& story : staffstoryList)
    if (story->lockflag && !story->lockbyunlockscript && isStoryEarned(*user.gameData, *story->def))
      refreshStaffStory(story->def->UnlockType, story->def->StaffId, story->def->UnlockValue);
}

// The story is unlocked locally at once and stays unlocked even if the request fails.
static void unlockStory(StaffStoryLockBean& story, std::function<void()> confirmed = {}) {
  story.lockflag = false;
  const auto answered = [confirmed](int code) {
    Log::write(Log::normal, code == Callback::SUCCESS ? "成功2" : "faild2");
    if (code == Callback::SUCCESS && confirmed) confirmed();
  };
  NetSender::sendStaffStoryUnlock(answered, story.def->ID);
}

bool PlayerGirls::getStaffStoryValue(const Ref<StaffStoryLockBean>& story, int monitortype, int itemId, int addValue) {
  const StaffStoryBean& row = *story->def;
  if (!story->lockflag || itemId != row.StaffId) return false;
  const bool isReached = monitortype == row.UnlockType && addValue >= row.UnlockValue;
  const bool isEarned = row.UnlockType == Monitor::commissionsClaimed ? isStoryEarned(*user.gameData, row) : isReached;
  // The prerequisite is checked last, and an earned story stays locked while it is.
  if (isEarned && !getStaffStory(row.UnlockScript)->lockflag) {
    unlockStory(*story, [me = Ref<UserBean>(&user)] { me->girls.getAllUnLockStoryPPNum(); });
    return true;
  }
  // Marks that the value was reached though the story stayed locked. openEarnedStories then skips
  // it, and getStaffStoryValueBySelf can still open it.
  if (isReached) story->lockbyunlockscript = true;
  return false;
}

bool PlayerGirls::getStaffStoryValueBySelf(const Ref<StaffStoryLockBean>& story) {
  if (!story->lockflag || getStaffStory(story->def->UnlockScript)->lockflag) return false;
  if (!isStoryEarned(*user.gameData, *story->def)) return false;
  unlockStory(*story);
  return true;
}

int PlayerGirls::getAllUnLockStoryPPNum() const {
  constexpr int common = 1;
  // A girl without any entries passes too, as nothing of hers is locked.
  const auto hasNoneLocked = [&](auto& girl) {
    return !anyWith(staffstoryList, [&](auto& story) { return story.def->StaffId == girl.getId() && story.lockflag; });
  };
  const int girls = countWith(getStaffListExtraRare(common), hasNoneLocked);
  if (girls > 0)
    NetSender::syncMonitor(Monitor::girlsWithAllStories, Statics::MTYPE_DOTYPE_MAXVALUE, -1, girls, -1, -1, {});
  return girls;
}

}  // namespace game
