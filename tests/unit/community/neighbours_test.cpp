// The player's lists of other players, the mailbox, and how neighbours help each other.
#include "api/activity.h"
#include "api/avatars.h"
#include "defs/rows/shops.h"
#include "model/beans/people/friends.h"
#include "model/beans/people/user.h"
#include "player/mail_bean.h"
#include "player/user_info_bean.h"
#include "tests/unit/own_player.h"
#include "tests/unit/replaced_functions.h"
#include "text/promo_code.h"

namespace game {
namespace {

using namespace Sample;

constexpr int playerId = 100, developer = 3;

UserInfoList infos(const Numbers& ids) {
  UserInfoList list;
  for (const int id : ids) {
    list.add(make<UserInfo>());
    list.last()->userId = id;
    list.last()->nick_name = "no." + std::to_string(id);
  }
  return list;
}

Numbers userIds(const ProfileList& list) {
  return each(list, [](auto& profile) { return profile.getUserId(); });
}

Ref<Mail> mailOf(int type, int64_t time, int64_t staffUid = 0) {
  auto mail = make<Mail>();
  mail->type = type;
  mail->time = time;
  if (staffUid) mail->attachment->staff = girl(taro, staffUid);
  return mail;
}

class Neighbours : public WithOwnPlayer {
 protected:
  void SetUp() override {
    WithOwnPlayer::SetUp();
    data->userData->userId = playerId;
    data->userData->userStatus->handle_staff_available_sum = data->userData->userStatus->request_work_available_sum = 1;
    data->staffList = {girl(taro, 1), girl(taro, 2)};
    // Without this, the request for an avatar would be sent during a later test.
    functions.replace(Avatars::load, [](const Ref<Avatar>&) {});
    player = logIn();
  }

  ReplacedFunctions functions;
  Ref<UserBean> player;
};

TEST_F(Neighbours, AreListedWithoutThePlayerAndTheDeveloper) {
  const UserInfoList followed = infos({11, playerId, developer, 12});
  player->friends.setFollowList(followed);
  player->friends.setNewFansRec({13});
  player->friends.setFansList(infos({12, 13}));
  EXPECT_EQ(followed.size(), 3);
  EXPECT_EQ(userIds(player->friends.follow), (Numbers{11, 12}));
  EXPECT_EQ(userIds(player->friends.getFriendList()), Numbers{12});
  EXPECT_EQ(userIds(player->friends.newFans), Numbers{13});
  player->friends.setNewFansRec({11, 16});
  player->friends.addNewFans(infos({11, 16}));
  EXPECT_EQ(userIds(player->friends.newFans), (Numbers{13, 16})) << "the player already follows 11";
  player->friends.addFollow(infos({16})[0]);
  EXPECT_EQ(userIds(player->friends.newFans), Numbers{13});
  for (const int id : {11, 16}) player->friends.removeFans(id);
  player->friends.removeFollow(16);
  EXPECT_TRUE(player->friends.getUserInfoBean(developer));
  EXPECT_TRUE(player->friends.isMyFolloww(developer));

  player->friends.setRecommandUsers(infos({13, 14, 15}));
  for (int i = 0; i < 2; ++i) player->friends.setNearbyUsers(infos({13, 14, 16}));
  player->friends.addFollow(infos({14})[0]);
  EXPECT_EQ(userIds(player->friends.recommandUsers), Numbers{15});
  EXPECT_EQ(userIds(player->friends.nearbyUsers), Numbers{16});
  EXPECT_FALSE(player->friends.nearbyUsers[0]->couldHandleKitchen);

  EXPECT_EQ(userIds(player->friends.addNewFans(infos({12, 11}))), Numbers{11});
  player->friends.removeFans(12);
  EXPECT_EQ(userIds(player->friends.getFriendList()),
            Numbers{11});  // a player who is no longer a fan isn't a friend any more

  player->friends.setSearchList(infos({20, 21}));
  const Ref<UserInfoBean> found = player->friends.searchUsers[0];
  player->friends.setSearchList(infos({21}));
  EXPECT_EQ(found->getUserId(), 20) << "a chat with this player may be open";
  EXPECT_EQ(player->friends.getUserInfoBean(21), player->friends.searchUsers[0]);
  EXPECT_FALSE(player->friends.getUserInfoBean(0));
  EXPECT_EQ(player->friends.tryGetNickname(20) + player->friends.tryGetNickname(99), "no.2099");

  player->friends.setVisitor({5, playerId, 7, playerId});
  EXPECT_EQ(player->friends.visit.raw(), (Numbers{7, 5}));
}

TEST_F(Neighbours, ShareOneProfileAmongAllListsUntilTheLastDropsThem) {
  int pictures = 0;
  functions.replace(Avatars::getAvatar, [&](int, int, int64_t, int, int, bool) {
    ++pictures;
    Ref<Avatar> picture;
    static_cast<AnyRef&>(picture) = make<Record>();
    return picture;
  });
  functions.replace(Avatars::clear, [&](const Ref<Avatar>&) { --pictures; });

  player->friends.setSearchList(infos({20, 21}));
  player->friends.searchUsers[0]->setIsNewMsg(true);
  EXPECT_FALSE(player->friends.searchUsers[0]->isFriend());
  player->friends.addFollow(infos({20})[0]);
  player->friends.addNewFans(infos({20}));
  for (const Numbers& found : {Numbers{22}, {22, 23}}) {
    player->friends.setSearchList(infos(found));
    freeUnusedRecords();  // the game does this after each callback
  }

  const Ref<UserInfoBean> known = player->friends.getUserInfoBean(20);
  ASSERT_TRUE(known) << "a found player who has become a friend keeps the profile";
  EXPECT_EQ(known, player->friends.follow[0]);
  EXPECT_EQ(known, player->friends.fans[0]);
  EXPECT_TRUE(known->isFriend());
  EXPECT_TRUE(known->isNewMsged());
  EXPECT_EQ(userIds(player->friends.totalUsers), (Numbers{20, 22, 23}));
  EXPECT_EQ(pictures, 3);
}

TEST_F(Neighbours, AreVisitedInTheOrderOfTheListThenFromItsStart) {
  const struct {
    Numbers list;
    int from, next;
  } cases[] = {{{}, 5, 5}, {{1, 2, 4}, 2, 4}, {{1, 2, 4}, 4, 1}, {{1, 2, 4}, 9, 1}, {{1, playerId, 4}, 1, 1}};
  for (const auto& c : cases) {
    player->friends.matchUsers.clear();
    for (const int id : c.list) {
      player->friends.matchUsers.add(make<PomContestRank>());
      player->friends.matchUsers.last()->user_id = id;
    }
    EXPECT_EQ(player->friends.getNextMatchUserId(c.from), c.next);
  }

  functions.replace(Activities::rankedUsers,
                    [](int rankType) { return rankType ? infos({1, 4, playerId}) : infos({1, playerId, 4}); });
  EXPECT_EQ(player->friends.getNextTotalRankUserId(1, 0), 4);
  EXPECT_EQ(player->friends.getNextTotalRankUserId(4, 1), 1);

  auto& themes = ThemePoolTypeDef::datas;
  themes.clear();
  for (const int shop : {101, 102, 103}) {
    themes.add(make<ThemePoolTypeBean>());
    themes.last()->ShopId = shop;
    themes.last()->Display = shop != 102;
    themes.last()->ShowTime = "202701010000";
  }
  EXPECT_EQ(player->friends.getNextThemeListUserId(101), 103);
  EXPECT_EQ(player->friends.getNextThemeListUserId(103), 101);
  EXPECT_TRUE(player->friends.isBrackwellAccount(themes[1]->ShopId));
}

TEST_F(Neighbours, HaveNoButtonForHelpThatWasAlreadyGiven) {
  const auto buttons = [](const Ref<UserInfoBean>& profile) {
    return Numbers{profile->couldHandleKitchen, profile->couldHandleStaff, profile->couldBorrowStaff,
                   profile->couldRequestWork};
  };
  player->friends.setFollowList(infos({11, 12}));
  for (const int kind : {HandleAction::HANDLE_KITCHEN_RESEARCH, HandleAction::HANDLE_BORROW}) {
    const auto help = make<HandleAction>();
    help->type = kind;
    help->time = start;
    help->uid = 77;
    help->beHandledUserId = 11;
    player->help.addAction(help);
  }
  EXPECT_EQ(buttons(player->friends.follow[0]), (Numbers{0, 1, 0, 1}));
  EXPECT_EQ(buttons(player->friends.follow[1]), (Numbers{1, 1, 1, 1}));
  EXPECT_TRUE(player->help.checkKitchenActionStatus(77));
  EXPECT_FALSE(player->help.checkStaffActionStatus(77));

  player->getUserStatus()->handle_staff_available_sum = 0;
  player->friends.setFansList(infos({11}));
  player->friends.addFollow(infos({13})[0]);
  EXPECT_EQ(buttons(player->friends.fans[0]), (Numbers{0, 0, 0, 1}));
  EXPECT_EQ(buttons(player->friends.follow[2]), (Numbers{1, 0, 1, 1}));
}

TEST_F(Neighbours, LendAGirlOnlyAfterAPauseAndForADay) {
  data->staffList[0]->borrowTime = start - 4 * hour + 1;
  player->mail.addMail(mailOf(Mail::TYPE_SYSTEM_BORROW_STAFF, start - 22 * hour + 1, 2));
  const auto borrowed = make<UserBorrowedStaffs>();
  borrowed->add(girl(taro, 9));
  borrowed->staffs[0]->borrowTime = start - day + 1;
  player->girls.initBorrowedStaff(borrowed);
  for (const bool isOver : {false, true}) {
    ServerTime::set(start + isOver);
    player->girls.clearTimeoutBorrowStaff();
    EXPECT_EQ(player->hosting.staffCouldBeBorrow(1), isOver);
    EXPECT_EQ(player->hosting.staffCouldBeBorrow(2), isOver);
    EXPECT_EQ(player->girls.isBorrowedByMe(9), !isOver);
  }
}

TEST_F(Neighbours, HaveTheirMailsSortedIntoThreeLists) {
  const List<Ref<Mail>> mails = {mailOf(Mail::TYPE_USER_FRIENDS_MSG, 5),
                                 mailOf(Mail::TYPE_SYSTEM_SEND_GIFT_TO_FRIEND, 7), mailOf(Mail::TYPE_SYSTEM_REWARD, 9),
                                 mailOf(Mail::TYPE_SYSTEM_REQUEST_WORK, 6, 2)};
  const auto listSizes = [&] {
    return Numbers{player->mail.userMails.size(), player->mail.borrowAndRequestMails.size(),
                   player->mail.systemMails.size()};
  };
  EXPECT_TRUE(player->mail.addMails(mails));
  EXPECT_FALSE(player->mail.addMails(mails));
  EXPECT_EQ(listSizes(), (Numbers{1, 2, 1}));
  EXPECT_EQ(player->mail.getLatestUserMailTime(), 7);
  mails[2]->setRead();
  player->mail.removeMail(mails[0]->uuid);
  EXPECT_EQ(listSizes(), (Numbers{0, 2, 1}));
  EXPECT_EQ(player->mail.getAllUnreadMailSum(), 2);

  player->help.setRequestWorkStaffStatus(mails);
  EXPECT_EQ(uidsOf(player->girls.getStaffList(UserStaff::TYPE_REQUESTING_WORK)), Numbers{2});
}

TEST(Distance, OfOneDegreeOfLatitudeIs111Kilometres) {
  EXPECT_DOUBLE_EQ(Tool::distanceOnEarth(30, 120, 31, 120), 111.3195);
  EXPECT_DOUBLE_EQ(Tool::distanceOnEarth(30, 120, 30, 120), 0);
}

TEST(InviteCode, DecodesToThePlayersIdAndDetectsTypingErrors) {
  using namespace PromoCodeGenV2;
  const std::pair<int, size_t> lengths[] = {{0, 4}, {21'999, 4}, {22'000, 5}, {805'000, 6}, {2'147'478'647, 8}};
  for (const auto& [id, length] : lengths) {
    std::string code = generateInviteCode(id);
    EXPECT_EQ(code.size(), length);
    std::ranges::transform(code, code.begin(), [](char letter) { return char(std::tolower(letter)); });
    EXPECT_EQ(getUserIdFromInviteCode(code), id);
    code.back() = code.back() == 'k' ? 'm' : 'k';
    EXPECT_EQ(getUserIdFromInviteCode(code), -1);
  }
  for (const char* wrong : {"", "K", "KK", "01!", "UUUUUUUUUUUUUUUUUUUUUUUU"})
    EXPECT_EQ(getUserIdFromInviteCode(wrong), -1);
}

}  // namespace
}  // namespace game
