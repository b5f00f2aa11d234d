// Files. The game has two folders: the packaged content, which it only reads, and the player's data.
#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace game {

class Files {
 public:
  static std::string packaged;  // folder of the content, ending in "/"
  static std::string data;      // the player's folder, ending in "/"

  static bool exists(const std::string& path);
  static bool isFolder(const std::string& path);
  static int64_t size(const std::string& path);                     // -1 if there is none
  static std::optional<std::string> read(const std::string& path);  // the whole file; none if missing
  // Writes a new file and renames it: all or nothing. A device is written to and stays in its place.
  static bool write(const std::string& path, std::string_view bytes);
  // The same, but removes a folder at this path first. A script of a server could have made one there.
  static bool replace(const std::string& path, std::string_view bytes);
  static bool writePrivate(const std::string& path, std::string_view bytes);  // readable for this user only
  static bool append(const std::string& path, std::string_view bytes);
  static bool copy(const std::string& from, const std::string& to);
  static bool remove(const std::string& path);  // a folder with all that is in it
  static bool makeFolders(const std::string& path);
  static bool makeWritable(const std::string& folder);   // makes it if there is none; false if it can't be written to
  static uint64_t freeSpace(const std::string& folder);  // bytes; a very large number if it isn't known
  // Reserves the folder for this process until it ends; false if another process has it.
  static bool lockFolder(const std::string& folder);
  static std::vector<std::string> list(const std::string& folder);  // names, sorted
  static int64_t lastWrite(const std::string& path);                // epoch ms
  static bool setLastWrite(const std::string& path, int64_t time);
};

// Check every name that comes from the server, a player or a file before it becomes part of a path.
bool plainName(std::string_view name);  // not empty, no "/", "\" or control characters, not "." or ".."
// root + name, if that lies inside `root`; else none, and a line in the log.
std::optional<std::string> insidePath(const std::string& root, std::string_view name);

}  // namespace game
