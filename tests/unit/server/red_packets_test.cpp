/*
 * Posts red packets to the server's chat and lets other players grab shares of them. The two
 * helpers send one request each and return the whole reply, so a test passes the id from a post on
 * to the grabs. The sender's bought crystals are the measure: a refused packet must leave them as
 * they were, and what nobody took must come back.
 */
#include "protocol/chat.h"
#include "server/chat/chat.h"
#include "tests/unit/with_server.h"

namespace game::server {

struct RedPackets : WithServer {
  using Line = ChatRecordBean;

  void SetUp() override {
    WithServer::SetUp();
    sender = prepared("settled");
  }
  Ref<AddChatRecResponse> post(int channel, int kind, int shares, int total) {
    const auto request = make<AddChatRecRequest>();
    Line& line = *request->bean;
    line.type = Line::TYPE_USER_HONGBAO;
    line.content = "恭喜发财";
    line.channel = channel;
    line.hbType = kind;
    // hbSum carries the number of shares, and hbTC the crystals in all of them together.
    line.hbSum = shares;
    line.hbTC = total;
    setTime(Clock::now() + kMinute);
    return ask<AddChatRecResponse>(sender, request);
  }
  Ref<QiangHongbaoResponse> grab(int player, int id) {
    const auto request = make<QiangHongbaoRequest>();
    request->id = id;
    return ask<QiangHongbaoResponse>(player, request);
  }
  int bought() { return server->dataOf(sender)->getBoughtCrystals(); }

  int sender = 0;
};

TEST_F(RedPackets, InvalidOnesAreRefusedAndCostNothing) {
  const int before = bought();
  for (const auto [kind, shares, total] :
       {std::array{0, 4, 40}, {0, 101, 400}, {0, 5, 9}, {0, 5, 501}, {1, 5, 12}, {2, 5, 10}, {0, 5, -50}})
    EXPECT_EQ(post(Line::CHANNEL_PUBLIC, kind, shares, total)->code, Response::ERROR_WRONG_PARAM)
        << shares << " " << total;
  // This one passes the checks of its parameters and fails at the balance, which is one crystal
  // short.
  EXPECT_EQ(post(Line::CHANNEL_PUBLIC, 0, 100, before + 1)->code, Response::ERROR_NO_BOUGHT_CRYSTALS);
  EXPECT_EQ(bought(), before);
}

TEST_F(RedPackets, SharesAddUpAndNobodyGetsTwo) {
  for (const int total : {10, 11, 37, 200}) {
    const int id = post(Line::CHANNEL_PUBLIC, Line::PACKAGE_LUCKY, 5, total)->id;
    int taken = 0;
    for (int neighbour = 11; neighbour < 16; ++neighbour) {
      const int share = grab(neighbour, id)->bean.first()->getSum();
      EXPECT_GE(share, 1);
      taken += share;
      EXPECT_EQ(grab(neighbour, id)->code, QiangHongbaoResponse::ERROR_ALREADY_GET);
    }
    EXPECT_EQ(taken, total);
    // Player 16 has had no share, but the five are gone, and the reply has the same code.
    EXPECT_EQ(grab(16, id)->code, QiangHongbaoResponse::ERROR_ALREADY_GET) << "the red packet is empty";
  }
}

TEST_F(RedPackets, OfAFamilyAreForItsMembersAndTheRestIsRefundedOnce) {
  // The balance is read before the post, since declarators are initialised from left to right. 50
  // crystals in 5 equal shares make 10 each.
  const int before = bought(), id = post(Line::CHANNEL_FAMILY, Line::PACKAGE_NORMAL, 5, 50)->id;
  EXPECT_EQ(grab(21, id)->code, Response::ERROR_NO_PERMISSION);
  EXPECT_EQ(grab(22, id)->bean.first()->getSum(), 10);
  // One share was taken, so 40 of the 50 come back and the balance is 10 lower. Day 3 shows that
  // the refund isn't repeated.
  for (const int days : {2, 3}) {
    setTime(kStart + days * kDay);
    EXPECT_EQ(grab(19, id)->code, QiangHongbaoResponse::ERROR_ALREADY_GET);
    attempt(sender, [](Account&) {});
    EXPECT_EQ(bought(), before - 10);
  }
}

}  // namespace game::server
