// Mail and the operator's notices.
#pragma once
#include "api/callback.h"

namespace game {

class MailInteface;
struct NoticeBean;

namespace UIHelp {

MailInteface* showMail();
void showNoticeDialog(const List<Ref<NoticeBean>>& beans, callbackInt callInt);

}  // namespace UIHelp

}  // namespace game
