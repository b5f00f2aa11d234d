// Those who are there before any player: the town's own accounts, and the prepared players of developers and tests.
#pragma once
#include <span>

#include "server/footing/steps.h"

namespace game::server {

class Server;

struct Resident {
  int id;
  Role role;
  const char* name;
  const char* restaurant;
  int level;
  const char* guild = nullptr;  // the first of a guild leads it
};
std::span<const Resident> residents();
const Resident* residentOf(int userId);  // none for a player
bool livesLikeAPlayer(int userId);       // neither the guide nor a showroom
std::vector<int> neighbourIds();         // of the twelve

// A feature's state in the town's accounts and the prepared players: the step asks `account.role()`. It runs once for
// each of them, also in a folder that is older than the feature; all of the town exists by then.
Served prepare(const std::string& feature, Steps<Account&>::Step step, int order = 0);

void foundTown(Server& server);
Account& remakeResident(int id);  // one whose record is damaged: all players need him, and he has nothing to lose
// Makes "new", "settled" or "rich" unless he is there. Gives the name that he logs in with.
std::string preparePlayer(Server& server, const std::string& kind, const std::string& password);

}  // namespace game::server
