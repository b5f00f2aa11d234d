#include "engine/core/log.h"

#include <algorithm>
#include <cstdio>
#include <ctime>
#include <filesystem>
#include <mutex>
#include <set>
#include <vector>

#include "engine/closed/file_access.h"

namespace game {

namespace {
struct LogState {
  std::mutex lock;
  std::vector<Log::Listener> listeners;
  std::string path;
  std::FILE* file = nullptr;
  size_t written = 0;             // bytes in the current file
  std::set<std::string> missing;  // what `warnMissing` has reported

  // Keeps the previous log beside the new one: it may show why the game ended.
  void beginFile() {
    if (file) std::fclose(file);
    std::error_code ignored;
    if (std::filesystem::is_regular_file(path, ignored)) std::rename(path.c_str(), (path + ".before").c_str());
    file = std::fopen(path.c_str(), "w");
    written = 0;
  }

  void append(const std::string& line) {
    constexpr size_t longest = 10 << 20;  // bytes: ten hours of play or more. Some games are never closed
    if (written > longest) beginFile();
    if (file) written += std::fwrite(line.data(), 1, line.size(), file);
  }
};
LogState& logState() {
  static auto* state = new LogState;  // never deleted: other threads may still log while the process ends
  return *state;
}
constexpr const char* kindNames[] = {"error", "assert", "warning", "", "failure"};

std::string timeStamp() {
  const std::time_t now = std::time(nullptr);
  std::tm parts{};
  char text[32];
  return {text, std::strftime(text, sizeof text, "%Y-%m-%d %H:%M:%S ", localtime_r(&now, &parts))};
}
}  // namespace

void Log::write(Kind kind, std::string_view text) {
  std::string line = timeStamp();
  if (*kindNames[kind]) line += std::string(kindNames[kind]) + ": ";
  line += text;
  std::replace(line.begin(), line.end(), '\n', '|');
  line += '\n';

  LogState& state = logState();
  std::vector<Listener> listeners;
  {
    std::lock_guard hold(state.lock);
    const bool serious = kind != normal;
    state.append(line);
    if (serious || !state.file) std::fwrite(line.data(), 1, line.size(), stderr);
    listeners = state.listeners;
  }
  for (auto& listener : listeners) listener(std::string(text), "", kind);
}

void Log::warnMissing(const std::string& what) {
  constexpr size_t mostNames = 1000;  // names may come from outside, so the set must not grow without limit
  std::unique_lock hold(logState().lock);
  std::set<std::string>& told = logState().missing;
  if (told.size() >= mostNames || !told.insert(what).second) return;
  hold.unlock();
  write(warning, "no " + what);
}

std::string Log::hint(std::string_view secret) {
  constexpr size_t shown = 4;
  return "..." + std::string(secret.size() > shown ? secret.substr(secret.size() - shown) : "");
}

void Log::listen(Listener listener) {
  std::lock_guard hold(logState().lock);
  logState().listeners.push_back(std::move(listener));
}

void Log::toFile(const std::string& path) {
  FileAccess::toWrite(path);
  std::lock_guard hold(logState().lock);
  logState().path = path;
  logState().beginFile();
}

void Log::flush() {
  std::lock_guard hold(logState().lock);
  if (logState().file) std::fflush(logState().file);
}

}  // namespace game
