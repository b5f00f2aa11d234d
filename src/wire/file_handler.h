// One file, by its whole path. Nothing here throws: a failure is a line in the log.
#pragma once
#include "engine/core/core.h"

namespace game {

class FileHandler {
 public:
  explicit FileHandler(std::string path) : file(std::move(path)) {}

  bool exist() const;
  void create() const;  // its folder; the file comes with the first write
  void delect() const;
  Array<byte> getData() const;  // empty if it can't be read

  // Into a folder that is there. Replaced, it is new as a whole or stays as it was.
  bool write(const Array<byte>& data, bool isAppend) const;
  // Dated by the server's clock, so that it can be held against the time of the server's copy.
  void writeBytesUseTime(const Array<byte>& data, bool isUseServerTime) const;

  // For names that come from outside: one with nothing but letters, digits, "_", "-" and "." stays in its folder.
  static bool isPlainName(std::string_view name);

  // ---- these make the folder; without a source they do nothing
  static bool writeByte(const std::string& path, const Array<byte>& data, bool isAppend);
  static void copyByStreamingAssets(const std::string& srcPath, const std::string& dstPath);  // of a packaged file
  static void copyByFile(const std::string& srcPath, const std::string& dstPath);             // for scripts

  std::string file;
};

}  // namespace game
