// Work that must be done at some time, but that nobody waits for. It is done piece by piece between requests. The
// records alone show what is left, so a server that stops midway continues after its next start.
#pragma once
#include "server/core/steps.h"

namespace game::server {

class Server;

// Registers a piece of work. It runs outside of transactions and begins its own, so that a failure stops nothing else.
// It returns whether it found something to do.
Registered inBackground(std::function<bool(Server&)> piece);

// Registers a piece that removes some of what a deleted player has left in other players' records. It is called until
// it returns false. The player's own account may no longer exist by then.
Registered cleanUpAfter(std::function<bool(int userId)> piece);
void startCleanUpAfter(int userId);

class BackgroundWork {
 public:
  void use(Server& server);

 private:
  bool isBusy_ = true;
  int64_t looked_ = 0;
};

}  // namespace game::server
