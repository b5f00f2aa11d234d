#include "wire/data_base.h"

#include <openssl/evp.h>

#include "engine/core/log.h"
#include "engine/values/texts.h"

namespace game {

// The sum is taken of the record read as a text.
static std::string checksumOf(std::string_view record) {
  const std::string text = repaired(record);
  unsigned char digest[EVP_MAX_MD_SIZE];
  unsigned size = 0;
  EVP_Digest(text.data(), text.size(), digest, &size, EVP_md5(), nullptr);
  return {reinterpret_cast<char*>(digest), size};
}

DataBase::DataBase(const std::string& path, const std::string& name) : databasePath(path), databaseName(name) {
  dou.initBinaryWrite();
}

void DataBase::storeRec() {
  if (anti) dou.sink().add(checksumOf(dou.sink().all()));
  const std::string file = databasePath + databaseName;
  const bool stored = Files::makeFolders(databasePath) && Files::write(file, dou.sink().all());
  Log::write(stored ? Log::normal : Log::error,
             "dov-engineDatabase store to " + file + (stored ? " successful!" : " failed!"));
}

JavaReader DataBase::getDataInputStream() const {
  JavaReader in;
  in.setBinaryReader(std::make_unique<ByteSource>(Files::read(databasePath + databaseName).value_or("")));
  return in;
}

}  // namespace game
