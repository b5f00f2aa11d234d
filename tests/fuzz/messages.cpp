// Whatever bytes arrive: no crash, no endless work. The log tells of each damaged record: run with -close_fd_mask=2.
#include "net/frame.h"
#include "net/message_process.h"

extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size) {
  using namespace game;
  const std::string_view bytes(reinterpret_cast<const char*>(data), size);
  try {
    JavaReader stream;
    stream.setBinaryReader(ByteSource::over(bytes));
    MessageProcess::arrayToResponse(stream);
    FrameCutter cutter;
    cutter.add(bytes);
    while (const auto frame = cutter.next()) unpackFrame(*frame);
  } catch (const Failure&) {
  }
  freeUnheldRecords();
  return 0;
}
