// The restaurant runs in the game, and reports its results to the server.
#pragma once
#include "defs/rules/service.h"
#include "model/beans/belongings/storage_furniture.h"
#include "model/girls/user_staff.h"
#include "server/answers.h"

namespace game::server {

// Refuses what comes more often than once in `interval` ms on average. Up to `burst` may come at once, e.g. after
// loading or after a reconnection. `amount`: how many events this request reports.
void limitRate(Account& account, const std::string& what, int64_t interval, int burst, int amount = 1,
               Here here = Here::current());

// Returns the player's piece of this type. Refuses if it isn't in use.
StorageFurniture& needPlaced(Account& account, int64_t uid, int type, const Reason& why = "这件家具已经不在店里了。");
int tablesOf(const Account& account);
int capacityOfCabinets(const Account& account);
int roomInCabinets(const Account& account);  // in portions

// A tip is reported before its meal. Refuses if there are more tips than the meals allow.
void takeTip(Account& account);

std::string signBoardOf(const std::string& cafeName);  // returns a PNG
bool hasFinishedTutorial(const Account& account);      // until then, don't take away what the tutorial's steps need

}  // namespace game::server
