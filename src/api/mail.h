// Mail, the operator's notices, and the lines that visitors leave.
#pragma once
#include "api/callback.h"

namespace game {

class MailInteface;
struct CommonContent;
struct Mail;
struct MailBean;
struct Message;
struct NoticeBean;
struct ServerBroadcastResponse;
struct UserMessageBean;

namespace UIHelp {

MailInteface* showMail();
void showNoticeDialog(const List<Ref<NoticeBean>>& beans, callbackInt callInt);

}  // namespace UIHelp

namespace NetSender {

// ---- the mailbox, and this device's copy of it
void loadLocalMails();
void saveLocalMails();
void sendMailList();
void getNewMails(const List<Ref<Mail>>& mails);  // takes them in, and does what they tell of
// A request to borrow a girl. `callInt` gets the server's code if it is refused.
void sendSendMail(const Ref<Mail>& mail, bool isBlocked, callbackInt callInt);

// ---- a restaurant's message board
// Its lines, but for those that are known.
void sendGetMessage(int targetId, bool own, const List<std::string>& exceptUUids,
                    std::function<void(const Ref<UserMessageBean>&)> callObj);
void answerLine(const Ref<Message>& line, const std::string& answer);  // it has its `reply` once the server has agreed
// For whom he visits. `refused`: it wasn't taken, and he may want it back.
void leaveBulletComment(const std::string& text, int style, int color, bool isPrivate, std::function<void()> refused);
// Both of these, for scripts. With `isReply` it answers `message`. "Danmu": bullet comments.
void sendSendMessage(const Ref<Message>& message, const std::string& content, const Array<byte>& voiceMsg, int toUserId,
                     int type, int style, int color, bool isPrivate, const std::string& uuid, bool isReply,
                     bool refreshDanmu);
void sendRemoveMessage(const std::string& uuid, callbackInt callInt);

}  // namespace NetSender

namespace Mails {

void showOnTab(int index);                         // `UIHelp::showMail`, then `MailInteface::setShowTabIndex`
int countUnread(const List<Ref<MailBean>>& list);  // of those that `MailInteface::filterMail` shows
bool isNoticeUnread();                             // the newest one

}  // namespace Mails

namespace Notices {

void loadPicture(const Ref<CommonContent>& block, const std::string& url);  // from this device if it is there

}  // namespace Notices

namespace Broadcasts {

void addNotice(const Ref<ServerBroadcastResponse>& push);  // `ServerNotice`'s: it runs across the screen

}  // namespace Broadcasts

}  // namespace game
