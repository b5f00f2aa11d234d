// Limits that keep one peer from hurting the others. Whoever exceeds one of them is logged and disconnected.
#pragma once
#include "common/durations.h"
#include "server/footing/budgets.h"

namespace game::server {

namespace Limits {

constexpr size_t longestRequest = 1 << 20;  // bytes, packed and unpacked; the largest requests are profile pictures
constexpr int recordsInARequest = 20'000;   // all furniture of a room takes a tenth of that
constexpr size_t unsentBytes = 4 << 20;     // waiting for a peer who doesn't read
constexpr int requestsInAStep = 16;         // from one link; the rest waits for the next step
constexpr double secondsInAStep = 0.01;     // for the requests from all links of one address
constexpr int brokenRequests = 10;
constexpr int wrongPasswordsInARow = 5;
constexpr int64_t timeToLogIn = 5 * kMinute;
constexpr int64_t silence = 10 * kMinute;  // without a request; the game sends a heartbeat twice a minute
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
