// The files that games download when they start: what `tools/publish` has put into the server's folder, and the tables,
// because game and server must use the same ones.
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

  // By path. The files are read once and kept in memory, so that running downloads don't break when the next version is
  // published.
  const std::map<std::string, File>& files();
  void loadTables() const;
  std::string tables();  // identifies the contents of all design tables

 private:
  std::string placeOf(const std::string& path) const;  // path of the published copy, or else of the packaged one
  void add(const std::string& path);

  std::map<std::string, File> files_;
};

}  // namespace game::server
