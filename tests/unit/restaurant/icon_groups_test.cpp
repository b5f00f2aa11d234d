/*
 * Checks that the rows of icons at the screen's edge replace each other without overlapping. SetUp
 * registers three hidden rows of five icons; showGroup asks for one of them, or for none with 0,
 * and the slides then run frame by frame in pass, which checks the rows after every frame. The
 * groups are kept statically, so they are cleared before and after each test.
 */
#include <gtest/gtest.h>

#include "engine/scene/scene.h"
#include "restaurant/hud/game_icon_groups.h"

namespace game {

struct IconGroupsTest : testing::Test {
  static constexpr int kRows = 3, kMembers = 5;
  static constexpr int kSettled = 40;  // frames; enough for one row to leave and the next to arrive

  void SetUp() override {
    Clock::runWithFrames(1'000'000);
    GameIconGroups::clearGroup();
    for (int id = 1; id <= kRows; ++id) {
      Node* root = addChild(sceneRoot(), "row");
      root->setActive(false);
      List<Ptr<Node>> members;
      for (int slot = 0; slot < kMembers; ++slot) {
        members.add(addChild(root, "member"));
        // The icons stand 100 apart, which expectStanding() relies on.
        members.last()->setPosition({100.0f * float(slot), 0});
      }
      GameIconGroups::addIconGroup(root, members, id);
    }
  }
  void TearDown() override {
    for (Node* node : sceneRoot()->children()) destroyNow(node);
    GameIconGroups::clearGroup();
  }

  static Node* row(int id) { return GameIconGroups::getGameIconGroups(id)->rootObject.get(); }
  static std::vector<int> shownRows() {
    // A row that is still active but whose first icon has slid down to this height or lower counts
    // as gone.
    constexpr float hidden = -170;
    std::vector<int> shown;
    for (int id = 1; id <= kRows; ++id)
      if (row(id)->active() && row(id)->childAt(0)->position().y > hidden) shown.push_back(id);
    return shown;
  }
  static void pass(int frames) {
    for (int i = 0; i < frames; ++i) {
      Loop::frame();
      // A failed assertion leaves pass() but not the test that called it, so later checks still
      // run.
      ASSERT_LE(shownRows().size(), 1u) << "two rows lie over each other";
    }
  }
  static void expectStanding(int id) {
    ASSERT_EQ(shownRows(), id ? std::vector{id} : std::vector<int>{});
    // With 0 there is no row to look at, and the condition skips the loop.
    for (int slot = 0; id && slot < kMembers; ++slot)
      EXPECT_EQ(Vec2(row(id)->childAt(slot)->position()), Vec2(100.0f * float(slot), 0));
  }
};

TEST_F(IconGroupsTest, TheRowRequestedLastIsShownEvenDuringASlide) {
  // Row 2 is on its way in when the last request comes: for none, back to row 1, for row 2 again,
  // or for a third one. Moment 0 makes the request before the slide has had a frame.
  for (int last : {0, 1, 2, 3})
    for (int moment = 0; moment < 20; ++moment) {
      SCOPED_TRACE("row " + std::to_string(last) + " after " + std::to_string(moment) + " frames");
      GameIconGroups::showGroup(1);
      pass(kSettled);
      GameIconGroups::showGroup(2);
      pass(moment);
      GameIconGroups::showGroup(last);
      pass(kSettled);
      expectStanding(last);
    }
}

TEST_F(IconGroupsTest, RequestingTheVisibleRowMovesNothing) {
  GameIconGroups::showGroup(1);
  pass(kSettled);
  GameIconGroups::showGroup(1);
  // No frame passes in between, so the request itself mustn't put the icons back to their starting
  // places.
  expectStanding(1);
}

TEST_F(IconGroupsTest, AHiddenLastIconDoesntDelayTheNextRow) {
  // An inactive icon can't report the end of its slide, so a switch that waited for the last one
  // would never go on.
  row(1)->childAt(kMembers - 1)->setActive(false);
  GameIconGroups::showGroup(1);
  pass(kSettled);
  GameIconGroups::showGroup(2);
  pass(kSettled);
  expectStanding(2);
}

TEST_F(IconGroupsTest, GapsOfHiddenIconsCloseAndReopen) {
  auto* scatter = row(1)->add<BottomScatter>();
  scatter->gap = 100;
  for (Node* member : row(1)->children()) scatter->leftObjs.add(member);
  const auto showWithMiddle = [&](bool unlocked) {
    GameIconGroups::showGroup(0);
    pass(kSettled);
    // The icons change while the row is away; the gaps are closed when it is shown again.
    for (int slot : {2, 3}) row(1)->childAt(slot)->setActive(unlocked);
    GameIconGroups::showGroup(1);
    pass(kSettled);
  };
  showWithMiddle(false);
  // With slots 2 and 3 hidden, the last icon is the third visible one and stands at 2 * 100.
  EXPECT_EQ(row(1)->childAt(4)->position().x, 200);
  showWithMiddle(true);
  expectStanding(1);
}

}  // namespace game
