// Mail and the operator's notices.
#pragma once
#include "api/callback.h"

namespace game {

class MailInteface;
struct Mail;
struct MailBean;
struct NoticeBean;
struct ServerBroadcastResponse;
struct UserMessageBean;

namespace UIHelp {

MailInteface* showMail();
void showNoticeDialog(const List<Ref<NoticeBean>>& beans, callbackInt callInt);

}  // namespace UIHelp

namespace NetSender {

void loadLocalMails();
void sendMailList();
void getNewMails(const List<Ref<Mail>>& mails);  // takes them in, and counts the unread ones
// The lines on a restaurant's message board, but for those that are known.
void sendGetMessage(int targetId, bool own, const List<std::string>& exceptUUids,
                    std::function<void(const Ref<UserMessageBean>&)> callObj);

}  // namespace NetSender

namespace Mails {

int countUnread(const List<Ref<MailBean>>& list);  // of those that `MailInteface::filterMail` shows

}  // namespace Mails

namespace Broadcasts {

void addNotice(const Ref<ServerBroadcastResponse>& push);  // `ServerNotice`'s: it runs across the screen

}  // namespace Broadcasts

}  // namespace game
