// Checking passwords, and limits for wrong ones.
#pragma once
#include "server/answers.h"

namespace game::server {

// Whether the player knows the password. Too many wrong ones delay the next answers for this account, but only at the
// address that they came from. The device that played last has its own limit, which nobody else at that address can use
// up.
bool knowsPassword(Caller& caller, const Account& account, const std::string& deviceId,
                   const std::function<bool()>& isRight);

// Counts an attempt for a name that doesn't exist. Without the same delay everybody could see that it doesn't exist.
void countUnknownName(Caller& caller, const std::string& name);

void rememberDevice(Account& account, const std::string& deviceId);
bool hasLoggedIn(const Account& account);  // whether anybody has ever logged in with this account
bool playedLastOn(const Account& account, const std::string& deviceId);

}  // namespace game::server
