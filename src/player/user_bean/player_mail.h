// The player's mailbox, and the comments left in the restaurant.
#pragma once
#include "engine/core/core.h"
#include "engine/core/part.h"

namespace game {

struct Mail;
struct MailBean;
struct Message;
struct UserBean;
struct UserMessageBean;

using MailList = List<Ref<MailBean>>;

struct PlayerMail : Part {
  explicit PlayerMail(UserBean& user);

  bool addMail(const Ref<Mail>& mail);  // returns whether it was new
  bool addMails(const List<Ref<Mail>>& mails);
  void removeMail(const std::string& uuid);
  static bool containsMail(const MailList& list, const Ref<Mail>& mail);
  static int getUnreadSum(const MailList& list);
  int getAllUnreadMailSum() const;        // for scripts
  int64_t getLatestUserMailTime() const;  // for scripts
  int64_t getLatestSysMailTime() const;   // for scripts
  MailList systemMails, borrowAndRequestMails, userMails;

  // ---- comments
  List<Ref<Message>> addMessageList(const Ref<UserMessageBean>& bean);  // returns those that were new
  Ref<UserMessageBean> getMessageList() const { return messageBean; }
  List<std::string> getCurrMsgUUIDs() const;
  Ref<UserMessageBean> messageBean;

 private:
  UserBean& user;
};

}  // namespace game
