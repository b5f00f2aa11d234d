#include "common/tool.h"

#include <climits>
#include <random>

#include "common/durations.h"
#include "engine/core/log.h"
#include "engine/scene/clock.h"
#include "engine/values/numbers.h"

namespace game {

UUID UUID::randomUUID() {
  static thread_local std::random_device source;
  const auto bits = [] { return uint64_t(source()) << 32 | source(); };
  constexpr uint64_t versionBits = 0xF000, randomVersion = 0x4000, variant = 1ull << 63;
  UUID made;
  made.high_ = (bits() & ~versionBits) | randomVersion;
  made.low_ = bits() >> 2 | variant;
  return made;
}

std::string UUID::tostring() const {
  char digits[33];
  std::snprintf(digits, sizeof digits, "%016lx%016lx", high_, low_);
  std::string text = digits;
  for (const size_t at : {8, 13, 18, 23}) text.insert(at, "-");
  return text;
}

// ---- the device's clock

int64_t Tool::currentTimeMillis() { return Clock::now(); }
void Tool::printCurrentTime() { Log::write(Log::normal, std::to_string(Clock::now())); }

// ---- random numbers

void Tool::setRandomSeed() {
  if (!Clock::runsWithFrames()) Random::seed(uint64_t(Clock::now()));  // a test keeps its own seed
}

int Tool::getRandom() { return Random::range(0, INT_MAX); }
int Tool::getRandom(int range) { return getRandomInt(0, range); }

int Tool::getRandomInt(int min, int max) {
  if (min > max) fail("no number from " + std::to_string(min) + " to " + std::to_string(max));
  return Random::range(min, max);
}

float Tool::getRandomFloat() {
  constexpr int steps = 1 << 24;  // a float can hold each of them exactly, so none is rounded up to 1
  return float(Random::range(0, steps)) / steps;
}

bool Tool::getRandomBool() { return getRandom() % 2 == 0; }

// ---- numbers

template <class Whole>
static Whole shiftedRight(Whole value, int steps) {
  constexpr int bits = 8 * sizeof(Whole);
  if (value >= 0) return value >> (steps & (bits - 1));
  return steps >= bits ? 0 : Whole(std::make_unsigned_t<Whole>(value) >> std::max(steps, 0));
}
int Tool::bitMoveRight(int value, int moveStep) { return shiftedRight(value, moveStep); }
int64_t Tool::bitMoveRight(int64_t value, int moveStep) { return shiftedRight(value, moveStep); }

float Tool::getMax(float a, float b, float c) { return std::max({a, b, c}); }
float Tool::getMin(float a, float b, float c) { return std::min({a, b, c}); }
int Tool::getMaxId(float a, float b, float c) {
  if (a >= b && a >= c) return 0;
  return b >= c ? 1 : 2;
}
int Tool::getMinId(float a, float b, float c) {
  if (a <= b && a <= c) return 0;
  return b <= c ? 1 : 2;
}

// Rounds the number as it is written with seven digits: 1.005 becomes 1.01, though the float is slightly less.
float Tool::scaleNum(int, float price) { return float(parseFloat(fixed(parseFloat(general(price)), 2))); }

// ---- lengths of time

std::string twoDigits(int64_t number) { return (number < 10 ? "0" : "") + std::to_string(number); }

TimeSpan::TimeSpan(int64_t milliseconds, bool cut24hr) {
  const int64_t length = std::max<int64_t>(cut24hr ? milliseconds % kDay : milliseconds, 0);
  hours = length / kHour;
  minutes = length / kMinute % 60;
  seconds = length / 1000 % 60;
}

std::string TimeSpan::downToMinutes(const std::string& hourUnit, const std::string& minuteUnit) const {
  return (hours ? std::to_string(hours) + hourUnit : "") + twoDigits(minutes) + minuteUnit;
}

std::string TimeSpan::downToSeconds(const std::string& hourUnit, const std::string& minuteUnit,
                                    const std::string& secondUnit) const {
  return (hours || minutes ? downToMinutes(hourUnit, minuteUnit) : "") + twoDigits(seconds) + secondUnit;
}

std::string Tool::mmToTimeHHMMSS(int64_t milliseconds, bool cut24hr) {
  const TimeSpan span(milliseconds, cut24hr);
  return std::to_string(span.hours) + ":" + twoDigits(span.minutes) + ":" + twoDigits(span.seconds);
}

std::string Tool::mmToTimeHHMM(int64_t milliseconds) {
  const TimeSpan span(milliseconds, false);
  return milliseconds < 0 ? "00:00" : std::to_string(span.hours) + ":" + twoDigits(span.minutes);
}

std::string Tool::mmToTimeMMSS(int64_t milliseconds) {
  const TimeSpan span(milliseconds, false);
  return twoDigits(span.minutes) + ":" + twoDigits(span.seconds);
}

std::string Tool::mmToTimeMMSSCHN(int64_t milliseconds) {
  const TimeSpan span(milliseconds, false);
  return milliseconds < 0 ? "00:00" : twoDigits(span.minutes) + "分" + twoDigits(span.seconds) + "秒";
}

std::string Tool::mmToTimeHHMMSS_HMS(int64_t milliseconds, bool cut24hr) {
  return milliseconds < 0 ? "0" + hhh + "00" + mmm + "00" + sss
                          : TimeSpan(milliseconds, cut24hr).downToSeconds(hhh, mmm, sss);
}

std::string Tool::mmToTimeHHMM_HM(int64_t milliseconds) {
  return milliseconds < 0 ? "0" + hhh + "00" + mmm : TimeSpan(milliseconds, true).downToMinutes(hhh, mmm);
}

std::string Tool::mmToTimeHHMM_DHM(int64_t milliseconds) {
  return milliseconds >= kDay ? std::to_string(mmToDay(milliseconds)) + "天"
                              : TimeSpan(milliseconds, false).downToMinutes("小时", "分钟");
}

std::string Tool::mmToTimeMMSS_MS(int milliseconds) {
  const TimeSpan span(milliseconds, false);
  return (span.minutes || milliseconds < 0 ? std::to_string(span.minutes) + mmm : "") + twoDigits(span.seconds) + sss;
}

int Tool::mmToDay(int64_t milliseconds) { return milliseconds < 0 ? 0 : int(milliseconds / kDay); }

}  // namespace game
