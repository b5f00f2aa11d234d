// Gives each test an empty folder for the player's files and removes it afterwards. No other run of the tests uses it.
#include <gtest/gtest.h>
#include <unistd.h>

#include "common/installation.h"
#include "engine/host/files.h"

namespace game {
namespace {

struct PlayerFolder : testing::EmptyTestEventListener {
  void OnTestStart(const testing::TestInfo&) override {
    Files::data = folder;
    PellixStatic::initRoot();
  }
  void OnTestEnd(const testing::TestInfo&) override { Files::remove(folder); }

  const std::string folder = testing::TempDir() + "unit_tests" + std::to_string(getpid()) + "/";
};

[[maybe_unused]] const bool isInUse = [] {
  testing::UnitTest::GetInstance()->listeners().Append(new PlayerFolder);
  return true;
}();

}  // namespace
}  // namespace game
