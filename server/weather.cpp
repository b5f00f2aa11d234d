#include "server/weather.h"

#include <array>

#include "defs/rules/weather.h"
#include "engine/values/numbers.h"
#include "protocol/restaurant.h"
#include "server/answers.h"

namespace game::server {

namespace {

struct Spell {
  int code, codeInWinter;  // as weather services number them: 5xx rain, 6xx snow, 8xx dry
  double wind;             // in metres a second
};

constexpr Spell kCalm{800, 800, 2.1}, kCloudy{803, 803, 3.4}, kBreezy{801, 600, 6.2};
constexpr Spell kShower{500, 600, 3.8}, kWet{501, 601, 7.5}, kStormy{502, 602, 12.4};

// The number of entries is prime, so that the weather at any hour changes from day to day.
constexpr std::array kAlmanac = {kCalm, kCalm,   kBreezy, kCloudy, kShower, kCalm, kCalm,   kCloudy, kBreezy,
                                 kWet,  kStormy, kCloudy, kCalm,   kCalm,   kCalm, kBreezy, kCalm};
constexpr int64_t kSpellLength = 4 * kHour;

// Visitors see this weather, so it must be of a kind that can be drawn.
void keepWeather(Account& account, X11505Request& request, X11505Response&) {
  constexpr int noWeather = -1, lastKind = 3, strongestWind = 3;
  const auto within = [](int number, int least, int most) { return number >= least && number <= most; };
  need(within(request.weather_type, noWeather, lastKind));
  need(within(request.weather_level, 0, kHeaviestWeather));
  need(within(request.weather_wind_level, 0, strongestWind));
  account.data->weather_type = request.weather_type;
  account.data->weather_level = request.weather_level;
  account.data->weather_wind_level = request.weather_wind_level;
}

const Answers weather = {serve(keepWeather)};

}  // namespace

std::string weatherReport(int64_t time) {
  const Spell& spell = kAlmanac[size_t(time / kSpellLength) % kAlmanac.size()];
  const int month = dateOf(dayOf(time)).month;
  const int code = month == 12 || month <= 2 ? spell.codeInWinter : spell.code;
  return R"({"weather":[{"id":)" + std::to_string(code) + R"(}],"wind":{"speed":)" + general(spell.wind) + "}}";
}

}  // namespace game::server
