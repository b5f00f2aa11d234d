/*
 * Looks up values between keys and finds entries by name. Parameter rows and motion curves share
 * one search for the neighbouring keys, which needs at least one key, in rising order; rows are
 * then blended linearly and curves smoothly.
 */
#include "engine/layered/layered_data.h"

#include <algorithm>

namespace game {

namespace layered {

struct Span {
  size_t low, high;
  float share;
};

// Finds the keys on both sides of `at`. Before the first key and after the last one, that key is both.
static Span spanAt(const std::vector<float>& keys, float at) {
  const size_t next = size_t(std::ranges::upper_bound(keys, at) - keys.begin());
  if (next == 0) return {0, 0, 0};
  if (next == keys.size()) return {next - 1, next - 1, 0};
  // The lower key is at most the value and the upper one is greater, so equal keys never divide by
  // zero. Keys 0 and 10 give 4 a share of 0.4.
  return {next - 1, next, (at - keys[next - 1]) / (keys[next] - keys[next - 1])};
}

}  // namespace layered

ParamKeys::Between ParamKeys::at(float value) const {
  const layered::Span span = layered::spanAt(values, value);
  // The result refers to these rows and must not outlive them.
  return {rows[span.low], rows[span.high], span.share};
}

float LayeredCurve::at(float time, float rest) const {
  const auto [low, high, share] = layered::spanAt(times, time);
  // Eases in and out: a share of 0.25 becomes 0.15625, while 0.5 stays.
  return std::lerp(values[low].value_or(rest), values[high].value_or(rest), share * share * (3 - 2 * share));
}

int LayeredData::findParam(std::string_view name) const {
  const auto found = std::ranges::lower_bound(params, name, {}, &LayeredParam::name);
  return found != params.end() && found->name == name ? int(found - params.begin()) : -1;
}

int LayeredData::findPart(std::string_view id) const {
  const auto found = std::ranges::find(parts, id, &LayeredPart::id);
  return found != parts.end() ? int(found - parts.begin()) : -1;
}

}  // namespace game
