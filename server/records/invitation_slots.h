#pragma once
#include "model/beans/people/friends.h"

namespace game::server {

// All invitation slots that a player has ever used. A slot that was cleared remembers which rewards it has paid.
struct InvitationSlots : PomBaseBean {
  List<Ref<PomInvite>> slots;
  List<int> turnedOut;  // players who were removed from a slot; they don't come back by themselves
};

}  // namespace game::server
