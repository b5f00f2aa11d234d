// One paper doll: what she wears, and where she is in her action. Her owner steps her; an `APaintNode` draws her.
#pragma once
#include "anim/dolls/a_action_group.h"

namespace game {

class APlayer : public Record {
 public:
  // ---- what she wears: scheme `id` of a group
  void init(Ref<AActionGroup> actionGroup, int schemeGroup, int id, int depth);
  void setmodscheme(int schemeGroup, int id);  // instead of everything
  void addmodscheme(int schemeGroup, int id);  // over it, in the slots that the scheme fills; -1: nothing

  // ---- playing. After `count` plays the last frame stays; 0 and less: for ever.
  void playAction(int id, int count);  // `playSpeed` steps
  void setPlaySpeed(int speed) { playSpeed = speed; }
  void notifyFinish() {}  // for scripts

  Ref<AActionGroup> aag;
  Array<int> currScheme;         // the variant in each slot
  Array<int> currSchemeVisible;  // 1: the slot is shown
  int dp = 0;                    // kept for the owner

  int currActionId = 0, currFrameId = 0;
  int currLast = 0;   // steps spent on the frame
  int playCount = 0;  // plays left
  int playSpeed = 1;  // back to 1 at the end of the last play
  // What the last step brought.
  bool isEnd = true, isCurrEnd = true, isLastFrame = true;
  int lastActionId = -1, lastFrameId = -1;

 private:
  bool step(int id, int count);
  void nextFrame(const AAction& action);
};

}  // namespace game
