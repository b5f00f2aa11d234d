#include <gtest/gtest.h>

#include "engine/scene/scene.h"
#include "engine/sound/audio.h"

namespace game {

TEST(Sounds, EndByTheGamesClockWithoutADevice) {
  Clock::runWithFrames(1'000'000);
  Node* node = addChild(nullptr, "speaker");
  auto* source = node->add<AudioSource>();
  source->clip = AudioClip::fromSamples(std::vector<float>(8000), 8000);  // one second
  source->play();
  for (int i = 0; i < 20; ++i) Loop::frame();
  EXPECT_TRUE(source->playing());
  source->pause();
  for (int i = 0; i < 40; ++i) Loop::frame();
  EXPECT_FALSE(source->playing());
  source->resume();
  for (int i = 0; i < 5; ++i) Loop::frame();
  EXPECT_TRUE(source->playing());
  for (int i = 0; i < 10; ++i) Loop::frame();
  EXPECT_FALSE(source->playing());
  source->resume();  // it ended by itself: nothing to go on with
  EXPECT_FALSE(source->playing());
  EXPECT_THROW(AudioClip::fromOgg("no sound at all", "x"), Failure);
  destroyNow(node);
}

}  // namespace game
