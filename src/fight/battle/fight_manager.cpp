#include "fight/battle/fight_manager.h"

#include "api/story.h"
#include "engine/draw/panel.h"
#include "engine/touch/input.h"
#include "engine/values/texts.h"
#include "fight/battle/fight_control.h"
#include "fight/battle/fui.h"
#include "model/beans/people/fight.h"
#include "model/player/blocks/fight.h"
#include "player/user_bean.h"
#include "restaurant/scene/simple_game.h"
#include "ui/core/scene_switches.h"

namespace game {

int Fight::getsta() { return FightManager::instance->sta; }
void Fight::setsta(int phase) { FightManager::instance->setsta(phase); }
bool Fight::handleBackKey() {
  if (!FightManager::instance) return false;
  const Ptr<FightControl> battle = FightManager::instance->fc;
  if (getsta() == OVER || (getsta() == BATTLE && !battle->boover)) battle->fui->askToLeave();
  return true;
}
bool Fight::showsBoss() { return bool(FightManager::instance->fc->fui->boss); }

void Fight::setBackgroundOverFighters(bool over) {
  constexpr int underFighters = 1, overFighters = 100'001;
  if (const auto scene = FightManager::instance)
    scene->fc->fightbg->node->parent()->get<Panel>()->setDepth(over ? overFighters : underFighters);
}

void FightManager::onStart() {
  sm = Story::addLayer(node.get());
  sta = Fight::OPENING_SCENE;
  Fight::setBackgroundOverFighters(true);
}

void FightManager::onFrame() {
  if (Input::devKey('b')) UIUntils::enterFightLoading(true);
  if (sta != Fight::OPENING_SCENE) fc->logic();
}

void FightManager::onLateFrame() { SimpleGame::updatetp(); }

// A victory is reported before the closing story, so that it counts even if the player is interrupted during the story.
void FightManager::setsta(int state) {
  const bool isReported = sta == Fight::CLOSING_SCENE;
  sta = state;
  if (state == Fight::BATTLE || state == Fight::OVER) Fight::setBackgroundOverFighters(false);
  if (!isReported && (state == Fight::CLOSING_SCENE || state == Fight::OVER)) fc->sendtosever();
}

void FightManager::runscript(int moment) {
  const std::string& both = FightControl::fightPointDefBean->Script;
  const std::string name = both != "-1" && isfirstcomein() ? split(both, "|").at(size_t(moment)) : "null";
  if (name == "null") return setsta(sta == Fight::OPENING_SCENE ? Fight::BATTLE : Fight::OVER);
  // Before loading the script, because a broken one ends at once.
  setsta(moment == opening ? Fight::OPENING_SCENE : Fight::CLOSING_SCENE);
  Story::loadluajq(name + ".lua");
}

bool FightManager::isfirstcomein() {
  const FightPointDefBean& stage = *FightControl::fightPointDefBean;
  return !UserBean::own()->gameData->fightBlock->getFightPoint(stage.Point, stage.PointChild);
}

}  // namespace game
