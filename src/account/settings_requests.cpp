/*
 * Sends the current state of the player's setting switches to the server and ignores the answer.
 */
#include "api/settings.h"
#include "protocol/user.h"
#include "requests/net_sender.h"

namespace game {

void NetSender::sendUpdateSettings() {
  const auto request = make<UpdateSettingsRequest>();
  copySwitches(*user->gameData, *request);
  ask(request, [](UpdateSettingsResponse&) {});
}

}  // namespace game
