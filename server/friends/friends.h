// What the answers about other players share. Who follows and who has blocked whom is in footing/acquaintance.h.
#pragma once
#include "server/answers.h"
#include "server/footing/acquaintance.h"

namespace game::server {

// As a list shows them to this player: with what they are to him, and without what they keep to themselves.
Profiles asSeenBy(const Account& viewer, const Profiles& profiles);

void becomeFan(Account& follower, Account& followed);  // who hears of it; the town follows back

}  // namespace game::server
