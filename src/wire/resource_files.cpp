#include "wire/resource_files.h"

#include "engine/core/log.h"
#include "engine/host/files.h"
#include "engine/script/script.h"

namespace game {

static ResourceFiles::Reader readerOf(std::optional<std::string> bytes) {
  if (!bytes) return nullptr;
  auto reader = std::make_unique<JavaReader>();
  reader->setBinaryReader(std::make_unique<ByteSource>(*std::move(bytes)));
  return reader;
}

static bool mayBeUsed(const std::string& filePath, std::string_view downloaded) {
  const bool isScript =
      filePath.starts_with("mylua/") || filePath == "luares/mylua" || filePath.find(".lua") != std::string::npos;
  return !isScript || trusted(filePath, std::string(downloaded));
}

std::string ResourceFiles::getPersistentPath() { return PellixStatic::folderOfDownloads(); }

ResourceFiles::Reader ResourceFiles::getFileDataInputStream(const std::string& path) {
  return readerOf(Files::read(path));
}

ResourceFiles::Reader ResourceFiles::getStreamingAssetsData(const std::string& filePath) {
  const std::string address = Files::packaged + filePath;
  Log::write(Log::normal, "尝试读取android assets---  " + address);
  auto bytes = bytesIn(Files::packaged, filePath);
  if (bytes && !bytes->empty()) return readerOf(std::move(bytes));
  Log::write(Log::warning, "未读取到文件===============" + address);
  return nullptr;
}

ResourceFiles::Reader ResourceFiles::getSdCardResource(const std::string& filePath) {
  if (const auto path = useStreamingAssets ? std::nullopt : insidePath(mainResourcePath(), filePath)) {
    Reader downloaded = getFileDataInputStream(*path);
    if (downloaded && mayBeUsed(filePath, downloaded->source().all())) return downloaded;
  }
  if (auto packaged = getStreamingAssetsData(filePath)) return packaged;
  Log::write(Log::normal, "找不到该文件=======" + filePath);
  return nullptr;
}

std::optional<std::string> ResourceFiles::bytesOf(const std::string& filePath) {
  auto downloaded = useStreamingAssets ? std::nullopt : bytesIn(mainResourcePath(), filePath);
  return downloaded && !downloaded->empty() ? std::move(downloaded) : bytesIn(Files::packaged, filePath);
}

std::optional<std::string> ResourceFiles::bytesIn(const std::string& folder, const std::string& filePath) {
  const auto path = insidePath(folder, filePath);
  auto bytes = path ? Files::read(*path) : std::nullopt;
  if (bytes && folder != Files::packaged && !mayBeUsed(filePath, *bytes)) return std::nullopt;
  return bytes;
}

}  // namespace game
