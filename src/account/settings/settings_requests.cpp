#include "account/settings/settings_requests.h"

#include "api/feedback.h"
#include "api/pop_ups.h"
#include "api/settings.h"
#include "common/logger.h"
#include "engine/values/numbers.h"
#include "model/beans/people/user.h"
#include "player/bean_instance.h"
#include "protocol/gifts.h"
#include "protocol/profile.h"
#include "protocol/restaurant.h"
#include "protocol/servers.h"
#include "requests/login.h"
#include "text/lan.h"
#include "text/names/community.h"
#include "ui/core/ui_pellix_drive.h"
#include "ui/core/user_info.h"

namespace game::NetSender {

// Dialogs call this when they close. They also close when a login has ended. Then nothing is sent, because a request
// would open the connection again.
void sendUpdateSettings() {
  if (!isOnlogin) return;
  const auto request = make<UpdateSettingsRequest>();
  copySwitches(*user->gameData, *request);
  ask(request, [](UpdateSettingsResponse&) {});
}

// Sends and saves the settings when the game goes to the background. Usually screens do that when they close, but the
// device can end a game in the background without notice.
static const uint64_t saveOnPause = UIPellixDrive::OnPasue.add([] {
  if (!isOnlogin) return;
  sendUpdateSettings();
  UIUntils::saveInfo();
});

void sendCheckRedeemCode(const std::string& code) {
  const auto request = make<CheckRedeemCodeRequest>();
  request->code = code;
  ask(request, upToTenSeconds, [](CheckRedeemCodeResponse& reply) {
    if (!accepted(reply, {{reply.ERROR_NOT_EXIST, textOf(FriendText::noSuchCode)},
                          {reply.ERROR_USED, textOf(FriendText::codeIsUsed)}}))
      return;
    addGoods(reply.furnitures, reply.costumes, reply.staffs);
    showNewGirls(reply.staffs);
    addReward(reply.rewards);
    UIHelp::showReward(reply.rewards, "");
  });
}

void sendUpdateUserExtraInfo(double latitude, double longitude, const std::string& cityCode,
                             const std::string& myLocationDescription) {
  if (!isOnlogin) return;  // the device can report the position after a logout
  Logger::LogNet(filled("上传用户信息===={0} {1} {2} {3}", general(latitude), general(longitude), cityCode,
                        myLocationDescription));
  const Ref<UserExtraInfo> info = user->getUserData()->userExtraInfo;
  info->latitude = latitude;
  info->lontitude = longitude;
  info->cityCode = cityCode;
  info->loc_desc = myLocationDescription;
  info->reform();
  const auto request = make<UpdateUserExtraInfoRequest>();
  request->extraInfo = info;
  ask(request, [](UpdateUserExtraInfoResponse&) {});
}

void sendUpdateAnalyse(const std::string& name) {
  const auto request = make<UpdateAnalyseRequest>();
  request->name = name;
  ask(request, [name](UpdateAnalyseResponse& reply) {
    if (reply.code == Response::SUCCESS) Logger::Log("更新" + name + "成功");
  });
}

static void takeTotals(const UpdateUserDataResponse& reply) {
  user->setCoins(reply.coins);
  user->setGp(reply.gp);
  if (reply.exp > user->getExp()) user->addExp(int(reply.exp - user->getExp()));
}

static void takeFixedGain(int type) {
  user->addCoins(UpdateUserDataRequest::coinsPt[type]);
  user->addGp(UpdateUserDataRequest::gpPt[type]);
  user->addFeverProgress(0);
}

void sendUpdateUserDate(int type) {
  if (isVisiting()) return;
  const auto request = make<UpdateUserDataRequest>();
  request->type = type;
  ask(request, [type](UpdateUserDataResponse& reply) {
    if (reply.code != Response::SUCCESS) return Logger::Log("更新玩家信息：未知错误，代码=" + reply.codeInfo);
    if (reply.coins != 0 || reply.gp != 0 || reply.exp != 0) return takeTotals(reply);
    takeFixedGain(type);
  });
}

void sendChangeOfflineRules(bool allowOfflineBusiness) {
  const auto request = make<ChangeOfflineRulesRequest>();
  request->allow = allowOfflineBusiness;
  ask(request, [](ChangeOfflineRulesResponse&) {});
}

}  // namespace game::NetSender
