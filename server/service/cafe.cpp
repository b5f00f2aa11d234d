// The restaurant as a whole: its name, books, rating and assistant, and the special guests that it knows.
#include "common/codecs.h"
#include "defs/rows/restaurant.h"
#include "defs/rows/stories.h"
#include "engine/text/lettering.h"
#include "engine/values/texts.h"
#include "model/beans/people/user.h"
#include "model/beans/records.h"
#include "protocol/profile.h"
#include "protocol/pushes.h"
#include "protocol/restaurant.h"
#include "protocol/visits.h"
#include "server/core/names.h"
#include "server/core/profiles.h"
#include "server/core/relations.h"
#include "server/service/service.h"
#include "text/ct_tools.h"

namespace game::server {

// ---- names

std::string signBoardOf(const std::string& cafeName) {
  static constexpr int width = 300, height = 112, letters = 58;
  static constexpr Pixel rose = {0xCB, 0x56, 0x70};
  return encodePng(lettering(cafeName, width, height, letters, rose));
}

bool hasFinishedTutorial(const Account& account) {
  static constexpr int lastStep = 100;
  return bool(firstRow(account.data->finishedTutor, [](auto& script) {
    return script.tutor_name.starts_with("tut_start") && script.step >= lastStep;
  }));
}

static constexpr const char* kCardIsUsed = "改名卡刚刚用掉了，再看看吧。";

// Naming the restaurant is free during the tutorial; later it costs a rename card or crystals.
static void renameCafe(Account& account, SetCafeNameRequest& request, SetCafeNameResponse& reply) {
  const int width = CTTools::getCharUnicodeLength(request.cafeName);
  need(width <= kWidestName && !trimmed(request.cafeName).empty() && faultOfName(request.cafeName).empty(),
       SetCafeNameResponse::ERROR_ILLEGAL_WORDS);
  if (request.free) {
    need(!hasFinishedTutorial(account), Response::FAILED);
  } else if (held(account, Statics::TYPE_CONSUMABLE, kRenameCard) > 0) {
    pay(account, Item{Statics::TYPE_CONSUMABLE, kRenameCard});
  } else {
    needPriceAsRead(request.agreedPrice, PellixStatic::reviseCafeNick_crystal, kCardIsUsed);
    pay(account, crystals(PellixStatic::reviseCafeNick_crystal));
  }
  account.data->setCafeName(request.cafeName);
  reply.data = asBytes(signBoardOf(request.cafeName));
}

// Changes the player's own name. During the tutorial this is free, and the reply has no price.
static void renamePlayer(Account& account, SetNickNameRequest& request, SetNickNameResponse& reply) {
  const int width = CTTools::getCharUnicodeLength(request.newNickName);
  need(width <= kWidestName && !trimmed(request.newNickName).empty() && faultOfName(request.newNickName).empty(),
       SetNickNameResponse::ERROR_ILLEGAL_WORDS);
  const bool isNew = account.user().nick_name != request.newNickName;
  need(!isNew || !(isTakenForTheTown(request.newNickName) || isNameOfAnother(request.newNickName, account.id)),
       "镇上已经有人叫这个名字了，换一个吧。");
  need(request.gender == 0 || request.gender == 1, Response::FAILED);
  if (held(account, Statics::TYPE_CONSUMABLE, kRenameCard) > 0) {
    pay(account, Item{Statics::TYPE_CONSUMABLE, kRenameCard});
  } else if (hasFinishedTutorial(account)) {
    needPriceAsRead(request.agreedPrice, PellixStatic::reviseNick_crystal, kCardIsUsed);
    reply.currencyType = Statics::TYPE_CRYSTALS;
    reply.price = PellixStatic::reviseNick_crystal;
    pay(account, crystals(reply.price));
  }
  if (isNew)
    for (const Ref<Follow>& follow : followsOf(account.id, {}))
      sendPush(follow->followerId, notice(X11309Response::FRIEND_RENAMED));
  account.data->userData->nick_name = request.newNickName;
  account.data->userData->gender = request.gender;
}

// ---- books, rating, assistant and guests

static void showBooks(Account& account, GetRevenueRecRequest&, GetRevenueRecResponse& reply) {
  reply.rec = account.data->getRevenueRec();
}

// Possible once a day, by the server's clock. A rating gives a larger reward when it is reached for the first time.
static void rateCafe(Account& account, CafeContestRequest&, CafeContestResponse& reply) {
  GameData& data = *account.data;
  need(dayOf(data.lastRateCafeTime) < today(), Response::ERROR_OUT_OF_LIMIT);
  const int level = reply.rewardLevel = data.getCafeRateLevel();
  const RestaurantScoreBean& rating = needRow(RestaurantScoreDef::datas, level);
  fillIn(reply, grant(account, data.rateReward[level] ? rating.NomalReward : rating.ScoreReward));
  data.setRateRewardGetted(level);
  data.setLastRateCafeTime(Clock::now());
}

static void chooseAssistant(Account& account, ChangeAssistantRequest& request, ChangeAssistantResponse&) {
  need(request.id == -1 || account.data->getStaffById(request.id));
  account.data->assisatntId = request.id;
}

static void meetGuest(Account& account, FoundSpecialCustomerRequest& request, FoundSpecialCustomerResponse& reply) {
  needRow(Staff_CustomerDef::datas, request.custumerId);
  need(!account.data->getSpCustomerRecord(request.custumerId), Response::FAILED);
  reply.rec->customerId = request.custumerId;
  account.data->addNewUnlockedSpCustomer(reply.rec);
}

static const Answers cafe = {
    serve(renameCafe), serve(renamePlayer), serve(showBooks), serve(rateCafe), serve(chooseAssistant), serve(meetGuest),
};

}  // namespace game::server
