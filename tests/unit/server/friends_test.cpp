// Follows, the block list, profiles, pictures and invitations: what players may do to each other, and learn about each
// other.
#include <set>

#include "common/codecs.h"
#include "defs/rows/shops.h"
#include "engine/draw/pixels.h"
#include "model/beans/lists.h"
#include "model/beans/people/user.h"
#include "model/player/blocks/various.h"
#include "protocol/account.h"
#include "protocol/chat.h"
#include "protocol/friends.h"
#include "protocol/mail.h"
#include "protocol/profile.h"
#include "protocol/restaurant.h"
#include "protocol/visits.h"
#include "server/core/relations.h"
#include "server/town/new_player.h"
#include "tests/unit/log_lines.h"
#include "tests/unit/with_server.h"
#include "text/lan.h"
#include "text/promo_code.h"

namespace game::server {

class ServerFriends : public WithServer {
 protected:
  static constexpr int kOk = Response::SUCCESS;

  void SetUp() override {
    WithServer::SetUp();
    anna = prepared("new");
    ben = stranger("DI#ben");  // plays as a visitor, without a registered name
  }
  int stranger(const std::string& name) {
    int id = 0;
    server->transact([&] { id = createPlayer(name, newPlayer).id; });
    return id;
  }
  int follow(int userId, int otherId) {
    return send<FollowRequest>(userId, [=](auto& it) { it.friendId = otherId; })->code;
  }
  int block(int userId, int otherId) {
    return send<AddToBlockListRequest>(userId, [=](auto& it) { it.toUserId = otherId; })->code;
  }
  std::vector<int> newFansOf(int userId) {
    return ask<X11620Response>(userId, make<X11620Request>())->newFans->userDatas.raw();
  }
  Ref<UserInfo> listed(int viewerId, int userId) {
    return send<GetUserInfosRequest>(viewerId, [=](auto& it) { it.userIds = {userId}; })
        .as<GetUserInfosResponse>()
        ->userInfos[0];
  }
  Ref<UserInfo> card(int viewerId, int userId) {
    return send<GetDetailedUserInfoRequest>(viewerId, [=](auto& it) { it.visitId = userId; })
        .as<GetDetailedUserInfoResponse>()
        ->info;
  }
  int useCode(int userId, const std::string& code) {
    return send<UsePromoCodeRequest>(userId, [&](auto& it) { it.code = code; })->code;
  }
  int claim(int slot, int reward) {
    return send<X11606Request>(anna, [=](auto& it) { it.inviteIndex = slot, it.rewardIndex = reward; })->code;
  }

  int anna = 0, ben = 0;
};

TEST_F(ServerFriends, FollowingCountsOnceAndHasALimit) {
  for (const int nobody : {anna, 101, 9999}) EXPECT_EQ(follow(anna, nobody), Response::FAILED) << nobody;
  EXPECT_EQ(follow(anna, ben), kOk);
  EXPECT_EQ(follow(anna, ben), kOk);
  EXPECT_EQ(server->dataOf(ben)->userData->fans_count, 1);
  EXPECT_EQ(newFansOf(ben), std::vector{anna});
  EXPECT_TRUE(newFansOf(ben).empty());

  server->dataOf(anna)->getVipDef()->Friends = 2;
  EXPECT_EQ(follow(anna, 11), kOk);
  EXPECT_EQ(follow(anna, 12), Response::ERROR_OUT_OF_LIMIT);
  EXPECT_EQ(server->dataOf(12)->userData->fans_count, 0);
  const auto unfollow = [&] { return send<CancelFollowRequest>(anna, [&](auto& it) { it.friendId = ben; })->code; };
  EXPECT_EQ(unfollow(), kOk);
  EXPECT_EQ(unfollow(), Response::FAILED);
  EXPECT_EQ(server->dataOf(ben)->userData->fans_count, 0);
  server->dataOf(anna)->getVipDef()->Friends = 50;

  EXPECT_TRUE(newFansOf(anna).empty());
  setTime(kStart + kMinute);
  EXPECT_EQ(newFansOf(anna), std::vector{11}) << "characters of the town follow back";
}

TEST_F(ServerFriends, FansAreListedInPagesAndTheFirstHasAllFriends) {
  follow(ben, anna);
  follow(anna, ben);
  // The operator has banned as many fans in a row as a page has. The game takes an empty page for the last one.
  std::vector<std::string> bans;
  for (int i = 0; i < 70; ++i) {
    const int fan = stranger("fan" + std::to_string(i));
    follow(fan, anna);
    if (i >= 10 && i < 40) bans.push_back("banned_" + std::to_string(fan));
  }
  for (const std::string& ban : bans) overrideSetting(ban, "刷粉");
  std::set<int> seen;
  std::vector<int> sizes;
  int mark = 0;
  do {
    const auto page = send<AllFansRequest>(anna, [=](auto& it) { it.lastDataId = mark; }).as<AllFansResponse>();
    for (const auto& fan : page->fansList) seen.insert(fan->userId);
    EXPECT_TRUE(seen.contains(ben));
    EXPECT_EQ(page->fansCount, 71);
    sizes.push_back(page->fansList.size());
    mark = page->lastDataId;
  } while (sizes.back() > 0 && sizes.size() < 5);
  EXPECT_EQ(sizes, std::vector({31, 11, 0}));
  EXPECT_EQ(seen.size(), 41u);
  for (const std::string& ban : bans) overrideSetting(ban, "");
}

TEST_F(ServerFriends, BlockedPlayersCanDoNothingAndDontNotice) {
  const auto write = [&] {
    return send<SendMessageRequest>(ben, [&](auto& it) { it.msg->toUserId = anna, it.msg->content = "hello"; })->code;
  };
  const auto borrow = [&](int borrower, int girl) {
    const auto request = make<SendMailRequest>();
    request->mail->type = Mail::TYPE_SYSTEM_BORROW_STAFF;
    request->mail->to_user_id = anna;
    request->mail->attachment->staff = server->dataOf(anna)->staffList[girl];
    return server->answerAs(borrower, request)->code;
  };
  const auto linesSeenBy = [&](int reader) {
    return send<GetMessageRequest>(reader, [&](auto& it) { it.targetUserId = anna; })
        .as<GetMessageResponse>()
        ->bean->messageList.size();
  };
  const auto helps = [&] { return attempt(ben, [&](Account& own) { needHost(own, anna, Response::FAILED); }) == kOk; };
  follow(anna, ben);
  write();
  EXPECT_EQ(block(anna, anna), Response::FAILED);
  EXPECT_EQ(block(anna, ben), kOk);
  EXPECT_EQ(follow(ben, anna), kOk);
  EXPECT_EQ(write(), kOk);
  EXPECT_EQ(borrow(stranger("DI#cora"), 0), kOk);
  EXPECT_NE(borrow(ben, 0), kOk) << "a blocked friend doesn't take a stranger's place";
  const int pointsBefore = server->dataOf(ben)->userData->socialPt;
  EXPECT_EQ(borrow(ben, 1), kOk);
  EXPECT_GT(server->dataOf(ben)->userData->socialPt, pointsBefore);
  EXPECT_NE(borrow(ben, 2), kOk) << "nobody can ask the same player twice a day";
  EXPECT_EQ(send<AddChatSessionRequest>(ben, [&](auto& it) { it.chatUserId = anna; })->code, kOk);
  EXPECT_FALSE(helps());
  EXPECT_TRUE(newFansOf(anna).empty());
  for (const auto& [reader, seen] : {std::pair(anna, 0), {kGuideId, 0}, {ben, 1}})
    EXPECT_EQ(linesSeenBy(reader), seen) << reader;
  EXPECT_FALSE(anyWith(ask<AllMailResponse>(anna, make<AllMailRequest>())->mails,
                       [&](auto& mail) { return mail.from_user_id == ben; }));

  EXPECT_EQ(send<DeleteBlackListRequest>(anna, [&](auto& it) { it.friendIds = {ben}; })->code, kOk);
  write();
  EXPECT_EQ(linesSeenBy(anna), 2);
  EXPECT_TRUE(helps());
}

TEST_F(ServerFriends, ABannedPlayerIsInNoListFromWhichOthersChoose) {
  server->change(ben, [](Account& account) {
    account.user().nick_name = "本";
    account.user().last_login_time = Clock::now();
  });
  const auto placesOfBen = [&] {
    const Profiles lists[] = {
        send<GetUserByNameRequest>(anna, [](auto& it) { it.nick = "本"; }).as<GetUserByNameResponse>()->users,
        ask<GetRecommendUsersResponse>(anna, make<GetRecommendUsersRequest>())->bean,
        ask<AllFansResponse>(anna, make<AllFansRequest>())->fansList,
        ask<RankResponse>(anna, make<RankRequest>())->rankData,
    };
    std::string places;
    for (const Profiles& list : lists)
      places += anyWith(list, [&](auto& one) { return one.userId == ben; }) ? "x" : "-";
    return places;
  };
  EXPECT_EQ(placesOfBen(), "xx-x");
  follow(ben, anna);
  EXPECT_EQ(placesOfBen(), "x-xx") << "the town recommends no player whom Anna knows";
  overrideSetting("banned_" + std::to_string(ben), "骂人");
  EXPECT_EQ(placesOfBen(), "----");
  EXPECT_TRUE(newFansOf(anna).empty());
  overrideSetting("banned_" + std::to_string(ben), "");
}

TEST_F(ServerFriends, AReportOfAPlayerIsLoggedWithItsReason) {
  server->change(ben, [](Account& account) { account.user().nick_name = "本"; });
  LogLines log;
  send<ReportUserRequest>(anna, [&](auto& it) { it.toUserId = ben, it.reason = "骂人\"\r\nplayer 1 has reported"; });
  const std::vector<std::string> lines = log.take();
  ASSERT_EQ(lines.size(), 1u);
  for (const std::string& part :
       {"--banned_" + std::to_string(ben), std::string("\"本\" \"骂人'  player 1 has reported\"")})
    EXPECT_NE(lines[0].find(part), std::string::npos) << lines[0];
}

TEST_F(ServerFriends, OthersSeeOnlyThePublicPartsOfAProfile) {
  server->change(anna, [](Account& own) {
    own.user().phone_no = "13800000000";
    own.user().familyId = 7;
    own.user().familyName = "秘密";
    own.data->showFamilyOn = false;
  });
  EXPECT_EQ(card(ben, anna)->phoneNumber, "") << "a profile that was never edited shows no phone number";
  EXPECT_EQ(send<SetProfileRequest>(anna,
                                    [](auto& it) {
                                      it.gender = 1;
                                      it.age = 20;
                                      it.phoneNumber = "13811111111";
                                      it.qq = "12345";
                                      it.email = "a@b.cn";
                                      it.visible = "01101";
                                    })
                ->code,
            kOk);
  const auto all = [](const Ref<UserInfo>& profile) {
    return filled("{0}|{1}|{2}|{3}|{4}|", profile->gender, profile->age, profile->phoneNumber, profile->qq,
                  profile->email) +
           profile->familyName + profile->account + profile->password + profile->social_id;
  };
  EXPECT_EQ(all(listed(ben, anna)), "2|0||||");
  EXPECT_EQ(all(card(ben, anna)), "2|20|13811111111||a@b.cn|");
  server->change(anna, [](Account& own) { own.user().phone_bind = true, own.data->reg_phone = "13922222222"; });
  EXPECT_EQ(all(card(ben, anna)), "2|20|13811111111||a@b.cn|") << "the phone number for the login is never shown";
  block(anna, ben);
  EXPECT_EQ(all(card(ben, anna)), "2|0||||");
}

TEST_F(ServerFriends, TypedTextsPassTheFilter) {
  send<ChangeSignRequest>(anna, [](auto& it) { it.newSign = "你是大笨蛋"; });
  EXPECT_EQ(listed(ben, anna)->sign, "你是***");
  send<X11622Request>(anna, [](auto& it) { it.fanGroup = 4, it.name = "傻瓜们"; });
  EXPECT_EQ(server->dataOf(anna)->baseBlock->fanGroupName[4], "***们");
  EXPECT_NE(send<X11622Request>(anna, [](auto& it) { it.fanGroup = 5, it.name = "多"; })->code, kOk);
  EXPECT_NE(send<ChangeSignRequest>(anna, [](auto& it) { it.newSign = std::string(301, 'a'); })->code, kOk);
  EXPECT_NE(send<SetProfileRequest>(anna, [](auto& it) { it.email = "大笨蛋@b.cn"; })->code, kOk);
  EXPECT_NE(send<SetManagerRequest>(anna, [](auto& it) { it.nickname = "免费改名"; })->code, kOk);
}

TEST_F(ServerFriends, DistancesToNearbyPlayersAreRounded) {
  const auto nearby = [&](int userId, double latitude) {
    return send<GetNearbyUsersRequest>(userId,
                                       [=](auto& it) {
                                         it.latitude = latitude;
                                         it.lontitude = 121;
                                         it.sum = 999;
                                       })
        .as<GetNearbyUsersResponse>();
  };
  nearby(ben, 31.1234);
  const auto found = nearby(anna, 31.0001);
  ASSERT_EQ(found->userInfos.size(), 13);
  EXPECT_EQ(found->userInfos.last()->userId, ben);
  EXPECT_NEAR(found->distances.last(), 13'358, 2) << "the distance in metres of 0.12 degrees of latitude";
  EXPECT_EQ(nearby(anna, std::nan(""))->code, Response::ERROR_WRONG_PARAM);
}

TEST_F(ServerFriends, OthersGetOnlyAValidProfilePictureInSmallSize) {
  const auto upload = [&](const std::string& file, int slot = 1) {
    return send<UploadAvatarRequest>(anna, [&](auto& it) { it.avatar = asBytes(file), it.location = slot; })->code;
  };
  const auto widthShown = [&] {
    const auto reply = send<GetAvatarRequest>(ben, [&](auto& it) { it.friendId = anna; }).as<GetAvatarResponse>();
    return decodePicture(viewOf(reply->avatar)).width;
  };
  const std::string photo = encodeJpeg(Pixels(1200, 900, {255, 160, 170, 255}));
  for (const std::string& broken : {std::string("no picture"), photo.substr(0, 40), std::string("GIF89a")})
    EXPECT_EQ(upload(broken), Response::FAILED);
  EXPECT_EQ(upload(photo, 9), Response::FAILED);
  EXPECT_EQ(upload(photo), kOk);
  EXPECT_EQ(widthShown(), 0);
  send<ChangeAvatarRequest>(anna, [](auto& it) { it.location = 1; });
  EXPECT_EQ(widthShown(), 256);
  send<DeleteAvatarRequest>(anna, [](auto& it) { it.location = 1; });
  EXPECT_EQ(widthShown(), 0);

  const auto frame = [&] { return send<X11503Request>(anna, [](auto& it) { it.avatarFrameId = 2; })->code; };
  EXPECT_EQ(frame(), Response::FAILED);
  server->change(anna, [](Account& own) { grant(own, Item{Statics::TYPE_HEADRECT, 2}); });
  EXPECT_EQ(frame(), kOk);
}

TEST_F(ServerFriends, AnInvitationPaysEachRewardOnce) {
  using Used = UsePromoCodeResponse;
  using Claimed = X11606Response;
  const std::string code = PromoCodeGenV2::generateInviteCode(anna);
  const struct {
    int userId;
    std::string code;
    int answer;
  } uses[] = {{anna, code, Used::ERROR_MY_CODE},
              {ben, "ZZZZ", Response::FAILED},
              {prepared("settled"), code, Used::ERROR_LEVEL_EXCEED},
              {ben, code, kOk},
              {ben, code, Used::ERROR_CODE_USED}};
  for (const auto& use : uses) EXPECT_EQ(useCode(use.userId, use.code), use.answer) << use.userId;
  EXPECT_EQ(newFansOf(anna), std::vector{ben});
  EXPECT_EQ(claim(1, 0), Claimed::ERROR_NOT_FOUND);
  EXPECT_EQ(claim(0, 2), Claimed::ERROR_NOT_FOUND);
  EXPECT_EQ(claim(0, 1), Claimed::ERROR_LEVEL);
  EXPECT_EQ(claim(0, 0), Response::FAILED) << "the invited player has only just begun";
  serveGuestsFor(8, ben);
  EXPECT_EQ(claim(0, 0), kOk);

  const auto clear = [&] { return send<X11607Request>(anna, [&](auto& it) { it.invite_id = ben; })->code; };
  setTime(kStart + kWeek - 1);
  EXPECT_NE(clear(), kOk);
  setTime(kStart + kWeek);
  EXPECT_EQ(clear(), kOk);
  EXPECT_EQ(useCode(13, code), kOk);
  EXPECT_EQ(claim(0, 0), Claimed::ERROR_IS_REWARDED) << "the slot keeps which rewards were claimed";
}

TEST_F(ServerFriends, UnusedAccountsGiveUpTheirInvitationSlotsToFriends) {
  const std::string code = PromoCodeGenV2::generateInviteCode(anna);
  const auto slots = [&] {
    std::vector<int> invited;
    for (const auto& slot : ask<X11605Response>(anna, make<X11605Request>())->inviteList)
      invited.push_back(slot->inviteUserId);
    return invited;
  };
  std::vector<int> crowd;
  for (int i = 0; i < Invite::datas.size(); ++i) {
    crowd.push_back(stranger("stranger" + std::to_string(i)));
    ASSERT_EQ(useCode(crowd.back(), code), kOk);
  }
  serveGuestsFor(8, crowd[0]);
  EXPECT_EQ(useCode(ben, code), kOk);
  EXPECT_EQ(slots(), crowd);
  follow(anna, ben);
  crowd[1] = ben;
  for (int look = 0; look < 2; ++look) EXPECT_EQ(slots(), crowd);

  // A player who was removed doesn't come back when the next one is removed. A friend takes the free slot.
  const auto clear = [&](int userId) {
    return send<X11607Request>(anna, [=](auto& it) { it.invite_id = userId; })->code;
  };
  setTime(Clock::now() + kWeek);
  EXPECT_EQ(clear(ben), kOk);
  const int next = stranger("next");
  EXPECT_EQ(useCode(next, code), kOk);
  crowd[1] = next;
  EXPECT_EQ(slots(), crowd);
  const int late = stranger("late");
  EXPECT_EQ(useCode(late, code), kOk);
  EXPECT_EQ(clear(crowd[0]), kOk);
  follow(anna, late);
  crowd[0] = late;
  EXPECT_EQ(slots(), crowd);
}

TEST_F(ServerFriends, ADeletedPlayerIsRemovedFromOthersListsInSmallSteps) {
  std::vector<int> fans;
  for (int i = 0; i < 30; ++i) follow(fans.emplace_back(stranger("fan" + std::to_string(i))), ben);
  follow(ben, anna);
  follow(anna, ben);
  EXPECT_EQ(useCode(ben, PromoCodeGenV2::generateInviteCode(anna)), kOk);
  EXPECT_EQ(send<SendMessageRequest>(ben, [&](auto& it) { it.msg->toUserId = anna, it.msg->content = "hello"; })->code,
            kOk);
  EXPECT_EQ(send<VisitRequest>(ben, [&](auto& it) { it.toUserId = anna; })->code, kOk);
  const auto visitors = [&] { return ask<GetRecentVisitResponse>(anna, make<GetRecentVisitRequest>())->userList; };
  EXPECT_TRUE(visitors()->userDatas.contains(ben));

  int changes = server->store.file.changes(), mostAtOnce = 0;
  const auto step = [&](const std::function<void()>& work) {
    work();
    mostAtOnce = std::max(mostAtOnce, server->store.file.changes() - std::exchange(changes, 0));
    changes = server->store.file.changes();
  };
  step([&] { EXPECT_EQ(send<X10116Request>(ben, [](auto&) {})->code, kOk); });
  for (int i = 0; i < 10; ++i) step([&] { server->step(); });
  EXPECT_EQ(server->dataOf(fans.front())->followCount + server->dataOf(fans.back())->followCount, 1);
  restart();
  changes = server->store.file.changes();
  for (int i = 0; i < 40; ++i) step([&] { server->step(); });
  EXPECT_LT(mostAtOnce, 200) << "each step has to be short, as other players wait for it";
  EXPECT_FALSE(visitors()->userDatas.contains(ben));

  for (const int fan : fans) EXPECT_EQ(server->dataOf(fan)->followCount, 0) << fan;
  EXPECT_EQ(server->dataOf(anna)->userData->fans_count, 0);
  EXPECT_TRUE(send<GetMessageRequest>(anna, [&](auto& it) { it.targetUserId = anna; })
                  .as<GetMessageResponse>()
                  ->bean->messageList.empty());
  EXPECT_LE(ask<X11605Response>(anna, make<X11605Request>())->inviteList.first()->inviteUserId, 0);
}

// Neighbours visit every day, and friends are in all lists.
TEST_F(ServerFriends, DamagedRecordsOfOthersDontPreventPlaying) {
  follow(ben, anna);
  follow(anna, ben);
  int day = 0;
  for (const char* damage : {"UPDATE account SET record = 'x' WHERE id BETWEEN 11 AND 22",
                             "UPDATE shared SET record = 'x' WHERE kind = 'profile'",
                             "UPDATE shared SET record = 'x' WHERE kind = 'visitors' OR kind = 'board line'",
                             "UPDATE account SET record = 'x' WHERE name = 'DI#ben'"}) {
    server->store.file.run(damage);
    restart();
    setTime(kStart + ++day * kDay);
    EXPECT_EQ(ask<AllFansResponse>(anna, make<AllFansRequest>())->code, kOk) << damage;
    EXPECT_EQ(ask<AllFollowResponse>(anna, make<AllFollowRequest>())->followList.size(), 1) << damage;
    EXPECT_EQ(send<GetMessageRequest>(anna, [&](auto& it) { it.targetUserId = anna; })->code, kOk) << damage;
  }
  EXPECT_EQ(send<CancelFollowRequest>(anna, [&](auto& it) { it.friendId = ben; })->code, kOk);
}

}  // namespace game::server
