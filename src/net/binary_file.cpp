#include "net/binary_file.h"

#include <cerrno>
#include <cstdio>
#include <filesystem>

#include "engine/core/log.h"

namespace game {

namespace {

struct CloseFile {
  void operator()(FILE* file) const { std::fclose(file); }
};
using OpenFile = std::unique_ptr<FILE, CloseFile>;

OpenFile openFile(const std::string& path, const char* how) {
  OpenFile file(std::fopen(path.c_str(), how));
  if (!file) fail(path + ": " + std::strerror(errno));
  return file;
}

// Written beside the old file, which stays whole until the new one is.
class FileSink : public ByteSink {
 public:
  explicit FileSink(std::string path) : path_(std::move(path)) { openFile(beside(), "wb"); }
  ~FileSink() override { std::remove(beside().c_str()); }

  void close() override {
    {
      const OpenFile file = openFile(beside(), "wb");
      const bool written = std::fwrite(all().data(), 1, length(), file.get()) == length();
      if (!written || std::fflush(file.get()) != 0) fail(path_ + ": " + std::strerror(errno));
    }
    std::filesystem::rename(beside(), path_);
  }

 private:
  std::string beside() const { return path_ + ".new"; }

  std::string path_;
};

}  // namespace

std::unique_ptr<ByteSource> BinaryFile::readBinaryFile(const std::string& path) {
  try {
    const OpenFile file = openFile(path, "rb");
    std::string bytes(std::filesystem::file_size(path), '\0');
    bytes.resize(std::fread(bytes.data(), 1, bytes.size(), file.get()));
    return std::make_unique<ByteSource>(std::move(bytes));
  } catch (const std::exception& failure) {
    Log::write(Log::normal, "读取文件失败  原因为：" + path + "\n" + failure.what());
    return nullptr;
  }
}

std::unique_ptr<ByteSink> BinaryFile::writeBinaryFile(const std::string& path) {
  try {
    return std::make_unique<FileSink>(path);
  } catch (const std::exception& failure) {
    Log::write(Log::normal, std::string("写入文件失败  原因为：") + failure.what());
    return nullptr;
  }
}

}  // namespace game
