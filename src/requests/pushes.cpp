#include "requests/pushes.h"

#include "engine/core/log.h"
#include "protocol/account.h"
#include "protocol/operator.h"
#include "requests/login.h"
#include "text/lan.h"
#include "ui/core/scene_switches.h"
#include "ui/core/ui_feedback.h"

namespace game::NetSender {

// A line for all players.
static void showBroadcast(const std::string& notice) { UIHelp::showToast(notice); }

static void kicked() {
  Log::write(Log::normal, "====================================你已经被服务器踢出来了=======================");
  if (!UIUntils::isCovering()) UIHelp::showToast(Lan::netInfo[41]);
  linkBreak(CLOSE_KICKED, {});
}

static void allKicked(const std::string& reason) {
  Log::write(Log::normal, "====================================GM全服踢人=======================");
  UIHelp::showTip_NoTitle(reason, Lan::but_confirm, {}, [](int) { linkBreak(CLOSE_ALL_KICKED, {}); });
}

void handleFreeResponse(const Ref<Response>& backResponse) {
  if (backResponse.as<PlayerOfflineResponse>()) return kicked();
  if (backResponse.as<GMKickAllPlayerResponse>()) return allKicked(backResponse->codeInfo);
  if (backResponse.as<GetTapjoyCurrencyResponse>()) return UIHelp::showToast(Lan::netInfo[42]);
  if (const auto push = backResponse.as<ServerBroadcastResponse>()) return showBroadcast(push->notice);
  if (const auto push = backResponse.as<MoveToTargetServerResponse>()) return moveToServer(push->targetServer);
  if (const auto push = backResponse.as<X11309Response>()) return addPushResponse(push);
  if (const auto push = backResponse.as<PushDialogResponse>())
    UIHelp::showTip_NoTitle(push->content, push->btnText, {}, {});
  if (const auto push = backResponse.as<ServerBroadcastFireworksResponse>(); push && user->gameData->fireworksOn)
    showBroadcast(push->notice);
}

void addPushResponse(const Ref<X11309Response>& pushResponse) {
  enum Kind { broadcast = 5, dialog = 6, toast = 8, rewards = 12 };
  const std::string& content = pushResponse->excontent;
  switch (pushResponse->type) {
    case broadcast: return showBroadcast(content);
    case dialog: return void(UIHelp::showTip_NoTitle(content, Lan::but_confirm, {}, {}));
    case toast: return UIHelp::showToast(content);
    case rewards: return addReward(RewardBean::decodeList(content), true);
  }
}

}  // namespace game::NetSender
