// Trying a password.
#pragma once
#include "server/answers.h"

namespace game::server {

// Whether he knows it. Wrong ones make the next answers for this account slow, but only at the address that they came
// from. The device that played last has tries of its own, which nobody else at that address can use up.
bool knowsPassword(Caller& caller, const Account& account, const std::string& deviceId,
                   const std::function<bool()>& isRight);

// A name that nobody has makes its next answers as slow, or they would tell.
void countUnknownName(Caller& caller, const std::string& name);

void rememberDevice(Account& account, const std::string& deviceId);
bool hasLoggedIn(const Account& account);  // ever
bool playedLastOn(const Account& account, const std::string& deviceId);

}  // namespace game::server
