#include "server/footing/standing.h"

#include "server/answers.h"
#include "server/footing/limits.h"
#include "server/server.h"
#include "text/lan.h"

namespace game::server {

// ---- minutes with guests

// Even a new player who does nothing after the tutorial reaches this in ten minutes: guests eat the dishes that are
// left from it.
static constexpr int kMinutesToBeKnown = 8;
static const std::string kMinutes = "minutes with guests", kLastMinute = "last minute with guests";

void noteGuest(Account& account) {
  const int64_t minute = Clock::now() / kMinute;
  if (std::exchange(account.notes[kLastMinute], minute) != minute) ++account.notes[kMinutes];
}

bool isKnown(const Account& account) {
  return account.role() != Role::ordinary || account.note(kMinutes) >= kMinutesToBeKnown;
}

void needKnown(const Account& account, const std::string& who) {
  if (!isKnown(account))
    refuse(filled("{0}的餐厅刚开张，再招待{1}分钟客人就可以了。", who, kMinutesToBeKnown - account.note(kMinutes)));
}

// ---- addresses

static const std::string kAddress = "address";  // name of the note

void noteAddress(Account& account, const std::string& address) {
  account.notes[kAddress] = address.empty() ? 0 : int64_t(std::hash<std::string>()(address));
}

int64_t addressOf(const Account& account) { return account.note(kAddress); }

static Key fromHisAddress(const Account& account, const Account& other) {
  return {"from an address", addressOf(account), other.id};
}

// Whether the account is one of the few at its address that the other player may profit from today. Once it is, it
// stays so for a day.
bool isAmongTheFew(const Account& account, const Account& other) {
  constexpr Budget onceADay{.atOnce = 1, .refill = kDay};
  if (!addressOf(account) || other.isOfTheTown() || other.id == account.id) return true;
  const Key his = {"among the few", account.id, other.id};
  if (Server::running()->budgets.emptyUntil(his, onceADay) > Clock::now()) return true;
  return spend(fromHisAddress(account, other), Limits::friendsFromAnAddress()) && spend(his, onceADay);
}

void needToBeAmongTheFew(const Account& account, const Account& other) {
  if (isAmongTheFew(account, other)) return;
  const int64_t until =
      Server::running()->budgets.emptyUntil(fromHisAddress(account, other), Limits::friendsFromAnAddress());
  refuse(filled("今天从同一个网络来的店长已经够多了，{0}小时后再来吧。", 1 + (until - Clock::now()) / kHour));
}

// ---- both conditions

bool countsFor(const Account& account, const Account& other) {
  return other.isOfTheTown() || (isKnown(account) && isAmongTheFew(account, other));
}

void needToCountFor(const Account& account, const Account& other) {
  if (other.isOfTheTown()) return;
  needKnown(account);
  needToBeAmongTheFew(account, other);
}

// ---- passwords of digits

// At one attempt in ten minutes, trying all 10,000 combinations takes two months. The game itself allows one attempt at
// each start.
bool knowsDigits(const Account& account, const Key& guarded, bool areRight) {
  constexpr Budget wrongOnes{.atOnce = 10, .refill = 10 * kMinute};
  const Key tries{"digits", guarded.text, addressOf(account)};
  const int64_t until = Server::running()->budgets.emptyUntil(tries, wrongOnes);
  if (until > Clock::now())
    refuse(filled("密码错了太多次，{0}分钟后再试吧。", (until - Clock::now() + kMinute - 1) / kMinute));
  if (!areRight) spend(tries, wrongOnes);
  return areRight;
}

static const Answers standing = {
    when(Moment::created, [](Account& account) { account.notes[kMinutes] = 0; }),
    // Accounts from before this counter existed are known.
    when(Moment::loaded, [](Account& account) { account.notes.emplace(kMinutes, kMinutesToBeKnown); }),
};

}  // namespace game::server
