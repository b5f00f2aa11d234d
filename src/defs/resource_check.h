// The files that came with the game. An update compares them with those of the server.
#pragma once
#include "defs/cells.h"
#include "wire/pom_base_bean.h"

namespace game {

// A file of the game, with its checksum.
struct ResCheckBean : PomBaseBean {
  int id = 0;                     // row id
  std::string name;               // path of the file below its type folder (may contain further folders)
  int type = 0;                   // folder index of the folder table, -1 for the resource root itself
  std::string md5;                // checksum: Base64 of the MD5 digest of the file's bytes
  bool needRestart = false;       // a change of this file needs a restart of the app
  int64_t resLength = 0;          // file size in bytes
  int64_t fileWriteLastTime = 0;  // last write time of the local file in (version records only)
};

struct ResCheck {
  static constexpr bool wholeOrNothing = true;
  static inline Rows<ResCheckBean> datas;
};

}  // namespace game
