// The root of the fight's scene: a story before the battle, the battle, the report, a story after it, the result.
#pragma once
#include "api/fight.h"
#include "engine/scene/node.h"

namespace game {

class ScriptManager;

class FightManager : public Component {
 public:
  enum Script { opening, closing };
  static inline Ptr<FightManager> instance;

  void runscript(int moment);  // if there is no script to play, the next phase begins at once
  void setsta(int state);
  bool isfirstcomein();  // whether the stage has never been won

  void onCreate() override { instance = this; }
  void onStart() override;
  void onFrame() override;
  void onLateFrame() override;

  Ptr<FightControl> fc;
  Ptr<ScriptManager> sm;
  int sta = Fight::OPENING_SCENE;
};

}  // namespace game
