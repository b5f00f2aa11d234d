// A click lock makes the screen dark except for one hole. A touch there reaches the node below, and lets the script
// continue.
#include <map>

#include "common/durations.h"
#include "common/logger.h"
#include "engine/scene/clock.h"
#include "engine/scene/scene.h"
#include "engine/touch/collider.h"
#include "engine/touch/input.h"
#include "engine/touch/touch.h"
#include "restaurant/decoration/jj_config_node.h"
#include "restaurant/hud/game_ui.h"
#include "script/lessons/pointing.h"
#include "script/lessons/trail.h"
#include "script/script_manager.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"
#include "ui/core/scene_switches.h"

namespace game {

static constexpr float kShadeOfLocks = 90;  // of 255

// The hole gets a touch before the node below it. The lock stays until onFrame(), so that this node gets the touch,
// too.
void ScriptManager::wireLessonControls() {
  constexpr int afterTap = 600, afterPress = 400;
  otbut->get<Widget>()->setTouchContinue(true);
  touch(otbut.get()).click.add(this, [this](Node*) {
    if (areapressstate || missesTarget(Input::pointer())) return;
    Logger::Log("otbut.onclick");
    releaseDue_ = afterTap;
  });
  touch(otbut.get()).press.add(this, [this](Node*, bool down) {
    if (!down || !areapressstate || missesTarget(Input::pointer())) return;
    Logger::Log("otbut.onpressTrue");
    releaseDue_ = afterPress;
  });
  wireNameEntry();
}

// ---- the hole

static void placeAtCorners(const Array<Ptr<Node>>& pieces, Rect hole) {
  pieces[0]->setPosition({hole.x, hole.top()});
  pieces[1]->setPosition({hole.x, hole.y});
  pieces[2]->setPosition({hole.right(), hole.top()});
  pieces[3]->setPosition({hole.right(), hole.y});
}

void ScriptManager::setClickArea(int holeX, int holeY, int holeWidth, int holeHeight, float alpha, bool pointsAtIt) {
  constexpr int margin = 10, handBeside = 70, rim = 4, glow = 5;
  const Rect hole{float(holeX), float(holeY), float(holeWidth), float(holeHeight)};
  otbut->setPosition({hole.x, hole.y});
  otbut->get<Widget>()->setSize(holeWidth, holeHeight);
  otbut->get<Collider>()->centre = {hole.width / 2, hole.height / 2};
  otbut->get<Collider>()->size = {hole.width, hole.height};
  placeAtCorners(heikuang, hole);

  const int width = holeWidth + 2 * margin, height = holeHeight + 2 * margin;
  quannode->setPosition(hole.centre());
  placeAtCorners(quanheikuang, {-width / 2.f, -height / 2.f, float(width), float(height)});
  for (int piece = 0; piece <= rim; ++piece) quanheikuang[piece]->get<Widget>()->setAlpha(alpha / 255);
  for (const int piece : {rim, glow}) quanheikuang[piece]->get<Widget>()->setSize(width, height);

  const int x = holeX + width / 2, y = holeY + height / 2;
  const int side = x >= 0 ? -1 : 1;  // the hand is on the side towards the middle of the screen
  zhishizhitou->setPosition({float(x + side * handBeside), float(y)});
  zhishizhitou->setScale({float(side), 1, 1});

  for (const Ptr<Node>& mask : heikuang) mask->setActive(true);
  quannode->setActive(true);
  otbut->setActive(true);
  dhbut->setActive(false);
  zhishizhitou->setActive(pointsAtIt);
  quanheikuang[glow]->setActive(pointsAtIt);
}

void ScriptManager::highlight(Rect area) {
  setClickArea(int(area.x), int(area.y), int(area.width), int(area.height), kShadeOfLocks, true);
  if (!teachflag) jumpbut->setActive(true);
}

// ---- the tip

static Node& signOfAnyTap(const ScriptManager& layer) { return *layer.tslabel->node->parent()->child("AnyTap"); }

void ScriptManager::showTip(const std::string&, const std::string& tips) {
  tslabel->setText(tips);
  signOfAnyTap(*this).setActive(false);
  fitPaper(*this);
  lookTimer_.restart();
  tslabeldi->setActive(true);
}

Rect ScriptManager::areaOfTip() const {
  const Widget& box = *tslabeldi->get<Widget>();
  const Vec2 size{float(box.width()), float(box.height())};
  const Vec2 corner = Vec2(tslabeldi->position()) - size * 0.5f;
  return {corner.x, corner.y, size.x, size.y};
}

// ---- locking

void ScriptManager::lock(Rect area, const std::string& tips, int unlockState, float tipGivesWay) {
  showTip(nowluaname, tips);
  highlight(area);
  const bool coversHole = ClipWindow::of(areaOfTip()).touches(area);
  if (coversHole) Logger::Log("jiaocha");
  tslabeldi->setPosition(coversHole ? tslabeldi->position() + Vec3{0, tipGivesWay} : tsposbackup);
  placePaper(*this);
  sleeptime = unlockState;
  tmbg->setActive(false);
}

void ScriptManager::lockArea(const std::string&, Rect hudArea, const std::string& tips, int unlockState) {
  const auto written = [](Rect area) {
    return "(" + std::to_string(int(area.x)) + "," + std::to_string(int(area.y)) + "," +
           std::to_string(int(area.width)) + "," + std::to_string(int(area.height)) + ")";
  };
  Logger::Log("lockArea");
  lock(hudArea, tips, unlockState, sceneName() == UIUntils::kRestaurantScene ? 150 : 350);
  Logger::Log(written(areaOfTip()) + " " + written(hudArea));
}

void ScriptManager::lockHUDArea(const std::string&, Rect hudArea, const std::string& tips, int unlockState,
                                const std::string&) {
  Logger::Log("lockHUDArea");
  lock(hudArea, tips, unlockState, 300);
}

// Taps count only after a moment: a player who is tapping quickly would end the explanation unread.
void ScriptManager::lockMsgArea(const std::string&, Rect hudArea) {
  constexpr double toRead = 1.5;  // seconds
  highlight(hudArea);
  otbut->setActive(false);
  zhishizhitou->setActive(false);
  after(this, toRead, [this, waited = stepNumber_] {
    if (waited != stepNumber_) return;
    signOfAnyTap(*this).setActive(true);
    mhbut->setActive(true);
    mhbutkind = endsHighlight;
  });
}

// ---- releasing

void ScriptManager::release(int delay) {
  tslabeldi->setActive(false);
  tslabeldi->setPosition(tsposbackup);
  tmbg->setActive(true);
  hideLock();
  otbut->setActive(false);
  teachshitubackkind = 0;
  jumpbut->setActive(false);
  if (!areaname.empty()) {
    awaitedArea_ = std::exchange(areaname, "");
    actionrunflag = true;
    actionid = dialogReady;
    return offerToSkip();
  }
  if (sleeptime != -1) return autoSleep(delay);
  Logger::Log("continuescript1");
  continuescript();
}

// Ends the lesson if the widget that has to be tapped is gone, for example because the player has left the game alone
// for too long. Waits a little, because a row that is created anew comes back.
void ScriptManager::watchTarget() {
  constexpr int64_t comesBackWithin = 2 * kSecond;
  const int64_t now = Clock::now();
  if (!otbut->active() || pointedName_.empty() || isShown(pointedName_)) targetSeen_ = now;
  if (now - targetSeen_ > comesBackWithin) abortScript();
}

// After a while offers to skip the lesson, because what it waits for may never happen.
void ScriptManager::offerToSkip() {
  constexpr double patience = 2;
  after(this, patience, [this, waited = stepNumber_] {
    if (waited == stepNumber_ && !teachflag) jumpbut->setActive(true);
  });
}

DialogBehaviour* ScriptManager::getdlgby(const std::string& areaname) {
  static const std::map<std::string, const char*> dialogs = {{"买食材", "MaterialShopInteface"},
                                                             {"选择官方市场", "FriendMarketInterface"},
                                                             {"订单", "TakeOutInteface"},
                                                             {"我的市场", "MyMarketInterface"}};
  return dialogs.contains(areaname) ? atEndOf<DialogBehaviour>(dialogs.at(areaname)) : nullptr;
}

// ---- while the player places a piece of furniture

bool ScriptManager::lockDecoration(const std::string& triggerAction) {
  constexpr float hardlyDarker = 3;
  const bool isFurniture = triggerAction == "d-confirm";
  if (!isFurniture && triggerAction != "d-wishtree") return false;
  setClickArea(-550, -450, 1200, 750, hardlyDarker, false);
  GameUIInteface::getInstance()->doHideNormal();
  otbut->setActive(false);
  tmbg->setActive(false);
  if (isFurniture) MapLayer::own()->arranging.jjconfignode->setteach(true);
  tipInPlace_ = tslabel->text();
  wasInPlace_ = true;
  actionrunflag = true;
  actionid = isFurniture ? furnitureConfirmed : treePlaced;
  return true;
}

void ScriptManager::checkLockWait() {
  if (actionid == dialogReady) {
    nextdlg = getdlgby(awaitedArea_);
    if (!nextdlg || !nextdlg->isReadyFlag()) return;
    actionrunflag = false;
    return continuescript();
  }
  JJConfigNode& hand = *MapLayer::own()->arranging.jjconfignode;
  if (hand.node->active()) return guideToPlace(hand);
  if (actionid == furnitureConfirmed) {
    hand.setteach(false);
    removePreview();
  }
  actionrunflag = false;
  tslabeldi->setActive(false);
  GameUIInteface::getInstance()->doShowNormal();
  GameUIInteface::getInstance()->doShowFixup();
  tmbg->setActive(true);
  Logger::Log("continuescript2");
  continuescript();
}

}  // namespace game
