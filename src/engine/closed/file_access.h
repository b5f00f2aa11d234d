// Once a script of a joined server runs, the game reaches only the files that were opened here before.
//
// Such a script can call and change nearly all of the game's code. So whatever opens a file by its path, mostly
// `Files`, asks here first. Scripts can't reach this folder, because the tables of classes leave it out. This stops
// scripts, but not somebody who damages the game's memory through them.
#pragma once
#include <string>

namespace game::FileAccess {

enum class Kind { none, read, write };

// Opens a file, or a folder with all that is in it. If one lies inside another, the inner one decides.
void open(const std::string& path, Kind access);

// Closes everything else for good. Does nothing if nothing was opened, as on the player's own server.
void close();
bool isClosed();

// Each returns the path, or throws if it may not be used so.
const std::string& toRead(const std::string& path);
const std::string& toWrite(const std::string& path);
const std::string& toRemove(const std::string& path);  // a folder may not contain anything that is closed

}  // namespace game::FileAccess
