// Requests about the restaurant as a whole: its name, its books, its rating, its assistant.
#include "api/friends.h"
#include "api/pop_ups.h"
#include "common/codecs.h"
#include "common/installation.h"
#include "defs/booking_time.h"
#include "engine/core/log.h"
#include "engine/draw/texture.h"
#include "protocol/restaurant.h"
#include "protocol/visits.h"
#include "requests/net_sender.h"
#include "restaurant/events/event_helpers.h"
#include "text/names/general.h"
#include "ui/core/ui_feedback.h"
#include "wire/file_handler.h"
#include "wire/flow.h"

namespace game::NetSender {

// ---- a new name

static void payForNewName() {
  if (!user->subItem(Statics::TYPE_CONSUMABLE, kRenameCard, 1)) user->subCrystals(PellixStatic::reviseCafeNick_crystal);
}

static void hangUpSign(const Array<byte>& png) {
  const FileHandler file(signBoardFileOf(user->getUserId()));
  file.create();
  file.writeBytesUseTime(png, true);
  const auto picture = make<Texture>(1, 1);
  if (!picture->load(viewOf(png))) return Log::write(Log::normal, "网络无法获取招牌");
  user->signBoard = picture;
  if (MapLayer* layer = MapLayer::own()) layer->scenery.refreshzhaopai();
  UIHelp::showToast(textOf(GeneralText::restaurantRenamed));
}

void sendSetCafeName(const std::string& cafeName, bool free, callbackInt callInt, int agreedPrice) {
  const auto request = make<SetCafeNameRequest>();
  request->cafeName = cafeName;
  request->free = free;
  request->agreedPrice = agreedPrice;
  ask(request, [=](SetCafeNameResponse& reply) {
    if (!accepted(reply, {{reply.ERROR_ILLEGAL_WORDS, free ? "店名不合法" : textOf(GeneralText::illegalWords)}}))
      return callBack(callInt, Callback::FAILED);
    if (!free) payForNewName();
    user->gameData->setCafeName(cafeName);
    if (!reply.data.empty()) hangUpSign(reply.data);
    callBack(callInt, Callback::SUCCESS);
  });
}

// ---- books and rating

void sendGetRevenueRec(callbackInt callInt) {
  ask(make<GetRevenueRecRequest>(), [=](GetRevenueRecResponse& reply) {
    if (reply.code != Response::SUCCESS) return;
    wire::updateInPlace(user->gameData->revenueRec, reply.rec);
    callBack(callInt, Callback::SUCCESS);
  });
}

void sendCafeContest() {
  const auto request = make<CafeContestRequest>();
  request->score = user->gameData->getCafeRateLevel();
  ask(request, [](CafeContestResponse& reply) {
    if (reply.code != Response::SUCCESS) return;
    GameData& data = *user->gameData;
    data.setLastRateCafeTime(ServerTime::bookingTimeOrNow());
    addGoods(reply.furnitures, reply.costumes, reply.staffs);
    addReward(reply.rewards);
    if (reply.rewardLevel < 0 || reply.rewardLevel >= data.rateReward.size()) return;
    if (data.rateReward[reply.rewardLevel])
      UIHelp::showReward(reply.rewards, "");
    else
      data.setRateRewardGetted(reply.rewardLevel);
  });
}

void sendChangeAssistant(int id) {
  user->gameData->assisatntId = id;
  const auto request = make<ChangeAssistantRequest>();
  request->id = id;
  ask(request, [](ChangeAssistantResponse&) {});
}

}  // namespace game::NetSender
