// Messages that players haven't asked for. A push is sent after the commit, and only to players who are online. What a
// player must not miss has to be a mail or part of the player's record.
#pragma once
#include "protocol/message.h"
#include "server/core/account.h"
#include "server/core/shared.h"

namespace game {
struct Mail;
struct RewardBean;
}  // namespace game

namespace game::server {

bool isOnline(int userId);

void sendPush(int userId, const Ref<Response>& push);
inline void sendPush(const Account& account, const Ref<Response>& push) { sendPush(account.id, push); }
void sendPushToAll(const Ref<Response>& push);
Ref<Response> notice(int type, const std::string& content = "");  // a short notice; `X11309Response` has the types

// By uuid. The list {"to", userId} has a player's mails, newest first. Of mails without unclaimed items only the newest
// are kept.
extern const Shared<Mail> mails;
bool holdsItems(const Mail& mail);  // whether it has items that are still unclaimed
Ref<Mail> mailFrom(const Account& sender, int type, const std::string& title, const std::string& content = "");
// Sends the mail from the guide 铃铃, unless it names a sender. The receiver's account needn't be loaded.
Mail& sendMail(int userId, const Ref<Mail>& mail);
Mail& sendMail(int userId, const std::string& title, const std::string& content,
               const List<Ref<RewardBean>>& rewards = {});

}  // namespace game::server
