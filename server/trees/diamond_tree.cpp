// The diamond tree can be harvested once a day by its owner and once by each friend. The friends' harvests add up to a
// bonus for the owner.
#include "defs/rules/trees.h"
#include "engine/values/texts.h"
#include "model/beans/belongings/storage_furniture.h"
#include "model/beans/people/user_info.h"
#include "model/player/blocks/various.h"
#include "protocol/gifts.h"
#include "protocol/pushes.h"
#include "protocol/visits.h"
#include "server/friends/friends.h"
#include "server/trees/trees.h"

namespace game::server {

static constexpr int kExpOfOwnHarvest = 10, kExpOfFriendsHarvest = 2, kPointsOfFriendsHarvest = 5;
static constexpr int kCrystalsOfFriendsHarvest = 1, kCrystalsOfBonus = 20;
static constexpr int kFriendsPerTree = 10, kTreesPerFriend = 30;  // in a day

static PomMonthCardFriend& diamondTreeOf(const Account& account) { return *account.data->baseBlock->selfMonthCard; }
static constexpr const char* kIsHarvested = "这棵树你今天已经收获过了，明天再来吧。";
static int64_t nextMidnight() { return startOfDay(today() + 1); }

Ref<StorageFurniture> pieceInUse(const Account& account, int type) {
  return firstRow(account.data->storageFurnitureList,
                  [type](auto& piece) { return piece.type == type && piece.isPutUp(); });
}

static List<int> harvestersIn(const std::string& ids) {
  List<int> all;
  for (const std::string& id : split(ids, "|"))
    if (!id.empty()) all.add(parseInt(id));
  return all;
}

// ---- the owner

static void showDiamondTree(Account& account, X11509Request&, X11509Response& reply) {
  reply.selfMonthCard = Ref(&diamondTreeOf(account));
  reply.reapUserInfoList = asSeenBy(account, profilesOf(harvestersIn(reply.selfMonthCard->yesterdayReapFriendIds)));
}

static void harvestOwnTree(Account& account, GetMonthCardRewardRequest&, GetMonthCardRewardResponse& reply) {
  reply.mc = need(pieceInUse(account, Statics::TYPE_MONTHCARD), "店里没有摆放钻石树。").monthCard;
  need(Clock::now() >= account.data->monthCardCD, kIsHarvested);
  PomMonthCardFriend& tree = diamondTreeOf(account);
  reply.reward = grant(account, crystals(Trees::diamondsADay(Trees::diamondLevel(tree.exp)))).rewards.first();
  reply.mccd = account.data->monthCardCD = nextMidnight();
  tree.exp += kExpOfOwnHarvest;
}

static void takeTreesBonus(Account& account, X11510Request&, X11510Response& reply) {
  PomMonthCardFriend& tree = diamondTreeOf(account);
  need(tree.heapReapTimes >= Trees::pointsForBonus(), X11510Response::ERROR_100);
  tree.heapReapTimes = 0;
  reply.rewards = grant(account, crystals(kCrystalsOfBonus)).rewards;
  reply.selfMonthCard = Ref(&tree);
}

// ---- friends

// Whether nothing is left today for this visitor. Harvests of strangers don't count for players who are close to the
// owner.
static bool isHarvestedFor(const Account& host, const Account& visitor) {
  int taken = 0;
  for (const int harvester : harvestersIn(diamondTreeOf(host).todayReapFriendIds))
    taken += losesPlaceTo(host, harvester, visitor.id) ? 0 : 1;
  return taken >= kFriendsPerTree;
}

static bool hasHarvested(const PomMonthCardFriend& tree, int userId) {
  return harvestersIn(tree.todayReapFriendIds).contains(userId);
}

static void noteHarvest(PomMonthCardFriend& tree, int harvester) {
  tree.todayReapFriendIds += (tree.todayReapFriendIds.empty() ? "" : "|") + std::to_string(harvester);
  tree.lastReapTime = Clock::now();
  tree.exp += kExpOfFriendsHarvest;
  tree.heapReapTimes += kPointsOfFriendsHarvest;
}

static void harvestFriendsTree(Account& account, GetFriendMonthCardRewardRequest& request,
                               GetFriendMonthCardRewardResponse& reply) {
  const Account& host = needHost(account, request.friendId, "互相关注之后，才能收获他的钻石树。");
  reply.mc = need(pieceInUse(host, Statics::TYPE_MONTHCARD), "他已经把钻石树收起来了。").monthCard;
  PomMonthCardFriend& tree = diamondTreeOf(host);
  need(!hasHarvested(tree, account.id), kIsHarvested);
  need(!isHarvestedFor(host, account), "这棵树今天已经被大家摘完了，明天再来吧。");
  useUp(*account.data->reapFriendMonthCardTimes, kTreesPerFriend, "你今天收获好友钻石树的次数用完了，明天再来吧。");
  noteHarvest(tree, account.id);
  sendPush(host, notice(X11309Response::TREE_HARVESTED));
  reply.reward = grant(account, crystals(kCrystalsOfFriendsHarvest)).rewards.first();
}

void fillInDiamondTree(const Account& visitor, const Account& host, VisitResponse& reply) {
  const Ref<StorageFurniture> piece = pieceInUse(host, Statics::TYPE_MONTHCARD);
  if (!piece) return;
  const PomMonthCardFriend& tree = diamondTreeOf(host);
  reply.monthCard = make<PomMonthCardFriend>(tree);
  reply.monthCardOverTime = piece->monthCard->overtime;
  if (isHarvestedFor(host, visitor)) reply.nextReapMonthCardTimeTree = nextMidnight();
  if (hasHarvested(tree, visitor.id)) reply.nextReapMonthCardTimeUser = nextMidnight();
  reply.canReapMonthCard =
      mayHelpAt(host, visitor) && !isHarvestedFor(host, visitor) && !hasHarvested(tree, visitor.id);
}

// ---- every day

static void letNeighboursHarvest(Account& account) {
  if (!pieceInUse(account, Statics::TYPE_MONTHCARD)) return;
  for (const int neighbour : neighboursOfTheDay(account)) noteHarvest(diamondTreeOf(account), neighbour);
}

static void turnDiamondTreesDay(Account& account) {
  PomMonthCardFriend& tree = diamondTreeOf(account);
  tree.userId = account.id;
  tree.yesterdayReapFriendIds = lastDayOf(account) == today() - 1 ? tree.todayReapFriendIds : "";
  tree.todayReapFriendIds.clear();
  letNeighboursHarvest(account);
}

static void prepareDiamondTree(Account& account) {
  if (account.role() != Role::settled && account.role() != Role::rich) return;
  PomMonthCardFriend& tree = diamondTreeOf(account);
  tree.exp = account.role() == Role::rich ? Trees::diamondExpFor(Trees::topLevel) : 240;
  tree.heapReapTimes = account.role() == Role::rich ? Trees::pointsForBonus() : 60;
  tree.yesterdayReapFriendIds = "11|14|17|20";
}

static void showTreeInProfile(const Account& account, UserInfo& profile) {
  profile.monthCardAvailable[0] = bool(pieceInUse(account, Statics::TYPE_MONTHCARD));
}

static const Answers diamondTreeAnswers = {
    serve(showDiamondTree),
    serve(harvestOwnTree),
    serve(takeTreesBonus),
    serve(harvestFriendsTree),
    when(Moment::newDay, turnDiamondTreesDay),
    inProfile(showTreeInProfile),
    prepare("diamond tree", prepareDiamondTree),
};

}  // namespace game::server
