/*
 * Shares loaded animation groups between players and moves a player through the frames of an
 * action. init() takes a group from the table and counts the player, and _clear() gives it back;
 * the last one out clears the group. A tick in playAction() either adds time to the current frame
 * or goes to nextStep(), which sets the end flags, counts plays and calls the callbacks. Painting
 * is separate: it draws the current frame and resets needRefresh.
 */
#include "anim/dov/dov_playerr.h"

#include <map>

#include "engine/core/log.h"

namespace game {

// ---- cached files

namespace {
// A loaded group and the number of players that took it through init() and haven't cleared it.
struct SharedDovGroup {
  Ref<DovActionGroup> group;
  int players = 0;
};
std::map<std::string, SharedDovGroup>& dovGroups() {
  // Never deleted: textures in static variables outlive main().
  static auto* groups = new std::map<std::string, SharedDovGroup>;
  return *groups;
}
}  // namespace

void DovPlayerr::init(const std::string& path, bool enableFreeRotate, bool smooth, bool longImageArray) {
  // With the ending added, "hero" and "hero.bin" lead to the same entry. _clear() looks the entry
  // up by the group's path, so that path has to equal this key.
  const std::string file = path.ends_with(".bin") ? path : path + ".bin";
  SharedDovGroup& shared = dovGroups()[file];
  if (!shared.group) shared.group = make<DovActionGroup>(file, enableFreeRotate, smooth, longImageArray);
  ++shared.players;
  ag = shared.group;
}

void DovPlayerr::setDovPlayerr(const std::string& path, bool centerRotate) {
  setDovPlayerr(path);
  setCenterRotateMode(centerRotate);
}

void DovPlayerr::setDovPlayerr(const std::string& path, bool centerRotate, bool enableFreeRotate, bool smooth) {
  init(path, enableFreeRotate, smooth, false);
  // Turning about the origin takes effect only together with free rotation.
  setCenterRotateMode(centerRotate && enableFreeRotate);
}

void DovPlayerr::clear() {
  if (!autoRelease) _clear();
}

void DovPlayerr::_clear() {
  // A second call must not lower the count again, or the group would be cleared while others still
  // play it.
  if (cleared) return;
  cleared = true;
  const auto shared = dovGroups().find(ag->path);
  if (shared == dovGroups().end())
    return Log::write(Log::error, "dov-engine===================================error occurs when clear the Playerr[" +
                                      ag->path + "]");
  if (--shared->second.players == 0) {
    // Erasing the entry is fine here, because `ag` still holds the group for the calls below.
    dovGroups().erase(shared);
    ag->clear();
  }
  ag->removePlayer(Ref(this));
}

void DovPlayerr::clearAll() {
  for (const auto& [file, shared] : dovGroups()) shared.group->clear();
  dovGroups().clear();
}

// ---- choosing

void DovPlayerr::reset() { progress() = std::tuple(0, 0, 0, 0, true, true, true); }

void DovPlayerr::setAction(int action, bool reset) {
  setAction(action, playCount, reset);
  if (reset) isLastFrame = false;
}

void DovPlayerr::setAction(int action, int loopCount, bool reset) {
  currActionId = action;
  playCount = loopCount;
  needRefresh = true;
  // Without a reset the new action goes on at the same frame index and time.
  if (!reset) return;
  currentFrameID = currLast = 0;
  isEnd = isCurrEnd = false;
}

void DovPlayerr::setAction1(int action, int loopCount) {
  setAction(action, loopCount);
  isLastFrame = false;
}

// ---- playing

void DovPlayerr::playAction(int id, int count) {
  // Saved before anything changes, so playBack() can return to this state. One tick is kept.
  beforeTick_ = progress();
  // A missing or empty action, or a position past its end, ends the play without moving.
  isEnd = isCurrEnd = !getAction(id) || getAction(id)->frames.empty() || currentFrameID >= getCurrActionFrameSum();
  if (isEnd) return;

  if (id != currActionId)
    setAction(id, count);
  else if (playCount == 0)
    playCount = count;

  // With steps of 40 ms, a frame of 100 ms counts 40, 80, 120 and is left on the fourth tick, so
  // it lasts three ticks.
  if (currLast < getCurrAction()->lastTime[currentFrameID])
    currLast += frame_per_mm;
  else
    nextStep();
}

void DovPlayerr::nextStep() {
  const int last = getCurrActionFrameSum() - 1;
  needRefresh = true;
  currLast = frame_per_mm;
  isLastFrame = isCurrEnd = currentFrameID >= last;
  currentFrameID = isLastFrame ? 0 : currentFrameID + 1;
  // The count drops only when the action wraps. From 2 it goes to 1 and then 0, which ends the
  // play; from 0 it goes to -1 and on down, so the play doesn't end.
  isEnd = isLastFrame && --playCount == 0;
  // The callbacks come last, because they may choose another action and must not have it
  // overwritten. An action with a single frame wraps at each step, so it doesn't reach
  // notifyLastFrame().
  if (isEnd)
    notifyFinish();
  else if (!isLastFrame && currentFrameID == last)
    notifyLastFrame();
}

void DovPlayerr::playBack() { progress() = beforeTick_; }

void DovPlayerr::endAction() {
  playCount = 0;
  isLastFrame = isEnd = isCurrEnd = true;
  // This is -1 if the action is missing or empty, and getCurrFrame() then gives null.
  currentFrameID = getCurrActionFrameSum() - 1;
}

// Both call a copy of the callback, because the callback may set the next one.
void DovPlayerr::notifyFinish() {
  if (const auto call = callback) call(Callback::SUCCESS);
}

void DovPlayerr::notifyLastFrame() {
  if (const auto call = lastCallback) call(Callback::SUCCESS);
}

// ---- painting

void DovPlayerr::paint() { paintInto(meshGroup, rotateAngle); }
void DovPlayerr::paintActor(Ref<MeshGroup> mesh, float, float) { paintInto(mesh, rotateAngle + float(rotation)); }

void DovPlayerr::paintInto(const Ref<MeshGroup>& mesh, float angle) {
  if (const Ref<DovFrame> frame = getCurrFrame()) frame->paintFrame(mesh, angle, centerRotate, 1, 1);
  // Reset even if there was no frame to draw; the mesh then stays as it was.
  needRefresh = false;
}

// ---- queries

Ref<DovAction> DovPlayerr::getAction(int id) const {
  return id >= 0 && id < getActionSum() ? ag->actions[id].as<DovAction>() : nullptr;
}

Ref<DovFrame> DovPlayerr::getFrame(int id) const {
  return id >= 0 && id < getFrameSum() ? ag->frames[id].as<DovFrame>() : nullptr;
}

Ref<DovFrame> DovPlayerr::frameOfStep(int step) const {
  const Ref<DovAction> action = getCurrAction();
  return action ? action->getFrame(step) : nullptr;
}

int DovPlayerr::getCurrActionFrameSum() const {
  const Ref<DovAction> action = getCurrAction();
  return action ? action->frames.size() : 0;
}

}  // namespace game
