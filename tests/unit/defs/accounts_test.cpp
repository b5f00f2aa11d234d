#include "defs/rules/accounts.h"

#include <gtest/gtest.h>

namespace game::UIUntils {

using namespace std::string_literals;

TEST(Typing, AcceptsOnlyValidAccountsAndPasswords) {
  const struct {
    std::string text;
    bool account, password;
  } cases[] = {{"a.B-9_", true, true},
               {" lili ", true, false},
               {"li li", false, false},
               {"li@li", true, false},
               {"莉莉", false, false},
               {"", false, true},
               {std::string(64, 'a'), true, true},
               {std::string(65, 'a'), false, false}};
  for (const auto& one : cases) {
    EXPECT_EQ(accLegal(one.text), one.account) << one.text;
    EXPECT_EQ(pwdLegal(one.text), one.password) << one.text;
  }
}

TEST(Typing, AcceptsOnlyValidMailAddresses) {
  for (const char* good : {"li.li-1@cake.example.cn", "a@[10.0.0.1]"}) EXPECT_TRUE(emailLegal(good)) << good;
  for (const std::string& bad :
       {""s, "lili@cake"s, "li li@cake.cn"s, "a@b.sweets"s, std::string(100'000, 'a') + "@b.cn"})
    EXPECT_FALSE(emailLegal(bad)) << bad.substr(0, 20);
}

}  // namespace game::UIUntils
