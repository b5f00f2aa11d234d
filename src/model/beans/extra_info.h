// Small texts that several records share.
#pragma once
#include <map>
#include <optional>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace game {

// ---- "key=value;" and so on. A key that comes twice ends the reading: what follows it isn't seen.
using ExtraInfos = std::map<std::string, std::string>;
ExtraInfos extraInfosOf(std::string_view text);
std::string valueIn(const ExtraInfos& pairs, const std::string& key, const std::string& otherwise);  // also if empty

// These change the text. `pairs` are those that the record read from it last.
bool addExtraInfo(std::string& text, ExtraInfos& pairs, const std::string& key, const std::string& value);
void dropExtraInfo(std::string& text, ExtraInfos& pairs, const std::string& key);
void rewriteExtraInfo(std::string& text, ExtraInfos& pairs);    // each once, and nothing else
std::string textOf(ExtraInfos pairs, std::string_view before);  // in the order that they had there, new ones last

// All entries of such a text that have exactly one "=", in their order.
std::vector<std::pair<std::string, std::string>> settingsOf(std::string_view text);
std::optional<int> wholeNumberIn(std::string_view text);  // what other players sent is not worth a line in our log

}  // namespace game
