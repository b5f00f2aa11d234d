// What a girl gains from a training for which the server measured the time. Game and server apply it alike.
#pragma once
#include "common/durations.h"
#include "defs/numbers/monitors.h"
#include "defs/rows/furniture.h"
#include "model/girls/user_staff.h"

namespace game {

struct Trained {
  int monitor = 0, amount = 0;
};

// Training an attribute gives one point and uses up one of her training times, like the usual training. The value in
// the row isn't used for this: it is the energy that a rest gives in a minute.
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
