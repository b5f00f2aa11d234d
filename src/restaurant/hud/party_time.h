// The party: its opening, and the bar that burns down while the restaurant runs five times as fast.
#pragma once
#include "anim/ui_dov_player.h"
#include "engine/motion/tween.h"
#include "engine/particles/particles.h"
#include "ui/blocks/cells/progress.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

class PartyTime : public DialogBehaviour {
 public:
  static constexpr int kFrames = 960;
  static inline bool isPartyTime = false;  // true until the bar has burnt down

  void startPartyTime();
  void startPartyBurn();
  void endPartyBurn();

  void onCreate() override;
  void onStart() override;
  void onFrame() override;
  void onDestroy() override;

  // ---- the bar
  bool isBurn = false;
  int feverRemain = 0;  // frames of the whole party
  int delayRun = 0;     // frames that are left
  Ptr<UIProgress> progress;
  Ptr<PositionTween> progressTween;
  Ptr<Node> particle;  // the spark at the end of the bar
  Ptr<Particles> particle0, particle1;

  // ---- the opening: four pictures fly to the bar, one after the other, while the title crosses the screen
  Ptr<UIDovPlayer> play_Party, play_Time, play_Heart, play_Star;
  Ptr<PositionTween> tween_Party, tween_Time, tween_Heart, tween_Star;
  Ptr<PositionTween> logoTween, tween_partytime;
  Ptr<AlphaTween> shadowAlpha;
  Ptr<Node> obj_light;

 private:
  void bindOpening();
  void playOnce(Ptr<UIDovPlayer> picture, int action);
  void sendTitleAway();
  void playTune();
};

}  // namespace game
