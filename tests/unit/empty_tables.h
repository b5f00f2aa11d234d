// A fixture for tests that fill the design tables: it empties them afterwards, for the other tests.
#pragma once
#include <gtest/gtest.h>

#include "defs/tables.h"
#include "engine/host/files.h"

namespace game {

class LeavesTablesEmpty : public testing::Test {
 protected:
  static void TearDownTestSuite() {
    for (auto& table : allTables()) {
      JavaReader file;
      file.initBinaryWrite();
      const TableColumns columns = table.readColumns();
      file.writeInt(columns.size());
      for (auto& column : columns.all()) file.writeByte(byte(column.stored));
      file.writeInt(0);
      table.load(table, std::make_unique<ByteSource>(std::string(file.bw->all())));
    }
  }
};

class WithShippedTables : public LeavesTablesEmpty {
 protected:
  static void SetUpTestSuite() { loadAllTables(Files::packaged); }
};

}  // namespace game
