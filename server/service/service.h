// The restaurant runs in the game, and the server hears what came of it.
#pragma once
#include "defs/rules/service.h"
#include "model/beans/belongings/storage_furniture.h"
#include "model/girls/user_staff.h"
#include "server/answers.h"

namespace game::server {

// Refuses what comes more often than once in `interval`, in the long run. Up to `burst` may come at once: behind the
// loading screen, or when a lost link is back. `amount`: of what one request reports.
void keepPace(Account& account, const std::string& what, int64_t interval, int burst, int amount = 1,
              Here here = Here::current());

// One of his pieces of this type that is put up.
StorageFurniture& needPlaced(Account& account, int64_t uid, int type, const Reason& why = "这件家具已经不在店里了。");
int tablesOf(const Account& account);
int capacityOfCabinets(const Account& account);
int roomInCabinets(const Account& account);  // for how many more portions

// A tip comes before the meal for which it is given, and counts only as often as there are meals.
void takeTip(Account& account);

// Spent energy turns into experience; what she lacks costs favour.
void tire(Account& account, UserStaff& girl, float amount);

std::string signBoardOf(const std::string& cafeName);  // as a PNG
bool hasFinishedTutorial(const Account& account);      // until then its steps need what he began with

}  // namespace game::server
