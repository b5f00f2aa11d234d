// Sparks, confetti, fireworks: a particle effect on any node.
//   <Particles effect="Effect/confetti.plist" burst="true" tints="#FF9FA8|#FFCF5C"/>
// Like any renderer it is drawn at the beginning of its panel, unless a widget at or above it gives it a turn.
#pragma once
#include "engine/particles/emitter.h"

namespace game {

class Particles : public Emitter {
 public:
  std::string effect;       // a packaged property list; its picture lies beside it
  bool playAtStart = true;  // else it waits for play()
  float delay = 0;          // seconds from play() to the first particle
  bool burst = false;       // all at once, not one by one
  float repeat = 0;         // seconds after which it plays again; 0 = never
  bool trail = false;       // particles stay where they were born when the node moves on
  List<Colour> tints;       // each particle takes one of them

  void play();
  void stop();         // ends the emission; the rest fades
  bool alive() const;  // it will still emit, or some are left

  void onCreate() override;
  void onMotion() override;

 private:
  void begin();
  Ref<Texture> findTexture(const PropertyList& list) override;
  Vec2 origin() const override;
  void born(Particle& particle) override;

  bool waiting_ = false;
  float wait_ = 0;  // seconds to the next beginning
};

}  // namespace game
