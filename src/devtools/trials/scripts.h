// Two replacements for the object `mission` that stories call, to try a story's script without the game.
#pragma once
#include "engine/script/script.h"
#include "engine/text/label.h"

namespace game {

class FightXiaoGuo;

// Shows the last call.
class luatest : public Component {
 public:
  void showDialog(const std::string& script, const std::string& name, int type, int expression,
                  const std::string& content);
  void executeScriptLocal(const std::string& script) { label->setText("executeScriptLocal"); }
  void hideDialog() { tell("hideDialog"); }
  void moveTo(const std::string& script, const std::string& name) { tell("moveTo"); }
  std::string getBusinessEnterMenu() const { return "hehe"; }  // for scripts
  void autoSleep(int time);                                    // ms
  void continuescript() {}

  void onStart() override;
  void onFrame() override;

  Ptr<Label> label;
  Ptr<FightXiaoGuo> fxg;

 private:
  void tell(const std::string& call);
  Routine wakeAfter(int time);
};

// Runs the story "H_drama_1" call by call. C continues, R restarts it.
class luatestx : public Component {
 public:
  void loadlua();
  void continuescript();
  static std::string withPauses(const std::string& script);

  void showDialog(const std::string& name, int personId, int expression, int motion, int sound,
                  const std::string& content);
  void executeScriptLocal(const std::string& script);
  void hideDialog();
  void endScript(const std::string& script);

  void onStart() override;
  void onFrame() override;
  void onDestroy() override;

  Ref<ScriptState> luaenv;  // the patch's own state
  Ref<ScriptState> luaEnv;  // the story's own state; null after its end
  bool endscript = false;

 private:
  void runPatch();
};

}  // namespace game
