#include "fight/battle/fight_control.h"

#include "device/sound_player.h"
#include "engine/touch/input.h"
#include "engine/values/texts.h"
#include "fight/battle/battle_parts.h"
#include "fight/battle/fight_dan.h"
#include "fight/battle/fight_xg.h"
#include "fight/battle/fighters/fight_ren.h"
#include "fight/battle/fighters/fight_shou.h"
#include "fight/battle/fui.h"
#include "model/beans/people/fight.h"
#include "model/player/blocks/fight.h"
#include "player/user_bean.h"
#include "resources/ct_global.h"
#include "restaurant/actors/prefabs.h"

namespace game {

static std::string groundOfWave(int wave) { return split(FightControl::fightPointDefBean->Pic, "|").at(size_t(wave)); }

// ---- opening, updating and closing

void FightControl::onCreate() { fui->setFC(this); }

void FightControl::onStart() {
  SActionGroup::getAGFromBuffer("fly", "Fly");
  SActionGroup::getAGFromBuffer("buff", "Buff");
  addTeam();
  fui->init(fightlist);
  enemyboindex = 0;
  showGround(ResManager::halftexflag ? "_s.jpg" : ".jpg");
  addWave();
  startStarTasks();
}

void FightControl::onFrame() {
  if (Input::devKey('c')) resetbo();
}

void FightControl::onDestroy() {
  if (fightbg) fightbg->setTexture(nullptr);
  SActionGroup::delAGFromBuffer("fly", "Fly");
  SActionGroup::delAGFromBuffer("buff", "Buff");
  SActionGroup::delAGFromBuffer("enemy", "enemy");
  SActionGroup::delAGFromBuffer("Animal");
  if (const auto sounds = SoundPlayer::getInstance()) sounds->clear();
  FightObject::clearxg();
}

// ---- both sides

// Returns the girls of the chosen team; empty if it was never saved. Girls who have left since then are skipped.
static StaffList chosenGirls() {
  const Ref<UserBean> own = UserBean::own();
  const auto& teams = own->gameData->fightBlock->fightTeamList;
  StaffList girls;
  if (FightControl::fightteamindex >= teams.size()) return girls;
  for (const int64_t uid : teams[FightControl::fightteamindex]->staffUidList)
    if (const Ref<StaffBean> girl = own->girls.getStaff(uid)) girls.add(girl);
  return girls;
}

void FightControl::addTeam() {
  const StaffList girls = chosenGirls();
  int slot = girls.size();
  for (const Ref<StaffBean>& girl : girls) {
    auto* fighter = newPrefab<FightRen>("vfobjren");
    fighter->create(0, this, node.get());
    fighter->init(girl->getId(), FightObject::kStaff, --slot);
    fightlist.add(fighter);
    fighter->setStaffBean(girl);
  }
}

// Adds the monsters of the current wave. Those with a longer reach get the slots at the back.
void FightControl::addWave() {
  constexpr int mostMonsters = 100;
  enum { rank, id, level };
  fui->setboss(nullptr);
  List<List<int>> wave;
  for (const std::string& entry : split(fightPointDefBean->EnemyType[enemyboindex], "|"))
    wave.add(wholeNumbers(entry, "_"));
  const auto reachOf = [](const List<int>& entry) { return FightEnemyDef::datas[entry[id]]->AttackDistance; };
  exchangeSort(wave, [&](auto& a, auto& b) { return reachOf(a) > reachOf(b); });

  for (int slot = 0; slot < std::min(wave.size(), mostMonsters); ++slot) {
    const List<int>& entry = wave[slot];
    FightShou* monster = addMonster(entry[id], FightObject::kFoes, slot);
    monster->setLevel(entry[rank], entry[id], entry[level]);
    if (entry[rank] == FightShou::boss || entry[rank] == FightShou::giant) fui->setboss(monster);
  }
}

FightShou* FightControl::addMonster(int id, int side, int slot) {
  auto* monster = newPrefab<FightShou>("vfobjshou");
  monster->create(0, this, node.get());
  monster->init(id, side, slot);
  fightlist.add(monster);
  return monster;
}

// ---- from wave to wave

void FightControl::nextbo() {
  ++enemyboindex;
  if (groundOfWave(enemyboindex) != groundOfWave(enemyboindex - 1)) showGround(".jpg");
  placeGround();
  List<Ptr<FightObject>> survivors;
  for (const Ptr<FightObject>& girl : team())
    if (girl->isAlive()) survivors.add(girl);
  changeWave(survivors);
}

void FightControl::resetbo() {
  enemyboindex = 0;
  fightlimittime = float(fightPointDefBean->TimeLimit);
  timeover = false;
  showGround(".jpg");
  changeWave(team());
  for (const Ptr<FightObject>& girl : team()) girl.as<FightRen>()->setStaffBean(girl->staffbean);
  startStarTasks();
}

void FightControl::changeWave(const List<Ptr<FightObject>>& marching) {
  boover = false;
  int slot = marching.size();
  for (const Ptr<FightObject>& girl : marching) girl->reset(--slot);
  for (const Ptr<FightObject>& fighter : fightlist.copy()) {
    if (fighter->staffbean) continue;
    fightlist.remove(fighter);
    fighter->dismiss();
  }
  removeIf(danlist, [](FightDan& bullet) { return !bullet.rolefrom || !bullet.roleto; });
  addWave();
  FightObject::clearxg();
}

void FightControl::showGround(const char* ending) {
  fightbg->setTexture(ResManager::getTexJPG("bg/" + groundOfWave(enemyboindex) + ending));
  fightbg->setColour({});
  placeGround();
}

void FightControl::placeGround() {
  // How much wider than the screen the picture is; little on a wide screen.
  const int spare = fightbg->width() - CTGlobal::realWidth;
  const int shift = std::min(wholeNumbers(fightPointDefBean->place)[enemyboindex], spare);
  fightbg->node->setPosition({float(-(CTGlobal::realWidth / 2) - shift), 0});
}

// ---- a step

void FightControl::logic() {
  for (int i = 0; i < jiasulevel; ++i) logic(kStep);
}

void FightControl::logic(float dt) {
  if (pauseflag) return;
  if (!guochangflag) fightlimittime -= dt;
  if (heidelay-- == 1) fightbg->setColour({});
  // By index, because a summon makes the list longer.
  for (int i = 0; i < fightlist.size(); ++i) fightlist[i]->logic(dt);
  FightXG::spreadNumbers(fightlist, fui->getLowEdgeOfBar());
  updateAndRemove(danlist, dt);
  updateAndRemove(xglist, dt);
  boovertest();
  followDeveloperKeys();
}

void FightControl::followDeveloperKeys() {
  if (Input::devKey('k')) reset();
  if (fightlist.size() < 2) return;
  if (Input::devKey('m')) fightlist[1]->setmao(true, 2);
  if (Input::devKey('d')) fightlist[1]->setdong(true, 5, 0);
  if (Input::devKey('s')) fightlist[0]->useskill();
}

void FightControl::reset() {
  for (const Ptr<FightObject>& fighter : fightlist) fighter->reset();
}

void FightControl::useskillhei(FightObject* fighter) {
  constexpr int greySteps = 20;
  heidelay = greySteps;
  fightbg->setColour({0.5f, 0.5f, 0.5f, 1});
  for (const Ptr<FightObject>& other : fightlist)
    if (other != fighter && other->fightskillbean != other->fightskillbean_skill2) other->setheidelay(greySteps);
  fighter->useskill();
}

void FightControl::Play(const std::string& fileName) { playBattleSound(fileName); }

}  // namespace game
