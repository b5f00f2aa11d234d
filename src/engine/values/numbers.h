// Rounding, writing and reading numbers by the game's rules, and random numbers.
#pragma once
#include <cstdint>
#include <limits>
#include <string>
#include <string_view>

namespace game {

// Converts a float to a whole number; use it for every such conversion. It rounds towards zero. NaN gives 0, and what
// is out of range the nearest limit.
template <class Whole = int>
Whole toInt(double x) {
  if (x != x) return 0;
  if (x >= double(std::numeric_limits<Whole>::max())) return std::numeric_limits<Whole>::max();
  if (x <= double(std::numeric_limits<Whole>::min())) return std::numeric_limits<Whole>::min();
  return Whole(x);
}
int64_t roundEven(double x);  // halves are rounded to the even neighbour

// ---- to text, with "." in every locale
std::string general(float x);             // at most 7 significant digits, no trailing zeros
std::string general(double x);            // at most 15 significant digits
std::string fixed(double x, int places);  // halves are rounded away from zero
std::string upTo(double x, int places);   // the same without trailing zeros

// ---- from text. A sign and surrounding blanks are allowed; anything else around the value throws
int parseInt(std::string_view text);
int64_t parseLong(std::string_view text);
double parseFloat(std::string_view text);
bool parseBool(std::string_view text);  // in upper or lower case

// ---- random numbers, all from one source. Main thread only
class Random {
 public:
  static void seed(uint64_t seed);
  static int range(int from, int to);        // from <= n < to; `from` if to <= from
  static float range(float from, float to);  // both ends included
  static float unit();                       // 0 to 1, both included
};

}  // namespace game
