// This copy of the game: its switches, the servers that it calls, and its folders.
#pragma once
#include "engine/core/core.h"

namespace game::PellixStatic {

// ---- switches
inline bool isSarftVerstion = false;     // the edition for the licensing office: no logo, its own agreement
inline bool useStreamingAssets = false;  // ignores downloaded files and uses the packaged ones
inline bool isScrollViewStop = false;
inline bool isPellixDebug = false;             // for scripts
inline constexpr bool ENABLE_ENCRYPT = false;  // for scripts

// ---- addresses of the login servers. GG is the edition for other countries
inline std::string ANDROID_ServserHost = "http://127.0.0.1", ANDROID_backupServerHost = ANDROID_ServserHost;
inline std::string ANDROID_ServserHostGG = ANDROID_ServserHost, ANDROID_backupServerHostGG = ANDROID_ServserHost;
inline std::string ServserHost = ANDROID_ServserHost, backupServerHost = ANDROID_backupServerHost;  // those in use
inline int ServerPort = 7050, backupServerPort = ServerPort;
void ios_SwitchNormalLoginUrl();

inline std::string desKey;
void readSettings();  // reads the addresses and the key from "settings.txt", if it has them

// ---- the screen
inline const std::string scene_Cover = "Cover";  // for scripts
inline constexpr int FPS = 31;
inline constexpr int scrWidth = 1600, scrHeight = 900, halfWidth = scrWidth / 2, halfHeight = scrHeight / 2;

// ---- the player's folders, ending in "/"
inline std::string serverArchivePath;  // what the game saves about the present server
inline std::string mainArchivePath;    // most of it; each player has a folder there, named by the player's id
inline std::string mainResourcePath;   // what the game has downloaded
inline std::string
    joinedServer;  // the other server that the player has joined, as a file name; empty on the player's own
void initRoot();
std::string address();            // `joinedServer`, or "home" on the player's own server
std::string folderOfDownloads();  // each joined address has its own
void moveFilesOfFirstBuilds();

// ---- the present server
// All that the game saves about a server has the server's id in its name: folders and credentials. So the player finds
// it again when the server has another address, and no other server gets it.
inline std::string serverId;  // the server that was last at this address; before the first visit, the address
void recallServer();          // sets `serverId` at the start, and chooses the server's folder
void enterServer(const std::string& id);  // does the same for a server that the player trusts, and remembers it

// ---- files of the player's own server, inside the game or at `build/serve`, in the data folder
inline const std::string serverRoot = "server/", serverIdFile = "id";

// ---- folders among the resources, downloaded or packaged
inline const std::string prefabRoot = "NUIPrefab/", abRoot = "AssetBundle/", bgRoot = "bg/", defRoot = "def/",
                         effectRoot = "Effect/", exproRoot = "Expro/", layer2dRoot = "layer2d/", luaRoot = "Lua/",
                         luaresRoot = "luares/", myluaRoot = "mylua/", roleRoot = "roledraw/", roomRoot = "room/",
                         spriteRoot = "sprite/", spriteHRoot = "spriteH/", audioRoot = "Audio/";
extern const Array<std::string> rootType;  // in the order in which the list of an update numbers them
extern const Array<bool> rootRestartFlag;  // whether an update there takes effect only at the next start

}  // namespace game::PellixStatic
