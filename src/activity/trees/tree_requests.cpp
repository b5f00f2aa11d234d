#include "activity/trees/tree_requests.h"

#include "activity/trees/diamond_tree.h"
#include "activity/trees/wish_tree.h"
#include "api/feedback.h"
#include "api/pop_ups.h"
#include "defs/calendar.h"
#include "defs/numbers/item_types.h"
#include "defs/rules/trees.h"
#include "defs/server_time.h"
#include "model/beans/belongings/storage_furniture.h"
#include "model/beans/people/user.h"
#include "model/beans/records.h"
#include "model/beans/tasks/rewards.h"
#include "model/player/blocks/storage.h"
#include "model/player/blocks/various.h"
#include "player/bean_instance.h"
#include "protocol/gifts.h"
#include "protocol/trees.h"
#include "requests/net_sender.h"
#include "wire/flow.h"

namespace game {

GameDataBlock& ownTrees() { return *UserBean::own()->gameData->baseBlock; }
int dewInStock() { return UserBean::own()->getItemSum(Statics::TYPE_MIC, Trees::dewId); }
int fishInStock() { return UserBean::own()->getItemSum(Statics::TYPE_CONSUMABLE, Trees::fishId); }

namespace NetSender {

namespace {

bool treesAccepted(const Response& reply) {
  static const std::map<int, std::string> refusals = {
      {X11510Response::ERROR_100, "累计值不足"},
      {X11512Response::ERROR_100, "许愿树等级不足"},
      {X11512Response::ERROR_101, "这个愿望刚刚实现了，先把它领走吧~"},
      {X11513Response::ERROR_100, "不是好友"},
      {X11513Response::ERROR_101, "好友今日被祈福数不足"},
      {X11513Response::ERROR_102, "自己今日祈福数不足"},
      {X11513Response::ERROR_103, "好友的愿望已经全部实现了"},
      {X11513Response::ERROR_104, "今日已经祈福"},
      {X11514Response::ERROR_100, "不是好友"},
      {X11514Response::ERROR_101, "这个愿望已经实现或换掉了"},
      {X11514Response::ERROR_102, "钻石不足"},
      {X11515Response::ERROR_100, "找不到许愿项"},
      {X11516Response::ERROR_100, "愿望还没有完成"},
      {X11516Response::ERROR_101, "找不到许愿项"},
      {X11518Response::ERROR_100, "许愿树经验不足"},
      {X11519Response::ERROR_100, "已有投食箱"},
      {X11521Response::ERROR_100, "不是好友"},
      {X11521Response::ERROR_101, "投食箱已被收取"},
      {X11521Response::ERROR_102, "今日已投食"},
      {X11521Response::ERROR_103, "今日已达投食上限"},
      {X11521Response::ERROR_104, "投食箱已装满"},
      {X11522Response::ERROR_100, "没有投食箱"},
      {X11535Response::ERROR_100, "VIP不足"},
  };
  return accepted(reply, refusals);
}

enum class OnRefusal { silent, callBack };

// Sends a request about the trees or the box. `take` puts an accepted reply into the player's record.
template <class Reply, class Take>
void askOfTrees(const Ref<Request>& request, callbackInt callInt, OnRefusal onRefusal, Take take) {
  ask(request, upToTenSeconds, [=](Reply& reply) {
    const bool succeeded = treesAccepted(reply);
    if (succeeded) take(reply);
    if (succeeded || onRefusal == OnRefusal::callBack)
      callBack(callInt, succeeded ? Callback::SUCCESS : Callback::FAILED);
  });
}

void takeFromStock(const List<Ref<PomItem>>& costs) {
  for (const Ref<PomItem>& cost : costs) user->subItem(cost->type, cost->id, cost->sum);
}

void addAndShow(const RewardList& rewards) {
  addReward(rewards);
  UIHelp::showReward(rewards, "");
}

void addAndShow(const PomAddRewardResult& result) {
  addGoods(result.furnitures, result.costumes, result.staffs);
  showNewGirls(result.staffs);
  addAndShow(result.rewards);
}

// Updates the host's tree or box. Does nothing if the player has gone on to another restaurant before the reply.
template <class Thing>
void showHosts(int friendId, Ref<Thing> GameDataBlock::* thing, Ref<Thing>& asItIsNow) {
  const Ref<UserBean> host = BeanInstance::getInstance()->visitBean;
  if (host && host->getUserId() == friendId) wire::updateInPlace((*host->gameData->baseBlock).*thing, asItIsNow);
}

void setFishInStock(int count) {
  const int surplus = fishInStock() - count;
  if (surplus > 0)  // the last fish takes its stack with it
    user->gameData->storageBlock->subItem(Statics::TYPE_CONSUMABLE, Trees::fishId, surplus);
  else if (const auto fish = user->getItem(Statics::TYPE_CONSUMABLE, Trees::fishId))
    fish->setSum(count);
}

template <class Request>
Ref<Request> aboutSlot(int treeIndex) {
  const auto request = make<Request>();
  request->treeIndex = treeIndex;
  return request;
}

template <class Reply>
void takeTree(Reply& reply) {
  wire::updateInPlace(ownTrees().wishTree, reply.wishTree);
  if constexpr (requires { reply.costItems; }) takeFromStock(reply.costItems);
  if constexpr (requires { reply.rewardResult; }) addAndShow(*reply.rewardResult);
}

template <class Reply>
void askForTree(const Ref<Request>& request, callbackInt callInt) {
  askOfTrees<Reply>(request, callInt, OnRefusal::silent, takeTree<Reply>);
}

}  // namespace

// ---- the player's wish tree

void sendGetWishTree(callbackInt callInt) { askForTree<X11511Response>(make<X11511Request>(), callInt); }
void sendWishTreeLevelUp(callbackInt callInt) { askForTree<X11518Response>(make<X11518Request>(), callInt); }

void sendWishTreeItem(int treeIndex, int resid, callbackInt callInt) {
  const auto request = aboutSlot<X11512Request>(treeIndex);
  request->resId = resid;
  ask(request, [=](X11512Response& reply) {
    const bool isAccepted = treesAccepted(reply);
    if (!isAccepted && reply.code != reply.ERROR_101) return;
    takeTree(reply);
    callBack(callInt, isAccepted ? Callback::SUCCESS : Callback::FAILED);
  });
}

void sendWishTreeWater(int treeIndex, callbackInt callInt) {
  askForTree<X11515Response>(aboutSlot<X11515Request>(treeIndex), callInt);
}

void sendWishTreeGet(int treeIndex, callbackInt callInt) {
  askForTree<X11516Response>(aboutSlot<X11516Request>(treeIndex), callInt);
}

void sendWishTreeLog(std::function<void(const Ref<X11517Response>&)> callObj) {
  askOfTrees<X11517Response>(make<X11517Request>(), {}, OnRefusal::silent,
                             [=](X11517Response& reply) { callBack(callObj, Ref(&reply)); });
}

// ---- a friend's wish tree

void sendWishTreeFriendWish(int friendid, callbackInt callInt) {
  const auto request = make<X11513Request>();
  request->friendId = friendid;
  askOfTrees<X11513Response>(request, callInt, OnRefusal::callBack, [=](X11513Response& reply) {
    ownTrees().wishDailyUserIdList.add(friendid);
    showHosts(friendid, &GameDataBlock::wishTree, reply.friendTree);
    addAndShow(reply.rewards);
    if (dewInStock() >= Trees::dewLimit(WishTreeInterface::getlv())) UIHelp::showToast("祈福露水已达上限");
  });
}

void sendWishTreeFriendFinishWish(int friendId, int treeIndex, callbackInt callInt, int resId) {
  const auto request = aboutSlot<X11514Request>(treeIndex);
  request->friendId = friendId;
  request->resId = resId;
  ask(request, upToTenSeconds, [=](X11514Response& reply) {
    const bool isAccepted = treesAccepted(reply);
    if (isAccepted || reply.code == reply.ERROR_101) showHosts(friendId, &GameDataBlock::wishTree, reply.friendTree);
    if (isAccepted) {
      const auto wish = firstRow(reply.friendTree->treeItems, [=](auto& one) { return one.itemIndex == treeIndex; });
      user->subBoughtCrystals(WishTreeDef::datas[wish->resId]->Price);
      takeFromStock(reply.costItems);
      addAndShow(reply.rewards);
    }
    callBack(callInt, isAccepted ? Callback::SUCCESS : Callback::FAILED);
  });
}

// ---- the diamond tree

void sendMonthCardSta(callbackInt callInt) {
  ask(make<X11509Request>(), callInt ? upToTenSeconds : inBackground, [=](X11509Response& reply) {
    if (!treesAccepted(reply)) return;
    wire::updateInPlace(ownTrees().selfMonthCard, reply.selfMonthCard);
    user->friends.setMonthCardList(reply.reapUserInfoList);
    if (TreeDialog* dialog = UIHelp::find<TreeDialog>()) dialog->refresh();
    callBack(callInt, Callback::SUCCESS);
  });
}

void sendGetMonthCardRewardEX(callbackInt callInt) {
  askOfTrees<X11510Response>(make<X11510Request>(), callInt, OnRefusal::silent, [](X11510Response& reply) {
    addAndShow(reply.rewards);
    ownTrees().selfMonthCard->heapReapTimes = 0;
  });
}

template <class Reply, class Take>
static void askForHarvest(const Ref<Request>& request, const Ref<StorageFurniture>& tree, callbackInt callInt,
                          Take take) {
  ask(request, [=](Reply& reply) {
    if (reply.code != Response::SUCCESS) return callBack(callInt, Callback::FAILED);
    wire::updateInPlace(tree->monthCard, reply.mc);
    take(reply);
    UIHelp::showReward(RewardList{reply.reward}, "");
    callBack(callInt, Callback::SUCCESS);
  });
}

void sendGetMonthCardReward(const Ref<StorageFurniture>& furniture, callbackInt callInt) {
  if (isVisiting()) return sendGetFriendMonthCardReward(furniture, callInt);
  askForHarvest<GetMonthCardRewardResponse>(make<GetMonthCardRewardRequest>(), furniture, callInt, [](auto& reply) {
    user->gameData->monthCardCD = reply.mccd;
    addReward(reply.reward, true);
  });
}

void sendGetFriendMonthCardReward(const Ref<StorageFurniture>& furniture, callbackInt callInt) {
  const auto request = make<GetFriendMonthCardRewardRequest>();
  request->friendId = BeanInstance::getInstance()->visitBean->getUserId();
  askForHarvest<GetFriendMonthCardRewardResponse>(request, furniture, callInt, [](auto& reply) {
    addReward(reply.reward);
    user->gameData->reapFriendMonthCardTimes->addOneTime();
  });
}

// ---- the feeding box

void sendUseFishBox(int resid, callbackInt callInt) {
  const auto request = make<X11519Request>();
  request->resId = resid;
  askOfTrees<X11519Response>(request, callInt, OnRefusal::silent, [](X11519Response& reply) {
    takeFromStock(reply.costItems);
    wire::updateInPlace(ownTrees().catBox, reply.catBox);
  });
}

static UserInfoList feedersOf(const X11520Response& reply) {
  UserInfoList feeders;
  for (const Ref<PomCatBoxLog>& feeding : reply.logs) {
    const auto feeder = firstRow(reply.userInfoList, [&](auto& one) { return one.userId == feeding->friendId; });
    if (feeder && !user->friends.isBlockUser(feeder->userId) && !feeders.contains(feeder)) feeders.add(feeder);
  }
  return feeders;
}

void sendGetFishBox(std::function<void(const List<Ref<PomCatBoxLog>>&)> callObj) {
  ask(make<X11520Request>(), callObj ? upToTenSeconds : inBackground, [=](X11520Response& reply) {
    if (!treesAccepted(reply)) return;
    wire::updateInPlace(ownTrees().catBox, reply.catBox);
    setFishInStock(reply.storageFish);
    const bool isOfToday = dayOf(reply.cms) == dayOf(ServerTime::now());  // a late reply can be of yesterday
    if (isOfToday && !reply.feedUserIdList.isNull()) ownTrees().feedUserIdList = reply.feedUserIdList;
    user->friends.setFishList(feedersOf(reply));
    callBack(callObj, reply.logs);
  });
}

void sendFishBoxFish(int friendid, int sum, callbackInt callInt) {
  const auto request = make<X11521Request>();
  request->friendId = friendid;
  request->sum = sum;
  ask(request, upToTenSeconds, [=](X11521Response& reply) {
    const bool isAccepted = treesAccepted(reply);
    // These refusals bring the box, too, because others may have fed or emptied it meanwhile.
    const bool hasChanged = reply.code >= reply.ERROR_101 && reply.code <= reply.ERROR_104;
    if (isAccepted || hasChanged) showHosts(friendid, &GameDataBlock::catBox, reply.friendCatBox);
    const bool isFedToday = isAccepted || reply.code == reply.ERROR_102;
    if (isFedToday && ownTrees().canfish(friendid)) ownTrees().feedUserIdList.add(friendid);
    if (isAccepted) {
      takeFromStock(reply.costItems);
      setFishInStock(reply.storageFish);
    }
    callBack(callInt, isAccepted ? Callback::SUCCESS : Callback::FAILED);
  });
}

void sendFishBoxReward(callbackInt callInt) {
  askOfTrees<X11522Response>(make<X11522Request>(), callInt, OnRefusal::silent, [](X11522Response& reply) {
    ownTrees().catBox->resId = -1;
    addAndShow(*reply.rewardResult);
  });
}

void sendFishAuto(bool flag, callbackInt callInt) {
  const auto request = make<X11535Request>();
  request->autoRefish = flag;
  askOfTrees<X11535Response>(request, callInt, OnRefusal::callBack,
                             [=](X11535Response&) { user->getUserData()->autoRefish = flag; });
}

void sendFishUpdata(callbackInt callInt) {
  askOfTrees<X11536Response>(make<X11536Request>(), callInt, OnRefusal::callBack,
                             [](X11536Response& reply) { setFishInStock(reply.storageFish); });
}

}  // namespace NetSender

}  // namespace game
