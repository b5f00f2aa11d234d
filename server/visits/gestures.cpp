// Likes, duels, flowers, gift packs and red packets.
#include "defs/numbers/pellix_static.h"
#include "defs/numbers/statics.h"
#include "defs/rows/items.h"
#include "defs/rows/shops.h"
#include "defs/rules/names.h"
#include "engine/values/numbers.h"
#include "engine/values/texts.h"
#include "model/beans/people/user.h"
#include "model/rules/visit_rules.h"
#include "protocol/chat.h"
#include "protocol/mail.h"
#include "protocol/visits.h"
#include "server/core/new_accounts.h"
#include "server/core/relations.h"
#include "server/mail/mail.h"
#include "server/visits/hosts.h"
#include "text/lan.h"

namespace game::server {

// ---- judging a restaurant

static void rateRestaurant(Account& account, RateUserRequest& request, RateUserResponse& reply) {
  const Account& visited = needHostWhoAllows(account, request.friendId);
  needToBenefit(account, visited);
  UserData& host = visited.user();
  RateRecord& rated = *account.data->rateRecord;
  reply.remainTime = account.data->getVipDef()->ThumbsUp - rated.users.size() - 1;
  need(!rated.rated(host.userId) && reply.remainTime >= 0, "今天的评价次数用完了，或者已经评价过他了。");
  rated.add(host.userId);
  host.like_sum = std::max(host.like_sum + (request.like ? 1 : -1), 0);
  if (!request.like) ++host.dislike_sum;
}

static int duelScoreOf(const Account& account) {
  return account.data->getDishScore() + account.data->getStaffScore() + account.data->getFurnitureScore();
}

// Mails the result to the rival, who wasn't asked, and whose game shows nothing of the duel.
static void mailResultToRival(const Account& account, const Account& rival, bool hasWon) {
  if (rival.isOfTheTown() || hasBlocked(rival, account.id) || !isWithinAddressLimit(account, rival)) return;
  const char* outcome =
      hasWon ? "{0}的餐厅赢了你的餐厅。去回访，把这一局赢回来吧！" : "{0}的餐厅输给了你的餐厅，恭喜！";
  const Ref<Mail> letter =
      mailFrom(account, Mail::TYPE_SYSTEM_NOTIFY, "有人来和你PK啦", filled(outcome, account.user().nick_name));
  Batch().book([&] { sendLetter(account, rival, letter); });  // if the mailbox is full, the duel counts all the same
}

static void fightDuel(Account& account, PKRequest& request, PKResponse&) {
  const Account& rival = needAccount(request.friendUserId);
  need(rival.id != account.id && rival.role() != Role::showroom);
  List<int> fought = account.data->pkRec;
  need(!fought.contains(rival.id) && fought.size() < Statics::MAX_DAILY_PK_TIME,
       "今天已经和他比过了，或者比试的次数用完了。");
  fought.add(rival.id);
  request.win = duelScoreOf(account) >= duelScoreOf(rival);  // the game's own result isn't trusted
  mailResultToRival(account, rival, request.win);
}

// ---- flowers

static void payForFlowers(Account& account, const P_ArticleBean& kind, int agreedPrice, SendFlowerResponse& reply) {
  const bool inCrystals = kind.CurrencyType == Statics::TYPE_CRYSTALS;
  need(!inCrystals || kind.ID == PellixStatic::FREE_FLOWER_ID || account.data->getVipLevel() >= 1,
       Response::ERROR_NO_PERMISSION);
  if (held(account, kind.Type, kind.ID) >= 1) {
    reply.sendType = SendFlowerResponse::SEND_TYPE_ITEM;
    return pay(account, Item{kind.Type, kind.ID});
  }
  needPriceAsRead(agreedPrice, kind.Price, "这种花刚刚送完了，再看看吧。");
  need(kind.Price > 0, Response::ERROR_NOT_AVAILABLE);
  reply.currencyType = kind.CurrencyType;
  reply.price = kind.Price;
  if (inCrystals)
    payInBoughtCrystals(account, kind.Price);
  else
    pay(account, coins(kind.Price));
}

static void useFreeFlower(Account& account, const P_ArticleBean& kind) {
  need(kind.ID == PellixStatic::FREE_FLOWER_ID);
  need(++account.user().userStatus->send_free_flower_available_sum <= account.data->getVipDef()->FreeFlower,
       Response::ERROR_NOT_AVAILABLE);
}

void deliverFlowers(const Account& giver, Account& receiver, int flowers) {
  const std::string flowersInAll = "flowers";
  receiver.user().flower += flowers;
  if (receiver.isOfTheTown()) return;
  const Ref<Mail> letter = mailFrom(giver, Mail::TYPE_SYSTEM_FLOWER_REPLY, "收到鲜花啦");
  if (const Ref<Mail> earlier = earlierLetter(giver, receiver, letter->type))
    flowers += parseInt(earlier->getExtraInfo(flowersInAll, "0"));
  letter->appendExtraInfo(flowersInAll, std::to_string(flowers));
  letter->content = filled("{0}送你{1}朵鲜花，祝你生意兴隆！", giver.user().nick_name, flowers);
  sendLetter(giver, receiver, letter);
}

// The giver gets as many flowers as the receiver.
static void giveFlowers(Account& account, SendFlowerRequest& request, SendFlowerResponse& reply) {
  need(request.friendId != account.id, SendFlowerResponse::ERROR_SEND_TO_SELF);
  Account& receiver = needFriend(account, request.friendId);
  needAddressLimit(account, receiver);
  const P_ArticleBean& kind = needRow(P_Article::datas, request.id);
  need(kind.Type == Statics::TYPE_FLOWER);
  if (request.free)
    useFreeFlower(account, kind);
  else
    payForFlowers(account, kind, request.agreedPrice, reply);

  const int flowers = request.free ? 1 : kind.EffectNumber;
  deliverFlowers(account, receiver, flowers);
  account.user().flower += flowers;
  addSocialPoints(account);
  reply.socialPt = account.user().socialPt;
}

// ---- gift packs

// Floor tiles and wallpaper are given for a whole room.
static int mostOfAGift(int type) {
  const int longestSide = PellixStatic::MAX_RESTAURANT_TILE_SUMX;
  if (type == Statics::TYPE_FLOOR) return longestSide * longestSide;
  return type == Statics::TYPE_WALL ? 2 * longestSide : 1;
}

static RewardList needGifts(const RewardList& asked) {
  need(!asked.empty() && asked.size() <= Statics::MAX_SEND_FRIEND_GIFT_SUM);
  RewardList gifts;
  for (const Ref<RewardBean>& gift : asked) {
    need(VisitRules::isGift(need(gift).type, gift->id) && gift->finalSum >= 1 &&
         gift->finalSum <= mostOfAGift(gift->type));
    gifts.add(make<RewardBean>(gift->type, gift->id, gift->finalSum));
  }
  return gifts;
}

// Returns the player who gets the gift. A gift may be returned once, even to somebody whom the giver doesn't follow. If
// that friend has sent another gift meanwhile, the letter that is answered was merged into the new one.
static Account& needReceiver(const Account& giver, const SendGiftToFriendRequest& request) {
  if (request.mailUUID.empty()) return needFriend(giver, request.friendUserId);
  Account& receiver = needHostWhoAllows(giver, request.friendUserId);
  Ref<Mail> answered = mails.find(request.mailUUID);
  if (!answered) answered = earlierLetter(receiver, giver, Mail::TYPE_SYSTEM_SEND_GIFT_TO_FRIEND);
  need(answered && answered->type == Mail::TYPE_SYSTEM_SEND_GIFT_TO_FRIEND);
  need(answered->from_user_id == receiver.id && answered->to_user_id == giver.id);
  need(answered->appendExtraInfo("sendBack", "true"), "这份礼物已经回过礼了。");
  return receiver;
}

static void givePack(Account& account, SendGiftToFriendRequest& request, SendGiftToFriendResponse& reply) {
  constexpr int crystalsAHeart = 10;
  const Account& receiver = needReceiver(account, request);
  needToBenefit(account, receiver);
  request.beans = needGifts(request.beans);
  need(length16(request.content) <= VisitRules::kLongestGreeting);
  need(faultOfText(request.content).empty(), faultOfText(request.content));
  const int price = VisitRules::priceOfPack(request.beans);
  payInBoughtCrystals(account, price);
  if (price >= crystalsAHeart) reply.rewards = grant(account, friendship(price / crystalsAHeart)).rewards;
  if (receiver.isOfTheTown()) return;
  const Ref<Mail> mail = mailFrom(account, Mail::TYPE_SYSTEM_SEND_GIFT_TO_FRIEND,
                                  account.user().nick_name + "送你一份礼物", request.content);
  mail->attachment->reward = request.beans;
  sendLetter(account, receiver, mail);
}

// ---- red packets. The town's characters accept them but keep none, so that all players can give them the same ones

static void givePacket(Account& account, X11506Request& request, X11506Response& reply) {
  const Item packet{need(request.item).type, request.item->id};
  need(VisitRules::isPacket(packet.type, packet.id), X11506Response::ERROR_100);
  need(VisitRules::arePacketsSwapped(*account.data, Clock::now()), X11506Response::ERROR_102);
  Account& receiver = needHostWhoAllows(account, request.targetUserId);
  need(receiver.role() < Role::guide);
  need(!hasPacket(receiver, packet.id), "他已经有这个红包了，换一个吧。");
  needToBenefit(account, receiver);
  pay(account, packet);
  need(held(account, packet.type, packet.id) >= 1, X11506Response::ERROR_101);
  reply.costItems.add(make<PomItem>(packet.type, packet.id, 1));
  if (receiver.isOfTheTown()) return;
  const Ref<Mail> mail = mailFrom(account, Mail::TYPE_SYSTEM_REWARD, account.user().nick_name + "送你一个红包",
                                  "这个我有多的，给你凑一套吧。");
  mail->attachment->reward.add(rewardOf(packet));
  sendLetter(account, receiver, mail);
}

static void dealOutPackets(Account& account) {
  if (account.role() != Role::neighbour) return;
  for (int place = 0; place < VisitRules::kPackets; ++place)
    if ((account.id + place) % 3 == 0) grant(account, Item{Statics::TYPE_MIC, VisitRules::packetId(place)});
}

static const Answers gestures = {prepare("packets of the town", dealOutPackets),
                                 serve(rateRestaurant),
                                 serve(fightDuel),
                                 serve(giveFlowers),
                                 serve(givePack),
                                 serve(givePacket)};

}  // namespace game::server
