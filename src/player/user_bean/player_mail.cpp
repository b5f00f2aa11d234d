// The mailbox with its three lists of mails, and the comments left in the restaurant.
#include "api/avatars.h"
#include "player/mail_bean.h"
#include "player/user_bean.h"

namespace game {

// `messageBean` is created here because the methods for comments use it without a null check.
PlayerMail::PlayerMail(UserBean& user) : messageBean(make<UserMessageBean>()), user(user) {}

// The returned list shares its content with the mailbox's own, so `addMail` fills the mailbox
// through it. Mails of types not named here go to the system mails.
static MailList listFor(const PlayerMail& mailbox, const Mail& mail) {
  switch (mail.type) {
    case Mail::TYPE_USER_FRIENDS_MSG: return mailbox.userMails;
    case Mail::TYPE_SYSTEM_BORROW_STAFF:
    case Mail::TYPE_SYSTEM_REQUEST_WORK:
    case Mail::TYPE_SYSTEM_SEND_GIFT_TO_FRIEND: return mailbox.borrowAndRequestMails;
    default: return mailbox.systemMails;
  }
}

bool PlayerMail::addMail(const Ref<Mail>& mail) {
  MailList drawer = listFor(*this, *mail);
  // Checked before the picture is requested, so that a duplicate doesn't take one.
  if (containsMail(drawer, mail)) return false;
  auto shown = make<MailBean>();
  shown->mail = mail;
  shown->avatar = user.friends.takePictureOf(mail->from_user_id);
  drawer.add(shown);
  return true;
}

bool PlayerMail::addMails(const List<Ref<Mail>>& mails) {
  bool anyNew = false;
  // `|=` still calls `addMail` after the first new mail; a short-circuiting `anyNew ||
  // addMail(mail)` would drop the rest.
  for (const auto& mail : mails) anyNew |= addMail(mail);
  return anyNew;
}

void PlayerMail::removeMail(const std::string& uuid) {
  // Captures a copy, since `uuid` may refer to a string inside the very mail that is removed
  // below.
  const auto isMeant = [uuid](auto& shown) { return shown.mail->uuid == uuid; };
  for (MailList drawer : {systemMails, userMails, borrowAndRequestMails})
    for (const auto& shown : rowsWith(drawer, isMeant)) {
      // The loop runs over the separate list from `rowsWith`, so removing from `drawer` doesn't
      // disturb it.
      drawer.remove(shown);
      // Gives up the picture that `addMail` took; a mail may have none.
      if (shown->avatar) Avatars::clear(shown->avatar);
    }
}

// Only the uuid counts, so a mail that arrives again with another status is still a duplicate, and
// `addMail` keeps the old one.
bool PlayerMail::containsMail(const MailList& list, const Ref<Mail>& mail) {
  return anyWith(list, [&](auto& shown) { return shown.mail->uuid == mail->uuid; });
}

int PlayerMail::getUnreadSum(const MailList& list) {
  return rowsWith(list, [](auto& shown) { return shown.mail->status == Mail::STATUS_UNREAD; }).size();
}

int PlayerMail::getAllUnreadMailSum() const {
  return getUnreadSum(borrowAndRequestMails) + getUnreadSum(userMails) + getUnreadSum(systemMails);
}

static int64_t latestMailTime(const MailList& list) {
  // Stays 0 for an empty list, so an empty drawer can't win in `getLatestUserMailTime`.
  int64_t latest = 0;
  for (const auto& shown : list) latest = std::max(latest, shown->mail->time);
  return latest;
}

int64_t PlayerMail::getLatestUserMailTime() const {
  return std::max(latestMailTime(borrowAndRequestMails), latestMailTime(userMails));
}

int64_t PlayerMail::getLatestSysMailTime() const { return latestMailTime(systemMails); }

// ---- comments

List<Ref<Message>> PlayerMail::addMessageList(const Ref<UserMessageBean>& bean) {
  return messageBean->addMsg(bean->messageList);
}

List<std::string> PlayerMail::getCurrMsgUUIDs() const {
  List<std::string> uuids;
  for (const auto& message : messageBean->messageList) uuids.add(message->uuid);
  return uuids;
}

}  // namespace game
