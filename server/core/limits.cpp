/*
 * Works out the limits that depend on settings, which are read again at each call. A budget's
 * refill is the time for one more use, so 6 a minute gives kMinute / 6, and divisors are kept at 1
 * or more.
 */
#include "server/core/limits.h"

#include "server/settings.h"

namespace game::server {

static Budget budgetSetting(const std::string& name) {
  return {hostNumber(name + "_at_once"), kMinute / std::max(1, hostNumber(name + "_a_minute"))};
}

int Limits::linksOfAnAddress() { return hostNumber("links_of_an_address"); }
size_t Limits::bytesOfAnAddress() { return size_t(linksOfAnAddress()) * 160'000; }
Budget Limits::newLinks() { return {.atOnce = 2 * linksOfAnAddress(), .refill = 100}; }  // a login takes two links
Budget Limits::newAccounts() { return budgetSetting("new_accounts"); }
Budget Limits::textMessages() {
  const Budget accounts = newAccounts();
  // Leaves one message even where the setting allows no new accounts at once.
  return {.atOnce = std::max(1, accounts.atOnce), .refill = accounts.refill};
}
Budget Limits::friendsFromAnAddress() {
  const int aDay = std::max(1, hostNumber("friends_from_an_address"));
  return {.atOnce = aDay, .refill = kDay / aDay};
}
Budget Limits::keptKilobytes() {
  const int aDay = 1024 * std::clamp(hostNumber("kept_mb_a_day"), 1, 10'000);
  return {.atOnce = aDay, .refill = kDay / aDay};
}
// A negative setting would become a huge unsigned number. Widening before the shift keeps large
// settings from overflowing an int.
uintmax_t Limits::freeDisk() { return uintmax_t(std::max(0, hostNumber("free_mb"))) << 20; }
Budget Limits::wrongPasswords() { return budgetSetting("wrong_passwords"); }

}  // namespace game::server
