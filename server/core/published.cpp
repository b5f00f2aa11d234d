#include "server/core/published.h"

#include <filesystem>

#include "common/installation.h"
#include "defs/tables.h"
#include "engine/host/files.h"
#include "net/checksum.h"
#include "wire/byte_stream.h"

namespace game::server {

// Appends the rows of another table, unless its columns are different. A table begins with the count and the kinds of
// its columns; then come the count of rows, and the rows. An equal table stays as it is: games that have it needn't
// download it.
static void addRows(std::string& table, const std::string& other) {
  if (table == other) return;
  const size_t head = sizeof(int) + size_t(fromBigEndian<int>(other.data())), rows = head + sizeof(int);
  if (table.size() < rows || !other.starts_with(table.substr(0, head))) return;
  toBigEndian(&table[head], fromBigEndian<int>(&table[head]) + fromBigEndian<int>(&other[head]));
  table += other.substr(rows);
}

// The published table `Global` can be older than the program, and lack new values. So the program's own rows follow. If
// both have a value, the published one counts, because it comes first.
std::optional<std::string> Published::read(const std::string& path) const {
  auto published = Files::read(folder + path);
  if (!published) return Files::read(Files::packaged + path);
  if (path == PellixStatic::defRoot + "Global.bin") addRows(*published, Files::read(Files::packaged + path).value());
  return published;
}

void Published::loadTables() const {
  loadAllTables([copy = *this](const std::string& path) {
    auto bytes = copy.read(path);
    return bytes ? std::make_unique<ByteSource>(*std::move(bytes)) : nullptr;
  });
}

void Published::add(const std::string& path) {
  auto bytes = files_.contains(path) ? std::nullopt : read(path);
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
