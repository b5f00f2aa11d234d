/*
 * Plays the actions of a group file in steps. A player keeps its action, the frame in it and the
 * time spent on that frame, and moves on when the time is up. The groups are cached by file name
 * and shared, while the state of playing belongs to each player. Call init() first, then
 * setAction() to begin an action and playAction() for each step. After a step, isCurrEnd tells
 * that one play is over, and isEnd that the counted plays are.
 */
#include "anim/playerr.h"

#include "api/callback.h"
#include "engine/host/resources.h"

namespace game {

// ---- cached files

namespace {
struct LoadedGroup {
  std::string file;
  Ref<ActionGroup> group;
};
std::vector<LoadedGroup>& loadedGroups() {
  static auto* groups = new std::vector<LoadedGroup>;  // never deleted: textures in static variables outlive main()
  return *groups;
}
}  // namespace

void Playerr::init(const std::string& path, bool enableFreeRotate, bool longImageArray, bool antiAlias,
                   Ref<Format> format) {
  // Furniture gets a long image array here whatever the caller says; the overload with `smooth`
  // takes the argument as it is.
  init2(path, enableFreeRotate, longImageArray || GroupFile::isFurniture(path), antiAlias, false, format);
}

void Playerr::init(const std::string& path, bool enableFreeRotate, bool longImageArray, bool antiAlias, bool smooth,
                   Ref<Format> format) {
  init2(path, enableFreeRotate, longImageArray, antiAlias, smooth, format);
}

void Playerr::init2(const std::string& path, bool enableFreeRotate, bool longImageArray, bool, bool smooth,
                    Ref<Format>) {
  const std::string file = path.ends_with(".bin") ? path : path + ".bin";
  auto& groups = loadedGroups();
  // Only the name is compared, so a group keeps the options of its first init(), and later players
  // of the file share them.
  const auto known =
      std::find_if(groups.begin(), groups.end(), [&](const auto& loaded) { return loaded.file == file; });
  if (known != groups.end()) {
    ag = known->group;
    ag->newflag = false;
  } else {
    ag = make<ActionGroup>(file, enableFreeRotate, longImageArray, smooth);
    ag->newflag = true;
    groups.push_back({file, ag});
  }
  reset();
}

void Playerr::yujiazai() {
  if (ag->suituflag) return;
  // The textures returned are dropped; the calls only make the group get them before they are
  // first drawn.
  for (const Ref<NAction>& action : ag->actions)
    for (const Ref<Frame>& frame : action->frames)
      for (const Ref<Module>& module : frame->modules)
        if (module->type == Module::TYPE_IMG) ag->getTex(nullptr, *module);
}

void Playerr::removeTex() {
  if (ag && ag->suituflag) ag->forgetImages();
}

void Playerr::removeqiangtex(int wallId) {
  // 7 gives "Obj_OutDeco_07.bin" and 12 gives "Obj_OutDeco_12.bin". A negative id adds nothing, so
  // the bare prefix matches the files of all walls.
  std::string file = "Obj_OutDeco_";
  if (wallId >= 0) file += (wallId < 10 ? "0" : "") + std::to_string(wallId) + ".bin";
  for (const LoadedGroup& loaded : loadedGroups())
    if (loaded.file.starts_with(file)) loaded.group->removetex();
}

// Players keep the groups they hold, but a later init() of the same file loads a new one.
void Playerr::clearAll() { loadedGroups().clear(); }

[[maybe_unused]] static const bool released = onPlaceLeft([] {
  // One holder means that only this list still has the group. These go first, so that
  // releaseUnused() runs when they have given up what they held.
  std::erase_if(loadedGroups(), [](const LoadedGroup& loaded) { return loaded.group->holders() == 1; });
  ActionGroup::releaseUnused();
});

// ---- choosing

void Playerr::reset() {
  // A fresh player counts as ended until setAction() or playAction() clears the flags.
  currFrameId = playCount = currLast = currActionId = 0;
  isEnd = isCurrEnd = isLastFrame = true;
}

void Playerr::setAction(int action) {
  currActionId = action;
  currFrameId = currLast = 0;
  isEnd = isCurrEnd = false;
}

// The type of the second argument picks the overload: setAction(3, true) restarts, setAction(3, 1)
// sets a play count of 1. With false the frame number stays, so the new action needs a frame of
// that number.
void Playerr::setAction(int action, bool reset) {
  currActionId = action;
  if (!reset) return;
  setAction(action);
  isLastFrame = false;
}

void Playerr::setAction(int action, int loopCount) { setAction(action, loopCount, true); }

void Playerr::setAction(int action, int loopCount, bool reset) {
  currActionId = action;
  playCount = loopCount;
  if (reset) setAction(action);
}

void Playerr::setAction1(int action, int loopCount) {
  setAction(action, loopCount);
  isLastFrame = false;
}

// ---- playing

void Playerr::playAction(int id, int count) {
  // Saved for playBack(), which can undo this one step.
  before_ = {currActionId, currFrameId, currLast, playCount, isEnd, isCurrEnd, isLastFrame};
  isEnd = isCurrEnd = false;
  lastFrameId = currFrameId;
  lastActionId = currActionId;

  // `currFrameId` is still that of the old action, and a new one that is shorter would end at once. To play another
  // action from its beginning, call setAction() first.
  const Ref<NAction> action = getAction(id);
  if (!action || currFrameId >= action->frames.size()) {
    isEnd = isCurrEnd = true;
    return;
  }
  // A count that is still running isn't replaced: `count` is used only for a new action or when
  // the plays are used up.
  if (id != currActionId) {
    setAction(id, count);
  } else if (playCount == 0) {
    playCount = count;
  }
  // The time is tested before it is added to. If a step adds 1 and the frame lasts 3, steps 1 to 3
  // stay on it and step 4 moves on.
  if (currLast >= action->lastTime[currFrameId]) nextFrame(*action);
  currLast += frame_per_mm;
}

void Playerr::nextFrame(const NAction& action) {
  const int last = action.frames.size() - 1;
  currLast = 0;
  if (currFrameId < last) {
    isLastFrame = false;
    // Called on entering the last frame, not at its end. An action with a single frame doesn't get
    // here, since its first frame is already the last.
    if (++currFrameId == last) notifyLastFrame();
    return;
  }
  isLastFrame = isCurrEnd = true;
  currFrameId = 0;
  // With 2, isEnd is set after the second play. From 0 the count goes on to -1 and below, so a
  // count of 0 plays without end.
  if (--playCount == 0) isEnd = true;
}

// Goes back one step only; a second call restores the same state. A callback made during the step
// isn't undone.
void Playerr::playBack() {
  currActionId = before_.action;
  currFrameId = before_.frame;
  currLast = before_.last;
  playCount = before_.count;
  isEnd = before_.end;
  isCurrEnd = before_.currEnd;
  isLastFrame = before_.lastFrame;
}

void Playerr::endAction() {
  playCount = 0;
  isLastFrame = isEnd = isCurrEnd = true;
  // A missing or empty action has a sum of 0, and the -1 from it becomes 0.
  currFrameId = std::max(getCurrActionFrameSum() - 1, 0);
}

void Playerr::notifyLastFrame() {
  if (const auto call = lastCallback) call(Callback::SUCCESS);  // a copy, because the callback may set the next one
}

// ---- queries

Ref<NAction> Playerr::getAction(int id) const { return id >= 0 && id < getActionSum() ? ag->actions[id] : nullptr; }

Ref<Frame> Playerr::getFrame(int id) const { return id >= 0 && id < getFrameSum() ? ag->frames[id] : nullptr; }

Ref<Frame> Playerr::getCurrFrame() const {
  const auto action = getCurrAction();
  return action ? action->getFrame(currFrameId) : nullptr;
}

// Returns the frame before the current one, not the last of the action. At frame 0 it is frame 0
// itself.
Ref<Frame> Playerr::getLastFrame() const {
  const auto action = getCurrAction();
  return action ? action->getFrame(std::max(currFrameId - 1, 0)) : nullptr;
}

Ref<DovCollisionArea> Playerr::getRectangle(int frameId) const {
  const auto action = getCurrAction();
  const auto frame = action ? action->getFrame(frameId) : nullptr;
  return frame ? frame->getRectangle() : nullptr;
}

int Playerr::getCurrActionFrameSum() const {
  const auto action = getCurrAction();
  return action ? action->frames.size() : 0;
}

// ---- areas of collision

bool Playerr::withBlock(int actionId, int type) const {
  const auto action = getAction(actionId);
  if (!action) return false;
  for (const Ref<Frame>& frame : action->frames)
    if (!frame->getCollisionAreas(type).empty()) return true;
  return false;
}

static bool overlap(const CollisionArea& a, float ax, float ay, const CollisionArea& b, float bx, float by) {
  const float dx = float(b.x) + bx - float(a.x) - ax;
  const float dy = float(b.y) + by - float(a.y) - ay;
  // Both must begin before the other ends, on each axis. Areas that only touch don't overlap: with
  // a width of 10 at x 0 and the other at x 10, dx is 10, which isn't below 10.
  return dx < float(a.width) && -dx < float(b.width) && dy < float(a.height) && -dy < float(b.height);
}

static constexpr int anyType = -1;

// One pair of matching types that overlaps is enough. Each offset moves its whole list, and an
// empty list hits nothing.
bool Playerr::isCollision(const Areas& collision, float offx1, float offy1, int type1, const Areas& collision2,
                          float offx2, float offy2, int type2) {
  for (const Ref<CollisionArea>& a : collision) {
    if (type1 != anyType && a->type != type1) continue;
    for (const Ref<CollisionArea>& b : collision2)
      if ((type2 == anyType || b->type == type2) && overlap(*a, offx1, offy1, *b, offx2, offy2)) return true;
  }
  return false;
}

bool Playerr::isCollision(const Areas& collision, int offx1, int offy1, const Areas& collision2, int offx2, int offy2) {
  return isCollision(collision, float(offx1), float(offy1), anyType, collision2, float(offx2), float(offy2), anyType);
}

}  // namespace game
