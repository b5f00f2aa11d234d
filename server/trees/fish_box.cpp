// Each friend can put one fish a day into a player's box. The box reaches levels by this, and gives a reward for its
// level when the player takes it away.
#include "defs/rows/items.h"
#include "defs/rows/shops.h"
#include "defs/rules/trees.h"
#include "engine/values/texts.h"
#include "model/beans/people/user.h"
#include "model/beans/records.h"
#include "model/player/blocks/various.h"
#include "protocol/pushes.h"
#include "protocol/trees.h"
#include "server/friends/friends.h"

namespace game::server {

static constexpr int kFeedingsKept = 40;
static constexpr Item kOneFish{Statics::TYPE_CONSUMABLE, Trees::fishId};

static const Shared<PomCatBoxLog> feedings("feeding", [](const PomCatBoxLog& feeding) -> Listings {
  return {{feeding.userId, feeding.id}};
});

static Ref<PomCatBox>& boxOf(const Account& account) { return account.data->baseBlock->catBox; }
static List<int>& fedBy(const Account& account) { return account.data->baseBlock->feedUserIdList; }
static bool hasBox(const Account& account) { return boxOf(account)->resId >= 0; }
static int fishOf(Account& account) { return int(held(account, kOneFish.type, kOneFish.id)); }

// ---- its owner

static void setUpBox(Account& account, int article) {
  const auto box = make<PomCatBox>();
  box->userId = account.id;
  box->resId = article;
  box->createTime = Clock::now();
  box->dailySum = boxOf(account)->dailySum;  // otherwise a new box would avoid the day's limit
  boxOf(account) = box;
  feedings.keepOnly(account.id, 0);
}

static void placeBox(Account& account, X11519Request& request, X11519Response& reply) {
  need(!hasBox(account), X11519Response::ERROR_100);
  need(needRow(P_Article::datas, request.resId).Type == Statics::TYPE_CATBOX);
  pay(account, Item{Statics::TYPE_CATBOX, request.resId});
  setUpBox(account, request.resId);
  reply.costItems.add(make<PomItem>(Statics::TYPE_CATBOX, request.resId, 1));
  reply.catBox = boxOf(account);
}

static void showBox(Account& account, X11520Request&, X11520Response& reply) {
  reply.catBox = boxOf(account);
  reply.logs = feedings.list(account.id);
  List<int> feeders;
  for (const auto& feeding : reply.logs)
    if (!feeders.contains(feeding->friendId)) feeders.add(feeding->friendId);
  reply.userInfoList = asSeenBy(account, profilesOf(feeders));
  reply.storageFish = fishOf(account);
  reply.feedUserIdList = fedBy(account).copy();
}

static Ref<RewardBean> drawFromBox(const Ref<PomCatBox>& box) {
  const CatBoxDefBean& kind = *CatBoxDef::datas[P_Article::datas[box->resId]->EffectNumber];
  const int place = std::max(CatBoxDef::getlv(box) - 1, 0);
  const RewardList rewards = RewardBean::decodeList(kind.LvRewards[place]);
  const auto chances = split(kind.Probability[place], "|");
  double luck = Random::unit();
  for (int i = 0; i + 1 < rewards.size(); ++i) {
    luck -= parseFloat(chances.at(size_t(i)));
    if (luck < 0) return rewards[i];
  }
  return rewards.last();
}

static void takeBoxAway(Account& account, X11522Request&, X11522Response& reply) {
  need(hasBox(account), X11522Response::ERROR_100);
  reply.rewardResult = resultOf(grant(account, RewardList{drawFromBox(boxOf(account))}));
  boxOf(account)->resId = -1;
}

static void switchFeedingBack(Account& account, X11535Request& request, X11535Response&) {
  need(!request.autoRefish || account.data->getVipLevel() >= Trees::autoRefishVip, X11535Response::ERROR_100);
  account.user().autoRefish = request.autoRefish;
}

static void countFish(Account& account, X11536Request&, X11536Response& reply) { reply.storageFish = fishOf(account); }

// ---- feeding

// Returns 0 if the box can take a fish, or else the code that says why not.
static int whyNoFishFor(const Account& host) {
  if (!hasBox(host)) return X11521Response::ERROR_101;
  if (CatBoxDef::getman(boxOf(host))) return X11521Response::ERROR_104;
  return boxOf(host)->dailySum < Trees::fishADay() ? 0 : X11521Response::ERROR_103;
}

static PomCatBoxLog& putFishIn(Account& host, int feeder) {
  PomCatBox& box = *boxOf(host);
  ++box.putSum;
  ++box.dailySum;
  ++box.dailyCount;
  box.lastTime = Clock::now();

  const int id = feedings.nextId();
  feedings.keepOnly(host.id, kFeedingsKept - 1);
  PomCatBoxLog& feeding = feedings.findOrAdd(id);
  feeding.id = id;
  feeding.createTime = Clock::now();
  feeding.userId = host.id;
  feeding.friendId = feeder;
  feeding.resId = box.resId;
  feeding.putSum = 1;
  return feeding;
}

static PomCatBoxLog& feed(Account& feeder, Account& host) {
  pay(feeder, kOneFish);
  fedBy(feeder).add(host.id);
  return putFishIn(host, feeder.id);
}

// Gives the feeder's box a fish of the host, if the host returns fish. Returns what has become of it.
static int feedBack(Account& host, Account& feeder) {
  using Reply = X11521Response;
  if (!host.user().autoRefish) return Reply::AUTO_REFISH_TYPE_CLOSE;
  if (fedBy(host).contains(feeder.id)) return Reply::AUTO_REFISH_TYPE_FED;
  if (fishOf(host) == 0) return Reply::AUTO_REFISH_TYPE_NO_FISH;
  if (const int why = whyNoFishFor(feeder))
    return why == Reply::ERROR_103 ? Reply::AUTO_REFISH_TYPE_DAILY_MAX : Reply::AUTO_REFISH_TYPE_FULL;
  PomCatBoxLog& feeding = feed(host, feeder);
  feeding.type = PomCatBoxLog::LOG_TYPE_AUTO_REFISH;
  feeding.beReturn = true;
  sendPush(host, notice(X11309Response::FISH_RETURNED));
  return Reply::AUTO_REFISH_TYPE_SUCCESS;
}

static void feedFriendsBox(Account& account, X11521Request& request, X11521Response& reply) {
  Account& host = needHost(account, request.friendId, X11521Response::ERROR_100);
  reply.friendCatBox = boxOf(host);
  need(request.sum == 1);
  need(!fedBy(account).contains(host.id), X11521Response::ERROR_102);
  if (const int why = whyNoFishFor(host)) refuse(why);
  PomCatBoxLog& feeding = feed(account, host);
  reply.autoRefishType = byte(feedBack(host, account));
  feeding.beReturn = fedBy(host).contains(account.id);
  reply.costItems.add(make<PomItem>(kOneFish.type, kOneFish.id, 1));
  reply.storageFish = fishOf(account);
}

// ---- the town

static void setUpAnyBox(Account& account) {
  const std::vector<int> kinds = idsOf(Statics::TYPE_CATBOX);
  setUpBox(account, kinds[size_t(account.id) % kinds.size()]);
}

static void feedInTown(Account& account) {
  if (account.role() == Role::neighbour && (!hasBox(account) || CatBoxDef::getman(boxOf(account))))
    setUpAnyBox(account);
  for (const int neighbour : neighboursOfTheDay(account)) {
    if (whyNoFishFor(account) != 0) return;
    PomCatBoxLog& feeding = putFishIn(account, neighbour);
    Account* feeder = account.user().autoRefish ? playerIfReadable(neighbour) : nullptr;
    feeding.beReturn = feeder && feedBack(account, *feeder) == X11521Response::AUTO_REFISH_TYPE_SUCCESS;
  }
}

static void prepareBox(Account& account) {
  if (account.role() != Role::settled) return;
  setUpAnyBox(account);
  for (const int neighbour : {12, 15, 16, 19, 21}) putFishIn(account, neighbour).beReturn = neighbour % 2 == 1;
}

static const Answers fishBoxAnswers = {
    serve(placeBox),
    serve(showBox),
    serve(takeBoxAway),
    serve(switchFeedingBack),
    serve(countFish),
    serve(feedFriendsBox),
    when(Moment::newDay, feedInTown, 1),
    prepare("feeding box", prepareBox),
};

}  // namespace game::server
