// What may be typed to log in or to register. Game and server ask the same.
#pragma once
#include <string>

namespace game::UIUntils {

bool accLegal(const std::string& str);  // blanks around it don't count
bool pwdLegal(const std::string& str);
bool codeLegal(const std::string& str);     // for scripts; of a text message: the server judges it
bool emailLegal(const std::string& email);  // for scripts

}  // namespace game::UIUntils
