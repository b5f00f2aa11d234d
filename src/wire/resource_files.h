// Resource files by their path below the resource folders: the downloaded copy, else the packaged one, else none.
#pragma once
#include <memory>
#include <optional>

#include "wire/java_reader.h"

namespace game {

struct ResourceFiles {
  using Reader = std::unique_ptr<JavaReader>;
  static inline bool useStreamingAssets = false;  // packaged copies only

  static std::optional<std::string> bytesOf(const std::string& filePath);  // says nothing of a missing one
  static Reader getSdCardResource(const std::string& filePath);
  static Reader getSdCardResourcedef(const std::string& filePath) { return getSdCardResource(filePath); }
  static Reader getFileDataInputStream(const std::string& path);  // a whole path
  static Reader getStreamingAssetsData(const std::string& filePath);
  static std::string getPersistentPath();
  static std::string mainResourcePath() { return getPersistentPath() + "assets/"; }
};

}  // namespace game
