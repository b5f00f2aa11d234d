#include "requests/arrival.h"
#include "model/beans/people/user_info.h"

#include "api/activity.h"
#include "api/chat.h"
#include "api/friends.h"
#include "api/mail.h"
#include "api/pop_ups.h"
#include "api/tasks.h"
#include "defs/date.h"
#include "defs/rows/shops.h"
#include "tests/unit/with_login.h"

namespace game::NetSender {

using Arrival = RequestsTest;

static UserInfoList profilesFor(const List<int>& ids) {
  UserInfoList profiles;
  for (const int id : ids) {
    profiles.add(make<UserInfo>());
    profiles.last()->userId = id;
  }
  return profiles;
}

TEST_F(Arrival, AFullLoginFetchesFriendsMailsAndChatButAReLoginDoesNot) {
  using AskOne = void(int, callbackUsers);
  using AskMany = void(const List<int>&, callbackUsers);
  functions.replace(static_cast<AskOne*>(sendGetUserInfos), [](int, callbackUsers answer) { answer({}); });
  functions.replace(static_cast<AskMany*>(sendGetUserInfos),
                    [](const List<int>& ids, callbackUsers answer) { answer(profilesFor(ids)); });
  functions.replace(sendGetFollowList, [](bool, callbackInt, callbackUsers answer) { answer(profilesFor({11})); });
  functions.replace(sendAllFans,
                    [](bool, callbackInt, callbackUsers answer) { answer(profilesFor({12 + lastDataId})); });
  watch(loadLocalMails, "mails");
  watch(sendGetChatRec, "chat");
  watch(sendTask_CommonDailyTask, "tasks");
  watch(sendGetRecommendUsers, "recommended");
  lastDataId = 5;

  const auto reply = make<X10102Response>();
  reply->blockList = {13};
  reply->visitor = make<VisitorListBean>();
  reply->visitor->userDatas = {14};
  beginLogin();
  answerLogin(Response::SUCCESS, reply);
  EXPECT_EQ(called(), "mails|chat 0 0 0 100 0 0 0 1 0|tasks 0|recommended|");
  EXPECT_TRUE(user->friends.isMyFollowbyUserId(11));
  EXPECT_TRUE(user->friends.getFans(12));
  EXPECT_TRUE(user->friends.isBlockUser(13));
  EXPECT_TRUE(PlayerFriends::containsUser(user->friends.visitor, 14));

  link.reset();
  answerLogin(Response::SUCCESS);
  EXPECT_EQ(called(), "");
}

// Each pop-up after the login is an empty dialog here, which the player closes at once.
class PopUps : public RequestsTest {
 protected:
  void SetUp() override {
    RequestsTest::SetUp();
    logIn();
    functions.replace(Tasks::popUpCheckIn, [this] { return popUp("check-in|"); });
    functions.replace(Activities::popUpWheel, [this] { return popUp("wheel|"); });
    functions.replace(Activities::fillWheel, [this](const List<int>&) { return wheelIsSound; });
    functions.replace(Activities::popUp, [this] {
      popUp("news|")->setCloseCallback([](int) { tryShowGetReward(); });
      return true;
    });
    using ShowReward = void(const List<Ref<RewardBean>>&, const std::string&);
    watch(static_cast<ShowReward*>(UIHelp::showReward), "rewards");
  }
  void TearDown() override {
    UIUntils::nonActivityTip = -1;
    RequestsTest::TearDown();
  }

  DialogBehaviour* popUp(const std::string& name) {
    calls += name;
    Node* node = addChild(UIHelp::getUIRoot(), name);
    shown = node->add<DialogBehaviour>();
    UIHelp::addNotification(shown.get(), 1);
    return shown.get();
  }
  std::string closeAll() {
    while (shown) {
      const Ptr<DialogBehaviour> dialog = std::exchange(shown, nullptr);
      callBack(dialog->dialogCallInt, Callback::SUCCESS);
      UIHelp::removeNotification(dialog.get());
      pass(0.5);
    }
    return called();
  }
  std::string closeAllWhileWatching() {
    std::string all = closeAll() + "in|";
    while (showNextPopUp()) all += closeAll();
    return all;
  }

  Ptr<DialogBehaviour> shown;
  bool wheelIsSound = true;
};

TEST_F(PopUps, AreShownOneAfterAnotherOncePerLogin) {
  const int today = UIUntils::today();
  const struct {
    bool checkedIn;
    int turnsLeft, fields, mutedOn;
    bool wheelIsSound;
    const char *rewards, *popUps;
  } cases[] = {
      {false, 1, 12, -1, true, "1_0_5", "check-in|in|wheel|news|rewards|"},
      {true, 1, 12, today + 1, true, "", "in|wheel|news|"},
      {false, 0, 12, -1, true, "", "check-in|in|news|"},
      {true, 1, 11, today, true, "1_0_5", "in|rewards|"},
      {true, 1, 12, -1, false, "1_0_5", "in|wheel|"},
  };
  GameData& data = *user->gameData;
  for (const auto& one : cases) {
    user->setLoginRewardStatus(std::string(31, one.checkedIn ? '1' : '0'));
    data.rollTime = data.getVipDef()->Turntable - one.turnsLeft;
    data.wheesItem.raw().resize(one.fields);
    UIUntils::setNonActivityTip(one.mutedOn);
    wheelIsSound = one.wheelIsSound;
    loginRewards = RewardBean::decodeList(one.rewards);
    isByLogin = true;
    for (const std::string expected : {one.popUps, "in|"}) {
      showCheckinDialog();
      EXPECT_EQ(closeAllWhileWatching(), expected);
    }
    EXPECT_EQ(UIUntils::nonActivityTip, one.mutedOn == today ? today : -1);
  }

  data.rollTime = 99;
  wheelIsSound = true;
  showRollWheelDialog(true);
  EXPECT_EQ(closeAll(), "wheel|news|rewards|");
  tryShowGetReward();
  EXPECT_EQ(called(), "");

  isByLogin = true;
  showCheckinDialog();
  tryShowGetReward();
  EXPECT_FALSE(showNextPopUp()) << "nothing pops up after the player has opened the activities";

  user->setLoginRewardStatus(std::string(31, '0'));
  isByLogin = isJustTaught = true;
  showCheckinDialog();
  EXPECT_EQ(closeAllWhileWatching(), "check-in|in|") << "after a lesson only the check-in pops up";
  isJustTaught = false;
}

}  // namespace game::NetSender
