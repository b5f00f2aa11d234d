// Players can ask friends by mail to lend them a girl. The borrower gets a copy of her for a day. She herself stays at
// home.
#include "defs/numbers/statics.h"
#include "defs/rows/global.h"
#include "engine/values/texts.h"
#include "model/beans/lists.h"
#include "model/beans/people/friends.h"
#include "model/beans/people/user.h"
#include "protocol/mail.h"
#include "protocol/staff.h"
#include "server/core/relations.h"
#include "server/mail/mail.h"
#include "server/service/posts.h"
#include "text/names/community.h"

namespace game::server {

// The latest request of each player to each lender. The town's characters have no mailboxes, so this is the only record
// of requests to them.
static const Shared<Mail> loansAskedFor("loan asked for", [](const Mail& request) -> Listings {
  if (request.status != Mail::STATUS_UNREAD || !residentOf(request.to_user_id)) return {};
  return {{{"waiting", request.from_user_id}, request.time}};
});
static const Shared<UserBorrowedStaffs> borrowedGirls("borrowed girls");
static const std::string kLoanDue = "the town answers a loan";  // name of a note: when the town answers next

int64_t lastAskedToBorrow(int borrowerId, int lenderId) {
  const Ref<Mail> request = loansAskedFor.find({borrowerId, lenderId});
  return request ? request->time : 0;
}

bool hasLapsed(const Mail& request) {
  const bool isForLoan = request.type == Mail::TYPE_SYSTEM_BORROW_STAFF;
  return request.isExpiredRequest(Clock::now()) || (isForLoan && !hasAccount(request.from_user_id));
}

List<Ref<Mail>> requestsToBorrow(int lenderId) {
  return rowsWith(mails.list({"to", lenderId}), [](auto& mail) {
    return mail.type == Mail::TYPE_SYSTEM_BORROW_STAFF && mail.isVisible() && !hasLapsed(mail);
  });
}

List<Ref<UserStaff>> girlsLentTo(int borrowerId) {
  List<Ref<UserStaff>> girls = borrowedGirls.findOrAdd(borrowerId).staffs;
  removeAllWith(girls, [=](auto& girl) {
    return girl.borrowTime + Statics::BORROW_STAFF_REMAIN_TIME <= Clock::now() || !hasLoan(borrowerId, girl.uid);
  });
  return girls;
}

// ---- the lender's answer

static Ref<Mail> sendAnswer(const Account& lender, const Mail& request, int type, const std::string& content) {
  const Ref<Mail> answer = mailFrom(lender, type, request.title, content);
  answer->attachment->staff = make<UserStaff>(*request.attachment->staff);
  if (!residentOf(request.from_user_id)) sendMail(request.from_user_id, answer);
  return answer;
}

static Ref<Mail> handOver(const Account& lender, const Mail& request) {
  const int borrowerId = request.from_user_id;
  const auto likeness = make<UserStaff>(*request.attachment->staff);
  likeness->borrowTime = Clock::now();
  likeness->appendExtraInfo("userid", std::to_string(lender.id));
  likeness->setWorkType(UserStaff::TYPE_BORROWED, Clock::now());
  List<Ref<UserStaff>> girls = girlsLentTo(borrowerId);
  removeAllWith(girls, [&](auto& girl) { return girl.uid == likeness->uid; });
  girls.add(likeness);
  if (!hasLoan(borrowerId, likeness->uid)) noteLoan(borrowerId, likeness->uid);
  return sendAnswer(lender, request, Mail::TYPE_SYSTEM_BORROW_REPLY_ACCEPTED,
                    nameOfGirl(*likeness) + "这就过去帮忙，记得一天之内给她安排工作哦。");
}

Granted lend(Account& lender, const Mail& request) {
  handOver(lender, request);
  addSocialPoints(lender);
  return grant(lender, countedRewards(GlobalDef::getValueString("SERVER_LENDING_THANKS_VALUE")));
}

void declineToLend(Account& lender, const Mail& request) {
  sendAnswer(lender, request, Mail::TYPE_SYSTEM_BORROW_REPLY_REFUSED,
             "不好意思，" + nameOfGirl(*request.attachment->staff) + "今天走不开。");
}

// The neighbours' own girls don't change when they are lent: all players can borrow them at the same time.
static void letTheTownLend(Account& account) {
  if (!account.note(kLoanDue) || Clock::now() < account.note(kLoanDue)) return;
  account.notes.erase(kLoanDue);
  for (const Ref<Mail>& request : loansAskedFor.list({"waiting", account.id}, {.lowestFirst = true})) {
    if (Clock::now() < request->time + kMinute) {
      account.notes.emplace(kLoanDue, request->time + kMinute);
    } else {
      request->status = Mail::STATUS_BORROW_ACCEPTED;
      handOver(*player(request->to_user_id), *request);
    }
  }
}

// ---- asking

Ref<Mail> askToBorrow(Account& borrower, Account& lender, UserStaff& girl) {
  const Ref<Mail> request = mailFrom(borrower, Mail::TYPE_SYSTEM_BORROW_STAFF, textOf(VisitText::loanTitle),
                                     requestAbout(girl, textOf(VisitText::loanRequest), borrower, lender));
  request->to_user_id = lender.id;
  request->to_nick = lender.user().nick_name;
  request->time = Clock::now();
  request->attachment->staff = make<UserStaff>(girl);
  Mail& noted = loansAskedFor.put({borrower.id, lender.id}, make<Mail>(*request));
  if (lender.role() == Role::guide) {
    noted.status = Mail::STATUS_BORROW_ACCEPTED;
    return handOver(lender, noted);
  }
  if (lender.isOfTheTown())
    borrower.notes.emplace(kLoanDue, Clock::now() + kMinute);
  else if (!hasBlocked(lender, borrower.id))  // a blocked player must not notice, so only the mail is left out
    sendMail(lender.id, request);
  return nullptr;
}

// Refuses if the girl is taken. A player close to the lender comes before a stranger, whose request is declined by
// mail. Otherwise a few accounts could ask for all of the lender's girls.
static void needFreeGirl(Account& lender, const UserStaff& girl, int borrowerId) {
  const Reason isSpokenFor{SendMailResponse::ERROR_OTHER_REQUESTING_OR_WORKING,
                           "她已经被别的店长约走了，换一位店员吧。"};
  need(Clock::now() >= girl.borrowTime + Statics::BORROW_SAME_STAFF_REFRESH_TIME, isSpokenFor);
  for (const Ref<Mail>& request : requestsToBorrow(lender.id)) {
    const bool isFresh = Clock::now() < request->time + Statics::BORROW_STAFF_REFRESH_TIME;
    if (request->attachment->staff->uid != girl.uid || !isFresh) continue;
    need(losesPlaceTo(lender, request->from_user_id, borrowerId), isSpokenFor);
    declineToLend(lender, *request);
    request->status = Mail::STATUS_DELETED;  // the lender needn't answer it any more
  }
}

// The only mail that a game can send. The server takes only the receiver and the girl from it, and writes the text
// itself.
static void takeRequestToBorrow(Account& account, SendMailRequest& request, SendMailResponse& reply) {
  const Mail& asked = need(request.mail);
  need(asked.type == Mail::TYPE_SYSTEM_BORROW_STAFF && asked.to_user_id != account.id);
  Account& lender = needAccount(asked.to_user_id);
  need(lender.role() != Role::showroom, "这家店的店员不外借。");
  need(++account.user().userStatus->borrow_staff_available_sum <= account.data->getBorrowLimit(),
       "今天借店员的次数用完了，明天再来吧。");
  UserStaff& girl = need(lender.data->getStaff(need(need(asked.attachment).staff).uid), "她已经不在这家店了。");
  needFreeGirl(lender, girl, account.id);
  need(Clock::now() - lastAskedToBorrow(account.id, lender.id) > Statics::BORROW_STAFF_REFRESH_TIME,
       "刚刚已经向他借过店员了，等他答复吧。");

  if (const Ref<Mail> answer = askToBorrow(account, lender, girl)) reply.response = answer;
  addSocialPoints(account);
  account.data->myHandleAction->addRec(
      make<HandleAction>(HandleAction::HANDLE_BORROW, account.id, lender.id, girl.uid));
  reply.socialPt = account.user().socialPt;
}

static const Answers loans = {
    serve(takeRequestToBorrow),
    serve([](Account& account, GetBorrowedStaffRequest&, GetBorrowedStaffResponse& reply) {
      reply.bean->staffs = girlsLentTo(account.id).copy();
    }),
    when(Moment::fetched, letTheTownLend),
};

}  // namespace game::server
