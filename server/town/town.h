// Accounts that exist before any player's: the town's own characters, and the prepared players for developers and
// tests.
#pragma once
#include <span>

#include "server/core/steps.h"

namespace game::server {

class Server;

struct Resident {
  int id;
  Role role;
  const char* name;
  const char* restaurant;
  int level;
  const char* guild = nullptr;  // the first one of each family leads it
};
std::span<const Resident> residents();
const Resident* residentOf(int userId);  // null for a player
bool livesLikeAPlayer(int userId);       // a player or a neighbour; neither the guide nor a showroom
std::vector<int> neighbourIds();         // of the twelve neighbours

// Registers a step that adds a feature's state to the town's accounts and to prepared players. `account.role()` tells
// which it is. The step runs once for each of them, even if the server's folder is older than the feature. By then the
// whole town exists.
Registered prepare(const std::string& feature, Steps<Account&>::Step step, int order = 0);

void foundTown(Server& server);
Account& remakeResident(int id);  // for a damaged record: all players need this character, who has nothing to lose
// Creates the prepared player "new", "settled" or "rich", unless it exists. Returns the name to log in with.
std::string preparePlayer(Server& server, const std::string& kind, const std::string& password);

}  // namespace game::server
