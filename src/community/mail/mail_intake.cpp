// Fetches mail. The device keeps a copy of all mails, so that the server only sends new ones.
#include "api/activity.h"
#include "api/friends.h"
#include "api/pop_ups.h"
#include "api/progress.h"
#include "api/staff_work.h"
#include "api/visits.h"
#include "common/codecs.h"
#include "common/installation.h"
#include "common/logger.h"
#include "community/mail/mail_requests.h"
#include "community/mail/mailbox.h"
#include "defs/server_time.h"
#include "device/sound_eventer.h"
#include "model/beans/lists.h"
#include "model/beans/tasks/jobs.h"
#include "protocol/mail.h"
#include "restaurant/scene/posts.h"
#include "text/names/general.h"
#include "wire/data_base.h"

namespace game::NetSender {

static List<Ref<Mail>> mailsIn(std::initializer_list<MailList> drawers) {
  List<Ref<Mail>> mails;
  for (const MailList& drawer : drawers)
    for (const Ref<MailBean>& shown : drawer) mails.add(shown->mail);
  return mails;
}

// ---- the device's copy

static DataBase mailFile() {
  DataBase file(PellixStatic::mainArchivePath + std::to_string(user->getUserId()) + "/", "userMailsV110");
  file.setAntiCrack(true);
  return file;
}

void saveLocalMails() {
  guarded("saving the mails", [] {
    const auto all = make<UserMailBean>(
        0, mailsIn({user->mail.systemMails, user->mail.borrowAndRequestMails, user->mail.userMails}));
    Logger::Log("保存本地邮件：" + std::to_string(all->userMails.size()));
    const Array<byte> bytes = all->getData();
    if (bytes.isNull()) return;
    DataBase file = mailFile();
    file.putByteArray(bytes);
    file.storeRec();
  });
}

// Returns null if the file is damaged. If its end is missing, it isn't read at all: each incomplete record would log an
// error.
static Ref<UserMailBean> mailsKeptIn(const DataBase& file) {
  const Array<byte> stored = file.getRec();
  const auto length = size_t(std::max(stored.size() - DataBase::kChecksumLength, 0));
  if (!viewOf(stored).substr(0, length).ends_with(char(SerializableBean::TYPE_END))) return nullptr;
  JavaReader in = file.getDataInputStream();
  const auto kept = make<UserMailBean>();
  kept->read(in);
  return in.hasErrors ? nullptr : kept;
}

// If the file is damaged, nothing is lost: the server sends all mails that the device doesn't have.
void loadLocalMails() {
  const DataBase file = mailFile();
  if (!file.exists()) return;
  const Ref<UserMailBean> kept = mailsKeptIn(file);
  if (!kept) return Logger::LogE("the saved mails are damaged, and are fetched anew");
  const int64_t now = ServerTime::now();
  user->mail.addMails(
      rowsWith(kept->userMails, [=](auto& mail) { return mail.isVisible() && !mail.isExpiredRequest(now); }));
}

// ---- fetching

// Updates the states of known mails.
static void takeStates(const List<Ref<Mail>>& held, const Array<int>& states) {
  bool anyCalledOff = false;
  List<std::string> read;
  for (int i = 0; i < std::min(held.size(), states.size()); ++i) {
    if (states[i] == Mail::STATUS_UNREAD && held[i]->status == Mail::STATUS_READ) {
      read.add(held[i]->uuid);  // the player may have read it since the server wrote this
      continue;
    }
    held[i]->status = states[i];
    const bool isGone = states[i] == Mail::STATUS_REQUEST_CANCELLED || states[i] == Mail::STATUS_DELETED;
    if (isGone) user->mail.removeMail(held[i]->uuid);
    // If the friend already offers another girl, the server has deleted the application that was called off.
    anyCalledOff |= isGone && held[i]->type == Mail::TYPE_SYSTEM_REQUEST_WORK;
  }
  reportRead(read);
  if (anyCalledOff) sendGetWorkList({});
}

void sendMailList() {
  const List<Ref<Mail>> held = mailsIn({user->mail.systemMails, user->mail.borrowAndRequestMails});
  const auto request = make<AllMailRequest>();
  for (const Ref<Mail>& mail : held) request->excepts.add(mail->uuid);
  ask(request, [=](AllMailResponse& reply) {
    if (reply.code != Response::SUCCESS) return Logger::Log("同步邮件出错");
    takeStates(held, reply.status);
    user->setFlower(reply.flowers);
    if (!reply.mails.empty()) getNewMails(reply.mails);
  });
}

// ---- effects of new mails

static void beginShift(StaffBean& girl, int64_t since) {
  if (ServerTime::now() < since + PellixStatic::WORK_ING_TIME)
    girl.setWorkType(UserStaff::TYPE_OUTSOURCING, since);
  else if (girl.getWorkType() == UserStaff::TYPE_OUTSOURCING)
    girl.setWorkType(UserStaff::TYPE_REST);
  const Ref<PomWork> work = firstRow(user->help.getWorkRequests(),
                                     [&](auto& asked) { return asked.staff_uid == girl.getUid() && !asked.isAgree(); });
  if (!work) return;
  work->agree = true;
  work->agree_time = since;
  Posts::timeShift(work);
  Applications::showShift(*work);
}

// Handles the reply to a girl's application for work. A device that fetches mail for the first time also gets replies
// to earlier applications, which are ignored.
static void takeAnswerToApplication(const Ref<Mail>& mail) {
  if (!mail->attachment->staff) return;
  const Ref<StaffBean> girl = user->girls.getStaff(mail->attachment->staff->uid);
  if (!girl) return Logger::Log("注意打工找不到UID！！！！！！！！");
  const Ref<PomWork> application = user->help.getWorkBeansByStaffUid(girl->getUid());
  if (application && mail->time < application->createTime) return;
  girl->requestMail = mail;
  if (mail->type == Mail::TYPE_SYSTEM_REQUEST_REPLY_ACCEPTED) return beginShift(*girl, mail->time);
  if (girl->getWorkType() == UserStaff::TYPE_REQUESTING_WORK) Posts::returnHome(girl);
  if (!application) return;
  user->help.removeWorkRequestBean(application);
  user->friends.setFriendVendingSum(application->to_user_id, 1);
  Applications::showRefusal(*application);
}

static void actOn(const List<Ref<Mail>>& mails) {
  const auto countOf = [&](int type) { return countWith(mails, [=](auto& mail) { return mail.type == type; }); };
  const auto report = [](int monitor, int count) {
    if (count > 0) reportAction(monitor, count);
  };
  for (const Ref<Mail>& mail : mails) {
    if (mail->type == Mail::TYPE_SYSTEM_REQUEST_WORK) Applications::note(*mail);
    if (mail->type == Mail::TYPE_SYSTEM_REWARD && mail->getExtraInfo("CONTEST_TOP_ONE", "0") != "0")
      guarded("the contest's ranking", [] { send_Contest_GetRank(nullptr, {}); });
  }
  report(Monitor::invitationsAnswered, countOf(Mail::TYPE_SYSTEM_INVITE_FRIEND_REPLY));
  report(Monitor::applicationsAccepted, countOf(Mail::TYPE_SYSTEM_REQUEST_REPLY_ACCEPTED));
  if (countOf(Mail::TYPE_SYSTEM_BORROW_REPLY_ACCEPTED) > 0) sendGetBorrowedStaff(user->getUserId());
  for (const Ref<Mail>& mail : mails)
    if (mail->type == Mail::TYPE_SYSTEM_REQUEST_REPLY_ACCEPTED || mail->type == Mail::TYPE_SYSTEM_REQUEST_REPLY_REFUSED)
      takeAnswerToApplication(mail);
}

void getNewMails(const List<Ref<Mail>>& mails) {
  Logger::Log("读取到邮件" + std::to_string(mails.size()));
  if (user->mail.addMails(mails)) {
    SoundEventer::play_msg_new();
    Banners::showNotifyNoIcon(textOf(GeneralText::newMail));
  }
  saveLocalMails();
  actOn(mails);
  MailInteface::markTabs();
}

}  // namespace game::NetSender
