// The simulation behind all particles: emits, moves and draws them. It advances by one step in each frame, and only
// while the node is active. Templates use `Particles`.
// A value with a "Var" beside it is random for each particle, from value - var to value + var.
#pragma once
#include "engine/draw/drawing.h"
#include "engine/particles/particle_data.h"

namespace game {

class PropertyList;

class Emitter : public Renderer {
 public:
  enum Mode : int { GRAVITY, RADIUS };  // flying and falling, or circling round the emitter
  static constexpr int DURATION_INFINITY = -1;
  static constexpr int START_SIZE_EQUAL_TO_END_SIZE = -1;
  static constexpr int START_RADIUS_EQUAL_TO_END_RADIUS = -1;
  static constexpr float kStep = 0.03f;  // seconds that pass in a frame

  // ---- emission
  int _totalParticles = 0;  // the most that can live at once
  float _emissionRate = 0;  // particles a second
  float _duration = 0;
  Vec2 _sourcePosition, _posVar;
  float _life = 0, _lifeVar = 0;
  float _angle = 0, _angleVar = 0;  // degrees: the direction of flight, or the place on the circle where they begin
  Mode _emitterMode = GRAVITY;
  bool _isAutoRemoveOnFinish = false;  // only logs when the last particle is gone
  std::string _configName;

  // ---- GRAVITY
  Vec2 gravity;
  float speed = 0, speedVar = 0;
  float radialAccel = 0, radialAccelVar = 0;  // away from the emitter
  float tangentialAccel = 0, tangentialAccelVar = 0;
  bool rotationIsDir = false;

  // ---- RADIUS
  float startRadius = 0, startRadiusVar = 0, endRadius = 0, endRadiusVar = 0;
  float rotatePerSecond = 0, rotatePerSecondVar = 0;

  // ---- look, from birth to death
  Ref<Texture> _texture;  // without one nothing is drawn
  float _startSize = 0, _startSizeVar = 0, _endSize = 0, _endSizeVar = 0;
  float _startSpin = 0, _startSpinVar = 0, _endSpin = 0, _endSpinVar = 0;
  Colour _startColor{0, 0, 0, 0}, _startColorVar{0, 0, 0, 0}, _endColor{0, 0, 0, 0}, _endColorVar{0, 0, 0, 0};
  bool _opacityModifyRGB = false;  // colours darken as they fade

  // ---- running
  bool _isActive = false;  // whether it emits
  float _elapsed = 0;      // seconds since it began to emit
  float _emitCounter = 0;  // seconds that haven't been turned into particles yet

  Emitter();

  // Reads all values from a property list, and emits afterwards. A damaged list is logged once and leaves the emitter
  // empty.
  bool configure(const std::string& name, std::string_view xml);
  void setCapacity(int count);  // living particles die in the next step

  virtual void update(float dt);
  virtual void addParticles(int count);  // no more than there is room for
  virtual void stopSystem();             // stops emitting; living particles live on to their end
  virtual void resetSystem();            // emits from the beginning; living particles die in the next step
  int living() const { return count_; }

  void writeQuads(bool shown = true);
  const Geometry& quads() const { return quads_; }  // one for each living particle, in the node's units

  Ref<Look> sharedLook() const override { return look_; }
  void emit(Batch& batch) override;

 protected:
  virtual Ref<Texture> findTexture(const PropertyList& list) = 0;
  // Where the emitter is, for particles that stay behind when it moves. Always 0 if they move along with it.
  virtual Vec2 origin() const { return {}; }
  virtual void born(Particle& particle) {}
  static float varied(float value, float variance);

  ParticleData _particleData;

 private:
  void read(const PropertyList& list);
  void readMotion(const PropertyList& list);
  void emitFor(float dt);
  void giveLook(Particle& particle) const;
  void giveMotion(Particle& particle) const;
  void removeDead();
  void move(Particle& particle, float dt) const;

  int count_ = 0;
  Ref<Look> look_;
  Geometry quads_;
};

}  // namespace game
