#include "defs/numbers/statics.h"
#include "model/girls/room_favour.h"
#include "model/player/blocks/storage.h"
#include "protocol/shop.h"
#include "protocol/staff_care.h"
#include "server/testing/possessions.h"
#include "tests/unit/with_server.h"

namespace game::server {

struct GirlsThings : WithServer {
  static constexpr int kDress = Statics::TYPE_DRESS, kPart = Statics::TYPE_STAFF_ROOM_ITEM;
  // A girl with a full room, one with nothing, and one with the dresses 0 and 1.
  static constexpr int kSleepy = 1, kPlain = 2, kGossip = 10;
  static constexpr int kWrong = Response::ERROR_WRONG_PARAM;
  struct Thing {
    int type, id, sum = 1;
  };
  using Things = std::vector<Thing>;

  void SetUp() override {
    WithServer::SetUp();
    player = prepared("settled");
  }

  template <class Request, class Item>
  int send(List<Ref<Item>> Request::* list, int girl, const Things& things) {
    const auto request = make<Request>();
    request->staffUid = girl < 0 ? 1 : server->dataOf(player)->getStaffById(girl)->uid;
    *request.*list = List<Ref<Item>>();
    for (const Thing& thing : things) {
      const auto item = make<Item>();
      item->type = thing.type;
      item->id = thing.id;
      item->sum = thing.sum;
      (*request.*list).add(item);
    }
    return server->answerAs(player, request)->code;
  }
  int buyClothes(int girl, const Things& things) { return send(&X11102Request::buyItems, girl, things); }
  int wear(int girl, const Things& things) { return send(&X10316Request::costumes, girl, things); }
  int buyParts(int girl, const Things& things) { return send(&X11104Request::buyItems, girl, things); }
  int place(int girl, const Things& things) { return send(&X10310Request::staffRoomItems, girl, things); }

  int waiting(int girl) {
    const auto data = server->dataOf(player);
    return favourWaitingInRoom(*data->getStaffById(girl), data->storageBlock->storageStaffRoomItemList, Clock::now());
  }

  int player = 0;
};

TEST_F(GirlsThings, InvalidAndRepeatedRequestsChangeNothing) {
  ASSERT_EQ(buyParts(kSleepy, {{kPart, 5}}), Response::SUCCESS);
  attempt(player, [](Account& account) { pay(account, crystals(held(account, Statics::TYPE_CRYSTALS) - 150)); });
  C_DressDef::datas[3]->StaffId = kSleepy;
  C_DressDef::datas[4]->Visible = C_RoomDef::datas[10]->visible = false;
  const struct {
    int (GirlsThings::*request)(int, const Things&);
    int girl;
    Things things;
    int code;
  } cases[] = {
      {&GirlsThings::buyClothes, -1, {{kDress, 0}}, Response::FAILED},
      {&GirlsThings::buyClothes, kPlain, {}, kWrong},
      {&GirlsThings::buyClothes, kPlain, {{kDress, 99}}, kWrong},
      {&GirlsThings::buyClothes, kPlain, {{kPart, 0}}, kWrong},
      {&GirlsThings::buyClothes, kPlain, {{kDress, 0, -1}}, kWrong},
      {&GirlsThings::buyClothes, kPlain, {{kDress, 0}, {kDress, 0}}, kWrong},
      {&GirlsThings::buyClothes, kPlain, {{kDress, 3}}, kWrong},
      {&GirlsThings::buyClothes, kPlain, {{kDress, 4}}, kWrong},
      {&GirlsThings::buyClothes, kGossip, {{kDress, 0}}, kWrong},
      {&GirlsThings::buyClothes, kPlain, {{kDress, 0}, {kDress, 1}}, Response::ERROR_NO_CRYSTALS},
      {&GirlsThings::wear, -1, {}, Response::FAILED},
      {&GirlsThings::wear, kPlain, {{kDress, 1}}, Response::ERROR_NO_ENOUGH_ITEMS},
      {&GirlsThings::wear, kGossip, {{kDress, 1}, {kDress, 0}}, kWrong},
      {&GirlsThings::buyParts, kSleepy, {{kPart, 0}}, kWrong},
      {&GirlsThings::buyParts, kPlain, {{kPart, 10}}, kWrong},
      {&GirlsThings::buyParts, kPlain, {{kPart, 11}, {kPart, 3}}, Response::ERROR_NO_CRYSTALS},
      {&GirlsThings::place, kSleepy, {{kPart, 99}}, X10310Response::ERROR_NO_TEMPLATE},
      {&GirlsThings::place, kPlain, {{kPart, 0}}, X10310Response::ERROR_NO_STAFF_ROOM_ITEM},
      {&GirlsThings::place, kSleepy, {{kPart, 0}, {kPart, 5}}, kWrong},
  };
  const auto before = server->dataOf(player);
  for (const auto& one : cases) {
    SCOPED_TRACE(&one - cases);
    EXPECT_EQ((this->*one.request)(one.girl, one.things), one.code);
    EXPECT_EQ(differences(*before, *server->dataOf(player)), std::vector<std::string>());
  }
  C_DressDef::datas[3]->StaffId = -1;
  C_DressDef::datas[4]->Visible = C_RoomDef::datas[10]->visible = true;
}

TEST_F(GirlsThings, NewFurnitureKeepsEarnedFavourAndEarnsNoneForThePast) {
  ASSERT_EQ(buyParts(kPlain, {{kPart, 3}}), Response::SUCCESS);
  ASSERT_EQ(place(kPlain, {{kPart, 3}}), Response::SUCCESS);
  ASSERT_EQ(place(kSleepy, {{kPart, 3}}), Response::SUCCESS);  // 8 points a day, beginning with 28
  EXPECT_EQ(waiting(kPlain), 0);
  EXPECT_EQ(waiting(kSleepy), 28);

  setTime(kStart + 24 * Statics::HOUR_TO_MM);
  EXPECT_EQ(waiting(kPlain), 8);
  ASSERT_EQ(place(kSleepy, {}), Response::SUCCESS);
  setTime(kStart + 48 * Statics::HOUR_TO_MM);
  EXPECT_EQ(waiting(kSleepy), 36);
}

TEST_F(GirlsThings, TwoCopiesOfAGirlShareTheirFavourAndThatOfTheirRooms) {
  constexpr float fondness = 300;
  server->change(player, [=](Account& account) {
    account.data->getStaffById(kSleepy)->favorability = fondness;
    grant(account, Item{Statics::TYPE_STAFF, kSleepy});
  });
  const auto twins = [&] { return server->dataOf(player)->getStaffByTemplateId(kSleepy); };
  ASSERT_EQ(twins().size(), 2);
  EXPECT_EQ(twins()[1]->favorability, fondness);

  const auto lend = make<X10310Request>();
  lend->staffUid = twins()[1]->uid;
  lend->staffRoomItems = {make<StorageStaffRoomItem>(0, kPart, -1)};
  ASSERT_EQ(server->answerAs(player, lend)->code, Response::SUCCESS);
  const auto collect = make<X10326Request>();
  collect->staffUid = twins()[1]->uid;
  EXPECT_EQ(server->answerAs(player, collect).as<X10326Response>()->favorabilityPoint, 28);
  for (const auto& girl : twins()) EXPECT_EQ(girl->favorability, fondness + 28);
  EXPECT_EQ(server->answerAs(player, collect)->code, Response::FAILED) << "nothing is left in either room";
}

}  // namespace game::server
