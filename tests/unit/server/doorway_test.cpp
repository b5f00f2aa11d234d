#include "engine/host/files.h"
#include "net/login_proof.h"
#include "protocol/account.h"
#include "protocol/servers.h"
#include "tests/unit/with_server.h"

namespace game::server {

using ServerDoorway = WithServer;

TEST_F(ServerDoorway, AcceptsOnlyValidIdNumbersAndComputesTheAgeToTheDay) {
  const int anna = prepared("new");
  const struct {
    std::string number;
    int code;
    bool isAdult = false;
  } cases[] = {{"11010519491231002Y", 1007},       {"1101051949123100", 1007},   {"110105491331002", 1007},
               {"11010549-231002", 1007},          {"110105202701160014", 1007}, {"11010520090116001X", 1000},
               {"110105200901150014", 1000, true}, {"110105491231002", 1005}};
  for (const auto& one : cases) {
    const auto request = make<X11504Request>();
    request->realname = "安娜";
    request->identity_card = one.number;
    const auto reply = ask<X11504Response>(anna, request);
    EXPECT_EQ(reply->code, one.code) << one.number;
    EXPECT_EQ(reply->isAdult, one.isAdult) << one.number;
  }
}

TEST_F(ServerDoorway, AcceptsTheAgeCheckOfAServiceOnlyForItsOwnAccounts) {
  for (const auto& [name, code] : {std::pair{"DI#1234567", 1010}, {"MI#1234567", 1000}}) {
    const auto registration = make<X10101Request>();
    registration->phone = name;
    registration->password = "secret";
    const int id = ask<X10101Response>(0, registration)->bean->getUserId();
    const auto login = make<X10102Request>();
    login->account = name;
    login->password = loginProof("secret", 0);
    ASSERT_FALSE(ask<X10102Response>(0, login)->isRealnamed);
    const auto word = make<X10113Request>();
    word->adult = true;
    EXPECT_EQ(server->answerAs(id, word)->code, code);
    EXPECT_EQ(ask<X10102Response>(0, login)->isRealnamed, code == 1000);
  }
}

TEST_F(ServerDoorway, SendsOnlyPartsOfPublishedFiles) {
  Files::write(server->published.folder + "bg/sky.jpg", "0123456789");
  const struct {
    int type;
    std::string name;
    int from, length, code;
  } cases[] = {{1, "sky.jpg", 4, 6, 1000},         {1, "sky.jpg", 4, 7, 1001},  {1, "sky.jpg", -1, 2, 1001},
               {1, "sky.jpg", 11, 0, 1001},        {14, "sky.jpg", 0, 1, 1001}, {1, "../bg/sky.jpg", 0, 1, 1001},
               {-1, "../accounts.db", 0, 1, 1001}, {2, "Menu.bin", 0, 1, 1000}};
  for (const auto& one : cases) {
    const auto request = make<DownloadResRequest>();
    std::tie(request->type, request->path, request->from, request->length) =
        std::tie(one.type, one.name, one.from, one.length);
    EXPECT_EQ(server->answerAs(0, request)->code, one.code) << one.name << " " << one.from;
  }

  const auto check = make<CheckResRequest>();
  check->resList = ask<ResIndexResponse>(0, make<ResIndexRequest>())->expiredRes;
  check->resList.first()->md5 = "older";
  const auto expired = ask<CheckResResponse>(0, check)->expiredRes;
  ASSERT_EQ(expired.size(), 1);
  EXPECT_EQ(expired.first()->path(), "bg/sky.jpg");
}

}  // namespace game::server
