#include "common/installation.h"

#include <filesystem>

#include "engine/closed/file_access.h"
#include "engine/core/log.h"
#include "engine/host/files.h"
#include "engine/host/settings.h"

namespace game::PellixStatic {

const Array<std::string> rootType = {abRoot,     bgRoot,    defRoot,  effectRoot, exproRoot,  layer2dRoot, luaRoot,
                                     luaresRoot, myluaRoot, roleRoot, roomRoot,   spriteRoot, spriteHRoot, audioRoot};

static Array<bool> flagsOfRoots() {
  Array<bool> flags(rootType.size());
  flags[rootType.indexOf(abRoot)] = true;
  return flags;
}
const Array<bool> rootRestartFlag = flagsOfRoots();

void ios_SwitchNormalLoginUrl() {
  ServserHost = ANDROID_ServserHost;
  backupServerHost = ANDROID_backupServerHost;
  ServerPort = backupServerPort = numberSetting("login_port", 7050);
}

void readSettings() {
  ANDROID_ServserHost = setting("login_server", ANDROID_ServserHost);
  ANDROID_backupServerHost = setting("backup_login_server", ANDROID_ServserHost);
  ANDROID_ServserHostGG = setting("login_server_abroad", ANDROID_ServserHost);
  ANDROID_backupServerHostGG = setting("backup_login_server_abroad", ANDROID_ServserHostGG);
  ios_SwitchNormalLoginUrl();
  desKey = setting("des_key", "Tq7wLx3e");
}

static const std::string kServers = "servers/", kMainArchive = "Tavrinfold/";

static void archiveIn(const std::string& folder) {
  serverArchivePath = folder;
  mainArchivePath = folder + kMainArchive;
}

void initRoot() {
  archiveIn(Files::data);
  mainResourcePath = Files::data + "assets/";
  serverId = address();
}

std::string address() { return joinedServer.empty() ? "home" : joinedServer; }
std::string folderOfDownloads() { return Files::data + (joinedServer.empty() ? "" : kServers + joinedServer + "/"); }

// ---- the present server

static std::string noteOfAddress() { return "server at " + address(); }

static void useServer(const std::string& id) {
  serverId = id;
  archiveIn(Files::data + kServers + id + "/");
}

void recallServer() { useServer(Credentials::get(noteOfAddress()).value_or(address())); }

void enterServer(const std::string& id) {
  Credentials::put(noteOfAddress(), id);
  useServer(id);
}

// The first builds kept what belongs to the player's own server in the player's folder itself.
void moveFilesOfFirstBuilds() {
  const auto id = Files::read(Files::data + serverRoot + serverIdFile);
  const std::string folder = Files::data + kServers + id.value_or("") + "/";
  for (const std::string& name : Files::list(Files::data)) {
    if (!id || (name + "/" != kMainArchive && !name.starts_with("messageManager_"))) continue;
    Files::makeFolders(folder);
    guarded("moving " + name, [&] {
      std::filesystem::rename(FileAccess::toRemove(Files::data + name), FileAccess::toWrite(folder + name));
    });
  }
}

}  // namespace game::PellixStatic
