// Plain values: vectors, rectangles, colours, and how points are moved.
#pragma once
#include <cmath>
#include <cstdint>

namespace game {

struct Vec2 {
  float x = 0, y = 0;
  Vec2 operator+(Vec2 o) const { return {x + o.x, y + o.y}; }
  Vec2 operator-(Vec2 o) const { return {x - o.x, y - o.y}; }
  Vec2 operator*(float k) const { return {x * k, y * k}; }
  bool operator==(const Vec2&) const = default;
  float length() const { return std::sqrt(x * x + y * y); }
};

struct Vec3 {
  float x = 0, y = 0, z = 0;
  Vec3() = default;
  Vec3(float x, float y, float z = 0) : x(x), y(y), z(z) {}
  Vec3(Vec2 v) : x(v.x), y(v.y) {}
  operator Vec2() const { return {x, y}; }
  Vec3 operator+(Vec3 o) const { return {x + o.x, y + o.y, z + o.z}; }
  Vec3 operator-(Vec3 o) const { return {x - o.x, y - o.y, z - o.z}; }
  Vec3 operator*(float k) const { return {x * k, y * k, z * k}; }
  bool operator==(const Vec3&) const = default;
};

struct Vec4 {
  float x = 0, y = 0, z = 0, w = 0;
  bool operator==(const Vec4&) const = default;
};

// Left, bottom, width, height; y points up.
struct Rect {
  float x = 0, y = 0, width = 0, height = 0;
  float right() const { return x + width; }
  float top() const { return y + height; }
  Vec2 centre() const { return {x + width / 2, y + height / 2}; }
  bool contains(Vec2 p) const { return p.x >= x && p.x <= right() && p.y >= y && p.y <= top(); }
  bool operator==(const Rect&) const = default;
};

// Values above 1 are kept, and clamped only when drawn.
struct Colour {
  float r = 1, g = 1, b = 1, a = 1;
  Colour operator*(Colour o) const { return {r * o.r, g * o.g, b * o.b, a * o.a}; }
  bool operator==(const Colour&) const = default;
};

// An affine transformation: turns, scales and moves points of the plane.
struct Placing {
  float a = 1, b = 0, c = 0, d = 1, x = 0, y = 0;  // p -> (a p.x + c p.y + x, b p.x + d p.y + y)

  static Placing of(Vec3 position, float degrees, Vec3 scale);
  Vec2 operator()(Vec2 p) const { return {a * p.x + c * p.y + x, b * p.x + d * p.y + y}; }
  Placing operator*(const Placing& inner) const;  // first inner, then this
  Placing inverse() const;                        // if the scale is 0, it maps every point to 0
  bool upright() const { return b == 0 && c == 0; }
};

}  // namespace game
