// Plays a date, scene by scene. All rewards were booked when the date began; the scenes only show them.
#include "api/pop_ups.h"
#include "api/staff.h"
#include "common/logger.h"
#include "defs/rows/staff.h"
#include "device/music_player.h"
#include "device/sound_player.h"
#include "engine/core/log.h"
#include "resources/ct_global.h"
#include "resources/res_manager.h"
#include "staff/room/dates/wu_ju_qing_node.h"
#include "staff/room/room_widgets.h"
#include "staff/room/wu_layer.h"
#include "text/chance.h"
#include "ui/blocks/buttons/top_title.h"
#include "ui/blocks/dialogs/notify_message.h"
#include "ui/blocks/dialogs/reward_dialog.h"
#include "ui/blocks/speech/speech.h"
#include "ui/blocks/speech/step_rewrite.h"

namespace game {

static constexpr std::string_view kWithoutStop[] = {"setState",    "pause",      "resume",   "hideDialog",
                                                    "showCheckin", "centerShop", "setstep",  "executeScript",
                                                    "changeBG",    "stopauto",   "endScript"};

// ---- the chain of scenes

void WuJuQingNode::showMap(bool shown) {
  butroot->setActive(shown);
  toptitle->setActive(shown);
  labeldi->setActive(false);
}

void WuJuQingNode::startjq(const Scenes& obj, int w) {
  branchList = obj;
  step = 0;
  where = w;
  if (branchList.empty()) return;
  isOut = true;
  WuLayer::instance->setnowreninscript(true);
  resetbut(w, branchList.size());
  showMap(false);
  haoganduadd = 0;
  jianshangflag = false;
  unseen_ = make<UnseenReward>();
  unseen_->show = this;
  for (const auto& scene : branchList) unseen_->rewardList.addAll(scene->rewards);
  if (!unseen_->rewardList.empty()) DialogPool::addDialog(unseen_);
  playScene();
}

std::string WuJuQingNode::scriptOf(const std::string& ending) const {
  return Staff_ShoppingBranchDef::datas[Staff_ShoppingDef::datas[where]->firstBranch()]->ScriptName + ending + ".lua";
}

void WuJuQingNode::playScene() {
  Logger::Log("haogandu===" + branchList[step]->toString());
  haoganduadd += branchList[step]->favorabilityPoint;
  loadlua(scriptOf("_" + std::to_string(nowppbean->getDef()->Id) + "_" + std::to_string(step + 1)));
}

void WuJuQingNode::endScript(const std::string&) {
  thread = dianle = false;
  if (step >= branchList.size() || branchList[step]->rewards.empty()) {
    after(this, kPause / 1000.0, [this] { nextjq(); });
    return;
  }
  const auto seen = [page = Ptr(this)](int code) {
    if (page && code == Callback::SUCCESS) page->nextjq();
  };
  for (const Ref<RewardBean>& keepsake : branchList[step]->rewards) unseen_->rewardList.remove(keepsake);
  if (unseen_->rewardList.empty()) DialogPool::removeDialog(unseen_);
  UIHelp::showReward(branchList[step]->rewards, seen, "");
}

void WuJuQingNode::nextjq() {
  if (dianle) return;
  dianle = true;
  if (++step < branchList.size()) return playScene();
  if (!meetTrader()) endDate();
}

bool WuJuQingNode::meetTrader() {
  constexpr int kInHundred = 20;
  if (jianshangflag || !Staff_ShoppingDef::datas[where]->DateShop || CTTools::rd.Next(100) >= kInHundred) return false;
  jianshangflag = true;
  qiangmaibean = getqiangmaiqiangmai();
  if (qiangmaibean) loadlua(scriptOf("_x_4"));
  return bool(qiangmaibean);
}

void WuJuQingNode::endDate() {
  WuLayer& room = *WuLayer::instance;
  room.bg->setTexture(nullptr);
  room.bg->node->setActive(false);
  showMap(true);
  toptitle->get<TopTitle1>()->refresh();
  dhbut->setActive(false);
  noxbut->setActive(false);
  room.setnowreninscript(false);
  UIHelp::showGiftEffect(nowppbean, haoganduadd, true);
  MusicPlayer::getInstance()->Play("bgm_room", true);
  room.nowren->setvisible(true);
  isOut = false;
  NotifyMessage::showNotifyMessage();  // shows notices that were held back during the date
  constexpr float kHeartsAreSeen = 1.5f;
  after(this, kHeartsAreSeen, [this] { resetbutjiesuo(where, branchList.size()); });
}

// ---- running a script

void WuJuQingNode::loadluajq(const std::string& script) {
  showMap(false);
  loadlua(script);
}

std::string WuJuQingNode::addyiald(const std::string& text) { return stepped(text, kWithoutStop).text; }

void WuJuQingNode::loadlua(const std::string& luafilename) {
  if (luafilename == "-1") return;
  duihualist.clear();
  setautoflag(false);
  SoundPlayer::getInstance()->Stop();
  closeState();
  file_ = luafilename;
  lua = make<ScriptState>();
  thread = true;
  std::string text;
  try {
    text = addyiald(ResManager::getLuaText("mylua/shopping/" + luafilename));
  } catch (const Failure& failure) {
    return giveUp(failure.what());
  }
  ScriptResult result = lua->run("load = nil");
  if (result.ok) result = lua->run(text, "chunk");
  if (result.ok) result = lua->call("start", {this});
  if (result.ok)
    continuescript();
  else
    giveUp(result.error);
}

void WuJuQingNode::continuescript() {
  Logger::Log("continuescript");
  if (!thread) return;
  ++resumes_;
  const Ref<ScriptState> running = lua;
  if (const ScriptResult result = running->call("continue", {this}); !result.ok) giveUp(result.error);
}

// The only way out of a date is its end. So a scene with a faulty script counts as played.
void WuJuQingNode::giveUp(const std::string& reason) {
  Log::write(Log::error, file_ + ": " + reason.substr(0, reason.find("\nstack traceback")));
  if (thread) endScript(file_);
}

void WuJuQingNode::closeState() {
  if (lua) {
    const auto ended = std::exchange(lua, nullptr);
    ended->dispose();
  }
}

void WuJuQingNode::onFrame() {
  if (!thread) closeState();
}

void WuJuQingNode::onDestroy() { closeState(); }

// ---- functions that scripts call

void WuJuQingNode::sleep(int time) {
  after(this, time / 1000.0, [this] { continuescript(); });
}

void WuJuQingNode::autoSleep(int time) {
  after(this, time / 1000.0, [this, waited = resumes_] {
    if (waited != resumes_) return;
    dhbut->setActive(false);
    continuescript();
  });
}

void WuJuQingNode::changeBG(const std::string& name, int) {
  Picture& place = *WuLayer::instance->bg;
  place.node->setActive(true);
  place.setTexture(ResManager::getTexJPG("luares/" + name + ".jpg"));
  place.node->setScale(float(CTGlobal::realWidth) / CTGlobal::scrWidth);
  if (!AdaptiveScreen::isFixWidth()) return;
  pinTo(AdaptiveType::TYPE_BG, {place.node});
  cropToShape(place);
}

void WuJuQingNode::playSound(const std::string& soundfilename) {
  SoundPlayer::getInstance()->PlayW("scriptuse/" + soundfilename, /*loop=*/false, /*usePool=*/false, 0.8f);
  sleep(10);
}

void WuJuQingNode::playMusic(const std::string& musicfilename) {
  const auto music = MusicPlayer::getInstance();
  if (musicfilename == "-1")
    music->Stop();
  else
    music->Play("scriptuse/" + musicfilename, true);
  sleep(20);
}

void WuJuQingNode::executeScript(const std::string& script) {
  nowluaname = script;
  Logger::Log("executeScript");
}

void WuJuQingNode::executeScriptLocal(const std::string& script) {
  nowluaname = script;
  Logger::Log("executeScriptLocal");
}

}  // namespace game
