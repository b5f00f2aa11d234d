// The girls' jobs and forms, patting them, and work at a friend's, on the server.
#include "server/service/posts.h"
#include "defs/numbers/skills.h"
#include "model/beans/lists.h"
#include "model/beans/people/user.h"
#include "protocol/account.h"
#include "protocol/staff.h"
#include "protocol/staff_care.h"
#include "protocol/visits.h"
#include "server/core/item_storage.h"
#include "tests/unit/with_server.h"

namespace game::server {

class ServerPosts : public WithServer {
 protected:
  using S = UserStaff;
  using Changes = std::vector<std::pair<int64_t, int>>;

  void SetUp() override {
    WithServer::SetUp();
    rich = prepared("rich");
  }
  List<Ref<UserStaff>> girlsAt(int job) {
    return rowsWith(server->dataOf(rich)->staffList, [=](auto& girl) { return girl.workType == job; });
  }
  int64_t oneAt(int job) { return girlsAt(job).first()->uid; }
  Ref<UserStaff> girl(int64_t uid) { return server->dataOf(rich)->getStaff(uid); }

  int change(const Changes& changes) {
    const auto request = make<X10301Request>();
    for (const auto& [uid, job] : changes)
      request->paramList.add(make<PomChangeWorkParam>(uid, job, -1, false, false, S::FORM_PERSON));
    return server->answerAs(rich, request)->code;
  }
  template <class Request>
  int about(int64_t uid) {
    const auto request = make<Request>();
    request->staffUid = uid;
    return server->answerAs(rich, request)->code;
  }

  int rich = 0;
};

TEST_F(ServerPosts, AGirlKeepsTheEnergyAndExperienceOfHerRest) {
  const int64_t uid = oneAt(S::TYPE_STAFFROOM);
  server->change(rich, [=](Account& account) {
    UserStaff& tired = *account.data->getStaff(uid);
    tired.energy = 0;
    tired.changeWorkTime = Clock::now();
  });
  const int learnt = girl(uid)->exp;
  setTime(kStart + 3 * kHour);
  EXPECT_EQ(change({{uid, S::TYPE_REST}}), Response::SUCCESS);
  EXPECT_GT(girl(uid)->energy, 20);
  EXPECT_GT(girl(uid)->exp, learnt + 50);
}

TEST_F(ServerPosts, ASkillForAllGirlsCountsOnlyForThoseOfTheSamePlayer) {
  const auto skilled = [](UserStaff& girl, int skill) {
    girl.passiveSkill->templateId = skill;
    girl.passiveSkill->skillLevel = 1;
  };
  server->change(rich, [&](Account& account) {
    UserStaff& girl = *account.data->staffList.first();
    skilled(girl, -1);
    const int energy = girl.getEnergyLimit(), charm = girl.getCharm(false), speed = girl.getSpeed(false);
    skilled(girl, WorkSkill::moreEnergy);
    EXPECT_GT(girl.getEnergyLimit(), energy);
    skilled(girl, WorkSkill::charmPerLevel);
    EXPECT_GT(girl.getCharm(false), charm);
    EXPECT_EQ(girl.getSpeed(false), speed);
    skilled(girl, WorkSkill::allPerLevel);
    EXPECT_GT(girl.getSpeed(false), speed);

    const auto ofAStranger = make<UserStaff>(girl);
    ofAStranger->uid = 1;
    EXPECT_EQ(ofAStranger->getSpeed(false), speed);
  });
}

TEST_F(ServerPosts, NoPostIsOverfilledAndTwoGirlsMaySwap) {
  using Reply = X10301Response;
  server->change(rich, [](Account& account) {  // every post is taken, and one girl is left over
    GameData& data = *account.data;
    const auto fill = [&](int job, int count) {
      for (; count > 0; --count) hire(data, 0, data.getNextUID(), 1)->workType = job;
    };
    const auto at = [&](int job) {
      return countWith(data.staffList, [=](auto& girl) { return girl.workType == job; });
    };
    fill(S::TYPE_WAITER, data.getMaxWorkStaffSum() - at(S::TYPE_WAITER) - at(S::TYPE_COOK) - at(S::TYPE_PROMOTER));
    fill(S::TYPE_STAFFROOM, data.getMaxRestStaffSum() - at(S::TYPE_STAFFROOM));
    fill(S::TYPE_REST, 1);
  });
  const int64_t idle = oneAt(S::TYPE_REST), cook = oneAt(S::TYPE_COOK), stove = girl(cook)->furnitureUid;
  Changes allCook;
  for (const Ref<UserStaff>& waitress : girlsAt(S::TYPE_WAITER)) allCook.push_back({waitress->uid, S::TYPE_COOK});
  const std::pair<Changes, int> refused[] = {{{}, Response::ERROR_WRONG_PARAM},
                                             {{{-1, S::TYPE_REST}}, Reply::ERROR_STAFF_NOT_EXISTS},
                                             {{{idle, S::TYPE_WAITER}}, Response::FAILED},
                                             {{{idle, S::TYPE_STAFFROOM}}, Response::FAILED},
                                             {{{cook, S::TYPE_OUTSOURCING}}, Response::ERROR_WRONG_PARAM},
                                             {allCook, Reply::ERROR_TOO_MANY_COOK}};
  for (const auto& [changes, code] : refused) EXPECT_EQ(change(changes), code) << changes.size();
  EXPECT_EQ(girl(cook)->furnitureUid, stove) << "refused requests change nothing";

  const int64_t resting = oneAt(S::TYPE_STAFFROOM);
  EXPECT_EQ(change({{-1, S::TYPE_REST}, {idle, S::TYPE_COOK}, {cook, S::TYPE_REST}, {resting, S::TYPE_COOK}}),
            Response::SUCCESS);
  EXPECT_NE(girl(idle)->furnitureUid, -1);
  EXPECT_EQ(girl(cook)->furnitureUid, -1);
  EXPECT_EQ(girl(resting)->workType, S::TYPE_STAFFROOM) << "an impossible change doesn't undo the others";
}

TEST_F(ServerPosts, AGirlWhoseStoveWasTakenWhileSheWasACatGetsAnotherPost) {
  const int64_t cat = oneAt(S::TYPE_COOK), other = girlsAt(S::TYPE_COOK).last()->uid, heir = oneAt(S::TYPE_WAITER);
  const int64_t ownStove = girl(cat)->furnitureUid, free = girl(other)->furnitureUid;
  server->change(rich, [=](Account& account) { account.data->getStaff(cat)->favorability = 100; });
  const auto turn = [&](int form) {
    const auto request = make<X10325Request>();
    request->staffUid = cat;
    request->form = form;
    return ask<X10325Response>(rich, request)->staff;
  };
  turn(S::FORM_CAT);
  change({{heir, S::TYPE_COOK}});
  ASSERT_EQ(girl(heir)->furnitureUid, ownStove);
  change({{other, S::TYPE_WAITER}});
  EXPECT_EQ(turn(S::FORM_PERSON)->furnitureUid, free);

  turn(S::FORM_CAT);
  change({{other, S::TYPE_COOK}});
  EXPECT_EQ(turn(S::FORM_PERSON)->workType, S::TYPE_WAITER);
  EXPECT_EQ(girl(cat)->furnitureUid, -1);
}

TEST_F(ServerPosts, OnlyOnePatInTenMinutesCounts) {
  const auto request = make<HandleStaffRequest>();
  request->staffUid = oneAt(S::TYPE_COOK);
  request->handleType = HandleStaffRequest::TOUCH_HEAD;
  const float before = girl(request->staffUid)->favorability;
  for (const auto& [later, gained] : {std::pair{0, 1}, {600'000, 1}, {600'001, 2}}) {
    setTime(kStart + later);
    server->answerAs(rich, request);
    EXPECT_EQ(girl(request->staffUid)->favorability, before + float(gained));
  }
}

TEST_F(ServerPosts, WorkAtACounterNeedsItsOwnersConsentAndPaysOnce) {
  const int owner = prepared("settled");
  const auto application = make<X11601Request>();
  application->toUserId = owner;
  application->targetFurniture = firstRow(server->dataOf(owner)->storageFurnitureList, [](auto& piece) {
    return piece.type == Statics::TYPE_VENDING && piece.useType != StorageFurniture::NOT_IN_USE;
  });
  const int64_t uid = application->staffUid = oneAt(S::TYPE_WAITER);
  const int row = application->targetFurniture->tileY;
  const auto apply = [&] { return server->answerAs(rich, application)->code; };
  const auto collect = [&] {
    const auto request = make<X11604Request>();
    request->furnitureUid = row;
    return server->answerAs(owner, request)->code;
  };

  const int left = server->dataOf(rich)->userData->userStatus->request_work_available_sum;
  ASSERT_EQ(apply(), Response::SUCCESS);
  EXPECT_EQ(server->dataOf(rich)->userData->userStatus->request_work_available_sum, left - 1);
  EXPECT_EQ(server->dataOf(rich)->myHandleAction->requestActions.size(), 1)
      << "after the next login the game knows whom the player has asked";
  EXPECT_EQ(apply(), X11601Response::ERROR_STAFF_BUSY);
  EXPECT_EQ(change({{uid, S::TYPE_REST}}), X10301Response::ERROR_STAFF_LOCKING);
  EXPECT_EQ(about<X11602Request>(uid), Response::SUCCESS);
  EXPECT_EQ(girl(uid)->workType, S::TYPE_WAITER) << "after cancelling, the girl is back at her post";

  ASSERT_EQ(apply(), Response::SUCCESS);
  setTime(kStart + 25 * kHour);
  EXPECT_EQ(attempt(owner, [&](Account& account) { agreeToWork(account, row); }), Response::FAILED)
      << "the application has expired";
  ASSERT_EQ(apply(), Response::SUCCESS);
  server->transact([&] {
    EXPECT_TRUE(anyWith(mails.list({"to", rich}), [](auto& mail) {
      return mail.type == Mail::TYPE_SYSTEM_REQUEST_REPLY_REFUSED;
    })) << "the applicant is told that the girl is back";
  });
  EXPECT_EQ(attempt(owner, [&](Account& account) { agreeToWork(account, row); }), Response::SUCCESS);
  EXPECT_EQ(about<X11602Request>(uid), X11602Response::ERROR_AGREED);
  EXPECT_EQ(about<X11603Request>(uid), X11603Response::ERROR_NO_WORK);
  EXPECT_EQ(collect(), X11604Response::ERROR_NO_WORK);

  setTime(kStart + 27 * kHour);
  const int64_t coins = server->dataOf(owner)->userData->coinsPro;
  for (const int code : {Response::SUCCESS, X11603Response::ERROR_NO_WORK}) {
    EXPECT_EQ(about<X11603Request>(uid), code);
    EXPECT_EQ(collect(), code);
  }
  EXPECT_EQ(server->dataOf(owner)->userData->coinsPro, coins + 1000);

  ASSERT_EQ(apply(), Response::SUCCESS);
  server->answerAs(owner, make<X10116Request>());
  EXPECT_EQ(girl(uid)->workType, S::TYPE_REST) << "the counter's owner has deleted the account";
}

TEST_F(ServerPosts, ApplicationsOfADeletedPlayersGirlsAreRemoved) {
  const int owner = prepared("settled");
  const auto application = make<X11601Request>();
  application->toUserId = owner;
  application->staffUid = oneAt(S::TYPE_WAITER);
  application->targetFurniture = firstRow(server->dataOf(owner)->storageFurnitureList, [](auto& piece) {
    return piece.type == Statics::TYPE_VENDING && piece.useType != StorageFurniture::NOT_IN_USE;
  });
  ASSERT_EQ(server->answerAs(rich, application)->code, Response::SUCCESS);
  server->answerAs(rich, make<X10116Request>());
  server->transact(
      [&] { EXPECT_FALSE(anyWith(worksAt(owner), [&](auto& work) { return work.from_user_id == rich; })); });
}

}  // namespace game::server
