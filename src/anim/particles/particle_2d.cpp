/*
 * Fills an engine emitter from a particle file or with built-in values, finds its texture, and
 * moves and draws it in each frame. The texture is either a named picture, shared through a map,
 * or one embedded in the file as text. Colours are kept as fractions and turned into bytes for the
 * script functions.
 */
#include "anim/particles/particle_2d.h"

#include "anim/sources.h"
#include "common/codecs.h"
#include "engine/host/resources.h"
#include "engine/particles/property_list.h"
#include "engine/values/numbers.h"

namespace game {

// ---- setting up

void Particle2D::initwithplist(const std::string& filename) {
  if (configure(filename, AnimationSources::read(filename).value_or(""))) _positionType = FREE;
}

bool Particle2D::initWithTotalParticles(int numberOfParticles) {
  setCapacity(numberOfParticles);
  _positionType = FREE;
  _emitterMode = GRAVITY;
  _isAutoRemoveOnFinish = false;
  return _isActive = true;
}

void Particle2D::init() {
  // Comes first, because it sets the capacity used below and a position type that is then
  // replaced.
  initWithTotalParticles(50);
  _texture = load<Texture>("Textures/fire");
  _positionType = RELATIVE;
  _duration = DURATION_INFINITY;
  // 50 * 0.5 = 25 a second, which with a mean life of 2 seconds keeps about 50 alive, the whole
  // capacity.
  _emissionRate = float(_totalParticles) * 0.5f;
  _life = 2;
  _lifeVar = 1;
  _angle = 90;
  _angleVar = 360;
  gravity = {-200, 200};
  speed = 15;
  speedVar = 5;
  radialAccel = radialAccelVar = tangentialAccel = tangentialAccelVar = 0;
  _startSize = 60;
  _startSizeVar = 10;
  _endSize = START_SIZE_EQUAL_TO_END_SIZE;
  _startColor = {0.2f, 0.4f, 0.7f, 1};
  _startColorVar = {0, 0, 0.2f, 0.1f};
  _endColor = {0, 0, 0, 1};
  _endColorVar = {0, 0, 0, 0};
  _opacityModifyRGB = true;
}

static Ref<Texture> sharedParticlePicture(const std::string& name) {
  // Never deleted, so no texture is released by the destructor of a static variable at exit.
  static auto& listTexture2d = *new std::map<std::string, Ref<Texture>>;
  Ref<Texture>& texture = listTexture2d[name];
  // An entry that is still null is tried again at the next call. "hearts.png" becomes
  // "Effect/hearts", and a name without the ending stays whole, since substr() accepts npos.
  if (!texture) texture = AnimationSources::picture("Effect/" + name.substr(0, name.rfind(".png")));
  return texture;
}

static Ref<Texture> embeddedPicture(const std::string& text) {
  // Limits the unzipped data to 4 MiB, because a short text can unzip to far more.
  constexpr size_t kLongestPicture = 4 << 20;
  Pixels pixels = decodePicture(gunzip(fromBase64(text), kLongestPicture));
  if (pixels.empty()) fail("its picture is damaged");
  return make<Texture>(std::move(pixels));
}

Ref<Texture> Particle2D::findTexture(const PropertyList& list) {
  if (list.has("textureFileName")) return sharedParticlePicture(list.text("textureFileName"));
  return list.has("textureImageData") ? embeddedPicture(list.text("textureImageData")) : nullptr;
}

// ---- running

void Particle2D::onFrame() {
  update(kStep);
  updatepaintnode();
}

void Particle2D::updatepaintnode() { writeQuads(_positionType != GROUPED); }

// ---- colours

Pixel Particle2D::bytesOf(Colour colour) {
  // Clamped first, since a byte would wrap: 1.2 * 255 = 306 would become 50. Within the range, 0.4
  // gives 102.
  const auto part = [](float value) { return uint8_t(toInt(std::clamp(value, 0.0f, 1.0f) * 255)); };
  return {part(colour.r), part(colour.g), part(colour.b), part(colour.a)};
}

Colour Particle2D::colourOf(Pixel bytes) {
  return {float(bytes.r) / 255, float(bytes.g) / 255, float(bytes.b) / 255, float(bytes.a) / 255};
}

}  // namespace game
