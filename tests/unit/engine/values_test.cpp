#include <gtest/gtest.h>

#include "engine/core/core.h"
#include "engine/host/files.h"
#include "engine/host/settings.h"
#include "engine/values/numbers.h"
#include "engine/values/texts.h"

namespace game {

TEST(Numbers, AreFormattedRoundedAndParsed) {
  EXPECT_EQ(general(0.1f), "0.1");
  EXPECT_EQ(general(12345678.0f), "1.234568e+07");
  const std::tuple<double, int, const char*> rows[] = {{2.675, 2, "2.68"},    {0.125, 2, "0.13"}, {-0.004, 2, "0.00"},
                                                       {999.95, 1, "1000.0"}, {-1.5, 0, "-2"},    {9.5, 0, "10"}};
  for (auto [x, places, text] : rows) EXPECT_EQ(fixed(x, places), text);
  EXPECT_EQ(upTo(3.0, 2), "3");
  EXPECT_EQ(upTo(0.5, 1), "0.5");
  EXPECT_EQ(roundEven(2.5), 2);
  EXPECT_EQ(roundEven(3.5), 4);
  EXPECT_EQ(toInt(1e20), 2147483647);
  EXPECT_EQ(toInt(0.0 / 0.0), 0);
  EXPECT_EQ(parseInt(" +12 "), 12);
  for (const char* wrong : {"", "12a", "3000000000", "1.5", "+-3"}) EXPECT_THROW(parseInt(wrong), Failure) << wrong;
}

TEST(Texts, AreMeasuredAndCutInUtf16Units) {
  const std::string text = "布丁🍮x";
  EXPECT_EQ(length16(text), 5);
  EXPECT_EQ(cut16(text, 0, 3), "布丁");  // a surrogate pair is never cut in half
  EXPECT_EQ(cut16(text, 2, 3), "🍮x");
  EXPECT_EQ(repaired("a\xC3(\xF0\x9F"), "a\uFFFD(\uFFFD");
  EXPECT_EQ(parseColour("#F80").g, float(0x88) / 255);
  EXPECT_EQ(parseColour("teal"), parseColour("#008080"));
  EXPECT_THROW(parseColour("#12345"), Failure);
}

TEST(Host, RefusesPathsOutsideItsFolderAndEncryptsSecrets) {
  for (const char* wrong : {"../x", "a/../b", "/etc/passwd", "", "a//b", "a\\b", "a/"})
    EXPECT_FALSE(insidePath("r/", wrong));
  EXPECT_EQ(insidePath("r/", "def/Menu.bin"), "r/def/Menu.bin");
  ASSERT_TRUE(Credentials::put("login", "geheim"));
  EXPECT_EQ(Credentials::get("login"), "geheim");
  std::string file = *Files::read(Files::data + "credentials/login.secret");
  EXPECT_EQ(file.find("geheim"), file.npos);
  file.back() ^= 1;
  Files::write(Files::data + "credentials/login.secret", file);
  EXPECT_EQ(Credentials::get("login"), std::nullopt);
}

}  // namespace game
