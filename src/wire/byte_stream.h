// Sources and sinks of bytes, in memory or for a whole file.
#pragma once
#include <cstdlib>
#include <cstring>
#include <memory>
#include <string>
#include <string_view>

#include "engine/core/core.h"

namespace game {

[[noreturn]] void endOfData(size_t wanted, size_t left);

class ByteSource {
 public:
  explicit ByteSource(std::string bytes = "") : owned_(std::move(bytes)), data_(owned_) {}
  ByteSource(const ByteSource&) = delete;
  ByteSource& operator=(const ByteSource&) = delete;

  // Reads the bytes without copying them, so their owner must keep them.
  static std::unique_ptr<ByteSource> over(std::string_view bytes) {
    auto source = std::make_unique<ByteSource>();
    source->data_ = bytes;
    return source;
  }

  size_t length() const { return data_.size(); }
  size_t position() const { return position_; }
  size_t left() const { return data_.size() - position_; }
  void seek(size_t position) { position_ = std::min(position, data_.size()); }
  std::string_view all() const { return data_; }
  std::string_view rest() const { return data_.substr(position_); }

  // Returns the next bytes without copying them; throws if there are fewer.
  std::string_view take(size_t count) {
    if (count > left()) endOfData(count, left());
    const std::string_view taken = data_.substr(position_, count);
    position_ += count;
    return taken;
  }

 private:
  std::string owned_;
  std::string_view data_;
  size_t position_ = 0;
};

class ByteSink {
 public:
  ByteSink() = default;
  virtual ~ByteSink() { std::free(data_); }
  ByteSink(const ByteSink&) = delete;
  ByteSink& operator=(const ByteSink&) = delete;

  size_t length() const { return length_; }
  std::string_view all() const { return {data_, length_}; }

  // Adds this many bytes at the end, which the caller must fill.
  char* add(size_t count) {
    if (count > room_ - length_) grow(count);
    char* at = data_ + length_;
    length_ += count;
    return at;
  }
  void add(std::string_view bytes) {
    if (!bytes.empty()) std::memcpy(add(bytes.size()), bytes.data(), bytes.size());
  }
  // Returns bytes that were added before, e.g. to fill in a length once it is known.
  char* at(size_t position, size_t count) {
    if (position > length_ || count > length_ - position) endOfData(position + count, length_);
    return data_ + position;
  }
  void cut(size_t length) { length_ = std::min(length, length_); }

  // Writes the bytes to their destination. A sink for a file that is destroyed without this leaves the file as it was.
  virtual void close() {}

 private:
  void grow(size_t count);

  char* data_ = nullptr;
  size_t length_ = 0;
  size_t room_ = 0;
};

// Most significant byte first, as everywhere in the game's formats.
template <class T>
T fromBigEndian(const char* at) {
  if constexpr (sizeof(T) == 1) {
    return T(*at);
  } else {
    using Bits = std::conditional_t<sizeof(T) == 2, uint16_t, std::conditional_t<sizeof(T) == 4, uint32_t, uint64_t>>;
    Bits bits;
    std::memcpy(&bits, at, sizeof bits);
    if constexpr (sizeof(T) == 2) bits = __builtin_bswap16(bits);
    if constexpr (sizeof(T) == 4) bits = __builtin_bswap32(bits);
    if constexpr (sizeof(T) == 8) bits = __builtin_bswap64(bits);
    return __builtin_bit_cast(T, bits);
  }
}

template <class T>
void toBigEndian(char* at, T value) {
  char bytes[sizeof(T)];
  std::memcpy(bytes, &value, sizeof(T));
  const T turned = fromBigEndian<T>(bytes);
  std::memcpy(at, &turned, sizeof(T));
}

}  // namespace game
