// While the player is elsewhere in the game, or the device sleeps, the restaurant goes on selling on the server. These
// requests say when the player leaves and comes back, and fetch what was earned.
#include "api/restaurant.h"
#include "api/story.h"
#include "model/player/blocks/storage.h"
#include "player/served_portions.h"
#include "protocol/restaurant.h"
#include "requests/login.h"
#include "requests/net_sender.h"
#include "text/lan.h"
#include "ui/core/ui_feedback.h"
#include "wire/flow.h"

namespace game::NetSender {

static void takeSales(X10109Response& reply) {
  Served::changeStock(user->gameData,
                      [&] { wire::updateInPlace(user->gameData->storageBlock->container, reply.container); });
  user->addCoins(reply.coins);
  UIHelp::showToast(filled("这段时间，店里卖出了{0}份甜品，收入{1}金币", reply.soldPortions, reply.coins));
}

static void tellServer(bool isHome) {
  const auto request = make<X10109Request>();
  request->isHome = isHome;
  ask(request, [](X10109Response& reply) {
    if (reply.code == Response::SUCCESS && reply.soldPortions > 0) takeSales(reply);
  });
}

static bool isHome = true;

// Only tells the server of changes: from a friend's restaurant the player may go on to another one.
void sendWhereabouts(bool nowHome) {
  if (isOnlogin && std::exchange(isHome, nowHome) != nowHome) tellServer(nowHome);
}

void fetchSalesIfHome() {
  if (isHome && !Story::isTutorialRunning()) tellServer(true);
}

}  // namespace game::NetSender
