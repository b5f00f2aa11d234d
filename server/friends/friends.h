// What the answers about other players share. Who follows and who has blocked whom is in footing/acquaintance.h.
#pragma once
#include "server/answers.h"
#include "server/footing/acquaintance.h"

namespace game::server {

// As a list shows them to this player: with what they are to him, and without what they keep to themselves.
Profiles asSeenBy(const Account& viewer, const Profiles& profiles);

// Of a picture that a player has sent: its middle, drawn anew, which also leaves behind what a camera notes about place
// and time. Refuses what is none.
Array<byte> portraitOf(const Array<byte>& file);

void becomeFan(Account& follower, Account& followed);  // who hears of it; the town follows back

}  // namespace game::server
