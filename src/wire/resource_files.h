// Reads resource files by their path below the resource folders: the downloaded copy, else the packaged one.
#pragma once
#include <memory>
#include <optional>

#include "common/installation.h"
#include "wire/java_reader.h"

namespace game {

struct ResourceFiles {
  using Reader = std::unique_ptr<JavaReader>;
  static inline bool& useStreamingAssets = PellixStatic::useStreamingAssets;  // whether only packaged copies are used

  static Reader getSdCardResource(const std::string& filePath);
  static Reader getSdCardResourcedef(const std::string& filePath) { return getSdCardResource(filePath); }
  static Reader getFileDataInputStream(const std::string& path);  // by its full path
  static Reader getStreamingAssetsData(const std::string& filePath);
  // The folder of loose copies, which scripts can make, and of screenshots. Each joined server has its own, because its
  // scripts reach no other one.
  static std::string getPersistentPath();
  static std::string mainResourcePath() { return PellixStatic::mainResourcePath; }

  // The same without log messages, for callers that only try a name.
  static std::optional<std::string> bytesOf(const std::string& filePath);
  // Reads one of the two copies. None if the name leads out of the folder, or if it is a downloaded script that isn't
  // trusted.
  static std::optional<std::string> bytesIn(const std::string& folder, const std::string& filePath);
};

}  // namespace game
