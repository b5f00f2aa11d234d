// Purchases at fixed prices, and draws: coins, packages, VIP gifts, articles, and the furniture of themes.
#include "defs/numbers/pellix_static.h"
#include "defs/rows/items.h"
#include "defs/rows/shops.h"
#include "model/beans/belongings/storage_furniture.h"
#include "model/beans/counters.h"
#include "model/beans/people/user.h"
#include "model/beans/tasks/rewards.h"
#include "protocol/gifts.h"
#include "protocol/shop.h"
#include "server/activities/activities.h"
#include "server/answers.h"
#include "server/core/chance.h"

namespace game::server {

static Ref<PomRewardList> listOf(const Granted& goods) {
  const auto list = make<PomRewardList>();
  list->rewardList = goods.rewards;
  list->furnitureList = goods.furnitures;
  list->staffList = goods.staffs;
  return list;
}

static void exchangeCrystals(Account& account, BuyCurrencyRequest& request, BuyCurrencyResponse& reply) {
  const CurrencyBean& pack = need(rowById(Currency::dataCoins, request.currencyId), Response::FAILED);
  need(pack.CurrencyType == Statics::TYPE_CRYSTALS, Response::FAILED);
  need(held(account, Statics::TYPE_CRYSTALS) >= toInt(pack.Price), Response::ERROR_CANT_UPDATE_CURRENCY);
  payPrice(account, pack.CurrencyType, toInt(pack.Price));
  reply.sum = pack.GetNumber;
  grant(account, coins(reply.sum));
}

static void buyPackage(Account& account, X11109Request& request, X11109Response& reply) {
  const Ref<DiscountPackageDefBean> package = rowById(DiscountPackageDef::datas, request.dpId);
  need(package).readSaleTimes();
  need(package->isOffered(Clock::now(), account.data->getVipLevel()), "这个礼包现在不出售。");
  need(package->CurrencyType >= Statics::TYPE_COINS && package->CurrencyType <= Statics::TYPE_FRIENDSHIP,
       reply.ERROR_101);
  const Items goods = times({{package->Type, package->ItemID}}, request.sum);
  if (package->isLimited())
    useUp(*account.data->getPackAgeBuyTime(package), package->Times, reply.ERROR_100, request.sum);
  reply.price = payPrice(account, package->CurrencyType, package->priceOf(request.sum));
  reply.rewardList = listOf(grant(account, goods, IfFull::refuse));
}

static void buyVipGift(Account& account, GetVipRewardRequest& request, GetVipRewardResponse& reply) {
  need(request.vipLevel >= 1 && request.vipLevel <= account.data->getVipLevel());
  markOnce(account.user().vip_reward[request.vipLevel], reply.ERROR_REWARDED);
  const VIPBean& level = *VIP::datas[request.vipLevel];
  reply.price = payPrice(account, level.CurrencyType, level.Price);
  const Granted gift = grant(account, level.Reward);
  const auto foundNoRoom = [](const RewardBean& item) { return !item.addStorageSuccess; };
  need(!firstRow(gift.rewards, foundNoRoom), reply.ERROR_ITEM_OUT_OF_LIMIT);
  fillIn(reply, gift);
}

// Sells only whole bundles.
static void buyArticles(Account& account, BuyItemsRequest& request, BuyItemsResponse& reply) {
  const P_ArticleBean& article = need(P_Article::isArticle(request.itemType, request.itemId), Response::FAILED);
  need(article.SalesType && article.Price > 0 && article.Number > 0, reply.ERROR_NO_PRICE);
  need(request.num > 0 && request.num % article.Number == 0);
  payPrice(account, article.CurrencyType, article.priceOf(request.num));
  grant(account, Item{article.Type, article.ID, request.num}, IfFull::refuse);
}

static void drawFurniture(Account& account, X11108Request& request, X11108Response& reply) {
  const ThemePoolTypeBean& theme = needRow(ThemePoolTypeDef::datas, request.themeType, reply.ERROR_THEME_TYPE);
  need(ThemePoolTypeDef::isShow(ThemePoolTypeDef::datas[theme.Id]), reply.ERROR_THEME_TYPE);
  const bool ten = request.numType == ThemePoolTypeDef::tenDraws;
  need(ten || request.numType == ThemePoolTypeDef::oneDraw);
  const int draws = ten ? 10 : 1;
  if (request.useItem)
    pay(account, Item{PellixStatic::TYPE_RECURIT, PellixStatic::ID_RECURIT_THEME, draws * theme.ThemeCard});
  const int price =
      request.useItem ? 0 : ThemePoolTypeDef::priceInSale(theme.Id, ten, themeDiscountFor(account, theme.Id));
  needPriceAsRead(request.agreedPrice, price, kSaleIsOver);
  reply.price = payPrice(account, theme.currencyType, price);

  const Rows<ThemePoolCardBean> cards = ThemePoolCardDef::cardsOf(theme.Id);
  Items prizes;
  for (int i = 0; i < draws; ++i) {
    const Ref<ThemePoolCardBean> card = rowByWeight(cards, &ThemePoolCardBean::RoundNum);
    prizes.push_back({card->ItemType, card->ItemID, card->Number});
  }
  reply.rewardList = listOf(grant(account, prizes, IfFull::refuse));
}

// Gives the showroom a capsule machine, which finds its place in front of the house by itself.
static void setUpCapsuleMachine(Account& account) {
  if (account.role() != Role::showroom) return;
  grant(account, Item{Statics::TYPE_THEME_ROBOT, 0}).furnitures.first()->useType = StorageFurniture::USE_IN_CAFE;
}

static const Answers purchases = {
    prepare("capsule machines", setUpCapsuleMachine),
    serve(exchangeCrystals),
    serve(buyPackage),
    serve(buyVipGift),
    serve(buyArticles),
    serve(drawFurniture),
};

}  // namespace game::server
