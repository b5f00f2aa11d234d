#include "fight/battle/battle_parts.h"

#include "device/sound_player.h"
#include "restaurant/actors/prefabs.h"

namespace game {

APaintNodeSkel* addBattleFigure(Node* parent, const std::string& picture, const std::string& model, int depth) {
  auto* figure = newPrefab<APaintNodeSkel>("vapaintnodeskel");
  figure->create1(parent, picture, model);
  figure->setdepth(depth);
  return figure;
}

void playBattleSound(const std::string& name) {
  if (const auto sounds = SoundPlayer::getInstance()) sounds->PlayW(name, /*loop=*/false, /*usePool=*/true, 0.8f);
}

}  // namespace game
