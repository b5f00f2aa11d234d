// Letters from one player to another.
#include "defs/reward_bean.h"
#include "engine/values/texts.h"
#include "model/beans/messages/mail.h"
#include "server/core/disk.h"
#include "server/mail/mail.h"

namespace game::server {

Ref<Mail> earlierLetter(const Account& sender, const Account& receiver, int type) {
  const auto letters = mails.list({"of a kind", receiver.id, sender.id, type}, {.most = 1});
  return letters.empty() || !letters.first()->isVisible() ? nullptr : letters.first();
}

static void addPresent(RewardList presents, const Ref<RewardBean>& more) {
  const auto same = firstRow(presents, [&](auto& one) { return one.type == more->type && one.id == more->id; });
  if (same && same->finalSum <= INT_MAX - more->finalSum)
    same->addSum(more->finalSum);
  else
    presents.add(more);
}

// The newest greeting stands first, and each begins a line. Only the oldest lines that exceed the limit are dropped.
static void addEarlierGreetings(std::string& content, const std::string& earlier) {
  constexpr int longest = 400;
  if (earlier == content) return;
  for (const std::string& line : split(earlier, "\n")) {
    const std::string longer = content + (content.empty() ? "" : "\n") + line;
    if (length16(longer) > longest) return;
    content = longer;
  }
}

// The receiver hasn't unpacked the earlier letter, so its greetings may still be unread.
static void takeIn(Mail& letter, const Mail& earlier) {
  for (const Ref<RewardBean>& present : earlier.attachment->reward) addPresent(letter.attachment->reward, present);
  addEarlierGreetings(letter.content, earlier.content);
}

void sendLetter(const Account& sender, const Account& receiver, const Ref<Mail>& letter) {
  constexpr int mostPresents = 100;
  needDiskFor(sender, *letter);
  if (const Ref<Mail> earlier = earlierLetter(sender, receiver, letter->type)) {
    if (holdsItems(*earlier)) takeIn(*letter, *earlier);
    mails.remove(earlier->uuid);
  } else if (holdsItems(*letter) && mails.count({"presents to", receiver.id}) >= mostPresents) {
    refuse("对方的邮箱里已经堆满了礼物，等他领走一些再送吧。");
  }
  sendMail(receiver.id, letter);
}

}  // namespace game::server
