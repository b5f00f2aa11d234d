#include "server/accounts/passwords.h"

#include "common/codecs.h"
#include "engine/values/numbers.h"
#include "server/server.h"

namespace game::server {

static const std::string kLastDevice = "device";

static int64_t numberOf(const std::string& deviceId) { return fromBigEndian<int64_t>(md5(deviceId).data()); }

void rememberDevice(Account& account, const std::string& deviceId) { account.notes[kLastDevice] = numberOf(deviceId); }

bool hasLoggedIn(const Account& account) { return account.note(kLastDevice) != 0; }

bool playedLastOn(const Account& account, const std::string& deviceId) {
  return account.note(kLastDevice) == numberOf(deviceId);
}

bool knowsPassword(Caller& caller, const Account& account, const std::string& deviceId,
                   const std::function<bool()>& isRight) {
  const bool isHisDevice = !deviceId.empty() && playedLastOn(account, deviceId);
  const Key tries{"password", account.id, isHisDevice ? "his device" : caller.address};
  awaitBudget(tries, Limits::wrongPasswords());
  if (isRight()) {
    caller.wrongPasswords = 0;
    return true;
  }
  ++caller.wrongPasswords;
  spend(tries, Limits::wrongPasswords());
  return false;
}

}  // namespace game::server
