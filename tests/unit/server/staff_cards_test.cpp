// Potions and name cards for girls on the server, and what the server refuses to a manipulated game.
#include "defs/rows/sensitive_words.h"
#include "model/girls/user_staff.h"
#include "protocol/staff.h"
#include "tests/unit/with_server.h"

namespace game::server {

class ServerStaffCards : public WithServer {
 protected:
  void SetUp() override {
    WithServer::SetUp();
    userId = prepared("settled");
  }
  Ref<UserStaff> girl() { return server->dataOf(userId)->staffList[0]; }

  int userId = 0;
};

TEST_F(ServerStaffCards, APotionIsUsedUpAndGivesNoMoreThanItsEnergy) {
  constexpr int plain = 8, cooking = 9, book = 0;
  server->change(userId, [](Account& account) {
    account.data->staffList[0]->energy = 5;
    pay(account, Item{Statics::TYPE_POTION, cooking, 19});
  });
  const auto drink = [&](int64_t uid, int potionId, float claimed) {
    const auto request = make<UsePotionRequest>();
    request->staffUid = uid;
    request->potionId = potionId;
    request->energy = claimed;
    return server->answerAs(userId, request)->code;
  };
  const int64_t uid = girl()->uid;
  EXPECT_EQ(drink(uid, cooking, 60), Response::SUCCESS);
  EXPECT_EQ(drink(uid, cooking, 35), Response::ERROR_NO_ENOUGH_ITEMS) << "the player has none of these potions left";
  EXPECT_EQ(drink(uid, book, 35), Response::FAILED);
  EXPECT_EQ(drink(-1, plain, 35), Response::FAILED);
  EXPECT_EQ(girl()->energy, 35);
  EXPECT_EQ(girl()->buffOverTime, kStart + 3'600'000);

  EXPECT_EQ(drink(uid, plain, NAN), Response::SUCCESS);
  EXPECT_EQ(girl()->buffOverTime, kStart + 3'600'000) << "a plain potion doesn't end the effect of the other one";
  EXPECT_EQ(girl()->energy, std::min(85, girl()->getEnergyLimit()));
}

TEST_F(ServerStaffCards, OnlyValidNamesAreAccepted) {
  const auto rename = [&](int64_t uid, const std::string& name) {
    const auto request = make<ChangeStaffNameRequest>();
    request->uid = uid;
    request->name = name;
    return server->answerAs(userId, request)->code;
  };
  for (const char* name : {"栗子", "", "一二三四五六七"})
    EXPECT_EQ(rename(girl()->uid, name), Response::SUCCESS) << name;
  for (const std::string& name :
       {std::string("一二三四五六七八"), std::string(" 芋圆"), std::string("芋\n圆"), SensitiveWords::datas[0]->Word})
    EXPECT_EQ(rename(girl()->uid, name), Response::FAILED) << name;
  EXPECT_EQ(rename(-1, "无名"), ChangeStaffNameResponse::ERROR_NO_STAFF);
  EXPECT_EQ(girl()->name, "一二三四五六七");
  EXPECT_EQ(rename(girl()->uid, "  "), Response::SUCCESS);
  EXPECT_EQ(girl()->name, "") << "a blank name restores the girl's own";
}

}  // namespace game::server
