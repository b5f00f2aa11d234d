#pragma once
#include "model/beans/people/friends.h"

namespace game::server {

// A player's, as far as they were ever taken. One that he has cleared remembers what it has paid.
struct InvitationSlots : PomBaseBean {
  List<Ref<PomInvite>> slots;
  List<int> turnedOut;  // whom he has cleared: they don't come back by themselves
};

}  // namespace game::server
