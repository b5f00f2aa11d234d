// Features of the game that patch scripts rely on.
#include <gtest/gtest.h>

#include <set>

#include "defs/rows/kitchen.h"
#include "defs/server_time.h"
#include "engine/script/script.h"
#include "engine/tables/method.h"
#include "restaurant/grid/pmap.h"
#include "tests/unit/empty_tables.h"

namespace game {

class ScriptReach : public LeavesTablesEmpty {
 protected:
  void SetUp() override { loadAllTables(Files::packaged); }
  void TearDown() override { state->dispose(); }  // which also removes its patches
  // A failed assert in the Lua text makes the result not ok, which fails the test with its
  // message.
  void run(const std::string& text) {
    const ScriptResult result = state->run(text);
    EXPECT_TRUE(result.ok) << result.error;
  }
  Ref<ScriptState> state = make<ScriptState>();
};

TEST_F(ScriptReach, ScriptsReachRecordsConstantsAndTheGrid) {
  const CellData before = PMap::dataArray(9, 30);
  run(R"(
    local girl = UserStaff()
    girl.star = 4
    assert(girl:getStar() == 4 and girl.energy == 0 and #GameData().goods == 0)
    assert(#Role.fxrotx == 8 and Role.fxrotx[3] == 1 and Role.fxrotx[4] == 0)
    PMap.dataArray(9, 30).zhi = 77)");
  // Scripts get the grid's own cell, not a copy, so the 77 is seen here. exchange reads it and
  // puts the old cell back for later tests.
  EXPECT_EQ(std::exchange(PMap::dataArray(9, 30), before).zhi, 77);
}

TEST_F(ScriptReach, AButtonsTextMayBeNil) {
  run(R"(
    local question = TipPoolDat()
    question.confirmText = '去'
    assert(question.confirmText == '去' and question.centleText == nil)
    question.centleText = ''
    assert(question.centleText == ''))");
}

TEST_F(ScriptReach, TablesLoadOneByOneAndWithTheirPatches) {
  const int dishes = MenuDef::datas.size();
  // Loading a single table after clearing it must give the same number of rows again.
  run("MenuDef.datas:clear(); MenuDef.load()");
  EXPECT_EQ(MenuDef::datas.size(), dishes);

  // Three kinds of patches: one extends the original, one takes over the reader and one fails. Lua
  // counts from 1, so datas[1] is datas[0] below. The reader arrives untouched, as available()
  // equals the size of the whole file.
  run(R"(
    function MenuDef.load() MenuDef.original.load(); MenuDef.datas[1].Name = 'mended' end
    function RecipeDef.load_JavaReader(din) size = din:available() end
    function Explore.load() error('slip') end)");
  loadAllTables(Files::packaged);
  EXPECT_EQ(MenuDef::datas[0]->Name, "mended");  // this handler still runs although the other one has failed
  EXPECT_EQ(state->run("return size").value().number(), Files::size(Files::packaged + "def/Recipe.bin"));

  // Disposing of the state takes its patches away, so the next load restores the packaged names.
  state->dispose();
  loadAllTables(Files::packaged);
  EXPECT_NE(MenuDef::datas[0]->Name, "mended");
}

TEST_F(ScriptReach, APatchedClockAppliesToAllCallers) {
  if (!findClass("ServerTime")->method("now")->patch) GTEST_SKIP() << "built without the patch pass";
  run("function UserBean.getCurrTimeMM() return 1234 end");
  EXPECT_EQ(ServerTime::now(), 1234);
  // `original` still reaches the method beneath the patch, and assigning nil removes the patch.
  run("assert(UserBean.original.getCurrTimeMM() > 1234); UserBean.getCurrTimeMM = nil");
  EXPECT_GT(ServerTime::now(), 1234);
}

TEST_F(ScriptReach, AnAliasReachesTheSameMember) {
  // Two names lead to one field, so a single call shows in both. newObject returns the shared
  // template itself, not a new record. Next(5, 6) can only be 5, as the upper bound is excluded.
  run(R"(
    local host = UserBean(GameData())
    host:fuckStaff()
    assert(host.helpedStaff == 1 and host.fuckedStaff == 1)
    assert(VersionManager.root == PellixStatic.mainResourcePath and PellixStatic.get_AnySDK_Channel() == 'AS')
    assert(FollowResponse.newObject(4, 1000, 7) == FollowResponse.template and FollowResponse.template.followCount == 7)
    assert(CTTools.rd:Next(5, 6) == 5 and CTTools.h2x(255, 16) == 'FF'))");
  if (!findClass("ServerTime")->method("now")->patch) GTEST_SKIP() << "built without the patch pass";
  // A patch under one name must also catch calls made under the other: helpStaff runs the patched
  // method, which sets 9. X2X gets 12 from the patched x2h and writes it in base 10 as '12'.
  run(R"(
    local host = UserBean(GameData())
    function UserBean:fuckStaff() self.fuckedStaff = 9 end
    function CTTools.x2h() return 12 end
    function PellixStatic.get_AnySDK_Channel() return 'XY' end
    host:helpStaff()
    assert(host.helpedStaff == 9 and AnyConvert.X2X('1', 10, 10) == '12' and PellixStatic.AnySDK_Channel() == 'XY'))");
}

TEST_F(ScriptReach, ExtraInformationIsAMap) {
  // The text and the map show the same pairs, so what is appended or removed through a method must
  // appear in both.
  run(R"(
    for _, record in ipairs { Mail(), X11309Response(), UserStaff() } do
      record:setExtraInfo('b=1;a=2;')
      assert(record.extraInfos.a == '2')
      record:appendExtraInfo('c', '3')
      record:removeExtraInfo('b')
      assert(record:getExtraInfo() == 'a=2;c=3;' and record.extraInfos.b == nil)
    end)");
}

// Every method that scripts can call can also be replaced, except in the engine's classes, which have no patch points.
TEST_F(ScriptReach, EveryMethodCanBeReplaced) {
  // Filled completely before the second loop reads them. `replaceable` holds both "Class.method"
  // and "Class", so that classes without a patch point are passed over below. `ofPlainClasses`
  // exempts by the method's name alone, whatever the class.
  std::set<std::string> replaceable, ofPlainClasses = {"new", "operator()"}, refused;
  for (const Class* type : allClasses())
    for (const Method& method : type->methods)
      if (method.patch && method.shape) {
        replaceable.insert(type->name + ("." + std::string(method.name)));
        replaceable.insert(type->name);
        // Methods inherited from a second base class are replaced there.
        if (!type->base && !type->makeRecord) ofPlainClasses.insert(method.name);
      }
  for (const Class* type : allClasses())
    for (const Method& method : type->methods) {
      const std::string name = type->name + ("." + std::string(method.name));
      const bool isMet = method.isPublic && method.callable() && replaceable.contains(type->name);
      if (isMet && !replaceable.contains(name) && !ofPlainClasses.contains(method.name)) refused.insert(name);
    }
  std::erase_if(refused,
                [](auto& name) { return name.starts_with("game."); });  // the engine's functions are among these
  EXPECT_EQ(refused, std::set<std::string>());
}

// Getters are so short that the compiler inlines them into callers and keeps one copy for the tables. A replacement
// must work for both.
TEST_F(ScriptReach, AReplacedGetterAppliesToTemplatesAndScripts) {
  // A second state, to show that a patch made by one state applies to scripts of another.
  const Ref<ScriptState> other = make<ScriptState>();
  std::string notReplaced;
  for (const Class* type : allClasses()) {
    if (!type->makeRecord) continue;
    for (const Method& method : type->methods) {
      const bool isGetter = method.result->kind == Kind::int32 && !method.arguments.size() && !method.isStatic;
      if (!isGetter || !method.isPublic || !method.callable() || !method.patch) continue;
      const std::string name = std::string(type->name) + "." + method.name;
      run(name + " = function() return 51423 end");
      const Ref<Record> made(type->makeRecord());
      int fromATemplate = 0;
      void* object = made.get();
      // call takes an array of pointers to the arguments, here just the object, and writes the
      // result through its second parameter.
      method.call(&object, &fromATemplate);
      other->set("object", made);
      const ScriptResult fromAScript = other->run("return object:" + std::string(method.name) + "()");
      // value() is read only if the script ran. Names are collected instead of stopping at the
      // first, so one run reports all getters that fail.
      if (fromATemplate != 51423 || !fromAScript.ok || fromAScript.value().number() != 51423) notReplaced += name + " ";
      run(name + " = nil");
    }
  }
  EXPECT_EQ(notReplaced, "");
}

}  // namespace game
