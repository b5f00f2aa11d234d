// Training on the server, and what the server refuses to a manipulated game.
#include "protocol/training.h"
#include "defs/rows/fight.h"
#include "defs/rows/staff.h"
#include "model/beans/belongings/items.h"
#include "model/beans/people/user.h"
#include "model/girls/growth.h"
#include "model/player/blocks/various.h"
#include "protocol/recruitment.h"
#include "protocol/staff.h"
#include "server/core/item_storage.h"
#include "server/testing/possessions.h"
#include "tests/unit/with_server.h"

namespace game::server {

class ServerTraining : public WithServer {
 protected:
  enum Girl { chestnut, taro, mint, cherry, soda, berry, legend = 12 };  // N, R, R, SR, N, SSR, UR
  using Units = List<Ref<PomItem>>;

  void SetUp() override {
    WithServer::SetUp();
    userId = prepared("settled");
  }

  int64_t add(int id, int star = 1, const std::function<void(Account&, UserStaff&)>& change = {}) {
    int64_t uid = 0;
    server->change(userId, [&](Account& account) {
      UserStaff& girl = *hire(*account.data, id, uid = account.nextUid(), star);
      if (change) change(account, girl);
    });
    return uid;
  }
  Ref<UserStaff> girl(int64_t uid) { return server->dataOf(userId)->getStaff(uid); }

  static Ref<PomItem> item(int type, int id, int count = 1) { return make<PomItem>(type, id, count); }
  Ref<PomItem> spare(int64_t uid) {
    const auto unit = item(Statics::TYPE_STAFF, girl(uid)->id);
    unit->bean_id = uid;
    return unit;
  }

  // Returns the code of the reply, and expects that a refused request has changed nothing.
  template <class Asked>
  int send(int64_t uid, const std::function<void(Asked&)>& fill = {}) {
    const auto request = make<Asked>();
    request->staffUid = uid;
    if (fill) fill(*request);
    const auto before = server->dataOf(userId);
    const int code = server->answerAs(userId, request)->code;
    if (code != Response::SUCCESS) EXPECT_TRUE(differences(*before, *server->dataOf(userId)).empty());
    return code;
  }
  int level(int64_t uid, const Units& units) {
    return send<X10311Request>(uid, [&](auto& request) { request.costItems = units; });
  }
  int star(int64_t uid, int next, const Units& units) {
    return send<X10313Request>(uid, [&](auto& request) {
      request.nextStar = next;
      request.costItems = units;
    });
  }

  int userId = 0;
};

static constexpr int kTooFew = Response::ERROR_NO_ENOUGH_ITEMS, kDone = Response::SUCCESS;

TEST_F(ServerTraining, GirlsCantBeUsedUpTwiceOrAgainstTheirProtection) {
  const int64_t trained = add(soda), other = add(chestnut, 1, [](auto&, auto& one) { one.exp = 1001; });
  const std::map<std::string, Units> cheats = {
      {"herself", {spare(trained)}},
      {"twice", {spare(other), spare(other)}},
      {"rare", {spare(add(taro))}},
      {"locked", {spare(add(soda, 1, [](auto&, auto& one) { one.lockFlag = true; }))}},
      {"away", {spare(add(soda, 1, [](auto&, auto& one) { one.workType = UserStaff::TYPE_EXPLORE; }))}},
      {"favourite",
       {spare(add(soda, 1, [](auto& account, auto& one) { account.data->baseBlock->favStaffUid = one.uid; }))}},
      {"more books than the player has", {item(31, 0, 20), item(31, 0)}}};
  for (const auto& [name, units] : cheats) EXPECT_EQ(level(trained, units), kTooFew) << name;
  for (const Units& units : {Units(), Units{item(31, 0, -1)}, Units{item(40, 8)}, Units{item(63, 23)},
                             Units{item(31, 0), item(82, 4)}, Units{item(82, 4), item(63, 48)}})
    EXPECT_EQ(level(trained, units), Response::ERROR_WRONG_PARAM);

  const int64_t coins = server->dataOf(userId)->userData->coinsPro;
  EXPECT_EQ(level(trained, {spare(other), item(31, 0), item(63, 51), item(63, 49, 2)}), kDone);
  EXPECT_FALSE(girl(other));
  EXPECT_EQ(girl(trained)->exp, 300 + 750 + 100);
  EXPECT_EQ(std::tuple(girl(trained)->cook, girl(trained)->speed, girl(trained)->charm), std::tuple(1, 3, 1));
  EXPECT_EQ(server->dataOf(userId)->userData->coinsPro, coins - 425);

  EXPECT_EQ(level(trained, {item(31, 3, 5)}), kDone);
  EXPECT_EQ(level(trained, {item(31, 0)}), Response::ERROR_OUT_OF_LIMIT);
}

TEST_F(ServerTraining, AStarNeedsExactlyTheMaterialsOfItsRule) {
  const int64_t trained = add(taro, 4), one = add(mint, 4), two = add(mint, 4);
  const Ref<PomItem> sweet = item(63, 176);
  const int64_t working = add(taro, 4, [](auto&, auto& worker) { worker.workType = UserStaff::TYPE_WAITER; });
  for (const Units& units :
       {Units{sweet}, Units{sweet, sweet, sweet}, Units{sweet, item(63, 173)}, Units{sweet, spare(trained)},
        Units{spare(one), spare(one)}, Units{sweet, spare(add(taro, 3))}, Units{sweet, spare(add(cherry, 4))},
        Units{sweet, spare(working)}})
    EXPECT_EQ(star(trained, 5, units), kTooFew);

  server->change(userId, [](Account& account) { account.data->removeStaff(account.data->getStaffById(mint)->uid); });
  EXPECT_EQ(star(trained, 5, {spare(one), spare(two)}), X10313Response::ERROR_MUST_KEEP_A_STAFF);
  EXPECT_EQ(star(trained, 5, {spare(one), sweet}), kDone);
  EXPECT_EQ(star(trained, 5, {sweet, sweet}), Response::FAILED) << "the girl already has the fifth star";
  EXPECT_EQ(star(add(taro, 6), 7, {item(63, 178), item(63, 178)}), X10313Response::ERROR_BEYOND_MAX_STAR);
  EXPECT_EQ(star(add(soda), 2, {item(63, 173)}), X10313Response::ERROR_BEYOND_MAX_STAR);
}

TEST_F(ServerTraining, SkillsAreLimitedByQualityAndQualityByRarity) {
  const int64_t uid = add(taro);
  const auto skill = [&](int id) { return send<X10328Request>(uid, [=](auto& request) { request.skillId = id; }); };
  const int ownSkill = girl(uid)->passiveSkill->templateId;
  EXPECT_EQ(skill(ownSkill), X10328Response::ERROR_102);
  EXPECT_EQ(send<X10312Request>(uid), kDone);
  EXPECT_EQ(send<DTAddStaffQualityRequest>(uid), kDone);
  EXPECT_EQ(send<X10312Request>(uid), X10312Response::ERROR_BEYOND_MAX_QUALITY);
  EXPECT_EQ(send<X10312Request>(add(soda)), X10312Response::ERROR_BEYOND_MAX_QUALITY);
  EXPECT_EQ(skill(-1), X10328Response::ERROR_101);
  for (const int code : {kDone, kDone, X10328Response::ERROR_102}) EXPECT_EQ(skill(ownSkill), code);

  const int64_t dear = add(legend);
  for (const int code : {kDone, kDone, X10312Response::ERROR_NO_ENOUGH_ITEMS})
    EXPECT_EQ(send<X10312Request>(dear), code) << "the two upgrades take 4 and 12 bows, which leaves none";
}

TEST_F(ServerTraining, AGirlIsAwakenedOnceAndOnlyWithEnoughHearts) {
  EXPECT_EQ(send<X10314Request>(add(taro)), Response::FAILED);
  EXPECT_EQ(send<X10314Request>(add(berry, 3, [](auto&, auto& one) { one.favorability = 749; })), Response::FAILED);
  const int64_t uid = add(berry, 3, [](auto&, auto& one) { one.favorability = 750; });
  EXPECT_EQ(send<X10314Request>(uid), kDone);
  EXPECT_EQ(send<DTWakeupStaffRequest>(uid), X10314Response::ERROR_STAFF_IS_WAKEUP);

  EXPECT_EQ(girl(uid)->skills.size(), 2) << "one talent of each group";
  const int talent = girl(uid)->getSkills(Growth::AWAKENING_GROUP)->templateId;
  for (const int code : {kDone, X10309Response::ERROR_CD_IS_NOT_OVER})
    EXPECT_EQ(send<X10309Request>(uid, [=](auto& request) { request.skillId = talent; }), code);
}

TEST_F(ServerTraining, PointsAndGirlsNeedWhatTheyCost) {
  const int64_t uid = add(berry, 3);
  const int all = Growth::unplacedPoints(*girl(uid));
  const auto place = [&](int cook, int charm, int speed) {
    return send<X10322Request>(uid, [=](auto& request) {
      std::tie(request.addCook, request.addCharm, request.addSpeed) = std::tuple(cook, charm, speed);
    });
  };
  EXPECT_EQ(place(100, -99, 0), Response::ERROR_WRONG_PARAM);
  EXPECT_EQ(place(INT32_MAX, INT32_MAX, 3), X10322Response::ERROR_101);
  EXPECT_EQ(send<X10323Request>(uid), Response::FAILED) << "no points were given that the player could take back";
  EXPECT_EQ(place(all, 0, 0), kDone);
  EXPECT_EQ(place(0, 0, 1), X10322Response::ERROR_101);

  const int pieces = StaffDef::datas[cherry]->ComposePiece;
  server->change(userId,
                 [=](Account& account) { grant(account, Item{Statics::TYPE_STAFF_PIECE, cherry, 200 * pieces}); });
  for (const auto& [count, code] :
       {std::pair{0, Response::ERROR_WRONG_PARAM}, {1000, kTooFew}, {200, Response::ERROR_OUT_OF_LIMIT}, {2, kDone}}) {
    const auto request = make<X10315Request>();
    request->staffId = cherry;
    request->num = count;
    EXPECT_EQ(server->answerAs(userId, request)->code, code) << count;
  }
  EXPECT_EQ(server->dataOf(userId)->getStaffByTemplateId(cherry).size(), 3);
}

// Defines a weapon with two holes, which open at levels 1 and 2. They have one kind of effect, of which only the second
// value can be drawn.
static void forgeWeapon() {
  const auto weapon = make<FightWeaponDefBean>();
  weapon->StrArticle0 = "63_104";
  weapon->RefreshArticle = "63_120";
  weapon->HoleUnlockLv = "1|2";
  weapon->HoleTpyes = {"0", "0"};
  const auto step = make<FightWeaponLvDefBean>();
  step->CostGold = 100;
  step->StrArticleNumber = 3;
  step->StrArticle1 = step->StrArticle2 = "null";
  const auto kind = make<FightWeaponHoleDefBean>();
  kind->EffectSpace = "0.1|0.5|0.9";
  kind->Weight = "0|7|0";
  FightWeaponDef::datas = {weapon};
  FightWeaponLvDef::datas = {step, step, step};
  FightWeaponHoleDef::datas = {kind};
}

TEST_F(ServerTraining, AWeaponIsUpgradedStepByStepAndKeepsItsLockedHoles) {
  const auto shipped = std::tuple(FightWeaponDef::datas, FightWeaponLvDef::datas, FightWeaponHoleDef::datas);
  forgeWeapon();
  const int64_t uid = add(chestnut, 1, [](auto&, auto& one) { one.fightExp = FightStaffLv::datas[1]->Exp; });
  const auto raise = [&](int to) { return send<X10330Request>(uid, [=](auto& request) { request.targetLevel = to; }); };
  const auto redraw = [&](const char* locks) {
    return send<X10331Request>(uid, [=](auto& request) { request.holeLock = locks; });
  };
  EXPECT_EQ(redraw("0000000000"), Response::ERROR_WRONG_PARAM) << "no hole is open";
  EXPECT_EQ(raise(2), X10330Response::ERROR_100);
  EXPECT_EQ(raise(1), kDone);
  EXPECT_EQ(raise(2), kDone);
  EXPECT_EQ(raise(3), X10330Response::ERROR_100) << "a weapon's level is limited by that of the girl";

  server->change(userId, [=](Account& account) {
    for (const int hole : {0, 1}) account.data->getStaff(uid)->weapon->holeValue[hole] = 0.9f;
  });
  for (const char* locks : {"1100000000", "0010000000", "10"}) EXPECT_EQ(redraw(locks), Response::ERROR_WRONG_PARAM);
  EXPECT_EQ(redraw("1000000000"), kDone);
  EXPECT_EQ(std::pair(girl(uid)->weapon->holeValue[0], girl(uid)->weapon->holeValue[1]), std::pair(0.9f, 0.5f));
  server->change(userId, [](Account& account) {
    EXPECT_EQ(std::pair(held(account, 63, 104), held(account, 63, 120)), std::pair(14L, 18L));
  });
  std::tie(FightWeaponDef::datas, FightWeaponLvDef::datas, FightWeaponHoleDef::datas) = shipped;
}

}  // namespace game::server
