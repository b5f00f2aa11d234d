#include "engine/core/log.h"

#include <algorithm>
#include <cstdio>
#include <mutex>
#include <set>
#include <vector>

namespace game {

namespace {
struct LogState {
  std::mutex lock;
  std::vector<Log::Listener> listeners;
  std::FILE* file = nullptr;
  std::set<std::string> missing;
};
LogState& logState() {
  static auto* state = new LogState;  // threads may still log while the process ends
  return *state;
}
constexpr const char* kindNames[] = {"error", "assert", "warning", "", "failure"};
}  // namespace

void Log::write(Kind kind, std::string_view text) {
  std::string line;
  if (*kindNames[kind]) line = std::string(kindNames[kind]) + ": ";
  line += text;
  std::string whole = line;
  std::replace(whole.begin(), whole.end(), '\n', '|');
  whole += '\n';

  LogState& state = logState();
  std::vector<Listener> listeners;
  {
    std::lock_guard hold(state.lock);
    const bool serious = kind != normal;
    if (state.file) std::fwrite(whole.data(), 1, whole.size(), state.file);
    if (serious || !state.file) std::fwrite(whole.data(), 1, whole.size(), stderr);
    listeners = state.listeners;
  }
  for (auto& listener : listeners) listener(std::string(text), "", kind);
}

void Log::missing(const std::string& what) {
  constexpr size_t mostNames = 1000;  // they may come from outside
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
  std::lock_guard hold(logState().lock);
  if (std::FILE* file = std::fopen(path.c_str(), "w")) logState().file = file;
}

void Log::flush() {
  std::lock_guard hold(logState().lock);
  if (logState().file) std::fflush(logState().file);
}

}  // namespace game
