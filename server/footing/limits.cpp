#include "server/footing/limits.h"

#include "engine/host/settings.h"

namespace game::server {

static Budget budgetSetting(const std::string& name, int atOnce, int aMinute) {
  return {numberSetting(name + "_at_once", atOnce), kMinute / std::max(1, numberSetting(name + "_a_minute", aMinute))};
}

int Limits::linksOfAnAddress() { return numberSetting("links_of_an_address", 200); }
size_t Limits::bytesOfAnAddress() { return size_t(linksOfAnAddress()) * 160'000; }
Budget Limits::newLinks() { return {.atOnce = 2 * linksOfAnAddress(), .refill = 100}; }  // a login takes two
Budget Limits::newAccounts() { return budgetSetting("new_accounts", 20, 3); }
Budget Limits::friendsFromAnAddress() {
  const int aDay = std::max(1, numberSetting("friends_from_an_address", 5));
  return {.atOnce = aDay, .refill = kDay / aDay};
}
Budget Limits::keptKilobytes() {
  const int aDay = 1024 * std::clamp(numberSetting("kept_mb_a_day", 100), 1, 10'000);
  return {.atOnce = aDay, .refill = kDay / aDay};
}
uintmax_t Limits::freeDisk() { return uintmax_t(std::max(0, numberSetting("free_mb", 500))) << 20; }
Budget Limits::wrongPasswords() { return budgetSetting("wrong_passwords", 10, 12); }

}  // namespace game::server
