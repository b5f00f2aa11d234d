// A fixture that empties the scene before each test and lets its clock run by frames.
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
