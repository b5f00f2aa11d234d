// A file, by its full path. Nothing here throws; failures are logged.
#pragma once
#include "engine/core/core.h"

namespace game {

class FileHandler {
 public:
  explicit FileHandler(std::string path) : file(std::move(path)) {}

  bool exist() const;
  void create() const;  // only its folder; the first write creates the file
  void delect() const;
  Array<byte> getData() const;  // empty if it can't be read

  // The folder must exist. A file that is replaced gets all of its new content or stays as it was.
  bool write(const Array<byte>& data, bool isAppend) const;
  // Sets the file's time by the server's clock, so that it can be compared with the server's copy.
  void writeBytesUseTime(const Array<byte>& data, bool isUseServerTime) const;

  // For names that come from outside. One that has only letters, digits, "_", "-" and "." can't lead out of its folder.
  static bool isPlainName(std::string_view name);

  // ---- these create the folder, too. If there is no source, they do nothing
  static bool writeByte(const std::string& path, const Array<byte>& data, bool isAppend);
  static void copyByStreamingAssets(const std::string& srcPath, const std::string& dstPath);  // copies a packaged file
  static void copyByFile(const std::string& srcPath, const std::string& dstPath);             // for scripts

  std::string file;
};

}  // namespace game
