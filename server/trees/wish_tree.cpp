// Wishes are filled with the owner's dew and with friends' blessings. Both also make the tree grow.
#include "defs/rows/shops.h"
#include "defs/rules/trees.h"
#include "model/beans/belongings/storage_furniture.h"
#include "model/beans/lists.h"
#include "model/beans/people/user.h"
#include "model/beans/records.h"
#include "model/player/blocks/various.h"
#include "protocol/trees.h"
#include "server/core/new_accounts.h"
#include "server/friends/friends.h"
#include "server/trees/trees.h"

namespace game::server {

static constexpr int kPointsOfBlessing = 5, kDewForBlessing = 4, kBlessingsADay = 10, kWishRecords = 30;

static const Shared<PomWishTreeLog> wishRecords("wish record", [](const PomWishTreeLog& log) -> Listings {
  return {{log.userId, log.id}};
});

static PomWishTree& wishTreeOf(const Account& account) { return *account.data->baseBlock->wishTree; }
static bool isFulfilled(const PomWishTreeItem& wish) { return wish.nowWish >= wish.needWish; }
static Item dew(int64_t count) { return {Statics::TYPE_MIC, Trees::dewId, count}; }
static int64_t dewOf(Account& account) { return held(account, Statics::TYPE_MIC, Trees::dewId); }

static Ref<PomWishTreeItem> wishIn(const PomWishTree& tree, int slot) {
  return firstRow(tree.treeItems, [slot](auto& wish) { return wish.itemIndex == slot; });
}

static List<Ref<PomWishTreeItem>> openWishes(const PomWishTree& tree) {
  return rowsWith(tree.treeItems, [](auto& wish) { return !isFulfilled(wish); });
}

static void growBy(PomWishTree& tree, int points) {
  tree.exp += points;
  tree.level = Trees::wishLevel(tree.exp);
}

static void hangUp(Account& account, int slot, const WishTreeBean& row) {
  PomWishTree& tree = wishTreeOf(account);
  tree.treeItems.remove(wishIn(tree, slot));
  const auto wish = make<PomWishTreeItem>();
  wish->userId = account.id;
  wish->itemIndex = slot;
  wish->resId = row.id;
  wish->needWish = row.Water;
  tree.treeItems.add(wish);
}

// ---- the player's own

static void showWishTree(Account& account, X11511Request&, X11511Response& reply) {
  reply.wishTree = Ref(&wishTreeOf(account));
}

static void makeWish(Account& account, X11512Request& request, X11512Response& reply) {
  const WishTreeBean& row = needRow(WishTreeDef::datas, request.resId);
  need(request.treeIndex >= 0 && request.treeIndex < Trees::wishSlots);
  need(pieceInUse(account, Statics::TYPE_FUNCTION), "先把许愿树摆到店里吧。");
  need(wishTreeOf(account).level >= std::max(row.UnlockLv, Trees::wishSlotLevel(request.treeIndex)),
       X11512Response::ERROR_100);
  reply.wishTree = Ref(&wishTreeOf(account));
  const Ref<PomWishTreeItem> before = wishIn(wishTreeOf(account), request.treeIndex);
  need(!before || !isFulfilled(*before), X11512Response::ERROR_101);  // a friend may just have paid for it
  hangUp(account, request.treeIndex, row);
}

// Uses all the dew that the wish can take. If friends have filled it meanwhile, this is none, and the reply shows it.
static void waterWish(Account& account, X11515Request& request, X11515Response& reply) {
  PomWishTree& tree = wishTreeOf(account);
  PomWishTreeItem& wish = need(wishIn(tree, request.treeIndex), X11515Response::ERROR_100);
  reply.wishTree = Ref(&tree);
  if (isFulfilled(wish)) return;
  const int drops = int(std::min<int64_t>(dewOf(account), wish.needWish - wish.nowWish));
  pay(account, dew(drops));
  wish.nowWish += drops;
  growBy(tree, drops);
  reply.costItems.add(make<PomItem>(Statics::TYPE_MIC, Trees::dewId, drops));
}

static void pickWish(Account& account, X11516Request& request, X11516Response& reply) {
  PomWishTree& tree = wishTreeOf(account);
  const Ref<PomWishTreeItem> wish = wishIn(tree, request.treeIndex);
  need(isFulfilled(need(wish, X11516Response::ERROR_101)), X11516Response::ERROR_100);
  tree.treeItems.remove(wish);
  const WishTreeBean& row = needRow(WishTreeDef::datas, wish->resId);
  reply.rewardResult = resultOf(grant(account, Item{row.Type, row.ItemID, row.Number}));
  reply.wishTree = Ref(&tree);
}

// Always refuses: the game computes the level from the points, so a tree with enough points already has the next level.
static void raiseWishTree(Account&, X11518Request&, X11518Response&) { refuse(X11518Response::ERROR_100); }

static void listWishRecords(Account& account, X11517Request&, X11517Response& reply) {
  reply.wishTreeLog = wishRecords.list(account.id);
  List<int> friends;
  for (const auto& log : reply.wishTreeLog)
    if (!friends.contains(log->activeUserId)) friends.add(log->activeUserId);
  reply.userInfoList = asSeenBy(account, profilesOf(friends));
}

// ---- a friend's

static PomWishTreeLog& addWishRecord(const Account& host, int doer, int type) {
  const int id = wishRecords.nextId();
  wishRecords.keepOnly(host.id, kWishRecords - 1);
  PomWishTreeLog& log = wishRecords.findOrAdd(id);
  log.id = id;
  log.createTime = Clock::now();
  log.userId = host.id;
  log.activeUserId = doer;
  log.type = type;
  return log;
}

// Whether the tree takes another blessing today. Those of strangers don't count for players who are close to the owner.
static bool takesBlessingOf(const Account& host, int doer) {
  const int madeWay = countWith(wishRecords.list(host.id), [&](auto& log) {
    return log.type == PomWishTreeLog::TYPE_WISH && log.createTime >= startOfDay(today()) &&
           losesPlaceTo(host, log.activeUserId, doer);
  });
  const PomWishTree& tree = wishTreeOf(host);
  return tree.dailyWishSum + (1 - madeWay) * kPointsOfBlessing <= Trees::blessingLimit(tree.level);
}

static void bless(Account& host, int doer) {
  PomWishTree& tree = wishTreeOf(host);
  for (const auto& wish : tree.treeItems) wish->nowWish = std::min(wish->nowWish + kPointsOfBlessing, wish->needWish);
  ++tree.dailyWishCount;
  tree.dailyWishSum += kPointsOfBlessing;
  tree.lastWishTime = Clock::now();
  growBy(tree, kPointsOfBlessing);
  addWishRecord(host, doer, PomWishTreeLog::TYPE_WISH).sum = kPointsOfBlessing;
}

static void blessFriend(Account& account, X11513Request& request, X11513Response& reply) {
  Account& host = needHost(account, request.friendId, X11513Response::ERROR_100);
  List<int>& blessed = account.data->baseBlock->wishDailyUserIdList;
  need(!blessed.contains(host.id), X11513Response::ERROR_104);
  need(blessed.size() < kBlessingsADay, X11513Response::ERROR_102);
  need(!openWishes(wishTreeOf(host)).empty(), X11513Response::ERROR_103);
  need(takesBlessingOf(host, account.id), X11513Response::ERROR_101);
  blessed.add(host.id);
  bless(host, account.id);

  const int64_t room = Trees::dewLimit(wishTreeOf(account).level) - dewOf(account);
  if (room > 0) reply.rewards = grant(account, dew(std::min<int64_t>(room, kDewForBlessing))).rewards;
  reply.friendTree = Ref(&wishTreeOf(host));
}

static void fulfilFriendsWish(Account& account, X11514Request& request, X11514Response& reply) {
  Account& host = needHost(account, request.friendId, X11514Response::ERROR_100);
  need(areFriends(account, host), X11514Response::ERROR_100);
  needToBenefit(account, host);
  reply.friendTree = Ref(&wishTreeOf(host));
  PomWishTreeItem& wish = need(wishIn(wishTreeOf(host), request.treeIndex), X11514Response::ERROR_101);
  const bool isWishShownToFriend = request.resId < 0 || request.resId == wish.resId;
  need(isWishShownToFriend && !isFulfilled(wish), X11514Response::ERROR_101);

  payInBoughtCrystals(account, needRow(WishTreeDef::datas, wish.resId).Price, X11514Response::ERROR_102);
  wish.nowWish = wish.needWish;
  addWishRecord(host, account.id, PomWishTreeLog::TYPE_USE_CRYSTAL).resId = wish.resId;

  if (const int drops = Trees::dewForFinishing(wish.needWish)) reply.rewards = grant(account, dew(drops)).rewards;
}

// ---- every player has a tree, and the town takes part

static void giveWishTree(Account& account) {
  wishTreeOf(account).userId = account.id;
  int64_t& gotOne = account.notes["got a wish tree"];
  if (gotOne) return;
  gotOne = 1;
  const bool hasOne = held(account, Statics::TYPE_FUNCTION) > 0 || pieceInUse(account, Statics::TYPE_FUNCTION);
  if (!hasOne) grant(account, Item{Statics::TYPE_FUNCTION, 0});
}

static void wishAndBlessInTown(Account& account) {
  PomWishTree& tree = wishTreeOf(account);
  if (account.role() == Role::neighbour && openWishes(tree).empty() && !WishTreeDef::datas.empty())
    hangUp(account, 0, *WishTreeDef::datas[(account.id + today()) % WishTreeDef::datas.size()]);
  for (const int neighbour : neighboursOfTheDay(account))
    if (!openWishes(tree).empty() && takesBlessingOf(account, neighbour)) bless(account, neighbour);
}

static void prepareWishes(Account& account) {
  if (account.role() != Role::settled && account.role() != Role::rich) return;
  growBy(wishTreeOf(account), account.role() == Role::rich ? Trees::wishExpFor(Trees::topLevel) : 560);
  hangUp(account, 0, *WishTreeDef::datas.first());
  wishAndBlessInTown(account);
}

static const Answers wishTreeAnswers = {
    serve(showWishTree),
    serve(makeWish),
    serve(waterWish),
    serve(pickWish),
    serve(raiseWishTree),
    serve(listWishRecords),
    serve(blessFriend),
    serve(fulfilFriendsWish),
    when(Moment::loaded, giveWishTree),
    when(Moment::newDay, wishAndBlessInTown, 1),
    prepare("wish tree", prepareWishes),
};

}  // namespace game::server
