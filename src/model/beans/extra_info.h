// Small texts that several records share.
#pragma once
#include <optional>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace game {

// `text` holds "key=value;" and so on. Gives `otherwise` for a key that is missing or empty. A key that comes twice
// ends the reading: what follows it isn't seen.
std::string extraInfoOf(std::string_view text, std::string_view key, const std::string& otherwise);

// The same in two steps.
using ExtraInfo = std::pair<std::string, std::string>;
using ExtraInfos = std::vector<ExtraInfo>;
ExtraInfos extraInfosOf(std::string_view text);
std::string valueIn(const ExtraInfos& pairs, std::string_view key, const std::string& otherwise);

// All entries of such a text that have exactly one "=", in their order.
std::vector<std::pair<std::string, std::string>> settingsOf(std::string_view text);
std::optional<int> wholeNumberIn(std::string_view text);  // what other players sent is not worth a line in our log

}  // namespace game
