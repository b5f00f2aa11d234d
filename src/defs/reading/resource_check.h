// The list of files that the first update copies out of the package, so that they can be compared with the server's.
// These files are the tables.
#pragma once
#include "defs/reading/cells.h"
#include "wire/pom_base_bean.h"

namespace game {

// A file of the game, with its checksum.
struct ResCheckBean : PomBaseBean {
  int id = 0;
  std::string name;               // path of the file below its type folder (may contain further folders)
  int type = 0;                   // folder index of the folder table, -1 for the resource root itself
  std::string md5;                // checksum: Base64 of the MD5 digest of the file's bytes
  bool needRestart = false;       // a change of this file needs a restart of the app
  int64_t resLength = 0;          // file size in bytes
  int64_t fileWriteLastTime = 0;  // when the downloaded copy was written, in epoch ms; only used in the version records

  static constexpr int longestPart = 100'000;                    // bytes in one part of a download
  static std::string pathOf(int type, const std::string& name);  // the path below a resource folder
  static Ref<ResCheckBean> ofPath(const std::string& path);      // the reverse of pathOf()
  std::string path() const { return pathOf(type, name); }
  // For a file from outside: whether it stays in its folder and has a possible size. If not, this is logged.
  bool isSound() const;

  Ref<ResCheckBean> copy() const { return make<ResCheckBean>(*this); }
  bool isCorrenctFile(int64_t curWriteTime) const { return curWriteTime == fileWriteLastTime; }
  void setFileWriteLastTime(int64_t time) { fileWriteLastTime = time; }
  int64_t getFileWriteLastTime() const { return fileWriteLastTime; }

  // ---- in the version file
  void readBean(JavaReader& in);
  void writeBean(JavaReader& out);  // with the present time stamp of its file
};
using ResCheckList = Rows<ResCheckBean>;

struct ResCheck {
  static constexpr bool wholeOrNothing = true;
  static inline Rows<ResCheckBean> datas;
};

}  // namespace game
