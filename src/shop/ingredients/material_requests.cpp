#include "shop/ingredients/material_requests.h"

#include "api/feedback.h"
#include "api/pop_ups.h"
#include "api/teaching.h"
#include "defs/rows/kitchen.h"
#include "defs/rows/shops.h"
#include "defs/rules/first_cake.h"
#include "defs/rules/supplies.h"
#include "defs/server_time.h"
#include "engine/core/analytics.h"
#include "model/player/blocks/material_shop.h"
#include "protocol/ingredients.h"
#include "requests/net_sender.h"
#include "shop/ingredients/material_shop.h"
#include "shop/shelves/shelf_requests.h"
#include "text/lan.h"
#include "text/names/general.h"
#include "text/names/trade.h"
#include "wire/flow.h"

namespace game::NetSender {

static GameDataMatshopBlock& shopBlock() { return *user->gameData->getMatshopBlock(); }

template <class Reply>
static void settle(Reply& reply) {
  wire::updateInPlace(shopBlock().items, reply.matshopItems);
  user->subCurrendy(reply.currencyType, reply.price);
  MaterialShopInteface::refreshShop();
}

void sendMaterial_Update(callbackInt callInt) {
  ask(make<X10601Request>(), [=](X10601Response& reply) {
    if (!accepted(reply)) return;
    wire::updateInPlace(shopBlock().items, reply.matshopItems);
    shopBlock().setShopLevel(reply.shopLevel);
    callBack(callInt, Callback::SUCCESS);
  });
}

// ---- buying

static void showPurchase(const std::string& name, int count) {
  UIHelp::showToast(filled(textOf(GeneralText::received), name + "x" + std::to_string(count)));
}

static void showPurchase(const List<Ref<PomMatshopItemBean>>& lots) {
  RewardList bought;
  for (const Ref<PomMatshopItemBean>& lot : lots)
    bought.add(make<RewardBean>(Statics::TYPE_DISH_MATERIAL, lot->itemId, lot->num));
  UIHelp::showReward(bought, "");
}

static void buyInTutorial() {
  constexpr int soldOutFor = 240'000;
  Teaching::teachshicai->addSum(FirstCake::flourBought);
  showPurchase(Teaching::teachshicai->getName(), FirstCake::flourBought);
  if (!shopBlock().items.empty()) {
    PomMatshopItemBean& flour = *shopBlock().items.first();
    flour.cooldownTime = ServerTime::now() + soldOutFor;
    user->subCoins(flour.price);
  }
  MaterialShopInteface::refreshShop();
}

void sendMaterial_Buy(const Ref<ItemDefBean>& def, const Ref<PomMatshopItemBean>& itemBean) {
  if (Teaching::isTutorialAt(TutorialStep::cooks)) return buyInTutorial();
  const auto request = make<X10602Request>();
  request->itemId = def->Id;
  request->agreedLevel = shopBlock().getShopLevel();
  ask(request, upToTenSeconds, [=](X10602Response& reply) {
    if (!accepted(reply, {{X10602Response::ERROR_COOLDOWN_NOT_OVER, textOf(IngredientText::lotIsGone)},
                          {X10602Response::ERROR_ITEM_ISLOCK, textOf(IngredientText::notYetSold)}}))
      return;
    takeFood(*reply.storageBlock);
    settle(reply);
    showPurchase(def->Name, itemBean->num);
  });
}

void sendMaterial_BuyAll(int64_t agreedAt) {
  const auto request = make<X10605Request>();
  request->agreedLevel = shopBlock().getShopLevel();
  request->agreedAt = agreedAt;
  ask(request, upToTenSeconds, [](X10605Response& reply) {
    if (!accepted(reply)) return;
    takeFood(*reply.storageBlock);
    settle(reply);
    showPurchase(reply.buyList);
    if (reply.type == Supplies::ofCoins) UIHelp::showToast(textOf(IngredientText::coinsRanOut));
    if (reply.type == Supplies::ofRoom)
      offerLargerDishStorage(textOf(IngredientText::wantsMoreRoom), textOf(IngredientText::roomRanOut));
  });
}

void sendMaterial_Supply(int itemId) {
  const auto request = make<X10604Request>();
  request->itemId = itemId;
  ask(request, upToTenSeconds, [](X10604Response& reply) {
    if (!accepted(reply, {{X10604Response::ERROR_COOLDOWN_IS_OVER, textOf(IngredientText::cannotRestock)},
                          {X10604Response::ERROR_ITEM_ISLOCK, textOf(IngredientText::notYetSold)}}))
      return;
    settle(reply);
    MaterialBuyDialog::refreshDefBean();
  });
}

// ---- the next level

static std::string newGoodsOf(int level) {
  const auto isNew = [=](const ItemDefBean& ingredient) { return MainIngreShopDef::unlockLv(ingredient.Id) == level; };
  const Ref<ItemDefBean> ingredient = firstRow(M_MainIngreDef::datas, isNew);
  return ingredient ? "，新到了" + ingredient->Name : "";
}

void sendMaterial_UpgradeShop(const Ref<MainIngreCommodityBean>& def) {
  ask(make<X10603Request>(), [=](X10603Response& reply) {
    if (!accepted(reply, {{X10603Response::ERROR_LOW_LEVEL, textOf(IngredientText::levelTooLow)},
                          {X10603Response::ERROR_NO_NEXT_LEVEL, textOf(IngredientText::shopIsLargest)}}))
      return;
    shopBlock().setShopLevel(reply.shopLevel);
    settle(reply);
    MaterialShopInteface::showNewGoods(reply.shopLevel);
    UIHelp::showToast(textOf(IngredientText::shopHasGrown) + newGoodsOf(reply.shopLevel));
    useUpMaterials(def->rewards, shopBlock().levelUpRoundUp);
    Analytics::event("upgrade_ingre_shop");
  });
}

}  // namespace game::NetSender
