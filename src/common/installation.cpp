#include "common/installation.h"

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

static const std::string kMainArchive = "Tavrinfold/";

static void archiveIn(const std::string& folder) {
  serverArchivePath = folder;
  mainArchivePath = folder + kMainArchive;
}

void initRoot() {
  archiveIn(Files::data);
  mainResourcePath = Files::data + "assets/";
}

bool isServerOnThisMachine() {
  return joinedServer.empty() || joinedServer.starts_with("127.0.0.1 ") || joinedServer.starts_with("localhost ");
}

std::string address() { return joinedServer.empty() ? "home" : joinedServer; }

// For the player's own server the folder is the data folder itself.
void enterServer(int id) {
  const std::string name = std::to_string(id);
  const bool isOwnRestaurant = Files::read(Files::data + serverRoot + serverIdFile) == name;
  archiveIn(Files::data + (isOwnRestaurant ? "" : "servers/" + name + "/"));
}

}  // namespace game::PellixStatic
