// Texts are UTF-8. The game's own lengths and positions count UTF-16 units, as its server and its scripts do.
#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "engine/scene/values.h"

namespace game {

int length16(std::string_view text);
std::string cut16(std::string_view text, int from, int count);  // never cuts a surrogate pair in half

// Reads the character at `at` and moves `at` behind it. Broken bytes give U+FFFD.
char32_t nextCharacter(std::string_view text, size_t& at);
void append(std::string& text, char32_t character);
std::string repaired(std::string_view text);  // broken bytes become U+FFFD

std::vector<std::string> split(std::string_view text, std::string_view separator);  // n separators give n + 1 pieces
std::string replaced(std::string text, std::string_view from, std::string_view to);
std::string trimmed(std::string_view text);

// #RGB, #RGBA, #RRGGBB, #RRGGBBAA (the "#" may be missing for the long forms), 16 names; else throws.
Colour parseColour(std::string_view text);

}  // namespace game
