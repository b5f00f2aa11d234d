// A mail as the mailbox shows it.
#pragma once
#include "model/beans/messages/mail.h"

namespace game {

struct Avatar;

struct MailBean : Record {
  Ref<Mail> mail;
  Ref<Avatar> avatar;  // the sender's picture; whoever removes the mail must release it
};

}  // namespace game
