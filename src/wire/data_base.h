// One small record in one file of this device.
#pragma once
#include "common/installation.h"
#include "engine/host/files.h"
#include "wire/java_reader.h"

namespace game {

// Values are put one after the other and stored at once; a store takes a new object.
class DataBase {
 public:
  DataBase(const std::string& path, const std::string& name);  // the folder ends in "/"
  void setAntiCrack(bool on) { anti = on; }                    // the record is followed by its MD5

  void putInt(int value) { dou.writeInt(value); }
  void putUTF(const std::string& value) { dou.writeUTF(value); }
  void storeRec();  // whole, or the old file stays; the log says which

  bool exists() const { return Files::exists(databasePath + databaseName); }
  JavaReader getDataInputStream() const;  // over the whole file, with its checksum; empty if there is none

 private:
  std::string databasePath;
  std::string databaseName;
  JavaReader dou;
  bool anti = false;
};

}  // namespace game
