// A small record in a file of its own on this device.
#pragma once
#include "common/installation.h"
#include "wire/file_handler.h"
#include "wire/java_reader.h"

namespace game {

// Put all values, then store them once; the next store needs a new object. The file doesn't say whether a checksum
// follows the values, so writer and reader must agree.
class DataBase {
 public:
  static constexpr int kChecksumLength = 16;

  DataBase(const std::string& path, const std::string& name);  // the folder ends in "/"
  void setAntiCrack(bool on) { anti = on; }                    // adds an MD5 checksum at the end

  // ---- putting values
  // If a value can't be written, this is logged and storeRec() stores nothing: all that follows would be read wrongly.
  void putInt(int value) { dou.writeInt(value); }
  void putLong(int64_t value) { dou.writeLong(value); }
  void putFloat(float value) { dou.writeFloat(value); }
  void putShort(int value) { dou.writeShort(int16_t(value)); }
  void putByte(int value) { dou.writeByte(byte(value)); }
  void putBool(bool value) { dou.writeBoolean(value); }
  void putChar(char16_t value);
  void putUTF(const std::string& value);
  void putByteArray(const Array<byte>& data) { dou.write(data); }  // without its length

  // ---- the same by the names that streams use
  void writeInt(int value) { putInt(value); }
  void writeLong(int64_t value) { putLong(value); }
  void writeFloat(float value) { putFloat(value); }
  void writeShort(int value) { putShort(value); }
  void writeByte(int value) { putByte(value); }
  void writeBoolean(bool value) { putBool(value); }
  void writeChar(char16_t value) { putChar(value); }
  void writeUTF(const std::string& value) { putUTF(value); }
  void writeByte(const Array<byte>& data) { putByteArray(data); }

  // ---- the file
  void storeRec();  // writes all of it or leaves the old file; logs which
  bool exists() const { return file().exist(); }
  void delete_() const { file().delect(); }  // for scripts

  Array<byte> getRec() const;  // the whole file; empty if there is none
  JavaReader getDataInputStream() const;
  bool isLegal() const;  // whether the checksum is right, or none is expected
  static bool isLegal(const Array<byte>& record);
  Array<byte> getCrackedRec() const;         // without its checksum, if that is right
  JavaReader getCrackedInputStream() const;  // for scripts

 private:
  FileHandler file() const { return FileHandler(databasePath + databaseName); }

  std::string databasePath;
  std::string databaseName;
  JavaReader dou;
  bool anti = false;
  bool isComplete_ = true;
};

}  // namespace game
