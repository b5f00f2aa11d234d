// The mailbox with its three lists of mails, and the comments left in the restaurant.
#include "api/avatars.h"
#include "player/mail_bean.h"
#include "player/user_bean.h"

namespace game {

static MailList listFor(const UserBean& user, const Mail& mail) {
  switch (mail.type) {
    case Mail::TYPE_USER_FRIENDS_MSG: return user.userMails;
    case Mail::TYPE_SYSTEM_BORROW_STAFF:
    case Mail::TYPE_SYSTEM_REQUEST_WORK:
    case Mail::TYPE_SYSTEM_SEND_GIFT_TO_FRIEND: return user.borrowAndRequestMails;
    default: return user.systemMails;
  }
}

bool UserBean::addMail(const Ref<Mail>& mail) {
  MailList drawer = listFor(*this, *mail);
  if (containsMail(drawer, mail)) return false;
  auto shown = make<MailBean>();
  shown->mail = mail;
  shown->avatar = takePictureOf(mail->from_user_id);
  drawer.add(shown);
  return true;
}

bool UserBean::addMails(const List<Ref<Mail>>& mails) {
  bool anyNew = false;
  for (const auto& mail : mails) anyNew |= addMail(mail);
  return anyNew;
}

void UserBean::removeMail(const std::string& uuid) {
  const auto isMeant = [uuid](auto& shown) { return shown.mail->uuid == uuid; };
  for (MailList drawer : {systemMails, userMails, borrowAndRequestMails})
    for (const auto& shown : rowsWith(drawer, isMeant)) {
      drawer.remove(shown);
      if (shown->avatar) Avatars::clear(shown->avatar);
    }
}

bool UserBean::containsMail(const MailList& list, const Ref<Mail>& mail) {
  return anyWith(list, [&](auto& shown) { return shown.mail->uuid == mail->uuid; });
}

int UserBean::getUnreadSum(const MailList& list) {
  return rowsWith(list, [](auto& shown) { return shown.mail->status == Mail::STATUS_UNREAD; }).size();
}

int UserBean::getAllUnreadMailSum() const {
  return getUnreadSum(borrowAndRequestMails) + getUnreadSum(userMails) + getUnreadSum(systemMails);
}

static int64_t latestMailTime(const MailList& list) {
  int64_t latest = 0;
  for (const auto& shown : list) latest = std::max(latest, shown->mail->time);
  return latest;
}

int64_t UserBean::getLatestUserMailTime() const {
  return std::max(latestMailTime(borrowAndRequestMails), latestMailTime(userMails));
}

int64_t UserBean::getLatestSysMailTime() const { return latestMailTime(systemMails); }

// ---- comments

List<Ref<Message>> UserBean::addMessageList(const Ref<UserMessageBean>& bean) {
  return messageBean->addMsg(bean->messageList);
}

List<std::string> UserBean::getCurrMsgUUIDs() const {
  List<std::string> uuids;
  for (const auto& message : messageBean->messageList) uuids.add(message->uuid);
  return uuids;
}

}  // namespace game
