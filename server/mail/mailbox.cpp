// A player's mails: fetching, reading, answering and claiming them. A mail that is settled is kept until the player's
// game has been told so.
#include <set>

#include "defs/numbers/pellix_static.h"
#include "defs/rows/global.h"
#include "defs/rules/furniture_traits.h"
#include "model/beans/lists.h"
#include "model/beans/people/user.h"
#include "model/booking/mail.h"
#include "protocol/mail.h"
#include "protocol/pushes.h"
#include "server/core/item_storage.h"
#include "server/mail/mail.h"
#include "server/service/posts.h"

namespace game::server {

static constexpr int64_t kMailIsKept = 30 * kDay;  // unless it has unclaimed items

static bool isApplicationOpen(const Mail& mail) {
  return anyWith(worksAt(mail.to_user_id), [&](auto& work) { return work.mail_id == mail.uuid && !work.agree; });
}

static void age(Mail& mail) {
  if (!mail.isVisible() || holdsItems(mail)) return;
  if (mail.type == Mail::TYPE_SYSTEM_REQUEST_WORK && !isApplicationOpen(mail))
    mail.status = Mail::STATUS_REQUEST_CANCELLED;
  else if (hasLapsed(mail) || Clock::now() > mail.time + kMailIsKept)
    mail.status = Mail::STATUS_DELETED;
}

// Null if the mail is gone, or belongs to somebody else.
static Ref<Mail> mailOf(const Account& account, const std::string& uuid) {
  const Ref<Mail> mail = mails.find(uuid);
  if (!mail || mail->to_user_id != account.id) return nullptr;
  age(*mail);
  return mail;
}

void addSocialPoints(Account& account) {
  const int points = GlobalDef::getValue("SERVER_SOCIAL_POINTS_VALUE");
  account.data->addSocialPt(points);
  account.user().social_week += points;
}

template <class Reply>
static void putInto(Reply& reply, const Granted& granted) {
  reply.rewards.addAll(granted.rewards);
  reply.furnitures.addAll(granted.furnitures);
  reply.staffs.addAll(granted.staffs);
}

// ---- fetching and reading

// Sends the newest 200 mails. For the others the game gets the notice of new mail, and asks again. Mails for the
// storage tab wait here while the tab is full.
static void listMails(Account& account, AllMailRequest& request, AllMailResponse& reply) {
  constexpr int mostAtOnce = 200;
  reply.status = Array<int>(request.excepts.size());
  std::set<std::string> known;
  for (int i = 0; i < request.excepts.size(); ++i) {
    const Ref<Mail> mail = mailOf(account, request.excepts[i]);
    reply.status[i] = mail ? mail->status : Mail::STATUS_DELETED;
    known.insert(request.excepts[i]);
  }
  int stored = 0;
  for (const Ref<Mail>& mail : mails.list({"to", account.id}, {.lowestFirst = true})) {
    age(*mail);
    if (!mail->isVisible()) {
      mails.remove(mail->uuid);
      continue;
    }
    const bool isOverflow = mail->type == Mail::TYPE_REWARD_OVERFLOW;
    if (isOverflow) ++stored;
    const bool mustWait = isOverflow && stored > PellixStatic::MAIL_MAX_LENGTH;
    if (!mustWait && !known.contains(mail->uuid)) reply.mails.add(mail);
  }
  if (reply.mails.size() > mostAtOnce) sendPush(account, notice(X11309Response::MAIL));
  while (reply.mails.size() > mostAtOnce) reply.mails.removeAt(0);
  reply.flowers = account.user().flower;
}

static void readMails(Account& account, ReadMailRequest& request, ReadMailResponse&) {
  for (const std::string& uuid : request.uuids)
    if (const Ref<Mail> mail = mailOf(account, uuid)) mail->setRead();
}

// ---- answering and deleting

static bool isAnswerTo(const Mail& mail, int status) {
  switch (mail.type) {
    case Mail::TYPE_SYSTEM_BORROW_STAFF:
      return status == Mail::STATUS_BORROW_ACCEPTED || status == Mail::STATUS_BORROW_REFUSED;
    case Mail::TYPE_SYSTEM_REQUEST_WORK:
      return status == Mail::STATUS_REQUEST_ACCEPTED || status == Mail::STATUS_REQUEST_REFUSED;
    default: return status == Mail::STATUS_DELETED && !holdsItems(mail);
  }
}

static Granted answerMail(Account& account, Mail& mail, int status) {
  need(isAnswerTo(mail, status), Response::FAILED);
  Granted thanks;
  switch (status) {
    case Mail::STATUS_BORROW_ACCEPTED: thanks = lend(account, mail); break;
    case Mail::STATUS_BORROW_REFUSED: declineToLend(account, mail); break;
    case Mail::STATUS_REQUEST_REFUSED: turnDownWork(account, mail.counterRow()); break;
    case Mail::STATUS_REQUEST_ACCEPTED: agreeToWork(account, mail.counterRow()); addSocialPoints(account);
  }
  mail.status = status;
  bookAnswer(account, mail);
  return thanks;
}

static void changeStatus(Account& account, UpdateMailStatusRequest& request, UpdateMailStatusResponse& reply) {
  using Reply = UpdateMailStatusResponse;
  Mail& mail = need(mailOf(account, request.uuid), Reply::STATUS_MAIL_NOT_EXIST);
  need(mail.status != Mail::STATUS_DELETED, Reply::STATUS_MAIL_NOT_EXIST);
  need(mail.status != Mail::STATUS_REQUEST_CANCELLED, Reply::STATUS_REQUEST_CANCELLED);
  need(mail.isVisible(), Reply::STATUS_ALREADY_CHANGED);
  putInto(reply, answerMail(account, mail, request.status));
  reply.socialPt = account.user().socialPt;
}

// If one request was cancelled meanwhile, the others are answered all the same, and the game is told to fetch its mails
// again.
static void changeStatuses(Account& account, BatchUpdateMailStatusRequest& request,
                           BatchUpdateMailStatusResponse& reply) {
  need(request.uuids.size() == request.allStatus.size());
  Batch answers;
  for (int i = 0; i < request.uuids.size(); ++i) {
    const Ref<Mail> mail = mailOf(account, request.uuids[i]);
    const int status = request.allStatus[i];
    const bool isAnswered =
        mail && mail->isVisible() && answers.book([&] { putInto(reply, answerMail(account, *mail, status)); });
    if (!isAnswered && status != Mail::STATUS_DELETED) reply.refusedUuids.add(request.uuids[i]);
  }
  if (!reply.refusedUuids.empty()) sendPush(account, notice(X11309Response::MAIL));
  reply.socialPt = account.user().socialPt;
}

// ---- claiming

// If none of the items fits, returns the code for the store that is full.
static std::optional<int> lackOfRoom(Account& account, const Items& items) {
  using Reply = GetMailRewardResponse;
  const auto fits = [&](const Item& item) { return roomFor(account, item.type, item.id) > 0; };
  if (items.empty() || std::ranges::any_of(items, fits)) return std::nullopt;
  if (items.front().type == Statics::TYPE_STAFF) return Reply::ERROR_STAFF_OUT_OF_LIMIT;
  return isFurniture(items.front().type) ? Reply::ERROR_FURNITURE_OUT_OF_LIMIT : Reply::ERROR_ITEM_OUT_OF_LIMIT;
}

// Items that don't fit are mailed to the storage tab, because a mail can contain more than the whole store holds.
static Granted unpack(Account& account, Mail& mail, const Items& items) {
  bookClaim(account, mail);
  return grant(account, items);
}

static void claimMail(Account& account, GetMailRewardRequest& request, GetMailRewardResponse& reply) {
  using Reply = GetMailRewardResponse;
  Mail& mail = need(mailOf(account, request.uuid), Reply::STATUS_MAIL_NOT_EXIST);
  need(mail.isVisible(), Reply::STATUS_MAIL_NOT_EXIST);
  need(mail.hasClaimableItems(), Response::FAILED);
  need(holdsItems(mail), Reply::STATUS_ALREADY_CHANGED);
  const Items items = drawn(mail.attachment->reward);
  if (const auto code = lackOfRoom(account, items)) refuse(*code);
  putInto(reply, unpack(account, mail, items));
}

// The game takes the items in the reply whatever its code. So they are filled in last, when nothing can be refused any
// more.
static void claimMails(Account& account, BatchGetMailRewardRequest& request, BatchGetMailRewardResponse& reply) {
  Granted all;
  List<std::string> claimed;
  for (const std::string& uuid : request.uuids) {
    const Ref<Mail> mail = mailOf(account, uuid);
    if (!mail || !holdsItems(*mail)) continue;
    const Items items = drawn(mail->attachment->reward);
    if (const auto code = lackOfRoom(account, items)) {
      reply.code = *code;
      continue;
    }
    putInto(all, unpack(account, *mail, items));
    claimed.add(uuid);
  }
  putInto(reply, all);
  reply.deleteMailIds = claimed;
}

static const Answers mailbox = {serve(listMails),      serve(readMails), serve(changeStatus),
                                serve(changeStatuses), serve(claimMail), serve(claimMails)};

}  // namespace game::server
