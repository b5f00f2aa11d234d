#pragma once
#include "model/beans/people/friends.h"

namespace game::server {

// A player's, as far as they were ever taken. One that he has cleared remembers what it has paid.
struct InvitationSlots : PomBaseBean {
  List<Ref<PomInvite>> slots;
};

}  // namespace game::server
