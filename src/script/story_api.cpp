#include "api/story.h"
#include "resources/res_manager.h"
#include "script/script_manager.h"

namespace game::Story {

Ptr<ScriptManager> addLayer(Node* scene) {
  auto* layer = ResManager::getGameObject("allpre", "scriptlayer")->get<ScriptManager>();
  layer->init(scene);
  return layer;
}

void clear(const Ptr<ScriptManager>& layer) {
  if (layer) layer->clear();
}

void removeLayer(const Ptr<ScriptManager>& layer) {
  clear(layer);
  if (layer) destroy(layer->node.get());
}

bool isTutorialRunning() { return Teaching::teachflag; }
bool isLessonRunning() { return Teaching::smallteachflag; }
bool isFamilyLessonDue() { return Teaching::fmteachflag && Teaching::fmteachfamily == UserBean::own()->getFamilyId(); }
bool isStoryRunning() { return Teaching::scriptisrun(); }
bool handleBackKey() { return isStoryRunning() && ScriptManager::current->handleBackKey(); }
bool isQuestionAsked() { return ScriptManager::current && ScriptManager::current->wendapanel->activeInScene(); }
static bool asksForName() { return ScriptManager::current && ScriptManager::current->shurukuangroot->activeInScene(); }
Node* dialogRoot() { return isStoryRunning() || asksForName() ? otherroot() : nullptr; }
// Returns the parent for a question that interrupts a lesson, or null for the usual one. It puts the question in front
// of the lesson's dark overlay, because the lesson waits for the answer.
Node* questionRoot() {
  const Ptr<ScriptManager>& layer = ScriptManager::current;
  const bool isTaught = (isTutorialRunning() || isLessonRunning()) && layer && layer->otherroot->active();
  return isTaught && !layer->leadsThroughQuestion() ? otherroot() : nullptr;
}
Vec3 middleOfStage() { return ScriptManager::npcpos[0]; }
Node* otherroot() { return ScriptManager::current ? ScriptManager::current->otherroot.get() : nullptr; }

void loadluajq(const std::string& name) { ScriptManager::current->loadluajq(name); }
void loadluasjjq(const std::string& name, const Ref<RewardBean>& reward, const Ref<StaffStoryLockBean>& story) {
  ScriptManager::current->loadluasjjq(name, reward, story);
}
void loadlua(const std::string& name) { ScriptManager::current->loadlua(name); }
void loadwenda(Ptr<People> asker) { ScriptManager::current->loadwenda(asker); }

void jiaxieyi(int step, bool isNow) { ScriptManager::jiaxieyi(step, isNow); }
void getteachstatefm() { ScriptManager::getteachstatefm(); }
std::string replacestaffname(const std::string& name) { return ScriptManager::replacestaffname(name); }
void responsecome(const Ref<Response>& reply) { ScriptManager::responsecome(reply); }

}  // namespace game::Story
