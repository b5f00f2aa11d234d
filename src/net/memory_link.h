// A link inside one process, with the same frames as over a network. It has no thread: frames arrive when events() is
// called.
#pragma once
#include <utility>

#include "net/link.h"

namespace game {

// Network faults that tests can cause. Both ends of a link share them.
struct NetworkFaults {
  int delay = 0;           // ms on the game's clock until a frame arrives
  bool loseAll = false;    // frames get lost on their way
  bool refuseAll = false;  // sending a frame fails
  bool cut = false;        // the link breaks, as when a phone loses its network
};

struct LinkPair {
  std::unique_ptr<Link> client, server;
  std::shared_ptr<NetworkFaults> faults;
};
LinkPair makeMemoryLink();

}  // namespace game
