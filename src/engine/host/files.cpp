#include "engine/host/files.h"

#include <fcntl.h>
#include <sys/file.h>
#include <sys/stat.h>
#include <unistd.h>

#include <algorithm>
#include <cerrno>
#include <chrono>
#include <filesystem>
#include <fstream>
#include <sstream>

#include "engine/closed/file_access.h"
#include "engine/core/log.h"

namespace game {

namespace fs = std::filesystem;

// The folder beside the program's file, wherever the game is started from.
static std::string contentFolder() {
  std::error_code none;
  const auto program = std::filesystem::read_symlink("/proc/self/exe", none);
  return none ? "content/" : (program.parent_path() / "content/").string();
}
std::string Files::packaged = contentFolder();
std::string Files::data = "data/";

bool Files::exists(const std::string& path) {
  std::error_code error;
  return fs::is_regular_file(FileAccess::toRead(path), error);
}
bool Files::isFolder(const std::string& path) {
  std::error_code error;
  return fs::is_directory(FileAccess::toRead(path), error);
}
int64_t Files::size(const std::string& path) {
  std::error_code error;
  const auto size = fs::file_size(FileAccess::toRead(path), error);
  return error ? -1 : int64_t(size);
}

std::optional<std::string> Files::read(const std::string& path) {
  // O_NONBLOCK: doesn't wait for the other end of a pipe.
  const int file = open(FileAccess::toRead(path).c_str(), O_RDONLY | O_CLOEXEC | O_NONBLOCK);
  if (file < 0) return std::nullopt;
  std::optional<std::string> bytes;
  if (struct stat facts{}; fstat(file, &facts) == 0 && S_ISREG(facts.st_mode)) {
    bytes.emplace(size_t(facts.st_size), '\0');
    for (size_t done = 0; bytes && done < bytes->size();) {
      const ssize_t count = ::read(file, bytes->data() + done, bytes->size() - done);
      if (count > 0)
        done += size_t(count);
      else
        bytes.reset();
    }
  }
  close(file);
  return bytes;
}

static bool logIfFailed(const char* what, const std::string& path, const std::error_code& error) {
  if (error) Log::write(Log::error, std::string(what) + " " + path + ": " + error.message());
  return !error;
}

static bool makeFolder(const std::string& path) {
  if (path.empty()) return true;
  std::error_code error;
  fs::create_directories(path, error);
  return logIfFailed("can't make the folder", path, error);
}
bool Files::makeFolders(const std::string& path) { return isFolder(path) || makeFolder(FileAccess::toWrite(path)); }

bool Files::write(const std::string& path, std::string_view bytes) {
  if (!makeFolder(fs::path(FileAccess::toWrite(path)).parent_path())) return false;
  // Beside a folder that is open to scripts, the new file below could replace one that is closed.
  if (isFolder(path)) return logIfFailed("can't write", path, std::make_error_code(std::errc::is_a_directory));
  // A device such as /dev/null must stay in its place, because other programs need it.
  if (std::error_code ignored; fs::is_other(path, ignored)) return append(path, bytes);
  const std::string beside = path + ".new";
  std::error_code error;
  {
    std::ofstream file(beside, std::ios::binary);
    file.write(bytes.data(), long(bytes.size())).flush();
    if (!file) error = std::make_error_code(std::errc::io_error);
  }
  if (!error) fs::rename(beside, path, error);
  if (error) unlink(beside.c_str());  // half a file would only take up space, e.g. on a full disk
  return logIfFailed("can't write", path, error);
}

bool Files::replace(const std::string& path, std::string_view bytes) {
  if (isFolder(path)) remove(path);
  return write(path, bytes);
}

bool Files::writePrivate(const std::string& path, std::string_view bytes) {
  const mode_t before = umask(077);
  const bool written = write(path, bytes);
  umask(before);
  return written;
}

bool Files::append(const std::string& path, std::string_view bytes) {
  std::ofstream file(FileAccess::toWrite(path), std::ios::binary | std::ios::app);
  return bool(file.write(bytes.data(), long(bytes.size())).flush());
}

bool Files::copy(const std::string& from, const std::string& to) {
  std::error_code error;
  fs::copy_file(FileAccess::toRead(from), FileAccess::toWrite(to), fs::copy_options::overwrite_existing, error);
  return logIfFailed("can't copy", from, error);
}

bool Files::remove(const std::string& path) {
  std::error_code error;
  fs::remove_all(FileAccess::toRemove(path), error);
  return logIfFailed("can't delete", path, error);
}

bool Files::makeWritable(const std::string& folder) {
  if (!makeFolders(folder)) return false;
  std::error_code error;
  if (access(folder.c_str(), W_OK | X_OK) != 0) error.assign(errno, std::generic_category());
  return logIfFailed("can't write to", folder, error);
}

uint64_t Files::freeSpace(const std::string& folder) {
  std::error_code unknown;
  return fs::space(folder, unknown).available;
}

// Locks the folder itself. The system releases the lock when the process ends, even after a crash. If the file system
// doesn't know locks, the folder counts as free.
bool Files::lockFolder(const std::string& folder) {
  makeFolders(folder);
  const int held = open(folder.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC);
  if (held < 0 || flock(held, LOCK_EX | LOCK_NB) == 0 || errno != EWOULDBLOCK) return true;
  close(held);
  return false;
}

std::vector<std::string> Files::list(const std::string& folder) {
  std::vector<std::string> names;
  std::error_code error;
  for (const auto& entry : fs::directory_iterator(FileAccess::toRead(folder), error))
    names.push_back(entry.path().filename());
  std::sort(names.begin(), names.end());
  return names;
}

int64_t Files::lastWrite(const std::string& path) {
  std::error_code error;
  const auto time = fs::last_write_time(FileAccess::toRead(path), error);
  if (error) return 0;
  using namespace std::chrono;
  return duration_cast<milliseconds>(file_clock::to_sys(time).time_since_epoch()).count();
}
bool Files::setLastWrite(const std::string& path, int64_t time) {
  using namespace std::chrono;
  std::error_code error;
  const sys_time<milliseconds> moment{milliseconds(time)};
  fs::last_write_time(FileAccess::toWrite(path), file_clock::from_sys(moment), error);
  return logIfFailed("can't set the time of", path, error);
}

bool plainName(std::string_view name) {
  if (name.empty() || name == "." || name == "..") return false;
  return std::none_of(name.begin(), name.end(), [](char c) { return c == '/' || c == '\\' || uint8_t(c) < 32; });
}

std::optional<std::string> insidePath(const std::string& root, std::string_view name) {
  std::string piece;
  std::istringstream pieces{std::string(name)};
  bool good = !name.empty() && name.back() != '/';
  while (good && std::getline(pieces, piece, '/')) good = plainName(piece);
  if (good) return root + std::string(name);
  Log::write(Log::error, "a name leads out of its folder: " + std::string(name));
  return std::nullopt;
}

}  // namespace game
