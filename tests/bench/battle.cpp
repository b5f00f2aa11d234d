// A fight of five against five at double speed in which nobody falls. Measures the processor's work for one frame,
// poses and vertices included.
#include <benchmark/benchmark.h>

#include "engine/draw/drawing.h"
#include "engine/scene/clock.h"
#include "engine/scene/scene.h"
#include "fight/battle/fight_control.h"
#include "fight/battle/fight_manager.h"
#include "fight/battle/fighters/fight_object.h"
#include "model/beans/people/fight.h"
#include "model/player/blocks/fight.h"
#include "player/user_bean.h"
#include "tests/bench/start_once.h"

namespace game {

// Times a fight frame by frame on a player record made up on the spot. chooseBattle leaves its
// result in shared places, the user of BeanInstance and static fields of FightControl, so
// battleFrame calls it after startOnce and before it adds the scene and sets the battle going. One
// closure serves both the untimed walk-in and the timed passes: it restores time and health, runs
// Loop::frame and writes the vertices.
static void chooseBattle() {
  const auto record = make<GameData>();
  record->fightBlock->fightTeamList = {make<PomFightTeam>()};
  for (const int id : {0, 3, 4, 2, 8}) {
    const auto girl = make<UserStaff>();
    girl->id = id;
    // The uids count up from the record's own counter, so they differ, and the team refers to the
    // girls by uid, not by id.
    girl->uid = ++record->uid;
    record->staffList.add(girl);
    record->fightBlock->fightTeamList[0]->staffUidList.add(girl->uid);
  }
  BeanInstance::getInstance()->setUserBean(make<UserBean>(record));

  const auto stage = FightControl::fightPointDefBean = make<FightPointDefBean>();
  stage->EnemyType = {"1_0_5|1_1_5|1_6_5|1_7_5|4_10_5"};
  stage->Pic = "fight2_boss";
  stage->place = "400";
  stage->StarsDesc = "null";
  FightControl::autoftflag = true;
  FightControl::jiasulevel = 2;
}

static void battleFrame(benchmark::State& state) {
  startOnce();
  Clock::runWithFrames(0x1'000'000);
  chooseBattle();
  Node* scene = addChild(sceneRoot(), templateNode("Scenes/canting"));
  Loop::frame();
  FightManager::instance->setsta(Fight::BATTLE);

  DrawList drawn;
  Batch batch;
  const auto frame = [&] {
    // Time limit and health are put back before each frame, so the fight lasts for however many
    // passes the benchmark asks.
    FightControl::fightlimittime = 60;
    for (const Ptr<FightObject>& one : FightManager::instance->fc->fightlist) one->hp = int(one->attr->hp);
    Loop::frame();
    drawn.collect(scene);
    batch.clear();
    drawn.write(batch, ClipWindow::of({-800, -450, 1600, 900}));
  };
  for (int i = 0; i < 300; ++i) frame();  // until everybody has walked in
  for (auto _ : state) frame();
  state.counters["quads"] = batch.quadCount();
  destroyNow(scene);
  Clock::runWithFrames(0);
}
BENCHMARK(battleFrame)->Unit(benchmark::kMillisecond);

}  // namespace game
