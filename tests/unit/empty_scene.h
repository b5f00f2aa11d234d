// The scene is empty before each test, and its clock goes by frames.
#pragma once
#include <gtest/gtest.h>

#include "engine/scene/scene.h"

namespace game {

struct EmptyScene : testing::Test {
  static void SetUpTestSuite() { Clock::runWithFrames(1'000'000); }
  void TearDown() override {
    for (Node* node : sceneRoot()->children()) destroyNow(node);
    Loop::frame();
  }
};

}  // namespace game
