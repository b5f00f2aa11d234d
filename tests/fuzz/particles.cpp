// A description of particles. If it is accepted, the particles are played and laid out.
#include "anim/particles/particle_2d.h"
#include "anim/sources.h"
#include "tests/fuzz/fuzzing.h"

void game::decode(std::string_view bytes) {
  AnimationSources::read = [bytes](const std::string& path) {
    return path == "effect" ? std::optional<std::string>(bytes) : std::nullopt;
  };
  Particle2D emitter;
  emitter.initwithplist("effect");
  emitter.setPositionType(Particle2D::RELATIVE);  // the emitter has no node here, which other types need
  for (int frame = 0; frame < 5; ++frame)
    if (!guarded("particles", [&] { emitter.onFrame(); })) __builtin_trap();
}

std::map<std::string, std::string> game::samples() { return filesIn("Effect", ".plist"); }
