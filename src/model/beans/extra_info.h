// Small texts that several records share.
#pragma once
#include <string>
#include <string_view>

namespace game {

// `text` holds "key=value;" and so on. Gives `otherwise` for a key that is missing or empty. A key that comes twice
// ends the reading: what follows it isn't seen.
std::string extraInfoOf(std::string_view text, std::string_view key, const std::string& otherwise);

std::string newUuid();  // 36 characters, never the same

}  // namespace game
