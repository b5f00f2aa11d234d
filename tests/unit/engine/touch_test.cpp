#include <gtest/gtest.h>

#include "engine/draw/camera.h"
#include "engine/draw/picture.h"
#include "engine/motion/spring.h"
#include "engine/motion/tween.h"
#include "engine/scene/scene.h"
#include "engine/text/label.h"
#include "engine/touch/buttons.h"
#include "engine/touch/collider.h"
#include "engine/touch/dispatch.h"
#include "engine/touch/drag_item.h"
#include "engine/touch/input.h"
#include "engine/touch/pages.h"
#include "engine/touch/scroll_view.h"
#include "engine/touch/taps.h"
#include "engine/touch/touch.h"
#include "tests/unit/empty_scene.h"
#include "tests/unit/pass.h"

namespace game {

struct TouchTest : EmptyScene {
  static void SetUpTestSuite() {
    EmptyScene::SetUpTestSuite();
    static const bool started = (TouchDispatch::start(), true);
    EXPECT_TRUE(started);
  }
  void SetUp() override { pass(32); }  // so that the test's first tap doesn't count as the second of a double tap
  static Node* area(Node* parent, const char* name, Vec2 at = {}, Vec2 size = {100, 100}) {
    Node* node = addChild(parent, name);
    node->setPosition(at);
    node->add<Collider>()->size = size;
    return node;
  }
  // Converts a position in the scene to pixels of the screen, which has 1600 x 900.
  static Vec2 pixels(Vec2 at) { return at + Vec2{800, 450}; }
  static void down(Vec2 at) { Input::touchDown(0, pixels(at)); }
  static void move(Vec2 at) { Input::touchMove(0, pixels(at)); }
  static void up(Vec2 at) { Input::touchUp(0, pixels(at)); }
};

TEST_F(TouchTest, EveryPressEndsOnce) {
  struct Case {
    const char* name;
    std::function<void(Node*)> meanwhile;
    std::string calls;  // "+" pressed, "-" released, "c" clicked
  };
  const Case cases[] = {
      {"lifted", [](Node*) {}, "+-c"},
      {"rolled as a thumb does", [](Node*) { move({40, 0}), move({0, 0}); }, "+-c"},
      {"moved away and back", [](Node*) { move({120, 0}), move({0, 0}); }, "+-"},
      {"held until this has had an effect", [](Node* node) { Touch::countAsHold(node); }, "+-"},
      {"hidden", [](Node* node) { node->setActive(false); }, "+-"},
      {"parent hidden", [](Node* node) { node->parent()->setActive(false); }, "+-"},
      {"destroyed", [](Node* node) { destroy(node); }, "+-"},
      {"destroyed at once", [](Node* node) { destroyNow(node->parent()); }, "+-"},
      {"button switched off", [](Node* node) { node->get<Button>()->setEnabled(false); }, "+-"},
      {"covered", [](Node*) { area(nullptr, "ground")->add<Widget>()->setDepth(1); }, "+-"},
  };
  for (const Case& one : cases) {
    SCOPED_TRACE(one.name);
    std::string calls;
    Node* node = area(addChild(nullptr, "parent"), "button");
    node->add<Button>();
    touch(node).press.add([&](Node*, bool pressed) { calls += pressed ? '+' : '-'; });
    touch(node).click.add([&](Node*) { calls += 'c'; });
    down({});
    one.meanwhile(node);
    up({});
    EXPECT_EQ(calls, one.calls);
    pass(32);
    TearDown();
  }
}

TEST_F(TouchTest, AShortMoveIsADragWhereTheAreaCanBeDragged) {
  int taps = 0;
  Node* map = area(nullptr, "map");
  touch(map).drag.add([](Node*, Vec2) {});
  touch(map).click.add([&](Node*) { ++taps; });
  for (const float way : {20.0f, 40.0f}) {
    down({});
    move({way, 0});
    up({way, 0});
    pass(16);
  }
  EXPECT_EQ(taps, 1);
}

// The window doesn't tell when a finger lifts while the game is in the background.
TEST_F(TouchTest, AFingerThatHasLiftedUnseenIsLetGoWhereItWas) {
  std::string calls;
  Node* piece = area(nullptr, "piece");
  touch(piece).press.add([&](Node*, bool pressed) { calls += pressed ? "down " : "up "; });
  touch(piece).drag.add([&](Node*, Vec2) { calls += "drag "; });
  touch(piece).click.add([&](Node*) { calls += "click "; });
  down({});
  down({300, 0});
  up({300, 0});
  EXPECT_EQ(calls, "down up ");
}

TEST_F(TouchTest, AButtonLooksPressedUntilTheActionOfItsClickHasEnded) {
  std::string calls;
  Node* node = area(nullptr, "button");
  touch(node).press.add([&](Node*, bool pressed) { calls += pressed ? "down " : "up "; });
  touch(node).look.add([&](Node*, bool pressed) { calls += pressed ? "dark " : "bright "; });
  touch(node).click.add([&](Node*) { Touch::keepPressed(); });
  const auto click = [&] {
    calls.clear();
    down({}), up({});
  };
  click();
  EXPECT_EQ(calls, "down dark up ");
  Touch::releaseLook();
  EXPECT_EQ(calls, "down dark up bright ");

  click();
  node->setActive(false);
  Touch::releaseLook();
  EXPECT_EQ(calls, "down dark up bright ") << "the button's look ends once, although it was hidden meanwhile";
  node->setActive(true);

  touch(node).click.clear();
  click();
  EXPECT_EQ(calls, "down dark up bright ");
}

// ---- quick taps. They come ten a second, so the sixth one is half a second after the first.

struct QuickTapsTest : TouchTest {
  static constexpr int framesBetweenTaps = 3;
  std::string calls;

  static void tapQuickly(int times) {
    for (int i = 0; i < times; ++i) {
      down({});
      up({});
      pass(framesBetweenTaps);
    }
  }
  // Adds a button that writes its name into `calls` and then does something else.
  Node* button(Node* parent, const std::string& name, const std::function<void(Node*)>& action, Vec2 at = {}) {
    Node* node = area(parent, name.c_str(), at);
    touch(node).click.add([this, name, action](Node* clicked) {
      calls += name + " ";
      action(clicked);
    });
    return node;
  }
};

// The first button is under the finger; then the second one comes there.
TEST_F(QuickTapsTest, PressWhatHasComeUnderTheFingerOnlyAfterHalfASecond) {
  const Vec2 away{0, 300};
  const struct {
    const char* name;
    std::function<void(Node* first)> makeWay;
    int framesLater;  // than the click
  } cases[] = {
      {"another button takes its place", [](Node* first) { first->setActive(false); }, 0},
      {"the reply puts another button there", [](Node* first) { first->setActive(false); }, 1},
      {"another row of buttons slides in", [](Node* first) { first->setActive(false); }, 15},
      {"the next row moves up", [](Node* first) { destroyNow(first); }, 0},
      {"the list scrolls", [=](Node* first) { first->setPosition(away); }, 0},
      {"something opens in front of it", [](Node*) {}, 0},
  };
  for (const auto& one : cases) {
    SCOPED_TRACE(one.name);
    calls.clear();
    Node* second = nullptr;
    const auto swap = [&](Node* first) {
      one.makeWay(first);
      second->setPosition({});
    };
    Node* first = button(nullptr, "first", [&](Node* clicked) {
      if (one.framesLater == 0) swap(clicked);
    });
    second = button(nullptr, "second", [](Node*) {}, away);
    tapQuickly(1);
    pass(one.framesLater);
    if (one.framesLater > 0) {
      swap(first);
      Taps::screenChanged();
    }
    tapQuickly(4);
    EXPECT_EQ(calls, "first ");
    tapQuickly(3);
    EXPECT_EQ(calls.substr(0, 13), "first second ");
    pass(32);
    TearDown();
  }
}

TEST_F(QuickTapsTest, PressWhatAClosedWindowHasCoveredOnlyAfterHalfASecond) {
  button(nullptr, "buy", [](Node*) {});
  button(nullptr, "cancel", [](Node* clicked) { clicked->setActive(false); });
  tapQuickly(5);
  EXPECT_EQ(calls, "cancel ");
  tapQuickly(2);
  EXPECT_EQ(calls.substr(0, 11), "cancel buy ");
}

// Windows can open one after the other with a button at the same place, e.g. after a new level.
TEST_F(QuickTapsTest, PressANewWindowHalfASecondAfterTheTapThatHasOpenedIt) {
  const struct {
    int framesAfterOpening;
    std::string calls;
  } cases[] = {{7, "confirm "}, {10, "confirm next "}};
  for (const auto& one : cases) {
    calls.clear();
    button(nullptr, "confirm", [](Node* clicked) { clicked->setActive(false); });
    tapQuickly(1);
    pass(2);
    button(nullptr, "next", [](Node*) {})->ensure<TouchStop>()->newUntil = Clock::time() + Taps::toSeeWindow;
    Taps::screenChanged();
    pass(one.framesAfterOpening);
    tapQuickly(1);
    EXPECT_EQ(calls, one.calls) << one.framesAfterOpening << " frames later";
    pass(32);
    TearDown();
  }
}

TEST_F(QuickTapsTest, PressTheSameButtonAgainAndAnythingElsewhere) {
  button(nullptr, "more", [](Node*) {});
  button(nullptr, "row", [](Node* clicked) { destroyNow(clicked); }, {0, 200});
  button(nullptr, "next", [](Node*) {}, {200, 200});
  tapQuickly(3);
  for (const Vec2 at : {Vec2{0, 200}, {200, 200}}) {
    down(at);
    up(at);
  }
  EXPECT_EQ(calls, "more more more row next ");
}

// A reply may have changed what the button does, e.g. raised its price or put another row of a list there.
TEST_F(QuickTapsTest, RepeatARequestOnlyAMomentAfterItsReply) {
  Ptr<Node> sign;
  button(nullptr, "give", [&](Node*) {
    sign = addChild(nullptr, "busy sign");
    sign->add<Panel>()->setDepth(9);
    area(sign.get(), "ground", {}, {1600, 900});
  });
  const auto reply = [&] {
    destroyNow(sign.get());
    Taps::screenChanged();
  };
  for (const int tapsUntilReply : {1, 8}) {
    calls.clear();
    tapQuickly(tapsUntilReply);
    reply();
    tapQuickly(2);
    EXPECT_EQ(calls, "give ");
    pass(32);
  }
  tapQuickly(1);
  reply();
  pass(9);
  tapQuickly(1);
  EXPECT_EQ(calls, "give give give ") << "a player who has seen the reply can tap on";
}

// The next row moves up, and its button does the same as the last one or something else.
TEST_F(QuickTapsTest, DeclineSeveralRowsButAgreeOnlyToOneThatWasSeen) {
  const struct {
    std::string series;
    int framesBetween;
    std::string calls;
  } cases[] = {
      {"decline", 9, "next "}, {"decline", 12, "next next "}, {"agree", 12, "next "}, {"agree", 17, "next next "}};
  for (const auto& one : cases) {
    calls.clear();
    Node* next = nullptr;
    const auto makeWay = [&](Node* clicked) {
      destroy(clicked);
      next->setPosition({});
    };
    Node* first = button(nullptr, "next", makeWay);
    next = button(nullptr, "next", [](Node*) {}, {0, 300});
    touch(first).series = "decline";
    touch(next).series = one.series;
    down({}), up({});
    pass(one.framesBetween);
    down({}), up({});
    EXPECT_EQ(calls, one.calls) << one.series << ", " << one.framesBetween << " frames later";
    pass(32);
    TearDown();
  }
}

TEST_F(QuickTapsTest, PressAButtonWhereItWillStand) {
  Node* node = button(nullptr, "late", [](Node*) {}, {0, -300});
  node->get<Collider>()->slide = tween<PositionTween>(node, 0.5f, Vec3());
  tapQuickly(1);
  EXPECT_EQ(calls, "late ");
  pass(16);
  tapQuickly(1);
  EXPECT_EQ(calls, "late late ");
}

TEST_F(QuickTapsTest, ReachWhatIsBehindAWindowAsSoonAsItCloses) {
  button(nullptr, "goods", [](Node*) {});
  button(nullptr, "guest", [](Node*) {}, {400, 0});
  Node* window = addChild(nullptr, "window");
  window->add<Panel>()->setDepth(1);
  area(window, "ground", {}, {1600, 900});
  button(window, "close", [=](Node*) { window->ensure<TouchStop>()->isLeaving = true; });
  tapQuickly(3);
  down({400, 0});
  up({400, 0});
  EXPECT_EQ(calls, "close guest ") << "only a second tap on the cross does nothing";
  pass(16);
  tapQuickly(1);
  EXPECT_EQ(calls, "close guest goods ");
}

TEST_F(TouchTest, TheTopmostAreaIsHit) {
  Node* low = addChild(nullptr, "low");
  low->add<Panel>()->setDepth(1);
  Node* high = addChild(nullptr, "high");
  auto* window = high->add<Panel>();
  window->setDepth(2);
  window->setClipping(true);
  window->setBaseRegion({0, 0, 80, 80});
  Node* below = area(low, "below");
  Node* above = area(high, "above");
  EXPECT_EQ(Touch::at(pixels({0, 0})), above);
  EXPECT_EQ(Touch::at(pixels({45, 0})), below);  // there `above` is clipped by its panel
  EXPECT_EQ(Touch::at(pixels({60, 0})), nullptr);
  Node* child = area(above, "child", {}, {20, 20});
  EXPECT_EQ(Touch::at(pixels({0, 0})), child);
  above->add<Widget>()->setDepth(5);
  EXPECT_EQ(Touch::at(pixels({0, 0})), above);
}

TEST_F(TouchTest, TogglesReportChangesOnlyAfterTheirFirstFrame) {
  std::string calls;
  Toggle* toggles[2];
  for (int i = 0; i < 2; ++i) {
    toggles[i] = area(nullptr, "toggle", {200.0f * float(i), 0})->add<Toggle>();
    toggles[i]->group = 7;
    toggles[i]->change.add([&calls, i] { calls += std::to_string(i) + (Toggle::current()->value() ? "+" : "-"); });
  }
  toggles[0]->setValue(true);
  toggles[1]->setValue(true);  // switches the other toggle off, without a call
  EXPECT_EQ(calls, "");
  Loop::frame();
  EXPECT_EQ(calls, "1+");
  toggles[1]->setValue(true);
  EXPECT_EQ(std::exchange(calls, ""), "1+");
  down({0, 0});
  up({0, 0});
  EXPECT_EQ(calls, "1-0+");
  down({0, 0});  // a tap on the toggle that is on changes nothing
  up({0, 0});
  EXPECT_EQ(calls, "1-0+");
}

// ---- scroll views. The view has 400 x 300, its content 200 x 1000.

struct ScrollTest : TouchTest {
  ScrollView* view = nullptr;
  Node* panel = nullptr;
  void make(int length) {
    panel = addChild(nullptr, "view");
    auto* clip = panel->add<Panel>();
    clip->setClipping(true);
    clip->setBaseRegion({0, 0, 400, 300});
    view = panel->add<ScrollView>();
    view->dragEffect = ScrollView::BRACKWELL;
    view->fixedWhenFits = true;
    Node* content = area(panel, "content", {}, {200, float(length)});
    content->add<Widget>()->setSize(200, length);
    view->reset();
    EXPECT_EQ(content->worldPosition().y, 150 - float(length) / 2);
    Loop::frame();
    start = panel->position().y;
  }
  float start = 0;
  float way() const { return panel->position().y - start; }
  // 0 if the clipped window stayed where it is.
  float clipWay() const { return panel->get<Panel>()->clipOffset().y + panel->position().y; }
};

TEST_F(ScrollTest, FollowsTheFingerAndSpringsBack) {
  make(1000);
  down({0, 0});
  move({0, 200});
  EXPECT_EQ(way(), 200);
  EXPECT_EQ(clipWay(), 0);
  pass(10);  // the finger rests before it lifts, so the list doesn't go on by itself
  up({0, 200});
  pass(30);
  EXPECT_EQ(way(), 200);

  down({0, 0});
  move({0, -200});
  move({0, -300});  // beyond the end the content moves by half as much, times view / screen
  EXPECT_NEAR(way(), -100.0f / 2 * 300 / 900, 0.01f);
  pass(10);
  up({0, -300});
  pass(60);
  EXPECT_EQ(way(), 0);
  EXPECT_EQ(clipWay(), 0);
}

TEST_F(ScrollTest, FollowsAFingerThatComesTooSoonForATap) {
  make(1000);
  int taps = 0;
  touch(panel->child("content")).click.add([&](Node*) { ++taps; });
  for (int i = 0; i < 2; ++i) {
    down({0, 0});
    up({0, 0});
    Taps::screenChanged();
  }
  EXPECT_EQ(taps, 1);
  down({0, 0});
  move({0, 200});
  EXPECT_EQ(way(), 200);
  up({0, 200});
  EXPECT_EQ(taps, 1);
}

TEST_F(ScrollTest, CancelsThePressOfARowOnlyWhenItScrolls) {
  const struct {
    int length;
    Vec2 way;
    bool isTaken;
  } cases[] = {{1000, {0, 40}, true}, {1000, {40, 0}, false}, {1000, {0, 10}, false}, {200, {0, 40}, false}};
  for (const auto& one : cases) {
    make(one.length);
    bool isPressed = false;
    touch(panel->child("content")).press.add([&](Node*, bool pressed) { isPressed = pressed; });
    down({0, 0});
    move(one.way);
    EXPECT_EQ(isPressed, !one.isTaken);
    up(one.way);
    EXPECT_FALSE(isPressed);
    pass(32);
    TearDown();
  }
}

TEST_F(ScrollTest, AnOverlayThatPassesTouchesOnPassesOnlyTaps) {
  make(1000);
  Node* button = area(panel->child("content"), "button");
  button->setWorldPosition({});
  Node* hole = area(nullptr, "hole", {}, {400, 300});
  hole->add<Panel>()->setDepth(1);
  hole->ensure<Widget>()->setTouchContinue(true);
  int taps = 0;
  for (Node* node : {hole, button}) touch(node).click.add([&](Node*) { ++taps; });
  const Vec2 swipe{0, 120}, besideTheButton{60, 0};
  for (const Vec2 to : {swipe, besideTheButton}) {
    down({});
    move(to);
    up(to);
  }
  EXPECT_EQ(way(), 0);
  EXPECT_EQ(taps, 0) << "the overlay is clicked only together with the button below it";
  down({}), up({});
  EXPECT_EQ(taps, 2);
}

// A finger that touches the gap between two rows touches something behind the list, but still scrolls it.
TEST_F(ScrollTest, ScrollsAlsoWhenTheFingerIsBetweenItsRows) {
  const struct {
    const char* name;
    Vec2 at;
    int depth;
    bool isDragged, follows;
  } cases[] = {{"beside a row", {150, 0}, -1, false, true},
               {"beside the list", {250, 0}, -1, false, false},
               {"on something that lies over it", {150, 0}, 1, false, false},
               {"on what is dragged itself", {150, 0}, -1, true, false}};
  for (const auto& one : cases) {
    SCOPED_TRACE(one.name);
    make(1000);
    Node* ground = area(nullptr, "ground", {}, {1600, 900});
    ground->add<Panel>()->setDepth(one.depth);
    if (one.isDragged) touch(ground).drag.add([](Node*, Vec2) {});
    down(one.at);
    move(one.at + Vec2{0, 40});
    up(one.at + Vec2{0, 40});
    EXPECT_EQ(way(), one.follows ? 40 : 0);
    TearDown();
  }
}

TEST_F(ScrollTest, FollowsOneFingerOnly) {
  make(1000);
  down({0, 0});
  move({0, 100});
  Input::touchDown(1, pixels({50, -100}));
  move({0, 110});
  EXPECT_EQ(way(), 110);
  Input::touchMove(1, pixels({50, -60}));
  Input::touchUp(1, pixels({50, -60}));
  move({0, 120});
  EXPECT_EQ(way(), 120);
  up({0, 120});
}

TEST_F(ScrollTest, KeepsScrollingAfterASwipeAndStopsWithinItsContent) {
  make(3000);
  down({0, -100});
  pass(2);
  move({0, 0});
  up({0, 0});
  EXPECT_EQ(way(), 100);
  pass(5);
  EXPECT_GT(way(), 300);
  pass(150);
  const float rest = way();
  EXPECT_LE(rest, 2700);
  pass(5);
  EXPECT_EQ(way(), rest);
}

TEST_F(ScrollTest, ATapThatStopsTheScrollingIsNoClick) {
  make(20000);
  int taps = 0;
  touch(panel->child("content")).click.add([&](Node*) { ++taps; });
  down({0, -100});
  pass(2);
  move({0, 0});
  up({0, 0});
  pass(3);
  for (const int expected : {0, 1}) {  // the first tap only stops the list; the second is a click
    const float before = way();
    down({0, 0});
    pass(2);
    up({0, 0});
    EXPECT_EQ(taps, expected);
    EXPECT_EQ(way(), before);
  }
}

TEST_F(ScrollTest, AShortQuickStrokeScrollsAndIsNoTap) {
  make(3000);
  int taps = 0;
  touch(panel->child("content")).click.add([&](Node*) { ++taps; });
  down({0, 0});
  move({0, 28});
  up({0, 28});
  EXPECT_EQ(taps, 0);
  pass(30);
  EXPECT_GT(way(), 100);
}

TEST_F(ScrollTest, AFlickIsNoTapEvenWhereNothingScrolls) {
  make(200);
  int taps = 0;
  touch(panel->child("content")).click.add([&](Node*) { ++taps; });
  for (const int frames : {3, 6}) {  // the slower one is a thumb that rolls
    down({0, 0});
    pass(frames);
    move({0, 70});
    up({0, 70});
    EXPECT_EQ(taps, frames == 3 ? 0 : 1);
  }
}

TEST_F(ScrollTest, DoesntScrollContentThatFits) {
  make(200);
  down({0, 0});
  move({0, 100});
  EXPECT_EQ(way(), 0);
  up({0, 100});
}

TEST_F(ScrollTest, KeepsItsContentClearOfTheSoftEdges) {
  make(1000);
  panel->get<Panel>()->setSoftness({30, 20});
  view->reset();
  EXPECT_EQ(way(), -20);
  view->scroll(-100);
  EXPECT_EQ(way(), 700 + 20);
}

TEST_F(ScrollTest, CentresContentThatIsShorterThanTheView) {
  make(200);
  view->movement = ScrollView::horizontal;
  view->centredWhenFits = true;
  Node* content = panel->child("content");
  view->reset();
  EXPECT_EQ(content->worldPosition().x, 0);
  content->get<Widget>()->setSize(1000, 200);  // content that is longer than the view is aligned to its start
  view->reset();
  EXPECT_EQ(content->worldPosition().x, 300);
}

TEST_F(TouchTest, AVisibleStageIsTouchedBeforeTheMainView) {
  Node* below = area(nullptr, "main view");
  below->add<Panel>()->setDepth(1000);
  Node* stage = addChild(nullptr, "stage");
  stage->setPosition({5000, 0});
  auto* camera = addChild(stage, "Camera")->add<Camera>();
  camera->stage = true;
  Node* actor = area(stage, "actor", {60, 0});
  Vec2 tappedAt;
  touch(actor).click.add([&](Node*) { tappedAt = Camera::worldAt(Input::pointer()); });
  EXPECT_EQ(Touch::at(pixels({20, 0})), below);  // a camera of depth 0 isn't shown on the screen
  camera->depth = 1;
  down({20, 0}), up({20, 0});
  EXPECT_NEAR(tappedAt.x, 5020, 0.01);
  EXPECT_EQ(Touch::at(pixels({-20, 0})), below);
}

// ---- dragging items and turning pages

struct CarriedCard : DragItem {
  Ptr<Node> surface;
  void droppedOn(Node* on) override { surface = on, DragItem::droppedOn(on); }
};

static ScrollView* strip(ScrollView::Movement movement) {
  Node* node = addChild(nullptr, "view");
  node->add<Panel>()->setClipping(true);  // 300 x 200
  auto* view = node->add<ScrollView>();
  view->movement = movement;
  return view;
}

TEST_F(TouchTest, AnItemIsDraggedOnlyAcrossItsListAndReturnsAfterwards) {
  ScrollView* list = strip(ScrollView::vertical);
  list->restrict = false;
  Node* row = area(list->node.get(), "row");
  auto* card = row->add<CarriedCard>();
  Node* frame = area(nullptr, "frame", {400, 0});
  std::string calls;
  touch(row).press.add([&](Node*, bool pressed) { calls += pressed ? "+" : "-"; });

  down({0, 0});
  move({40, 0});
  move({400, 20});
  EXPECT_EQ(row->worldPosition(), Vec3(400, 20));
  EXPECT_TRUE(row->get<Panel>()->window().right > 450);
  EXPECT_EQ(calls, "+-");
  up({400, 20});
  EXPECT_EQ(card->surface, frame);
  EXPECT_EQ(row->worldPosition(), Vec3());
  EXPECT_FALSE(row->get<Panel>());

  down({0, 0});
  move({0, 40});
  move({400, 40});
  EXPECT_FALSE(card->dragging());
  EXPECT_EQ(list->node->position().y, 40);
  up({400, 40});
}

TEST_F(TouchTest, ADraggedCopyReplacesTheItemAndIsDestroyedAfterwards) {
  Node* shelf = addChild(nullptr, "shelf");
  auto* item = area(shelf, "card", {50, 0})->add<DragItem>();
  item->dragCopy = true;
  down({50, 0}), move({250, 0});
  ASSERT_EQ(shelf->childCount(), 2);
  EXPECT_TRUE(shelf->childAt(1)->get<DragItem>()->isCopy());
  EXPECT_EQ(shelf->childAt(1)->position().x, 250);
  EXPECT_EQ(item->node->position().x, 50);
  up({250, 0});
  EXPECT_EQ(shelf->childCount(), 1);

  item->interactable = false;
  down({50, 0}), move({250, 0});
  EXPECT_EQ(shelf->childCount(), 1);
  up({250, 0});
}

TEST_F(TouchTest, PagesWrapAroundAndStopCentred) {
  for (const std::string names : {"ab", "abc"}) {
    SCOPED_TRACE(names);
    ScrollView* view = strip(ScrollView::horizontal);
    Node* ring = addChild(view->node.get(), "pages");
    auto* centre = ring->add<CentreOnChild>();
    ring->add<WrapContent>()->itemSize = 300;
    for (const char name : names) area(ring, std::string(1, name).c_str(), {float(name), 0}, {300, 200});
    const auto rests = [&] {
      pass(60);
      EXPECT_NEAR(centre->page()->worldPosition().x, 0, 0.01);
      return centre->page()->name;
    };
    const auto pull = [&](float way) {
      down({-way / 2, 0});
      move({way / 2, 0});
      pass(10);
      up({way / 2, 0});
      return rests();
    };
    EXPECT_EQ(rests(), "a");
    EXPECT_EQ(pull(-100), "a");
    EXPECT_EQ(pull(200), names.substr(names.size() - 1));
    EXPECT_EQ(pull(-200), "a");
    down({0, 0});
    pass(1);
    move({-100, 0});
    up({-100, 0});  // a quick, short drag
    EXPECT_EQ(rests(), "b");
    Input::wheel(pixels({}), 1);
    EXPECT_EQ(rests(), "a");
    destroyNow(view->node.get());
  }
}

}  // namespace game
