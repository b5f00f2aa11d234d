#include "server/weather.h"
#include "common/durations.h"

#include "protocol/restaurant.h"
#include "restaurant/scene/map_layer/map_weather.h"
#include "restaurant/scene/weather_report.h"
#include "tests/unit/with_server.h"

namespace game {

using Skies = std::tuple<int, int, int>;  // kind, level, wind

static Skies skyOf(const std::string& answer, int month) {
  int kind = MapWeather::clearSky, level = 0, wind = 0;
  WeatherReport::read(answer).applyTo(month, kind, level, wind);
  return {kind, level, wind};
}

TEST(Weather, DependsOnConditionWindAndSeason) {
  const struct {
    std::string code, wind;
    int month;
    Skies sky;
  } cases[] = {
      {"500", "1", 7, {0, 1, 1}},    {"501", "10.7", 7, {0, 2, 1}},   {"502", "10.8", 4, {0, 4, 2}},
      {"600", "17.1", 1, {1, 1, 2}}, {"601", "17.2", 10, {1, 4, 3}},  {"602", "0", 1, {1, 7, 1}},
      {"800", "5.4", 4, {3, 0, 1}},  {"800", "5.4", 10, {2, 0, 1}},   {"800", "5.4", 7, {-1, 0, 1}},
      {"800", "5.3", 4, {-1, 0, 1}}, {"wet", "a lot", 4, {-1, 0, 0}}, {"99999999999", "", 4, {-1, 0, 0}},
  };
  for (const auto& [code, wind, month, sky] : cases) {
    const std::string answer = R"({"coord":{"lon":1},"weather":[{"id":)" + code + R"(,"main":"x"}],"wind":{"speed":)" +
                               wind + R"(,"deg":90},"base":"weather station","name":"windy"})";
    EXPECT_EQ(skyOf(answer, month), sky) << answer;
  }
  EXPECT_EQ(skyOf("<html>busy</html>", 4), Skies(-1, 0, 0));
}

TEST(Weather, DarkensGraduallyFromHourToHour) {
  for (const auto& [hour, minute, darkness] :
       {std::tuple(7, 30, 0.25f), {10, 0, 0}, {17, 30, 0.05f}, {18, 30, 0.15f}, {23, 59, 0.5f}})
    EXPECT_NEAR(darknessAt(hour, minute), darkness, 1e-5) << hour;
}

struct TownWeather : server::WithServer {};

TEST_F(TownWeather, SnowFallsOnlyInWinterAndRainOnlyOutsideIt) {
  const auto kindsFrom = [](int64_t start, int month) {
    std::set<int> kinds;
    for (int hour = 0; hour < 72; ++hour)
      kinds.insert(std::get<0>(skyOf(server::weatherReport(start + hour * kHour), month)));
    return kinds;
  };
  EXPECT_EQ(kindsFrom(kStart, 1), (std::set<int>{MapWeather::clearSky, MapWeather::snow}));
  EXPECT_EQ(kindsFrom(kStart + 90 * 24 * kHour, 4),
            (std::set<int>{MapWeather::clearSky, MapWeather::rain, MapWeather::blossoms}));
}

TEST_F(TownWeather, OnlyValidWeatherIsStoredForVisitors) {
  const int player = prepared("new");
  for (const Skies& reported : {Skies(1, 7, 3), {4, 1, 1}, {0, 1'000'000, 1}, {0, -1, 1}, {0, 1, 6}}) {
    auto request = make<X11505Request>();
    std::tie(request->weather_type, request->weather_level, request->weather_wind_level) = reported;
    EXPECT_EQ(ask<X11505Response>(player, request)->code == Response::SUCCESS, reported == Skies(1, 7, 3));
    const Ref<GameData> kept = server->dataOf(player);
    EXPECT_EQ(Skies(kept->weather_type, kept->weather_level, kept->weather_wind_level), Skies(1, 7, 3));
  }
}

}  // namespace game
