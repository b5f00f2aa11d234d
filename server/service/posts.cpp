// Changing the girls' jobs and forms, and patting their heads.
#include "server/service/posts.h"

#include "defs/rows/global.h"
#include "engine/scene/clock.h"
#include "model/beans/lists.h"
#include "model/girls/girl_care.h"
#include "model/rules/stove_rules.h"
#include "protocol/account.h"
#include "protocol/staff.h"
#include "protocol/staff_care.h"

namespace game::server {

static bool isUpstairs(int work) { return work == UserStaff::TYPE_STAFFROOM; }
static bool isHomeWork(int work) {
  return UserStaff::isInShopWork(work) || isUpstairs(work) || work == UserStaff::TYPE_REST;
}

bool isAtHome(const UserStaff& girl) { return isHomeWork(girl.workType); }

// Counts the girls with such a job. Cats take up no place.
static int girlsWho(const Account& account, bool (*doesIt)(int work)) {
  return countWith(account.data->staffList,
                   [&](auto& girl) { return girl.form == UserStaff::FORM_PERSON && doesIt(girl.workType); });
}

void setWork(Account& account, UserStaff& girl, int workType) {
  girl.syncRestEnergy(Clock::now());
  if (girl.isCooker()) removeUnfinishedJob(*account.data, girl.uid, Clock::now());
  girl.furnitureUid = -1;
  girl.autoRest = false;
  girl.setWorkType(workType, Clock::now());
}

// Returns false if no stove is free.
static bool giveStove(Account& account, UserStaff& cook, int64_t wished) {
  cook.furnitureUid = freeStoveFor(*account.data, cook.uid, wished);
  return cook.furnitureUid != -1;
}

void returnToPost(Account& account, UserStaff& girl) {
  const int post = girl.lastWorkType;
  const bool hasRoom = isUpstairs(post)
                           ? girlsWho(account, isUpstairs) < account.data->getMaxRestStaffSum()
                           : girlsWho(account, UserStaff::isInShopWork) < account.data->getMaxWorkStaffSum();
  setWork(account, girl, isHomeWork(post) && hasRoom ? post : UserStaff::TYPE_REST);
  if (girl.isCooker() && !giveStove(account, girl, -1)) setWork(account, girl, UserStaff::TYPE_REST);
}

void keepCooking(Account& account, UserStaff& cook) {
  if (!giveStove(account, cook, cook.furnitureUid)) setWork(account, cook, UserStaff::TYPE_WAITER);
}

// ---- jobs

namespace {

using Change = PomChangeWorkParam;
using Changes = List<Ref<Change>>;

struct Post {
  bool (*isTakenBy)(int job);
  int places;
  Reason whenFull;
};

}  // namespace

static bool needsHumanForm(int job) { return job == UserStaff::TYPE_COOK || job == UserStaff::TYPE_REST; }

// Whether the girl takes up a place at the post: after the change, or as she works now if there is none. Cats take up
// no place.
static bool takes(const UserStaff& girl, const Post& post, const Change* change) {
  const int job = change ? change->staffWorkType : girl.workType;
  const bool isPerson = girl.form == UserStaff::FORM_PERSON || (change && needsHumanForm(job));
  return isPerson && post.isTakenBy(job);
}

static int takenAfter(const GameData& data, const Changes& changes, const Post& post) {
  return countWith(data.staffList, [&](auto& girl) {
    return takes(girl, post, firstRow(changes, [&](auto& change) { return change.staffUid == girl.uid; }).get());
  });
}

static std::vector<Post> postsOf(const GameData& data) {
  using Reply = X10301Response;
  const auto cooks = [](int job) { return job == UserStaff::TYPE_COOK; };
  const int stoves = countWith(data.storageFurnitureList, [](auto& piece) {
    return piece.type == Statics::TYPE_KITCHEN && piece.useType == StorageFurniture::USE_IN_CAFE;
  });
  std::vector<Post> posts = {
      {cooks, stoves, Reply::ERROR_TOO_MANY_COOK},
      {UserStaff::isInShopWork, data.getMaxWorkStaffSum(), "店里的岗位已经满了，先让别的店员休息吧。"},
      {isUpstairs, data.getMaxRestStaffSum(), "休息室已经住满了。"}};
  // A post may already have too many girls, because cats have turned back. Then it may keep that number.
  for (Post& post : posts) post.places = std::max(post.places, takenAfter(data, {}, post));
  return posts;
}

// If a post would get too many girls, removes the change of the last one who would come to it. Returns false if there
// is no such post.
static bool keepOneBack(const GameData& data, const std::vector<Post>& posts, Changes& changes) {
  for (const Post& post : posts) {
    if (takenAfter(data, changes, post) <= post.places) continue;
    const Changes coming = rowsWith(changes, [&](auto& change) {
      const UserStaff& girl = *data.getStaff(change.staffUid);
      return takes(girl, post, &change) && !takes(girl, post, nullptr);
    });
    changes.remove(coming.last());
    need(!changes.empty(), post.whenFull);
    return true;
  }
  return false;
}

static void needPossible(const Account& account, const Change& change, const Changes& earlier) {
  using Reply = X10301Response;
  const Ref<UserStaff> girl = account.data->getStaff(change.staffUid);
  need(isAtHome(need(girl, Reply::ERROR_STAFF_NOT_EXISTS)), Reply::ERROR_STAFF_LOCKING);
  need(isHomeWork(change.staffWorkType) && !anyWith(earlier, [&](auto& one) { return one.staffUid == girl->uid; }));
}

static void changeJob(Account& account, UserStaff& girl, const Change& change) {
  const int job = change.staffWorkType;
  setWork(account, girl, job);
  girl.autoRest = change.isAuto && isUpstairs(job);
  if (needsHumanForm(job)) girl.form = UserStaff::FORM_PERSON;
}

// All girls leave their posts before any takes a new one, so that two can change places. The reply contains only girls
// who have changed.
static void changeJobs(Account& account, X10301Request& request, X10301Response& reply) {
  need(!request.paramList.empty());
  Batch batch;
  Changes changes;
  for (const Ref<Change>& change : request.paramList)
    batch.book([&] {
      needPossible(account, need(change), changes);
      changes.add(change);
    });
  batch.needOneBooked();
  const std::vector<Post> posts = postsOf(*account.data);
  while (keepOneBack(*account.data, posts, changes)) continue;
  for (const Ref<Change>& change : changes) {
    reply.changedStaffs.add(account.data->getStaff(change->staffUid));
    changeJob(account, *reply.changedStaffs.last(), *change);
  }
  for (const Ref<Change>& change : changes)
    if (change->staffWorkType == UserStaff::TYPE_COOK)
      giveStove(account, *account.data->getStaff(change->staffUid), change->kitchenUid);
}

static void listJobs(Account& account, SyncStaffWorkRequest&, SyncStaffWorkResponse& reply) {
  for (const Ref<UserStaff>& girl : account.data->staffList) {
    reply.staffUids.add(girl->uid);
    reply.workTypes.add(girl->workType);
    reply.furnitureUids.add(girl->furnitureUid);
    reply.statuses.add(0);
  }
}

void noteLoan(int borrowerId, int64_t staffUid) { countUp({"loan", borrowerId, staffUid}); }
bool hasLoan(int borrowerId, int64_t staffUid) { return counted({"loan", borrowerId, staffUid}) > 0; }

static void employBorrowedGirl(Account& account, SendStaffToWorkRequest& request, SendStaffToWorkResponse& reply) {
  need(request.type == SendStaffToWorkRequest::TYPE_WAITER);
  need(countUp({"loan", account.id, request.uid}, -1) >= 0, kLoanIsOver);
  reply.rewards = grant(account, countedRewards(GlobalDef::getValueString("SERVER_BORROWED_THANKS_VALUE"))).rewards;
}

// ---- forms and pats

static void changeForm(Account& account, X10325Request& request, X10325Response& reply) {
  UserStaff& girl = needGirl(account, request.staffUid);
  const bool toCat = request.form == UserStaff::FORM_CAT;
  need(toCat || request.form == UserStaff::FORM_PERSON);
  need(isAtHome(girl) && (!toCat || girl.getFavorabilityHeartSum() > 0), "好感达到一颗心，她才会变成猫咪。");
  girl.syncRestEnergy(Clock::now());
  girl.form = request.form;
  if (girl.isCooker() && toCat) removeUnfinishedJob(*account.data, girl.uid, Clock::now());
  if (girl.isCooker() && !toCat) keepCooking(account, girl);
  reply.staff = Ref(&girl);
}

static void patHead(Account& account, HandleStaffRequest& request, HandleStaffResponse& reply) {
  UserStaff& girl = needGirl(account, request.staffUid);
  need(request.handleType == HandleStaffRequest::TOUCH_HEAD);
  reply.success = Clock::now() - girl.lastTouchHeadTime > kPauseBetweenPats;
  if (!reply.success) return;
  girl.lastTouchHeadTime = Clock::now();
  addFavour(account, girl, 1);
}

// ---- who may write on the player's board

static void allowMessages(Account& account, X10110Request& request, X10110Response&) {
  static constexpr int choices = 3;
  need(request.messageAuthType >= 0 && request.messageAuthType < choices);
  account.data->messageAuthType = request.messageAuthType;
}

static const Answers posts = {serve(changeJobs), serve(listJobs), serve(employBorrowedGirl),
                              serve(changeForm), serve(patHead),  serve(allowMessages)};

}  // namespace game::server
