// A file opened as a source or a sink of bytes.
#pragma once
#include "wire/byte_stream.h"

namespace game {

class BinaryFile {
 public:
  // None when the file can't be opened; the log says why.
  std::unique_ptr<ByteSource> readBinaryFile(const std::string& path);
  // The file takes its new content when the sink is closed, whole or not at all; a failure then is thrown.
  std::unique_ptr<ByteSink> writeBinaryFile(const std::string& path);

  // for scripts
  static void saveByte2File(const std::string& databasePath, const std::string& databaseName, const Array<byte>& data);
};

}  // namespace game
