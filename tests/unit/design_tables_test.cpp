/*
 * Writes small design tables as bytes, loads them and looks at the rows that result. A file has
 * the number of columns, one byte for the kind of each, the number of rows and then the rows. Two
 * of the tests start from the whole file that rides() builds and cut it or change single bytes at
 * known places before load() passes it on.
 */
#include "defs/tables.h"

#include <gtest/gtest.h>

#include "defs/global.h"
#include "defs/sensitive_words.h"
#include "defs/staff.h"
#include "defs/tasks.h"
#include "engine/core/log.h"

using namespace game;

// Loads one table from these bytes; all others are missing.
static void load(const std::string& file, const std::string& bytes) {
  for (auto& table : allTables())
    if (file == table.file) table.load(table, std::make_unique<ByteSource>(bytes));
}

// "OrderRide" has numbers and texts. Behind its ten columns comes one of every kind, and one that nobody knows.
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
    // These values follow the kinds 0 to 9 in order. Nothing is written for the unknown kind 10,
    // so reading it must not consume a byte.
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

TEST(DesignTables, rowsAreReadWithAndWithoutNewerColumns) {
  for (bool newerColumns : {false, true}) {
    load("OrderRide", rides(3, newerColumns));
    ASSERT_EQ(Order_Ride::datas.size(), 3);
    const OrderRideBean& last = *Order_Ride::datas[2];
    EXPECT_EQ(last.Id, 2);
    EXPECT_EQ(last.Name, "自行车");
    EXPECT_EQ(last.RentTime, -1);
    // The cell 0.1|0.25 fills two fields: its first part is EXPEffect, its second GoldEffect.
    EXPECT_EQ(last.GoldEffect, 0.25f);
    EXPECT_EQ(last.EXPEffect, 0.1f);
    EXPECT_EQ(last.Quality, 3);
  }
}

TEST(DesignTables, damagedFilesKeepTheWholeRowsBeforeTheDamage) {
  const std::string bytes = rides(5, false);
  // Cuts into the last number of the fifth row, so four whole rows are left.
  load("OrderRide", bytes.substr(0, bytes.size() - 3));
  EXPECT_EQ(Order_Ride::datas.size(), 4);

  std::string fewer = bytes;
  // Byte 3 is the lowest of the big-endian column count, which falls from 10 to 9.
  fewer[3] = 9;  // columns are only ever added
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

// Exploration can't be played with half of its levels.
TEST(DesignTables, someAreOfUseOnlyAsAWhole) {
  JavaReader file;
  file.initBinaryWrite();
  file.writeInt(6);
  for (int i = 0; i < 6; ++i) file.writeByte(2);
  file.writeInt(2);
  // The first row gets 0 to 5 and the second 6 to 11, so AreaEXP[4] of the second is its last
  // value, 11.
  for (int i = 0; i < 12; ++i) file.writeInt(i);
  const std::string bytes(file.bw->all());

  load("Explore_AreaLv", bytes);
  ASSERT_EQ(Explore_AreaLv::datas.size(), 2);
  EXPECT_EQ(Explore_AreaLv::datas[1]->AreaEXP[4], 11);
  // A single missing byte costs the intact first row, too.
  load("Explore_AreaLv", bytes.substr(0, bytes.size() - 1));
  EXPECT_EQ(Explore_AreaLv::datas.size(), 0);
}
