// This copy of the game: its switches, whom it calls, where its files lie.
#pragma once
#include "engine/core/core.h"

namespace game::PellixStatic {

// ---- switches
inline bool isSarftVerstion = false;     // the edition for the licensing office: no logo, its own agreement
inline bool useStreamingAssets = false;  // downloaded copies are passed over
inline bool isScrollViewStop = false;
inline bool isPellixDebug = false;             // for scripts
inline constexpr bool ENABLE_ENCRYPT = false;  // for scripts

// ---- where a login begins. GG is the edition abroad
inline std::string ANDROID_ServserHost = "http://127.0.0.1", ANDROID_backupServerHost = ANDROID_ServserHost;
inline std::string ANDROID_ServserHostGG = ANDROID_ServserHost, ANDROID_backupServerHostGG = ANDROID_ServserHost;
inline std::string ServserHost = ANDROID_ServserHost, backupServerHost = ANDROID_backupServerHost;  // in use
inline int ServerPort = 7050, backupServerPort = ServerPort;
void ios_SwitchNormalLoginUrl();

inline std::string desKey;
void readSettings();  // the addresses and the key; "settings.txt" may name others

// ---- the screen
inline const std::string scene_Cover = "Cover";  // for scripts
inline constexpr int FPS = 31;
inline constexpr int scrWidth = 1600, scrHeight = 900, halfWidth = scrWidth / 2, halfHeight = scrHeight / 2;

// ---- the player's folders, ending in "/"
inline std::string serverArchivePath;  // what the game saves of the server on which he plays
inline std::string mainArchivePath;    // most of it, each player's in a folder named by his id
inline std::string mainResourcePath;   // what it has downloaded
inline std::string elsewhere;          // where he has joined a server, as a file may be named; empty at his own
void initRoot();
void enterServer(int id);  // every server numbers its players and layouts from the same start
bool hasFilesOf(int serverId);

// ---- of the player's own server, inside the game or hosted, in his folder
inline const std::string serverRoot = "server/", serverIdFile = "id";

// ---- folders among the resources, downloaded or packaged
inline const std::string prefabRoot = "NUIPrefab/", abRoot = "AssetBundle/", bgRoot = "bg/", defRoot = "def/",
                         effectRoot = "Effect/", exproRoot = "Expro/", layer2dRoot = "layer2d/", luaRoot = "Lua/",
                         luaresRoot = "luares/", myluaRoot = "mylua/", roleRoot = "roledraw/", roomRoot = "room/",
                         spriteRoot = "sprite/", spriteHRoot = "spriteH/", audioRoot = "Audio/";
extern const Array<std::string> rootType;  // as an update's list numbers them
extern const Array<bool> rootRestartFlag;  // an update there holds from the next start only

}  // namespace game::PellixStatic
