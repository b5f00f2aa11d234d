#include "text/ct_tools.h"

#include <numbers>
#include <numeric>

#include "common/codecs.h"
#include "common/tool.h"
#include "engine/core/log.h"
#include "engine/host/resources.h"
#include "engine/values/texts.h"
#include "wire/byte_array.h"

namespace game {

static std::u32string charactersOf(std::string_view text) {
  std::u32string characters;
  for (size_t at = 0; at < text.size();) characters += nextCharacter(text, at);
  return characters;
}

// ---- widths

static std::vector<int> widthsOfUnits(const std::string& text, char32_t firstWide) {
  std::vector<int> widths;
  for (const char32_t character : charactersOf(text))
    widths.insert(widths.end(), character > 0xFFFF ? 2 : 1, character < firstWide ? 1 : 2);
  return widths;
}

static int sumOf(const std::vector<int>& widths) { return std::accumulate(widths.begin(), widths.end(), 0); }

int CTTools::getCharUnicodeLength(const std::string& nick) { return sumOf(widthsOfUnits(nick, 0x100)); }
int CTTools::Text_Length(const std::string& Text) { return sumOf(widthsOfUnits(Text, 0x80)); }

int CTTools::getCharUnicodeLength14(const std::string& nick) {
  int room = 14, units = 0;
  for (const int width : widthsOfUnits(nick, 0x100)) {
    room -= width;
    if (room >= 0) ++units;
  }
  return units;
}

// ---- the plane

float CTTools::radianstodegrees(double radians) { return float(radians * 180 / std::numbers::pi); }
float CTTools::degreestoradians(double degrees) { return float(degrees * std::numbers::pi / 180); }

static double dotOf(Vec3 a, Vec3 b) { return double(a.x) * b.x + double(a.y) * b.y + double(a.z) * b.z; }
static bool isSamePoint(Vec3 a, Vec3 b) { return dotOf(a - b, a - b) < 1e-10; }
static Vec3 directionOf(Vec3 way) {
  return isSamePoint(way, {}) ? Vec3() : way * float(1 / std::sqrt(dotOf(way, way)));
}

static float degreesBetween(Vec3 a, Vec3 b) {
  return CTTools::radianstodegrees(
      std::acos(std::clamp(dotOf(a, b) / std::sqrt(dotOf(a, a) * dotOf(b, b)), -1.0, 1.0)));
}

bool CTTools::isinline(Vec3 point, Vec3 from, Vec3 to) {
  return isSamePoint(directionOf(point - to), directionOf(from - point));
}

// A point is inside if the angles at which the sides appear from there add up to 360 degrees.
bool CTTools::isinside(Vec3 point, const Array<Vec3>& set) {
  const auto found = [](const std::string& how) { return Log::write(Log::normal, how), true; };
  float view = 0;
  for (int corner = 0, before = set.size() - 1; corner < set.size(); before = corner++) {
    if (isSamePoint(set[corner], point)) return found("isinpoint");
    if (isinline(point, set[corner], set[before]))
      return found("isinline" + std::to_string(corner) + " " + std::to_string(before));
    view += degreesBetween(set[corner] - point, set[before] - point);
  }
  return std::abs(view - 360) < 0.01f && found("isin");
}

// ---- bytes

Ref<ByteArray> CTTools::getDataInputStream(const std::string& path) {
  const Array<byte> bytes = asBytes(loadBytes(path));
  Log::write(Log::normal, "bytes.lenght=" + std::to_string(bytes.size()));
  return make<ByteArray>(bytes);
}

std::string CTTools::getFileName(const std::string& key) { return key; }

std::string CTTools::getMD5String(const std::string& strPwd) {
  const std::string digest = md5(strPwd);
  Log::write(Log::normal, std::to_string(digest.size()));
  return toBase64(digest);
}

// ---- simplified and traditional characters

static std::string withOtherForms(const std::string& text, std::string_view from, std::string_view to) {
  const std::u32string known = charactersOf(from), others = charactersOf(to);
  std::string result;
  for (const char32_t character : charactersOf(text)) {
    const size_t place = known.find(character);
    append(result, place == known.npos ? character : others[place]);
  }
  return result;
}

std::string CTTools::J2F(const std::string& text) { return withOtherForms(text, JT, FT); }
std::string CTTools::F2J(const std::string& text) { return withOtherForms(text, FT, JT); }
std::string CTTools::convert(const std::string& text, int toTraditional) {
  return toTraditional ? J2F(text) : F2J(text);
}

// ---- pinyin

std::string CTTools::GetPYString(const std::string& str) {
  std::string initials;
  for (const char32_t character : charactersOf(str)) {
    std::string one;
    append(one, character);
    initials += character > ' ' && character <= '~' ? one : GetPYChar(one);
  }
  return initials;
}

// GB2312 orders its common characters by their pinyin, so the code of a character tells its first letter.
std::string CTTools::GetPYChar(const std::string& character) {
  constexpr std::string_view initials = "*abcdefghjklmnopqrstwxyz*";
  constexpr int firstCodes[] = {45217, 45253, 45761, 46318, 46826, 47010, 47297, 47614, 48119, 49062, 49324, 49896,
                                50371, 50614, 50622, 50906, 51387, 51446, 52218, 52698, 52980, 53689, 54481, 55290};
  const std::string bytes = encodedAs(character, "GB2312");
  const int code = bytes.size() < 2 ? 0 : byte(bytes[0]) << 8 | byte(bytes[1]);
  return {initials[size_t(std::ranges::upper_bound(firstCodes, code) - firstCodes)]};
}

// ---- numbers in other bases

static constexpr std::string_view rDigits = "0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZ";

[[noreturn]] static void refuseInOneLine(const std::string& why) { fail(replaced(why, " ", "\u00A0")); }

static void checkBase(const std::string& name, int base) {
  if (base < 2 || base > int(rDigits.size()))
    refuseInOneLine("The " + name + " radix \"" + std::to_string(base) + "\" is not in the range 2..36.");
}

int64_t AnyConvert::x2h(const std::string& value, int fromBase) {
  checkBase("fromBase", fromBase);
  int64_t number = 0;
  for (const char32_t character : charactersOf(trimmed(value))) {
    std::string sign;
    append(sign, character >= 'a' && character <= 'z' ? character - 'a' + 'A' : character);
    const size_t digit = rDigits.substr(0, size_t(fromBase)).find(sign);
    if (digit == rDigits.npos)
      refuseInOneLine("The argument \"" + sign + "\" is not in " + std::to_string(fromBase) + " system.");
    if (number > (INT64_MAX - int64_t(digit)) / fromBase) fail("\"" + value + "\" is too large");
    number = number * fromBase + int64_t(digit);
  }
  return number;
}

std::string AnyConvert::h2x(int64_t value, int toBase) {
  checkBase("toBase", toBase);
  std::string digits;
  for (; value != 0; value /= toBase) digits.insert(digits.begin(), rDigits[size_t(std::abs(value % toBase))]);
  return digits;
}

std::string AnyConvert::X2X(const std::string& value, int fromBase, int toBase) {
  return trimmed(value).empty() ? "" : h2x(x2h(value, fromBase), toBase);
}

}  // namespace game
