#include "engine/closed/file_access.h"

#include <algorithm>
#include <atomic>
#include <filesystem>
#include <map>

#include "engine/core/failure.h"

namespace game::FileAccess {

namespace fs = std::filesystem;

static std::atomic<bool> closed = false;  // other threads read files, too

static std::map<std::string, Kind>& opened() {  // by plain path
  static auto* all = new std::map<std::string, Kind>;
  return *all;
}

// Returns the path without "." and "..". A link may lead out of a folder, because only the player can have made it. But
// ".." after a link leads elsewhere than the text of the path tells, so such a path is resolved.
static std::string plain(const std::string& path) {
  const fs::path whole = fs::absolute(path);
  const bool leadsUp = std::ranges::find(whole, "..") != whole.end();
  std::error_code unknown;  // the result is empty then, which is closed
  std::string text = leadsUp ? fs::weakly_canonical(whole, unknown) : whole.lexically_normal();
  while (text.ends_with('/')) text.pop_back();
  return text;
}

void open(const std::string& path, Kind access) {
  if (closed) fail("no more files can be opened: " + path);
  if (path.empty()) return;
  opened()[plain(path)] = opened()[fs::weakly_canonical(path)] = access;  // the path may contain links
}

void close() { closed = !opened().empty(); }
bool isClosed() { return closed; }

static Kind accessTo(std::string path) {
  for (;; path.resize(path.rfind('/'))) {
    if (const auto found = opened().find(path); found != opened().end()) return found->second;
    if (path.empty()) return Kind::none;
  }
}

static bool hidesSomething(const std::string& folder) {
  return std::ranges::any_of(opened(), [&](const auto& inner) {
    return inner.second != Kind::write && inner.first.starts_with(folder + "/");
  });
}

static const std::string& check(const std::string& path, Kind wanted, bool asAWhole = false) {
  if (!closed || path.empty()) return path;
  const std::string file = plain(path);
  const bool isWhole = path.find('\0') == path.npos;  // the system would ignore what follows
  if (!isWhole || accessTo(file) < wanted || (asAWhole && hidesSomething(file)))
    fail("the game may not use this file: " + path);
  return path;
}

const std::string& toRead(const std::string& path) { return check(path, Kind::read); }
const std::string& toWrite(const std::string& path) { return check(path, Kind::write); }
const std::string& toRemove(const std::string& path) { return check(path, Kind::write, true); }

}  // namespace game::FileAccess
