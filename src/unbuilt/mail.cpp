/*
 * Opens the mail screen, answers notice dialogs and turns server broadcasts into toasts. Loading
 * and fetching mail have empty bodies, so countUnread works purely on the list its caller hands
 * in.
 */
#include "api/mail.h"

#include "api/feedback.h"
#include "model/player/user_bean.h"
#include "protocol/account.h"
#include "unbuilt/unwritten.h"

namespace game {

MailInteface* UIHelp::showMail() { return showUnwritten("Mail", "邮件", "icon_mail"); }
void UIHelp::showNoticeDialog(const List<Ref<NoticeBean>>&, callbackInt callInt) {
  // No dialog waits to be closed, so success is reported before the function returns.
  if (callInt) callInt(Callback::SUCCESS);
}

void NetSender::loadLocalMails() {}
int Mails::countUnread(const List<Ref<MailBean>>& list) { return UserBean::getUnreadSum(list); }
void NetSender::sendMailList() {}
void NetSender::getNewMails(const List<Ref<Mail>>&) {}
void NetSender::sendGetMessage(int, bool, const List<std::string>&, std::function<void(const Ref<UserMessageBean>&)>) {}

// push is read untested, so it must not be null.
void Broadcasts::addNotice(const Ref<ServerBroadcastResponse>& push) { UIHelp::showToast(push->notice); }

}  // namespace game
