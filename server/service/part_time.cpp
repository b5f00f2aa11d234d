// A girl applies at a friend's take-out counter. If the friend agrees, she works there for two hours, and both players
// are paid. Each of them has a record of it, because each ends it separately.
#include "defs/numbers/unlock_levels.h"
#include "defs/rows/global.h"
#include "defs/rows/shops.h"
#include "defs/rows/staff.h"
#include "engine/scene/clock.h"
#include "engine/values/texts.h"
#include "model/beans/lists.h"
#include "model/beans/people/user.h"
#include "model/player/blocks/work.h"
#include "protocol/account.h"
#include "protocol/pushes.h"
#include "protocol/visits.h"
#include "server/core/calendar.h"
#include "server/core/relations.h"
#include "server/service/posts.h"
#include "text/lan.h"
#include "text/names/staff.h"

namespace game::server {

static const Shared<PomWork> girlsAway("girl at work", [](const PomWork& work) -> Listings {
  return {{{"of", work.from_user_id}, work.createTime}};
});
static const Shared<PomWork> countersTaken("counter in use", [](const PomWork& work) -> Listings {
  return {{{"of", work.to_user_id}, work.createTime}};
});
static Key keyOfGirl(const PomWork& work) { return {work.from_user_id, work.staff_uid}; }
static Key keyOfCounter(const PomWork& work) { return {work.to_user_id, work.furniture_y}; }

static constexpr int64_t kNeighboursThink = kMinute;
static const std::string kWaitingSince = "girls have applied";  // name of a note: the time of an application

static bool hasLapsed(const PomWork& work) {
  return !work.agree && Clock::now() - work.createTime > PellixStatic::WORK_OVER_TIME_REQUEST;
}

static bool isWorkOver(const PomWork& work) {
  return work.agree && hasCome(work.agree_time + PellixStatic::WORK_ING_TIME);
}

static List<Ref<PomWork>> worksOf(int lenderId) { return girlsAway.list({"of", lenderId}, {.lowestFirst = true}); }

List<Ref<PomWork>> worksAt(int ownerId) {
  return rowsWith(countersTaken.list({"of", ownerId}, {.lowestFirst = true}),
                  [](auto& work) { return !hasLapsed(work); });
}

// Whether an applicant has to give up the counter to a newcomer who is closer to the owner. Otherwise four accounts
// would be enough to block every counter. Once the owner has agreed, the girl stays.
static bool losesPlaceTo(const PomWork& work, const Account& owner, int comerId) {
  return !work.agree && losesPlaceTo(owner, work.from_user_id, comerId);
}

List<Ref<PomWork>> worksSeenBy(int visitorId, const Account& owner) {
  List<Ref<PomWork>> seen;
  for (const Ref<PomWork>& work : owner.isOfTheTown() ? worksOf(visitorId) : worksAt(owner.id)) {
    if (work->to_user_id != owner.id || losesPlaceTo(*work, owner, visitorId)) continue;
    seen.add(make<PomWork>(*work));
    seen.last()->mail_id.clear();
  }
  return seen;
}

// Returns the owner's record of this work. Null if somebody else has the counter by now.
static Ref<PomWork> ownersRecord(const PomWork& work) {
  const Ref<PomWork> atCounter = countersTaken.find(keyOfCounter(work));
  return atCounter && atCounter->id == work.id ? atCounter : nullptr;
}

static Mail& mailAboutWork(int type, const Account& from, int to, const PomWork& work, const UserStaff& girl) {
  const Ref<Mail> mail = mailFrom(from, type, textOf(WorkText::applicationTitle));
  mail->attachment->staff = make<UserStaff>(girl);
  mail->appendExtraInfo("furniture_y", std::to_string(work.furniture_y));
  return sendMail(to, mail);
}

std::string nameOfGirl(const UserStaff& girl) { return girl.name.empty() ? StaffDef::datas[girl.id]->Name : girl.name; }

std::string requestAbout(const UserStaff& girl, const std::string& text, const Account& from, const Account& to) {
  const std::string fitting = areFriends(from, to) ? text : replaced(text, "您的好友", "店长");
  return replaced(replaced(fitting, "{1}", nameOfGirl(girl)), "{0}", from.user().nick_name);
}

// ---- the owner's answer

static void beginWork(Account& lender, PomWork& work, int64_t since) {
  for (PomWork* record : {&work, ownersRecord(work).get()}) {
    if (!record) continue;
    record->agree = true;
    record->agree_time = since;
  }
  lender.data->getStaff(work.staff_uid)->setWorkType(UserStaff::TYPE_OUTSOURCING, since);
}

static void hire(Account& owner, Account& lender, PomWork& work, int64_t since) {
  beginWork(lender, work, since);
  const UserStaff& girl = *lender.data->getStaff(work.staff_uid);
  Mail& mail = mailAboutWork(Mail::TYPE_SYSTEM_REQUEST_REPLY_ACCEPTED, owner, lender.id, work, girl);
  mail.content = nameOfGirl(girl) + "来帮忙啦，两个小时以后就送她回去。";
  mail.time = since;
}

static void endApplication(const PomWork& work, int statusOfMail) {
  if (const Ref<Mail> mail = mails.find(work.mail_id)) mail->status = statusOfMail;
  if (ownersRecord(work)) countersTaken.remove(keyOfCounter(work));
  girlsAway.remove(keyOfGirl(work));
}

void forgetPartTimeWork(const Account& lender, int64_t girl) {
  if (const Ref<PomWork> work = girlsAway.find({lender.id, girl}))
    endApplication(*work, Mail::STATUS_REQUEST_CANCELLED);
}

static Ref<PomWork> needApplication(const Account& owner, int row) {
  const PomWork& atCounter = need(countersTaken.find({owner.id, row}), "这份打工申请已经撤回了。");
  need(!atCounter.agree && !hasLapsed(atCounter), "这份打工申请已经撤回了。");
  return girlsAway.find(keyOfGirl(atCounter));
}

void agreeToWork(Account& owner, int row) {
  const Ref<PomWork> work = needApplication(owner, row);
  hire(owner, need(player(work->from_user_id)), *work, Clock::now());
}

// Ends the application, and sends the girl home. The mail also tells this to the lender's game.
static void sendBack(Account& lender, const Account& owner, const Ref<PomWork>& work, int statusOfMail,
                     const std::string& words) {
  UserStaff& girl = *lender.data->getStaff(work->staff_uid);
  endApplication(*work, statusOfMail);
  setWork(lender, girl, UserStaff::TYPE_REST);
  mailAboutWork(Mail::TYPE_SYSTEM_REQUEST_REPLY_REFUSED, owner, lender.id, *work, girl).content =
      filled(words, nameOfGirl(girl));
}

// If another player's girl already waits at the counter, either she has to give it up, or the newcomer is refused.
static void needFreeCounter(const Account& owner, int row, int comerId) {
  const Ref<PomWork> taken = firstRow(worksAt(owner.id), [=](auto& work) { return work.furniture_y == row; });
  if (!taken) return;
  need(losesPlaceTo(*taken, owner, comerId), X11601Response::ERROR_PLACE_TAKEN);
  sendBack(need(player(taken->from_user_id)), owner, girlsAway.find(keyOfGirl(*taken)), Mail::STATUS_REQUEST_CANCELLED,
           "{0}等的位置让给了店主的好友，先回店里了。");
}

void turnDownWork(Account& owner, int row) {
  const Ref<PomWork> work = needApplication(owner, row);
  sendBack(need(player(work->from_user_id)), owner, work, Mail::STATUS_REQUEST_REFUSED, "这次不用麻烦{0}了，谢谢！");
}

static void callOff(const PomWork& work) {
  endApplication(work, Mail::STATUS_REQUEST_CANCELLED);
  sendPush(work.to_user_id, notice(X11309Response::MAIL));  // the application is still in the owner's mailbox
}

// Cancels the applications of a player who deletes the account: nobody is left who would fetch these girls home.
static void callOffApplications(const Account& lender) {
  for (const Ref<PomWork>& work : worksOf(lender.id))
    if (!work->agree) callOff(*work);
}

// For an owner who deletes the account: nobody is left who could answer the applications.
static void sendApplicantsHome(Account& owner) {
  for (const Ref<PomWork>& atCounter : worksAt(owner.id)) {
    Account* lender = playerIfReadable(atCounter->from_user_id);
    const Ref<PomWork> work = girlsAway.find(keyOfGirl(*atCounter));
    if (lender && work && !work->agree)
      sendBack(*lender, owner, work, Mail::STATUS_REQUEST_CANCELLED, "那家店关门了，{0}先回店里了。");
  }
}

// Neighbours agree after a minute. Applications that a player doesn't answer expire.
static void followApplications(Account& account) {
  if (!account.note(kWaitingSince) || Clock::now() < account.note(kWaitingSince) + kNeighboursThink) return;
  account.notes.erase(kWaitingSince);
  for (const Ref<PomWork>& work : worksOf(account.id)) {
    if (work->agree) continue;
    if (residentOf(work->to_user_id) && Clock::now() >= work->createTime + kNeighboursThink) {
      hire(*player(work->to_user_id), account, *work, work->createTime + kNeighboursThink);
    } else if (hasLapsed(*work)) {
      const Account* owner = playerIfReadable(work->to_user_id);
      sendBack(account, owner ? *owner : account, work, Mail::STATUS_REQUEST_CANCELLED,
               "{0}等了一整天也没有等到回复，先回店里了。");
    } else {
      account.notes.emplace(kWaitingSince, residentOf(work->to_user_id) ? work->createTime : Clock::now());
    }
  }
}

// ---- the player who sends a girl

static Ref<PomWork> newWork(int id, const Account& lender, const UserStaff& girl, const Account& owner,
                            const StorageFurniture& counter) {
  auto work = make<PomWork>();
  work->id = id;
  work->createTime = Clock::now();
  work->from_user_id = lender.id;
  work->from_nickname = lender.user().nick_name;
  work->to_user_id = owner.id;
  work->to_nickname = owner.user().nick_name;
  work->furniture_uid = counter.uid;
  work->furniture_id = counter.id;
  work->furniture_y = counter.tileY;
  work->staff_uid = girl.uid;
  work->staff_id = girl.id;
  work->staff_awaking = girl.wakeup;
  work->staff_c_head_id = girl.headwearId;
  work->staff_c_dress_id = girl.clothId;
  work->staff_c_face_id = girl.facewearId;
  return work;
}

// At the town's counters girls of all players can work at the same time. So there is no record for these counters,
// which would keep others out.
void applyAtCounter(Account& lender, UserStaff& girl, Account& owner, const StorageFurniture& counter) {
  setWork(lender, girl, UserStaff::TYPE_REQUESTING_WORK);
  PomWork& work = girlsAway.put({lender.id, girl.uid}, newWork(girlsAway.nextId(), lender, girl, owner, counter));
  if (owner.role() == Role::guide) return beginWork(lender, work, Clock::now());
  lender.notes.emplace(kWaitingSince, Clock::now());
  if (owner.isOfTheTown()) return;

  // Earlier applications to this owner were cancelled or answered. Removes their mails.
  mails.keepOnly({"of a kind", owner.id, lender.id, Mail::TYPE_SYSTEM_REQUEST_WORK}, 0);
  Mail& mail = mailAboutWork(Mail::TYPE_SYSTEM_REQUEST_WORK, lender, owner.id, work, girl);
  mail.content = requestAbout(girl, textOf(WorkText::application), lender, owner);
  work.mail_id = mail.uuid;
  countersTaken.put(keyOfCounter(work), make<PomWork>(work));
}

static void applyForWork(Account& account, X11601Request& request, X11601Response& reply) {
  using Reply = X11601Response;
  need(account.level() >= PellixStatic::LOCK_LV_DOWORK && request.toUserId != account.id, "现在不能派她去那里打工。");
  Account& owner = needAccount(request.toUserId);
  need(owner.role() != Role::showroom, Reply::ERROR_SHOWROOM);
  need(!hasBlocked(owner, account.id), Reply::ERROR_PLACE_TAKEN);  // a blocked player must not notice
  const StorageFurniture& counter =
      needPlaced(owner, need(request.targetFurniture, "这个外卖窗口已经不在了。").uid, Statics::TYPE_VENDING);
  UserStaff& girl = need(account.data->getStaff(request.staffUid), Reply::ERROR_STAFF_BUSY);
  need(isAtHome(girl), Reply::ERROR_STAFF_BUSY);
  const auto hasAGirlThere = [&](auto& work) { return work.to_user_id == owner.id && !isWorkOver(work); };
  need(!anyWith(worksOf(account.id), hasAGirlThere), Reply::ERROR_APPLIED_ALREADY);
  needFreeCounter(owner, counter.tileY, account.id);
  useUp(*account.data->workBlock->times, VIP::datas[account.data->getVipLevel()]->VendingNumber, Reply::ERROR_NO_TIMES);
  --account.user().userStatus->request_work_available_sum;
  account.data->myHandleAction->addRec(
      make<HandleAction>(HandleAction::HANDLE_REQUEST, account.id, owner.id, girl.uid));
  applyAtCounter(account, girl, owner, counter);
  reply.work = girlsAway.find({account.id, girl.uid});
}

static void callOffWork(Account& account, X11602Request& request, X11602Response& reply) {
  const Ref<PomWork> work = girlsAway.find({account.id, request.staffUid});
  need(!need(work, X11602Response::ERROR_NOT_APPLIED).agree, X11602Response::ERROR_AGREED);
  callOff(*work);
  reply.staff = account.data->getStaff(request.staffUid);
  returnToPost(account, *reply.staff);
}

// The girl comes home without a job. Then the game asks for her old post, if there is room.
static void fetchGirlHome(Account& account, X11603Request& request, X11603Response& reply) {
  const Ref<PomWork> work = girlsAway.find({account.id, request.staffUid});
  need(work && isWorkOver(*work), X11603Response::ERROR_NO_WORK);
  girlsAway.remove(keyOfGirl(*work));
  reply.staff = account.data->getStaff(request.staffUid);
  setWork(account, *reply.staff, UserStaff::TYPE_REST);
  sendMail(account.id, "打工的报酬",
           nameOfGirl(*reply.staff) + "在" + work->to_nickname + "的店里忙完啦，这是她带回来的报酬。",
           countedRewards(GlobalDef::getValueString("SERVER_WORK_WAGE_VALUE")));
}

// Ends finished work for the town's characters, who have no game that would ask for it.
static void fetchTownsGirlsHome(Account& account) {
  if (!account.isOfTheTown()) return;
  for (const Ref<PomWork>& work : worksOf(account.id)) {
    if (!isWorkOver(*work)) continue;
    girlsAway.remove(keyOfGirl(*work));
    returnToPost(account, *account.data->getStaff(work->staff_uid));
  }
}

// ---- the player who owns the counter

static void collectTakings(Account& account, X11604Request& request, X11604Response& reply) {
  const Key counter{account.id, request.furnitureUid};
  need(isWorkOver(need(countersTaken.find(counter), X11604Response::ERROR_NO_WORK)), X11604Response::ERROR_NO_WORK);
  countersTaken.remove(counter);
  reply.rewards = grant(account, countedRewards(GlobalDef::getValueString("SERVER_WORK_TAKINGS_VALUE"))).rewards;
}

static const Answers partTime = {
    serve(applyForWork),
    serve(callOffWork),
    serve(fetchGirlHome),
    serve(collectTakings),
    serve([](Account& account, X11630Request&, X11630Response& reply) { reply.workList = worksAt(account.id); }),
    when(Moment::fetched, followApplications),
    when(Moment::newDay, fetchTownsGirlsHome),
    when(Moment::deleted, sendApplicantsHome),
    when(Moment::deleted, callOffApplications),
    atLogin([](Account& account, X10102Response& reply) {
      reply.works = worksAt(account.id);
      reply.workRequests = worksOf(account.id);
    }),
};

}  // namespace game::server
