// He is back at the cover, and the next player may be somebody else, on another server. What a feature keeps of him in
// static values, it gives up then:
//   static const AfterPlayer forgetVehicle([] { TakeOutInteface::invalidRide = nullptr; });
#pragma once
#include "engine/scene/handlers.h"

namespace game {

struct AfterPlayer {
  explicit AfterPlayer(std::function<void()> forget) { all.add(std::move(forget)); }
  static inline Handlers<> all;
};

}  // namespace game
