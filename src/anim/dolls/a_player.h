// The state of one paper doll: her clothes, and the position in her action. The owner calls playAction() for each step;
// an `APaintNode` draws her.
#pragma once
#include "anim/dolls/a_action_group.h"

namespace game {

class APlayer : public Record {
 public:
  // ---- clothes. Each call names scheme `id` of a group.
  void init(Ref<AActionGroup> actionGroup, int schemeGroup, int id, int depth);
  void setmodscheme(int schemeGroup, int id);  // replaces all that she wears
  void addmodscheme(int schemeGroup, int id);  // replaces only the slots that the scheme fills; -1 changes nothing

  // ---- playing. `count` is how often the action plays; 0 or less is endless. Afterwards its last frame stays.
  void playAction(int id, int count);  // plays `playSpeed` steps
  void setPlaySpeed(int speed) { playSpeed = speed; }
  void notifyFinish() {}  // for scripts

  Ref<AActionGroup> aag;
  Array<int> currScheme;         // the variant in each slot
  Array<int> currSchemeVisible;  // 1: the slot is shown
  int dp = 0;                    // depth; stored for the owner, not used here

  int currActionId = 0, currFrameId = 0;
  int currLast = 0;   // steps spent on the current frame
  int playCount = 0;  // plays left
  int playSpeed = 1;  // steps in each playAction(); 1 again when the last play ends
  // The result of the last step.
  bool isEnd = true, isCurrEnd = true, isLastFrame = true;
  int lastActionId = -1, lastFrameId = -1;

 private:
  bool step(int id, int count);
  void nextFrame(const AAction& action);
};

}  // namespace game
