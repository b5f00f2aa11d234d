// The particles of one emitter.
#pragma once
#include <vector>

#include "engine/scene/values.h"

namespace game {

// Every "delta" is the change in a second.
struct Particle {
  float timeToLive = 0;
  Vec2 pos;       // from where the emitter stood at its birth
  Vec2 startPos;  // that place
  Colour color, deltaColor;
  float size = 0, deltaSize = 0;          // its height
  float rotation = 0, deltaRotation = 0;  // degrees

  // ---- falling
  Vec2 dir;  // speed
  float radialAccel = 0, tangentialAccel = 0;

  // ---- circling
  float angle = 0, deltaAngle = 0;  // radians
  float radius = 0, deltaRadius = 0;
};

// Room for all of them, taken once; the living stand in front.
class ParticleData {
 public:
  bool init(int count) {
    particles_.assign(size_t(count), {});
    return true;
  }
  int getMaxCount() const { return int(particles_.size()); }
  void copyParticle(int to, int from) { at(to) = at(from); }  // into the first
  Particle& at(int index) { return particles_.at(size_t(index)); }

 private:
  std::vector<Particle> particles_;
};

}  // namespace game
