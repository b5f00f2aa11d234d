// Writes lines into the log, with the device's time in front. It is for older messages: new ones use `Log::write`
// (engine/core/log.h).
#pragma once
#include "engine/core/core.h"
#include "engine/core/log.h"

namespace game {

// Any thread may call these.
namespace Logger {

// Whether plain lines are logged. They are for the game's developers, so a server turns them off before it starts.
inline bool hasTraces = true;

void Log(const std::string& text);
void LogE(const std::string& text);    // an error
void LogNet(const std::string& text);  // about the connection; the same as Log(), but a patch can tell them apart
void LogNetE(const std::string& text);

// These two are for the long steps of the start.
std::string headline(const std::string& words);        // puts the words between two rules
void LogTime(const std::string& text, int64_t began);  // adds the ms since `began`

}  // namespace Logger

struct PellixLog {
  std::string message, stackTrace;
  Log::Kind type = Log::normal;
};

// Keeps the last few lines that it is given. The game itself gives it none, but a patch may.
class LoggerRecord : public Record {
 public:
  static Ref<LoggerRecord> getInstance();

  void HandleLog(const std::string& message, const std::string& stackTrace, Log::Kind type);  // for scripts
  void addLog(const PellixLog& log);  // plain lines, errors and failures; other kinds are dropped
  std::string getText() const;

 private:
  std::vector<PellixLog> infoLogs, errorLogs;  // oldest first
};

}  // namespace game
