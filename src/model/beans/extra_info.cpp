/*
 * Parses settings texts into a sorted map and writes them back. Each edit reparses the text,
 * changes the map and rebuilds the text through `textOf`, so pieces without "=" vanish on a
 * rewrite. `settingsOf` bypasses the map and keeps duplicates.
 */
#include "model/beans/extra_info.h"

#include "engine/core/failure.h"
#include "engine/core/log.h"
#include "engine/values/numbers.h"
#include "engine/values/texts.h"

namespace game {

ExtraInfos extraInfosOf(std::string_view text) {
  ExtraInfos pairs;
  for (const std::string& piece : split(text, ";")) {
    const std::vector<std::string> parts = split(piece, "=");
    // A second "=" cuts the value: "a=b=c" gives a → b.
    if (parts.size() < 2 || pairs.emplace(parts[0], parts[1]).second) continue;
    Log::write(Log::error, "异常信息\n" + std::string(text));
    break;
  }
  return pairs;
}

std::string valueIn(const ExtraInfos& pairs, const std::string& key, const std::string& otherwise) {
  const auto found = pairs.find(key);
  return found == pairs.end() || found->second.empty() ? otherwise : found->second;
}

// `pairs` is a copy because `extract` empties it; what remains is new and follows in key order.
std::string textOf(ExtraInfos pairs, std::string_view before) {
  std::string text;
  for (const std::string& piece : split(before, ";"))
    if (const auto known = pairs.extract(split(piece, "=")[0])) text += known.key() + "=" + known.mapped() + ";";
  for (const auto& [key, value] : pairs) text += key + "=" + value + ";";
  return text;
}

bool addExtraInfo(std::string& text, ExtraInfos& pairs, const std::string& key, const std::string& value) {
  pairs = extraInfosOf(text);
  // An existing key keeps its value and `text` stays unchanged, but `pairs` is already reloaded.
  if (!pairs.emplace(key, value).second) return false;
  text = textOf(pairs, text);
  return true;
}

void dropExtraInfo(std::string& text, ExtraInfos& pairs, const std::string& key) {
  pairs = extraInfosOf(text);
  pairs.erase(key);
  text = textOf(pairs, text);
}

void rewriteExtraInfo(std::string& text, ExtraInfos& pairs) {
  // `merge` skips keys already present, so `pairs` wins: {a=2} with "a=1;b=3;" gives "a=2;b=3;".
  pairs.merge(extraInfosOf(text));
  text = textOf(pairs, text);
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
