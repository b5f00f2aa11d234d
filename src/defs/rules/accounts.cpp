#include "defs/rules/accounts.h"

#include <regex>

#include "engine/values/texts.h"

namespace game::UIUntils {

static bool isMadeOfLettersAnd(const std::string& text, const std::string& signs) {
  constexpr size_t longest = 64;
  const std::string allowed = "0123456789abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ" + signs;
  return text.size() <= longest && text.find_first_not_of(allowed) == text.npos;
}

bool accLegal(const std::string& str) {
  const std::string name = trimmed(str);
  return !name.empty() && isMadeOfLettersAnd(name, "._-@");
}

bool pwdLegal(const std::string& str) { return isMadeOfLettersAnd(str, "._-"); }
bool codeLegal(const std::string&) { return true; }

bool emailLegal(const std::string& email) {
  constexpr size_t longest = 254;  // no valid address is longer, and matching uses stack for every letter
  static const std::regex form(R"([\w.-]+@(\[(\d{1,3}\.){3}|([\w-]+\.)+)([a-zA-Z]{2,4}|\d{1,3})\]?)");
  return email.size() <= longest && std::regex_match(email, form);
}

}  // namespace game::UIUntils
