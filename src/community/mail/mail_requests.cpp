#include "community/mail/mail_requests.h"

#include "api/feedback.h"
#include "api/friends.h"
#include "api/pop_ups.h"
#include "api/visits.h"
#include "common/logger.h"
#include "community/mail/mailbox.h"
#include "defs/server_time.h"
#include "model/beans/lists.h"
#include "model/beans/server.h"
#include "model/booking/mail.h"
#include "protocol/mail.h"
#include "protocol/servers.h"
#include "text/lan.h"
#include "text/names/community.h"

namespace game::NetSender {

template <class Reply>
static void takeContents(const Reply& reply) {
  addGoods(reply.furnitures, reply.costumes, reply.staffs);
  showNewGirls(reply.staffs);
  addReward(reply.rewards);
  if (!reply.rewards.empty()) UIHelp::showReward(reply.rewards, "");
}

static void keepStatus(Mail& mail, int status) {
  mail.status = status;
  saveLocalMails();
}

static List<std::string> uuidsOf(const List<Ref<Mail>>& mails) {
  List<std::string> uuids;
  for (const Ref<Mail>& mail : mails) uuids.add(mail->uuid);
  return uuids;
}

// ---- sending

// A player whom the receiver has blocked shouldn't notice it. So this is sent all the same: the server counts it and
// reports success, but the receiver gets nothing.
void sendSendMail(const Ref<Mail>& mail, bool isBlocked, callbackInt callInt) {
  const auto request = make<SendMailRequest>();
  request->mail = mail;
  request->isBlocked = isBlocked;
  ask(request, visibleAtOnce, [=](SendMailResponse& reply) {
    if (!accepted(reply, {{Response::FAILED, textOf(VisitText::girlIsTaken)}})) return callBack(callInt, reply.code);
    callBack(callInt, Callback::SUCCESS);
    user->setSocial(reply.socialPt);
    if (mail->type == Mail::TYPE_SYSTEM_BORROW_STAFF && PlayerFriends::isDeveloperAccount(mail->to_user_id)) {
      user->mail.addMail(reply.response);
      sendGetBorrowedStaff(user->getUserId());
      MailInteface::refulshMail();
      saveLocalMails();
    }
  });
}

// ---- answering and deleting

static void followAnswer(Mail& mail, int status) {
  mail.status = status;
  if (status == Mail::STATUS_REQUEST_ACCEPTED) Applications::accept(mail);
  if (status == Mail::STATUS_REQUEST_REFUSED) Applications::withdraw(mail);
  bookAnswer(*user, mail);
}

// Handles a refusal. Returns the code for the callback.
static int takeRefusedChange(Mail& mail, int status, const UpdateMailStatusResponse& reply) {
  using Reply = UpdateMailStatusResponse;
  switch (reply.code) {
    case Reply::STATUS_ALREADY_CHANGED:
      explain(reply, textOf(MailText::notUpdated));
      keepStatus(mail, status);
      break;
    case Reply::STATUS_MAIL_NOT_EXIST:
      keepStatus(mail, Mail::STATUS_DELETED);
      explain(reply, textOf(mail.type == Mail::TYPE_SYSTEM_REQUEST_WORK ? MailText::calledOff : MailText::isGone));
      break;
    case Reply::STATUS_REQUEST_CANCELLED:
      keepStatus(mail, Mail::STATUS_REQUEST_CANCELLED);
      explain(reply, textOf(MailText::calledOff));
      Applications::withdraw(mail);
      break;
    case Reply::STATUS_REQUEST_FAILED:
      explain(reply, textOf(MailText::takingsWait));
      saveLocalMails();
      break;
    case Response::FAILED: explain(reply, textOf(MailText::notUpdated)); break;
    default: return reply.code;
  }
  return Callback::FAILED;
}

void sendUpdateMailStatus(const Ref<Mail>& mail, int status, callbackInt callInt) {
  const auto request = make<UpdateMailStatusRequest>();
  request->uuid = mail->uuid;
  request->status = status;
  request->type = mail->type;
  ask(request, [=](UpdateMailStatusResponse& reply) {
    if (reply.code != Response::SUCCESS) return callBack(callInt, takeRefusedChange(*mail, status, reply));
    followAnswer(*mail, status);
    saveLocalMails();
    callBack(callInt, Callback::SUCCESS);
    if (status == Mail::STATUS_REQUEST_ACCEPTED) UIHelp::showToast("已同意好友的打工请求");
    if (status == Mail::STATUS_REQUEST_REFUSED) UIHelp::showToast("已拒绝好友的打工请求。");
    user->setSocial(reply.socialPt);
    takeContents(reply);
  });
}

void sendBatchUpdateMailStatus(const List<Ref<Mail>>& mails, const List<int>& allStatus, callbackInt callInt) {
  const auto request = make<BatchUpdateMailStatusRequest>();
  request->uuids = uuidsOf(mails);
  request->allStatus = allStatus;
  ask(request, Busy{.delayTime = 0, .lastTime = 15'000}, [=](BatchUpdateMailStatusResponse& reply) {
    if (reply.code == Response::SUCCESS) {
      for (int i = 0; i < mails.size(); ++i) {
        const bool isRefused = reply.refusedUuids.contains(mails[i]->uuid);
        followAnswer(*mails[i], isRefused ? Mail::STATUS_REQUEST_CANCELLED : allStatus[i]);
      }
      saveLocalMails();
      callBack(callInt, Callback::SUCCESS);
      user->setSocial(reply.socialPt);
      takeContents(reply);
    }
    MailInteface::refulshMail();
  });
}

// ---- claiming

static bool isClaimGranted(const Response& reply) {
  using Reply = GetMailRewardResponse;
  std::map<int, std::string> toasts = {{Response::FAILED, textOf(MailText::notUpdated)}};
  for (int code = Reply::ERROR_FURNITURE_OUT_OF_LIMIT; code <= Reply::ERROR_STAFF_OUT_OF_LIMIT; ++code)
    toasts[code] = Lan::vipLimitOut[code];
  return accepted(reply, toasts);
}

void sendGetMailReward(const Ref<Mail>& mail, callbackInt callInt) {
  const auto request = make<GetMailRewardRequest>();
  request->uuid = mail->uuid;
  request->status = Mail::STATUS_REWARD_OBTAINED;
  ask(request, upToTenSeconds, [=](GetMailRewardResponse& reply) {
    if (reply.code == GetMailRewardResponse::STATUS_ALREADY_CHANGED) {
      keepStatus(*mail, mail->statusAfterClaim());
      return explain(reply, "这封邮件里的东西已经领过了");
    }
    if (reply.code == GetMailRewardResponse::STATUS_MAIL_NOT_EXIST) {
      if (mail->type == Mail::TYPE_SYSTEM_REQUEST_WORK) UIHelp::showToast(textOf(MailText::calledOff));
      keepStatus(*mail, Mail::STATUS_DELETED);
      if (mail->type != Mail::TYPE_SYSTEM_SEND_GIFT_TO_FRIEND) return explain(reply, textOf(MailText::isGone));
      sendMailList();  // usually the gift is now in a new mail, together with another one from the same friend
      return explain(reply, "这封信刚刚有了变化，再看一眼吧");
    }
    if (!isClaimGranted(reply)) return;
    bookClaim(*user, *mail);
    takeContents(reply);
    callBack(callInt, Callback::SUCCESS);
    saveLocalMails();
  });
}

static void markClaimed(const List<Ref<Mail>>& mails, const List<std::string>& claimed) {
  if (claimed.empty()) Logger::Log("没有拿到奖励");
  for (const std::string& uuid : claimed) {
    if (const Ref<Mail> mail = firstRow(mails, [&](auto& sent) { return sent.uuid == uuid; }))
      bookClaim(*user, *mail);
    else
      Logger::Log("没有通过uuid找到对应的邮件");
  }
}

void sendBatchGetMailReward(const List<Ref<Mail>>& mails, callbackInt callInt) {
  const auto request = make<BatchGetMailRewardRequest>();
  request->uuids = uuidsOf(mails);
  ask(request, Busy{.delayTime = 0, .lastTime = 30'000}, [=](BatchGetMailRewardResponse& reply) {
    markClaimed(mails, reply.deleteMailIds);
    takeContents(reply);
    saveLocalMails();
    if (reply.code == Response::FAILED) Logger::Log("无法更新邮件状态");
    callBack(callInt, isClaimGranted(reply) ? Callback::SUCCESS : Callback::FAILED);
  });
}

// ---- reading

void sendReadMail(const MailList& mails) {
  List<std::string> read;
  for (const Ref<MailBean>& shown : mails) {
    if (shown->mail->status != Mail::STATUS_UNREAD) continue;
    shown->mail->setRead();
    read.add(shown->mail->uuid);
  }
  reportRead(read);
}

void reportRead(const List<std::string>& uuids) {
  if (uuids.empty()) return;
  const auto request = make<ReadMailRequest>();
  request->uuids = uuids;
  ask(request, [](ReadMailResponse& reply) {
    if (reply.code == Response::SUCCESS) saveLocalMails();
  });
}

// ---- notices

void sendGetNotice(int noticeId, callbackInt callInt) {
  const auto request = make<GetNoticeRequest>();
  request->noticeId = noticeId;
  const bool isPaging = bool(MailInteface::getMailInstance());
  ask(request, isPaging ? whileBooked : inBackground, [=](GetNoticeResponse& reply) {
    if (reply.code != Response::SUCCESS) return callBack(callInt, Callback::FAILED);
    if (MailInteface* mailbox = MailInteface::getMailInstance()) {
      mailbox->setNoticeBeanIds(reply.noticeIds);
      mailbox->setNoticeBean(reply.notice);
    }
    callBack(callInt, Callback::SUCCESS);
  });
}

void showNoticeDialog() {
  sendGetNotice(newestNotice, [](int code) {
    const MailInteface* mailbox = MailInteface::getMailInstance();
    if (code != Callback::SUCCESS || !mailbox) return;
    const NoticeBean& notice = *mailbox->noticeBean;
    if (ServerTime::now() >= notice.end_date || user->gameData->popupNoticeId >= notice.id) return;
    user->gameData->popupNoticeId = notice.id;
    UIHelp::showMail();
  });
}

}  // namespace game::NetSender
