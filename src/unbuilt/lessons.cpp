/*
 * Gives lesson scripts an immediate answer to their calls for areas, locks and control of the
 * game. Area lookups return kNoArea for any name or numbers. Locks, state changes, item gifts,
 * shop centring and name entry do nothing but call sleep(kAtOnce), while the remaining calls
 * return without touching the script's sleep.
 */
#include "script/script_manager.h"

namespace game {

// ---- script/lessons/named_areas.cpp
Rect ScriptManager::getArea(const std::string&) { return kNoArea; }
Rect ScriptManager::getAreaInMap(const std::string&) { return kNoArea; }
Rect ScriptManager::getAreaXYWH(int, int, int, int) { return kNoArea; }

// ---- script/lessons/click_locks.cpp
void ScriptManager::lockArea(const std::string&, Rect, const std::string&, int) { sleep(kAtOnce); }
void ScriptManager::lockHUDArea(const std::string&, Rect, const std::string&, int, const std::string&) {
  sleep(kAtOnce);
}
// The name and rectangle are ignored, so the three lock calls differ only in their parameters.
void ScriptManager::lockMsgArea(const std::string&, Rect) { sleep(kAtOnce); }
void ScriptManager::showTip(const std::string&, const std::string&) {}
void ScriptManager::setClickArea(int, int, int, int, float, bool) {}
DialogBehaviour* ScriptManager::getdlgby(const std::string&) { return nullptr; }
void ScriptManager::wireLessonControls() {}
// False for any name, so a script that branches on it takes the same path each time.
bool ScriptManager::lockDecoration(const std::string&) { return false; }
void ScriptManager::checkLockWait() {}

// ---- script/lessons/game_control.cpp
void ScriptManager::setState(int) { sleep(kAtOnce); }
// Unlike setState, this and returnToUI make no sleep call.
void ScriptManager::jumpToUI(int) {}
void ScriptManager::returnToUI(int) {}
void ScriptManager::getItems(const std::string&, const std::string&) { sleep(kAtOnce); }
void ScriptManager::centerShop(const std::string&, Rect, float) { sleep(kAtOnce); }
void ScriptManager::setJJPosAndDirect(int, int, int, int, int) {}
void ScriptManager::moveTo(const std::string&, const std::string&) {}

// ---- script/lessons/name_entry.cpp
void ScriptManager::changeName(int) { sleep(kAtOnce); }

}  // namespace game
