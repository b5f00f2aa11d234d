// Which files the game holds in its downloaded copy: the file "version". With it a start needn't read them all.
#pragma once
#include "common/installation.h"
#include "model/beans/server.h"

namespace game {

namespace VersionManager {

inline constexpr auto& root = PellixStatic::mainResourcePath;
inline const std::string filename = "version";
inline int RESOURCE_VERSION = 0;  // of the game that wrote it
inline ResCheckList resBeans;

void readData();   // without the records of files that are gone, or were written since
void readData2();  // without those of files that are gone
void saveData();
void copyFinish(const ResCheckList& serverBeans);     // these are the records now; saves
void updateCheckBean(const Ref<ResCheckBean>& bean);  // doesn't save
bool checkResBean(const Ref<ResCheckBean>& netBean);  // the same file with the same checksum is among them
inline ResCheckList getResBeans() { return resBeans; }

}  // namespace VersionManager

// What a version of the game brings, in each language.
struct VersionsDescBean : ServerSettingBean {
  int version_id = 0;
  std::string version_desc, version_desc_tw, version_desc_en, version_desc_ja;
  bool visible = false;

  // for scripts
  std::string getVersionDesc(int language) const {
    return language == 1   ? version_desc_tw
           : language == 2 ? version_desc_en
           : language == 3 ? version_desc_ja
                           : version_desc;
  }
};

}  // namespace game
