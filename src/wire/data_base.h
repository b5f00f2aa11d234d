// One small record in one file of this device.
#pragma once
#include "common/installation.h"
#include "wire/file_handler.h"
#include "wire/java_reader.h"

namespace game {

// Values are put one after the other and stored at once; a store takes a new object. The file doesn't say whether a
// checksum follows them: writer and reader must agree.
class DataBase {
 public:
  static constexpr int kChecksumLength = 16;

  DataBase(const std::string& path, const std::string& name);  // the folder ends in "/"
  void setAntiCrack(bool on) { anti = on; }                    // the record is followed by its MD5

  // ---- putting. What can't be put is logged, and the record is never stored: it would read wrongly from there on
  void putInt(int value) { dou.writeInt(value); }
  void putLong(int64_t value) { dou.writeLong(value); }
  void putFloat(float value) { dou.writeFloat(value); }
  void putShort(int value) { dou.writeShort(int16_t(value)); }
  void putByte(int value) { dou.writeByte(byte(value)); }
  void putBool(bool value) { dou.writeBoolean(value); }
  void putChar(char16_t value);
  void putUTF(const std::string& value);
  void putByteArray(const Array<byte>& data) { dou.write(data); }  // without a length

  // ---- the same, as a stream calls them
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
  void storeRec();  // whole, or the old file stays; the log says which
  bool exists() const { return file().exist(); }
  void delete_() const { file().delect(); }  // for scripts

  Array<byte> getRec() const;  // all of it; empty if there is none
  JavaReader getDataInputStream() const;
  bool isLegal() const;  // the checksum fits, or none is asked for
  static bool isLegal(const Array<byte>& record);
  Array<byte> getCrackedRec() const;         // without a checksum that fits
  JavaReader getCrackedInputStream() const;  // for scripts

 private:
  FileHandler file() const { return FileHandler(databasePath + databaseName); }

  std::string databasePath;
  std::string databaseName;
  JavaReader dou;
  bool anti = false;
  bool whole_ = true;
};

}  // namespace game
