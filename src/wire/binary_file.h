// Opens a file as a source or a sink of bytes.
#pragma once
#include "wire/byte_stream.h"

namespace game {

class BinaryFile {
 public:
  // Null if the file can't be opened, which is logged.
  std::unique_ptr<ByteSource> readBinaryFile(const std::string& path);
  // The file gets its new content when the sink is closed: all of it, or nothing and an exception.
  std::unique_ptr<ByteSink> writeBinaryFile(const std::string& path);

  // for scripts
  static void saveByte2File(const std::string& databasePath, const std::string& databaseName, const Array<byte>& data);
};

}  // namespace game
