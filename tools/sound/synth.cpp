#include "synth.h"

#include <algorithm>
#include <cmath>
#include <complex>
#include <random>

namespace game::sound {

namespace {

constexpr double fullTurn = 2 * M_PI;

double frequency(double pitch) { return 440 * std::pow(2, (pitch - 69) / 12); }

// Noise that sings at a pitch: a resonant filter fed with chance.
class Wind {
 public:
  explicit Wind(unsigned seed) : random_(seed) {}

  double next(double hertz) {
    double f = 2 * std::sin(M_PI * std::min(hertz, sampleRate / 6.0) / sampleRate);
    low_ += f * band_;
    band_ += f * (chance_(random_) - low_ - 0.5 * band_);
    return band_;
  }

 private:
  std::minstd_rand random_;
  std::uniform_real_distribution<double> chance_{-1, 1};
  double low_ = 0, band_ = 0;
};

// A sine that turns a little with each sample. Its loudness falls by itself; high ones die away sooner, as on real
// strings.
class Tone {
 public:
  Tone(const Partial& partial, double decay)
      : ratio_(partial.ratio), level_(partial.level), fall_(keep(decay / std::pow(std::max(1.0, ratio_), 0.6))) {}

  void setPitch(double hertz) {
    bool audible = hertz * ratio_ < sampleRate * 0.45;
    step_ = audible ? std::polar(1.0, fullTurn * hertz * ratio_ / sampleRate) : 0;
  }

  double next(double sustain, bool held) {
    point_ *= step_;
    if (held) struck_ *= fall_;
    return level_ * (sustain + (1 - sustain) * struck_) * point_.imag();
  }

  // Returns what is left of a loudness after one sample, if a third is left after `seconds`.
  static double keep(double seconds) { return std::exp(-1 / (seconds * sampleRate)); }

 private:
  double ratio_, level_, fall_;
  double struck_ = 1;
  std::complex<double> point_ = 1, step_ = 1;
};

// Returns the sound of a string that is struck and held for some seconds. No two seeds sound quite alike.
std::vector<float> pluck(const Voice& voice, double pitch, double held, unsigned seed) {
  constexpr size_t pitchEvery = 32;  // samples between two changes of the pitch; finer steps can't be heard
  std::vector<Tone> tones;
  for (const Partial& partial : voice.partials) tones.emplace_back(partial, voice.decay);
  Wind wind(seed);
  double windLevel = 1, windFall = Tone::keep(voice.decay);
  double hertz = 0, end = 1, endFall = Tone::keep(voice.release);
  size_t heldCount = size_t(held * sampleRate);
  std::vector<float> out(heldCount + size_t(6 * voice.release * sampleRate));
  for (size_t i = 0; i < out.size(); i++) {
    double t = double(i) / sampleRate;
    if (i % pitchEvery == 0) {
      double slide = voice.glideTime > 0 ? voice.glideSteps * std::exp(-t / voice.glideTime) : 0;
      hertz = frequency(pitch + slide + voice.trembleSteps * std::sin(fullTurn * voice.trembleRate * t));
      for (Tone& tone : tones) tone.setPitch(hertz);
    }
    bool isHeld = i < heldCount;
    double sum = 0;
    for (Tone& tone : tones) sum += tone.next(voice.sustain, isHeld);
    if (voice.noise > 0) {
      if (isHeld) windLevel *= windFall;
      double blown = (voice.sustain + (1 - voice.sustain) * windLevel) * wind.next(hertz);
      sum = (1 - voice.noise) * sum + voice.noise * blown;
    }
    if (!isHeld) end *= endFall;
    out[i] = float(sum * end * std::min(1.0, t / voice.attack));
  }
  return out;
}

void mix(std::vector<float>& side, const std::vector<float>& heard, size_t start, double volume) {
  for (size_t i = 0; i < heard.size(); i++) side[(start + i) % side.size()] += heard[i] * float(volume);
}

// The outer strings of a spread voice are quieter than the middle one: three equal ones would cancel each other on a
// single loudspeaker.
void addNote(Sound& sound, const Voice& voice, const Note& note, double beat, unsigned seed) {
  constexpr double outer = 0.35;
  size_t start = size_t(note.start * beat * sampleRate);
  double turn = (note.side + 1) * M_PI / 4;  // equal power on both sides
  double left = note.volume * std::cos(turn), right = note.volume * std::sin(turn);
  auto string = [&](double steps) { return pluck(voice, note.pitch + steps, note.length * beat, seed); };
  std::vector<float> middle = string(0);
  mix(sound.left, middle, start, left);
  mix(sound.right, middle, start, right);
  if (voice.spread <= 0) return;
  mix(sound.left, string(-voice.spread), start, outer * left);
  mix(sound.right, string(voice.spread), start, outer * right);
}

// A small warm room: four echoes that feed themselves, damped, then spread by two short ones.
std::vector<float> reverberation(const std::vector<float>& dry, double stretch, bool loop) {
  struct Echo {
    std::vector<float> line;
    size_t at = 0;
    float damped = 0;
  };
  auto length = [&](double seconds) { return size_t(seconds * stretch * sampleRate); };
  std::vector<Echo> combs, spreads;
  for (double seconds : {0.0297, 0.0371, 0.0411, 0.0437}) combs.push_back({std::vector<float>(length(seconds)), 0, 0});
  for (double seconds : {0.0050, 0.0017}) spreads.push_back({std::vector<float>(length(seconds)), 0, 0});

  std::vector<float> wet(dry.size());
  for (int round = loop ? 0 : 1; round < 2; round++) {  // a loop is heard twice, so that its end rings into its start
    for (size_t i = 0; i < dry.size(); i++) {
      float sum = 0;
      for (Echo& echo : combs) {
        float& old = echo.line[echo.at];
        sum += old;
        echo.damped = old * 0.6f + echo.damped * 0.4f;
        old = dry[i] + echo.damped * 0.8f;
        echo.at = (echo.at + 1) % echo.line.size();
      }
      for (Echo& echo : spreads) {
        float& old = echo.line[echo.at];
        float out = old - 0.5f * sum;
        old = sum + 0.5f * out;
        sum = out;
        echo.at = (echo.at + 1) % echo.line.size();
      }
      wet[i] = sum / 4;
    }
  }
  return wet;
}

void addRoom(std::vector<float>& side, double share, double stretch, bool loop) {
  std::vector<float> wet = reverberation(side, stretch, loop);
  for (size_t i = 0; i < side.size(); i++) side[i] = float(side[i] * (1 - share * 0.3) + wet[i] * share);
}

// Brings the loudest moment to `volume`.
void level(Sound& sound, double volume) {
  float loudest = 1e-6f;
  for (const auto* side : {&sound.left, &sound.right})
    for (float sample : *side) loudest = std::max(loudest, std::abs(sample));
  for (auto* side : {&sound.left, &sound.right})
    for (float& sample : *side) sample *= float(volume) / loudest;
}

// Fades the end out, so that it doesn't click.
void fadeOut(std::vector<float>& side) {
  size_t count = std::min(side.size(), size_t(0.03 * sampleRate));
  for (size_t i = 0; i < count; i++) side[side.size() - 1 - i] *= float(i) / float(count);
}

// Cuts off the silence after a sound that doesn't loop.
void endInSilence(Sound& sound, double volume) {
  const float silence = float(volume) / 100;
  size_t end = sound.left.size();
  while (end > 1 && std::abs(sound.left[end - 1]) < silence && std::abs(sound.right[end - 1]) < silence) end--;
  for (auto* side : {&sound.left, &sound.right}) {
    side->resize(end);
    fadeOut(*side);
  }
}

}  // namespace

Sound play(const Recipe& recipe) {
  constexpr double longestEcho = 10;
  double beat = 60 / recipe.tempo;
  // Notes are written into a ring buffer. That of a loop is as long as the loop; any other sound gets time to fade out.
  size_t ring = size_t((recipe.beats * beat + (recipe.loop ? 0 : longestEcho)) * sampleRate);
  Sound sound{std::vector<float>(ring), std::vector<float>(ring)};
  unsigned seed = 7;
  for (const Note& note : recipe.notes) addNote(sound, recipe.voices[size_t(note.voice)], note, beat, seed++);
  if (recipe.room > 0) {
    addRoom(sound.left, recipe.room, 1, recipe.loop);
    addRoom(sound.right, recipe.room, 1.07, recipe.loop);
  }
  level(sound, recipe.volume);
  if (!recipe.loop) endInSilence(sound, recipe.volume);
  return sound;
}

}  // namespace game::sound
