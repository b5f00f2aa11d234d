#include <regex>

#include "common/installation.h"
#include "common/logger.h"
#include "device/sound_player.h"
#include "engine/script/script.h"
#include "model/beans/records.h"
#include "player/bean_instance.h"
#include "player/user_bean.h"
#include "resources/res_manager.h"
#include "script/script_manager.h"
#include "script/script_names.h"
#include "ui/blocks/speech/step_rewrite.h"

namespace game {

static const std::string kScriptFolder = "mylua/";

static constexpr std::string_view kWithoutStop[] = {
    "pause",        "resume",   "hideDialog", "showCheckin",       "setstep",         "addEffect",
    "removeEffect", "removeBG", "removeCG",   "setJJPosAndDirect", "setTeachMission", "setTeachMoney",
    "showTip",      "jumpToUI", "returnToUI", "endTeach",          "stopauto",        "endScript"};

// The state of a coroutine can only be read in Lua.
static constexpr const char* kWatcher = R"(
  load = nil
  local body
  function beginBody(layer) body = start(layer) end
  function bodyIsOver() return coroutine.status(body) == 'dead' end
)";

// Whether a lesson has no script. The game starts more lessons than have been written.
static bool isUnwrittenLesson(const std::string& file) {
  if (!ScriptNames::isLesson(file) || !ResManager::getLuaText(kScriptFolder + file).empty()) return false;
  Logger::Log("there is no lesson " + file);
  return true;
}

// ---- starting

// Whether a script can start. Only one can run at a time. If the last one has just ended but isn't closed yet, `again`
// is called when it is.
bool ScriptManager::mayLoad(std::function<void()> again) {
  if (lua && !thread) startNext_ = std::move(again);
  return !lua;
}

void ScriptManager::loadluajq(const std::string& luafilename) {
  if (!mayLoad([=, this] { loadluajq(luafilename); }) || isUnwrittenLesson(luafilename)) return;
  duihualist.clear();
  setautoflag(false);
  cgtanflag = smallteachflag = false;
  if (luafilename == ScriptNames::none) return;

  const bool teaches = ScriptNames::teaches(luafilename);
  zhuxianflag = luafilename.starts_with("drama");
  taskscriptflag = luafilename.starts_with("task");
  for (const Ptr<Node>& button : {huifangbut, autobut, xbut}) button->setActive(!teaches);
  bgtex->node->setActive(false);
  if (teaches) {
    smallteachflag = ScriptNames::isLesson(luafilename);
    staticscript = luafilename;
    if (!isVisiting()) staticstep = 0;
    step = staticstep;
  }
  if (const auto sounds = SoundPlayer::getInstance()) sounds->Stop();
  begin(luafilename);
}

void ScriptManager::loadluasjjq(const std::string& luafilename, const Ref<RewardBean>& bean,
                                const Ref<StaffStoryLockBean>& story) {
  if (!mayLoad([=, this] { loadluasjjq(luafilename, bean, story); })) return;
  reward = bean;
  sslbean = story;
  loadluajq(luafilename);
  if (!lua) sslbean = nullptr;  // else the end of another script would report this story
}

void ScriptManager::loadlua(const std::string& luafilename) {
  if (lua || !ScriptNames::teaches(luafilename) || isUnwrittenLesson(luafilename)) return;
  if (ScriptNames::isFinished(ScriptNames::ofRecord(luafilename))) return;
  const bool isShortTutorial = ScriptNames::isLesson(luafilename) && luafilename.find("tut_") != luafilename.npos;
  if (isShortTutorial && PellixStatic::isSarftVerstion) return;
  if (isShortTutorial) smallteachflag = true;
  begin(luafilename);
}

std::string ScriptManager::addyiald(const std::string& text) { return stepped(text, kWithoutStop).text; }

void ScriptManager::begin(const std::string& file) {
  file_ = file;
  nowluaname = ScriptNames::ofRecord(file);
  endbyjumpflag = false;
  endbyjumpstep = -1;
  sourceLines_.clear();
  lua = make<ScriptState>();
  thread = true;
  otherroot->setActive(true);

  const std::string source = ResManager::getLuaText(kScriptFolder + file);
  if (source.empty()) return failScript("there is no such script");
  std::string text;
  try {
    sourceLines_ = stepped(source, kWithoutStop).sourceLines;
    text = addyiald(source);
  } catch (const Failure& failure) {
    return failScript(failure.what());
  }
  ScriptResult result = lua->run(kWatcher, "watcher");
  if (result.ok) result = lua->run(text, "chunk");
  if (result.ok) result = lua->call("beginBody", {this});
  if (!result.ok) return failScript(result.error);
  continuescript();
}

// ---- continuing

void ScriptManager::continuescript() {
  Logger::Log("continuescript");
  if (!thread) return;
  ++stepNumber_;
  const Ref<ScriptState> running = lua;
  const ScriptResult result = running->call("continue", {this});
  if (!result.ok) return failScript(result.error);
  if (thread && running->call("bodyIsOver").value().truth()) failScript("it ends without mission:endScript");
}

// ---- a faulty script

// Adds the file's name and the right line to an error. Lua counts the lines of the rewritten text.
std::string ScriptManager::withSourceLine(const std::string& text) const {
  static const std::regex place("chunk:(\\d+):");
  std::smatch match;
  if (sourceLines_.empty() || !std::regex_search(text, match, place)) return file_ + ": " + text;
  const int line = sourceLines_[std::clamp<size_t>(std::stoul(match[1]), 1, sourceLines_.size()) - 1];
  const std::string told = match.position() == 0 ? match.suffix().str() : " " + text;
  return file_ + ":" + std::to_string(line) + ":" + told;
}

void ScriptManager::failScript(const std::string& reason) {
  const std::string named = withSourceLine(reason);
  Log::write(Log::error, named.substr(0, named.find("\nstack traceback")));
  if (thread) abortScript();
}

void ScriptManager::abortScript() {
  reward = nullptr;
  if (staticscript == file_) staticscript.clear();
  if (teachflag && ScriptNames::isTutorial(file_)) leaveTutorial();
  scripterewardbean.addAll(lessonPresent_);
  endScript(nowluaname);
}

}  // namespace game
