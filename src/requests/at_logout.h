// Runs a function when the player has returned to the cover. The next player may be somebody else, on another server,
// so features have to clear what they keep in static variables:
//   static const AtLogout forgetVehicle([] { TakeOutInteface::invalidRide = nullptr; });
#pragma once
#include "engine/scene/handlers.h"

namespace game {

struct AtLogout {
  explicit AtLogout(std::function<void()> forget) { all.add(std::move(forget)); }
  static inline Handlers<> all;
};

}  // namespace game
