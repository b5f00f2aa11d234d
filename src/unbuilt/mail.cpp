#include "api/mail.h"

#include "unbuilt/unwritten.h"

namespace game {

MailInteface* UIHelp::showMail() { return showUnwritten("Mail", "邮件", "icon_mail"); }
void UIHelp::showNoticeDialog(const List<Ref<NoticeBean>>&, callbackInt callInt) {
  if (callInt) callInt(Callback::SUCCESS);
}

}  // namespace game
