/*
 * Splits the path of a game file into a folder index and a name, joins them again, and checks
 * entries from outside before they are used.
 */
#include "defs/reading/resource_check.h"

#include "common/installation.h"
#include "engine/core/log.h"
#include "engine/host/files.h"

namespace game {

static constexpr int kNoFolder = -1;

std::string ResCheckBean::pathOf(int type, const std::string& name) {
  return type == kNoFolder ? name : PellixStatic::rootType[type] + name;
}

// The folder is the text up to and including the first slash. If the folder table doesn't have it,
// the whole path becomes the name, so pathOf still gives back the same path.
Ref<ResCheckBean> ResCheckBean::ofPath(const std::string& path) {
  const auto file = make<ResCheckBean>();
  const std::string folder = path.substr(0, path.find('/') + 1);
  file->type = PellixStatic::rootType.indexOf(folder);
  file->name = file->type == kNoFolder ? path : path.substr(folder.size());
  file->needRestart = file->type != kNoFolder && PellixStatic::rootRestartFlag[file->type];
  return file;
}

bool ResCheckBean::isSound() const {
  // The type is tested here because pathOf uses it as an index without a check of its own.
  if (type >= kNoFolder && type < PellixStatic::rootType.size() && resLength >= 0 && resLength <= INT32_MAX)
    return insidePath("", name).has_value();
  Log::write(Log::error, "a file of no known folder, or of no possible size: " + name);
  return false;
}

}  // namespace game
