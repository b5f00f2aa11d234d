// One peer must not be able to hurt the others. Who goes beyond a limit gets a line in the log and loses his link.
#pragma once
#include "common/durations.h"
#include "server/footing/budgets.h"

namespace game::server {

namespace Limits {

constexpr size_t longestRequest = 1 << 20;  // packed and unpacked; a profile picture is the largest
constexpr int recordsInARequest = 20'000;   // a whole room's furniture is a tenth of it
constexpr size_t unsentBytes = 4 << 20;     // for a peer who doesn't read
constexpr int requestsInAStep = 16;         // of one link; the rest waits
constexpr double secondsInAStep = 0.01;     // of all links from one address together
constexpr int brokenRequests = 10;
constexpr int wrongPasswordsInARow = 5;
constexpr int64_t timeToLogIn = 5 * kMinute;
constexpr int64_t silence = 10 * kMinute;  // of a player, whose game asks for the time twice a minute
constexpr size_t links = 1000;

// Links and accounts cost a peer nothing, but addresses do. How many players stand behind one, only the operator may
// know: these are settings (server/settings.cpp).
int linksOfAnAddress();
size_t bytesOfAnAddress();      // that wait here, to be answered or to be read
Budget newLinks();              // of an address
Budget newAccounts();           // likewise
Budget textMessages();          // likewise, also where no new players are taken: they are for lost passwords, too
Budget wrongPasswords();        // of an address for one account
Budget friendsFromAnAddress();  // by whom one player may gain (standing.h)
Budget keptKilobytes();         // that an address may leave on our disk (disk.h)
uintmax_t freeDisk();           // bytes that are for playing alone

}  // namespace Limits

}  // namespace game::server
