// Limits that keep one peer from hurting the others. Whoever exceeds one of them is logged and disconnected.
#pragma once
#include "common/durations.h"
#include "server/core/budgets.h"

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

// Anybody can open any number of links and accounts, but has only a few addresses, so these limits are for each
// address. How many players share an address depends on the server, so they are settings (server/settings.cpp).
int linksOfAnAddress();
size_t bytesOfAnAddress();      // of unanswered requests and unread replies
Budget newLinks();              // from one address
Budget newAccounts();           // from one address
Budget textMessages();          // from one address; they are also sent for lost passwords
Budget wrongPasswords();        // from one address for one account
Budget friendsFromAnAddress();  // accounts at one address that one player may profit from (new_accounts.h)
Budget keptKilobytes();         // that players at one address may store on the server's disk (disk.h)
uintmax_t freeDisk();           // bytes reserved for playing itself (disk.h)

}  // namespace Limits

}  // namespace game::server
