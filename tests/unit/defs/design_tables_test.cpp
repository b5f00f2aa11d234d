#include "defs/tables.h"

#include <gtest/gtest.h>

#include <filesystem>

#include "defs/date.h"
#include "defs/numbers/item_types.h"
#include "defs/numbers/monitors.h"
#include "defs/rows/family.h"
#include "defs/rows/global.h"
#include "defs/rows/items.h"
#include "defs/rows/kitchen.h"
#include "defs/rows/sensitive_words.h"
#include "defs/rows/skills.h"
#include "defs/rows/staff.h"
#include "defs/rows/stories.h"
#include "defs/rows/tasks.h"
#include "defs/rules/names.h"
#include "defs/server_time.h"
#include "engine/core/log.h"
#include "engine/scene/clock.h"
#include "model/beans/lists.h"
#include "tests/unit/empty_tables.h"

using namespace game;

class DesignTables : public LeavesTablesEmpty {};

// Loads one table from these bytes; all others are missing.
static void load(const std::string& file, const std::string& bytes) {
  for (auto& table : allTables())
    if (file == table.file) table.load(table, std::make_unique<ByteSource>(bytes));
}

// Writes a table "OrderRide", which has ten columns of numbers and texts. `newerColumns` adds one column of every kind,
// and one of an unknown kind, as a later version may.
static std::string rides(int rows, bool newerColumns) {
  JavaReader file;
  file.initBinaryWrite();
  const std::vector<int> kinds = {2, 3, 3, 2, 2, 2, 3, 3, 2, 2}, newer = {0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10};
  file.writeInt(int(kinds.size() + (newerColumns ? newer.size() : 0)));
  for (int kind : kinds) file.writeByte(byte(kind));
  if (newerColumns)
    for (int kind : newer) file.writeByte(byte(kind));
  file.writeInt(rows);
  for (int row = 0; row < rows; ++row) {
    file.writeInt(row);
    file.writeUTF("自行车");
    file.writeUTF("");
    for (int value : {1, 500, -1}) file.writeInt(value);
    file.writeUTF("2|1");
    file.writeUTF("0.1|0.25");
    for (int value : {7, 3}) file.writeInt(value);
    if (!newerColumns) continue;
    file.writeByte(200);
    file.writeShort(-1);
    file.writeInt(1);
    file.writeUTF("neu");
    file.writeUTF("ani");
    file.writeFloat(0.5f);
    file.writeLong(1);
    file.writeBoolean(true);
    file.writeUTF("1_0_5");
    file.writeUTF("1_0_5|2_0_5");
  }
  return std::string(file.bw->all());
}

TEST_F(DesignTables, RowsAreReadWithAndWithoutNewerColumns) {
  for (bool newerColumns : {false, true}) {
    load("OrderRide", rides(3, newerColumns));
    ASSERT_EQ(Order_Ride::datas.size(), 3);
    const OrderRideBean& last = *Order_Ride::datas[2];
    EXPECT_EQ(last.Id, 2);
    EXPECT_EQ(last.Name, "自行车");
    EXPECT_EQ(last.RentTime, -1);
    EXPECT_EQ(last.GoldEffect, 0.25f);
    EXPECT_EQ(last.EXPEffect, 0.1f);
    EXPECT_EQ(last.Quality, 3);
  }
}

TEST_F(DesignTables, DamagedFilesKeepTheWholeRowsBeforeTheDamage) {
  const std::string bytes = rides(5, false);
  load("OrderRide", bytes.substr(0, bytes.size() - 3));
  EXPECT_EQ(Order_Ride::datas.size(), 4);

  std::string fewer = bytes;
  fewer[3] = 9;  // a file with too few columns is refused: versions only ever add some
  load("OrderRide", fewer);
  EXPECT_EQ(Order_Ride::datas.size(), 0);

  std::string other = bytes;
  other[4] = 3;  // a text where a number should be
  load("OrderRide", other);
  EXPECT_EQ(Order_Ride::datas.size(), 0);

  load("OrderRide", bytes);
  loadAllTables([](auto&) { return nullptr; });
  EXPECT_EQ(Order_Ride::datas.size(), 0);
}

// Exploration can't be played with only some of its levels, so one damaged row drops the whole table.
TEST_F(DesignTables, ADamagedExplorationTableIsDroppedWhole) {
  JavaReader file;
  file.initBinaryWrite();
  file.writeInt(6);
  for (int i = 0; i < 6; ++i) file.writeByte(2);
  file.writeInt(2);
  for (int i = 0; i < 12; ++i) file.writeInt(i);
  const std::string bytes(file.bw->all());

  load("Explore_AreaLv", bytes);
  ASSERT_EQ(Explore_AreaLv::datas.size(), 2);
  EXPECT_EQ(Explore_AreaLv::datas[1]->AreaEXP[4], 11);
  load("Explore_AreaLv", bytes.substr(0, bytes.size() - 1));
  EXPECT_EQ(Explore_AreaLv::datas.size(), 0);
}

// The tables that the game ships with. The build puts them next to this program.
class ShippedTables : public LeavesTablesEmpty {
 protected:
  static void SetUpTestSuite() {
    Clock::runWithFrames(Date::parseDate("202703100000", true));  // some rows are loaded only from a certain date on
    ServerTime::set(Clock::now());
    static int complaints = 0;
    Log::listen([](auto&, auto&, Log::Kind kind) { complaints += kind == Log::error || kind == Log::exception; });
    complaints = 0;
    loadAllTables(std::filesystem::read_symlink("/proc/self/exe").parent_path() / "content");
    EXPECT_EQ(complaints, 0);
  }
};

TEST_F(ShippedTables, HaveTheRowsThatTheGameNeeds) {
  const std::map<std::string, int> least = {
      {"Type", 84},        {"Restaurant", 30},   {"Expand_Restaurant", 8}, {"Vip", 21},        {"Staff", 10},
      {"StaffRare", 5},    {"StaffLv", 100},     {"StaffFight", 10},       {"Staff_Limit", 5}, {"Menu", 16},
      {"M_MainIngre", 12}, {"F_Table", 2},       {"F_Chair", 2},           {"F_Kitchen", 2},   {"F_Container", 2},
      {"F_Floor", 2},      {"F_Wall", 2},        {"F_ShelfLimit", 2},      {"Item_Limit", 2},  {"P_Article", 50},
      {"Skill_work", 69},  {"Skill_Effect", 69}, {"Code_FontType", 51}};
  for (auto& table : allTables())
    if (least.contains(table.file)) EXPECT_GE(table.count(), least.at(table.file)) << table.file;
  EXPECT_EQ(StaffLv::datas[0]->Exp, 300);
  EXPECT_FALSE(StaffDef::noNStaff.empty());
}

// Books, cans, boxes and packs are found by their index in the table: one additional row would shift all that follow.
TEST_F(ShippedTables, KeepEveryArticleAtTheIndexOfItsId) {
  for (int index = 0; index < P_Article::datas.size(); ++index) EXPECT_EQ(P_Article::datas[index]->ID, index);
  for (int id : {21, 22, 23, 24, 44, 45, 47, 48, 49, 50, 51, 52, 53, 102, 103, 120, 125, 173, 181})
    EXPECT_TRUE(P_Article::isArticle(Statics::TYPE_CONSUMABLE, id)) << id;
  const int redPackets = GlobalDef::getValue("REDPACKET_FIRST_ID_VALUE");
  for (int id : {54, 124, 139, 140, redPackets, redPackets + 7})
    EXPECT_TRUE(P_Article::isArticle(Statics::TYPE_MIC, id)) << id;
}

// A girl's birthday story says on which day it is. A common girl's page of facts doesn't show the day.
TEST_F(ShippedTables, HaveAStoryForEachBirthdayThatNamesTheDay) {
  for (const auto& girl : StaffDef::datas) {
    const auto number = [&](int from) { return std::to_string(std::stoi(girl->StaffBirthday.substr(from, 2))); };
    const std::string day = number(0) + "月" + number(2) + "日生日";
    EXPECT_TRUE(anyWith(StaffStoryDef::datas, [&](const StaffStoryBean& story) {
      return story.StaffId == girl->Id && story.UnlockType == Monitor::commissionsClaimed &&
             story.UnlockDesc.starts_with(day);
    })) << girl->Name;
  }
}

// A skill with a pause works less often than the chance on its card says, so only skills whose card tells of the pause
// have one.
TEST_F(ShippedTables, HavePausesOnlyForSkillsWhoseCardMentionsThem) {
  for (const auto& skill : Skill_workDef::datas) {
    const bool isByChance = skill->Desc.find("的机会") != std::string::npos,
               isTold = skill->Desc.find("[#ACD]") != std::string::npos;
    if (skill->Desc.find("[#") == std::string::npos) continue;  // an unfinished skill, which no girl has
    for (const auto& level : skill->datas) EXPECT_EQ(isTold, level->ACD > 0) << skill->Name;
    EXPECT_FALSE(isByChance && isTold) << skill->Name;
  }
}

// The text for upgrading these buildings promises something new at each level.
TEST_F(ShippedTables, HaveSomethingNewForEachLevelOfTheFamilysShopAndWishPool) {
  for (int level = 2; level <= FamilyRules::highestLevel(); ++level) {
    EXPECT_TRUE(anyWith(Fm_ShopDef::datas, [=](auto& row) { return row.LvMin == level; })) << level;
    EXPECT_FALSE(Fm_WishReward::gethelplist(level).empty()) << level;
  }
}

TEST_F(ShippedTables, GiveADishPricesAndMaterialsForTenStars) {
  const MenuDefBean& cake = *MenuDef::datas[0];
  EXPECT_EQ(cake.Name, "草莓蛋糕");
  EXPECT_EQ(cake.Price.size(), 10);
  EXPECT_LT(cake.Price[4], cake.Price[5]);  // the prices are stored in two parts, which join here
  EXPECT_EQ(cake.materials.size(), 2);
  EXPECT_EQ(cake.interval[9][0], 12);
  EXPECT_EQ(cake.getStudyMaterial(9)[0]->finalSum, 20);
  EXPECT_TRUE(cake.getStudyMaterial(10).isNull());
}

TEST_F(ShippedTables, FindValuesByKey) {
  EXPECT_EQ(GlobalDef::getValue("STAFF_ROOM_BASE_VALUE"), 240);
  EXPECT_EQ(GlobalDef::getValueF("MENU_TEMPERATURE_COE_VALUE"), 0.05f);
  EXPECT_EQ(GlobalDef::getValue("MENU_TEMPERATURE_COE_VALUE"), 0);  // isn't a whole number, which is logged
  EXPECT_EQ(GlobalDef::getValue(" STAFF_ROOM_BASE_VALUE"), 0);
  EXPECT_EQ(GlobalDef::getAPMAX(2, 3, 2), 80 + 3 * 14 + 2 * 7);
  EXPECT_EQ(GlobalDef::getStaff_LvLimitValue(0), 5);
  EXPECT_EQ(GlobalDef::getStaff_FavorAdd(6), 0);
  EXPECT_EQ(GlobalDef::getMarket_PullNum(42, 3)[3], 15);
  EXPECT_EQ(GlobalDef::getMarket_PullNum(42, 9)[0], 0);
}

TEST_F(ShippedTables, DetectDisguisedBannedWords) {
  SensitiveWords::datas.first()->Word = "110";
  EXPECT_TRUE(SensitiveWords::containIllegalWord("一 一 零"));
  EXPECT_TRUE(SensitiveWords::containIllegalWord("⑴-⑴-O"));
  EXPECT_EQ(SensitiveWords::replaceIllegalWord2Level("拨打１１０，谢谢"), "拨打***谢谢");
  EXPECT_EQ(SensitiveWords::replaceIllegalWord2Level("你好，世界"), "你好，世界");
}

TEST_F(ShippedTables, AcceptHarmlessSentencesAndDetectInsults) {
  for (const std::string line :
       {"今天和店员们一起为顾客服务", "我真笨，蛋糕烤糊了", "烤坏蛋糕了，怎么办", "先搅混，蛋糕粉再过筛",
        "水滚开了，再放汤圆", "门外挂了一串灯", "外卖号码是多少", "她只是小偷懒一下", "古代充满了故事", "现代练习册",
        "牙刷钻进了沙发底下", "去死皮的面膜", "去官方店看看", "做爱吃的点心", "我妈逼我早睡",
        "买点水果聊天吃，热死 38度", "生日，你妈的饼干，你妈的炸鸡，巴斯克", "准备几把叉子和小狗屁股饼干",
        "Ice cream, or one cake? A bit chewy, who really cares"})
    EXPECT_EQ(SensitiveWords::replaceIllegalWord2Level(line), line);
  EXPECT_EQ(SensitiveWords::replaceIllegalWord2Level("你快滚 远，点"), "你快***");
  for (const std::string insult : {"傻 逼", "操*你*妈", "他妈的", "臭婊子", "fUcK you", "二逼店长", "Cao ni ma"})
    EXPECT_NE(faultOfName(insult), "") << insult;
  for (const auto& row : SensitiveWords::datas)
    EXPECT_TRUE(SensitiveWords::containIllegalWord(row->Word)) << row->Word << " is never found as it is written";
}

TEST_F(ShippedTables, RefusePlayerNamesThatLookOfficial) {
  for (const std::string name : {"官方客服", "铃铃客服01", "官·方", "客 服", "官\u2F45", "小\u2F69兔"})
    EXPECT_NE(faultOfName(name), "") << name;
  for (const std::string name : {"为顾客服务", "贵客服务中心", "芋圆官", "四方街"})
    EXPECT_EQ(faultOfName(name), "") << name;
  EXPECT_EQ(faultOfText("去官方店看看，有事找客服"), "") << "a text may mention customer service, a name may not";
}
