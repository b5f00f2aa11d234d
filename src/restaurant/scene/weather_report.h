// What a weather service says of the sky, and what the restaurant makes of it.
#pragma once
#include <optional>
#include <string>

namespace game {

struct WeatherReport {
  static WeatherReport read(std::string text);  // its JSON; what can't be understood is left out
  void applyTo(int month, int& weatherkind, int& weatherlevel, int& windlevel) const;

  std::optional<int> code;     // the service's number for the condition
  std::optional<double> wind;  // metres a second
};

float darknessAt(int hour, int minute);  // from 0 to 0.5

}  // namespace game
