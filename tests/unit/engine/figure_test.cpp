/*
 * Reads a small model and atlas from strings, plays its actions and checks the bones, quads,
 * events, skins and error messages that result. A Skeleton and an AnimationState share one
 * SkeletonData. Advancing the state moves its time and raises events; applying it then writes the
 * pose of that moment into the skeleton, which is why the pose tests call apply before they look.
 * Player gathers the raised events in one string, so that a test can compare their order as well
 * as their content.
 */
#include <gtest/gtest.h>

#include "engine/figure/animation_state.h"

namespace game {

namespace figure_test {

// Each picture has a name, a place on the 100 by 100 page and a size. No picture is called "lost",
// although the girl's glove asks for it, so that slot stays undrawn.
const char* const atlasText = "page 100 100\nblouse 0 0 10 20\ncoat 10 0 10 20 5 0 20 20\nfrown 20 0 4 4\n";

// Keys begin with their time, and bones name their parent before their offset and turn. The damage
// test replaces exact pieces of this text and expects a fault on its twelfth line, so reformatting
// it breaks those cases.
const char* const modelText = R"({"figure": 1,
 "bones": [["root"], ["hip", "root", 0, 50], ["arm", "hip", 10, 0, 90]],
 "slots": [["Body", "hip", "body"], ["Hand", "arm", "glove"], ["Face", "hip", ""]],
 "skins": {"default": {"Face": {"Zorn": ["frown"], "Angst": ["frown"]}},
           "girl": {"Body": {"body": ["blouse"]}, "Hand": {"glove": ["lost"]}},
           "coat": {"Body": {"body": ["coat"]}, "Hand": {"glove": ["coat"]}, "Face": {"Zorn": ["coat"]}},
           "apron": {"Body": {"body": ["frown"]}}},
 "actions": [
  {"name": "stand", "time": 1, "bones": {"hip": {"move": [[0, 0, 0], [1, 8, 4]], "size": [[0, 2]]}, "arm": {"turn": [[0.5, 10], [1, 370]]}},
   "slots": {"Body": {"colour": [[0, "ff000080"]]}, "Face": {"show": [[0, ""], [0.5, "Zorn"]]}}},
  {"name": "hit", "time": 0.5, "events": [[0, "Start"], [0.25, "Hit", 3, "x,y"], [0.5, "Last"]]},
  {"name": "still"}]})";

Ref<SkeletonData> model() { return ReadSkeletonData(modelText, FigureAtlas::read(atlasText)); }

// Plays actions and records which events are raised.
struct Player {
  // Must stand before state, which is built from it.
  Ref<SkeletonData> data = model();
  Ref<AnimationState> state = make<AnimationState>(data);
  std::string events;

  // Both handlers hold this pointer, so a Player must stay where it was made and not be copied.
  Player() {
    state->event.add([this](std::string name, int number, std::string text) {
      // A number of zero leaves out number and text: "Start " against "Hit3x,y ".
      events += name + (number ? std::to_string(number) + text : "") + " ";
    });
    state->complete.add([this](std::string name) { events += name + "! "; });
  }
  std::string after(float seconds) {
    // Clearing first makes the result hold just what this step raises.
    events.clear();
    state->advance(seconds);
    return events;
  }
};

}  // namespace figure_test

using namespace figure_test;

TEST(Figures, AddTheKeysOfAnActionToTheSetupPose) {
  Player player;
  auto girl = make<Skeleton>(player.data);
  girl->SetSkin("girl");
  player.state->set(0, "stand", true);
  player.state->advance(.75f);
  player.state->apply(*girl);

  // At 0.75 the hip has moved by three quarters of (8, 4), from (0, 50) to (6, 53). Its double
  // width carries the arm's offset of 10 to 20, hence x = 26. The turn is halfway between 10 and
  // 370, so 190 is added to the arm's own 90.
  const Vec2 hip = girl->bones[1].placing({0, 0}), hand = girl->bones[2].placing({1, 0});
  EXPECT_FLOAT_EQ(hip.x, 6);
  EXPECT_FLOAT_EQ(hip.y, 53);
  EXPECT_NEAR(hand.x, 26 + 2 * std::cos((90 + 190) * M_PI / 180),
              1e-4);  // the arm is twice as wide and turned by more than 180 degrees
  EXPECT_NEAR(hand.y, 53 + std::sin((90 + 190) * M_PI / 180), 1e-4);

  std::vector<FigureQuad> drawn;
  girl->draw(drawn);
  ASSERT_EQ(drawn.size(), 2u);  // the third slot, the glove, has no picture
  EXPECT_EQ(drawn[0].colour, (Colour{1, 0, 0, 128 / 255.f}));
  // The blouse is 10 by 20 around the hip, and doubling its width puts the corner 10 to the left
  // and 10 below.
  EXPECT_EQ(drawn[0].corners[0], (Vec2{6 - 10, 43}));
  EXPECT_FLOAT_EQ(drawn[1].texture.x, .2f);  // the action replaces the face with a frown
}

TEST(Figures, RaiseTheEventsOfAnActionInOrderOfTime) {
  Player player;
  player.state->set(0, "hit", true);
  EXPECT_EQ(player.after(.3f), "Start Hit3x,y ");
  // This step runs from 0.3 to 1.3. At each end of the loop, 0.5 and 1.0, the last event comes
  // first, then the completion, then the start of the next round.
  EXPECT_EQ(player.after(1), "Last hit! Start Hit3x,y Last hit! Start Hit3x,y ");

  player.state->set(0, "hit", false);
  // The delay counts from the end of "hit": 0.5 + 0.25 starts "stand" at 0.75 and ends it at 1.75,
  // between the steps that reach 1.7 and 1.8.
  player.state->add(0, "stand", false, .25f);
  EXPECT_EQ(player.after(.6f), "Start Hit3x,y Last hit! ");
  EXPECT_EQ(player.after(1.1f), "");
  EXPECT_EQ(player.after(.1f), "stand! ");
  EXPECT_EQ(player.after(9), "");

  player.state->set(0, 77, false);  // an unknown action ends at once, so that whatever waits for its end goes on
  EXPECT_EQ(player.after(.1f), "stand! ");
  // This action has no length, so looping it must still complete once per advance instead of going
  // round forever.
  player.state->set(0, "still", true);
  EXPECT_EQ(player.after(.1f), "still! ");
}

TEST(Figures, AllowAHandlerToReplaceTheActionAndDropTheFigure) {
  Player player;
  // A plain pointer, because a second Ref would keep the state alive and spoil the test.
  AnimationState* playing = player.state.get();
  player.state->event.add([&](std::string name, int, std::string) {
    if (name != "Hit") return;
    player.state->set(1, "stand", true);  // adding a track moves the existing ones in memory
    player.state->set(0, "still", false);
    player.state = nullptr;
  });
  player.state->set(0, "hit", true);
  playing->advance(5);
  // After the handler, neither "Last" nor a completion may follow from the replaced track or the
  // new one.
  EXPECT_EQ(player.events, "Start Hit3x,y ");
  freeUnusedRecords();
}

TEST(Figures, AllowAHandlerToRestartAMissingActionEndlessly) {
  Player player;
  // The default argument lets the same function start the chain and serve as the handler. Its
  // inner advance must not complete the new action at once, or the calls would nest without end;
  // each outer advance gives one "! ".
  const auto begin = [&](std::string = "") {
    player.state->set(0, "dance", false);
    player.state->advance(0.1f);
  };
  player.state->complete.add(begin);
  begin();
  EXPECT_EQ(player.events, "! ");
  EXPECT_EQ(player.after(0.1f), "! ");
}

TEST(Figures, LayerSkinsOverTheFirstOne) {
  Player player;
  auto girl = make<Skeleton>(player.data);
  const auto worn = [&](int slot) { return girl->attachment(slot) ? girl->attachment(slot)->path : "nothing"; };

  girl->SetSkin("girl");
  girl->SetSkin("apron", false);
  EXPECT_EQ(worn(0), "frown");
  // An attachment without a picture still counts as worn.
  EXPECT_EQ(worn(1), "lost");
  girl->SetSkin("coat", false);  // replaces only what belongs to the skin "girl": the glove, but no longer the body
  EXPECT_EQ(worn(0), "frown");
  EXPECT_EQ(worn(1), "coat");
  EXPECT_EQ(girl->skin()->name, "girl");
  // An unknown skin changes nothing, so the glove of the coat stays.
  girl->SetSkin("nobody");
  EXPECT_EQ(worn(1), "coat");
  girl->SetSkin("apron");
  EXPECT_EQ(worn(1), "nothing");

  player.state->set(0, "stand", false);  // the action hides the face and shows it again when it ends
  // No key names "Angst", so finding it again at the end proves that the slot kept its own choice
  // while it was overruled.
  girl->setAttachment(2, player.data->GetSkin("default")->get(2, "Angst"));
  player.state->apply(*girl);
  EXPECT_TRUE(girl->slots[2].overruled);
  EXPECT_FALSE(girl->slots[2].shown);
  player.state->set(0, "still", false);
  player.state->apply(*girl);
  EXPECT_FALSE(girl->slots[2].overruled);
  EXPECT_EQ(girl->attachment(2)->name, "Angst");
}

TEST(Figures, LoadNothingFromADamagedFileAndNameThePlace) {
  const auto atlas = FigureAtlas::read(atlasText);
  std::string order;
  const auto collect = [&](const Ref<Attachment>& attachment) { order += attachment->name + " "; };
  ReadSkeletonData(modelText, atlas, 1, collect);
  EXPECT_EQ(order, "Zorn Angst body glove body glove Zorn body ");

  // Two of these faults lie in the actions, which come after the skins in the text. That no
  // attachment is reported even then shows that the reader holds back the calls until the whole
  // text is accepted.
  const struct {
    std::string part, broken, place;
  } cases[] = {
      {"\"girl\": {\"Body\"", "\"girl\": {\"Bodi\"", "skin girl, there is no slot \"Bodi\""},
      {"[0.5, 10], [1, 370]", "[1, 10], [0.5, 370]", "actions[0], stand, arm, the times of the keys must rise"},
      {"\"hip\", 10, 0, 90", "\"leg\", 10, 0, 90", "bones[2], there is no bone \"leg\""},
      {"ff000080", "red", "actions[0], stand, Body, a colour has eight hex digits"},
      {"\"still\"}]}", "\"still\"}", "line 12"},
      {"\"hip\", 10, 0, 90", std::string(100'000, '['), "nested too deep"},
  };
  for (const auto& [part, broken, place] : cases) {
    std::string text = modelText;
    // Stands outside the try block: if the part is missing, replace throws and the test fails
    // instead of reading an undamaged text.
    text.replace(text.find(part), part.size(), broken);
    order.clear();
    try {
      ReadSkeletonData(text, atlas, 1, collect);
      ADD_FAILURE() << place;
    } catch (const std::exception& fault) {
      EXPECT_NE(std::string(fault.what()).find(place), std::string::npos) << fault.what();
    }
    EXPECT_EQ(order, "");
  }
  // The picture would reach 4 + 8 = 12 on a page of 10.
  EXPECT_THROW(FigureAtlas::read("page 10 10\nbody 4 4 8 8"), Failure);
}

}  // namespace game
