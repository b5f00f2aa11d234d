// Small helpers: the device's clock, random numbers, plane geometry, and lengths of time as screens show them.
#pragma once
#include "common/durations.h"
#include "engine/core/core.h"
#include "engine/scene/values.h"

namespace game {

namespace Statics {

inline constexpr int64_t MIN_TO_MM = kMinute, HOUR_TO_MM = kHour;  // for scripts; "mm" are milliseconds everywhere

}  // namespace Statics

struct Point {
  int x = 0, y = 0;
  bool operator==(const Point&) const = default;
};

class UUID {
 public:
  static UUID randomUUID();  // doesn't use `Random`, whose numbers are the same in each run of a test
  std::string tostring() const;

 private:
  uint64_t high_ = 0, low_ = 0;
};

namespace Tool {

// ---- the device's clock, for scripts; the game calls `Clock::now`
int64_t currentTimeMillis();
void printCurrentTime();

// ---- random numbers; the upper end is never reached
void setRandomSeed();
int getRandom();
int getRandom(int range);
int getRandomInt(int min, int max);
float getRandomFloat();
bool getRandomBool();

// ---- numbers
int bitMoveRight(int value, int moveStep);  // shifts in zeros from the left
int64_t bitMoveRight(int64_t value, int moveStep);
float getMax(float a, float b, float c);
float getMin(float a, float b, float c);  // for scripts
int getMaxId(float a, float b, float c);  // which one is the largest: 0, 1 or 2; of equal ones the first
int getMinId(float a, float b, float c);  // for scripts
float scaleNum(int value, float price);   // `price` with two decimals

template <class T>
bool contains(const Sequence_<T>& list, const T& target) {
  if constexpr (isRef<T>)
    if (!target) return false;
  return list.contains(target);
}

// ---- rectangles; their edges count as inside
bool intersects(int x, int y, int w, int h, int x2, int y2, int w2, int h2);
bool intersects(float x, float y, float w, float h, float x2, float y2, float w2, float h2);
bool inside(int X, int Y, int x, int y, int w, int h);
bool inside(float X, float Y, float x, float y, float w, float h);  // false without an area
bool inside(float x, float y, Rect area);                           // the right and the upper edge are outside
bool contains(int x, int y, int width, int height, int innerX, int innerY, int innerWidth, int innerHeight);

// ---- points and lines
double getDistance(float x, float y, float x2, float y2);
float getDistanceF(float x, float y, float x2, float y2);
int getDistanceI(float x, float y, float x2, float y2);   // for scripts
int getDistanceI2(float x, float y, float x2, float y2);  // the square of the distance
double lineSpaceSq(double x1, double y1, double x2, double y2);
// The squared distance of a point from the line between two others. DBL_MAX if it lies beyond one of its ends.
double pointToLineSq(double x1, double y1, double x2, double y2, double px, double py);
double pointToLine(double x1, double y1, double x2, double y2, double px, double py);  // for scripts
// for scripts
Array<float> getIntersectPoint(float x1, float y1, float x2, float y2, float x3, float y3, float x4, float y4);
float getAngle(float x1, float y1, float x2, float y2, float offset = 0);  // for scripts; degrees, from x towards y
int getAngleI(float x1, float y1, float x2, float y2, int offset = 0);     // for scripts
bool inTriangle(Vec2 P, Vec2 A, Vec2 B, Vec2 C);                           // for scripts
double triangleAreaV(Vec2 P1, Vec2 P2, Vec2 P3);

// Kilometres between two places, given as latitude and longitude in degrees.
double distanceOnEarth(double lat1, double lng1, double lat2, double lng2);

// ---- projectiles
// The parts of the speed in x and y; |x| + |y| is `linerSpeed`.
Array<float> calcSpeed(float x, float y, float targetX, float targetY, float linerSpeed);
Array<float> parseCurve(int bulletX, int bulletY, int shotWidth, int shotHeight);  // for scripts; a x² + b x + c

// ---- lengths of time. Negative ones show as 0. The forms with letters leave out whole days, unless `cut24hr` is false
inline std::string ddd = "d", hhh = "h", mmm = "m", sss = "s";              // the first for scripts
std::string mmToTimeHHMMSS(int64_t milliseconds, bool cut24hr);             // "1:02:05"
std::string mmToTimeHHMM(int64_t milliseconds);                             // "25:00"
std::string mmToTimeMMSS(int64_t milliseconds);                             // "02:05"; hours are dropped
std::string mmToTimeMMSSCHN(int64_t milliseconds);                          // "02分05秒"
std::string mmToTimeHHMMSS_HMS(int64_t milliseconds, bool cut24hr = true);  // "1h00m09s", "09s"
std::string mmToTimeHHMM_HM(int64_t milliseconds);                          // for scripts; "1h02m", "02m"
std::string mmToTimeHHMM_DHM(int64_t milliseconds);                         // "2天", "1小时01分钟"
std::string mmToTimeMMSS_MS(int milliseconds);                              // for scripts; "5m09s", "09s"
int mmToDay(int64_t milliseconds);

}  // namespace Tool

// A length of time in hours, minutes and seconds.
struct TimeSpan {
  TimeSpan(int64_t milliseconds, bool cut24hr);  // a negative one counts as 0
  int64_t hours, minutes, seconds;

  // "1h02m05s" with these words for the units. Leading parts that are 0 are left out.
  std::string downToMinutes(const std::string& hourUnit, const std::string& minuteUnit) const;
  std::string downToSeconds(const std::string& hourUnit, const std::string& minuteUnit,
                            const std::string& secondUnit) const;
};

std::string twoDigits(int64_t number);

}  // namespace game
