#include <map>

#include "api/decoration.h"
#include "api/fight.h"
#include "api/pop_ups.h"
#include "api/recruitment.h"
#include "api/staff_room.h"
#include "common/logger.h"
#include "defs/rows/tasks.h"
#include "device/jni_handler.h"
#include "device/music_player.h"
#include "engine/core/analytics.h"
#include "engine/scene/scene.h"
#include "model/beans/records.h"
#include "requests/net_sender.h"
#include "restaurant/hud/game_ui.h"
#include "restaurant/scene/map_layer.h"
#include "restaurant/scene/teach_tip.h"
#include "script/script_manager.h"
#include "script/script_names.h"
#include "script/story_requests.h"
#include "ui/blocks/dialogs/dialog_pool.h"
#include "ui/blocks/dialogs/notify_message.h"
#include "ui/core/scene_switches.h"
#include "ui/core/ui_help.h"

namespace game {

// ---- steps

bool ScriptNames::isFinished(const std::string& script) {
  const auto known = UserBean::own()->isScriptFinished(script);
  return known && known->step == Teaching::kFinished;
}

void ScriptManager::executeScript(const std::string& script) {
  nowluaname = script;
  nowtutbean = UserBean::own()->isScriptFinished(script);
  scriptrunflag = true;
  nowmhindex = -1;
  if (!nowtutbean) {
    nowtutbean = make<PomTutorBean>();
    nowtutbean->tutor_name = script;
    NetSender::sendExecuteScript(script, 0, [me = Ptr<ScriptManager>(this)](const List<Ref<RewardBean>>& rewards) {
      NetSender::addReward(rewards);
      if (me) me->scripterewardbean = rewards;
    });
  }
  tmbg->setActive(true);
  if (nowtutbean->step == kFinished) return endScript(script);
  sleep(kAtOnce);
}

void ScriptManager::executeScriptLocal(const std::string& script) {
  scriptrunflag = true;
  tmbg->setActive(true);
  nowluaname = script;
  sleep(kAtOnce);
}

int ScriptManager::getstep(const std::string&) const { return nowtutbean ? nowtutbean->step : step; }

// Shows the present of a lesson that the player has skipped before getting it.
static void showSkippedPresent(const List<Ref<RewardBean>>& present) {
  if (present.empty()) return;
  NetSender::addReward(present);
  UIHelp::showReward(present, "");
}

void ScriptManager::setstep(const std::string& script, int newStep) {
  static const std::map<int, std::string> milestones = {
      {3, "event_1"}, {10, "event_2"}, {50, "event_3"}, {95, "event_4"}};
  step = staticstep = newStep;
  if (nowtutbean) {
    nowtutbean->step = newStep;
    NetSender::sendExecuteScript(script, newStep, showSkippedPresent);
  }
  if (teachflag) {
    teachstep = newStep;
    if (milestones.contains(newStep)) JniHandler::getInstance()->ReyunReport(milestones.at(newStep));
    Analytics::event("tutorial", "step" + std::to_string(newStep));
  }
  Logger::Log("setstep");
}

void ScriptManager::showCheckin() { nowtutbean->step = kFinished; }

int ScriptManager::getVersionCode(const std::string&) const { return JniHandler::getInstance()->getVersionCode(); }

// ---- the end

static void playMusicOf(const std::string& name) {
  if (const auto music = MusicPlayer::getInstance()) music->Play(name, true);
}

static void backToGameMusic() {
  const auto music = MusicPlayer::getInstance();
  if (!music) return;
  MusicEventer::play_Game();
  music->setMixerValue("BGM_PITCH", 1);
  music->setMixerValue("BGM_HIGH_CUTFREG", 10);
}

void ScriptManager::endScript(const std::string& script) {
  const std::string name = script;  // a copy, because `script` may be a field that the next script changes
  resume();
  backToGameMusic();
  hideOverlay();
  scriptrunflag = false;
  teachshitubackkind = 0;
  nowtutbean = nullptr;
  thread = false;

  const bool wasLesson = std::exchange(smallteachflag, false);
  if (sslbean && !wasLesson && StaffRoom::dialogRoot()) {
    playMusicOf("bgm_room");
    StaffRoom::showInfoAgain();
  }
  if (wasLesson && staticstep == kFinished) staticscript.clear();
  const std::string tip = Task_ScriptPic::getpicbyscriptname(name);
  const bool leavesForNewMap = endbyjumpstep >= 0;
  if (!tip.empty()) TeachTip::setUnread(tip);
  if (MapLayer* map = MapLayer::shown(); map && !leavesForNewMap && !tip.empty()) map->showteachtip(tip);
  returnToGame(name, wasLesson);
  NotifyMessage::showNotifyMessage();  // banners have waited for the end of the story
  zhuxianflag = false;

  lessonPresent_ = {};
  const auto rewards = std::exchange(scripterewardbean, {});
  if (!rewards.empty()) UIHelp::showReward(rewards, "");
  if (fmteachflag && name == ScriptNames::familyLesson) endFamilyLesson();  // other stories can end while it is due
  DialogPool::showRemainDialog();
  UIHelp::showRemainStaffAniBufs();
  Logger::Log("-------------------endscriptend");
}

// Hides everything that belongs to the script, and ends its waits and timers, so that they can't affect the next
// script.
void ScriptManager::hideOverlay() {
  ++scriptNumber_;
  ++stepNumber_;
  actionrunflag = responselaileflag = false;
  waitingresponse = nullptr;
  hideDialog();
  hideLock();
  UIHelp::leaveStage(otherroot.get());
  removePreview();
  dropSkipQuestion();
  closeReplay(nullptr);
  tslabeldi->setPosition(tsposbackup);
  for (const Ptr<Node>& part : {bg, tslabeldi, tmbg, otbut, noxbut, shurukuangroot, otherroot, huiyi->node})
    part->setActive(false);
  clearStage();
  clearPictures();
  clearBoard();
}

void ScriptManager::hideLock() {
  for (const Ptr<Node>& mask : heikuang) mask->setActive(false);
  quannode->setActive(false);
  zhishizhitou->setActive(false);
}

// Continues a fight after the scene before it, or after the one at its end.
static void goOnWithFight() {
  if (Fight::getsta() == Fight::CLOSING_SCENE) return Fight::setsta(Fight::OVER);
  if (Fight::getsta() != Fight::OPENING_SCENE) return;
  Fight::setsta(Fight::BATTLE);
  playMusicOf(Fight::showsBoss() ? "battle_boss" : "battle_bgm");
}

void ScriptManager::returnToGame(const std::string& script, bool wasLesson) {
  const bool isAtHome = MapLayer::own() != nullptr;
  if (ScriptNames::isTutorial(script) && isAtHome) {
    staticscript.clear();
    Decoration::endTeaching();
    // If the tutorial was skipped, the real restaurant comes at once, because everything done in the tutorial's room
    // would count from now on.
    if (endbyjumpflag)
      reloadmap();
    else
      GameUIInteface::TeachFinish();
  }
  if (wasLesson || sceneName() == UIUntils::kVillageScene) return;
  if (sceneName() == UIUntils::kBattleScene) return goOnWithFight();
  if (isAtHome) LevelUpPool::showRemainDialog();
}

}  // namespace game
