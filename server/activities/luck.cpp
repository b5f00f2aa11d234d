// The daily wheel and the fortune cat.
#include "defs/rows/restaurant.h"
#include "defs/rows/shops.h"
#include "model/beans/people/user.h"
#include "model/beans/records.h"
#include "model/player/blocks/various.h"
#include "protocol/activities.h"
#include "protocol/gifts.h"
#include "server/activities/activities.h"
#include "server/core/chance.h"

namespace game::server {

static void turnDailyWheel(Account& account, RollWheelRequest&, RollWheelResponse& reply) {
  GameData& data = *account.data;
  need(data.rollTime++ < data.getVipDef()->Turntable, "今天的次数用完了，明天再来吧。");
  List<int> weights;
  for (const int field : data.wheesItem) weights.add(needRow(RollWheelData::datas, field).Weight);
  const RollWheelDataBean& prize = *RollWheelData::datas[data.wheesItem[indexByWeight(weights)]];
  fillIn(reply, grant(account, Item{prize.Type, prize.ItemID, prize.Sum}));
}

// ---- the fortune cat

static const Shared<PomFortuneCatRec> catWins("cat win", [](const PomFortuneCatRec& win) -> Listings {
  return {{"all", win.id}};
});

static void noteCatWin(const Account& account, const FortuneCatDefBean& step, int won) {
  constexpr int winsKept = 20;
  catWins.keepOnly("all", winsKept - 1);
  const auto win = make<PomFortuneCatRec>();
  win->id = catWins.nextId();
  win->userId = account.id;
  win->nickName = account.user().nick_name;
  win->costSum = step.Price;
  win->rewardSum = won;
  catWins.put(win->id, win);
}

static void forgetWinner(Account& account) {
  for (const auto& win : catWins.list("all"))
    if (win->userId == account.id) win->nickName = kDeletedName;
}

static void prayToCat(Account& account, X11707Request&, X11707Response& reply) {
  GameData& data = *account.data;
  need(data.fortuneCatIsOpen, Response::ERROR_OUT_OF_LIMIT);
  const FortuneCatDefBean& step = needRow(FortuneCatDef::datas, data.fortuneCatId++, Response::ERROR_OUT_OF_LIMIT);
  need(data.getVipLevel() >= step.UnlockVIP, reply.ERROR_100);
  reply.costPrice = payPrice(account, step.CurrencyType, step.Price);
  const int won = wholeNumbers(step.Reward)[indexByWeight(wholeNumbers(step.Weight))];
  reply.rewards = grant(account, crystals(won)).rewards;
  noteCatWin(account, step, won);
}

static void prepareLuck(Account& account) {
  const FortuneCatDefBean& step = *FortuneCatDef::datas[account.level() / 10];
  if (account.role() == Role::neighbour) noteCatWin(account, step, wholeNumbers(step.Reward)[account.id % 3]);
  account.data->baseBlock->adOn = !account.isOfTheTown() && account.role() != Role::ordinary;
}

static const Answers luck = {
    serve(turnDailyWheel),
    serve(prayToCat),
    serve([](Account&, X11708Request&, X11708Response& reply) { reply.fortuneCatRecList = catWins.list("all"); }),
    when(Moment::loaded, [](Account& account) { account.data->fortuneCatIsOpen = true; }),
    when(Moment::deleted, forgetWinner),
    prepare("luck", prepareLuck),
};

}  // namespace game::server
