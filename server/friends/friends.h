// What answers about other players share. Follows and blocks are in core/relations.h.
#pragma once
#include "server/answers.h"
#include "server/core/relations.h"

namespace game::server {

// Adds what depends on the viewer, e.g. the intimacy, and removes what players keep private.
Profiles asSeenBy(const Account& viewer, const Profiles& profiles);

// Returns the square middle of a picture that a player has sent. It is encoded again, which also removes the place and
// time that a camera notes. Refuses a file that is no picture.
Array<byte> portraitOf(const Array<byte>& file);

void becomeFan(Account& follower, Account& followed);  // tells the followed player; the town's characters follow back

}  // namespace game::server
