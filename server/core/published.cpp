#include "server/core/published.h"

#include <filesystem>

#include "common/installation.h"
#include "defs/tables.h"
#include "engine/host/files.h"
#include "net/checksum.h"
#include "wire/binary_file.h"

namespace game::server {

std::string Published::placeOf(const std::string& path) const {
  return (Files::exists(folder + path) ? folder : Files::packaged) + path;
}

void Published::loadTables() const {
  loadAllTables([copy = *this](const std::string& path) { return BinaryFile().readBinaryFile(copy.placeOf(path)); });
}

void Published::add(const std::string& path) {
  auto bytes = files_.contains(path) ? std::nullopt : Files::read(placeOf(path));
  if (!bytes) return;
  const auto entry = ResCheckBean::ofPath(path);
  entry->id = int(files_.size());
  entry->md5 = checksumOf(*bytes);
  entry->resLength = std::ssize(*bytes);
  files_[path] = {entry, *std::move(bytes)};
}

const std::map<std::string, Published::File>& Published::files() {
  if (!files_.empty()) return files_;
  for (const DesignTable& table : allTables())
    // All tables except `ResCheck`: it describes the files of one package, and is useful only there.
    if (&table.owner() != &classOf<ResCheck>()) add(table.path());
  std::error_code none;
  for (const auto& found : std::filesystem::recursive_directory_iterator(folder, none))
    add(found.path().lexically_relative(folder));
  return files_;
}

std::string Published::tables() {
  std::string checksums;
  for (const auto& [path, file] : files())
    if (path.starts_with(PellixStatic::defRoot)) checksums += file.entry->md5;
  return checksumOf(checksums);
}

}  // namespace game::server
