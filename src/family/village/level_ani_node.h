// Passes the events of the league's animation on to its dialog, `FamilyTaskLevelChange`.
#pragma once
#include "api/family.h"
#include "engine/scene/node.h"

namespace game {

class LevelAniNode : public Component {
 public:
  void changlv() { FamilyScene::changlv(); }
  void end() { FamilyScene::aniend(); }
};

}  // namespace game
