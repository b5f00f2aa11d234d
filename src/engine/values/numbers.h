// Numbers as the game's rules count, round and write them.
#pragma once
#include <cstdint>
#include <limits>
#include <string>
#include <string_view>

namespace game {

// The only way from float to int: cuts towards zero, NaN is 0, too large is the limit.
template <class Whole = int>
Whole toInt(double x) {
  if (x != x) return 0;
  if (x >= double(std::numeric_limits<Whole>::max())) return std::numeric_limits<Whole>::max();
  if (x <= double(std::numeric_limits<Whole>::min())) return std::numeric_limits<Whole>::min();
  return Whole(x);
}
int64_t roundEven(double x);  // halves go to the even neighbour

// ---- to text, with "." in every locale
std::string general(float x);             // at most 7 digits, no trailing zeros
std::string general(double x);            // at most 15
std::string fixed(double x, int places);  // halves away from zero
std::string upTo(double x, int places);   // the same without trailing zeros

// ---- from text: sign and outer blanks allowed, the whole text must fit; else they throw
int parseInt(std::string_view text);
int64_t parseLong(std::string_view text);
double parseFloat(std::string_view text);
bool parseBool(std::string_view text);  // "true", "false" in any case

// ---- chance: one source, main thread
class Random {
 public:
  static void seed(uint64_t seed);
  static int range(int from, int to);        // from <= n < to; from when the range is empty
  static float range(float from, float to);  // both ends
  static float unit();                       // 0 to 1, both ends
};

}  // namespace game
