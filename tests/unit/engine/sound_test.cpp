/*
 * Sounds are played without a sound device, and passing frames decides when they end. The first
 * tests cover a single source, then the music and effect players built on such sources. The last
 * one loads the shipped tables and checks the recordings behind each voice named there.
 */
#include <gtest/gtest.h>

#include <set>

#include "defs/rows/stories.h"
#include "device/music_player.h"
#include "device/sound_player.h"
#include "engine/scene/scene.h"
#include "engine/sound/audio.h"
#include "tests/unit/empty_tables.h"
#include "tests/unit/pass.h"
#include "ui/blocks/speech/speech.h"

namespace game {

TEST(Sounds, EndOnTimeWithoutASoundDevice) {
  Clock::runWithFrames(1'000'000);
  Node* node = addChild(nullptr, "speaker");
  auto* source = node->add<AudioSource>();
  source->clip = AudioClip::fromSamples(std::vector<float>(8000), 8000);  // one second
  source->play();
  // The clip lasts one second. 20 and 5 passes leave it playing and 10 more end it; the 40 during
  // the pause don't count.
  pass(20);
  EXPECT_TRUE(source->playing());
  source->pause();
  pass(40);
  EXPECT_FALSE(source->playing());
  source->resume();
  pass(5);
  EXPECT_TRUE(source->playing());
  pass(10);
  EXPECT_FALSE(source->playing());
  source->resume();  // the clip had ended by itself, so there is nothing to resume
  EXPECT_FALSE(source->playing());
  EXPECT_THROW(AudioClip::fromOgg("no sound at all", "x"), Failure);
  destroyNow(node);
}

class SoundPlayers : public testing::Test {
 protected:
  void SetUp() override {
    Clock::runWithFrames(1'000'000);
    startSound(false);
  }
  void TearDown() override { destroyNow(node); }
  // Created with the fixture, so the node exists before SetUp starts the sound.
  Node* node = addChild(nullptr, "speaker");
};

TEST_F(SoundPlayers, RequestingThePlayingMusicAgainDoesntRestartIt) {
  auto* music = node->add<MusicPlayer>();
  ASSERT_TRUE(music->audioMixer);
  std::string ends;
  MusicEventer::play_Party([&](int) { ends += "first"; });
  pass(31);
  music->Pause();
  pass(5);
  music->Resume();
  // The repeated request is ignored together with its callback, so "second" is not reported. A
  // position above 0.9 shows that the music went on from where it was paused.
  MusicEventer::play_Party([&](int) { ends += "second"; });
  EXPECT_GT(music->audioSource->position(), 0.9f);
  MusicPlayer::setPlayering(false);
  MusicEventer::play_Game();
  pass(2);
  MusicPlayer::setPlayering(true);
  EXPECT_EQ(ends, "first");
  EXPECT_FALSE(music->audioSource->playing());
}

TEST_F(SoundPlayers, SurplusSoundEffectsAreDroppedAndNoneIsCutShort) {
  auto* effects = node->add<SoundPlayer>();
  // Gives one character for each source: the first letter of its clip while it plays, otherwise a
  // dash.
  const auto playing = [&] {
    std::string names;
    for (const auto& source : effects->sourceList) names += source->playing() ? source->clip->name.substr(0, 1) : "-";
    return names;
  };
  effects->Play("door_open", true, false);
  for (int i = 0; i < 7; ++i) effects->Play("select");
  effects->Play("casher");
  // The looping door and seven selects fill all eight sources, so the casher is dropped. Later the
  // selects have ended and it gets the first free one.
  EXPECT_EQ(playing(), "dsssssss");
  pass(5 * 31);
  effects->Play("casher");
  EXPECT_EQ(playing(), "dc------");

  EXPECT_EQ(effects->acdatalist.size(), 1) << "the samples of a looping sound stay loaded";
  effects->Stop("door_open");
  pass(1);
  EXPECT_TRUE(effects->acdatalist.empty());
}

struct Voices : WithShippedTables {};

TEST_F(Voices, HaveThreeRecordingsOfEveryLine) {
  startSound(false);
  std::set<std::string> voices;
  for (const auto& line : Staff_DialogDef::datas) voices.insert(line->DialogueVoice);
  for (const auto& question : Staff_QuestionDef::datas) voices.insert(question->DialogueVoice);
  // Rows with this value are left out of the check, since no recordings are looked up for it.
  voices.erase("-1");
  ASSERT_FALSE(voices.empty());
  for (const std::string& voice : voices) {
    std::set<std::string> takes;
    std::string last;
    // A take must differ from the one before it. Forty draws also have to give exactly three
    // names, so merely alternating between two would be noticed.
    for (int i = 0; i < 40; ++i) {
      const Ref<AudioClip> take = nextTake("Audio/scriptuse/" + voice);
      ASSERT_TRUE(take) << voice;
      EXPECT_NE(take->name, std::exchange(last, take->name));
      takes.insert(take->name);
    }
    EXPECT_EQ(takes.size(), 3) << voice;
  }
}

}  // namespace game
