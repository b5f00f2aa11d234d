#include "restaurant/scene/weather_report.h"

#include <charconv>

#include "engine/core/log.h"
#include "engine/values/texts.h"
#include "restaurant/scene/map_layer/map_weather.h"

namespace game {

// Reads the number in a text like "weather:id:500" or "wind:speed:6.2". If there is none, `number` keeps its value.
template <class Number>
static void takeNumber(const std::string& piece, std::optional<Number>& number) {
  Log::write(Log::normal, piece);
  const std::vector<std::string> parts = split(piece, ":");
  if (parts.size() < 3) return;
  const std::string text = trimmed(parts[2]);
  Number read{};
  const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), read);
  if (error == std::errc() && end == text.data() + text.size()) number = read;
}

WeatherReport WeatherReport::read(std::string text) {
  std::erase_if(text, [](char letter) { return std::string_view("{}[]\"").find(letter) != std::string::npos; });
  Log::write(Log::normal, text);
  WeatherReport report;
  for (const std::string& piece : split(text, ",")) {
    if (piece.find("weather") != std::string::npos)
      takeNumber(piece, report.code);
    else if (piece.find("wind") != std::string::npos)
      takeNumber(piece, report.wind);
  }
  return report;
}

std::array<std::vector<int>, 6> MapWeather::weatherCode = {
    {{200, 210, 230, 300, 310, 313, 500, 520},
     {201, 211, 231, 301, 311, 314, 501, 521},
     {202, 212, 221, 232, 302, 312, 321, 502, 503, 504, 511, 522, 531},
     {600, 611, 615, 620},
     {601, 612, 616, 621},
     {602, 622}}};

void WeatherReport::applyTo(int month, int& weatherkind, int& weatherlevel, int& windlevel) const {
  constexpr size_t firstOfSnow = 3;
  constexpr std::array levels = {1, 2, 4, 1, 4, 7};
  constexpr double kBreeze = 5.4, kStrongWind = 10.7, kGale = 17.1;

  for (size_t row = 0; row < levels.size(); ++row) {
    if (!code || std::ranges::count(MapWeather::weatherCode[row], *code) == 0) continue;
    weatherkind = row < firstOfSnow ? MapWeather::rain : MapWeather::snow;
    weatherlevel = levels[row];
  }
  if (!wind) return;
  if (*wind >= kBreeze && weatherkind == MapWeather::clearSky) {
    Log::write(Log::normal, "mon====================" + std::to_string(month));
    if (month >= 3 && month <= 5) weatherkind = MapWeather::blossoms;
    if (month >= 9 && month <= 11) weatherkind = MapWeather::autumnLeaves;
  }
  windlevel = 1;
  if (*wind > kStrongWind) windlevel = 2;
  if (*wind > kGale) windlevel = 3;
}

float darknessAt(int hour, int minute) {
  const auto& darkAlpha = MapWeather::darkAlpha;
  const float now = darkAlpha.at(size_t(hour));
  const float next = darkAlpha[size_t(hour + 1) % darkAlpha.size()];
  return now + (next - now) * float(minute) / 60;
}

}  // namespace game
