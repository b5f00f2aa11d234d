#include "defs/rows/restaurant.h"
#include "model/beans/people/user.h"
#include "protocol/restaurant.h"
#include "protocol/tasks.h"
#include "tests/unit/with_server.h"

namespace game::server {
namespace {

using ServerProgress = WithServer;

TEST_F(ServerProgress, PaysEachLevelOnceAndOnlyWhenItIsReached) {
  const int id = prepared("settled"), level = server->dataOf(id)->getRestaurantLevel();
  server->change(id, [=](Account& account) { account.user().exp2 = Restaurant::datas[level + 2]->Exp2; });
  const auto coinsOfStep = [=](int step) { return Restaurant::datas[level + step]->rewards[0]->getSum(); };
  const struct {
    int from, to, coins;
  } steps[] = {
      {-1, 0, 0}, {3, 4, 0}, {0, 2, 0}, {0, 1, coinsOfStep(0)}, {0, 1, 0}, {2, 3, coinsOfStep(1) + coinsOfStep(2)},
      {1, 2, 0}};
  for (const auto& step : steps) {
    auto request = make<RestaurantLevelUpRequest>();
    request->exp = INT32_MAX;
    request->lastLevel = level + step.from;
    request->thisLevel = level + step.to;
    const int64_t before = server->dataOf(id)->userData->coinsPro;
    EXPECT_EQ(server->answerAs(id, request)->code == Response::SUCCESS, step.coins > 0) << step.from;
    EXPECT_EQ(server->dataOf(id)->userData->coinsPro - before, step.coins) << step.from;
    restart();
  }
}

TEST_F(ServerProgress, AcceptsOnlyPlausibleReports) {
  const int id = prepared("settled");
  const struct {
    int type, doType, value, code;
  } reports[] = {{62, 1, 1, 1000},   {62, 1, 2, 1001},   {62, 2, 1, 1001},   {66, 1, 1, 1001},  {54, 1, 3, 1000},
                 {54, 1, -1, 1001},  {235, 2, 12, 1000}, {235, 2, 13, 1001}, {300, 2, 0, 1000}, {300, 2, 3, 1001},
                 {54, 1, 100, 1000}, {54, 1, 100, 1001}, {121, 1, 1, 1000}};
  for (const auto& report : reports) {
    auto request = make<X11201Request>();
    request->type = report.type;
    request->statisticsType = report.doType;
    request->value = report.value;
    EXPECT_EQ(server->answerAs(id, request)->code, report.code) << report.type << " " << report.value;
  }
}

}  // namespace
}  // namespace game::server
