// The reply of a weather service, and the weather in the restaurant that follows from it.
#pragma once
#include <optional>
#include <string>

namespace game {

struct WeatherReport {
  // `text` is the service's JSON. Parts that can't be understood are ignored.
  static WeatherReport read(std::string text);
  void applyTo(int month, int& weatherkind, int& weatherlevel, int& windlevel) const;

  std::optional<int> code;     // the service's code for the weather
  std::optional<double> wind;  // metres a second
};

float darknessAt(int hour, int minute);  // from 0 to 0.5

}  // namespace game
