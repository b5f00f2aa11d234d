#include "engine/particles/emitter.h"

#include <set>

#include "engine/core/log.h"
#include "engine/particles/property_list.h"
#include "engine/values/numbers.h"

namespace game {

static constexpr int kMostParticles = 10'000;  // a limit, because a damaged file can ask for any number
static constexpr float kRadiansPerDegree = 0.017453292f, kDegreesPerRadian = 57.29578f;
static constexpr const char* kGlowing = "Textures/liziqiu";
static constexpr const char* kCovering = "Sprites/Default";

Emitter::Emitter() : look_(make<Look>()) { look_->shader = kGlowing; }

// ---- settings

bool Emitter::configure(const std::string& name, std::string_view xml) {
  try {
    read(PropertyList(xml));
    return true;
  } catch (const Failure& failure) {
    static auto& told = *new std::set<std::string>;
    if (told.insert(name).second) Log::write(Log::error, "particles " + name + ": " + failure.what());
    setCapacity(0);
    stopSystem();
    return false;
  }
}

void Emitter::setCapacity(int count) {
  if (count < 0 || count > kMostParticles) fail("no room for " + std::to_string(count) + " particles");
  _totalParticles = count;
  _particleData.init(count);
  count_ = std::min(count_, count);
}

static Colour colourOf(const PropertyList& list, const std::string& key) {
  return {list.number(key + "Red"), list.number(key + "Green"), list.number(key + "Blue"), list.number(key + "Alpha")};
}

static void readVaried(const PropertyList& list, const std::string& key, float& value, float& variance) {
  value = list.number(key);
  variance = list.number(key + "Variance");
}

// Whether particles cover what is behind them, instead of adding light to it. Editors write this as the number of an
// OpenGL blend factor; without one, particles add light.
static bool covers(const PropertyList& list) {
  constexpr int kOneMinusAlpha = 771;
  return list.has("blendFuncDestination") && list.number("blendFuncDestination") == kOneMinusAlpha;
}

void Emitter::read(const PropertyList& list) {
  setCapacity(toInt(list.number("maxParticles")));
  if (list.has("configName")) _configName = list.text("configName");
  readVaried(list, "angle", _angle, _angleVar);
  _duration = list.number("duration");
  _startColor = colourOf(list, "startColor");
  _startColorVar = colourOf(list, "startColorVariance");
  _endColor = colourOf(list, "finishColor");
  _endColorVar = colourOf(list, "finishColorVariance");
  readVaried(list, "startParticleSize", _startSize, _startSizeVar);
  readVaried(list, "finishParticleSize", _endSize, _endSizeVar);
  if (list.has("sourcePositionx")) {
    // Where the emitter stood in the editor. This has no effect here, but must be given.
    list.number("sourcePositionx");
    list.number("sourcePositiony");
    _posVar = {list.number("sourcePositionVariancex"), list.number("sourcePositionVariancey")};
  }
  readVaried(list, "rotationStart", _startSpin, _startSpinVar);
  readVaried(list, "rotationEnd", _endSpin, _endSpinVar);
  readMotion(list);
  readVaried(list, "particleLifespan", _life, _lifeVar);
  _emissionRate = _totalParticles > 0 ? float(_totalParticles) / _life : 0;
  look_->shader = covers(list) ? kCovering : kGlowing;
  _texture = findTexture(list);
  _isAutoRemoveOnFinish = false;
  _isActive = true;
}

void Emitter::readMotion(const PropertyList& list) {
  _emitterMode = Mode(list.whole("emitterType"));
  if (_emitterMode == RADIUS) {
    readVaried(list, "maxRadius", startRadius, startRadiusVar);
    endRadius = list.number("minRadius");
    endRadiusVar = list.has("minRadiusVariance") ? list.number("minRadiusVariance") : 0;
    readVaried(list, "rotatePerSecond", rotatePerSecond, rotatePerSecondVar);
  } else if (_emitterMode == GRAVITY) {
    gravity = {list.number("gravityx"), list.number("gravityy")};
    readVaried(list, "speed", speed, speedVar);
    radialAccel = list.number("radialAcceleration");
    radialAccelVar = list.number("radialAccelVariance");
    tangentialAccel = list.number("tangentialAcceleration");
    tangentialAccelVar = list.number("tangentialAccelVariance");
    if (list.has("rotationIsDir")) rotationIsDir = list.flag("rotationIsDir");
  }
}

// ---- birth

float Emitter::varied(float value, float variance) {
  return value + variance * float(Random::range(-100, 100)) * 0.01f;
}

void Emitter::addParticles(int count) {
  for (; count > 0 && count_ < _particleData.getMaxCount(); --count) {
    Particle& particle = _particleData.at(count_++) = {};
    particle.timeToLive = std::max(0.0f, varied(_life, _lifeVar));
    particle.pos = {varied(_sourcePosition.x, _posVar.x), varied(_sourcePosition.y, _posVar.y)};
    particle.startPos = origin();
    giveLook(particle);
    giveMotion(particle);
    born(particle);
  }
}

static constexpr float Colour::* kChannels[] = {&Colour::r, &Colour::g, &Colour::b, &Colour::a};

void Emitter::giveLook(Particle& particle) const {
  for (const auto channel : kChannels) {
    particle.color.*channel = std::clamp(varied(_startColor.*channel, _startColorVar.*channel), 0.0f, 1.0f);
    const float last = std::clamp(varied(_endColor.*channel, _endColorVar.*channel), 0.0f, 1.0f);
    particle.deltaColor.*channel = (last - particle.color.*channel) / particle.timeToLive;
  }
  particle.size = std::max(0.0f, varied(_startSize, _startSizeVar));
  if (_endSize != START_SIZE_EQUAL_TO_END_SIZE)
    particle.deltaSize = (std::max(0.0f, varied(_endSize, _endSizeVar)) - particle.size) / particle.timeToLive;
  particle.rotation = varied(_startSpin, _startSpinVar);
  particle.deltaRotation = (varied(_endSpin, _endSpinVar) - particle.rotation) / particle.timeToLive;
}

void Emitter::giveMotion(Particle& particle) const {
  particle.angle = varied(_angle, _angleVar) * kRadiansPerDegree;
  if (_emitterMode == GRAVITY) {
    particle.radialAccel = varied(radialAccel, radialAccelVar);
    particle.tangentialAccel = varied(tangentialAccel, tangentialAccelVar);
    particle.dir = Vec2{std::cos(particle.angle), std::sin(particle.angle)} * varied(speed, speedVar);
    if (rotationIsDir) particle.rotation = -std::trunc(std::atan2(particle.dir.y, particle.dir.x) * kDegreesPerRadian);
    return;
  }
  particle.radius = varied(startRadius, startRadiusVar);
  particle.deltaAngle = varied(rotatePerSecond, rotatePerSecondVar) * kRadiansPerDegree;
  if (endRadius != START_RADIUS_EQUAL_TO_END_RADIUS)
    particle.deltaRadius = (varied(endRadius, endRadiusVar) - particle.radius) / particle.timeToLive;
}

// ---- a step

void Emitter::update(float dt) {
  if (_isActive && _emissionRate != 0) emitFor(dt);
  for (int i = 0; i < count_; ++i) _particleData.at(i).timeToLive -= dt;
  removeDead();
  for (int i = 0; i < count_; ++i) move(_particleData.at(i), dt);
}

void Emitter::emitFor(float dt) {
  const float interval = 1 / _emissionRate;
  const int room = _particleData.getMaxCount() - count_;
  if (room > 0) _emitCounter = std::max(0.0f, _emitCounter + dt);
  const int due = interval == 0 ? room : std::clamp(toInt(_emitCounter / interval), 0, room);
  addParticles(due);
  if (due > 0) _emitCounter -= interval * float(due);
  _elapsed = std::max(0.0f, _elapsed + dt);
  if (_duration != DURATION_INFINITY && _duration < _elapsed) stopSystem();
}

// Fills each gap with the last particle.
void Emitter::removeDead() {
  const bool hadSome = count_ > 0;
  for (int i = 0; i < count_;) {
    if (_particleData.at(i).timeToLive > 0)
      ++i;
    else
      _particleData.copyParticle(i, --count_);
  }
  if (hadSome && count_ == 0 && _isAutoRemoveOnFinish) Log::write(Log::normal, "endlizi--------------------------");
}

void Emitter::move(Particle& particle, float dt) const {
  if (_emitterMode == GRAVITY) {
    const float distance = particle.pos.length();
    const Vec2 away = distance > 0 ? particle.pos * (1 / distance) : Vec2{};
    const Vec2 around{-away.y, away.x};
    particle.dir = particle.dir + (away * particle.radialAccel + around * particle.tangentialAccel + gravity) * dt;
    particle.pos = particle.pos + particle.dir * dt;
  } else {
    particle.angle += particle.deltaAngle * dt;
    particle.radius += particle.deltaRadius * dt;
    particle.pos = Vec2{std::cos(particle.angle), std::sin(particle.angle)} * -particle.radius;
  }
  for (const auto channel : kChannels) particle.color.*channel += particle.deltaColor.*channel * dt;
  particle.size = std::max(0.0f, particle.size + particle.deltaSize * dt);
  particle.rotation += particle.deltaRotation * dt;
}

void Emitter::stopSystem() {
  _isActive = false;
  _emitCounter = 0;
  _elapsed = _duration;
}

void Emitter::resetSystem() {
  _isActive = true;
  _elapsed = 0;
  for (int i = 0; i < count_; ++i) _particleData.at(i).timeToLive = 0;
}

// ---- drawing

void Emitter::writeQuads(bool shown) {
  quads_.clear();
  if (!shown || !_texture) return;
  const float shape = float(_texture->width()) / float(_texture->height());
  const Vec2 here = origin();
  for (int i = 0; i < count_; ++i) {
    const Particle& p = _particleData.at(i);
    const float dark = _opacityModifyRGB ? p.color.a : 1;
    quads_.quad({-shape / 2, -0.5f, shape, 1}, {0, 0, 1, 1}, p.color * Colour{dark, dark, dark, 1});
    const Placing placing = Placing::of(p.pos + p.startPos - here, p.rotation, {p.size, p.size, 1});
    for (auto corner = quads_.vertices.end() - 4; corner != quads_.vertices.end(); ++corner) *corner = placing(*corner);
  }
}

void Emitter::emit(Batch& batch) {
  if (quads_.quads() > 0 && batch.setTexture(_texture.get(), look_.get())) batch.quads(quads_);
}

}  // namespace game
