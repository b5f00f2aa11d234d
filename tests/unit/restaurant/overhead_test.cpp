// Bubbles and names above actors: they are moved when they would cover each other or an actor.
#include "defs/rows/furniture.h"
#include "restaurant/actors/bubbles.h"
#include "restaurant/actors/name_plate.h"
#include "restaurant/scene/crowd.h"
#include "tests/unit/with_restaurant.h"

namespace game {

// Three waiters stand in view at scale 1, because the widths and distances in the tests are given
// for that scale. The tests place them relative to middle_, where the first girl stood when the
// camera had reached her.
struct OverheadTest : RestaurantTest {
  enum Wish { pot = 1, hat = 3, book = 12, heat = 15 };

  void SetUp() override {
    RestaurantTest::SetUp();
    for (int i = 0; i < 3; ++i) hire(UserStaff::TYPE_WAITER);
    build();
    map->settwoceng(false, false);
    map->setpeoplestop1(true, false);
    map->camera.movePMapTo(girl(0).node->worldPosition(), 1, nullptr);
    pass(60);
    ASSERT_FLOAT_EQ(PMap::mapscale, 1);
    middle_ = girl(0).node->position();
  }
  // Icons go to the girls in order; a girl beyond the end of the list keeps the bubble she had.
  void wish(std::initializer_list<int> icons) {
    int who = 0;
    for (const int icon : icons) girl(who++).setpao(true, icon, 0);
  }
  // Places the girls at these distances from the middle of the screen, waits until every bubble has found its place,
  // and returns what is seen.
  std::vector<Rect> seenWith(std::initializer_list<Vec2> places) {
    int who = 0;
    for (const Vec2 place : places) girl(who++).setPosition1(PMap::to90pos(middle_ + place));
    for (int frame = 0; frame < 60; ++frame) {
      // No frame of the map passes in this loop, so depth and bubbles are updated by hand before
      // each arrangement. Many rounds are needed because bubbles reach their places gradually.
      for (const Ptr<People>& person : map->pplist) person->setdepth(person->dp), person->paintpao();
      Overhead::arrange(*map);
    }
    return Overhead::inSight();
  }
  static Vec2 middleOf(const Rect& area) { return {area.x + area.width / 2, area.y + area.height / 2}; }

  Vec2 middle_;
};

TEST_F(OverheadTest, GirlsSideBySideWithTheSameWishShareABubble) {
  wish({pot, pot, pot});
  const std::vector<Rect> apart = seenWith({{0, 0}, {200, 0}, {-200, 0}});
  ASSERT_EQ(apart.size(), 3);
  EXPECT_NEAR(apart[0].width, 62, 1);

  // A bubble is about 62 wide. At a distance of 30 the first two would overlap and are joined,
  // while the third stands 200 away and keeps her own: two areas are left.
  const std::vector<Rect> together = seenWith({{0, 0}, {30, 0}, {-200, 0}});
  ASSERT_EQ(together.size(), 2);
  Node* first = girl(0).paopaintnode->node.get();
  Node* second = girl(1).paopaintnode->node.get();
  const bool firstLeads = Overhead::isMeant(*first, middleOf(together[0]));
  // Which of the two girls leads isn't fixed, so the test only demands that exactly one of them
  // answers.
  EXPECT_NE(firstLeads, Overhead::isMeant(*second, middleOf(together[0]))) << "a tap reaches one of the two girls";
  // The count is expected as the last child beside the leading bubble.
  const Ptr<Node> count = (firstLeads ? first : second)->parent()->children().back();
  ASSERT_TRUE(count->active());
  EXPECT_EQ(count->child<Label>("Label")->text(), "×2");

  EXPECT_EQ(seenWith({{0, 0}, {200, 0}, {-200, 0}}).size(), 3);
  EXPECT_FALSE(count->active());

  seenWith({{0, 0}, {30, 0}, {-200, 0}});
  // Both wishes of the shared bubble end, so only the third girl's bubble may be left.
  for (const int who : {0, 1}) girl(who).setpao(false, pot, 0);
  EXPECT_EQ(seenWith({{0, 0}, {30, 0}, {-200, 0}}).size(), 1);
  EXPECT_FALSE(count->active()) << "the count disappears with its bubble";
}

TEST_F(OverheadTest, BubblesOfDifferentWishesMoveApartAndOneWithoutRoomBecomesADot) {
  wish({pot, hat, book});
  // Bubbles 62 wide at a distance of 44 would overlap by 18, which still leaves room to lean
  // apart. With three girls within 30, below, there isn't enough room.
  const std::vector<Rect> leaning = seenWith({{0, 0}, {44, 0}, {-200, 0}});
  ASSERT_EQ(leaning.size(), 3);
  EXPECT_LT(shared(leaning[0], leaning[1]), 1);

  const std::vector<Rect> crowded = seenWith({{0, 0}, {30, 0}, {15, 0}});
  ASSERT_EQ(crowded.size(), 3);
  const auto dots = std::ranges::count_if(crowded, [](const Rect& area) { return area.width < 20; });
  EXPECT_EQ(dots, 1);
}

TEST_F(OverheadTest, ABubbleMovesAsideFromAFaceBehindIt) {
  wish({pot});
  const Rect alone = seenWith({{0, 0}, {300, 0}, {-300, 0}}).front();
  // Raises the neighbour so that the point 118 above her position is level with the middle of the
  // bubble. If the middle is 200 above the first girl, the neighbour stands 82 higher.
  const float overHead = middleOf(alone).y - girl(0).node->worldPosition().y - 118;
  // The neighbour is 6 to the right of the middle, so the bubble must give way to the left.
  const Rect beside = seenWith({{0, 0}, {6, overHead}, {-300, 0}}).front();
  EXPECT_LT(middleOf(beside).x, middleOf(alone).x - 15);
  const Rect between = seenWith({{0, 0}, {25, overHead}, {-25, overHead}}).front();
  EXPECT_LT(between.width, alone.width) << "between two faces the bubble shrinks";
}

TEST_F(OverheadTest, ATapReachesTheStovesBubbleBeforeTheCooks) {
  plan(7, 7);
  const int64_t uid = put(F_KitchenDef::type, 0, 22, 30, 2);
  hire(UserStaff::TYPE_COOK, uid);
  build();
  map->settwoceng(false, false);
  People& cook = girl(0);
  const JiaJu& stove = *map->getJiaJu(uid);
  cook.setpao(true, heat, 0);
  map->camera.movePMapTo(stove.node->worldPosition(), 1, nullptr);
  pass(60);
  ASSERT_TRUE(Bubble::isShown(stove.paopaintnode));
  ASSERT_TRUE(Bubble::isShown(cook.paopaintnode));
  // Asks whether a tap on the bubble's own position is given to this bubble and not to another one
  // lying over it.
  const auto answers = [](const PaintNode& bubble) {
    return Overhead::isMeant(*bubble.node, Vec2(bubble.node->worldPosition()));
  };
  EXPECT_TRUE(answers(*stove.paopaintnode));
  EXPECT_FALSE(answers(*cook.paopaintnode));
  // With the stove's bubble gone and the places arranged anew, the cook's must answer. This shows
  // that it was only covered before.
  stove.paopaintnode->node->setActive(false);
  Overhead::arrange(*map);
  EXPECT_TRUE(answers(*cook.paopaintnode));
}

TEST_F(OverheadTest, ANameFadesWhenItWouldCoverAGirlInFront) {
  const auto seenOfName = [&](Vec2 neighbour) {
    seenWith({{0, 0}, neighbour, {-300, 0}});
    // The name fades step by step, so the result is read after enough rounds to reach 0 or 1.
    for (int frame = 0; frame < 40; ++frame) NamePlate::giveRoom(*map);
    return girl(0).nameroot->get<NamePlate>()->alpha();
  };
  EXPECT_EQ(seenOfName({300, 0}), 1);
  // A neighbour lower on the screen stands in front, one higher up stands behind.
  EXPECT_EQ(seenOfName({10, -50}), 0) << "the name would cover the girl in front";
  EXPECT_EQ(seenOfName({10, 40}), 1) << "a girl behind doesn't hide the name";
}

}  // namespace game
