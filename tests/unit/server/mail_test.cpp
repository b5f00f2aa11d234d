// Mailboxes, loans and message boards on the server, and what the server refuses to a game that is manipulated or
// repeats requests.
#include "protocol/mail.h"
#include "engine/host/settings.h"
#include "engine/values/texts.h"
#include "model/beans/lists.h"
#include "protocol/account.h"
#include "protocol/friends.h"
#include "protocol/pushes.h"
#include "protocol/staff.h"
#include "server/core/relations.h"
#include "server/mail/mail.h"
#include "tests/unit/server_peer.h"
#include "tests/unit/with_server.h"

namespace game::server {

class ServerMail : public WithServer {
 protected:
  void SetUp() override {
    WithServer::SetUp();
    anna = prepared("new");
    ben = prepared("rich");
  }
  std::string post(int userId, const std::string& items, int type = Mail::TYPE_SYSTEM_REWARD) {
    std::string uuid;
    server->transact([&] {
      Mail& mail = sendMail(userId, "title", "text", items.empty() ? RewardList() : countedRewards(items));
      mail.type = type;
      uuid = mail.uuid;
    });
    return uuid;
  }
  List<Ref<Mail>> mailsOf(int userId, int type) {
    return rowsWith(ask<AllMailResponse>(userId, make<AllMailRequest>())->mails,
                    [=](auto& mail) { return mail.type == type; });
  }
  int claim(int userId, const std::string& uuid) {
    const auto request = make<GetMailRewardRequest>();
    request->uuid = uuid;
    return server->answerAs(userId, request)->code;
  }
  Ref<BatchGetMailRewardResponse> claimAll(const List<std::string>& uuids) {
    const auto request = make<BatchGetMailRewardRequest>();
    request->uuids = uuids;
    return ask<BatchGetMailRewardResponse>(anna, request);
  }
  int setStatus(int userId, const std::string& uuid, int status) {
    const auto request = make<UpdateMailStatusRequest>();
    request->uuid = uuid;
    request->status = status;
    return server->answerAs(userId, request)->code;
  }
  Ref<SendMailResponse> borrow(int borrower, int lender, int girl = 0, int type = Mail::TYPE_SYSTEM_BORROW_STAFF) {
    const auto request = make<SendMailRequest>();
    request->mail->type = type;
    request->mail->to_user_id = lender;
    request->mail->from_user_id = kGuideId;
    request->mail->attachment->staff = server->dataOf(lender)->staffList[girl];
    request->mail->attachment->reward = countedRewards("2_0_999");
    return ask<SendMailResponse>(borrower, request);
  }
  int girlsLentTo(int userId) {
    return ask<GetBorrowedStaffResponse>(userId, make<GetBorrowedStaffRequest>())->bean->staffs.size();
  }
  int write(int writer, const std::function<void(SendMessageRequest&)>& fill = {}) {
    const auto request = make<SendMessageRequest>();
    request->msg->toUserId = anna;
    request->msg->content = "hello";
    if (fill) fill(*request);
    return server->answerAs(writer, request)->code;
  }
  List<Ref<Message>> boardAsSeenBy(int reader) {
    const auto request = make<GetMessageRequest>();
    request->targetUserId = anna;
    request->own = true;
    return ask<GetMessageResponse>(reader, request)->bean->messageList;
  }
  int crystalsOfAnna() { return server->dataOf(anna)->getTotalCrystals(); }

  int anna = 0, ben = 0;
};

TEST_F(ServerMail, ItemsArePaidOnceAndOnlyToTheReceiver) {
  const int before = crystalsOfAnna();
  const std::string parcel = post(anna, "2_0_1"), gift = post(anna, "2_0_10", Mail::TYPE_SYSTEM_SEND_GIFT_TO_FRIEND),
                    wish = post(anna, "2_0_100", Mail::TYPE_USER_WISH_HELP), other = post(anna, "2_0_1000");
  EXPECT_EQ(claim(ben, parcel), GetMailRewardResponse::STATUS_MAIL_NOT_EXIST);
  EXPECT_EQ(setStatus(ben, wish, Mail::STATUS_DELETED), UpdateMailStatusResponse::STATUS_MAIL_NOT_EXIST);
  EXPECT_EQ(setStatus(anna, parcel, Mail::STATUS_DELETED), Response::FAILED)
      << "deleting this mail would lose its items";
  EXPECT_EQ(claim(anna, parcel), Response::SUCCESS);
  EXPECT_EQ(claim(anna, parcel), GetMailRewardResponse::STATUS_MAIL_NOT_EXIST);
  EXPECT_EQ(claim(anna, gift), Response::SUCCESS);
  EXPECT_EQ(setStatus(anna, gift, Mail::STATUS_UNREAD), Response::FAILED);
  EXPECT_EQ(claim(anna, gift), GetMailRewardResponse::STATUS_ALREADY_CHANGED);
  EXPECT_EQ(claim(anna, wish), Response::FAILED);
  EXPECT_EQ(claimAll({parcel, gift, wish, other, other, post(ben, "2_0_10000")})->deleteMailIds.size(), 1);
  EXPECT_EQ(crystalsOfAnna(), before + 1011);
}

TEST_F(ServerMail, AFullWarehouseLosesNothingAndDoesntBlockOtherItems) {
  int64_t room = 0;
  server->change(anna, [&](Account& account) { room = roomFor(account, Statics::TYPE_DISH_MATERIAL); });
  EXPECT_EQ(claim(anna, post(anna, "42_0_" + std::to_string(room + 7))), Response::SUCCESS);
  const Ref<Mail> rest = mailsOf(anna, Mail::TYPE_REWARD_OVERFLOW).first();
  EXPECT_EQ(rest->attachment->reward.first()->finalSum, 7);
  EXPECT_EQ(claim(anna, rest->uuid), GetMailRewardResponse::ERROR_ITEM_OUT_OF_LIMIT);
  const auto reply = claimAll({rest->uuid, post(anna, "2_0_5")});
  EXPECT_EQ(reply->code, BatchGetMailRewardResponse::ERROR_ITEM_OUT_OF_LIMIT);
  EXPECT_EQ(reply->rewards.size(), 1);
  EXPECT_TRUE(mailsOf(anna, Mail::TYPE_SYSTEM_REWARD).empty());
  EXPECT_TRUE(claimAll({post(anna, "2_0_5"), post(anna, "32_9999_1")})->rewards.empty())
      << "a reward that couldn't be granted isn't listed";
}

TEST_F(ServerMail, AHundredStoredItemsAreShownAndOnlyItemsNeverExpire) {
  for (int i = 0; i < 101; ++i) post(anna, "2_0_1", Mail::TYPE_REWARD_OVERFLOW);
  post(anna, "", Mail::TYPE_SYSTEM_NOTIFY);
  setTime(kStart + 31 * kDay);
  EXPECT_TRUE(mailsOf(anna, Mail::TYPE_SYSTEM_NOTIFY).empty());
  const auto stored = mailsOf(anna, Mail::TYPE_REWARD_OVERFLOW);
  ASSERT_EQ(stored.size(), 100);
  claim(anna, stored.first()->uuid);
  EXPECT_EQ(mailsOf(anna, Mail::TYPE_REWARD_OVERFLOW).size(), 100);
}

TEST_F(ServerMail, OnlyTheOldestOfAFriendsGreetingsAreDropped) {
  const std::string words(99, 'a');
  for (int day = 1; day <= 6; ++day)
    server->change(ben, [&](Account& account) {
      const Ref<Mail> present = mailFrom(account, Mail::TYPE_SYSTEM_SEND_GIFT_TO_FRIEND, "title");
      present->content = std::to_string(day) + words.substr(1);
      present->attachment->reward = countedRewards("2_0_1");
      sendLetter(account, *player(anna), present);
    });
  const Ref<Mail> letter = mailsOf(anna, Mail::TYPE_SYSTEM_SEND_GIFT_TO_FRIEND).first();
  std::string days;
  for (const std::string& greeting : split(letter->content, "\n")) days += greeting[0];
  EXPECT_EQ(days, "6543");
  EXPECT_EQ(letter->attachment->reward.first()->finalSum, 6);
}

TEST_F(ServerMail, AMailboxHasALimitAndIsSentInPages) {
  constexpr int most = 200, mostPresents = 100;
  const auto write = [&](int sender, int type) {
    server->transact([&] {
      const Ref<Mail> mail = mailFrom(*player(ben), type, "title", std::string(300, 'a'));
      mail->from_user_id = sender;
      if (type == Mail::TYPE_SYSTEM_SEND_GIFT_TO_FRIEND) mail->attachment->reward = countedRewards("2_0_1");
      sendMail(anna, mail);
    });
  };
  const auto present = [&](int sender) {
    return attempt(sender, [&](Account& account) {
      const Ref<Mail> mail = mailFrom(account, Mail::TYPE_SYSTEM_SEND_GIFT_TO_FRIEND, "title");
      mail->attachment->reward = countedRewards("2_0_1");
      sendLetter(account, *player(anna), mail);
    });
  };
  EXPECT_EQ(present(ben), Response::SUCCESS);
  for (int stranger = 2001; stranger < 2000 + mostPresents; ++stranger)
    write(stranger, Mail::TYPE_SYSTEM_SEND_GIFT_TO_FRIEND);
  for (int stranger = 2000; stranger < 2500; ++stranger) {
    setTime(Clock::now() + kSecond);
    write(stranger, Mail::TYPE_SYSTEM_FLOWER_REPLY);
  }
  EXPECT_EQ(present(prepared("settled")), Response::FAILED);
  EXPECT_EQ(present(ben), Response::SUCCESS) << "the present is added to an unclaimed one of the same friend";

  Peer game(*server);
  ASSERT_EQ(game.codeFor(Peer::login("new.player")), Response::SUCCESS);
  const auto request = make<AllMailRequest>();
  std::vector<int> pages;
  bool hasMore = true;
  for (int minute = 0; minute < 5; ++minute, setTime(Clock::now() + kMinute)) {
    if (hasMore) {
      hasMore = false;
      game.send(request);
    }
    for (const Ref<Response>& message : game.receive()) {
      if (const auto news = message.as<X11309Response>()) hasMore |= news->type == X11309Response::MAIL;
      if (const auto page = message.as<AllMailResponse>()) {
        pages.push_back(page->mails.size());
        for (const Ref<Mail>& mail : page->mails) request->excepts.add(mail->uuid);
      }
    }
  }
  EXPECT_EQ(pages, (std::vector{most, mostPresents}));
}

TEST_F(ServerMail, ADeletedPlayerBorrowsNobody) {
  ASSERT_EQ(borrow(ben, anna)->code, Response::SUCCESS);
  const std::string request = mailsOf(anna, Mail::TYPE_SYSTEM_BORROW_STAFF).first()->uuid;
  server->answerAs(ben, make<X10116Request>());
  EXPECT_EQ(setStatus(anna, request, Mail::STATUS_BORROW_ACCEPTED), UpdateMailStatusResponse::STATUS_MAIL_NOT_EXIST);
  EXPECT_EQ(borrow(12, anna)->code, Response::SUCCESS) << "the girl is free for others";
}

TEST_F(ServerMail, AGirlIsRequestedOnceADayAndTheRequestAnsweredOnce) {
  EXPECT_EQ(borrow(ben, anna, 0, Mail::TYPE_SYSTEM_REWARD)->code, Response::ERROR_WRONG_PARAM);
  EXPECT_EQ(borrow(ben, ben)->code, Response::ERROR_WRONG_PARAM);
  EXPECT_EQ(borrow(ben, anna)->code, Response::SUCCESS);
  EXPECT_EQ(borrow(ben, anna, 1)->code, Response::FAILED);
  EXPECT_EQ(borrow(12, anna)->code, SendMailResponse::ERROR_OTHER_REQUESTING_OR_WORKING);
  const Ref<Mail> request = mailsOf(anna, Mail::TYPE_SYSTEM_BORROW_STAFF).first();
  EXPECT_EQ(request->from_user_id, ben);
  EXPECT_TRUE(request->content.starts_with("店长")) << "Ben is no friend of Anna's: " << request->content;
  EXPECT_TRUE(request->attachment->reward.empty());
  EXPECT_EQ(setStatus(anna, request->uuid, Mail::STATUS_REQUEST_ACCEPTED), Response::FAILED);
  EXPECT_EQ(setStatus(anna, request->uuid, Mail::STATUS_BORROW_ACCEPTED), Response::SUCCESS);
  EXPECT_EQ(setStatus(anna, request->uuid, Mail::STATUS_BORROW_ACCEPTED),
            UpdateMailStatusResponse::STATUS_ALREADY_CHANGED);
  EXPECT_EQ(girlsLentTo(ben), 1);
  EXPECT_EQ(borrow(12, anna)->code, SendMailResponse::ERROR_OTHER_REQUESTING_OR_WORKING) << "the girl is lent out";

  EXPECT_EQ(borrow(12, anna, 1)->code, Response::SUCCESS);
  setTime(kStart + kDay + kMinute);
  EXPECT_EQ(girlsLentTo(ben), 0);
  EXPECT_TRUE(mailsOf(anna, Mail::TYPE_SYSTEM_BORROW_STAFF).empty()) << "an unanswered request expires";
}

TEST_F(ServerMail, TheGuideLendsAtOnceAndNeighboursAfterAMinute) {
  EXPECT_EQ(borrow(ben, kGuideId)->response->type, Mail::TYPE_SYSTEM_BORROW_REPLY_ACCEPTED);
  EXPECT_EQ(borrow(ben, 12, 1)->code, Response::SUCCESS);
  EXPECT_EQ(girlsLentTo(ben), 1);
  setTime(kStart + kMinute);
  EXPECT_EQ(girlsLentTo(ben), 2);
  EXPECT_EQ(borrow(anna, 12, 1)->code, Response::SUCCESS) << "a girl of the town can be lent to several players";
}

TEST_F(ServerMail, AMessageBoardKeepsItsPermissionsAndPrivateLines) {
  const auto openTo = [&](int who) { server->change(anna, [=](Account& own) { own.data->messageAuthType = who; }); };
  openTo(2);
  EXPECT_EQ(write(ben), SendMessageResponse::ERROR_AUTH_NONE);
  openTo(1);
  EXPECT_EQ(write(ben), SendMessageResponse::ERROR_AUTH_NOT_FOLLOW);
  server->change(anna, [&](Account& account) { follow(account, ben); });
  EXPECT_NE(write(ben, [](auto& sent) { sent.msg->type = Message::TYPE_VOICE, sent.msg->content = "../save"; }),
            Response::SUCCESS);
  EXPECT_EQ(write(ben, [](auto& sent) { sent.msg->isPrivate = true, sent.msg->fromUserId = 12; }), Response::SUCCESS);
  EXPECT_TRUE(boardAsSeenBy(12).empty());
  ASSERT_EQ(boardAsSeenBy(ben).size(), 1);
  const Ref<Message> line = boardAsSeenBy(anna).first();
  EXPECT_EQ(line->fromUserId, ben);

  const auto answer = [&](SendMessageRequest& sent) { sent.isReply = true, sent.replyUuid = line->uuid; };
  const auto removal = make<RemoveMessageRequest>();
  removal->uuid = line->uuid;
  EXPECT_EQ(write(ben, answer), Response::FAILED);
  EXPECT_EQ(server->answerAs(ben, removal)->code, Response::FAILED);
  EXPECT_EQ(write(anna, answer), Response::SUCCESS);
  EXPECT_EQ(write(anna, answer), Response::FAILED);
  for (const std::string ban : {"骂人", ""}) {
    overrideSetting("banned_" + std::to_string(anna), ban);
    EXPECT_EQ(boardAsSeenBy(ben).first()->reply, ban.empty() ? "hello" : "");
  }
  EXPECT_EQ(server->answerAs(anna, removal)->code, Response::SUCCESS);
  EXPECT_TRUE(boardAsSeenBy(anna).empty());
}

}  // namespace game::server
