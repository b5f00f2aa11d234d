// Players certify their age with an identity number. No authority is asked: the number is accepted if it is well
// formed. Of all that a player sends, only the day on which the player comes of age is kept, and only until that day.
#include "server/accounts/certification.h"

#include <chrono>

#include "common/tool.h"
#include "engine/values/numbers.h"
#include "engine/values/texts.h"
#include "model/beans/people/user.h"
#include "model/player/blocks/various.h"
#include "protocol/account.h"
#include "server/answers.h"
#include "server/settings.h"

namespace game::server {

static const std::string kComesOfAge = "comes of age";  // name of a note: that day, or 0 for adults

// ---- who may play

static bool isCertified(const Account& account) { return account.data->realname2; }
static bool isOfAge(const Account& account) { return account.note(kComesOfAge) <= today(); }

// The calendar of public holidays changes every year, so the operator lists them in the setting "holidays".
static bool isHoliday(const CalendarDay& date) {
  const std::string name = std::to_string(date.year) + "-" + twoDigits(date.month) + "-" + twoDigits(date.day);
  return hostSetting("holidays").find(name) != std::string::npos;
}

// From eight to nine in the evening, on Friday to Sunday and on public holidays.
static bool isMinorsHour() {
  constexpr int friday = 4, hour = 20;
  const CalendarDay date = dateOf(today());
  return (date.weekday >= friday || isHoliday(date)) && (Clock::now() - startOfDay(today())) / kHour == hour;
}

static bool mayPlay(const Account& account) {
  if (hostSetting("certification") != "on") return true;
  return isCertified(account) && (isOfAge(account) || (isMinorsHour() && account.data->baseBlock->hasMinorsTimeLeft()));
}

bool certifyAtLogin(Account& account, X10102Response& reply) {
  reply.needRealname = hostSetting("certification") == "on";
  reply.isRealnamed = isCertified(account);
  reply.isAdult = isOfAge(account);
  reply.atCanLoginTime = isMinorsHour();
  return mayPlay(account);
}

static void countMinorsTime(Account& account) {
  if (isOfAge(account) || !mayPlay(account)) return;
  account.data->baseBlock->cumulativeOnlineTime += Clock::now() - account.user().last_login_time;
}

// ---- the identity number

// Returns the birthday in the number. A number has 18 digits, the last of which is a check digit. Old ones have 15,
// without century and check digit.
static std::chrono::year_month_day needBirthday(std::string number) {
  constexpr size_t places = 18, oldPlaces = 15, birthday = 6;
  const bool isOld = number.size() == oldPlaces;
  if (isOld) number.insert(birthday, "19");
  need(isOld || number.size() == places, Response::ERROR_WRONG_PARAM);
  int sum = 0;
  for (char digit : number.substr(0, places - 1)) {
    need(digit >= '0' && digit <= '9', Response::ERROR_WRONG_PARAM);
    sum = (sum + digit - '0') * 2 % 11;
  }
  need(isOld || std::toupper(uint8_t(number.back())) == "10X98765432"[sum], Response::ERROR_WRONG_PARAM);
  const auto part = [&](size_t from, size_t length) { return parseInt(number.substr(birthday + from, length)); };
  return std::chrono::year(part(0, 4)) / part(4, 2) / part(6, 2);
}

static int dayNumber(std::chrono::year_month_day date) {
  return int(std::chrono::sys_days(date).time_since_epoch().count());
}

static void certifyAs(Caller& caller, Account& account, int comesOfAge) {
  account.data->realname2 = true;
  account.notes[kComesOfAge] = comesOfAge > today() ? comesOfAge : 0;
  caller.lacksCertification = !mayPlay(account);
}

static void certify(Caller& caller, X11504Request& request, X11504Response& reply) {
  Account& account = need(player(caller.userId), Response::ERROR_NEED_RELOGIN);
  need(!isCertified(account) || !isOfAge(account), Response::ERROR_OUT_OF_LIMIT);
  need(length16(trimmed(request.realname)) >= 2, Response::ERROR_WRONG_PARAM);
  const auto born = needBirthday(trimmed(request.identity_card));
  need(born.ok() && dayNumber(born) <= today(), Response::ERROR_WRONG_PARAM);
  certifyAs(caller, account, dayNumber(born + std::chrono::years(18)));
  reply.isAdult = isOfAge(account);
}

// If an account service says that the player is an adult, this counts only for players who log in with a service, and
// never overrides an identity number.
static void acceptAgeFromService(Caller& caller, X10113Request& request, X10113Response&) {
  Account& account = need(player(caller.userId), Response::ERROR_NEED_RELOGIN);
  need(account.note(kCameThroughService) != 0, Response::ERROR_NOT_AVAILABLE);
  if (request.adult && !isCertified(account)) certifyAs(caller, account, today());
}

static const Answers certifications = {
    serve(certify),
    serve(acceptAgeFromService),
    when(Moment::left, countMinorsTime),
    when(Moment::newDay, [](Account& account) { account.data->baseBlock->cumulativeOnlineTime = 0; }),
};

}  // namespace game::server
