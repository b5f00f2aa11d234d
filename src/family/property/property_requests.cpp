#include "family/property/property_requests.h"

#include "api/pop_ups.h"
#include "api/staff_work.h"
#include "api/story.h"
#include "common/durations.h"
#include "defs/server_time.h"
#include "family/family_parts.h"
#include "player/dish_bean.h"
#include "player/served_portions.h"
#include "protocol/family.h"
#include "requests/net_sender.h"
#include "restaurant/scene/map_layer.h"
#include "restaurant/scene/posts.h"
#include "text/lan.h"
#include "text/names/general.h"
#include "wire/flow.h"

namespace game::FamilyNetSender {

using NetSender::ask;
using NetSender::user;

static const std::string kTooFewMedals = "家族勋章不足";
static GameDataFamilyBlock& ownBlock() { return *user->gameData->familyBlock; }

// ---- buildings

static void buildingsChanged(const callbackInt& callInt) {
  callBack(callInt, Callback::SUCCESS);
  FamilyScene::resetBuildPlayer0();
}

void send_Family_UpgradeBuild(int buildType, bool autoRoundUp, int kitchenType, callbackInt callInt, int agreedLevel,
                              int agreedFunds) {
  if (Story::isFamilyLessonDue()) {
    ownFamily().building->upgradeType = PomFamilyBuilding::FAMILY_BUILDING_TYPE_WISH;
    ownFamily().building->upgradeOverTime = ServerTime::now() + 8 * kHour;
    return buildingsChanged(callInt);
  }
  const auto request = make<X12118Request>();
  request->type = buildType;
  request->autoRoundUp = autoRoundUp;
  request->kitchenType = kitchenType;
  request->agreedLevel = agreedLevel;
  request->agreedFunds = agreedFunds;
  ask(request, [=](X12118Response& reply) {
    noteLostRight(reply, reply.ERROR_100, PomFamilyMember::FAMILY_AUTH_BUILDING);
    if (!succeeded(reply, callInt,
                   {{reply.ERROR_100, kNoRight},
                    {reply.ERROR_101, "升级材料不足"},
                    {reply.ERROR_102, "升级序列异常"},
                    {reply.ERROR_103, "指定工作台类型重复"},
                    {reply.ERROR_104, "家族设施等级不可超过家族大厅，请优先升级家族大厅。"}}))
      return;
    ownFamily().renew(*reply.building);
    buildingsChanged(callInt);
  });
}

template <class Reply>
static void takeBuildings(Reply& reply, const callbackInt& callInt) {
  ownFamily().renew(*reply.building);
  ownFamily().renew(*reply.family);
  buildingsChanged(callInt);
}

void send_Family_AddBuild(callbackInt callInt, int64_t agreedOverTime) {
  if (Story::isFamilyLessonDue()) {
    ownFamily().building->upgradeType = -1;
    ownFamily().building->wishLevel = 1;
    UIHelp::showFamilyBuildUpgrade(PomFamilyBuilding::FAMILY_BUILDING_TYPE_WISH, 0, 1, true, nullptr);
    return buildingsChanged(callInt);
  }
  const auto request = make<X12123Request>();
  request->agreedOverTime = agreedOverTime;
  ask(request, [=](X12123Response& reply) {
    if (succeeded(reply, callInt, {{reply.ERROR_100, "没有在建造的建筑"}, {reply.ERROR_101, "没有权限"}}))
      takeBuildings(reply, callInt);
  });
}

void send_Family_SyncBuild(callbackInt callInt) {
  ask(about<X12124Request>(ownFamily().family->id), [=](X12124Response& reply) {
    if (succeeded(reply, callInt)) takeBuildings(reply, callInt);
  });
}

// ---- bank and wish pool

void addRewards(const RewardList& rewards, int activeNum) {
  RewardList medals;
  for (const auto& reward : rewards) {
    if (reward->type == Statics::TYPE_FAMILY_MEDAL || reward->type == Statics::TYPE_FAMILY_Funds)
      NetSender::addReward(reward);
    else
      TavrFamilyData::getInstance()->addFamilyItemToStore(reward->type, reward->id, reward->getItemSum());
    if (reward->type != Statics::TYPE_FAMILY_MEDAL) continue;
    medals.add(reward);
    if (const auto me = TavrFamilyData::getInstance()->getMineMemberInfo()) me->addActiveNum(activeNum);
    ownFamily().family->day7ActiveNum += activeNum;
  }
  UIHelp::showReward(medals, "");
}

void send_Family_Contribution(int familyId, const List<Ref<PomItem>>& buyItems, callbackInt callInt) {
  const auto request = about<X12113Request>(familyId);
  request->itemList = buyItems;
  ask(request, [=](X12113Response& reply) {
    if (!succeeded(reply, callInt, {{reply.ERROR_101, "家族仓库容量不足"}})) return;
    addRewards(reply.rewards, reply.activeNum);
    for (const auto& item : buyItems) {
      ownBlock().donationsOf(item->type, item->id).addOneTime();
      user->subItem(item->type, item->id, item->sum);
    }
    callBack(callInt, Callback::SUCCESS);
  });
}

template <class Asked, class Reply>
static void askForLog(int familyId, const callbackLog& callObj) {
  ask(about<Asked>(familyId), [=](Reply& reply) {
    callBack(callObj, reply.code == Response::SUCCESS ? reply.logs : nullptr);
    NetSender::accepted(reply);
  });
}

void send_Family_ContributionLog(int familyId, callbackLog callObj) {
  askForLog<X12117Request, X12117Response>(familyId, callObj);
}
void send_Family_HopeLog(int familyId, callbackLog callObj) {
  askForLog<X12120Request, X12120Response>(familyId, callObj);
}

void send_Family_Hope(int familyId, const Ref<Fm_WishDefBean>&, callbackInt callInt) {
  ask(about<X12119Request>(familyId), [=](X12119Response& reply) {
    if (!succeeded(reply, callInt, {{Response::ERROR_NO_ENOUGH_FAMILY_ITEM, kTooFewMedals}})) return;
    NetSender::addReward(reply.rewards);
    UIHelp::showReward(reply.rewards, "");
    user->subCurrency(reply.costPrice);
    ownBlock().wishDailyTimes->addOneTime();
    callBack(callInt, Callback::SUCCESS);
  });
}

// ---- shops and store

void send_FamilyShop_Buy(int familyId, const Ref<PomFamilyShop>& item, callbackInt callInt) {
  const auto request = about<X12121Request>(familyId);
  request->dataId = item->id;
  ask(request, [=](X12121Response& reply) {
    if (reply.code == reply.ERROR_100) send_FamilyShopReflush(familyId, {});
    if (!succeeded(reply, callInt,
                   {{Response::ERROR_NO_CONTRIBUTION_VALUE, kTooFewMedals},
                    {reply.ERROR_100, "家族商店刚刚更新了商品，再挑一挑吧"}}))
      return;
    ownBlock().shopBuyHistory.add(item->id);
    user->subCurrency(reply.costPrice);
    const Fm_ShopDefBean& row = *Fm_ShopDef::datas[item->shopItemId];
    const auto goods = make<RewardBean>(row.Type, row.ItemId, row.Number);
    NetSender::addReward(goods);
    callBack(callInt, Callback::SUCCESS);
    UIHelp::showToast(filled(textOf(GeneralText::received), goods->getItemName()));
  });
}

void send_FamilyShopReflush(int familyId, callbackInt callInt) {
  ask(about<X12122Request>(familyId), [=](X12122Response& reply) {
    if (!succeeded(reply, callInt)) return;
    ownBlock().keepPurchasesOf(reply.shopList);
    wire::updateInPlace(ownFamily().shopList, reply.shopList);
    ownFamily().building->shopNextUpdateTime = reply.shopNextUpdateTime;
    FamilyScene::refreshShop();
    callBack(callInt, Callback::SUCCESS);
  });
}

void send_FamilyPShop_Buy(int itemId, int count, callbackInt callInt) {
  const auto request = make<X12145Request>();
  request->resId = itemId;
  request->sum = count;
  ask(request, [=](X12145Response& reply) {
    if (!succeeded(reply, callInt, {{reply.ERROR_100, "兑换次数不足"}})) return;
    NetSender::addReward(reply.rewards);
    UIHelp::showReward(reply.rewards, "");
    for (const auto& cost : reply.costItems) user->subItem(cost->type, cost->id, cost->sum);
    wire::updateInPlace(ownBlock().familyPShopTimesList, reply.timesList);
    callBack(callInt, Callback::SUCCESS);
  });
}

void send_Family_SellItem(int type, int id, int sum) {
  const auto request = make<X12129Request>();
  request->type = type;
  request->id = id;
  request->sum = sum;
  ask(request, [](X12129Response& reply) {
    if (!succeeded(reply, {}, {{reply.ERROR_100, "没有权限"}})) return;
    wire::updateInPlace(ownFamily().storage, reply.storage);
    FamilyScene::refreshStore();
    TavrFamilyData::getInstance()->addFamilyCoins(reply.addGold);
  });
}

// ---- the kitchen

static void takeWorkbenches(const PomFamilyBuilding& told) {
  for (const auto type : PomFamilyBuilding::workbenchTypes()) *ownFamily().building.*type = told.*type;
}

void sendSyncBuilding(int familyId, callbackInt callInt) {
  ask(about<X12124Request>(familyId), [=](X12124Response& reply) {
    if (!succeeded(reply, callInt)) return;
    takeWorkbenches(*reply.building);
    FamilyScene::refreshKitchen();
    callBack(callInt, Callback::SUCCESS);
  });
}

void send_Family_Rebuild(int, int kitchenIndex, int newType, bool roundsUp, callbackInt callInt, int agreedFunds) {
  const auto request = make<X12125Request>();
  request->kitchenIndex = kitchenIndex;
  request->kitchenType = newType;
  request->autoRoundUp = roundsUp;
  request->agreedFunds = agreedFunds;
  ask(request, [=](X12125Response& reply) {
    if (!succeeded(reply, callInt, {{Response::ERROR_NO_ENOUGH_FAMILY_ITEM, "所需材料不足"}})) return;
    ownFamily().building->startRebuilding(kitchenIndex, newType, reply.building->kitchenUpdateOverTime);
    callBack(callInt, Callback::SUCCESS);
  });
}

void send_Family_RebuildImmediately(int, callbackInt callInt, int64_t agreedOverTime) {
  const auto request = make<X12126Request>();
  request->agreedOverTime = agreedOverTime;
  ask(request, [=](X12126Response& reply) {
    if (!succeeded(reply, callInt)) return;
    takeWorkbenches(*reply.building);
    ownFamily().building->startRebuilding(-1, -1, -1);
    user->subCurrency(reply.costPrice);
    FamilyScene::refreshKitchen();
    callBack(callInt, Callback::SUCCESS);
  });
}

void send_Family_Cook(int familyId, int kitchenIndex, int type, int64_t staffuid, const Ref<DishBean>& dish,
                      callbackInt callInt) {
  const auto request = make<X12127Request>();
  request->staffUid = staffuid;
  request->kitchenIndex = kitchenIndex;
  request->kitchenType = type;
  request->menuId = dish->getId();
  ask(request, [=](X12127Response& reply) {
    if (reply.code == reply.ERROR_100) sendSyncBuilding(familyId, {});
    if (!succeeded(reply, callInt,
                   {{reply.ERROR_100, "工作台类型已经变化"},
                    {reply.ERROR_101, "已经有做菜队列"},
                    {reply.ERROR_104, "店员属性太低"},
                    {reply.ERROR_105, "食材数量不足"}}))
      return;
    removePPByUid(staffuid);  // the girl leaves her place in the restaurant
    user->girls.replaceUserStaff(reply.staff);
    ownBlock().addcookseq(reply.seq);
    user->kitchen.subMaterials(dish->getMenuDef()->fmmaterials);
    callBack(callInt, Callback::SUCCESS);
  });
}

void send_Family_CookFinish(int, const Ref<PomFamilyCookingSequence>& seq, callbackInt callInt) {
  const auto request = make<X12128Request>();
  request->seqUid = seq->uid;
  ask(request, [=](X12128Response& reply) {
    if (!succeeded(reply, callInt)) return;
    const auto shown = make<RewardBean>(reply.dish->type, reply.dish->id, reply.dish->sum);
    Served::addBatchLikeServer(user->gameData, reply.dish, reply.shelved, reply.dishToContainer);
    UIHelp::showReward({shown}, "");
    ownBlock().removecookseq(seq->uid);
    Posts::applyServerPost(reply.staff);
    callBack(callInt, Callback::SUCCESS);
  });
}

// ---- a girl's work

int getworktypetransindex(int worktype) { return Posts::slotOf(worktype); }

void changworktype(const Ref<StaffBean>& showStaff_Bean, int slot) {
  if (!showStaff_Bean) return;
  const int work = MapLayer::worktypetrans.at(slot);
  if (MapLayer* restaurant = MapLayer::own()) return restaurant->zhuanhang(showStaff_Bean, work);
  NetSender::sendChangeStaffWorkTypeOne(showStaff_Bean->getUid(), work, -1, /*force=*/false, /*isAuto=*/false, {});
}

void removePPByUid(int64_t girlUid) { Posts::leaveHome(girlUid); }

}  // namespace game::FamilyNetSender
