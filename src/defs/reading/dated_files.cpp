// Defined here, because the code for files (wire/) can't include the server's clock.
#include "defs/server_time.h"
#include "engine/host/files.h"
#include "wire/file_handler.h"

namespace game {

void FileHandler::writeBytesUseTime(const Array<byte>& data, bool isUseServerTime) const {
  if (write(data, false) && isUseServerTime) Files::setLastWrite(file, ServerTime::now());
}

}  // namespace game
