// The files that are drawn as meshes: an animation group in each of its forms, and an ".ani".
#include "anim/ani/pellix_player.h"
#include "anim/dov/dov_playerr.h"
#include "anim/groups/action_group.h"
#include "anim/sources.h"
#include "engine/host/resources.h"
#include "tests/fuzz/fuzzing.h"

namespace game {

static void playGroup(int form) {
  const auto player = make<DovPlayerr>();
  player->init("file", form & 1, form & 2, form & 4);
  for (int action = 0; action <= player->getActionSum(); ++action) {
    player->setAction(action, 1);
    player->playAction();
    player->paint();
  }
  player->clear();
  ActionGroup::cleartexlist();
}

static void playAni() {
  const auto player = make<PellixPlayer>();
  player->setPlayerPath("file");
  for (int action = 0; action < player->getActionCount(); ++action) {
    player->setAction(action, 1);
    for (int tick = 0; tick < 3; ++tick) player->playAction();
  }
  PellixPlayer::vPlayer().clear();
  releaseUnusedResources();
}

void decode(std::string_view bytes) {
  Files::packaged = std::getenv("CONTENT") + std::string("/");
  AnimationSources::read = [bytes](const std::string& path) {
    return path == "sprite/file.bin" || path == "file.ani" ? std::optional<std::string>(bytes) : std::nullopt;
  };
  // A file that was accepted is drawn in every frame of the game, where it must not fail any more.
  for (int form = 0; form < 8; ++form)
    if (!guarded("group", [&] { playGroup(form); })) __builtin_trap();
  if (!guarded("ani", playAni)) __builtin_trap();
}

std::map<std::string, std::string> samples() {
  auto files = filesIn("", ".ani");
  files["Carousel"] = filesIn("spriteH", ".bin").at("Carousel");
  return files;
}

}  // namespace game
