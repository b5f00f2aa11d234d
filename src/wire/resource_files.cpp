#include "wire/resource_files.h"

#include "engine/core/log.h"
#include "engine/host/files.h"

namespace game {

static ResourceFiles::Reader readerOf(std::optional<std::string> bytes) {
  if (!bytes) return nullptr;
  auto reader = std::make_unique<JavaReader>();
  reader->setBinaryReader(std::make_unique<ByteSource>(*std::move(bytes)));
  return reader;
}

std::string ResourceFiles::getPersistentPath() { return Files::data; }

std::optional<std::string> ResourceFiles::bytesOf(const std::string& filePath) {
  const auto packaged = insidePath(Files::packaged, filePath);
  if (!packaged) return std::nullopt;
  auto downloaded = useStreamingAssets ? std::nullopt : Files::read(mainResourcePath() + filePath);
  return downloaded && !downloaded->empty() ? downloaded : Files::read(*packaged);
}

ResourceFiles::Reader ResourceFiles::getFileDataInputStream(const std::string& path) {
  return readerOf(Files::read(path));
}

ResourceFiles::Reader ResourceFiles::getStreamingAssetsData(const std::string& filePath) {
  const auto path = insidePath(Files::packaged, filePath);
  auto bytes = path ? Files::read(*path) : std::nullopt;
  if (bytes && !bytes->empty()) return readerOf(std::move(bytes));
  Log::write(Log::warning, "未读取到文件===============" + filePath);
  return nullptr;
}

ResourceFiles::Reader ResourceFiles::getSdCardResource(const std::string& filePath) {
  if (!useStreamingAssets) {
    const auto path = insidePath(mainResourcePath(), filePath);
    if (auto downloaded = path ? getFileDataInputStream(*path) : nullptr) return downloaded;
  }
  if (auto packaged = getStreamingAssetsData(filePath)) return packaged;
  Log::write(Log::normal, "找不到该文件=======" + filePath);
  return nullptr;
}

}  // namespace game
