// Which players a visitor may meet, and what the visitor sees of them.
#pragma once
#include "server/answers.h"
#include "server/core/relations.h"

namespace game {
struct HandleAction;
struct VisitorListBean;
}  // namespace game

namespace game::server {

// Returns the host. Refuses the visitor's own id, deleted players, and those who have blocked the visitor.
Account& needHostWhoAllows(const Account& visitor, int hostId);
// Like needHost(), for help and presents.
inline Account& needFriend(const Account& visitor, int hostId) {
  return needHost(visitor, hostId, "先互相关注，才能送给他。");
}

// The part of the host's record that visitors see. It shares records with the real one, so it may only be sent and not
// changed.
Ref<GameData> shownToVisitors(const Account& host);
bool hasPacket(const Account& owner, int id);  // also true if it is in an unclaimed mail

// ---- what a visit leaves behind (visitors.cpp, gestures.cpp)
void noteVisit(Account& host, int visitorId);
void pushVisitorNotice(const Account& host);  // that somebody has come or helped
Ref<VisitorListBean> visitorsOf(int hostId);  // newest last
void leaveBubble(const Account& host, const Ref<HandleAction>& help);
void deliverFlowers(const Account& giver, Account& receiver, int flowers);

}  // namespace game::server
