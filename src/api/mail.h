// Mail, the operator's notices, and the messages that visitors leave.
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

// ---- the mailbox, and the copy of it on this device
void loadLocalMails();
void saveLocalMails();
void sendMailList();
void getNewMails(const List<Ref<Mail>>& mails);  // adds the mails and does what they announce
// Sends a request to borrow a girl. If it is refused, `callInt` gets the server's code.
void sendSendMail(const Ref<Mail>& mail, bool isBlocked, callbackInt callInt);

// ---- a restaurant's message board
// Fetches the lines of a message board, except for those in `exceptUUids`.
void sendGetMessage(int targetId, bool own, const List<std::string>& exceptUUids,
                    std::function<void(const Ref<UserMessageBean>&)> callObj);
// Answers a line on the message board. Once the server has agreed, the answer is in its `reply`.
void answerLine(const Ref<Message>& line, const std::string& answer);
// Sends a bullet comment to the player who is being visited. `refused` is called if the server doesn't take it, so that
// the text can be given back.
void leaveBulletComment(const std::string& text, int style, int color, bool isPrivate, std::function<void()> refused);
// Leaves a line or, with `isReply`, answers `message`. For scripts; the game uses the two functions above. Danmu:
// bullet comments.
void sendSendMessage(const Ref<Message>& message, const std::string& content, const Array<byte>& voiceMsg, int toUserId,
                     int type, int style, int color, bool isPrivate, const std::string& uuid, bool isReply,
                     bool refreshDanmu);
void sendRemoveMessage(const std::string& uuid, callbackInt callInt);

}  // namespace NetSender

namespace Mails {

void showOnTab(int index);                         // opens the mailbox at this tab
int countUnread(const List<Ref<MailBean>>& list);  // counts only mails that the mailbox lists
bool isNoticeUnread();                             // whether the newest notice is unread

}  // namespace Mails

namespace Notices {

void loadPicture(const Ref<CommonContent>& block, const std::string& url);  // from the device's copy if there is one

}  // namespace Notices

namespace Broadcasts {

void addNotice(const Ref<ServerBroadcastResponse>& push);  // adds a text that runs across the screen

}  // namespace Broadcasts

}  // namespace game
