#include "server/accounts/passwords.h"

#include "common/codecs.h"
#include "server/core/limits.h"
#include "server/server.h"

namespace game::server {

static const std::string kLastDevice = "device";

static int64_t numberOf(const std::string& deviceId) { return fromBigEndian<int64_t>(md5(deviceId).data()); }

void rememberDevice(Account& account, const std::string& deviceId) { account.notes[kLastDevice] = numberOf(deviceId); }

bool hasLoggedIn(const Account& account) { return account.note(kLastDevice) != 0; }

bool playedLastOn(const Account& account, const std::string& deviceId) {
  return account.note(kLastDevice) == numberOf(deviceId);
}

static bool isRightAt(Caller& caller, const Key& tries, const std::function<bool()>& isRight) {
  postponeUntilBudget(tries, Limits::wrongPasswords());
  if (isRight()) {
    caller.wrongPasswords = 0;
    return true;
  }
  ++caller.wrongPasswords;
  spend(tries, Limits::wrongPasswords());
  return false;
}

void countUnknownName(Caller& caller, const std::string& name) {
  isRightAt(caller, {"password", name, caller.address}, [] { return false; });
}

bool knowsPassword(Caller& caller, const Account& account, const std::string& deviceId,
                   const std::function<bool()>& isRight) {
  const bool isLastDevice = !deviceId.empty() && playedLastOn(account, deviceId);
  return isRightAt(caller, {"password", account.id, isLastDevice ? "last device" : caller.address}, isRight);
}

}  // namespace game::server
