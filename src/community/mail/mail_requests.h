// What the mailbox asks of the server. Fetching and sending are in api/mail.h.
#pragma once
#include "api/mail.h"
#include "model/player/mail_bean.h"
#include "requests/net_sender.h"

namespace game {

namespace NetSender {

// ---- answering and deleting. A batch that is refused calls nobody back
void sendUpdateMailStatus(const Ref<Mail>& mail, int status, callbackInt callInt);
void sendBatchUpdateMailStatus(const List<Ref<Mail>>& mails, const List<int>& allStatus, callbackInt callInt);

// ---- claiming. A single claim calls back only if it succeeds; of a batch that fails a part may have come
void sendGetMailReward(const Ref<Mail>& mail, callbackInt callInt);
void sendBatchGetMailReward(const List<Ref<Mail>>& mails, callbackInt callInt);

void sendReadMail(const MailList& mails);

// ---- notices go to the open mailbox
inline constexpr int newestNotice = -1;
void sendGetNotice(int noticeId, callbackInt callInt);
void showNoticeDialog();  // opens the mailbox once for each new one

}  // namespace NetSender

// Friends' girls at the player's take-out counters, as the mails about them come and are answered.
namespace Applications {

void note(const Mail& mail);
void accept(const Mail& mail);
void withdraw(const Mail& mail);
// Of his own girl, who is seen if he stands before the counter.
void showShift(const PomWork& begun);
void showRefusal(const PomWork& refused);

}  // namespace Applications

}  // namespace game
