// Resource files by their path below the resource folders: the downloaded copy, else the packaged one, else none.
#pragma once
#include <memory>
#include <optional>

#include "common/installation.h"
#include "wire/java_reader.h"

namespace game {

struct ResourceFiles {
  using Reader = std::unique_ptr<JavaReader>;
  static inline bool& useStreamingAssets = PellixStatic::useStreamingAssets;  // packaged copies only

  static Reader getSdCardResource(const std::string& filePath);
  static Reader getSdCardResourcedef(const std::string& filePath) { return getSdCardResource(filePath); }
  static Reader getFileDataInputStream(const std::string& path);  // a whole path
  static Reader getStreamingAssetsData(const std::string& filePath);
  static std::string getPersistentPath();
  static std::string mainResourcePath() { return PellixStatic::mainResourcePath; }

  // The same look-up without a word in the log, for those who only try a name.
  static std::optional<std::string> bytesOf(const std::string& filePath);
  // One copy. None for a name that leads out of the folder, and for a downloaded script that isn't trusted.
  static std::optional<std::string> bytesIn(const std::string& folder, const std::string& filePath);
};

}  // namespace game
