// The files that players fetch at their start: what `tools/publish` has put into the server's folder, and the tables,
// for both sides must go by the same ones.
#pragma once
#include <map>
#include <string>

#include "defs/reading/resource_check.h"

namespace game::server {

class Published {
 public:
  struct File {
    Ref<ResCheckBean> entry;
    std::string bytes;
  };

  explicit Published(const std::string& serversFolder) : folder(serversFolder + "resources/") {}

  const std::string folder;

  // By path. Read once and held, so that no download breaks when the next version is published.
  const std::map<std::string, File>& files();
  void loadTables() const;

 private:
  std::string placeOf(const std::string& path) const;  // the published copy, else the packaged one
  void add(const std::string& path);

  std::map<std::string, File> files_;
};

}  // namespace game::server
