#include "server/core/pushes.h"

#include "defs/reward_bean.h"
#include "engine/scene/clock.h"
#include "model/beans/messages/mail.h"
#include "model/beans/people/user.h"
#include "protocol/pushes.h"
#include "server/core/transaction.h"
#include "server/server.h"
#include "server/town/town.h"

namespace game::server {

bool isOnline(int userId) { return Server::running()->connections.isOnline(userId); }

void sendPush(int userId, const Ref<Response>& push) {
  if (userId > 0) Transaction::current().pushes.push_back({userId, pushBytes(push)});
}

void sendPushToAll(const Ref<Response>& push) {
  Transaction::current().pushes.push_back({Transaction::Push::everybody, pushBytes(push)});
}

Ref<Response> notice(int type, const std::string& content) {
  const auto push = make<X11309Response>();
  push->type = type;
  push->excontent = content;
  return push;
}

// ---- mail

const Shared<Mail> mails("mail", [](const Mail& mail) -> Listings {
  const int receiver = mail.to_user_id, sender = mail.from_user_id;
  Listings listings = {{{"to", receiver}, mail.time}, {{"of a kind", receiver, sender, mail.type}, mail.time}};
  if (!holdsItems(mail)) listings.push_back({{"mere words to", receiver}, mail.time});
  if (holdsItems(mail) && !residentOf(sender)) listings.push_back({{"presents to", receiver}, mail.time});
  return listings;
});

bool holdsItems(const Mail& mail) {
  return mail.hasClaimableItems() && mail.isVisible() && mail.status != Mail::STATUS_REWARD_OBTAINED;
}

Ref<Mail> mailFrom(const Account& sender, int type, const std::string& title, const std::string& content) {
  const auto mail = make<Mail>();
  mail->type = type;
  mail->from_user_id = sender.id;
  mail->from_nick = sender.user().nick_name;
  mail->from_avatar_frame = sender.user().avatar_frame;
  mail->title = title;
  mail->content = content;
  return mail;
}

Mail& sendMail(int userId, const Ref<Mail>& mail) {
  constexpr int mostWithoutItems = 200;
  mail->to_user_id = userId;
  mail->createTime = mail->time = Clock::now();
  if (!mail->from_user_id) {
    mail->from_user_id = kGuideId;
    mail->from_nick = kGuideName;
  }
  sendPush(userId, notice(X11309Response::MAIL));
  mails.put(mail->uuid, mail);
  mails.keepOnly({"mere words to", userId}, mostWithoutItems);
  return *mail;
}

Mail& sendMail(int userId, const std::string& title, const std::string& content, const List<Ref<RewardBean>>& rewards) {
  const auto mail = make<Mail>();
  mail->type = rewards.empty() ? Mail::TYPE_SYSTEM_NOTIFY : Mail::TYPE_SYSTEM_REWARD;
  mail->title = title;
  mail->content = content;
  for (const auto& reward : rewards) mail->attachment->reward.add(make<RewardBean>(*reward));
  return sendMail(userId, mail);
}

}  // namespace game::server
