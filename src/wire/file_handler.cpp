#include "wire/file_handler.h"

#include "common/codecs.h"
#include "engine/core/log.h"
#include "engine/host/files.h"
#include "wire/resource_files.h"

namespace game {

static std::string folderOf(const std::string& file) {
  const size_t slash = file.rfind('/');
  return slash == file.npos ? "./" : file.substr(0, slash + 1);
}

bool FileHandler::exist() const { return Files::exists(file); }

void FileHandler::create() const {
  if (!exist()) Files::makeFolders(folderOf(file));
}

void FileHandler::delect() const {
  if (exist()) Files::remove(file);
}

Array<byte> FileHandler::getData() const {
  const auto bytes = Files::read(file);
  if (!bytes) Log::write(Log::normal, "读取失败=" + file);
  return asBytes(bytes ? *bytes : "");
}

bool FileHandler::write(const Array<byte>& data, bool isAppend) const {
  if (!isAppend && Files::isFolder(folderOf(file))) return Files::write(file, viewOf(data));
  if (isAppend && Files::append(file, viewOf(data))) return true;
  Log::write(Log::error, file + "\ncan't be written");
  return false;
}

bool FileHandler::writeByte(const std::string& path, const Array<byte>& data, bool isAppend) {
  const FileHandler handler(path);
  handler.create();
  return handler.write(data, isAppend);
}

void FileHandler::copyByStreamingAssets(const std::string& srcPath, const std::string& dstPath) {
  if (const auto source = ResourceFiles::getStreamingAssetsData(srcPath))
    writeByte(dstPath, source->toByteArrayBR(), false);
}

void FileHandler::copyByFile(const std::string& srcPath, const std::string& dstPath) {
  if (const auto source = ResourceFiles::getFileDataInputStream(srcPath))
    writeByte(dstPath, source->toByteArrayBR(), false);
}

bool FileHandler::isPlainName(std::string_view name) {
  constexpr size_t longest = 200;
  const auto isPlain = [](char c) {
    return (c >= '0' && c <= '9') || (c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z') || c == '_' || c == '-' ||
           c == '.';
  };
  return !name.empty() && name.size() <= longest && name[0] != '.' && std::ranges::all_of(name, isPlain);
}

}  // namespace game
