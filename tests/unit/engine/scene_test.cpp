/*
 * Nodes, component hooks, handlers and routines are driven frame by frame, and the tests check
 * what ran and in which order. Diary components write each hook into one shared list, which a test
 * empties with take() and compares after each step. Loop::frame() is what moves time on, so
 * whatever is deferred, such as onStart, destroy() or a waiting routine, shows up only after a
 * frame. The later tests check that a failure inside a hook, handler or routine ends just that
 * piece of work.
 */
#include <gtest/gtest.h>

#include <optional>

#include "engine/core/log.h"
#include "engine/motion/tween.h"
#include "engine/scene/scene.h"
#include "tests/unit/empty_scene.h"

namespace game {

// Records which of its hooks are called, as "name.hook".
struct Diary : Component {
  // Shared by all diaries, so that the order of hooks across different nodes can be seen.
  static inline std::vector<std::string> lines;
  // Called after the line is recorded, so a hook that fails or destroys its own node still appears
  // in the list.
  std::function<void(const std::string&)> then = [](const std::string&) {};
  void note(const std::string& hook) {
    lines.push_back(node->name + "." + hook);
    then(hook);
  }
  void onCreate() override { note("create"); }
  void onShow() override { note("show"); }
  void onHide() override { note("hide"); }
  void onStart() override { note("start"); }
  void onFrame() override { note("frame"); }
  void onDestroy() override { note("destroy"); }
  static std::vector<std::string> take() { return std::exchange(lines, {}); }
};

using Lines = std::vector<std::string>;

struct SceneTest : EmptyScene {
  void SetUp() override {
    Clock::runWithFrames(1'000'000);
    Loop::frame();
    // The list is static and may still hold lines of an earlier test.
    Diary::take();
  }
  static Diary* diary(Node* parent, const char* name) { return addChild(parent, name)->add<Diary>(); }
};

TEST_F(SceneTest, HooksOfAComponentAreCalledInOrder) {
  Node* hidden = addChild(nullptr, "hidden");
  hidden->setActive(false);
  Diary* a = diary(hidden, "a");
  diary(a->node.get(), "b");
  EXPECT_EQ(Diary::take(), Lines{});
  hidden->setActive(true);
  EXPECT_EQ(Diary::take(), (Lines{"a.create", "a.show", "b.create", "b.show"}));
  Loop::frame();
  EXPECT_EQ(Diary::take(), (Lines{"a.start", "b.start", "a.frame", "b.frame"}));
  a->setEnabled(false);
  Ptr<Node> gone = hidden;
  // destroy() waits for the next frame, so `gone` is still valid here. `a` was hidden when it was
  // disabled and gets no second hide; then all hides come before the first destroy.
  destroy(hidden);
  EXPECT_TRUE(gone);
  EXPECT_EQ(Diary::take(), Lines{"a.hide"});
  Loop::frame();
  EXPECT_EQ(Diary::take(), (Lines{"b.hide", "a.destroy", "b.destroy"}));
  EXPECT_FALSE(gone);
}

TEST_F(SceneTest, HiddenNodesPauseExceptForTweensThatRunWhileHidden) {
  Diary* a = diary(nullptr, "a");
  auto* tween = a->node->add<PositionTween>();
  tween->play();
  a->node->setActive(false);
  // This drops the create and show of the visible moment. No frame has passed yet, so the start is
  // still owed and comes only after the node is shown again.
  Diary::take();
  Loop::frame();
  EXPECT_EQ(tween->progress(), 0);
  tween->whileHidden = true;
  Loop::frame();
  EXPECT_GT(tween->progress(), 0);
  EXPECT_EQ(Diary::take(), Lines{});
  a->node->setActive(true);
  Loop::frame();
  EXPECT_EQ(Diary::take(), (Lines{"a.show", "a.start", "a.frame"}));
}

TEST_F(SceneTest, ANodeMayDestroyItselfAndFormerChildrenSurvive) {
  Diary* a = diary(nullptr, "a");
  Diary* b = diary(a->node.get(), "b");
  Ptr<Node> saved = b->node;
  // The hook goes on after destroying its own node, so the component and this function must
  // outlast the call, although `a->node` is already empty.
  a->then = [&](const std::string& hook) {
    if (hook != "frame") return;
    destroyNow(a->node.get());
    EXPECT_FALSE(a->node);
  };
  b->node->setParent(nullptr);
  Diary::take();
  Loop::frame();
  EXPECT_EQ(Diary::take(), (Lines{"a.start", "b.start", "a.frame", "a.hide", "a.destroy", "b.frame"}));
  EXPECT_TRUE(saved);
}

TEST_F(SceneTest, AHookMayDestroyAgainWhatIsBeingDestroyed) {
  for (const std::string when : {"hide", "destroy"}) {
    Diary* a = diary(nullptr, "a");
    Diary* b = diary(a->node.get(), "b");
    b->then = [&](const std::string& hook) {
      if (hook != when) return;
      destroyNow(b);
      destroyNow(a->node.get());
    };
    Diary::take();
    destroyNow(a->node.get());
    Lines expected{"a.hide", "b.hide", "a.destroy", "b.destroy"};
    // Destroying `b` from its hide hook finishes it at once, while `a` still waits for its own
    // destroy. From the destroy hook, the repeated calls change nothing.
    if (when == "hide") std::swap(expected[2], expected[3]);
    EXPECT_EQ(Diary::take(), expected);
    Loop::frame();
  }
}

TEST_F(SceneTest, AFailingHookDoesntStopTheOthers) {
  Diary* a = diary(nullptr, "a");
  Diary* b = diary(nullptr, "b");
  for (Diary* one : {a, b}) one->then = [](const std::string& hook) { fail(hook + " fails on purpose"); };
  Diary::take();
  Loop::frame();
  Loop::frame();
  EXPECT_EQ(Diary::take(), (Lines{"a.start", "b.start", "a.frame", "b.frame", "a.frame", "b.frame"}));
}

TEST_F(SceneTest, AFailureIsLoggedOnceWithThePathOfItsNode) {
  // Static because the listener isn't removed here and may be called after the test has ended.
  static Lines logged;
  Log::listen([](const std::string& text, const std::string&, Log::Kind kind) {
    if (kind != Log::normal) logged.push_back(text);
  });
  Diary* broken = diary(addChild(nullptr, "shop"), "till");
  broken->then = [](const std::string& hook) {
    if (hook == "frame") fail("jammed");
  };
  Handlers<> ring;
  ring.add(broken->node.get(), [] { fail("no bell"); });
  ring();
  after(broken->node.get(), 0, [] { fail("too late"); });
  // The hook fails in each of the five frames but is logged once. Its entry precedes that of the
  // routine, so hooks run before the delayed call within a frame.
  for (int i = 0; i < 5; ++i) Loop::frame();
  broken->then = [](const std::string&) {};

  ASSERT_EQ(logged.size(), 3u);
  EXPECT_EQ(logged[0], "handler at shop/till: no bell");
  EXPECT_TRUE(logged[1].ends_with(".onFrame at shop/till: jammed")) << logged[1];
  EXPECT_EQ(logged[2], "routine at shop/till: too late");
}

TEST_F(SceneTest, ARemovedHandlerIsNotCalled) {
  struct Listener : Component {
    int calls = 0;
    void onRing() { ++calls; }
  };
  Handlers<> ring;
  std::optional<Listener> listener;
  listener.emplace();
  ring.add(&*listener, &Listener::onRing);
  listener.emplace();  // a new object at the same address
  ring.add(&*listener, &Listener::onRing);
  // The list still holds an entry for the first listener with the same address and method. Removal
  // has to take out the entry of the living object and not stop at the dead one.
  ring.remove(&*listener, &Listener::onRing);
  ring();
  EXPECT_EQ(listener->calls, 0);
}

TEST_F(SceneTest, PositionsFollowTheParentNode) {
  Node* a = addChild(nullptr, "a");
  Node* b = addChild(a, "b");
  b->setPosition({10, 0});
  EXPECT_EQ(Vec2(b->worldPosition()), (Vec2{10, 0}));
  // The local (10, 0) is doubled to (20, 0) and turned by 90 degrees to (0, 20). Setting (0, 40)
  // goes the other way: back to (40, 0), then halved to 20.
  a->setScale(2);
  a->setRotation({0, 0, 90});
  EXPECT_NEAR(b->worldPosition().y, 20, 1e-4);
  b->setWorldPosition({0, 40});
  EXPECT_NEAR(b->position().x, 20, 1e-4);
  a->setParent(b);  // ignored: a node can't become a child of its own child
  EXPECT_EQ(b->parent(), a);
}

static Routine count(int* steps) {
  ++*steps;
  co_await frames(2);
  ++*steps;
  co_await seconds(0.1);
  ++*steps;
  fail("on purpose");
}
static Routine outer(int* steps) {
  try {
    co_await count(steps);
  } catch (const Failure&) {
    *steps += 10;
  }
}

TEST_F(SceneTest, RoutinesWaitWholeFramesAndPassFailuresToTheirCaller) {
  Node* owner = addChild(nullptr, "owner");
  int steps = 0;
  auto running = start(owner, outer(&steps));
  std::vector<int> seen{steps};
  for (int i = 0; i < 8; ++i) {
    Loop::frame();
    seen.push_back(steps);
  }
  // The first step runs inside start(), the second in frame 2. The 0.1 seconds end in frame 6,
  // where the third step and the caught failure come together: 2 + 1 + 10 = 13.
  EXPECT_EQ(seen, (std::vector<int>{1, 1, 2, 2, 2, 2, 13, 13, 13}));
  int more = 0;
  start(owner, outer(&more));
  // Destroying the owner ends the routine at its first wait, so `more` stays at 1.
  destroyNow(owner);
  for (int i = 0; i < 8; ++i) Loop::frame();
  EXPECT_EQ(more, 1);
}

static Routine divide(int* steps, const int* by) {
  {
    // The vector lives across the wait but is destroyed at the end of this block, before the
    // failing line, so ending the routine must not destroy it again.
    const std::vector<int> ended(100, 1);
    co_await frames(1);
    *steps += ended[0];
  }
  *steps += 100 / *by;
}

TEST_F(SceneTest, ANullPointerOrDivisionByZeroEndsARoutine) {
  const int zero = 0;
  for (const int* by : {&zero, static_cast<const int*>(nullptr)}) {
    int steps = 0;
    const auto running = start(addChild(nullptr, "owner"), divide(&steps, by));
    for (int i = 0; i < 4; ++i) Loop::frame();
    EXPECT_EQ(steps, 1);
    EXPECT_FALSE(isRunning(running));
  }
}

int firstOf(const int* row) { return row[0]; }  // to the compiler, it never throws

// `from` chooses the failure: a vector index, an array index, an empty optional or a null pointer
// in a called function. With `place` 5 and three elements, the last addition isn't completed and
// `*steps` stays at 1.
static Routine pick(int* steps, int from, size_t place) {
  const std::vector<int> listed(3, 1);
  const int fixed[3] = {1, 1, 1};
  const std::optional<int> none;
  co_await frames(1);
  ++*steps;
  *steps += from == 0 ? listed[place] : from == 1 ? fixed[place] : from == 2 ? *none : firstOf(nullptr);
}

TEST_F(SceneTest, AWrongIndexEndsARoutine) {
  for (const int from : {0, 1, 2, 3}) {
    int steps = 0;
    const auto running = start(addChild(nullptr, "owner"), pick(&steps, from, 5));
    for (int i = 0; i < 4; ++i) Loop::frame();
    EXPECT_EQ(steps, 1) << "the routine goes on after its failure, " << from;
    EXPECT_FALSE(isRunning(running));
  }
}

}  // namespace game
