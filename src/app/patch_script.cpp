/*
 * Finds the patch script for this version of the game and runs it if its bytes are accepted.
 * isTrustedScript compares them with the packaged file of the same path and then asks the server's
 * list. Before it accepts a script from that list, it closes the player's files, so this has
 * happened by the time the script runs.
 */
#include "app/patch_script.h"

#include "api/account.h"
#include "app/picture_picker.h"
#include "common/installation.h"
#include "device/jni_handler.h"
#include "engine/closed/file_access.h"
#include "engine/core/log.h"
#include "engine/host/files.h"
#include "engine/host/settings.h"
#include "engine/script/script.h"
#include "ui/blocks/resources/platform_tools.h"

namespace game {

// Closes the player's files, except what belongs to the joined server, before the first script of that server runs.
static void closeOtherFiles() {
  if (PellixStatic::joinedServer.empty() || FileAccess::isClosed()) return;
  // The game can't make these later. At the start the device may have been full.
  for (const char* sentToAll : {"device", "services"}) guarded(sentToAll, [&] { Credentials::own(sentToAll); });
  // All that must stay open is made and named before close(). The early return above keeps a
  // second script from going through this again.
  Files::makeFolders(PicturePicker::folder());
  FileAccess::open(PellixStatic::serverArchivePath, FileAccess::Kind::write);
  for (const std::string name : {"login", "restaurants", "visitor"})
    FileAccess::open(Files::data + "credentials/" + name + " at " + PellixStatic::serverId + ".secret",
                     FileAccess::Kind::write);
  FileAccess::close();
}

bool isTrustedScript(const std::string& path, const std::string& bytes) {
  const auto packaged = insidePath(Files::packaged, path);
  // The bytes count, not the path: a file elsewhere passes here only if it equals the packaged
  // one. A missing packaged file equals nothing.
  if (packaged && Files::read(*packaged) == bytes) return true;
  const bool isListed = Cover::isListedByServer(path, bytes);
  if (isListed) closeOtherFiles();
  return isListed;
}

bool runPatchScript(const std::string& suffix) {
  const std::string path = PellixStatic::myluaRoot + "hotfix/" +
                           std::to_string(JniHandler::getInstance()->getVersionCode()) + suffix + ".lua";
  // With version code 57 and the suffix "_launcher", the path ends in "hotfix/57_launcher.lua".
  // The main folder comes first, and the packaged one is the fallback if a file is missing or
  // refused there. The first accepted script ends the search, even if it stops with an error.
  for (const std::string& folder : {PlatformTools::mainResourcePath(), Files::packaged}) {
    if (PellixStatic::useStreamingAssets && folder != Files::packaged) continue;
    const auto text = Files::read(folder + path);
    if (!text || !trusted(path, *text)) continue;
    const ScriptResult result = ScriptState::renew("hotfix" + suffix)->run(*text, path);
    if (!result.ok) Log::write(Log::error, "hotfix" + suffix + " 使用出错 " + result.error);
    return true;
  }
  return false;
}

}  // namespace game
