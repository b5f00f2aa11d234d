/*
 * Dresses a doll and moves her through an action step by step. init() comes first, as it sizes the
 * clothes to the group's slots; playAction() then repeats step(), which leaves the change of
 * frames to nextFrame().
 */
#include "anim/dolls/a_player.h"

namespace game {

// ---- clothes

void APlayer::init(Ref<AActionGroup> actionGroup, int schemeGroup, int id, int depth) {
  aag = actionGroup;
  dp = depth;
  currActionId = currFrameId = 0;
  const int slots = actionGroup->modules.size();
  currScheme = Array<int>(slots);
  currSchemeVisible = Array<int>(slots);
  // Starts from empty slots, because setmodscheme() changes nothing if the scheme doesn't exist.
  for (int slot = 0; slot < slots; ++slot) {
    currScheme[slot] = AScheme::kEmpty;
    currSchemeVisible[slot] = slot != AActionGroup::kMarkSlot;
  }
  setmodscheme(schemeGroup, id);
}

void APlayer::setmodscheme(int schemeGroup, int id) {
  const Array<int> scheme = aag->getScheme(schemeGroup, id);
  for (int slot = 0; slot < scheme.size(); ++slot) currScheme[slot] = scheme[slot];
}

void APlayer::addmodscheme(int schemeGroup, int id) {
  if (id == -1) return;
  const Array<int> scheme = aag->getScheme(schemeGroup, id);
  for (int slot = 0; slot < scheme.size(); ++slot)
    if (scheme[slot] != AScheme::kEmpty) currScheme[slot] = scheme[slot];
}

// ---- playing

void APlayer::playAction(int id, int count) {
  for (int steps = 0; steps < playSpeed && step(id, count); ++steps) {
    if (!isEnd) continue;
    notifyFinish();
    // This also ends the loop, since `steps` is at least 1 at the next test.
    setPlaySpeed(1);
  }
}

// Returns false if there is nothing to play.
bool APlayer::step(int id, int count) {
  // Saved before the check, so that a step with nothing to play doesn't look like a change to
  // `APaintNode`.
  lastFrameId = currFrameId;
  lastActionId = currActionId;
  const auto frames = [this](int action) {
    return action >= 0 && action < aag->actions.size() ? aag->actions[action]->frames.size() : 0;
  };
  isEnd = isCurrEnd = frames(id) == 0 || currFrameId >= frames(currActionId);
  if (isEnd) return false;

  if (id != currActionId) {
    currActionId = id;
    currLast = currFrameId = playCount = 0;
  }
  if (playCount == 0) playCount = count;
  const AAction& action = *aag->actions[id];
  // With a time of 3, the frame stays for three steps, and the fourth moves on.
  if (currLast >= action.lastTime[currFrameId]) nextFrame(action);
  ++currLast;
  return true;
}

void APlayer::nextFrame(const AAction& action) {
  currLast = 0;
  isLastFrame = isCurrEnd = currFrameId == action.frames.size() - 1;
  // A count of 2 drops to 1 and starts again, then drops to 0 and ends. A count of 0 goes below
  // zero at the first pass, so it doesn't end.
  if (!isLastFrame)
    ++currFrameId;
  else if (--playCount == 0)
    isEnd = true;
  else
    currFrameId = 0;
}

}  // namespace game
