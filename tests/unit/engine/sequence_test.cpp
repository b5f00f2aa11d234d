/*
 * Animation chains are built on an owner node and then played by running frames, with positions,
 * scales and a count of finished callbacks checked along the way.
 */
#include "engine/motion/sequence.h"

#include <gtest/gtest.h>

#include "engine/scene/scene.h"
#include "tests/unit/empty_scene.h"

namespace game {

struct SequenceTest : EmptyScene {
  static void pass(double seconds) {
    // A fraction of a frame is rounded up, so at least the given time passes.
    for (int i = 0; i < seconds * kFramesPerSecond; ++i) Loop::frame();
  }
  Node* owner = addChild(nullptr, "owner");
  Node* icon = addChild(owner, "icon");
  int ends = 0;
};

TEST_F(SequenceTest, StepsRunInOrderOrInParallelAndTheEndIsReportedOnce) {
  owner->setPosition({100, 0});
  owner->setActive(false);
  // The scale takes second 0 to 1 and the move 1 to 3. The second scale starts half a second into
  // the move and ends at 2, so the callback is due at 3.
  Sequence::on(owner).scale(icon, 2, 1).moveInWorld(icon, {300, 50}, 2).together(0.5f).scale(icon, 3, 0.5f).call([&] {
    ++ends;
  });
  pass(0.9);
  EXPECT_EQ(icon->position(), Vec3());
  pass(0.4);
  EXPECT_EQ(icon->scale().x, 2);
  EXPECT_GT(icon->position().x, 0);
  pass(1.2);
  EXPECT_EQ(icon->scale().x, 3);
  EXPECT_EQ(ends, 0);  // the longer of two parallel steps is still running
  pass(2);
  // The world target (300, 50) less the owner's (100, 0).
  EXPECT_EQ(icon->position(), Vec3(200, 50));
  EXPECT_EQ(ends, 1);
}

TEST_F(SequenceTest, APathCurvesThroughItsPoints) {
  Sequence::on(owner).along(icon, {{100, 100}, {200, 0}}, 10);
  float nearest = 1e9, bulge = 0;
  for (int frame = 0; frame < 11 * kFramesPerSecond; ++frame) {
    Loop::frame();
    nearest = std::min(nearest, (Vec2(icon->position()) - Vec2{100, 100}).length());
    // A straight way to the first point would keep y equal to x, so any excess of y shows the
    // curve.
    bulge = std::max(bulge, icon->position().y - icon->position().x);
  }
  EXPECT_LT(nearest, 1);
  EXPECT_GT(bulge, 5);
  EXPECT_EQ(icon->position(), Vec3(200, 0));
}

TEST_F(SequenceTest, EndsWithItsOwnerButNotWithItsTargets) {
  const auto count = [&] { ++ends; };
  Sequence::on(owner).move(icon, {9, 9}, 1).call(count);
  Sequence& stopped = Sequence::on(owner).wait(0.5f);
  stopped.call([&] { stopped.stop(); }).call(count);
  // Destroying the icon ends the sequence it owns, but the first one, which only moves it, still
  // reaches its callback. So one count is left.
  Sequence::on(icon).wait(0.2f).call([&] { destroyNow(icon); }).call(count);
  pass(2);
  EXPECT_EQ(ends, 1);
}

}  // namespace game
