// A mail as the mailbox shows it.
#pragma once
#include "model/beans/letters/mail.h"

namespace game {

struct Avatar;

struct MailBean : Record {
  Ref<Mail> mail;
  Ref<Avatar> avatar;  // of the sender; whoever drops the mail gives it back
};

}  // namespace game
