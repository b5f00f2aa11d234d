#include "model/beans/extra_info.h"

#include <set>

#include "engine/core/failure.h"
#include "engine/core/log.h"
#include "engine/values/numbers.h"
#include "engine/values/texts.h"

namespace game {

ExtraInfos extraInfosOf(std::string_view text) {
  ExtraInfos pairs;
  std::set<std::string> seen;
  for (const std::string& piece : split(text, ";")) {
    const std::vector<std::string> parts = split(piece, "=");
    if (parts.size() < 2) continue;
    if (!seen.insert(parts[0]).second) {
      Log::write(Log::error, "异常信息\n" + std::string(text));
      break;
    }
    pairs.emplace_back(parts[0], parts[1]);
  }
  return pairs;
}

std::string valueIn(const ExtraInfos& pairs, std::string_view key, const std::string& otherwise) {
  for (const auto& [name, value] : pairs)
    if (name == key && !value.empty()) return value;
  return otherwise;
}

std::string extraInfoOf(std::string_view text, std::string_view key, const std::string& otherwise) {
  return valueIn(extraInfosOf(text), key, otherwise);
}

std::vector<std::pair<std::string, std::string>> settingsOf(std::string_view text) {
  std::vector<std::pair<std::string, std::string>> settings;
  for (const std::string& entry : split(text, ";"))
    if (const auto parts = split(entry, "="); parts.size() == 2) settings.emplace_back(parts[0], parts[1]);
  return settings;
}

std::optional<int> wholeNumberIn(std::string_view text) {
  try {
    return parseInt(text);
  } catch (const Failure&) {
    return std::nullopt;
  }
}

}  // namespace game
