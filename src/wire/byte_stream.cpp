#include "wire/byte_stream.h"

namespace game {

void endOfData(size_t wanted, size_t left) {
  fail("end of data: " + std::to_string(wanted) + " bytes wanted, " + std::to_string(left) + " left");
}

void ByteSink::grow(size_t count) {
  if (count > PTRDIFF_MAX - length_) throw std::bad_alloc();
  const size_t room = std::max(length_ + count, std::max<size_t>(room_ * 2, 256));
  void* bigger = std::realloc(data_, room);
  if (!bigger) throw std::bad_alloc();
  data_ = static_cast<char*>(bigger);
  room_ = room;
}

}  // namespace game
