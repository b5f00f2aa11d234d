#include "wire/binary_file.h"

#include "common/codecs.h"
#include "engine/core/log.h"
#include "engine/host/files.h"

namespace game {

class FileSink : public ByteSink {
 public:
  explicit FileSink(std::string path) : path_(std::move(path)) {}
  void close() override {
    if (!Files::write(path_, all())) fail(path_ + " can't be written");
  }

 private:
  std::string path_;
};

std::unique_ptr<ByteSource> BinaryFile::readBinaryFile(const std::string& path) {
  if (auto bytes = Files::read(path)) return std::make_unique<ByteSource>(std::move(*bytes));
  Log::write(Log::normal, "读取文件失败  原因为：" + path);
  return nullptr;
}

std::unique_ptr<ByteSink> BinaryFile::writeBinaryFile(const std::string& path) {
  return std::make_unique<FileSink>(path);
}

void BinaryFile::saveByte2File(const std::string& databasePath, const std::string& databaseName,
                               const Array<byte>& data) {
  const auto sink = BinaryFile().writeBinaryFile(databasePath + databaseName);
  sink->add(viewOf(data));
  guarded("写入文件失败  原因为：", [&] { sink->close(); });
}

}  // namespace game
