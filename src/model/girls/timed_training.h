// What a training that the server has timed is worth. Both sides book it alike.
#pragma once
#include "common/durations.h"
#include "defs/numbers/monitors.h"
#include "defs/rows/furniture.h"
#include "model/girls/user_staff.h"

namespace game {

struct Trained {
  int monitor = 0, amount = 0;
};

// Practice gives a point for each time that she has left, as the usual training does. The row's value is no measure of
// it: that tells what a rest brings.
inline Trained gainFromTraining(UserStaff& girl, const Furniture_EventBean& use, int64_t milliseconds) {
  enum { cooking = 1, speed, charm, energy = 5 };
  if (use.Id == energy) {
    const int regained = use.Value * int(milliseconds / kMinute);
    girl.addEnergy(float(regained));
    return {Monitor::energyTrained, regained};
  }
  if (use.Id < cooking || use.Id > charm || !girl.couldTrain()) return {};
  girl.subTrainTime();
  switch (use.Id) {
    case cooking: girl.addTrainCook(1); return {Monitor::cookTrained, 1};
    case speed: girl.addTrainSpeed(1); return {Monitor::speedTrained, 1};
    default: girl.addTrainCharm(1); return {Monitor::charmTrained, 1};
  }
}

}  // namespace game
