// Small classes that only the tests of tables, scripts and patches know.
#pragma once
#include "engine/core/core.h"

namespace game {

enum class Mood : int16_t { calm = 1, hungry = 300 };

struct Spot {
  float x = 0;
  float y = 0;
};

struct Animal : Record {
  static constexpr int kLegs = 4;
  static inline Ref<Animal> leader;

  int age = 3;
  std::string name = "none";
  Mood mood = Mood::calm;
  Spot spot;
};

struct Cat : Animal {
  numl age = 7;  // the same name as in the base class
  Ref<Animal> prey;
  List<Ref<Cat>> kittens;
  List<bool> naps;

 protected:
  int secrets_ = 9;
};

struct Cage : Thing {
  Ptr<Cage> next;
};

namespace Zoo {
inline int visitors = 5;
}

}  // namespace game
