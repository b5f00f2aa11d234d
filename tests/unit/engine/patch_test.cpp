/*
 * Script functions replace C++ methods here, and the tests observe them through ordinary C++
 * calls: a script assigns a function to a member of a class, then the C++ side calls the method
 * and compares the result. Inside a patch, `X.original.method` reaches the C++ code behind it. The
 * fixture owns one script state, and disposing it takes its patches out again. The last tests use
 * no script; they check that null pointers, wrong indexes, unknown enumerators and division by
 * zero become failures that can be caught.
 */
#include <gtest/gtest.h>

#include <thread>

#include "engine/scene/node.h"
#include "engine/scene/scene.h"
#include "engine/script/script.h"
#include "engine/tables/method.h"
#include "tests/unit/sample_classes.h"

namespace game {

class PatchTest : public testing::Test {
 protected:
  void SetUp() override {
    // If this one method can't be redirected, the build has no patches to test. The skip leaves
    // out the test's body, but TearDown still runs.
    if (!findClass("Animal")->method("depth")->patch) GTEST_SKIP() << "built without the patch pass";
  }
  // Patches act on classes that all tests share, so they have to be gone before the next test. A
  // second disposal must be allowed, because the first test disposes the state itself.
  void TearDown() override { state->dispose(); }
  void run(const std::string& text) {
    const ScriptResult result = state->run(text);
    EXPECT_TRUE(result.ok) << result.error;
  }
  Ref<ScriptState> state = make<ScriptState>();
  Ref<Cat> cat = make<Cat>();
};

TEST_F(PatchTest, ReplacesAndRestoresMethodsOfAllSignatures) {
  run(R"(
    function Animal:depth(n) return Animal.original.depth(self, n) + 1 end
    function Cat:sum(grid, more) return Cat.original.sum(self, grid, more) * 10 end
    function Cat:greet(other) return Cat.original.greet(self, other) .. '!' end
    function Cat:secrets() return 8 end
    function Cat:family() return {self} end
    function Zoo.welcome(count) return -count end)");
  // Unpatched, depth(n) is n * depth(n - 1) with depth(1) = 1. Here each level gains 1: 2, then 2
  // * 2 + 1 = 5, then 3 * 5 + 1 = 16.
  EXPECT_EQ(cat->depth(3), 3 * (2 * (1 + 1) + 1) + 1);  // the original calls itself, and so the replacement
  EXPECT_EQ(cat->sum({4, 5, 6}, 1), 160);
  EXPECT_EQ(static_cast<Animal&>(*cat).greet("dog"), "meow dog!");
  EXPECT_EQ(cat->secret(), 8);
  EXPECT_EQ(cat->family()[0], cat);
  EXPECT_EQ(Zoo::welcome(3), -3);
  run("Zoo.welcome = nil");
  EXPECT_GT(Zoo::welcome(3), 0);
  state->dispose();
  EXPECT_EQ(cat->depth(3), 6);
}

TEST_F(PatchTest, ReplacesTheOverloadsThatPassTheParametersOfThePatch) {
  const auto fed = [] { return std::array{Zoo::feed({1, 2}, "hay"), Zoo::feed({1, 2}, 5, "hay"), Zoo::feed("hay")}; };
  const std::array before = fed();
  EXPECT_EQ(before, (std::array{5, 10, 4}));
  // A patch of an overloaded function gets every call that passes `portions`, and each only once although one overload
  // calls the other. Arguments that the patch doesn't name are passed on to the original.
  run("function Zoo.feed(portions) calls = #portions; return 100 + Zoo.original.feed(portions) end");
  EXPECT_EQ(fed(), (std::array{105, 110, 104}));
  // A parameter that a call doesn't pass is nil in the patch. Only the middle call has an `extra`,
  // 5; the nil returned for the others becomes 0.
  run("Zoo.feed = nil; function Zoo.feed(portions, extra, food) return extra end");
  EXPECT_EQ(fed(), (std::array{0, 5, 0}));
  run("Zoo.feed = nil; function Zoo.feed(...) return 100 + Zoo.original.feed(...) end");
  EXPECT_EQ(fed(), (std::array{105, 110, 104}));
  run("Zoo.feed = nil");
  EXPECT_EQ(fed(), before);
}

TEST_F(PatchTest, ReplacesAnInheritedMethodForOneClassOnly) {
  const Ref<Animal> dog = make<Dog>(), puppy = make<Puppy>();
  // `Dog.original.depth` reaches the C++ code and not the patch of Animal, so the dog gets 2 * 1
  // and not 2 * 7. Once its own patch is gone, the puppy falls back to that of Dog.
  run(R"(
    function Dog:depth(n) return 2 * Dog.original.depth(self, 1) end
    function Animal:depth(n) return 7 end
    function Puppy:depth(n) return 5 end)");
  EXPECT_EQ(cat->depth(1), 7);
  EXPECT_EQ(dog->depth(1), 2);
  EXPECT_EQ(puppy->depth(1), 5);
  run("Puppy.depth = nil; Animal.depth = nil");
  EXPECT_EQ(cat->depth(1), 1);
  EXPECT_EQ(dog->depth(1), 2);
  EXPECT_EQ(puppy->depth(1), 2);
}

TEST_F(PatchTest, ReplacesAMethodOfAPartInItsOwner) {
  // The C++ method belongs to `cage.lock`, but the patch is written for Cage and gets the whole
  // cage as `self`, so it can read the owner's name.
  run("function Cage:force() return self.name == 'cage' and Cage.original.force(self) end");
  Cage cage;
  EXPECT_TRUE(cage.lock.force());
  cage.name = "vault";
  EXPECT_FALSE(cage.lock.force());
}

TEST_F(PatchTest, ReplacesRoutines) {
  run("function Zoo.count(node) return function() coroutine.yield(); node.tag = 'counted' end end");
  auto* node = addChild(nullptr, "counter");
  start(node, Zoo::count(node));
  Loop::frame();
  EXPECT_EQ(node->tag, "counted");
  destroyNow(node);
}

TEST_F(PatchTest, FailuresOfReplacedGettersCanBeCaught) {
  run("function Cat:secrets() error('on purpose') end");
  std::string caught;
  try {
    cat->secret();
  } catch (const std::exception& failure) {
    caught = failure.what();
  }
  EXPECT_NE(caught.find("chunk:1: on purpose"), std::string::npos);
  run("function Cat:secrets() return 'text' end");
  EXPECT_THROW(cat->secret(), Failure);
}

TEST_F(PatchTest, MayChangeReferenceArgumentsOnlyDuringTheCall) {
  // `kept` outlives the call, while the C++ area behind it needn't, so a later write through it
  // has to be an error.
  run("function Dog:measure(area) Dog.original.measure(self, area); area.height = area.width * 2; kept = area end");
  Area area;
  make<Dog>()->measure(area);
  EXPECT_EQ(area.width, 10);
  EXPECT_EQ(area.height, 20);
  EXPECT_NE(state->run("kept.height = 1").error.find("only lent"), std::string::npos);
}

TEST_F(PatchTest, PassesArgumentsAndResultsOnWithoutCopying) {
  // One wrapper serves 12 functions and counts its calls. The count below is 13 because sign() is
  // called twice.
  run(R"(
    for _, name in ipairs { 'findLeader', 'pack', 'prizes', 'pair', 'badge', 'longer', 'initial', 'sign', 'plots',
                            'stalls', 'choose', 'relieve' } do
      Zoo[name] = function(...) calls = (calls or 0) + 1; return Zoo.original[name](...) end
    end)");
  Animal::leader = cat;
  Ref<Animal> found;
  int tries = 0;
  Zoo::findLeader(found, tries);
  EXPECT_EQ(found, cat);
  EXPECT_EQ(tries, 1);
  auto gift = std::make_unique<int>(5);
  const int* inside = gift.get();
  EXPECT_EQ(Zoo::pack(std::move(gift)).get(), inside);
  EXPECT_EQ(Zoo::prizes({7, {}}), (std::vector<std::optional<int>>{7, {}}));
  EXPECT_EQ(Zoo::pair({cat, nullptr})[0], cat);
  EXPECT_EQ(Zoo::badge(7).number, 7);
  const std::string a = "a lion", b = "a hippopotamus";
  EXPECT_EQ(&Zoo::longer(a, b), &b);
  EXPECT_EQ(Zoo::initial(a).data(), a.data());
  EXPECT_STREQ(Zoo::sign("open"), "open");
  EXPECT_EQ(Zoo::sign(nullptr), nullptr);
  const std::vector<Area> plots(2);
  EXPECT_EQ(&Zoo::plots(plots), &plots);
  EXPECT_EQ(Zoo::stalls(plots[1])[0].plot, &plots[1]);
  EXPECT_EQ(Zoo::choose(plots[1])[0], &plots[1]);
  int place = 0;
  auto& keeper = reinterpret_cast<Keeper&>(place);
  EXPECT_EQ(&Zoo::relieve(keeper), &keeper);
  EXPECT_EQ(state->run("return calls").value().number(), 13);

  const auto* stubs = &Ticket::sold();  // its type is private to the class Ticket
  // `calls` still stands at 13, and the patch sets it to 0 only when it runs, so the 0 below
  // proves that the call went through the script.
  run("function Ticket.stubs() calls = 0; return Ticket.original.stubs() end");
  EXPECT_EQ(&Ticket::sold(), stubs);
  EXPECT_EQ(state->run("return calls").value().number(), 0);

  // This text is joined at run time and no script variable holds it, so something else has to keep
  // its characters for the C++ caller through the two collections.
  run("function Zoo.sign() return 'closed ' .. 7 end; function Zoo.badge() end");
  const char* sign = Zoo::sign("open");
  run("collectgarbage(); collectgarbage()");
  EXPECT_STREQ(sign, "closed 7");
  EXPECT_THROW(Zoo::badge(7), Failure);
}

TEST_F(PatchTest, OtherThreadsRunTheOriginal) {
  run("function Animal:depth(n) return -1 end");
  int there = 0;
  std::thread([&] { there = cat->depth(4); }).join();
  EXPECT_EQ(there, 24);
  EXPECT_EQ(cat->depth(4), -1);
}

TEST_F(PatchTest, UsesTheNewestPatchUntilItsStateIsDisposed) {
  run("function Zoo.welcome() return 1 end");
  auto other = make<ScriptState>();
  ASSERT_TRUE(other->run("function Zoo.welcome() return 2 end").ok);
  EXPECT_EQ(Zoo::welcome(0), 2);
  // Disposing the newest patch has to uncover the one beneath it, not the original.
  other->dispose();
  EXPECT_EQ(Zoo::welcome(0), 1);
}

TEST_F(PatchTest, RefusesWhatCantBeReplaced) {
  const ScriptResult engine = state->run("function Node:path() end");
  EXPECT_NE(engine.error.find("can't be replaced"), std::string::npos) << engine.error;
}

TEST_F(PatchTest, ANullPointerIsAFailure) {
  // A bare node has neither a component nor a parent, so both lambdas go through a null pointer;
  // guarded() returns false when its function fails.
  const Node node;
  EXPECT_FALSE(guarded("a method", [&] { node.get<Component>()->setEnabled(false); }));
  EXPECT_FALSE(guarded("a field", [&] { node.parent()->layer = 1; }));
}

TEST_F(PatchTest, AWrongIndexIsAFailure) {
  const auto dog = make<Dog>();
  // A dog has two meals, so 2 is the first index past the end.
  EXPECT_THROW(dog->meal(2), Failure);
  dog->holes.clear();
  EXPECT_THROW(dog->newestHole(), Failure);
}

TEST_F(PatchTest, AnUnknownEnumeratorIsAFailure) {
  cat->mood = Mood(7);
  EXPECT_THROW(cat->appetite(), Failure);
}

TEST_F(PatchTest, DivisionByZeroIsAFailure) {
  EXPECT_THROW(cat->share(0), Failure);
  EXPECT_EQ(cat->share(2), 3);
}

}  // namespace game
