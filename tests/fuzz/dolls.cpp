// Files of paper dolls. A doll whose file was accepted can be dressed and played, and shows only variants that exist.
#include "anim/dolls/a_player.h"
#include "anim/sources.h"
#include "tests/fuzz/fuzzing.h"

namespace game {

static void playThrough(const Ref<AActionGroup>& cast) {
  const auto doll = make<APlayer>();
  doll->init(cast, 0, 0, 0);
  doll->addmodscheme(2, 0);
  for (int action = 0; action <= cast->actions.size(); ++action)
    for (int step = 0; step < 4; ++step) doll->playAction(action, 1);
  for (const Ref<AModule>& slot : cast->modules)
    if (const int variant = doll->currScheme[slot->id]; variant != AScheme::kEmpty) slot->scheme[variant];
}

void decode(std::string_view bytes) {
  AnimationSources::read = [](const std::string&) { return std::nullopt; };
  const auto cast = make<AActionGroup>();
  if (!AnimationSources::decode("cast", std::string(bytes), [&](JavaReader& din) { cast->read1(din); })) return;
  if (!guarded("cast", [&] { playThrough(cast); })) __builtin_trap();
}

std::map<std::string, std::string> samples() { return filesIn("", ".tim"); }

}  // namespace game
