// What a training that the server has timed is worth. Both sides book it alike.
#pragma once
#include "defs/numbers/monitors.h"
#include "defs/rows/furniture.h"
#include "model/girls/user_staff.h"

namespace game {

struct Trained {
  int monitor = 0, amount = 0;
};

inline Trained gainFromTraining(UserStaff& girl, const Furniture_EventBean& use, int64_t ms) {
  enum { cooking = 1, speed, charm, energy = 5 };
  const int regained = use.Value * int(ms / 60'000);
  switch (use.Id) {
    case cooking: girl.addTrainCook(use.Value); return {Monitor::cookTrained, use.Value};
    case speed: girl.addTrainSpeed(use.Value); return {Monitor::speedTrained, use.Value};
    case charm: girl.addTrainCharm(use.Value); return {Monitor::charmTrained, use.Value};
    case energy: girl.addEnergy(float(regained)); return {Monitor::energyTrained, regained};
    default: return {};
  }
}

}  // namespace game
