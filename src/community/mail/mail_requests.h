// The requests that only the mailbox sends. Those for fetching and sending mail are in api/mail.h.
#pragma once
#include "api/mail.h"
#include "player/mail_bean.h"
#include "requests/net_sender.h"

namespace game {

namespace NetSender {

// ---- answering and deleting. The callback isn't called if a batch is refused.
void sendUpdateMailStatus(const Ref<Mail>& mail, int status, callbackInt callInt);
void sendBatchUpdateMailStatus(const List<Ref<Mail>>& mails, const List<int>& allStatus, callbackInt callInt);

// ---- claiming. A single claim calls back only on success. A batch that fails may have claimed a part.
void sendGetMailReward(const Ref<Mail>& mail, callbackInt callInt);
void sendBatchGetMailReward(const List<Ref<Mail>>& mails, callbackInt callInt);

void sendReadMail(const MailList& mails);  // marks them as read, here and on the server
void reportRead(const List<std::string>& uuids);

// ---- notices, which are shown in the open mailbox
inline constexpr int newestNotice = -1;
void sendGetNotice(int noticeId, callbackInt callInt);
void showNoticeDialog();  // opens the mailbox, once for each new notice

}  // namespace NetSender

// Friends ask by mail whether their girls may work at the player's take-out counters. These functions update the
// counters when such a mail arrives or is answered.
namespace Applications {

void note(const Mail& mail);
void accept(const Mail& mail);
void withdraw(const Mail& mail);
// These two are for the player's own girl at a friend's counter. They update what is seen if the player is visiting
// that friend.
void showShift(const PomWork& begun);
void showRefusal(const PomWork& refused);

}  // namespace Applications

}  // namespace game
