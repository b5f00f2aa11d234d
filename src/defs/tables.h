// The design tables: what the game sells, cooks, tells and rewards. Each has a file and a class. All are read at the
// start and again after an update. `datas` of a class has the table's rows, in the order of the file.
#pragma once
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "defs/reading/columns.h"

namespace game {

// Opens a file such as "def/Menu.bin"; null if there is none.
using OpenTable = std::function<std::unique_ptr<ByteSource>(const std::string& path)>;

// If a table can't be read, this is logged and the others are still loaded. `open` is kept for loading single tables
// again.
void loadAllTables(const OpenTable& open);
void loadAllTables(const std::string& root);  // `root`: the folder that contains "def"

namespace UIPellixDrive {

inline bool isLoadDef = false;
void loadDef(bool forceLoad);  // for the game: downloaded copies first. Loads only once, unless `forceLoad` is set

}  // namespace UIPellixDrive

// The methods that every table's class gets, so that scripts can call and replace them, e.g. MenuDef.load(). The
// headers of the tables don't declare them.
struct AnyTable {
  static void load();  // opens the table's file and passes it to `load(JavaReader&)`
  static void load(JavaReader& in);
};

struct DesignTable {
  const char* file;  // "Menu" is "def/Menu.bin"
  std::string columns;
  const Class& (*owner)();
  const Class& (*row)();
  int (*count)();
  void (*load)(const DesignTable& table, std::unique_ptr<ByteSource> bytes);

  std::string path() const { return std::string("def/") + file + ".bin"; }
  TableColumns readColumns() const { return {row(), columns}; }
};
const std::vector<DesignTable>& allTables();  // in the order in which they are loaded

}  // namespace game
