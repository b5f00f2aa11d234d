#include "account/update/version_manager.h"

#include "account/ui_cover.h"
#include "device/jni_handler.h"
#include "engine/core/log.h"
#include "engine/host/files.h"
#include "engine/values/texts.h"
#include "text/lan.h"
#include "wire/java_reader.h"

namespace game {

// ---- one record. These methods are here because the code of the tables doesn't know the folders of the update.

void ResCheckBean::readBean(JavaReader& in) {
  id = in.readInt();
  name = in.readUTF(false);
  type = in.readInt();
  md5 = in.readUTF(false);
  needRestart = in.readBoolean();
  resLength = in.readLong();
  fileWriteLastTime = in.readLong();
}

void ResCheckBean::writeBean(JavaReader& out) {
  if (const std::string file = UICover::getSdPath(type, name); Files::exists(file))
    setFileWriteLastTime(Files::lastWrite(file));
  out.writeInt(id);
  out.writeUTF(name);
  out.writeInt(type);
  out.writeUTF(md5);
  out.writeBoolean(needRestart);
  out.writeLong(resLength);
  out.writeLong(fileWriteLastTime);
}

namespace VersionManager {

static std::string versionFile() { return root + filename; }

// ---- reading

static bool stillHolds(const ResCheckBean& record, bool mindsTime) {
  if (!record.isSound()) return false;
  const std::string file = UICover::getSdPath(record.type, record.name);
  if (!Files::exists(file)) return false;
  const int64_t written = Files::lastWrite(file);
  if (!mindsTime || record.isCorrenctFile(written)) return true;
  Log::write(Log::normal, filled("文件写入时间不一致======{0}    写入时间={1}   当前文件时间={2}", file,
                                 record.getFileWriteLastTime(), written));
  return false;
}

static void readRecords(bool mindsTime) {
  Log::write(Log::normal, "读取版本信息");
  const auto bytes = Files::read(versionFile());
  if (!bytes) return Log::write(Log::normal, "==============没有找到版本文件信息================");
  resBeans.clear();
  const bool isComplete = guarded("读取失败，清空数据 " + versionFile(), [&] {
    JavaReader file;
    file.setBinaryReader(ByteSource::over(*bytes));
    RESOURCE_VERSION = file.readInt();
    const int count = file.readInt();
    for (int i = 0; i < count; ++i) {
      const auto record = make<ResCheckBean>();
      record->readBean(file);
      if (stillHolds(*record, mindsTime)) resBeans.add(record);
    }
    Log::write(Log::normal, "版本信息读取成功   文件数量=" + std::to_string(count));
  });
  if (!isComplete) resBeans.clear();
}

void readData() { readRecords(true); }
void readData2() { readRecords(false); }

// ---- changing

void saveData() {
  RESOURCE_VERSION = JniHandler::getInstance()->getVersionCode();
  JavaReader file;
  file.initBinaryWrite();
  file.writeInt(RESOURCE_VERSION);
  file.writeInt(resBeans.size());
  for (const auto& record : resBeans) record->writeBean(file);
  if (Files::write(versionFile(), file.sink().all()))
    Log::write(Log::normal, "版本信息保存成功=========" + std::to_string(resBeans.size()));
}

void copyFinish(const ResCheckList& serverBeans) {
  resBeans.clear();
  for (const auto& bean : serverBeans) resBeans.add(bean->copy());
  saveData();
}

static int placeOf(const ResCheckBean& file) {
  for (int place = 0; place < resBeans.size(); ++place)
    if (resBeans[place]->type == file.type && resBeans[place]->name == file.name) return place;
  return -1;
}

void updateCheckBean(const Ref<ResCheckBean>& bean) {
  if (const int place = placeOf(*bean); place >= 0)
    resBeans[place] = bean->copy();
  else
    resBeans.add(bean);
  Log::write(Log::normal,
             filled("更新version文件中      type={0}    name={1}     md5={2}", bean->type, bean->name, bean->md5));
}

bool checkResBean(const Ref<ResCheckBean>& netBean) {
  const int place = placeOf(*netBean);
  return place >= 0 && resBeans[place]->md5 == netBean->md5;
}

}  // namespace VersionManager

}  // namespace game
