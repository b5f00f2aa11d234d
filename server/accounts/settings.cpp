// Switches that are saved with the account, the device's location, and redeem codes.
#include "defs/rows/notices.h"
#include "engine/values/texts.h"
#include "model/beans/people/user.h"
#include "protocol/account.h"
#include "protocol/gifts.h"
#include "protocol/profile.h"
#include "protocol/restaurant.h"
#include "protocol/servers.h"
#include "server/answers.h"

namespace game::server {

static void keepSwitches(Account& account, UpdateSettingsRequest& request, UpdateSettingsResponse&) {
  copySwitches(request, *account.data);
}

static void keepOfflineRule(Account& account, ChangeOfflineRulesRequest& request, ChangeOfflineRulesResponse&) {
  account.data->allowOfflineBusiness = request.allow;
}

// Keeps only the location. The rest of that record belongs to the server, e.g. the times of the free draws.
static void keepPlace(Account& account, UpdateUserExtraInfoRequest& request, UpdateUserExtraInfoResponse&) {
  constexpr size_t longestCityCode = 32;
  const UserExtraInfo& told = need(request.extraInfo);
  need(std::abs(told.latitude) <= 90 && std::abs(told.lontitude) <= 180 && told.cityCode.size() <= longestCityCode);
  UserExtraInfo& kept = *account.user().userExtraInfo;
  kept.latitude = told.latitude;
  kept.lontitude = told.lontitude;
  kept.cityCode = told.cityCode;
  kept.loc_desc = told.loc_desc;
  kept.reform();
}

// Changes nothing: every gain has a request of its own that can be checked. This one only tells the game its totals.
static void sendTotals(Account& account, UpdateUserDataRequest&, UpdateUserDataResponse& reply) {
  const UserData& user = account.user();
  need(std::max(user.coinsPro, user.exp2) <= INT32_MAX, Response::ERROR_OUT_OF_LIMIT);
  // Three zeros would tell the game to add a fixed gain.
  need(user.coinsPro > 0 || user.gp > 0 || user.exp2 > 0, Response::FAILED);
  reply.coins = int(user.coinsPro);
  reply.gp = user.gp;
  reply.exp = int(user.exp2);
}

static void redeem(Account& account, CheckRedeemCodeRequest& request, CheckRedeemCodeResponse& reply) {
  std::string code = trimmed(request.code);
  std::ranges::transform(code, code.begin(), [](unsigned char letter) { return char(std::toupper(letter)); });
  const auto& row =
      need(firstRow(RedeemCodeDef::datas, [&](auto& row) { return row.Code == code; }), reply.ERROR_NOT_EXIST);
  need(Clock::now() >= Date::parseDate(row.Date, true) && Clock::now() < Date::parseDate(row.EndDate, true),
       reply.ERROR_NOT_EXIST);
  need(firstTime({"redeemed", account.id, code}), reply.ERROR_USED);
  fillIn(reply, grant(account, countedRewards(row.Rewards)));
}

// Every player wears the first frame at the beginning, and must be able to go back to it.
static void giveFirstFrame(Account& account, X10102Response&) {
  if (held(account, Statics::TYPE_HEADRECT, 0) == 0) grant(account, Item{Statics::TYPE_HEADRECT, 0});
}

static const Answers settings = {
    serve(keepSwitches),     serve(keepOfflineRule), serve(keepPlace),
    serve(sendTotals),       serve(redeem),          accept<UpdateAnalyseRequest, UpdateAnalyseResponse>(),
    atLogin(giveFirstFrame),
};

}  // namespace game::server
