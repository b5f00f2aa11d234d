// Telling players what they didn't ask for. A push leaves after the commit, and only for those who are here: what
// somebody must learn is a mail or part of his record.
#pragma once
#include "protocol/message.h"
#include "server/footing/account.h"
#include "server/footing/shared.h"

namespace game {
struct Mail;
struct RewardBean;
}  // namespace game

namespace game::server {

bool isOnline(int userId);

void tell(int userId, const Ref<Response>& push);
inline void tell(const Account& account, const Ref<Response>& push) { tell(account.id, push); }
void tellEverybody(const Ref<Response>& push);
Ref<Response> notice(int type, const std::string& content = "");  // small news; kinds in `X11309Response`

// Under their uuid; a player's are the list {"to", userId}, the newest first. Of those that bring nothing more he keeps
// the newest.
extern const Shared<Mail> mails;
bool holdsItems(const Mail& mail);  // that are still to be claimed
Ref<Mail> mailFrom(const Account& sender, int type, const std::string& title, const std::string& content = "");
// From 铃铃 unless it names a sender. Its receiver needn't be loaded.
Mail& sendMail(int userId, const Ref<Mail>& mail);
Mail& sendMail(int userId, const std::string& title, const std::string& content,
               const List<Ref<RewardBean>>& rewards = {});

}  // namespace game::server
