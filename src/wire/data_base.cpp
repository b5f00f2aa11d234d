#include "wire/data_base.h"

#include "common/codecs.h"
#include "engine/core/log.h"
#include "engine/values/texts.h"

namespace game {

// Returns a record's checksum. It is computed as for a text, so broken UTF-8 is replaced first.
static Array<byte> sumOfRecord(std::string_view record) { return DovMD5::getMD5(repaired(record)); }

static std::string_view beforeChecksum(const Array<byte>& record) {
  return viewOf(record).substr(0, size_t(record.size() - DataBase::kChecksumLength));
}

static JavaReader streamOver(const Array<byte>& bytes) {
  JavaReader in;
  in.setBinaryReader(std::make_unique<ByteSource>(std::string(viewOf(bytes))));
  return in;
}

DataBase::DataBase(const std::string& path, const std::string& name) : databasePath(path), databaseName(name) {
  dou.initBinaryWrite();
}

void DataBase::putChar(char16_t value) {
  isComplete_ &= guarded(databaseName, [&] { dou.writeChar(value); });
}

void DataBase::putUTF(const std::string& value) {
  isComplete_ &= guarded(databaseName, [&] { dou.writeUTF(value); });
}

void DataBase::storeRec() {
  if (anti) dou.write(sumOfRecord(dou.sink().all()));
  const std::string path = file().file;
  const bool stored = isComplete_ && FileHandler::writeByte(path, dou.toByteArray(), false);
  Log::write(Log::normal, "dov-engineDatabase store to " + path + (stored ? " successful!" : " failed!"));
}

Array<byte> DataBase::getRec() const {
  file().create();
  return file().getData();
}

JavaReader DataBase::getDataInputStream() const { return streamOver(getRec()); }

bool DataBase::isLegal() const { return !anti || isLegal(getRec()); }

bool DataBase::isLegal(const Array<byte>& record) {
  if (record.size() >= kChecksumLength) return viewOf(record).ends_with(viewOf(sumOfRecord(beforeChecksum(record))));
  if (!record.isNull()) Log::write(Log::normal, "a record too short for its checksum");
  return false;
}

Array<byte> DataBase::getCrackedRec() const {
  const Array<byte> rec = getRec();
  return anti && isLegal(rec) ? asBytes(beforeChecksum(rec)) : rec;
}

JavaReader DataBase::getCrackedInputStream() const { return streamOver(getCrackedRec()); }

}  // namespace game
