// Checks what players type to log in or to register. Game and server use the same rules.
#pragma once
#include <string>

namespace game::UIUntils {

bool accLegal(const std::string& str);  // ignores blanks around it
bool pwdLegal(const std::string& str);
bool codeLegal(const std::string& str);     // for scripts; the code of a text message, which only the server can check
bool emailLegal(const std::string& email);  // for scripts

}  // namespace game::UIUntils
