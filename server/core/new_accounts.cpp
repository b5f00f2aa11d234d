#include "server/core/new_accounts.h"

#include "server/answers.h"
#include "server/core/limits.h"
#include "server/server.h"
#include "text/lan.h"

namespace game::server {

// ---- minutes with guests

// Even a new player who does nothing after the tutorial reaches this in ten minutes: guests eat the dishes that are
// left from it.
static constexpr int kMinutesToPlay = 8;
static const std::string kMinutes = "minutes with guests", kLastMinute = "last minute with guests";

void noteGuest(Account& account) {
  const int64_t minute = Clock::now() / kMinute;
  if (account.note(kLastMinute) == minute) return;
  account.notes[kLastMinute] = minute;
  ++account.notes[kMinutes];
}

bool hasPlayedEnough(const Account& account) {
  return account.role() != Role::ordinary || account.note(kMinutes) >= kMinutesToPlay;
}

void needPlayingTime(const Account& account, const std::string& who) {
  if (!hasPlayedEnough(account))
    refuse(filled("{0}的餐厅刚开张，再招待{1}分钟客人就可以了。", who, kMinutesToPlay - account.note(kMinutes)));
}

// ---- addresses

static const std::string kAddress = "address";  // name of the note

void noteAddress(Account& account, const std::string& address) {
  account.notes[kAddress] = address.empty() ? 0 : int64_t(std::hash<std::string>()(address));
}

int64_t addressOf(const Account& account) { return account.note(kAddress); }

static Key keyOfAddress(const Account& account, const Account& other) {
  return {"from an address", addressOf(account), other.id};
}

// Whether the account is one of the few at its address that the other player may profit from today. Once it is, it
// stays so for a day.
bool isWithinAddressLimit(const Account& account, const Account& other) {
  constexpr Budget onceADay{.atOnce = 1, .refill = kDay};
  if (!addressOf(account) || other.isOfTheTown() || other.id == account.id) return true;
  const Key budgetKey = {"among the few", account.id, other.id};
  if (Server::running()->budgets.emptyUntil(budgetKey, onceADay) > Clock::now()) return true;
  return spend(keyOfAddress(account, other), Limits::friendsFromAnAddress()) && spend(budgetKey, onceADay);
}

void needAddressLimit(const Account& account, const Account& other) {
  if (isWithinAddressLimit(account, other)) return;
  const int64_t until =
      Server::running()->budgets.emptyUntil(keyOfAddress(account, other), Limits::friendsFromAnAddress());
  refuse(filled("今天从同一个网络来的店长已经够多了，{0}小时后再来吧。", 1 + (until - Clock::now()) / kHour));
}

// ---- both conditions

bool mayBenefit(const Account& account, const Account& other) {
  return other.isOfTheTown() || (hasPlayedEnough(account) && isWithinAddressLimit(account, other));
}

void needToBenefit(const Account& account, const Account& other) {
  if (other.isOfTheTown()) return;
  needPlayingTime(account);
  needAddressLimit(account, other);
}

// ---- passwords of digits

// At one attempt in ten minutes, trying all 10,000 combinations takes two months. The game itself allows one attempt at
// each start.
bool checkDigits(const Account& account, const Key& guarded, bool areRight) {
  constexpr Budget wrongOnes{.atOnce = 10, .refill = 10 * kMinute};
  const Key tries{"digits", guarded.text, addressOf(account)};
  const int64_t until = Server::running()->budgets.emptyUntil(tries, wrongOnes);
  if (until > Clock::now())
    refuse(filled("密码错了太多次，{0}分钟后再试吧。", (until - Clock::now() + kMinute - 1) / kMinute));
  if (!areRight) spend(tries, wrongOnes);
  return areRight;
}

}  // namespace game::server
