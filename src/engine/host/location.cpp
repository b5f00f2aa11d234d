#include "engine/host/location.h"

#include "engine/host/settings.h"
#include "engine/values/numbers.h"

namespace game {

bool Location::isEnabled() { return !setting("place").empty(); }

std::vector<double> Location::place() {
  const std::string text = setting("place");
  const size_t comma = text.find(',');
  if (comma == text.npos) return {};
  return {parseFloat(text.substr(0, comma)), parseFloat(text.substr(comma + 1))};
}

}  // namespace game
