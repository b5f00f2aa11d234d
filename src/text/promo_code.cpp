/*
 * Turns a player's id into a short invite code and back. The id is shifted, written in radix 30
 * with the letters of kAlphabet, and followed by a check digit. Reading goes the other way: the
 * letters become digits again, the last one is compared with the check digit of the others, and
 * only then is the number rebuilt. Both directions must be called with the same offset. The
 * functions at the end convert numbers between other radixes and don't use this alphabet.
 */
#include "text/promo_code.h"

#include <algorithm>
#include <cstdint>
#include <string_view>
#include <vector>

#include "engine/core/log.h"
#include "engine/values/texts.h"
#include "text/ct_tools.h"

namespace game::PromoCodeGenV2 {

// These values must never change, because players have codes that were made with them. No letter looks like a digit.
static constexpr std::string_view kAlphabet = "K7MQ3XHT9BWE5RJ2NYD8GAV4PFC6SU";
// The shift by 5000 gives even the first id three digits, because 30 * 30 is 900. With the check
// digit, its code has four letters.
static constexpr int kRadix = kAlphabet.size(), kFirstNumber = 5000, kCheckReadingRadix = 31, kCheckRadix = 29;

using Digits = std::vector<int>;

// Reads the digits as a number in radix 31 and keeps the rest after division by 29, so the order
// of the digits counts, too. For 16, 20, 1 the rest goes 16, 23, 18. The result is at most 28 and
// so always has a letter.
static int checkDigit(const Digits& digits) {
  int rest = 0;
  for (const int digit : digits) rest = (rest * kCheckReadingRadix + digit) % kCheckRadix;
  return rest;
}

// Skips whatever is not in the alphabet, so "NG-7D" reads like "NG7D". Small letters are skipped
// as well, which is why the caller has to make capitals first.
static Digits digitsOf(std::string_view code) {
  Digits digits;
  for (const char letter : code)
    if (const size_t digit = kAlphabet.find(letter); digit != kAlphabet.npos) digits.push_back(int(digit));
  return digits;
}

// Example: id 10001 with offset 0 becomes 15001, which is 16, 20, 1 in radix 30. The check digit
// is 18, and the code is "NG7D". The shifted number must be above 0, or the code is only the check
// digit, which isInviteCodeLegal() rejects.
std::string generateInviteCode(int id, int offset) {
  Digits digits;
  for (int number = id - offset + kFirstNumber; number > 0; number /= kRadix)
    digits.insert(digits.begin(), number % kRadix);
  digits.push_back(checkDigit(digits));
  std::string code;
  for (const int digit : digits) code += kAlphabet[digit];
  return code;
}

bool isInviteCodeLegal(const std::string& check) {
  Digits digits = digitsOf(check);
  if (digits.empty()) return false;
  const int last = digits.back();
  digits.pop_back();
  // Zeros alone have the check digit 0, so a code such as "KKKK" would match. any_of() rejects it,
  // and also a code that has nothing before its check digit.
  return std::ranges::any_of(digits, std::identity()) && last == checkDigit(digits);
}

int getUserIdFromInviteCode(const std::string& code, int offset) {
  std::string capitals = trimmed(code);  // the player may have copied the code with a space
  for (char& letter : capitals)
    if (letter >= 'a' && letter <= 'z') letter += 'A' - 'a';
  if (!isInviteCodeLegal(capitals)) return -1;
  Digits digits = digitsOf(capitals);
  digits.pop_back();
  int64_t number = 0;
  for (const int digit : digits) {
    // The number was at most INT32_MAX before this step, so 30 times as much still fits into 64
    // bits. The test after it keeps the later conversion to int in range.
    number = number * kRadix + digit;
    if (number > INT32_MAX) return -1;
  }
  return offset + int(number) - kFirstNumber;
}

void toTest() {
  constexpr int sample = 10'001;
  const std::string code = generateInviteCode(sample);
  Log::write(Log::normal, code + " " + std::to_string(getUserIdFromInviteCode(code)));
}

// ---- numbers in other radixes

int64_t anyToTen(const std::string& input, int base) { return AnyConvert::x2h(input, base); }
std::string tenToAnyConversion(int64_t number, int base) { return AnyConvert::h2x(number, base); }
// The value passes through an int64_t, which limits how large the input can be.
std::string anyToAny(const std::string& input, int sourceBase, int targetBase) {
  return tenToAnyConversion(anyToTen(input, sourceBase), targetBase);
}

static constexpr int kFirstCapital = 10, kFirstSmall = 36, kAllDigits = 62;

// 'A' gives 10, 'Z' 35, 'a' 36 and 'z' 61. Other characters are not checked but only have '0'
// subtracted. numToChar() is the inverse for 0 to 61.
int changeDec(char digit) {
  if (digit >= 'A' && digit <= 'Z') return kFirstCapital + digit - 'A';
  return digit >= 'a' && digit <= 'z' ? kFirstSmall + digit - 'a' : digit - '0';
}

char numToChar(int temp) {
  if (temp >= kFirstCapital && temp < kFirstSmall) return char('A' + temp - kFirstCapital);
  return char(temp >= kFirstSmall && temp < kAllDigits ? 'a' + temp - kFirstSmall : '0' + temp);
}

}  // namespace game::PromoCodeGenV2
