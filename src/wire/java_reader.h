// The binary stream for tables, records, messages and animations: big-endian numbers, texts with a 16-bit length, raw
// bytes. Only one thread at a time may use it.
#pragma once
#include <memory>
#include <string>

#include "wire/binary_file.h"
#include "wire/byte_stream.h"

namespace game {

class JavaReader {
 public:
  std::unique_ptr<ByteSource> br;
  std::unique_ptr<ByteSink> bw;
  int readTimes = 0;  // read operations since the last reset; they count the columns of a table's row

  // Changes every text that is read with `converts`. Null: texts stay as they are.
  static inline std::string (*convertText)(std::string) = nullptr;

  // ---- source and sink
  void setBinaryReader(std::unique_ptr<ByteSource> source) { br = std::move(source); }
  void setBinaryWriter(std::unique_ptr<ByteSink> sink) { bw = std::move(sink); }
  void initBinaryReader() { br = std::make_unique<ByteSource>(); }
  void initBinaryWrite() { bw = std::make_unique<ByteSink>(); }
  bool loadPath(const std::string& path);  // for scripts
  int available() const { return int(source().left()); }
  void resetReadTimes() { readTimes = 0; }
  void flush() { sink(); }
  Array<byte> toByteArray() const;
  Array<byte> toByteArrayBR() const;
  std::string toString() const;
  void close() { release(); }
  void release();

  // ---- reading; each call counts once
  byte readByte() { return read<byte>(); }
  bool readBoolean() { return read<byte>() != 0; }
  int16_t readShort() { return read<int16_t>(); }
  int readInt() { return read<int>(); }
  int64_t readLong() { return read<int64_t>(); }
  float readFloat() { return read<float>(); }
  double readDouble() { return read<double>(); }
  char16_t readChar() { return char16_t(read<int16_t>()); }  // for scripts
  std::string readUTF(bool converts);
  Array<byte> readBytes(int len);  // fewer if fewer are left
  Array<byte> read(Array<byte> value) { return read(value, 0, value.size()); }
  Array<byte> read(Array<byte> value, int start, int length);
  Array<byte> readFully(Array<byte> value) { return read(value); }  // for scripts

  // ---- writing
  void writeBoolean(bool value) { put(byte(value)); }
  void writeByte(byte value) { put(value); }
  void writeShort(int16_t value) { put(value); }
  void writeInt(int value) { put(value); }
  void writeLong(int64_t value) { put(value); }
  void writeFloat(float value) { put(value); }
  void writeDouble(double value) { put(value); }  // for scripts
  void writeChar(char16_t c);                     // as UTF-8, which readChar() can't read
  void writeUTF(const std::string& value);
  void write(byte value) { put(value); }
  void write(const Array<byte>& bytes);

  // ---- for encodings that work on the bytes themselves
  ByteSource& source() const {
    if (!br) notAttached();
    return *br;
  }
  ByteSink& sink() const {
    if (!bw) notAttached();
    return *bw;
  }
  int nesting = 0;              // how many records deep the reading is
  bool isPositionLost = false;  // the last record ended with a failure, so the position can't be trusted
  int damagedRecords = 0;       // inner records that could not be read
  bool hasErrors = false;       // some record was incomplete, or had a value that doesn't fit its field
  // How many more records and list elements may be read: an empty record takes 8 bytes here, but hundreds in memory.
  int recordsLeft = 200'000;
  bool wasReadWhole() const { return !hasErrors && available() == 0; }

 private:
  [[noreturn]] static void notAttached();

  template <class T>
  T read() {
    ++readTimes;
    return fromBigEndian<T>(source().take(sizeof(T)).data());
  }
  template <class T>
  void put(T value) {
    toBigEndian(sink().add(sizeof(T)), value);
  }
};

namespace DovBase64 {
void decode(const std::string& text, JavaReader& out);
}

namespace IOUtils {
int turnInt(int value);  // for scripts; its four bytes in reverse order
}

}  // namespace game
