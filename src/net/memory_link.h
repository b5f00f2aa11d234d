// A link inside one process: the same frames as over a network, stepped by whoever asks for its events.
#pragma once
#include <utility>

#include "net/link.h"

namespace game {

// What a network can do to a link; both ends share it.
struct Weather {
  int delay = 0;           // ms on the game's clock until a frame arrives
  bool loseAll = false;    // frames vanish on their way
  bool refuseAll = false;  // they can't even be written
  bool cut = false;        // the link breaks, as when a phone leaves the house
};

struct LinkPair {
  std::unique_ptr<Link> client, server;
  std::shared_ptr<Weather> weather;
};
LinkPair makeMemoryLink();

}  // namespace game
