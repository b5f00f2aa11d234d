// Reads and writes big-endian values in an array, at a position that moves on.
#pragma once
#include "engine/core/core.h"

namespace game {

// Its texts differ from those of `JavaReader`: they are written by UTF-16 units, and the character 0 takes two bytes.
// Reading past the end throws; writing makes room.
class ByteArray : public Record {
 public:
  static constexpr int DEFAULT_SIZE = 16;
  static constexpr int BOOLEAN_SIZE = 1, BYTE_SIZE = 1, CHAR_SIZE = 2, SHORT_SIZE = 2, INT_SIZE = 4, FLOAT_SIZE = 4,
                       LONG_SIZE = 8;  // some for scripts

  ByteArray() = default;                                     // without a buffer, like a closed one
  explicit ByteArray(const Array<byte>& src) : data(src) {}  // uses this very array until it must grow
  explicit ByteArray(int size) : data(Array<byte>(DEFAULT_SIZE)) {}

  // ---- the buffer
  int size() const;  // of the whole array, not only of what was written
  int length() const { return size(); }
  void resetPosition() { currentPos = 0; }
  void end() { resetPosition(); }
  void close() { data = nullptr; }
  Array<byte> toArray() const;  // for scripts; all before the position
  Array<byte> subArray(int start, int end) const;
  std::string toString() const { return "ByteArray" + std::to_string(currentPos); }

  // ---- reading
  bool readBoolean() { return readByte() != 0; }
  byte readByte();
  int readUnsignedByte() { return readByte(); }          // for scripts
  char16_t readChar() { return char16_t(readShort()); }  // for scripts
  int16_t readShort();
  int readInt();
  int64_t readLong();
  float readFloat();
  std::string readUTF();                  // empty if the buffer ends inside it
  Array<byte> readByteArray(int length);  // the rest if `length` is -1 or too large
  // These two don't move the position.
  Array<byte> readByteArray() const { return subArray(0, currentPos); }
  Array<byte> readByteArray(int off, int length) const;

  // ---- writing
  void writeBoolean(bool value) { writeByte(value); }
  void writeByte(int value);
  void writeChar(char16_t value) { writeShort(value); }
  void writeShort(int value);
  void writeInt(int value);
  void writeLong(int64_t value);
  void writeUTF(const std::string& str) { writeByteArray(getByteArrFromUTF(str)); }
  void writeByteArray(const Array<byte>& src);
  void append(const Array<byte>& bytes) { writeByteArray(bytes); }

  // Begins with the length in two bytes; throws if the text is too long for that.
  static Array<byte> getByteArrFromUTF(const std::string& str);
  static Array<int> bytesToInts(const Array<byte>& bytes);  // for scripts; null if there are fewer than four bytes
  static Array<byte> intsToBytes(const Array<int>& ints);   // for scripts

  int currentPos = 0;

 private:
  Array<byte> data = nullptr;
};

// A second name for ByteArray, which old scripts use.
struct JavaByteArray : ByteArray {
  JavaByteArray() = default;  // repeated here, because scripts don't see inherited constructors
  explicit JavaByteArray(const Array<byte>& src) : ByteArray(src) {}
  explicit JavaByteArray(int size) : ByteArray(size) {}
};

}  // namespace game
