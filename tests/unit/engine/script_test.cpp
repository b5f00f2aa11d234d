/*
 * Lua scripts use the C++ sample classes through one script state, and the tests compare both
 * sides: what a script reads, writes and calls, and what the C++ objects hold afterwards. A test
 * usually puts an object into a global with set(), runs a chunk, then checks the fields in C++ or
 * asks for an expression with evaluate(). Objects, lists and structs reach scripts as references,
 * whereas vectors such as `spot` are copied. Two tables of failing chunks pin down the error
 * texts. Further tests cover functions passed both ways, the lifetime of objects, coroutines and
 * disposal.
 */
#include "engine/script/script.h"

#include <gtest/gtest.h>

#include "engine/scene/scene.h"
#include "engine/touch/collider.h"
#include "tests/unit/sample_classes.h"

namespace game {

class ScriptTest : public testing::Test {
 protected:
  // Returns the value of an expression as text, or the error.
  std::string evaluate(const std::string& expression) {
    // The Lua tostring() runs inside the chunk, so nil, booleans and numbers can all be compared
    // as text; a float keeps its fraction, as in "6.0".
    const ScriptResult result = state->run("return tostring(" + expression + ")");
    return result.ok ? result.value().text() : result.error;
  }
  void run(const std::string& text) {
    const ScriptResult result = state->run(text);
    EXPECT_TRUE(result.ok) << result.error;
  }
  // Each test gets a fresh state and so fresh script globals, but static C++ members such as
  // Zoo::visitors keep what earlier tests wrote.
  Ref<ScriptState> state = make<ScriptState>();
};

TEST_F(ScriptTest, ReachesFieldsMethodsAndClasses) {
  Ref<Cat> cat = make<Cat>();
  Animal::leader = cat;
  Zoo::visitors = 5;
  state->set("cat", cat);
  // The numbers follow from the setup. An age of 7 makes older(2) 5, and with 5 visitors
  // welcome(2) has to be 9 to give 14. The three ranks are 4, 5 and 0, joined as text. find(1)
  // takes the int overload, but 1 << 31 is 2147483648, which doesn't fit an int, so the overload
  // for long is chosen.
  const std::vector<std::array<std::string, 2>> cases = {
      {"cat.age", "7"},
      {"cat:older(2)", "5"},  // calls the base class's method, which uses its own `age`
      {"cat:greet('dog')", "meow dog"},
      {"cat.spot.x + cat:move({2, 3}, 2).y", "6.0"},
      {"cat:sum({}, 4)", "10"},
      {"cat:find(1)", "id"},
      {"cat:find_long(1)", "uid"},
      {"cat:secrets()", "9"},
      {"cat:say() .. cat:say('x') .. cat:say('x', 3)", "purr2x2x3"},
      {"Animal.leader == cat", "true"},
      {"Animal.kLegs", "4"},
      {"Mood.hungry", "300"},
      {"Zoo.welcome(2) + Zoo.visitors", "14"},
      {"Zoo.getInstance():welcome(1)", "8"},
      {"Animal.rank(40) .. cat:rank(50) .. cat:rank()", "450"},
      {"cat:find(1 << 31)", "uid"},
      {"Animal.sounds[2]", "roar"},
      {"Zoo.nameOf(Ticket)", "Ticket"},
      {"Zoo.star", "nil"},
      {"Zoo.kindOf(Cat) == Animal", "true"},
      {"cat:owner()", "nil"},
      {"unicorn", "nil"},
  };
  for (const auto& [expression, wanted] : cases) EXPECT_EQ(evaluate(expression), wanted) << expression;
  // Assignments convert as arguments do: the name of an enumerator becomes its value, and a table
  // becomes a vector.
  run("cat.mood = 'hungry'; cat.spot = {x = 5}; cat.prey = Animal(); cat.prey.name = 'mouse'; Zoo.visitors = 1");
  run("Zoo.star = Dog");
  EXPECT_EQ(evaluate("cat:hunts(cat.prey)"), "true");
  EXPECT_EQ(cat->mood, Mood::hungry);
  EXPECT_EQ(cat->spot.x, 5);
  EXPECT_EQ(cat->prey->name, "mouse");
  EXPECT_EQ(Zoo::visitors, 1);
  EXPECT_EQ(Zoo::star, &classOf<Dog>());
}

TEST_F(ScriptTest, CreatesRecordsWithConstructorArguments) {
  EXPECT_EQ(evaluate("Parrot('hello', 4).age + Parrot('hello').age"), "24");
  EXPECT_EQ(evaluate("Parrot(Parrot('hello')).name"), "hello");
  EXPECT_FALSE(state->run("Parrot()").ok);
  EXPECT_FALSE(state->run("Cat('hello')").ok);  // an argument that no constructor takes is an error
  EXPECT_EQ(evaluate("Cat(5, Parrot('mouse')).prey.name"), "mouse");
}

TEST_F(ScriptTest, CreatesObjectsOfPlainClasses) {
  // Three results joined as text: 8, 3 and 3. The sum in the next check prints as 7.0 because a
  // float takes part in 2 + 5.
  EXPECT_EQ(evaluate("Ticket():price() .. Ticket(6, true):price() .. Ticket(6, true):delete()"), "833");
  EXPECT_EQ(evaluate("Spot(1, 2).y + Area(5).width"), "7.0");
  EXPECT_NE(evaluate("Ticket('free')").find("takes up to 0"), std::string::npos);
}

TEST_F(ScriptTest, ReachesASecondBaseClassWhoseFieldsAreNeverSent) {
  Ref<Dog> dog = make<Dog>();
  state->set("dog", dog);
  EXPECT_EQ(evaluate("dog.bells + dog:ring() + dog:ring(10)"), "15");
  EXPECT_EQ(evaluate("Dog.sell(3) + Dog.sold"), "10");
  run("dog.bells = 7");
  EXPECT_EQ(dog->bells, 7);
  // Scripts can read and write `bells`, yet the class's own list of fields doesn't contain it.
  EXPECT_FALSE(classOf<Dog>().field("bells"));
}

TEST_F(ScriptTest, FindsTheMembersOfAPartInItsOwner) {
  auto cage = std::make_unique<Cage>();
  state->set("cage", cage.get());
  EXPECT_EQ(evaluate("Cage.keys + cage.bolts"), "3");
  // The calls depend on their order: force() finds one bolt and leaves none. Scripts name only the
  // cage, while the bolts are in `cage->lock`.
  EXPECT_EQ(evaluate("cage:open()"), "false");  // with the default argument
  EXPECT_EQ(evaluate("cage.bolts"), "1");
  EXPECT_EQ(evaluate("cage:force()"), "true");
  EXPECT_EQ(cage->lock.bolts, 0);
}

TEST_F(ScriptTest, WritesIntoStructsAndArraysInPlace) {
  Ref<Dog> dog = make<Dog>();
  state->set("dog", dog);
  // The steps 3, 1, 2 are joined to "312", followed by their count, 3, and the weight 0.5.
  EXPECT_EQ(evaluate("table.concat(Dog.steps) .. #Dog.steps .. Dog.weights[1]"), "31230.5");
  // Indexes count from 1 in scripts, so `Dog.walks[2][1]` is `walks[1][0]` in C++. `first` and
  // `newest` are taken before 100 additions make the list move its elements, so they can't be
  // plain addresses: the later writes have to land in the list as it is then.
  run(R"(
    dog.basket.width = 5
    dog.meals = {1, 2}
    dog.meals[2] = 9
    Dog.walks[2][1] = 4
    local first, newest = dog.holes[1], dog:newestHole()
    for i = 1, 100 do dog.holes:add({}) end  -- they move
    first.depth = 8
    newest.depth = 6
    local spot = dog.spot
    spot.x = 3)");
  EXPECT_EQ(dog->basket.width, 5);
  EXPECT_EQ(dog->meals[0], 1);
  EXPECT_EQ(dog->meals[1], 9);
  EXPECT_EQ(Dog::walks[1][0], 4);
  EXPECT_EQ(dog->holes[0].depth, 8);
  EXPECT_EQ(dog->holes[100].depth, 6);
  EXPECT_EQ(dog->spot.x, 0);  // scripts get a copy of a vector, so changing it leaves the object as it is

  // If the first dog had been freed, one of the nine later ones could take its memory, and its
  // height would show up in `basket`.
  run("basket = Dog().basket; collectgarbage(); for i = 1, 9 do Dog().basket.height = i end");
  EXPECT_EQ(evaluate("basket.height"), "2");  // a reference to a member keeps the whole object alive
}

TEST_F(ScriptTest, ReadsAndWritesMaps) {
  // A std::map is walked in the order of its keys, so the joined text is certain: "ape4owl1" from
  // pairs, then "apeowl" from the callback. Assigning nil removes an entry, as in a Lua table.
  run(R"(
    assert(Zoo.cages.lion == 3 and Zoo.cages.unicorn == nil and #Zoo.allCages() == 2)
    Zoo.cages.lion, Zoo.cages.ape = nil, 4
    local seen = ''
    for name, count in pairs(Zoo.cages) do seen = seen .. name .. count end
    Zoo.forEachCage(function(name) seen = seen .. name end)
    assert(seen == 'ape4owl1apeowl', seen))");
  EXPECT_EQ(Zoo::cages, (std::map<std::string, int>{{"ape", 4}, {"owl", 1}}));
  // allCages() gives read-only access to the map, so the same assignment that works on `Zoo.cages`
  // has to fail.
  EXPECT_NE(evaluate("(function() Zoo.allCages().ape = 1 end)()").find("is constant"), std::string::npos);
  run("Zoo.cages = {lion = 3, owl = 1}");
  EXPECT_EQ(Zoo::cages.at("lion"), 3);
}

TEST_F(ScriptTest, SharesListsWithTheGame) {
  Ref<Cat> cat = make<Cat>();
  state->set("cat", cat);
  // `family` is the cat's own list and not a copy, so its changes show in `cat.kittens`. After the
  // three calls it holds the cat, the new kitten and nil; with the nil removed, ipairs adds 1 + 2
  // = 3.
  run(R"(
    local family = cat:family()
    family:add(Cat()); family:insert(1, cat); family:add(nil)
    assert(#cat.kittens == 3 and family[1] == cat and family[3] == nil and family:indexOf(cat) == 1)
    cat.kittens:removeAt(3)
    local n = 0
    for i, kitten in ipairs(family) do n = n + i end
    assert(n == 3)
    cat.naps = {true, false, true})");
  EXPECT_EQ(cat->kittens.size(), 2);
  EXPECT_EQ(cat->naps.size(), 3);
  EXPECT_TRUE(cat->naps[2]);
  EXPECT_FALSE(cat->naps[1]);
  cat->kittens.clear();  // or the cat would hold a reference to itself and never be freed
}

TEST_F(ScriptTest, PassesFunctionsToTheGameAndCallsItsFunctions) {
  Ref<Cat> cat = make<Cat>();
  auto cage = std::make_unique<Cage>();
  state->set("cat", cat);
  state->set("cage", cage.get());
  run(R"(
    cat.trick = function(n) return n * 2 end
    assert(cat.trick(4) == 8)
    cage.opened:add(function(who, n) seen = who.name .. n end))");
  EXPECT_EQ(cat->trick(21), 42);
  cage->opened(cage.get(), 3);
  EXPECT_EQ(evaluate("seen"), "cage3");
  run("cat.trick = function() return 'text' end");
  // The script function itself succeeds; the failure comes from turning its text into the number
  // that the C++ caller expects.
  EXPECT_THROW(cat->trick(1), Failure);

  // The destructor is called by hand and a new object is built in its place, so the unique_ptr
  // still owns a living cage. The script's old `cage` must not be mistaken for the new one just
  // because the addresses are equal.
  cage->~Cage();
  new (cage.get()) Cage;  // a new object at the same address
  state->set("another", cage.get());
  EXPECT_EQ(evaluate("cage == another"), "false");
  run("row = another:row()");
  // This ends the second cage. `row` came from it, so its elements have to be reported as gone as
  // well, not only the variable that named the cage.
  cage.reset();
  EXPECT_EQ(evaluate("alive(cage)"), "false");
  for (const char* gone : {"cage.name", "row[1].name"})
    EXPECT_NE(evaluate(gone).find("this Cage is gone"), std::string::npos) << gone;
  // `cat->trick` still holds a function of this state, and calling it after the disposal has to
  // throw.
  state->dispose();
  EXPECT_THROW(cat->trick(1), Failure);
}

TEST_F(ScriptTest, CallsHandlersAlthoughAnEarlierOneHasDestroyedTheSender) {
  const auto cage = std::make_unique<Cage>();
  state->set("cage", cage.get());
  // pcall returns its success first, so `read` becomes false when reading the name fails. The
  // handler itself still runs to its end and can report all three values.
  run("cage.opened:add(function(who, n) seen, lives, read = n, alive(who), pcall(function() return who.name end) end)");
  // The cage now counts as gone for those who point to it, although the object is still there to
  // call the handlers.
  cage->invalidatePtrs();
  cage->opened(cage.get(), 3);
  EXPECT_EQ(evaluate("seen"), "3");
  EXPECT_EQ(evaluate("lives"), "false");
  EXPECT_EQ(evaluate("read"), "false");
}

TEST_F(ScriptTest, ReportsTheLineAndReasonOfAnError) {
  // Each chunk is paired with a piece of its error text. The line break in the first one shows
  // that the second line is reported. Both failures of `meals` come from its fixed size of two:
  // index 3 is past the end, and a list of one is too short. The hole in `dog.holes` is looked up
  // again when it is written, so the cleared list gives an index error.
  const std::vector<std::array<std::string, 2>> cases = {
      {"local c = Cat()\nc.aeg = 3", "chunk:2: Cat has no aeg"},
      {"Cat():older(1 << 31)", "takes (int)"},
      {"Cat().age = 1 << 31; Animal().age = 1 << 31", "expected int"},
      {"Cat.older(Ticket(), 3)", "needs a Animal before the colon, got Ticket"},
      {"Cat():older('x')", "Cat.older takes (int), got (string)"},
      {"Cat().older(3)", "colon"},
      {"Cat().kittens = {Cat(), Animal()}", "expected Ref<Cat>, got Animal"},
      {"local function inner() error('deep') end\ninner()", "in local 'inner'"},
      {"local co = coroutine.create(function() error('lost') end)\ncoroutine.resume(co)", "lost"},
      {"Dog.steps[1] = 0", "is constant"},
      {"Dog.weights[1] = 0", "is constant"},
      {"Dog.yards[1].width = 0", "is constant"},
      {"Dog():measure(Dog.yards[1])", "is constant"},
      {"Pixels(2, 2).width = 1000", "Pixels.width is constant"},
      {"Pixels(2, 2).data:clear()", "is constant"},
      {"encodePng({width = 1000})", "Pixels.width is constant"},
      {"Dog():measure(Ticket())", "takes (Area &)"},
      {"Zoo.price(Ticket)", "takes (const Ticket &)"},
      {"Dog().meals[3] = 0", "is fixed"},
      {"Dog().meals = {1}", "has 2 elements"},
      {"local dog = Dog(); local hole = dog.holes[1]; dog.holes:clear(); hole.depth = 1", "index"},
      {"x = = 3", "chunk:1:"},
      {"dofile('x')", "dofile"},
      {"load('\\27Lua')()", ""},
  };
  // All chunks run in the same state, so each one also shows that the failure before it left the
  // state usable.
  for (const auto& [text, wanted] : cases) {
    const ScriptResult result = state->run(text);
    EXPECT_FALSE(result.ok) << text;
    EXPECT_NE(result.error.find(wanted), std::string::npos) << text << "\n" << result.error;
  }
  EXPECT_EQ(evaluate("1 + 1"), "2");  // the errors have left nothing on the script's stack
}

// Servers send scripts, so whatever a script sets or calls may spoil the game, but no memory.
TEST_F(ScriptTest, CannotDamageMemory) {
  auto* node = addChild(nullptr, "walker");
  state->set("node", node);
  // These chunks share one state and one node. What one of them leaves behind, such as a patch or
  // a child of the node, is there for the next, so their order matters when one is added. The case
  // that reads `node:children()[1]` expects the child it has just added in the first place.
  const std::vector<std::array<std::string, 2>> cases = {
      {"Pixels(-1, -1)", "index -1"},
      {"Pixels(2, 2):at(5, 5).r = 1", "isn't there"},
      {"Ticket():new(6, true)", "has no new"},
      {"Zoo.freeTicket:delete()", "is constant"},
      {"function Ticket:price() self.price_ = 1 end Zoo.freeTicket:price()", "is constant"},
      {"ByteSource.over('a text that the script may drop')", "nil value (global 'ByteSource')"},
      {"TableColumns(PomItem, 'uid')", "nil value (global 'TableColumns')"},
      {"work(function() end)", "nil value (global 'work')"},
      {"Sight()", "can't make a Sight"},
      {"getmetatable(Cat()).__index(Dog(), 'name')", "index a boolean"},
      {"getmetatable(_G).__index(1, 'Cat')", "index a boolean"},
      {"Dog().holes:__gc()", "has no __gc"},
      {"setmetatable({}, {__gc = print})", "finalizers"},
      {"stop(Record())", "stop takes"},
      {"RunningRoutine()", "can't make a RunningRoutine"},
      {"function JavaReader.notAttached() end", "can't be replaced"},
      {"function ByteArray:size() return 1 << 30 end ByteArray({1}):readInt()", "index 3"},
      {"sceneRoot():setParent(newTemplate('top'))", "has no parent"},
      {"addChild(node, 'lost'):invalidatePtrs(); return node:children()[1].name", "Node is gone"},
      {"callMethod(node:add(UIDovPlayer), 'setBoxCollider', node)", "an event can't give"},
      {"callMethod(node:add(Camera), 'setCurrent', node)", "has no method setCurrent"},
      {"TouchPoint()", "can't make a TouchPoint"},
      {"scoreInLine(RankKind())", "can't keep"},
      {"Cat().holders_ = 0", "has no holders_"},
      {"Zoo.star = Cat()", "expected const Class*, got Cat"},
      {"Cat():freeRecord()", "has no freeRecord"},
      {"node:get(Collider).node = nil", "is constant"},
      {"node:attach(node:get(Collider))", "has a node"},
      {"local routine = Zoo.count(node); start(node, routine); start(node, routine)", "runs already"},
      {"PomItem():takeOver(UserStaff())", "of its class"},
      {"Loop.frame()", "inside a frame"},
  };
  // Has to come before the loop, because two of the cases fetch this collider from the node.
  node->add<Collider>();
  for (const auto& [text, wanted] : cases) {
    const ScriptResult result = state->run(text);
    EXPECT_NE(result.error.find(wanted), std::string::npos) << text << "\n" << result.error;
  }
  destroyNow(node);
  Loop::frame();
  // The callback removes an element during the walk. With depths of 1, 2 and 4, the sum tells
  // which hole was missed: 7 means all three were counted, while 6, 5 or 3 would each lack one.
  run("dog = Dog(); dog.holes = {{depth = 1}, {depth = 2}, {depth = 4}}");
  // The game goes on walking the old list.
  EXPECT_EQ(evaluate("dog:dig(function() dog.holes:removeAt(1) end)"), "7");
}

TEST_F(ScriptTest, StartsItsOwnRoutinesAndThoseOfTheGame) {
  auto* node = addChild(nullptr, "walker");
  state->set("node", node);
  run(R"(
    steps = 0
    start(node, function() steps = 1; coroutine.yield(); steps = 2; coroutine.yield(0.1); steps = 3 end)
    start(node, Zoo.count(node)))");
  // start() runs a routine at once up to its first yield, so the first step is done before any
  // frame. One frame later both routines have gone on: `steps` is 2 and the tag is "1".
  EXPECT_EQ(evaluate("steps"), "1");
  Loop::frame();
  EXPECT_EQ(evaluate("steps .. node.tag"), "21");
  // The routine belongs to the node and ends with it, so its third step isn't reached.
  destroyNow(node);
  Loop::frame();
  EXPECT_EQ(evaluate("steps"), "2");
}

TEST_F(ScriptTest, ResumesAScriptAfterEachYield) {
  auto thread =
      state->load("local x = ...; local y = coroutine.yield(x + 1); return y * 2").value().function()->begin();
  // The first step passes 4 as the chunk's argument and gets back the yielded 4 + 1. The second
  // passes 10 as the result of the yield, so the chunk returns 10 * 2 and ends.
  EXPECT_EQ(thread->step({4}).value().number(), 5);
  EXPECT_FALSE(thread->ended());
  EXPECT_EQ(thread->step({10}).value().number(), 20);
  EXPECT_TRUE(thread->ended());
}

TEST_F(ScriptTest, MayBeDisposedByItself) {
  // The function disposes the state while a script of that state is calling it. The running chunk
  // still has to finish and join its text; only the next run is refused.
  state->define("stop", [this](const ScriptValues&) {
    state->dispose();
    return ScriptValues{"stopped"};
  });
  EXPECT_EQ(state->run("return stop() .. '!'").value().text(), "stopped!");
  EXPECT_FALSE(state->run("return 1").ok);
}

}  // namespace game
