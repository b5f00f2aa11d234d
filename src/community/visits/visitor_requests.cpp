// Requests about visitors of the player's own restaurant, and about the help that they gave.
#include <set>

#include "api/friends.h"
#include "api/restaurant.h"
#include "api/visits.h"
#include "model/beans/people/user.h"
#include "model/beans/tasks/jobs.h"
#include "protocol/visits.h"
#include "requests/at_logout.h"
#include "requests/net_sender.h"
#include "wire/flow.h"

namespace game::NetSender {

void sendGetVisitors() {
  sendGetUserInfos(user->friends.visit, [](const UserInfoList& visitors) {
    user->friends.visitor.clear();  // fill it again, because the newest come first
    for (const Ref<UserInfo>& visitor : visitors) user->friends.addVisitor(visitor);
  });
}

// Stores the received help and returns what is new. Help that the player has just thanked for stays in the list until
// the server confirms it; otherwise it would count as new.
static Ref<HandleActionSet> storeReceivedHelp(HandleActionSet& received) {
  const auto fresh = make<HandleActionSet>();
  for (const auto kind : {&HandleActionSet::kitchenActions, &HandleActionSet::staffActions}) {
    List<Ref<HandleAction>> held = (*user->help.beHandleActions).*kind;
    std::set<std::pair<int64_t, int64_t>> known;
    for (const Ref<HandleAction>& help : held) known.insert({help->uid, help->time});
    wire::updateInPlace(held, received.*kind);
    (*fresh).*kind = rowsWith(held, [&](const HandleAction& help) { return !known.contains({help.uid, help.time}); });
  }
  return fresh;
}

// Stores help with the heat of stoves. Each is listed only once, because the map shows what is listed. The batch's own
// record gets the additional dishes, too: they count when the batch is finished.
static int64_t newestHelpWithHeat = 0;
static const AtLogout forgetHelpWithHeat([] { newestHelpWithHeat = 0; });

static void storeHeatHelp(const List<Ref<PomAdjustHelp>>& received) {
  const int64_t known = std::max(newestHelpWithHeat, user->gameData->loginTime);
  for (const Ref<PomAdjustHelp>& help : received) {
    if (const auto batch = user->gameData->getCookingSequence(help->seq_uid))
      batch->addDish = std::max(batch->addDish, help->addDish);
    if (help->createTime > known) user->help.adjustHelpList.add(help);
    newestHelpWithHeat = std::max(newestHelpWithHeat, help->createTime);
  }
}

void sendGetNewVisitors() {
  ask(make<GetRecentVisitRequest>(), [](GetRecentVisitResponse& reply) {
    if (reply.code != Response::SUCCESS) return;
    user->friends.setVisitor(reply.userList->userDatas);
    int& inAll = user->getUserData()->visitor_count;
    inAll = std::max(inAll, reply.visitorCount);  // 0 from servers that don't send it here
    sendGetVisitors();
    storeHeatHelp(reply.adjustHelpList);
    RestaurantScene::showHelpReceived(*storeReceivedHelp(*reply.actions));
  });
}

}  // namespace game::NetSender
