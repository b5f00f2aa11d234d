#include "engine/particles/particles.h"

#include "engine/host/files.h"
#include "engine/host/resources.h"
#include "engine/particles/property_list.h"
#include "engine/values/numbers.h"

namespace game {

void Particles::onCreate() {
  configure(effect, Files::read(Files::packaged + effect).value_or(""));
  stopSystem();
  if (playAtStart) play();
}

Ref<Texture> Particles::findTexture(const PropertyList& list) {
  const std::string& name = list.text("textureFileName");
  const auto texture = plainName(name) ? load<Texture>(effect.substr(0, effect.rfind('/') + 1) + name) : nullptr;
  if (!texture) fail("no picture " + name);
  return texture;
}

void Particles::play() {
  waiting_ = true;
  wait_ = delay;
}

void Particles::stop() {
  waiting_ = false;
  stopSystem();
}

bool Particles::alive() const { return waiting_ || _isActive || living() > 0; }

void Particles::begin() {
  waiting_ = repeat > 0;
  wait_ = repeat;
  if (burst) return addParticles(_totalParticles);
  _isActive = _totalParticles > 0;
  _elapsed = 0;
}

void Particles::onMotion() {
  if (waiting_) {
    wait_ -= kStep;
    if (wait_ < 0) begin();
  }
  update(kStep);
  writeQuads();
}

Vec2 Particles::origin() const { return trail ? Vec2{} - node->toLocal({}) : Vec2{}; }

void Particles::born(Particle& particle) {
  if (burst && _angleVar >= 180) {  // in all directions: random angles would leave gaps in the ring
    const float turn = 360 * float(living()) / float(_totalParticles);
    particle.dir = Placing::of({}, turn, {1, 1, 1})({0, particle.dir.length()});
  }
  if (tints.empty()) return;
  const Colour tint = tints[Random::range(0, tints.size())];
  particle.color = particle.color * tint;
  particle.deltaColor = particle.deltaColor * tint;
}

}  // namespace game
