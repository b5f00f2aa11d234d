// What must be done some time, though nobody waits for it: piece by piece, between the requests. The records alone tell
// what is left, so a server that ends midway goes on after its next start.
#pragma once
#include "server/footing/steps.h"

namespace game::server {

class Server;

// A piece runs outside of transactions and begins its own, so that one that fails stops nothing else. It tells whether
// it found something to do.
Served inSpareTime(std::function<bool(Server&)> piece);

// Of what a deleted player has left with others, however much that is. Again until nothing is left; his account may be
// gone by then.
Served clearUpAfter(std::function<bool(int userId)> piece);
void beginToClearUpAfter(int userId);

class SpareTime {
 public:
  void use(Server& server);

 private:
  bool isBusy_ = true;
  int64_t looked_ = 0;
};

}  // namespace game::server
