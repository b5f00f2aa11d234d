// The game's own lines in the log: the device's time stands in front of them.
#pragma once
#include "engine/core/core.h"
#include "engine/core/log.h"

namespace game {

// Any thread.
namespace Logger {

void Log(const std::string& text);
void LogE(const std::string& text);    // an error
void LogNet(const std::string& text);  // of the connection; the same lines, but a patch can tell them apart
void LogNetE(const std::string& text);

// For the long steps of the start.
std::string headline(const std::string& words);        // between two rules
void LogTime(const std::string& text, int64_t began);  // followed by the ms since then

}  // namespace Logger

struct PellixLog {
  std::string message, stackTrace;
  Log::Kind type = Log::normal;
};

// Keeps the last few lines that it is handed. Nothing hands it any, unless a patch does.
class LoggerRecord : public Record {
 public:
  static Ref<LoggerRecord> getInstance();

  void HandleLog(const std::string& message, const std::string& stackTrace, Log::Kind type);  // for scripts
  void addLog(const PellixLog& log);  // plain lines, errors and failures; other kinds are dropped
  std::string getText() const;

 private:
  std::vector<PellixLog> infoLogs, errorLogs;  // the oldest first
};

}  // namespace game
