/*
 * Checks particle effects by running them for a number of frames and looking at the quads they
 * draw and whether they are still alive. The tests cover the packaged effects, the delay, hiding,
 * stopping, and trails under a moving node.
 */
#include <gtest/gtest.h>

#include "engine/core/log.h"
#include "engine/host/files.h"
#include "engine/particles/particles.h"
#include "engine/scene/scene.h"
#include "tests/unit/empty_scene.h"
#include "tests/unit/pass.h"

namespace game {

struct ParticlesTest : EmptyScene {
  static Particles* effect(const std::string& file, const std::function<void(Particles&)>& change = {}) {
    Node* node = addChild(nullptr, "effect");
    // The node is inactive while the effect is set up, so the changes are in place before it
    // starts.
    node->setActive(false);
    auto* particles = node->add<Particles>();
    particles->effect = "Effect/" + file;
    if (change) change(*particles);
    node->setActive(true);
    return particles;
  }
};

TEST_F(ParticlesTest, EveryPackagedEffectIsVisibleAndEnds) {
  int effects = 0;
  for (const std::string& file : Files::list(Files::packaged + "Effect")) {
    if (!file.ends_with(".plist")) continue;
    SCOPED_TRACE(file);
    ++effects;
    Particles* particles = effect(file, [](Particles& one) { one.burst = true; });
    pass(2);
    EXPECT_GT(particles->quads().quads(), 0);
    pass(150);
    EXPECT_FALSE(particles->alive());
  }
  // Without this, an empty or missing folder would pass, as the loop would check nothing.
  EXPECT_GT(effects, 5);
}

TEST_F(ParticlesTest, EffectsStartAfterTheirDelayPauseWhileHiddenAndFadeWhenStopped) {
  Particles* particles = effect("trail.plist", [](Particles& one) { one.delay = 0.3f; });
  pass(9);
  // An effect that waits for its delay counts as alive, though it has no particles yet.
  EXPECT_TRUE(particles->alive());
  EXPECT_EQ(particles->living(), 0);
  pass(10);
  // A copy, so the comparison below is with the state before hiding.
  const auto before = particles->quads().vertices;
  ASSERT_FALSE(before.empty());
  particles->node->setActive(false);
  pass(100);
  EXPECT_EQ(particles->quads().vertices, before);
  particles->node->setActive(true);
  particles->stop();
  pass(1);
  // Stopping lets the particles already there live out their time.
  EXPECT_TRUE(particles->alive());
  pass(30);
  EXPECT_FALSE(particles->alive());
}

TEST_F(ParticlesTest, ATrailStaysBehindWhenTheNodeAboveMoves) {
  for (const bool trail : {false, true}) {
    Particles* particles = effect("tap_ring.plist", [trail](Particles& one) { one.burst = true, one.trail = trail; });
    Node* above = addChild(nullptr, "finger");
    particles->node->setParent(above);
    pass(2);
    above->setPosition({300, 0});
    pass(1);
    const auto& corners = particles->quads().vertices;
    // Corners 0 and 2 are opposite, so their mean is the middle of the particle. It stays at 0
    // with a trail and moves along to 300 without.
    EXPECT_NEAR(particles->node->toWorld((corners.at(0) + corners.at(2)) * 0.5f).x, trail ? 0 : 300, 0.01);
  }
}

}  // namespace game
