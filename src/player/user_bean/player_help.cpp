// What friends do for each other: help at a stove, cheer a girl, lend one, give one work.
#include "defs/numbers/statics.h"
#include "defs/rows/shops.h"
#include "defs/server_time.h"
#include "model/beans/people/friends.h"
#include "model/beans/people/user.h"
#include "model/beans/tasks/jobs.h"
#include "player/mail_bean.h"
#include "player/user_bean.h"
#include "player/user_info_bean.h"

namespace game {

// Both sets exist from the start, so the counting functions can read them before any help has been
// recorded.
PlayerHelp::PlayerHelp(UserBean& user)
    : actions(make<HandleActionSet>()), beHandleActions(make<HandleActionSet>()), user(user) {}

using HelpList = List<Ref<HandleAction>>;

// Counts how often one friend was helped, within the one kind of help that the list holds.
static int helpsAt(const HelpList& helps, int userId) {
  return rowsWith(helps, [=](auto& help) { return help.beHandledUserId == userId; }).size();
}

static bool wasHelped(const HelpList& helps, int64_t uid) {
  return anyWith(helps, [=](auto& help) { return help.uid == uid; });
}

// ---- help that the player gave

void PlayerHelp::addAction(const Ref<HandleAction>& action) {
  // Keeps the action in `tempActions` as well as counting it. countAction alone leaves that list
  // untouched.
  tempActions.add(action);
  countAction(action);
}

void PlayerHelp::countAction(const Ref<HandleAction>& action) {
  // Recorded first, because the counts and the button checks further down read `actions`.
  actions->addRec(action);
  actions->cutRec(ServerTime::now(), user.gameData->getTimeZone());
  // Each kind of help takes away only its own button, and both kinds of kitchen help share one. An
  // action of another type is recorded without touching a button.
  switch (action->type) {
    case HandleAction::HANDLE_KITCHEN:
    case HandleAction::HANDLE_KITCHEN_RESEARCH: return setFriendsKitchenHandled(action->beHandledUserId);
    case HandleAction::HANDLE_STAFF: return setFriendsStaffHandled(action->beHandledUserId);
    case HandleAction::HANDLE_BORROW: return setFriendsStaffBorrowed(action->beHandledUserId);
    case HandleAction::HANDLE_REQUEST: return setFriendsWorkRequested(action->beHandledUserId);
  }
}

int PlayerHelp::kitchenHandledTime(int visitId) const { return helpsAt(actions->kitchenActions, visitId); }
int PlayerHelp::staffHandledTime(int visitId) const { return helpsAt(actions->staffActions, visitId); }
bool PlayerHelp::checkKitchenActionStatus(int64_t uid) const { return wasHelped(actions->kitchenActions, uid); }
bool PlayerHelp::checkStaffActionStatus(int64_t uid) const { return wasHelped(actions->staffActions, uid); }

// ---- the buttons beside a friend's name

void PlayerHelp::checkAllHandleStatus(const Ref<UserInfoBean>& profile) const {
  // Limits and earlier help are those of this device's player, even when the call comes through
  // another player's object.
  const UserBean& me = user.ownPlayer();
  const UserStatus& today = *me.getUserStatus();
  const int userId = profile->getUserId();
  // The checks here only switch buttons off and never on, so a caller who wants a fresh result
  // must set them to true first, as updateHelpButtons does. A button goes if the day's allowance
  // is used up or this friend has had such help already.
  if (today.handle_staff_available_sum < 1 || me.help.staffHandledTime(userId) > 0) profile->couldHandleStaff = false;
  // The kitchen has no allowance to check here, only whether this friend was helped.
  if (me.help.kitchenHandledTime(userId) > 0) profile->couldHandleKitchen = false;
  if (me.help.getBorrowTimeRemain() < 1 || helpsAt(me.help.actions->borrowActions, userId) > 0)
    profile->couldBorrowStaff = false;
  if (today.request_work_available_sum < 1 || helpsAt(me.help.actions->requestActions, userId) > 0)
    profile->couldRequestWork = false;
}

void updateHelpButtons(const UserBean& user, const Ref<UserInfoBean>& profile) {
  // Everything is allowed first, and the check then takes away what isn't possible. Without this
  // reset, a button that was once switched off would stay off.
  profile->couldHandleStaff = profile->couldHandleKitchen = true;
  profile->couldBorrowStaff = profile->couldRequestWork = true;
  user.help.checkAllHandleStatus(profile);
}

void updateHelpButtonsOfFriends(const UserBean& user) {
  // The copy keeps addAll from putting the fans into the player's own follow list. Someone in both
  // lists is updated twice, with the same result.
  ProfileList all = user.friends.follow.copy();
  all.addAll(user.friends.fans);
  if (user.friends.developer)
    all.add(user.friends.developer);  // the developer is in neither list, but has a card beside them
  for (const auto& profile : all) updateHelpButtons(user, profile);
}

void PlayerHelp::updateFriendsListStatus(int userId, bool couldHandleStaff, bool couldHandleKitchen,
                                         bool couldBorrowStaff, bool couldRequestWork) {
  // For a user who isn't among the friends there is no profile to update, and the call does
  // nothing.
  const auto profile = user.friends.getUserInfoBean(userId);
  if (!profile) return;
  profile->couldHandleStaff = couldHandleStaff;
  profile->couldHandleKitchen = couldHandleKitchen;
  profile->couldBorrowStaff = couldBorrowStaff;
  profile->couldRequestWork = couldRequestWork;
}

// `button` says which of the flags to clear, so one function serves the four setters below. The
// profile may be null, since help can also go to someone who isn't among the friends.
static void takeButtonAway(const Ref<UserInfoBean>& profile, bool UserInfoBean::* button) {
  if (profile) (*profile).*button = false;
}

void PlayerHelp::setFriendsKitchenHandled(int userId) {
  takeButtonAway(user.friends.getUserInfoBean(userId), &UserInfoBean::couldHandleKitchen);
}
void PlayerHelp::setFriendsStaffHandled(int userId) {
  takeButtonAway(user.friends.getUserInfoBean(userId), &UserInfoBean::couldHandleStaff);
}
void PlayerHelp::setFriendsStaffBorrowed(int userId) {
  takeButtonAway(user.friends.getUserInfoBean(userId), &UserInfoBean::couldBorrowStaff);
}
void PlayerHelp::setFriendsWorkRequested(int userId) {
  takeButtonAway(user.friends.getUserInfoBean(userId), &UserInfoBean::couldRequestWork);
}

// Despite their names, the two "available" sums below count what was used.
int PlayerHelp::getBorrowTimeRemain() const {
  // Example: with a limit of 5 and 2 girls borrowed, 3 remain. checkAllHandleStatus takes the
  // button away once this falls below 1.
  return user.gameData->getBorrowLimit() - user.getUserStatus()->borrow_staff_available_sum;
}

int PlayerHelp::getFreeFlowerSum() const {
  const UserBean& me = user.ownPlayer();
  // The free flowers come from the row of the player's VIP level, less those already sent: 3 free
  // and 1 sent leave 2. The level is used as an index, so the table needs a row for it.
  return VIP::datas[me.getVipLevel()]->FreeFlower - me.getUserStatus()->send_free_flower_available_sum;
}

// ---- borrowing girls from this player

static bool carriesGirl(const Mail& mail, int64_t uid) {
  // A mail may have no attachment, and an attachment no girl, so each is checked before the next
  // is read.
  return mail.attachment && mail.attachment->staff && mail.attachment->staff->uid == uid;
}

static bool asksToBorrow(const Mail& mail, int64_t uid) {
  return mail.type == Mail::TYPE_SYSTEM_BORROW_STAFF && carriesGirl(mail, uid);
}

bool PlayerHosting::couldBorrow() const {
  // The wait must be strictly over: at exactly the refresh time the answer is still false.
  return ServerTime::now() - user.gameData->lastRequestBorrowStaffTime > Statics::BORROW_STAFF_REFRESH_TIME;
}

// Two things stand in the way: a recent loan of this girl, and a recent mail that asks for her.
// The two have different waiting times.
bool PlayerHosting::staffCouldBeBorrow(int64_t uid) const {
  const int64_t now = ServerTime::now();
  const auto girl = user.girls.getStaff(uid);
  // A girl who isn't found skips this check, and the mails alone decide.
  if (girl && now - girl->bean->borrowTime < Statics::BORROW_SAME_STAFF_REFRESH_TIME) return false;
  return !anyWith(user.mail.borrowAndRequestMails, [=](auto& shown) {
    return asksToBorrow(*shown.mail, uid) && now - shown.mail->time < Statics::BORROW_STAFF_REFRESH_TIME;
  });
}

// Returns the first matching mail whatever its age, whereas staffCouldBeBorrow ignores mails that
// are past the refresh time.
Ref<Mail> PlayerHosting::getBorrowMail(int64_t uid) const {
  const auto found =
      firstRow(user.mail.borrowAndRequestMails, [=](auto& shown) { return asksToBorrow(*shown.mail, uid); });
  return found ? found->mail : nullptr;
}

// ---- part-time work

Ref<PomWork> PlayerHelp::getWorkBeansByStaffUid(int64_t staffuid) const {
  return firstRow(workRequests, [=](auto& work) { return work.staff_uid == staffuid; });
}

void PlayerHelp::setRequestWorkStaffStatus(const List<Ref<Mail>>& mails) {
  for (const auto& mail : mails) {
    // Matches the girl in the mail's attachment by uid. A mail without a girl, or with one whom
    // the player doesn't have, is passed over.
    const auto girl = firstRow(user.girls.staffList, [&](auto& girl) { return carriesGirl(*mail, girl.getUid()); });
    if (!girl) continue;
    girl->setWorkType(UserStaff::TYPE_REQUESTING_WORK);
    // The view keeps the mail, so the request can be reached from the girl. If several mails carry
    // her, the last one stays.
    girl->requestMail = mail;
  }
}

void PlayerHelp::removeWorkBean(int furniture_y) {
  // Only a job that was agreed to is taken out; another job at the same place stays in the list.
  workBeans.remove(firstRow(workBeans, [=](auto& work) { return work.furniture_y == furniture_y && work.isAgree(); }));
}

// Finds the first job at this place whether or not it was agreed to, unlike removeWorkBean.
Ref<PomWork> PlayerHelp::getPomWorkbyPlaceY(int furniture_y) const {
  return firstRow(workBeans, [=](auto& work) { return work.furniture_y == furniture_y; });
}

}  // namespace game
