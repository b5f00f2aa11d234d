#include "common/file_limit.h"

#include <algorithm>

#include "engine/host/files.h"

namespace game {

void keepNewest(const std::string& folder, size_t most, const std::function<bool(const std::string&)>& isCopy) {
  std::vector<std::string> paths;
  for (const std::string& name : Files::list(folder)) paths.push_back(folder + name);
  if (isCopy) std::erase_if(paths, [&](const std::string& path) { return !isCopy(path); });
  if (paths.size() <= most) return;
  std::ranges::sort(paths, {}, Files::lastWrite);
  paths.resize(paths.size() - most);
  for (const std::string& path : paths) Files::remove(path);
}

}  // namespace game
