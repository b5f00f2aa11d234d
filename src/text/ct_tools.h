// More helpers like those of `Tool`: widths of names, angles, areas, simplified and traditional Chinese.
#pragma once
#include "common/tool.h"
#include "engine/core/core.h"
#include "engine/scene/values.h"

namespace game {

class ByteArray;

// Converts whole numbers between the bases 2 to 36. Throws if a text is no such number, or if it is too large.
namespace AnyConvert {

int64_t x2h(const std::string& value, int fromBase);
std::string h2x(int64_t value, int toBase);                           // in capitals, without a sign; "" for 0
std::string X2X(const std::string& value, int fromBase, int toBase);  // for scripts

}  // namespace AnyConvert

namespace CTTools {

inline constexpr auto& currentTimeMillis = Tool::currentTimeMillis;  // for scripts

// ---- how wide a name is: 1 for a Latin letter, 2 for any other UTF-16 unit
int getCharUnicodeLength(const std::string& nick);
int getCharUnicodeLength14(const std::string& nick);  // for scripts; how many UTF-16 units fit into a width of 14
int Text_Length(const std::string& Text);             // for scripts; letters with accents count 2 as well

// ---- the plane
float radianstodegrees(double radians);
float degreestoradians(double degrees);         // for scripts
bool isinline(Vec3 point, Vec3 from, Vec3 to);  // whether the point is between the two, but at neither
// Whether the point is inside a convex area with these corners, or on its edge.
bool isinside(Vec3 point, const Array<Vec3>& set);
inline constexpr bool (&intersects)(float, float, float, float, float, float, float, float) = Tool::intersects;

// ---- bytes
Ref<ByteArray> getDataInputStream(const std::string& path);  // a packaged file; throws if it is missing
std::string getFileName(const std::string& key);             // for scripts
std::string getMD5String(const std::string& strPwd);         // for scripts; as Base64

// ---- jian: simplified, fan: traditional; character by character
extern const std::string JT, FT;  // both forms of a character have the same index
std::string J2F(const std::string& text);
std::string F2J(const std::string& text);
std::string convert(const std::string& text, int toTraditional);  // 0: to the simplified form

// ---- first letters of the pinyin; "*" for all but the common characters
std::string GetPYString(const std::string& str);  // for scripts; Latin letters, digits and signs stay
std::string GetPYChar(const std::string& character);

// ---- numbers
inline constexpr auto& x2h = AnyConvert::x2h;
inline constexpr auto& h2x = AnyConvert::h2x;

}  // namespace CTTools

}  // namespace game
