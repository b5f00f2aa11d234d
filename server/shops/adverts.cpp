// Advertisements. A few can be watched at once, and more become available with time. Each one that is watched to its
// end gives one reward.
#include "defs/rows/global.h"
#include "model/beans/counters.h"
#include "model/beans/tasks/rewards.h"
#include "model/player/blocks/various.h"
#include "protocol/gifts.h"
#include "server/answers.h"

namespace game::server {

static const std::string kAdvertRuns = "advert runs";

// The same numbers as on the game's page about adverts.
static constexpr int kAdvertsWithExtra[] = {1, 3, 7, 12, 18}, kAdvertExtra = 10, kAdvertsRenewAt = 5;

static int advertsADay() { return GlobalDef::getValue("AD_REWARD_DAILYTIMES_VALUE"); }

static void stockAdverts(Account& account) {
  PomChargeValue& stock = *account.data->baseBlock->adCharge;
  stock.maxValue = GlobalDef::getValue("AD_SHOW_LIMIT_VALUE");
  stock.chargeCycleTime = int(GlobalDef::getValue("SERVER_AD_MINUTES_VALUE") * kMinute);
  account.data->baseBlock->adClearDailyTimes->recoverHour = kAdvertsRenewAt;
}

static void beginAdvert(Account& account, X11523Request&, X11523Response& reply) {
  GameDataBlock& block = *account.data->baseBlock;
  PomChargeValue& stock = *block.adCharge;
  if (stock.getTime() == stock.maxValue) {  // no time is saved up while the stock is full
    stock.value = stock.maxValue;
    stock.lastTime = Clock::now();
  }
  need(usesOf(*block.adClearDailyTimes) < advertsADay() && stock.subOne(), reply.ERROR_100);
  account.notes[kAdvertRuns] = true;
  reply.adCharge = block.adCharge;
}

static void endAdvert(Account& account, X11524Request&, X11524Response& reply) {
  need(account.note(kAdvertRuns) != 0, reply.ERROR_100);
  account.notes.erase(kAdvertRuns);
  reply.adClearDailyTimes = account.data->baseBlock->adClearDailyTimes;
  useUp(*reply.adClearDailyTimes, advertsADay(), reply.ERROR_100);
  Items reward = drawn(RewardBean::decodeList(GlobalDef::getValueString("SERVER_AD_REWARD_VALUE")));
  if (std::ranges::count(kAdvertsWithExtra, reply.adClearDailyTimes->times) > 0)
    reward.push_back(crystals(kAdvertExtra));
  reply.rewardResult = resultOf(grant(account, reward));
}

static const Answers adverts = {when(Moment::loaded, stockAdverts), serve(beginAdvert), serve(endAdvert)};

}  // namespace game::server
