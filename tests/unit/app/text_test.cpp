#include "text/lan.h"

#include <gtest/gtest.h>

using namespace game;

TEST(Lan, TextsHaveTheIndexesThatResultCodesUse) {
  EXPECT_EQ(Lan::netInfo[9], "糟糕，金币不够了，要抓紧赚钱了哦！");
  EXPECT_EQ(Lan::netInfo[58].substr(0, 15), "送礼钻石不");
  EXPECT_EQ(Lan::cover[5][7], "确定");
  EXPECT_EQ(Lan::dish[4][4], "店员精力上限不足");
  EXPECT_EQ(Lan::fmzhongwen.size(), 54);
  EXPECT_EQ(Lan::fmzhongwen[5][0], Lan::zhongwen[5][0]);
  EXPECT_EQ(Lan::fmzhongwen[53][1], "(未建造)");
  EXPECT_EQ(Lan::pomInfo[9].size(), 0);
  EXPECT_EQ(Lan::scriptnameList[0].size(), 187);
  EXPECT_EQ(Lan::scriptnameList[2].size(), 156);
  EXPECT_EQ(Lan::pomFriend[17], "快来和我一起玩《绒铃纪事》吧，我的邀请码是：{0}，点击地址即可下载哦~" + Lan::url);
}

TEST(Lan, PlaceholdersAreFilledWhereverTheyStand) {
  EXPECT_EQ(filled(Lan::zhongwen[11][0], 20, Lan::crystal), "是否花费[388a3e]钻石@钻石x20[777777]瞬间完成甜品？");
  EXPECT_EQ(filled("{0}{0}/{2}", "{0}"), "{0}{0}/{2}");
}

TEST(Lan, EveryTextIsVisitedInOrder) {
  std::vector<std::string> texts;
  Lan::forEachText([&](const std::string& text) { texts.push_back(text); });
  ASSERT_EQ(texts.size(), 2259);
  EXPECT_EQ(texts.front(), Lan::gamename);
  EXPECT_EQ(texts[2], Lan::netInfo[0]);
  EXPECT_EQ(texts.back(), Lan::netLassAndReset);
}
