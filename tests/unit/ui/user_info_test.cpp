#include "ui/core/user_info.h"

#include <gtest/gtest.h>

#include "common/installation.h"
#include "defs/date.h"
#include "defs/server_time.h"
#include "engine/host/files.h"
#include "engine/host/settings.h"
#include "engine/scene/clock.h"
#include "model/beans/people/user.h"
#include "player/user_bean.h"

namespace game::UIUntils {

using namespace std::string_literals;

class UserInfoTest : public testing::Test {
 protected:
  void SetUp() override {
    startAnew();
    setUserAccountPwd("lili", "sweet.tooth");
  }
  void TearDown() override { startAnew(); }
  static void startAnew() {
    user_Account = user_Pwd = loginType = openId_QQ = "";
    isRecordPwd = true;
    qualityLevel = 2;
    fish3TipDay = -1;
  }
  static void restart() {
    startAnew();
    readInfo();
  }
  static std::string file() { return Files::data + "userInfo"; }
  static bool isPasswordReadable() {
    for (const std::string& folder : {Files::data, Files::data + "credentials/"})
      for (const std::string& name : Files::list(folder))
        if (Files::read(folder + name).value_or("").find("sweet.tooth") != std::string::npos) return true;
    return false;
  }
};

TEST_F(UserInfoTest, KeepsThePasswordOutOfEveryFile) {
  restart();
  EXPECT_EQ(user_Pwd, "sweet.tooth");
  EXPECT_FALSE(isPasswordReadable());

  setRecordPwd(false);
  setUserAccountPwd("lili", "sweet.tooth");
  EXPECT_EQ(Credentials::get("login at home").value_or("").find("sweet.tooth"), std::string::npos);
}

TEST_F(UserInfoTest, EachServerHasItsOwnSavedLogin) {
  const auto savedAt = [](const std::string& server) {
    PellixStatic::serverId = server;
    restart();
    return user_Account + ":" + user_Pwd + ":" + openId_QQ;
  };
  setOpen_QQ("lili's id");
  EXPECT_EQ(savedAt("4"), "lili:sweet.tooth:lili's id");
  EXPECT_EQ(savedAt("5"), "::") << "no server may learn the login of another one";
  EXPECT_EQ(loginType, "QQ") << "the player begins at a new server with the same kind of login";
  setUserAccountPwd("QQ#lili's id", "made by the game");
  EXPECT_EQ(savedAt("5"), "::lili's id") << "the id was chosen before the game knew which server it would enter";
  loginType = LOGIN_TYPE_NORMAL;
  setUserAccountPwd("guest", "bitter.almond");
  EXPECT_EQ(savedAt("4"), "lili:sweet.tooth:lili's id");
  EXPECT_EQ(savedAt("5"), "guest:bitter.almond:lili's id");
}

TEST_F(UserInfoTest, ALoginOfTheFirstBuildsBelongsToTheFirstServerAtItsAddress) {
  setOpen_QQ("lili's id");
  Credentials::put("login at home", "sweet.tooth");
  Preferences::set("login at home", "|lili");
  readLoginsOfFirstBuilds();
  for (const char* server : {"5", "6"}) {
    PellixStatic::serverId = server;
    restart();
    EXPECT_EQ(user_Account + ":" + user_Pwd, server == std::string("5") ? "lili:sweet.tooth" : ":");
  }
}

TEST_F(UserInfoTest, ATruncatedFileLoadsTheSettingsItStillHas) {
  qualityLevel = 1;
  fish3TipDay = 17;
  saveInfo();
  const std::string whole = *Files::read(file());
  constexpr size_t endOfQuality = 13;
  for (size_t length = 0; length <= whole.size(); ++length) {
    Files::write(file(), whole.substr(0, length));
    restart();
    EXPECT_EQ(user_Account + ":" + user_Pwd, "lili:sweet.tooth") << length;
    EXPECT_EQ(qualityLevel, length >= endOfQuality ? 1 : 2) << length;
    EXPECT_EQ(fish3TipDay, length == whole.size() ? 17 : -1) << length;
  }
}

TEST_F(UserInfoTest, ADamagedLoginLeavesTheOtherSettings) {
  fish3TipDay = 17;
  saveInfo();
  Files::append(Files::data + "credentials/login at home.secret", "x");
  restart();
  EXPECT_EQ(user_Account + ":" + user_Pwd, ":");
  EXPECT_EQ(fish3TipDay, 17);
}

TEST_F(UserInfoTest, AQuestionIsSwitchedOffForOneDayAndOnePlayer) {
  const auto playAs = [](int id) {
    const auto data = make<GameData>();
    data->userData->userId = id;
    BeanInstance::getInstance()->setUserBean(make<UserBean>(data));
  };
  playAs(7);
  setaddSpeedDay(today());
  restart();
  EXPECT_TRUE(isSilent(addSpeedDay));
  playAs(8);
  EXPECT_FALSE(isSilent(addSpeedDay));
  setgiftTipDay(today());
  EXPECT_TRUE(isSilent(giftTipDay));
  EXPECT_FALSE(isSilent(addSpeedDay));

  const Date now(ServerTime::now(), true);
  Date later = now;
  later.setMonth(now.getMonth() + 1);
  ServerTime::set(Date::getTotalMilliseconds(later));
  EXPECT_FALSE(isSilent(giftTipDay)) << "the same day of the next month is another day";
  ServerTime::set(Clock::now());
  BeanInstance::getInstance()->setUserBean(nullptr);
}

TEST_F(UserInfoTest, ALoginByAServiceKeepsTheSavedAccount) {
  setOpen_Weixin("open-id");
  setUserAccountPwd("other", "secret");
  setfish3TipDay(17);
  restart();
  EXPECT_EQ(std::tuple(loginType, openId_Weixin, user_Account, fish3TipDay), std::tuple("WX", "open-id", "lili", 17));
  openId_Weixin = "";
}

}  // namespace game::UIUntils
