/*
 * Stands in for the story's `mission` object in two ways. `luatest` plays an effect and shows the
 * calls on a label. `luatestx` runs a patch and a story in separate script states: `loadlua` adds
 * pauses to the story's text and calls its `start`, and `continuescript` resumes it after a pause.
 * The story ends through a flag that `onFrame` reads, and `onDestroy` disposes what is left.
 */
#include "devtools/trials/scripts.h"

#include "common/logger.h"
#include "engine/core/log.h"
#include "engine/touch/input.h"
#include "engine/values/texts.h"
#include "resources/res_manager.h"
#include "restaurant/effects/fight_xiao_guo.h"
#include "text/lan.h"

namespace game {

// ---- luatest

void luatest::onStart() {
  constexpr int overEverything = 100000, effect = 24;
  fxg = ResManager::getGameObject("allpre", "vxiaoguo")->get<FightXiaoGuo>();
  fxg->create(0, nullptr, node.get());
  fxg->iinit(FightXiaoGuo::skeleton, effect, 0, nullptr, nullptr, false, 0, 0);
  fxg->setdepth(overEverything);
}

void luatest::onFrame() {
  if (fxg && !fxg->over) fxg->logic();
  if (Input::devKey('c')) Logger::Log("c");
}

void luatest::showDialog(const std::string& script, const std::string& name, int type, int expression,
                         const std::string& content) {
  tell(filled("{0} {1} {2} {3}{4}", script, name, type, expression, content));
}

void luatest::tell(const std::string& call) {
  Logger::Log(call);
  label->setText(call);
}

void luatest::autoSleep(int time) { start(this, wakeAfter(time)); }

Routine luatest::wakeAfter(int time) {
  // 1500 gives 1.5 seconds; dividing by an integer 1000 would cut that to 1.
  co_await seconds(time / 1000.0);
  continuescript();
}

// ---- luatestx

static void endState(Ref<ScriptState>& state) {
  // The reference lets this empty the caller's own field, so a second call does nothing.
  if (!state) return;
  state->dispose();
  state = nullptr;
}

static void tellFailure(const ScriptResult& result) {
  if (!result.ok) Log::write(Log::error, result.error);
}

void luatestx::onStart() {
  runPatch();
  loadlua();
}

void luatestx::runPatch() {
  Logger::Log("==========================尝试加载lua===================");
  const std::string text = ResManager::getLuaText("mylua/hotfix/10310.lua");
  if (text.empty()) return Logger::Log("==========================加载hotfixs失败  没有找到该文件===================");
  endState(luaenv);
  luaenv = make<ScriptState>();
  const ScriptResult result = luaenv->run(text);
  if (!result.ok) return Log::write(Log::error, "hotfix_launcher 使用出错 " + result.error);
  Logger::Log("==========================加载hotfixs成功===================");
}

// Adds a yield after each line that starts with `mission:`, indented or not, so the story stops
// there until `continue` resumes it. A call must fit on one line, or the yield would land in the
// middle of it. The story itself has to keep its coroutine in a global `co2`, which the added
// function resumes.
std::string luatestx::withPauses(const std::string& script) {
  std::string text;
  for (const std::string& line : split(script, "\n")) {
    Logger::Log(line);
    text += "\n" + line;
    if (trimmed(line).starts_with("mission:")) text += "\ncoroutine.yield()";
  }
  return text +
         "\n\r\n\tfunction continue(mission)\r\n\tprint('resume')\r\n\tcoroutine.resume(co2,mission)\r\n\tend\r\n";
}

void luatestx::loadlua() {
  // Without this reset, a story restarted after its end would be disposed by `onFrame` at once.
  endscript = false;
  endState(luaEnv);
  luaEnv = make<ScriptState>();
  const std::string text = withPauses(ResManager::getLuaText("mylua/H_drama_1.lua"));
  Logger::Log(text);
  const ScriptResult loaded = luaEnv->run(text);
  // `start` is called only if the text itself ran without an error. A failure of either step is
  // logged.
  tellFailure(loaded.ok ? luaEnv->call("start", {this}) : loaded);
}

void luatestx::continuescript() {
  // After the story's end there is no state, and the key does nothing.
  if (luaEnv) tellFailure(luaEnv->call("continue", {this}));
}

void luatestx::onFrame() {
  if (Input::devKey('c')) {
    Logger::Log("c");
    continuescript();
  }
  if (Input::devKey('r')) {
    Logger::Log("l");
    loadlua();
  }
  if (!endscript) return;
  Logger::Log("end");
  endState(luaEnv);
}

void luatestx::onDestroy() {
  endState(luaenv);
  endState(luaEnv);
}

void luatestx::showDialog(const std::string& name, int personId, int expression, int motion, int sound,
                          const std::string& content) {
  Logger::Log(filled("{0} {1} {2} {3} {4} {5}", name, personId, expression, motion, sound, content));
}

void luatestx::executeScriptLocal(const std::string&) { Logger::Log("executeScriptLocal"); }
void luatestx::hideDialog() { Logger::Log("hideDialog"); }

void luatestx::endScript(const std::string&) {
  Logger::Log("endScript");
  // Only sets a flag, because the script that makes this call is still running in `luaEnv`.
  // `onFrame` disposes the state once the call has returned.
  endscript = true;
}

}  // namespace game
