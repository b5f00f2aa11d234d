#include "common/logger.h"

#include "engine/scene/clock.h"

namespace game {

static void writeStamped(Log::Kind kind, const std::string& text) {
  Log::write(kind, std::to_string(Clock::now()) + "      " + text);
}

void Logger::Log(const std::string& text) {
  if (hasTraces) writeStamped(game::Log::normal, text);
}
void Logger::LogE(const std::string& text) { writeStamped(game::Log::error, text); }
void Logger::LogNet(const std::string& text) { Log(text); }
void Logger::LogNetE(const std::string& text) { writeStamped(game::Log::error, text); }

std::string Logger::headline(const std::string& words) {
  const std::string rule(31, '=');
  return rule + words + rule;
}

void Logger::LogTime(const std::string& text, int64_t began) {
  Log(text + "耗时：" + std::to_string(Clock::now() - began));
}

Ref<LoggerRecord> LoggerRecord::getInstance() {
  static const auto* instance = new Ref<LoggerRecord>(make<LoggerRecord>());  // never deleted
  return *instance;
}

void LoggerRecord::HandleLog(const std::string& message, const std::string& stackTrace, Log::Kind type) {
  if (type != Log::warning) addLog({message, stackTrace, type});
}

void LoggerRecord::addLog(const PellixLog& log) {
  constexpr size_t kept = 3;
  if (log.type == Log::warning || log.type == Log::assertion) return;
  auto& logs = log.type == Log::normal ? infoLogs : errorLogs;
  logs.push_back(log);
  if (logs.size() > kept) logs.erase(logs.begin());
}

std::string LoggerRecord::getText() const {
  std::string text;
  for (const auto* logs : {&infoLogs, &errorLogs})
    for (const PellixLog& log : *logs) text += log.stackTrace + "->" + log.message + "\n";
  return text;
}

}  // namespace game
