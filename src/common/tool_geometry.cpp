#include <cfloat>
#include <numbers>

#include "common/tool.h"
#include "engine/values/numbers.h"

namespace game::Tool {

// ---- rectangles

bool intersects(int x, int y, int w, int h, int x2, int y2, int w2, int h2) {
  const auto meet = [](int a, int size, int b, int sizeB) {
    return std::abs(a + (size >> 1) - (b + (sizeB >> 1))) <= (size + sizeB) >> 1;
  };
  return meet(x, w, x2, w2) && meet(y, h, y2, h2);
}

bool intersects(float x, float y, float w, float h, float x2, float y2, float w2, float h2) {
  const Vec2 apart = Rect{x, y, w, h}.centre() - Rect{x2, y2, w2, h2}.centre();
  return std::abs(apart.x) <= (w + w2) / 2 && std::abs(apart.y) <= (h + h2) / 2;
}

bool inside(int X, int Y, int x, int y, int w, int h) { return contains(x, y, w, h, X, Y, 0, 0); }

bool inside(float X, float Y, float x, float y, float w, float h) {
  return w > 0 && h > 0 && Rect{x, y, w, h}.contains({X, Y});
}

bool inside(float x, float y, Rect area) { return x >= area.x && x < area.right() && y >= area.y && y < area.top(); }

bool contains(int x, int y, int width, int height, int innerX, int innerY, int innerWidth, int innerHeight) {
  const auto covers = [](int64_t from, int size, int64_t inner, int innerSize) {
    return innerSize >= 0 && inner >= from && inner + innerSize <= from + size;
  };
  return covers(x, width, innerX, innerWidth) && covers(y, height, innerY, innerHeight);
}

// ---- points and lines

static float squaredDistance(float x, float y, float x2, float y2) { return (x - x2) * (x - x2) + (y - y2) * (y - y2); }

double getDistance(float x, float y, float x2, float y2) { return getDistanceF(x, y, x2, y2); }
float getDistanceF(float x, float y, float x2, float y2) { return std::sqrt(squaredDistance(x, y, x2, y2)); }
int getDistanceI(float x, float y, float x2, float y2) { return toInt(std::sqrt(float(getDistanceI2(x, y, x2, y2)))); }
int getDistanceI2(float x, float y, float x2, float y2) { return toInt(squaredDistance(x, y, x2, y2)); }
double lineSpaceSq(double x1, double y1, double x2, double y2) { return (x1 - x2) * (x1 - x2) + (y1 - y2) * (y1 - y2); }

double pointToLineSq(double x1, double y1, double x2, double y2, double px, double py) {
  const double line = lineSpaceSq(x1, y1, x2, y2);
  const double toFirst = lineSpaceSq(x1, y1, px, py);
  const double toSecond = lineSpaceSq(x2, y2, px, py);
  if (toSecond > line + toFirst || toFirst > line + toSecond) return DBL_MAX;
  const double along = (x2 - x1) * (px - x1) + (y2 - y1) * (py - y1);
  return std::max(toFirst - along * along / line, 0.0);
}

double pointToLine(double x1, double y1, double x2, double y2, double px, double py) {
  return std::sqrt(float(pointToLineSq(x1, y1, x2, y2, px, py)));
}

Array<float> getIntersectPoint(float x1, float y1, float x2, float y2, float x3, float y3, float x4, float y4) {
  const float first = x1 * y2 - y1 * x2, second = x3 * y4 - y3 * x4;
  const float crossing = (x1 - x2) * (y3 - y4) - (y1 - y2) * (x3 - x4);
  return {(first * (x3 - x4) - (x1 - x2) * second) / crossing, (first * (y3 - y4) - (y1 - y2) * second) / crossing};
}

// The direction in degrees, plus 360, so that it is never negative.
static float turnedOnce(float x1, float y1, float x2, float y2) {
  constexpr float degreesPerRadian = 57.29578f;
  return std::atan2(y2 - y1, x2 - x1) * degreesPerRadian + 360;
}

float getAngle(float x1, float y1, float x2, float y2, float offset) {
  return std::fmod(turnedOnce(x1, y1, x2, y2) + offset, 360.0f);
}

int getAngleI(float x1, float y1, float x2, float y2, int offset) {
  return toInt(turnedOnce(x1, y1, x2, y2) + float(offset)) % 360;
}

bool inTriangle(Vec2 P, Vec2 A, Vec2 B, Vec2 C) {
  const double pieces = triangleAreaV(P, A, B) + triangleAreaV(P, A, C) + triangleAreaV(P, B, C);
  return std::abs(triangleAreaV(A, B, C) - pieces) < 1;
}

double triangleAreaV(Vec2 P1, Vec2 P2, Vec2 P3) {
  return std::abs(P1.x * P2.y + P2.x * P3.y + P1.y * P3.x - P1.y * P2.x - P2.y * P3.x - P1.x * P3.y) * 0.5f;
}

// ---- projectiles

Array<float> calcSpeed(float x, float y, float targetX, float targetY, float linerSpeed) {
  const float dx = targetX - x;
  const float dy = targetY - y;
  const float way = std::abs(dx) + std::abs(dy);
  return {dx / way * linerSpeed, dy / way * linerSpeed};
}

Array<float> parseCurve(int bulletX, int bulletY, int shotWidth, int shotHeight) {
  const int half = shotWidth / 2, squareAtStart = bulletX * bulletX;
  const int toEnd = squareAtStart - (bulletX + shotWidth) * (bulletX + shotWidth);
  const int toPeak = squareAtStart - (bulletX + half) * (bulletX + half);
  const int divisor = half * toEnd - shotWidth * toPeak;
  const float b = divisor ? float(int64_t(-shotHeight * toEnd) / divisor) : 0;
  const float a = (float(shotHeight) + b * float(half)) / float(toPeak);
  return {a, b, float(bulletY) - a * float(squareAtStart) - b * float(bulletX)};
}

// ---- the earth

double distanceOnEarth(double lat1, double lng1, double lat2, double lng2) {
  constexpr double earthRadius = 6378.137, toTenthsOfMetres = 10'000, radian = std::numbers::pi / 180;
  const auto haversine = [](double angle) { return std::pow(std::sin(angle / 2), 2); };
  const double share = haversine((lat1 - lat2) * radian) +
                       std::cos(lat1 * radian) * std::cos(lat2 * radian) * haversine((lng1 - lng2) * radian);
  const double kilometres = 2 * std::asin(std::sqrt(std::min(share, 1.0))) * earthRadius;
  return double(roundEven(kilometres * toTenthsOfMetres)) / toTenthsOfMetres;
}

}  // namespace game::Tool
