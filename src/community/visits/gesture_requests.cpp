// Requests for likes, duels, flowers, gift packs and red packets.
#include "api/mail.h"
#include "community/visits/visit_requests.h"
#include "community/visits/visit_screen.h"
#include "defs/rows/items.h"
#include "engine/core/analytics.h"
#include "model/beans/people/user.h"
#include "model/rules/visit_rules.h"
#include "player/mail_bean.h"
#include "protocol/chat.h"
#include "protocol/mail.h"
#include "protocol/visits.h"
#include "text/lan.h"
#include "text/names/community.h"
#include "text/names/general.h"
#include "ui/core/ui_feedback.h"

namespace game::NetSender {

static Ref<UserBean> hostWithId(int userId) {
  const Ref<UserBean> host = Visits::host();
  return host && host->getUserId() == userId ? host : nullptr;
}

// ---- likes and duels

void sendRateUser(int visitId, bool like, callbackInt callInt) {
  auto request = make<RateUserRequest>();
  request->friendId = visitId;
  request->like = like;
  ask(request, [=, host = hostWithId(visitId)](RateUserResponse& reply) {
    if (!accepted(reply)) return callBack(callInt, Callback::FAILED);
    user->gameData->rateRecord->add(visitId);
    if (host) host->getUserData()->like_sum = std::max(host->getLikeSum() + (like ? 1 : -1), 0);
    callBack(callInt, Callback::SUCCESS);
  });
}

void sendPK(bool win) {
  auto request = make<PKRequest>();
  const int rival = request->friendUserId = Visits::host()->getUserId();
  request->rateLevel = user->gameData->getCafeRateLevel();
  request->win = win;
  ask(request, [=](PKResponse& reply) {
    if (reply.code == Response::SUCCESS) user->gameData->pkRec.add(rival);
  });
}

// ---- flowers

static void handOverFlowers(int friendId, const P_ArticleBean& kind, bool free, const SendFlowerResponse& reply) {
  const int given = free ? 1 : kind.EffectNumber;
  if (reply.sendType == SendFlowerResponse::SEND_TYPE_ITEM) user->subItem(kind.Type, kind.ID, 1);
  if (free) {
    ++user->getUserStatus()->send_free_flower_available_sum;
    Analytics::event("friends_send_flower_free");
  } else {
    user->subCurrendy(reply.currencyType, reply.price);
  }
  UIHelp::showToast(filled(textOf(FlowerText::given), given));
  user->setSocial(reply.socialPt);
  user->setFlower(user->getFlowerSum() + given);  // the player gets as many flowers as were given
  const Ref<UserBean> host = hostWithId(friendId);
  if (!host) return;
  host->setFlower(host->getFlowerSum() + given);
  if (VisitUIInteface* screen = VisitUIInteface::getInstance()) screen->refreshHeadInfo();
}

void sendSendFlower(int friendId, const Ref<P_ArticleBean>& bean, bool free, callbackInt callInt) {
  using Reply = SendFlowerResponse;
  auto request = make<SendFlowerRequest>();
  request->friendId = friendId;
  request->id = bean->ID;
  request->free = free;
  request->agreedPrice = user->getItemSum(bean->Type, bean->ID) > 0 ? 0 : bean->Price;
  ask(request, [=](Reply& reply) {
    if (!accepted(reply, {{Response::ERROR_NOT_AVAILABLE, textOf(FlowerText::freeOnesAreGone)},
                          {Reply::ERROR_SEND_TO_SELF, "不能给自己送花哦~"},
                          {Reply::ERROR_SEND_BY_DI, "游客账号不可以送花哦，在设置中升级成正式账号吧~"}}))
      return callBack(callInt, Callback::FAILED);
    handOverFlowers(friendId, *bean, free, reply);
    callBack(callInt, Callback::SUCCESS);
  });
}

// ---- gifts

// Returns the mail that the gift answers. If the same friend has sent another gift meanwhile, a new mail has replaced
// it, and that one is returned.
static Ref<Mail> mailAnsweredByGift(const Ref<Mail>& mail) {
  const MailList letters = user->mail.borrowAndRequestMails;
  if (PlayerMail::containsMail(letters, mail)) return mail;
  const auto later = firstRow(letters, [&](const MailBean& shown) {
    return shown.mail->type == mail->type && shown.mail->from_user_id == mail->from_user_id;
  });
  return later ? later->mail : mail;
}

void sendSendGiftToFriend(const List<Ref<RewardBean>>& beans, int friendUserId, const std::string& content,
                          const Array<byte>&, bool containsVoiceMsg, const Ref<Mail>& mail, callbackInt callInt) {
  auto request = make<SendGiftToFriendRequest>();
  request->beans = beans.copy();
  request->friendUserId = friendUserId;
  request->content = content;
  request->containsVoiceMsg = containsVoiceMsg;
  if (mail) request->mailUUID = mail->uuid;
  const int price = VisitRules::priceOfPack(beans);
  ask(request, Busy{.delayTime = 0, .tipsId = Busy::SENDING}, [=](SendGiftToFriendResponse& reply) {
    if (!accepted(reply)) return callBack(callInt, Callback::FAILED);
    user->subBoughtCrystals(price);
    UIHelp::showToast(textOf(FriendText::presentSent));
    if (mail) {
      mailAnsweredByGift(mail)->appendExtraInfo("sendBack", "true");
      saveLocalMails();
    }
    callBack(callInt, Callback::SUCCESS);
    addAndShowRewards(reply.rewards);
  });
}

void sendGiveHongbao(int targetUserId, const Ref<PomItem>& item, callbackInt callInt) {
  using Reply = X11506Response;
  auto request = make<X11506Request>();
  request->targetUserId = targetUserId;
  request->item = make<PomItem>(item->type, item->id, item->getSum());
  ask(request, upToTenSeconds, [=, host = hostWithId(targetUserId)](Reply& reply) {
    if (!accepted(reply, {{Reply::ERROR_100, "不是可以交易的道具"},
                          {Reply::ERROR_101, "只有一个带字红包不允许交易"},
                          {Reply::ERROR_102, "不在允许交易的时间内"}}))
      return;
    for (const Ref<PomItem>& given : reply.costItems) {
      user->subItem(given->type, given->id, given->getSum());
      if (host) host->addItem(given->type, given->id, given->getSum(), false);
    }
    callBack(callInt, Callback::SUCCESS);
  });
}

}  // namespace game::NetSender
