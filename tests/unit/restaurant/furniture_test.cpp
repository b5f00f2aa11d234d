/*
 * Checks how furniture behaves on the map: where actors may stand beside a piece, which cells and
 * pictures a direction gives, what moves when the room grows, and which bubbles are shown. Tests
 * put rows into the record, call build and look the pieces up by uid, or make single pieces with
 * loose after build. They then set state by hand on the piece or the record, make a call that
 * refreshes it and read its nodes back. The last test needs no restaurant and uses two plain
 * objects.
 */
#include "defs/rows/furniture.h"
#include "defs/c_object.h"
#include "defs/rows/kitchen.h"
#include "defs/server_time.h"
#include "engine/text/label.h"
#include "model/beans/people/user.h"
#include "model/player/blocks/storage.h"
#include "player/timed_jobs.h"
#include "restaurant/actors/bubbles.h"
#include "restaurant/scene/actor_lists.h"
#include "tests/unit/with_restaurant.h"
#include "ui/core/small_widgets.h"

namespace game {

struct FurnitureTest : RestaurantTest {
  using Points = std::vector<Vec2>;
  // The lookup is dereferenced without a check, so call this after build() and with a uid that
  // put() returned.
  JiaJu& piece(int64_t uid) { return *map->getJiaJu(uid); }

  // Creates a piece that takes no cells and is in no list.
  JiaJu& loose(int kind, int design, int x, int y, int facing, int width = 1, int length = 1) {
    JiaJu* made = newPrefab<JiaJu>("vzhuotest");
    // The piece hangs in a layer of the map, which is why the tests call build() before loose().
    made->create(0, map.get(), map->pmap->nomallayer.get());
    made->creatinwhere = JiaJu::fromShop;
    made->iinit(kind, design, x, y, width, length, facing, false);
    return *made;
  }
};

TEST_F(FurnitureTest, StandPointsDependOnKindAndDirection) {
  // The points are compared as raw vectors, so their order counts as well. A chair at (5, 7) lists
  // its x neighbours first in direction 0 and its y neighbours first in direction 1. The shelf at
  // (10, 10) covers x 10 and 11 in direction 3, so its right-hand point is (12, 10). A point may
  // be the piece's own cell or occur twice, as for the bed, and a plant has none.
  const struct {
    int kind, design, x, y, facing;
    Points points;
  } cases[] = {
      {JiaJu::JJK_YIZI, 0, 5, 7, 0, {{4, 7}, {6, 7}, {5, 6}, {5, 8}}},
      {JiaJu::JJK_YIZI, 0, 5, 7, 1, {{5, 6}, {5, 8}, {4, 7}, {6, 7}}},
      {JiaJu::JJK_LOUTI, 0, 12, 20, 0, {{8, 24}, {9, 24}, {18, 20}, {26, 20}}},
      {JiaJu::JJK_HUOJIA, 0, 10, 10, 3, {{9, 10}, {12, 10}, {10, 9}, {10, 11}, {11, 9}, {11, 11}}},
      {JiaJu::JJK_GONGNENG, PastimePiece::JJK_SK_CHUANG, 4, 4, 2, {{3, 4}, {4, 3}, {5, 3}, {4, 4}, {6, 4}, {4, 4}}},
      {JiaJu::JJK_GONGNENG, PastimePiece::JJK_SK_PAOJI, 4, 4, 2, {{3, 5}, {4, 6}, {5, 5}, {4, 5}}},
      {JiaJu::JJK_GONGNENG, PastimePiece::JJK_SK_JITA, 4, 4, 3, {{5, 4}, {4, 3}, {5, 4}, {4, 3}}},
      {JiaJu::JJK_ZHUANGSHI, plant, 4, 4, 0, {}},
  };
  build();
  for (const auto& one : cases)
    EXPECT_EQ(loose(one.kind, one.design, one.x, one.y, one.facing).standpointarray.raw(), one.points) << one.kind;
}

TEST_F(FurnitureTest, TheNearestFreeStandPointIsChosen) {
  // Each table loses neighbours. The open one keeps (22, 27) and (21, 28), since a plant takes
  // (23, 28) and the screen shuts off (22, 29). The corner one has walls on two sides and plants
  // on the other two.
  const int64_t open = put(F_TableDef::type, 0, 22, 28), corner = put(F_TableDef::type, 0, 19, 31);
  put(F_DecoDef::type, plant, 23, 28);
  put(F_RailDef::type, 0, 22, 28, 1);  // a screen between the table and (22, 29)
  put(F_DecoDef::type, plant, 20, 31);
  put(F_DecoDef::type, plant, 19, 30);
  build();
  for (int draw = 0; draw < 8; ++draw) {
    // Seen from (25, 28), the squared distance to (22, 27) is 9 + 1 = 10 and to (21, 28) it is 16.
    // From (22, 31) the two values are exchanged, so the other point wins.
    EXPECT_EQ(piece(open).getstandpoint({25, 28}), (Vec2{22, 27}));
    EXPECT_EQ(piece(open).getstandpoint({22, 31}), (Vec2{21, 28}));
    // With no free point left, the answer is (-1, -1), which callers have to tell from a cell.
    EXPECT_EQ(piece(corner).getstandpoint({25, 28}), (Vec2{-1, -1}));
  }
}

TEST_F(FurnitureTest, AGirlWhoGetsUpFromFurnitureStaysInTheStaffRoom) {
  plan(9, 9);
  build();
  // The first build serves only to fill in CellData, because the sofa's place is derived from the
  // bounds upstairs. The second plan has the same size, so the numbers still hold.
  const int x = CellData::uproomnowendx, y = CellData::uproomnowbeginy + 2;
  plan(9, 9);
  const int64_t sofa = put(F_SecondFloor::type, PastimePiece::JJK_SK_SHAFA, x, y, 0, upstairs);
  put(F_DecoDef::type, plant, x, y - 2, 0, upstairs);
  build();
  for (int draw = 0; draw < 8; ++draw) EXPECT_EQ(piece(sofa).getkongstandpoint(), (Vec2{float(x - 1), float(y - 1)}));
}

TEST_F(FurnitureTest, TurningAPieceSwapsItsCellsAndPictures) {
  build();
  JiaJu& computer = loose(JiaJu::JJK_GONGNENG, PastimePiece::JJK_SK_PC, 20, 28, 0, 1, 2);
  computer.setfangxiang(1);
  EXPECT_EQ(std::pair(computer.cellw, computer.cellh), std::pair(2, 1));
  for (int layer = 0; layer < 3; ++layer) EXPECT_EQ(computer.paintnodearray[layer]->frameid, 3 + layer);
  computer.pastime.setyanvisible(true);
  EXPECT_FALSE(Bubble::isShown(computer.yanpaintnode)) << "the computer's screen is turned away";

  JiaJu& picture = loose(JiaJu::JJK_QIANGSHI, 0, 20, 32, 0);
  picture.setfangxiang(3);
  EXPECT_EQ(picture.paintnodearray[0]->frameid, 1);
  // A wall piece has its thickness in cellwhou and cellhhou. In direction 3 it is 0.2 cells along
  // x and a whole cell along y.
  EXPECT_EQ(std::pair(picture.cellwhou, picture.cellhhou), std::pair(0.2f, 1.f));
}

TEST_F(FurnitureTest, AStoveAndItsCookMoveWhenTheRoomGrows) {
  const int64_t uid = put(F_KitchenDef::type, 0, 22, 29, 2);
  hire(UserStaff::TYPE_COOK, uid);
  build();
  JiaJu& stove = piece(uid);
  // Wipes the marks of the old positions, so that each piece has to mark its new cells itself.
  // Without this, (22, 29) would still be taken and the check below would fail.
  PMap::resetCells();
  for (JiaJu* one : {&stove, map->men.get()}) one->kuojian(true);
  EXPECT_EQ(stove.jjbean->tileX, 21);
  // The cook stands one row behind the stove and moves with it, from (22, 30) to (21, 30).
  EXPECT_EQ(cellOfActor(girl(0)), (Vec2{21, 30}));
  EXPECT_TRUE(PMap::haveX(false, 21, 29));
  EXPECT_TRUE(PMap::haveX(false, 21, 30));
  EXPECT_FALSE(PMap::haveX(false, 22, 29));
  EXPECT_EQ(stove.footprint.xgezilist.size(), 2) << "the stove takes its own cell and the cook's, each once";
  EXPECT_EQ(map->men->cellx, CellData::roommenx);
}

TEST_F(FurnitureTest, DestroyingAPieceRemovesItsBubblesToo) {
  build();
  // Counted after build(), since the restaurant may have children of its own in this layer.
  const int bubbles = map->pmap->nomaltemp2layer->childCount();
  JiaJu& chair = loose(JiaJu::JJK_YIZI, 0, 20, 28, 0);
  loose(JiaJu::JJK_ZHUANGSHI, plant, 21, 28, 0).addxg(0, 2, 0);
  const int parts = chair.agroot->childCount();
  chair.setSelect(true);
  // Selecting twice must add the eight marks once, or deselecting would leave some behind.
  chair.setSelect(true);
  EXPECT_EQ(chair.agroot->childCount(), parts + 8);
  chair.setSelect(false);
  EXPECT_EQ(chair.agroot->childCount(), parts);
  destroy(chair.node.get());
  pass(2);
  EXPECT_EQ(map->pmap->nomaltemp2layer->childCount(), bubbles);
}

// ---- dishes

TEST_F(FurnitureTest, CabinetsShareOneStockAndOneBubble) {
  const int64_t first = put(F_ContainerDef::type, 0, 19, 26), second = put(F_ContainerDef::type, 0, 19, 29);
  const int64_t table = put(F_TableDef::type, 0, 22, 28);
  record->getStorageBlock()->addShelfDish(make<StorageDish>(1, 3, 90));
  record->getStorageBlock()->addShelfDish(make<StorageDish>(2, 1, 91));
  build();
  piece(second).refreshcai(0, 2);
  piece(table).refreshcai(0, 1);
  // The second cabinet was refreshed, but the first one is asked, because the stock belongs to
  // both.
  EXPECT_EQ(piece(first).getcainum(), 3);
  pass(1);
  // Exactly one of the two shows the bubble; the test leaves open which one.
  EXPECT_NE(Bubble::isShown(piece(first).paopaintnode), Bubble::isShown(piece(second).paopaintnode));
  map->zijiflag = false;
  for (const int64_t uid : {first, second}) {
    piece(uid).setdepth(0);
    EXPECT_FALSE(Bubble::isShown(piece(uid).paopaintnode));
  }

  // The heap grows just above 10 and just above 100 portions: 11 to 100 add 5 to the picture's
  // number, and 101 adds 10. The first element names the type, so the others can be plain braces.
  for (const auto& [portions, heap] : {std::pair(10, 0), {11, 5}, {100, 5}, {101, 10}}) {
    piece(table).addcaivnum(portions, 1);
    EXPECT_EQ(piece(table).caipaintnode->actionid, MenuDef::datas[1]->FoodType + heap);
  }
}

// ---- bubbles

TEST_F(FurnitureTest, AStoveShowsTheStateOfItsJob) {
  constexpr int64_t hour = 3'600'000, none = -1;
  const int64_t uid = put(F_KitchenDef::type, 0, 22, 29, 2);
  build();
  JiaJu& stove = piece(uid);
  // Refreshes the stove and reduces its two bubbles, the one that counts down and the one that
  // asks for a tap, to a word. "both" is expected nowhere, so showing them together fails the
  // test.
  const auto shown = [&]() -> std::string {
    stove.exMove();
    stove.paintpao();
    const bool counts = Bubble::isShown(stove.zuocaishejiaopaopaintnode), asks = Bubble::isShown(stove.paopaintnode);
    if (counts == asks) return counts ? "both" : "";
    if (counts)
      return stove.zuocaishejiaopaolabel->text() + (stove.zuocaishejiaotiaowendian->total > 0 ? " to heat" : "");
    const std::string gold = stove.paopaintnode->actionid == Bubble::ready ? "golden " : "";
    return gold +
           (Bubble::isShown(stove.caipaintnode) ? "dish" : "icon " + std::to_string(stove.paoiconpaintnode->frameid));
  };
  EXPECT_EQ(shown(), "icon 3") << "a stove without a cook";

  const auto task = make<CookingTask>();
  // The job is shared with the task, so a later change of nextAdjustTime reaches the stove without
  // setting the task again.
  const Ref<CookingSequence> job = task->sequence = make<CookingSequence>();
  const int64_t now = job->startTime = ServerTime::now();
  job->star = 10;
  ASSERT_GT(MenuDef::getTempMaxCount(job->dishId, job->star), 0);
  task->startTime = now - 6 * hour;
  task->finishTime = now + 2 * hour;
  stove.task = task;
  stove.jjsta = 1;
  stove.caiid = job->dishId;
  stove.nowevent = make<CTEvent>(map.get());
  stove.nowevent->eid = CTEvent::EID_ZUOCAI;
  // toHeat is the time in milliseconds until the fire needs care. 125'000 gives 02:05, and from an
  // hour on the text has hours too. With three hours to go the dish is done first, after two, so
  // the text counts to the finish and the heat mark is missing. With 0 the care is due and the
  // icon replaces the countdown. In the later steps the time has already passed and the step alone
  // decides.
  const struct {
    int step;
    int64_t toHeat;
    std::string shown;
  } story[] = {{CTEvent::jobRunning, 125'000, "02:05 to heat"}, {CTEvent::jobRunning, hour + 1, "1:00:00 to heat"},
               {CTEvent::jobRunning, 3 * hour, "2:00:00"},      {CTEvent::jobRunning, 0, "icon 15"},
               {CTEvent::dialogOpen, none, "icon 15"},          {CTEvent::waitsForReply, none, ""},
               {CTEvent::waitsForTap, none, "golden dish"}};
  for (const auto& moment : story) {
    stove.nowevent->runsta = moment.step;
    job->nextAdjustTime = now + moment.toHeat;
    EXPECT_EQ(shown(), moment.shown);
  }
  // By the last moment of the story this bubble is hidden, but its ring must still read 6 / 8 =
  // 0.75.
  EXPECT_NEAR(Bubble::ringOf(*stove.zuocaishejiaopaopaintnode).amount(), 0.75f, 0.02f)
      << "six of eight hours have passed";
  stove.zuocai(false, false);
  map->zijiflag = false;
  EXPECT_EQ(shown(), "") << "a visitor doesn't see the job";
}

TEST_F(FurnitureTest, AFriendsTreeShowsWhenItCanBeShaken) {
  constexpr int64_t hour = 3'600'000;
  const int64_t uid = put(F_MonthCardDef::type, 0, 22, 29);
  record->reapFriendMonthCardTimes = make<PomDailyTimes>();
  build();
  JiaJu& tree = piece(uid);
  UserBean& host = *map->visitbean;
  const int64_t now = ServerTime::now();
  map->zijiflag = false;
  record->userData->familyId = 1;  // the host is in the player's family
  host.hosting.monthCardOverTime = now + hour;
  // A visible bubble without its label means that the crystal can be taken now.
  const auto shown = [&]() -> std::string {
    tree.exMove();
    if (!Bubble::isShown(tree.shejiaopaopaintnode)) return "";
    return Bubble::isShown(tree.shejiaopaolabel) ? tree.shejiaopaolabel->text() : "crystal";
  };
  // The countdown follows this time, even though the host's card runs out an hour earlier.
  host.hosting.nextReapMonthCardTime = now + 2 * hour;
  EXPECT_EQ(shown(), "2:00:00");
  host.hosting.canReapMonthCard = true;
  // 29 of 30 are used up, so one more shake is allowed; the next count reaches the limit and hides
  // the bubble.
  record->reapFriendMonthCardTimes->addTimes(29);
  EXPECT_EQ(shown(), "crystal");
  record->reapFriendMonthCardTimes->addOneTime();
  EXPECT_EQ(shown(), "") << "the limit is thirty a day";
}

TEST(TileObject, TurnsTowardsAnObjectInLine) {
  const auto one = make<CObject>(), other = make<CObject>();
  one->setTileSpace(CObject::tile2x3);
  other->tileX = 4;
  one->faceTo(*other);
  EXPECT_EQ(one->getFaceToTile().raw(), (std::vector{1, 0}));
  // The length is measured along the direction faced: 3 for a tile2x3 object that looks along x.
  EXPECT_EQ(one->getTileLength(), 3);
  EXPECT_EQ(one->getOppositeDirect(), CObject::DIR_LEFT);
  // The other object is now at (4, 4), off both axes, so no direction leads straight to it.
  other->tileY = 4;
  one->faceTo(*other);
  EXPECT_EQ(one->direct, CObject::DIR_RIGHT) << "the direction stays if the other object isn't in line";
}

}  // namespace game
