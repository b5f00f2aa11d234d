// Whom a visitor may meet, and what he learns of him.
#pragma once
#include "server/answers.h"
#include "server/footing/acquaintance.h"

namespace game {
struct HandleAction;
struct VisitorListBean;
}  // namespace game

namespace game::server {

// Anybody else who exists and hasn't blocked him.
Account& needWelcome(const Account& visitor, int hostId);
// For help and presents.
inline Account& needFriend(const Account& visitor, int hostId) {
  return needHost(visitor, hostId, "先互相关注，才能送给他。");
}

// The host's record as far as a visit shows it. It shares parts with the real one: only send it.
Ref<GameData> shownToVisitors(const Account& host);
bool hasPacket(const Account& owner, int id);  // or will have it, once he claims his mail

// ---- what a visit leaves behind (visitors.cpp, gestures.cpp)
void noteVisit(Account& host, int visitorId);
void tellOfVisitors(const Account& host);     // somebody has come, or has done something for him
Ref<VisitorListBean> visitorsOf(int hostId);  // the newest last
void leaveBubble(const Account& host, const Ref<HandleAction>& help);
void deliverFlowers(const Account& giver, Account& receiver, int flowers);

}  // namespace game::server
