// A particle emitter that gets its file from code, such as the stars behind the delivery car. The functions that read
// and set its values are for scripts.
#pragma once
#include "engine/particles/emitter.h"

namespace game {

// Adds a position type and an atlas index to the engine's emitter and opens its values to scripts.
// The setters only store what they get, those for colours after converting it, so none of them
// restarts the emitter or adapts another value.
class Particle2D : public Emitter {
 public:
  // What the particles do when the node moves: stay where they are in its parent, or move along. GROUPED ones aren't
  // drawn at all.
  enum PositionType { FREE, RELATIVE, GROUPED };

  // ---- set-up. If the file is missing or damaged, this is logged, and nothing is shown.
  void initwithplist(const std::string& filename);
  // Also sets the position type to FREE and the mode to GRAVITY and switches the emitter on, so
  // choose other values afterwards. The result is true in each case.
  bool initWithTotalParticles(int numberOfParticles);
  // Leaves the particles RELATIVE, whereas initwithplist() makes them FREE.
  void init();  // with built-in values: a blue fire

  // ---- running. These only call the engine's functions, so that scripts can replace them here.
  void update(float dt) override { Emitter::update(dt); }
  void addParticles(int count) override { Emitter::addParticles(count); }
  void stopSystem() override { Emitter::stopSystem(); }
  void resetSystem() override { Emitter::resetSystem(); }
  // Has to follow update(), as in onFrame(), so that the quads show the particles where this step
  // has put them.
  void updatepaintnode();
  void onFrame() override;

  // The capacity, as opposed to getParticleCount(), which counts the particles alive now.
  int getTotalParticles() const { return _totalParticles; }
  int getParticleCount() const { return living(); }
  bool isActive() const { return _isActive; }

  // ---- emission
  float getDuration() const { return _duration; }
  void setDuration(float value) { _duration = value; }
  float getEmissionRate() const { return _emissionRate; }
  // Not tied to the life: the mean number alive is about rate times life, so it changes with
  // either of them.
  void setEmissionRate(float value) { _emissionRate = value; }
  Mode getEmitterMode() const { return _emitterMode; }
  // Chooses between the values under GRAVITY and those under RADIUS below. Storing a value of
  // either group doesn't switch the mode.
  void setEmitterMode(Mode value) { _emitterMode = value; }
  PositionType getPositionType() const { return _positionType; }
  // origin() and updatepaintnode() read this anew at each call, so a change counts from the next
  // step without a restart.
  void setPositionType(PositionType value) { _positionType = value; }
  Vec2 getSourcePosition() const { return _sourcePosition; }
  void setSourcePosition(Vec2 value) { _sourcePosition = value; }
  Vec2 getPosVar() const { return _posVar; }
  void setPosVar(Vec2 value) { _posVar = value; }
  float getLife() const { return _life; }
  void setLife(float value) { _life = value; }
  float getLifeVar() const { return _lifeVar; }
  // A spread to both sides of the life. With the 2 and 1 of init(), particles live from 1 to 3
  // seconds.
  void setLifeVar(float value) { _lifeVar = value; }
  float getAngle() const { return _angle; }
  void setAngle(float value) { _angle = value; }
  float getAngleVar() const { return _angleVar; }
  // In degrees to both sides, so 180 already covers each direction.
  void setAngleVar(float value) { _angleVar = value; }
  bool isAutoRemoveOnFinish() const { return _isAutoRemoveOnFinish; }
  // initWithTotalParticles() and init() switch this off, so set it after them.
  void setAutoRemoveOnFinish(bool value) { _isAutoRemoveOnFinish = value; }

  // ---- GRAVITY
  Vec2 getGravity() const { return gravity; }
  void setGravity(Vec2 value) { gravity = value; }
  float getSpeed() const { return speed; }
  void setSpeed(float value) { speed = value; }
  float getSpeedVar() const { return speedVar; }
  void setSpeedVar(float value) { speedVar = value; }
  float getTangentialAccel() const { return tangentialAccel; }
  // Acts at right angles to the line from the source to the particle, while the radial one acts
  // along that line.
  void setTangentialAccel(float value) { tangentialAccel = value; }
  float getTangentialAccelVar() const { return tangentialAccelVar; }
  void setTangentialAccelVar(float value) { tangentialAccelVar = value; }
  float getRadialAccel() const { return radialAccel; }
  void setRadialAccel(float value) { radialAccel = value; }
  float getRadialAccelVar() const { return radialAccelVar; }
  void setRadialAccelVar(float value) { radialAccelVar = value; }
  bool getRotationIsDir() const { return rotationIsDir; }
  void setRotationIsDir(bool value) { rotationIsDir = value; }

  // ---- RADIUS
  float getStartRadius() const { return startRadius; }
  void setStartRadius(float value) { startRadius = value; }
  float getStartRadiusVar() const { return startRadiusVar; }
  void setStartRadiusVar(float value) { startRadiusVar = value; }
  float getEndRadius() const { return endRadius; }
  void setEndRadius(float value) { endRadius = value; }
  float getEndRadiusVar() const { return endRadiusVar; }
  void setEndRadiusVar(float value) { endRadiusVar = value; }
  float getRotatePerSecond() const { return rotatePerSecond; }
  void setRotatePerSecond(float value) { rotatePerSecond = value; }
  float getRotatePerSecondVar() const { return rotatePerSecondVar; }
  void setRotatePerSecondVar(float value) { rotatePerSecondVar = value; }

  // ---- look
  Ref<Texture> getTexture() const { return _texture; }
  // Changes this emitter alone, even if its picture was shared by name, because the map of shared
  // pictures keeps its own reference.
  void setTexture(Ref<Texture> value) { _texture = value; }
  int getAtlasIndex() const { return _atlasIndex; }
  void setAtlasIndex(int value) { _atlasIndex = value; }
  float getStartSize() const { return _startSize; }
  void setStartSize(float value) { _startSize = value; }
  float getStartSizeVar() const { return _startSizeVar; }
  void setStartSizeVar(float value) { _startSizeVar = value; }
  float getEndSize() const { return _endSize; }
  // init() stores START_SIZE_EQUAL_TO_END_SIZE here, a marker instead of a size, for particles
  // that keep their start size.
  void setEndSize(float value) { _endSize = value; }
  float getEndSizeVar() const { return _endSizeVar; }
  void setEndSizeVar(float value) { _endSizeVar = value; }
  float getStartSpin() const { return _startSpin; }
  void setStartSpin(float value) { _startSpin = value; }
  float getStartSpinVar() const { return _startSpinVar; }
  void setStartSpinVar(float value) { _startSpinVar = value; }
  float getEndSpin() const { return _endSpin; }
  void setEndSpin(float value) { _endSpin = value; }
  float getEndSpinVar() const { return _endSpinVar; }
  void setEndSpinVar(float value) { _endSpinVar = value; }
  // The emitter holds fractions and scripts see bytes, so 0.2 reads as 51. Fractions outside 0 to
  // 1 are clipped in the result, but not in the emitter.
  Pixel getStartColor() const { return bytesOf(_startColor); }
  void setStartColor(Pixel value) { _startColor = colourOf(value); }
  Pixel getStartColorVar() const { return bytesOf(_startColorVar); }
  // Reading a value and storing it again can change it slightly, since a byte has only steps of
  // 1/255.
  void setStartColorVar(Pixel value) { _startColorVar = colourOf(value); }
  Pixel getEndColor() const { return bytesOf(_endColor); }
  void setEndColor(Pixel value) { _endColor = colourOf(value); }
  Pixel getEndColorVar() const { return bytesOf(_endColorVar); }
  void setEndColorVar(Pixel value) { _endColorVar = colourOf(value); }
  bool isOpacityModifyRGB() const { return _opacityModifyRGB; }
  void setOpacityModifyRGB(bool value) { _opacityModifyRGB = value; }

  PositionType _positionType = FREE;
  int _atlasIndex = 0;

 private:
  // A file name wins over embedded data if the list has both. Without either, the result is null.
  Ref<Texture> findTexture(const PropertyList& list) override;
  // FREE particles are placed in the parent's space, so new ones start where the node is now and
  // older ones stay behind when it moves. The others start at zero, in the node's own space.
  Vec2 origin() const override { return _positionType == FREE ? Vec2(node->position()) : Vec2{}; }
  static Pixel bytesOf(Colour colour);
  static Colour colourOf(Pixel bytes);
};

}  // namespace game
