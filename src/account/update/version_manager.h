// Records of all files in the game's downloaded copy. They are kept in the file "version", so that the game needn't
// read all files at each start.
#pragma once
#include "common/installation.h"
#include "model/beans/server.h"

namespace game {

namespace VersionManager {

inline constexpr auto& root = PellixStatic::mainResourcePath;
inline const std::string filename = "version";
inline int RESOURCE_VERSION = 0;  // version of the game that wrote the records
inline ResCheckList resBeans;

void readData();   // leaves out records of files that are missing, or were changed since
void readData2();  // leaves out only records of missing files
void saveData();
void copyFinish(const ResCheckList& serverBeans);     // replaces all records by these, and saves them
void updateCheckBean(const Ref<ResCheckBean>& bean);  // changes the record without saving it
bool checkResBean(const Ref<ResCheckBean>& netBean);  // whether there is a record of this file with the same checksum
inline ResCheckList getResBeans() { return resBeans; }

}  // namespace VersionManager

// What is new in a version of the game, in each language.
struct VersionsDescBean : ServerSettingBean {
  int version_id = 0;
  std::string version_desc, version_desc_tw, version_desc_en, version_desc_ja;
  bool visible = false;

  // for scripts
  std::string getVersionDesc(int language) const {
    switch (language) {
      case 1: return version_desc_tw;
      case 2: return version_desc_en;
      case 3: return version_desc_ja;
      default: return version_desc;
    }
  }
};

}  // namespace game
