// Reads and writes small texts with settings that several records contain.
#pragma once
#include <map>
#include <optional>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace game {

// ---- "key=value;" pairs. Reading stops at the first key that occurs twice; whatever follows it is ignored.
using ExtraInfos = std::map<std::string, std::string>;
ExtraInfos extraInfosOf(std::string_view text);
// Returns `otherwise` if the key is missing or its value is empty.
std::string valueIn(const ExtraInfos& pairs, const std::string& key, const std::string& otherwise);

// The functions below change `text`, and set `pairs` to the pairs that it contains then.
bool addExtraInfo(std::string& text, ExtraInfos& pairs, const std::string& key, const std::string& value);
void dropExtraInfo(std::string& text, ExtraInfos& pairs, const std::string& key);
// Writes `pairs` and those pairs of `text` whose keys `pairs` doesn't have.
void rewriteExtraInfo(std::string& text, ExtraInfos& pairs);
// Writes the pairs in the order that they have in `before`, new ones last.
std::string textOf(ExtraInfos pairs, std::string_view before);

// Returns all entries of a text "key=value;key=value" that have exactly one "=", in their order.
std::vector<std::pair<std::string, std::string>> settingsOf(std::string_view text);
// Returns none if the text isn't a number. This isn't logged, because such texts come from other players.
std::optional<int> wholeNumberIn(std::string_view text);

}  // namespace game
