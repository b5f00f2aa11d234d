// Small classes that only the tests of tables, scripts and patches know.
#pragma once
#include "engine/core/core.h"
#include "engine/scene/handlers.h"

namespace game {

enum class Mood : int16_t { calm = 1, hungry = 300 };

struct Spot {
  float x = 0;
  float y = 0;
};

struct Grid3 {  // too large for registers
  int64_t cells[3] = {1, 2, 3};
};

struct Animal : Record {
  static constexpr int kLegs = 4;
  static inline Ref<Animal> leader;

  int age = 3;
  std::string name = "none";
  Mood mood = Mood::calm;
  Spot spot;
  std::function<int(int)> trick;

  virtual std::string greet(const std::string& other) const { return name + " greets " + other; }
  int older(int years) { return age += years; }
  int depth(int n) { return n <= 1 ? 1 : n * depth(n - 1); }
};

struct Cat : Animal {
  numl age = 7;  // the same name as in the base class
  Ref<Animal> prey;
  List<Ref<Cat>> kittens;
  List<bool> naps;

  std::string greet(const std::string& other) const override { return "meow " + other; }
  Spot move(Spot by, float factor) { return spot = {spot.x + by.x * factor, spot.y + by.y * factor}; }
  int64_t sum(Grid3 grid, int more) const { return grid.cells[0] + grid.cells[1] + grid.cells[2] + more; }
  std::string find(int id) const { return "id"; }
  std::string find(int64_t uid) const { return "uid"; }
  std::string say(std::string what = "purr", int times = 2) const { return what + std::to_string(times); }
  int secret() const { return secrets(); }
  List<Ref<Cat>> family() { return kittens; }

 protected:
  int secrets() const { return secrets_; }
  int secrets_ = 9;
};

struct Cage : Thing {
  std::string name = "cage";
  Ptr<Cage> next;
  Handlers<Cage*, int> opened;
};

namespace Zoo {
inline int visitors = 5;
inline int welcome(int count) { return visitors += count; }
}  // namespace Zoo

}  // namespace game
