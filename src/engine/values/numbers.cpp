#include "engine/values/numbers.h"

#include <charconv>
#include <cmath>
#include <random>

#include "engine/core/failure.h"

namespace game {

int64_t roundEven(double x) {
  const double rounded = std::nearbyint(x);  // the default mode rounds halves to even
  return toInt<int64_t>(rounded);
}

static std::string withDigits(double x, int digits) {
  char text[64];
  const auto end = std::to_chars(text, text + sizeof text, x, std::chars_format::general, digits);
  return {text, end.ptr};
}
std::string general(float x) { return withDigits(double(x), 7); }
std::string general(double x) { return withDigits(x, 15); }

std::string fixed(double x, int places) {
  // Rounds the shortest decimal form, not the binary value: 2.675 with two places is 2.68, as a person expects.
  if (!std::isfinite(x)) return withDigits(x, 15);
  char text[400];
  auto end = std::to_chars(text, text + sizeof text, std::fabs(x), std::chars_format::fixed);
  std::string digits(text, end.ptr);
  size_t point = digits.find('.');
  if (point == std::string::npos) {
    point = digits.size();
    digits += '.';
  }
  digits.append(size_t(places) + 1, '0');
  const size_t last = point + size_t(places) + 1;
  const bool up = digits[last] >= '5';
  digits.resize(places ? last : point);
  if (up) {
    size_t i = digits.size();
    while (i > 0) {
      char& c = digits[--i];
      if (c == '.') continue;
      if (c != '9') {
        ++c;
        break;
      }
      c = '0';
      if (i == 0) digits.insert(0, "1");
    }
  }
  const bool zero = digits.find_first_not_of("0.") == std::string::npos;
  return x < 0 && !zero ? "-" + digits : digits;
}

std::string upTo(double x, int places) {
  std::string text = fixed(x, places);
  if (text.find('.') == std::string::npos) return text;
  text.erase(text.find_last_not_of('0') + 1);
  if (text.back() == '.') text.pop_back();
  return text;
}

static std::string_view withoutBlanks(std::string_view text) {
  const size_t first = text.find_first_not_of(" \t\r\n");
  if (first == text.npos) return {};
  return text.substr(first, text.find_last_not_of(" \t\r\n") - first + 1);
}

template <class T>
static T parsed(std::string_view text) {
  std::string_view inner = withoutBlanks(text);
  if (inner.starts_with('+') && inner.size() > 1 && inner[1] != '-') inner.remove_prefix(1);
  T value{};
  const auto result = std::from_chars(inner.data(), inner.data() + inner.size(), value);
  if (inner.empty() || result.ec != std::errc() || result.ptr != inner.data() + inner.size())
    fail("\"" + std::string(text) + "\" is no number of this kind");
  return value;
}
int parseInt(std::string_view text) { return parsed<int>(text); }
int64_t parseLong(std::string_view text) { return parsed<int64_t>(text); }
double parseFloat(std::string_view text) { return parsed<double>(text); }

bool parseBool(std::string_view text) {
  std::string word(withoutBlanks(text));
  for (char& c : word) c = char(std::tolower(c));
  if (word == "true") return true;
  if (word == "false") return false;
  fail("\"" + std::string(text) + "\" is neither true nor false");
}

static std::mt19937_64& source() {
  static std::mt19937_64 random(std::random_device{}());
  return random;
}
void Random::seed(uint64_t seed) { source().seed(seed); }
int Random::range(int from, int to) {
  if (to <= from) return from;
  return int(from + int64_t(source()() % uint64_t(int64_t(to) - from)));
}
float Random::range(float from, float to) { return from + (to - from) * unit(); }
float Random::unit() { return float(double(source()() >> 11) / double((1ull << 53) - 1)); }

}  // namespace game
