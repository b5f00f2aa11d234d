// The design tables: what the game sells, cooks, tells and rewards. One file each, one class each, all read at start
// and again after an update. The rows of a class stand in its `datas`, in the order of the file.
#pragma once
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "defs/reading/columns.h"

namespace game {

// Gives the bytes of "def/Menu.bin" and so on, or none.
using OpenTable = std::function<std::unique_ptr<ByteSource>(const std::string& path)>;

// A table that can't be read is logged and never stops the others. `open` is kept for those that load again.
void loadAllTables(const OpenTable& open);
void loadAllTables(const std::string& root);  // the folder that holds "def"

namespace UIPellixDrive {

inline bool isLoadDef = false;
void loadDef(bool forceLoad);  // the game's own way: downloaded copies first; once, unless it is forced

}  // namespace UIPellixDrive

// What scripts find in the class of every table, to call or to replace: MenuDef.load(). No header need repeat it.
struct AnyTable {
  static void load();  // opens the table's file and hands it to the other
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
