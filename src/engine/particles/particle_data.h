// The particles of one emitter.
#pragma once
#include <vector>

#include "engine/scene/values.h"

namespace game {

// A "delta" is the change in a second.
struct Particle {
  float timeToLive = 0;
  Vec2 pos;       // relative to startPos
  Vec2 startPos;  // where the emitter was when the particle was born
  Colour color, deltaColor;
  float size = 0, deltaSize = 0;          // height
  float rotation = 0, deltaRotation = 0;  // degrees

  // ---- falling
  Vec2 dir;  // velocity
  float radialAccel = 0, tangentialAccel = 0;

  // ---- circling
  float angle = 0, deltaAngle = 0;  // radians
  float radius = 0, deltaRadius = 0;
};

// Memory for all particles, allocated once. The living ones come first.
class ParticleData {
 public:
  bool init(int count) {
    particles_.assign(size_t(count), {});
    return true;
  }
  int getMaxCount() const { return int(particles_.size()); }
  void copyParticle(int to, int from) { at(to) = at(from); }
  Particle& at(int index) { return particles_.at(size_t(index)); }

 private:
  std::vector<Particle> particles_;
};

}  // namespace game
