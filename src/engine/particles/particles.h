// Sparks, confetti, fireworks: a particle effect on any node.
//   <Particles effect="Effect/confetti.plist" burst="true" tints="#FF9FA8|#FFCF5C"/>
// It is drawn before everything else in its panel, unless a widget at or above its node is marked isPellixDrawCall:
// then it is drawn together with that widget.
#pragma once
#include "engine/particles/emitter.h"

namespace game {

class Particles : public Emitter {
 public:
  std::string effect;       // a packaged property list; its picture lies beside it
  bool playAtStart = true;  // else it waits for play()
  float delay = 0;          // seconds from play() to the first particle
  bool burst = false;       // emits all particles at once
  float repeat = 0;         // seconds after which it plays again; 0 = never
  bool trail = false;       // particles stay where they were born when the node moves on
  List<Colour> tints;       // each particle takes one of them

  void play();
  void stop();         // stops emitting; living particles live on to their end
  bool alive() const;  // whether it will still emit, or particles are left

  void onCreate() override;
  void onMotion() override;

 private:
  void begin();
  Ref<Texture> findTexture(const PropertyList& list) override;
  Vec2 origin() const override;
  void born(Particle& particle) override;

  bool waiting_ = false;
  float wait_ = 0;  // seconds until it begins to emit
};

}  // namespace game
